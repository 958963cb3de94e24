using System.Numerics;
using System.Runtime.ExceptionServices;

namespace Game.Engine;

/// <summary>
/// Plays the part of the player for an interface without a window: made-up input goes the way of real input, and time
/// passes frame by frame. For tests and benchmarks.
/// </summary>
public sealed class UiDriver
{
    private readonly Input input = new();
    private readonly Clock clock;

    /// <param name="clock">That of a scene which is tested with the interface; each of them lets time pass on it.</param>
    public UiDriver(int width = 1280, int height = 800, Clock? clock = null)
    {
        this.clock = clock ?? new();
        Ui = new Ui(input, this.clock) { Failed = static exception => ExceptionDispatchInfo.Throw(exception) };   // a test wants to know
        Ui.Resize(width, height);
    }

    public Ui Ui { get; }
    public Vector2 Mouse { get; private set; }

    /// <summary>One frame: input, updates, layout, everything but the drawing.</summary>
    public void Frame(double seconds = 1 / 60.0)
    {
        clock.Advance(seconds);
        Ui.HandleInput();
        Ui.Update();
        input.EndFrame();
    }

    public void Wait(double seconds)
    {
        for (; seconds > 0; seconds -= 0.05)
            Frame(Math.Min(seconds, 0.05));
    }

    /// <summary>The middle of an element on the screen.</summary>
    public static Vector2 CenterOf(Element element) => Vector2.Transform(element.Rect.Center, element.ToScreen);

    public void MoveTo(Element element) => MoveTo(CenterOf(element));

    public void MoveTo(Vector2 point)
    {
        input.Feed(new(InputEventKind.MouseMove) { Position = point, Delta = point - Mouse });
        Mouse = point;
        Frame();
    }

    public void Down(int button = 0) => Feed(InputEventKind.MouseDown, button);
    public void Up(int button = 0) => Feed(InputEventKind.MouseUp, button);

    public void Click(Element element, int button = 0) => Click(CenterOf(element), button);

    public void Click(Vector2 point, int button = 0)
    {
        MoveTo(point);
        Down(button);
        Up(button);
    }

    /// <summary>Presses on an element, moves in steps and lets go.</summary>
    public void Drag(Element element, Vector2 by, int button = 0)
    {
        var from = CenterOf(element);
        MoveTo(from);
        Down(button);
        for (var step = 1; step <= 4; step++)
            MoveTo(from + by * step / 4);
        Up(button);
    }

    public void Wheel(Element element, float steps)
    {
        MoveTo(element);
        input.Feed(new(InputEventKind.Wheel) { Delta = new(0, steps), Position = Mouse });
        Frame();
    }

    public void Type(string text)
    {
        foreach (var rune in text.EnumerateRunes())
            input.Feed(new(InputEventKind.Text) { Character = rune.Value });
        Frame();
    }

    public void Press(Key key, bool control = false, bool shift = false)
    {
        if (control)
            input.Feed(new(InputEventKind.KeyDown) { Key = Key.LeftControl });
        if (shift)
            input.Feed(new(InputEventKind.KeyDown) { Key = Key.LeftShift });
        input.Feed(new(InputEventKind.KeyDown) { Key = key });
        input.Feed(new(InputEventKind.KeyUp) { Key = key });
        Frame();
        if (control)
            input.Feed(new(InputEventKind.KeyUp) { Key = Key.LeftControl });
        if (shift)
            input.Feed(new(InputEventKind.KeyUp) { Key = Key.LeftShift });
        Frame();
    }

    public void Touch(InputEventKind kind, Vector2 point, long finger = 1)
    {
        input.Feed(new(kind) { Position = point, Finger = finger });
        Frame();
    }

    private void Feed(InputEventKind kind, int button)
    {
        input.Feed(new(kind) { Key = Key.Mouse0 + button, Position = Mouse });
        Frame();
    }
}
