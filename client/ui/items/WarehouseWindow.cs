/*
 * Lists either the bag or one of two warehouses, and moves a stack to the other side when its row
 * is tapped. Two flags, withdrawing and shared, decide nearly everything: the source of the rows,
 * the filter, the texts and the request that Move sends. Tabs set them through Change, which marks
 * the window stale so that Refresh draws from the contents held in boot.Bag. Opening the window or
 * switching banks also asks the service for the warehouse in question.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Moves stacks between the bag and the character's own warehouse, or the one that all characters of the account share.</summary>
internal sealed class WarehouseWindow(GameUi ui) : Window("Warehouse", "Warehouse", 660, 500)
{
    private readonly GameBoot boot = ui.Boot;
    private bool withdrawing, shared;
    private ItemCategory category;
    private Label title = null!, slots = null!, nothing = null!;
    private Tabs direction = null!, bank = null!;
    private ScrollList list = null!;
    private KeptRows<Guid, ItemRow> rows = null!;

    public override bool IsConversation => true;

    /// <summary>
    /// The bag and both warehouses are included, since any of them may be the source of the rows or
    /// of the slot count.
    /// </summary>
    protected override int Revision => HashCode.Combine(
        boot.Bag.Items, boot.Bag.Warehouse, boot.Bag.AccountWarehouse, boot.Bag.LockRevision, ui.ItemOrder.Revision, ui.Icons.Revision);

    /// <summary>Begins with storing things in the character's own warehouse.</summary>
    public void Open()
    {
        boot.Services.OpenWarehouse();
        // The list doesn't exist before the first Build, which is why Change checks it for null.
        Change(() => (withdrawing, shared) = (false, false));
        ui.OpenWindow(this);
    }

    protected override void Build()
    {
        title = UiKit.Label(Inner, "", 17, UiKit.TextDim, TextAlign.MiddleLeft).Place(Anchor.TopLeft, new(18, -50), new(490, 24));
        slots = UiKit.Label(Inner, "", 15, UiKit.TextDim, TextAlign.MiddleRight).Place(Anchor.TopRight, new(-18, -50), new(150, 24));
        direction = Add(new Tabs(["Deposit", "Withdraw"], i => Change(() => withdrawing = i == 1), 15)).Place(Anchor.TopLeft, new(18, -78), new(266, 30));
        bank = Add(new Tabs(["Private", "Account"], i => ShowBank(i == 1), 15)).Place(Anchor.TopRight, new(-18, -78), new(266, 30));
        Add(new Tabs([.. ItemLook.StockCategories.Select(each => each.ToString())], i => Change(() => category = ItemLook.StockCategories[i]), 14)).Place(Anchor.TopLeft, new(18, -112), new(416, 30));
        ui.ItemOrder.AddButton(Inner).Place(Anchor.TopLeft, new(446, -112), new(86, 30));
        list = Add(new ScrollList(3)).Stretch(16, 150, 12, 14);
        rows = new(list.Rows.Add(new Column(3)), _ => new ItemRow(ui.Icons));
        nothing = list.Note("");
    }

    protected override void Refresh()
    {
        direction.Selected = withdrawing ? 1 : 0;
        bank.Selected = shared ? 1 : 0;
        title.Text = (withdrawing, shared) switch
        {
            (true, false) => "Withdraw — tap an item to take it out",
            (true, true) => "Withdraw — tap an item to take it out (free)",
            (false, false) => "Deposit — tap a bag item to store it (town only)",
            _ => $"Deposit — tradable items only, {GameConstants.AccountWarehouseSlotFee:N0} Gold per new slot",
        };
        var stored = shared ? boot.Bag.AccountWarehouse : boot.Bag.Warehouse;
        var size = shared ? GameConstants.AccountWarehouseSize : GameConstants.WarehouseSize;
        // Each entry takes one slot whatever its quantity, and the count turns red once the
        // warehouse is full.
        slots.Text = $"Slots {stored.Length} / {size}";
        slots.Color = stored.Length >= size ? UiKit.Bad : UiKit.TextDim;

        foreach (var item in ui.ItemOrder.Sorted(withdrawing ? stored : boot.Bag.Items))
        {
            // The two directions have different filters: withdrawing goes by category alone, while
            // a deposit must also pass the rules in CanStore. Items missing from the catalog are
            // skipped.
            if (ItemCatalog.Get(item.DefId) is not { } def || !(withdrawing ? IsInTab(def) : CanStore(item, def)))
                continue;
            rows.Take(item.InstanceId).Show(def, ItemLook.StackOf(def, item), "", 44, () => Move(item.InstanceId));
        }
        // Zero rows after the loop bring up the note. Its text blames the category first, and
        // names the bag or the warehouse as empty when All is chosen.
        nothing.Visible = rows.End() == 0;
        nothing.Text = (category, withdrawing, shared) switch
        {
            (not ItemCategory.All, _, _) => "Nothing in this category — try All.",
            (_, true, false) => "Your warehouse is empty.",
            (_, true, true) => "Your account warehouse is empty.",
            (_, false, false) => "Nothing in your bag to store.",
            _ => "Nothing tradable in your bag to store.",
        };
    }

    // What lies in a bank must be reachable, quest items too.
    private bool IsInTab(ItemDef def) => category == ItemCategory.All || ItemCatalog.InCategory(category, def);

    /// <summary>
    /// Equipped, locked and quest items stay in the bag. The account warehouse also demands that
    /// the item is tradable.
    /// </summary>
    private bool CanStore(InventoryItemDto item, ItemDef def) =>
        !item.Equipped && ItemCatalog.InCategory(category, def) && !ItemCatalog.IsQuestItem(def) && !boot.Bag.IsLocked(def, item)
        && (!shared || def.Tradable);

    private void Move(Guid item)
    {
        // Picks the request from the flags as they are at the tap. It carries the instance id
        // without a quantity.
        Action<Guid> move = (withdrawing, shared) switch
        {
            (true, true) => boot.Services.AccountWarehouseWithdraw,
            (true, false) => boot.Services.WarehouseWithdraw,
            (false, true) => boot.Services.AccountWarehouseDeposit,
            _ => boot.Services.WarehouseDeposit,
        };
        move(item);
    }

    private void ShowBank(bool ofAccount)
    {
        // The view switches at once and shows what boot.Bag holds for that bank, while the request
        // below asks for its contents.
        Change(() => shared = ofAccount);
        if (ofAccount)
            boot.Services.OpenAccountWarehouse();
        else
            boot.Services.OpenWarehouse();
    }

    private void Change(Action change)
    {
        change();
        list?.Scroll.ToTop();
        MarkStale();
    }
}
