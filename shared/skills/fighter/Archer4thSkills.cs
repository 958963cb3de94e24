/*
 * Defines three party-wide passives, the buffs they set off, and five costly bow shots.
 * PartyMastery makes a passive that only names a buff by id, so each passive needs its payload
 * definition in the same list. ArcherUltimate makes a shot with a single rung, and the callers add
 * their special effect with a "with" expression, which changes the definition but not the rung
 * inside it. Arrow Barrage works in two parts: a channel that deals nothing itself, and the arrow
 * it looses.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The archer's fourth class: masteries that lift the whole party, and arrows bought with gold and bottled experience.
internal static class Archer4thSkills
{
    /// <summary>
    /// Passives and payloads are joined only by id constants. Leaving out a payload, or the arrow
    /// of the barrage, still compiles, but the skill that names it then points at nothing in this
    /// array.
    /// </summary>
    internal static SkillDef[] All() =>
    [
        PartyMastery(BowSwiftMastery, "Swift Mastery", BowSwiftMasteryBuff,
            "Passive. Your rhythm carries the whole party: now and then everyone quickens."),
        PartyMastery(BowDamageMastery, "Damage Mastery", BowDamageMasteryBuff,
            "Passive. Your aim sharpens the whole party: now and then everyone hits harder."),
        PartyMastery(BowSpiritMastery, "Spirit Mastery", BowSpiritMasteryBuff,
            "Passive. Your economy steadies the whole party: now and then everyone acts cheaper, faster and crueller — "
            + "bow and spell alike."),
        BowSwiftMasteryBuffDef(), BowDamageMasteryBuffDef(), BowSpiritMasteryBuffDef(), HeavyArrowDef(), BleedingArrowDef(),
        DazzlingArrowDef(), HealingArrowDef(), ArcherArrowBarrageDef(), ArcherBarrageArrowDef(),
    ];

    /// <summary>
    /// One payload id goes into both proc lists, so the archer and his party get the same buff. The
    /// chance is 3%, and the 300-tick pause equals the payload's 300-tick life, 30s each.
    /// </summary>
    private static SkillDef PartyMastery(string id, string name, string payload, string description)
    {
        // The pair is computed once and used twice: SP goes into both the definition and its only
        // rung, while gold stands only in the rung.
        var (sp, gold) = F4New(76);
        return new(id, name, BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Passive, SpCost = sp,
            ProcChance = 0.03f, ProcCooldownTicks = 300, ProcSelfRungs = [payload], ProcPartyRungs = [payload],
            RequiredWeapon = WeaponType.Bow,
            Description = description,
            Levels = [new() { SpCost = sp, GoldCost = gold, Description = description }],
        };
    }

    /// <summary>
    /// The two magnitudes match the two effect flags, one entry each at 10%. It stays outside the
    /// buff limit, so a proc takes up none of the player's counted buffs.
    /// </summary>
    private static SkillDef BowSwiftMasteryBuffDef() => new(BowSwiftMasteryBuff, "Swift Mastery", BaseClass.Fighter,
        SkillEffect.BuffAtkSpeed | SkillEffect.BuffCastSpeed)
    {
        Category = SkillCategory.Buff, AreaRadius = 900, DurationTicks = 300,
        Magnitudes = [new(SkillEffect.BuffAtkSpeed, 0.1f), new(SkillEffect.BuffCastSpeed, 0.1f)],
        BuffKey = "bow_swift_mastery", Rank = 1, CountsTowardBuffLimit = false,
        Description = "+10% attack and cast speed for 30s.",
    };

    /// <summary>
    /// Has no magnitudes: the strength lies in the two multipliers, where 1.1 means a tenth more,
    /// so 1,000 damage becomes 1,100. Writing 0.1 here, as for a magnitude, would cut damage to a
    /// tenth.
    /// </summary>
    private static SkillDef BowDamageMasteryBuffDef() => new(BowDamageMasteryBuff, "Damage Mastery", BaseClass.Fighter,
        SkillEffect.BuffPveSkillDamage | SkillEffect.BuffPvpSkillDamage)
    {
        Category = SkillCategory.Buff, AreaRadius = 900, DurationTicks = 300,
        PhysDamageMult = 1.1f, MagicDamageMult = 1.1f,
        BuffKey = "bow_damage_mastery", Rank = 1, CountsTowardBuffLimit = false,
        Description = "+10% final physical and magical damage for 30s.",
    };

    /// <summary>
    /// Only the critical damage goes through an effect flag and a magnitude. The savings are
    /// separate fields holding shares, so 0.2 takes a 200 MP skill to 160. The buff key differs
    /// from the skill's name and is what identifies the buff, so don't derive one from the other.
    /// </summary>
    private static SkillDef BowSpiritMasteryBuffDef() => new(BowSpiritMasteryBuff, "Spirit Mastery", BaseClass.Fighter,
        SkillEffect.BuffCritDamage)
    {
        Category = SkillCategory.Buff, AreaRadius = 900, DurationTicks = 300,
        Magnitudes = [new(SkillEffect.BuffCritDamage, 0.1f)],
        PhysMpCostPct = 0.2f, MagicMpCostPct = 0.2f, CastTimePct = 0.2f,
        BuffKey = "bow_management_mastery", Rank = 1, CountsTowardBuffLimit = false,
        Description = "−20% MP on every skill, −20% cast time on every skill (physical ones included) "
            + "and +10% critical damage for 30s.",
    };

    /// <summary>
    /// The cheapest in bottles and the strongest single hit of the group: 2 bottles and 17,000
    /// power, against 5 and 15,000 for the next three shots.
    /// </summary>
    private static SkillDef HeavyArrowDef() => ArcherUltimate(HeavyArrow, "Heavy Arrow", SkillEffect.PhysicalDamage,
        "One arrow drawn to the ear and loosed. There is nothing clever about it.",
        bottles: 2, power: 17000, mp: 195, cooldownTicks: 100,
        "Strikes for power 17,000.") with
    {
        CanDouble = true,
    };

    /// <summary>
    /// Rank is the bleeding's tier, and 300 ticks its 30s. Both are set after the builder has run,
    /// so the rung text, typed by hand, has to be changed with them.
    /// </summary>
    private static SkillDef BleedingArrowDef() => ArcherUltimate(BleedingArrow, "Bleeding Arrow",
        SkillEffect.PhysicalDamage | SkillEffect.Bleed,
        "An arrow that opens a wound nothing in this game can close.",
        bottles: 5, power: 15000, mp: 208, cooldownTicks: 150,
        "Strikes for power 15,000 and leaves a tier-11 bleed for 30s.") with
    {
        DebuffSchool = DebuffSchool.Physical,
        DurationTicks = 300,
        Rank = 11,
    };

    /// <summary>
    /// Three effects in one hit: damage, a stun of 100 ticks, which is 10s, and a cancel whose
    /// reach is DispelCount. Without the Cancel flag or the count, the promise to strip buffs has
    /// nothing behind it.
    /// </summary>
    private static SkillDef DazzlingArrowDef() => ArcherUltimate(DazzlingArrow, "Dazzling Arrow",
        SkillEffect.PhysicalDamage | SkillEffect.Stun | SkillEffect.Cancel,
        "A burst of light and noise: the target is out on its feet, and whatever was protecting it is gone.",
        bottles: 5, power: 15000, mp: 208, cooldownTicks: 150,
        "Strikes for power 15,000, stuns for 10s and strips up to 3 buffs.") with
    {
        DebuffSchool = DebuffSchool.Physical,
        DurationTicks = 100,
        DispelCount = 3,
    };

    /// <summary>
    /// Lifesteal is a share of the damage dealt, not of the power: a hit that deals 5,000 gives
    /// back 2,000.
    /// </summary>
    private static SkillDef HealingArrowDef() => ArcherUltimate(HealingArrow, "Healing Arrow", SkillEffect.PhysicalDamage,
        "What it takes out of them, it puts back into you.",
        bottles: 5, power: 15000, mp: 208, cooldownTicks: 150,
        "Strikes for power 15,000 and heals you for 40% of the damage dealt.") with
    {
        Lifesteal = 0.4f,
    };

    /// <summary>
    /// Power is 0 because the damage belongs to the channelled arrow. Ten shots over 20 ticks make
    /// one every 2 ticks on average, and ten full hits add up to a nominal 20,000 power.
    /// </summary>
    private static SkillDef ArcherArrowBarrageDef() => ArcherUltimate(ArcherArrowBarrage, "Arrow Barrage", SkillEffect.PhysicalDamage,
        "Ten arrows in two seconds, and none of them politely.",
        bottles: 5, power: 0, mp: 208, cooldownTicks: 300,
        "Looses 10 arrows over 2s, each for power 2,000 with a 150 splash.") with
    {
        DurationTicks = 20,
        ChannelSkill = ArcherBarrageArrow,
        ChannelShots = 10,
    };

    /// <summary>
    /// Common frame of the five shots: 3s cast, 900 range, a bow in hand. The id doubles as buff
    /// key, which keeps their effects apart from one another. The rung text is passed in whole, so
    /// nothing ties its numbers to the power argument.
    /// </summary>
    private static SkillDef ArcherUltimate(
        string id, string name, SkillEffect effect, string description, int bottles, int power, int mp, int cooldownTicks,
        string rungText) =>
        new(id, name, BaseClass.Fighter, effect)
        {
            MpCost = mp, CastTicks = 30, CooldownTicks = cooldownTicks, Range = 900, Power = power,
            Magnitudes = [],
            BuffKey = id,
            LearnConsumableId = ItemCatalog.SpBottle, LearnConsumableAmount = bottles,
            RequiredWeapon = WeaponType.Bow,
            Description = description,
            Levels =
            [
                new()
                {
                    // These shots are paid for with 100,000,000 gold and bottles instead of SP.
                    // The bottle count is written both here and on the definition from the same
                    // argument, so the two can't drift apart.
                    Power = power, Magnitudes = [], MpCost = mp, SpCost = 0, GoldCost = 100_000_000, LearnConsumableAmount = bottles,
                    Description = rungText,
                },
            ],
        };

    /// <summary>
    /// Unlike the arrow of Twin Arrows, this one holds its own power, since the barrage has only 0
    /// to offer. The area is centred on the target, so neighbours within 150 are hit as well.
    /// </summary>
    private static SkillDef ArcherBarrageArrowDef() => new(ArcherBarrageArrow, "Arrow Barrage", BaseClass.Fighter,
        SkillEffect.PhysicalDamage)
    {
        TargetMode = TargetMode.EnemiesInRadius, AreaRadius = 150, AreaAtTarget = true,
        Range = 900, Power = 2000,
        RequiredWeapon = WeaponType.Bow,
        Description = "One arrow of a barrage: power 2,000 where it lands, and 150 around it.",
    };
}
