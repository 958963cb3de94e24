using System.Numerics;

namespace Game.Engine;

public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Meets the horizontal plane at that height, ahead of its origin.</summary>
    public bool HitsGround(float height, out Vector3 point)
    {
        var distance = (height - Origin.Y) / Direction.Y;
        point = At(distance);
        return Direction.Y != 0 && distance > 0;
    }

    /// <summary>The distance to a box that is turned and placed by a matrix, or null. A ray from inside hits at 0.</summary>
    public float? Hits(in Matrix4x4 world, Bounds box)
    {
        if (!Matrix4x4.Invert(world, out var toBox))
            return null;
        var origin = Vector3.Transform(Origin, toBox);
        var direction = Vector3.TransformNormal(Direction, toBox);
        float enter = 0, leave = float.PositiveInfinity;
        for (var axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(direction[axis]) < 1e-9f)
            {
                if (origin[axis] < box.Min[axis] || origin[axis] > box.Max[axis])
                    return null;
                continue;
            }
            var a = (box.Min[axis] - origin[axis]) / direction[axis];
            var b = (box.Max[axis] - origin[axis]) / direction[axis];
            enter = MathF.Max(enter, MathF.Min(a, b));
            leave = MathF.Min(leave, MathF.Max(a, b));
        }
        return enter <= leave ? enter : null;
    }
}
