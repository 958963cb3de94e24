/*
 * Builds the winged humanoid for a given role, in a bright or a fallen version. A Biped supplies
 * body, rig and clothes; the wing joints are added first, then skin, wings, halo and clothing are
 * hung on it, then the weapon, and Finish adds the role's attack and the wing beat. The role
 * decides weapon, attack, the cut of shirt and robe, and some colours, while fallen changes
 * colours alone.
 */
using System.Numerics;

namespace Game.Content;

internal static class Angels
{
    /// <summary>White and gold, great feathered wings and a ring of light; the fallen keep the wings, blackened.</summary>
    public static Model Angel(Role role, bool fallen = false)
    {
        var angel = new Biped(new() { Height = 1.1f, Shoulders = 1.12f, Limbs = 1.15f, Hands = 1.2f, Head = 1.05f }, new() { Stoop = -2, Straddle = 0.7f, Life = 0.8f, Swagger = 0.05f });
        var (body, rig, clothes) = (angel.Body, angel.Rig, angel.Clothes);
        Vector3 white = fallen ? Palette.Hex(0x4C4256) : Palette.Hex(0xF3ECDD), gold = fallen ? Palette.Hex(0x9A3B46) : Palette.Gold, hair = fallen ? Palette.Hex(0xD9D4E0) : Palette.Hex(0xF0CC74), sky = role == Role.Mage ? Palette.Hex(0x9C7BC0) : Palette.Hex(0x5C86B8);
        // The wing joints must exist before Wings.Feathered and Wings.Beat work on the rig. The
        // size 1.25 is given again to Feathered, so change both together.
        rig.AddWings("Chest", body.P(0.06f, 1.34f, -0.14f), 1.25f);
        // The chain's result is dropped, because these calls change the angel itself. In the hair,
        // Cut opens the front for the face and has to come before Mesh.
        angel.Skin(fallen ? Palette.Hex(0xB9A6B0) : Palette.Hex(0xE8BE9C))
            .Add("Eyes", body.Eyes(fallen ? Palette.Hex(0xFF5A4A) : Palette.Hex(0x9FE8FF), 0.95f), glow: 1)
            .Add("Hair", body.OnSkull(new Sculpt(0.02f).Ball(new(0, 0.14f, -0.02f), 0.128f, hair, new(0.95f, 1, 1))
                .Rod(new(0, 0.1f, -0.08f), new(0, -0.08f, -0.1f), 0.085f, 0.05f, hair).Cut(new(0, 0.05f, 0.13f), new(0, 0.11f, 0.16f), 0.1f, 0.09f).Mesh(420, 0.012f)).On(rig["Head"]))
            .Add("Wings", Wings.Feathered(rig, 1.25f, white, fallen ? Palette.Hex(0x7B3F52) : Palette.Hex(0xFFF9EC)), crease: 30)
            .Add("Halo", Halo(body, rig, fallen ? Palette.Hex(0xFF4A3A) : Palette.Hex(0xFFE08A)), glow: 1.3f)
            .Add("Tunic", clothes.Shirt(white, role == Role.Mage ? 0.95f : 0.4f))
            .Add("Robe", clothes.Skirt(white, role == Role.Mage ? 0.14f : 0.42f, 0.26f, 16, trim: gold), joints: Clothes.RobeJoints)
            .Add("Trousers", clothes.Trousers(white))
            .Add("Cuirass", clothes.Cuirass(role == Role.Mage ? sky : gold, white))
            .Add("Belt", clothes.Belt(sky, gold))
            .Add("Boots", clothes.Boots(gold, white))
            .Add("Shoulders", clothes.Pauldrons(gold, white));
        // Any role but Archer and Mage falls through to the greatsword, but the 0.9 scale is for
        // Melee alone.
        angel.Hold(role switch { Role.Archer => Weapons.Bow(), Role.Mage => Weapons.Staff(), _ => Weapons.Greatsword() }, scale: role == Role.Melee ? 0.9f : 1);
        return angel.Finish(Bipeds.Attack(role), (pose, time, clip) => Wings.Beat(pose, time, clip));
    }

    private static Mesh Halo(Flesh body, Rig rig, Vector3 colour)
    {
        // Sixteen steps need seventeen rings: the last falls on the first and closes the loop. The
        // circle is made upright round the origin, tipped by 72 degrees until nearly level, and
        // lifted afterwards, since a turn after the lift would swing it away from the head.
        var rings = new Shapes.Ring[17];
        for (var i = 0; i < rings.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 16);
            rings[i] = new(new(cos * 0.15f, sin * 0.15f, 0), 0.012f);
        }
        return body.OnSkull(Shapes.Tube(4, colour, Vector3.UnitZ, rings).Turn(x: 72).Move(0, 0.34f, -0.04f)).On(rig["Head"]);
    }
}
