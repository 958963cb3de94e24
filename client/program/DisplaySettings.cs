/*
 * Holds the display and mouse settings, keeps them within their limits and applies them to the
 * window and renderer. Load reads the stored values once at the start; after that the setters
 * clamp or check a value, store it and apply it. The window's shape goes its own way: LastShape
 * and KeepShape read and write it without touching the window. With no app, values are still kept
 * and stored, but nothing is applied.
 */
using Game.Engine;

namespace Game.Client;

/// <summary>How this device shows the game and how its mouse turns the view. What changes a value also stores it, except where it says so.</summary>
internal sealed class DisplaySettings(IPreferences preferences, App? app = null)
{
    /// <summary>
    /// One is the full resolution of the window; the world is never drawn larger than that.
    /// </summary>
    public const float RenderScaleMin = 0.5f, RenderScaleMax = 1;
    public const float MouseScaleMin = 0.25f, MouseScaleMax = 3;
    public const int FpsDefault = 60;

    private const string RenderScalePref = "disp.renderScale", FpsPref = "disp.fps", VSyncPref = "disp.vsync";
    private const string TurnPref = "mouse.turn", InvertPref = "mouse.invertY", WheelPref = "mouse.wheel";
    private const string WidthPref = "disp.width", HeightPref = "disp.height", MaximisedPref = "disp.maximised", FullscreenPref = "disp.fullscreen";
    private const string ModeWidthPref = "disp.modeWidth", ModeHeightPref = "disp.modeHeight";
    private const int MinWidth = 1024;

    private float turnSpeed = 1, wheelSpeed = 1;
    private bool invertY;

    /// <summary>For the reset of the settings.</summary>
    public static IReadOnlyList<string> AllPrefs { get; } = [RenderScalePref, FpsPref, VSyncPref, TurnPref, InvertPref, WheelPref];

    /// <summary>Frames a second that can be chosen; 0 is no limit.</summary>
    public static IReadOnlyList<int> FpsSteps { get; } = [30, 60, 120, 0];

    public static bool IsWindows => OperatingSystem.IsWindows();

    /// <summary>The part of the window's resolution that the world is drawn in.</summary>
    public float RenderScale { get; private set; } = 1;
    public int FpsCap { get; private set; } = FpsDefault;
    public bool VSync { get; private set; }

    /// <summary>
    /// The field takes the clamped value and the same value is stored: 5 becomes 3, and 0 becomes
    /// 0.25.
    /// </summary>
    public float TurnSpeed { get => turnSpeed; set => preferences.SetFloat(TurnPref, turnSpeed = MouseScale(value)); }
    public float WheelSpeed { get => wheelSpeed; set => preferences.SetFloat(WheelPref, wheelSpeed = MouseScale(value)); }

    public bool InvertY
    {
        get => invertY;
        set
        {
            invertY = value;
            preferences.SetInt(InvertPref, value ? 1 : 0);
        }
    }

    public string FpsLabel => FpsCap < 1 ? "unlimited" : $"{FpsCap} FPS";
    public string ResolutionLabel => app == null ? "" : $"{app.Window.Width}×{app.Window.Height}";
    public bool Fullscreen => app?.Window.Fullscreen ?? false;

    /// <summary>How the window was left; null before the first time.</summary>
    public static WindowShape? LastShape(IPreferences preferences)
    {
        // Static, so the shape can be read before there are settings or a window.
        var (width, height) = (preferences.GetInt(WidthPref), preferences.GetInt(HeightPref));
        var mode = (Width: preferences.GetInt(ModeWidthPref), Height: preferences.GetInt(ModeHeightPref));
        // A width or height below 1 means no usable shape was stored. The monitor mode is judged
        // alike but separately, so a shape can come back without one.
        return width < 1 || height < 1 ? null : new(width, height)
        {
            Maximised = preferences.GetInt(MaximisedPref) == 1,
            Fullscreen = preferences.GetInt(FullscreenPref) == 1,
            MonitorMode = mode.Width < 1 || mode.Height < 1 ? null : mode,
        };
    }

