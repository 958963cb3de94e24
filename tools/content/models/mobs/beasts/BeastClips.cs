/*
 * Computes the looping movements of a four-legged body as functions of time and gathers them with
 * its attacks and its death. All is the way in: it returns the clips with the walking and running
 * speeds, which Creature.Finish puts on the model. Walk and Run pose the trunk first and then send
 * each foot through Step, shifted by the offsets of the gait. Loops use whole numbers of waves per
 * clip, so that the last moment meets the first.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>The movements of every body on four legs, but for how it strikes and falls.</summary>
internal sealed class BeastClips(Rig rig, BeastShape shape)
{
    /// <summary>
    /// The order is a contract: Gait.Walk and Gait.Run hold one offset per foot at the same index.
    /// BeastFalls also tells front from back by the first letter.
    /// </summary>
    public static readonly string[] Feet = ["BackFoot_L", "FrontFoot_L", "BackFoot_R", "FrontFoot_R"];

    private float H => shape.Height;

    private Gait Gait => shape.Gait;

    private float WalkStride => H * Gait.WalkStride;

    private float RunStride => H * Gait.RunStride;

    /// <summary>
    /// The speeds are stride over duration, the same values that Step works with; changing one side
    /// alone makes the feet slide.
    /// </summary>
    public Moves All(Func<BeastBlows, Func<string, Clip>> blow, Func<BeastFalls, Clip> fall)
    {
        var blows = new BeastBlows(rig, H);
        return new([Idle(), Walk(), Run(), blow(blows)("Attack"), blows.Breath("AttackBow"), blows.Breath("AttackSpell"), Casting(), fall(new(rig, H))],
            WalkStride / Gait.WalkSeconds, RunStride / Gait.RunSeconds);
    }

    private Pose Stand() => new(rig);

    private Clip Idle() => new("Idle", 3, true, time =>
    {
        // Two breaths to one look around, both whole cycles within the 3 seconds.
        float breath = MathF.Sin(time / 3 * MathF.Tau * 2), look = MathF.Sin(time / 3 * MathF.Tau);
        return Tail(Stand(), time / 3, 9)
            .Shift("Hips", y: 0.006f * breath * H).Turn("Chest", x: 0.8f * breath)
            .Turn("Neck", x: 2 * breath, y: 5 * look).Turn("Head", x: -2 * breath, y: 7 * look, z: 3 * look).Turn("Jaw", x: 3 + 3 * breath);
    });

    private Clip Walk() => new("Walk", Gait.WalkSeconds, true, time =>
    {
        var phase = time / Gait.WalkSeconds;
        // The body sways once per cycle but bobs twice, once for the steps of each side. Spine and
        // chest turn against the hips, and the head undoes the nod of the neck.
        float swing = MathF.Sin(phase * MathF.Tau), twice = MathF.Sin(phase * MathF.Tau * 2), roll = Gait.Roll;
        var pose = Tail(Stand(), phase, 12)
            .Shift("Hips", y: (-0.03f + 0.012f * twice) * H, x: 0.015f * swing * roll * H)
            .Turn("Hips", y: 4 * swing * roll, z: 2 * swing * roll).Turn("Spine", y: -4 * swing * roll).Turn("Chest", y: -4 * swing * roll, z: -3 * swing * roll)
            .Turn("Neck", x: 5 + 3 * twice, y: 3 * swing * roll).Turn("Head", x: -5 - 3 * twice, y: 2 * swing);
        for (var i = 0; i < 4; i++)
            Step(pose, Feet[i], phase - Gait.Walk[i], 0.65f, WalkStride, 0.12f);
        return pose;
    });

    private Clip Run() => new("Run", Gait.RunSeconds, true, time =>
    {
        var phase = time / Gait.RunSeconds;
        // A cosine a quarter cycle later equals the sine, so both values rise and fall together:
        // the body is highest when it is most stretched.
        float stretch = MathF.Sin((phase - 0.1f) * MathF.Tau) * Gait.Stretch, bounce = MathF.Cos((phase - 0.35f) * MathF.Tau) * Gait.Stretch;
        var pose = Tail(Stand(), phase, 6).Turn("Tail1", x: 22)
            .Shift("Hips", y: (-0.05f + 0.05f * bounce) * H)
            .Turn("Hips", x: 7 * stretch - 2).Turn("Spine", x: -8 * stretch).Turn("Chest", x: -6 * stretch)
            .Turn("Neck", x: 12 + 6 * stretch).Turn("Neck2", x: 4).Turn("Head", x: -14 + 2 * stretch).Turn("Jaw", x: 8);
        for (var i = 0; i < 4; i++)
            Step(pose, Feet[i], phase - Gait.Run[i], 0.3f, RunStride, 0.28f);
        return pose;
    });

    /// <summary>One foot through a step: on the ground it moves back exactly as fast as the body moves on.</summary>
    private void Step(Pose pose, string foot, float phase, float onGround, float stride, float lift)
    {
        // Wraps any offset into 0 to 1, negative ones too: -0.14 becomes 0.86.
        phase -= MathF.Floor(phase);
        var rest = rig.At(foot);
        // Half the way a foot covers on the ground. It goes from +reach to -reach, stride *
        // onGround, in the onGround share of the cycle, which is just the speed of the body.
        var reach = stride * onGround / 2;
        if (phase < onGround)
        {
            pose.Reach(foot, rest + new Vector3(0, 0, reach * (1 - 2 * phase / onGround)), Quaternion.Identity);
            return;
        }
        var t = (phase - onGround) / (1 - onGround);
        var up = MathF.Sin(t * MathF.PI);
        // The swing begins at -reach and ends at +reach with no lift or tilt, so it joins the
        // ground phase without a jump. The power of 0.7 brings the strongest tilt early, at t =
        // 0.37, before the foot is highest.
        pose.Reach(foot, rest + new Vector3(0, lift * H * up, reach * (2 * Turns.Smooth(0, 1, t) - 1)), Turns.Of(55 * MathF.Sin(MathF.PI * MathF.Pow(t, 0.7f)), 0, 0));
    }

    private static Pose Tail(Pose pose, float phase, float strength)
    {
        for (var i = 1; i <= 4; i++)
            pose.Turn("Tail" + i, y: strength * MathF.Sin(phase * MathF.Tau - i * 0.7f));
        return pose;
    }

    /// <summary>
    /// The 1.6 in the waves and in the tail's phase must match the clip's length, or the loop would
    /// jump. The second wave trails by 1.2 radians, so the head sways after the neck.
    /// </summary>
    private Clip Casting() => new("Casting", 1.6f, true, time =>
    {
        float wave = MathF.Sin(time / 1.6f * MathF.Tau), late = MathF.Sin(time / 1.6f * MathF.Tau - 1.2f);
        return Tail(Stand(), time / 1.6f, 14)
            .Shift("Hips", y: -0.03f * H, z: -0.05f * H).Turn("Hips", x: -5 + wave).Turn("Chest", x: -5)
            .Turn("Neck", x: -22 + 2 * wave).Turn("Neck2", x: -10 + 3 * late).Turn("Head", x: -4 + 3 * wave, z: 4 * late).Turn("Jaw", x: 24 + 6 * wave);
    });
}
