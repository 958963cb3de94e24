/*
 * Defines two skills for a two-handed blunt that the warlord gains in the fourth class: a toggled
 * stance and a thrown area stun. The stance has a single rung priced by F4New, and its effects sit
 * on the skill itself. The javelin has a ladder of 15 rungs built by F4Rungs, with power and MP
 * looked up by rung index in tables shared with other fighter skills.
 */
using static Game.Shared.FighterNumbers;
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

internal static class Warlord4thNewSkills
{
    internal static SkillDef[] All() => [MasterOfCombatDef(), ShockingJavelinDef()];

    private static SkillDef MasterOfCombatDef()
    {
        // One price serves both the skill and its only rung, so the two cannot drift apart.
        var (sp, gold) = F4New(76);
        // A toggle sets no duration; it costs 30 MP to raise and 30 more each second. Accuracy and
        // evasion are flat points, the other magnitudes fractions. The slower movement is not a
        // magnitude but a penalty field, written as a positive 0.3.
        return new(MasterOfCombat, "Master of Combat", BaseClass.Fighter,
            SkillEffect.BuffDef | SkillEffect.BuffAtkSpeed | SkillEffect.BuffEvasion | SkillEffect.BuffMagicDef | SkillEffect.BuffAccuracy)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true, Toggle = true,
            MpCost = 30, MpPerSecond = 30, SpCost = sp,
            Magnitudes =
            [
                new(SkillEffect.BuffAccuracy, 10, ModifierMode.Flat),
                new(SkillEffect.BuffDef, 0.25f),
                new(SkillEffect.BuffMagicDef, 0.15f),
                new(SkillEffect.BuffAtkSpeed, 0.1f),
                new(SkillEffect.BuffEvasion, -10, ModifierMode.Flat),
            ],
            MoveSpeedPenaltyPct = 0.3f,
            BuffKey = "master_of_combat", Rank = 1,
            RequiredWeapon = WeaponType.AnyBlunt, RequiredHands = WeaponHands.Two,
            Description = "A stance of total control: you guard and swing far better, and move far worse. "
                + "30 MP a second, and a two-handed blunt.",
            Levels =
            [
                new()
                {
                    // This rung carries cost and text only, so its description repeats by hand the
                    // magnitudes above and must be edited along with them.
                    MpCost = 30, SpCost = sp, GoldCost = gold,
                    Description = "+10 accuracy, +25% P.Def, +15% M.Def and +10% attack speed, at −30% move speed, −10 evasion "
                        + "and 30 MP a second.",
                },
            ],
        };
    }

    // Its first rung is priced as a new skill of level 76, which costs what the ladder asks there anyway.
    private static SkillDef ShockingJavelinDef() => new(ShockingJavelin, "Shocking Javelin", BaseClass.Fighter,
        SkillEffect.PhysicalDamage | SkillEffect.Stun)
    {
        TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 150, AreaAtTarget = true, DebuffSchool = DebuffSchool.Physical,
        BlockAccuracy = 1, CanDouble = true,
        MpCost = 100, CastTicks = 10, CooldownTicks = 50, Range = 900, Power = 4500, DurationTicks = 50, SpCost = 6_500_000,
        BuffKey = "shocking_javelin", Rank = 1,
        RequiredWeapon = WeaponType.AnyBlunt, RequiredHands = WeaponHands.Two,
        Description = "A javelin of thunder, thrown into a crowd 900 away.",
        Levels = F4Rungs(15, 1, (i, sp, gold) => new()
        {
            Power = SlashPower4[i], MpCost = HeavyMp4[i], SpCost = sp, GoldCost = gold,
            Description = $"Strikes everything within 150 for power {SlashPower4[i]:N0} and stuns it for 5s. "
                + "Cannot be blocked, can double.",
        }),
    };
}
