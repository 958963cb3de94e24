/*
 * Builds two dragons, a winged drake on four legs and a wingless wyrm that crawls. In both, a
 * shape gives a rig, a Creature is made around it, and a Sculpt collects trunk and legs before a
 * chain of calls adds the meshes, the head and the clips. The drake pairs BeastShape with
 * BeastClips, the wyrm CrawlerShape with CrawlerClips. Parts are placed through At and Face and so
 * follow the joints, but the paint works on plain coordinates and has to be adjusted by hand when
 * proportions change.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

internal static class Dragons
{
    /// <summary>A heavy drake: horned, winged, with a pale belly and a row of spines.</summary>
    public static Model Drake(Role role)
    {
        var shape = new BeastShape
        {
            Height = 1.15f, Length = 1.3f, Width = 0.3f, Neck = 0.95f, NeckRise = 54, Head = 0.5f, Tail = 1.9f, TailDrop = 0.4f, Gait = new() { WalkSeconds = 1.25f, RunSeconds = 0.72f },
        };
        // The wing joints go into the rig before the creature is made, since Wings.Leathern builds
        // its mesh from that rig. The span of 1.75 is given again there, and the two must agree.
        var drake = new Creature(shape.Rig().AddWings("Chest", new(0.16f, 1.25f, 0.42f), 1.75f), headSize: 1.4f, behind: 1.3f, shade: 0.4f);
        // Role is tested separately for colour and for attack: Mage alone changes hide and eyes,
        // Melee alone bites. A role that is neither gets the red hide, the ember eyes and the
        // breath.
        Vector3 scale = role == Role.Mage ? Palette.Hex(0x4A7C86) : Palette.Hex(0xB4472E), belly = Palette.Hex(0xE8BC76), horn = Palette.Hex(0x4A3A36);
        // Each trunk rod starts with the place and thickness the last one ended with, 0.33 at the
        // spine, so the trunk has no step. The offsets in y hang it below the joints.
        var form = new Sculpt(0.1f)
            .Rod(drake.At("Hips", y: -0.12f), drake.At("Spine", y: -0.14f), 0.3f, 0.33f, scale)
            .Rod(drake.At("Spine", y: -0.14f), drake.At("Chest", y: -0.12f), 0.33f, 0.37f, scale, new(1, 1.05f, 1))
            .Rod(drake.At("Chest", y: -0.05f, z: 0.1f), drake.At("Neck2"), 0.31f, 0.185f, scale)
            .Rod(drake.At("Neck2"), drake.At("Head"), 0.185f, 0.15f, scale)
            .Rod(drake.At("Hips", y: -0.06f, z: -0.1f), drake.At("Tail2"), 0.23f, 0.125f, scale);
        // Has to come before form.Mesh below, or the body would be meshed without legs.
        drake.Legs(form, scale, 0.18f, 0.11f, 0.09f);
        var horns = Creature.Pair(
            Tube(6, horn, Vector3.UnitX, new(drake.Face(0.08f, 0.1f, 0), 0.045f), new(drake.Face(0.13f, 0.2f, -0.14f), 0.038f), new(drake.Face(0.16f, 0.25f, -0.32f), 0.022f), new(drake.Face(0.14f, 0.33f, -0.47f), 0.002f))
                .Add(Tube(5, horn, Vector3.UnitX, new(drake.Face(0.12f, 0, 0), 0.03f), new(drake.Face(0.2f, 0.02f, -0.1f), 0.02f), new(drake.Face(0.24f, 0.06f, -0.22f), 0.002f))));
        // Dark bands cover the back, repeating about every 0.57 along Z, with a strength between
        // 0.05 and 0.65. Ahead of Z 0.6 the height where they begin climbs by 0.8 for each metre,
        // so the rising neck is not darkened all over: at Z 1.0 it is 1.05 + 0.32 = 1.37. The
        // wings beat with -8 in Idle and Walk and with 8 in every other clip.
        return drake
            .Add("Body", form.Mesh(2200, 0.035f).Paint((at, colour) => Palette.Mix(colour, horn, (0.35f + 0.3f * MathF.Sin(at.Z * 11)) * Turns.Smooth(1.05f, 1.3f, at.Y - MathF.Max(0, at.Z - 0.6f) * 0.8f))).Belly(belly, 0.6f).Mottle(0.08f), crease: 25)
            .OnHead("Head", new Sculpt(0.04f)
                .Ball(drake.Face(0, 0.03f, 0.08f), 0.15f, scale, new(1, 0.85f, 1.1f))
                .Rod(drake.Face(0, 0.02f, 0.18f), drake.Face(0, -0.01f, 0.45f), 0.105f, 0.07f, scale, new(1.05f, 0.75f, 1))
                .Pair(drake.Face(0.045f, 0.035f, 0.46f), drake.Face(0.045f, 0.035f, 0.43f), 0.03f, 0.03f, scale)
                .Pair(drake.Face(0.085f, 0.105f, 0.15f), drake.Face(0.07f, 0.085f, 0.27f), 0.035f, 0.02f, scale).Mesh(560, 0.02f), crease: 28)
            .OnHead("Jaw", new Sculpt(0.02f).Rod(drake.Face(0, -0.075f, 0.06f), drake.Face(0, -0.085f, 0.42f), 0.085f, 0.052f, belly * 0.95f, new(1.05f, 0.6f, 1)).Mesh(140, 0.02f), crease: 30, joint: "Jaw")
            .Teeth(drake.Face(0, -0.05f, 0.42f), 0.05f, 0.06f)
            .OnHead("Horns", horns, crease: 50)
            .Claws(horn)
            .Eyes(drake.Face(0.105f, 0.075f, 0.2f), 0.026f, role == Role.Mage ? Palette.Frost : Palette.Ember, 1.2f)
            .Ridge(horn, 0.13f, ["Neck2", "Neck", "Chest", "Spine", "Hips", "Tail1", "Tail2", "Tail3", "Tail4"], 0.16f)
            .Add("Wings", Wings.Leathern(drake.Rig, 1.75f, Palette.Mix(scale, belly, 0.35f) * 0.85f, scale * 0.8f))
            .Add("Tail", Bipeds.Tail(drake.Rig, scale, 0.17f, horn), crease: 28)
            .Finish(new BeastClips(drake.Rig, shape).All(blows => role == Role.Melee ? blows.Bite : blows.Breath, falls => falls.Over()),
                (pose, time, clip) => Wings.Beat(pose, time, clip, clip.Name is "Idle" or "Walk" ? -8 : 8));
    }

    /// <summary>A dragon that never got its wings: all neck and coils, on legs it hardly needs.</summary>
    public static Model Wyrm()
    {
        // Each leg is given for the +X side as three points, from trunk to knee to foot. The knee
        // lies further out and higher than the root, which gives the sprawling stance of a
        // crawler.
        var shape = new CrawlerShape
        {
            Back = new(0, 0.4f, -0.6f), Front = new(0, 0.52f, 0.35f), Head = new(0, 1.02f, 0.72f), HeadLength = 0.4f, Tail = 2.5f, TailDrop = 0.12f, Girth = 0.24f, LegGirth = 0.09f, Top = 0.74f,
            Legs = [new(new(0.16f, 0.36f, -0.5f), new(0.4f, 0.42f, -0.56f), new(0.47f, 0.08f, -0.58f)), new(new(0.16f, 0.42f, 0.3f), new(0.4f, 0.46f, 0.34f), new(0.47f, 0.08f, 0.46f))],
            WalkSeconds = 1.1f, RunSeconds = 0.7f, WalkStride = 0.75f, RunStride = 1.05f, Wriggle = 15,
        };
        Vector3 scale = Palette.Hex(0x3F7F74), dark = Palette.Hex(0x24504F), belly = Palette.Hex(0xC9B070), mane = Palette.Hex(0xE3923A), horn = Palette.Hex(0xE8DBC0);
        var wyrm = new Creature(shape.Rig(), headSize: 1.45f, behind: 0.85f, shade: 0.35f, tumbles: true);
        var form = new Sculpt(0.08f).Rod(wyrm.At("Hips"), wyrm.At("Spine"), 0.23f, 0.26f, scale, new(1.05f, 0.95f, 1)).Rod(wyrm.At("Spine"), wyrm.At("Neck"), 0.26f, 0.22f, scale)
            .Rod(wyrm.At("Neck"), wyrm.At("Head", y: -0.03f, z: -0.02f), 0.21f, 0.13f, scale).Rod(wyrm.At("Hips"), wyrm.At("Tail2"), 0.22f, 0.15f, scale);
        // The last number repeats LegGirth from the shape, so change them together. Like the
        // drake's legs, these must be in the form before it is meshed.
        Reptiles.Legs(wyrm, form, shape, scale, 0.09f);
        // Bands appear where the sine passes 0.3 and are full from 0.8, so plain scale stays
        // between them; they repeat about every 0.48 along Z. The ridge's trunk factor of 1.12
        // lifts the tufts on Spine and Hips to 0.25 * 1.12 = 0.28, clear of a trunk up to 0.26
        // thick, where the default 0.55 would bury them.
        return wyrm
            .Add("Body", form.Mesh(1400, 0.028f).Paint((at, colour) => Palette.Mix(colour, dark, 0.7f * Turns.Smooth(0.3f, 0.8f, MathF.Sin(at.Z * 13)))).Belly(belly, 0.2f).Mottle(0.05f), crease: 25)
            .OnHead("Head", new Sculpt(0.03f).Ball(wyrm.Face(0, 0.03f, 0.05f), 0.125f, scale, new(1, 0.9f, 1.1f)).Rod(wyrm.Face(0, 0.02f, 0.13f), wyrm.Face(0, -0.01f, 0.36f), 0.09f, 0.06f, scale, new(1.05f, 0.75f, 1))
                .Pair(wyrm.Face(0.04f, 0.03f, 0.36f), wyrm.Face(0.04f, 0.03f, 0.33f), 0.026f, 0.026f, scale).Mesh(400, 0.016f), crease: 28)
            .OnHead("Jaw", new Sculpt(0.01f).Rod(wyrm.Face(0, -0.055f, 0.05f), wyrm.Face(0, -0.065f, 0.33f), 0.072f, 0.044f, belly, new(1.05f, 0.55f, 1)).Mesh(90, 0.018f), joint: "Jaw")
            .OnHead("Horns", Creature.Pair(Tube(6, horn, Vector3.UnitX, new(wyrm.Face(0.06f, 0.1f, 0), 0.036f), new(wyrm.Face(0.12f, 0.18f, -0.16f), 0.027f), new(wyrm.Face(0.1f, 0.26f, -0.32f), 0.002f))
                .Add(Tube(4, mane, Vector3.UnitX, new(wyrm.Face(0.05f, 0, 0.36f), 0.014f), new(wyrm.Face(0.2f, 0.02f, 0.4f), 0.011f), new(wyrm.Face(0.34f, -0.03f, 0.24f), 0.002f)))), crease: 60)
            .Teeth(wyrm.Face(0, -0.035f, 0.33f), 0.042f, 0.05f).Eyes(wyrm.Face(0.09f, 0.065f, 0.16f), 0.024f, Palette.Hex(0xFFE36A), 1.1f)
            .Tail(scale, 0.2f, [1, 0.85f, 0.62f, 0.36f, 0.02f], mane)
            .Ridge(mane, 0.2f, ["Neck", "Spine", "Hips", "Tail1", "Tail2", "Tail3", "Tail4"], 0.25f, 1.12f)
            .Finish(new CrawlerClips(wyrm.Rig, shape).All(blows => blows.Lunge, -0.3f));
    }
}
