/*
 * Covers stat swaps, passive skills whose rungs each move one point from one stat to another. The
 * tests pin the price of rungs, the limits of +5 on a stat and 9 points overall, the check of a
 * whole basket, the net change and which swaps a class is offered. Learned acts as the character's
 * current skills in the limit tests.
 */
namespace Game.Shared.Tests;

public class StatSwapTests
{
    /// <summary>
    /// Two rungs of swap_con_atk put CON at +2, the starting point for the limits below. The strike
    /// entry is no swap and must not count towards them.
    /// </summary>
    private static readonly Dictionary<string, int> Learned = new() { ["swap_con_atk"] = 2, ["strike"] = 20 };

    [Fact]
    public void ARungMovesAPoint()
    {
        var skill = SkillCatalog.Get("swap_wit_men")!;
        // The first stat in the id rises and the second falls, one point per rung.
        Assert.Equal(new PassiveEffect { Wit = 2, Spt = -2 }, skill.PassiveAt(2));
        Assert.Equal("Passive. +2 WIT; −2 SPT (Max MP, M.Def, MP regen). (2 of your 9 stat rungs.)", skill.DescriptionAt(2));
    }

    /// <summary>
    /// The price sums the rungs after "from" up to "to". A negative start counts as zero, so -2 to
    /// 1 costs only the first rung, and going downwards costs nothing.
    /// </summary>
    [Theory]
    [InlineData(2, 5, 12_000_000)]
    [InlineData(0, 9, 35_000_000)]
    [InlineData(-2, 1, 1_000_000)]
    [InlineData(6, 3, 0)]
    public void PricesFollowTheRungsHeld(int from, int to, long gold) =>
        Assert.Equal(gold, SkillCatalog.StatSwapPriceRange(from, to));

    /// <summary>
    /// The level is the rung to reach, not an amount to add: swap_con_dex 3 lifts CON from 2 to 5,
    /// and 4 would make it 6. swap_con_atk 2 is already held and passes.
    /// </summary>
    [Theory]
    [InlineData("swap_con_dex", 3, null)]
    [InlineData("swap_con_dex", 4, "CON may only be raised by 5. You are already at +2.")]
    [InlineData("swap_con_dex", int.MaxValue, "CON may only be raised by 5. You are already at +2.")]
    [InlineData("swap_con_atk", 2, null)]
    [InlineData("strike", 50, null)]
    public void AStatRisesByFiveAtMost(string id, int level, string? refusal) =>
        Assert.Equal(refusal, SkillCatalog.StatSwapConflict(id, level, Learned));

    [Fact]
    public void ABasketIsJudgedAsAWhole()
    {
        // Basket amounts are added to what is held. Two rungs become five, so this costs the same
        // 12,000,000 as the range from 2 to 5.
        Assert.Equal((null, 12_000_000), Buy(("swap_con_atk", 2), ("swap_dex_con", 1)));
        Assert.Equal(("CON may only be raised by 5. You are already at +5.", 0), Buy(("swap_con_atk", int.MaxValue)));
        // With the two rungs held, 3 and 4 more reach 9, so the last swap is one too many. CON
        // stays within its own limit, because swap_dex_con lowers it.
        Assert.Equal(("You may move 9 stat points in total, and you have spent 9.", 0),
            Buy(("swap_con_atk", 3), ("swap_dex_con", 4), ("swap_wit_men", 1)));
        Assert.Equal(("Nothing selected.", 0), Buy(("swap_con_atk", 0), ("swap_con_atk", -1)));
        Assert.Equal(("That is not a stat swap.", 0), Buy(("swap_con_atk", 1), ("fury_sigil", 1)));
        // Judging a basket must leave the learned skills untouched.
        Assert.Equal(2, Learned["swap_con_atk"]);

        static (string?, long) Buy(params (string, int)[] basket) =>
            (SkillCatalog.StatSwapBasketConflict(Learned, basket, out var gold), gold);
    }

    [Fact]
    public void TouchedStatsStayInTheNetChange()
    {
        var net = SkillCatalog.StatSwapNet(new Dictionary<string, int>
        {
            ["swap_con_atk"] = 2, ["swap_atk_con"] = 2, ["swap_dex_atk"] = 1, ["swap_wit_men"] = 0,
        });
        // CON gains 2 and loses 2, yet stays in the result at 0. ATK ends at -2 + 2 - 1 = -1. The
        // swap at rung 0 adds no stats.
        Assert.Equal(3, net.Count);
        Assert.Equal((0, -1, 1), (net[SkillCatalog.SwapStat.Con], net[SkillCatalog.SwapStat.Atk], net[SkillCatalog.SwapStat.Agi]));
    }

    [Fact]
    public void TheWarchanterIsOfferedEverySwap()
    {
        Assert.Equal(12, SkillCatalog.StatSwapsFor(BaseClass.Mage, Discipline.Warchanter).Count());
        Assert.Equal(["swap_men_atk", "swap_wit_men"], SkillCatalog.StatSwapsFor(BaseClass.Fighter, null).TakeLast(2));
    }
}
