/*
 * Shows one item with its possible actions and, on request, the worn piece it would replace. Open
 * stores what to show and marks the window stale; Refresh then looks the item up again, fills the
 * columns and closes the window if the item is gone. The actions come from the caller if it passed
 * a function for them, and otherwise from OwnActions. Compare switches between one and two columns
 * and asks for another refresh.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Everything about one item and all that can be done with it, beside the piece that is worn in its place if wanted.</summary>
internal sealed class ItemDetailsWindow(GameUi ui) : Window("ItemDetails", "Item", Single, High)
{
    private const float Single = 560, Double = 1088, High = 470;
    private const float ColumnLeft = 16, ColumnWidth = 528;

    private readonly GameBoot boot = ui.Boot;
    /// <summary>
    /// Null until Build has run, which is why Open checks before using the column. Compare needs no
    /// check: comparing can only become true through a button that a built column shows.
    /// </summary>
    private ItemColumn selected = null!, compared = null!;
    private Func<InventoryItemDto, ItemAction[]>? offered;
    private InventoryItemDto? item;
    private bool tracked, comparing;

    /// <summary>
    /// Combines what the contents depend on. Anything else that changes them has to call MarkStale,
    /// as Open and Compare do.
    /// </summary>
    protected override int Revision => HashCode.Combine(boot.Bag.Items, boot.Bag.LockRevision, ui.Icons.Revision);

    /// <summary>An item of the bag, or one that is worn.</summary>
    public void Open(InventoryItemDto shown) => Open(shown, isTracked: true, actions: null, owner: null);

    /// <summary>An item in somebody else's hands, who says what can be done with it.</summary>
    /// <param name="isTracked">Whether it lies in the bag, so that the window follows it.</param>
    /// <param name="owner">The window that shows it there.</param>
    public void Open(InventoryItemDto shown, bool isTracked, Func<InventoryItemDto, ItemAction[]>? actions, Window? owner)
    {
        Owner = owner;
        (item, tracked, offered) = (shown, isTracked, actions);
        // Done before the window is put beside the bag, so that it is placed at its single width.
        Compare(false);
        selected?.ToTop();
        // Needed even after Compare(false), which returns without marking anything when no
        // comparison was open.
        MarkStale();
        // So that one item after the other can be looked at.
        if (!Visible && ui.Find<BagWindow>() is { Visible: true } bag)
            DragMove.PutBeside(this, bag);
        ui.OpenWindow(this);
    }

    protected override void Build()
    {
        compared = MakeColumn();
        selected = MakeColumn();
        LayOut();
    }

    protected override void Refresh()
    {
        // Looked up again by id to get the current state, such as a new enchantment. The result is
        // null once the item has left the bag, and the window closes below. An untracked item
        // stays as it was passed in.
        if (tracked)
            item = boot.Bag.Find(item!.InstanceId);
        if (item == null || ItemCatalog.Get(item.DefId) is not { } def)
        {
            Close();
            return;
        }
        // Only the player's own view has a padlock; with actions from a caller it is hidden.
        selected.Show(def, item, mayLock: offered == null);
        selected.ShowActions(offered != null ? offered(item) : OwnActions(def, item));
        if (!comparing)
            return;
        // Once it is worn itself there is nothing to compare it with.
        if (!item.Equipped && WornInPlaceOf(def) is { } worn)
            compared.Show(ItemCatalog.Get(worn.DefId)!, worn, mayLock: false);
        else
            Compare(false);
    }

    private ItemColumn MakeColumn() => Add(new ItemColumn(ui)).Place(Anchor.TopLeft, new(ColumnLeft, -6 - UiKit.TitleBarHeight), new(ColumnWidth, High - UiKit.TitleBarHeight - 18));

    /// <summary>
    /// The buttons appear in the order of the Offer calls. The list is rebuilt on every refresh, so
    /// the conditions here may rely on the present state of the item and its lock.
    /// </summary>
    private ItemAction[] OwnActions(ItemDef def, InventoryItemDto own)
    {
        var id = own.InstanceId;
        var handling = ui.ItemHandling;
        var actions = new List<ItemAction>();
        var locked = boot.Bag.IsLocked(def, own);
        if (def.Slot == EquipSlot.Consumable)
        {
            Offer("Use", () => ui.ConfirmUse(def, () => CloseAfter(() => boot.SkillCommands.UsePotion(id))));
            Offer("To bar", () => CloseAfter(() => ui.PutOnBar(GameConstants.ItemSlotToken(def.Id), def.Name)));
        }
        else if (Crafting.IsGearSlot(def.Slot))
        {
            // One command serves both ways; only the label depends on whether the item is worn.
            Offer(own.Equipped ? "Unequip" : "Equip", () => CloseAfter(() => boot.Items.EquipItem(id)));
            if (!own.Equipped && WornInPlaceOf(def) != null)
                Offer(comparing ? "Hide" : "Compare", () => Compare(!comparing));
            if (handling.HoldsScrollFor(own, def, attribute: false))
                Offer("Enchant", () => handling.ChooseScroll(own, def, attribute: false));
            if (handling.HoldsScrollFor(own, def, attribute: true))
                Offer("Attribute", () => handling.ChooseScroll(own, def, attribute: true));
        }
        else if (def.Slot == EquipSlot.Box)
            Offer("Open", () => CloseAfter(() => boot.Items.OpenBox(id)));
        else if (ItemCatalog.IsEnchantScroll(def) || ItemCatalog.IsAttributeScroll(def))
            Offer("Use", () => handling.ChooseTarget(own, def));

        // A worn item cannot be broken down from here. For a locked one the button is still shown,
        // but inert.
        if (!own.Equipped && Crafting.BreakYield(def) is { } yield)
            Offer($"Break down ({yield.Qty} {ItemLook.NameOf(yield.EssenceId)})", IfUnlocked(() => handling.BreakDown(own, def, yield)), locked);
        if (ItemTag.Deletable(def))
            Offer("Bin", IfUnlocked(() => handling.Bin(own, def)), locked, ItemLook.Destroys);
        return [.. actions];

        void Offer(string label, Action act, bool inert = false, Color? color = null) => actions.Add(new(label, act, inert, color));

        // Picks the action when the buttons are made, not when one is pressed. This stays right
        // because LockRevision is part of Revision.
        Action IfUnlocked(Action act) => locked
            ? () => boot.Log.Info($"{def.Name} is locked. Tap Unlock at the top of this window first.")
            : act;
    }

    private void CloseAfter(Action act)
    {
        act();
        Close();
    }

    // Of two rings the weaker one is the one to replace.
    private InventoryItemDto? WornInPlaceOf(ItemDef def)
    {
        // Unknown items have a null Def and drop out in the last condition, so the branches below
        // can use Def without a check.
        var worn = boot.Bag.Items
            .Where(each => each.Equipped)
            .Select(each => (Item: each, Def: ItemCatalog.Get(each.DefId)))
            .Where(each => each.Def?.Slot == def.Slot);
        // Jewels are sorted from weak to strong: of two rings with strengths 40 and 55, the 40 is
        // returned. If nothing matches, FirstOrDefault gives an empty pair, whose Item is null.
        return def.Slot switch
        {
            EquipSlot.Jewel => worn.Where(each => each.Def!.JewelType == def.JewelType).OrderBy(each => ItemCatalog.JewelStrength(each.Def!, each.Item.Enchant)).FirstOrDefault().Item,
            EquipSlot.Armor => worn.FirstOrDefault(each => each.Def!.ArmorSlot == def.ArmorSlot).Item,
            _ => worn.FirstOrDefault().Item,
        };
    }

    /// <summary>
    /// Refresh may call this itself to end a comparison. That causes one more refresh, but not a
    /// loop, since comparing is false by then.
    /// </summary>
    private void Compare(bool open)
    {
        if (comparing == open)
            return;
        comparing = open;
        ResizeLeftward(comparing ? Double : Single, High);
        LayOut();
        compared.ToTop();
        MarkStale();
    }

    /// <summary>
    /// Both columns are made at 16. When comparing, the selected one moves to 544, a shift of 528
    /// that equals the growth of the window from 560 to 1088.
    /// </summary>
    private void LayOut()
    {
        compared.Visible = comparing;
        selected.Position = selected.Position with { X = comparing ? ColumnLeft + ColumnWidth : ColumnLeft };
    }
}
