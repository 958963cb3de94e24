/*
 * Builds two horned and hoofed warriors, each covered with Hide, given a sculpted head, then
 * dressed and armed. Wildhorn works out its curled horns ring by ring before the chain begins.
 * Redhorn makes both the common bull and its chief from one chain, with the flag changing height
 * and metal and adding two parts. In both, Tube strings rings into a single horn and Creature.Pair
 * turns it into two.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>Hoofed warriors, known from above by their horns.</summary>
internal static class Hornfolk
{
    /// <summary>A goat of the woods: horns curled like snails, a beard, a spear.</summary>
    public static Model Wildhorn()
    {
        var goat = new Biped(new() { Height = 1.02f, Shoulders = 1.16f, Girth = 1.04f, Limbs = 1.15f, Hands = 1.3f, Head = 1.28f },
            new() { Stoop = 14, Straddle = 1.4f, Swagger = 0.05f, Life = 1.5f, WalkSeconds = 0.86f, RunSeconds = 0.54f, RunStride = 1.6f });
        Vector3 hide = Palette.Hex(0xC08E66), fur = Palette.Hex(0x6B4A36), horn = Palette.Hex(0xDCC69A), beard = Palette.Hex(0xEDE2CC);
        var curl = new Ring[9];
        // The rings wind through nearly five radians, about 284 degrees, while X moves out from
        // 0.07 to 0.238, so the horn coils away from the cheek and does not run into itself.
        // Dividing by 9.5 and not by 8 keeps the last ring open, at a radius of about 0.007.
        for (var i = 0; i < curl.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.62f);
            curl[i] = new(new(0.07f + i * 0.021f, 0.16f + cos * 0.085f, -0.06f - sin * 0.1f + 0.015f * i), 0.044f * (1 - i / 9.5f));
        }
        // Replaces the first ring of the spiral with one sunk inside the ball of the head, so that
        // the horn grows out of the skull and not from the air above it. It must come after the
        // loop, which would overwrite it.
        curl[0] = new(new(0.05f, 0.18f, -0.01f), 0.045f);
        // The sine along X + Z draws ridges across the horn, with brightness running from 0.70 to
        // 1.02. The legs get the darker fur, and the Pelt ball at the hips covers the line where
        // it meets the hide.
        return goat.Hide(hide, legs: fur)
            .OnHead("Head", new Sculpt(0.02f).Ball(new(0, 0.13f, -0.005f), 0.1f, fur, new(0.95f, 1, 1.02f)).Rod(new(0, 0.11f, 0.07f), new(0, 0.045f, 0.175f), 0.062f, 0.046f, hide * 1.08f, new(0.9f, 1, 1)).Mesh(280, 0.0115f))
            .OnHead("Horns", Creature.Pair(Tube(6, horn, Vector3.UnitX, curl).Paint((at, colour) => colour * (0.86f + 0.16f * MathF.Sin((at.X + at.Z) * 130)))), crease: 60)
            .OnHead("Ears", Creature.Pair(Ball(0.034f, hide).Scale(2.1f, 0.5f, 0.9f).Turn(z: -14).Move(0.15f, 0.1f, 0.01f)))
            .OnHead("Beard", new Sculpt(0.012f).Rod(new(0, 0.01f, 0.13f), new(0, -0.1f, 0.12f), 0.036f, 0.008f, beard).Mesh(60, 0.012f))
            .EyesAt(new(0.066f, 0.13f, 0.075f), 0.016f, Palette.Hex(0xFFC23A), 0.8f)
            .Add("Pelt", new Sculpt(0.03f).Ball(goat.Body.P(0, 0.95f), 0.14f, fur, new(1.15f, 0.9f, 0.98f)).Mesh(90, 0.025f).Mottle(0.1f), crease: 20)
            .Add("Mantle", goat.Clothes.Mantle(Palette.Moss, Palette.Hex(0x9CB04E)).Mottle(0.1f), crease: 20).Add("Belt", goat.Clothes.Belt(Palette.DarkLeather, Palette.Bone))
            .Hooves(Palette.Ink).Hold(WildWeapons.Spear(Palette.Red), scale: 1.05f)
            .Finish(blows => blows.Stab, fall: falls => falls.Back());
    }

    /// <summary>An army of bulls: iron on the shoulders, and horns as red as their banners.</summary>
    /// <param name="chief">Leads others: larger, gilded, with a cloak and a fan of spikes behind the shoulders.</param>
    public static Model Redhorn(bool chief = false)
    {
        // Of the proportions only the height depends on the rank, so a chief is the same bull made
        // larger.
        var bull = new Biped(new() { Height = chief ? 1.28f : 1.16f, Shoulders = 1.52f, Girth = 1.3f, Limbs = 1.5f, Hands = 1.6f, Head = 1.34f, Arms = 1.08f, Hips = 1.05f },
            new() { Stoop = 20, Straddle = 1.9f, Swagger = 0.09f, Life = 1.2f, WalkSeconds = 1.12f, WalkStride = 1.1f, RunSeconds = 0.74f, RunStride = 1.6f }, behind: 0.1f);
        // Steel is the one colour that changes with rank. Cuirass, shoulders, bracers and the
        // chief's own fan and cloak take it, so the choice made here gilds them together.
        Vector3 hide = Palette.Hex(0x7A4A3A), fur = Palette.Hex(0x3F2D2E), horn = Palette.Hex(0xC6342A), steel = chief ? Palette.Hex(0xD9A441) : Palette.Hex(0x747C8A);
        var clothes = bull.Clothes;
        // These parts go on bull itself, and the chain below carries on from there. The cloak is
        // bound to two joints, Chest and Cloak, so that it can swing away from the back.
        if (chief)
            bull.Add("Fan", BeastFolk.Fan(bull, steel, horn), crease: 60).Add("Cloak", clothes.Cloak(horn * 0.8f, fur, 0.36f, 0.36f, steel), joints: ["Chest", "Cloak"]);
        // The horn is given for the side of positive X only, as four rings that go outward, then
        // up and forward, thinning from 0.046 to 0.002. The gold ring in the nose is turned by 80
        // to stand nearly upright, and is moved to Z 0.238, just in front of the muzzle.
        return bull.Hide(hide, legs: fur)
            .OnHead("Head", new Sculpt(0.02f).Ball(new(0, 0.13f, -0.005f), 0.112f, fur, new(1, 0.95f, 1)).Rod(new(0, 0.1f, 0.07f), new(0, 0.04f, 0.18f), 0.085f, 0.066f, hide, new(1, 0.9f, 1)).Mesh(290, 0.012f))
            .OnHead("Muzzle", new Sculpt(0.01f).Ball(new(0, 0.03f, 0.2f), 0.06f, Palette.Hex(0xB98A76), new(1.2f, 0.8f, 0.7f)).Mesh(60, 0.014f).Add(Lathe(8, Palette.Gold, (0.03f, 0), (0.036f, 0.005f), (0.03f, 0.01f)).Turn(x: 80).Move(0, 0, 0.238f)))
            .OnHead("Horns", Creature.Pair(Tube(6, horn, Vector3.UnitY, new(new(0.07f, 0.19f, 0), 0.046f), new(new(0.19f, 0.195f, 0), 0.04f), new(new(0.29f, 0.24f, 0.05f), 0.028f), new(new(0.31f, 0.33f, 0.13f), 0.002f))), crease: 60)
            .OnHead("Ears", Creature.Pair(Ball(0.034f, fur).Scale(1.9f, 0.5f, 0.9f).Turn(z: -24).Move(0.14f, 0.11f, -0.02f)))
            .EyesAt(new(0.075f, 0.135f, 0.085f), 0.016f, Palette.Hex(0xFFB43A))
            .Add("Cuirass", clothes.Cuirass(steel, Palette.Gold), crease: 40).Add("Shoulders", clothes.Pauldrons(steel, horn, 1.25f))
            .Add("Skirt", clothes.Skirt(horn * 0.85f, 0.6f, 0.25f, 12, trim: Palette.Gold), joints: Clothes.SkirtJoints).Add("Belt", clothes.Belt(Palette.DarkLeather, Palette.Gold))
            .Add("Bracers", bull.Body.Arms(new(0.012f), steel, 0.94f, 0.016f, 0.66f).Mesh(130, 0.015f), crease: 30)
            .Hooves(Palette.Ink).Hold(WildWeapons.Halberd(horn), scale: 1.1f)
            .Finish(blows => blows.Chop, fall: falls => falls.Face());
    }
}
