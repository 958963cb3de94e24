using System.Numerics;

namespace Game.Content;

/// <summary>The left leg of a pair: where it leaves the body, where it bends and where it stands.</summary>
internal readonly record struct LegPair(Vector3 Hip, Vector3 Knee, Vector3 Foot);

/// <summary>A low body between any number of sprawling legs: lizards, beetles, spiders. In metres.</summary>
internal sealed record CrawlerShape
{
    public required LegPair[] Legs { get; init; }

    /// <summary>The rear end of the trunk, its front end, and where the head sits.</summary>
    public required Vector3 Back { get; init; }

    public required Vector3 Front { get; init; }

    public required Vector3 Head { get; init; }

    public float HeadLength { get; init; } = 0.2f;

    /// <summary>Length of the tail, 0 for none.</summary>
    public float Tail { get; init; }

    public float TailDrop { get; init; } = 0.25f;

    /// <summary>Thickness of the flesh on trunk and legs; legs in shells have none, they are tied to their joints.</summary>
    public float Girth { get; init; } = 0.2f;

    public float LegGirth { get; init; }

    public float WalkSeconds { get; init; } = 0.7f;

    public float RunSeconds { get; init; } = 0.42f;

    /// <summary>Length of a full step in metres.</summary>
    public float WalkStride { get; init; } = 0.6f;

    public float RunStride { get; init; } = 0.75f;

    /// <summary>Degrees by which the body winds with each step.</summary>
    public float Wriggle { get; init; } = 3;

    /// <summary>How high the top of the back is: on it the creature lies when it is dead.</summary>
    public float Top { get; init; } = 0.5f;

    public string[] Feet => [.. Enumerable.Range(0, Legs.Length).SelectMany(i => (IEnumerable<string>)[$"Foot{i}_L", $"Foot{i}_R"])];

    public Rig Rig()
    {
        var middle = (Back + Front) / 2;
        var rig = new Rig()
            .Joint("Root", null, Vector3.Zero, new(0, 0.1f, 0))
            .Joint("Hips", "Root", Back, middle, Girth)
            .Joint("Spine", "Hips", middle, Front, Girth)
            .Joint("Neck", "Spine", Front, Head, Girth * 0.8f)
            .Joint("Head", "Neck", Head, Head + new Vector3(0, 0, HeadLength), Girth * 0.8f)
            .Joint("Jaw", "Head", Head + new Vector3(0, -0.14f, 0.14f) * HeadLength, Head + new Vector3(0, -0.16f, 0.9f) * HeadLength);
        for (var i = 0; i < Legs.Length; i++)
            foreach (var (side, mirror) in new[] { ("_L", Vector3.One), ("_R", new Vector3(-1, 1, 1)) })
            {
                Vector3 hip = Legs[i].Hip * mirror, knee = Legs[i].Knee * mirror, foot = Legs[i].Foot * mirror, outward = Vector3.Normalize((foot - hip) with { Y = 0 });
                rig.Joint($"Upper{i}{side}", hip.Z < middle.Z ? "Hips" : "Spine", hip, knee, LegGirth).Joint($"Lower{i}{side}", $"Upper{i}{side}", knee, foot, LegGirth * 0.8f)
                    .Joint($"Foot{i}{side}", $"Lower{i}{side}", foot, foot + outward * 0.1f - new Vector3(0, foot.Y * 0.8f, 0), LegGirth * 0.8f)
                    .Limb($"Upper{i}{side}", $"Lower{i}{side}", $"Foot{i}{side}", knee - (hip + foot) / 2);
            }
        if (Tail > 0)
            Bipeds.AddTail(rig, "Hips", Back, Tail, TailDrop);
        return rig;
    }
}
