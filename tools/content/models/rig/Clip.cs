using System.Numerics;

namespace Game.Content;

/// <summary>How a posture is reached from the one before it.</summary>
internal enum Ease
{
    /// <summary>Starts and ends gently.</summary>
    Soft,

    /// <summary>Gathers speed and arrives fast: a blow.</summary>
    Strike,

    /// <summary>Leaves fast and settles: a recoil.</summary>
    Settle,
}

internal readonly record struct Key(float At, Pose Pose, Ease Ease = Ease.Soft);

/// <summary>A movement: a posture for every moment from 0 to the end.</summary>
internal sealed record Clip(string Name, float Seconds, bool Loops, Func<float, Pose> PoseAt)
{
    private const int FramesPerSecond = 30;

    /// <summary>A movement through postures at given seconds.</summary>
    public static Clip Of(string name, bool loops, params Key[] keys) => new(name, keys[^1].At, loops, time =>
    {
        var next = Math.Max(1, Array.FindIndex(keys, key => key.At >= time - 1e-4f));
        Key a = keys[next - 1], b = keys[next];
        var t = Math.Clamp((time - a.At) / (b.At - a.At), 0, 1);
        t = b.Ease switch
        {
            Ease.Strike => t * t * (1.6f - 0.6f * t),
            Ease.Settle => 1 - (1 - t) * (1 - t),
            _ => Turns.Smooth(0, 1, t),
        };
        return Pose.Blend(a.Pose, b.Pose, t);
    });

    /// <summary>
    /// An attack. It may draw back for as long as it likes to: the server tells of a blow when it has landed, so that of all
    /// this only a hint is left, and the first strike is seen with its sound.
    /// </summary>
    public static Clip Blow(string name, params Key[] keys)
    {
        const float landsAt = 0.1f;
        var strike = keys.First(key => key.Ease == Ease.Strike).At;
        return Of(name, false, [.. keys.Select(key => key with { At = key.At <= strike ? key.At * landsAt / strike : key.At - strike + landsAt })]);
    }

    /// <summary>The same movement with something added to every posture: the beat of wings, the lash of a tail.</summary>
    public Clip With(Action<Pose, float> also) => this with
    {
        PoseAt = time =>
        {
            var pose = PoseAt(time);
            also(pose, time);
            return pose;
        },
    };

    /// <summary>The local turn and place of every joint in every frame; loose joints trail behind.</summary>
    public (float Time, (Quaternion Turn, Vector3 At)[] Joints)[] Bake(Rig rig)
    {
        var count = Math.Max(2, (int)MathF.Round(Seconds * FramesPerSecond) + 1);
        var frames = new (float Time, (Quaternion Turn, Vector3 At)[] Joints)[count];
        for (var i = 0; i < count; i++)
        {
            var time = Seconds * i / (count - 1);
            frames[i] = (time, PoseAt(time).Solve());
        }
        if (rig.Joints.Any(joint => joint.Spring > 0))
            Trail(rig, frames);
        return frames;
    }

    private void Trail(Rig rig, (float Time, (Quaternion Turn, Vector3 At)[] Joints)[] frames)
    {
        const int steps = 4;
        var seconds = Seconds / (frames.Length - 1) / steps;
        var tip = new Vector3?[rig.Joints.Count];
        var speed = new Vector3[rig.Joints.Count];
        var global = new (Quaternion Turn, Vector3 At)[rig.Joints.Count];
        var still = frames.Select(frame => frame.Joints.ToArray()).ToArray();
        // A loop runs a few rounds first, so that its end meets its start.
        for (var round = Loops ? 0 : 3; round < 4; round++)
            for (var f = 0; f < frames.Length; f++)
                for (var i = 0; i < rig.Joints.Count; i++)
                {
                    var joint = rig.Joints[i];
                    var parent = joint.Parent < 0 ? (Turn: Quaternion.Identity, At: Vector3.Zero) : global[joint.Parent];
                    var (turn, offset) = still[f][i];
                    var at = parent.At + Vector3.Transform(offset, parent.Turn);
                    var whole = parent.Turn * turn;
                    if (joint.Spring > 0)
                    {
                        var bone = Vector3.Transform(joint.Tail - joint.At, whole);
                        var length = bone.Length();
                        var now = tip[i] ?? at + bone;
                        for (var s = 0; s < steps && !(f == 0 && round > 0 && Loops); s++)
                        {
                            speed[i] += ((at + bone - now) * (joint.Spring * joint.Spring) - speed[i] * joint.Spring * 1.1f) * seconds;
                            now += speed[i] * seconds;
                        }
                        now = at + Vector3.Normalize(now - at) * length;
                        tip[i] = now;
                        whole = Between(bone, now - at) * whole;
                    }
                    global[i] = (whole, at);
                    frames[f].Joints[i] = (Quaternion.Normalize(Quaternion.Inverse(parent.Turn) * whole), offset);
                }
        if (Loops)
            frames[^1].Joints.CopyTo(frames[0].Joints, 0);
    }

    private static Quaternion Between(Vector3 from, Vector3 to)
    {
        from = Vector3.Normalize(from);
        to = Vector3.Normalize(to);
        var cross = Vector3.Cross(from, to);
        return Quaternion.Normalize(new(cross, 1 + Vector3.Dot(from, to)));
    }
}
