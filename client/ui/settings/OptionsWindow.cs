/*
 * Shows a button for each kind of message or request that the player can block. Build lays the
 * buttons out without text, and Refresh writes each one from the flags in SocialState. A press
 * only sends a chat command and leaves the text alone, so a label follows the state and not the
 * click.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What the player refuses to receive. The server keeps the choice: a button changes when the server has answered.</summary>
internal sealed class OptionsWindow(SocialState social, ChatCommands chat) : Window("Options", "Options", 560, 400)
{
    private static readonly (string Label, string Key, SocialOptions Flag)[] Switches =
    [
        ("All player chat", "all", SocialOptions.BlockAllChat),
        ("Whispers", "whispers", SocialOptions.BlockWhispers),
        ("World chat", "global", SocialOptions.BlockGlobal),
        ("Trade requests", "trades", SocialOptions.DeclineTrades),
        ("Party invitations", "party", SocialOptions.DeclineParty),
    ];

    private readonly Button[] buttons = new Button[Switches.Length];

    protected override int Revision => social.Revision;

    protected override void Build()
    {
        UiKit.Label(Inner, "What you refuse to receive. Staff can always reach you.", 14, UiKit.TextDim).Place(Anchor.TopLeft, new(18, -56), new(500, 22));
        for (var i = 0; i < Switches.Length; i++)
        {
            // Copied for each turn of the loop: the buttons' actions would otherwise share i,
            // which is 5 after the loop and outside the table.
            var key = Switches[i].Key;
            buttons[i] = UiKit.TextButton(Inner, "", () => chat.BlockCommand(key, ""), 15).Place(Anchor.TopLeft, new(18, -90 - 50 * i), new(500, 40));
        }
        UiKit.TextButton(Inner, "Block list", () => chat.BlockCommand("list", ""), 15).Place(Anchor.BottomLeft, new(18, 16), new(200, 40));
    }

    protected override void Refresh()
    {
        for (var i = 0; i < Switches.Length; i++)
        {
            var blocked = social.Options.HasFlag(Switches[i].Flag);
            UiKit.SetButtonText(buttons[i], $"{Switches[i].Label}:  {(blocked ? "BLOCKED" : "allowed")}");
        }
    }
}
