using System.Numerics;

namespace Game.Engine;

/// <summary>
/// A node of the interface: a rectangle placed in its parent by anchors, pivot, position and size, y growing upward.
/// Children are drawn over it in their order. What an element looks like is added by its subclasses.
/// </summary>
public partial class Element
{
    private readonly List<Element> children = [];
    private Vector2 anchorMin = Anchor.TopLeft, anchorMax = Anchor.TopLeft, pivot = Anchor.TopLeft, position, sizeDelta;
    private bool visible = true;
    private Action? updated;

    public Element(string name = "") => Name = name.Length > 0 ? name : GetType().Name;

    public string Name { get; set; }
    public Element? Parent { get; private set; }
    public IReadOnlyList<Element> Children => children;
    /// <summary>The interface this element is shown in; none before its topmost parent is a canvas.</summary>
    public Ui? Ui { get; private set; }
    public bool Destroyed { get; private set; }

    /// <summary>A hidden element takes its children with it, gets no events and no room in a layout.</summary>
    public bool Visible
    {
        get => visible;
        set
        {
            if (visible == value)
                return;
            visible = value;
            Parent?.Invalidate();
            if (!value)
                Ui?.Gone(this);
        }
    }

    public bool VisibleInTree
    {
        get
        {
            var element = this;
            for (; element.Parent != null; element = element.Parent)
                if (!element.visible)
                    return false;
            return element is Canvas && element.visible;
        }
    }

    /// <summary>It or something around it was hidden. What was taken out, as when a list is filled anew, is not.</summary>
    internal bool IsHidden => !visible || Parent?.IsHidden == true;

    /// <summary>Whether the element itself is drawn and catches input; its children are not touched by it.</summary>
    public bool Painted { get; set; } = true;
    /// <summary>Whether the pointer finds this element. Labels and decorations leave it off.</summary>
    public bool CatchesInput { get; set; }
    /// <summary>Closes what it lies on. Several of them, one behind the other, are clicked as quickly as one likes.</summary>
    public bool IsCloser { get; set; }
    /// <summary>Lets the pointer through this element and everything in it.</summary>
    public bool PassThrough { get; set; }
    /// <summary>Fades the element with everything in it.</summary>
    public float Alpha { get; set; } = 1;
    public ClipShape Clip { get; set; }
    /// <summary>Corner radius of a rounded clip.</summary>
    public float ClipRadius { get; set; }
    /// <summary>Texts in this branch grow to so many pixels where they would be drawn smaller; 0 leaves them as they are.</summary>
    public float SmallestText { get; set; }
    /// <summary>Draws this branch above everything without a layer, higher layers later, and frees it of clips.</summary>
    public int Layer
    {
        get => layer;
        set
        {
            if (layer != 0)
                Ui?.Layers.Remove(this);
            layer = value;
            if (layer != 0)
                Ui?.AddLayer(this);
        }
    }
    private int layer;

    /// <summary>Runs every frame while the element is visible, before the layout.</summary>
    public event Action Updated
    {
        add
        {
            updated += value;
            Ui?.KeepUpdated(this);
        }
        remove => updated -= value;
    }

    public T Add<T>(T child) where T : Element
    {
        child.Detach();
        child.Parent = this;
        children.Add(child);
        if (Ui != null)
            child.Attach(Ui);
        Invalidate();
        return child;
    }

    /// <summary>Destroys all children.</summary>
    public void Clear()
    {
        DiscardChildren();
        Invalidate();
    }

    /// <summary>Takes the element out for good, with everything in it.</summary>
    public void Destroy()
    {
        Detach();
        Discard();
    }

    /// <summary>Takes the element out of its parent; it may be added elsewhere.</summary>
    public void Detach()
    {
        if (Parent == null)
            return;
        Ui?.Gone(this);
        Parent.children.Remove(this);
        Parent.Invalidate();
        Parent = null;
        Leave();
    }

