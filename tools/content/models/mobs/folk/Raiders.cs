/*
 * Builds one armed humanoid in three outfits. Make creates the Biped and adds the neck, boots,
 * gloves and belt that all roles share, then the switch adds clothes, face cover and weapon, and
 * Finish adds the attack for the role. The private methods each return a mesh for the head: they
 * work in coordinates around the skull, where +Z is the face, and call OnSkull last to fit the
 * shape to this body's head. Most then tie it to the Head joint so that it turns with the skull.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>
/// Armed people who mean harm. All creatures of the humanoid sort wear this body, from marauders to the guards who hunt
/// outlaws, so the face stays hidden: helmet, mask or hood. Crimson and iron tell them from players and townsfolk.
/// </summary>
internal static class Raiders
{
    private static readonly Vector3 Crimson = Palette.Hex(0xA62B2E), Coal = Palette.Hex(0x45404C), Iron = Palette.Hex(0x8A929E), Rust = Palette.Hex(0x7A4B38);

    public static Model Make(Role role)
    {
        // No Height is given here, so the default of Biped applies, unlike the other proportions,
        // which are set for a broad build.
        var raider = new Biped(
            new() { Shoulders = 1.28f, Girth = 1.16f, Limbs = 1.36f, Hands = 1.4f, Head = 1.24f, Hips = 1.08f },
            new() { Stoop = 9, Straddle = 1.5f, Swagger = 0.05f, Life = 1.1f });
        var (body, clothes) = (raider.Body, raider.Clothes);
        raider.Add("Neck", new Sculpt(0.02f).Rod(body.P(0, 1.4f, -0.015f), body.P(0, 1.54f, 0.005f), 0.066f, 0.06f, Coal).Mesh(60, 0.015f))
            .Add("Boots", clothes.Boots(Coal * 0.9f, Iron, 0.62f))
            .Add("Gloves", clothes.Gloves(Coal * 0.9f, role == Role.Melee ? Iron : Rust, 0.7f))
            .Add("Belt", clothes.Belt(Palette.DarkLeather, Palette.Gold));
        // Each case must bring its own cover for the head, since nothing above the neck is shared.
        // The archer has a real face under mask and hood, the mage a bone face with glowing eyes,
        // and the rest a closed helmet.
        switch (role)
        {
            case Role.Archer:
                raider.Add("Shirt", clothes.Shirt(Rust, 0.72f)).Add("Vest", clothes.Cuirass(Coal, Iron), crease: 40)
                    .Add("Trousers", clothes.Trousers(Rust * 0.7f)).Add("Skirt", clothes.Skirt(Coal, 0.66f, 0.2f, trim: Crimson), joints: Clothes.SkirtJoints)
                    .Add("Face", body.Head(new(0.022f), Palette.Hex(0xB98A6A), 0).Mesh(300, 0.0095f)).Add("Eyes", body.Eyes(Palette.Ink, 1.1f))
                    .Add("Mask", Mask(body, Coal)).Add("Hood", Bipeds.Hood(body, Crimson)).Add("Shoulders", clothes.Mantle(Crimson, Crimson * 0.7f))
                    .Add("Quiver", Bipeds.Quiver(raider), crease: 30).Hold(Weapons.Bow(), scale: 1.1f);
                break;
            case Role.Mage:
                // The robe's 0.13, where the short skirts have 0.6 or more, makes it reach far
                // down, so it is bound to RobeJoints instead of SkirtJoints. Change length and
                // joints together.
                raider.Add("Shirt", clothes.Shirt(Coal, 0.96f, 0.02f)).Add("Trousers", clothes.Trousers(Coal, 0.9f))
                    .Add("Robe", clothes.Skirt(Coal, 0.13f, 0.28f, 16, trim: Crimson), joints: Clothes.RobeJoints)
                    .Add("Mantle", clothes.Mantle(Crimson, Palette.Gold)).Add("Hood", Bipeds.Hood(body, Crimson))
                    .Add("Face", BoneFace(body, raider.Rig), crease: 60).Add("Eyes", Embers(body, raider.Rig), glow: 1.2f).Hold(Weapons.Staff());
                break;
            // No face or eyes are added under the helmet, so any opening made in it would show an
            // empty inside. The mace goes to the default grip, and the shield names the left one.
            default:
                raider.Add("Shirt", clothes.Shirt(Coal, 0.75f)).Add("Cuirass", clothes.Cuirass(Iron, Palette.Gold), crease: 40)
                    .Add("Trousers", clothes.Trousers(Coal)).Add("Skirt", clothes.Skirt(Crimson, 0.6f, 0.22f, trim: Crimson * 0.6f), joints: Clothes.SkirtJoints)
                    .Add("Shoulders", clothes.Pauldrons(Iron, Crimson, 1.2f)).Add("Helmet", Helmet(body, raider.Rig), crease: 40)
                    .Add("Crest", Crest(body, raider.Rig), crease: 40)
                    .Add("Cape", clothes.Cloak(Crimson, Crimson * 0.6f, 0.72f, 0.26f, Coal), joints: ["Chest", "Cloak"])
                    .Hold(Weapons.Mace(), scale: 1.15f).Hold(Weapons.Shield(), "grip_L", 0.95f);
                break;
        }
        return raider.Finish(Bipeds.Attack(role));
    }

    /// <summary>A closed helmet: nothing to see but the dark behind its slits.</summary>
    private static Mesh Helmet(Flesh body, Rig rig)
    {
        // Three shapes melt into one shell: a ball for the skull, a rod down to the jaw and a thin
        // ridge along the nose.
        var mesh = new Sculpt(0.02f)
            .Ball(new(0, 0.14f, -0.005f), 0.135f, Iron, new(0.95f, 1.04f, 1.04f))
            .Rod(new(0, 0.1f, 0.02f), new(0, 0.015f, 0.03f), 0.122f, 0.105f, Iron, new(0.92f, 1, 1))
            .Rod(new(0, 0.17f, 0.135f), new(0, 0.01f, 0.135f), 0.012f, 0.018f, Iron).Mesh(460, 0.011f);
        // The ring is turned round, then squeezed to 0.95 by 1.06 to match the oval shell, and
        // lowered to close the bottom edge between -0.035 and -0.005.
        mesh.Add(Shapes.Lathe(12, Palette.Gold, (0.118f, 0), (0.128f, 0.006f), (0.128f, 0.022f), (0.118f, 0.03f)).Scale(0.95f, 1, 1.06f).Move(0, -0.035f, 0.015f));
        // Both the offsets and the turning angles are multiplied by x, so the right side is a true
        // mirror of the left.
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
        {
            // The eye slits are dark boxes set into the surface, not holes, so the shell stays
            // closed.
            mesh.Add(Shapes.Box(0.062f, 0.02f, 0.03f, Palette.Ink).Turn(y: 24 * x, z: 6 * x).Move(0.047f * x, 0.118f, 0.123f));
            // Three breathing slits per side at x 0.035, 0.055 and 0.075. Each sits 0.009 further
            // back than the last, to follow the curve of the cheek.
            for (var i = 0; i < 3; i++)
                mesh.Add(Shapes.Box(0.009f, 0.034f, 0.02f, Palette.Ink).Turn(y: 24 * x).Move((0.035f + i * 0.02f) * x, 0.035f, 0.13f - i * 0.009f));
        }
        return body.OnSkull(mesh).On(rig["Head"]);
    }

    /// <summary>A brush of red hair over the helmet, from brow to nape: what one sees of them from above.</summary>
    private static Mesh Crest(Flesh body, Rig rig)
    {
        const int steps = 7;
        // One closed outline in a single array: the inner arc runs forwards in 0 to 6, the outer
        // arc backwards in 13 to 7, so point i lies under point 13 - i.
        var outline = new Vector2[steps * 2];
        for (var i = 0; i < steps; i++)
        {
            // The angle goes from 0.5 to 3.5 radians in steps of 0.5. It starts low at the brow,
            // where x is positive, passes over the top and ends below the level of the centre at
            // the nape.
            var (sin, cos) = MathF.SinCos(float.Lerp(0.5f, 3.5f, i / (steps - 1f)));
            outline[i] = new(cos * 0.132f, 0.14f + sin * 0.132f);
            outline[steps * 2 - 1 - i] = new(cos * 0.2f - 0.015f, 0.14f + sin * 0.215f);
        }
        var mesh = new Mesh();
        // Neighbouring points make six four-sided slabs; the first uses points 0, 13, 12 and 1.
        // Alternating shades make the brush look tufted.
        for (var i = 0; i + 1 < steps; i++)
            mesh.Add(Shapes.Slab([outline[i], outline[steps * 2 - 1 - i], outline[steps * 2 - 2 - i], outline[i + 1]], 0.075f, i % 2 == 0 ? Crimson : Crimson * 1.2f));
        // The outline was drawn with the brow towards +X. The turn brings it to +Z, where the face
        // is, and has to come before the mesh is placed on the skull.
        return body.OnSkull(mesh.Turn(y: -90)).On(rig["Head"]);
    }

    /// <summary>
    /// The wide rod covers cheeks and chin and ends near z 0.118; the small one starts at 0.125 and
    /// stands out as the nose.
    /// </summary>
    private static Mesh Mask(Flesh body, Vector3 colour) => body.OnSkull(new Sculpt(0.02f)
        .Rod(new(0, 0.06f, 0.03f), new(0, 0.03f, 0.06f), 0.084f, 0.058f, colour, new(1, 0.85f, 1)).Rod(new(0, 0.085f, 0.125f), new(0, 0.05f, 0.12f), 0.02f, 0.03f, colour).Mesh(140, 0.012f));

    private static Mesh BoneFace(Flesh body, Rig rig)
    {
        var mesh = new Sculpt(0.012f).Ball(new(0, 0.105f, 0.035f), 0.1f, Palette.Bone, new(0.9f, 1.2f, 0.95f))
            .Rod(new(0, 0.12f, 0.13f), new(0, 0.075f, 0.14f), 0.01f, 0.015f, Palette.Bone).Mesh(220, 0.011f);
        // These dark sockets share x 0.04 and y 0.118 with the lights in Embers; move both
        // together.
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
            mesh.Add(Shapes.Ball(0.027f, Palette.Ink).Scale(1, 0.75f, 0.5f).Turn(z: 14 * x).Move(0.04f * x, 0.118f, 0.118f));
        return body.OnSkull(mesh).On(rig["Head"]);
    }

    /// <summary>
    /// A separate mesh because glow is set per part: inside BoneFace the lights could not shine
    /// without the bone shining too. They lie 0.013 in front of the sockets.
    /// </summary>
    private static Mesh Embers(Flesh body, Rig rig)
    {
        var mesh = new Mesh();
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
            mesh.Add(Shapes.Ball(0.012f, Palette.Ember).Move(0.04f * x, 0.118f, 0.131f));
        return body.OnSkull(mesh).On(rig["Head"]);
    }
}
