/*
 * Builds the skeleton of a four-legged body from a few proportions and makes its clips to the same
 * measure. BeastShape.Rig places the joints with +Z forward, +X as the "_L" side and the ground at
 * Y = 0. BeastClips then poses that rig, either as a function of time for Idle, Walk, Run and
 * Casting or from timed key poses for the others. Both must be given the same shape, since
 * strides, shifts and speeds scale with Height, and the clips find joints by the names used in
 * Rig.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>The proportions of a body on four legs, in metres.</summary>
internal sealed record BeastShape
{
    /// <summary>Height of the back.</summary>
    public float Height { get; init; } = 0.85f;

    /// <summary>From the hips to the shoulders.</summary>
    public float Length { get; init; } = 0.75f;

    /// <summary>Half the distance between the feet.</summary>
    public float Width { get; init; } = 0.15f;

    /// <summary>
    /// Length of the neck, shared equally by the Neck and Neck2 bones before the second is
    /// flattened.
    /// </summary>
    public float Neck { get; init; } = 0.35f;

    /// <summary>How steeply the neck rises, in degrees.</summary>
    public float NeckRise { get; init; } = 40;

    /// <summary>
    /// Length of the head bone; the jaw is placed in fractions of it.
    /// </summary>
    public float Head { get; init; } = 0.3f;

    public float Tail { get; init; } = 0.6f;

    public float TailDrop { get; init; } = 0.55f;

    /// <summary>Seconds of one full step when walking and running.</summary>
    public float WalkSeconds { get; init; } = 0.95f;

    /// <summary>
    /// Together with Height this sets RunSpeed, so a shorter time makes the beast faster as well as
    /// its legs quicker.
    /// </summary>
    public float RunSeconds { get; init; } = 0.5f;

    public Rig Rig()
    {
        // l is half the body length: the hips stand at -l and the shoulders near +l, with the
        // origin between them.
        float h = Height, l = Length / 2;
        Vector3 hips = new(0, h * 0.97f, -l), spine = new(0, h, -l * 0.1f), chest = new(0, h * 0.98f, l * 0.8f);
        var (sin, cos) = MathF.SinCos(Turns.Radians(NeckRise));
        // The second half of the neck rises less and reaches further forward than the first. With
        // the defaults (0.35 long, 40 degrees) the first half goes up 0.11 and forward 0.13, the
        // second up 0.10 and forward 0.15.
        Vector3 neck = new(0, h * 1.02f, l * 1.15f), bend = neck + new Vector3(0, sin, cos) * Neck * 0.5f, head = bend + new Vector3(0, sin * 0.9f, cos * 1.1f) * Neck * 0.5f;
        var rig = new Rig()
            .Joint("Root", null, Vector3.Zero, new(0, 0.1f, 0))
            .Joint("Hips", "Root", hips, spine, 0.2f * h)
            .Joint("Spine", "Hips", spine, chest, 0.2f * h)
            .Joint("Chest", "Spine", chest, neck, 0.22f * h)
            .Joint("Neck", "Chest", neck, bend, 0.14f * h)
            .Joint("Neck2", "Neck", bend, head, 0.13f * h)
            .Joint("Head", "Neck2", head, head + new Vector3(0, 0, Head), 0.13f * h)
            .Joint("Jaw", "Head", head + new Vector3(0, -0.14f, 0.14f) * Head, head + new Vector3(0, -0.16f, 0.9f) * Head);
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
        {
            var w = Width * x;
            // The rest pose already bends the way the Limb directions point: the front elbow, at
            // 0.82 l, sits behind the line of its leg and the back knee 0.16 h ahead of the hip.
            // Change the two together, or the limbs will be told to bend against their rest pose.
            rig.Joint("FrontUpper" + side, "Chest", new(w, h * 0.8f, l * 0.95f), new(w, h * 0.47f, l * 0.82f), 0.11f * h)
                .Joint("FrontLower" + side, "FrontUpper" + side, new(w, h * 0.47f, l * 0.82f), new(w, h * 0.12f, l), 0.07f * h)
                .Joint("FrontFoot" + side, "FrontLower" + side, new(w, h * 0.12f, l), new(w, h * 0.03f, l + 0.12f * h), 0.08f * h)
                .Joint("BackUpper" + side, "Hips", new(w, h * 0.82f, -l), new(w, h * 0.52f, -l + 0.16f * h), 0.13f * h)
                .Joint("BackLower" + side, "BackUpper" + side, new(w, h * 0.52f, -l + 0.16f * h), new(w, h * 0.27f, -l - 0.14f * h), 0.08f * h)
                .Joint("BackFoot" + side, "BackLower" + side, new(w, h * 0.27f, -l - 0.14f * h), new(w, h * 0.03f, -l), 0.07f * h)
                .Limb("FrontUpper" + side, "FrontLower" + side, "FrontFoot" + side, -Vector3.UnitZ)
                .Limb("BackUpper" + side, "BackLower" + side, "BackFoot" + side, Vector3.UnitZ);
        }
        // The clips turn Tail1 to Tail4, so the tail has to be on the rig before any of them is
        // posed.
        Bipeds.AddTail(rig, "Hips", hips + new Vector3(0, 0.02f, -0.13f * h), Tail, TailDrop);
        return rig;
    }
}

/// <summary>The movements of every body on four legs.</summary>
internal sealed class BeastClips(Rig rig, BeastShape shape)
{
    /// <summary>
    /// In the order in which the feet land in a walk. Walk and Run use the index for their delays,
    /// and Death reads the first letter to tell front from back, so neither order nor names can
    /// change alone.
    /// </summary>
    private static readonly string[] Feet = ["BackFoot_L", "FrontFoot_L", "BackFoot_R", "FrontFoot_R"];

    private float H => shape.Height;

    /// <summary>
    /// Distance the body covers in one full cycle of the four legs, not between two footfalls.
    /// </summary>
    private float WalkStride => H * 0.95f;

    private float RunStride => H * 1.9f;

    /// <summary>
    /// Stride over cycle time, the very speed at which Step slides a grounded foot back. With the
    /// default shape it is 0.85 m/s, and RunSpeed is 1.615 / 0.5 = 3.23 m/s. Moving the model at
    /// another speed makes the feet slide.
    /// </summary>
    public float WalkSpeed => WalkStride / shape.WalkSeconds;

    public float RunSpeed => RunStride / shape.RunSeconds;

    /// <param name="attack">What "Attack" looks like: "Bite" or "Breath".</param>
    public IEnumerable<Clip> All(string attack = "Bite")
    {
        yield return Idle();
        yield return Walk();
        yield return Run();
        // Any word other than "Bite" gives the breath attack.
        yield return attack == "Bite" ? Bite("Attack") : Breath("Attack");
        yield return Breath("AttackBow");
        yield return Breath("AttackSpell");
        yield return Casting();
        yield return Death();
    }

    /// <summary>
    /// A new pose on each call, because Turn and its like change the pose they are called on.
    /// </summary>
    private Pose Stand() => new(rig);

    private Clip Idle() => new("Idle", 3, true, time =>
    {
        // Two breaths and one look to each side in three seconds. Both are whole cycles, so the
        // end meets the start without a jump.
        float breath = MathF.Sin(time / 3 * MathF.Tau * 2), look = MathF.Sin(time / 3 * MathF.Tau);
        return Tail(Stand(), time / 3, 9)
            .Shift("Hips", y: 0.006f * breath * H).Turn("Chest", x: 0.8f * breath)
            .Turn("Neck", x: 2 * breath, y: 5 * look).Turn("Head", x: -2 * breath, y: 7 * look, z: 3 * look).Turn("Jaw", x: 3 + 3 * breath);
    });

    private Clip Walk() => new("Walk", shape.WalkSeconds, true, time =>
    {
        // Runs from 0 to 1 over the cycle and drives both body and feet, which keeps them in step.
        var phase = time / shape.WalkSeconds;
        float swing = MathF.Sin(phase * MathF.Tau), twice = MathF.Sin(phase * MathF.Tau * 2);
        // The chest undoes the turn of the hips and goes as far the other way (4 - 4 - 4 = -4),
        // while the head's pitch cancels the neck's so that the gaze stays level.
        var pose = Tail(Stand(), phase, 12)
            .Shift("Hips", y: (-0.03f + 0.012f * twice) * H, x: 0.015f * swing * H)
            .Turn("Hips", y: 4 * swing, z: 2 * swing).Turn("Spine", y: -4 * swing).Turn("Chest", y: -4 * swing, z: -3 * swing)
            .Turn("Neck", x: 5 + 3 * twice, y: 3 * swing).Turn("Head", x: -5 - 3 * twice, y: 2 * swing);
        // Each foot lands a quarter cycle after the one before and stays down for 0.65 of it, so
        // two or three feet carry the body at any moment.
        for (var i = 0; i < 4; i++)
            Step(pose, Feet[i], phase - i * 0.25f, 0.65f, WalkStride, 0.12f);
        return pose;
    });

    /// <summary>A gallop: the hind legs push together, the body stretches, the front legs catch it.</summary>
    private Clip Run() => new("Run", shape.RunSeconds, true, time =>
    {
        var phase = time / shape.RunSeconds;
        float stretch = MathF.Sin((phase - 0.1f) * MathF.Tau), bounce = MathF.Cos((phase - 0.35f) * MathF.Tau);
        // The pitches from hips to head add up to only 1 * stretch, so the back flexes while the
        // head stays nearly level.
        var pose = Tail(Stand(), phase, 6).Turn("Tail1", x: 22)
            .Shift("Hips", y: (-0.05f + 0.05f * bounce) * H)
            .Turn("Hips", x: 7 * stretch - 2).Turn("Spine", x: -8 * stretch).Turn("Chest", x: -6 * stretch)
            .Turn("Neck", x: 12 + 6 * stretch).Turn("Neck2", x: 4).Turn("Head", x: -14 + 2 * stretch).Turn("Jaw", x: 8);
        // Landing times in the order of Feet. With 0.3 of the cycle on the ground, the body is
        // airborne from 0.4 to 0.48 and from 0.9 to 1.
        ReadOnlySpan<float> start = [0, 0.48f, 0.1f, 0.6f];
        for (var i = 0; i < 4; i++)
            Step(pose, Feet[i], phase - start[i], 0.3f, RunStride, 0.28f);
        return pose;
    });

    /// <summary>One foot through a step: on the ground it moves back exactly as fast as the body moves on.</summary>
    private void Step(Pose pose, string foot, float phase, float onGround, float stride, float lift)
    {
        // Wraps the phase into one cycle, also when the delay made it negative: -0.25 becomes
        // 0.75.
        phase -= MathF.Floor(phase);
        var rest = rig.At(foot);
        // The foot travels from +reach to -reach while down. That is stride * onGround in onGround
        // of the cycle, which is exactly the speed of the body.
        var reach = stride * onGround / 2;
        if (phase < onGround)
        {
            pose.Reach(foot, rest + new Vector3(0, 0, reach * (1 - 2 * phase / onGround)), Quaternion.Identity);
            return;
        }
        // In the air t runs from 0 to 1 and a smooth curve brings the foot from -reach back to
        // +reach, where the next contact begins. Lift and pitch are zero at both ends; the pitch
        // peaks near t = 0.37, before the lift does at 0.5.
        var t = (phase - onGround) / (1 - onGround);
        var up = MathF.Sin(t * MathF.PI);
        pose.Reach(foot, rest + new Vector3(0, lift * H * up, reach * (2 * t * t * (3 - 2 * t) - 1)), Turns.Of(55 * MathF.Sin(MathF.PI * MathF.Pow(t, 0.7f)), 0, 0));
    }

    private Pose Tail(Pose pose, float phase, float strength)
    {
        // Each joint lags 0.7 radians behind the one before, so the swing runs down the tail as a
        // wave. The phase must gain a whole number over a looping clip.
        for (var i = 1; i <= 4; i++)
            pose.Turn("Tail" + i, y: strength * MathF.Sin(phase * MathF.Tau - i * 0.7f));
        return pose;
    }

    /// <summary>Sinks back on the haunches, then throws the whole body into the bite.</summary>
    private Clip Bite(string name)
    {
        var crouch = Stand()
            .Shift("Hips", y: -0.12f * H, z: -0.16f * H).Turn("Hips", x: 3).Turn("Chest", x: 7)
            .Turn("Neck", x: -16).Turn("Neck2", x: -6).Turn("Head", x: 14).Turn("Jaw", x: 8).Turn("Tail1", x: -18);
        var leap = Stand()
            .Shift("Hips", y: 0.05f * H, z: 0.24f * H).Turn("Hips", x: -15).Turn("Spine", x: -5).Turn("Chest", x: -2)
            .Turn("Neck", x: 10).Turn("Head", x: -14).Turn("Jaw", x: 46)
            .Push("FrontFoot_L", y: 0.34f * H, z: 0.42f * H).Push("FrontFoot_R", y: 0.26f * H, z: 0.36f * H)
            .Reach("FrontFoot_L", turn: Turns.Of(-30, 0, 0)).Reach("FrontFoot_R", turn: Turns.Of(-30, 0, 0));
        var snap = Stand()
            .Shift("Hips", y: -0.05f * H, z: 0.28f * H).Turn("Hips", x: 4).Turn("Chest", x: 6)
            .Turn("Neck", x: 26, y: 8).Turn("Neck2", x: 8).Turn("Head", x: -12, z: 16).Turn("Jaw", x: 0)
            .Push("FrontFoot_L", z: 0.3f * H).Push("FrontFoot_R", z: 0.22f * H);
        // The same pose at two times holds it. The copy matters because Turn would otherwise alter
        // snap, which is also the key before.
        return Clip.Of(name, false, new(0, Stand()), new(0.24f, crouch), new(0.31f, crouch), new(0.43f, leap, Ease.Strike),
            new(0.5f, snap, Ease.Strike), new(0.62f, snap.Copy().Turn("Head", z: -24, y: -8)), new(0.95f, Stand()));
    }

    /// <summary>The chest fills, the head goes back, then everything comes out through the jaws.</summary>
    private Clip Breath(string name)
    {
        var fill = Stand()
            .Shift("Hips", y: -0.04f * H, z: -0.1f * H).Turn("Hips", x: -8).Turn("Chest", x: -8)
            .Turn("Neck", x: -26).Turn("Neck2", x: -14).Turn("Head", x: 34).Turn("Jaw", x: 6);
        var roar = Stand()
            .Shift("Hips", y: -0.04f * H, z: 0.12f * H).Turn("Hips", x: 4).Turn("Chest", x: 3)
            .Turn("Neck", x: 22).Turn("Neck2", x: 6).Turn("Head", x: -18).Turn("Jaw", x: 44);
        // Holds the filled chest briefly, then sweeps the neck 7 degrees to each side while the
        // jaws are open.
        return Clip.Of(name, false, new(0, Stand()), new(0.34f, fill), new(0.42f, fill), new(0.54f, roar, Ease.Strike),
            new(0.66f, roar.Copy().Turn("Neck", y: 7)), new(0.78f, roar.Copy().Turn("Neck", y: -7)), new(1.1f, Stand()));
    }

    private Clip Casting() => new("Casting", 1.6f, true, time =>
    {
        // late trails wave by 1.2 radians, about 0.3 seconds, but has the same period, so the loop
        // still closes.
        float wave = MathF.Sin(time / 1.6f * MathF.Tau), late = MathF.Sin(time / 1.6f * MathF.Tau - 1.2f);
        return Tail(Stand(), time / 1.6f, 14)
            .Shift("Hips", y: -0.03f * H, z: -0.05f * H).Turn("Hips", x: -5 + wave).Turn("Chest", x: -5)
            .Turn("Neck", x: -22 + 2 * wave).Turn("Neck2", x: -10 + 3 * late).Turn("Head", x: -4 + 3 * wave, z: 4 * late).Turn("Jaw", x: 24 + 6 * wave);
    });

    /// <summary>The legs give way and the body rolls onto its side.</summary>
    private Clip Death()
    {
        var hit = Stand().Shift("Hips", y: -0.05f * H, z: -0.1f * H).Turn("Chest", x: -8).Turn("Neck", x: -30, y: 14).Turn("Head", x: -10).Turn("Jaw", x: 36);
        var kneel = Stand().Shift("Hips", y: -0.4f * H).Turn("Hips", x: 8, z: 14).Turn("Neck", x: 30).Turn("Head", x: 10).Turn("Jaw", x: 14);
        // The roll and shift are worked out here a second time for the feet, whose targets do not
        // follow Root by themselves. Both must match the Root turn and shift given to down.
        var over = Turns.Of(0, 0, 86);
        var shift = new Vector3(0.55f * H, 0.2f * H, 0);
        var down = Stand().Turn("Root", z: 86).Shift("Root", x: shift.X, y: shift.Y).Turn("Neck", x: 18, y: 6).Turn("Head", x: 4, y: 4).Turn("Jaw", x: 18).Turn("Tail1", x: 10);
        foreach (var foot in Feet)
        {
            var rest = rig.At(foot) + new Vector3(0, foot[0] == 'F' ? 0.12f * H : 0.02f, foot[0] == 'F' ? 0.16f * H : -0.1f * H);
            var to = Vector3.Transform(rest, over) + shift;
            var bend = Vector3.Transform(foot[0] == 'F' ? -Vector3.UnitZ : Vector3.UnitZ, over);
            // The roll carries the lower feet down to the ground: a wolf's right hind foot would
            // end about 0.016 high, so it is raised to 0.06 H, about 0.05.
            down.Reach(foot, to with { Y = MathF.Max(to.Y, 0.06f * H) }, over * Turns.Of(foot[0] == 'F' ? 30 : -10, 0, 0), bend);
        }
        return Clip.Of("Death", false, new(0, Stand()), new(0.14f, hit, Ease.Settle), new(0.45f, kneel, Ease.Strike), new(0.85f, down, Ease.Strike),
            new(0.93f, down.Copy().Shift("Root", y: 0.03f * H), Ease.Settle), new(1.05f, down, Ease.Strike), new(1.2f, down));
    }
}
