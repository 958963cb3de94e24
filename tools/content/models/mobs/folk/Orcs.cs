/*
 * Builds two heavy humanoid models: an orc, dressed for its role and optionally as a chief, and a
 * one-eyed giant. Both methods work the same way: a Biped is made from body proportions and gait
 * numbers, named parts are added to it in a chain, a weapon is held, and Finish turns the result
 * into a Model with its attack and fall. Pelt and Spikes serve the orc alone and take shoulder
 * clothes or joint positions from the Biped they are given. The colours at the top are shared, and
 * the giant replaces only the skin.
 */
using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>Twice as broad as a man, with a fur over the shoulders and spikes on top of it.</summary>
internal static class Orcs
{
    /// <summary>
    /// Lighter and darker tones are made from these by multiplication, such as Fur * 1.4f for a
    /// boot, so changing one colour shifts its derived shades too.
    /// </summary>
    private static readonly Vector3 Skin = Palette.Hex(0x6F8A4E), Fur = Palette.Hex(0x5B4334), Iron = Palette.Hex(0x6A6B74), Paint = Palette.Hex(0xB83A2C), Hair = Palette.Hex(0x2B2328);

    /// <param name="chief">Leads others: larger, with a red cloak and a fan of tusks behind the shoulders.</param>
    public static Model Orc(Role role, bool chief = false)
    {
        // A chief differs in the body by height alone, 1.22 against 1.08 or about 13% taller; the
        // width factors and the gait are the same.
        var orc = new Biped(new() { Height = chief ? 1.22f : 1.08f, Shoulders = 1.62f, Girth = 1.34f, Limbs = 1.66f, Hands = 1.75f, Head = 1.24f, Arms = 1.12f, Hips = 1.15f },
            new() { Stoop = 20, Straddle = 2.1f, Swagger = 0.1f, Life = 1.3f, WalkSeconds = 1.15f, WalkStride = 1.1f, RunSeconds = 0.72f, RunStride = 1.6f });
        var clothes = orc.Clothes;
        // Points given to OnHead and EyesAt are measured around the head, which is why the eyes
        // sit at a height of 0.122 and not near 1.5. For the tusks and eyes only the side with
        // positive x is written, and the other comes from mirroring.
        orc.Skin(Skin, ears: 2)
            .OnHead("Jaw", new Sculpt(0.015f).Rod(new(-0.035f, 0.025f, 0.07f), new(0.035f, 0.025f, 0.07f), 0.058f, 0.058f, Skin * 0.95f, new(1.1f, 0.8f, 1)).Pair(new(0.015f, 0.155f, 0.1f), new(0.075f, 0.16f, 0.075f), 0.022f, 0.018f, Skin * 0.8f).Mesh(150, 0.012f))
            .OnHead("Tusks", Creature.Pair(Tube(5, Palette.Bone, Vector3.UnitX, new(new(0.042f, 0.02f, 0.115f), 0.016f), new(new(0.056f, 0.06f, 0.135f), 0.014f), new(new(0.062f, 0.115f, 0.125f), 0.002f))), crease: 60)
            .EyesAt(new(0.043f, 0.122f, 0.1f), 0.015f, Palette.Ember, 0.7f)
            .OnHead("Topknot", new Sculpt(0.015f).Ball(new(0, 0.19f, -0.02f), 0.085f, Hair, new(0.8f, 0.8f, 1)).Rod(new(0, 0.27f, -0.05f), new(0, 0.31f, -0.1f), 0.034f, 0.045f, Hair).Rod(new(0, 0.31f, -0.1f), new(0, 0.16f, -0.24f), 0.042f, 0.012f, Hair).Mesh(160, 0.013f)
                .Add(Lathe(7, Paint, (0.046f, 0), (0.05f, 0.03f)).Turn(x: -25).Move(0, 0.265f, -0.04f)))
            .Add("Trousers", clothes.Trousers(Fur * 0.8f)).Add("Boots", clothes.Boots(Fur, Fur * 1.4f, 0.7f))
            .Add("Skirt", clothes.Skirt(Palette.DarkLeather, 0.66f, 0.24f, 12, trim: Paint), joints: Clothes.SkirtJoints).Add("Belt", clothes.Belt(Palette.DarkLeather, Palette.Bone))
            .Add("Bracers", orc.Body.Arms(new(0.012f), Iron, 0.94f, 0.018f, 0.66f).Mesh(130, 0.015f), crease: 30);
        Pelt(orc);
        if (chief)
            orc.Add("Fan", BeastFolk.Fan(orc, Fur, Palette.Bone), crease: 60).Add("Cloak", clothes.Cloak(Paint, Paint * 0.5f, 0.4f, 0.36f, Palette.Bone), joints: ["Chest", "Cloak"]);
        // The mantle is worn by all roles, but the spiked plates go on only in the default case,
        // so archers and mages keep plain shoulders.
        switch (role)
        {
            case Role.Archer:
                orc.Add("Quiver", Bipeds.Quiver(orc), crease: 30).Hold(Weapons.Bow(), scale: 1.25f);
                break;
            case Role.Mage:
                orc.Hold(Weapons.Staff(), scale: 1.1f);
                break;
            default:
                orc.Add("Spikes", Spikes(orc), crease: 40).Hold(WildWeapons.Axe(), scale: 1.2f);
                break;
        }
        // Melee is singled out because the axe should chop; an archer or mage takes the attack
        // that Bipeds picks for its role.
        return orc.Finish(role == Role.Melee ? blows => blows.Chop : Bipeds.Attack(role), fall: falls => falls.Face());
    }

