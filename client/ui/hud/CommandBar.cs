using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>The line in which the player talks and types commands, with "Send" and "Chat".</summary>
internal sealed class CommandBar : Element
{
    private const float BottomRow = 20, KeyboardClearance = 20;
    private const float FullWidth = 822, Gap = 8, WidestButton = 93, ButtonPart = 0.2f;

    /// <summary>Part of the screen that a keyboard on it covers.</summary>
    private const float KeyboardPart = 0.45f;

    private readonly ChatLine chatLine;
    private readonly TextField field;
    private readonly Button send, chat;

    public CommandBar(ChatLine chatLine, Action toggleChat) : base("CommandBar")
    {
        this.chatLine = chatLine;
        this.Place(Anchor.BottomLeft, new(12, BottomRow), new(FullWidth, 46));
        field = UiKit.InputField(this, "say  /  !world  /  /w name msg");
        field.Submitted += _ => Submit();
        send = UiKit.TextButton(this, "Send", Submit, 17);
        chat = UiKit.TextButton(this, "Chat", toggleChat, 17);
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

    // Where there is little room, most of it is for typing.
    protected override void Arrange(Vector2 size)
    {
        var button = Math.Min(WidestButton, size.X * ButtonPart);
        field.Stretch(right: 2 * (button + Gap));
        send.Place(Anchor.BottomRight, new(-button - Gap, 0), new(button, size.Y));
        chat.Place(Anchor.BottomRight, default, new(button, size.Y));
    }

    private void RiseAboveKeyboard()
    {
        var lift = Ui!.ScreenKeyboardShown ? KeyboardPart * UiKit.Reference.Y + KeyboardClearance : 0;
        Position = new(Position.X, BottomRow + lift);
    }
}
