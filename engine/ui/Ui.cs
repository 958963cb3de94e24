using System.Numerics;
using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>
/// The interface on the screen: its canvases, the pointer, the edited field. The frame loop calls it twice a frame;
/// without a graphics card <see cref="Update"/> does everything but the drawing.
/// </summary>
public sealed class Ui(Input input, Clock clock, Window? window = null) : IUserInterface
{
    private readonly List<Canvas> canvases = [];
    private readonly List<Element> updating = [];
    private readonly List<Element> hits = new(16);
    private readonly List<Element> hovered = new(16), hoveredNow = new(16);
    private readonly List<PointerPress> presses = [];
    private readonly PointerEvent hover = new();
    private readonly Painter painter = new();
    private UiRenderer? renderer;
    private (Element? Target, Vector2 Place, double Time) lastPress = (null, default, double.NegativeInfinity);
    private Vector2 mouse = new(-1, -1);
    private bool mouseKnown;

    public Input Input => input;
    public Clock Clock => clock;
    /// <summary>Real seconds: interface timing ignores the game's time scale.</summary>
    public double Time => clock.RealTime;
    public int Width { get; private set; } = 1280;
    public int Height { get; private set; } = 720;
    /// <summary>The field that is being edited. While there is one, keys belong to it and no hotkey may fire.</summary>
    public TextField? Focused { get; private set; }
    /// <summary>
    /// The keys of this frame belong to a field, be it that Enter or Escape has just ended its edit.
    /// </summary>
    public bool KeysTaken => Focused != null || editedFrame == clock.Frame;
    private int editedFrame = -1;
    /// <summary>What the pointer did beside the interface, for whatever lies behind it.</summary>
    public PassedInput Passed { get; } = new();
    public Painter Painter => painter;
    /// <summary>Draw calls of the last frame.</summary>
    public int DrawCalls => painter.Batches.Count;

    /// <summary>
    /// Gets what an element's own code throws: one broken window must not end the game. The rest of the interface goes on.
    /// </summary>
    public Action<Exception> Failed { get; set; } = Log.Error;

    public bool ScreenKeyboardShown => window?.ScreenKeyboardShown == true;

    /// <summary>The system's clipboard; without a window one of our own.</summary>
    public string Clipboard
    {
        get => window?.Clipboard ?? clipboard;
        set
        {
            if (window != null)
                window.Clipboard = value;
            clipboard = value;
        }
    }
    private string clipboard = "";

    internal List<Element> Layers { get; } = [];

    public Canvas AddCanvas(string name, int order, Vector2 reference)
    {
        var canvas = new Canvas(name, order, reference);
        canvas.Fit(Width, Height);
        var at = canvases.FindIndex(other => other.Order > order);
        canvases.Insert(at < 0 ? canvases.Count : at, canvas);
        canvas.Attach(this);
        return canvas;
    }

    public void Resize(int width, int height)
    {
        Width = width;
        Height = height;
        foreach (var canvas in canvases)
            canvas.Fit(width, height);
    }

    public void HandleInput()
    {
        Passed.BeginFrame(input.Touches.Count);
        for (var i = 0; i < input.Events.Count; i++)
        {
            try
            {
                Handle(input.Events[i]);
            }
            catch (Exception exception)
            {
                Failed(exception);
            }
        }
        try
        {
            if (mouseKnown)
                Hover(mouse);   // what lies under a resting pointer changes too
        }
        catch (Exception exception)
        {
            Failed(exception);
        }
    }

