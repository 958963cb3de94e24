using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>
/// A picture for drawing. It can be made and changed without a window; it reaches the graphics card when it is first drawn.
/// Colours are gamma-encoded, as everywhere.
/// </summary>
public class Texture : IDisposable
{
    private GlObject? handle;
    private bool changed = true;
    private readonly bool keeps = true;

    /// <param name="keeps">Whether the pixels stay in memory. Without them the picture can neither be changed nor move to another window.</param>
    public Texture(Picture picture, bool smooth = true, bool repeat = false, bool mipmaps = false, bool keeps = true)
        : this(picture.Width, picture.Height)
    {
        Picture = picture;
        Smooth = smooth;
        Repeat = repeat;
        Mipmaps = mipmaps;
        this.keeps = keeps;
    }

    private protected Texture(int width, int height) => (Width, Height) = (width, height);

    public int Width { get; }
    public int Height { get; }
    public bool Smooth { get; } = true;
    public bool Repeat { get; }
    public bool Mipmaps { get; }

    /// <summary>The pixels; after writing to them call <see cref="Update"/>. None for a picture that a camera draws, or that keeps none.</summary>
    public Picture? Picture { get; private set; }

    /// <summary>The pixels were changed.</summary>
    public void Update()
    {
        changed = true;
        Version++;
    }

    /// <summary>Rises when the pixels change.</summary>
    internal int Version { get; private set; }

    /// <summary>The GL name, after sending what is new. Leaves the texture bound.</summary>
    public uint Bind(GL gl)
    {
        if (handle?.Gl != gl)
        {
            handle = new GlObject(gl, GlKind.Texture);
            changed = true;
        }
        gl.BindTexture(TextureTarget.Texture2D, handle.Id);
        if (changed)
        {
            changed = false;
            Upload(gl);
        }
        return handle.Id;
    }

    public virtual void Dispose()
    {
        handle?.Release();
        handle = null;
        GC.SuppressFinalize(this);
    }

    /// <summary>How the bound texture is read between its pixels and beyond its edges.</summary>
    internal static void SetSampling(GL gl, TextureMinFilter far = TextureMinFilter.Linear, TextureMagFilter near = TextureMagFilter.Linear,
        TextureWrapMode edge = TextureWrapMode.ClampToEdge)
    {
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)far);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)near);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)edge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)edge);
    }

    private unsafe void Upload(GL gl)
    {
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        fixed (byte* data = Picture?.Pixels)
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)Width, (uint)Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, data);
        var near = Smooth ? TextureMagFilter.Linear : TextureMagFilter.Nearest;
        var far = Mipmaps ? TextureMinFilter.LinearMipmapLinear : Smooth ? TextureMinFilter.Linear : TextureMinFilter.Nearest;
        var edge = Repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge;
        SetSampling(gl, far, near, edge);
        if (Mipmaps)
            gl.GenerateMipmap(TextureTarget.Texture2D);
        if (!keeps)
            Picture = null;
    }
}
