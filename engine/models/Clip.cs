using System.Numerics;

namespace Game.Engine;

/// <summary>A movement, baked into whole poses at even steps.</summary>
public sealed class Clip(string name, float seconds, int joints, Pose[] poses)
{
    public const int KeysPerSecond = 30;

    private readonly int last = poses.Length / joints - 1;

    public string Name => name;
    public float Seconds => seconds;

    /// <summary>Mixes the pose at a part (0 to 1) of the clip into another, everywhere by the same weight or by one for each joint.</summary>
    internal void Mix(float part, Span<Pose> into, float weight, ReadOnlySpan<float> weights = default)
    {
        var at = Math.Clamp(part, 0, 1) * last;
        var key = Math.Min((int)at, Math.Max(last - 1, 0));
        var between = at - key;
        var from = poses.AsSpan(key * joints, joints);
        var to = poses.AsSpan(Math.Min(key + 1, last) * joints, joints);
        for (var i = 0; i < into.Length; i++)
        {
            var share = weights.IsEmpty ? weight : weights[i];
            if (share <= 0)
                continue;
            ref var joint = ref into[i];
            var rotation = Turn(from[i].Rotation, to[i].Rotation, between);
            var position = Vector3.Lerp(from[i].Position, to[i].Position, between);
            var scale = Vector3.Lerp(from[i].Scale, to[i].Scale, between);
            if (share >= 1)
                joint = new() { Position = position, Rotation = rotation, Scale = scale };
            else
                joint = new()
                {
                    Position = Vector3.Lerp(joint.Position, position, share),
                    Rotation = Turn(joint.Rotation, rotation, share),
                    Scale = Vector3.Lerp(joint.Scale, scale, share),
                };
        }
    }

    private static Quaternion Turn(Quaternion a, Quaternion b, float part) => Quaternion.Lerp(a, b, part);   // the short way, normalised
}
