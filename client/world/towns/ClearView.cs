using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>Turns a building to glass while it stands between the camera and somebody whom the player wants to see, or around the camera.</summary>
/// <param name="size">Width, height and depth; the node stands in the middle of the foot.</param>
internal sealed class ClearView(Node node, MeshRenderer[] renderers, Vector3 size)
{
    private const float Glass = 0.13f, Seconds = 0.3f;
    private const float BodyWidth = 0.35f, Longer = 0.5f;   // metres beside the walls; a view once clear stays so a little longer

    private const float Eaves = 1, Roof = 1.3f;   // metres beside the walls, and heights: what a camera can be caught in

    private float opacity = 1;

    public void Update(Vector3 eye, ReadOnlySpan<Vector3> people, float delta)
    {
        var hides = IsAround(eye);
        foreach (var person in people)
            hides |= IsBetween(eye, person);
        var wanted = hides ? Glass : 1;
        if (opacity == wanted)
            return;
        var step = delta / Seconds;
        opacity = Math.Clamp(wanted, opacity - step, opacity + step);
        foreach (var renderer in renderers)
            renderer.Opacity = opacity;
    }

    private bool IsAround(Vector3 eye)
    {
        var at = Vector3.Abs(Vector3.Transform(eye - node.Position, Quaternion.Conjugate(node.Rotation)));
        return at.X < size.X / 2 + Eaves && at.Z < size.Z / 2 + Eaves && at.Y < size.Y * Roof;
    }

    private bool IsBetween(Vector3 eye, Vector3 person)
    {
        var upright = Quaternion.Conjugate(node.Rotation);
        var from = Vector3.Transform(eye - node.Position, upright);
        var way = Vector3.Transform(person - node.Position, upright) - from;
        var beside = BodyWidth + (opacity < 1 ? Longer : 0);
        var half = new Vector3(size.X / 2 + beside, size.Y, size.Z / 2 + beside);
        // The part of the way that lies inside the box.
        var (a, b) = ((-half - from) / way, (half - from) / way);
        var (enter, leave) = (Vector3.Min(a, b), Vector3.Max(a, b));
        return MathF.Max(MathF.Max(enter.X, enter.Z), MathF.Max(enter.Y, 0)) < MathF.Min(MathF.Min(leave.X, leave.Z), MathF.Min(leave.Y, 1));
    }
}
