using System.Numerics;

namespace Game.Engine;

/// <summary>
/// What the player does: state for the running frame, and the frame's events in order (for text fields and widgets).
/// It needs no window: tests may <see cref="Feed"/> it by hand.
/// </summary>
public sealed class Input
{
    private const int Codes = 512;

    private readonly bool[] held = new bool[Codes];
    private readonly long[] downAt = new long[Codes];
    private readonly long[] upAt = new long[Codes];
    private readonly List<InputEvent> events = new(64);
    private readonly List<Touch> touches = new(8);
    private readonly List<long> endNextFrame = new(8);
    private long frame = 1;
    private long anyDownAt;

    /// <summary>Everything that happened since the last frame, oldest first.</summary>
    public IReadOnlyList<InputEvent> Events => events;
    public IReadOnlyList<Touch> Touches => touches;

    /// <summary>Pixels from the bottom left.</summary>
    public Vector2 MousePosition { get; private set; }
    /// <summary>Movement in this frame, up = positive; still reported while the cursor is locked.</summary>
    public Vector2 MouseDelta { get; private set; }
    /// <summary>Wheel steps in this frame, away from the player = positive.</summary>
    public float Wheel { get; private set; }

    public bool Down(Key key) => downAt[(int)key] == frame;
    public bool Up(Key key) => upAt[(int)key] == frame;
    /// <summary>Also true for a key that went down and up again within this frame.</summary>
    public bool Held(Key key) => held[(int)key] || Down(key);
    /// <summary>A key or mouse button went down in this frame.</summary>
    public bool AnyDown => anyDownAt == frame;

    public bool MouseDown(int button) => Down(Key.Mouse0 + button);
    public bool MouseUp(int button) => Up(Key.Mouse0 + button);
    public bool MouseHeld(int button) => Held(Key.Mouse0 + button);

    public bool Shift => Held(Key.LeftShift) || Held(Key.RightShift);
    public bool Control => Held(Key.LeftControl) || Held(Key.RightControl);
    public bool Alt => Held(Key.LeftAlt) || Held(Key.RightAlt);

    /// <summary>Ends the frame: forgets its events, and lets ended touches go.</summary>
    public void EndFrame()
    {
        frame++;
        events.Clear();
        MouseDelta = default;
        Wheel = 0;
        for (var i = touches.Count - 1; i >= 0; i--)
        {
            var touch = touches[i];
            if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled)
                touches.RemoveAt(i);
            else
                touches[i] = touch with { Phase = endNextFrame.Remove(touch.Finger) ? TouchPhase.Ended : TouchPhase.Stationary };
        }
    }

    public void Feed(in InputEvent e)
    {
        events.Add(e);
        switch (e.Kind)
        {
            case InputEventKind.KeyDown or InputEventKind.MouseDown:
                if (!e.Repeat)
                {
                    held[(int)e.Key] = true;
                    downAt[(int)e.Key] = frame;
                    anyDownAt = frame;
                }
                break;
            case InputEventKind.KeyUp or InputEventKind.MouseUp:
                held[(int)e.Key] = false;
                upAt[(int)e.Key] = frame;
                break;
            case InputEventKind.Wheel:
                Wheel += e.Delta.Y;
                break;
            case InputEventKind.MouseMove:
                MouseDelta += e.Delta;
                break;
            case InputEventKind.TouchDown:
                touches.Add(new(e.Finger, TouchPhase.Began, e.Position));
                break;
            case InputEventKind.TouchMove or InputEventKind.TouchUp:
                MoveTouch(e);
                break;
        }
        if (e.Kind is InputEventKind.MouseMove or InputEventKind.MouseDown or InputEventKind.MouseUp)
            MousePosition = e.Position;
    }

    private void MoveTouch(in InputEvent e)
    {
        for (var i = 0; i < touches.Count; i++)
        {
            if (touches[i].Finger != e.Finger)
                continue;
            var phase = e.Kind == InputEventKind.TouchUp ? TouchPhase.Ended : TouchPhase.Moved;
            if (touches[i].Phase == TouchPhase.Began)   // a short tap is seen as begun first, and ends a frame later
            {
                if (phase == TouchPhase.Ended)
                    endNextFrame.Add(e.Finger);
                phase = TouchPhase.Began;
            }
            touches[i] = new(e.Finger, phase, e.Position);
        }
    }
}
