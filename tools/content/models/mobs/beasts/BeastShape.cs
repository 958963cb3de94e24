/*
 * Holds the proportions of a four-legged body and turns them into a rig. Rig lays out the spine,
 * neck, head and jaw along the middle, then both pairs of legs, then the tail. The ground is at Y
 * 0, the head points along +Z, and the body is centred between hips and shoulders. Heights are
 * shares of Height, so one number resizes the legs and back together, while Neck, Head and Tail
 * are lengths of their own.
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
    /// Shared equally by the joints Neck and Neck2, before the small bend that Rig adds.
    /// </summary>
    public float Neck { get; init; } = 0.35f;

    /// <summary>How steeply the neck rises, in degrees.</summary>
    public float NeckRise { get; init; } = 40;

    /// <summary>
    /// Length of the head joint; the jaw's place and length scale with it too.
    /// </summary>
    public float Head { get; init; } = 0.3f;

    public float Tail { get; init; } = 0.6f;

    public float TailDrop { get; init; } = 0.55f;

    /// <summary>Height of the heel of the hind feet, as a share of the whole: wolves walk on their toes, bears on their soles.</summary>
    public float Heel { get; init; } = 0.27f;

    /// <summary>
    /// Rig does not read this; it travels with the shape to the clips.
    /// </summary>
    public Gait Gait { get; init; } = new();

    public Rig Rig()
    {
        float h = Height, l = Length / 2;
        Vector3 hips = new(0, h * 0.97f, -l), spine = new(0, h, -l * 0.1f), chest = new(0, h * 0.98f, l * 0.8f);
        var (sin, cos) = MathF.SinCos(Turns.Radians(NeckRise));
        // The second half rises a tenth less and reaches a tenth further, which bends the neck
        // forward. A negative NeckRise lowers the head: the boar's -8 degrees and 0.26 neck put it
        // about 0.034 below the neck's base.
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
            // The middle joint is set back in front legs and forward in hind legs, and the
            // direction given to Limb agrees with that, so change both together. Heel has to stay
            // between 0.03 and 0.52, the heights of toe and knee, or the hind leg folds over
            // itself.
            rig.Joint("FrontUpper" + side, "Chest", new(w, h * 0.8f, l * 0.95f), new(w, h * 0.47f, l * 0.82f), 0.11f * h)
                .Joint("FrontLower" + side, "FrontUpper" + side, new(w, h * 0.47f, l * 0.82f), new(w, h * 0.12f, l), 0.07f * h)
                .Joint("FrontFoot" + side, "FrontLower" + side, new(w, h * 0.12f, l), new(w, h * 0.03f, l + 0.12f * h), 0.08f * h)
                .Joint("BackUpper" + side, "Hips", new(w, h * 0.82f, -l), new(w, h * 0.52f, -l + 0.16f * h), 0.13f * h)
                .Joint("BackLower" + side, "BackUpper" + side, new(w, h * 0.52f, -l + 0.16f * h), new(w, h * Heel, -l - 0.14f * h), 0.08f * h)
                .Joint("BackFoot" + side, "BackLower" + side, new(w, h * Heel, -l - 0.14f * h), new(w, h * 0.03f, -l), 0.07f * h)
                .Limb("FrontUpper" + side, "FrontLower" + side, "FrontFoot" + side, -Vector3.UnitZ)
                .Limb("BackUpper" + side, "BackLower" + side, "BackFoot" + side, Vector3.UnitZ);
        }
        Bipeds.AddTail(rig, "Hips", hips + new Vector3(0, 0.02f, -0.13f * h), Tail, TailDrop);
        return rig;
    }
}
