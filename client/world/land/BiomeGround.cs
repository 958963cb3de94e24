/*
 * Lays the ground as a moving grid of square meshes around whatever the camera looks at. Each
 * LateUpdate measures the visible rectangle, releases chunks that lie too far outside it, hides
 * those beyond the fog and builds missing ones, nearest first. Build takes a chunk from the pool
 * or makes one, has GroundColours paint it and announces it; Release puts it back. A chunk is thus
 * either in live or in the pool, and no chunk is built unless OnCreate has found the shader.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>
/// The ground: square chunks that appear around what the camera looks at, a few a frame, and are used again when they
/// fall behind. Whoever furnishes them hears of each.
/// </summary>
internal sealed class BiomeGround(ViewSettings settings, Func<Vector3?> focus) : Component
{
    /// <summary>
    /// 2000 units with a vertex every 100 need 21 vertices a side, since both edges carry one. A
    /// chunk must not outgrow a GroundCell, because Paint looks up a single cell for all its
    /// vertices.
    /// </summary>
    private const int ChunkSize = GroundCell.Size, VertexStep = 100, Side = ChunkSize / VertexStep + 1;
    private const int BuildsPerFrame = 8;
    private const float GroundReach = 26000, MaxRange = 16000;

    private readonly Dictionary<ChunkKey, Chunk> live = [];
    private readonly Stack<Chunk> pool = [];
    private readonly List<ChunkKey> dropped = [];
    private ChunkKey[] wanted = new ChunkKey[64];
    private float[] distances = new float[64];
    private Mesh shape = null!;
    private Material? material;

    public IReadOnlyCollection<ChunkKey> Live => live.Keys;
    public event Action<ChunkKey>? ChunkBuilt;
    public event Action<ChunkKey>? ChunkReleased;

    /// <summary>For all that is ground: its vertices need a <see cref="GroundMix"/> as details. Null without the shader.</summary>
    /// <param name="layer">For what lies on the ground: the colours' alpha is its edge.</param>
    public static Material? MakeMaterial(bool layer = false) => Shader.Find("Shaders/Ground") is { } shader
        ? new(shader, "Ground") { LiesOnGround = layer, Texture = GroundPatterns.Texture, TextureArea = new(1 / GroundPatterns.Size, 1 / GroundPatterns.Size, 0, 0) }
        : null;

    protected override void OnCreate()
    {
        if (Scene.MainCamera is { } camera)
            camera.Background = GroundColours.Deep;
        material = MakeMaterial();
        if (material == null)
            Log.Error("[BiomeGround] no ground shader; the ground will not draw.");
        shape = MakeShape();
    }

    protected override void LateUpdate()
    {
        if (material == null || Scene.MainCamera is not { } camera)
            return;
        var (min, max) = VisibleRect(camera, focus(), settings.FogEnd);
        // Floor, because a plain cast rounds towards zero: -0.5 must fall in chunk -1, not 0.
        var (x0, x1) = ((int)MathF.Floor(min.X / ChunkSize), (int)MathF.Floor(max.X / ChunkSize));
        var (y0, y1) = ((int)MathF.Floor(min.Y / ChunkSize), (int)MathF.Floor(max.Y / ChunkSize));

        // Chunks are built one beyond the edge and kept until two beyond: walking along an edge costs nothing.
        dropped.Clear();
        foreach (var key in live.Keys)
            if (key.X < x0 - 2 || key.X > x1 + 2 || key.Y < y0 - 2 || key.Y > y1 + 2)
                dropped.Add(key);
        foreach (var key in dropped)
            Release(key);

        // Counted in chunks, like the keys. Without a focus it is the middle of the visible range:
        // chunks 2 to 4 span 2 to 5, so (2 + 4 + 1) / 2 = 3.5.
        var middle = focus() is { } f ? WorldMapper.ToServer(f) / ChunkSize : new Vector2(x0 + x1 + 1, y0 + y1 + 1) / 2;
        if (focus().HasValue)
            HideFogged(middle, settings.FogEnd / ChunkSize);
        var count = 0;
        for (var y = y0 - 1; y <= y1 + 1; y++)
        {
            for (var x = x0 - 1; x <= x1 + 1; x++)
            {
                var key = new ChunkKey(x, y);
                if (live.ContainsKey(key))
                    continue;
                if (count == wanted.Length)
                {
                    Array.Resize(ref wanted, count * 2);
                    Array.Resize(ref distances, count * 2);
                }
                distances[count] = Vector2.DistanceSquared(new(x + 0.5f, y + 0.5f), middle);
                wanted[count++] = key;
            }
        }
        if (count == 0)
            return;
        // Sorts both arrays by distance, so that the frame's few builds go to the nearest chunks;
        // what is left over is gathered anew next frame.
        distances.AsSpan(0, count).Sort(wanted.AsSpan(0, count));
        // Who has jumped somewhere else should not see the land appear piece by piece.
        var arrived = focus().HasValue && !live.ContainsKey(new((int)MathF.Floor(middle.X), (int)MathF.Floor(middle.Y)));
        // With 20 missing, 8 are built now; but if even the chunk under the focus is missing, all
        // 20 are.
        for (var i = 0; i < (arrived ? count : Math.Min(BuildsPerFrame, count)); i++)
            Build(wanted[i]);
    }

    /// <summary>The ground that a camera may see, in server units: no farther than the fog, with a margin.</summary>
    internal static (Vector2 Min, Vector2 Max) VisibleRect(Camera camera, Vector3? focus, float fogEnd)
    {
        var centre = focus is { } f ? WorldMapper.ToServer(f) : WorldMapper.ToServer(GroundHit(camera, new(0.5f, 0.5f), out var hit) ? hit : camera.Node.WorldPosition);
        var range = focus.HasValue ? Math.Min(Math.Max(fogEnd, 6000) + 3000, GroundReach) : MaxRange;
        var reach = new Vector2(range);
        var margin = new Vector2(ChunkSize);
        var (min, max) = (centre - margin, centre + margin);
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(0, 0), new(1, 0), new(0, 1), new(1, 1)])
        {
            Vector2 point;
            if (GroundHit(camera, corner, out var ground))
                point = WorldMapper.ToServer(ground);
            else
            {
                // A ray that meets no ground is followed along its compass direction for the full
                // range instead. Scene Z runs against the server's Y, hence the minus. A vertical
                // ray has no such direction and stays at the centre.
                var way = camera.RayThrough(corner).Direction;
                var flat = new Vector2(way.X, -way.Z);
                point = centre + (flat.Length() > 0.00001f ? Vector2.Normalize(flat) * range : default);
            }
            // Near the horizon a hit can be extremely far away; the clamp bounds how many chunks
            // are asked for.
            point = Vector2.Clamp(point, centre - reach, centre + reach);
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        }
        return (min, max);
    }

    private static bool GroundHit(Camera camera, Vector2 part, out Vector3 point) => camera.RayThrough(part).HitsGround(0, out point);

    /// <summary>Chunks wait ready behind the fog, but nobody sees them there.</summary>
    private void HideFogged(Vector2 middle, float fogEnd)
    {
        foreach (var (key, chunk) in live)
        {
            // The chunk's closest point to the middle, or the middle itself when it lies inside,
            // so a chunk shows as soon as any part of it comes within the fog's end.
            var nearest = Vector2.Clamp(middle, new(key.X, key.Y), new(key.X + 1, key.Y + 1));
            var shown = Vector2.DistanceSquared(middle, nearest) <= fogEnd * fogEnd;
            if (chunk.Node.Active != shown)
                chunk.Node.Active = shown;
        }
    }

    private void Build(ChunkKey key)
    {
        if (!pool.TryPop(out var chunk))
        {
            var mesh = shape.WithColours(new uint[Side * Side], new uint[Side * Side]);
            chunk = new(Node.AddChild("Ground chunk"), mesh);
            chunk.Node.Add(new MeshRenderer(mesh, material!) { Layer = DrawLayer.Ground, CastsShadow = false });
        }
        // Every vertex is painted over, so a pooled chunk keeps nothing of its former place.
        GroundColours.Paint(key.X * ChunkSize, key.Y * ChunkSize, Side, VertexStep, chunk.Mesh.Colours, chunk.Mesh.Details);
        chunk.Mesh.UpdateColours();
        chunk.Node.Position = WorldMapper.ToScene(key.X * ChunkSize, key.Y * ChunkSize);
        chunk.Node.Active = true;
        // Entered before the event, so that a listener already finds the key in Live; Release
        // likewise removes it first.
        live[key] = chunk;
        ChunkBuilt?.Invoke(key);
    }

    private void Release(ChunkKey key)
    {
        live.Remove(key, out var chunk);
        chunk!.Node.Active = false;
        pool.Push(chunk);
        ChunkReleased?.Invoke(key);
    }

    private static Mesh MakeShape()
    {
        var positions = new Vector3[Side * Side];
        var indices = new List<int>();
        for (var i = 0; i < positions.Length; i++)
        {
            var (row, column) = (i / Side, i % Side);
            positions[i] = new(column * VertexStep * WorldMapper.Scale, 0, -row * VertexStep * WorldMapper.Scale);
            // The last row and column start no square. Elsewhere vertex i makes two triangles: for
            // 0 they are 0, 1, 21 and 1, 22, 21. The 20 by 20 squares give 2400 indices.
            if (row < Side - 1 && column < Side - 1)
                indices.AddRange([i, i + 1, i + Side, i + 1, i + Side + 1, i + Side]);
        }
        return new Mesh("GroundChunk", positions, [.. indices]);
    }

    private sealed record Chunk(Node Node, Mesh Mesh);
}

/// <summary>A square of the ground, counted in chunks from the world's origin.</summary>
internal readonly record struct ChunkKey(int X, int Y);
