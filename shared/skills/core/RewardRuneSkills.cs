/*
 * Builds the reward rune buffs one by one as the caller enumerates them: a laddered skill for each
 * channel, then the two penalty runes, which have no rungs. All go through RewardRune, which fixes
 * the shared settings.
 */
namespace Game.Shared;

public static partial class SkillCatalog
{
    /// <summary>The skills behind the reward runes: one rung for every strength of a channel, and the two penalties.</summary>
    internal static IEnumerable<SkillDef> RewardRuneSkills()
    {
        foreach (var channel in RewardRunes.All)
        {
            // One rung for each step of the ladder. Text and rates must use the same index, or a
            // rune would promise another strength than it gives.
            var rungs = new SkillLevel[RewardRunes.Ladder.Count];
            for (var rung = 0; rung < rungs.Length; rung++)
            {
                rungs[rung] = new SkillLevel(
                    SpCost: 0,
                    Description: channel.Line(RewardRunes.Percent(rung)),
                    Rewards: channel.RatesAt(RewardRunes.Ladder[rung]));
            }

            // The rates stand on the rungs; the skill itself changes nothing.
            yield return RewardRune(
                channel.SkillId, channel.Name, channel.Abbrev, default, channel.Line(RewardRunes.Percent(0)), rungs);
        }

        yield return RewardRune(
            RewardRunes.SinisterId, RewardRunes.SinisterName, "SIN",
            new RewardRates(StopsExpSp: true), RewardRunes.SinisterLine);
        yield return RewardRune(
            RewardRunes.SinnersId, RewardRunes.SinnersName, "SNR",
            new RewardRates(StopsExpSp: true, StopsGoldDrop: true), RewardRunes.SinnersLine);
    }

    /// <summary>
    /// The id doubles as the buff key, so all rungs of a rune share one key and different runes do
    /// not. The duration of 36000 equals ScrollBuffTicks, so ConsumableBuffForm reports these runes
    /// as scrolls.
    /// </summary>
    private static SkillDef RewardRune(
        string id, string name, string abbrev, RewardRates rates, string desc, SkillLevel[]? levels = null) =>
        new(id, name, BaseClass.Fighter, SkillEffect.None, MpCost: 0, CastTicks: 0, CooldownTicks: 0, Range: 0, Power: 0,
            DurationTicks: 36000, BuffKey: id, Rank: 1, Description: desc, SpCost: 0,
            Category: SkillCategory.Buff, BuffRow: BuffRow.Consumable, Abbrev: abbrev, Levels: levels,
            Rewards: rates, CountsTowardBuffLimit: false);
}
