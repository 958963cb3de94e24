/*
 * Lays the widgets of UiKit out on one page with sample values, so that their looks can be checked
 * together. Open gets a root from Stage, puts four panels and a round map on it, and passes the
 * first child of each panel to the Fill method that fills it. The buttons have empty callbacks, so
 * pressing them changes nothing beyond their own look. The gem picture is made in code; the grid
 * shares one sprite of it, while the minimap makes a texture of its own.
 */
using Game.Client;
using Game.Engine;

namespace Game.Gallery;

/// <summary>Every widget of the kit at a glance.</summary>
internal static class KitPage
{
    public static void Open(App app)
    {
        var root = Stage.Open(app);

        var preferences = new Preferences();
        // The left panels start at 24 and are 600 wide, so they end at 624; the right ones start
        // at 648, which keeps the same gap of 24. Top and bottom panels together take 544 + 224 =
        // 768 units of height, and overlap on a lower canvas.
        var forms = UiKit.PanelBox(root, "Forms").Place(Anchor.TopLeft, new(24, -24), new(600, 520));
        UiKit.WindowChrome(forms, "Forms and values", () => { });
        UiKit.MakeAdjustable(preferences, forms, "forms", new(420, 360));
        // The first child is read only after the window parts were added, so it must stay the
        // first: anything put before it would receive the form instead.
        FillForms(forms.Children[0]);

        var lists = UiKit.PanelBox(root, "Lists").Place(Anchor.TopLeft, new(648, -24), new(420, 520));
        UiKit.WindowChrome(lists, "Ranking of the week", () => { });
        UiKit.TitleBarIcon(lists, 0, UiKit.Icon.Bin, () => { });
        UiKit.TitleBarIcon(lists, 1, UiKit.Icon.Bubble, () => { });
        FillList(lists.Children[0]);

        var text = UiKit.PanelBox(root, "Text").Place(Anchor.BottomLeft, new(24, 24), new(600, 200));
        FillText(text.Children[0]);

        var square = UiKit.PanelBox(root, "Grid").Place(Anchor.BottomLeft, new(648, 24), new(420, 200));
        FillGrid(square.Children[0]);

        Minimap(root).Place(Anchor.TopRight, new(-24, -24), new(170, 170));
    }

    /// <summary>
    /// Places each control by hand from the top left, y growing more negative downwards. A taller
    /// row therefore means moving all rows below it too.
    /// </summary>
    private static void FillForms(Element inner)
    {
        UiKit.Label(inner, "Name", 15, UiKit.TextDim).Place(Anchor.TopLeft, new(18, -64), new(200, 20));
        var name = UiKit.InputField(inner, "Your name").Place(Anchor.TopLeft, new(18, -86), new(270, 38));
        name.Text = "Mira of Dunmark";
        UiKit.Label(inner, "Password", 15, UiKit.TextDim).Place(Anchor.TopLeft, new(304, -64), new(200, 20));
        // Place gives the field back with its own type, which is why Text can be set at the end of
        // the chain.
        UiKit.InputField(inner, "Password", password: true).Place(Anchor.TopLeft, new(304, -86), new(270, 38)).Text = "emberlight";
        var search = UiKit.InputField(inner, "Search items ...").Place(Anchor.TopLeft, new(18, -132), new(556, 38));
        search.Text = "healing potion";
        search.Focus();
        // Marks "healing", the first 7 characters, to show the selection colour. The text has to
        // be set before there is anything to select.
        search.Select(0, 7);

        // SliderRow returns an element inside the row, so its parent is what gets placed.
        UiKit.SliderRow(inner, "UI size (x)", 0.6f, 1.6f, 1.1f, "0.00", null).Parent!.Place(Anchor.TopLeft, new(18, -190), new(556, 26));
        // The function turns 0.35 into "35 %"; the whole-number format alone would show 0.
        UiKit.SliderRow(inner, "Music", 0, 1, 0.35f, "0", null, value => $"{value * 100:0} %").Parent!.Place(Anchor.TopLeft, new(18, -222), new(556, 26));

        Bar(inner, UiKit.Hp, -266, 742, 1180);
        Bar(inner, UiKit.Mp, -292, 391, 460);
        Bar(inner, UiKit.Xp, -318, 12, 100);

        UiKit.TextButton(inner, "Save", () => { }).Place(Anchor.TopLeft, new(18, -360), new(170, 44));
        var cancel = UiKit.TextButton(inner, "Cancel", () => { });
        Tooltip.Add(cancel, () => "<b>Cancel</b>\nForgets what was changed here. The window stays open and shows the old values again.");
        cancel.Place(Anchor.TopLeft, new(200, -360), new(170, 44));
        UiKit.TextButton(inner, "Not now", () => { }).Place(Anchor.TopLeft, new(382, -360), new(192, 44)).Interactable = false;
        // Each icon's number in the enum gives its column: 52 apart and 44 wide leaves gaps of 8.
        // The fifth ends at 18 + 208 + 44 = 270, just before the tab at 290; a sixth would start
        // at 278 and run into it.
        foreach (var icon in Enum.GetValues<UiKit.Icon>())
            UiKit.IconButton(inner, icon, () => { }).Place(Anchor.TopLeft, new(18 + 52 * (int)icon, -418), new(44, 34));
        var tab = UiKit.TextButton(inner, "Active tab", () => { }, 15).Place(Anchor.TopLeft, new(290, -418), new(110, 34));
        tab.Color = UiKit.TabActive;
        UiKit.TextButton(inner, "Other tab", () => { }, 15).Place(Anchor.TopLeft, new(406, -418), new(110, 34));
    }