    /// <summary>A one-eyed giant with a tree in its fist.</summary>
    public static Model Brute()
    {
        var brute = new Biped(new() { Height = 1.28f, Shoulders = 1.6f, Girth = 1.62f, Limbs = 1.75f, Hands = 1.9f, Head = 1.04f, Arms = 1.2f, Hips = 1.3f },
            new() { Stoop = 24, Straddle = 2.4f, Swagger = 0.12f, Life = 1.2f, WalkSeconds = 1.35f, WalkStride = 1.0f, RunSeconds = 0.88f, RunStride = 1.5f }, behind: 0.2f);
        Vector3 skin = Palette.Hex(0x8C7F93), dark = Palette.Hex(0x5C5268);
        // The pupil is centred 0.032 further forward than the eye, at 0.132 against 0.1, and both
        // are flattened in depth. If you move the eye, move the pupil with it, or it sinks into
        // the ball or floats off it.
        return brute.Skin(skin, ears: 1.6f)
            .OnHead("Brow", new Sculpt(0.015f).Rod(new(-0.07f, 0.175f, 0.08f), new(0.07f, 0.175f, 0.08f), 0.03f, 0.03f, dark).Rod(new(-0.04f, 0.02f, 0.06f), new(0.04f, 0.02f, 0.06f), 0.06f, 0.06f, skin).Mesh(130, 0.013f))
            .OnHead("Eye", Ball(0.045f, Palette.Hex(0xF6E9B8)).Scale(1.15f, 1, 0.7f).Move(0, 0.125f, 0.1f), glow: 0.4f).OnHead("Pupil", Ball(0.022f, Paint, 1).Scale(1, 1, 0.5f).Move(0, 0.125f, 0.132f), glow: 0.8f)
            .OnHead("Horn", Creature.Pair(Thorn(new(0.07f, 0.2f, 0), new(0.16f, 0.28f, 0.02f), 0.035f, dark, Palette.Bone)))
            .Add("Pelt", brute.Clothes.Skirt(Fur, 0.62f, 0.28f, 10, trim: Fur * 0.6f), joints: Clothes.SkirtJoints).Add("Belt", brute.Clothes.Belt(Palette.DarkLeather, Palette.Bone))
            .Add("Strap", brute.Clothes.Pauldrons(Iron, Palette.DarkLeather, 0.9f)).Hold(WildWeapons.Club(), scale: 1.4f)
            .Finish(blows => blows.Chop, fall: falls => falls.Back());
    }

    private static void Pelt(Biped orc) => orc.Add("Pelt", orc.Clothes.Mantle(Fur, Fur * 1.35f).Mottle(0.14f), crease: 15);

    /// <summary>Iron plates with three spikes each.</summary>
    private static Mesh Spikes(Biped orc)
    {
        // The plates are the base mesh and the spikes are merged into it, so both go to the orc as
        // one part with one crease.
        var mesh = orc.Clothes.Pauldrons(Iron, Paint, 1.1f);
        // The factor x is 1 on the left and -1 on the right, and mirrors the sideways offsets
        // below.
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
            for (var i = -1; i <= 1; i++)
            {
                // The foot of each spike is an offset from the shoulder joint at rest, so it
                // follows the body's proportions. For i = -1, 0, 1 the feet stand at z -0.075, 0
                // and 0.075, and the tips add i * 0.05 more, so the outer ones fan out to 0.125.
                var at = orc.Rig.At("UpperArm" + side) + new Vector3(0.06f * x, 0.13f, i * 0.075f);
                // Tied to the upper arm before merging, so that a spike moves with the raised arm
                // and the joints of the plates stay as they were.
                mesh.Add(Thorn(at, at + new Vector3(0.1f * x, 0.15f, i * 0.05f), 0.034f, Iron, Palette.Bone).On(orc.Rig["UpperArm" + side]));
            }
        return mesh;
    }
}
