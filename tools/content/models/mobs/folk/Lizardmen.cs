/*
 * Builds the lizardman and the ratman, two stooped and tailed thieves. Both add a tail to the rig
 * first, cover the body with Hide, then put on the head, the clothes and the tail's own mesh, and
 * give Finish a Lash to swing it. Comb, Ridge and Turtle make parts for the lizardman alone. Ridge
 * reads the tail joints back from the rig, so it can only run once the tail is there.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>Scaled and furred thieves of the marsh and the sand.</summary>
internal static class Lizardmen
{
    /// <summary>A comb from the brow to the end of a heavy tail, and half a turtle for a shield.</summary>
    public static Model Lizardman(Role role)
    {
        var lizard = new Biped(new() { Height = 1.04f, Shoulders = 1.2f, Girth = 1.1f, Limbs = 1.25f, Hands = 1.55f, Head = 1.3f, Arms = 1.08f },
            new() { Stoop = 30, Straddle = 1.9f, Swagger = 0.07f, Life = 1.3f, WalkStride = 1.1f, RunSeconds = 0.64f, RunStride = 1.6f }, behind: 0.1f);
        var body = lizard.Body;
        Vector3 scale = Palette.Hex(0x4F8A6E), dark = Palette.Hex(0x2C5550), belly = Palette.Hex(0xD9CE92), crest = Palette.Hex(0xE0762E);
        Bipeds.AddTail(lizard.Rig, "Hips", body.P(0, 0.95f, -0.1f), 1.15f, 0.75f);
        // The dye lays two coats. Slanting bands from the sine over Y and X mix in up to 0.6 of
        // the dark colour. Then the belly colour covers them where three ramps multiply: to the
        // front, above 0.85 and near the middle. At X 0, Y 1.2, Z 0.2 all three are full and the
        // belly is plain; from 0.17 to either side it is gone.
        lizard.Hide(scale, dye: (at, colour) => Palette.Mix(Palette.Mix(colour, dark, 0.6f * Turns.Smooth(0.2f, 0.9f, MathF.Sin(at.Y * 34 + at.X * 12))), belly, Turns.Smooth(0.05f, 0.12f, at.Z) * Turns.Smooth(0.85f, 1, at.Y) * (1 - Turns.Smooth(0.1f, 0.17f, MathF.Abs(at.X)))))
            .OnHead("Head", new Sculpt(0.02f).Ball(new(0, 0.13f, 0), 0.105f, scale, new(0.98f, 0.86f, 1.1f)).Rod(new(0, 0.12f, 0.08f), new(0, 0.09f, 0.25f), 0.068f, 0.044f, scale, new(1.1f, 0.7f, 1))
                .Pair(new(0.06f, 0.175f, 0.05f), new(0.055f, 0.165f, 0.1f), 0.025f, 0.018f, dark).Mesh(330, 0.0115f))
            .OnHead("Jaw", new Sculpt(0.01f).Rod(new(0, 0.065f, 0.03f), new(0, 0.05f, 0.23f), 0.06f, 0.036f, belly, new(1.1f, 0.55f, 1)).Mesh(80, 0.013f))
            .OnHead("Comb", Comb(crest)).EyesAt(new(0.07f, 0.15f, 0.09f), 0.019f, Palette.Hex(0xFFE25A))
            .TailOf(scale, 0.115f, [1, 0.85f, 0.62f, 0.36f, 0.03f], dark).Add("Ridge", Ridge(lizard, crest), crease: 25)
            .Add("Loincloth", lizard.Clothes.Skirt(Palette.Hex(0x9A6B3C), 0.6f, 0.2f, 10, trim: crest), joints: Clothes.SkirtJoints).Add("Belt", lizard.Clothes.Belt(Palette.DarkLeather, Palette.Bone))
            .Talons(Palette.Bone, 0.8f);
        // Archers need both hands for the bow, so the turtle shield goes only to the other roles,
        // in grip_L, with the sabre in the default grip.
        if (role == Role.Archer)
            lizard.Add("Quiver", Bipeds.Quiver(lizard), crease: 30).Hold(Weapons.Bow(), scale: 1.15f);
        else
            lizard.Add("Shoulders", lizard.Clothes.Pauldrons(Palette.Hex(0xA98F5E), Palette.Bone, 1.1f)).Hold(WildWeapons.Sabre(), scale: 1.2f).Hold(Turtle(), "grip_L");
        // The flag onFace goes with the fall on the face chosen here; change the two together.
        return lizard.Finish(Bipeds.Attack(role), (pose, time, clip) => Bipeds.Lash(pose, time, clip, 12, onFace: true), falls => falls.Face());
    }

    /// <summary>A rat in a hood, with more teeth than sense.</summary>
    public static Model Ratman()
    {
        var rat = new Biped(new() { Height = 0.88f, Shoulders = 1.05f, Girth = 1.15f, Limbs = 1.05f, Hands = 1.6f, Head = 1.6f, Arms = 1.1f },
            new() { Stoop = 42, Straddle = 1.6f, Swagger = 0.05f, Life = 2, WalkSeconds = 0.7f, WalkStride = 1, RunSeconds = 0.46f, RunStride = 1.5f }, behind: 0.15f);
        Vector3 fur = Palette.Hex(0x9A8064), dark = Palette.Hex(0x5E4A40), pink = Palette.Hex(0xDE9C88);
        Bipeds.AddTail(rat.Rig, "Hips", rat.Body.P(0, 0.93f, -0.1f), 1.15f, 0.8f);
        // The pink of the ear is a smaller flat ball set 0.012 forward. It reaches 0.027 to the
        // front against 0.0195 for the dark one, and so shows there, while its back stays hidden
        // inside.
        return rat.Hide(fur)
            .OnHead("Head", new Sculpt(0.02f).Ball(new(0, 0.12f, 0), 0.1f, fur, new(0.98f, 0.95f, 1.05f)).Rod(new(0, 0.1f, 0.08f), new(0, 0.055f, 0.25f), 0.066f, 0.022f, fur * 1.1f).Mesh(280, 0.0115f))
            .OnHead("Ears", Creature.Pair(Ball(0.078f, dark).Scale(1, 1, 0.25f).Add(Ball(0.06f, pink).Scale(1, 1, 0.25f).Move(0, 0, 0.012f)).Turn(x: -38, y: 20).Move(0.105f, 0.205f, -0.02f)))
            .OnHead("Nose", Ball(0.02f, pink, 0).Move(0, 0.055f, 0.27f))
            .OnHead("Teeth", Box(0.026f, 0.05f, 0.012f, Palette.Bone, 1.3f).Move(0, -0.01f, 0.222f))
            .EyesAt(new(0.055f, 0.13f, 0.1f), 0.018f, Palette.Hex(0xFF4A32), 0.8f)
            .Add("Coat", rat.Clothes.Shirt(Palette.Hex(0xB08A4A), 0.6f)).Add("Skirt", rat.Clothes.Skirt(Palette.Hex(0xA07A40), 0.5f, 0.22f, 10, trim: dark), joints: Clothes.SkirtJoints)
            .Add("Cape", rat.Clothes.Mantle(Palette.Hex(0x6F4F3A), Palette.Gold)).Add("Belt", rat.Clothes.Belt(Palette.DarkLeather, Palette.Gold))
            .TailOf(pink, 0.042f, [1.2f, 0.95f, 0.75f, 0.5f, 0.08f]).Talons(dark, 0.7f)
            .Hold(Weapons.Dagger(), scale: 1.2f).Hold(Weapons.Dagger(), "grip_L", 1.2f)
            .Finish(blows => blows.Stab, (pose, time, clip) => Bipeds.Lash(pose, time, clip, 16), falls => falls.Back());
    }

    private static Mesh Comb(Vector3 colour)
    {
        var mesh = new Mesh();
        for (var i = 0; i < 4; i++)
        {
            // The square of i makes the comb follow the round of the skull: heights fall 0.2,
            // 0.192, 0.168, 0.128 as it goes back, and the tufts lean further backward and shrink.
            var at = new Vector3(0, 0.2f - i * i * 0.008f, 0.06f - i * 0.055f);
            mesh.Add(BeastParts.Tuft(at, Vector3.Normalize(new(0, 1, -i * 0.3f)), Vector3.UnitZ, 0.1f - i * 0.008f, colour));
        }
        return mesh;
    }

    private static Mesh Ridge(Biped lizard, Vector3 colour)
    {
        var mesh = new Mesh();
        // Down the back the tufts stand at 1.42, 1.31, 1.2 and 1.09; the last is low enough to
        // belong to Spine, not Chest.
        for (var i = 0; i < 4; i++)
            mesh.Add(BeastParts.Tuft(lizard.Body.P(0, 1.42f - i * 0.11f, -0.13f), -Vector3.UnitZ, Vector3.UnitY, 0.11f, colour).On(lizard.Rig[i < 3 ? "Chest" : "Spine"]));
        for (var i = 1; i <= 4; i++)
        {
            var tail = lizard.Rig.Joints[lizard.Rig["Tail" + i]];
            var along = Vector3.Normalize(tail.At - tail.Tail);
            // Takes from the upright its share along the tail, which leaves the direction square
            // to it. The joint must not point straight up or down, for then nothing is left to
            // normalise.
            var up = Vector3.Normalize(Vector3.UnitY - along * along.Y);
            // The tuft sits at the middle of the joint, raised by roughly the tail's radius there:
            // 0.093 at the first, 0.027 at the fourth. The 0.115 is the thickness given to TailOf,
            // so change them together or the ridge will sink or float.
            mesh.Add(BeastParts.Tuft((tail.At + tail.Tail) / 2 + up * (0.115f - i * 0.022f), up, along, 0.12f - i * 0.015f, colour).On(lizard.Rig["Tail" + i]));
        }
        return mesh;
    }

    private static Model Turtle()
    {
        // The rim gets the same 0.95 and 1.15 as the shell, so that it follows the oval. It is
        // added after Mottle and keeps its clean bone colour.
        var shell = new Sculpt(0.03f).Ball(Vector3.Zero, 0.25f, Palette.Hex(0x7A6A3E), new(0.95f, 0.35f, 1.15f)).Mesh(90, 0.03f).Mottle(0.2f)
            .Add(Lathe(9, Palette.Bone, (0.23f, -0.02f), (0.262f, 0), (0.23f, 0.02f)).Scale(0.95f, 1, 1.15f));
        // Modelled lying flat, the shell is stood on edge and then moved 0.07 off the origin, so
        // that it does not sit centred on the grip.
        return Weapons.Weapon(shell.Turn(z: 90).Move(-0.07f, 0, 0));
    }
}
