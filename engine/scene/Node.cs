/*
 * Keeps the scene's tree: each node holds a local placement, its children and its components. The
 * world matrix is worked out on demand and cached; any change of placement marks it unknown for
 * the node and everything below. Visibility runs the other way: it is pushed down at once through
 * RefreshShown, which tells the components. Destroying also goes downwards, ending children before
 * the node's own components.
 */
using System.Numerics;

namespace Game.Engine;

/// <summary>An object of the scene: a place with a name, children and components.</summary>
public sealed class Node : ILiving
{
    private readonly List<Node> children = [];
    private readonly List<Component> components = [];
    private Vector3 position;
    private Quaternion rotation = Quaternion.Identity;
    private Vector3 scale = Vector3.One;
    private Matrix4x4 world;
    private bool worldKnown;
    private bool active = true;

    internal Node(Scene scene, Node? parent, string name)
    {
        Scene = scene;
        Name = name;
        IsAlive = true;
        Parent = parent;
        parent?.children.Add(this);
        // A new node is active itself, so only its parent decides; a root is shown.
        IsShown = parent?.IsShown ?? true;
    }

    public Scene Scene { get; }
    public string Name { get; set; }
    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Component> Components => components;
    public bool IsAlive { get; private set; }

    /// <summary>Shown, as far as this node itself is concerned.</summary>
    public bool Active
    {
        get => active;
        set
        {
            active = value;
            RefreshShown();
        }
    }

    /// <summary>This node and all above it are active.</summary>
    public bool IsShown { get; private set; }

    public Vector3 Position
    {
        get => position;
        set
        {
            position = value;
            Moved();
        }
    }

    public Quaternion Rotation
    {
        get => rotation;
        set
        {
            rotation = value;
            Moved();
        }
    }

    public Vector3 Scale
    {
        get => scale;
        set
        {
            scale = value;
            Moved();
        }
    }

    /// <summary>
    /// Sets all three parts and invalidates the matrix once.
    /// </summary>
    public void Place(in Pose place)
    {
        (position, rotation, scale) = (place.Position, place.Rotation, place.Scale);
        Moved();
    }

    public Matrix4x4 World
    {
        get
        {
            if (!worldKnown)
            {
                world = Pose.Matrix(position, rotation, scale);
                // Vectors are rows here, so the local matrix comes first. A child at x = 1 below a
                // parent at x = 5 with scale 2 lands at 1 · 2 + 5 = 7. Asking the parent also
                // makes its matrix known, which Moved depends on.
                if (Parent != null)
                    world *= Parent.World;
                worldKnown = true;
            }
            return world;
        }
    }

    public Vector3 WorldPosition
    {
        get => World.Translation;
        // Takes the world place back into the parent's space: 7 becomes (7 - 5) / 2 = 1 in the
        // example of World.
        set => Position = Parent == null ? value : Vector3.Transform(value, Inverse(Parent.World));
    }

    public Quaternion WorldRotation
    {
        // Quaternions multiply in the opposite order to the matrices: the right one turns first.
        // This is not cached and climbs to the root on every read.
        get => Parent == null ? rotation : Parent.WorldRotation * rotation;
        // The conjugate undoes a rotation only if it has unit length, so rotations must be kept
        // normalized.
        set => Rotation = Parent == null ? value : Quaternion.Conjugate(Parent.WorldRotation) * value;
    }

    /// <summary>The product of all scales; exact as long as turned nodes are scaled evenly.</summary>
    public Vector3 WorldScale => Parent == null ? scale : Parent.WorldScale * scale;

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, WorldRotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, WorldRotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, WorldRotation);

    public Node AddChild(string name) => new(Scene, this, name);

    public T Add<T>(T component) where T : Component
    {
        // Node and IsAlive must be set before OnCreate, which may use them, and before
        // RefreshActive, which checks them. OnCreate runs on a hidden node too; OnEnable follows
        // only if the node is shown and the component enabled.
        component.Node = this;
        component.IsAlive = true;
        components.Add(component);
        Scene.Register(component);
        component.OnCreate();
        component.RefreshActive();
        return component;
    }

    /// <summary>
    /// The first match in the order of adding. T may also be an interface.
    /// </summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T match)
                return match;
        }
        return null;
    }

    /// <summary>The direct child of that name.</summary>
    public Node? Child(string name)
    {
        foreach (var child in children)
        {
            if (child.Name == name)
                return child;
        }
        return null;
    }

    /// <summary>All components of a type on this node and below it, hidden ones included.</summary>
    public void Collect<T>(List<T> into) where T : class
    {
        foreach (var component in components)
        {
            if (component is T match)
                into.Add(match);
        }
        foreach (var child in children)
            child.Collect(into);
    }

    /// <summary>Ends the object with all below it, at once. Safe at any time, also from its own updates.</summary>
    public void Destroy()
    {
        // A second call, even from a handler during the ending, does nothing.
        if (!IsAlive)
            return;
        Parent?.children.Remove(this);
        End();
    }

    internal void Remove(Component component)
    {
        // A component no longer in the list has been ended already, so OnDestroy isn't called
        // twice.
        if (!components.Remove(component))
            return;
        End(component);
    }

    private void End()
    {
        // Set first, so that handlers called below already see this node as destroyed.
        IsAlive = false;
        IsShown = false;
        // Each item leaves its list before its handlers run, and the count is read afresh, because
        // handlers may change the lists.
        while (children.Count > 0)
        {
            var child = children[^1];
            children.RemoveAt(children.Count - 1);
            child.End();
        }
        while (components.Count > 0)
        {
            var component = components[^1];
            components.RemoveAt(components.Count - 1);
            End(component);
        }
    }

    private static void End(Component component)
    {
        // Being no longer alive makes RefreshActive call OnDisable if the component was active;
        // OnDestroy then comes last in either case.
        component.IsAlive = false;
        component.RefreshActive();
        component.OnDestroy();
    }

    private void Moved()
    {
        // Below a node whose matrix is unknown, none is known.
        if (!worldKnown)
            return;
        worldKnown = false;
        foreach (var child in children)
            child.Moved();
    }

    private void RefreshShown()
    {
        var now = IsAlive && active && (Parent?.IsShown ?? true);
        // Nothing changes further down either: switching off a child of a hidden node calls no
        // handler.
        if (now == IsShown)
            return;
        IsShown = now;
        // Counted by index, since OnEnable and OnDisable may add or remove components, which would
        // make a foreach throw.
        for (var i = 0; i < components.Count; i++)
            components[i].RefreshActive();
        for (var i = 0; i < children.Count; i++)
            children[i].RefreshShown();
    }

    /// <summary>
    /// A matrix with a scale of zero has no inverse; the identity then leaves the value as it is.
    /// </summary>
    private static Matrix4x4 Inverse(Matrix4x4 matrix) => Matrix4x4.Invert(matrix, out var inverse) ? inverse : Matrix4x4.Identity;
}
