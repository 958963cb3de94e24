/*
 * Derives single-target SkillDefs from the group buffs instead of defining them anew.
 * WcSingleTwinSkills finds the group of each row in WcSingleTwins by id, and WcSingleTwin copies
 * it with a new id, target, costs and description. What is not replaced there follows the group,
 * so a change to the group's effects reaches its twin too.
 */
using static Game.Shared.SkillCatalog;
using static Game.Shared.Warchanter3rdSkills;

namespace Game.Shared;

// Single-target copies of nine of the Warchanter's group buffs; each Lightbringer learns those of its race.
internal static class WarchanterTwins
{
    internal sealed record SingleTwin(
        string GroupId, string TwinId, int MpCost, Race Race, int LearnLevel, int SpCost,
        int[]? FourthMpCosts = null);   // one for each rung that the group has in the fourth class

    internal static readonly SingleTwin[] WcSingleTwins =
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

    internal static IEnumerable<SkillDef> WcSingleTwinSkills(SkillDef[] groups)
    {
        // A duplicate id throws here at once, a missing group only when the lazy result is
        // enumerated.
        var byId = groups.ToDictionary(group => group.Id);
        return WcSingleTwins.Select(twin => WcSingleTwin(byId[twin.GroupId], twin));
    }

    /// <summary>
    /// Without fourth-class costs the twin gets no Levels. With them, cost i goes to the group's
    /// rung i + 1, so eight costs need nine rungs in the group; those later rungs keep the group's
    /// SpCost.
    /// </summary>
    private static SkillDef WcSingleTwin(SkillDef group, SingleTwin twin) => group with
    {
        Id = twin.TwinId,
        TargetMode = TargetMode.SelfOrTarget,
        AreaRadius = 0,
        MpCost = twin.MpCost,
        SpCost = twin.SpCost,
        Description = group.Description.Replace(WcGroupPromise, " Blesses one ally for 20 minutes."),
        Levels = twin.FourthMpCosts is { } fourth
            ?
            [
                group.Levels![0] with { MpCost = twin.MpCost, SpCost = twin.SpCost },
                .. fourth.Select((mp, i) => group.Levels[i + 1] with { MpCost = mp }),
            ]
            : null,
    };
}
