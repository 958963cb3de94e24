/*
 * Checks the economy of crafting: what a recipe consumes and costs, what it teaches, and what gear
 * returns when broken down or shattered. Recipes and items come from the real catalogs, so a
 * change to their data can fail these tests without any change to the rules.
 */
namespace Game.Shared.Tests;

public class CraftingTests
{
    /// <summary>
    /// The crafted result does not set the points, so a recipe can teach nothing, as the hammer
    /// does.
    /// </summary>
    [Theory]
    [InlineData("craft_sword2h_t40", 300)]
    [InlineData("craft_sword2h_t80", 276_500)]
    [InlineData("craft_ring_t61", 4_947)]
    [InlineData("craft_potion_healing", 588)]
    [InlineData("refine_nightsilver_4", 6_500)]
    [InlineData("refine_volcanic_bar", 560)]
    [InlineData("craft_crafter_hammer", 0)]
    public void ACraftTeachesByWhatItConsumes(string recipeId, int points) =>
        Assert.Equal(points, Crafting.CraftPoints(RecipeCatalog.Get(recipeId)!));

    /// <summary>
    /// At percent 20 the factor is 0.3, not 0.2: 80 iron becomes 24 and 40 essences become 12. The
    /// single alloy would round to 0 and is held at 1.
    /// </summary>
    [Fact]
    public void AGearRecipeTakesOnlyTheInputsOfItsKind()
    {
        var ring = RecipeCatalog.Get("craft_ring_t40")!;
        Assert.Equal(
            [("mat_iron", 80), ("mat_alloy", 1), ("part_ring_t40", 2), ("nightsilver_0", 30), ("essence_d", 40)],
            ring.Inputs.Select(input => (input.ItemId, input.Qty)));

        // A lower percent saves material, but never nightsilver, and never down to nothing.
        Assert.Equal([24, 1, 1, 30, 12], ring.Inputs.Select(input => Crafting.InputQty(ring, input, 20)));
    }

    // 5 × 0.3 is 1.5, which rounds up.
    [Theory]
    [InlineData(5, 20, 2)]
    [InlineData(5, 40, 3)]
    [InlineData(300, 20, 90)]
    [InlineData(7, 100, 7)]
    public void ScaledQuantitiesRoundAwayFromZero(int qty, int percent, int needed) =>
        Assert.Equal(needed, Crafting.ScaledQty(qty, percent));

    /// <summary>
    /// A threshold belongs to the level it opens, so 800 is already level 1. Negative points give
    /// 0, and 10 is the top however many points there are.
    /// </summary>
    [Theory]
    [InlineData(-5, 0)]
    [InlineData(799, 0)]
    [InlineData(800, 1)]
    [InlineData(2_799, 1)]
    [InlineData(5_070_799, 9)]
    [InlineData(int.MaxValue, 10)]
    public void PointsRaiseTheCraftingLevel(int points, int level) => Assert.Equal(level, Crafting.LevelForPoints(points));

    [Fact]
    public void AnApothecaryPaysLessWithSkillButNeverNothing()
    {
        var potion = RecipeCatalog.Get("craft_potion_minor")!;
        Assert.Equal((3_890, 1_790), (potion.GoldAt(0), potion.GoldAt(10)));
        // Even with a batch worth 1, the price stays at 10.
        Assert.Equal(10, (potion with { BatchValue = 1 }).GoldAt(0));
    }

    [Theory]
    [InlineData("sword2h_t80", 9_600, "essence_s")]
    [InlineData("ring_t61_common", 13, "essence_b")]
    [InlineData("sword1h_t20", 0, "")]
    [InlineData("sword1h_t40_temp", 0, "")]
    [InlineData("sword1h_t1_bound", 0, "")]
    [InlineData("potion_minor", 0, "")]
    public void GearBreaksDownIntoEssences(string id, int qty, string essence)
    {
        // Items that give nothing yield null, folded here into 0 and an empty id. That covers gear
        // of too low a tier, temporary and bound gear, and potions.
        var yield = Crafting.BreakYield(ItemCatalog.Get(id));
        Assert.Equal((qty, essence), (yield?.Qty ?? 0, yield?.EssenceId ?? ""));
    }

    /// <summary>
    /// The tenth is multiplied by the enchant before rounding down. That is why the common ring
    /// leaves 0 at one enchant but 1 at two; rounding first would leave 0 for both.
    /// </summary>
    [Theory]
    [InlineData("ring_t40", 1, 9)]
    [InlineData("ring_t52_common", 1, 0)]
    [InlineData("ring_t52_common", 2, 1)]
    [InlineData("ring_t40", 0, 0)]
    public void AShatteredItemLeavesATenthForEveryEnchant(string id, int enchant, int qty) =>
        Assert.Equal(qty, Crafting.ShatterYield(ItemCatalog.Get(id), enchant)?.Qty ?? 0);
}
