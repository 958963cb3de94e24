namespace Game.Engine;

/// <summary>
/// Something that lives on a <see cref="Node"/>: override what is needed. It is active while it is enabled and its node is shown.
/// </summary>
public abstract class Component : ILiving
{
    private bool enabled = true;
    internal bool started;
    internal bool active;

    public Node Node { get; internal set; } = null!;
    public Scene Scene => Node.Scene;
    public Clock Clock => Node.Scene.Clock;
    public bool IsAlive { get; internal set; }

    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            RefreshActive();
        }
    }

    /// <summary>Ends this component only; <see cref="Engine.Node.Destroy"/> ends the whole object.</summary>
    public void Destroy() => Node.Remove(this);

    /// <summary>Runs a routine that goes on over frames, until it ends or this component is destroyed.</summary>
    public void Run(IEnumerator<Wait> routine) => Scene.Run(routine, this);

    /// <summary>At once, when the component is added.</summary>
    protected internal virtual void OnCreate() { }
    protected internal virtual void OnEnable() { }
    protected internal virtual void OnDisable() { }
    /// <summary>In the first frame in which the component is active, before its first Update.</summary>
    protected internal virtual void Start() { }
    protected internal virtual void Update() { }
    /// <summary>After all updates of the frame.</summary>
    protected internal virtual void LateUpdate() { }
    protected internal virtual void OnDestroy() { }

    internal void RefreshActive()
    {
        var now = IsAlive && enabled && Node.IsShown;
        if (now == active)
            return;
        active = now;
        if (now)
            OnEnable();
        else
            OnDisable();
    }
}
