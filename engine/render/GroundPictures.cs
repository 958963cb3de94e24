using System.Numerics;
using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>
/// The ground seen straight from above, for machines that draw with the processor: its many patterns are worked out once
/// for each place and then only looked up. Roads and paving are in the pictures, too. A picture is as fine as the view
/// needs it and is drawn a few rows a frame; until it is there, the ground is drawn as ever. Where water
/// or lava move, the picture says how deep and how hot it is, and the rest is worked out in every frame.
/// </summary>
internal sealed unsafe class GroundPictures(RenderState state, FrameBlock frame, MeshCollector collector, MeshQueue meshes)
{
    private const int Smallest = 64, Largest = 1024;
    private const int PixelsPerFrame = 1 << 17;
    private const int FramesToKeep = 600;
    private const float SunTurn = 0.985f;   // cosine of the turn after which the relief is lit anew

    private readonly GL gl = state.Gl;
    private readonly GlObject framebuffer = new(state.Gl, GlKind.Framebuffer);
    private readonly Dictionary<Mesh, Piece> pieces = [];
    private readonly List<Mesh> forgotten = [];
    private int now;

    /// <summary>Brings the pictures a little nearer to what the view needs. Leaves the frame's data as it was.</summary>
    public void Draw(Scene scene, in PassView view, float pixelsAtOneMetre)
    {
        now++;
        if (now % FramesToKeep == 0)
            Forget();
        var viewProjection = frame.Data.ViewProjection;
        var sun = Vector2.Normalize(new Vector2(frame.Data.Sun.X, frame.Data.Sun.Z) + new Vector2(1e-5f));
        for (var left = PixelsPerFrame; left > 0 && MostWanted(scene, view, pixelsAtOneMetre, sun) is { } piece;)
            left -= DrawRows(scene, piece, sun, left);
        frame.Data.ViewProjection = viewProjection;
    }

    /// <summary>Null while there is none.</summary>
    public Piece? Find(Mesh mesh) =>
        pieces.TryGetValue(mesh, out var piece) && piece.Version == mesh.Version && piece.Shown != null ? piece : null;

    private Piece? MostWanted(Scene scene, in PassView view, float pixelsAtOneMetre, Vector2 sun)
    {
        (Piece? found, var most) = (null, 0f);
        foreach (var renderer in scene.Renderers.Items)
        {
            if (renderer.Layer != DrawLayer.Ground || renderer.Mesh.Details == null)
                continue;
            var (centre, radius) = renderer.Place();
            if (!view.Frustum.Sees(centre, radius))
                continue;
            if (!pieces.TryGetValue(renderer.Mesh, out var piece))
                pieces[renderer.Mesh] = piece = new(renderer);
            piece.LastSeen = now;
            if (piece.Version != renderer.Mesh.Version)
                piece.Restart();
            var nearest = Vector3.Distance(view.Eye, Vector3.Clamp(view.Eye, piece.Corner, piece.Corner + new Vector3(piece.Length, 0, piece.Length)));
            var pixels = piece.Length * pixelsAtOneMetre / MathF.Max(nearest, 1);
            var size = Math.Clamp(1 << (int)MathF.Round(MathF.Log2(pixels)), Smallest, Largest);
            // A coarser picture is not worth the work unless the finer one takes much room.
            var good = piece.Shown != null && piece.ShownSize >= size && piece.ShownSize <= size * 4;
            if (good && Vector2.Dot(piece.Sun, sun) > SunTurn && piece.Pattern == piece.PatternNow)
                continue;
            var need = (piece.Shown == null ? 1000 : good ? 1 : 10) / (nearest + 1) * (piece.Rows > 0 ? 100 : 1);
            if (need <= most)
                continue;
            (found, most) = (piece, need);
            if (piece.Rows == 0)
                piece.Size = size;
        }
        return found;
    }