    public void KeepShape(WindowShape shape)
    {
        preferences.SetInt(WidthPref, shape.Width);
        preferences.SetInt(HeightPref, shape.Height);
        preferences.SetInt(MaximisedPref, shape.Maximised ? 1 : 0);
        preferences.SetInt(FullscreenPref, shape.Fullscreen ? 1 : 0);
        // Zero stands for no monitor mode, which LastShape turns back into null. Writing it also
        // wipes the mode of an earlier fullscreen shape.
        preferences.SetInt(ModeWidthPref, shape.MonitorMode?.Width ?? 0);
        preferences.SetInt(ModeHeightPref, shape.MonitorMode?.Height ?? 0);
    }

    /// <summary>
    /// Stores nothing: it sets the fields and not the properties, whose setters would write each
    /// value back. A stored value outside the limits is corrected in memory only.
    /// </summary>
    public void Load()
    {
        ApplyRenderScale(preferences.GetFloat(RenderScalePref, 1));
        FpsCap = Step(preferences.GetInt(FpsPref, FpsDefault));
        VSync = IsWindows && preferences.GetInt(VSyncPref) == 1;
        // Has to follow the two lines above, since it applies both the cap and the vsync.
        ApplyFrameRate();
        turnSpeed = MouseScale(preferences.GetFloat(TurnPref, 1));
        invertY = preferences.GetInt(InvertPref) == 1;
        wheelSpeed = MouseScale(preferences.GetFloat(WheelPref, 1));
    }

    public void SetRenderScale(float value)
    {
        ApplyRenderScale(value);
        // Stores the property and not the argument, so the clamped value is what is kept.
        preferences.SetFloat(RenderScalePref, RenderScale);
    }

    public void SetFpsCap(int fps)
    {
        FpsCap = Step(fps);
        preferences.SetInt(FpsPref, FpsCap);
        ApplyFrameRate();
    }

    /// <summary>Only Windows leaves that to the game; elsewhere the system decides.</summary>
    public void SetVSync(bool on)
    {
        // Elsewhere than on Windows it stays false and 0 is stored, whatever was asked.
        VSync = on && IsWindows;
        preferences.SetInt(VSyncPref, VSync ? 1 : 0);
        ApplyFrameRate();
    }

    public void ToggleFullscreen()
    {
        // Changes the window only; the new state is stored when KeepShape is given the shape.
        if (app != null)
            app.Window.Fullscreen = !app.Window.Fullscreen;
    }

    /// <summary>The sizes that are worth playing in, smallest first.</summary>
    public IReadOnlyList<(int Width, int Height)> Resolutions()
    {
        if (app == null)
            return [];
        // Tuples sort by width first and then by height. Duplicates are dropped so that stepping
        // through the list does not stall on the same size.
        var sizes = app.Window.Resolutions.Where(size => size.Width >= MinWidth).Distinct().Order().ToArray();
        // When no size is wide enough the current one is offered, so with an app the list is never
        // empty and NextResolution can divide by its count.
        return sizes.Length > 0 ? sizes : [(app.Window.Width, app.Window.Height)];
    }

    public void NextResolution()
    {
        if (app == null)
            return;
        var sizes = Resolutions();
        // With three sizes and the second in use, (1 + 1) % 3 picks the third, and the third leads
        // back to the first. A window of some other size gives -1 and so goes to the smallest.
        var next = sizes[(sizes.ToList().LastIndexOf((app.Window.Width, app.Window.Height)) + 1) % sizes.Count];
        app.Window.SetResolution(next.Width, next.Height, Fullscreen);
    }

    /// <summary>
    /// A number that is not among the steps becomes the default: 75 gives 60, while 0 is a step and
    /// stays.
    /// </summary>
    private static int Step(int fps) => FpsSteps.Contains(fps) ? fps : FpsDefault;

    private static float MouseScale(float value) => Math.Clamp(value, MouseScaleMin, MouseScaleMax);

    private void ApplyRenderScale(float value)
    {
        RenderScale = Math.Clamp(value, RenderScaleMin, RenderScaleMax);
        if (app != null)
            app.Renderer.RenderScale = RenderScale;
    }

    /// <summary>
    /// Called after each change of the cap or the vsync. On other systems the window's vsync is
    /// left untouched.
    /// </summary>
    private void ApplyFrameRate()
    {
        if (app == null)
            return;
        if (IsWindows)
            app.Window.Vsync = VSync;
        app.TargetFps = FpsCap;
    }
}
