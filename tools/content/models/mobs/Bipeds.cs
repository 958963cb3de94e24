using System.Numerics;

namespace Game.Content;

internal enum Role { Melee, Archer, Mage }

/// <summary>Enemies on two legs. They bring their weapons with them.</summary>
internal static class Bipeds
{
    /// <summary>The clip that a creature of this role fights with.</summary>
    public static string Attack(Role role) => role switch { Role.Archer => "Bow", Role.Mage => "Spell", _ => "Melee" };

    /// <summary>Bare bones with a cold light in the skull.</summary>
    public static Model Skeleton(Role role)
    {
        var undead = new Biped(new() { Shoulders = 1.05f, Limbs = 0.7f, Girth = 0.9f, Hands = 1.25f, Head = 1.22f },
            new() { Stoop = 12, Straddle = 1.2f, Swagger = 0.05f, Life = 1.4f });
        var (body, rig, clothes) = (undead.Body, undead.Rig, undead.Clothes);
        var cold = Palette.Hex(0x86F2C8);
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
            undead.Add("Rags", clothes.Skirt(Palette.Hex(0x6B5547), 0.62f, 0.19f, 12, trim: Palette.Hex(0x54433A)), joints: Clothes.SkirtJoints)
                .Add("Belt", clothes.Belt(Palette.DarkLeather, Palette.DarkSteel));
            if (role == Role.Archer)
                undead.Add("Hood", Hood(body, Palette.Hex(0x4F5B52))).Add("Quiver", Quiver(undead), crease: 30).Hold(Weapons.Bow());
            else
                undead.Add("Pauldrons", clothes.Pauldrons(Palette.Hex(0x77695C), Palette.Hex(0x9A7F5A), 1.25f)).Hold(Weapons.Sword(), scale: 1.1f).Hold(Weapons.Shield(), "grip_L", 0.85f);
        }
        return undead.Finish(Attack(role));
    }

    /// <summary>Red hide, great horns, small leathern wings and a whip of a tail.</summary>
    public static Model Demon(Role role)
    {
        var demon = new Biped(new() { Height = 1.06f, Shoulders = 1.32f, Girth = 1.12f, Limbs = 1.4f, Hands = 1.6f, Head = 1.12f, Arms = 1.1f },
            new() { Stoop = 16, Straddle = 1.6f, Swagger = 0.08f, Life = 1.3f });
        var (body, rig, clothes) = (demon.Body, demon.Rig, demon.Clothes);
        var hide = role == Role.Mage ? Palette.Hex(0x7B4468) : Palette.Hex(0xB2402F);
        rig.AddWings("Chest", body.P(0.07f, 1.32f, -0.13f), 0.85f);
        AddTail(rig, "Hips", body.P(0, 0.95f, -0.12f), 0.9f);
        demon.Skin(hide, ears: 2)
            .Add("Eyes", body.Eyes(Palette.Hex(0xFFD34A), 0.9f), glow: 1.2f)
            .Add("Brow", body.Brows(hide * 0.5f, 0.014f))
            .Add("Horns", body.Horns(Palette.Hex(0x3B2D31), 0.2f, 0.034f, 1.6f), crease: 60)
            .Add("Wings", Wings.Leathern(rig, 0.85f, hide * 0.62f, hide * 0.8f), crease: 30)
            .Add("Tail", Tail(rig, hide, 0.05f, Palette.Hex(0x3B2D31)))
            .Add("Loincloth", clothes.Skirt(Palette.Hex(0x3F3038), 0.62f, 0.24f, 12, trim: Palette.Gold), joints: Clothes.SkirtJoints)
            .Add("Belt", clothes.Belt(Palette.Hex(0x3B2D31), Palette.Gold))
            .Add("Hooves", body.Legs(new(0.01f), Palette.Hex(0x3B2D31), 1, 0.012f, 0.8f).Mesh(180, 0.014f));
        if (role == Role.Melee)
            demon.Add("Claws", Claws(demon, Palette.Hex(0x3B2D31)), crease: 70).Add("Shoulders", clothes.Pauldrons(Palette.Hex(0x4A3A40), Palette.Gold));
        else
            demon.Hold(role == Role.Archer ? Weapons.Bow() : Weapons.Staff());
        return demon.Finish(Attack(role), (pose, time, clip) =>
        {
            Wings.Beat(pose, time, clip, 6);
            Lash(pose, time, clip, 10);
        });
    }

    /// <summary>White and gold, great feathered wings and a ring of light.</summary>
    public static Model Angel(Role role)
    {
        var angel = new Biped(new() { Height = 1.1f, Shoulders = 1.12f, Limbs = 1.15f, Hands = 1.2f, Head = 1.05f }, new() { Stoop = -2, Straddle = 0.7f, Life = 0.8f, Swagger = 0.05f });
        var (body, rig, clothes) = (angel.Body, angel.Rig, angel.Clothes);
        Vector3 white = Palette.Hex(0xF3ECDD), sky = role == Role.Mage ? Palette.Hex(0x9C7BC0) : Palette.Hex(0x5C86B8);
        rig.AddWings("Chest", body.P(0.06f, 1.34f, -0.14f), 1.25f);
        angel.Skin(Palette.Hex(0xE8BE9C))
            .Add("Eyes", body.Eyes(Palette.Hex(0x9FE8FF), 0.95f), glow: 1)
            .Add("Hair", body.OnSkull(new Sculpt(0.02f).Ball(new(0, 0.14f, -0.02f), 0.128f, Palette.Hex(0xF0CC74), new(0.95f, 1, 1))
                .Rod(new(0, 0.1f, -0.08f), new(0, -0.08f, -0.1f), 0.085f, 0.05f, Palette.Hex(0xF0CC74)).Cut(new(0, 0.05f, 0.13f), new(0, 0.11f, 0.16f), 0.1f, 0.09f).Mesh(420, 0.012f)).On(rig["Head"]))
            .Add("Wings", Wings.Feathered(rig, 1.25f, white, Palette.Hex(0xFFF9EC)), crease: 30)
            .Add("Halo", Halo(body, rig), glow: 1.3f)
            .Add("Tunic", clothes.Shirt(white, role == Role.Mage ? 0.95f : 0.4f))
            .Add("Robe", clothes.Skirt(white, role == Role.Mage ? 0.14f : 0.42f, 0.26f, 16, trim: Palette.Gold), joints: Clothes.RobeJoints)
            .Add("Trousers", clothes.Trousers(white))
            .Add("Cuirass", clothes.Cuirass(role == Role.Mage ? sky : Palette.Gold, white))
            .Add("Belt", clothes.Belt(sky, Palette.Gold))
            .Add("Boots", clothes.Boots(Palette.Gold, white))
            .Add("Shoulders", clothes.Pauldrons(Palette.Gold, white));
        angel.Hold(role switch { Role.Archer => Weapons.Bow(), Role.Mage => Weapons.Staff(), _ => Weapons.Greatsword() }, scale: role == Role.Melee ? 0.9f : 1);
        return angel.Finish(Attack(role), (pose, time, clip) => Wings.Beat(pose, time, clip));
    }

    /// <summary>Boulders held together by the glow between them.</summary>
    public static Model Golem()
    {
        var golem = new Biped(new() { Height = 1.08f, Shoulders = 1.75f, Girth = 1.45f, Limbs = 1.9f, Hands = 2.1f, Head = 0.95f, Arms = 1.2f, Hips = 1.5f },
            new() { Stoop = 14, Straddle = 2.2f, Swagger = 0.12f, Life = 0.9f, WalkSeconds = 1.3f, RunSeconds = 0.86f }, behind: 0.2f);
        var (body, rig) = (golem.Body, golem.Rig);
        var dice = new Dice(5);
        Vector3 rock = Palette.Hex(0x8D8F96), glow = Palette.Hex(0x66D9E8);
        var stones = new Mesh();
        void Stone(string joint, Vector3 at, float x, float y, float z, float turn = 0)
        {
            var stone = Shapes.Ball(1, Palette.Mix(rock, Palette.Hex(0x6E6A78), dice.Between(0, 0.8f)))
                .Warp(p => new Vector3(Press(p.X), Press(p.Y), Press(p.Z)) + new Vector3(dice.Spread(0.001f)))
                .Scale(x, y, z).Turn(y: dice.Spread(25), x: dice.Spread(12), z: turn).Move(at).On(rig[joint]);
            stones.Add(stone);
        }
        static float Press(float v) => MathF.Sign(v) * MathF.Min(MathF.Abs(v), 0.62f) / 0.7f;
        Stone("Hips", body.P(0, 0.95f), 0.2f, 0.13f, 0.16f);
        Stone("Chest", body.P(0, 1.28f, 0.01f), 0.31f, 0.2f, 0.23f);
        Stone("Spine", body.P(0, 1.09f), 0.17f, 0.1f, 0.14f);
        Stone("Head", body.Skull(0, 0.05f, 0.06f), 0.13f, 0.12f, 0.13f);
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
        {
            Vector3 A(string joint) => rig.At(joint + side);
            Stone("UpperArm" + side, A("UpperArm") + new Vector3(0.02f * x, 0.03f, 0), 0.17f, 0.15f, 0.17f, 30 * x);
            Stone("UpperArm" + side, Vector3.Lerp(A("UpperArm"), A("LowerArm"), 0.7f), 0.1f, 0.13f, 0.1f, 45 * x);
            Stone("LowerArm" + side, Vector3.Lerp(A("LowerArm"), A("Hand"), 0.55f), 0.13f, 0.17f, 0.13f, 45 * x);
            Stone("Hand" + side, A("Hand") + new Vector3(0.07f * x, -0.07f, 0), 0.13f, 0.14f, 0.14f, 45 * x);
            Stone("UpperLeg" + side, Vector3.Lerp(A("UpperLeg"), A("LowerLeg"), 0.45f), 0.12f, 0.18f, 0.13f);
            Stone("LowerLeg" + side, Vector3.Lerp(A("LowerLeg"), A("Foot"), 0.4f), 0.13f, 0.19f, 0.14f);
            Stone("Foot" + side, A("Foot") + new Vector3(0, -0.02f, 0.05f), 0.13f, 0.08f, 0.19f);
        }
        var core = new Sculpt(0.03f);
        body.Arms(body.Legs(core.Rod(body.P(0, 0.95f), body.P(0, 1.3f), 0.11f, 0.14f, glow), glow, 1, -0.07f), glow, 1, -0.055f);
        var runes = new Mesh();
        foreach (var (x, y, turn) in new[] { (0f, 1.31f, 0f), (-0.06f, 1.26f, 30), (0.06f, 1.26f, -30) })
            runes.Add(Shapes.Box(0.028f, 0.11f, 0.03f, glow).Turn(z: turn).Move(body.P(x, y - 0.05f, 0.225f)).On(rig["Chest"]));
        return golem.Add("Stones", stones.Mottle(0.05f), crease: 18)
            .Add("Moss", new Sculpt(0.05f).Pair(body.P(0.3f, 1.47f, -0.02f), body.P(0.42f, 1.42f, 0), 0.075f, 0.05f, Palette.Moss, new(1, 0.5f, 1)).Mesh(160, 0.02f).Mottle(0.08f), crease: 20)
            .Add("Core", core.Mesh(500, 0.025f), glow: 0.7f)
            .Add("Eyes", new Mesh().Add(Shapes.Box(0.04f, 0.022f, 0.03f, glow).Move(body.Skull(0.05f, 0.06f, 0.18f)), Shapes.Box(0.04f, 0.022f, 0.03f, glow).Move(body.Skull(-0.05f, 0.06f, 0.18f))).On(rig["Head"]), glow: 1.3f)
            .Add("Runes", runes, glow: 1)
            .Finish();
    }

    /// <summary>An old tree that has had enough.</summary>
    public static Model Treant(Role role)
    {
        var treant = new Biped(new() { Height = 1.18f, Shoulders = 1.3f, Girth = 1.25f, Limbs = 1.35f, Hands = 1.9f, Head = 1, Arms = 1.32f, Hips = 1.2f },
            new() { Stoop = 9, Straddle = 1.8f, Swagger = 0.1f, Life = 1, WalkSeconds = 1.3f, RunSeconds = 0.9f }, behind: 0.2f);
        var (body, rig) = (treant.Body, treant.Rig);
        Vector3 bark = Palette.Hex(0x7A5A42), dark = Palette.Hex(0x5A4235), leaf = role == Role.Mage ? Plants.GoldLeaf : Plants.DeepLeaf;
        var trunk = new Sculpt(0.05f)
            .Rod(body.P(0, 0.88f), body.P(0, 1.25f), 0.15f, 0.19f, bark, new(1.15f, 1, 0.95f))
            .Rod(body.P(0, 1.25f), body.P(0, 1.62f, 0.03f), 0.2f, 0.135f, bark, new(1.1f, 1, 1))
            .Rod(body.P(0, 1.53f, 0.15f), body.P(0, 1.45f, 0.2f), 0.03f, 0.035f, bark)
            .Cut(body.P(0.065f, 1.565f, 0.19f), body.P(0.065f, 1.565f, 0.14f), 0.04f, 0.03f).Cut(body.P(-0.065f, 1.565f, 0.19f), body.P(-0.065f, 1.565f, 0.14f), 0.04f, 0.03f)
            .Cut(body.P(-0.06f, 1.36f, 0.23f), body.P(0.06f, 1.36f, 0.23f), 0.028f, 0.028f, new(1, 1.2f, 1));
        body.Arms(trunk, bark, 1, 0.002f);
        body.Legs(trunk, bark, 1, 0.004f, 0, 0.03f);
        var twigs = new Mesh();
        void Twig(string joint, Vector3 from, Vector3 way, float thick) =>
            twigs.Add(Shapes.Tube(5, dark, Vector3.UnitZ, new(from, thick), new(from + way * 0.55f + new Vector3(0, 0.015f, 0), thick * 0.7f), new(from + way, 0.003f)).On(rig[joint]));
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
        {
            Vector3 hand = rig.At("Hand" + side), foot = rig.At("Foot" + side);
            for (var i = 0; i < 4; i++)
                Twig("Hand" + side, hand, new((0.13f + 0.02f * i) * x, -0.2f + 0.025f * i, (i - 1.5f) * 0.085f), 0.03f);
            for (var i = 0; i < 5; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5 + 0.9f);
                Twig("Foot" + side, foot + new Vector3(0, -0.01f, 0), new(cos * 0.17f, -foot.Y + 0.02f, sin * 0.2f), 0.045f);
            }
            Twig("Clavicle" + side, body.P(0.17f * x, 1.42f, -0.05f), new(0.17f * x, 0.32f, -0.1f), 0.04f);
            Twig("Clavicle" + side, body.P(0.2f * x, 1.42f, 0), new(0.26f * x, 0.16f, 0.04f), 0.03f);
        }
        var crown = new Sculpt(0.05f).Ball(body.P(0, 1.83f, -0.03f), 0.2f, leaf, new(1.15f, 0.75f, 1))
            .Pair(body.P(0.2f, 1.74f, -0.06f), body.P(0.2f, 1.74f, -0.06f), 0.13f, 0, leaf).Ball(body.P(0.03f, 1.7f, -0.2f), 0.17f, leaf);
        var shoulders = new Sculpt(0.05f).Pair(body.P(0.36f, 1.57f, -0.05f), body.P(0.4f, 1.5f, 0.02f), 0.12f, 0.1f, leaf, new(1, 0.8f, 1));
        static Vector3 Sun(Vector3 at, Vector3 colour) => colour * float.Lerp(0.75f, 1.25f, Turns.Smooth(1.7f, 2.3f, at.Y));
        treant.Add("Bark", trunk.Mesh(2000, 0.02f).Mottle(0.06f), crease: 25)
            .Add("Twigs", twigs, crease: 40)
            .Add("Crown", crown.Mesh(420, 0.03f).Paint(Sun).Mottle(0.07f).On(rig["Head"]), crease: 25)
            .Add("Leaves", shoulders.Mesh(260, 0.03f).Paint(Sun).Mottle(0.07f).On(rig["Chest"]), crease: 25)
            .Add("Eyes", new Mesh().Add(Shapes.Ball(0.026f, Palette.Ember).Move(body.P(0.065f, 1.565f, 0.145f)), Shapes.Ball(0.026f, Palette.Ember).Move(body.P(-0.065f, 1.565f, 0.145f))).On(rig["Head"]), glow: 1.3f);
        return treant.Finish(Attack(role));
    }

    /// <summary>A tail of four joints that hang loosely behind each other.</summary>
    public static void AddTail(Rig rig, string parent, Vector3 from, float length, float drop = 0.55f)
    {
        for (var i = 1; i <= 4; i++)
        {
            var to = from + Vector3.Normalize(new(0, -drop * (1 - i * 0.22f), -1)) * length / 4;
            rig.Joint("Tail" + i, i == 1 ? parent : "Tail" + (i - 1), from, to, 0, spring: 15);
            from = to;
        }
    }

    public static Mesh Tail(Rig rig, Vector3 colour, float thick, Vector3? barb = null)
    {
        var form = new Sculpt(0.01f);
        for (var i = 1; i <= 4; i++)
            form.Rod(rig.At("Tail" + i), rig.Joints[rig["Tail" + i]].Tail, thick * (1.25f - i * 0.25f), thick * (1 - i * 0.225f), colour);
        var mesh = form.Mesh(260, 0.014f).Each(t =>
        {
            // Each piece of the tail follows the joint beside it.
            var middle = (t.A.At + t.B.At + t.C.At) / 3;
            return t with { Bone = Enumerable.Range(1, 4).Select(i => rig["Tail" + i]).MinBy(j => Vector3.Distance(middle, (rig.Joints[j].At + rig.Joints[j].Tail) / 2)) };
        });
        var end = rig.Joints[rig["Tail4"]].Tail;
        if (barb is { } dark)
            mesh.Add(Shapes.Slab([new(0, -0.02f), new(0.07f, 0.03f), new(0, 0.14f), new(-0.07f, 0.03f)], 0.03f, dark).Turn(x: -80).Move(end).On(rig["Tail4"]));
        return mesh;
    }

    /// <summary>Swings the tail from side to side.</summary>
    public static void Lash(Pose pose, float time, Clip clip, float strength)
    {
        if (clip.Name == "Death")
            return;
        for (var i = 1; i <= 4; i++)
            pose.Turn("Tail" + i, y: strength * MathF.Sin(time / clip.Seconds * MathF.Tau - i * 0.8f), x: -strength * 0.3f);
    }

    private static Mesh Bones(Biped undead)
    {
        var (rig, body) = (undead.Rig, undead.Body);
        var bone = Palette.Bone;
        var mesh = new Mesh();
        void Bone(string joint, Vector3 from, Vector3 to, float thick)
        {
            var way = Vector3.Normalize(to - from) * thick;
            mesh.Add(Shapes.Tube(6, bone, Vector3.UnitZ, new(from - way * 0.4f, thick * 0.9f), new(from + way, thick * 1.25f), new(from + way * 2.6f, thick * 0.66f), new(to - way * 2.6f, thick * 0.66f), new(to - way, thick * 1.2f), new(to + way * 0.4f, thick * 0.85f)).On(rig[joint]));
        }
        foreach (var side in (ReadOnlySpan<string>)["_L", "_R"])
        {
            Bone("UpperArm" + side, rig.At("UpperArm" + side), rig.At("LowerArm" + side), 0.03f);
            Bone("LowerArm" + side, rig.At("LowerArm" + side), rig.At("Hand" + side), 0.027f);
            Bone("UpperLeg" + side, rig.At("UpperLeg" + side), rig.At("LowerLeg" + side), 0.038f);
            Bone("LowerLeg" + side, rig.At("LowerLeg" + side), rig.At("Foot" + side), 0.034f);
            Bone("Clavicle" + side, rig.At("Clavicle" + side), rig.At("UpperArm" + side), 0.024f);
        }
        for (var i = 0; i < 7; i++)
            mesh.Add(Shapes.Lathe(6, bone, (0.03f, 0), (0.038f, 0.03f), (0.03f, 0.058f)).Move(body.P(0, 0.98f + i * 0.067f, -0.035f)).On(rig[i < 2 ? "Spine" : "Chest"]));
        for (var i = 0; i < 5; i++)
        {
            // A rib: a ring around the chest that leans forward.
            var rings = new Shapes.Ring[12];
            for (var k = 0; k < rings.Length; k++)
            {
                var (sin, cos) = MathF.SinCos((k / 11f - 0.5f) * 5.9f + MathF.PI / 2);
                var wide = 0.155f - 0.014f * MathF.Abs(i - 2.6f);
                rings[k] = new(body.P(cos * wide, 1.15f + i * 0.052f - 0.025f * sin, sin * wide * 0.74f), 0.0135f);
            }
            mesh.Add(Shapes.Tube(4, bone, Vector3.UnitY, rings).On(rig["Chest"]));
        }
        mesh.Add(new Sculpt(0.02f).Pair(body.P(0.04f, 0.93f), body.P(0.11f, 0.97f, -0.01f), 0.04f, 0.05f, bone, new(1, 1, 0.7f)).Rod(body.P(-0.06f, 0.9f, 0.03f), body.P(0.06f, 0.9f, 0.03f), 0.025f, 0.025f, bone).Mesh(260, 0.012f).On(rig["Hips"]));
        mesh.Add(body.Hands(new(0.004f), bone, -0.003f).Mesh(700, 0.007f), body.Feet(new(0.006f), bone, -0.008f).Mesh(260, 0.012f));
        mesh.Add(Shapes.Tube(6, bone, Vector3.UnitZ, new(body.P(0, 1.42f, -0.02f), 0.03f), new(body.P(0, 1.56f), 0.028f)).On(rig["Neck"]));
        return mesh;
    }

    /// <summary>The dark of a skull: eyes, nose and the gaps between the teeth.</summary>
    private static Mesh Hollows()
    {
        var mesh = new Mesh();
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
            mesh.Add(Shapes.Ball(0.032f, Palette.Ink).Scale(1, 1.05f, 0.55f).Move(0.044f * x, 0.113f, 0.088f), Shapes.Box(0.009f, 0.022f, 0.02f, Palette.Ink, 0.3f).Turn(z: 12 * x).Move(0.008f * x, 0.068f, 0.1f));
        for (var i = -2; i <= 2; i++)
            mesh.Add(Shapes.Box(0.005f, 0.03f, 0.02f, Palette.Ink).Move(i * 0.014f, 0.02f, 0.083f - 0.004f * MathF.Abs(i)));
        return mesh;
    }

    public static Mesh Hood(Flesh body, Vector3 colour) => body.OnSkull(new Sculpt(0.03f)
        .Ball(new(0, 0.13f, -0.02f), 0.142f, colour, new(0.98f, 1.05f, 1.05f))
        .Rod(new(0, 0.2f, -0.08f), new(0, 0.16f, -0.2f), 0.09f, 0.02f, colour)
        .Rod(new(0, 0.02f, -0.02f), new(0, -0.06f, -0.01f), 0.13f, 0.17f, colour, new(1, 0.8f, 0.9f))
        .Cut(new(0, 0.09f, 0.2f), new(0, 0.09f, 0.06f), 0.105f, 0.105f, new(0.85f, 1.15f, 1)).Mesh(420, 0.013f));

    public static Mesh Quiver(Biped archer)
    {
        var mesh = Shapes.Lathe(7, Palette.Leather, (0.05f, 0), (0.06f, 0.42f), (0.066f, 0.44f), (0.05f, 0.44f), (0.045f, 0.36f));
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.3f);
            mesh.Add(Shapes.Box(0.012f, 0.2f, 0.012f, Palette.Plank).Move(cos * 0.028f, 0.36f, sin * 0.028f), Shapes.Box(0.045f, 0.09f, 0.008f, i % 2 == 0 ? Palette.Red : Palette.Linen).Turn(y: i * 40).Move(cos * 0.028f, 0.47f, sin * 0.028f));
        }
        return mesh.Turn(z: -28).Move(archer.Body.P(-0.1f, 1.06f, -0.2f) * new Vector3(1, 1, archer.Stature.Girth)).On(archer.Rig["Chest"]);
    }

    private static Mesh Crown(Flesh body, Rig rig)
    {
        var mesh = Shapes.Lathe(10, Palette.Gold, (0.116f, 0.18f), (0.122f, 0.19f), (0.12f, 0.225f), (0.105f, 0.225f));
        for (var i = 0; i < 7; i++)
            mesh.Add(Shapes.Box(0.035f, 0.075f, 0.014f, Palette.Gold, 0.15f).Move(0, 0.215f, 0.114f).Turn(y: i * 360 / 7f));
        return body.OnSkull(mesh).On(rig["Head"]);
    }

    private static Mesh Halo(Flesh body, Rig rig)
    {
        var rings = new Shapes.Ring[17];
        for (var i = 0; i < rings.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 16);
            rings[i] = new(new(cos * 0.15f, sin * 0.15f, 0), 0.012f);
        }
        return body.OnSkull(Shapes.Tube(4, Palette.Hex(0xFFE08A), Vector3.UnitZ, rings).Turn(x: 72).Move(0, 0.34f, -0.04f)).On(rig["Head"]);
    }

    private static Mesh Claws(Biped beast, Vector3 colour)
    {
        var mesh = new Mesh();
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
            for (var i = 0; i < 4; i++)
            {
                var hand = beast.Rig.At("Hand" + side) + new Vector3(0.075f * x, -0.105f, 0.055f - 0.036f * i) * beast.Stature.Height;
                mesh.Add(Shapes.Tube(4, colour, Vector3.UnitZ, new(hand, 0.018f), new(hand + new Vector3(0.02f * x, -0.07f, 0.01f), 0.013f), new(hand + new Vector3(-0.02f * x, -0.14f, 0.02f), 0.001f)).On(beast.Rig["Hand" + side]));
            }
        return mesh;
    }
}
