/*
 * One list serves two uses, told apart by the field giving: the other player's items, tapped to
 * remove them, or the own items, tapped to give them away. Open stores the bag and the use,
 * Refresh makes a row for each item, and Choose asks for confirmation or an amount before it sends
 * a command. In both uses the stored bag names the other player.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Another player's bag, to take things out of it, or the own bag, to give that player something.</summary>
internal sealed class StaffBagWindow(GameUi ui) : Window("AdminBag", "Admin", 660, 560)
{
    private const float RowHeight = 44;

    private readonly GameBoot boot = ui.Boot;
    private AdminBagDto? bag;
    private bool giving;
    private Label title = null!, nothing = null!;
    private ScrollList list = null!;
    /// <summary>
    /// Rows are keyed by the item's instance id, so two stacks of the same item have separate rows.
    /// </summary>
    private KeptRows<Guid, ItemRow> rows = null!;

    /// <summary>
    /// The own bag counts only while giving, so its changes do not redraw a view of the other
    /// player's bag.
    /// </summary>
    protected override int Revision => HashCode.Combine(bag, giving ? boot.Bag.Items : null, ui.ItemOrder.Revision, ui.Icons.Revision);

    public void Open(AdminBagDto shown, bool give)
    {
        (bag, giving) = (shown, give);
        // The window may be open already with another bag. OpenWindow is skipped then, so the
        // redraw has to be asked for here.
        MarkStale();
        if (!Visible)
            ui.OpenWindow(this);
    }

    protected override void Build()
    {
        title = UiKit.Label(Inner, "", 17, UiKit.TextDim, TextAlign.MiddleLeft).StretchTop(18, UiKit.TitleBarHeight + 6, 18, 24);
        title.Style = title.Style with { Wrap = false, Overflow = TextOverflow.Ellipsis };
        list = Add(new ScrollList(3)).Stretch(16, UiKit.TitleBarHeight + 40, 12, 16);
        rows = new(list.Rows.Add(new Column(3)), _ => new ItemRow(ui.Icons));
        nothing = list.Note("");
    }

    protected override void Refresh()
    {
        // There is no bag before the first Open.
        if (bag == null)
            return;
        // The texts here may hold markup, such as the colour tag below, so names are made literal
        // to be shown as they are written.
        var who = Markup.Literal(bag.OwnerName);
        title.Text = giving ? $"Give to {who} — tap one of YOUR items" : $"{who}'s bag — {bag.Gold:N0} {GameConstants.CurrencyName}. Tap to remove.";
        nothing.Text = giving ? "Your bag is empty." : "Their bag is empty.";
        // The empty list replaces only a missing list of the other player, as ?? binds more
        // tightly than the choice before it.
        foreach (var item in ui.ItemOrder.Sorted(giving ? boot.Bag.Items : bag.Items ?? []))
        {
            // An item that the catalog does not know is shown by its raw id, without colour, and
            // can still be tapped.
            var def = ItemCatalog.Get(item.DefId);
            var name = Markup.Literal(def == null ? item.DefId : ItemTag.RowName(def, item));
            var text = (def == null ? name : ItemLook.Coloured(name, def.Rarity))
                + (item.Quantity >= 2 ? $"   x{item.Quantity}" : "")
                + (item.Equipped ? "   <color=#9AA3AD>(equipped)</color>" : "");
            rows.Take(item.InstanceId).Show(def, text, "", RowHeight, () => Choose(item, name, bag.OwnerName));
        }
        // End comes after the last Take, and its count decides whether the note about an empty bag
        // is seen.
        nothing.Visible = rows.End() == 0;
    }

    /// <summary>
    /// The name arrives already literal, but the owner does not: the commands need the plain name,
    /// and only the questions use the literal one.
    /// </summary>
    private void Choose(InventoryItemDto item, string name, string owner)
    {
        var who = Markup.Literal(owner);
        if (!giving)
            ui.Ask($"Remove {name}{(item.Quantity >= 2 ? $" x{item.Quantity}" : "")} from {who}?", "Remove",
                () => boot.StaffCommands.AdminRemoveItem(owner, item.InstanceId));
        else if (item.Quantity <= 1)
            ui.Ask($"Give {name} to {who}?", "Give", () => boot.StaffCommands.AdminGiveItem(owner, item.InstanceId, 1));
        else
            ui.OpenNumpad(
                this, $"Give {name} to {who}", item.Quantity, "Give",
                quantity =>
                {
                    // Of a stack of 10, choosing 3 shows "3 of 10" and sends 3, and choosing 10
                    // shows "the whole stack".
                    boot.StaffCommands.AdminGiveItem(owner, item.InstanceId, quantity);
                    ui.CloseNumpad();
                },
                quantity => quantity >= item.Quantity ? "the whole stack" : $"{quantity} of {item.Quantity}");
    }
}
