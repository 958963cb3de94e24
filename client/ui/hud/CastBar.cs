using System.Globalization;
using Game.Engine;

namespace Game.Client;

/// <summary>The player's own cast. A click on it breaks the cast off.</summary>
internal sealed class CastBar : Button
{
    private const float HintMargin = 10;

    private readonly CastState casts;
    private readonly SkillCommands skillCommands;
    private readonly Box fill;
    private readonly Label label, hint;
    private Seen<(string? Skill, int Tenths)> seen;
    private Seen<(string? Skill, float PixelsPerUnit)> fitted;

    public CastBar(CastState casts, SkillCommands skillCommands) : base("CastBar")
    {
        this.casts = casts;
        this.skillCommands = skillCommands;
        var inner = UiKit.FramePanel(this);
        this.Place(Anchor.Bottom, new(0, 140), new(420, 44));
        HoverTint = Color.White;
        HoverBorderColor = UiKit.Text.WithAlpha(0.75f);
        Visible = false;
        FadeIn.Add(this);
        Clicked += skillCommands.CancelCast;
        fill = UiKit.ValueBar(inner, UiKit.Accent);
        fill.Parent!.Stretch(8, 22, 8, 8);
        label = UiKit.Label(inner, "", 16, align: TextAlign.Center).Place(Anchor.Top, new(0, -3), new(400, 20));
        hint = UiKit.Label(inner, "tap to cancel", 13, UiKit.TextDim, TextAlign.MiddleRight).Place(Anchor.TopRight, new(-HintMargin, -3), new(140, 18));
    }

    /// <summary>Runs every frame, also while the bar is hidden.</summary>
    public void Refresh()
    {
        if (casts.IsCasting && !Visible)
            MoveToFront();   // a cast is short, and seen above any window
        Visible = casts.IsCasting;
        if (!Visible)
            return;
        var total = Math.Max((float)(casts.EndsAt - casts.StartedAt), 0.01f);
        var elapsed = (float)(Ui!.Time - casts.StartedAt);
        UiKit.SetBar(fill, elapsed, total);
        var left = Math.Max(total - elapsed, 0);
        if (seen.Changed((casts.Skill, (int)MathF.Round(left * 10))))
            label.Text = Markup.Literal(casts.Skill) + left.ToString("   0.0", CultureInfo.InvariantCulture) + "s";
        // Small windows draw the texts larger than the bar has room for. Not asked at every tenth: digits differ in width.
        if (fitted.Changed((casts.Skill, PixelsPerUnit)))
            hint.Visible = label.PreferredSize().X / 2 + hint.PreferredSize().X + 2 * HintMargin <= label.Parent!.Width / 2;
    }
}