    private void Discard()
    {
        Ui?.Gone(this);
        Destroyed = true;
        Parent = null;
        DiscardChildren();
        if (layer != 0)
            Ui?.Layers.Remove(this);
        Ui = null;
    }

    // An element that goes may tell others (a tip closes, a field ends its edit), and they may change this list.
    private void DiscardChildren()
    {
        while (children.Count > 0)
        {
            var child = children[^1];
            children.RemoveAt(children.Count - 1);
            child.Discard();
        }
    }

    private void Leave()
    {
        if (layer != 0)
            Ui?.Layers.Remove(this);
        Ui = null;
        foreach (var child in children)
            child.Leave();
    }

    internal void Attach(Ui ui)
    {
        Ui = ui;
        if (layer != 0)
            ui.AddLayer(this);
        if (updated != null)
            ui.KeepUpdated(this);
        foreach (var child in children)
            child.Attach(ui);
    }

    /// <summary>Listed by the interface for its update; see <see cref="Ui.KeepUpdated"/>.</summary>
    internal bool IsKeptUpdated { get; set; }
    internal void RunUpdate() => updated?.Invoke();

    public void MoveToFront() => MoveTo(int.MaxValue);
    public void MoveToBack() => MoveTo(0);

    /// <summary>Changes the place among the siblings: 0 is drawn first.</summary>
    public void MoveTo(int index)
    {
        if (Parent == null)
            return;
        var siblings = Parent.children;
        index = Math.Clamp(index, 0, siblings.Count - 1);
        if (siblings[index] == this)
            return;
        siblings.Remove(this);
        siblings.Insert(index, this);
        Parent.Invalidate();
    }

    /// <summary>A direct child by its name.</summary>
    public Element? Find(string name)
    {
        foreach (var child in children)
            if (child.Name == name)
                return child;
        return null;
    }

    /// <summary>The first element of a kind in this branch, itself included.</summary>
    public T? FindInChildren<T>() where T : Element
    {
        if (this is T found)
            return found;
        foreach (var child in children)
            if (child.FindInChildren<T>() is { } inner)
                return inner;
        return null;
    }

    /// <summary>The nearest element of a kind, from this one upward.</summary>
    public T? FindInParents<T>() where T : Element
    {
        for (var element = this; element != null; element = element.Parent)
            if (element is T found)
                return found;
        return null;
    }

    public bool IsWithin(Element? branch)
    {
        for (var element = this; element != null; element = element.Parent)
            if (element == branch)
                return true;
        return false;
    }

    /// <summary>Draws this element alone. The painter is already in the element's own space.</summary>
    protected virtual void Draw(Painter painter, Rect rect) { }

    /// <summary>Fades what is in the element, but not the element itself.</summary>
    protected virtual float ContentAlpha => 1;

    internal void Render(Painter painter, Vector2 parentSize)
    {
        if (!visible || Alpha <= 0)
            return;
        ref var state = ref painter.Current;
        var before = state;
        try
        {
            RenderVisible(painter, ref state, parentSize);
        }
        catch (Exception exception) when (Ui != null)
        {
            Ui.Failed(exception);
        }
        state = before;
    }

    private void RenderVisible(Painter painter, ref Painter.State state, Vector2 parentSize)
    {
        var size = Settle(parentSize);
        state.ToScreen = ToParent(parentSize) * state.ToScreen;
        state.Alpha *= Alpha;
        var rect = RectOf(size);
        // Rows of a long list are skipped with all they hold.
        if (Parent is Group && !painter.CanSee(rect))
            return;
        if (Painted)
            Draw(painter, rect);
        state.Alpha *= ContentAlpha;
        if (Clip != ClipShape.None)
            painter.AddClip(rect, Clip == ClipShape.Circle ? float.MaxValue : Clip == ClipShape.Rounded ? ClipRadius : 0);
        foreach (var child in children)
            if (child.layer == 0)
                child.Render(painter, size);
    }
}

/// <summary>How an element cuts its children. Holds for turned and scaled elements too.</summary>
public enum ClipShape { None, Rectangle, Rounded, Circle }
