/*
 * Builds the death clips, of which a body gets one; all bear the name "Death", so they can stand
 * in for one another. Back and Face open with the same Hit pose and then end in a lying pose,
 * while Sink draws the body downward. None returns to a stance: the last key is the pose in which
 * the body is left. Hand targets are given as the chest sees them and foot targets from the
 * ground, which matters once the trunk lies flat.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>How a body on two legs dies.</summary>
internal sealed class HumanFalls(Rig rig, Bearing bearing) : HumanStance(rig, bearing)
{
    private Quaternion Loose => Hold(new(0.3f, -0.2f, 1), new(-0.3f, -1, 0));

    /// <summary>
    /// Loose mirrored in x, with the flag that makes Hold measure from the left arm.
    /// </summary>
    private Quaternion LooseLeft => Hold(new(-0.3f, -0.2f, 1), new(0.3f, -1, 0), true);

    private Pose Hit() => Stand()
        .Shift("Hips", z: -0.06f * h, y: -0.03f * h).Turn("Spine", x: -10).Turn("Chest", x: -14, y: 8).Turn("Head", x: -16)
        .Reach("Hand_R", P(-0.42f, 1.22f, 0.16f), Loose).Reach("Hand_L", P(0.42f, 1.26f, 0.12f), LooseLeft);

    /// <summary>
    /// The hips drop by 0.46 from a height of 0.93, and the feet go back and tip by 75 degrees, so
    /// the shins lie behind the knees.
    /// </summary>
    private Pose Knees() => Stand()
        .Shift("Hips", z: -0.04f * h, y: -0.46f * h).Turn("Hips", x: 4).Turn("Spine", x: 14).Turn("Chest", x: 16).Turn("Head", x: 24)
        .Reach("Foot_L", P(0.13f, 0.1f, -0.42f), Turns.Of(75, 0, 0)).Reach("Foot_R", P(-0.13f, 0.1f, -0.38f), Turns.Of(75, 0, 0))
        .Reach("Hand_R", P(-0.3f, 0.95f, 0.14f), Loose).Reach("Hand_L", P(0.3f, 0.95f, 0.14f), LooseLeft);

    /// <summary>Struck, down on the knees, then over on the side and back.</summary>
    public Clip Back()
    {
        // The lying pose below starts from a bare Pose and not from Stand(), so stoop and straddle
        // do not bend it. Its hips end at 0.93 - 0.8 = 0.13 above the ground. A hand at y 1.16
        // lies that far up along the body, not in the air.
        Pose hit = Hit(), knees = Knees();
        // What was held lies flat on the ground.
        Quaternion dropped = Hold(new(-0.35f, 0.95f, -0.08f), new(-1, 0, 0)), droppedLeft = Hold(new(0.35f, 0.95f, -0.08f), new(1, 0, 0), true);
        // On the back: the hips turned over, hands and feet fallen wide.
        var down = new Pose(Rig)
            .Shift("Hips", z: -0.12f * h, y: -0.8f * h).Turn("Hips", x: -86, y: 0, z: 8).Turn("Spine", x: -2).Turn("Chest", x: 1).Turn("Neck", x: 4).Turn("Head", x: 4, y: 26)
            .Reach("Foot_L", P(0.22f, 0.09f, 0.62f), Turns.Of(-58, 24, 0), new(0.5f, 1, 0.2f)).Reach("Foot_R", P(-0.16f, 0.09f, 0.52f), Turns.Of(-50, -30, 0), new(-0.6f, 1, 0.2f))
            .Reach("Hand_R", P(-0.56f, 1.16f, -0.07f), dropped, new(-0.4f, -1, 0)).Reach("Hand_L", P(0.5f, 0.98f, -0.06f), droppedLeft, new(0.4f, -1, 0));
        // The body hits the ground at 1.12, bounces by 0.025 and lies still from 1.32 to 1.5.
        return Clip.Of("Death", false,
            new(0, Stand()), new(0.14f, hit, Ease.Settle), new(0.55f, knees, Ease.Strike), new(0.68f, knees.Copy().Turn("Chest", x: -4)),
            new(1.12f, down, Ease.Strike), new(1.2f, down.Copy().Shift("Hips", y: 0.025f * h).Turn("Chest", x: 3), Ease.Settle), new(1.32f, down, Ease.Strike), new(1.5f, down));
    }

    /// <summary>For what has no weight: it is drawn into the ground with its arms raised.</summary>
    public Clip Sink()
    {
        // A positive down lowers the hips, a negative one lifts them. It makes a new pose at each
        // call, so the result can be changed without Copy().
        Pose Drawn(float down, float z) => Stand().Shift("Hips", y: -down * h, z: z).Turn("Chest", x: -8).Turn("Head", x: -22)
            .Reach("Hand_R", P(-0.3f, 1.78f, 0.16f), Hold(new(0, 0.2f, 1), new(0, 1, 0.2f)), new(-1, 0, 0)).Reach("Hand_L", P(0.3f, 1.78f, 0.16f), Hold(new(0, 0.2f, 1), new(0, 1, 0.2f), true), new(1, 0, 0));
        // The body first rises by 0.25 and then sinks by 0.9 and 1.1; as the hips stand at 0.93,
        // the last puts them below the ground.
        return Clip.Of("Death", false, new(0, Stand().Shift("Hips", y: 0.1f)), new(0.2f, Drawn(-0.25f, -0.1f), Ease.Settle), new(0.9f, Drawn(0.9f, 0), Ease.Strike), new(1.5f, Drawn(1.1f, 0.05f).Turn("Chest", x: 24, z: 14).Turn("Head", x: 30), Ease.Settle));
    }

    /// <summary>Struck, swaying, then flat on the face like a felled tree.</summary>
    public Clip Face()
    {
        // The body leans forward here after Hit threw it back, which leads into the fall on the
        // face.
        var sway = Stand().Shift("Hips", y: -0.06f * h, z: 0.05f * h).Turn("Spine", x: 10).Turn("Chest", x: 8, y: -10).Turn("Head", x: 18)
            .Reach("Hand_R", P(-0.36f, 1, 0.2f), Loose).Reach("Hand_L", P(0.34f, 0.98f, 0.22f), LooseLeft);
        Quaternion dropped = Hold(new(-0.3f, 0.1f, 1), new(0, 1, 0.2f)), droppedLeft = Hold(new(0.3f, 0.1f, 1), new(0, 1, 0.2f), true);
        // The mirror of the fall on the back: the hips turn by 86 degrees forward, the feet lie
        // behind, and the hands stretch up along the body beside the head.
        var down = new Pose(Rig)
            .Shift("Hips", z: 0.1f * h, y: -0.79f * h).Turn("Hips", x: 86, z: -6).Turn("Spine", x: 2).Turn("Chest", x: 1).Turn("Neck", x: -12).Turn("Head", x: -10, y: 34)
            .Reach("Foot_L", P(0.2f, 0.12f, -0.66f), Turns.Of(100, 16, 0), new(0.4f, -1, 0)).Reach("Foot_R", P(-0.22f, 0.12f, -0.56f), Turns.Of(100, -20, 0), new(-0.5f, -1, 0))
            .Reach("Hand_R", P(-0.42f, 1.66f, 0.1f), dropped, new(-1, 0.2f, 0)).Reach("Hand_L", P(0.5f, 1.3f, 0.08f), droppedLeft, new(1, 0.2f, 0));
        // The fall takes half of the first 1.0, then a bounce of 0.03 at 1.07 settles by 1.18.
        return Clip.Of("Death", false, new(0, Stand()), new(0.14f, Hit(), Ease.Settle), new(0.5f, sway), new(1, down, Ease.Strike),
            new(1.07f, down.Copy().Shift("Hips", y: 0.03f * h), Ease.Settle), new(1.18f, down, Ease.Strike), new(1.35f, down));
    }
}
