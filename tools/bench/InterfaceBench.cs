using Game.Client;
using Game.Engine;

namespace Game.Bench;

/// <summary>The interface without the graphics card: frames of text, a grid rebuilt at once, and an idle head-up display.</summary>
internal static class InterfaceBench
{
    public static void Run()
    {
        Labels();
        Grid();
        Hud();
    }

    private static void Labels()
    {
        var driver = new UiDriver();
        var canvas = UiKit.CreateCanvas(driver.Ui, "Labels");
        for (var i = 0; i < 200; i++)
            canvas.Add(new Label($"{i:000} glyphs of a label, 25", 12)).Place(Anchor.TopLeft, new(i % 8 * 150, -(i / 8) * 30));
        Report("200 labels, 5,000 glyphs, a frame", 2000, () => driver.Frame());
        var number = 0;
        var changing = canvas.Children.Cast<Label>().Take(40).ToArray();
        Report("  of which 40 labels change their text", 500, () =>
        {
            foreach (var label in changing)
                label.Text = Texts[number++ % Texts.Length];
            driver.Frame();
        });
    }

    private static readonly string[] Texts = [.. Enumerable.Range(0, 97).Select(i => $"-{i * 37} damage")];

    private static void Grid()
    {
        var driver = new UiDriver();
        var canvas = UiKit.CreateCanvas(driver.Ui, "Bag");
        var rows = UiKit.ScrollArea(canvas, out var scroll);
        scroll.Place(Anchor.Center, default, new(560, 600));
        var grid = rows.Add(new Grid(50, 50, 4));
        Report("250 cells of 8 widgets, destroyed, rebuilt and laid out", 200, () =>
        {
            grid.Clear();
            for (var i = 0; i < 250; i++)
                Cell(grid, i);
            driver.Frame();
        });
    }

    private static void Cell(Element grid, int i)
    {
        var cell = UiKit.TextButton(grid, "", () => { });
        UiKit.Box(cell, "Icon", UiKit.PanelLight, blocksInput: false).Stretch(4, 4, 4, 4);
        UiKit.Box(cell, "Rarity", UiKit.Accent, blocksInput: false).Stretch(2, 44, 2, 2);
        UiKit.Box(cell, "New", UiKit.Good, blocksInput: false).Place(Anchor.TopLeft, new(3, -3), new(6, 6));
        UiKit.Label(cell, Texts[i % Texts.Length], 10).Stretch(2, 2, 2, 2);
        UiKit.Label(cell, "+7", 11, align: TextAlign.TopRight).Stretch(2, 2, 3, 2);
        UiKit.Label(cell, "99", 11, align: TextAlign.BottomRight).Stretch(2, 2, 3, 2);
    }

    // About as much as a busy evening shows: plates over heads, buffs and a full skill bar.
    private static void Hud()
    {
        var driver = new UiDriver();
        var canvas = UiKit.CreateCanvas(driver.Ui, "Hud");
        var plates = new List<Element>();
        for (var i = 0; i < 60; i++)
        {
            var plate = canvas.Add(new Element("Plate")).Place(Anchor.BottomLeft, Anchor.Bottom, default, new(120, 40));
            UiKit.Label(plate, $"Traveller {i}", 14, align: TextAlign.TopCenter).Stretch().Outline = 0.25f;
            UiKit.SetBar(UiKit.ValueBar(plate, UiKit.Hp), i, 60);
            plate.Children[1].Place(Anchor.Bottom, default, new(90, 8));
            plates.Add(plate);
        }
        for (var i = 0; i < 50; i++)
            Cell(canvas, i);
        var time = 0f;
        Report("60 moving plates and 50 squares, a frame", 2000, () =>
        {
            time += 0.01f;
            for (var i = 0; i < plates.Count; i++)
                plates[i].Position = new(640 + 500 * MathF.Sin(time + i), 400 + 300 * MathF.Cos(time * 0.7f + i));
            driver.Frame();
        });
        Report("is the pointer over the interface?", 20000, () => driver.Ui.IsOver(new(640, 400)));
        Console.WriteLine($"  draw calls: {driver.Ui.DrawCalls}");
    }

    private static void Report(string what, int times, Action run)
    {
        for (var i = 0; i < 30; i++)
            run();
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var watch = System.Diagnostics.Stopwatch.StartNew();
        for (var i = 0; i < times; i++)
            run();
        Console.WriteLine($"{what,-60} {watch.Elapsed.TotalMilliseconds / times,8:0.000} ms {(GC.GetAllocatedBytesForCurrentThread() - bytes) / times,10:N0} bytes");
    }
}
