/*
 * Builds a boar and a buffalo, both low-headed, hoofed and fighting with Gore. Each method goes
 * from a BeastShape to a rig and a Creature, sculpts trunk and legs into one form, then adds body,
 * head parts, tail, hooves and clips in a single chain. Thorns makes the boar's quills apart from
 * that, joint by joint. Body colours change at fixed heights in metres, so a new Height calls for
 * new paint limits as well.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>Those who charge with the head down.</summary>
internal static class Hoofed
{
    /// <summary>A boar like a wedge: all shoulder, with white tusks and a back full of thorns.</summary>
    public static Model Boar()
    {
        // The negative NeckRise carries the head below the shoulders. In Walk the hind left and
        // front right feet set out at 0 and the other two at 0.5, so the legs move in diagonal
        // pairs. Run keeps the feet apart, with the hind pair close together and the front pair
        // half a step later.
        var shape = new BeastShape
        {
            Height = 0.74f, Length = 0.7f, Width = 0.17f, Neck = 0.26f, NeckRise = -8, Head = 0.34f, Tail = 0.3f, TailDrop = 0.7f, Heel = 0.3f,
            // It trots on quick short legs.
            Gait = new() { WalkSeconds = 0.68f, WalkStride = 0.8f, RunSeconds = 0.42f, RunStride = 1.1f, Walk = [0, 0.5f, 0.5f, 0], Run = [0, 0.5f, 0.08f, 0.58f], Roll = 0.8f, Stretch = 0.7f },
        };
        var boar = new Creature(shape.Rig(), headSize: 1.3f, behind: 0.5f);
        Vector3 hide = Palette.Hex(0x6E5A4E), dark = Palette.Hex(0x3D3233), pale = Palette.Hex(0xB08C70), thorn = Palette.Hex(0xE2CFA2);
        // The trunk grows from 0.19 at the hips to 0.28 at the chest, and the neck narrows again
        // to 0.15; this makes the wedge.
        var form = new Sculpt(0.06f)
            .Rod(boar.At("Hips", y: -0.08f), boar.At("Spine", y: -0.08f), 0.19f, 0.235f, hide, new(0.95f, 1, 1))
            .Rod(boar.At("Spine", y: -0.06f, z: 0.08f), boar.At("Chest", y: -0.03f), 0.25f, 0.28f, hide, new(0.95f, 1.04f, 1))
            .Rod(boar.At("Neck", y: -0.02f), boar.At("Head", y: 0.02f), 0.23f, 0.15f, hide, new(0.95f, 1, 1));
        boar.Legs(form, hide, 0.088f, 0.056f, 0.046f);
        // Two blends lie over each other. The legs are dark up to 0.2 and reach the hide colour at
        // 0.5; then the top of the back darkens from 0.84 and is 85 percent dark from 0.98. Only
        // the shoulders come that high, as the chest's top lies near 0.725 - 0.03 + 0.29 = 0.985.
        return boar
            .Add("Body", form.Mesh(1000, 0.022f).Paint((at, colour) => Palette.Mix(Palette.Mix(dark, colour, Turns.Smooth(0.2f, 0.5f, at.Y)), dark, 0.85f * Turns.Smooth(0.84f, 0.98f, at.Y))).Mottle(0.06f))
            .OnHead("Head", new Sculpt(0.03f)
                .Ball(boar.Face(0, 0.02f, 0.04f), 0.125f, hide, new(0.95f, 1, 1.05f))
                .Rod(boar.Face(0, -0.01f, 0.12f), boar.Face(0, -0.055f, 0.31f), 0.085f, 0.052f, hide, new(0.95f, 1, 1)).Mesh(300, 0.014f))
            .OnHead("Snout", Lathe(8, pale, (0.052f, 0), (0.062f, 0.018f), (0.05f, 0.034f)).Turn(x: 98).Move(boar.Face(0, -0.058f, 0.335f)))
            .OnHead("Nostrils", Creature.Pair(Ball(0.013f, Palette.Ink, 0).Scale(1, 1.3f, 0.5f).Move(boar.Face(0.022f, -0.062f, 0.372f))))
            .OnHead("Tusks", Creature.Pair(Tube(5, Palette.Hex(0xF4EAD2), Vector3.UnitY, new(boar.Face(0.045f, -0.085f, 0.24f), 0.024f), new(boar.Face(0.125f, -0.085f, 0.28f), 0.022f), new(boar.Face(0.175f, -0.02f, 0.31f), 0.015f), new(boar.Face(0.17f, 0.07f, 0.32f), 0.001f))), crease: 60)
            .OnHead("Ears", Creature.Pair(Prism([new(-0.045f, 0, 0.014f), new(0.045f, 0, 0.014f), new(0.04f, 0, -0.014f), new(-0.04f, 0, -0.014f)], [new(-0.004f, 0.14f, 0), new(0.004f, 0.14f, 0), new(0.004f, 0.14f, -0.004f), new(-0.004f, 0.14f, -0.004f)], dark * 1.3f).Turn(x: -12, z: -48).Move(boar.Face(0.075f, 0.09f, 0.02f))))
            .OnHead("Jaw", new Sculpt(0.01f).Rod(boar.Face(0, -0.08f, 0.07f), boar.Face(0, -0.115f, 0.26f), 0.05f, 0.03f, hide * 0.8f, new(1, 0.6f, 1)).Mesh(70, 0.014f), joint: "Jaw")
            .Eyes(boar.Face(0.08f, 0.045f, 0.125f), 0.016f, Palette.Ember)
            .Add("Thorns", Thorns(boar, thorn, dark), crease: 20)
            .Tail(hide * 0.8f, 0.03f, [1.2f, 0.9f, 0.7f, 0.9f, 0.1f], dark)
            .Hooves(Palette.Ink * 1.3f, 0.055f)
            .Finish(new BeastClips(boar.Rig, shape).All(blows => blows.Gore, falls => falls.Over()));
    }

    /// <summary>A mountain of an ox: dark wool over the shoulders, horns as wide as a door.</summary>
    public static Model Buffalo()
    {
        // Walk and Run are not set, so the feet keep Gait's default order, one foot each quarter
        // of a step when walking.
        var shape = new BeastShape
        {
            Height = 1.16f, Length = 1.1f, Width = 0.25f, Neck = 0.34f, NeckRise = -14, Head = 0.42f, Tail = 0.8f, TailDrop = 2.2f, Heel = 0.32f,
            Gait = new() { WalkSeconds = 1.3f, WalkStride = 0.85f, RunSeconds = 0.7f, RunStride = 1.25f, Roll = 0.9f, Stretch = 0.8f },
        };
        var ox = new Creature(shape.Rig(), headSize: 1.25f, behind: 0.75f, shade: 0.35f);
        Vector3 hide = Palette.Hex(0x8A5E42), wool = Palette.Hex(0x49352F), muzzle = Palette.Hex(0x3A2E30), horn = Palette.Hex(0xE6D6B2);
        // The ball over the chest makes the hump: its top is near 1.137 + 0.06 + 0.33 = 1.53,
        // while the trunk at the spine ends near 1.28. The pair fills out the shoulders downwards,
        // and the last rod hangs wool under the throat. Wool and hide share one form, so they
        // blend into each other without a seam.
        var form = new Sculpt(0.045f)
            .Rod(ox.At("Hips", y: -0.16f, z: -0.02f), ox.At("Spine", y: -0.2f), 0.27f, 0.31f, hide, new(0.95f, 1.02f, 1))
            .Rod(ox.At("Spine", y: -0.2f), ox.At("Chest", y: -0.12f), 0.31f, 0.33f, hide, new(0.98f, 1.06f, 1))
            .Ball(ox.At("Chest", y: 0.06f, z: 0.02f), 0.33f, wool, new(0.98f, 1, 1)).Rod(ox.At("Neck", y: -0.08f), ox.At("Head", y: -0.02f, z: 0.02f), 0.3f, 0.2f, wool, new(0.98f, 1.05f, 1))
            .Pair(ox.At("Chest", x: 0.19f, y: -0.15f), ox.At("Chest", x: 0.2f, y: -0.34f, z: 0.03f), 0.2f, 0.13f, wool)
            .Rod(ox.At("Neck", y: -0.3f), ox.At("Head", y: -0.24f), 0.14f, 0.07f, wool);
        ox.Legs(form, hide, 0.125f, 0.08f, 0.062f);
        // The horn tips darken by height above the face, not above the ground, so they stay right
        // when the neck changes. Taking 1.1 from the limits 1.26 and 1.4 shows the range: it
        // begins 0.16 above the face's origin and is full at 0.30.
        return ox
            .Add("Body", form.Mesh(1400, 0.028f).Paint((at, colour) => Palette.Mix(muzzle, colour, Turns.Smooth(0.2f, 0.6f, at.Y))).Mottle(0.04f))
            .OnHead("Head", new Sculpt(0.03f)
                .Ball(ox.Face(0, 0.02f, 0.06f), 0.15f, wool * 1.15f, new(1, 0.95f, 1))
                .Rod(ox.Face(0, -0.01f, 0.12f), ox.Face(0, -0.09f, 0.33f), 0.12f, 0.082f, hide * 0.8f, new(0.95f, 1, 1))
                .Ball(ox.Face(0, -0.1f, 0.36f), 0.082f, muzzle, new(1.15f, 0.9f, 0.8f)).Mesh(320, 0.018f))
            .OnHead("Horns", Creature.Pair(Tube(6, horn, Vector3.UnitY, new(ox.Face(0.09f, 0.11f, 0.05f), 0.062f), new(ox.Face(0.25f, 0.09f, 0.04f), 0.052f), new(ox.Face(0.38f, 0.14f, 0.07f), 0.036f), new(ox.Face(0.42f, 0.26f, 0.13f), 0.019f), new(ox.Face(0.37f, 0.35f, 0.16f), 0.002f))
                .Paint((at, colour) => Palette.Mix(colour, muzzle, Turns.Smooth(1.26f, 1.4f, at.Y - ox.Face(0, 0, 0).Y + 1.1f)))), crease: 60)
            .OnHead("Ears", Creature.Pair(Ball(0.05f, hide * 0.7f).Scale(1.6f, 0.4f, 0.8f).Turn(z: -18).Move(ox.Face(0.18f, 0.02f, -0.01f))))
            .OnHead("Jaw", new Sculpt(0.01f).Rod(ox.Face(0, -0.13f, 0.12f), ox.Face(0, -0.18f, 0.33f), 0.07f, 0.05f, muzzle * 1.2f, new(1, 0.6f, 1)).Mesh(70, 0.018f), joint: "Jaw")
            .OnHead("Curls", new Sculpt(0.02f).Pair(ox.Face(0.04f, 0.15f, 0.1f), ox.Face(0.05f, 0.13f, 0.15f), 0.06f, 0.045f, wool).Rod(ox.Face(0, -0.2f, 0.2f), ox.Face(0, -0.32f, 0.18f), 0.05f, 0.012f, wool).Mesh(130, 0.018f).Mottle(0.1f), crease: 15)
            .Eyes(ox.Face(0.115f, 0.015f, 0.16f), 0.018f, Palette.Ink, 0)
            .Tail(hide * 0.8f, 0.04f, [1.3f, 0.9f, 0.7f, 1.6f, 0.1f], wool)
            .Hooves(Palette.Ink, 0.085f)
            .Finish(new BeastClips(ox.Rig, shape).All(blows => blows.Gore, falls => falls.Fold()));
    }

    /// <summary>Rows of quills that lean back, the longest in the middle.</summary>
    private static Mesh Thorns(Creature boar, Vector3 tip, Vector3 root)
    {
        // Four joints with three places and five rows each make 60 quills.
        var mesh = new Mesh();
        foreach (var joint in (ReadOnlySpan<string>)["Neck", "Chest", "Spine", "Hips"])
            for (var k = 0; k < 3; k++)
                for (var row = -2; row <= 2; row++)
                {
                    var bone = boar.Rig.Joints[boar.Rig[joint]];
                    // Rows fan out around the back by 0.42 radians, about 24 degrees, so the
                    // outermost stand at 48 degrees to either side.
                    var (sin, cos) = MathF.SinCos(row * 0.42f);
                    var away = new Vector3(sin, cos, 0);
                    // Odd rows sit half a gap further along, so the quills are staggered instead
                    // of standing in lines; the test against 0 also holds for negative rows, where
                    // -1 % 2 is -1. The distance from the bone follows the trunk: at the hips the
                    // sculpt rises about 0.19 - 0.08 = 0.11, and the quills start at 0.12.
                    var at = Vector3.Lerp(bone.At, bone.Tail, (k + (row % 2 == 0 ? 0.25f : 0.75f)) / 3) + away * (joint is "Hips" ? 0.12f : joint is "Neck" ? 0.19f : 0.21f);
                    // The middle row gets 0.25 and the outermost 0.2; on Hips and Neck that
                    // becomes 0.2 and 0.16, so the ridge tapers at both ends.
                    var length = (0.25f - 0.025f * MathF.Abs(row)) * (joint is "Hips" or "Neck" ? 0.8f : 1);
                    // The backward lean is added to the outward direction without normalising, so
                    // a quill of length 0.25 reaches 0.25 out and 0.175 back, about 0.31 in all.
                    // Tying it to its joint lets it move with that part of the back.
                    mesh.Add(Thorn(at, at + (away - Vector3.UnitZ * 0.7f) * length, 0.028f, root, tip).On(boar.Rig[joint]));
                }
        return mesh;
    }
}
