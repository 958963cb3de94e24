/*
 * Defines five passives of the fourth class and the three short buffs that some of them trigger.
 * Shared4thPassive builds the common shape with a single level, and a with expression adds the
 * trigger settings where a passive has them. A passive names its buff by id in ProcSelfRungs, so
 * the two definitions belong together and both are listed in All. The descriptions repeat the
 * numbers by hand and must be changed along with them.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The passives that every fourth class can learn, and the short buffs that three of them trigger.
internal static class Shared4thSkills
{
    /// <summary>
    /// These costs are ints, which end at 2,147,483,647; the highest here already uses almost a
    /// quarter of that.
    /// </summary>
    private const int Shared4thSp76 = 6_500_000;
    private const int Shared4thGold76 = 1_000_000;
    private const int Shared4thSp83 = 500_000_000;
    private const int Shared4thGold83 = 100_000_000;

    internal static SkillDef[] All() =>
    [
        StrongMindDef(), StrongBodyDef(), ArcaneProtectionDef(), MagicProficiencyDef(), PhysicalProficiencyDef(),
        ArcaneProtectionWardDef(), MagicProwessSurgeDef(), PhysProwessSurgeDef(),
    ];

    /// <summary>
    /// Resistances are fractions: 0.2f is the 20% of the text.
    /// </summary>
    private static SkillDef StrongMindDef() => Shared4thPassive(StrongMind, "Strong Mind", BaseClass.Fighter,
        new PassiveEffect { CcResistMagical = 0.2f }, Shared4thSp76, Shared4thGold76,
        "Debuffs that contest your Spirit are 20% less likely to land on you.");

    private static SkillDef StrongBodyDef() => Shared4thPassive(StrongBody, "Strong Body", BaseClass.Fighter,
        new PassiveEffect { CcResistPhysical = 0.1f }, Shared4thSp76, Shared4thGold76,
        "Debuffs that contest your Constitution are 10% less likely to land on you.");

    private static SkillDef ArcaneProtectionDef() =>
        Shared4thPassive(ArcaneProtection, "Arcane Protection", BaseClass.Fighter,
            new PassiveEffect { MagicDefencePct = 0.15f }, Shared4thSp83, Shared4thGold83,
            "M.Def +15%. When magic damage reaches you, a 20% chance to gain a further +1000 M.Def for 10 seconds.")
        with
        {
            // A one in five chance, with 300 ticks (30 seconds) of cooldown against the ward's 100
            // ticks of duration. ProcOnDamaged and ProcMagicOnly together limit the trigger to
            // magic damage taken.
            ProcChance = 0.2f,
            ProcCooldownTicks = 300,
            ProcOnDamaged = true,
            ProcMagicOnly = true,
            ProcSelfRungs = [ArcaneProtectionWard],
        };

    /// <summary>
    /// The MP cost fields count savings, so a positive 0.05f means 5% cheaper. Physical and magic
    /// costs are separate fields, and both are set to cover "every skill".
    /// </summary>
    private static SkillDef MagicProficiencyDef() =>
        Shared4thPassive(MagicProficiency, "Magic Proficiency", BaseClass.Mage,
            new PassiveEffect { MagAtkPct = 0.05f, CastSpeedPct = 0.05f, PhysMpCostPct = 0.05f, MagicMpCostPct = 0.05f },
            Shared4thSp83, Shared4thGold83,
            "M.Atk +5%, casting speed +5%, and every skill costs 5% less MP. A 10% chance, whenever you cast, to gain a "
                + "further +5% M.Atk, +5% casting speed, +5% magic critical rate, +10% magic critical damage and −15% MP "
                + "cost for 10 seconds.")
        with
        {
            ProcChance = 0.1f,
            ProcCooldownTicks = 300,
            ProcOnMagicCast = true,
            ProcSelfRungs = [MagicProwessSurge],
        };

    /// <summary>
    /// The bonus depends on the weapon, so the passive argument is null and the numbers stand in
    /// WeaponMasteryLevels, whose one entry belongs to the skill's one level.
    /// </summary>
    private static SkillDef PhysicalProficiencyDef()
    {
        // One object serves sword, dual and blunt, so a change here reaches all three; the bow has
        // its own.
        var melee = new PassiveEffect { PhysAtk = 100, AtkSpeedPct = 0.1f };
        return Shared4thPassive(PhysicalProficiency, "Physical Proficiency", BaseClass.Fighter,
            null, Shared4thSp83, Shared4thGold83,
            "Blunt / sword / dual: P.Atk +100 and attack speed +10%. Bow: accuracy +8 and range +50. With any of them, a "
                + "5% chance — on a basic attack only — to raise your critical rate and physical skill damage by 20% for 10 "
                + "seconds.")
        with
        {
            // A weapon type needs both its flag here and its slot in the mastery entry below.
            RequiredWeapon = WeaponType.AnySword | WeaponType.AnyBlunt | WeaponType.Dual | WeaponType.Bow,
            WeaponMasteryLevels =
            [
                new() { Sword = melee, Dual = melee, Blunt = melee, Bow = new PassiveEffect { Accuracy = 8, BowRange = 50 } },
            ],
            ProcChance = 0.05f,
            ProcCooldownTicks = 300,
            ProcBasicAttackOnly = true,
            ProcSelfRungs = [PhysProwessSurge],
        };
    }

    /// <summary>
    /// SP cost and description are written on the skill and again on its level, while gold cost and
    /// the passive stand only on the level.
    /// </summary>
    private static SkillDef Shared4thPassive(
        string id, string name, BaseClass cls, PassiveEffect? passive, int sp, int gold, string description) =>
        new(id, name, cls, SkillEffect.None)
        {
            Category = SkillCategory.Passive, SpCost = sp, Description = description,
            Levels = [new() { Passive = passive, SpCost = sp, GoldCost = gold, Description = description }],
        };

    /// <summary>
    /// Flat makes 1000 a number of points; without a mode, the other buffs here give fractions such
    /// as 0.05f.
    /// </summary>
    private static SkillDef ArcaneProtectionWardDef() =>
        new(ArcaneProtectionWard, "Arcane Protection", BaseClass.Fighter, SkillEffect.BuffMagicDef)
        {
            FixedCooldown = true, CountsTowardBuffLimit = false, DurationTicks = 100,
            Magnitudes = [new(SkillEffect.BuffMagicDef, 1000, ModifierMode.Flat)],
            BuffKey = ArcaneProtectionWard, Rank = 1,
            Description = "M.Def +1000.",
        };

    /// <summary>
    /// Three of the bonuses are effects and need both a flag and a magnitude. MP cost and magic
    /// critical damage are properties of their own and have neither.
    /// </summary>
    private static SkillDef MagicProwessSurgeDef() => new(MagicProwessSurge, "Magic Proficiency", BaseClass.Mage,
        SkillEffect.BuffMagAtk | SkillEffect.BuffCastSpeed | SkillEffect.BuffMagicCritRate)
    {
        FixedCooldown = true, CountsTowardBuffLimit = false, DurationTicks = 100,
        Magnitudes =
        [
            new(SkillEffect.BuffMagAtk, 0.05f),
            new(SkillEffect.BuffCastSpeed, 0.05f),
            new(SkillEffect.BuffMagicCritRate, 0.05f),
        ],
        PhysMpCostPct = 0.15f, MagicMpCostPct = 0.15f, MagicCritDamage = 0.1f,
        BuffKey = MagicProwessSurge, Rank = 1,
        Description = "M.Atk +5%, casting speed +5%, magic critical rate +5%, magic critical damage +10% and MP cost −15%.",
    };

    /// <summary>
    /// The text's single "physical skill damage" is two effects, one against monsters and one
    /// against players; change both to keep it true.
    /// </summary>
    private static SkillDef PhysProwessSurgeDef() => new(PhysProwessSurge, "Physical Proficiency", BaseClass.Fighter,
        SkillEffect.BuffCritRate | SkillEffect.BuffPveSkillDamage | SkillEffect.BuffPvpSkillDamage)
    {
        FixedCooldown = true, CountsTowardBuffLimit = false, DurationTicks = 100,
        Magnitudes =
        [
            new(SkillEffect.BuffCritRate, 0.2f),
            new(SkillEffect.BuffPveSkillDamage, 0.2f),
            new(SkillEffect.BuffPvpSkillDamage, 0.2f),
        ],
        BuffKey = PhysProwessSurge, Rank = 1,
        Description = "Critical rate +20% and physical skill damage +20%.",
    };
}
