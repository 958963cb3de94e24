using Game.Engine;

namespace Game.Client;

/// <summary>One question with "Cancel" and an answer that does something. A new question replaces the one before.</summary>
internal sealed class ConfirmDialog : Box
{
    private const float Margin = 22, ButtonHeight = 52, Gap = 18;

    private readonly Label message;
    private readonly Button ok, cancel;
    private Action? action;

    public ConfirmDialog() : base("Confirm")
    {
        var inner = UiKit.FramePanel(this);
        this.Place(Anchor.Center, default, new(520, 200));
        Visible = false;
        Layer = 800;   // above all windows, those of the settings too
        UiKit.MakeOpaque(this);
        FadeIn.Add(this);
        message = UiKit.Label(inner, "", 19).Place(Anchor.TopLeft, new(Margin, -Margin), new(470, 80));
        message.Overflow = TextOverflow.Truncate;
        cancel = UiKit.TextButton(inner, "Cancel", Dismiss).Place(Anchor.BottomLeft, new(Margin, Margin), new(220, ButtonHeight));
        ok = UiKit.TextButton(inner, "OK", Accept).Place(Anchor.BottomRight, new(-Margin, Margin), new(220, ButtonHeight));
    }

    public void Ask(string text, string okLabel, Action? onOk)
    {
        message.Text = text;
        var height = Math.Clamp(message.PreferredSize(text, message.Width).Y, 56, 460);
        message.Height = height;
        Height = height + Margin + Gap + ButtonHeight + Margin;
        UiKit.SetButtonText(ok, okLabel);
        action = onOk;
        Visible = true;
    }

    public void Dismiss()
    {
        action = null;
        Visible = false;
    }

    /// <summary>Tells something that can no longer be answered.</summary>
    public void Tell(string text)
    {
        message.Text = text;
        ok.Interactable = cancel.Interactable = false;
        Visible = true;
    }

    // Hidden before the action runs, which may ask again.
    private void Accept()
    {
        var chosen = action;
        Dismiss();
        chosen?.Invoke();
    }
}
