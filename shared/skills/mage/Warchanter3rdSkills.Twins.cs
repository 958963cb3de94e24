/*
 * Turns the Warchanter's party buffs into cheaper copies for one ally. WcSingleTwins pairs each
 * group with its copy, race, learning level and price; the two Lightbringer methods read that
 * table to tell what a race learns, and WcSingleTwinSkills reads it to build the definitions. In
 * the fourth class, skill levels start at 2, because rung 1 was learned in the third: the first
 * band gives level 2, the eighth level 9.
 */
namespace Game.Shared;

// Single-target copies of nine of the Warchanter's group buffs; each Lightbringer learns those of its race.
public static partial class SkillCatalog
{
    public const string HolyFeralPrecisionOne = "holy_feral_precision_single";
    public const string HolyFeralBloodlustOne = "holy_feral_bloodlust_single";
    public const string HolyWindGraceOne = "holy_wind_grace_single";
    public const string HolyArcaneInsightOne = "holy_arcane_insight_single";
    public const string HolyArcaneSerenityOne = "holy_arcane_serenity_single";
    public const string HolySoulReinforceOne = "holy_soul_reinforcement_single";
    public const string HolyBodyReinforceOne = "holy_body_reinforcement_single";
    public const string HolyShieldReinforceOne = "holy_shield_reinforcement_single";
    public const string HolyArcaneFeralProtOne = "holy_arcane_feral_protection_single";

    /// <summary>
    /// A null FourthMpCosts means the copy has no ladder and no further rungs to learn.
    /// </summary>
    private sealed record SingleTwin(
        string GroupId, string TwinId, int MpCost, Race Race, int LearnLevel, int SpCost,
        int[]? FourthMpCosts = null);   // one for each rung that the group has in the fourth class

    /// <summary>
    /// Each list of fourth-class costs has eight entries to match the eight rungs of its group.
    /// </summary>
    private static readonly SingleTwin[] WcSingleTwins =
    [
        new(WcFeralPrecision, HolyFeralPrecisionOne, 250, Race.Demon, 56, 81000),
        new(WcFeralBloodlust, HolyFeralBloodlustOne, 265, Race.Demon, 72, 650000),
        new(WcWindGrace, HolyWindGraceOne, 113, Race.Demon, 52, 74000),
        new(WcArcaneInsight, HolyArcaneInsightOne, 200, Race.Elf, 70, 390000),
        new(WcArcaneSerenity, HolyArcaneSerenityOne, 275, Race.Elf, 68, 320000),
        new(WcSoulReinforce, HolySoulReinforceOne, 325, Race.Elf, 72, 650000, [330, 340, 350, 360, 370, 380, 390, 400]),
        new(WcBodyReinforce, HolyBodyReinforceOne, 277, Race.Human, 70, 390000),
        new(WcShieldReinforce, HolyShieldReinforceOne, 245, Race.Human, 72, 650000),
        new(WcArcaneFeralProt, HolyArcaneFeralProtOne, 210, Race.Human, 72, 650000, [215, 225, 235, 245, 255, 265, 275, 285]),
    ];

    /// <summary>The twins that a race's Lightbringer learns in the third class.</summary>
    public static IEnumerable<ClassSkill> LightbringerTwinsFor(Race race) =>
        from twin in WcSingleTwins
        where twin.Race == race
        select new ClassSkill(twin.TwinId, twin.LearnLevel, SpCost: twin.SpCost);

    /// <summary>Their further rungs in the fourth class, one for each level given.</summary>
    public static IEnumerable<ClassSkill> LightbringerFourthTwinsFor(Race race, int[] bands) =>
        from twin in WcSingleTwins
        where twin.Race == race && twin.FourthMpCosts is not null
        from rung in bands.Select((level, i) => new ClassSkill(twin.TwinId, level, SkillLevel: i + 2))
        select rung;

    /// <summary>
    /// Throws if two groups share an id or if the table names a group that was not passed in.
    /// </summary>
    private static IEnumerable<SkillDef> WcSingleTwinSkills(SkillDef[] groups)
    {
        var byId = groups.ToDictionary(group => group.Id);
        return WcSingleTwins.Select(twin => WcSingleTwin(byId[twin.GroupId], twin));
    }

    /// <summary>
    /// Keeps the group's key, children, replaced skills and duration. The promise is swapped by
    /// exact text, so a description without WcGroupPromise passes through unchanged. Cost i goes to
    /// the group's rung i + 1: the first fourth-class Soul rung drops from 460 to 330 MP but keeps
    /// its SP and gold price.
    /// </summary>
    private static SkillDef WcSingleTwin(SkillDef group, SingleTwin twin) => group with
    {
        Id = twin.TwinId, TargetMode = TargetMode.SelfOrTarget, AreaRadius = 0,
        MpCost = twin.MpCost, SpCost = twin.SpCost,
        Description = group.Description.Replace(WcGroupPromise, " Blesses one ally for 20 minutes."),
        Levels = twin.FourthMpCosts is { } fourth
            ?
            [
                group.Levels![0] with { MpCost = twin.MpCost, SpCost = twin.SpCost },
                ..fourth.Select((mp, i) => group.Levels[i + 1] with { MpCost = mp }),
            ]
            : null,
    };
}
