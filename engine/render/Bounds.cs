/*
 * Grows a box from points or other boxes, and carries it through a matrix by its centre and half
 * size instead of its eight corners.
 */
using System.Numerics;

namespace Game.Engine;

/// <summary>An axis-aligned box.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// <summary>
    /// Inside out, so the first point joined to it sets both corners. No points leave it so, and
    /// its Centre is NaN.
    /// </summary>
    public static readonly Bounds Empty = new(new(float.PositiveInfinity), new(float.NegativeInfinity));

    public Vector3 Centre => (Min + Max) / 2;
    public Vector3 Size => Max - Min;

    public static Bounds Of(ReadOnlySpan<Vector3> points)
    {
        var box = Empty;
        foreach (var point in points)
            box = new(Vector3.Min(box.Min, point), Vector3.Max(box.Max, point));
        return box;
    }

    public Bounds Union(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The box around this one after it was turned and moved.</summary>
    public Bounds Transform(in Matrix4x4 matrix)
    {
        var centre = Vector3.Transform(Centre, matrix);
        var half = Size / 2;
        // Absolute rows add up the farthest reach per axis: half sizes (1, 2, 0) turned 90 degrees
        // about Z reach (2, 1, 0).
        var reach = Vector3.Abs(new Vector3(matrix.M11, matrix.M12, matrix.M13)) * half.X
            + Vector3.Abs(new Vector3(matrix.M21, matrix.M22, matrix.M23)) * half.Y
            + Vector3.Abs(new Vector3(matrix.M31, matrix.M32, matrix.M33)) * half.Z;
        return new(centre - reach, centre + reach);
    }
}
