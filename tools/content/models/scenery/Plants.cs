using System.Numerics;
using static Game.Content.Shapes;

namespace Game.Content;

/// <summary>Trees, bushes and grass. Thirty thousand of them are drawn at once: every triangle counts.</summary>
internal static class Plants
{
    private static readonly Vector3 Bark = Palette.Hex(0x7A5238);
    private static readonly Vector3 PaleBark = Palette.Hex(0xD8CDB8);
    private static readonly Vector3 DeadWood = Palette.Hex(0x7B6C60);

    public static readonly Vector3 Leaf = Palette.Hex(0x5B7D37);
    public static readonly Vector3 DeepLeaf = Palette.Hex(0x46713A);
    public static readonly Vector3 GoldLeaf = Palette.Hex(0x7F8038);
    public static readonly Vector3 Needle = Palette.Hex(0x37684C);
    public static readonly Vector3 MarshLeaf = Palette.Hex(0x5A6637);

    /// <summary>A round crown of a few clouds of leaves on a bent trunk.</summary>
    public static Model Tree(Vector3 leaf, int seed, float slender = 1, bool birch = false)
    {
        var dice = new Dice(seed);
        var lean = new Vector3(dice.Spread(0.25f), 0, dice.Spread(0.25f));
        Vector3 fork = new Vector3(0, 1.5f, 0) + lean, middle = new Vector3(0, 2.7f, 0) + lean * 1.5f;
        var trunk = Tube(5, birch ? PaleBark : Bark, Vector3.UnitZ, new(new(0, 0, 0), 0.26f * slender), new(new(lean.X * 0.3f, 0.35f, lean.Z * 0.3f), 0.16f * slender), new(fork, 0.12f * slender), new(middle, 0.06f));
        var crown = new Sculpt(0.12f).Ball(middle + new Vector3(0, 0.2f, 0), 0.9f * slender, leaf, new(1, 0.8f, 1));
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5 + dice.Spread(0.4f));
            var at = fork + new Vector3(cos * 0.95f * slender, dice.Between(0.5f, 1.25f), sin * 0.95f * slender);
            crown.Ball(at, dice.Between(0.5f, 0.72f) * slender, leaf, new(1, 0.78f, 1));
        }
        crown.Ball(middle + new Vector3(dice.Spread(0.35f), 0.95f, dice.Spread(0.35f)), 0.66f * slender, leaf, new(1, 0.85f, 1));
        return Plant(trunk, Leafy(Sunlit(crown.Mesh(120, 0.12f), 1.6f, 4, seed), 0.38f, 0.2f, seed), 0.62f);
    }

    /// <summary>Tiers of hanging branches, each with a jagged rim.</summary>
    public static Model Pine(int seed, int tiers, float width, float snow = 0)
    {
        var dice = new Dice(seed);
        const int sides = 8;
        var trunk = Tube(5, Bark, Vector3.UnitZ, new(new(0, 0, 0), 0.2f), new(new(0, 1.2f, 0), 0.12f));
        var needles = new Mesh();
        for (var tier = 0; tier < tiers; tier++)
        {
            float t = tier / (float)tiers, foot = 0.75f + t * 3.3f, top = foot + 1.5f - 0.35f * t, radius = width * (1.15f - 0.88f * t);
            var middle = new Vector3(dice.Spread(0.07f), top, dice.Spread(0.07f));
            var turn = dice.Between(0, MathF.Tau);
            Vector3 Rim(int side)
            {
                var (sin, cos) = MathF.SinCos(turn + side * MathF.Tau / sides);
                var far = side % 2 == 0 ? 1 : 0.72f;
                return new(cos * radius * far, foot + (side % 2 == 0 ? -0.12f : 0.1f), sin * radius * far);
            }
            var dark = Needle * (0.62f + 0.2f * t);
            var light = Palette.Mix(Needle * (1.05f + 0.25f * t), new(0.93f, 0.96f, 1), snow);
            for (var side = 0; side < sides; side++)
            {
                Vector3 a = Rim(side), b = Rim((side + 1) % sides);
                needles.Triangles.Add(new(new(middle, light), new(b, dark), new(a, dark)));
                if (tier == 0)
                    needles.AddTriangle(a, b, new(0, foot + 0.35f, 0), dark * 0.7f);
            }
        }
        return Plant(trunk, needles, 0.3f);
    }

    /// <summary>Bare branches that fork twice.</summary>
    public static Model DeadTree(int seed)
    {
        var dice = new Dice(seed);
        var wood = new Mesh();
        Grow(Vector3.Zero, new(dice.Spread(0.1f), 1, dice.Spread(0.1f)), 1.5f, 0.22f, 2);
        return Scenery(wood.Paint((at, colour) => colour * float.Lerp(0.75f, 1.15f, Turns.Smooth(0, 3, at.Y))));

        void Grow(Vector3 from, Vector3 way, float length, float radius, int forks)
        {
            way = Vector3.Normalize(way);
            var bend = new Vector3(dice.Spread(0.16f), 0, dice.Spread(0.16f)) * length;
            Vector3 middle = from + way * length * 0.5f + bend, end = from + way * length;
            wood.Add(Tube(forks == 2 ? 5 : 3, DeadWood, Vector3.UnitZ, new(from, radius), new(middle, radius * 0.72f), new(end, forks == 0 ? 0.012f : radius * 0.5f)));
            if (forks == 0)
                return;
            var turn = dice.Between(0, MathF.Tau);
            for (var i = 0; i < 3; i++)
            {
                var (sin, cos) = MathF.SinCos(turn + i * MathF.Tau / 3 + dice.Spread(0.4f));
                Grow(i == 0 ? middle : end, way * 0.8f + new Vector3(cos, dice.Between(0, 0.4f), sin) * 0.85f, length * dice.Between(0.55f, 0.75f), radius * 0.5f, forks - 1);
            }
        }
    }

    /// <summary>A marsh tree: a trunk that winds upward under a flat, ragged crown.</summary>
    public static Model TwistedTree(int seed)
    {
        var dice = new Dice(seed);
        var points = new Ring[6];
        for (var i = 0; i < points.Length; i++)
        {
            var t = i / 5f;
            var (sin, cos) = MathF.SinCos(t * 5 + seed);
            points[i] = new(new(cos * 0.42f * t * (1.3f - t), t * 2.7f, sin * 0.42f * t * (1.3f - t)), float.Lerp(0.3f, 0.09f, MathF.Sqrt(t)));
        }
        var wood = Tube(5, Palette.Hex(0x5E4C40), Vector3.UnitZ, points);
        var crown = new Sculpt(0.2f);
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.7f + seed);
            var to = points[5].At + new Vector3(cos * dice.Between(0.7f, 1.15f), dice.Between(-0.1f, 0.55f), sin * dice.Between(0.7f, 1.15f));
            wood.Add(Tube(3, Palette.Hex(0x5E4C40), Vector3.UnitZ, new(points[3 + i % 2].At, 0.1f), new(to, 0.03f)));
            crown.Ball(to + new Vector3(0, 0.1f, 0), dice.Between(0.5f, 0.75f), MarshLeaf, new(1.1f, 0.5f, 1.1f));
        }
        crown.Ball(points[5].At + new Vector3(0, 0.4f, 0), 0.7f, MarshLeaf, new(1.1f, 0.6f, 1.1f));
        return Plant(wood, Leafy(Sunlit(crown.Mesh(90, 0.12f), 2.2f, 3.6f, seed), 0.35f, 0.17f, seed), 0.7f);
    }

    public static Model Bush(int seed, Vector3 leaf, Vector3? berries = null)
    {
        var dice = new Dice(seed);
        var form = new Sculpt(0.05f).Ball(new(0, 0.42f, 0), 0.4f, leaf);
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 4 + dice.Spread(0.5f));
            form.Ball(new(cos * 0.42f, dice.Between(0.2f, 0.42f), sin * 0.42f), dice.Between(0.24f, 0.34f), leaf);
        }
        var mesh = Leafy(Sunlit(form.Mesh(72, 0.06f), 0, 0.9f, seed), 0.5f, 0.13f, seed);
        if (berries is { } colour)
            for (var i = 0; i < 6; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                mesh.Add(Lathe(3, colour, (0.07f, 0), (0.02f, 0.1f)).Move(cos * 0.42f, 0.42f + 0.16f * (i % 2), sin * 0.42f));
            }
        return Plant(new(), mesh, 0.1f);
    }

    /// <summary>A tuft of bent blades, seen from both sides; 10 triangles.</summary>
    public static Model Grass(int seed, Vector3 foot, Vector3 tip)
    {
        var mesh = Blades(new Dice(seed), 5, foot, tip, 0.1f, 0.32f);
        return Plant(new(), mesh, -2);
    }

    /// <summary>Three blossoms over a few blades.</summary>
    public static Model Flower(int seed, Vector3 petals, Vector3 heart)
    {
        var dice = new Dice(seed);
        var mesh = Blades(dice, 3, Leaf * 0.6f, Leaf, 0.08f, 0.28f).Scale(1, 0.7f, 1);
        for (var i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 3 + dice.Spread(0.5f));
            var at = new Vector3(cos * 0.26f, dice.Between(0.75f, 1), sin * 0.26f);
            var foot = at with { Y = 0 } * 0.4f;
            mesh.AddTriangle(foot + new Vector3(0.02f, 0, 0), at, foot - new Vector3(0.02f, 0, 0), Leaf * 0.8f);
            mesh.AddTriangle(foot - new Vector3(0.02f, 0, 0), at, foot + new Vector3(0.02f, 0, 0), Leaf * 0.8f);
            const int sides = 5;
            for (var side = 0; side < sides; side++)
            {
                Vector3 Rim(int k)
                {
                    var (s, c) = MathF.SinCos(k * MathF.Tau / sides);
                    return at + new Vector3(c * 0.17f, 0.05f, s * 0.17f);
                }
                mesh.Triangles.Add(new(new(at, heart), new(Rim(side + 1), petals), new(Rim(side), petals)));
            }
        }
        return Plant(new(), mesh, -2);
    }

    private static Mesh Blades(Dice dice, int count, Vector3 foot, Vector3 tip, float width, float spread)
    {
        var mesh = new Mesh();
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / count + dice.Spread(0.4f));
            Vector3 at = new Vector3(cos, 0, sin) * spread * 0.55f, side = new Vector3(-sin, 0, cos) * width;
            var end = at + new Vector3(cos * spread, dice.Between(0.7f, 1), sin * spread) + side * dice.Spread(2);
            mesh.Triangles.Add(new(new(at - side, foot), new(end, tip), new(at + side, foot)));
            mesh.Triangles.Add(new(new(at + side, foot), new(end, tip), new(at - side, foot)));
        }
        return mesh;
    }

    /// <summary>Leaves grow lighter and yellower toward the sun.</summary>
    private static Mesh Sunlit(Mesh leaves, float from, float to, int seed) => leaves
        .Paint((at, colour) => colour * Vector3.Lerp(new(0.6f, 0.66f, 0.72f), new(1.16f, 1.1f, 0.92f), Turns.Smooth(from, to, at.Y)))
        .Mottle(0.05f, seed);

    /// <summary>Pulls tips out of some faces, so that the outline looks like leaves and not like clay.</summary>
    private static Mesh Leafy(Mesh mesh, float share, float reach, int seed)
    {
        var dice = new Dice(seed + 100);
        var result = new Mesh();
        foreach (var t in mesh.Triangles)
        {
            if (dice.Between(0, 1) > share)
            {
                result.Triangles.Add(t);
                continue;
            }
            var way = Vector3.Normalize(Vector3.Normalize(t.Normal) + new Vector3(dice.Spread(0.5f), dice.Between(-0.6f, 0.3f), dice.Spread(0.5f)));
            var tip = new Corner((t.A.At + t.B.At + t.C.At) / 3 + way * reach * dice.Between(0.7f, 1.2f), (t.A.Colour + t.B.Colour + t.C.Colour) / 3 * 1.16f);
            result.Triangles.AddRange([new(t.A, t.B, tip), new(t.B, t.C, tip), new(t.C, t.A, tip)]);
        }
        return result;
    }

    /// <param name="heart">Where the middle of the leaves is, as a share of the height; light falls on them as on a ball around it.</param>
    private static Model Plant(Mesh wood, Mesh leaves, float heart)
    {
        var model = Scenery(wood.Add(leaves));
        model.Parts[0] = model.Parts[0] with
        {
            NormalAt = at => at.Y < heart * 0.6f ? new(at.X, 0.001f, at.Z) : at - new Vector3(0, heart - 0.08f, 0),
        };
        return model;
    }

    public static Model Scenery(Mesh mesh, float crease = 35)
    {
        var (min, max) = mesh.Bounds();
        var middle = (min + max) / 2;
        mesh.Move(-middle.X, -min.Y, -middle.Z).Scale(1 / (max.Y - min.Y));
        return new Model { ShadeReach = 0.3f }.Add("Prop", "Props/PropPlaceholder", mesh, crease: crease);
    }
}
