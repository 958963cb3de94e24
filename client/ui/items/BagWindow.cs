/*
 * The bag window: money and slot count on top, then buttons and category tabs, then a grid of the
 * items that are not worn, with an optional column for those that are. Build creates the controls
 * once, and Refresh fills them from the boot's state. Revision covers the outside state that
 * Refresh shows. The mode, the category and the equipment column belong to the window itself, so
 * their handlers call MarkStale. FastActionOn decides what the corner button of each cell does.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What the player carries, as squares to click, drag and double-click, and beside it what the player wears.</summary>
internal sealed class BagWindow(GameUi ui) : Window("Bag", "Bag", Narrow, Low)
{
    /// <summary>
    /// Wide is Narrow plus EquipWidth: 460 + 332 = 792. The list keeps its width of 428 in both
    /// layouts and only moves to the right.
    /// </summary>
    private const float Narrow = 460, Wide = 792, Low = 560, High = 620;
    private const float Bar = UiKit.TitleBarHeight, ListTop = 110 + Bar, EquipWidth = 332;
    private const float Cell = 64;

    /// <summary>
    /// The tabs are made in this order, and Choose uses the tab's number as an index here.
    /// </summary>
    private static readonly ItemCategory[] Categories =
        [ItemCategory.All, ItemCategory.Gear, ItemCategory.Use, ItemCategory.Boxes, ItemCategory.Mats, ItemCategory.Quest];

    // A tap on a square then takes the item apart or throws it away, without a question.
    private enum FastMode { Off, Delete, BreakDown }

    private readonly GameBoot boot = ui.Boot;
    private FastMode mode;
    private ItemCategory category;
    private Label gold = null!, slots = null!, nothing = null!;
    private Button equip = null!, fast = null!, pickup = null!;
    private ScrollList list = null!;
    private KeptRows<Guid, BagCell> cells = null!;
    private EquipColumn worn = null!;

    /// <summary>
    /// State that Refresh reads from outside this window has to be part of this, or a change to it
    /// would not show.
    /// </summary>
    protected override int Revision => HashCode.Combine(
        boot.Bag.Items, boot.Character.Gold, boot.Character.Platinum, boot.Bag.LockRevision, boot.Bag.PickupRevision, ui.Icons.Revision,
        ui.ItemOrder.Revision, PixelsPerUnit);

    protected override void Build()
    {
        gold = UiKit.Label(Inner, "", 15, ItemLook.Gold, TextAlign.MiddleLeft).Place(Anchor.TopLeft, new(18, -8 - Bar), new(260, 22));
        slots = UiKit.Label(Inner, "", 14, UiKit.TextDim, TextAlign.MiddleRight).Place(Anchor.TopRight, new(-20, -8 - Bar), new(160, 22));
        equip = UiKit.TextButton(Inner, "Equip", ToggleEquip, 14).Place(Anchor.TopLeft, new(16, -36 - Bar), new(92, 32));
        fast = UiKit.TextButton(Inner, "", NextMode, 14).Place(Anchor.TopLeft, new(112, -36 - Bar), new(104, 32));
        ui.ItemOrder.AddButton(Inner).Place(Anchor.TopLeft, new(220, -36 - Bar), new(96, 32));
        pickup = UiKit.TextButton(Inner, "", () => ui.OpenWindow(ui.Find<PickupFilterWindow>()), 14).Place(Anchor.TopLeft, new(320, -36 - Bar), new(114, 32));
        Add(new Tabs([.. Categories.Select(tab => tab.ToString())], Choose, 14)).Place(Anchor.TopLeft, new(16, -72 - Bar), new(418, 32));

        list = Add(new ScrollList(3));
        var grid = list.Rows.Add(new Grid(Cell, Cell, 4) { Padding = new(2, 4, 2, 4) });
        nothing = list.Note("");
        // Cells are kept by item instance, so a refresh reuses them rather than building the grid
        // anew.
        cells = new(grid, id => new BagCell(ui, id, list.Scroll));
        // What is worn comes off when it is dropped anywhere here.
        ItemDropTarget.Add(list.Scroll, drag =>
        {
            if (drag.FromEquip)
                boot.Items.EquipItem(drag.Item);
        });
        worn = Add(new EquipColumn(ui) { Visible = false }).Place(Anchor.TopLeft, new(16, -ListTop), new(320, 452));
        // Comes after the list, the equip button and the column are made, since it uses all three.
        LayOut();
        // Leaves room for the details of an item.
        Position = new(-250, 0);
        DragMove.KeepWhole(this);
    }

    protected override void Refresh()
    {
        gold.Text = boot.Character.Platinum >= 1 ? $"Gold: {boot.Character.Gold:N0}   Plat: {boot.Character.Platinum:N0}" : $"Gold: {boot.Character.Gold:N0}";
        // Worn items are in the same collection but take up no slot in this count.
        slots.Text = $"Slots {boot.Bag.Items.Count(item => !item.Equipped)} / {GameConstants.InventorySize}";
        UiKit.SetButtonText(fast, mode switch { FastMode.Delete => "Del: ON", FastMode.BreakDown => "Brake: ON", _ => "Del: off" });
        fast.Color = mode switch { FastMode.Delete => ItemLook.Destroys, FastMode.BreakDown => ItemLook.BreaksDown, _ => UiKit.PanelLight };
        // A category counts as filtered when its threshold lies above Common, so two such
        // categories give "Pick: 2".
        var filters = ItemCatalog.PickupCategories.Count(each => boot.Bag.PickupFilter(each) > ItemRarity.Common);
        UiKit.SetButtonText(pickup, filters == 0 ? "Pick: off" : $"Pick: {filters}");
        pickup.Color = filters == 0 ? UiKit.PanelLight : ItemLook.Locked;

        // Goes through the player's own order and leaves out what is worn or belongs to another
        // tab.
        foreach (var item in ui.ItemOrder.Sorted(boot.Bag.Items))
        {
            var def = ItemCatalog.Get(item.DefId);
            if (!item.Equipped && ItemCatalog.InCategory(category, def))
                cells.Take(item.InstanceId).Show(item, def, FastActionOn(item, def));
        }
        // Has to follow the loop: End gives the number of cells that were taken, and zero brings
        // up the note.
        nothing.Visible = cells.End() == 0;
        nothing.Text = category switch
        {
            ItemCategory.Gear => "No gear in the bag.",
            ItemCategory.Use => "No potions or scrolls.",
            ItemCategory.Mats => "No materials.",
            ItemCategory.Quest => "No quest items.",
            ItemCategory.Boxes => "No boxes.",
            _ => "No items.",
        };
        worn.Refresh();
    }

    /// <summary>
    /// Null means that the cell shows no corner button. The lock is checked before the mode, so a
    /// locked item offers neither deleting nor breaking down.
    /// </summary>
    private BagCell.FastAction? FastActionOn(InventoryItemDto item, ItemDef? def)
    {
        if (boot.Bag.IsLocked(def, item))
            return null;
        // Delete removes the whole stack, not one piece. An item that cannot be deleted or yields
        // nothing when broken down gets no button.
        return mode switch
        {
            FastMode.Delete when ItemTag.Deletable(def) => new("Del", ItemLook.Destroys, () => boot.Items.RemoveItem(item.InstanceId, all: true)),
            FastMode.BreakDown when Crafting.BreakYield(def) != null => new("Brk", ItemLook.BreaksDown, () => boot.Items.DisassembleItem(item.InstanceId)),
            _ => null,
        };
    }

    private void Choose(int tab)
    {
        category = Categories[tab];
        list.Scroll.ToTop();
        MarkStale();
    }

    private void NextMode()
    {
        // Steps through the enum by number, so BreakDown has to stay its last member for the cycle
        // to return to Off.
        mode = mode == FastMode.BreakDown ? FastMode.Off : mode + 1;
        MarkStale();
    }

    private void ToggleEquip()
    {
        worn.Visible = !worn.Visible;
        // Resized before LayOut, which works out the list's height from the window's.
        ResizeLeftward(worn.Visible ? Wide : Narrow, worn.Visible ? High : Low);
        LayOut();
        MarkStale();
    }

    private void LayOut()
    {
        // With the column shown the list starts at 16 + 332 = 348 and ends at 776, which leaves a
        // margin of 16 in the wide window.
        list.Place(Anchor.TopLeft, new(worn.Visible ? 16 + EquipWidth : 16, -ListTop), new(428, Height - ListTop - 16));
        equip.Color = worn.Visible ? UiKit.TabActive : UiKit.PanelLight;
    }
}
