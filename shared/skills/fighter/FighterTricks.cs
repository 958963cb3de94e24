/*
 * Defines the fighter's debuffs, damage over time, stealth skills and trap as data, one new
 * SkillDef per call and no state kept between calls. Skills work together through strings: a wound
 * or poison builds stacks under a StackKey, and a detonating skill spends them by giving the same
 * string as ConsumeStackKey. Stealth, revealing and trap behaviour are switched on by flags such
 * as GrantsHide. Times are in ticks, ten to a second.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// Wounds and venoms, fear and snares, and the ways to stay unseen.
internal static class FighterTricks
{
    /// <summary>
    /// Fear carries no magnitude, since its only measure is time: 50 ticks are the 5s of the text.
    /// </summary>
    internal static SkillDef TerrifyingRoarDef() => new(TerrifyingRoar, "Terrifying Roar", BaseClass.Fighter, SkillEffect.Fear)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Physical,
        MpCost = 25, CastTicks = 5, CooldownTicks = 200, DurationTicks = 50,
        BuffKey = "fear", Rank = 1,
        Description = "A fearsome roar — the target panics for 5s: it cannot act, and bolts at a run wherever its feet take it. "
            + "ATK-vs-CON; bosses immune.",
    };

    /// <summary>
    /// Slow is given as the part taken away, so a positive 0.6 leaves 40% of move speed. Duration
    /// and reuse are both 80 ticks.
    /// </summary>
    internal static SkillDef HamstringDef() => new(Hamstring, "Hamstring", BaseClass.Fighter, SkillEffect.Slow)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Physical,
        MpCost = 18, CastTicks = 5, CooldownTicks = 80, DurationTicks = 80,
        Magnitudes = [new(SkillEffect.Slow, 0.6f)],
        BuffKey = "slow", Rank = 1,
        Description = "A crippling cut — −60% move speed for 8s. Lands on an ATK-vs-CON contest.",
    };

    /// <summary>
    /// Uses two keys for two things: "bleed" names the debuff and "venom_bleed" counts the stacks.
    /// That split is what lets Detonate Wounds spend the stacks while the bleed stays. Used every
    /// 30 ticks, it fits ten casts into its 300-tick duration, as many as MaxStacks allows.
    /// </summary>
    internal static SkillDef RuptureDef() => new(Rupture, "Rupture", BaseClass.Fighter, SkillEffect.Bleed)
    {
        DebuffSchool = DebuffSchool.Physical,
        MpCost = 12, CastTicks = 5, CooldownTicks = 30, Power = 5, DurationTicks = 300,
        BuffKey = "bleed", Rank = 1, MaxStacks = 10, StackKey = "venom_bleed",
        Description = "Opens a bleeding wound — a flat physical DoT (+15% slow) plus a stack that builds toward a burst. "
            + "Lands on a AGI-vs-CON contest.",
    };

    /// <summary>
    /// ConsumeStackKey must match Rupture's StackKey letter for letter; the compiler can't check
    /// it. By its text damage is multiplied by the stacks, so four give ×4.
    /// </summary>
    internal static SkillDef DetonateWoundsDef() => new(DetonateWounds, "Detonate Wounds", BaseClass.Fighter,
        SkillEffect.PhysicalDamage)
    {
        CanDouble = true,
        MpCost = 25, CastTicks = 5, CooldownTicks = 60, Power = 12,
        ConsumeStackKey = "venom_bleed",
        Description = "Detonates the target's bleed stacks for damage ×(stacks) [Double], consuming the stacks (the bleed itself "
            + "remains).",
    };

    /// <summary>
    /// Same costs and timings as Rupture, but its school is Magical, and its stacks go under
    /// "venom_poison", so bleed and poison are counted apart.
    /// </summary>
    internal static SkillDef ToxicStingDef() => new(ToxicSting, "Toxic Sting", BaseClass.Fighter, SkillEffect.Poison)
    {
        DebuffSchool = DebuffSchool.Magical,
        MpCost = 12, CastTicks = 5, CooldownTicks = 30, Power = 5, DurationTicks = 300,
        BuffKey = "poison", Rank = 1, MaxStacks = 10, StackKey = "venom_poison",
        Description = "Poisons the target — a magic DoT that also slows its attack & cast speed 15%. Lands on ATK-vs-WIT; "
            + "builds stacks for Toxic Burst.",
    };

    /// <summary>
    /// Twin of Detonate Wounds in cost, reuse and power; what sets it apart is the key it spends,
    /// the one Toxic Sting builds.
    /// </summary>
    internal static SkillDef ToxicBurstDef() => new(ToxicBurst, "Toxic Burst", BaseClass.Fighter, SkillEffect.PhysicalDamage)
    {
        CanDouble = true,
        MpCost = 25, CastTicks = 5, CooldownTicks = 60, Power = 12,
        ConsumeStackKey = "venom_poison",
        Description = "Detonates the target's poison stacks for damage ×(stacks) [Double].",
    };

    /// <summary>
    /// The third stack builder. Whatever spends these stacks has to name "venom_venom" exactly, for
    /// the other two keys belong to bleed and poison.
    /// </summary>
    internal static SkillDef EnvenomDef() => new(Envenom, "Envenom", BaseClass.Fighter, SkillEffect.Venom)
    {
        DebuffSchool = DebuffSchool.Physical,
        MpCost = 12, CastTicks = 5, CooldownTicks = 30, Power = 5, DurationTicks = 300,
        BuffKey = "venom", Rank = 1, MaxStacks = 10, StackKey = "venom_venom",
        Description = "Envenoms the target — a physical DoT that also lowers its attack & defence 15%. Lands on AGI-vs-CON; "
            + "builds stacks for Venom Burst.",
    };

    /// <summary>
    /// The work is done by GrantsHide, hence SkillEffect.None. It hides for 300 of every 1200
    /// ticks, 30s in 120s, and FixedCooldown marks that reuse as fixed.
    /// </summary>
    internal static SkillDef VanishDef() => new(Vanish, "Vanish", BaseClass.Fighter, SkillEffect.None)
    {
        TargetMode = TargetMode.SelfOnly,
        MpCost = 30, CooldownTicks = 1200, DurationTicks = 300, FixedCooldown = true,
        GrantsHide = true,
        SpCost = 120000,
        Description = "Vanish completely for 30s — nobody can see or target you, and every monster loses you. "
            + "Anything but walking ends it.",
    };

    /// <summary>
    /// A toggle with no duration; it is paid for by MpPerSecond, 60 MP a minute beside the MpCost
    /// of 20. It grants GrantsMobStealth and not GrantsHide, so it works on monsters and not on
    /// players.
    /// </summary>
    internal static SkillDef ProwlDef() => new(Prowl, "Prowl", BaseClass.Fighter, SkillEffect.None)
    {
        TargetMode = TargetMode.SelfOnly, Toggle = true,
        MpCost = 20, CooldownTicks = 20, MpPerSecond = 1,
        GrantsMobStealth = true,
        BuffKey = "prowl", Rank = 1,
        SpCost = 28000,
        Description = "Stance: monsters that haven't already noticed you leave you alone. "
            + "Anything already chasing you keeps chasing. Costs 1 MP per second.",
    };

    /// <summary>
    /// The two 300s are different units: AreaRadius is a distance, NoHideTicks is 30s. Change one
    /// without the other, and mend the text to suit.
    /// </summary>
    internal static SkillDef SignalFlareDef() => new(SignalFlare, "Signal Flare", BaseClass.Fighter, SkillEffect.None)
    {
        TargetMode = TargetMode.SelfOnly, AreaRadius = 300,
        MpCost = 28, CastTicks = 10, CooldownTicks = 200,
        RevealsHidden = true, NoHideTicks = 300,
        SpCost = 120000, RequiredWeapon = WeaponType.Bow,
        Description = "Fires a flare: everyone hidden within 300 is revealed and cannot hide again for 30s. Deals no damage.",
    };

    /// <summary>
    /// Cast on oneself because a trap needs no target when it is set; the damage, the root and the
    /// physical school are meant for whoever trips it.
    /// </summary>
    internal static SkillDef SnareTrapDef() => new(SnareTrap, "Snare Trap", BaseClass.Fighter,
        SkillEffect.PhysicalDamage | SkillEffect.Root)
    {
        TargetMode = TargetMode.SelfOnly, DebuffSchool = DebuffSchool.Physical,
        MpCost = 24, CastTicks = 10, CooldownTicks = 100, Power = 55, DurationTicks = 50,
        PlacesTrap = true,
        Description = "Set a trap; the first monster to trip it is damaged and rooted in place.",
    };
}