    /// <summary>Answers how many pixels it took.</summary>
    private int DrawRows(Scene scene, Piece piece, Vector2 sun, int pixels)
    {
        if (piece.Rows == 0)
            piece.Begin(gl, sun);
        var rows = Math.Clamp(pixels / piece.Size, 1, piece.Size - piece.Rows);
        var (half, middle) = (piece.Length / 2, piece.Corner + new Vector3(piece.Length / 2, 0, piece.Length / 2));
        frame.Data.ViewProjection = new(
            1 / half, 0, 0, 0,
            0, 0, 0, 0,
            0, 1 / half, 0, 0,
            -middle.X / half, -middle.Z / half, 0, 1);
        frame.Upload();
        collector.CollectGround(scene, piece.Renderer, middle, half * 1.5f);
        meshes.Upload();

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer.Id);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, piece.Next!.Id, 0);
        gl.Viewport(0, 0, (uint)piece.Size, (uint)piece.Size);
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(0, piece.Rows, (uint)piece.Size, (uint)rows);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.Blend);
        meshes.DrawGroundPicture();
        gl.Disable(EnableCap.ScissorTest);
        piece.Rows += rows;
        if (piece.Rows == piece.Size)
            piece.Finish(gl);
        return rows * piece.Size;
    }

    private void Forget()
    {
        forgotten.Clear();
        foreach (var (mesh, piece) in pieces)
            if (now - piece.LastSeen >= FramesToKeep)
                forgotten.Add(mesh);
        foreach (var mesh in forgotten)
        {
            pieces.Remove(mesh, out var piece);
            piece!.Release();
        }
    }

    internal sealed class Piece(MeshRenderer renderer)
    {
        public MeshRenderer Renderer => renderer;
        public int Version { get; private set; } = -1;
        public int LastSeen { get; set; }
        public ShaderTraits Motion { get; private set; }
        public Vector3 Corner { get; private set; }
        public float Length { get; private set; }
        public Vector4 Area => new(1 / Length, 1 / Length, -Corner.X / Length, -Corner.Z / Length);

        public GlObject? Shown { get; private set; }
        public int ShownSize { get; private set; }
        public Vector2 Sun { get; private set; }

        /// <summary>Which state of the material's texture it shows.</summary>
        public int Pattern { get; private set; }
        public int PatternNow => renderer.Material().Texture?.Version ?? 0;

        /// <summary>The one being drawn, and how far it is.</summary>
        public GlObject? Next { get; private set; }
        public int Size { get; set; }
        public int Rows { get; set; }

        public void Restart()
        {
            Release();
            var mesh = renderer.Mesh;
            var box = mesh.Bounds.Transform(renderer.Node.World);
            (Version, Corner, Length) = (mesh.Version, box.Min, MathF.Max(box.Size.X, box.Size.Z));
            // Wetness and heat, as the ground's shader reads them.
            Motion = (mesh.Details!.Any(mix => mix >> 24 > 2) ? ShaderTraits.Wet : 0) | (mesh.Colours!.Any(colour => colour >> 24 > 130) ? ShaderTraits.Hot : 0);
        }

        public void Begin(GL gl, Vector2 sun)
        {
            (Sun, Pattern) = (sun, PatternNow);
            Next = new GlObject(gl, GlKind.Texture);
            gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.TextureUnit);
            gl.BindTexture(TextureTarget.Texture2D, Next.Id);
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)Size, (uint)Size, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
            Texture.SetSampling(gl, TextureMinFilter.LinearMipmapLinear);
        }

        public void Finish(GL gl)
        {
            gl.ActiveTexture(TextureUnit.Texture0 + ShaderProgram.TextureUnit);
            gl.BindTexture(TextureTarget.Texture2D, Next!.Id);
            gl.GenerateMipmap(TextureTarget.Texture2D);
            Shown?.Release();
            (Shown, ShownSize, Next, Rows) = (Next, Size, null, 0);
        }

        public void Release()
        {
            Shown?.Release();
            Next?.Release();
            (Shown, Next, Rows) = (null, null, 0);
        }
    }
}
