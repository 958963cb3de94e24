/*
 * Builds three bow traps on one frame, the Trap method, which fixes radius, timing and price,
 * while each caller supplies effect, debuff school and rungs. Rungs come in two runs, third class
 * and then fourth, and take their MP from the tables in Archer3rdSkills. That class calls back
 * into this one, which works because the tables are read only when a trap is built.
 */
using static Game.Shared.Archer3rdSkills;
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

internal static class ArcherTraps
{
    // The tier of the poison or bleeding that a trap leaves, rung by rung.
    private static readonly int[] ArcherTrapTier = [3, 3, 4, 4, 4, 5, 5, 6, 6, 7, 7, 8, 8, 9, 10];

    internal static SkillDef BindingTrapDef()
    {
        // One text serves both runs, since this trap grows in price alone and its hold has no
        // tier.
        const string Holds = "Holds everything within 400 of the trap for 30s when it springs.";
        return Trap(BindingTrap, "Binding Trap", SkillEffect.Root, DebuffSchool.Physical, rank: 1,
            "Holds everything it catches where it stands for 30s.",
            [
                .. BulwarkRungs(i => new() { MpCost = ArrowMp[i], SpCost = RogueSp[i], Description = Holds }),
                .. F4Rungs(15, 1, (i, sp, gold) => new() { MpCost = ArrowMp4[i], SpCost = sp, GoldCost = gold, Description = Holds }),
            ]);
    }

    /// <summary>
    /// The base rank of 3 equals the first entry of ArcherTrapTier; keep them equal.
    /// </summary>
    internal static SkillDef PoisonTrapDef() => Trap(PoisonTrap, "Poison Trap", SkillEffect.Poison, DebuffSchool.Magical, rank: 3,
        "Poisons everything it catches.", TieredTrapRungs("Poisons"));

    internal static SkillDef BleedingTrapDef() => Trap(BleedingTrap, "Bleeding Trap", SkillEffect.Bleed, DebuffSchool.Physical, rank: 3,
        "Opens wounds on everything it catches.", TieredTrapRungs("Bleeds"));

    /// <summary>
    /// The tier rises from 3 to 10 over the third-class rungs and stays at 10 through the fourth.
    /// The verb passed in opens only the third-class texts: rung 0 reads "Poisons everything within
    /// 400 of the trap (tier 3) for 30s when it springs."
    /// </summary>
    private static SkillLevel[] TieredTrapRungs(string does) =>
    [
        .. BulwarkRungs(i => new()
        {
            MpCost = ArrowMpLow[i], SpCost = RogueSp[i], Rank = ArcherTrapTier[i],
            Description = $"{does} everything within 400 of the trap (tier {ArcherTrapTier[i]}) for 30s when it springs.",
        }),
        .. F4Rungs(15, 1, (i, sp, gold) => new()
        {
            MpCost = ArrowMp4[i], SpCost = sp, GoldCost = gold, Rank = 10,
            Description = "Catches everything within 400 of the trap for 30s (tier 10) when it springs.",
        }),
    ];

    /// <summary>
    /// PlacesTrap and TrapRadius make this a placed skill. The added sentence quotes the 20-tick
    /// cast and the 300-tick duration by hand, and the rung texts quote the radius, so edit them
    /// together.
    /// </summary>
    private static SkillDef Trap(
        string id, string name, SkillEffect effect, DebuffSchool school, int rank, string description, SkillLevel[] levels) =>
        new(id, name, BaseClass.Fighter, effect)
        {
            Category = SkillCategory.Debuff, DebuffSchool = school, PhysicalCast = true, PlacesTrap = true, TrapRadius = 400,
            MpCost = 72, CastTicks = 20, CooldownTicks = 300, DurationTicks = 300, SpCost = 28000,
            Magnitudes = [],
            BuffKey = id, Rank = rank,
            RequiredWeapon = WeaponType.Bow,
            Description = description
                + " Two seconds to set, then it waits 30s at your feet for something to walk into it.",
            Levels = levels,
        };
}
