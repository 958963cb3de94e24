using System.Numerics;

namespace Game.Content;

/// <summary>The sum of squared distances to planes, as a symmetric 4 × 4 matrix.</summary>
internal struct Quadric
{
    private double xx, xy, xz, xw, yy, yz, yw, zz, zw, ww;

    /// <summary>What all planes together weigh: the error divided by it is a mean squared distance.</summary>
    public double Weight { get; private set; }

    public static Quadric Plane(Vector3 normal, Vector3 point, double weight)
    {
        double x = normal.X, y = normal.Y, z = normal.Z, w = -Vector3.Dot(normal, point);
        return new()
        {
            xx = x * x * weight, xy = x * y * weight, xz = x * z * weight, xw = x * w * weight, yy = y * y * weight,
            yz = y * z * weight, yw = y * w * weight, zz = z * z * weight, zw = z * w * weight, ww = w * w * weight, Weight = weight,
        };
    }

    public static Quadric operator +(Quadric a, Quadric b) => new()
    {
        xx = a.xx + b.xx, xy = a.xy + b.xy, xz = a.xz + b.xz, xw = a.xw + b.xw, yy = a.yy + b.yy,
        yz = a.yz + b.yz, yw = a.yw + b.yw, zz = a.zz + b.zz, zw = a.zw + b.zw, ww = a.ww + b.ww, Weight = a.Weight + b.Weight,
    };

    public readonly double Error(Vector3 p) =>
        p.X * (xx * p.X + 2 * (xy * p.Y + xz * p.Z + xw)) + p.Y * (yy * p.Y + 2 * (yz * p.Z + yw)) + p.Z * (zz * p.Z + 2 * zw) + ww;

    /// <summary>The point with the least error, when there is a single one.</summary>
    public readonly bool Best(out Vector3 p)
    {
        var det = xx * (yy * zz - yz * yz) - xy * (xy * zz - yz * xz) + xz * (xy * yz - yy * xz);
        if (Math.Abs(det) < 1e-14)
        {
            p = default;
            return false;
        }
        var x = -(xw * (yy * zz - yz * yz) - yw * (xy * zz - xz * yz) + zw * (xy * yz - xz * yy)) / det;
        var y = -(xx * (yw * zz - yz * zw) - xy * (xw * zz - xz * zw) + xz * (xw * yz - xz * yw)) / det;
        var z = -(xx * (yy * zw - yw * yz) - xy * (xy * zw - yw * xz) + xw * (xy * yz - yy * xz)) / det;
        p = new((float)x, (float)y, (float)z);
        return true;
    }
}
