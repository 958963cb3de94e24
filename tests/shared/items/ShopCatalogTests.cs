/*
 * Pins which goods a shop lists, on which tabs they appear and which items it takes as payment.
 * Each test fetches a shop by NPC id and hands it to the catalog's own rules.
 */
namespace Game.Shared.Tests;

public class ShopCatalogTests
{
    [Fact]
    public void ATownsMerchantSellsWhatTheFirstOneSells()
    {
        var copy = ShopCatalog.AllShops.First(shop => shop.NpcId.StartsWith("merchant_gear_", StringComparison.Ordinal));
        // Same demands one shared list, not an equal copy. The capitals also show that shop lookup
        // ignores case.
        Assert.Same(ShopCatalog.Get("MERCHANT_GEAR")!.ItemIds, copy.ItemIds);
    }

    /// <summary>
    /// Expected tabs are split at spaces, so "Bow/Dual" is one tab and a tab name with a space
    /// could not be written here.
    /// </summary>
    [Theory]
    [InlineData("merchant_potions", "box_buff_scrolls", "Scrolls")]
    [InlineData("merchant_potions", "box_war_rune_1h", "Misc")]
    [InlineData("merchant_gear", "box_temp_weapon_t40", "Sword Blunt Magic Bow/Dual")]
    [InlineData("merchant_gear", "training_wand", "Magic")]
    [InlineData("mentor_steward", "box_mentor_weapon_t80", "Weapons")]
    public void ABoxStandsOnTheTabsOfWhatItHolds(string shopId, string itemId, string tabs)
    {
        var shop = ShopCatalog.Get(shopId)!;
        Assert.Contains(itemId, shop.ItemIds);
        Assert.Equal(tabs.Split(' '),
            shop.Tabs!.Where(tab => ShopCatalog.InTab(tab, ItemCatalog.Get(itemId)!)).Select(tab => tab.Name));
    }

    [Theory]
    [InlineData("merchant_essence", "ring_t52", "63 essence_c, 563 essence_d")]
    [InlineData("merchant_essence", "ring_t40", "")]
    [InlineData("mentor_steward", "box_mentor_armor_t80", "600 cert_bond, 2 cert_graduation")]
    [InlineData("mentor_steward", "sword2h_t76_mbound", "3000 cert_graduation")]
    [InlineData("merchant_gear", "sword1h_t1", "")]
    public void SomeShopsTakeItems(string shopId, string itemId, string price)
    {
        // No row means the shop asks for no items, which the test writes as an empty price.
        var row = ShopCatalog.ItemPrice(ShopCatalog.Get(shopId)!, ItemCatalog.Get(itemId)!);
        Assert.Equal(price, string.Join(", ", (row?.Cost ?? []).Select(cost => $"{cost.Qty} {cost.ItemId}")));
    }
}
