using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>The Copy, Cut and All keys over a field while text in it is selected. Never added to a password field.</summary>
internal sealed class ClipboardBar
{
    private readonly TextField field;
    private Box? bar;

    public ClipboardBar(TextField field)
    {
        this.field = field;
        field.Updated += Watch;
    }

    private void Watch()
    {
        var wanted = field.IsEdited && field.SelectionLength > 0;
        if (wanted && bar is not { Visible: true })
            Place(bar ??= Build());
        if (bar != null)
            bar.Visible = wanted;
    }

    // Above the field, or below one at the upper edge of the screen.
    private void Place(Box placed)
    {
        const float height = 50, gap = 6;
        var top = Vector2.Transform(new(0, field.Rect.Top + gap + height), field.ToScreen).Y;
        if (top <= field.Ui!.Height)
            placed.Place(Anchor.TopLeft, Anchor.BottomLeft, new(0, gap), new(placed.Width, height));
        else
            placed.Place(Anchor.BottomLeft, Anchor.TopLeft, new(0, -gap), new(placed.Width, height));
    }

    private Box Build()
    {
        (string Text, Action Act)[] keys = [("Copy", Copy), ("Cut", Cut), ("All", field.SelectAll)];
        // A child of the field, so that a press on a key does not end the edit.
        var made = UiKit.Box(field, "ClipboardBar", UiKit.Border);
        made.Width = 84 * keys.Length + 4 * (keys.Length + 1);
        made.Radius = 7;
        made.Shadow = 8;
        made.Layer = 1000;
        for (var i = 0; i < keys.Length; i++)
        {
            var act = keys[i].Act;
            var key = UiKit.Box(made, "Key", UiKit.PanelLight).Place(Anchor.BottomLeft, new(4 + 88 * i, 4), new(84, 42));
            key.Radius = 4;
            UiKit.Label(key, keys[i].Text, 18, align: TextAlign.Center).Stretch();
            key.On(PointerKind.Click, _ => act());
            // Takes the press and the drag, so that neither the field nor a list behind it gets them.
            key.On(PointerKind.Down, _ => { });
            key.On(PointerKind.Drag, _ => { });
        }
        return made;
    }

    private void Copy()
    {
        var end = field.SelectionStart + field.SelectionLength;
        field.Copy();
        field.PlaceCaret(end);
    }

    private void Cut()
    {
        if (field.ReadOnly)
            Copy();
        else
            field.Cut();
    }
}
