/*
 * Puts together the full set of moves for a body and computes the looping ones as functions of
 * time. All is the way in: it makes one HumanBlows and one HumanFalls on the same rig and bearing,
 * takes the attacks and the death from them, and adds its own idle, walk, run and casting. Walk
 * and Run set the trunk and arms by sine waves and leave the feet to Step. The travel speeds
 * returned with the clips come from the same strides that Step uses, so the two must change
 * together or the feet will slide.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>The movements of every body on two legs, but for how it strikes and falls.</summary>
internal sealed class HumanClips(Rig rig, Bearing bearing) : HumanStance(rig, bearing)
{
    /// <summary>
    /// The height of the hip joint above the ground. Strides are multiples of it, so long legs take
    /// long steps.
    /// </summary>
    private float Leg => Rig.At("UpperLeg_L").Y;

    private float WalkStride => Bearing.WalkStride * Leg;

    private float RunStride => Bearing.RunStride * Leg;

    /// <summary>
    /// The caller picks a method of HumanBlows, for example b =&gt; b.Melee, and it is then called
    /// with the name "Attack". With no fall given, the body dies by Back.
    /// </summary>
    public Moves All(Func<HumanBlows, Func<string, Clip>> blow, Func<HumanFalls, Clip>? fall = null)
    {
        var blows = new HumanBlows(Rig, Bearing);
        var falls = new HumanFalls(Rig, Bearing);
        // Speed is the length of a full cycle over its time: a leg of 0.9 and a stride factor of
        // 1.5 give 1.35 per cycle.
        return new([Idle(), Walk(), Run(), blow(blows)("Attack"), blows.Shot("AttackBow"), blows.Spell("AttackSpell"), Casting(), fall?.Invoke(falls) ?? falls.Back()],
            WalkStride / Bearing.WalkSeconds, RunStride / Bearing.RunSeconds);
    }

    /// <summary>
    /// The waves run a whole number of times in 3.2, breath twice and sway once, so the end meets
    /// the beginning. A changed length must be changed in the waves as well.
    /// </summary>
    private Clip Idle() => new("Idle", 3.2f, true, time =>
    {
        // One breath, and the weight goes once from foot to foot.
        float breath = MathF.Sin(time / 3.2f * MathF.Tau * 2), sway = MathF.Sin(time / 3.2f * MathF.Tau), life = Bearing.Life;
        // The spine tilts back by the 1.2 degrees that the hips tilt, so the chest stays upright
        // over the moving weight.
        return Stand()
            .Shift("Hips", x: 0.012f * sway * life * h, y: 0.004f * breath * life * h)
            .Turn("Hips", z: 1.2f * sway * life)
            .Turn("Spine", x: 0.8f * breath * life, z: -1.2f * sway * life)
            .Turn("Chest", x: -1.6f * breath * life, y: 1.5f * sway * life)
            .Turn("Head", x: 1.2f * breath * life, y: 4 * MathF.Sin(time / 3.2f * MathF.Tau + 1) * life)
            .Push("Hand_L", x: 0.004f * breath * h, y: 0.006f * breath * life * h)
            .Push("Hand_R", x: -0.004f * breath * h, y: 0.006f * breath * life * h);
    });

    private Clip Walk() => new("Walk", Bearing.WalkSeconds, true, time =>
    {
        var phase = time / Bearing.WalkSeconds;
        // At phase 0 the left foot lands ahead and swing is 1; twice peaks at both landings.
        float life = Bearing.Life, swing = MathF.Cos(phase * MathF.Tau), twice = MathF.Cos(phase * MathF.Tau * 2);
        // The hips are lowest as a foot lands, -0.046 at life 1, and highest in between, -0.01.
        // The left hand swings against the left foot.
        var pose = Stand()
            .Shift("Hips", x: 0.018f * MathF.Sin(phase * MathF.Tau) * h, y: (-0.028f - 0.018f * twice * life) * h)
            .Turn("Hips", x: 2, y: -6 * swing * life, z: 2.5f * MathF.Sin(phase * MathF.Tau) * life)
            .Turn("Spine", x: 1.5f, y: 5 * swing * life)
            .Turn("Chest", y: 6 * swing * life, z: -2 * MathF.Sin(phase * MathF.Tau) * life)
            .Turn("Head", y: -5 * swing * life, x: 1.2f * twice)
            .Push("Hand_L", x: -0.02f * h, y: 0.02f * h, z: -0.17f * swing * life * h)
            .Push("Hand_R", x: 0.02f * h, y: 0.02f * h, z: 0.17f * swing * life * h);
        // With 0.6 of the cycle on the ground and the feet half a cycle apart, both are down for
        // 0.2 of it.
        Step(pose, "_L", phase, 0.6f, Bearing.WalkStride * Leg, 0.09f, 0.35f);
        Step(pose, "_R", phase + 0.5f, 0.6f, Bearing.WalkStride * Leg, 0.09f, 0.35f);
        return pose;
    });

    private Clip Run() => new("Run", Bearing.RunSeconds, true, time =>
    {
        var phase = time / Bearing.RunSeconds;
        // The shift of 0.19 puts the lowest point near the middle of the time a foot is down, and
        // the highest near the middle of the flight.
        float life = Bearing.Life, swing = MathF.Cos((phase - 0.03f) * MathF.Tau), twice = MathF.Cos((phase - 0.19f) * MathF.Tau * 2);
        var pose = Stand()
            .Shift("Hips", y: (-0.045f - 0.035f * twice * life) * h)
            .Turn("Hips", x: 6, y: -10 * swing * life, z: 2 * MathF.Sin(phase * MathF.Tau) * life)
            .Turn("Spine", x: 6, y: 8 * swing * life)
            .Turn("Chest", x: 3, y: 11 * swing * life)
            .Turn("Neck", x: -4)
            .Turn("Head", x: -7 + 2 * twice, y: -9 * swing * life);
        // Pump works on the pose captured above, so it can only be called once that is set.
        Pump("_L", 1, -swing);
        Pump("_R", -1, swing);
        // Each foot is down for 0.36 of the cycle, so the body is in the air for 0.28 of it.
        Step(pose, "_L", phase, 0.36f, Bearing.RunStride * Leg, 0.24f, 1);
        Step(pose, "_R", phase + 0.5f, 0.36f, Bearing.RunStride * Leg, 0.24f, 1);
        return pose;

        // Arms bent, the fist high in front and low behind.
        void Pump(string side, float x, float forward)
        {
            // Divided by h because P multiplies by it again.
            var chest = Rig.At("Chest").Y / h;
            var fore = Vector3.Normalize(new Vector3(-0.25f * x, 0.25f + 0.45f * forward, 1));
            pose.Reach("Hand" + side,
                P((0.25f + Bearing.Swagger - 0.05f * forward) * x, chest - 0.07f + 0.075f * forward, 0.1f + 0.2f * forward * life),
                Hold(Vector3.Normalize(new(-0.35f * x, 0.8f, 0.3f)), fore, x > 0), new(0.5f * x, -0.2f, -1));
        }
    });

    /// <summary>One foot through a step: on the ground it moves back exactly as fast as the body moves on.</summary>
    private void Step(Pose pose, string side, float phase, float onGround, float stride, float lift, float kick)
    {
        // Keeps only the fraction, so the right foot may come in as 1.2 and count as 0.2.
        phase -= MathF.Floor(phase);
        var rest = Rig.At("Foot" + side);
        // Half of the way covered while the foot is down: 1.35 * 0.6 / 2 = 0.405 ahead and as much
        // behind.
        var reach = stride * onGround / 2;
        float z, y, tilt;
        if (phase < onGround)
        {
            var t = phase / onGround;
            z = reach * (1 - 2 * t);
            // The heel comes down first and leaves first.
            tilt = -16 * (1 - Turns.Smooth(0, 0.18f, t)) + 38 * Turns.Smooth(0.62f, 1, t);
            // A tipped foot needs a raised ankle, or toe or heel would sink into the ground: at 38
            // degrees about 0.062 of h.
            y = 0.1f * h * MathF.Sin(Turns.Radians(MathF.Max(tilt, 0))) + 0.02f * h * MathF.Sin(Turns.Radians(MathF.Max(-tilt, 0)));
        }
        else
        {
            // The flight starts where the ground part ended, at -reach and 38 degrees, and ends at
            // reach and -16. onGround must stay below 1, or this divides by zero.
            var t = (phase - onGround) / (1 - onGround);
            var smooth = Turns.Smooth(0, 1, t);
            // The kick term is zero at both ends, so it pulls the heel back without breaking the
            // join.
            z = reach * (2 * smooth - 1) - 0.1f * kick * h * MathF.Sin(t * MathF.PI) * (1 - t);
            y = lift * h * MathF.Sin(MathF.PI * MathF.Pow(t, 0.8f)) + 0.06f * h * (1 - t) * (1 - t);
            tilt = float.Lerp(38 + 30 * kick * MathF.Sin(t * MathF.PI), -16, Turns.Smooth(0.1f, 0.95f, t));
        }
        pose.Reach("Foot" + side, new(rest.X * 0.85f, rest.Y + y, rest.Z + z), Turns.Of(tilt, 0, 0));
    }

    /// <summary>Both arms raised, the body drawn up, swaying with the gathering power.</summary>
    private Clip Casting() => new("Casting", 1.6f, true, time =>
    {
        // One wave fills the loop; late trails it by one radian so that the parts do not move in
        // step.
        float wave = MathF.Sin(time / 1.6f * MathF.Tau), late = MathF.Sin(time / 1.6f * MathF.Tau - 1);
        return Ready()
            .Shift("Hips", y: (0.02f + 0.012f * wave) * h)
            .Turn("Spine", x: -4 - wave).Turn("Chest", x: -6 + 1.5f * late, y: 3 * late).Turn("Head", x: -6 + 2 * wave)
            .Reach("Hand_R", P(-0.3f, 1.5f + 0.025f * wave, 0.24f + 0.02f * late), Hold(new(0.05f, 1, 0.12f), new(-0.1f, 0.2f, 1)), new(-1, -0.6f, -0.2f))
            .Reach("Hand_L", P(0.3f, 1.46f + 0.03f * late, 0.28f - 0.02f * wave), Hold(new(-0.3f, 0.4f, -0.8f), new(0.1f, 1, 0.35f), true), new(1, -0.6f, -0.2f));
    });
}
