using Game.Engine;

namespace Game.Client;

/// <summary>Smooth noise from a fixed hash: every client sees the same ground.</summary>
internal static class ValueNoise
{
    /// <summary>0 to 1; hills and valleys are one unit wide.</summary>
    public static float At(float x, float y)
    {
        var (ix, iy) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (u, v) = (x - ix, y - iy);
        u = Ease.Smooth(u);
        v = Ease.Smooth(v);
        var (near, far) = (Hash(ix, iy), Hash(ix, iy + 1));
        near += (Hash(ix + 1, iy) - near) * u;
        far += (Hash(ix + 1, iy + 1) - far) * u;
        return near + (far - near) * v;
    }

    /// <summary>0 to 1, both included.</summary>
    public static float Hash(int x, int y)
    {
        var a = unchecked((uint)x * 374761393 + (uint)y * 668265263);
        a ^= a >> 13;
        a = unchecked(a * 1274126177);
        return (a >> 16 ^ a & 0xFFFFFF) / 16777215f;
    }
}
