/*
 * Lists the character levels of skill ladders, where the index of an entry is the index of the
 * rung. Some ladders are spread from others and some are properties that return another's array
 * itself, so one edit can move several skills. Field initialisers run from top to bottom, so an
 * array must stand above those that spread it.
 */
namespace Game.Shared;

// The character levels at which the rungs of a skill are learned. A line whose ladder equals another's reads it from there.
public static partial class SkillCatalog
{
    // Third class: fighters, then mages.
    internal static readonly int[] BulwarkLevels = [40, 43, 46, 49, 52, 55, 58, 60, 62, 64, 66, 68, 70, 72, 74];
    internal static readonly int[] TankShieldShockLevels = [40, 43, 46, 49, 52, 56, 58, 60, 62, 64, 66, 68, 70, 72, 74];
    /// <summary>
    /// Has 14 entries, as HealerSp has; HealerRungs reads that price list by band index, so the two
    /// must stay in step.
    /// </summary>
    internal static readonly int[] HealerBands = [40, 44, 48, 52, 56, 58, 60, 62, 64, 66, 68, 70, 72, 74];
    internal static readonly int[] WarriorFocusLevels = [43, 49, 55, 62, 68, 74];
    internal static readonly int[] FocusedBlastLevels = [40, 46, 52, 58, 62, 66, 70, 74];
    /// <summary>
    /// Equals BulwarkLevels from index 2 on, and the triple's ladder equals it from index 5 on, but
    /// both are typed out and do not follow its changes.
    /// </summary>
    internal static readonly int[] FocusedDoubleLevels = [46, 49, 52, 55, 58, 60, 62, 64, 66, 68, 70, 72, 74];
    internal static readonly int[] FocusedTripleLevels = [55, 58, 60, 62, 64, 66, 68, 70, 72, 74];
    internal static readonly int[] WaraoeSupportLevels = [60, 66, 74];
    internal static readonly int[] W3PresenceLevels = [64, 74];

    // Fourth class.
    internal static readonly int[] BufferFourthBands = [76, 77, 78, 79, 80, 81, 82, 83, 84, 85, 86, 87, 88, 89, 90];
    internal static readonly int[] BufferFourthEven = [76, 78, 80, 82, 84, 86, 88, 90];
    /// <summary>
    /// The last step is one level, not two, so that the eighth rung falls on 90.
    /// </summary>
    internal static readonly int[] TankFourthOdd = [77, 79, 81, 83, 85, 87, 89, 90];
    internal static readonly int[] W4PresenceLevels = [76, 85];

    // Skills of a race, through all classes.
    internal static readonly int[] ElfAntidoteLevels = [10, 24, 40, 49, 55, 60, 64, 68, 72];
    internal static readonly int[] HumanParryLevels = [10, 20, 40, 60, 70];
    internal static readonly int[] RaceEightLevels = [15, 28, 40, 49, 58, 64, 70, 74];
    /// <summary>
    /// Six early levels, then the 15 of BulwarkLevels: level 40 is at index 6 and there are 21
    /// rungs.
    /// </summary>
    internal static readonly int[] DemonLevels = [15, 20, 24, 28, 32, 36, .. BulwarkLevels];
    internal static readonly int[] DemonOverLimitLevels = [14, 40, 60, 70];
    /// <summary>
    /// 5 + 14 + 15 = 34 rungs: level 40 is at index 5 and level 76 at index 19.
    /// </summary>
    internal static readonly int[] HumanVampiricLevels = [14, 20, 25, 30, 35, .. HealerBands, .. BufferFourthBands];

    /// <summary>
    /// Returns the shared array, not a copy, so a caller that wrote to it would change the other
    /// ladder too.
    /// </summary>
    public static int[] ElfFrostSpikesLevels => HumanVampiricLevels;
    public static IReadOnlyList<int> Warlord4thLevels => BufferFourthBands;
    public static IReadOnlyList<int> Warlord4thEven => BufferFourthEven;

    internal static int[] Warrior3rdLevels => BulwarkLevels;
    internal static int[] W3FrenzyLevels => WaraoeSupportLevels;
    internal static int[] Warrior4thEven => BufferFourthEven;
    internal static int[] TankFourthEven => BufferFourthEven;
}
