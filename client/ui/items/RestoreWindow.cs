using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What the player threw away last.</summary>
internal sealed class RestoreWindow(BagState bag, ServiceCommands services, IconLibrary icons) : Window("Restore", "Restore Deleted", 660, 420)
{
    private ScrollList list = null!;
    private PlaceGuard places;

    protected override int Revision => HashCode.Combine(bag.Restorable, icons.Revision);

    protected override void Build()
    {
        var title = $"The last {GameConstants.RestoreSlots} items you deleted. Restoring is free.";
        UiKit.Label(Inner, title, 17, UiKit.TextDim, TextAlign.MiddleLeft).Place(Anchor.TopLeft, new(18, -50), new(600, 24));
        list = Add(new ScrollList(3)).Stretch(16, 86, 12, 14);
    }

    protected override void Refresh()
    {
        list.Rows.Clear();
        foreach (var entry in bag.Restorable.Reverse())
        {
            var def = ItemCatalog.Get(entry.DefId);
            var name = def == null ? Markup.Literal(entry.Name) : ItemLook.Coloured(Markup.Literal(entry.Name), def.Rarity);
            var text = $"{name}{(entry.Enchant >= 1 ? $"  +{entry.Enchant}" : "")}{(entry.Quantity >= 2 ? $"   x{entry.Quantity}" : "")}";
            list.Rows.Add(new ItemRow(icons)).Show(def, text, "", 44, () => Take(entry.Index));
        }
        if (bag.Restorable.Length == 0)
            list.Note("Nothing deleted recently.");
    }

    private void Take(int index)
    {
        if (places.Take(bag.Restorable, Ui!.Time))
            services.RestoreItem(index);
    }
}
