using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>
/// Draws a scene with OpenGL. A view is drawn in this order: ground, flat layers by height, solid things,
/// sky, see-through things from far to near, particles.
/// </summary>
public sealed unsafe class Renderer
{
    private const int JointRowsInBuffer = 3;

    /// <summary>Shapes may be simplified by this many pixels.</summary>
    private const float PixelError = 2;

    /// <summary>Sunlight against the light from the sky: judged by eye, so that shadows read and midday glows.</summary>
    private const float SunGain = 1.88f, WarmGain = 0.5f;

    private readonly GL gl;
    private readonly ViewTarget window;
    private readonly ShadowMap shadowMap;
    private readonly Task<Texture> noise = Task.Run(NoiseTexture.Make);   // ready by the first frame, while the window opens
    private readonly GlObject frameBlock, moving, joints, jointTexture, quads, quadArray, nothing;
    private readonly Dictionary<(Shader, ShaderTraits), ShaderProgram> programs = [];
    private readonly Dictionary<(Mesh, int, Material), Batch> batches = [];
    private readonly List<Batch> solid = new(256);
    private readonly List<Batch> ground = new(256);
    private readonly List<(Batch Batch, InstanceData Data, bool Fading)> ordered = new(256);
    private readonly ParticlePool.Quad[] quadData = new ParticlePool.Quad[4096];
    private int uploadedJoints;   // rows
    private double[] order = new double[256];   // floats could not tell the layers apart
    private int[] orderOf = new int[256];
    private InstanceData[] upload = new InstanceData[1024];
    private DrawCounts counts;
    private FrameData frame;
    private Frustum frustum;
    private int frameNumber;
    private Vector3 eye;
    private float viewError;         // how wrong a shape may be one metre before the eye
    private float errorAtOneMetre;   // the same in this pass
    private float errorAnywhere;     // and in shadows, wherever it is
    private float sharpReach;
    private ShaderProgram? current;
    private ShaderProgram? shadowStill, shadowSkinned;

    public Renderer(GL gl)
    {
        this.gl = gl;
        window = new ViewTarget(gl);
        shadowMap = new ShadowMap(gl);
        frameBlock = new GlObject(gl, GlKind.Buffer);
        moving = new GlObject(gl, GlKind.Buffer);
        joints = new GlObject(gl, GlKind.Buffer);
        jointTexture = new GlObject(gl, GlKind.Texture);
        quads = new GlObject(gl, GlKind.Buffer);
        nothing = new GlObject(gl, GlKind.VertexArray);
        quadArray = new GlObject(gl, GlKind.VertexArray);
        MakeQuadArray();
    }

    /// <summary>Pixels of the 3D view in relation to the window's; the interface stays sharp.</summary>
    public float RenderScale { get; set; } = 1;

    public DrawCounts Counts { get; private set; }

