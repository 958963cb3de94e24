/*
 * Builds five wolf-like models from one recipe. Each public method gives Make a BeastShape for the
 * skeleton and a Coat for colours and thicknesses; Make sculpts, paints and animates the body and
 * returns the Creature. Wolf, Fox and Pup take its Model at once, while Hound and Dire first add
 * parts of their own, extra eyes or bone spurs. Make serves them all, so a change there shows in
 * every animal, and what belongs to one should go into its Coat or its own method.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>Everything of the wolf's kin: one build, told apart by proportions, coat, ears, ruff and tail.</summary>
internal static class Wolves
{
    /// <summary>
    /// The shared base of all five gaits, changed per animal using with. Such copies are shallow
    /// and keep the same Walk and Run arrays, so writing into one array would change every animal.
    /// </summary>
    private static readonly Gait Lope = new() { RunSeconds = 0.52f, RunStride = 1.45f };

    /// <summary>
    /// Apart from Head and Ridge, the numbers are factors on sizes written in Make.
    /// </summary>
    private sealed record Coat(Vector3 Fur, Vector3 Pale, Vector3 Dark, Vector3 Eyes)
    {
        /// <summary>Thickness of the trunk, the fur around the neck, and the tail.</summary>
        public float Girth { get; init; } = 1;

        public float Ruff { get; init; } = 1;

        public float Brush { get; init; } = 1;

        public float Ears { get; init; } = 1;

        /// <summary>
        /// Scales how far the muzzle reaches; jaw, teeth and nose follow it.
        /// </summary>
        public float Snout { get; init; } = 1;

        /// <summary>
        /// Size of the head given to Creature, not to be confused with BeastShape.Head, the length
        /// of the head joint.
        /// </summary>
        public float Head { get; init; } = 1.25f;

        /// <summary>Length of the tufts along the back; 0 for none.</summary>
        public float Ridge { get; init; } = 0.09f;

        /// <summary>
        /// When null, the tail ends in Dark.
        /// </summary>
        public Vector3? TailTip { get; init; }

        /// <summary>
        /// When null, the legs keep the colours of the coat.
        /// </summary>
        public Vector3? Stockings { get; init; }
    }

    /// <summary>A lean wolf with a thick ruff and a ridge of dark fur.</summary>
    public static Model Wolf() => Make(
        new() { Height = 0.84f, Length = 0.82f, Width = 0.17f, Neck = 0.32f, NeckRise = 30, Head = 0.36f, Tail = 0.68f, Gait = Lope },
        new(Palette.Hex(0x8C8278), Palette.Hex(0xD2C4AC), Palette.Hex(0x4F4745), Palette.Hex(0xFFC648)) { Brush = 1.35f, Ruff = 1.15f }).Model;

    /// <summary>Small and red, with black stockings and a brush as large as the rest.</summary>
    public static Model Fox() => Make(
        new() { Height = 0.52f, Length = 0.56f, Width = 0.11f, Neck = 0.2f, NeckRise = 34, Head = 0.28f, Tail = 0.74f, TailDrop = 0.35f, Gait = Lope with { WalkSeconds = 0.62f, RunSeconds = 0.44f, RunStride = 1.7f } },
        new(Palette.Hex(0xD9762F), Palette.Hex(0xF4E6CE), Palette.Hex(0x3E2A2A), Palette.Hex(0xFFD36A))
        {
            Girth = 0.62f, Ruff = 0.62f, Brush = 1.75f, Ears = 1.25f, Snout = 0.85f, Head = 1.1f, Ridge = 0, TailTip = Palette.Hex(0xF7EEDD), Stockings = Palette.Hex(0x3E2A2A),
        }).Model;

    /// <summary>All head, paws and good will; the ridge is only beginning to grow.</summary>
    public static Model Pup() => Make(
        new() { Height = 0.5f, Length = 0.42f, Width = 0.13f, Neck = 0.16f, NeckRise = 42, Head = 0.3f, Tail = 0.34f, TailDrop = -0.5f, Gait = Lope with { WalkSeconds = 0.55f, RunSeconds = 0.4f, RunStride = 1.5f, Roll = 1.8f } },
        new(Palette.Hex(0xC79A62), Palette.Hex(0xF0DDBB), Palette.Hex(0x6A4630), Palette.Hex(0x3A2A28))
        {
            Girth = 0.72f, Ruff = 0.66f, Brush = 0.85f, Ears = 0.95f, Snout = 0.7f, Head = 1.2f, Ridge = 0.06f,
        }, glow: 0).Model;

    /// <summary>A tall hound that misses nothing: three eyes burn on either side of its narrow head.</summary>
    public static Model Hound()
    {
        var hound = Make(
            new() { Height = 0.98f, Length = 0.86f, Width = 0.15f, Neck = 0.44f, NeckRise = 46, Head = 0.4f, Tail = 0.8f, TailDrop = 0.3f, Gait = Lope with { RunStride = 1.6f } },
            new(Palette.Hex(0x77505A), Palette.Hex(0xB78C86), Palette.Hex(0x38262F), Palette.Hex(0xFF5B3A)) { Girth = 0.92f, Ruff = 0.72f, Brush = 0.6f, Ears = 0.8f, Snout = 1.15f, Ridge = 0.13f });
        // Only the two extra eyes of one side go in here, since Pair supplies the other side; the
        // third pair comes from Make.
        var more = new Mesh();
        foreach (var at in (ReadOnlySpan<Vector3>)[new(0.075f, 0.085f, 0.07f), new(0.086f, 0.035f, 0.06f)])
            more.Add(Ball(0.019f, Palette.Hex(0xFF5B3A)).Move(hound.Face(at.X, at.Y, at.Z)));
        // The middle eye is added after Pair, because at X 0 it would otherwise be doubled in
        // place.
        hound.OnHead("Gaze", Creature.Pair(more).Add(Ball(0.026f, Palette.Hex(0xFFB03A)).Move(hound.Face(0, 0.115f, 0.1f))), glow: 1.1f);
        return hound.Model;
    }

    /// <summary>Half again as large as a wolf, black, with bone growing through its back.</summary>
    public static Model Dire()
    {
        var dire = Make(
            new() { Height = 1.08f, Length = 1.02f, Width = 0.24f, Neck = 0.36f, NeckRise = 14, Head = 0.42f, Tail = 0.85f, Gait = Lope with { WalkSeconds = 1.1f, RunSeconds = 0.6f, RunStride = 1.3f, Roll = 1.5f } },
            new(Palette.Hex(0x54505E), Palette.Hex(0x8A8492), Palette.Hex(0x2B2733), Palette.Hex(0xFF6A3A)) { Girth = 1.4f, Ruff = 1.75f, Brush = 1.5f, Head = 1.55f, Ridge = 0.14f, Ears = 0.85f });
        var spurs = new Mesh();
        foreach (var (joint, outward, size) in (ReadOnlySpan<(string, float, float)>)[("Chest", 0.2f, 0.34f), ("Spine", 0.17f, 0.27f), ("Hips", 0.13f, 0.2f)])
        {
            var at = dire.At(joint, outward, 0.1f);
            // Every offset is multiplied by size: the chest spur of 0.34 ends 0.15 out, 0.34 up
            // and 0.2 back. Chest, Spine and Hips lie on the middle line, so the mirrored spurs
            // can stay tied to the same joints.
            spurs.Add(Tube(5, Palette.Bone, Vector3.UnitX, new(at, size * 0.17f), new(at + new Vector3(0.35f, 0.6f, -0.15f) * size, size * 0.12f), new(at + new Vector3(0.45f, 1, -0.6f) * size, 0.002f)).On(dire.Rig[joint]));
        }
        dire.Add("Spurs", Creature.Pair(spurs), crease: 60);
        return dire.Model;
    }

    /// <summary>
    /// A glow of 0 does more than put out the eyes: it also makes them a little larger and the
    /// teeth shorter, which gives the pup its mild face.
    /// </summary>
    private static Creature Make(BeastShape shape, Coat coat, float glow = 0.9f)
    {
        var wolf = new Creature(shape.Rig(), coat.Head, behind: shape.Length * 0.66f);
        float g = coat.Girth, ruff = coat.Ruff, h = shape.Height;
        var (fur, pale, dark) = (coat.Fur, coat.Pale, coat.Dark);
        // Girth scales the thickness and the drop below the joints alike, so the back keeps its
        // proportions: the hips rise (0.17 - 0.07) * g above their joint. The neck goes by the
        // ruff, but its end at the head is capped, so the dire wolf's 1.75 gives 0.12 there and
        // not 0.21.
        var form = new Sculpt(0.06f * g)
            .Rod(wolf.At("Hips", y: -0.07f * g), wolf.At("Spine", y: -0.09f * g), 0.17f * g, 0.165f * g, fur, new(0.9f, 1, 1))
            .Rod(wolf.At("Spine", y: -0.08f * g), wolf.At("Chest", y: -0.12f * g), 0.17f * g, 0.225f * g, fur, new(0.88f, 1.05f, 1))
            .Rod(wolf.At("Neck", y: -0.07f * g, z: -0.04f), wolf.At("Neck2", y: -0.01f), 0.22f * ruff, 0.18f * ruff, fur, new(0.95f, 1, 1))
            .Rod(wolf.At("Neck2"), wolf.At("Head"), 0.15f * ruff, 0.12f * MathF.Min(ruff, 1), fur);
        wolf.Legs(form, fur, 0.088f * g, 0.054f * g, 0.045f * g);
        Vector3 Dyed(Vector3 at, Vector3 colour)
        {
            // Heights are shares of the body's height, so the same limits fit the pup and the dire
            // wolf.
            var y = at.Y / h;
            // Coats without a ridge get only a faint dark back. Ahead of 0.62 of the height the
            // darkening fades, and it is gone at 0.8, which keeps it off the head end.
            var back = Palette.Mix(colour, dark, (coat.Ridge > 0 ? 0.9f : 0.25f) * Turns.Smooth(0.97f, 1.1f, y) * (1 - Turns.Smooth(0.62f, 0.8f, at.Z / h)));
            // The underside is pale up to 0.58 and takes the back's colour by 0.85. Below 0.53 the
            // legs get an even half blend; the first term is 0 there, so the sum never passes 1.
            var belly = Palette.Mix(pale, back, Turns.Smooth(0.58f, 0.85f, y) + (y < 0.53f ? 0.5f : 0));
            // Stockings go on last to cover the other blends. On the fox, 0.52 high, they are full
            // up to 0.146 and gone at 0.234.
            return coat.Stockings is { } black ? Palette.Mix(black, belly, Turns.Smooth(0.28f, 0.45f, y)) : belly;
        }
        var snout = 0.275f * coat.Snout;
        wolf.Add("Body", form.Mesh(1300, 0.02f * MathF.Max(MathF.Min(g, 1.3f), 0.7f)).Paint(Dyed))
            .OnHead("Head", new Sculpt(0.03f)
                .Ball(wolf.Face(0, 0.03f, 0.05f), 0.105f, fur, new(0.95f, 0.9f, 1.05f))
                .Rod(wolf.Face(0, 0.015f, 0.12f), wolf.Face(0, -0.005f, snout), 0.062f, 0.036f, pale, new(0.9f, 0.85f, 1))
                .Pair(wolf.Face(0.07f, -0.005f, 0.04f), wolf.Face(0.115f, -0.035f, -0.015f), 0.055f, 0.028f, pale).Mesh(420, 0.013f))
            .OnHead("Ears", Ears(wolf, dark, coat.Ears), crease: 30)
            .OnHead("Jaw", new Sculpt(0.01f).Rod(wolf.Face(0, -0.045f, 0.06f), wolf.Face(0, -0.05f, snout - 0.04f), 0.042f, 0.022f, pale, new(1, 0.6f, 1)).Mesh(90, 0.013f), joint: "Jaw")
            .OnHead("Nose", Ball(0.024f, Palette.Ink, 0).Move(wolf.Face(0, 0.012f, snout + 0.03f)))
            .Teeth(wolf.Face(0, -0.03f, snout - 0.035f), 0.024f, glow > 0 ? 0.03f : 0.016f)
            .Eyes(wolf.Face(0.052f, 0.05f, 0.125f), glow > 0 ? 0.017f : 0.021f, coat.Eyes, glow);
        // The tufts on neck and chest start 0.11 * g above the joints, about where the trunk's
        // surface lies; Ridge's default factor sets those on Spine and Hips deeper in the fur.
        if (coat.Ridge > 0)
            wolf.Ridge(dark, coat.Ridge, ["Neck2", "Neck", "Chest", "Spine", "Hips"], 0.11f * g);
        // The root of the girth softens its effect: the dire wolf's 1.4 thickens the tail by 1.18
        // only.
        wolf.Tail(fur * 0.9f, 0.085f * coat.Brush * MathF.Sqrt(g), [0.45f, 0.95f, 1.25f, 1.05f, 0.02f], coat.TailTip ?? dark);
        // The creature is returned instead of the finished model, so that Hound and Dire can still
        // add parts before they read Model.
        wolf.Finish(new BeastClips(wolf.Rig, shape).All(blows => blows.Bite, falls => falls.Over()));
        return wolf;
    }

    /// <summary>
    /// Scaling comes first, while the ear's base is at the origin; after Move it would shift the
    /// ear off the head as well.
    /// </summary>
    private static Mesh Ears(Creature beast, Vector3 colour, float size) => Creature.Pair(
        Prism([new(-0.04f, 0, 0.02f), new(0.04f, 0, 0.02f), new(0.035f, 0, -0.03f), new(-0.035f, 0, -0.03f)], [new(-0.003f, 0.14f, 0), new(0.003f, 0.14f, 0), new(0.003f, 0.14f, -0.006f), new(-0.003f, 0.14f, -0.006f)], colour)
            .Scale(size).Turn(z: -18, x: -8).Move(beast.Face(0.062f, 0.095f, 0.02f)));
}
