using System.Diagnostics;
using System.Numerics;
using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>
/// Plays the real game as a person does: it looks for what is written on the screen, moves the mouse there, clicks and types.
/// What it cannot find or reach that way it fails on.
/// </summary>
internal sealed class Visitor : IDisposable
{
    private readonly GameProgram game;
    private readonly SyntheticInput hands;
    private readonly Stopwatch watch = Stopwatch.StartNew();
    private readonly string? pictures;
    private double last;

    /// <param name="pictures">Folder for pictures; none = it takes none.</param>
    public Visitor(int width, int height, string? pictures, params string[] options)
    {
        this.pictures = pictures;
        game = new GameProgram(GameOptions.Parse(["--server", "own", "--offscreen", $"{width}x{height}", .. options]));
        game.App.Clock.Advance(TimeSpan.FromDays(30).TotalSeconds);   // people leave the game running: no clock may lose its precision
        hands = new SyntheticInput(game.App.Window);
    }

    public GameBoot Boot => game.Boot;
    public GameUi Windows => (GameUi)Boot.Session.Scene.Ui!;
    public bool Ended => game.App.Quitting;

    public EntityDto Self => Boot.Session.Self!;
    public Vector2 Middle => new Vector2(Windows.Ui.Width, Windows.Ui.Height) / 2;

    /// <summary>Where somebody stands on the screen.</summary>
    public Vector2 PlaceOf(Guid entity)
    {
        var place = Windows.Parts.Camera!.Node.Get<Camera>()!.ToScreen(Windows.Parts.Entities!.Find(entity)!.Motion.Position);
        return new(place.X, place.Y);
    }

    public void Frame()
    {
        var now = watch.Elapsed.TotalSeconds;
        game.App.Step(now - last);
        last = now;
    }

    public void Wait(double seconds)
    {
        for (var end = watch.Elapsed.TotalSeconds + seconds; watch.Elapsed.TotalSeconds < end;)
            Frame();
    }

    public void Until(Func<bool> reached, string what, double seconds = 60)
    {
        for (var end = watch.Elapsed.TotalSeconds + seconds; !reached(); Frame())
            if (watch.Elapsed.TotalSeconds > end)
            {
                Picture("stuck");
                throw new TimeoutException($"Waited {seconds} s in vain: {what} (phase {Boot.Session.Phase}, \"{Boot.Session.StatusMessage}\"). {string.Join('|', Boot.Log.Lines.Select(line => line.Text).TakeLast(4))}");
            }
    }

    public void UntilInWorld() => Until(() => Boot.Session.InWorld && Boot.Session.Self != null, "the world");

    /// <summary>Waits for what another player asks, and as long as it lets clicks through to what was there before.</summary>
    public void UntilAsked(string question)
    {
        Until(() => Reads(question), question);
        Wait(0.5);
    }

    /// <summary>Waits until another player can be seen in the same world.</summary>
    public Friend Meet(string name)
    {
        var friend = new Friend();
        var arrival = friend.Come(Boot.Session.ServerUrl, name);
        Until(() => arrival.IsCompleted, $"the arrival of {name}");
        arrival.GetAwaiter().GetResult();
        Until(() => Boot.Session.Scene.Entities!.States.Values.Any(entity => entity.Name == name), $"the sight of {name}");
        return friend;
    }

    /// <summary>Clicks the button that begins with this text, after scrolling to it where needed.</summary>
    public void Click(string text, int button = 0)
    {
        Element? found = null;
        Until(() => (found = Find(element => element is Button && TextOf(element).StartsWith(text, StringComparison.Ordinal))) != null, $"a button \"{text}\"", 60);
        Click(found!, button);
    }

    /// <summary>Clicks the button with just this text in one window.</summary>
    public void ClickIn(string window, string text)
    {
        Element? found = null;
        Until(() => (found = Find(element => element is Button && TextOf(element) == text && IsIn(element, window))) != null, $"\"{text}\" in {window}");
        Click(found!);
    }

    public void Click(Element element, int button = 0) => Click(Show(element), button);

    public void Click(Vector2 at, int button = 0)
    {
        hands.MoveMouse(at);
        Frame();
        hands.MouseDown(button);
        Frame();
        hands.MouseUp(button);
        Frame();
    }

    public void Point(Vector2 at)
    {
        hands.MoveMouse(at);
        Frame();
    }

    /// <summary>At once, however slow the frames are.</summary>
    public void DoubleClick(Element element)
    {
        hands.MoveMouse(Show(element));
        Frame();
        for (var i = 0; i < 2; i++)
        {
            hands.MouseDown(0);
            hands.MouseUp(0);
        }
        Frame();
    }

    public void Drag(Vector2 from, Vector2 to, int button = 0)
    {
        hands.MoveMouse(from);
        Frame();
        hands.MouseDown(button);
        for (var step = 1; step <= 4; step++)
        {
            Frame();
            hands.MoveMouse(Vector2.Lerp(from, to, step / 4f));
        }
        Frame();
        hands.MouseUp(button);
        Frame();
    }

