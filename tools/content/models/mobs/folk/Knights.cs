/*
 * Builds a knight in closed plate from a Biped, with no face or skin under the armour. Knight
 * makes the helm first as one sculpt, then adds neck, clothes, plate and horns in a single chain
 * and ends it with a greatsword and a chop. The same few colours run through the parts, so a
 * change to plate or rim reaches the whole suit.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

internal static class Knights
{
    /// <summary>Black plate from head to foot; something violet burns behind the visor.</summary>
    public static Model Knight()
    {
        var knight = new Biped(new() { Height = 1.12f, Shoulders = 1.36f, Girth = 1.18f, Limbs = 1.42f, Hands = 1.45f, Head = 1.26f, Hips = 1.05f }, new() { Stoop = 5, Straddle = 1.5f, Swagger = 0.06f, Life = 0.9f, WalkSeconds = 1.15f });
        var (body, clothes) = (knight.Body, knight.Clothes);
        Vector3 plate = Palette.Hex(0x4A4658), dark = Palette.Hex(0x2A2733), rim = Palette.Hex(0x9A7FC0), fire = Palette.Hex(0xC77BFF), horn = Palette.Hex(0xCFC3D8);
        var helm = new Sculpt(0.02f).Ball(new(0, 0.14f, -0.005f), 0.135f, plate, new(0.95f, 1.04f, 1.04f)).Rod(new(0, 0.1f, 0.02f), new(0, 0.02f, 0.045f), 0.122f, 0.09f, plate, new(0.92f, 1, 1)).Mesh(320, 0.0125f);
        // With no head inside, the dark Neck rod is what fills the space between cuirass and helm.
        // The visor is a separate part because it glows and the helm does not. The first ring of
        // the horn, at X 0.1 and Y 0.2, is centred inside the helm, so no gap opens at the root; a
        // smaller helm would lay it bare.
        return knight.Add("Neck", new Sculpt(0.02f).Rod(body.P(0, 1.4f, -0.015f), body.P(0, 1.54f, 0.005f), 0.07f, 0.062f, dark).Mesh(60, 0.015f))
            .Add("Boots", clothes.Boots(plate, rim, 0.62f)).Add("Gloves", clothes.Gloves(plate, rim, 0.68f)).Add("Shirt", clothes.Shirt(dark, 0.75f)).Add("Cuirass", clothes.Cuirass(plate, rim), crease: 30)
            .Add("Trousers", clothes.Trousers(dark)).Add("Skirt", clothes.Skirt(dark, 0.52f, 0.24f, 12, trim: rim), joints: Clothes.SkirtJoints).Add("Belt", clothes.Belt(dark, fire))
            .Add("Shoulders", clothes.Pauldrons(plate, rim, 1.35f)).Add("Cape", clothes.Cloak(Palette.Hex(0x4E2F66), dark, 0.3f, 0.32f, rim), joints: ["Chest", "Cloak"])
            .OnHead("Helm", helm).OnHead("Visor", Creature.Pair(Box(0.06f, 0.02f, 0.02f, fire).Turn(y: 24, z: 12).Move(0.045f, 0.115f, 0.13f)), glow: 1.3f)
            .OnHead("Horns", Creature.Pair(Tube(6, horn, Vector3.UnitY, new(new(0.1f, 0.2f, 0), 0.04f), new(new(0.2f, 0.24f, -0.01f), 0.033f), new(new(0.25f, 0.34f, 0.03f), 0.02f), new(new(0.22f, 0.43f, 0.08f), 0.002f))), crease: 60)
            .Hold(Weapons.Greatsword()).Finish(blows => blows.Chop, fall: falls => falls.Face());
    }
}
