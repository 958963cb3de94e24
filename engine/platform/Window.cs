using System.Numerics;
using System.Text;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Game.Engine;

/// <summary>The program's window with its GL 3.3 context. All sizes and positions are real pixels, from the bottom left.</summary>
public sealed unsafe class Window : IDisposable
{
    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private readonly Input input;
    private bool cursorLocked;
    private bool vsync;
    private bool textInput;
    private readonly PixelSurface? surface;   // offscreen only
    private WindowShape shape;

    /// <exception cref="PlatformNotSupportedException">There is no screen, or no driver for it. The text is for the player.</exception>
    public Window(Launch launch, Input input)
    {
        this.input = input;
        Offscreen = launch.Offscreen;
        if (Offscreen)
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        SDL_SetAppMetadata(launch.Title, null, launch.Title);   // what task bars and volume controls call it
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);   // else each tap also arrives as a click
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw Refusal("There is no screen on which a window could open.");
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, 1);   // core
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, 2);          // forward compatible: macOS gives no core context otherwise
        shape = Offscreen ? new(launch.Width, launch.Height) : FitToScreen(launch);
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (shape.Maximised)
            flags |= SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;
        if (shape.Fullscreen)
            flags |= SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
        window = SDL_CreateWindow(launch.Title, shape.Width, shape.Height, flags);
        context = window == null ? null : SDL_GL_CreateContext(window);
        if (context == null)
        {
            var refusal = Refusal("The driver of the graphics card offers no OpenGL 3.3; a newer one may help.");
            SDL_DestroyWindow(window);
            throw refusal;
        }
        Gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        // The hidden window's own surface keeps its first size for ever.
        surface = Offscreen ? new(Gl) : null;
        Vsync = !Offscreen;
        if (shape is { Fullscreen: true, MonitorMode: { } mode })
            SetResolution(mode.Width, mode.Height, fullscreen: true);
        ReadSize();
    }

    public GL Gl { get; }
    public bool Offscreen { get; }

    /// <summary>The framebuffer that a player would see.</summary>
    public uint Output => surface?.Output ?? 0;
    public int Width { get; private set; }
    public int Height { get; private set; }
    public bool Focused => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) != 0;
    public bool Minimised => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0;

    /// <summary>The player asked to close the window. Nothing closes by itself.</summary>
    public event Action? CloseRequested;

    public bool Vsync
    {
        get => vsync;
        set => vsync = SDL_GL_SetSwapInterval(value ? 1 : 0) && value;
    }

    /// <summary>Borderless over the whole monitor, unless <see cref="SetResolution"/> chose another mode.</summary>
    public bool Fullscreen
    {
        get => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        set
        {
            KeepShape();
            SDL_SetWindowFullscreen(window, value);
        }
    }

    /// <summary>For the next start.</summary>
    public WindowShape Shape
    {
        get
        {
            KeepShape();
            return shape;
        }
    }

    /// <summary>The sizes that this window's monitor can show, each once, largest first.</summary>
    public IReadOnlyList<(int Width, int Height)> Resolutions
    {
        get
        {
            var sizes = new List<(int, int)>();
            using var modes = SDL_GetFullscreenDisplayModes(SDL_GetDisplayForWindow(window));
            for (var i = 0; i < (modes?.Count ?? 0); i++)
            {
                var size = (modes![i].w, modes[i].h);
                if (!sizes.Contains(size))
                    sizes.Add(size);
            }
            return sizes;
        }
    }

    /// <summary>Sizes the window, or in full screen changes the monitor's mode. <see cref="Width"/> follows a frame later.</summary>
    public void SetResolution(int width, int height, bool fullscreen)
    {
        SDL_DisplayMode mode;
        if (fullscreen && SDL_GetClosestFullscreenDisplayMode(SDL_GetDisplayForWindow(window), width, height, 0, true, &mode))
            SDL_SetWindowFullscreenMode(window, &mode);
        Fullscreen = fullscreen;
        if (!fullscreen)
            SDL_SetWindowSize(window, (int)(width / Density), (int)(height / Density));
    }

    /// <summary>Hides the cursor and keeps it in place; movement still arrives as <see cref="Input.MouseDelta"/>.</summary>
    public bool CursorLocked
    {
        get => cursorLocked;
        set
        {
            if (cursorLocked == value)
                return;
            cursorLocked = value;
            SDL_SetWindowRelativeMouseMode(window, value);
        }
    }

    public void MoveCursor(Vector2 position) => SDL_WarpMouseInWindow(window, position.X / Density, (Height - position.Y) / Density);

    /// <summary>On while a text field is edited: only then are typed characters reported (and input methods may open).</summary>
    public bool TextInput
    {
        get => textInput;
        set
        {
            if (textInput == value)
                return;
            textInput = value;
            if (value)
                SDL_StartTextInput(window);
            else
                SDL_StopTextInput(window);
        }
    }

    /// <summary>A keyboard on the screen itself covers its lower part.</summary>
    public bool ScreenKeyboardShown => textInput && SDL_ScreenKeyboardShown(window);

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    internal SDL_Window* Handle => window;
    internal float Density => SDL_GetWindowPixelDensity(window) is > 0 and var density ? density : 1;

    /// <summary>Reads what happened since the last call into <see cref="Input"/>.</summary>
    public void PollEvents()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
            Take(e);
        ReadSize();
    }

    public void Swap()
    {
        SDL_GL_SwapWindow(window);
        // Where no screen takes the pictures, thousands would queue up before the first is drawn.
        if (Offscreen)
            Gl.Finish();
    }

    /// <summary>The pixels drawn since the last swap.</summary>
    public Picture Capture()
    {
        var pixels = new byte[Width * Height * 4];
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, Output);
        Gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* data = pixels)
            Gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, data);
        var stride = Width * 4;
        var row = new byte[stride];
        for (int top = 0, bottom = Height - 1; top < bottom; top++, bottom--)
        {
            System.Buffer.BlockCopy(pixels, top * stride, row, 0, stride);
            System.Buffer.BlockCopy(pixels, bottom * stride, pixels, top * stride, stride);
            System.Buffer.BlockCopy(row, 0, pixels, bottom * stride, stride);
        }
        for (var i = 3; i < pixels.Length; i += 4)
            pixels[i] = 255;
        return new Picture(Width, Height, pixels);
    }

    /// <summary>What the system shows beside the title. Windows takes the program's own icon, which is drawn for small sizes too.</summary>
    public void SetIcon(Picture picture)
    {
        if (OperatingSystem.IsWindows())
            return;
        fixed (byte* pixels = picture.Pixels)
        {
            var icon = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PIXELFORMAT_RGBA32, (nint)pixels, picture.Width * 4);
            SDL_SetWindowIcon(window, icon);
            SDL_DestroySurface(icon);
        }
    }

    /// <summary>Tells the player something in a box of the system, and waits until it was read. It needs no open window.</summary>
    public static void ShowMessage(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);

    public void Dispose()
    {
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private static PlatformNotSupportedException Refusal(string text)
    {
        Log.Info($"No window: {SDL_GetError()}");
        return new(text);
    }

    private static WindowShape FitToScreen(Launch launch)
    {
        var display = SDL_GetPrimaryDisplay();
        SDL_Rect room;
        var first = new WindowShape(launch.Width, launch.Height);
        if (!SDL_GetDisplayUsableBounds(display, &room))
            return launch.Shape ?? first;
        return launch.Shape?.Within(room.w, room.h) ?? first.AtFirst(SDL_GetDisplayContentScale(display), room.w, room.h);
    }

    // A window that covers the screen does not tell the size it goes back to.
    private void KeepShape()
    {
        if (Minimised)
            return;
        var mode = SDL_GetWindowFullscreenMode(window);
        shape = shape with
        {
            Maximised = (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0,
            Fullscreen = Fullscreen,
            MonitorMode = mode == null ? null : (mode->w, mode->h),
        };
        int width, height;
        if (shape is { Maximised: false, Fullscreen: false } && SDL_GetWindowSize(window, &width, &height))
            shape = shape with { Width = width, Height = height };
    }

    private void ReadSize()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        (Width, Height) = (Math.Max(1, width), Math.Max(1, height));
        surface?.Resize((uint)Width, (uint)Height);
    }

    private Vector2 Place(float x, float y) => new(x * Density, Height - y * Density);

    private void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                // What is asked now must be seen; and while it is minimised, a window does not tell its shape.
                if (Minimised)
                {
                    SDL_RestoreWindow(window);
                    SDL_SyncWindow(window);
                }
                CloseRequested?.Invoke();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                if (KeyMap.From(e.key.scancode, e.key.key) is not Key.None and var key)
                    input.Feed(new(e.key.down ? InputEventKind.KeyDown : InputEventKind.KeyUp) { Key = key, Repeat = e.key.repeat });
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                foreach (var rune in (e.text.GetText() ?? "").EnumerateRunes())
                {
                    if (!Rune.IsControl(rune))
                        input.Feed(new(InputEventKind.Text) { Character = rune.Value });
                }
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.Feed(new(InputEventKind.MouseMove)
                {
                    // A locked cursor stays where it was.
                    Position = cursorLocked ? input.MousePosition : Place(e.motion.x, e.motion.y),
                    Delta = new Vector2(e.motion.xrel, -e.motion.yrel) * Density,
                });
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                if (KeyMap.Button(e.button.button) is not Key.None and var button)
                    input.Feed(new(e.button.down ? InputEventKind.MouseDown : InputEventKind.MouseUp)
                    {
                        Key = button,
                        Position = cursorLocked ? input.MousePosition : Place(e.button.x, e.button.y),
                    });
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                var turn = e.wheel.direction == SDL_MouseWheelDirection.SDL_MOUSEWHEEL_FLIPPED ? -1 : 1;
                input.Feed(new(InputEventKind.Wheel) { Delta = new Vector2(e.wheel.x, e.wheel.y) * turn, Position = input.MousePosition });
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION or SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                input.Feed(new(e.Type switch
                {
                    SDL_EventType.SDL_EVENT_FINGER_DOWN => InputEventKind.TouchDown,
                    SDL_EventType.SDL_EVENT_FINGER_MOTION => InputEventKind.TouchMove,
                    _ => InputEventKind.TouchUp,
                })
                {
                    Finger = (long)e.tfinger.fingerID,
                    Position = new(e.tfinger.x * Width, (1 - e.tfinger.y) * Height),
                });
                break;
        }
    }
}
