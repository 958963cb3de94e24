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
        if (wanted)
            bar ??= Build();
        if (bar != null)
            bar.Visible = wanted;
    }

    private Box Build()
    {
        (string Text, Action Act)[] keys = [("Copy", Copy), ("Cut", Cut), ("All", field.SelectAll)];
        // A child of the field, so that a press on a key does not end the edit.
        var made = UiKit.Box(field, "ClipboardBar", UiKit.Border)
            .Place(Anchor.TopLeft, Anchor.BottomLeft, new(0, 6), new(84 * keys.Length + 4 * (keys.Length + 1), 50));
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
