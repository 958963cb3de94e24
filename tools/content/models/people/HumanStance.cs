using System.Numerics;

namespace Game.Content;

/// <summary>How a body on two legs stands, and where its hands can be: what all its movements start from.</summary>
internal abstract class HumanStance(Rig rig, Bearing bearing)
{
    protected Rig Rig { get; } = rig;

    protected Bearing Bearing { get; } = bearing;

    protected readonly float h = rig.At("Hips").Y / 0.93f;
    private readonly Vector3 restArm = Vector3.Normalize(rig.At("Hand_R") - rig.At("LowerArm_R"));
    private readonly Vector3 restArmLeft = Vector3.Normalize(rig.At("Hand_L") - rig.At("LowerArm_L"));

    /// <summary>The turn of a hand that points what it holds along a direction, with the knuckles to another.</summary>
    protected Quaternion Hold(Vector3 blade, Vector3 knuckles, bool left = false) =>
        Turns.Facing(blade, knuckles) * Quaternion.Inverse(Turns.Facing(Vector3.UnitZ, left ? restArmLeft : restArm));

    protected Vector3 P(float x, float y, float z) => new Vector3(x, y, z) * h;

    /// <summary>Standing at ease: weight on both legs, arms loose.</summary>
    protected Pose Stand()
    {
        var reach = MathF.Abs(Rig.At("Hand_L").X) / 0.56f;
        float wide = 0.245f * reach + Bearing.Swagger, low = Rig.At("UpperArm_L").Y / h - 0.455f * reach;
        var apart = 0.035f * Bearing.Straddle;
        var pose = new Pose(Rig)
            .Turn("Hips", x: Bearing.Stoop * 0.2f)
            .Turn("Spine", x: Bearing.Stoop * 0.4f)
            .Turn("Chest", x: Bearing.Stoop * 0.4f)
            .Turn("Neck", x: -Bearing.Stoop * 0.4f)
            .Turn("Head", x: -Bearing.Stoop * 0.45f)
            .Shift("Hips", y: -0.012f * Bearing.Straddle * h)
            .Push("Foot_L", x: apart, z: 0.03f * h)
            .Push("Foot_R", x: -apart, z: -0.03f * h)
            .Reach("Foot_L", turn: Turns.Of(0, 12 * Bearing.Straddle, 0))
            .Reach("Foot_R", turn: Turns.Of(0, -14 * Bearing.Straddle, 0));
        Vector3 blade = Vector3.Normalize(new(-0.16f, -0.3f, 1)), knuckles = Vector3.Normalize(new(0, -1, 0.1f));
        if (Bearing.Armed)
            pose.Reach("Hand_R", P(-wide - 0.03f, low + 0.13f * reach, 0.19f * reach), Hold(new(-0.42f, 0.72f, 0.6f), new(-0.1f, -0.6f, 0.8f)), new(-0.5f, -0.2f, -1));
        else
            pose.Reach("Hand_R", P(-wide, low, 0.05f), Hold(blade, knuckles), new(-0.5f, 0, -1));
        return pose
            .Reach("Hand_L", P(wide, low, 0.05f), Hold(blade * new Vector3(-1, 1, 1), knuckles, true), new(0.5f, 0, -1));
    }

    /// <summary>Feet set for a fight: the left one ahead.</summary>
    protected Pose Ready() => Stand()
        .Shift("Hips", y: -0.05f * h)
        .Push("Foot_L", x: 0.02f * h, z: 0.13f * h)
        .Push("Foot_R", x: -0.03f * h, z: -0.13f * h)
        .Reach("Hand_R", P(-0.26f, 1.08f, 0.24f), Hold(new(0.25f, 0.85f, 0.45f), new(0.1f, -0.35f, 0.9f)))
        .Reach("Hand_L", P(0.24f, 1.12f, 0.22f), Hold(new(-0.1f, 1, 0.2f), new(-0.5f, 0, 0.85f), true));
}
