using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>Place, size and lock of a window that the player may change, remembered across restarts.</summary>
internal sealed class WindowGeometry
{
    private const double SettleSeconds = 0.4;
    private static readonly Vector2 NoLimit = new(4000, 4000);

    private readonly IPreferences preferences;
    private readonly string key;
    private readonly Button grip;
    private Vector2 lastPosition, lastSize;
    private double saveAt = -1;
    private bool shown;

    /// <summary>An empty key forgets the geometry at the next start.</summary>
    public WindowGeometry(IPreferences preferences, Element panel, string key, Vector2 minSize)
    {
        this.preferences = preferences;
        this.key = key;
        Panel = panel;
        MinSize = minSize;

        grip = UiKit.TextButton(panel.Children[0], "//", size: 15).Place(Anchor.BottomRight, new(-4, 4), new(44, 44));
        grip.On(PointerKind.Drag, e => Resize(e.Delta / panel.PixelsPerUnit));
        if (UiKit.TitleBarIcon(panel, 0, UiKit.Icon.Unlock, ToggleLock) is { } lockButton)
            LockChanged += () => UiKit.SetIcon(lockButton, Locked ? UiKit.Icon.Lock : UiKit.Icon.Unlock);
        panel.Updated += Watch;
        if (panel.VisibleInTree)   // built while it opens: in its place from the first frame
            Watch();
    }

    public Element Panel { get; }
    public Vector2 MinSize { get; }
    public bool Locked { get; private set; }
    public event Action? LockChanged;

    public void ToggleLock()
    {
        Locked = !Locked;
        Apply();
        Save();
        LockChanged?.Invoke();
    }

    /// <summary>Moves the lower right corner (x right, y up); the upper left one stays.</summary>
    public void Resize(Vector2 delta)
    {
        if (Locked)
            return;
        // A window that was shrunk to the screen is from now on as large as it looks.
        if (Panel.Scale.X < 1)
        {
            Panel.SizeDelta += Panel.Size * (Panel.Scale - Vector2.One);
            Panel.Scale = Vector2.One;
        }
        var before = Panel.Size;
        var size = Limited(new(before.X + delta.X, before.Y - delta.Y));
        Panel.SizeDelta += size - before;
        Panel.Position += new Vector2((size.X - before.X) * Panel.Pivot.X, -(size.Y - before.Y) * (1 - Panel.Pivot.Y));
    }

    public void Restore()
    {
        if (key.Length == 0)
            return;
        if (preferences.GetFloat(K("x"), float.NaN) is var x && !float.IsNaN(x))
            Panel.Position = new(x, preferences.GetFloat(K("y")));
        if (preferences.GetFloat(K("w"), float.NaN) is var width && !float.IsNaN(width))
            Panel.SizeDelta += Limited(new(width, preferences.GetFloat(K("h")))) - Panel.Size;
        Locked = preferences.GetInt(K("lock")) == 1;
        Apply();
        LockChanged?.Invoke();
    }

    public void Save()
    {
        if (key.Length == 0)
            return;
        preferences.SetFloat(K("x"), Panel.Position.X);
        preferences.SetFloat(K("y"), Panel.Position.Y);
        preferences.SetFloat(K("w"), Panel.Size.X);
        preferences.SetFloat(K("h"), Panel.Size.Y);
        preferences.SetInt(K("lock"), Locked ? 1 : 0);
        preferences.Save();
    }

    private string K(string suffix) => $"win.{key}.{suffix}";

    private void Apply()
    {
        if (UiKit.TitleBar(Panel) is { } bar)
            bar.Mover.Locked = Locked;
        grip.Alpha = Locked ? 0.25f : 1;
    }

    private Vector2 Limited(Vector2 size) => Vector2.Min(Vector2.Max(size, MinSize), Vector2.Max(MinSize, Panel.Parent?.Size ?? NoLimit));

    private void Watch()
    {
        if (!shown)
        {
            shown = true;
            Restore();
            (lastPosition, lastSize) = (Panel.Position, Panel.Size);
            // The window may be closed before its new place has settled.
            Panel.Parent!.Updated += SaveWhenSettled;
            return;
        }
        // A place stored on a larger screen may lie wholly outside this one.
        DragMove.Clamp(Panel, keptInside: 0.5f);
        if (Panel.Position != lastPosition || Panel.Size != lastSize)
        {
            (lastPosition, lastSize) = (Panel.Position, Panel.Size);
            saveAt = Panel.Ui!.Time + SettleSeconds;
        }
    }

    private void SaveWhenSettled()
    {
        if (saveAt < 0 || Panel.Ui is not { } ui || ui.Time < saveAt)
            return;
        saveAt = -1;
        Save();
    }
}
