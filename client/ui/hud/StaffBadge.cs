/*
 * Shows a strip at the top of the HUD with the role and active powers of an account that is not a
 * plain player. Show hides it when there is no state or the role is Player, and otherwise rebuilds
 * it only if the state or the free span between the corner panels has changed. The text is written
 * before MakeRoom runs, because MakeRoom measures it, breaks it into lines if it is too wide, and
 * sizes and places the box from the result.
 */
using System.Globalization;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Reminds staff in the world of their role and of the powers they have switched on.</summary>
internal sealed class StaffBadge : Box
{
    private const string Gap = "  ·  ";
    private const float Padding = 10, LineHeight = 18;

    private readonly Label text;
    private Seen<(SelfStateDto? State, (float, float) Room)> seen;

    public StaffBadge() : base("StaffBadge")
    {
        Radius = 6;
        Visible = false;
        text = UiKit.Label(this, "", 15, align: TextAlign.Center).Stretch();
        text.Wrap = false;
    }

    public void Show(SelfStateDto? state, (float From, float To) room)
    {
        Visible = state != null && state.Role != AccountRole.Player;
        if (!Visible || !seen.Changed((state, room)))
            return;
        // God mode decides the colour even when invisibility is on too; the text then names both.
        Color = state!.GodMode ? new(0.55f, 0.1f, 0.1f, 0.88f) : state.Invisible ? new(0.24f, 0.2f, 0.46f, 0.88f) : new(0.18f, 0.18f, 0.22f, 0.75f);
        text.Text = Roles.Name(state.Role).ToUpperInvariant()
            + (state.GodMode ? Gap + "GOD" : "") + (state.Invisible ? Gap + "INVIS" : "")
            + Override("cast", state.CastSpeed) + Override("atk", state.AttackSpeed) + Override("spd", state.MoveSpeed);
        MakeRoom(Parent!.Width, room.From, room.To);
    }

    // Between the panels of the upper corners, where a line for each power takes less room if there is little.
    private void MakeRoom(float screen, float left, float to)
    {
        var room = to - left;
        if (text.PreferredSize().X + 2 * Padding > room)
            text.Text = text.Text.Replace(Gap, "\n");
        var size = text.PreferredSize();
        var width = size.X + 2 * Padding;
        // The badge keeps to the screen's centre as far as the span allows. With a screen of 1280,
        // a span from 300 to 700 and a width of 200, reach is 100 and the centre is held at 600,
        // an offset of -40. A badge wider than the span gets a reach of 0 and sits in the span's
        // middle.
        var reach = Math.Max(0, (room - width) / 2);
        var middle = (left + to) / 2;
        var lines = text.Text.AsSpan().Count('\n') + 1;
        this.Place(Anchor.Top, new(Math.Clamp(screen / 2, middle - reach, middle + reach) - screen / 2, -4 - GameUi.HudLift), new(width, 8 + LineHeight * lines));
    }

    private static string Override(string what, float? value) =>
        value == null ? "" : $"{Gap}{what} {value.Value.ToString("0.##", CultureInfo.InvariantCulture)}";
}
