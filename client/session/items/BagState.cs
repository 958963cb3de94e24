using Game.Shared;

namespace Game.Client;

/// <summary>What the character carries, with its locks and the pick-up filter, and what it has stored or given away.</summary>
internal sealed class BagState
{
    public InventoryItemDto[] Items { get; private set; } = [];

    /// <summary>Ids of stackable kinds and instance ids of other items.</summary>
    public HashSet<string> Locked { get; } = new(StringComparer.OrdinalIgnoreCase);
    public int LockRevision { get; private set; }

    /// <summary>The lowest rarity that is picked up, one entry a category of <see cref="ItemCatalog.PickupCategories"/>.</summary>
    public ItemRarity[] PickupMinRarity { get; } = new ItemRarity[ItemCatalog.PickupCategories.Count];
    public int PickupRevision { get; private set; }

    public InventoryItemDto[] Warehouse { get; private set; } = [];
    public InventoryItemDto[] AccountWarehouse { get; private set; } = [];
    public BuyBackEntryDto[] BuyBack { get; private set; } = [];
    public BuyBackEntryDto[] Restorable { get; private set; } = [];
    public DropLookupResult? DropLookup { get; private set; }
    public int DropLookupRevision { get; private set; }

    public void Apply(InventoryUpdate? update)
    {
        Items = update?.Items ?? [];
        ApplyFilter(update?.PickupMinRarity ?? []);
        ApplyLocks(update?.LockedDefIds);
    }

    public void Apply(WarehouseUpdate? update) => Warehouse = update?.Items ?? [];
    public void Apply(AccountWarehouseUpdate? update) => AccountWarehouse = update?.Items ?? [];
    public void Apply(BuyBackUpdate? update) => BuyBack = update?.Items ?? [];
    public void Apply(RestoreUpdate? update) => Restorable = update?.Items ?? [];

    public void Apply(DropLookupResult? result)
    {
        DropLookup = result;
        DropLookupRevision++;
    }

    public bool IsLocked(string? defId) => !string.IsNullOrEmpty(defId) && Locked.Contains(defId);

    public bool IsLocked(ItemDef? def, InventoryItemDto? item) =>
        def != null && (IsLocked(def.Id) || (item != null && Locked.Contains(item.InstanceId.ToString())));

    /// <summary>What the lock of an item is stored under.</summary>
    public static string LockKey(ItemDef def, InventoryItemDto? item) =>
        def.IsStackable || item == null ? def.Id : item.InstanceId.ToString();

    public ItemRarity PickupFilter(ItemCategory category)
    {
        var index = ItemCatalog.PickupCategoryIndex(category);
        return index < 0 ? ItemRarity.Common : PickupMinRarity[index];
    }

    /// <summary>A stack as it is now; null once it is gone.</summary>
    public InventoryItemDto? Find(Guid instanceId) => Array.Find(Items, item => item.InstanceId == instanceId);

    /// <summary>The first item of a kind that is not worn.</summary>
    public Guid? Find(string? defId)
    {
        foreach (var item in Items)
        {
            if (!item.Equipped && item.DefId == defId)
                return item.InstanceId;
        }
        return null;
    }

    /// <summary>How many of a kind are there, without worn ones.</summary>
    public int Count(string? defId)
    {
        var count = 0;
        foreach (var item in Items)
        {
            if (!item.Equipped && item.DefId == defId)
                count += Math.Max(1, item.Quantity);
        }
        return count;
    }

    public void Reset()
    {
        BuyBack = [];
        Restorable = [];
    }

    private void ApplyFilter(int[] rarities)
    {
        for (var i = 0; i < PickupMinRarity.Length; i++)
        {
            var rarity = i < rarities.Length ? (ItemRarity)rarities[i] : ItemRarity.Common;
            if (PickupMinRarity[i] == rarity)
                continue;
            PickupMinRarity[i] = rarity;
            PickupRevision++;
        }
    }

    private void ApplyLocks(string[]? keys)
    {
        keys ??= [];
        if (Locked.SetEquals(keys))
            return;
        Locked.Clear();
        Locked.UnionWith(keys);
        LockRevision++;
    }
}
