/*
 * Builds a skeleton whose bones are real geometry laid along the joints of a Biped. Skeleton adds
 * bones, skull, dark hollows and eye lights for all roles, then dresses the mage as a lich and the
 * others in rags, and hands the role to Finish for the attack. Bones ties each long bone, vertebra
 * and rib to a joint before merging it, so one mesh can still bend everywhere. Hollows and Crown
 * are shaped around the skull and are fitted to it with OnSkull.
 */
using System.Numerics;

namespace Game.Content;

internal static class Skeletons
{
    /// <summary>Bare bones with a cold light in the skull.</summary>
    public static Model Skeleton(Role role)
    {
        var undead = new Biped(new() { Shoulders = 1.05f, Limbs = 0.7f, Girth = 0.9f, Hands = 1.25f, Head = 1.22f },
            new() { Stoop = 12, Straddle = 1.2f, Swagger = 0.05f, Life = 1.4f });
        var (body, rig, clothes) = (undead.Body, undead.Rig, undead.Clothes);
        var cold = Palette.Hex(0x86F2C8);
        // The eyes are built in three layers that share nearly the same x and y: sockets cut into
        // the skull, dark balls at z 0.088 to blacken them, and lights at 0.103 in front of the
        // dark. Shifting one layer alone buries the light or bares the bone.
        undead.Add("Bones", Bones(undead), crease: 60)
            .Add("Skull", body.OnSkull(new Sculpt(0.018f)
                .Ball(new(0, 0.135f, -0.005f), 0.115f, Palette.Bone, new(0.94f, 1, 1.04f))
                .Rod(new(-0.02f, 0.045f, 0.045f), new(0.02f, 0.045f, 0.045f), 0.05f, 0.05f, Palette.Bone)
                .Cut(new(0.045f, 0.115f, 0.12f), new(0.045f, 0.115f, 0.09f), 0.036f, 0.03f).Cut(new(-0.045f, 0.115f, 0.12f), new(-0.045f, 0.115f, 0.09f), 0.036f, 0.03f)
                .Cut(new(0, 0.08f, 0.14f), new(0, 0.065f, 0.13f), 0.012f, 0.016f).Mesh(800, 0.009f)).On(rig["Head"]))
            .Add("Sockets", body.OnSkull(Hollows()).On(rig["Head"]))
            .Add("Eyes", body.OnSkull(new Mesh().Add(Shapes.Ball(0.0135f, cold).Move(0.044f, 0.112f, 0.103f), Shapes.Ball(0.0135f, cold).Move(-0.044f, 0.112f, 0.103f))).On(rig["Head"]), glow: 1.2f);
        if (role == Role.Mage)
        {
            // The lich: a torn robe, a crown and a staff.
            undead.Add("Robe", clothes.Shirt(Palette.Hex(0x3D4A5C), 0.85f, 0.03f))
                .Add("Skirt", clothes.Skirt(Palette.Hex(0x38445A), 0.2f, 0.27f, 14, trim: Palette.Hex(0x2B3446)), joints: Clothes.RobeJoints)
                .Add("Mantle", clothes.Mantle(Palette.Hex(0x2B3446), Palette.Gold)).Add("Crown", Crown(body, rig), crease: 20).Hold(Weapons.Staff());
        }
        else
        {
            // Rags and belt are shared by all but the mage. Of these the archer gets a hood and
            // bow, and any other role shoulder plates, sword and shield.
            undead.Add("Rags", clothes.Skirt(Palette.Hex(0x6B5547), 0.62f, 0.19f, 12, trim: Palette.Hex(0x54433A)), joints: Clothes.SkirtJoints)
                .Add("Belt", clothes.Belt(Palette.DarkLeather, Palette.DarkSteel));
            if (role == Role.Archer)
                undead.Add("Hood", Bipeds.Hood(body, Palette.Hex(0x4F5B52))).Add("Quiver", Bipeds.Quiver(undead), crease: 30).Hold(Weapons.Bow());
            else
                undead.Add("Pauldrons", clothes.Pauldrons(Palette.Hex(0x77695C), Palette.Hex(0x9A7F5A), 1.25f)).Hold(Weapons.Sword(), scale: 1.1f).Hold(Weapons.Shield(), "grip_L", 0.85f);
        }
        return undead.Finish(Bipeds.Attack(role));
    }

