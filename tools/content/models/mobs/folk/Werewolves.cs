/*
 * Builds an unarmed, stooping wolf-man from a Biped. The tail joints are added to the rig first,
 * then one chain lays on the hide, mane, head parts, torn trousers, tail and claws. Finish picks a
 * raking attack and a fall on the face, and takes a function that moves the tail on top of each
 * clip through Lash.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

internal static class Werewolves
{
    /// <summary>Bent under its own shoulders, arms to the knees; what is left of its trousers tells who it was.</summary>
    public static Model Werewolf()
    {
        // The stoop of 44 is far beyond that of the other folk, and with the long arms it brings
        // the hands low. Armed is false because nothing is held and the claws strike.
        var wolf = new Biped(new() { Height = 1.1f, Shoulders = 1.42f, Girth = 1.1f, Limbs = 1.3f, Hands = 1.9f, Head = 1.42f, Arms = 1.24f, Hips = 0.95f },
            new() { Stoop = 44, Straddle = 2.2f, Swagger = 0.1f, Life = 1.7f, Armed = false, WalkSeconds = 0.95f, WalkStride = 1.1f, RunSeconds = 0.66f, RunStride = 1.6f }, behind: 0.25f);
        Vector3 fur = Palette.Hex(0x6B5A55), dark = Palette.Hex(0x352C33), pale = Palette.Hex(0xA8927E);
        // TailOf below covers these joints with fur, so they have to exist before the chain
        // reaches it.
        Bipeds.AddTail(wolf.Rig, "Hips", wolf.Body.P(0, 0.98f, -0.1f), 0.62f);
        // The dye paints a pale chest and belly. Three factors are multiplied: how far forward a
        // point lies (z 0.05 to 0.16), how high (y 0.95 to 1.15) and how near the middle (full
        // within 0.12 of it, gone at 0.2). A point at x 0, y 1.3, z 0.2 gets the full 0.7 of pale;
        // at x 0.2 it keeps the plain fur, as it does on the back.
        return wolf
            .Hide(fur, dye: (at, colour) => Palette.Mix(colour, pale, 0.7f * Turns.Smooth(0.05f, 0.16f, at.Z) * Turns.Smooth(0.95f, 1.15f, at.Y) * (1 - Turns.Smooth(0.12f, 0.2f, MathF.Abs(at.X)))))
            .Mane(dark, 1.25f)
            .OnHead("Head", new Sculpt(0.022f)
                .Ball(new(0, 0.13f, 0), 0.112f, fur, new(0.98f, 0.95f, 1.05f)).Rod(new(0, 0.11f, 0.09f), new(0, 0.075f, 0.255f), 0.062f, 0.038f, pale, new(0.95f, 0.85f, 1))
                .Pair(new(0.07f, 0.09f, 0.03f), new(0.125f, 0.04f, -0.02f), 0.05f, 0.02f, dark).Mesh(400, 0.0115f))
            .OnHead("Jaw", new Sculpt(0.01f).Rod(new(0, 0.05f, 0.06f), new(0, 0.02f, 0.22f), 0.045f, 0.024f, pale * 0.8f, new(1, 0.6f, 1)).Mesh(80, 0.013f))
            .OnHead("Ears", Creature.Pair(Thorn(new(0.07f, 0.2f, -0.01f), new(0.12f, 0.36f, -0.05f), 0.045f, dark, fur)), crease: 60)
            .OnHead("Nose", Ball(0.023f, Palette.Ink, 0).Move(0, 0.093f, 0.29f))
            .OnHead("Teeth", Creature.Pair(Thorn(new(0.026f, 0.06f, 0.235f), new(0.028f, 0.015f, 0.24f), 0.01f, Palette.Bone, Palette.Bone)
                .Add(Thorn(new(0.03f, 0.035f, 0.2f), new(0.034f, 0.08f, 0.205f), 0.01f, Palette.Bone, Palette.Bone))))
            .EyesAt(new(0.052f, 0.145f, 0.1f), 0.017f, Palette.Hex(0xFFD23A))
            .Add("Trousers", wolf.Clothes.Trousers(Palette.Hex(0x4E6178), 0.42f)).Add("Belt", wolf.Clothes.Belt(Palette.DarkLeather, Palette.DarkSteel))
            .TailOf(fur * 0.85f, 0.07f, [0.6f, 1, 1.3f, 1.1f, 0.05f], dark)
            .Talons(Palette.Bone, 1.15f)
            .Finish(blows => blows.Rake, (pose, time, clip) => Bipeds.Lash(pose, time, clip, 9, onFace: true), falls => falls.Face());
    }
}
