using System.Numerics;

namespace Game.Content;

/// <summary>A piece of a model. Pieces with the same material, glow and set become one mesh, named after the first of them.</summary>
/// <param name="Material">The client tints by its name.</param>
/// <param name="Set">Parts of the same set are shown together and shade each other; the empty set is always shown.</param>
internal sealed record Part(string Name, string Material, Mesh Mesh, string Set = "")
{
    /// <summary>Light of its own, as a share of its colour.</summary>
    public float Glow { get; init; }

    /// <summary>Edges flatter than this, in degrees, are shaded round.</summary>
    public float Crease { get; init; } = 50;

    /// <summary>Above 0 for a coarser copy of the part before it: how far its surface is off, in metres.</summary>
    public float Error { get; init; }

    /// <summary>For leaves and grass: normals that follow a rounder shape than the triangles do.</summary>
    public Func<Vector3, Vector3>? NormalAt { get; init; }

    /// <summary>The joints that may move this part, when it hangs loose (skirts, long hair); null = all.</summary>
    public string[]? Joints { get; init; }

    /// <summary>Swung about, as weapons are: it is seen from below as well.</summary>
    public bool Swung { get; init; }

    /// <summary>What this part was cut from; its edges are shaded as if it went on.</summary>
    public Mesh? Whole { get; init; }
}

/// <summary>A thing to be written as a file: parts, and for bodies a rig with movements.</summary>
internal sealed class Model
{
    public List<Part> Parts { get; } = [];

    public Rig? Rig { get; init; }

    /// <summary>
    /// Sets of clothes, and what is worn when none of them is: skin that every one of them hides is left out while they
    /// are worn, and comes with the underwear.
    /// </summary>
    public (string[] Over, string Under)? Wardrobe { get; set; }

    /// <summary>Players and townsfolk: weapons can be put into their hands.</summary>
    public bool HoldsThings { get; init; }

    public List<Clip> Clips { get; } = [];

    /// <summary>How far behind its place the figure stands. Long beasts stand with their heads there: fighters come close.</summary>
    public float Behind { get; init; }

    /// <summary>Turns over: what is held in a hand, and who dies on its back.</summary>
    public bool Tumbles { get; init; }

    /// <summary>Ground speeds at which the feet do not slide.</summary>
    public float WalkSpeed { get; set; }

    public float RunSpeed { get; set; }

    /// <summary>How far baked shadows reach, in metres.</summary>
    public float ShadeReach { get; init; } = 0.25f;

    /// <summary>How far above a surface its light is judged: more than what sticks out of a wall.</summary>
    public float ShadeLift { get; init; } = 0.005f;

    /// <summary>Whether the ground darkens what is near it.</summary>
    public bool OnGround { get; init; } = true;

    /// <summary>Nobody gets inside: what cannot be seen from around it is left out.</summary>
    public bool Closed { get; init; }

    /// <summary>Figures and what they hold are many and small on the screen; for the rest the engine finds simpler copies itself.</summary>
    public bool HasFarShapes => Rig != null || !OnGround;

    public Model Add(string name, string material, Mesh mesh, string set = "", float glow = 0, float crease = 50, string[]? joints = null)
    {
        Parts.Add(new(name, material, mesh, set) { Glow = glow, Crease = crease, Joints = joints });
        return this;
    }
}
