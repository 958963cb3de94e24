/*
 * Tries out the item windows in the running game with one logged-in character: wearing, trading
 * with a vendor, storing, enchanting, crafting, trading with a player and looking up drops. Play
 * runs these in a fixed order on one Visitor, and they share that character's bag, so later steps
 * meet what earlier ones left. Staff commands supply gold, items, levels and teleports, and TalkTo
 * sets its target directly; the rest is done by mouse and keyboard. Most steps wait for the bag or
 * a window to change before going on.
 */
using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>Wears, buys, sells, stores, enchants, crafts and trades in the running game, by mouse and keyboard only.</summary>
internal static class ItemTour
{
    public static void Play(int width, int height, string? pictures, params string[] options)
    {
        using var player = new Visitor(width, height, pictures, ["--login", "tester", "--character", "Mira", "--set", "cam.pitch=40", "--set", "cam.distance=9", .. options]);
        player.UntilInWorld();
        Wear(player);
        Trade(player);
        Store(player);
        Enchant(player);
        Craft(player);
        Barter(player);
        LookUp(player);
    }

    private static void Wear(Visitor player)
    {
        player.Press(Key.B);
        player.Picture("bag", settle: 1);
        player.Click("Equip");
        player.Picture("bag with gear");
        player.DoubleClick(player.CellOf(ItemCatalog.WoodenShield));
        // Worn items stay in the same list with Equipped set, so the shield can be looked up
        // before and after. The character must own one.
        player.Until(() => Held(player, ItemCatalog.WoodenShield)!.Equipped, "the shield worn");
        player.Picture("shield on");
        // Counted from zero, this is the fourth slot of the column and must be the one that holds
        // the shield. A new order of slots would break the drag.
        var square = Find<EquipColumn>(player).Children.OfType<ItemSlot>().ElementAt(3);
        player.Drag(Visitor.MiddleOf(square), Visitor.MiddleOf(player.CellOf(ItemCatalog.MinorPotion)));
        player.Until(() => !Held(player, ItemCatalog.WoodenShield)!.Equipped, "the shield in the bag");
        player.Click(player.CellOf(ItemCatalog.MinorPotion));
        player.Until(() => player.Reads("Stacks to"), "the details");
        player.Picture("potion");
        player.Click("To bar");
        player.Picture("placing a potion");
        player.Press(Key.Escape);
    }

    private static void Trade(Visitor player)
    {
        player.Boot.StaffCommands.Debug(net => net.DebugGoldAsync(200_000), "gold");
        TalkTo(player, "Miren");
        player.Picture("talk to a vendor");
        // The search is limited to one window, because Buy also appears on the Numpad further
        // down.
        player.ClickIn("Dialog", "Buy");
        player.Picture("wares", settle: 1);
        player.Click(player.RowOf("Alacrity Potion"));
        player.Picture("a ware");
        // The two trailing spaces are part of the text searched for and set it apart from a plain
        // Buy.
        player.Click("Buy  ");
        player.Click("5");
        player.Picture("how many");
        player.ClickIn("Numpad", "Buy");
        player.Until(() => player.Boot.Bag.Count("potion_cast_c") > 0, "the potions");
        player.ClickIn("Vendor", "Sell");
        player.Click("QSell: off");
        player.Picture("selling", settle: 1);
        player.Click(player.RowOf("Healing Potion"));
        // One click on the row has to sell the whole stack, since the wait ends only at zero.
        // Buying back then brings the count above zero again.
        player.Until(() => player.Boot.Bag.Count("potion_minor") == 0, "the sale");
        player.Press(Key.Escape);
        player.ClickIn("Dialog", "Back");
        player.Picture("buy back");
        player.Click(player.RowOf("Healing Potion"));
        player.Until(() => player.Boot.Bag.Count("potion_minor") > 0, "the potions again");
        player.Press(Key.Escape);
        player.Press(Key.Escape);
    }

    private static void Store(Visitor player)
    {
        // The keeper is found by role, so a new name on the map does no harm here.
        TalkTo(player, WorldMap.Npcs.First(npc => npc.Role == NpcRole.Warehouse).Name);
        player.ClickIn("Dialog", "Open");
        player.Click(player.RowOf("Healing Potion"));
        // Exactly one entry, so the warehouse must have been empty before.
        player.Until(() => player.Boot.Bag.Warehouse.Length == 1, "the stored potions");
        player.Click("Withdraw");
        player.Picture("warehouse", settle: 0.6);
        player.Press(Key.Escape);
        player.Press(Key.Escape);
    }

    private static void Enchant(Visitor player)
    {
        foreach (var item in (string[])["sword1h_t40", "scroll_uncommon", "scroll_safe_d"])
            player.Boot.StaffCommands.Debug(net => net.DebugGiveAsync(item, 3), "item");
        // The scrolls are asked for last, so their arrival stands for all three gifts. The exact
        // count needs a bag that held none before.
        player.Until(() => player.Boot.Bag.Count("scroll_safe_d") == 3, "the scrolls");
        player.Press(Key.B);
        player.Click(player.CellOf("sword1h_t40"));
        player.Click("Enchant");
        player.Picture("scrolls");
        player.Click(player.RowOf("Safe Scroll"));
        player.Picture("enchant question");
        player.ClickIn("Confirm", "Use");
        // Any item at +1 ends the wait, so the bag must not hold one beforehand.
        player.Until(() => player.Boot.Bag.Items.Any(item => item.Enchant == 1), "+1");
        player.Picture("enchanted");
        player.Press(Key.Escape);
        player.Press(Key.Escape);
    }

