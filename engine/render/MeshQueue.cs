using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>
/// The single meshes of one pass, sent to the graphics card together. Ground and solid things are drawn in batches,
/// flat layers by height, and what is see-through from far to near.
/// </summary>
internal sealed unsafe class MeshQueue(RenderState state)
{
    // Flat layers and see-through things share one list, sorted by these; floats could not tell the layers apart.
    private const double LowestLayer = -1e9, BehindAll = -1e6;

    private readonly GL gl = state.Gl;
    private readonly GlObject buffer = new(state.Gl, GlKind.Buffer);
    private readonly List<Batch> ground = new(256), solid = new(256);
    private readonly List<(Batch Batch, InstanceData Data, bool Fading)> ordered = new(256);
    private double[] order = new double[256];
    private int[] orderOf = new int[256];
    private int flatCount, firstFlat, firstSolid, firstSeeThrough;
    private InstanceData[] upload = new InstanceData[1024];

    public void Clear()
    {
        foreach (var batch in ground)
            batch.Clear();
        foreach (var batch in solid)
            batch.Clear();
        ground.Clear();
        solid.Clear();
        ordered.Clear();
        flatCount = 0;
    }

    public void AddGround(Batch batch, in InstanceData data) => Add(ground, batch, data);
    public void AddSolid(Batch batch, in InstanceData data) => Add(solid, batch, data);

    public void AddFlat(float height, Batch batch, in InstanceData data)
    {
        Add(LowestLayer + height, batch, data, fading: false);
        flatCount++;
    }

    public void AddSeeThrough(float distance, Batch batch, in InstanceData data, bool fading) =>
        Add(batch.Material.Shader.DoubleSided ? BehindAll : -distance, batch, data, fading);

    public void Sort() => order.AsSpan(0, ordered.Count).Sort(orderOf.AsSpan(0, ordered.Count));

