using Game.Engine;

namespace Game.Client;

/// <summary>The line in which the player talks and types commands, with "Send" and "Chat".</summary>
internal sealed class CommandBar : Element
{
    private const float BottomRow = 20, KeyboardClearance = 20;
    private const float FullWidth = 822, ButtonsWidth = 202;

    /// <summary>Part of the screen that a keyboard on it covers.</summary>
    private const float KeyboardPart = 0.45f;

    private readonly ChatLine chatLine;
    private readonly TextField field;

    public CommandBar(ChatLine chatLine, Action toggleChat) : base("CommandBar")
    {
        this.chatLine = chatLine;
        this.Place(Anchor.BottomLeft, new(12, BottomRow), new(FullWidth, 46));
        field = UiKit.InputField(this, "say  /  !world  /  /w name msg").Stretch(right: ButtonsWidth);
        field.Submitted += _ => Submit();
        UiKit.TextButton(this, "Send", Submit, 17).Place(Anchor.BottomRight, new(-98, 0), new(96, 46));
        UiKit.TextButton(this, "Chat", toggleChat, 17).Place(Anchor.BottomRight, default, new(90, 46));
        Updated += RiseAboveKeyboard;
    }

    public void Focus() => field.Focus();

    /// <summary>Begins a line for the player to finish.</summary>
    public void Compose(string text)
    {
        field.Text = text;
        field.Focus();
        field.PlaceCaret(field.Text.Length);
    }

    // Whatever becomes of the line, the field is free again.
    private void Submit()
    {
        var text = field.Text;
        field.Text = "";
        Ui?.Focus(null);
        if (!string.IsNullOrWhiteSpace(text))
            chatLine.Say(text);
    }

    /// <summary>Shortens the line so that it ends in front of something.</summary>
    public void Fit(float end) => Width = Math.Min(end - Position.X, FullWidth);

    private void RiseAboveKeyboard()
    {
        var lift = Ui!.ScreenKeyboardShown ? KeyboardPart * UiKit.Reference.Y + KeyboardClearance : 0;
        Position = new(Position.X, BottomRow + lift);
    }
}