    private static void Craft(Visitor player)
    {
        player.Boot.StaffCommands.Debug(net => net.DebugBecomeCrafterAsync(), "crafter");
        player.Boot.StaffCommands.Debug(net => net.DebugLevelAsync(59), "level");
        // The recipe item is found by what it teaches, not by its own id. Iron comes last in the
        // list, and the wait below checks only that.
        foreach (var (item, count) in new[] { (ItemCatalog.AllItems.First(def => def.TeachesRecipeId == "refine_alloy").Id, 1), ("mat_gem", 100), ("mat_iron", 100) })
            player.Boot.StaffCommands.Debug(net => net.DebugGiveAsync(item, count), "item");
        player.Until(() => player.Boot.Bag.Count("mat_iron") == 100, "the materials");
        player.Press(Key.B);
        player.Click("Boxes");
        player.Click("Use");
        player.Click(player.CellOf(ItemCatalog.AllItems.First(def => def.TeachesRecipeId == "refine_alloy").Id));
        player.Click("Open");
        // The count of one needs a character who knew no recipe before. The recipe must be learned
        // before the alloy can be made at the anvil.
        player.Until(() => player.Boot.Craft.KnownRecipes.Count == 1, "the recipe");
        player.Press(Key.Escape);
        TalkTo(player, "Anvil");
        player.ClickIn("Dialog", "Craft");
        player.Until(() => player.Boot.Craft.AtAnvil, "the anvil");
        player.Picture("crafting", settle: 1);
        player.Click(player.RowOf("Alloy"));
        player.Until(() => player.Boot.Bag.Count("mat_alloy") == 1, "the alloy");
        player.Click("Mats");
        player.Picture("materials");
        player.Press(Key.Escape);
        player.Press(Key.Escape);
    }

    private static void Barter(Visitor player)
    {
        player.Boot.StaffCommands.Debug(net => net.DebugTeleportAsync(24000, 24200), "teleport");
        var partner = player.Meet("Torben");
        // The friend asks for the trade, so the player gets the question. Its handler then puts in
        // 120 gold and confirms once the player has, which lets the trade end after the single
        // Confirm below.
        partner.TradeWith(player.Boot.Session.SelfId);
        player.UntilAsked("Torben wants to trade.");
        player.Picture("trade question");
        player.Click("Accept");
        player.Until(() => player.Windows.Find("Trade")!.Visible, "the trade");
        player.Click(player.RowOf("Scroll of Return"));
        player.ClickIn("Numpad", "Offer");
        player.Picture("trade", settle: 1);
        player.Click("Confirm");
        player.Until(() => !player.Windows.Find("Trade")!.Visible, "the end of the trade");
        player.Picture("traded");
        _ = partner.DisposeAsync();
    }

    private static void LookUp(Visitor player)
    {
        player.Click("Menu");
        player.Click("Drops");
        player.Until(() => player.Reads("showing"), "the items");
        // Typed without a click on a field, so the search box must already have the keyboard.
        player.Type("healing");
        player.Press(Key.Return);
        player.Until(() => player.Reads("source(s)"), "the sources");
        player.Picture("drops");
        player.Press(Key.Escape);
    }

    private static void TalkTo(Visitor player, string name)
    {
        // Matching the end of the name lets callers pass a short name such as "Miren" or the full
        // one from the map.
        var npc = WorldMap.Npcs.First(each => each.Name.EndsWith(name, StringComparison.Ordinal));
        player.Boot.StaffCommands.Debug(net => net.DebugTeleportAsync(npc.X + 60, npc.Y + 60), "teleport");
        EntityDto? found = null;
        // Here the test runs the other way: the name passed in must end with the entity's name,
        // which may be the shorter. The condition also stores the match in found, so found is set
        // once the wait succeeds.
        player.Until(() => (found = player.Boot.Session.Scene.Entities!.States.Values.FirstOrDefault(entity => entity.Kind == EntityKind.Npc && name.EndsWith(entity.Name, StringComparison.Ordinal))) != null, name);
        player.Wait(2);
        // The target is set directly, not clicked, so nobody standing in front of the NPC can
        // catch the click.
        player.Boot.Target.TargetId = found!.Id;
        player.Click("Talk");
        player.Until(() => player.Windows.Find("Dialog")!.Visible, "the talk");
        player.Wait(0.3);
    }

    /// <summary>
    /// Gives the first item of that kind, or null if the bag has none; callers that use the result
    /// at once need the item to be there.
    /// </summary>
    private static InventoryItemDto? Held(Visitor player, string defId) => Array.Find(player.Boot.Bag.Items, item => item.DefId == defId);

    private static T Find<T>(Visitor player) where T : Element => (T)player.Find(element => element is T)!;
}
