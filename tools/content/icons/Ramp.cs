using System.Numerics;
using SkiaSharp;

namespace Game.Content;

/// <summary>One colour in six tones, from deep shadow (0) over the colour itself (3) to highlight (5).</summary>
internal sealed class Ramp(int rgb)
{
    private static readonly Vector3 Shadow = Palette.Hex(0x17101F), Light = Palette.Hex(0xFFF6DF);

    private readonly Vector3 color = Palette.Hex(rgb);

    public SKColor this[float tone] => ToColor(tone < 3
        ? Vector3.Lerp(Vector3.Lerp(color, Shadow, 0.78f), color, Math.Max(0, tone) / 3)
        : Vector3.Lerp(color, Light, (Math.Min(tone, 5) - 3) * 0.42f));

    public static SKColor ToColor(Vector3 color) => new((byte)(color.X * 255), (byte)(color.Y * 255), (byte)(color.Z * 255));
}