    public void Upload()
    {
        var total = ordered.Count;
        foreach (var batch in ground)
            total += batch.Count;
        foreach (var batch in solid)
            total += batch.Count;
        if (total > upload.Length)
            upload = new InstanceData[total * 3 / 2];

        firstFlat = CopyBatches(ground, 0);
        firstSolid = CopyOrdered(0, flatCount, firstFlat);
        firstSeeThrough = CopyBatches(solid, firstSolid);
        CopyOrdered(flatCount, ordered.Count, firstSeeThrough);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer.Id);
        fixed (InstanceData* data = upload)
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(total * InstanceData.Size), data, BufferUsageARB.StreamDraw);
    }

    public void DrawSolid() => DrawBatches(solid, firstSolid);

    /// <param name="pictures">Where there is a picture, it replaces the ground and the layers on it.</param>
    public void DrawGround(GroundPictures? pictures)
    {
        var first = 0;
        foreach (var batch in ground)
        {
            if (pictures?.Find(batch.Mesh) is { } picture)
            {
                Cover.Mark(gl, Cover.Picture);
                state.BindTexture(ShaderProgram.PictureUnit, picture.Shown!.Id);
                gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.TextureUnit);
                state.UseMaterial(batch.Material, picture.Motion, Shader.Get("GroundPicture")).SetPictureArea(picture.Area);
            }
            else
            {
                Cover.Mark(gl, Cover.Ground);
                state.UseMaterial(batch.Material, TraitsOf(batch), batch.Material.Shader);
            }
            Draw(batch, first, batch.Count);
            first += batch.Count;
        }
    }

    /// <summary>The ground and its layers, for a picture.</summary>
    public void DrawGroundPicture()
    {
        DrawBatches(ground, 0, ShaderTraits.Picture);
        DrawOrdered(0, flatCount, firstFlat, ShaderTraits.Picture);
    }

    /// <summary>The flat layers lie too close together for depth among themselves.</summary>
    public void DrawFlat()
    {
        gl.Disable(EnableCap.DepthTest);
        DrawOrdered(0, flatCount, firstFlat);
        gl.Enable(EnableCap.DepthTest);
    }

    public void DrawSeeThrough() => DrawOrdered(flatCount, ordered.Count, firstSeeThrough);

    /// <summary>Only the depth of what is solid, for shadows.</summary>
    public void DrawDepth(Shader depth)
    {
        var first = firstSolid;
        foreach (var batch in solid)
        {
            state.Use(depth, ShaderTraits.Depth | TraitsOf(batch));
            Draw(batch, first, batch.Count);
            first += batch.Count;
        }
    }

    private static void Add(List<Batch> list, Batch batch, in InstanceData data)
    {
        if (batch.Count == 0)
            list.Add(batch);
        batch.Add(data);
    }

    private void Add(double key, Batch batch, in InstanceData data, bool fading)
    {
        var index = ordered.Count;
        if (index == order.Length)
        {
            Array.Resize(ref order, index * 2);
            Array.Resize(ref orderOf, index * 2);
        }
        (order[index], orderOf[index]) = (key, index);
        ordered.Add((batch, data, fading));
    }

    private int CopyBatches(List<Batch> list, int at)
    {
        foreach (var batch in list)
        {
            batch.Items.CopyTo(upload.AsSpan(at));
            at += batch.Count;
        }
        return at;
    }

    private int CopyOrdered(int from, int to, int at)
    {
        var items = CollectionsMarshal.AsSpan(ordered);
        for (var i = from; i < to; i++)
            upload[at++] = items[orderOf[i]].Data;
        return at;
    }

    private void DrawBatches(List<Batch> list, int first, ShaderTraits traits = ShaderTraits.None)
    {
        foreach (var batch in list)
        {
            state.UseMaterial(batch.Material, traits | TraitsOf(batch), batch.Material.Shader);
            Draw(batch, first, batch.Count);
            first += batch.Count;
        }
    }

    private void DrawOrdered(int from, int to, int first, ShaderTraits traits = ShaderTraits.None)
    {
        if (from == to)
            return;
        gl.DepthMask(false);
        gl.Enable(EnableCap.Blend);
        for (var i = from; i < to;)
        {
            var (batch, _, fading) = ordered[orderOf[i]];
            var run = 1;
            while (i + run < to && ordered[orderOf[i + run]].Batch == batch && ordered[orderOf[i + run]].Fading == fading)
                run++;
            Cover.Test(gl, batch.Material.LiesOnGround);
            if (fading)
                DrawFading(batch, first, run);
            else
            {
                state.UseMaterial(batch.Material, traits | TraitsOf(batch), batch.Material.Shader);
                if (traits.HasFlag(ShaderTraits.Picture))
                    state.BlendIntoPicture();
                else
                    state.SetBlend(batch.Material.Shader.Blend);
                Draw(batch, first, run);
            }
            first += run;
            i += run;
        }
        gl.Enable(EnableCap.CullFace);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
    }

    /// <summary>A see-through solid: its depth first, so that no inner side shines through its front.</summary>
    private void DrawFading(Batch batch, int first, int count)
    {
        if ((batch.Material.Shader.Fades ? batch.Material.Shader : Shader.Find("FadeLit")) is not { } shader)
            return;
        state.UseMaterial(batch.Material, TraitsOf(batch), shader);
        gl.ColorMask(false, false, false, false);
        gl.DepthMask(true);
        Draw(batch, first, count);
        gl.ColorMask(true, true, true, true);
        gl.DepthMask(false);
        state.SetBlend(Blend.Alpha);
        Draw(batch, first, count);
    }

    private void Draw(Batch batch, int first, int count)
    {
        var mesh = GpuMesh.Of(gl, batch.Mesh);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer.Id);
        mesh.BindMoving(first);
        state.Draw(mesh, batch.Mesh.Parts[batch.Part], count);
    }

    private static ShaderTraits TraitsOf(Batch batch) => batch.Mesh.Skinned ? ShaderTraits.Skinned : ShaderTraits.None;
}
