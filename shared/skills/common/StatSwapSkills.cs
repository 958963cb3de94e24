/*
 * Turns each row of SwapTable into a passive skill with StatSwapMaxPerStat rungs, so a new row
 * there becomes a skill without a change here. The effect and the text of a rung come from the
 * same point count and cannot drift apart.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// Passives that move points from one base stat to another, a point a rung. Rungs are bought with gold alone, and their price
// depends only on how many the character already holds.
internal static class StatSwapSkills
{
    internal static SkillDef[] All() => Array.ConvertAll(SwapTable, StatSwap);

    /// <summary>
    /// Rungs passes an index from zero, hence i + 1: the first rung moves one point and the fifth
    /// moves five. A rung states the whole change, not the step from the one before.
    /// </summary>
    private static SkillDef StatSwap(Swap swap) =>
        new(swap.Id, swap.Name, BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Passive, SpCost = 0, ExclusiveGroup = GroupOf(swap.Up),
            Description = SwapDescription(swap.Up, swap.Down, StatSwapMaxPerStat),
            Levels = Rungs(StatSwapMaxPerStat, i => new()
            {
                SpCost = 0, Passive = SwapEffect(swap.Up, swap.Down, i + 1), Description = SwapDescription(swap.Up, swap.Down, i + 1),
            }),
        };

    private static PassiveEffect SwapEffect(SwapStat up, SwapStat down, int points)
    {
        return new PassiveEffect
        {
            Con = Change(SwapStat.Con), Agi = Change(SwapStat.Agi), Atk = Change(SwapStat.Atk),
            Wit = Change(SwapStat.Wit), Spt = Change(SwapStat.Men),
        };

        // Rung 3 of swap_con_atk gives Con +3, Atk −3 and zero for the rest.
        int Change(SwapStat stat) => stat == up ? points : stat == down ? -points : 0;
    }

    private static string SwapDescription(SwapStat up, SwapStat down, int points)
    {
        // Men is spelled out by hand because Label would print the enum name, MEN.
        const string Spirit = "SPT (Max MP, M.Def, MP regen)";
        var swapped = down == SwapStat.Men ? $"+{points} {Label(up)}; −{points} {Spirit}"
            : up == SwapStat.Men ? $"+{points} {Spirit}; −{points} {Label(down)}"
            : $"+{points} {Label(up)}, −{points} {Label(down)}";
        return $"Passive. {swapped}. ({points} of your {StatSwapMaxTotal} stat rungs.)";
    }

    /// <summary>
    /// Groups by the raised stat: swap_con_atk and swap_con_dex both fall into "swap_con".
    /// </summary>
    private static string GroupOf(SwapStat up) => "swap_" + up.ToString().ToLowerInvariant();
}
