/*
 * Shows favor and blessing as two gauges side by side, from the last update in character.Favor.
 * Nothing here listens for frames, so the owner has to call Refresh again and again while the
 * player is there, and Empty while not. Refresh counts a running blessing down from the moment its
 * update came, and draws only when the update, the whole second or the pixel scale differs from
 * what seen holds.
 */
using System.Globalization;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The wayfarer's favor, and the blessing that fills and then runs.</summary>
internal sealed class FavorBars
{
    private static readonly Color FavorColour = new(0.27f, 0.6f, 0.27f);
    private static readonly Color BlessingColour = new(0.52f, 0.44f, 0.18f);
    private static readonly Color BlessingActiveColour = new(0.78f, 0.45f, 0.05f);

    private readonly CharacterState character;
    private readonly Gauge favor, blessing;
    private Seen<(object? Update, int SecondsLeft, float PixelsPerUnit)> seen;

    public FavorBars(Element parent, CharacterState character)
    {
        this.character = character;
        favor = new Gauge(parent, FavorColour, 11);
        favor.Bar.Place(Anchor.TopLeft, new(12, -62), new(151, 18));
        blessing = new Gauge(parent, BlessingColour, 11);
        blessing.Bar.Place(Anchor.TopLeft, new(167, -62), new(151, 18));
        blessing.Label.Outline = 0.3f;
    }

    /// <summary>No text while the player is not there; the bars keep their fill.</summary>
    public void Empty()
    {
        favor.Label.Text = blessing.Label.Text = "";
        seen = default;
    }

    public void Refresh()
    {
        var update = character.Favor;
        // The server tells the time once; until the next update it is counted down here.
        var secondsLeft = update is not { BlessingActive: true } ? 0
            : update.BlessingPaused ? update.BlessingSecondsLeft
            : Math.Max(0, update.BlessingSecondsLeft - (int)(favor.Bar.Ui!.Time - character.FavorReceivedAt));
        if (!seen.Changed((update, secondsLeft, favor.Bar.PixelsPerUnit)))
            return;
        if (update == null)
        {
            favor.Show(0, 1);
            blessing.Show(0, 1);
            favor.Label.Text = blessing.Label.Text = "";
            return;
        }
        favor.Show(update.Points, WayfarerFavor.MaxPoints);
        // Stage 2 at a BonusPerStage of 0.05 would read L2  +10%. This short form stands alone
        // when the full text is too wide.
        var bonus = string.Create(CultureInfo.InvariantCulture, $"L{update.Stage}  +{update.Stage * WayfarerFavor.BonusPerStage * 100:0}%");
        Write(favor, string.Create(CultureInfo.InvariantCulture, $"{update.Points:N0}  {bonus}"), bonus);
        var paused = update.BlessingPaused ? " (Paused)" : "";
        // False once the countdown reaches zero, even if the update still says active; the gauge
        // then goes back to the percentage.
        var runs = secondsLeft > 0;
        blessing.Color = runs ? BlessingActiveColour : BlessingColour;
        blessing.Show(runs ? secondsLeft : update.BlessingPercent, runs ? WayfarerBlessing.DurationSeconds : (float)WayfarerBlessing.MaxPercent);
        // Minutes and padded seconds: 125 left reads 2:05.
        var fill = runs ? $"{secondsLeft / 60}:{secondsLeft % 60:00}" : $"{update.BlessingPercent}%";
        Write(blessing, $"Blessing {fill}{paused}", fill);
    }

    // At a small interface size the letters are larger than the bar was made for.
    private static void Write(Gauge gauge, string text, string brief)
    {
        const float edge = 2;
        gauge.Label.Text = text;
        // The text has to be set before it is measured. The result depends on the pixel scale,
        // which is why seen holds that too.
        if (gauge.Label.PreferredSize().X > gauge.Bar.Width - 2 * edge)
            gauge.Label.Text = brief;
    }
}
