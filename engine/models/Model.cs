using System.Numerics;

namespace Game.Engine;

/// <summary>One named part of a model; its placement is relative to the part above it.</summary>
public sealed record ModelPart(string Name, int Parent, Pose Place, Mesh? Mesh, Material[] Materials);

/// <summary>A template: load it once, put any number of copies into the scene.</summary>
public sealed class Model(string name, IReadOnlyList<ModelPart> parts, Skeleton? skeleton = null, IReadOnlyList<Clip>? clips = null)
{
    public string Name => name;
    /// <summary>Parents first; −1 as parent means that the part hangs at the top.</summary>
    public IReadOnlyList<ModelPart> Parts => parts;
    public Skeleton? Skeleton => skeleton;
    public IReadOnlyList<Clip> Clips => clips ?? [];
    /// <summary>Has hands that can hold things.</summary>
    public bool Humanoid { get; init; }
    /// <summary>Metres a second at which the feet do not slide, in the model's own size.</summary>
    public float NativeWalk { get; init; } = 1.2f;
    public float NativeRun { get; init; } = 3.4f;
    /// <summary>From this joint on, blows and spells move the figure also while it walks.</summary>
    public string? ActionRoot { get; init; }

    public Clip? Clip(string clipName)
    {
        foreach (var clip in Clips)
        {
            if (clip.Name == clipName)
                return clip;
        }
        return null;
    }

    /// <summary>Where a part stands in the model as a whole.</summary>
    public Matrix4x4 PlaceOf(int part) =>
        parts[part].Parent < 0 ? parts[part].Place.Matrix() : parts[part].Place.Matrix() * PlaceOf(parts[part].Parent);

    /// <summary>A copy under a node. Its top parts are the new node's direct children; a figure's node carries an <see cref="Animator"/>.</summary>
    public Node Instantiate(Node parent)
    {
        var root = parent.AddChild(name);
        var animator = skeleton == null ? null : root.Add(new Animator(this));
        var nodes = new Node[parts.Count];
        for (var i = 0; i < nodes.Length; i++)
        {
            var part = parts[i];
            nodes[i] = (part.Parent < 0 ? root : nodes[part.Parent]).AddChild(part.Name);
            nodes[i].Place(part.Place);
            if (part.Mesh != null)
                nodes[i].Add(new MeshRenderer(part.Mesh, part.Materials) { Animator = part.Mesh.Skinned ? animator : null });
        }
        return root;
    }
}
