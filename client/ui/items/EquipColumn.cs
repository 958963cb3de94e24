/*
 * Shows the worn equipment as a fixed set of squares, above the buttons for three presets. The
 * constructor builds the squares once from a table of places; after that Refresh only refills
 * them, from a map of place key to worn item that WornByPlace makes out of the bag. The place keys
 * tie the tables, the map and the squares together. Clicks, drops and preset buttons only send
 * commands or open other views, so a change becomes visible with the next Refresh after the bag
 * has changed.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What the character wears, laid out like a body, with the three sets it can change into.</summary>
internal sealed class EquipColumn : Element
{
    private const float Side = 54;

    /// <summary>
    /// The keys must match those in JewelPlaces and PlaceOf: an item mapped to a key without a
    /// square here would be worn but not shown.
    /// </summary>
    private static readonly (string Key, string Caption, float X, float Y)[] Places =
    [
        ("head", "Head", 133, -6),
        ("weapon", "Weap", 48, -66),
        ("body", "Body", 133, -66),
        ("shield", "Shld", 218, -66),
        ("gloves", "Glov", 133, -126),
        ("boots", "Boot", 133, -186),
        ("neck", "Neck", 8, -262),
        ("ear1", "Ear", 68, -262),
        ("ear2", "Ear", 128, -262),
        ("ring1", "Ring", 188, -262),
        ("ring2", "Ring", 248, -262),
    ];

    /// <summary>
    /// The order of the keys counts, because the first jewel in slot order gets the first key.
    /// </summary>
    private static readonly (JewelType Type, string[] Keys)[] JewelPlaces =
        [(JewelType.Necklace, ["neck"]), (JewelType.Earring, ["ear1", "ear2"]), (JewelType.Ring, ["ring1", "ring2"])];

    private readonly GameUi ui;
    private readonly GameBoot boot;
    private readonly List<Square> squares = [];

    private sealed record Square(string Key, string Caption, ItemSlot Slot, ItemDrag Drag);

    public EquipColumn(GameUi ui) : base("EquipColumn")
    {
        (this.ui, boot) = (ui, ui.Boot);
        foreach (var (key, caption, x, y) in Places)
            squares.Add(MakeSquare(key, caption, x, y));
        UiKit.Label(this, "Jewels", 12, UiKit.TextDim).Place(Anchor.TopLeft, new(8, -244), new(120, 14));
        UiKit.Label(this, "Presets", 13, UiKit.Accent).Place(Anchor.TopLeft, new(8, -331), new(100, 18));
        UiKit.TextButton(this, "Unequip all", boot.Items.UnequipAll, 13).Place(Anchor.TopLeft, new(116, -328), new(168, 24));
        for (var i = 0; i < 3; i++)
        {
            // Copied for each pass, because the button actions run after the loop, when i is
            // already 3. The rows lie at -356, -388 and -420, with the letters A, B and C.
            var (preset, letter, y) = (i, (char)('A' + i), -356 - 32 * i);
            UiKit.Label(this, letter.ToString(), 15, align: TextAlign.MiddleLeft).Place(Anchor.TopLeft, new(8, y), new(18, 28));
            PresetButton("Save", 30, () => boot.Items.SaveEquipPreset(preset));
            PresetButton("Equip", 116, () => boot.Items.ApplyEquipPreset(preset));
            PresetButton("To bar", 202, () => ui.PutOnBar(GameConstants.PresetSlotToken(preset), $"preset {letter}"));

            void PresetButton(string text, float x, Action act) =>
                UiKit.TextButton(this, text, act, 13).Place(Anchor.TopLeft, new(x, y), new(82, 28));
        }
    }

    public void Refresh()
    {
        // A hidden column keeps its old contents, so it needs a Refresh once it is visible again.
        if (!Visible)
            return;
        var worn = WornByPlace();
        // Set only when the held weapon also takes the off hand. An empty shield square then shows
        // that weapon as a ghost instead of its caption.
        var blade = worn.TryGetValue("weapon", out var held) && ItemCatalog.Get(held.DefId) is { OccupiesOffHand: true } weapon ? weapon : null;
        foreach (var square in squares)
        {
            var item = worn.GetValueOrDefault(square.Key);
            // Item and click are rewritten even for an empty square, so that neither still points
            // at a piece that has been taken off.
            square.Drag.Item = item?.InstanceId ?? Guid.Empty;
            square.Drag.Click = item == null ? null : () => ui.OpenItemDetails(item);
            if (item != null)
                square.Slot.Show(ItemCatalog.Get(item.DefId), item);
            else if (square.Key == "shield" && blade != null)
                square.Slot.ShowGhost(blade);
            else
                square.Slot.ShowEmpty(square.Caption);
            // Has to follow the Show calls above, since it copies the icon the slot holds at this
            // moment.
            square.Drag.Icon = square.Slot.Icon;
        }
    }

    /// <summary>
    /// Items the catalog does not know are left out. Jewels wait for a second pass, because which
    /// square one gets depends on the others of its type.
    /// </summary>
    private Dictionary<string, InventoryItemDto> WornByPlace()
    {
        var places = new Dictionary<string, InventoryItemDto>();
        var jewels = new List<(InventoryItemDto Item, ItemDef Def)>();
        foreach (var item in boot.Bag.Items.Where(item => item.Equipped))
        {
            if (ItemCatalog.Get(item.DefId) is not { } def)
                continue;
            if (def.Slot == EquipSlot.Jewel)
                jewels.Add((item, def));
            else if (PlaceOf(def) is { } place)
                places.TryAdd(place, item);
        }
        foreach (var (type, keys) in JewelPlaces)
        {
            // Zip stops at the shorter side: a single ring fills ring1 and leaves ring2 empty, and
            // a third ring would not be shown.
            var best = jewels.Where(jewel => jewel.Def.JewelType == type).OrderBy(jewel => ItemCatalog.JewelSlotOrder(jewel.Def, jewel.Item.Enchant));
            foreach (var (key, jewel) in keys.Zip(best))
                places[key] = jewel.Item;
        }
        return places;
    }

    /// <summary>
    /// Null means that the item has no square of its own here; jewels are handled before this is
    /// asked.
    /// </summary>
    private static string? PlaceOf(ItemDef def) => (def.Slot, def.ArmorSlot) switch
    {
        (EquipSlot.Weapon, _) => "weapon",
        (EquipSlot.Shield, _) => "shield",
        (EquipSlot.Armor, ArmorSlot.Head) => "head",
        (EquipSlot.Armor, ArmorSlot.Body) => "body",
        (EquipSlot.Armor, ArmorSlot.Gloves) => "gloves",
        (EquipSlot.Armor, ArmorSlot.Boots) => "boots",
        _ => null,
    };

    private Square MakeSquare(string key, string caption, float x, float y)
    {
        var slot = Add(new ItemSlot(ui.Icons)).Place(Anchor.TopLeft, new(x, y), new(Side, Side));
        // The server decides where a piece goes, whatever square it was dropped on.
        ItemDropTarget.Add(slot, drag =>
        {
            // A piece dragged from this column is ignored. EquipItem is also the command that
            // takes a worn piece off, so dropping it on another square would unequip it.
            if (!drag.FromEquip)
                boot.Items.EquipItem(drag.Item);
        });
        return new(key, caption, slot, new ItemDrag(slot) { FromEquip = true });
    }
}
