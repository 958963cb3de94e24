using Game.Engine;

namespace Game.Client;

/// <summary>The way to the next level, along the lower edge of the screen.</summary>
internal sealed class ExperienceStrip : Element
{
    private const float StripHeight = 16, LinePixels = 13;

    private readonly Session session;
    private readonly CharacterState character;
    private readonly Gauge exp;
    private Seen<(int Level, long Exp, long ExpToNext, float PixelsPerUnit)> seen;

    public ExperienceStrip(Session session, CharacterState character) : base("ExpStrip")
    {
        (this.session, this.character) = (session, character);
        AnchorMax = Anchor.BottomRight;
        AnchorMin = Anchor.BottomLeft;
        Pivot = Anchor.Bottom;
        SizeDelta = new(0, StripHeight);
        exp = new Gauge(this, UiKit.Xp, 12);
        exp.Bar.Stretch();
        exp.Bar.Radius = 0;
        Updated += Refresh;
    }

    private void Refresh()
    {
        if (character.Progress is not { } progress || session.Self == null)
        {
            exp.Label.Text = "";
            seen = default;
            return;
        }
        if (!seen.Changed((progress.Level, progress.Exp, progress.ExpToNext, PixelsPerUnit)))
            return;
        // Where the strip is lower than a line that can be read, the text reaches above it, not off the screen.
        exp.Label.Stretch(4, Math.Min(0, StripHeight - LinePixels / PixelsPerUnit), 4, 0);
        var grows = progress.ExpToNext >= 1;
        exp.Show(grows ? progress.Exp : 1, grows ? progress.ExpToNext : 1);
        exp.Label.Text = $"Lv {progress.Level}     {(grows ? SelfPanel.ValueAndPct(progress.Exp, progress.ExpToNext) : "MAX LEVEL")}";
    }
}
