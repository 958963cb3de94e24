/*
 * Sorts bag items, shop wares and buy-back entries by one shared choice, which is stored in the
 * preferences. The three Sorted methods use the same Compare and add their own tie-breakers. Swap
 * turns the order now on screen into the character's own and switches to it. That order is cached
 * together with the preference key it came from, so a change of character loads another. Each
 * change of the choice raises Revision, by which the buttons notice it.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// The order in which every item window lists its items: the player's choice, kept for the next start, and each character's
/// own order, made by dragging items in the bag.
/// </summary>
internal sealed class ItemOrder(Session session, BagState bag, IPreferences preferences)
{
    private const string SortKey = "dmk.itemOrder", CustomKey = "dmk.bagOrder.";

    private readonly List<Guid> custom = [];
    /// <summary>
    /// The preference key that custom was read from, or null before the first load.
    /// </summary>
    private string? customOf;
    private ItemSort? sort;

    /// <summary>Rises with every change.</summary>
    public int Revision { get; private set; }

    public ItemSort Sort
    {
        // Read from the preferences once and then kept. A stored number that is no ItemSort value
        // falls back to Name.
        get => sort ??= preferences.GetInt(SortKey, 0) is var stored && Enum.IsDefined((ItemSort)stored) ? (ItemSort)stored : ItemSort.Name;
        // Does not skip an unchanged value. Swap relies on that: when the order is Custom already,
        // this still saves the new places and raises Revision.
        private set
        {
            sort = value;
            preferences.SetInt(SortKey, (int)value);
            preferences.Save();
            Revision++;
        }
    }

    /// <summary>A button that shows the order and changes to the next one.</summary>
    public Button AddButton(Element parent)
    {
        // Wraps from the last value to the first, which requires the ItemSort values to run from 0
        // without gaps.
        var button = UiKit.TextButton(parent, Label, () => Sort = (ItemSort)(((int)Sort + 1) % Enum.GetValues<ItemSort>().Length), 14);
        var seen = Revision;
        button.Updated += () =>
        {
            // Checked on each update, because the order can also change through another button or
            // a swap in the bag.
            if (seen == Revision)
                return;
            seen = Revision;
            UiKit.SetButtonText(button, Label);
        };
        return button;
    }

    /// <summary>
    /// Array.Sort does not keep equal entries in order, so the instance id comes last to settle
    /// every tie. Otherwise like items could trade places between refreshes. Higher enchantments
    /// come first.
    /// </summary>
    public InventoryItemDto[] Sorted(IEnumerable<InventoryItemDto> items)
    {
        var places = Sort == ItemSort.Custom ? CustomPlaces() : null;
        var sorted = items.Select(item => (Item: item, Def: ItemCatalog.Get(item.DefId))).ToArray();
        Array.Sort(sorted, (a, b) => First(
            places == null ? 0 : PlaceOf(a.Item).CompareTo(PlaceOf(b.Item)),
            Compare(a.Def?.Name ?? a.Item.DefId, a.Def, b.Def?.Name ?? b.Item.DefId, b.Def),
            b.Item.Enchant.CompareTo(a.Item.Enchant),
            a.Item.InstanceId.CompareTo(b.Item.InstanceId)));
        return Array.ConvertAll(sorted, entry => entry.Item);

        // Items that the saved order does not know, such as new loot, go to the end and are sorted
        // by name there.
        int PlaceOf(InventoryItemDto item) => places.GetValueOrDefault(item.InstanceId, int.MaxValue);
    }

    /// <summary>
    /// Wares have no places of their own, so under Custom they are listed by name.
    /// </summary>
    public ShopItemDto[] Sorted(IEnumerable<ShopItemDto> wares)
    {
        var sorted = wares.Select(ware => (Ware: ware, Def: ItemCatalog.Get(ware.DefId))).ToArray();
        Array.Sort(sorted, (a, b) => First(
            Compare(a.Def?.Name ?? a.Ware.Name, a.Def, b.Def?.Name ?? b.Ware.Name, b.Def),
            string.CompareOrdinal(a.Ware.DefId, b.Ware.DefId)));
        return Array.ConvertAll(sorted, entry => entry.Ware);
    }

    public BuyBackEntryDto[] Sorted(IEnumerable<BuyBackEntryDto> entries)
    {
        var sorted = entries.Select(entry => (Entry: entry, Def: ItemCatalog.Get(entry.DefId))).ToArray();
        Array.Sort(sorted, (a, b) => First(
            Compare(a.Def?.Name ?? a.Entry.Name, a.Def, b.Def?.Name ?? b.Entry.Name, b.Def),
            b.Entry.Enchant.CompareTo(a.Entry.Enchant),
            a.Entry.Index.CompareTo(b.Entry.Index)));
        return Array.ConvertAll(sorted, entry => entry.Entry);
    }

    /// <summary>Two items of the bag change places. What the player sees now becomes the character's own order.</summary>
    public void Swap(Guid dragged, Guid onto)
    {
        // Starts from what is on screen, whatever the sort: with A, B, C shown, dragging A onto C
        // saves C, B, A. Worn items are not included, so they come last once they are taken off.
        var shown = Sorted(bag.Items.Where(item => !item.Equipped)).Select(item => item.InstanceId).ToList();
        var (from, to) = (shown.IndexOf(dragged), shown.IndexOf(onto));
        // An id that is not among the unworn items, or an item dropped on itself, changes neither
        // the order nor the sort.
        if (from < 0 || to < 0 || from == to)
            return;
        (shown[from], shown[to]) = (shown[to], shown[from]);
        // Called for the key as well as the list: it makes customOf belong to the present
        // character before the new order is written under it.
        LoadCustom();
        custom.Clear();
        custom.AddRange(shown);
        // Has to come before Sort is set, because that setter does the saving.
        preferences.SetText(customOf!, string.Join(',', custom));
        Sort = ItemSort.Custom;
    }

    private string Label => Sort switch
    {
        ItemSort.Name => "A-Z",
        ItemSort.NameDesc => "Z-A",
        ItemSort.Rarity => "Rarity",
        ItemSort.RarityAsc => "Rarity ^",
        ItemSort.Custom => "Custom",
        _ => "Type",
    };

    /// <summary>
    /// Names are compared without regard to case and settle ties in rarity and type. Name and
    /// Custom both use the last branch.
    /// </summary>
    private int Compare(string nameA, ItemDef? a, string nameB, ItemDef? b)
    {
        var byName = string.Compare(nameA, nameB, StringComparison.OrdinalIgnoreCase);
        return Sort switch
        {
            ItemSort.NameDesc => -byName,
            ItemSort.Rarity => First(RarityOf(b).CompareTo(RarityOf(a)), byName),
            ItemSort.RarityAsc => First(RarityOf(a).CompareTo(RarityOf(b)), byName),
            ItemSort.Type => First(TypeRank(a).CompareTo(TypeRank(b)), RarityOf(b).CompareTo(RarityOf(a)), byName),
            _ => byName,
        };
    }

    /// <summary>
    /// Unknown items rank below every rarity, so they come last under Rarity and first under
    /// RarityAsc.
    /// </summary>
    private static int RarityOf(ItemDef? def) => def == null ? -1 : (int)def.Rarity;

    /// <summary>
    /// Lower ranks are listed first. Quest items follow all other known kinds, and unknown items
    /// come at the very end.
    /// </summary>
    private static int TypeRank(ItemDef? def) => def?.Slot switch
    {
        null => 9,
        EquipSlot.Weapon => 0,
        EquipSlot.Armor or EquipSlot.Shield => 1,
        EquipSlot.Jewel or EquipSlot.Rune => 2,
        EquipSlot.Consumable or EquipSlot.Scroll or EquipSlot.Box => 3,
        EquipSlot.QuestItem => 5,
        _ => 4,
    };

    // The first comparison that tells the two apart.
    private static int First(params ReadOnlySpan<int> comparisons)
    {
        // All comparisons have been worked out before the call, so a later one must not depend on
        // an earlier one being zero.
        foreach (var comparison in comparisons)
            if (comparison != 0)
                return comparison;
        return 0;
    }

    private Dictionary<Guid, int> CustomPlaces()
    {
        LoadCustom();
        var places = new Dictionary<Guid, int>();
        for (var i = 0; i < custom.Count; i++)
            places[custom[i]] = i;
        return places;
    }

    private void LoadCustom()
    {
        // The key contains the character's name, so the list is read again only after a change of
        // character.
        var key = CustomKey + session.CharacterName;
        if (key == customOf)
            return;
        customOf = key;
        custom.Clear();
        // Parts that are no valid ids are skipped, and the rest of the saved order still counts.
        foreach (var part in preferences.GetText(key, "").Split(','))
            if (Guid.TryParse(part, out var id))
                custom.Add(id);
    }
}
