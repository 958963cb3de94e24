/*
 * Dresses a human Biped as a town guard, in layers from the face and shirt out to the cape and
 * hat. Guard adds the parts common to all roles first, then picks the weapon by role, and Hat
 * builds the helmet as one mesh for the head. Blue, White and Steel are shared by both methods, so
 * clothes and hat stay in the same colours.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>The watch: blue and white, an open face, and a bright round hat that nobody mistakes from above.</summary>
internal static class Guards
{
    private static readonly Vector3 Blue = Palette.Hex(0x3D6CB0), White = Palette.Hex(0xF1EBDD), Steel = Palette.Hex(0xC6CED6);

    public static Model Guard(Role role)
    {
        var guard = new Biped(new() { Height = 1.03f, Shoulders = 1.2f, Girth = 1.08f, Limbs = 1.28f, Hands = 1.35f, Head = 1.26f }, new() { Stoop = -1, Straddle = 1.1f, Life = 0.8f });
        var (body, clothes) = (guard.Body, guard.Clothes);
        // The skirt is quartered by comparing two signs: where X and Z have the same sign the
        // cloth keeps its colour, elsewhere it turns blue. A point at X 0.1 and Z -0.1 is blue.
        guard.Add("Face", body.Head(new(0.022f), Palette.Hex(0xDDA585)).Mesh(480, 0.0105f)).Add("Eyes", body.Eyes(Palette.Ink, 1.05f))
            .OnHead("Moustache", new Sculpt(0.01f).Pair(new(0.006f, 0.062f, 0.122f), new(0.052f, 0.05f, 0.1f), 0.014f, 0.007f, Palette.Hex(0x6A4630)).Mesh(60, 0.009f)).Add("Brows", body.Brows(Palette.Hex(0x6A4630)))
            .Add("Shirt", clothes.Shirt(Blue, 0.96f)).Add("Tabard", clothes.Cuirass(White, Palette.Gold), crease: 40)
            .Add("Trousers", clothes.Trousers(Palette.Hex(0x4A5266))).Add("Boots", clothes.Boots(Palette.DarkLeather, Palette.Leather))
            .Add("Gloves", clothes.Gloves(Palette.Leather, Palette.DarkLeather)).Add("Belt", clothes.Belt(Palette.DarkLeather, Palette.Gold))
            .Add("Skirt", clothes.Skirt(White, 0.6f, 0.21f, 12, trim: Blue).Paint((at, colour) => at.X > 0 == at.Z > 0 ? colour : Blue), joints: Clothes.SkirtJoints)
            .Add("Shoulders", clothes.Pauldrons(Steel, Blue)).Add("Cape", clothes.Cloak(Blue, Blue * 0.6f, 0.55f, 0.27f, White), joints: ["Chest", "Cloak"])
            .OnHead("Hat", Hat());
        // Only Archer is singled out; any other role carries the halberd, while the blow still
        // follows the role itself through Bipeds.Attack.
        if (role == Role.Archer)
            guard.Add("Quiver", Bipeds.Quiver(guard), crease: 30).Hold(Weapons.Bow(), scale: 1.1f);
        else
            guard.Hold(WildWeapons.Halberd(Blue), scale: 1.05f);
        return guard.Finish(Bipeds.Attack(role));
    }

    /// <summary>A helmet with a brim, its crown quartered in the colours of the town.</summary>
    private static Mesh Hat()
    {
        var brim = Shapes.Lathe(14, Steel, (0.12f, 0.152f), (0.225f, 0.13f), (0.23f, 0.142f), (0.134f, 0.178f));
        // The crown starts at the brim's inner radius, 0.134, and 0.008 below its upper edge, so
        // no gap shows between them. Below 0.2 it stays steel as a band, and above that it is
        // quartered like the skirt.
        var crown = Shapes.Lathe(12, Steel, (0.134f, 0.17f), (0.128f, 0.235f), (0.09f, 0.285f), (0.02f, 0.305f)).Paint((at, colour) => at.Y < 0.2f ? colour : at.X > 0 == at.Z > 0 ? White : Blue);
        // Tilted only after the parts are joined, so brim, crown and knob lean as one.
        return brim.Add(crown, Shapes.Ball(0.026f, Palette.Gold, 1).Move(0, 0.315f, 0)).Turn(x: -4);
    }
}
