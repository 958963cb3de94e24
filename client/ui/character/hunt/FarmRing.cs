/*
 * Draws the range of the automatic hunt as a ring of light on the ground. OnCreate builds one wall
 * of radius 1 and height 1 and hides it. Update decides each frame whether it shows, then moves
 * and scales that same mesh, so a change of range needs no new geometry.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>A low wall of light around the land in which the automatic hunt looks for prey.</summary>
internal sealed class FarmRing(Session session, HuntState hunt, EntityManager entities, FarmView view) : Component
{
    private const float WallHeight = 0.6f, Floor = 0.02f;
    private const int Segments = 64;

    // The light fades towards the top.
    private static readonly float[] Steps = [0, 0.2f, 0.45f, 0.7f, 1];

    private Node ring = null!;

    protected override void OnCreate()
    {
        ring = Node.AddChild("Wall");
        ring.Active = false;
        ring.Add(new MeshRenderer(MakeMesh(), new Material(Shader.Unlit) { Colour = new(1, 0.82f, 0.25f, 0.55f), Transparent = true })
        {
            CastsShadow = false, ReceivesShadow = false,
        });
    }

    protected override void Update()
    {
        var self = entities.Find(session.SelfId);
        // Update relies on this null check when it reads self! further down.
        ring.Active = view.ShowsRange && hunt.IsHunting && session.InWorld && self != null;
        if (!ring.Active)
            return;
        var config = hunt.Config;
        // A fixed spot uses the stored centre of the hunt; otherwise the ring follows the
        // character.
        var centre = config.StaticSpot ? WorldMapper.ToScene(hunt.FarmCenter.X, hunt.FarmCenter.Y) : self!.Motion.Position;
        // The mesh has radius 1, so the range in scene units is also its scale.
        var radius = config.FarmRange * WorldMapper.Scale;
        ring.Position = centre with { Y = Floor };
        ring.Scale = new(radius, WallHeight, radius);
    }

    // A wall of radius and height 1, seen from both sides.
    private static Mesh MakeMesh()
    {
        var positions = new List<Vector3>();
        var colours = new List<uint>();
        var indices = new List<int>();
        // Runs to 64 inclusive: the last column lies on the first, so the loop below can take
        // column i + 1 without wrapping. That makes 65 columns of 5 points.
        for (var i = 0; i <= Segments; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Segments);
            foreach (var height in Steps)
            {
                positions.Add(new(cos, height, sin));
                // The opacity falls with the square: 1 at the bottom, 0.3025 at height 0.45 and 0
                // at the top.
                colours.Add(Color.White.WithAlpha((1 - height) * (1 - height)).Packed);
            }
        }
        for (var i = 0; i < Segments; i++)
            for (var step = 0; step < Steps.Length - 1; step++)
            {
                // The same height in two neighbouring columns: column 2, step 1 gives 11 and 16.
                var (a, b) = (i * Steps.Length + step, (i + 1) * Steps.Length + step);
                // Two triangles for one side, then the same two in the opposite winding for the
                // other.
                indices.AddRange([a, a + 1, b, b, a + 1, b + 1, a, b, a + 1, b, b + 1, a + 1]);
            }
        return new("FarmWall", [.. positions], [.. indices], colours: [.. colours]);
    }
}
