using System.Numerics;
using System.Runtime.InteropServices;

namespace Game.Engine;

/// <summary>Chooses which single meshes of the scene a pass draws, how finely, and puts them into the queue.</summary>
internal sealed class MeshCollector(MeshQueue queue)
{
    private const int FramesToKeepBatches = 600;

    private readonly Dictionary<(Mesh, int, Material), Batch> batches = [];
    private int frame;

    public void BeginFrame()
    {
        frame++;
        if (frame % FramesToKeepBatches == 0)
            ForgetUnusedBatches();
    }

    public void CollectView(Scene scene, Camera camera, in PassView view)
    {
        queue.Clear();
        var forward = camera.Node.Forward;
        var fog = scene.Fog.On && camera.Light == null ? scene.Fog : null;
        foreach (var renderer in scene.Renderers.Items)
        {
            var (centre, radius) = renderer.Place();
            if (renderer.Opacity <= 0 || !view.Frustum.Sees(centre, radius) || fog != null && IsLost(fog, centre, radius))
                continue;
            // A figure's ball has room for every pose: its body is much nearer to the middle.
            var mesh = renderer.Level(view.ErrorAt(Vector3.Distance(view.Eye, centre) - (renderer.Animator == null ? radius : radius * 0.4f)));
            for (var slot = 0; slot < renderer.Slots; slot++)
            {
                if (mesh.Parts[slot].IndexCount == 0)
                    continue;
                ref var part = ref renderer.SlotAt(slot);
                var batch = BatchOf(renderer, mesh, slot);
                var data = Describe(renderer, part);
                var fading = renderer.Opacity < 0.999f;
                if (renderer.Layer == DrawLayer.Flat)
                    queue.AddFlat(centre.Y, batch, data);
                else if (fading || part.Material.Transparent || part.Material.Shader.Blend != Blend.Opaque)
                    queue.AddSeeThrough(Vector3.Dot(centre - view.Eye, forward), batch, data, fading);
                else if (renderer.Layer == DrawLayer.Ground)
                    queue.AddGround(batch, data);
                else
                    queue.AddSolid(batch, data);
            }
        }
        queue.Sort();
    }

    /// <summary>One piece of the ground and the layers that lie on it, for its picture.</summary>
    public void CollectGround(Scene scene, MeshRenderer piece, Vector3 middle, float reach)
    {
        queue.Clear();
        queue.AddGround(BatchOf(piece, piece.Mesh, 0), Describe(piece, piece.SlotAt(0)));
        foreach (var renderer in scene.Renderers.Items)
        {
            if (renderer.Layer != DrawLayer.Flat || !renderer.SlotAt(0).Material.LiesOnGround)
                continue;
            var (centre, radius) = renderer.Place();
            if (Vector3.Distance(centre, middle) < radius + reach)
                queue.AddFlat(centre.Y, BatchOf(renderer, renderer.Mesh, 0), Describe(renderer, renderer.SlotAt(0)));
        }
        queue.Sort();
    }

    /// <param name="done">What the sharper map holds: whoever is wholly in it casts no shadow beyond it.</param>
    public void CollectShadows(Scene scene, in PassView view, Frustum? done)
    {
        queue.Clear();
        foreach (var renderer in scene.Renderers.Items)
        {
            if (!renderer.CastsShadow || renderer.Layer != DrawLayer.Solid || renderer.Opacity < 0.5f)
                continue;
            var (centre, radius) = renderer.Place();
            if (!view.Frustum.Sees(centre, radius) || done?.Holds(centre, radius * 1.2f) == true)
                continue;
            var mesh = renderer.Level(view.ErrorInShadow);
            for (var slot = 0; slot < renderer.Slots; slot++)
            {
                ref var part = ref renderer.SlotAt(slot);
                if (part.Material.Transparent || part.Material.Shader.Blend != Blend.Opaque || mesh.Parts[slot].IndexCount == 0)
                    continue;
                queue.AddSolid(BatchOf(renderer, mesh, slot), Describe(renderer, part));
            }
        }
    }

    /// <summary>Nothing of it is left to see: the fog ends before it begins.</summary>
    private static bool IsLost(Fog fog, Vector3 centre, float radius)
    {
        var (x, z) = (centre.X - fog.Centre.X, centre.Z - fog.Centre.Z);
        return x * x + z * z > (fog.End + radius) * (fog.End + radius);
    }

    private static InstanceData Describe(MeshRenderer renderer, in MeshRenderer.Slot part)
    {
        var data = renderer.placed;
        var material = part.Material;
        data.Colour = part.Tint is { } tint ? material.Colour * tint : material.Colour;
        if (renderer.Opacity < 1)
            data.Colour = data.Colour.WithAlpha(data.Colour.A * renderer.Opacity);
        data.More = new(renderer.Animator?.FirstJoint ?? 0, material.Sway, material.Glow, renderer.ReceivesShadow ? 1 : 0);
        return data;
    }

    private Batch BatchOf(MeshRenderer renderer, Mesh mesh, int slot)
    {
        ref var part = ref renderer.SlotAt(slot);
        if (part.Batch?.Material != part.Material || part.Batch.Mesh != mesh || part.Batch.LastFrame < 0)
        {
            ref var batch = ref CollectionsMarshal.GetValueRefOrAddDefault(batches, (mesh, slot, part.Material), out _);
            part.Batch = batch ??= new Batch(mesh, slot, part.Material);
        }
        part.Batch.LastFrame = frame;
        return part.Batch;
    }

    private void ForgetUnusedBatches()
    {
        foreach (var (key, batch) in batches)
        {
            if (frame - batch.LastFrame < FramesToKeepBatches)
                continue;
            batch.LastFrame = -1;   // renderers that still know it ask anew
            batches.Remove(key);
        }
    }
}
