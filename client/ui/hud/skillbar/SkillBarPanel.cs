using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>
/// The squares with which the player fights: one page of the character's bar, as a main bar of ten and up to two extra
/// bars. A tap fires a square, a long press opens its menu.
/// </summary>
internal sealed class SkillBarPanel : Element
{
    public const int Pages = 5, PageSpan = 30, MainCount = 10;

    private const float CancelGrace = 0.35f;   // a second tap right after the start of a cast is a slip
    private const float Step = 84, Margin = 6, FullBarScale = 3;

    private static readonly (int Rows, int Columns)[] Shapes = [(2, 5), (1, 10), (5, 2)];
    private const int UprightShape = 2;

    private readonly GameBoot boot;
    private readonly LookPreferences look;
    private readonly Box main, extra;
    private readonly SkillSquare[] squares = new SkillSquare[PageSpan];
    private readonly Button previous, next;
    private readonly Label pageLabel;
    private readonly PageSwipe swipe;
    private (Vector2 Tall, Vector2 Wide) room;
    private Seen<(int, (Vector2, Vector2))> lookSeen;
    private Seen<int> pageSeen;
    private Seen<float> scaleSeen;

    public SkillBarPanel(GameBoot boot, LookPreferences look, IconLibrary icons) : base("SkillBars")
    {
        (this.boot, this.look) = (boot, look);
        main = UiKit.PanelBox(this, "SkillBar");
        extra = UiKit.PanelBox(this, "SkillBarExtra");
        for (var i = 0; i < squares.Length; i++)
            squares[i] = MakeSquare(i, icons);
        var inner = main.Children[0];
        previous = UiKit.TextButton(inner, "<", () => PageBy(-1));
        pageLabel = UiKit.Label(inner, "", 14, UiKit.TextDim, TextAlign.Center);
        next = UiKit.TextButton(inner, ">", () => PageBy(1));
        swipe = new PageSwipe(main, extra, PageBy);
        Updated += Refresh;
    }

    /// <summary>The first ones are the main bar's.</summary>
    public IReadOnlyList<SkillSquare> Squares => squares;

    /// <summary>From 0.</summary>
    public int Page { get; private set; }
    public int VisibleSquares => MainCount * (1 + look.ExtraBars);

    /// <summary>The left and upper edge of what the bars take at the lower right, in units from the lower left.</summary>
    public (float Left, float Top) Occupied
    {
        get
        {
            var outer = extra.Visible ? extra : main;
            var scale = main.Scale.X;
            return (
                Width + Math.Min(main.Position.X - main.Width * scale, outer.Position.X - outer.Width * scale),
                Math.Max(main.Position.Y + main.Height * scale, outer.Position.Y + outer.Height * scale));
        }
    }

    /// <summary>A token that the next tap puts into a square, as chosen in a window. None ends that.</summary>
    public string? PendingToken
    {
        get => pendingToken;
        set
        {
            pendingToken = value;
            pendingMove = -1;
            Revision++;
        }
    }
    private string? pendingToken;
    private int pendingMove = -1;

    /// <summary>Rises when squares were changed or a pending token was placed.</summary>
    public int Revision { get; private set; }

    /// <summary>A long press on a square that holds something.</summary>
    public Action<int>? MenuWanted { get; set; }

    /// <summary>Uses an item, given its id and how; it may ask the player first.</summary>
    public Action<string, Action> UseItem { get; set; } = (_, use) => use();

    /// <summary>The pointer rests on a square, or has left it. Its element is there to place a card beside it.</summary>
    public event Action<int, Element>? SquareEntered, SquareLeft;

    /// <summary>The name of the key that fires a square. Call <see cref="ShowKeys"/> when keys have changed.</summary>
    public Func<int, string> KeyTag { get; set; } = _ => "";

    /// <summary>Tells the bars the two places of which they take the one that leaves them larger.</summary>
    public void Fit(Vector2 tall, Vector2 wide)
    {
        room = (tall, wide);
        if (lookSeen.Changed((look.Revision, room)))
            LayOut();
    }

    public int IndexOf(int square) => square + Page * PageSpan;

    public string? TokenAt(int square) =>
        IndexOf(square) is var index && index < boot.Skills.Bar.Length && boot.Skills.Bar[index] is { Length: > 0 } token ? token : null;

    public void PageBy(int pages) => Page = Math.Clamp(Page + pages, 0, Pages - 1);

    public void ShowKeys()
    {
        for (var i = 0; i < squares.Length; i++)
            squares[i].KeyTag = HoverTip.Wanted ? KeyTag(i) : "";
    }

    /// <summary>The next tapped square changes places with this one.</summary>
    public void BeginMove(int square)
    {
        PendingToken = null;
        pendingMove = IndexOf(square);
    }

    public void Clear(int square)
    {
        boot.SkillBar.AssignSlot(IndexOf(square), null);
        Revision++;
    }

    public bool IsBeingCast(int square) => boot.Casts.IsCasting && TokenAt(square) is { } token && token == boot.Casts.SkillId;

