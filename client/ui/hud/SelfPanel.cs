/*
 * Shows the player's own name, health, mana and favor, and targets the player on a click. Refresh
 * runs on the panel's Updated event: without a character in the session it shows the waiting text
 * and clears the values, otherwise it passes the call on to the favor bars and rewrites its own
 * gauges when a shown value or the pixel scale has changed. ValueAndPct also serves the experience
 * strip.
 */
using System.Globalization;
using Game.Engine;

namespace Game.Client;

/// <summary>The player's own name, life, mana, favor and blessing. A click targets the player.</summary>
internal sealed class SelfPanel : Button
{
    private const string Waiting = "waiting ...";

    private readonly Session session;
    private readonly Gauge hp, mp;
    private readonly FavorBars favor;
    private readonly Label name;
    private Seen<(string Name, int Hp, int MaxHp, int Mp, int MaxMp, float PixelsPerUnit)> seen;

    public SelfPanel(Session session, CharacterState character, TargetState target) : base("SelfPanel")
    {
        this.session = session;
        var inner = UiKit.FramePanel(this);
        this.Place(Anchor.TopLeft, new(12, -48), new(330, 92));
        HoverTint = Color.White;
        HoverBorderColor = UiKit.Text.WithAlpha(0.75f);
        Clicked += () =>
        {
            // Before the session has an own id, a click leaves the target as it is.
            if (session.SelfId != Guid.Empty)
                target.TargetId = session.SelfId;
        };
        hp = new Gauge(inner, UiKit.Hp, 13);
        hp.Bar.Place(Anchor.TopLeft, new(12, -6), new(306, 26));
        name = UiKit.Label(hp.Bar, Waiting, 13, align: TextAlign.MiddleLeft).Stretch(8, 0, 8, 0);
        name.Style = name.Style with { Bold = true, Wrap = false, Overflow = TextOverflow.Ellipsis };
        name.Outline = 0.2f;
        mp = new Gauge(inner, UiKit.Mp, 13);
        mp.Bar.Place(Anchor.TopLeft, new(12, -36), new(306, 22));
        favor = new FavorBars(inner, character);
        Updated += Refresh;
    }

    /// <summary>"1,234 / 5,000   24.7%"; without a limit only the value.</summary>
    public static string ValueAndPct(long value, long max) => max < 1
        ? value.ToString("N0", CultureInfo.InvariantCulture)
        : string.Create(CultureInfo.InvariantCulture, $"{value:N0} / {max:N0}   {(float)value * 100 / max:0.#}%");

    private void Refresh()
    {
        if (session.Self is not { } self)
        {
            name.Text = Waiting;
            hp.Label.Text = mp.Label.Text = "";
            favor.Empty();
            seen = default;
            return;
        }
        // Comes before the check below, because the blessing counts down while name, health and
        // mana stay the same.
        favor.Refresh();
        if (!seen.Changed((self.Name, self.Hp, self.MaxHp, self.Mp, self.MaxMp, PixelsPerUnit)))
            return;
        name.Text = Markup.Literal(self.Name);
        hp.Show(self.Hp, self.MaxHp);
        hp.Label.Text = ValueAndPct(self.Hp, self.MaxHp);
        mp.Show(self.Mp, self.MaxMp);
        mp.Label.Text = ValueAndPct(self.Mp, self.MaxMp);
        // Has to follow the new texts, since it measures them.
        MakeRoom();
    }

    // The value stands in the middle of the bar, or beside a long name.
    private void MakeRoom()
    {
        const float gap = 10;
        var width = hp.Bar.Width;
        var value = hp.Label.PreferredSize().X;
        // A name too long for what the value and two gaps leave ends in an ellipsis. With a bar of
        // 306 and a value of 120 it ends at 166 at most.
        var nameEnd = 8 + Math.Min(name.PreferredSize().X, width - value - 8 - 2 * gap);
        name.Stretch(8, 0, width - nameEnd - 1, 0);
        // The value is centred between its insets, so each unit of left inset moves it by half. In
        // the same bar, a name ending at 158 gives an inset of 150 and the value starts at 166;
        // one ending at 68 would give -30, so 4 applies and the value stays in the middle.
        hp.Label.Stretch(Math.Max(4, 2 * (nameEnd + gap) + value - width), 0, 4, 0);
    }
}