    /// <summary>Writes into the field with this hint, in place of what it holds.</summary>
    public void Write(string hint, string text)
    {
        var field = Find(element => element is TextField field && field.Placeholder.Text == hint) ?? throw new InvalidOperationException($"No field \"{hint}\" is to be seen.");
        Click(field);
        hands.KeyDown(Key.LeftControl);
        hands.Press(Key.A);
        Frame();
        hands.KeyUp(Key.LeftControl);
        Frame();
        Type(text);
    }

    public void Type(string text)
    {
        hands.Type(text);
        Frame();
    }

    /// <summary>Drags the slider with this title to a part of its length.</summary>
    public void SetSlider(string title, float part)
    {
        var label = Find(element => element is Label label && label.Text.StartsWith(title, StringComparison.Ordinal)) ?? throw new InvalidOperationException($"No slider \"{title}\" is to be seen.");
        var slider = label.Parent!.FindInChildren<Slider>()!;
        var rect = slider.Rect;
        Drag(Show(slider), Vector2.Transform(new(rect.X + rect.Width * part, rect.Center.Y), slider.ToScreen));
    }

    /// <summary>The first button, or that with the given label, in the row or panel whose text begins so.</summary>
    public Element ButtonBeside(string text, string label = "")
    {
        var place = Find(element => element is Label found && found.Text.StartsWith(text, StringComparison.Ordinal))?.Parent;
        return place == null ? throw new InvalidOperationException($"\"{text}\" is not to be seen.")
            : FindIn(place, element => element is Button && TextOf(element).StartsWith(label, StringComparison.Ordinal), last: false)
                ?? throw new InvalidOperationException($"There is no button \"{label}\" beside \"{text}\".");
    }

    public void Press(Key key)
    {
        hands.Press(key);
        Frame();
        Frame();
    }

    public void Hold(Key key, double seconds)
    {
        hands.KeyDown(key);
        Wait(seconds);
        hands.KeyUp(key);
        Frame();
    }

    public void Resize(int width, int height)
    {
        hands.Resize(width, height);
        Frame();
        Frame();
    }

    public void CloseProgram()
    {
        hands.Close();
        Frame();
    }

    /// <summary>The square of the bag that holds such an item.</summary>
    public BagCell CellOf(string defId)
    {
        Element? cell = null;
        Until(() => (cell = Find(element => element is BagCell cell && Boot.Bag.Find(cell.Id) is { Equipped: false } item && item.DefId == defId)) != null, $"{defId} in the bag");
        return (BagCell)cell!;
    }

    public ItemRow RowOf(string text) => (ItemRow)Find(element => element is ItemRow row && row.Text.Contains(text))!;

    /// <summary>Whether this text can be read somewhere on the screen.</summary>
    public bool Reads(string text) => Find(element => element is Label label && label.Text.Contains(text, StringComparison.Ordinal)) != null;

    public void Picture(string name, double settle = 0.4)
    {
        if (pictures == null)
            return;
        Wait(settle);
        game.App.Capture().Save(Path.Combine(pictures, name + ".png"));
    }

    /// <summary>The topmost visible element that fits.</summary>
    public Element? Find(Func<Element, bool> fits) => FindIn(Windows.Setup, fits) ?? FindIn(Windows.Main, fits);

    public void Dispose()
    {
        hands.Dispose();
        game.Dispose();
    }

    private static Element? FindIn(Element branch, Func<Element, bool> fits, bool last = true)
    {
        if (!branch.Visible)
            return null;
        for (var i = 0; i < branch.Children.Count; i++)
            if (FindIn(branch.Children[last ? branch.Children.Count - 1 - i : i], fits, last) is { } found)
                return found;
        return fits(branch) ? branch : null;
    }

    private static bool IsIn(Element? element, string window) => element != null && (element.Name == window || IsIn(element.Parent, window));

    public static string TextOf(Element element) => element.FindInChildren<Label>()?.Text ?? "";

    // Where the element can be clicked. Something else on top of it is what a player would frown at.
    private Vector2 Show(Element element)
    {
        if (element.FindInParents<ScrollView>() is { } scroll)
            for (var tries = 0; tries < 60; tries++)
            {
                var (view, middle) = (MiddleOf(scroll), MiddleOf(element));
                if (Math.Abs(middle.Y - view.Y) < scroll.Height * scroll.PixelsPerUnit / 2 - 10)
                    break;
                hands.MoveMouse(view);
                hands.Wheel(middle.Y < view.Y ? -2 : 2);
                Frame();
            }
        var at = MiddleOf(element);
        var top = Windows.Ui.HitAll(at);
        if (top.Count == 0 || !top[0].IsWithin(element))
            throw new InvalidOperationException($"{element.Name} \"{TextOf(element)}\" cannot be clicked at {at}: {(top.Count == 0 ? "nothing" : top[0].Name)} is there.");
        return at;
    }

    public static Vector2 MiddleOf(Element element) => Vector2.Transform(element.Rect.Center, element.ToScreen);
}
