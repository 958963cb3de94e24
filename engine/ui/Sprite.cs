using SkiaSharp;

namespace Game.Engine;

/// <summary>
/// A picture the interface can draw. Small ones are redrawn at the size they appear in, so icons stay crisp at every scale.
/// </summary>
public sealed class Sprite(Picture picture)
{
    private SKImage? image;
    private Texture? texture;

    public int Width => picture.Width;
    public int Height => picture.Height;

    internal SKImage Image => image ??= ToImage(picture);
    /// <summary>For places too large for the atlas.</summary>
    internal Texture Texture => texture ??= new Texture(picture, mipmaps: true);

    private static unsafe SKImage ToImage(Picture picture)
    {
        var info = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        fixed (byte* pixels = picture.Pixels)
            return SKImage.FromPixelCopy(info, (nint)pixels, picture.Width * 4);
    }
}
