/*
 * Shows a row per action with a box for each of its keys, and captures a new key for the box that
 * was clicked. Begin remembers the action and slot, EveryFrame waits for a key that can be bound,
 * and End closes the capture before the key is bound, cleared or ignored. Refresh alone writes the
 * box texts, from the capture and the current bindings. A binding takes effect at once; the Save
 * button writes the preferences to the disk.
 */
using Game.Engine;

namespace Game.Client;

/// <summary>Lists what keys can do and binds new ones: a click on a box, then the key.</summary>
internal sealed class KeysWindow(KeyBindings keys) : Window("Keys", "Keys", 640, 690)
{
    private const string Help = "Click a box, then press the new key (with Shift / Ctrl / Alt if you want them). Esc cancels, Backspace clears.";
    private static readonly Color Waiting = new(0.2f, 0.45f, 0.25f, 0.95f);

    private readonly List<(KeyAction Action, int Slot, Button Button)> boxes = [];
    private Label status = null!;
    private KeyAction? captured;
    private int capturedSlot;
    /// <summary>
    /// Stays -1 until a capture has ended.
    /// </summary>
    private int endedFrame = -1;

    /// <summary>Also in the frame in which the binding ends, so that the same key press does nothing else.</summary>
    public bool OwnsKeys => captured != null && VisibleInTree || Ui != null && endedFrame == Ui.Clock.Frame;

    protected override int Revision => keys.Revision;

    // Whatever closed the window also ended the binding.
    public override void Opened() => End();

    protected override void Build()
    {
        status = UiKit.Label(Inner, Help, 14, UiKit.TextDim).Place(Anchor.TopLeft, new(18, -6 - UiKit.TitleBarHeight), new(604, 40));
        var rows = UiKit.ScrollArea(Inner, out var scroll, spacing: 6);
        scroll.Stretch(top: UiKit.TitleBarHeight + 50, bottom: 66);
        UiKit.VerticalScrollbar(Inner, scroll, 620, UiKit.TitleBarHeight + 50, 6, 66);
        // GroupBy keeps the order of first appearance, so the headings follow KeyBindings.All.
        foreach (var group in keys.All.GroupBy(action => action.Group))
        {
            rows.Add(new Label(group.Key, 16, UiKit.Accent, TextAlign.BottomLeft) { Margin = new(18, 0) }).High(30);
            foreach (var action in group)
                AddRow(rows, action);
        }
        UiKit.TextButton(Inner, "Save", keys.Save, 16).Place(Anchor.BottomLeft, new(18, 16), new(140, 40));
        UiKit.TextButton(Inner, "Reset keys", Reset, 16).Place(Anchor.BottomLeft, new(170, 16), new(220, 40));
    }

    protected override void Refresh()
    {
        foreach (var (action, slot, button) in boxes)
        {
            // Without a capture, captured is null and matches no box.
            var waits = action == captured && slot == capturedSlot;
            UiKit.SetButtonText(button, waits ? "press a key…" : action.Keys[slot].Display);
            button.Color = waits ? Waiting : UiKit.PanelLight;
            button.FindInChildren<Label>()!.Color = waits || !action.Keys[slot].IsNone ? UiKit.Text : UiKit.TextDim;
        }
    }

    protected override void EveryFrame()
    {
        // A modifier alone or the two main mouse buttons come back as no key, so the capture goes
        // on and Shift can be held before the real key.
        if (captured is not { } action || keys.PressedThisFrame() is not { IsNone: false } pressed)
            return;
        // Ends first so that OwnsKeys stays true for the rest of this frame. The local action and
        // capturedSlot outlive it, since End clears only captured.
        End();
        if (pressed.Key == Key.Escape)
            status.Text = Help;
        else if (pressed.Key is Key.Backspace or Key.Delete)
        {
            keys.Bind(action, capturedSlot, KeyBind.None);
            status.Text = $"\"{action.Name}\" key cleared.";
        }
        else
        {
            // The loser can be the same action: with W in its first box, pressing W for the second
            // empties the first and names that action.
            var taken = keys.Bind(action, capturedSlot, pressed);
            status.Text = $"{pressed.Display} is now \"{action.Name}\"."
                + (taken == null ? "" : $"  It was taken from \"{taken}\", which is now unbound there.");
        }
    }

    private void AddRow(Element rows, KeyAction action)
    {
        var row = rows.Add(new Row(8) { Padding = new(30, 0) });
        row.Add(new Label(action.Name, 15, UiKit.Text, TextAlign.MiddleLeft)).Size(278, 34);
        for (var i = 0; i < action.Keys.Length; i++)
        {
            // The lambda needs its own copy; capturing i would give each box the value after the
            // loop, 2, which is no slot.
            var slot = i;
            boxes.Add((action, slot, UiKit.TextButton(row, "", () => Begin(action, slot), 15).Size(144, 34)));
        }
    }

    /// <summary>
    /// Clicking another box during a capture just moves the capture there.
    /// </summary>
    private void Begin(KeyAction action, int slot)
    {
        (captured, capturedSlot) = (action, slot);
        status.Text = $"Press the new key for \"{action.Name}\".  Esc cancels, Backspace clears.";
        MarkStale();
    }

    private void End()
    {
        // Opened and Reset also call this with nothing captured; endedFrame must not change then.
        if (captured == null)
            return;
        captured = null;
        endedFrame = Ui!.Clock.Frame;
        MarkStale();
    }

    private void Reset()
    {
        // Otherwise a waiting box would still bind the next key after the reset.
        End();
        keys.ResetAll();
        status.Text = "Every key is back to its default.";
    }
}