    private void Handle(InputEvent e)
    {
        switch (e.Kind)
        {
            case InputEventKind.MouseMove:
                mouse = e.Position;
                mouseKnown = true;
                for (var button = 0; button < 3; button++)
                    if (Press(-1, button) is { IsDown: true } held)
                        held.Move(e.Position, Top(e.Position));
                break;
            case InputEventKind.MouseDown when e.Key - Key.Mouse0 < 3:
                Passed.AddPress(e.Key - Key.Mouse0, e.Position, IsOver(e.Position), Time);
                Hover(e.Position);
                Down(Press(-1, e.Key - Key.Mouse0), e.Position);
                break;
            case InputEventKind.MouseUp when e.Key - Key.Mouse0 < 3:
                Press(-1, e.Key - Key.Mouse0).Up(e.Position, Top(e.Position));
                break;
            case InputEventKind.Wheel:
                hover.Wheel = e.Delta;
                hover.Target = Top(mouse);
                hover.Position = mouse;
                if (hover.Target == null)
                    Passed.AddWheel(e.Delta.Y);
                hover.Target?.HandlerOf(PointerKind.Scroll)?.Send(PointerKind.Scroll, hover);
                break;
            case InputEventKind.TouchDown:
                Passed.AddFinger(e.Finger, e.Position, IsOver(e.Position), Time);
                Down(Press(e.Finger, 0), e.Position);
                break;
            case InputEventKind.TouchMove:
                Press(e.Finger, 0).Move(e.Position, Top(e.Position));
                break;
            case InputEventKind.TouchUp:
                var press = Press(e.Finger, 0);
                press.Up(e.Position, Top(e.Position));
                presses.Remove(press);
                break;
            case InputEventKind.Text:
                Focused?.Type(e.Character);
                break;
            case InputEventKind.KeyDown:
                Focused?.Press(e.Key, e.Repeat);
                break;
        }
    }

    /// <summary>Runs the elements' own updates and lays everything out.</summary>
    public void Update()
    {
        // What an update builds is listed behind it, and so still gets its own update before it is first drawn.
        var kept = 0;
        for (var i = 0; i < updating.Count; i++)
        {
            var element = updating[i];
            if (element.Ui != this)
            {
                element.IsKeptUpdated = false;
                continue;
            }
            updating[kept++] = element;
            if (element.VisibleInTree)
                RunUpdate(element);
        }
        updating.RemoveRange(kept, updating.Count - kept);
        for (var tries = 0; tries == 0 || painter.Atlas.Full && tries < 4; tries++)
        {
            if (painter.Atlas.Full)
                painter.Atlas.Renew(grow: tries > 1);
            Paint();
        }
    }

    private void RunUpdate(Element element)
    {
        try
        {
            element.RunUpdate();
        }
        catch (Exception exception)
        {
            Failed(exception);
        }
    }

    void IUserInterface.Draw(GL gl, int width, int height)
    {
        if (width != Width || height != Height)
            Resize(width, height);
        Update();
        renderer ??= new UiRenderer(gl);
        renderer.Draw(painter, width, height);
    }

    private void Paint()
    {
        painter.Begin(Width, Height);
        foreach (var canvas in canvases)
            canvas.Render(painter, default);
        foreach (var element in Layers)
        {
            if (!element.VisibleInTree)
                continue;
            ref var state = ref painter.Current;
            var before = state;
            state.ToScreen = element.Parent!.ToScreen;
            for (var parent = element.Parent; parent != null; parent = parent.Parent)
                state.Alpha *= parent.Alpha;
            element.Render(painter, element.Parent.Size);
            state = before;
        }
        painter.End();
    }

    /// <summary>Whether something that catches input lies under a screen point.</summary>
    public bool IsOver(Vector2 point) => Top(point) != null;

    /// <summary>Something in this branch is pressed, and letting go will click it: whoever replaces it now takes the click away.</summary>
    public bool AwaitsClick(Element branch)
    {
        foreach (var press in presses)
            if (press.MayClickIn(branch))
                return true;
        return false;
    }

    /// <summary>Every element under a screen point, topmost first. The list is reused by the next call.</summary>
    public IReadOnlyList<Element> HitAll(Vector2 point)
    {
        Hit(point, int.MaxValue);
        return hits;
    }