    /// <summary>
    /// ValueBar returns the coloured fill, so the position goes to its parent, while the value and
    /// the label are set through the fill. With y steps of 26 and a height of 20, bars stay 6
    /// apart.
    /// </summary>
    private static void Bar(Element inner, Color color, float y, int value, int max)
    {
        var fill = UiKit.ValueBar(inner, color);
        fill.Parent!.Place(Anchor.TopLeft, new(18, y), new(556, 20));
        UiKit.SetBar(fill, value, max);
        UiKit.BarLabel(fill).Text = $"{value} / {max}";
    }

    private static void FillList(Element inner)
    {
        var rows = UiKit.ScrollArea(inner, out var scroll);
        // The rows stop 28 short of the right side, at 392 of the panel's 420, so that the
        // scrollbar at 396 does not cover them. Change both together.
        scroll.Stretch(12, 58, 28, 12);
        UiKit.VerticalScrollbar(inner, scroll, 396, 58, 8, 12);
        // Sixty rows are far more than the panel can hold, so there is something to scroll. Even
        // rows are less transparent than odd ones, and the score falls by 1234 a row, from 89766
        // to 16960.
        for (var i = 1; i <= 60; i++)
        {
            var row = rows.Add(new Row(8) { Color = UiKit.PanelLight.WithAlpha(i % 2 == 0 ? 0.5f : 0.2f), Radius = 4, Padding = new(10, 6) });
            row.Add(new Label($"{i}", 16, UiKit.TextDim)).Wide(30);
            // Only the name gives way when space is short, cut with an ellipsis; the fixed widths
            // of rank and score keep those columns aligned from row to row.
            row.Add(new Label($"Wanderer of the {i}th road", 16, UiKit.Text) { Wrap = false, Overflow = TextOverflow.Ellipsis }).Flexible();
            row.Add(new Label($"{91000 - i * 1234:N0}", 16, UiKit.Accent, TextAlign.TopRight)).Wide(70);
        }
    }

    private static void FillText(Element inner)
    {
        var column = inner.Add(new Column(6) { Padding = new(16, 12) }).Stretch();
        column.Add(new Label("The Emberveil", 26, UiKit.Text) { Bold = true });
        // The last name passes through Markup.Literal, so its size tag should be readable as
        // typed. Text at double size here would mean that names can bring in markup.
        column.Add(new Label(
            "Rich text with <color=#8CD98C>colour</color>, <b>weight</b> and <size=75%>size</size>, wrapped where the panel ends — " +
            "“quotes”, 3 × 4 · ≥ 12 … and a name that tries tricks: " + Markup.Literal("<size=200%>Admin</size>"), 16, UiKit.TextDim));
        column.Add(new Label("Level 12\n<indent=120>Damage 31–44\n<indent=240>Range 6.0 m", 15, UiKit.Text));
        // Mixed case is needed to judge small capitals: "of" must come out smaller than "KEEPER".
        column.Add(new Label("KEEPER OF the Gate", 15, new(0.95f, 0.83f, 0.45f)) { Style = new(15) { Italic = true, SmallCapitals = true, Spacing = 4 } });
    }

