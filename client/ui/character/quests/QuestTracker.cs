using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The tracked quests, always in sight. The player may drag the list elsewhere.</summary>
internal sealed class QuestTracker : Box
{
    private const float PanelWidth = 300, Lowest = 60, Highest = 420;

    private static readonly Vector2 Usual = new(-12, -334);

    private readonly TalkState talk;
    private readonly QuestGuide guide;
    private readonly Action<string> open;
    private readonly OwnPlace place;
    private readonly Column pins;
    private Seen<(QuestLog?, int, float, float)> seen;

    /// <param name="open">Shows a quest in full.</param>
    public QuestTracker(TalkState talk, QuestGuide guide, Action<string> open) : base("QuestTracker")
    {
        (this.talk, this.guide, this.open) = (talk, guide, open);
        var inner = UiKit.FramePanel(this);
        inner.Clip = ClipShape.Rectangle;
        Color = Color with { A = 0.7f };
        LowerColor = Color;
        Shadow = 0;
        this.Place(Anchor.TopRight, Usual, new(PanelWidth, Lowest));
        place = new(this);
        Visible = false;
        _ = new DragMove(this, this);
        pins = inner.Add(new Column(3) { Padding = new(7, 6, 7, 6) }).StretchTop();
    }

    /// <summary>The player has not dragged it elsewhere.</summary>
    public bool IsInPlace => place.IsKept;

    /// <summary>How high it may grow.</summary>
    public float Most { get; set; } = Highest;

    public void Suggest(Vector2 position) => place.Suggest(position);

    /// <summary>Runs every frame, also while nothing is tracked.</summary>
    public void Refresh()
    {
        if (Ui!.AwaitsClick(this) || !seen.Changed((talk.Quests, guide.Revision, Most, PixelsPerUnit)))
            return;
        pins.Clear();
        var guided = guide.Quest;
        foreach (var entry in talk.Quests?.Entries ?? [])
            if (entry is { Tracked: true, State: QuestAvailability.Active })
                AddPin(entry, entry == guided);
        Visible = pins.Children.Count > 0;
        pins.LayoutNow();
        Height = Math.Clamp(pins.Height + 2, Lowest, Math.Clamp(Most, Lowest, Highest));
    }

    private void AddPin(QuestEntry entry, bool guided)
    {
        var pin = pins.Add(new Button("Pin") { FitContent = true, Color = new(0.17f, 0.2f, 0.24f, 0.55f), HoverTint = new(1.4f, 1.4f, 1.4f), Radius = 4 });
        pin.Add(new Label(QuestTexts.Pin(entry, guided), 14, UiKit.Text)).Stretch(7, 4, 7, 4);
        pin.Clicked += () => open(entry.Id);
    }
}