    /// <summary>What a tap on a square does, or its key.</summary>
    public void Fire(int square)
    {
        var token = TokenAt(square);
        var index = IndexOf(square);
        if (IsBeingCast(square))
        {
            if (Ui!.Time - boot.Casts.StartedAt >= CancelGrace)
                boot.SkillCommands.CancelCast();
        }
        else if (pendingMove >= 0)
        {
            if (pendingMove != index)
                boot.SkillBar.SwapSlots(pendingMove, index);
            PendingToken = null;
        }
        else if (PendingToken is { } pending)
        {
            PendingToken = null;
            boot.SkillBar.AssignSlot(index, pending);
        }
        else if (token != null)
            Use(token);
    }

    private void Use(string token)
    {
        if (SlotContent.Of(token).ItemId is not { } item)
            boot.SkillBar.UseSlot(token);
        else if (boot.Bag.Count(item) > 0)
            UseItem(item, () => boot.SkillBar.UseSlot(token));
    }

    private void Refresh()
    {
        if (scaleSeen.Changed(main.PixelsPerUnit))
            FitMarks(main.PixelsPerUnit);
        if (pageSeen.Changed(Page))
            pageLabel.Text = $"{Page + 1} / {Pages}";
        var placing = PendingToken != null || pendingMove >= 0;
        for (var i = 0; i < VisibleSquares; i++)
            squares[i].Refresh(TokenAt(i), placing);
        swipe.Update();
    }

    private void FitMarks(float pixelsPerUnit)
    {
        pageLabel.FontSize = UiKit.Legible(14, pixelsPerUnit);
        foreach (var square in squares)
            square.FitMarks(pixelsPerUnit);
    }

    private SkillSquare MakeSquare(int i, IconLibrary icons)
    {
        var square = main.Children[0].Add(new SkillSquare(boot, icons));
        _ = new PressAndHold(square.Button) { OnTap = () => Fire(i), OnHold = () => MenuWanted?.Invoke(i), Enabled = () => square.Button.Interactable };
        ItemDropTarget.Add(square.Button, drag =>
        {
            if (drag.BarToken is { } token)
                boot.SkillBar.AssignSlot(IndexOf(i), token);
        });
        if (HoverTip.Wanted)
            HoverTip.Add(square.Button, () => SquareEntered?.Invoke(i, square), () => SquareLeft?.Invoke(i, square));
        return square;
    }

    private void LayOut()
    {
        var upright = look.BarShape == UprightShape;
        var (rows, columns) = Shapes[look.BarShape];
        var (extraRows, extraColumns) = upright ? (rows, columns * look.ExtraBars) : (rows * look.ExtraBars, columns);
        var size = new Vector2(columns * Step + Margin, rows * Step + Margin);
        var footer = upright ? 48 : 26;
        // As large as the player wants and one of the two rooms allows.
        var all = new Vector2(upright ? size.X + extraColumns * Step : size.X, size.Y + footer + (upright ? 0 : extraRows * Step));
        var scale = Math.Min(look.BarScale / FullBarScale, Math.Max(0.1f, Math.Max(ScaleIn(room.Tall), ScaleIn(room.Wide))));
        main.Scale = extra.Scale = new(scale);

        main.Place(Anchor.BottomRight, new(-12, 20), size with { Y = size.Y + footer });
        var buttonWidth = upright ? (size.X - 18) / 2 : 40;
        previous.Place(Anchor.BottomLeft, new(6, 4), new(buttonWidth, 20));
        next.Place(Anchor.BottomRight, new(-6, 4), new(buttonWidth, 20));
        pageLabel.Place(Anchor.Bottom, new(0, upright ? 26 : 4), new(upright ? size.X : 120, 20));

        // Left of an upright bar, above the others.
        extra.Visible = look.ExtraBars > 0;
        extra.Place(
            Anchor.BottomRight,
            upright ? new(-12 - (size.X + 6) * scale, footer * scale + 20) : new(-12, (size.Y + footer + 6) * scale + 20),
            new(extraColumns * Step + Margin, extraRows * Step + Margin));

        for (var i = 0; i < squares.Length; i++)
        {
            squares[i].Visible = i < VisibleSquares;
            if (i < MainCount)
                Put(squares[i], main, upright ? (i % rows, columns - 1 - i / rows) : (i / columns, i % columns));
            else if (i < VisibleSquares)
                Put(squares[i], extra, ExtraPlace(i - MainCount, upright, rows, columns, extraColumns));
        }
        ShowKeys();

        float ScaleIn(Vector2 place) => Math.Min(place.X / all.X, place.Y / all.Y);
    }

    // The first extra bar lies next to the main one.
    private (int Row, int Column) ExtraPlace(int i, bool upright, int rows, int columns, int extraColumns) => upright
        ? (i % rows, extraColumns - 1 - i / rows)
        : (rows * (look.ExtraBars - 1 - i / MainCount) + i % MainCount / columns, i % columns);

    private static void Put(SkillSquare square, Box host, (int Row, int Column) place)
    {
        if (square.Parent != host.Children[0])
            host.Children[0].Add(square);
        square.Place(Anchor.TopLeft, new(place.Column * Step + Margin, -place.Row * Step - Margin), new(SkillSquare.Side, SkillSquare.Side));
    }
}