    internal Element? Top(Vector2 point)
    {
        Hit(point, 1);
        return hits.Count > 0 ? hits[0] : null;
    }

    private void Hit(Vector2 point, int limit)
    {
        hits.Clear();
        for (var i = Layers.Count - 1; i >= 0; i--)
        {
            var element = Layers[i];
            if (element.VisibleInTree && element.Parent!.TryFromScreen(point, out var local) && element.Hit(local, element.Parent.Size, hits, limit))
                return;
        }
        for (var i = canvases.Count - 1; i >= 0; i--)
            if (canvases[i].Hit(point, default, hits, limit))
                return;
    }

    private void Down(PointerPress press, Vector2 position)
    {
        var target = Top(position);
        // The second half of a double click belongs to what the first half has closed, not to what that covered.
        // Windows are closed one after the other, though.
        if (lastPress.Target is { IsHidden: true } hidden && !(hidden.IsCloser && target?.IsCloser == true)
            && PointerPress.IsDouble(Time - lastPress.Time, lastPress.Place, position))
            target = null;
        lastPress = (target, position, Time);
        // A press on the field's own children, such as its clipboard keys, keeps it focused.
        if (Focused != null && target?.IsWithin(Focused) != true)
            Focus(null);
        press.Down(position, target);
    }

    private PointerPress Press(long finger, int button)
    {
        foreach (var press in presses)
            if (press.Finger == finger && press.Button == button)
                return press;
        var added = new PointerPress(this, button, finger);
        presses.Add(added);
        return added;
    }

    // Enter and exit go to every element from the one under the pointer upward.
    private void Hover(Vector2 position)
    {
        mouse = position;
        mouseKnown = true;
        hover.Position = position;
        hover.Target = Top(position);
        hoveredNow.Clear();
        for (var element = hover.Target; element != null; element = element.Parent)
            hoveredNow.Add(element);
        for (var i = hovered.Count - 1; i >= 0; i--)   // the innermost leaves first
        {
            if (i >= hovered.Count || hoveredNow.Contains(hovered[i]))
                continue;
            var element = hovered[i];
            hovered.RemoveAt(i);
            element.Send(PointerKind.Exit, hover);
        }
        for (var i = hoveredNow.Count - 1; i >= 0; i--)
        {
            var element = hoveredNow[i];
            if (hovered.Contains(element) || element.Ui != this)
                continue;
            hovered.Add(element);
            element.Send(PointerKind.Enter, hover);
        }
    }

    /// <summary>Begins or ends editing; none ends it.</summary>
    public void Focus(TextField? field, bool byPointer = false)
    {
        if (Focused == field)
            return;
        var before = Focused;
        if (before != null)
            editedFrame = clock.Frame;
        Focused = field;
        before?.EndEdit();
        if (Focused == field)
            field?.BeginEdit(byPointer);
        if (window != null)
            window.TextInput = Focused != null;
    }

    /// <summary>A branch is hidden or taken out: nothing in it stays hovered, pressed, dragged or edited.</summary>
    internal void Gone(Element branch)
    {
        for (var i = hovered.Count - 1; i >= 0; i--)
        {
            if (i >= hovered.Count || !hovered[i].IsWithin(branch))
                continue;
            var element = hovered[i];
            hovered.RemoveAt(i);
            element.Send(PointerKind.Exit, hover);
        }
        for (var i = 0; i < presses.Count; i++)
            presses[i].Gone(branch);
        if (Focused?.IsWithin(branch) == true)
            Focus(null);
    }

    internal void KeepUpdated(Element element)
    {
        if (element.IsKeptUpdated)
            return;
        element.IsKeptUpdated = true;
        updating.Add(element);
    }

    internal void AddLayer(Element element)
    {
        var at = Layers.FindIndex(other => other.Layer > element.Layer);
        Layers.Insert(at < 0 ? Layers.Count : at, element);
    }
}
