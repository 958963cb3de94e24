/*
 * Holds an image as a plain byte array and uses SkiaSharp to decode, scale and save it. Each trip
 * through Skia names the same layout, RGBA with unpremultiplied alpha, so the bytes can pass in
 * and out without conversion here.
 */
using SkiaSharp;

namespace Game.Engine;

/// <summary>Pixels in memory: 4 bytes each (red, green, blue, alpha), top row first.</summary>
public sealed class Picture(int width, int height, byte[] pixels)
{
    public int Width => width;
    public int Height => height;
    public byte[] Pixels => pixels;

    public (byte R, byte G, byte B, byte A) this[int x, int y]
    {
        get
        {
            // Rows follow each other without padding: at width 10, pixel (3, 2) starts at byte 92.
            var i = (y * width + x) * 4;
            return (pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]);
        }
    }

    public static Picture? Decode(byte[] file)
    {
        // Asks for this class's layout explicitly, as Skia would otherwise choose the colour order
        // and alpha itself.
        using var bitmap = SKBitmap.Decode(file, BoundsOf(file));
        return bitmap == null ? null : new Picture(bitmap.Width, bitmap.Height, bitmap.Bytes);
    }

    /// <summary>A smooth copy in another size.</summary>
    public Picture Resize(int newWidth, int newHeight)
    {
        using var image = ToImage();
        using var bitmap = new SKBitmap(new SKImageInfo(newWidth, newHeight, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        image.ScalePixels(bitmap.PeekPixels(), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return new Picture(newWidth, newHeight, bitmap.Bytes);
    }

    public void Save(string path)
    {
        // The full path gives a bare file name a folder too; a root has none. The content is PNG
        // whatever the extension.
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder)
            Directory.CreateDirectory(folder);
        using var image = ToImage();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        png.SaveTo(file);
    }

    private SKImage ToImage() =>
        SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul), pixels, width * 4);

    private static SKImageInfo BoundsOf(byte[] file)
    {
        var info = SKBitmap.DecodeBounds(file);
        return new SKImageInfo(info.Width, info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
    }
}
