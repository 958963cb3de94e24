/*
 * One square of the bag, tied to a single item instance for its whole life. The constructor sets
 * up the slot, the dragging and the dropping, and Show fills in the item's current state and may
 * be called again whenever that changes. ShowFast adds the corner button only once an action is
 * first given.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>An item in the bag.</summary>
internal sealed class BagCell : Element
{
    private readonly GameUi ui;
    private readonly ItemSlot slot;
    private readonly ItemDrag drag;
    private Button? fast;
    private Action? fastAct;

    public BagCell(GameUi ui, Guid id, ScrollView list) : base("Cell")
    {
        this.ui = ui;
        Id = id;
        slot = Add(new ItemSlot(ui.Icons)).Stretch();
        drag = new ItemDrag(slot) { Item = id, Scroll = list };
        ItemDropTarget.Add(slot, dropped =>
        {
            // For a worn item the equip call takes it off. An item from the bag changes places
            // with this one.
            if (dropped.FromEquip)
                ui.Boot.Items.EquipItem(dropped.Item);
            else
                ui.ItemOrder.Swap(dropped.Item, id);
        });
    }

    /// <summary>The item's instance.</summary>
    public Guid Id { get; }

    /// <summary>What a small button in the corner does at once.</summary>
    public sealed record FastAction(string Label, Color Color, Action Act);

    public void Show(InventoryItemDto item, ItemDef? def, FastAction? action)
    {
        slot.Show(def, item, ui.Boot.Bag.IsLocked(def, item));
        drag.Icon = slot.Icon;
        // Set again on each Show, so that the handlers hold the latest data of the item.
        drag.Click = () => ui.OpenItemDetails(item);
        drag.DoubleClick = def switch
        {
            null => null,
            { Slot: EquipSlot.Consumable } => () => ui.ConfirmUse(def, () => ui.Boot.SkillCommands.UsePotion(item.InstanceId)),
            _ when Crafting.IsGearSlot(def.Slot) => () => ui.Boot.Items.EquipItem(item.InstanceId),
            _ => null,
        };
        ShowFast(action);
    }

    private void ShowFast(FastAction? action)
    {
        // The button is made once and its handler reads this field, so a later Show can change or
        // remove the action without a new button.
        fastAct = action?.Act;
        if (fast == null && action == null)
            return;
        fast ??= UiKit.TextButton(this, "", () => fastAct?.Invoke(), 12).Place(Anchor.BottomLeft, default, new(36, 24));
        fast.Visible = action != null;
        if (action == null)
            return;
        UiKit.SetButtonText(fast, action.Label);
        fast.Color = action.Color;
    }
}
