/*
 * Builds SDL events and pushes them onto SDL's own queue, where they wait until events are polled.
 * Positions come in as pixels from the bottom left and are converted to what SDL uses for each
 * kind of event. The last mouse position is remembered, because button events carry it and
 * movement is measured from it.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using SDL;
using static SDL.SDL3;

namespace Game.Engine;

/// <summary>Made-up input for tests. It takes the same way as a player's: it arrives with the next frame.</summary>
public sealed unsafe class SyntheticInput(Window window) : IDisposable
{
    /// <summary>
    /// Unmanaged copies of typed texts, owned here until Dispose.
    /// </summary>
    private readonly List<nint> texts = [];
    private Vector2 mouse;

    public void KeyDown(Key key) => PushKey(key, true);
    public void KeyUp(Key key) => PushKey(key, false);

    public void Press(Key key)
    {
        KeyDown(key);
        KeyUp(key);
    }

    public void Type(string text)
    {
        // The event carries only a pointer, so the zero-ended UTF-8 copy must outlive this call.
        // The whole text travels as one event.
        var bytes = Encoding.UTF8.GetBytes(text + '\0');
        var copy = Marshal.AllocHGlobal(bytes.Length);
        Marshal.Copy(bytes, 0, copy, bytes.Length);
        texts.Add(copy);
        Push(SDL_EventType.SDL_EVENT_TEXT_INPUT, (ref SDL_Event e) => e.text.text = (byte*)copy);
    }

    /// <summary>Pixels from the bottom left, as everywhere.</summary>
    public void MoveMouse(Vector2 to)
    {
        // SDL counts window units from the top left: at height 720 and density 2, (100, 620)
        // becomes (50, 50). Upward movement is therefore negative in yrel.
        var (from, density) = (mouse, window.Density);
        mouse = to;
        Push(SDL_EventType.SDL_EVENT_MOUSE_MOTION, (ref SDL_Event e) =>
        {
            (e.motion.x, e.motion.y) = (to.X / density, (window.Height - to.Y) / density);
            (e.motion.xrel, e.motion.yrel) = ((to.X - from.X) / density, (from.Y - to.Y) / density);
        });
    }

    public void MouseDown(int button = 0) => PushButton(button, true);
    public void MouseUp(int button = 0) => PushButton(button, false);

    public void Click(Vector2 at, int button = 0)
    {
        // The move comes first because the button events take their position from it.
        MoveMouse(at);
        MouseDown(button);
        MouseUp(button);
    }

    public void Wheel(float steps) => Push(SDL_EventType.SDL_EVENT_MOUSE_WHEEL, (ref SDL_Event e) => e.wheel.y = steps);

    public void Touch(long finger, TouchPhase phase, Vector2 at) => Push(
        phase switch
        {
            TouchPhase.Began => SDL_EventType.SDL_EVENT_FINGER_DOWN,
            TouchPhase.Ended => SDL_EventType.SDL_EVENT_FINGER_UP,
            TouchPhase.Cancelled => SDL_EventType.SDL_EVENT_FINGER_CANCELED,
            _ => SDL_EventType.SDL_EVENT_FINGER_MOTION,
        },
        (ref SDL_Event e) =>
        {
            // Finger positions are fractions of the window, with y downwards: (320, 180) in
            // 1280x720 becomes (0.25, 0.75).
            e.tfinger.fingerID = (SDL_FingerID)finger;
            (e.tfinger.x, e.tfinger.y) = (at.X / window.Width, 1 - at.Y / window.Height);
        });

    /// <summary>
    /// Acts on the window itself instead of pushing an event, and SDL takes this size in window
    /// units, not pixels.
    /// </summary>
    public void Resize(int width, int height) => SDL_SetWindowSize(window.Handle, width, height);

    public void Close() => Push(SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED, (ref SDL_Event _) => { });

    public void Dispose()
    {
        // Call this only after the pushed text events have been handled, since they point into
        // this memory.
        texts.ForEach(Marshal.FreeHGlobal);
        texts.Clear();
    }

    private delegate void Fill(ref SDL_Event e);

    /// <summary>
    /// The filler runs before Push returns, and SDL copies the event, so a local variable is
    /// enough.
    /// </summary>
    private static void Push(SDL_EventType type, Fill fill)
    {
        SDL_Event e = default;
        e.type = (uint)type;
        fill(ref e);
        SDL_PushEvent(&e);
    }

    private static void PushKey(Key key, bool down) => Push(
        down ? SDL_EventType.SDL_EVENT_KEY_DOWN : SDL_EventType.SDL_EVENT_KEY_UP,
        (ref SDL_Event e) =>
        {
            // Only the place is set and the keycode stays 0. A key without a place throws here,
            // before anything is pushed.
            e.key.scancode = KeyMap.PlaceOf(key);
            e.key.down = down;
        });

    private void PushButton(int button, bool down)
    {
        var density = window.Density;
        Push(down ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, (ref SDL_Event e) =>
        {
            // The reverse of KeyMap.Button: 1 (right) becomes SDL's 3, and 3 becomes 4.
            e.button.button = button switch { 0 => 1, 1 => 3, 2 => 2, _ => (byte)(button + 1) };
            e.button.down = down;
            (e.button.x, e.button.y) = (mouse.X / density, (window.Height - mouse.Y) / density);
        });
    }
}
