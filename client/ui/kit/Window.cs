using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>
/// A window: framed, with a title bar and a close button, hidden until it is opened. Its widgets are built when it is first
/// shown, and refreshed whenever <see cref="Revision"/> has moved while it is visible.
/// </summary>
internal abstract class Window : Box
{
    private int shownRevision = -1;
    private (Vector2 Room, Vector2 Size) fittedTo;

    protected Window(string name, string title, float width, float height) : base(name)
    {
        Inner = UiKit.FramePanel(this);
        UiKit.WindowChrome(this, title, CloseClicked);
        this.Place(Anchor.Center, default, new(width, height));
        Visible = false;
        Updated += Update;
        FadeIn.Add(this);
    }

    /// <summary>Everything in the window goes in here, below the title bar of 46 units.</summary>
    public Box Inner { get; }

    /// <summary>Whether it has been shown before, and stands in its place.</summary>
    public bool IsBuilt { get; private set; }

    /// <summary>How the close button closes the window: the shell keeps a stack of open windows. None = it just hides.</summary>
    public Action<Window>? Closing { get; set; }

    /// <summary>The window from which this one was opened, and with which it closes; none for one that stands alone.</summary>
    public Window? Owner { get; set; }

    public string Title { set => UiKit.SetWindowTitle(this, value); }

    /// <summary>An NPC is spoken to in this window: meanwhile the player does not walk away by a click.</summary>
    public virtual bool IsConversation => false;

    /// <summary>Waits for an answer: meanwhile no hotkey acts, and what others ask waits.</summary>
    public virtual bool IsQuestion => false;

    /// <summary>Moves whenever anything that the window shows has changed; add up several sources.</summary>
    protected virtual int Revision => 0;

    /// <summary>Makes the widgets, once.</summary>
    protected abstract void Build();

    /// <summary>Fills the widgets.</summary>
    protected virtual void Refresh() { }

    /// <summary>For what moves without a revision, such as a countdown. Must not allocate while nothing changes.</summary>
    protected virtual void EveryFrame() { }

    /// <summary>Runs each time the window is opened, also when it was open already.</summary>
    public virtual void Opened() { }

    /// <summary>The character has left the world, and this window is closed. For what it keeps of that character itself.</summary>
    public virtual void Forget() { }

    /// <summary>Puts an element into the window.</summary>
    protected new T Add<T>(T child) where T : Element => Inner.Add(child);

    /// <summary>A column that fills the window below the title bar.</summary>
    protected Column Body(float spacing = 8, float margin = 16) =>
        Add(new Column(spacing) { Padding = new(margin) }).Stretch(top: UiKit.TitleBarHeight);

    public void Close()
    {
        if (Closing != null)
            Closing(this);
        else
            Visible = false;
    }

    /// <summary>What the close button does.</summary>
    protected virtual void CloseClicked() => Close();

    /// <summary>Makes the next update refresh even if the revision stands still.</summary>
    public void MarkStale() => shownRevision = -1;

    /// <summary>Grows or shrinks so that the upper right corner keeps its place, as long as all of the window stays visible.</summary>
    protected void ResizeLeftward(float width, float height)
    {
        var grown = new Vector2(width, height) - Size;
        this.Size(width, height);
        Position -= grown / 2;
        FitScreen();
        DragMove.KeepWhole(this);
    }

    // At a large interface size a window may be larger than the screen. Then it shrinks as a whole, and its title bar stays in reach.
    private void FitScreen()
    {
        if (Ui is not { } ui || !Parent!.TryFromScreen(new(ui.Width, ui.Height), out var corner) || !Parent.TryFromScreen(Vector2.Zero, out var origin))
            return;
        var room = corner - origin;
        if (fittedTo == (room, Size))
            return;
        var isNew = fittedTo.Room != room;
        fittedTo = (room, Size);
        var part = MathF.Min(1, MathF.Min(room.X / Width, room.Y / Height));
        Scale = new(part);
        if (isNew)
            DragMove.KeepWhole(this);
        var top = Vector2.Transform(new(0, Rect.Top), ToScreen).Y;
        if (top > ui.Height)
            Position -= new Vector2(0, (top - ui.Height) / Parent.PixelsPerUnit);
    }

    /// <summary>Runs every frame while the window is visible.</summary>
    public void Update()
    {
        if (!IsBuilt)
        {
            IsBuilt = true;
            Build();
        }
        FitScreen();
        var revision = Revision;
        // What the player is just clicking stays until the click has arrived.
        if (revision != shownRevision && Ui?.AwaitsClick(this) != true)
        {
            shownRevision = revision;
            Refresh();
        }
        EveryFrame();
    }
}
