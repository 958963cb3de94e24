/*
 * Builds a large demon for a given role and a small imp, both as Bipeds with leathern wings and a
 * tail. Wing and tail joints are added to the rig first, since the meshes and the callbacks given
 * to Finish depend on them. The demon's role chooses its hide, its attack and whether it has claws
 * or a weapon; the imp has a fixed build and fights bare-handed. In both, the callback moves wings
 * and tail in the same pose.
 */
using System.Numerics;

namespace Game.Content;

internal static class Demons
{
    /// <summary>Red hide, great horns, small leathern wings and a whip of a tail.</summary>
    public static Model Demon(Role role)
    {
        var demon = new Biped(new() { Height = 1.06f, Shoulders = 1.32f, Girth = 1.12f, Limbs = 1.4f, Hands = 1.6f, Head = 1.12f, Arms = 1.1f },
            new() { Stoop = 16, Straddle = 1.6f, Swagger = 0.08f, Life = 1.3f });
        var (body, rig, clothes) = (demon.Body, demon.Rig, demon.Clothes);
        // Brow and wing colours are multiples of this one, so they follow the role's hide by
        // themselves.
        var hide = role == Role.Mage ? Palette.Hex(0x7B4468) : Palette.Hex(0xB2402F);
        // The wing size 0.85 comes back in Wings.Leathern below; joints and membranes fit while
        // the two agree.
        rig.AddWings("Chest", body.P(0.07f, 1.32f, -0.13f), 0.85f);
        Bipeds.AddTail(rig, "Hips", body.P(0, 0.95f, -0.12f), 0.9f);
        demon.Skin(hide, ears: 2)
            .Add("Eyes", body.Eyes(Palette.Hex(0xFFD34A), 0.9f), glow: 1.2f)
            .Add("Brow", body.Brows(hide * 0.5f, 0.014f))
            .Add("Horns", body.Horns(Palette.Hex(0x3B2D31), 0.2f, 0.034f, 1.6f), crease: 60)
            .Add("Wings", Wings.Leathern(rig, 0.85f, hide * 0.62f, hide * 0.8f), crease: 30)
            .Add("Tail", Bipeds.Tail(rig, hide, 0.05f, Palette.Hex(0x3B2D31)))
            .Add("Loincloth", clothes.Skirt(Palette.Hex(0x3F3038), 0.62f, 0.24f, 12, trim: Palette.Gold), joints: Clothes.SkirtJoints)
            .Add("Belt", clothes.Belt(Palette.Hex(0x3B2D31), Palette.Gold))
            .Add("Hooves", body.Legs(new(0.01f), Palette.Hex(0x3B2D31), 1, 0.012f, 0.8f).Mesh(180, 0.014f));
        // Melee gets claws and shoulder plates and holds nothing. Of the rest, Archer takes the
        // bow and any other role the staff. The calls change the demon in place, so their results
        // need no keeping.
        if (role == Role.Melee)
            demon.Add("Claws", Claws(demon, Palette.Hex(0x3B2D31)), crease: 70).Add("Shoulders", clothes.Pauldrons(Palette.Hex(0x4A3A40), Palette.Gold));
        else
            demon.Hold(role == Role.Archer ? Weapons.Bow() : Weapons.Staff());
        return demon.Finish(Bipeds.Attack(role), (pose, time, clip) =>
        {
            Wings.Beat(pose, time, clip, 6);
            Bipeds.Lash(pose, time, clip, 10);
        });
    }

    /// <summary>Knee-high spite with embers for skin.</summary>
    public static Model Imp()
    {
        // Head and Hands at 1.9 on a Height of 0.66 give the big-headed, big-handed build. Armed
        // is false to go with the missing Hold call and the Rake attack.
        var imp = new Biped(new() { Height = 0.66f, Shoulders = 1.05f, Girth = 1, Limbs = 0.95f, Hands = 1.9f, Head = 1.9f, Arms = 1.15f },
            new() { Stoop = 22, Straddle = 1.8f, Swagger = 0.07f, Life = 2.1f, Armed = false, WalkSeconds = 0.55f, WalkStride = 1, RunSeconds = 0.38f, RunStride = 1.4f });
        var (body, rig) = (imp.Body, imp.Rig);
        Vector3 hide = Palette.Hex(0xDB5A2C), coal = Palette.Hex(0x3B2A2E);
        rig.AddWings("Chest", body.P(0.05f, 1.32f, -0.12f), 0.62f);
        // Tail joints come before TailOf in the chain below. Its factors drop to 0.7, widen to 1.5
        // and end at 0.05, so the coal-coloured last segment swells to 0.0675 and then closes to a
        // point, like a spade.
        Bipeds.AddTail(rig, "Hips", body.P(0, 0.95f, -0.1f), 0.62f);
        return imp.Skin(hide, ears: 2.6f, head: hide * 1.08f)
            .Add("Eyes", body.Eyes(Palette.Hex(0xFFF08A), 1.3f), glow: 1.3f).Add("Brow", body.Brows(coal, 0.014f))
            .Add("Horns", body.Horns(coal, 0.11f, 0.03f, 1.7f), crease: 60)
            .OnHead("Flame", new Sculpt(0.015f).Rod(new(0, 0.22f, -0.02f), new(0, 0.33f, -0.05f), 0.045f, 0.008f, Palette.Ember).Rod(new(0.01f, 0.2f, -0.07f), new(0, 0.29f, -0.13f), 0.04f, 0.006f, Palette.Ember).Mesh(90, 0.014f), glow: 1)
            .Add("Wings", Wings.Leathern(rig, 0.62f, coal * 1.3f, hide * 0.7f)).TailOf(hide, 0.045f, [1.2f, 0.95f, 0.7f, 1.5f, 0.05f], coal)
            .Add("Loincloth", imp.Clothes.Skirt(coal, 0.68f, 0.2f, 8, trim: Palette.Ember), joints: Clothes.SkirtJoints)
            .Talons(coal, 1.1f)
            .Finish(blows => blows.Rake, (pose, time, clip) =>
            {
                Wings.Beat(pose, time, clip, 14);
                // The onFace flag belongs with the falls.Face() chosen for this model; change them
                // together.
                Bipeds.Lash(pose, time, clip, 16, onFace: true);
            }, falls => falls.Face());
    }

    private static Mesh Claws(Biped beast, Vector3 colour)
    {
        var mesh = new Mesh();
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
            for (var i = 0; i < 4; i++)
            {
                // Four roots lie 0.036 apart along z, below and outside the Hand joint, and are
                // scaled by Height. The x factor mirrors them for the right hand.
                var hand = beast.Rig.At("Hand" + side) + new Vector3(0.075f * x, -0.105f, 0.055f - 0.036f * i) * beast.Stature.Height;
                // The claw bows outwards by 0.02 and comes back inwards at the tip. These offsets
                // are not scaled, so a claw is 0.14 long on a body of any height.
                mesh.Add(Shapes.Tube(4, colour, Vector3.UnitZ, new(hand, 0.018f), new(hand + new Vector3(0.02f * x, -0.07f, 0.01f), 0.013f), new(hand + new Vector3(-0.02f * x, -0.14f, 0.02f), 0.001f)).On(beast.Rig["Hand" + side]));
            }
        return mesh;
    }
}
