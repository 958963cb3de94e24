/*
 * Runs a whole offscreen App and checks input, closing, awaited work and resizing as a game would
 * meet them. SyntheticInput queues events on the app's window, and app.Step or app.Run then
 * handles them in frames. Watch puts a component into the scene that reads a value during its
 * Update, so a test sees what game code sees in that frame. Last holds the value of the latest
 * frame alone.
 */
using System.Numerics;

// The engine belongs to one thread, window and text measuring included.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Game.Engine.Tests;

public sealed class AppTests : IDisposable
{
    private readonly App app = new(new Launch { Title = "Test", Width = 320, Height = 200, Offscreen = true });
    private readonly SyntheticInput player;

    public AppTests() => player = new SyntheticInput(app.Window);

    public void Dispose()
    {
        // The player works on the app's window, so it goes before the app that owns it.
        player.Dispose();
        app.Dispose();
    }

    [Fact]
    public void InputArrivesInOrderAndForOneFrame()
    {
        var seen = Watch(() => (app.Input.Down(Key.Alpha1), app.Input.Held(Key.Alpha1), app.Input.Shift, app.Input.MousePosition, app.Input.MouseDown(1), app.Input.Wheel,
            Text: string.Concat(app.Input.Events.Where(e => e.Kind == InputEventKind.Text).Select(e => char.ConvertFromUtf32(e.Character)))));
        player.KeyDown(Key.LeftShift);
        player.KeyDown(Key.Alpha1);
        // The text takes two, three and four bytes per character in UTF-8, and the last one is a
        // surrogate pair in .NET, so a character cut apart on the way would show.
        player.Type("é€😀");
        player.Click(new(33, 44), 1);
        player.Wheel(2);
        app.Step(0.1);
        Assert.Equal((true, true, true, new Vector2(33, 44), true, 2f, "é€😀"), seen.Last);
        player.KeyUp(Key.LeftShift);
        app.Step(0.1);
        // Alpha1 was not released, so it stays held, and the pointer stays where it was. Down, the
        // click, the wheel and the text last for one frame.
        Assert.Equal((false, true, false, new Vector2(33, 44), false, 0f, ""), seen.Last);
    }

    [Fact]
    public void AShortTapIsSeenToBeginAndToEnd()
    {
        var seen = Watch(() => app.Input.Touches.Count == 0 ? (TouchPhase?)null : app.Input.Touches[0].Phase);
        player.Touch(7, TouchPhase.Began, new(10, 10));
        player.Touch(7, TouchPhase.Ended, new(10, 10));
        // Both touch events wait before this step, yet the end is held back for the next frame.
        // Otherwise game code would never see the touch begin.
        app.Step(0.1);
        Assert.Equal(TouchPhase.Began, seen.Last);
        app.Step(0.1);
        Assert.Equal(TouchPhase.Ended, seen.Last);
        app.Step(0.1);
        Assert.Null(seen.Last);
    }

    [Fact]
    public void TheWindowClosesOnlyWhenNobodyRefuses()
    {
        var refuse = true;
        app.QuitRequests.Add(() => !refuse);
        var frames = 0;
        app.Scene.Add("Counter").Add(new Watcher(() =>
        {
            if (++frames == 3)
                refuse = false;
            player.Press(Key.Escape);
            player.Close();
            Assert.True(frames < 10);
        }));
        app.Run();
        // The refusal ends inside frame 3, so the loop must outlive three refused closes and then
        // stop within a frame or two.
        Assert.InRange(frames, 4, 5);
    }

    [Fact]
    public void WorkAfterAnAwaitGoesOnInALaterFrame()
    {
        var thread = Environment.CurrentManagedThreadId;
        var after = 0;
        async void Work()
        {
            await Task.Run(() => { });
            after = Environment.CurrentManagedThreadId;
        }
        Work();
        var patience = DateTime.UtcNow.AddSeconds(60);
        // The awaited task ends on a pool thread, and its continuation runs when a step picks it
        // up. If that never happens, the deadline ends the loop with after still 0, and the
        // assertion fails.
        while (after == 0 && DateTime.UtcNow < patience)
            app.Step(0.01);
        Assert.Equal(thread, after);
    }

    [Fact]
    public void TheWindowFollowsItsNewSize()
    {
        app.Step(0.1);
        player.Resize(400, 300);
        app.Step(0.1);
        app.Step(0.1);
        Assert.Equal((400, 300), (app.Window.Width, app.Window.Height));
        var picture = app.Capture();
        Assert.Equal((400, 300), (picture.Width, picture.Height));
        // Row 299 and column 399 both lie outside the old 320 × 200, so the two corners compared
        // are in the area gained.
        Assert.Equal(picture[0, 299], picture[399, 0]);   // drawn to its last corner
    }

    private Watcher<T> Watch<T>(Func<T> look) => app.Scene.Add("Watcher").Add(new Watcher<T>(look));

    private sealed class Watcher(Action update) : Component
    {
        protected internal override void Update() => update();
    }

    private sealed class Watcher<T>(Func<T> look) : Component
    {
        public T? Last { get; private set; }
        protected internal override void Update() => Last = look();
    }
}