    private static Mesh Bones(Biped undead)
    {
        var (rig, body) = (undead.Rig, undead.Body);
        var bone = Palette.Bone;
        var mesh = new Mesh();
        // Adds one long bone with a knob at each end to the shared mesh and ties it to the given
        // joint.
        void Bone(string joint, Vector3 from, Vector3 to, float thick)
        {
            // The step is as long as the bone is thick, so the knobs keep their shape and only the
            // shaft stretches. With 0.03 the bone starts 0.012 before the joint, is widest 0.03
            // past it and becomes shaft at 0.078. The two points must differ, as a zero length
            // cannot be normalized, and lie more than 5.2 thicknesses apart, here 0.156, or the
            // shaft's ends would cross.
            var way = Vector3.Normalize(to - from) * thick;
            mesh.Add(Shapes.Tube(6, bone, Vector3.UnitZ, new(from - way * 0.4f, thick * 0.9f), new(from + way, thick * 1.25f), new(from + way * 2.6f, thick * 0.66f), new(to - way * 2.6f, thick * 0.66f), new(to - way, thick * 1.2f), new(to + way * 0.4f, thick * 0.85f)).On(rig[joint]));
        }
        foreach (var side in (ReadOnlySpan<string>)["_L", "_R"])
        {
            // Each bone belongs to the joint it starts from and ends at the next one, so it stays
            // connected when the limb bends.
            Bone("UpperArm" + side, rig.At("UpperArm" + side), rig.At("LowerArm" + side), 0.03f);
            Bone("LowerArm" + side, rig.At("LowerArm" + side), rig.At("Hand" + side), 0.027f);
            Bone("UpperLeg" + side, rig.At("UpperLeg" + side), rig.At("LowerLeg" + side), 0.038f);
            Bone("LowerLeg" + side, rig.At("LowerLeg" + side), rig.At("Foot" + side), 0.034f);
            Bone("Clavicle" + side, rig.At("Clavicle" + side), rig.At("UpperArm" + side), 0.024f);
        }
        // Seven vertebrae, 0.067 apart and 0.058 high, which leaves a small gap between them. The
        // lowest two bend with the spine, the rest with the chest that also carries the ribs.
        for (var i = 0; i < 7; i++)
            mesh.Add(Shapes.Lathe(6, bone, (0.03f, 0), (0.038f, 0.03f), (0.03f, 0.058f)).Move(body.P(0, 0.98f + i * 0.067f, -0.035f)).On(rig[i < 2 ? "Spine" : "Chest"]));
        for (var i = 0; i < 5; i++)
        {
            // A rib: a ring around the chest that leans forward.
            var rings = new Shapes.Ring[12];
            for (var k = 0; k < rings.Length; k++)
            {
                // Angles run 2.95 radians to each side of the front, 5.9 of the full 6.28, so the
                // ring stays open by about 22 degrees at the back, where the vertebrae are. The
                // divisor 11 is one less than the number of rings; change them together.
                var (sin, cos) = MathF.SinCos((k / 11f - 0.5f) * 5.9f + MathF.PI / 2);
                // The cage is widest near the fourth rib: about 0.149 at i = 3, against 0.119 at i
                // = 0 and 0.135 at i = 4.
                var wide = 0.155f - 0.014f * MathF.Abs(i - 2.6f);
                // The sine is 1 at the breastbone and nearly -1 at the back, so the front hangs
                // 0.025 below the sides and the back rises above them. Depth is 0.74 of the width.
                rings[k] = new(body.P(cos * wide, 1.15f + i * 0.052f - 0.025f * sin, sin * wide * 0.74f), 0.0135f);
            }
            mesh.Add(Shapes.Tube(4, bone, Vector3.UnitY, rings).On(rig["Chest"]));
        }
        mesh.Add(new Sculpt(0.02f).Pair(body.P(0.04f, 0.93f), body.P(0.11f, 0.97f, -0.01f), 0.04f, 0.05f, bone, new(1, 1, 0.7f)).Rod(body.P(-0.06f, 0.9f, 0.03f), body.P(0.06f, 0.9f, 0.03f), 0.025f, 0.025f, bone).Mesh(260, 0.012f).On(rig["Hips"]));
        // Hands and feet are made for both sides at once, so no single joint is named for them
        // here.
        mesh.Add(body.Hands(new(0.004f), bone, -0.003f).Mesh(700, 0.007f), body.Feet(new(0.006f), bone, -0.008f).Mesh(260, 0.012f));
        mesh.Add(Shapes.Tube(6, bone, Vector3.UnitZ, new(body.P(0, 1.42f, -0.02f), 0.03f), new(body.P(0, 1.56f), 0.028f)).On(rig["Neck"]));
        return mesh;
    }

    /// <summary>The dark of a skull: eyes, nose and the gaps between the teeth.</summary>
    private static Mesh Hollows()
    {
        var mesh = new Mesh();
        // Besides the sockets, two narrow boxes lean towards each other to form the nose hole.
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
            mesh.Add(Shapes.Ball(0.032f, Palette.Ink).Scale(1, 1.05f, 0.55f).Move(0.044f * x, 0.113f, 0.088f), Shapes.Box(0.009f, 0.022f, 0.02f, Palette.Ink, 0.3f).Turn(z: 12 * x).Move(0.008f * x, 0.068f, 0.1f));
        // Five tooth gaps at x -0.028 to 0.028; the outer ones lie 0.008 further back to follow
        // the curve of the jaw.
        for (var i = -2; i <= 2; i++)
            mesh.Add(Shapes.Box(0.005f, 0.03f, 0.02f, Palette.Ink).Move(i * 0.014f, 0.02f, 0.083f - 0.004f * MathF.Abs(i)));
        return mesh;
    }

    private static Mesh Crown(Flesh body, Rig rig)
    {
        var mesh = Shapes.Lathe(10, Palette.Gold, (0.116f, 0.18f), (0.122f, 0.19f), (0.12f, 0.225f), (0.105f, 0.225f));
        // Each prong is moved out to the rim first and turned after that, which carries it around
        // the axis in steps of about 51 degrees. Turned first, all seven would stand in the same
        // place.
        for (var i = 0; i < 7; i++)
            mesh.Add(Shapes.Box(0.035f, 0.075f, 0.014f, Palette.Gold, 0.15f).Move(0, 0.215f, 0.114f).Turn(y: i * 360 / 7f));
        return body.OnSkull(mesh).On(rig["Head"]);
    }
}
