/*
 * Keeps four bow skills defined so that their ids still lead to working numbers, with All handing
 * them out as one array. The two skills with many rungs build them from parallel tables, where one
 * index picks price, strength and text together. Price, strength and text must therefore keep the
 * same length and order.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// Archer skills that nobody learns any more; characters may still have them.
internal static class ArcherKitRetiredSkills
{
    internal static SkillDef[] All() =>
        [ArcherBowMasteryDef(), SplitVolleyDef(), ArcherBowExpertiseDef(), KillingFocusDef()];

    /// <summary>
    /// The bonus works through WeaponMasteryLevels, while Levels holds just price and text. Both
    /// have eight entries, and entry i of one belongs to entry i of the other.
    /// </summary>
    private static SkillDef ArcherBowMasteryDef()
    {
        int[] sp = [36000, 64000, 81000, 120000, 190000, 320000, 390000, 880000];
        // The values pass through Up once, and the converted array feeds both the text and the
        // real bonus, so the player reads the number that is applied.
        var attack = Array.ConvertAll([100, 200, 300, 400, 500, 540, 560, 600], Up);
        return new(ArcherBowMastery, "Archer Bow Mastery", BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Passive,
            Description = "Passive. Your bow reaches much further and hits much harder.",
            Levels = Rungs(sp.Length, i => new() { SpCost = sp[i], Description = $"Bow: +{attack[i]} P.Atk, +400 range." }),
            WeaponMasteryLevels = Array.ConvertAll(attack, power =>
                new WeaponMasteryProfile { Bow = new PassiveEffect { PhysAtk = power, BowRange = 400 } }),
        };
    }

    /// <summary>
    /// HitCount makes two hits inside a single skill, without a channelled arrow as in Twin Arrows,
    /// which lists this id among the skills it replaces.
    /// </summary>
    private static SkillDef SplitVolleyDef() => new(SplitVolley, "Split Volley", BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        HitCount = 2,
        MpCost = 62, CastTicks = 30, CooldownTicks = 30, Range = 900, Power = 1250,
        RequiredWeapon = WeaponType.Bow,
        Description = "Looses two arrows on one breath — each resolves on its own.",
        Levels = Rungs(FighterKits3rdSkills.SoundPower.Length, i =>
        {
            // Converted once for the same reason as the mastery above: Power and the text must
            // agree. SoundPower sets the number of rungs, so SoundMp and KitSp must be at least as
            // long.
            var power = Up(FighterKits3rdSkills.SoundPower[i]);
            return new()
            {
                Power = power, MpCost = FighterKits3rdSkills.SoundMp[i], SpCost = KitSp[i], Description = $"Strikes 2 times for power {power} each.",
            };
        }),
    };

    /// <summary>
    /// Has no rungs, so the top-level figures are the whole skill. 12000 ticks are the 20 minutes
    /// in the text.
    /// </summary>
    private static SkillDef ArcherBowExpertiseDef() => new(ArcherBowExpertise, "Bow Expertise", BaseClass.Fighter,
        SkillEffect.BuffAtkSpeed)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
        MpCost = 85, CastTicks = 30, CooldownTicks = 20, DurationTicks = 12000, SpCost = 42000,
        Magnitudes = [new(SkillEffect.BuffAtkSpeed, 0.12f)],
        BuffKey = "bow_expertise", Rank = 2,
        RequiredWeapon = WeaponType.Bow,
        Description = "Steadies your aim: +12% attack speed while wielding a bow, for 20 minutes.",
    };

    private static SkillDef KillingFocusDef() => new(KillingFocus, "Killing Focus", BaseClass.Fighter, SkillEffect.None)
    {
        Category = SkillCategory.Passive,
        Description = "Passive. Your critical hits land far harder.",
        Levels =
        [
            new()
            {
                // Two separate bonuses: 0.2 is a share of critical damage, 700 a flat amount that
                // counts only within a critical hit.
                SpCost = 120000, Passive = new PassiveEffect { CritDamage = 0.2f, CritDamageFlat = 700 },
                Description = "+20% critical damage, and +700 attack inside a critical hit.",
            },
        ],
    };
}
