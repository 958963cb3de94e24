using System.Numerics;

namespace Game.Engine;

/// <summary>What a camera or lamp can see.</summary>
public struct Frustum
{
    private Vector4 left, right, bottom, top, near, far;

    public Frustum(in Matrix4x4 m)
    {
        var (x, y, z, w) = (new Vector4(m.M11, m.M21, m.M31, m.M41), new Vector4(m.M12, m.M22, m.M32, m.M42),
            new Vector4(m.M13, m.M23, m.M33, m.M43), new Vector4(m.M14, m.M24, m.M34, m.M44));
        left = Plane(w + x);
        right = Plane(w - x);
        bottom = Plane(w + y);
        top = Plane(w - y);
        near = Plane(w + z);
        far = Plane(w - z);
    }

    public readonly bool Sees(Vector3 centre, float radius)
    {
        var point = new Vector4(centre, 1);
        return Vector4.Dot(left, point) > -radius && Vector4.Dot(right, point) > -radius && Vector4.Dot(bottom, point) > -radius
            && Vector4.Dot(top, point) > -radius && Vector4.Dot(near, point) > -radius && Vector4.Dot(far, point) > -radius;
    }

    /// <summary>A ball lies wholly inside.</summary>
    public readonly bool Holds(Vector3 centre, float radius)
    {
        var point = new Vector4(centre, 1);
        return Vector4.Dot(left, point) > radius && Vector4.Dot(right, point) > radius && Vector4.Dot(bottom, point) > radius
            && Vector4.Dot(top, point) > radius && Vector4.Dot(near, point) > radius && Vector4.Dot(far, point) > radius;
    }

    public readonly bool Sees(in Bounds box) =>
        Beyond(left, box) && Beyond(right, box) && Beyond(bottom, box) && Beyond(top, box) && Beyond(near, box) && Beyond(far, box);

    /// <summary>Some corner of the box lies on the plane's inner side.</summary>
    private static bool Beyond(Vector4 plane, in Bounds box)
    {
        var corner = new Vector4(plane.X > 0 ? box.Max.X : box.Min.X, plane.Y > 0 ? box.Max.Y : box.Min.Y, plane.Z > 0 ? box.Max.Z : box.Min.Z, 1);
        return Vector4.Dot(plane, corner) > 0;
    }

    private static Vector4 Plane(Vector4 plane) => plane / new Vector3(plane.X, plane.Y, plane.Z).Length();
}
