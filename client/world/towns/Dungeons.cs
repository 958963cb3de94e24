/*
 * Builds the dungeons and the jail once, as floor, walls and torches, and draws the torches and
 * their pools of light while the focus is off the overworld. Each outline is walked edge by edge,
 * which adds wall pieces and, at even steps, torches; a round court gets a wall of its own, left
 * open where it meets the hall. The torch places gather in two lists that go to the instance
 * buffers after the last build, so anything built later would not be drawn with torches. Each
 * torch also registers a lamp, which lights people and things nearby.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// The dungeons, which lie where the world has no other ground: stone floors, walls where the players' way ends, and torches.
/// The round court at the entrance belongs to the floor.
/// </summary>
internal sealed class Dungeons(Func<Vector3?> focus, Lamps lamps) : Component
{
    private const float FloorHeight = 0.02f, TorchEvery = 7.5f, TorchHeight = 1.75f;
    private const int CourtCorners = 28;

    private static readonly Color Floor = new(0.3f, 0.29f, 0.27f), Wall = new(0.34f, 0.33f, 0.33f);
    private static readonly GroundMix Stone = new(new(0, 1, 0, 0));

    private readonly Material stones = new(Shader.Find("Shaders/Scenery") ?? Shader.Lit, "Dungeon") { Opens = 1.7f };
    private readonly Material glow = GroundShade.Glow();
    private readonly InstanceBuffer torches = new(64), pools = new(64);
    /// <summary>
    /// Filled while building and then copied to the buffers; their counts also say how many
    /// instances to draw.
    /// </summary>
    private readonly List<Matrix4x4> torchPlaces = [], poolPlaces = [];
    private readonly Mesh torch = MakeTorch();
    private readonly Material fire = new(Shader.Lit, "Torch") { Glow = 1.2f };

    protected override void OnCreate()
    {
        foreach (var dungeon in RegionMap.Dungeons)
            Build(dungeon.Id, dungeon.Outline, WorldDomain.OfDungeon(dungeon));
        var jail = WorldDomain.Jail;
        // The jail has no outline of its own, so its four corners are made from its bounds, in
        // order around the rectangle.
        Build(jail.Id, [new(jail.MinX, jail.MinY), new(jail.MaxX, jail.MinY), new(jail.MaxX, jail.MaxY), new(jail.MinX, jail.MaxY)], jail);
        glow.Colour = new(0.62f, 0.38f, 0.19f);
        torches.Set(0, torchPlaces.ToArray());
        pools.Set(0, poolPlaces.ToArray());
    }

    protected override void LateUpdate()
    {
        if (focus() is not { } centre || IsOverworld(centre))
            return;
        var everywhere = new Bounds(new(-1000), new(1000));
        // Two sines of unrelated speed make an uneven flicker between 1 and 1.5. The remainder is
        // taken in double, before the cast, so that the flicker stays smooth after a long run.
        fire.Glow = 1.25f + 0.15f * MathF.Sin((float)(Clock.Time * 8.3 % Math.Tau)) + 0.1f * MathF.Sin((float)(Clock.Time * 13.1 % Math.Tau));
        Scene.DrawInstances(torches, torch, 0, fire, 0, torchPlaces.Count, everywhere, false);
        Scene.DrawInstances(pools, Shapes.Quad, 0, glow, 0, poolPlaces.Count, everywhere, false);
    }

    /// <summary>
    /// The overworld has no negative server coordinates; a place with either one below zero counts
    /// as outside it.
    /// </summary>
    public static bool IsOverworld(Vector3 place) => WorldMapper.ToServer(place) is { X: >= 0, Y: >= 0 };

    private void Build(string id, Vec2[] outline, WorldDomain domain)
    {
        var floor = new FlatLayer(Floor, Stone, FloorHeight, 4);
        floor.Polygon(outline);
        var walls = new StoneWall(Wall);
        var court = new Vector2(domain.CentreX, domain.CentreY);

        // The hall's walls stop where the court begins, and the court's where the hall leaves it.
        Surround(walls, outline, place => domain.Radius > 0 && Vector2.Distance(WorldMapper.ToServer(place), court) < domain.Radius - 1);
        if (domain.Radius > 0)
        {
            floor.Disc(court, domain.Radius, CourtCorners);
            var circle = new Vec2[CourtCorners];
            for (var i = 0; i < CourtCorners; i++)
                circle[i] = new(court.X + domain.Radius * MathF.Cos(i * MathF.Tau / CourtCorners), court.Y + domain.Radius * MathF.Sin(i * MathF.Tau / CourtCorners));
            // Made only for its Contains test, which tells where the court's wall would cross the
            // hall.
            var hall = new Region(id, "", RegionKind.Field, outline, []);
            Surround(walls, circle, place => hall.Contains(WorldMapper.ToServer(place).X, WorldMapper.ToServer(place).Y));
        }
        floor.Build(Node, id + "_fill");
        Node.AddChild(id + " walls").Add(new MeshRenderer(walls.Build(id), stones) { CastsShadow = false });
    }

    private void Surround(StoneWall walls, Vec2[] outline, Func<Vector3, bool> isOpen)
    {
        // Outlines may run either way round. Swapping the ends of each edge gives them one
        // direction, which the inward side below depends on.
        var backwards = Triangles.SignedArea(outline) > 0;
        // Starts half full, so the first torch comes 4 m along the first wall, if that is long
        // enough and closed there: 3.75 + 8 steps of 0.5 = 7.75. Later ones follow every 7.5 m,
        // and the count runs on around corners.
        var sinceTorch = TorchEvery / 2;
        for (var i = 0; i < outline.Length; i++)
        {
            var (a, b) = (outline[i], outline[(i + 1) % outline.Length]);
            var (from, to) = (WorldMapper.ToScene(a.X, a.Y), WorldMapper.ToScene(b.X, b.Y));
            if (backwards)
                (from, to) = (to, from);
            walls.Add(from, to, isOpen);
            var along = Vector3.Normalize(to - from);
            // For a wall that runs along +x this gives +z.
            var inward = Vector3.Cross(along, Vector3.UnitY);
            // Keeps torches off the corners. An edge of 0.9 m or less gets no step at all, so the
            // undefined direction of a zero-length edge is never used for a torch.
            for (var at = 0.5f; at < Vector3.Distance(from, to) - 0.4f; at += 0.5f)
            {
                sinceTorch += 0.5f;
                var place = from + along * at;
                // An open place does not reset the count, so a torch that falls due in a gap
                // stands at the first closed step after it.
                if (sinceTorch < TorchEvery || isOpen(place))
                    continue;
                sinceTorch = 0;
                AddTorch(place, inward);
            }
        }
    }

    private void AddTorch(Vector3 place, Vector3 inward)
    {
        // The angle turns the torch's +z to the inward side, and 0.12 m keeps it off the wall
        // line.
        torchPlaces.Add(Matrix4x4.CreateRotationY(MathF.Atan2(inward.X, inward.Z)) * Matrix4x4.CreateTranslation(place + inward * 0.12f + new Vector3(0, TorchHeight, 0)));
        poolPlaces.Add(Matrix4x4.CreateScale(5.4f, 1, 5.4f) * Matrix4x4.CreateTranslation(place + inward * 2.1f));
        // Hangs further into the room than the flame and a little higher. It burns by day because
        // the hour outside does not matter here.
        lamps.Add(place + inward * 0.6f + new Vector3(0, TorchHeight + 0.2f, 0), byDay: true);
    }

    /// <summary>A handle that leans into the room (its +z) and a flame.</summary>
    private static Mesh MakeTorch() => Mesh.Combine("Torch",
    [
        (Shapes.Cylinder.Coloured(new(0.2f, 0.13f, 0.08f)), Matrix4x4.CreateScale(0.07f, 0.2f, 0.07f) * Matrix4x4.CreateRotationX(0.45f) * Matrix4x4.CreateTranslation(0, -0.1f, 0.05f)),
        (Shapes.Cone.Coloured(new(1, 0.55f, 0.16f)), Matrix4x4.CreateScale(0.09f, 0.32f, 0.09f) * Matrix4x4.CreateTranslation(0, 0.08f, 0.14f)),
        (Shapes.Cone.Coloured(new(1, 0.86f, 0.45f)), Matrix4x4.CreateScale(0.055f, 0.2f, 0.055f) * Matrix4x4.CreateRotationY(0.4f) * Matrix4x4.CreateTranslation(0.01f, 0.06f, 0.2f)),
    ]);
}
