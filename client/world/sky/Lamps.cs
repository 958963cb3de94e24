using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// The lamps and torches of the world. The few nearest ones really light people and things around the player; a lamp that
/// is about to lose its place to a nearer one has grown dim before.
/// </summary>
internal sealed class Lamps(Func<Vector3?> focus) : Component
{
    private const int Most = 4;
    private const float Reach = 8, Farthest = 24, Handover = 5;

    private static readonly Color Flame = new(1, 0.68f, 0.36f);

    private readonly List<(Vector3 Place, bool ByDay)> places = [];
    private readonly PointLight[] lights = new PointLight[Most];
    private readonly (float Distance, int Index)[] nearest = new (float, int)[Most + 1];

    /// <param name="byDay">Burns at any hour.</param>
    public void Add(Vector3 place, bool byDay) => places.Add((place, byDay));

    protected override void LateUpdate()
    {
        var points = Scene.Light.Points;
        points.Clear();
        if (focus() is not { } centre)
            return;
        var dark = Daylight.Darkness(GameClock.HourOfDay(Clock.UtcNow));
        Array.Fill(nearest, (Farthest, -1));
        for (var i = 0; i < places.Count; i++)
        {
            var distance = Vector3.Distance(places[i].Place, centre);
            if (!places[i].ByDay && dark <= 0 || distance >= nearest[Most].Distance)
                continue;
            var rank = Most;
            for (; rank > 0 && nearest[rank - 1].Distance > distance; rank--)
                nearest[rank] = nearest[rank - 1];
            nearest[rank] = (distance, i);
        }
        for (var i = 0; i < Most && nearest[i].Index >= 0; i++)
        {
            var (place, byDay) = places[nearest[i].Index];
            var flicker = 0.92f + 0.08f * MathF.Sin((float)(Clock.Time % 1000) * 9 + nearest[i].Index * 2.3f);
            var strength = (byDay ? 1 : dark) * flicker * Math.Clamp((nearest[Most].Distance - nearest[i].Distance) / Handover, 0, 1);
            (lights[i] ??= new(default, Flame, 0, Reach)).Position = place;
            lights[i].Intensity = 2.6f * strength;
            points.Add(lights[i]);
        }
    }
}
