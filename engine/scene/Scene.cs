/*
 * Drives each frame over a flat list of components and a list of routines, while the nodes under
 * Root form the tree that is searched by name. Update gives the components three passes in order
 * of registration, continues the routines between the second and third, then moves the animators.
 * What a component, routine or animator throws in its turn is logged, and the frame goes on. Both
 * lists may grow during a pass, so these loops go by index to a count taken beforehand, and
 * removal waits until the pass is over.
 */
using System.Numerics;

namespace Game.Engine;

/// <summary>All objects, and their turn in each frame. It needs no window.</summary>
public sealed class Scene : IDisposable
{
    private readonly List<Component> components = [];
    private readonly List<Routine> routines = [];
    /// <summary>
    /// Only zero or not matters: a dead component is counted again in each pass that meets it.
    /// </summary>
    private int dead;

    public Scene(Clock? clock = null, Input? input = null, RandomSource? random = null)
    {
        Clock = clock ?? new();
        Input = input ?? new();
        Random = random ?? new();
        Root = new Node(this, null, "Scene");
    }

    public Clock Clock { get; }
    public Input Input { get; }
    public RandomSource Random { get; }
    public Node Root { get; }

    /// <summary>What the 3D view shows; the renderer reads it, and tests may too.</summary>
    public Light Light { get; } = new();
    public Fog Fog { get; } = new();
    public Sky Sky { get; } = new();
    public RendererList Renderers { get; } = new();
    public List<ParticlePool> Particles { get; } = [];
    public List<Camera> Cameras { get; } = [];
    public List<Animator> Animators { get; } = [];
    internal JointTable Joints { get; } = new();

    /// <summary>Ranges of instances asked for in this frame.</summary>
    public List<InstanceDraw> Instances { get; } = [];

    /// <summary>Pixels of the window.</summary>
    public Vector2 ScreenSize { get; set; } = new(1280, 720);

    public Camera? MainCamera
    {
        get
        {
            foreach (var camera in Cameras)
            {
                if (camera.Target == null && camera.active)
                    return camera;
            }
            return null;
        }
    }

    /// <summary>Draws a range of placed copies in this frame only: call it in every LateUpdate. The bounds hold them all.</summary>
    public void DrawInstances(InstanceBuffer buffer, Mesh mesh, int part, Material material, int first, int count, Bounds bounds, bool castsShadow)
    {
        if (count > 0)
            Instances.Add(new(buffer, mesh, part, material, first, count, bounds, castsShadow));
    }

    /// <summary>A new object at the top of the scene.</summary>
    public Node Add(string name) => Root.AddChild(name);

    /// <summary>The first shown object of that name, anywhere.</summary>
    public Node? Find(string name) => Find(Root, name);

    /// <summary>
    /// Goes by order of registration and, unlike the search by name, also returns inactive ones.
    /// Dead components stay listed until the end of Update, hence the test.
    /// </summary>
    public T? Find<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component.IsAlive && component is T match)
                return match;
        }
        return null;
    }

    /// <summary>One frame: every Start before its Update, all Updates before the first LateUpdate.</summary>
    public void Update()
    {
        // Cleared here and not at the end, so the ranges can still be read after Update returns.
        Instances.Clear();
        Run(Phase.Start);
        Run(Phase.Update);
        ContinueRoutines();
        Run(Phase.LateUpdate);
        // After LateUpdate, so a camera moved there already decides which figures are posed.
        MoveFigures();
        if (dead > 0)
        {
            components.RemoveAll(static component => !component.IsAlive);
            dead = 0;
        }
    }

    public void Dispose() => Root.Destroy();

    internal void Register(Component component) => components.Add(component);

    /// <summary>
    /// Runs the first step at once, before returning to the caller; a routine that ends in it is
    /// never listed.
    /// </summary>
    internal void Run(IEnumerator<Wait> routine, Component owner)
    {
        var running = new Routine(routine, owner);
        if (Continue(running))
            routines.Add(running);
    }

    private void MoveFigures()
    {
        Joints.Clear();
        var camera = MainCamera;
        // The default is never asked: without a camera the test below stops at the null check, and
        // only AlwaysMoves poses a figure.
        var view = camera == null ? default : new Frustum(camera.View * camera.Projection);
        foreach (var animator in Animators)
        {
            try
            {
                // Time advances for unseen figures too, so they are at the right moment when they
                // come into view.
                animator.Advance(Clock.Delta);
                if (animator.AlwaysMoves || camera != null && view.Sees(animator.Reach.Transform(animator.Node.World)))
                    animator.Pose();
            }
            catch (Exception exception)
            {
                Log.Error(exception);
            }
        }
    }

    private enum Phase { Start, Update, LateUpdate }

    private void Run(Phase phase)
    {
        // What is added meanwhile has its first turn in the next frame.
        for (int i = 0, count = components.Count; i < count; i++)
        {
            var component = components[i];
            if (!component.IsAlive)
                dead++;
            // Start takes those not yet started, the other passes only those started. A component
            // added during Update therefore sits out LateUpdate and gets its Start in the next
            // frame.
            if (!component.active || component.started == (phase == Phase.Start))
                continue;
            try
            {
                switch (phase)
                {
                    case Phase.Start:
                        // Set before the call, so a Start that throws is not repeated in every
                        // frame.
                        component.started = true;
                        component.Start();
                        break;
                    case Phase.Update:
                        component.Update();
                        break;
                    default:
                        component.LateUpdate();
                        break;
                }
            }
            catch (Exception exception)
            {
                Log.Error(exception);   // one broken object must not end the game
            }
        }
    }

    private void ContinueRoutines()
    {
        for (int i = 0, count = routines.Count; i < count; i++)
        {
            var routine = routines[i];
            // At most one step a frame, and none before the time is up: Seconds(0.5) yielded at
            // 10.0 goes on in the first later frame at 10.5 or after.
            if (Clock.Frame > routine.LastFrame && Clock.RealTime >= routine.DueAt)
                routine.Ended = !Continue(routine);
        }
        routines.RemoveAll(static routine => routine.Ended);
    }

    /// <summary>
    /// Returns whether the routine stays listed. It ends when its owner is dead, its steps run out,
    /// or a step or condition throws.
    /// </summary>
    private bool Continue(Routine routine)
    {
        if (!routine.Owner.IsAlive)
            return false;
        try
        {
            // A false condition leaves frame and due time as they are, so it is asked again in the
            // next frame; no condition counts as met.
            if (routine.Condition?.Invoke() == false)
                return true;
            if (!routine.Steps.MoveNext())
                return false;
        }
        catch (Exception exception)
        {
            Log.Error(exception);
            return false;
        }
        routine.LastFrame = Clock.Frame;
        routine.DueAt = Clock.RealTime + routine.Steps.Current.RealSeconds;
        routine.Condition = routine.Steps.Current.Condition;
        return true;
    }

    /// <summary>
    /// Depth first: a child, then all below it, then its next sibling. A child that is not shown
    /// hides its whole branch, and the starting node itself is not compared.
    /// </summary>
    private static Node? Find(Node node, string name)
    {
        foreach (var child in node.Children)
        {
            if (child.IsShown && (child.Name == name ? child : Find(child, name)) is { } found)
                return found;
        }
        return null;
    }

    private sealed class Routine(IEnumerator<Wait> steps, Component owner)
    {
        public IEnumerator<Wait> Steps => steps;
        public Component Owner => owner;
        public int LastFrame;
        public double DueAt;
        public Func<bool>? Condition;
        public bool Ended;
    }
}
