/*
 * Draws the name, title, life bar, cast bar and target dots over one entity. Nameplates calls Show
 * and ShowCast with the current state each frame, and Dim once the plates are placed and sorted.
 * Show compares its input with what it saw last, and rewrites or measures a text only after a
 * change. The width measured there also places the dots and gives Covers its area, by which
 * overlapping plates are found. A plate passes from one entity to another, so Show must set
 * whatever depends on the entity.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What floats over somebody's head: name, title, life, and the cast of a creature.</summary>
internal sealed class Nameplate : Element
{
    private const float TitleHeight = 17, DotSize = 11, DotGap = 7, DotHeight = 27;
    /// <summary>
    /// The rate is alpha per second: from 1 down to 0.3 takes 0.7 / 5 = 0.14 seconds.
    /// </summary>
    private const float CoveredAlpha = 0.3f, FadeRate = 5;

    private static readonly Color CastColour = new(0.95f, 0.72f, 0.25f), OutlineColour = new(0, 0, 0, 210 / 255f);

    private readonly Label name, title, castName;
    private readonly Box hp, castFill;
    private readonly Element cast;
    private readonly Box leftDot, rightDot;
    private Seen<(string Name, bool Aggressive, bool Disconnected, QuestMarkState Mark)> nameSeen;
    private Seen<(string Title, string Colour)> titleSeen;
    private Seen<float> scaleSeen;
    private float nameWidth, clearness = 1;

    public Nameplate() : base("Plate")
    {
        this.Place(Anchor.BottomLeft, Anchor.Bottom, default, new(200, 46));
        // The lowest 22 units stay free for the life bar, which takes 12 to 18. Covers starts at
        // the same 22, so change both together.
        name = Text(this, 15, UiKit.Text).Stretch(bottom: 22);
        hp = Bar(this, UiKit.Hp, 70, 12);
        title = Text(this, 12, EntityColours.TitleOf("")).Place(Anchor.Top, Anchor.Bottom, default, new(200, TitleHeight));
        title.Style = title.Style with { Italic = true, SmallCapitals = true, Spacing = 4 };
        cast = Add(new Element("Cast") { Visible = false }).Place(Anchor.Top, Anchor.Bottom, new(0, 2), new(120, 30));
        castFill = Bar(cast, CastColour, 80, 0);
        castName = Text(cast, 13, CastColour).Place(Anchor.Bottom, new(0, 7), new(200, 18));
        // A skill name is shown as it comes, while name and title are rich text and go through
        // Markup.Literal.
        castName.RichText = false;
        leftDot = Dot();
        rightDot = Dot();
    }

    /// <summary>The frame in which the plate was last needed.</summary>
    public int Frame { get; set; }

    /// <summary>How far from the eye.</summary>
    public float Depth { get; set; }

    /// <summary>What its texts cover, in the space of all plates.</summary>
    public Rect Covers => new(Position.X - nameWidth / 2, Position.Y + 22, nameWidth, title.Visible ? 36 : 17);

    /// <summary>Somebody nearer stands in front: of two names over each other neither could be read.</summary>
    public void Dim(bool covered, float seconds)
    {
        // Moves by at most seconds * FadeRate and stops at the goal: with frames of 0.02 seconds,
        // 1 becomes 0.9 and reaches 0.3 after seven.
        clearness += Math.Clamp((covered ? CoveredAlpha : 1) - clearness, -seconds * FadeRate, seconds * FadeRate);
        Alpha = clearness;
    }

    /// <param name="colour">Of the name.</param>
    /// <param name="pixelsPerUnit">Names stay readable where the interface is small.</param>
    public void Show(EntityDto entity, Color colour, QuestMarkState mark, bool targeted, float pixelsPerUnit)
    {
        if (scaleSeen.Changed(pixelsPerUnit))
        {
            name.FontSize = UiKit.Legible(15, pixelsPerUnit);
            title.FontSize = UiKit.Legible(12, pixelsPerUnit);
            // Another font size gives another width, so the name has to be measured again even
            // when its text is the same.
            nameSeen = default;
        }
        if (nameSeen.Changed((entity.Name, entity.Aggressive, entity.Disconnected, mark)))
        {
            name.Text = Glyph(mark) + Markup.Literal(entity.Name) + (entity.Aggressive ? "*" : "") + (entity.Disconnected ? "  (disconnected)" : "");
            nameWidth = name.PreferredSize().X;
        }
        // Set on each call, since level or flag can change the colour while nameSeen stays equal.
        name.Color = colour;
        if (titleSeen.Changed((entity.Title, entity.TitleColor)))
        {
            title.Visible = entity.Title.Length > 0;
            title.Text = Markup.Literal(entity.Title);
            title.Color = EntityColours.TitleOf(entity.TitleColor);
            // The cast lies above a visible title, 2 + 17 = 19 units over the plate, otherwise 2.
            cast.Position = new(0, title.Visible ? 2 + TitleHeight : 2);
        }
        // Who only talks shows life when hurt.
        hp.Parent!.Visible = entity.MaxHp >= 1 && (entity.Kind != EntityKind.Npc || entity.Hp < entity.MaxHp);
        if (hp.Parent.Visible)
            UiKit.SetBar(hp, entity.Hp, entity.MaxHp);

        leftDot.Visible = rightDot.Visible = targeted;
        if (targeted)
        {
            // From the middle of the name to the centre of a dot: a width of 60 gives 30 + 7 + 5.5
            // = 42.5.
            var aside = nameWidth / 2 + DotGap + DotSize / 2;
            leftDot.Position = new(-aside, DotHeight);
            rightDot.Position = new(aside, DotHeight);
        }
    }

    public void ShowCast(CastState.MobCast? running, double now)
    {
        cast.Visible = running != null;
        if (running == null)
            return;
        // Time gone out of the whole length: begun at 10 and ending at 12.5, at 11 it is 1 of 2.5.
        // The lower limit keeps the length above zero when start and end coincide.
        UiKit.SetBar(castFill, (float)(now - running.StartedAt), Math.Max(0.01f, (float)(running.EndsAt - running.StartedAt)));
        castName.Text = running.SkillName;
    }

    private static string Glyph(QuestMarkState mark) => mark switch
    {
        QuestMarkState.Available => Glyph("#FFD23C", "!"),
        QuestMarkState.InProgress => Glyph("#9AA3AD", "?"),
        QuestMarkState.ReadyToHandIn => Glyph("#FFD23C", "?"),
        _ => "",
    };

    // Twice as large as the name, without moving it.
    private static string Glyph(string colour, string sign) =>
        $"<color={colour}><line-height=100%><size=200%><b>{sign}</b></size></line-height></color> ";

    private static Label Text(Element parent, float size, Color colour)
    {
        var label = UiKit.Label(parent, "", size, colour, TextAlign.BottomCenter);
        label.Wrap = false;
        label.Outline = 0.22f;
        label.OutlineColor = OutlineColour;
        return label;
    }

    private static Box Bar(Element parent, Color colour, float width, float y)
    {
        // Callers get the fill, whose length they set; the bar around it is its Parent, which Show
        // hides.
        var fill = UiKit.ValueBar(parent, colour);
        var bar = (Box)fill.Parent!.Place(Anchor.Bottom, new(0, y), new(width, 6));
        bar.CatchesInput = false;
        return fill;
    }

    private Box Dot()
    {
        var dot = UiKit.Box(this, "TargetDot", UiKit.Accent, blocksInput: false).Place(Anchor.Bottom, Anchor.Center, default, new(DotSize, DotSize));
        dot.Radius = DotSize / 2;
        dot.Visible = false;
        return dot;
    }
}
