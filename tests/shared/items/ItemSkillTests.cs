/*
 * Follows items to the skills they use, and pins the order in which buff consumables are picked.
 * The first test reads the whole item table, the second a single buff family under different
 * limits.
 */
namespace Game.Shared.Tests;

/// <summary>Items and the skills behind them.</summary>
public class ItemSkillTests
{
    [Fact]
    public void EveryItemFindsItsSkill()
    {
        // Called for the exception it may throw: a rune table it rejects fails the test before any
        // skill is looked up.
        ItemCatalog.ValidateRunes();
        var without = ItemCatalog.AllItems
            .Where(def => def.UseSkillId != "" && SkillCatalog.Get(def.UseSkillId) == null)
            .Select(def => $"{def.Id} uses the unknown skill {def.UseSkillId}");
        Assert.Empty(without);
    }

    [Fact]
    public void BuffPotionsAndScrollsAreSpentDearestFirst()
    {
        Assert.Equal((25, 19), (BuffConsumables.All.Count, BuffConsumables.Families.Count));
        Assert.Equal(("spd_move", "Swift"), BuffConsumables.Families[0]);
        Assert.Equal(("interrupt", "Resolve"), BuffConsumables.Families[^1]);
        // The rarity is an upper limit, so lowering it to Uncommon drops the rare scroll and
        // leaves the potions in their order.
        Assert.Equal(["scroll_speed_r", "potion_speed_u", "potion_speed_c"], Picked(true, true, ItemRarity.Rare));
        Assert.Equal(["potion_speed_u", "potion_speed_c"], Picked(true, true, ItemRarity.Uncommon));
        Assert.Equal(["scroll_speed_r"], Picked(false, true, ItemRarity.Mythic));
        Assert.False(BuffConsumables.HasForm("hp_max", BuffForm.Potion));

        static IEnumerable<string> Picked(bool potions, bool scrolls, ItemRarity dearest) =>
            BuffConsumables.PickOrder("spd_move", potions, scrolls, dearest).Select(item => item.ItemId);
    }
}
