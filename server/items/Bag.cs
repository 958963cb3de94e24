using Game.Shared;

namespace Game.Server;

/// <summary>What a character carries and wears, or has stored.</summary>
internal sealed class Bag(List<InventoryItemDto> items, int size = GameConstants.InventorySize)
{
    public IReadOnlyList<InventoryItemDto> Items => items;

    public IEnumerable<(InventoryItemDto Item, ItemDef Def)> Worn =>
        from item in items
        where item.Equipped
        let def = ItemCatalog.Get(item.DefId)
        where def != null
        select (item, def);

    public InventoryItemDto? Find(Guid instanceId) => items.Find(item => item.InstanceId == instanceId);

    public int Count(string defId) => items.Where(item => item.DefId == defId).Sum(item => item.Quantity);

    /// <summary>Whether that many fit; if not, nothing is added.</summary>
    /// <param name="seconds">How long a rune works, if its box says so.</param>
    public bool Add(string defId, int quantity, int seconds = 0)
    {
        if (quantity < 1 || ItemCatalog.Get(defId) is not { } def)
            return false;
        var stack = items.FindIndex(item => item.DefId == defId && !item.Equipped && item.Quantity < def.MaxStack);
        var room = stack < 0 ? 0 : def.MaxStack - items[stack].Quantity;
        var newStacks = (Math.Max(0, (long)quantity - room) + def.MaxStack - 1) / def.MaxStack;
        if (items.Count + newStacks > size)
            return false;

        var added = Math.Min(room, quantity);
        if (added > 0)
            items[stack] = items[stack] with { Quantity = items[stack].Quantity + added };
        for (var left = quantity - added; left > 0; left -= def.MaxStack)
            items.Add(NewItem(def, Math.Min(left, def.MaxStack), seconds));
        return true;
    }

    /// <summary>Several changes, of which none is made when one is refused.</summary>
    public bool AllOrNothing(Func<Bag, bool> changes)
    {
        var trial = new List<InventoryItemDto>(items);
        if (!changes(new Bag(trial, size)))
            return false;
        items.Clear();
        items.AddRange(trial);
        return true;
    }

    /// <summary>Takes over an item of somebody else, as it is; if there is no room, nothing.</summary>
    public bool Accept(InventoryItemDto item, int quantity)
    {
        if (ItemCatalog.Get(item.DefId) is { MaxStack: > 1 })
            return Add(item.DefId, quantity);
        if (items.Count >= size)
            return false;
        items.Add(item with { Equipped = false });
        return true;
    }

    public bool SetEnchant(Guid instanceId, int enchant) => Change(instanceId, item => item with { Enchant = enchant });

    public bool SetAttribute(Guid instanceId, ItemAttribute attribute) => Change(instanceId, item => item with { Attributes = [attribute] });

    /// <summary>The caller checks that there are so many.</summary>
    public void Take(InventoryItemDto item, int quantity)
    {
        if (quantity >= item.Quantity)
            items.Remove(item);
        else
            items[items.IndexOf(item)] = item with { Quantity = item.Quantity - quantity };
    }

    /// <summary>The same, from whichever stacks there are.</summary>
    public void Take(string defId, int quantity)
    {
        while (quantity > 0 && items.Find(item => item.DefId == defId) is { } item)
        {
            Take(item, quantity);
            quantity -= item.Quantity;
        }
    }

    /// <summary>Puts an item on, or takes off one that is worn. Whatever is in its place comes off.</summary>
    public bool Wear(InventoryItemDto item, ItemDef def)
    {
        if (!Crafting.IsGearSlot(def.Slot))
            return false;
        if (!item.Equipped)
        {
            // Of a full pair the first one comes off.
            var places = ItemCatalog.MaxOfJewelType(def.JewelType);
            var inPlace = Worn.Where(worn => SamePlace(worn.Def, def)).Select(worn => worn.Item).ToArray();
            foreach (var worn in inPlace.Take(inPlace.Length - places + 1))
                SetWorn(worn, false);
            foreach (var (worn, other) in Worn.ToArray())
            {
                if ((def.OccupiesOffHand && other.Slot == EquipSlot.Shield) || (def.Slot == EquipSlot.Shield && other.OccupiesOffHand))
                    SetWorn(worn, false);
            }
        }
        SetWorn(item, !item.Equipped);
        return true;
    }

    public void TakeAllOff()
    {
        foreach (var (item, _) in Worn.ToArray())
            SetWorn(item, false);
    }

    /// <summary>Takes time from what lasts only so long on the body.</summary>
    /// <returns>Whether there is any such thing.</returns>
    public bool SpendWornTime(int seconds)
    {
        var spent = false;
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i] is not { Equipped: true, WornSecondsLeft: { } left })
                continue;
            items[i] = items[i] with { WornSecondsLeft = left - seconds };
            spent = true;
        }
        return spent;
    }

    private bool Change(Guid instanceId, Func<InventoryItemDto, InventoryItemDto> change)
    {
        var i = items.FindIndex(item => item.InstanceId == instanceId);
        if (i < 0)
            return false;
        items[i] = change(items[i]);
        return true;
    }

    private void SetWorn(InventoryItemDto item, bool worn) => items[items.IndexOf(item)] = item with { Equipped = worn };

    private static bool SamePlace(ItemDef a, ItemDef b) =>
        a.Slot == b.Slot && a.ArmorSlot == b.ArmorSlot && a.JewelType == b.JewelType;

    private static InventoryItemDto NewItem(ItemDef def, int quantity, int runeSeconds)
    {
        var seconds = def.LifetimeSeconds > 0 ? def.LifetimeSeconds : !def.IsRune ? 0 : runeSeconds > 0 ? runeSeconds : def.GrantsRuneSeconds;
        return new(Guid.NewGuid(), def.Id, Equipped: false, Enchant: 0, quantity, Attributes: def.FixedAttributes,
            ExpiresAtUtc: seconds > 0 ? DateTime.UtcNow.AddSeconds(seconds) : null,
            WornSecondsLeft: def.WornLifetimeSeconds > 0 ? def.WornLifetimeSeconds : null);
    }
}
