using System.Numerics;

namespace Game.Content;

/// <summary>One joint. Its bone runs from At to Tail; Reach is the thickness of the flesh around it, 0 for none.</summary>
internal sealed record Joint(string Name, int Parent, Vector3 At, Vector3 Tail, float Reach)
{
    /// <summary>How a loose joint (tail, ear, cape) trails behind the motion; 0 = it does not.</summary>
    public float Spring { get; init; }

    /// <summary>A turn at rest, for joints that only carry things: a grip faces along the blade.</summary>
    public Quaternion Facing { get; init; } = Quaternion.Identity;
}

/// <summary>An arm or leg that is posed by where its end goes. Bend is the way its middle joint points at rest.</summary>
/// <param name="Space">The joint that carries the target along (the chest for arms), or −1 for the ground.</param>
internal sealed record Limb(int Upper, int Lower, int End, Vector3 Bend, int Space);

/// <summary>A skeleton in its rest pose. No joint is turned at rest, so every turn is about the model's own axes.</summary>
internal sealed class Rig
{
    private readonly Dictionary<string, int> byName = [];

    public List<Joint> Joints { get; } = [];

    public List<Limb> Limbs { get; } = [];

    public int this[string name] => byName.TryGetValue(name, out var joint) ? joint : throw new ArgumentException($"Unknown joint '{name}'.");

    public Vector3 At(string name) => Joints[this[name]].At;

    public Rig Joint(string name, string? parent, Vector3 at, Vector3 tail, float reach = 0, float spring = 0)
    {
        byName.Add(name, Joints.Count);
        Joints.Add(new(name, parent == null ? -1 : this[parent], at, tail, reach) { Spring = spring });
        return this;
    }

    /// <summary>A place on a joint that holds something: +Z runs along it, +Y is its upper side.</summary>
    public Rig Grip(string name, string parent, Vector3 at, Vector3 forward, Vector3 up)
    {
        byName.Add(name, Joints.Count);
        Joints.Add(new(name, this[parent], at, at, 0) { Facing = Turns.Facing(forward, up) });
        return this;
    }

    public Rig Limb(string upper, string lower, string end, Vector3 bend, string? space = null)
    {
        Limbs.Add(new(this[upper], this[lower], this[end], Vector3.Normalize(bend), space == null ? -1 : this[space]));
        return this;
    }

    /// <summary>
    /// Which joints move a point of the skin, and by how much: the nearest bone and its direct relations,
    /// or whichever of the given joints are near.
    /// </summary>
    public (int Joint, float Weight)[] Weights(Vector3 p, int[]? among = null)
    {
        var nearest = -1;
        var least = float.MaxValue;
        Span<float> distance = stackalloc float[Joints.Count];
        for (var i = 0; i < Joints.Count; i++)
        {
            var joint = Joints[i];
            distance[i] = float.MaxValue;
            if (among == null ? joint.Reach <= 0 : !among.Contains(i))
                continue;
            distance[i] = DistanceTo(joint, p) / Math.Max(joint.Reach, 0.05f);
            if (distance[i] < least)
                (least, nearest) = (distance[i], i);
        }
        var weights = new List<(int Joint, float Weight)>();
        for (var i = 0; i < Joints.Count; i++)
        {
            var related = among != null || i == nearest || Joints[i].Parent == nearest || Joints[nearest].Parent == i;
            if (distance[i] == float.MaxValue || !related)
                continue;
            var weight = MathF.Exp((among == null ? -5 : -1.3f) * (distance[i] - least));
            if (weight > 0.03f)
                weights.Add((i, weight));
        }
        var best = weights.OrderByDescending(w => w.Weight).Take(4).ToArray();
        var sum = best.Sum(w => w.Weight);
        return [.. best.Select(w => (w.Joint, w.Weight / sum))];
    }

    private static float DistanceTo(Joint joint, Vector3 p)
    {
        var along = joint.Tail - joint.At;
        var t = Math.Clamp(Vector3.Dot(p - joint.At, along) / Math.Max(along.LengthSquared(), 1e-9f), 0, 1);
        return Vector3.Distance(p, joint.At + along * t);
    }
}
