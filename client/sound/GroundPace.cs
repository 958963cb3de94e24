using System.Numerics;

namespace Game.Client;

/// <summary>How fast somebody walks, smoothed over a tenth of a second. A jump to another place is no speed.</summary>
internal sealed class GroundPace(float fastest)
{
    private Vector3? last;
    private float speed;

    public void Forget() => last = null;

    public float Move(Vector3 place, float seconds)
    {
        if (last is { } before && seconds > 0)
        {
            var now = new Vector2(place.X - before.X, place.Z - before.Z).Length() / seconds;
            speed += (1 - MathF.Exp(-10 * seconds)) * ((now > fastest ? 0 : now) - speed);
        }
        last = place;
        return speed;
    }
}
