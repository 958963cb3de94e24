/*
 * Shows the phase, the rate of world frames, the drawing rate, game and local time and the number
 * of entities in a small panel that can be dragged. Refresh does the work at each update: it keeps
 * the panel on the screen, stores a new position, colours the dot and gathers the figures into a
 * Reading. The text is written only when that Reading differs from the last one. Whether the panel
 * is shown and where it stands are kept in the preferences.
 */
using System.Globalization;
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>How the connection and the game are doing. The player may drag it anywhere; it is remembered there.</summary>
internal sealed class GameInfoPanel : Box
{
    /// <summary>
    /// Weak means in the world but without fresh frames; Waiting means connected but not yet in the
    /// world.
    /// </summary>
    public static readonly Color Weak = new(1, 0.55f, 0.15f), Waiting = new(0.95f, 0.8f, 0.3f);

    private const string ShownPref = "ui.gameInfo", XPref = "ui.gameInfo.x", YPref = "ui.gameInfo.y";
    /// <summary>
    /// A world frame older than this counts as stalled. A negative age is not fresh either.
    /// </summary>
    private const float FreshSeconds = 2;

    private readonly Session session;
    private readonly WorldFeed world;
    private readonly IPreferences preferences;
    private readonly Box dot;
    private readonly Label text;
    /// <summary>
    /// The position last stored, against which Refresh measures whether the panel has moved.
    /// </summary>
    private Vector2 savedAt;
    private float renderFps;
    private Reading last;

    public GameInfoPanel(Session session, WorldFeed world, IPreferences preferences) : base("GameInfo")
    {
        (this.session, this.world, this.preferences) = (session, world, preferences);
        Color = Color.Black with { A = 0.22f };
        Radius = 6;
        CatchesInput = true;
        savedAt = new(preferences.GetFloat(XPref), preferences.GetFloat(YPref, -40));
        this.Place(Anchor.Top, savedAt, new(220, 60));
        _ = new DragMove(this, this);
        Visible = preferences.GetInt(ShownPref) == 1;
        dot = UiKit.Box(this, "Dot", UiKit.Bad, blocksInput: false).Place(Anchor.TopLeft, new(10, -12), new(12, 12));
        dot.Radius = 6;
        text = UiKit.Label(this, "", 16).Place(Anchor.TopLeft, new(30, -6), new(184, 200));
        text.Wrap = false;
        text.Outline = 0.15f;
        Updated += Refresh;
    }

    // What the text is made of: it is only written again when one of these has changed.
    private readonly record struct Reading(ClientPhase Phase, bool Fresh, int Network, int Render, int GameMinute, int LocalSecond, int Entities);

    /// <summary>Names of settings that a reset forgets.</summary>
    public static IReadOnlyList<string> AllPrefs { get; } = [ShownPref, XPref, YPref];

    public void Toggle()
    {
        Visible = !Visible;
        if (Visible)
            MoveToFront();
        preferences.SetInt(ShownPref, Visible ? 1 : 0);
    }

    private void Refresh()
    {
        // Comes before the comparison, so a position corrected by the clamp is stored as well.
        DragMove.Clamp(this, keptInside: 60);
        // The squared distance passes 1 just when the distance does, so shifts of up to one unit
        // are not written.
        if (Vector2.DistanceSquared(Position, savedAt) > 1)
        {
            savedAt = Position;
            preferences.SetFloat(XPref, savedAt.X);
            preferences.SetFloat(YPref, savedAt.Y);
        }
        var fresh = world.SecondsSinceFrame is >= 0 and < FreshSeconds;
        var inWorld = session.InWorld;
        // The order matters: fresh frames in the world are good, then a lost connection is bad,
        // and only then is a stalled world told from waiting to enter.
        dot.Color = fresh && inWorld ? UiKit.Good : !session.IsConnected ? UiKit.Bad : inWorld ? Weak : Waiting;

        var delta = Ui!.Clock.RealDelta;
        // Moves towards the present rate by a share that depends on the time passed: about 5 % per
        // frame at 60 fps, about 95 % within a second at any steady rate. A delta of 0 is left
        // out, as it would be divided by.
        if (delta > 0)
            renderFps += (1 / delta - renderFps) * (1 - MathF.Exp(-3 * delta));
        // Outside the world the figures stay 0, so a passing second does not cause a new text
        // there.
        var reading = new Reading(session.Phase, fresh, 0, 0, 0, 0, 0);
        // Rounded to what the text shows, so that smaller changes do not count. Network is in
        // tenths: 19.96 becomes 200 and is printed as 20.0. Entities is -1 when there is no list,
        // and Write then leaves the line out.
        if (inWorld)
            reading = reading with
            {
                Network = (int)MathF.Round(world.FramesPerSecond * 10),
                Render = (int)MathF.Round(renderFps),
                GameMinute = (int)(GameClock.HourOfDay(DateTime.UtcNow) * 60),
                LocalSecond = (int)DateTime.Now.TimeOfDay.TotalSeconds,
                Entities = session.Scene.Entities?.States.Count ?? -1,
            };
        if (reading == last)
            return;
        last = reading;
        text.Text = Write(reading);
        // Measured at the label's width of 184; the 12 leaves 6 above and 6 below the text.
        Height = MathF.Ceiling(text.PreferredSize(184).Y) + 12;
    }

    private static string Write(Reading reading)
    {
        const string version = "\nv" + GameConstants.GameVersion;
        if (reading.Phase != ClientPhase.InWorld)
            return reading.Phase + version;
        var stalled = reading.Fresh ? "" : "  STALLED";
        var rate = (reading.Network / 10f).ToString("0.0", CultureInfo.InvariantCulture);
        var entities = reading.Entities < 0 ? "" : $"\nentities {reading.Entities}";
        return $"InWorld{stalled}\nnet {rate}/s\n{reading.Render} fps\ngame {GameClock.Format(reading.GameMinute / 60.0)}"
            + $"\nlocal {TimeSpan.FromSeconds(reading.LocalSecond):hh\\:mm\\:ss}{entities}{version}";
    }
}
