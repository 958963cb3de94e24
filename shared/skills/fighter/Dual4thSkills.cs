/*
 * Builds the fourth-class skills of the dagger rogue: passives, a pair of five-minute stances and
 * three ten-second buffs. Most builders only choose numbers and wording and pass them to a shared
 * one: StrikeChoice for the stances, IdentityPassive for passives with three rungs, DualUltimate
 * for the short buffs. Prices come from F4New, which gives SP and gold for the level passed in.
 * The shared builders write each strength both on the definition and on its rungs, so the two stay
 * equal.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The rogue with two daggers, fourth class.
internal static class Dual4thSkills
{
    internal static SkillDef[] All() =>
    [
        AssassinationInstinctDef(), PerfectStrikeDef(), BrutalStrikeDef(), AntiPhysicalDef(), DuelExpertiseDef(), DodgeDef(),
        MagicalArmorDef(), DemonContractDef(),
    ];

    private static SkillDef AssassinationInstinctDef()
    {
        var (sp, gold) = F4New(76);
        // One object serves both the definition and its only rung, so the two cannot differ. The
        // rung text writes 1 + 0.05 as ×1.05 by hand and must be changed along with it.
        var passive = new PassiveEffect { BlowRate = 0.05f };
        return new(AssassinationInstinct, "Assassination Instinct", BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Passive, SpCost = sp,
            Passive = passive,
            Description = "Passive. Killing has become a reflex: a few more of your blows find the gap.",
            Levels = [new() { SpCost = sp, GoldCost = gold, Passive = passive, Description = "Blow landing rate ×1.05." }],
        };
    }

    /// <summary>
    /// Magnitudes are empty because the whole gain goes through BlowRatePct: 0.4 gives the ×1.40 of
    /// the text. The BuffCritRate flag therefore has no magnitude beside it.
    /// </summary>
    private static SkillDef PerfectStrikeDef() => StrikeChoice(PerfectStrike, "Perfect Strike", SkillEffect.BuffCritRate,
        "Five minutes in which almost nothing you swing at is missed. You keep Brutal Strike as well — "
        + "they simply cannot be up at the same time, so pick one per fight. Requires duals.",
        blowRate: 0.4f, [],
        "5 min: blow landing rate ×1.40. Takes the place of Brutal Strike while it is up.");

    /// <summary>
    /// The reverse of Perfect Strike: no blow rate, and a critical damage magnitude of 0.3, which
    /// the text gives as +30.
    /// </summary>
    private static SkillDef BrutalStrikeDef() => StrikeChoice(BrutalStrike, "Brutal Strike", SkillEffect.BuffCritDamage,
        "Five minutes in which what does land is ruinous. You keep Perfect Strike as well — "
        + "they simply cannot be up at the same time, so pick one per fight. Requires duals.",
        blowRate: 0, [new(SkillEffect.BuffCritDamage, 0.3f)],
        "5 min: +30 crit damage. Takes the place of Perfect Strike while it is up.");

    /// <summary>
    /// Both stances use StrikeChoiceKey, and that common key is what keeps them from being up
    /// together; with a key of its own each could run beside the other. Cooldown and duration are
    /// both 3000 ticks, or 5 minutes, so a stance can be renewed about when it ends.
    /// </summary>
    private static SkillDef StrikeChoice(
        string id, string name, SkillEffect effect, string description, float blowRate, EffectMagnitude[] magnitudes, string rungText)
    {
        var (sp, gold) = F4New(80);
        return new(id, name, BaseClass.Fighter, effect)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            MpCost = 200, CooldownTicks = 3000, DurationTicks = 3000, SpCost = sp,
            Magnitudes = magnitudes, BlowRatePct = blowRate,
            BuffKey = StrikeChoiceKey, Rank = 1, FlatRank = true,
            RequiredWeapon = WeaponType.Dual,
            Description = description,
            Levels =
            [
                new()
                {
                    Magnitudes = magnitudes, BlowRatePct = blowRate, MpCost = 200, SpCost = sp, GoldCost = gold,
                    Description = rungText,
                },
            ],
        };
    }

    /// <summary>
    /// The share goes to two functions, one for the effect and one for the words, so they cannot
    /// drift apart: 0.07 sets SkillEvadeChance and reads as 7%.
    /// </summary>
    private static SkillDef AntiPhysicalDef() => IdentityPassive(AntiPhysical, "Anti-Physical",
        "Passive. You read the wind-up. Some blows simply never arrive.",
        chance => new PassiveEffect { SkillEvadeChance = chance },
        chance => $"A {chance * 100:0}% chance to evade a physical SKILL outright.");

    /// <summary>
    /// One share fills three separate fields, since skills, spells and basic attacks are counted
    /// apart. At 0.1 each of them gains 10% against players.
    /// </summary>
    private static SkillDef DuelExpertiseDef() => IdentityPassive(DuelExpertise, "Duel-Expertise",
        "Passive. Killing people is a different craft from killing monsters, and you have it.",
        share => new PassiveEffect { PvpSkillDamagePct = share, PvpMagicDamagePct = share, PvpBasicDamagePct = share },
        share => $"+{share * 100:0}% damage against PLAYERS (skills, spells and basic attacks alike).");

    // Learned at three levels, and paid in gold alone.
    private static SkillDef IdentityPassive(
        string id, string name, string description, Func<float, PassiveEffect> passive, Func<float, string> text)
    {
        // The definition carries the effect of the first rung, 0.05, so that figure stands here
        // twice. The rungs come at levels 80, 85 and 90 with shares of 0.05, 0.07 and 0.1.
        return new(id, name, BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Passive, SpCost = 0,
            Passive = passive(0.05f),
            Description = description,
            Levels = [Rung(0.05f, learnLevel: 80), Rung(0.07f, learnLevel: 85), Rung(0.1f, learnLevel: 90)],
        };

        // F4New returns SP and gold together; only Gold is read, and SP is set to zero. Calling
        // passive for each rung gives each one its own effect object.
        SkillLevel Rung(float share, int learnLevel) =>
            new() { SpCost = 0, GoldCost = F4New(learnLevel).Gold, Passive = passive(share), Description = text(share) };
    }

    /// <summary>
    /// The effect is None and the magnitudes are empty, because SkillEvadeChance alone carries the
    /// 30%.
    /// </summary>
    private static SkillDef DodgeDef() => DualUltimate(Dodge, "Dodge", SkillEffect.None,
        "Ten seconds in which almost nothing aimed at you connects. Then it does.",
        [], skillEvade: 0.3f, "10s: a 30% chance to evade any physical SKILL outright.");

    private static SkillDef MagicalArmorDef() => DualUltimate(MagicalArmor, "Magical Armor", SkillEffect.BuffMagicResist,
        "Ten seconds wearing the shape of a spell, so the spells find nothing to hold.",
        [new(SkillEffect.BuffMagicResist, 0.5f)], skillEvade: 0, "10s: +50% magic resistance.");

    /// <summary>
    /// Each of the three flags needs its own magnitude. The text names one figure for all of them,
    /// so the three shares of 0.25 have to stay equal.
    /// </summary>
    private static SkillDef DemonContractDef() => DualUltimate(DemonContract, "Demon Contract",
        SkillEffect.BuffPvpSkillDamage | SkillEffect.BuffPvpMagicDamage | SkillEffect.BuffPvpBasicDamage,
        "Ten seconds of something older than you doing the aiming. It only ever wants people.",
        [
            new(SkillEffect.BuffPvpSkillDamage, 0.25f),
            new(SkillEffect.BuffPvpMagicDamage, 0.25f),
            new(SkillEffect.BuffPvpBasicDamage, 0.25f),
        ],
        skillEvade: 0, "10s: +25% damage against PLAYERS.");

    /// <summary>
    /// The id doubles as the buff key, so these buffs do not displace one another as the two
    /// stances do. A buff lasts 100 ticks, or 10s, and the cooldown is 900, or 90s. Callers pass an
    /// empty array or a zero for whichever kind of strength they do not use. No MP cost is set
    /// here.
    /// </summary>
    private static SkillDef DualUltimate(
        string id, string name, SkillEffect effect, string description, EffectMagnitude[] magnitudes, float skillEvade, string rungText)
    {
        var (sp, gold) = F4New(83);
        return new(id, name, BaseClass.Fighter, effect)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            CooldownTicks = 900, DurationTicks = 100, SpCost = sp,
            Magnitudes = magnitudes, SkillEvadeChance = skillEvade,
            BuffKey = id, Rank = 1,
            Description = description,
            Levels =
            [
                new()
                {
                    Magnitudes = magnitudes, SkillEvadeChance = skillEvade, SpCost = sp, GoldCost = gold, Description = rungText,
                },
            ],
        };
    }
}
