/*
 * Builds the grizzly from one set of measures: the shape yields the rig, the rig places each part
 * of the mesh, and rig and shape together yield the clips. Trunk and legs are sculpted as one
 * form, while the parts of the head are added one by one and enlarged.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>A grizzly: from above a broad brown back with a hump, round ears and paws turned inward.</summary>
internal static class Bears
{
    public static Model Grizzly()
    {
        // The four Walk offsets follow the order of BeastClips.Feet, so each front foot steps 0.14
        // of a cycle after the back foot of its side. Height scales the strides too: walking
        // covers 0.98 * 0.85 = 0.83 in 1.15 seconds, a speed of about 0.72.
        var shape = new BeastShape
        {
            Height = 0.98f, Length = 0.92f, Width = 0.25f, Neck = 0.3f, NeckRise = 4, Head = 0.3f, Tail = 0.1f, Heel = 0.13f,
            // Both feet of a side move almost together: bears amble.
            Gait = new() { WalkSeconds = 1.15f, WalkStride = 0.85f, RunSeconds = 0.74f, RunStride = 1.5f, Walk = [0, 0.14f, 0.5f, 0.64f], Roll = 2.2f, Stretch = 1.25f },
        };
        var bear = new Creature(shape.Rig(), headSize: 1.4f, behind: 0.6f);
        Vector3 fur = Palette.Hex(0x75503A), dark = Palette.Hex(0x46332B), frosted = Palette.Hex(0xB99468), muzzle = Palette.Hex(0xC9A67C);
        // The ball over the chest makes the hump: it reaches about 0.3 above the joint, the rod
        // beneath it only about 0.17.
        var form = new Sculpt(0.08f)
            .Rod(bear.At("Hips", y: -0.14f, z: -0.02f), bear.At("Spine", y: -0.17f), 0.3f, 0.32f, fur, new(1.05f, 1, 1))
            .Rod(bear.At("Spine", y: -0.17f), bear.At("Chest", y: -0.15f), 0.32f, 0.31f, fur, new(1.03f, 1.02f, 1))
            .Ball(bear.At("Chest", y: 0.05f, z: 0.02f), 0.26f, fur, new(0.9f, 0.95f, 1.05f))
            .Pair(bear.At("Chest", x: 0.2f, y: -0.1f), bear.At("Chest", x: 0.22f, y: -0.25f, z: 0.02f), 0.18f, 0.16f, fur)
            .Rod(bear.At("Neck", y: -0.07f), bear.At("Head", y: 0.01f), 0.26f, 0.17f, fur);
        // The legs must join the form before it is meshed below, or they would be missing from the
        // coat.
        bear.Legs(form, fur, 0.145f, 0.115f, 0.095f);
        // Colour goes by height: dark up to 0.3, full fur from 0.75, and frosting that grows
        // between 0.88 and 1.16 but only towards the front, so it lies on hump and shoulders.
        var coat = form.Mesh(1300, 0.03f).Paint((at, colour) =>
            Palette.Mix(Palette.Mix(dark, colour, Turns.Smooth(0.3f, 0.75f, at.Y)), frosted, 0.85f * Turns.Smooth(0.88f, 1.16f, at.Y) * Turns.Smooth(-0.1f, 0.35f, at.Z)));
        return bear.Add("Body", coat.Mottle(0.05f))
            .OnHead("Head", new Sculpt(0.035f)
                .Ball(bear.Face(0, 0.035f, 0.05f), 0.135f, fur, new(1.06f, 0.92f, 1))
                .Pair(bear.Face(0.075f, -0.01f, 0.04f), bear.Face(0.085f, -0.02f, 0), 0.075f, 0.06f, fur)
                .Rod(bear.Face(0, 0, 0.14f), bear.Face(0, -0.015f, 0.235f), 0.07f, 0.052f, muzzle, new(1, 0.85f, 1)).Mesh(420, 0.014f))
            .OnHead("Ears", Creature.Pair(Ball(0.058f, dark).Scale(1, 1, 0.6f).Add(Ball(0.038f, muzzle).Scale(1, 1, 0.5f).Move(0, -0.003f, 0.021f)).Move(bear.Face(0.115f, 0.13f, 0.01f))))
            .OnHead("Jaw", new Sculpt(0.01f).Rod(bear.Face(0, -0.06f, 0.06f), bear.Face(0, -0.066f, 0.205f), 0.055f, 0.034f, muzzle * 0.85f, new(1, 0.6f, 1)).Mesh(80, 0.014f), joint: "Jaw")
            .OnHead("Nose", Ball(0.032f, Palette.Ink, 0).Scale(1.15f, 0.85f, 0.8f).Move(bear.Face(0, 0.012f, 0.282f)))
            .Teeth(bear.Face(0, -0.04f, 0.21f), 0.03f, 0.036f)
            .Eyes(bear.Face(0.062f, 0.055f, 0.162f), 0.017f, Palette.Ink, 0)
            .Claws(Palette.Bone, 0.85f, 0.06f)
            .Finish(new BeastClips(bear.Rig, shape).All(blows => blows.Swipe, falls => falls.Slump()));
    }
}
