namespace Game.Engine;

/// <summary>Soft grey noise that repeats without seams: the grain of the ground and the shape of the clouds.</summary>
internal static class NoiseTexture
{
    private const int Size = 256;

    public static Texture Make()
    {
        var pixels = new byte[Size * Size * 4];
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
            {
                var i = (y * Size + x) * 4;
                // Red: broad to fine; green: fine only; blue: another broad one; alpha: single grains.
                pixels[i] = Level(x, y, 4, 6, 1);
                pixels[i + 1] = Level(x, y, 32, 3, 2);
                pixels[i + 2] = Level(x, y, 4, 5, 3);
                pixels[i + 3] = Level(x, y, 128, 1, 4);
            }
        }
        return new Texture(new Picture(Size, Size, pixels), repeat: true, mipmaps: true);
    }

    private static byte Level(int x, int y, int cells, int octaves, uint seed)
    {
        float sum = 0, weight = 0, part = 1;
        for (var octave = 0; octave < octaves && cells <= Size; octave++, cells *= 2, part *= 0.55f)
        {
            sum += part * Smooth(x * cells / (float)Size, y * cells / (float)Size, cells, seed + (uint)octave * 17);
            weight += part;
        }
        return (byte)(Math.Clamp((sum / weight - 0.5f) * 1.5f + 0.5f, 0, 1) * 255);
    }

    private static float Smooth(float x, float y, int cells, uint seed)
    {
        var (column, row) = ((int)x, (int)y);
        var (u, v) = (x - column, y - row);
        u = Ease.Smooth(u);
        v = Ease.Smooth(v);
        float At(int c, int r) => Hash((uint)(c % cells), (uint)(r % cells), seed);
        var top = At(column, row) + (At(column + 1, row) - At(column, row)) * u;
        var bottom = At(column, row + 1) + (At(column + 1, row + 1) - At(column, row + 1)) * u;
        return top + (bottom - top) * v;
    }

    private static float Hash(uint x, uint y, uint seed)
    {
        var h = x * 0x9E3779B1 ^ y * 0x85EBCA77 ^ seed * 0xC2B2AE3D;
        h = (h ^ h >> 15) * 0x2C1B3C6D;
        h = (h ^ h >> 12) * 0x297A2D39;
        return (h ^ h >> 15) / (float)uint.MaxValue;
    }
}
