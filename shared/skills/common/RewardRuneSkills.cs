/*
 * Builds the skills that carry the effects of the reward runes, from the channels and strengths in
 * RewardRunes. A channel gives one skill whose levels hold the rates, while the two penalty runes
 * have no levels and hold their rates on the skill itself. Both kinds pass through RewardRune,
 * which sets the shared buff properties.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

internal static class RewardRuneSkills
{
    /// <summary>The skills behind the reward runes: one rung for every strength of a channel, and the two penalties.</summary>
    internal static IEnumerable<SkillDef> All()
    {
        foreach (var channel in RewardRunes.All)
        {
            // The index into Ladder is zero-based: rung 2 holds 0.2, reads as 20% and is level 3
            // of the skill.
            var rungs = Rungs(RewardRunes.Ladder.Length, rung => new()
            {
                SpCost = 0,
                Description = channel.Line(RewardRunes.Percent(rung)),
                Rewards = channel.RatesAt(RewardRunes.Ladder[rung]),
            });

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
    /// Using the id as BuffKey gives each rune skill a key of its own, shared by its levels.
    /// </summary>
    internal static SkillDef RewardRune(
        string id, string name, string abbrev, RewardRates rates, string desc, SkillLevel[]? levels = null) =>
        new(id, name, BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Buff, BuffRow = BuffRow.Consumable, CountsTowardBuffLimit = false,
            DurationTicks = 36000, BuffKey = id, Rank = 1, SpCost = 0,
            Abbrev = abbrev, Description = desc, Rewards = rates, Levels = levels,
        };
}
