/*
 * Turns a few body proportions into the skeleton of a two-legged figure. Rig lays down the trunk
 * from the root upwards, then builds arm, hand and leg for both sides from one mirrored recipe.
 * Height scales the places that go through P, and the other proportions change single widths,
 * lengths or thicknesses on top of that. Parents must be added before their children, because a
 * joint looks up its parent by name at once.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>The proportions of a body on two legs; 1 is an ordinary man.</summary>
internal sealed record Stature
{
    public float Height { get; init; } = 1;

    public float Shoulders { get; init; } = 1;

    public float Hips { get; init; } = 1;

    /// <summary>Thickness of arms and legs.</summary>
    public float Limbs { get; init; } = 1;

    /// <summary>Thickness of the trunk.</summary>
    public float Girth { get; init; } = 1;

    /// <summary>
    /// Thickens the flesh around the head bone only; the bone keeps its length.
    /// </summary>
    public float Head { get; init; } = 1;

    public float Hands { get; init; } = 1;

    public float Arms { get; init; } = 1;

    /// <summary>
    /// Starts at 0 instead of 1, and the skeleton does not depend on it.
    /// </summary>
    public float Bust { get; init; }

    /// <summary>The skeleton for these proportions: feet on the ground, arms held half out.</summary>
    public Rig Rig()
    {
        Vector3 P(float x, float y, float z = 0) => new Vector3(x, y, z) * Height;
        // Hair and cloak have a reach of 0, so skin weights pass them over unless they are asked
        // for by index. Their spring makes them trail when a clip is baked.
        var rig = new Rig()
            .Joint("Root", null, Vector3.Zero, P(0, 0.1f))
            .Joint("Hips", "Root", P(0, 0.93f), P(0, 1.02f), 0.14f * Girth)
            .Joint("Spine", "Hips", P(0, 1.03f), P(0, 1.15f), 0.13f * Girth)
            .Joint("Chest", "Spine", P(0, 1.17f), P(0, 1.38f), 0.16f * Girth)
            .Joint("Neck", "Chest", P(0, 1.43f, -0.01f), P(0, 1.5f), 0.06f)
            .Joint("Head", "Neck", P(0, 1.52f), P(0, 1.7f, 0.01f), 0.12f * Head)
            .Joint("Hair", "Head", P(0, 1.56f, -0.1f), P(0, 1.3f, -0.13f), 0, spring: 13)
            .Joint("Cloak", "Chest", P(0, 1.38f, -0.12f), P(0, 0.75f, -0.2f), 0, spring: 9);
        // Left is +X; multiplying by x mirrors each sideways value.
        foreach (var (side, x) in new[] { ("_L", 1), ("_R", -1) })
        {
            var shoulder = P(0.2f * Shoulders * x, 1.385f);
            var down = Vector3.Normalize(new Vector3(0.72f * x, -0.69f, 0));
            // Arms and Height multiply: with 1.2 and 1.1 the upper arm is 0.265 * 1.2 * 1.1 = 0.35
            // long.
            var elbow = shoulder + down * 0.265f * Arms * Height;
            var wrist = elbow + down * 0.235f * Arms * Height;
            var palm = wrist + down * 0.065f * Hands * Height;
            // Elbows bend backwards, knees forwards. Hand targets ride on the chest and follow
            // when it leans; foot targets stay put while the hips move.
            rig.Joint("Clavicle" + side, "Chest", P(0.05f * x, 1.39f), shoulder, 0.08f)
                .Joint("UpperArm" + side, "Clavicle" + side, shoulder, elbow, 0.055f * Limbs)
                .Joint("LowerArm" + side, "UpperArm" + side, elbow, wrist, 0.045f * Limbs)
                .Joint("Hand" + side, "LowerArm" + side, wrist, palm, 0.05f * Hands)
                .Joint("Thumb" + side, "Hand" + side, palm + P(0, 0, 0.04f), palm + down * 0.05f + P(0, 0, 0.05f))
                .Joint("Middle" + side, "Hand" + side, palm, palm + down * 0.07f)
                .Grip("grip" + side, "Hand" + side, palm + down * 0.01f + P(-0.022f * x, -0.02f) * Hands, Vector3.UnitZ, down)
                .Joint("UpperLeg" + side, "Hips", P(0.095f * Hips * x, 0.91f), P(0.105f * Hips * x, 0.5f, 0.01f), 0.085f * Limbs)
                .Joint("LowerLeg" + side, "UpperLeg" + side, P(0.105f * Hips * x, 0.5f, 0.012f), P(0.11f * Hips * x, 0.1f, -0.015f), 0.06f * Limbs)
                .Joint("Foot" + side, "LowerLeg" + side, P(0.11f * Hips * x, 0.09f, -0.015f), P(0.115f * Hips * x, 0.03f, 0.13f), 0.05f * Limbs)
                .Limb("UpperArm" + side, "LowerArm" + side, "Hand" + side, new(0.4f * x, -0.1f, -1), "Chest")
                .Limb("UpperLeg" + side, "LowerLeg" + side, "Foot" + side, new(0.1f * x, 0, 1));
        }
        return rig;
    }
}
