/*
 * Times two loads on the interface, each with a driver and canvas of its own: many labels, first
 * unchanged and then partly changing, and a grid that is emptied and filled again. Both hand their
 * work to Report, which other benchmarks use too; it warms up, repeats the work a fixed number of
 * times and prints the average time and garbage of one run.
 */
using Game.Client;
using Game.Engine;

namespace Game.Bench;

/// <summary>The interface without the graphics card: frames of text and a grid rebuilt at once.</summary>
internal static class InterfaceBench
{
    public static void Run()
    {
        Labels();
        Grid();
    }

    private static void Labels()
    {
        var driver = new UiDriver();
        var canvas = UiKit.CreateCanvas(driver.Ui, "Labels");
        // Eight columns 150 apart and rows 30 apart: label 199 lands in column 7, row 24, at
        // (1050, -720). Each text has 25 characters, which makes the 5,000 in the title.
        for (var i = 0; i < 200; i++)
            canvas.Add(new Label($"{i:000} glyphs of a label, 25", 12)).Place(Anchor.TopLeft, new(i % 8 * 150, -(i / 8) * 30));
        Report("200 labels, 5,000 glyphs, a frame", 2000, () => driver.Frame());
        var number = 0;
        // Picked once, outside the measured work, so that the query adds no garbage to it.
        var changing = canvas.Children.Cast<Label>().Take(40).ToArray();
        Report("  of which 40 labels change their text", 500, () =>
        {
            // The number runs on from frame to frame. With 40 labels and 97 texts a label moves on
            // by 40 each time, the first one through texts 0, 40, 80, 23, so its text really
            // changes in each frame.
            foreach (var label in changing)
                label.Text = Texts[number++ % Texts.Length];
            driver.Frame();
        });
    }

    /// <summary>
    /// Made beforehand, so that building strings does not count in the measured runs.
    /// </summary>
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
        // The button comes first as parent of the rest; the boxes on it are told not to block
        // input.
        var cell = UiKit.TextButton(grid, "", () => { });
        UiKit.Box(cell, "Icon", UiKit.PanelLight, blocksInput: false).Stretch(4, 4, 4, 4);
        UiKit.Box(cell, "Rarity", UiKit.Accent, blocksInput: false).Stretch(2, 44, 2, 2);
        UiKit.Box(cell, "New", UiKit.Good, blocksInput: false).Place(Anchor.TopLeft, new(3, -3), new(6, 6));
        UiKit.Label(cell, Texts[i % Texts.Length], 10).Stretch(2, 2, 2, 2);
        UiKit.Label(cell, "+7", 11, align: TextAlign.TopRight).Stretch(2, 2, 3, 2);
        UiKit.Label(cell, "99", 11, align: TextAlign.BottomRight).Stretch(2, 2, 3, 2);
    }

    /// <summary>
    /// The work runs 30 more times than asked, and state it captures moves on during those runs
    /// too. The count must not be zero, as the bytes are divided by it.
    /// </summary>
    internal static void Report(string what, int times, Action run)
    {
        for (var i = 0; i < 30; i++)
            run();
        // Counts this thread alone; the whole-number division below shows less than one byte a run
        // as 0.
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var watch = System.Diagnostics.Stopwatch.StartNew();
        for (var i = 0; i < times; i++)
            run();
        Console.WriteLine($"{what,-60} {watch.Elapsed.TotalMilliseconds / times,8:0.000} ms {(GC.GetAllocatedBytesForCurrentThread() - bytes) / times,10:N0} bytes");
    }
}
