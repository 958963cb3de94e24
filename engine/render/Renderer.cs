using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>
/// Draws a scene with OpenGL. A view is drawn in this order: shadows, solid things, ground, flat layers by height,
/// sky, see-through things from far to near, particles. Each of them is a class of its own.
/// </summary>
public sealed class Renderer
{
    /// <summary>Shapes may be simplified by this many pixels.</summary>
    private const float PixelError = 2;

    private readonly GL gl;
    private readonly ViewTarget window;
    private readonly Task<Texture> noise = Task.Run(NoiseTexture.Make);   // ready by the first frame, while the window opens
    private readonly RenderState state;
    private readonly FrameBlock frame;
    private readonly JointBuffer joints;
    private readonly MeshQueue meshes;
    private readonly MeshCollector collector;
    private readonly InstancePass instances;
    private readonly ShadowPass shadows;
    private readonly ParticlePass particles;
    private readonly ScreenPass screen;
    private readonly GroundPictures? pictures;

    public Renderer(GL gl)
    {
        this.gl = gl;
        state = new RenderState(gl);
        window = new ViewTarget(gl, Samples, GlowPart);
        frame = new FrameBlock(gl);
        joints = new JointBuffer(gl);
        meshes = new MeshQueue(state);
        collector = new MeshCollector(meshes);
        instances = new InstancePass(state);
        shadows = new ShadowPass(state, frame, joints, collector, meshes, instances);
        particles = new ParticlePass(state);
        screen = new ScreenPass(state);
        pictures = state.Frugal ? new GroundPictures(state, frame, collector, meshes) : null;
    }

    /// <summary>Pixels of the 3D view in relation to the window's; the interface stays sharp.</summary>
    public float RenderScale { get; set; } = 1;

    /// <summary>What a slow machine draws of that.</summary>
    public FittingScale Fitting { get; } = new();

    /// <summary>Smooth edges are dear without a graphics card.</summary>
    private int Samples => state.Frugal ? 0 : 4;
    private uint GlowPart => state.Frugal ? 8u : 4;

    public DrawCounts Counts { get; private set; }

    /// <summary>Draws every camera: those with a picture of their own first, then the main one into the window.</summary>
    /// <param name="output">The window's framebuffer. It stays bound, for what is drawn on top.</param>
    /// <param name="fitted">Otherwise in full resolution, however long it takes.</param>
    public void Draw(Scene scene, int width, int height, uint output = 0, bool fitted = true)
    {
        var scale = RenderScale * (fitted ? Fitting.Scale : 1);
        GlObject.DeleteReleased(gl);
        state.BeginFrame();
        joints.BeginFrame();
        collector.BeginFrame();
        foreach (var camera in scene.Cameras)
        {
            if (!camera.active || camera.Target is not { } picture)
                continue;
            if (picture.View?.Gl != gl)
                picture.View = new ViewTarget(gl, Samples, GlowPart);
            picture.View.Resize((uint)picture.Width, (uint)picture.Height);
            DrawView(scene, camera, picture.View, picture.Height);
            screen.Draw(picture.View, picture.View.Output(picture), picture.Width, picture.Height);
        }
        if (scene.MainCamera is { } main)
        {
            window.Resize((uint)Math.Max(1, MathF.Round(width * scale)), (uint)Math.Max(1, MathF.Round(height * scale)));
            DrawView(scene, main, window, height);
            screen.Draw(window, output, width, height);
        }
        else
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, output);
            gl.Viewport(0, 0, (uint)width, (uint)height);
            gl.ClearColor(0.05f, 0.06f, 0.08f, 1);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }
        gl.BindVertexArray(0);
        Counts = state.Counts;
    }

    /// <param name="height">The pixels it is stretched to. Shapes are fit for these: they must not change with the resolution of a slow machine.</param>
    private void DrawView(Scene scene, Camera camera, ViewTarget target, int height)
    {
        var light = camera.Light ?? scene.Light;
        var highAtOneMetre = 2 * MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        var errorAtOneMetre = PixelError * highAtOneMetre / height;
        frame.Fill(scene, camera, light);
        state.LampsBurn = light.Points.Count > 0;
        if (light.Shadows && camera.Light == null)
            shadows.Draw(scene, camera, light, errorAtOneMetre);
        var view = new PassView(frame.Data.ViewProjection, camera.Node.WorldPosition, errorAtOneMetre);
        var main = camera.Target == null;
        BindNoise();
        if (main)
            pictures?.Draw(scene, view, target.Height / highAtOneMetre);
        frame.Upload();
        Begin(target, camera.Background);

        collector.CollectView(scene, camera, view);
        joints.Upload(scene.Joints.Rows);
        meshes.Upload();
        Cover.Begin(gl);
        Cover.Mark(gl, Cover.Solid);
        meshes.DrawSolid();
        instances.DrawSolid(scene, view);
        meshes.DrawGround(main ? pictures : null);
        meshes.DrawFlat();
        instances.DrawFlat(scene, view);
        Cover.End(gl);
        if (camera.ShowsSky && scene.Sky.On && camera.Light == null)
            DrawSky();
        meshes.DrawSeeThrough();
        instances.DrawSeeThrough(scene, view);
        particles.Draw(scene);
        target.Resolve();
    }

    private void Begin(ViewTarget target, Color background)
    {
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
        var colour = FrameBlock.Linear(background);
        gl.ClearColor(colour.X, colour.Y, colour.Z, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);
        shadows.Bind();
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.TextureUnit);
    }

    private void BindNoise()
    {
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.NoiseUnit);
        noise.Result.Bind(gl);
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.TextureUnit);
    }

    private void DrawSky()
    {
        state.Use(Shader.Get("Sky"));
        gl.DepthMask(false);
        state.DrawEverywhere();
        gl.DepthMask(true);
    }
}
