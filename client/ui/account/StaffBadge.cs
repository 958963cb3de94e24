/*
 * Shows a staff member's role and active powers in a badge that sizes itself to its text. The
 * caller passes the current state to Show, which paints only when it differs from the last one
 * painted.
 */
using System.Globalization;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Reminds staff in the world of their role and of the powers they have switched on.</summary>
internal sealed class StaffBadge : Box
{
    private readonly Label text;
    private SelfStateDto? shown;

    public StaffBadge() : base("StaffBadge")
    {
        this.Place(Anchor.Top, new(0, -4), new(250, 26));
        Radius = 6;
        Visible = false;
        text = UiKit.Label(this, "", 15, align: TextAlign.MiddleRight).Stretch(8, 0, 8, 0);
        text.Wrap = false;
    }

    public void Show(SelfStateDto? state)
    {
        // Null and ordinary players hide the badge. What was painted stays remembered, so the same
        // state can return without being written again.
        Visible = state != null && state.Role != AccountRole.Player;
        if (!Visible || state == shown)
            return;
        shown = state!;
        // God mode decides the colour when both powers are on; the text names both.
        Color = shown.GodMode ? new(0.55f, 0.1f, 0.1f, 0.88f) : shown.Invisible ? new(0.24f, 0.2f, 0.46f, 0.88f) : new(0.18f, 0.18f, 0.22f, 0.75f);
        text.Text = Roles.Name(shown.Role).ToUpperInvariant()
            + (shown.GodMode ? "  ·  GOD" : "") + (shown.Invisible ? "  ·  INVIS" : "")
            + Override("cast", shown.CastSpeed) + Override("atk", shown.AttackSpeed) + Override("spd", shown.MoveSpeed);
        // Two powers at once need more room than one.
        Width = Math.Max(250, text.PreferredSize().X + 16);
    }

    /// <summary>
    /// Null means no override and adds nothing; 1.5 for "spd" adds "spd 1.5", with a point in any
    /// language.
    /// </summary>
    private static string Override(string what, float? value) =>
        value == null ? "" : $"  ·  {what} {value.Value.ToString("0.##", CultureInfo.InvariantCulture)}";
}
