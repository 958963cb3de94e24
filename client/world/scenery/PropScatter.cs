/*
 * Turns the ground's chunks into scenery and draws it in every frame. When the ground builds a
 * chunk, its props are rolled and stored as one entry for each model part, plus a ground shade for
 * kinds that are not low; when the chunk goes, its entries leave and the holder is pooled.
 * LateUpdate waits for the models, rolls again if the scenery level has changed, then sorts what
 * is in range and in view into instance buffers and draws them. An entry refers to its mesh and
 * buffers by an index into one shared list.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Game.Engine;

namespace Game.Client;

/// <summary>
/// Plants and stones on the ground. They are no objects: the placements of those in view are gathered in every frame, one
/// list for each mesh, which costs less than drawing what nobody sees.
/// </summary>
internal sealed class PropScatter(ViewSettings settings, Func<Vector3?> focus, PropModels models, BiomeGround ground) : Component
{
    /// <summary>
    /// Sets the height of chunk boxes, the reach of shadows and the stretch that may hide the
    /// character, so a taller prop could be culled too early.
    /// </summary>
    private const float Tallest = 7;   // metres, with room for what sways
    /// <summary>
    /// 4.2 * 1.2 + 3 = 8.04.
    /// </summary>
    private const float OpensWithin = PropModels.Opens * 1.2f + 3;   // with the spread of a crown

    private readonly Dictionary<ChunkKey, Chunk> chunks = [];
    private readonly Stack<Chunk> pool = [];
    private readonly SceneryRoll roll = new();
    private readonly List<PlacedProp> rolled = [];
    /// <summary>
    /// Only grows: props keep their index into it, so entries must not be removed or reordered.
    /// </summary>
    private readonly List<Drawn> drawn = [];
    /// <summary>
    /// Part equality compares the materials array by reference. It works because PropModels.Of
    /// returns the same dressed model for the same key; fresh arrays would add a draw entry for
    /// each prop.
    /// </summary>
    private readonly Dictionary<PropPart, int> numbers = [];
    /// <summary>
    /// Indexed by the form's number, so the forms must count up from 0 without gaps.
    /// </summary>
    private readonly PropPart[] shades = [.. Enum.GetValues<GroundShade.Form>().Select(form => new PropPart(Shapes.Quad, [GroundShade.Material(form)], Matrix4x4.Identity))];
    private SceneryLevel rolledFor;

    /// <summary>Everything that is placed now, in view or not.</summary>
    public int Count { get; private set; }

    protected override void OnCreate()
    {
        ground.ChunkBuilt += ChunkBuilt;
        ground.ChunkReleased += ChunkReleased;
    }

    protected override void OnDestroy()
    {
        ground.ChunkBuilt -= ChunkBuilt;
        ground.ChunkReleased -= ChunkReleased;
    }

    protected override void LateUpdate()
    {
        if (!models.Ready)
            return;
        // Comes before the check for Off, so that switching off still releases the placed chunks.
        if (rolledFor != settings.Scenery)
            RollAll();
        if (settings.Scenery == SceneryLevel.Off || Scene.MainCamera is not { } camera)
            return;
        var centre = ViewCentre(camera);
        var range = settings.FogEnd * WorldMapper.Scale;
        var shadows = settings.ShadowQuality == ShadowLevel.All;
        // Over this stretch of the ground stands what may hide the player's character.
        var back = camera.Node.WorldPosition - centre;
        // The line of sight to the camera rises, and things up to Tallest can cross it only until
        // it is that high. With the camera 14 up and 10 away that is 7 / 14 of the way, so 5. The
        // 0.1 guards against a camera level with the centre or below it.
        var hidden = new Vector2(back.X, back.Z) * Math.Min(1, Tallest / Math.Max(back.Y, 0.1f));
        Gather(camera.Frustum, centre, range, shadows ? ShadowOf(Tallest) : default, hidden);

        foreach (var shade in shades)
            GroundShade.Fit(shade.Materials[0], settings.ShadowQuality);
        // One box around the whole range serves all draws, as Gather has already culled chunk by
        // chunk.
        var everywhere = new Bounds(centre - new Vector3(range + 10), centre + new Vector3(range + 10));
        foreach (var entry in drawn)
            for (var i = 0; i < entry.Part.Materials.Length; i++)
            {
                Scene.DrawInstances(entry.Buffer, entry.Part.Mesh, i, entry.Part.Materials[i], 0, entry.Buffer.Count, everywhere, shadows);
                if (entry.Opening is { } opening)
                    Scene.DrawInstances(opening.Buffer, entry.Part.Mesh, i, opening.Materials[i], 0, opening.Buffer.Count, everywhere, shadows);
            }
    }

    private void Gather(Frustum view, Vector3 centre, float range, Vector3 shadow, Vector2 hidden)
    {
        foreach (var entry in drawn)
        {
            entry.Buffer.Clear();
            entry.Opening?.Buffer.Clear();
        }
        var middle = new Vector2(centre.X, centre.Z);
        foreach (var chunk in chunks.Values)
        {
            if (chunk.Props.Count == 0)
                continue;
            // The point of the chunk nearest to the centre, or the centre itself when it lies
            // inside, which makes the distance 0.
            var nearest = Vector2.Clamp(middle, new(chunk.Box.Min.X, chunk.Box.Min.Z), new(chunk.Box.Max.X, chunk.Box.Max.Z));
            // What stands outside the view may still throw its shadow into it.
            if (Vector2.DistanceSquared(middle, nearest) > range * range
                || !view.Sees(new Bounds(Vector3.Min(chunk.Box.Min, chunk.Box.Min + shadow), Vector3.Max(chunk.Box.Max, chunk.Box.Max + shadow))))
                continue;
            foreach (ref readonly var prop in CollectionsMarshal.AsSpan(chunk.Props))
            {
                if (Vector2.DistanceSquared(middle, prop.At) > range * range)
                    continue;
                // Each entry goes into one of the two buffers, so nothing is drawn both solid and
                // opened.
                var entry = drawn[prop.Part];
                (entry.Opening is { } opening && IsNear(prop.At - middle, hidden) ? opening.Buffer : entry.Buffer).Add(prop.Place);
            }
        }
    }

    private static bool IsNear(Vector2 at, Vector2 way)
    {
        // The nearest point on the stretch from the centre (0) to its end (1). For at (3, 10) and
        // way (0, 5) the quotient 2 becomes 1, and the squared distance 9 + 25 = 34 is below 64.6:
        // near.
        var along = Math.Clamp(Vector2.Dot(at, way) / Math.Max(way.LengthSquared(), 0.01f), 0, 1);
        return Vector2.DistanceSquared(at, way * along) < OpensWithin * OpensWithin;
    }

    /// <summary>How far the shadow of something that high reaches over the ground.</summary>
    private Vector3 ShadowOf(float height)
    {
        // A light falling at Y = -0.5 moves the shadow of something 7 high by 14 times its level
        // part. Near the horizon that would grow without limit, so a flat light gives no reach.
        var light = Vector3.Transform(Vector3.UnitZ, Scene.Light.Rotation);
        return light.Y < -0.1f ? light with { Y = 0 } * (height / -light.Y) : default;
    }

    /// <summary>What the camera follows; without that, the middle of the ground in view.</summary>
    private Vector3 ViewCentre(Camera camera)
    {
        if (focus() is { } point)
            return point;
        // The upper ray may miss the ground when the camera looks over the horizon; then the
        // middle ray decides, and last the camera's own place.
        if (camera.RayThrough(new(0.5f, 0)).HitsGround(0, out var bottom) && camera.RayThrough(new(0.5f, 1)).HitsGround(0, out var top))
            return (bottom + top) / 2;
        return camera.RayThrough(new(0.5f, 0.5f)).HitsGround(0, out var hit) ? hit : camera.Node.WorldPosition;
    }

    private void ChunkBuilt(ChunkKey key)
    {
        if (rolledFor != SceneryLevel.Off)
            Roll(key);
    }

    private void ChunkReleased(ChunkKey key)
    {
        // Chunks that were built while scenery was off have no entry here.
        if (!chunks.Remove(key, out var chunk))
            return;
        Count -= chunk.Props.Count;
        chunk.Props.Clear();
        pool.Push(chunk);
    }

    private void RollAll()
    {
        // Set first, because ChunkBuilt and Roll read it.
        rolledFor = settings.Scenery;
        foreach (var key in ground.Live)
        {
            // Without the release, Roll would replace the old chunk in the dictionary while Count
            // still held its entries.
            ChunkReleased(key);
            ChunkBuilt(key);
        }
    }

    private void Roll(ChunkKey key)
    {
        rolled.Clear();
        roll.Fill(key, rolledFor, models.Counts, rolled);
        if (!pool.TryPop(out var chunk))
            chunk = new();
        var corner = WorldMapper.ToScene(key.X * GroundCell.Size, key.Y * GroundCell.Size);
        const float size = GroundCell.Size * WorldMapper.Scale;
        // A chunk extends from its corner towards +X and -Z; the extra 1 on each side leaves room
        // for props that overhang the edge.
        chunk.Box = new(corner - new Vector3(1, 0, size + 1), corner + new Vector3(size + 1, Tallest, 1));
        foreach (ref readonly var prop in CollectionsMarshal.AsSpan(rolled))
        {
            var at = new Vector2(prop.Place.M41, prop.Place.M43);
            var model = models.Of(prop);
            foreach (var part in model.Parts)
                chunk.Props.Add(new(new(part.Local * prop.Place), at, NumberOf(part)));
            if (!PropKinds.IsLow(prop.Kind))
            {
                var form = prop.Kind switch { PropKind.Pine => GroundShade.Form.Cone, PropKind.DeadTree => GroundShade.Form.Branches, _ => GroundShade.Form.Crown };
                // M22 is the prop's size, as an even scale and a turn about Y leave it untouched.
                var height = prop.Place.M22 * (PropKinds.IsTall(prop.Kind) ? 1 : 0.45f);   // bushes and stones have no trunk below the crown
                var reach = model.Reach * prop.Place.M22;
                chunk.Props.Add(new(new(Matrix4x4.CreateScale(reach, height, reach) * Matrix4x4.CreateTranslation(prop.Place.Translation)), at, NumberOf(shades[(int)form])));
            }
        }
        // Counts entries, not plants: a model of two parts with a shade adds 3.
        Count += chunk.Props.Count;
        chunks[key] = chunk;
    }

    private int NumberOf(PropPart part)
    {
        if (!numbers.TryGetValue(part, out var number))
        {
            numbers[part] = number = drawn.Count;
            // The first material decides for the whole part whether it can open.
            drawn.Add(new(part, new InstanceBuffer(64), part.Materials[0].Opens > 0 ? Opening.Of(part) : null));
        }
        return number;
    }

    private readonly record struct Prop(Placement Place, Vector2 At, int Part);

    private sealed record Drawn(PropPart Part, InstanceBuffer Buffer, Opening? Opening);

    /// <summary>The few that stand around the player's character and let it be seen.</summary>
    private sealed record Opening(InstanceBuffer Buffer, Material[] Materials)
    {
        /// <summary>
        /// Copies keep the solid instances opaque, and their order must match the mesh's, since
        /// LateUpdate uses one index for both.
        /// </summary>
        public static Opening Of(PropPart part) => new(new InstanceBuffer(8), Array.ConvertAll(part.Materials, source =>
        {
            var material = source.Copy();
            material.Transparent = true;
            return material;
        }));
    }

    private sealed class Chunk
    {
        public List<Prop> Props { get; } = [];
        public Bounds Box { get; set; }
    }
}