    private static void FillGrid(Element inner)
    {
        // Seven cells with their gaps take 344 of the 392 that the padding leaves, and an eighth
        // would need 394. The 21 cells thus make three full rows.
        var grid = inner.Add(new Grid(44, 44, 6) { Padding = new(14) }).Stretch();
        for (var i = 0; i < 21; i++)
        {
            var cell = UiKit.TextButton(grid, "", () => { });
            cell.Color = UiKit.BarBg;
            // Gems fall on cells 1, 5, 9, 13 and 17, untinted on 1, 9 and 17. Every third cell has
            // a gold border, so cell 9 shows gem and border together.
            if (i % 4 == 1)
                cell.Add(new Box("Icon") { Sprite = Gem, Color = i % 8 == 1 ? Color.White : UiKit.Good }).Stretch(5, 5, 5, 5);
            if (i % 3 == 0)
                cell.BorderColor = new(0.95f, 0.82f, 0.35f);
            // Added after the gem and outlined, so that the number stays readable on top of it.
            UiKit.Label(cell, $"{i * 7}", 11, align: TextAlign.BottomRight).Stretch(2, 2, 4, 2).Outline = 0.25f;
        }
    }

    // A picture made in code: bright at its upper left.
    private static readonly Sprite Gem = new(MakeGem());

    /// <summary>
    /// Computes a diamond of 64 by 64 pixels, four bytes each: red, green, blue and opacity.
    /// </summary>
    private static Picture MakeGem()
    {
        const int size = 64;
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < size * size; i++)
        {
            // Maps column and row to -1 to 1, so pixel 0 becomes (-1, -1) and the last one (1, 1).
            // The row relies on i / size being a whole-number division.
            var (x, y) = (i % size / (size - 1f) * 2 - 1, i / size / (size - 1f) * 2 - 1);
            var light = Math.Clamp(0.75f - 0.35f * x - 0.35f * y, 0, 1);
            // Opacity is 0 outside |x| + |y| = 1 and full from a twelfth inside it, which gives a
            // soft rim of two to three pixels instead of a jagged one.
            var edge = Math.Clamp((1 - Math.Abs(x) - Math.Abs(y)) * 12, 0, 1);
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2], pixels[i * 4 + 3]) =
                ((byte)(255 * light), (byte)(220 * light), (byte)(255 * light), (byte)(255 * edge));
        }
        return new Picture(size, size, pixels);
    }

    private static Element Minimap(Element root)
    {
        // A radius of 85 makes a circle only because Open places the map at 170 by 170.
        var map = root.Add(new Box("Minimap") { Color = UiKit.BarBg, Radius = 85, Border = 2, BorderColor = UiKit.Border, Shadow = 12 });
        var mask = map.Add(new Element("Mask") { Clip = ClipShape.Circle }).Stretch(2, 2, 2, 2);
        // The square is 300 wide under a mask of 166, so its corners stay hidden whatever the
        // rotation. Roads and landmark are its children and turn with it.
        var world = mask.Add(new Box("World") { Color = new(0.22f, 0.34f, 0.2f), Rotation = 30 }).Place(Anchor.Center, default, new(300, 300));
        for (var i = 0; i < 12; i++)
            world.Add(new Box("Road") { Color = new(0.5f, 0.45f, 0.33f) }).Place(Anchor.BottomLeft, new(i * 28, 0), new(5, 300));
        // The negative width in Uv mirrors the gem, moving its bright side to the right, and
        // Fit.Inside keeps it square in a box of 90 by 40.
        world.Add(new Box("Landmark") { Texture = new Texture(MakeGem()), Uv = new(1, 0, -1, 1), Fit = Fit.Inside }).Place(Anchor.Center, new(40, 20), new(90, 40));
        // A child of the mask, not of the world, so it stays in the middle and does not turn.
        mask.Add(new Box("Self") { Color = UiKit.Good, Radius = 5, Border = 1 }).Place(Anchor.Center, default, new(10, 10));
        return map;
    }
}
