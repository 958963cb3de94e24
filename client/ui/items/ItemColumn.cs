/*
 * Displays one item with its text, a padlock and a row of action buttons. Show fills in the item
 * and remembers it, and ShowActions rebuilds the buttons; the details window calls them on each
 * refresh. The remembered item serves two ends: it tells whether the text should jump back to the
 * top, and it is what the padlock acts on.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>One item in the details window: icon, title and text, and a row of buttons.</summary>
internal sealed class ItemColumn : Element
{
    private const float IconSize = 46, Top = 56, ButtonGap = 8, WidestButton = 170, LetterWidth = 9;

    private static readonly Color InertText = new(0.55f, 0.57f, 0.6f), Worn = new(1, 0.6f, 0.15f);

    private readonly GameUi ui;
    private readonly ItemSlot slot;
    private readonly Label title, kind;
    private readonly Button padlock;
    private readonly TextPage text;
    private readonly Element buttons;
    /// <summary>
    /// What was shown last. Both are null before the first Show, and ToTop clears the item again.
    /// </summary>
    private ItemDef? def;
    private InventoryItemDto? item;

    public ItemColumn(GameUi ui) : base("ItemColumn")
    {
        this.ui = ui;
        slot = Add(new ItemSlot(ui.Icons) { PassThrough = true }).Place(Anchor.TopLeft, new(0, -2), new(IconSize, IconSize));
        title = UiKit.Label(this, "", 18, UiKit.Accent, TextAlign.MiddleLeft).StretchTop(IconSize + 12, 0, 104, 28);
        // Long names are cut with an ellipsis on one line, which keeps them out of the 104 units
        // left free for the padlock.
        title.Style = title.Style with { Wrap = false, Overflow = TextOverflow.Ellipsis };
        kind = UiKit.Label(this, "", 14, UiKit.TextDim, TextAlign.MiddleLeft).StretchTop(IconSize + 12, 28, 104, 20);
        padlock = UiKit.TextButton(this, "Lock", ToggleLock, 14).Place(Anchor.TopRight, new(-4, -8), new(92, 30));
        text = Add(new TextPage(15)).Stretch(0, Top, 0, 56);
        buttons = Add(new Element("Buttons")).Stretch(0, 0, 0, 4);
        // Turns the full stretch into a strip along the bottom edge, 44 high and 4 above it. That
        // fits in the 56 that the text page leaves free.
        buttons.AnchorMax = Anchor.BottomRight;
        buttons.Pivot = Anchor.Bottom;
        buttons.Position = new(0, 4);
        buttons.SizeDelta = new(0, 44);
    }

    public void Show(ItemDef shownDef, InventoryItemDto shown, bool mayLock)
    {
        // Must be worked out before the fields are overwritten. A refresh of the same item keeps
        // the reading position; another item, or the first one after ToTop, starts at the top.
        var other = item?.InstanceId != shown.InstanceId || def != shownDef;
        (def, item) = (shownDef, shown);
        slot.Show(def, item);
        title.Text = ItemTexts.Title(def, item);
        kind.Text = (item.Equipped ? $"{Markup.Colored("<b>E</b>", Worn)}  " : "") + ItemTexts.TypeLine(def);
        text.Show(ItemTexts.Body(def, item, ui.Boot.Character.CanUseAdminTools) + ArmorSetText.Of(def, ui.Boot.Bag.Items), toTop: other);
        var locked = ui.Boot.Bag.IsLocked(def, item);
        padlock.Visible = mayLock && !ItemCatalog.IsQuestItem(def);
        padlock.Color = locked ? ItemLook.Locked : UiKit.PanelLight;
        UiKit.SetButtonText(padlock, locked ? "Unlock" : "Lock");
    }

    public void ShowActions(IReadOnlyList<ItemAction> actions)
    {
        buttons.Clear();
        // A long label gets twice the room.
        var usual = (Width - ButtonGap * (actions.Count - 1)) / Math.Max(1, actions.Sum(ShareOf));
        var x = 0f;
        foreach (var action in actions)
        {
            var (label, act, inert, color) = action;
            // With a width of 528 and four actions, one of them long, usual is (528 - 24) / 5 =
            // 100.8, so the long button gets 201.6 and the row is exactly full. A lone short
            // button would get 528 but is held to 170.
            var width = ShareOf(action) * Math.Min(WidestButton, usual);
            // The small font is used when shares are narrow or the label, at 9 units a letter,
            // would not fit: 15 letters need 135, more than 100.8.
            var button = UiKit.TextButton(buttons, label, act, usual < 90 || width < label.Length * LetterWidth ? 13 : 16).Place(Anchor.Left, new(x, 0), new(width, 44));
            x += width + ButtonGap;
            // An inert button only looks different. Its action stays attached, so a press can
            // still explain itself.
            button.Color = inert ? UiKit.Panel : color ?? UiKit.PanelLight;
            if (inert)
                button.FindInChildren<Label>()!.Color = InertText;
        }
    }

    /// <summary>
    /// Without a remembered item the next Show counts as a different one and scrolls to the top.
    /// </summary>
    public void ToTop() => item = null;

    private static int ShareOf(ItemAction action) => action.Label.Length > 20 ? 2 : 1;

    /// <summary>
    /// Asks for the opposite of the state at the moment of the press. The button itself changes
    /// only with the next Show.
    /// </summary>
    private void ToggleLock() => ui.Boot.Items.SetItemLock(BagState.LockKey(def!, item), !ui.Boot.Bag.IsLocked(def, item));
}