    /// <summary>Draws every camera: those with a picture of their own first, then the main one into the window.</summary>
    /// <param name="output">The window's framebuffer. It stays bound, for what is drawn on top.</param>
    public void Draw(Scene scene, int width, int height, uint output = 0)
    {
        GlObject.DeleteReleased(gl);
        frameNumber++;
        counts = default;
        uploadedJoints = -1;
        gl.VertexAttrib4(2, 1, 1, 1, 1f);   // the colour of meshes that bring none
        foreach (var camera in scene.Cameras)
        {
            if (!camera.active || camera.Target is not { } picture)
                continue;
            if (picture.View?.Gl != gl)
                picture.View = new ViewTarget(gl);
            picture.View.Resize((uint)picture.Width, (uint)picture.Height);
            DrawView(scene, camera, picture.View);
            Encode(picture.View, picture.View.Output(picture), picture.Width, picture.Height);
        }
        if (scene.MainCamera is { } main)
        {
            window.Resize((uint)Math.Max(1, MathF.Round(width * RenderScale)), (uint)Math.Max(1, MathF.Round(height * RenderScale)));
            DrawView(scene, main, window);
            Encode(window, output, width, height);
        }
        else
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, output);
            gl.Viewport(0, 0, (uint)width, (uint)height);
            gl.ClearColor(0.05f, 0.06f, 0.08f, 1);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }
        gl.BindVertexArray(0);
        if (frameNumber % 600 == 0)
            ForgetUnusedBatches();
        Counts = counts;
    }

    private void DrawView(Scene scene, Camera camera, ViewTarget target)
    {
        var light = camera.Light ?? scene.Light;
        FillFrame(scene, camera, light);
        var viewProjection = frame.ViewProjection;
        eye = camera.Node.WorldPosition;
        viewError = PixelError * 2 * MathF.Tan(camera.FieldOfView * MathF.PI / 360) / target.Height;
        if (light.Shadows && camera.Light == null)
            DrawShadows(scene, camera, light);
        frame.ViewProjection = viewProjection;
        UploadFrame();

        target.Begin();
        gl.Enable(EnableCap.DepthTest);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.StencilTest);
        gl.FrontFace(FrontFaceDirection.CW);
        gl.Enable(EnableCap.CullFace);
        gl.CullFace(TriangleFace.Back);
        var background = Linear(camera.Background);
        gl.ClearColor(background.X, background.Y, background.Z, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        shadowMap.Bind();
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.NoiseUnit);
        noise.Result.Bind(gl);
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.TextureUnit);

        frustum = new Frustum(viewProjection);
        current = null;
        (errorAtOneMetre, errorAnywhere) = (viewError, 0);
        CollectView(scene, camera);
        UploadJoints(scene);
        UploadMoving();
        var first = DrawBatches(ground, 0);
        first = DrawOrdered(first, flat: true);
        DrawFlatInstances(scene);
        first = DrawBatches(solid, first);
        DrawInstances(scene, shadows: false, seeThrough: false, Blend.Opaque);
        if (camera.ShowsSky && scene.Sky.On && camera.Light == null)
            DrawSky();
        DrawOrdered(first, flat: false);
        DrawSeeThroughInstances(scene);
        DrawParticles(scene);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
        target.Resolve();
    }

    private void DrawShadows(Scene scene, Camera camera, Light light)
    {
        var reach = light.ShadowDistance;
        // What the player looks at lies around the fog's centre: the sharp map ends a little behind it.
        var focus = scene.Fog.On ? Vector3.Distance(camera.Node.WorldPosition, scene.Fog.Centre) : 20;
        var wanted = Math.Clamp(focus * 1.5f, 8, MathF.Min(reach * 0.5f, 32));
        if (MathF.Abs(wanted - sharpReach) > 0.05f * sharpReach)   // a steady size keeps the edges from flickering
            sharpReach = wanted;
        var split = sharpReach;
        shadowStill ??= new ShaderProgram(gl, Shader.Get("Depth"), ShaderTraits.Depth);
        shadowSkinned ??= new ShaderProgram(gl, Shader.Get("Depth"), ShaderTraits.Depth | ShaderTraits.Skinned);
        var rotation = light.Rotation;
        var near = ShadowMap.Fit(camera, rotation, camera.Near, split, out var texel);
        var far = ShadowMap.Fit(camera, rotation, split * 0.8f, reach, out var farTexel);
        frame.SunColour.W = texel;
        shadowMap.Begin();
        gl.FrontFace(FrontFaceDirection.CW);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.ScissorTest);
        for (var half = 0; half < 2; half++)
        {
            shadowMap.BeginHalf(half);
            frame.ViewProjection = half == 0 ? near : far;
            UploadFrame();
            frustum = new Frustum(frame.ViewProjection);
            (errorAtOneMetre, errorAnywhere) = (0, 4 * (half == 0 ? texel : farTexel));
            CollectShadows(scene, half == 1 ? new Frustum(near) : null);
            UploadJoints(scene);
            UploadMoving();
            var first = 0;
            foreach (var batch in solid)
            {
                Use(batch.Mesh.Skinned ? shadowSkinned : shadowStill);
                DrawBatch(batch, first);
                first += batch.Count;
            }
            DrawInstances(scene, shadows: true, seeThrough: true, Blend.Opaque);
        }
        shadowMap.End();
        frame.NearShadow = ShadowMap.ToTexture(near, 0);
        frame.FarShadow = ShadowMap.ToTexture(far, 1);
    }

    /// <param name="done">What the sharper map holds: whoever is wholly in it casts no shadow beyond it.</param>
    private void CollectShadows(Scene scene, Frustum? done)
    {
        ClearLists();
        foreach (var renderer in scene.Renderers.Items)
        {
            if (!renderer.CastsShadow || renderer.Layer != DrawLayer.Solid || renderer.Opacity < 0.5f)
                continue;
            var (centre, radius) = renderer.Place();
            if (!frustum.Sees(centre, radius) || done?.Holds(centre, radius * 1.2f) == true)
                continue;
            var mesh = renderer.Level(ErrorAt(Vector3.Distance(eye, centre) - radius));
            for (var slot = 0; slot < renderer.Slots; slot++)
            {
                ref var part = ref renderer.SlotAt(slot);
                if (part.Material.Transparent || part.Material.Shader.Blend != Blend.Opaque || mesh.Parts[slot].IndexCount == 0)
                    continue;
                Add(solid, BatchOf(renderer, mesh, slot), Describe(renderer, part));
            }
        }
    }

    private void CollectView(Scene scene, Camera camera)
    {
        ClearLists();
        var forward = camera.Node.Forward;
        foreach (var renderer in scene.Renderers.Items)
        {
            var (centre, radius) = renderer.Place();
            if (renderer.Opacity <= 0 || !frustum.Sees(centre, radius) || LostInFog(scene.Fog, centre, radius))
                continue;
            // A figure's ball has room for every pose: its body is much nearer to the middle.
            var mesh = renderer.Level(ErrorAt(Vector3.Distance(eye, centre) - (renderer.Animator == null ? radius : radius * 0.4f)));
            for (var slot = 0; slot < renderer.Slots; slot++)
            {
                if (mesh.Parts[slot].IndexCount == 0)
                    continue;
                ref var part = ref renderer.SlotAt(slot);
                var batch = BatchOf(renderer, mesh, slot);
                var data = Describe(renderer, part);
                var fading = renderer.Opacity < 0.999f;
                if (renderer.Layer == DrawLayer.Flat)
                    Order(-1e9 + centre.Y, batch, data, false);   // flat layers first, lowest first
                else if (fading || part.Material.Transparent || part.Material.Shader.Blend != Blend.Opaque)
                    Order(part.Material.Shader.DoubleSided ? -1e6f : -Vector3.Dot(centre - eye, forward), batch, data, fading);
                else
                    Add(renderer.Layer == DrawLayer.Ground ? ground : solid, batch, data);
            }
        }
        order.AsSpan(0, ordered.Count).Sort(orderOf.AsSpan(0, ordered.Count));
    }

    /// <summary>Nothing of it is left to see: the fog ends before it begins.</summary>
    private bool LostInFog(Fog fog, Vector3 centre, float radius)
    {
        if (frame.FogRange.Z <= 0)
            return false;
        var (x, z) = (centre.X - fog.Centre.X, centre.Z - fog.Centre.Z);
        return x * x + z * z > (fog.End + radius) * (fog.End + radius);
    }

    private float ErrorAt(float distance) => MathF.Max(distance, 0) * errorAtOneMetre + errorAnywhere;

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
        part.Batch.LastFrame = frameNumber;
        return part.Batch;
    }

    private void ClearLists()
    {
        foreach (var batch in ground)
            batch.Clear();
        foreach (var batch in solid)
            batch.Clear();
        ground.Clear();
        solid.Clear();
        ordered.Clear();
    }

    private static void Add(List<Batch> list, Batch batch, in InstanceData data)
    {
        if (batch.Count == 0)
            list.Add(batch);
        batch.Add(data);
    }

    private void Order(double key, Batch batch, in InstanceData data, bool fading)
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

    /// <summary>All instances in the order in which they are drawn: ground, flat, solid, see-through.</summary>
    private void UploadMoving()
    {
        var total = ordered.Count;
        foreach (var batch in ground)
            total += batch.Count;
        foreach (var batch in solid)
            total += batch.Count;
        if (total > upload.Length)
            upload = new InstanceData[total * 3 / 2];
        var at = 0;
        Take(ground);
        var next = 0;
        for (; next < ordered.Count && order[next] < -1e8f; next++)
            upload[at++] = ordered[orderOf[next]].Data;
        Take(solid);
        for (; next < ordered.Count; next++)
            upload[at++] = ordered[orderOf[next]].Data;

        gl.BindBuffer(BufferTargetARB.ArrayBuffer, moving.Id);
        fixed (InstanceData* data = upload)
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(at * InstanceData.Size), data, BufferUsageARB.StreamDraw);

        void Take(List<Batch> list)
        {
            foreach (var batch in list)
            {
                batch.Items.CopyTo(upload.AsSpan(at));
                at += batch.Count;
            }
        }
    }

    private int DrawBatches(List<Batch> list, int first)
    {
        foreach (var batch in list)
        {
            UseMaterial(batch.Material, batch.Mesh.Skinned ? ShaderTraits.Skinned : 0, batch.Material.Shader);
            DrawBatch(batch, first);
            first += batch.Count;
        }
        return first;
    }

    private void DrawBatch(Batch batch, int first) => DrawMoving(batch, first, batch.Count);

    private void DrawMoving(Batch batch, int first, int count)
    {
        var mesh = GpuMesh.Of(gl, batch.Mesh);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, moving.Id);
        mesh.BindMoving(first);
        Draw(mesh, batch.Mesh.Parts[batch.Part], count);
    }

    private void Draw(GpuMesh mesh, MeshPart part, int count)
    {
        if (part.IndexCount == 0)
            return;
        mesh.Draw(part, count);
        counts.Draws++;
        counts.Instances += count;
        counts.Triangles += part.IndexCount / 3 * count;
        counts.Vertices += Math.Min(mesh.Vertices, part.IndexCount) * count;
    }

    /// <summary>Draws the flat layers (no depth among themselves: they lie too close together), or what is see-through.</summary>
    private int DrawOrdered(int first, bool flat)
    {
        int from = 0, to = 0;
        while (to < ordered.Count && order[to] < -1e8f)
            to++;
        if (!flat)
            (from, to) = (to, ordered.Count);
        if (from == to)
            return first;
        if (flat)
            gl.Disable(EnableCap.DepthTest);
        gl.DepthMask(false);
        gl.Enable(EnableCap.Blend);
        for (var i = from; i < to;)
        {
            var (batch, _, fading) = ordered[orderOf[i]];
            var run = 1;
            while (i + run < to && ordered[orderOf[i + run]].Batch == batch && ordered[orderOf[i + run]].Fading == fading)
                run++;
            if (fading)
                DrawFading(batch, first, run);
            else
            {
                UseMaterial(batch.Material, batch.Mesh.Skinned ? ShaderTraits.Skinned : 0, batch.Material.Shader);
                SetBlend(batch.Material.Shader.Blend);
                DrawMoving(batch, first, run);
            }
            first += run;
            i += run;
        }
        gl.Enable(EnableCap.CullFace);
        gl.Enable(EnableCap.DepthTest);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
        return first;
    }

    /// <summary>A see-through solid: its depth first, so that no inner side shines through its front.</summary>
    private void DrawFading(Batch batch, int first, int count)
    {
        if (Shader.Find("Shaders/FadeLit") is not { } shader)
            return;
        UseMaterial(batch.Material, batch.Mesh.Skinned ? ShaderTraits.Skinned : 0, shader);
        gl.ColorMask(false, false, false, false);
        gl.DepthMask(true);
        DrawMoving(batch, first, count);
        gl.ColorMask(true, true, true, true);
        gl.DepthMask(false);
        SetBlend(Blend.Alpha);
        DrawMoving(batch, first, count);
    }

    /// <summary>The picture's own alpha stays as it is.</summary>
    private void SetBlend(Blend blend) => gl.BlendFuncSeparate(
        BlendingFactor.SrcAlpha, blend == Blend.Additive ? BlendingFactor.One : BlendingFactor.OneMinusSrcAlpha, BlendingFactor.Zero, BlendingFactor.One);

    private void DrawInstances(Scene scene, bool shadows, bool seeThrough, params ReadOnlySpan<Blend> blends)
    {
        var draws = CollectionsMarshal.AsSpan(scene.Instances);
        for (var i = 0; i < draws.Length; i++)
        {
            ref readonly var draw = ref draws[i];
            if (!blends.Contains(draw.Material.Shader.Blend) || !shadows && draw.Material.Transparent != seeThrough || shadows && !draw.CastsShadow || !frustum.Sees(draw.Bounds))
                continue;
            if (shadows)
                Use(shadowStill!);
            else
            {
                UseMaterial(draw.Material, 0, draw.Material.Shader);
                if (draw.Material.Shader.Blend is Blend.Alpha or Blend.Additive)
                    SetBlend(draw.Material.Shader.Blend);
            }
            gl.VertexAttrib4(7, draw.Material.Colour.R, draw.Material.Colour.G, draw.Material.Colour.B, 1);
            gl.VertexAttrib4(8, 0, draw.Material.Sway, draw.Material.Glow, 0);
            if (draw.Buffer.Gathered)
            {
                draw.Buffer.SortByLevel(draw.Mesh, eye, viewError);
                var coarsest = draw.Mesh.LevelFor(errorAnywhere / draw.Buffer.LargestScale);
                for (var level = 0; level < draw.Mesh.Levels; level++)
                    DrawStill(draw, draw.Mesh.Level(Math.Max(level, coarsest)), draw.Buffer.Bands[level], draw.Buffer.Bands[level + 1] - draw.Buffer.Bands[level]);
                continue;
            }
            var (shape, count) = (LevelOf(draw), draw.Count);
            // Neighbouring ranges become one call.
            while (i + 1 < draws.Length && draws[i + 1].First == draw.First + count && draws[i + 1].Buffer == draw.Buffer && draws[i + 1].Mesh == draw.Mesh
                && draws[i + 1].Part == draw.Part && draws[i + 1].Material == draw.Material && frustum.Sees(draws[i + 1].Bounds) && LevelOf(draws[i + 1]) == shape)
                count += draws[++i].Count;
            DrawStill(draw, shape, draw.First, count);
        }
    }

    private void DrawStill(in InstanceDraw draw, Mesh shape, int first, int count)
    {
        if (count == 0)
            return;
        var mesh = GpuMesh.Of(gl, shape);
        draw.Buffer.Bind(gl);
        mesh.BindStill(first);
        Draw(mesh, shape.Parts[draw.Part], count);
    }

    private Mesh LevelOf(in InstanceDraw draw)
    {
        var nearest = Vector3.Clamp(eye, draw.Bounds.Min, draw.Bounds.Max);
        return draw.Mesh.Level(draw.Mesh.LevelFor(ErrorAt(Vector3.Distance(eye, nearest)) / draw.Buffer.LargestScale));
    }

    /// <summary>Solid things that let the player look through: only what is in front of them all is mixed with what lies behind.</summary>
    private void DrawSeeThroughInstances(Scene scene)
    {
        gl.DepthMask(true);
        gl.ColorMask(false, false, false, false);
        DrawInstances(scene, shadows: false, seeThrough: true, Blend.Opaque);
        gl.ColorMask(true, true, true, true);
        gl.DepthMask(false);
        gl.Enable(EnableCap.Blend);
        SetBlend(Blend.Alpha);
        DrawInstances(scene, shadows: false, seeThrough: true, Blend.Opaque);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
    }

    /// <summary>See-through instances lie on the ground: shade, moss, pools of light.</summary>
    private void DrawFlatInstances(Scene scene)
    {
        gl.Disable(EnableCap.DepthTest);
        gl.DepthMask(false);
        gl.Enable(EnableCap.Blend);
        DrawInstances(scene, shadows: false, seeThrough: false, Blend.Alpha, Blend.Additive);
        DrawShades(scene);
        gl.Enable(EnableCap.DepthTest);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
    }

    /// <summary>The shades gather in the picture's alpha, which is 1 so far; then the ground is darkened by it, once.</summary>
    private void DrawShades(Scene scene)
    {
        gl.ColorMask(false, false, false, true);
        gl.BlendEquation(BlendEquationModeEXT.Min);
        DrawInstances(scene, shadows: false, seeThrough: false, Blend.Shade);
        gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        gl.ColorMask(true, true, true, false);
        gl.BlendFunc(BlendingFactor.OneMinusDstAlpha, BlendingFactor.DstAlpha);
        Use(Program(Shader.Get("Shade"), 0));
        gl.BindVertexArray(nothing.Id);
        gl.Disable(EnableCap.CullFace);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        gl.Enable(EnableCap.CullFace);
        gl.ColorMask(true, true, true, true);
        counts.Draws++;
    }

    private void DrawSky()
    {
        Use(Program(Shader.Get("Sky"), 0));
        gl.BindVertexArray(nothing.Id);
        gl.DepthMask(false);
        gl.Disable(EnableCap.CullFace);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        gl.Enable(EnableCap.CullFace);
        gl.DepthMask(true);
        counts.Draws++;
    }

    private void DrawParticles(Scene scene)
    {
        if (scene.Particles.Count == 0 || Shader.Find("Shaders/FxAdditive") is not { } shader)
            return;
        var count = 0;
        foreach (var pool in scene.Particles)
            count += pool.Fill(quadData.AsSpan(count));
        if (count == 0)
            return;
        Use(Program(shader, ShaderTraits.Particle));
        gl.BindVertexArray(quadArray.Id);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, quads.Id);
        fixed (ParticlePool.Quad* data = quadData)
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(count * sizeof(ParticlePool.Quad)), data, BufferUsageARB.StreamDraw);
        gl.Enable(EnableCap.Blend);
        gl.DepthMask(false);
        gl.Disable(EnableCap.CullFace);
        SetBlend(Blend.Additive);
        gl.DrawArraysInstanced(PrimitiveType.TriangleStrip, 0, 4, (uint)count);
        gl.Enable(EnableCap.CullFace);
        counts.Draws++;
        counts.Instances += count;
    }

    private void MakeQuadArray()
    {
        gl.BindVertexArray(quadArray.Id);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, quads.Id);
        var stride = (uint)sizeof(ParticlePool.Quad);
        gl.VertexAttribPointer(4, 4, VertexAttribPointerType.Float, false, stride, null);
        gl.VertexAttribPointer(5, 4, VertexAttribPointerType.Float, false, stride, (void*)16);
        gl.VertexAttribPointer(7, 4, VertexAttribPointerType.UnsignedByte, true, stride, (void*)32);
        foreach (var attribute in (ReadOnlySpan<uint>)[4, 5, 7])
        {
            gl.EnableVertexAttribArray(attribute);
            gl.VertexAttribDivisor(attribute, 1);
        }
        gl.BindVertexArray(0);
    }

    /// <summary>The full-screen pass from linear light to the gamma colours of a screen; it also stretches the view.</summary>
    private void Encode(ViewTarget view, uint output, int width, int height)
    {
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.Blend);
        gl.BindVertexArray(nothing.Id);
        // What shines brighter than a sunlit surface gets a halo: three passes over a quarter of the size.
        var glow = Program(Shader.Get("Glow"), 0);
        Use(glow);
        for (var step = 0; step < 3; step++)
        {
            view.BeginGlow(step & 1);
            BindTexture(step == 0 ? view.Texture : view.Glow(step - 1 & 1));
            glow.SetStep(step);
            gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, output);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        Use(Program(Shader.Get("Encode"), 0));
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.NoiseUnit);
        gl.BindTexture(TextureTarget.Texture2D, view.Glow(0));
        BindTexture(view.Texture);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        counts.Draws += 4;
    }

    private void BindTexture(uint id)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.TextureUnit);
        gl.BindTexture(TextureTarget.Texture2D, id);
    }

    private void UseMaterial(Material material, ShaderTraits traits, Shader shader)
    {
        var program = Program(shader, traits);
        Use(program);
        program.SetSurface(material);
        material.Texture?.Bind(gl);
        if (material.Shader.DoubleSided)
            gl.Disable(EnableCap.CullFace);
        else
            gl.Enable(EnableCap.CullFace);
    }

    private void Use(ShaderProgram program)
    {
        if (current == program)
            return;
        current = program;
        program.Use();
    }

    private ShaderProgram Program(Shader shader, ShaderTraits traits)
    {
        ref var program = ref CollectionsMarshal.GetValueRefOrAddDefault(programs, (shader, traits), out _);
        if (program == null)
        {
            program = new ShaderProgram(gl, shader, traits);
            current = program;
        }
        return program;
    }

    private void FillFrame(Scene scene, Camera camera, Light light)
    {
        frame = default;
        frame.ViewProjection = camera.View * camera.Projection;
        Matrix4x4.Invert(frame.ViewProjection, out frame.FromClip);
        frame.Camera = new(camera.Node.WorldPosition, (float)(scene.Clock.Time % 3600));
        frame.Sun = new(-Vector3.Transform(Vector3.UnitZ, light.Rotation), light.ShadowStrength);
        // The low sun is weaker but must glow.
        var warmth = Math.Clamp(1 - light.Colour.Z / MathF.Max(light.Colour.X, 0.01f), 0, 1);
        frame.SunColour = new(light.Colour * SunGain * (1 + WarmGain * warmth), 0);
        frame.Ambient = new(light.Ambient, 0);
        if (scene.Fog.On && camera.Light == null)
        {
            frame.FogCentre = new(scene.Fog.Centre, 0);
            frame.FogRange = new(scene.Fog.Start, 1 / MathF.Max(scene.Fog.End - scene.Fog.Start, 0.001f), 1, 0);
        }
        frame.FogColour = Linear(scene.Fog.Colour);
        (frame.Zenith, frame.Horizon, frame.Glow) = (Linear(scene.Sky.Zenith), Linear(scene.Sky.Horizon), Linear(scene.Sky.Glow));
        var places = MemoryMarshal.CreateSpan(ref frame.Lamp0, 4);
        var colours = MemoryMarshal.CreateSpan(ref frame.LampColour0, 4);
        for (var i = 0; i < Math.Min(4, light.Points.Count); i++)
        {
            var lamp = light.Points[i];
            places[i] = new(lamp.Position, lamp.Range);
            colours[i] = Linear(lamp.Colour) * lamp.Intensity;
        }
    }

    private void UploadFrame()
    {
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, frameBlock.Id);
        fixed (FrameData* data = &frame)
            gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(FrameData), data, BufferUsageARB.StreamDraw);
    }

    /// <summary>After collecting: a figure's joints enter the table when it is first met in a frame.</summary>
    private void UploadJoints(Scene scene)
    {
        if (scene.Joints.Rows.Length == uploadedJoints)
            return;
        uploadedJoints = scene.Joints.Rows.Length;
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.JointUnit);
        gl.BindBuffer(BufferTargetARB.TextureBuffer, joints.Id);
        var rows = scene.Joints.Rows;
        fixed (Vector4* data = rows)
            gl.BufferData(BufferTargetARB.TextureBuffer, (nuint)(Math.Max(rows.Length, JointRowsInBuffer) * sizeof(Vector4)), rows.Length == 0 ? null : data, BufferUsageARB.StreamDraw);
        gl.BindTexture(TextureTarget.TextureBuffer, jointTexture.Id);
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, joints.Id);
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.TextureUnit);
    }

    private void ForgetUnusedBatches()
    {
        foreach (var (key, batch) in batches)
        {
            if (frameNumber - batch.LastFrame < 600)
                continue;
            batch.LastFrame = -1;   // renderers that still know it ask anew
            batches.Remove(key);
        }
    }

    private static Vector4 Linear(Color colour) =>
        new(MathF.Pow(colour.R, 2.2f), MathF.Pow(colour.G, 2.2f), MathF.Pow(colour.B, 2.2f), colour.A);
}
