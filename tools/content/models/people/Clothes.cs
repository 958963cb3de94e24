using System.Numerics;

namespace Game.Content;

/// <summary>Garments and pieces of armour for bodies on two legs.</summary>
internal sealed class Clothes(Stature stature, Rig rig, Flesh body)
{
    private readonly float h = stature.Height;

    public static readonly string[] SkirtJoints = ["Hips", "UpperLeg_L", "UpperLeg_R"];

    /// <summary>A long robe also follows the shins.</summary>
    public static readonly string[] RobeJoints = [.. SkirtJoints, "LowerLeg_L", "LowerLeg_R"];

    /// <summary>A shirt or coat down to the hips, with sleeves until a share of the arm.</summary>
    public Mesh Shirt(Vector3 colour, float sleeves = 0.45f, float grow = 0.016f, int triangles = 460)
    {
        var form = body.Trunk(new(0.05f), colour, grow);
        if (sleeves > 0)
            body.Arms(form, colour, sleeves, grow + 0.004f);
        return form.Mesh(triangles, 0.016f);
    }

    /// <summary>A skirt from the waist to a height above the ground.</summary>
    public Mesh Skirt(Vector3 colour, float hem, float width = 0.24f, int sides = 14, float waist = 1.07f, Vector3? trim = null)
    {
        var mesh = new Mesh();
        var rows = hem < 0.5f ? 8 : 5;
        var (slim, wide) = (0.128f * stature.Girth, (0.095f * stature.Hips + 0.093f * stature.Limbs + 0.03f) / 1.14f);
        Vector3 Point(int row, int side, float inner)
        {
            var t = row / (float)rows;
            var angle = (side + 0.5f) * MathF.Tau / sides;
            var fold = 1 + 0.055f * t * (side % 2 == 0 ? 1 : -1);
            // Out over the hips at once, then on to the hem.
            var y = float.Lerp(waist, hem, t);
            var radius = y > 0.94f ? float.Lerp(wide, slim, (y - 0.94f) / (waist - 0.94f)) : float.Lerp(wide, MathF.Max(width, wide), (0.94f - y) / (0.94f - hem));
            radius = (radius * fold - inner) * h;
            return new(MathF.Cos(angle) * radius * 1.14f, y * h, MathF.Sin(angle) * radius * 0.86f);
        }
        for (var row = 0; row < rows; row++)
            for (var side = 0; side < sides; side++)
            {
                var dye = row == rows - 1 ? trim ?? colour : colour;
                mesh.AddQuad(Point(row, side, 0), Point(row, side + 1, 0), Point(row + 1, side + 1, 0), Point(row + 1, side, 0), dye);
            }
        // A dark floor a little above the hem: nobody looks through a skirt that lies on the ground.
        for (var side = 0; side < sides; side++)
            mesh.AddTriangle(new(0, float.Lerp(hem, waist, 0.13f) * h, 0), Point(rows, side, 0.004f), Point(rows, side + 1, 0.004f), colour * 0.45f);
        return mesh;
    }

    /// <summary>A strip around the trunk with a buckle in front.</summary>
    public Mesh Belt(Vector3 colour, Vector3 buckle, float at = 1.05f, float grow = 0.022f)
    {
        var radius = (0.112f * stature.Girth + grow) * h;
        return Shapes.Lathe(12, colour, (radius, -0.026f * h), (radius * 1.06f, -0.02f * h), (radius * 1.06f, 0.02f * h), (radius, 0.026f * h))
            .Scale(1.17f, 1, 0.95f)
            .Add(Shapes.Box(0.06f, 0.05f, 0.02f, buckle).Move(0, -0.025f, radius * 1.02f))
            .Move(0, at * h, 0)
            .On(rig["Spine"]);
    }

    public Mesh Trousers(Vector3 colour, float until = 0.78f, float grow = 0.012f)
    {
        var form = new Sculpt(0.03f).Ball(body.P(0, 0.945f), 0.118f * stature.Girth * h + grow, colour, new(1.2f * stature.Hips, 0.9f, 0.95f));
        return body.Legs(form, colour, until, grow).Mesh(340, 0.016f);
    }

    /// <summary>Boots up to a share of the leg, with a turned-down cuff.</summary>
    public Mesh Boots(Vector3 colour, Vector3 cuff, float from = 0.66f, float grow = 0.018f) =>
        body.Feet(body.Legs(new(0.025f), colour, 1, grow, from), colour, grow * 0.8f).Mesh(320, 0.014f)
            .Add(body.Legs(new(0.01f), cuff, from + 0.07f, grow + 0.012f, from).Mesh(100, 0.014f));

    public Mesh Gloves(Vector3 colour, Vector3 cuff, float from = 0.78f) =>
        body.Hands(body.Arms(new(0.012f), colour, 1, 0.012f, from), colour, 0.005f).Mesh(360, 0.009f)
            .Add(body.Arms(new(0.01f), cuff, from + 0.06f, 0.022f, from).Mesh(90, 0.012f));

    /// <summary>Plates over the shoulders, turned up at the rim.</summary>
    public Mesh Pauldrons(Vector3 colour, Vector3 rim, float size = 1)
    {
        var mesh = new Mesh();
        foreach (var (side, x) in new[] { ("_L", 1f), ("_R", -1f) })
        {
            var r = (0.064f * stature.Limbs + 0.042f) * size * h;
            var plate = new Mesh()
                .Add(Shapes.Lathe(9, colour, (r * 1.08f, -0.35f * r), (r, 0.1f * r), (r * 0.78f, 0.5f * r), (r * 0.4f, 0.76f * r), (0.01f, 0.85f * r)))
                .Add(Shapes.Lathe(9, rim, (r * 1.04f, -0.52f * r), (r * 1.2f, -0.42f * r), (r * 1.17f, -0.22f * r), (r, -0.1f * r)));
            mesh.Add(plate.Turn(z: -34 * x).Move(rig.At("UpperArm" + side) + new Vector3(0.015f * x, 0.012f, 0) * h).On(rig["UpperArm" + side]));
        }
        return mesh;
    }

    /// <summary>A stiff sleeveless vest over the shirt, closed with a row of studs.</summary>
    public Mesh Cuirass(Vector3 colour, Vector3 studs)
    {
        var form = new Sculpt(0.05f);
        var grow = 0.03f;
        float g = stature.Girth * h, s = stature.Shoulders;
        form.Rod(body.P(0, 1.08f), body.P(0, 1.14f), 0.1f * g + grow, 0.112f * g + grow, colour, new(1.12f, 1, 0.88f))
            .Rod(body.P(0, 1.22f, 0.005f), body.P(0, 1.28f), 0.135f * g + grow, 0.13f * g + grow, colour, new(1.13f * s, 1, 0.88f))
            .Pair(body.P(0.085f, 1.4f, -0.01f), body.P(0.09f, 1.4f, -0.01f), 0.05f * g + grow, 0.05f * g + grow, colour);
        if (stature.Bust > 0)
            form.Pair(body.P(0.06f, 1.26f, 0.09f), body.P(0.06f, 1.26f, 0.09f), 0.062f * stature.Bust * h + grow, 0, colour);
        form.Cut(body.P(0, 1.47f, 0.07f), body.P(0, 1.5f), 0.075f, 0.08f);
        var mesh = form.Mesh(320, 0.016f);
        var solid = new RayMesh(mesh);
        for (var i = 0; i < 4; i++)
        {
            var from = body.P(0, 1.1f + i * 0.08f, 0.6f);
            var at = from - new Vector3(0, 0, solid.Hit(from, -Vector3.UnitZ, 1));
            mesh.Add(Shapes.Ball(0.015f * h, studs, 0).Move(at).On(rig[i < 1 ? "Spine" : "Chest"]));
        }
        return mesh;
    }

    /// <summary>A short cape over the shoulders with a trimmed edge and a high collar.</summary>
    public Mesh Mantle(Vector3 colour, Vector3 trim)
    {
        var form = body.Arms(body.Trunk(new(0.07f), colour, 0.032f, 1.03f), colour, 0.3f, 0.034f);
        var hem = body.P(0, 1.235f).Y;
        // All below the hem is taken away by a ball as large as a hill.
        form.Cut(new(0, hem - 20, 0), new(0, hem - 20, 0), 20, 20);
        return form.Mesh(320, 0.016f)
            .Dip(hem + 0.032f * h, trim)
            .Add(Shapes.Lathe(10, trim, (0.09f * h, 1.43f * h), (0.088f * h, 1.5f * h), (0.07f * h, 1.505f * h), (0.068f * h, 1.45f * h)).On(rig["Neck"]));
    }

    /// <summary>A cloak from the shoulders; it trails on the joint "Cloak".</summary>
    public Mesh Cloak(Vector3 colour, Vector3 inside, float hem = 0.35f, float width = 0.3f, Vector3? trim = null)
    {
        const int columns = 6, rows = 6;
        var mesh = new Mesh();
        Vector3 Point(int row, int column)
        {
            float t = row / (float)rows, u = column * 2f / columns - 1;
            var half = float.Lerp(0.19f * stature.Shoulders, width, t);
            var fold = (column % 2 == 0 ? 1 : -1) * 0.018f * t;
            return body.P(u * half, float.Lerp(1.45f - 0.03f * u * u, hem, t), -0.118f - 0.12f * t - 0.035f * MathF.Sin(t * MathF.PI) + 0.09f * u * u * (1 - 0.3f * t) + fold);
        }
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
            {
                Vector3 a = Point(row, column), b = Point(row, column + 1), c = Point(row + 1, column + 1), d = Point(row + 1, column);
                mesh.AddQuad(d, c, b, a, inside);
                var back = new Vector3(0, 0, -0.008f);
                mesh.AddQuad(a + back, b + back, c + back, d + back, row == rows - 1 ? trim ?? colour : colour);
            }
        return mesh;
    }

    /// <summary>A farmer's hat with a wide brim.</summary>
    public Mesh StrawHat(Vector3 colour, Vector3 band) => body.OnSkull(new Mesh()
        .Add(Shapes.Lathe(12, colour, (0.1f, 0.178f), (0.255f, 0.165f), (0.262f, 0.175f), (0.128f, 0.2f), (0.12f, 0.27f), (0.085f, 0.3f), (0.005f, 0.305f)),
            Shapes.Lathe(12, band, (0.126f, 0.196f), (0.134f, 0.2f), (0.13f, 0.232f), (0.12f, 0.236f)))
        .Turn(x: -7)).On(rig["Head"]);

    /// <summary>A soft flat cap with a feather.</summary>
    public Mesh Cap(Vector3 colour, Vector3 feather) => body.OnSkull(new Sculpt(0.02f)
            .Ball(new(0.012f, 0.235f, -0.01f), 0.158f, colour, new(1.02f, 0.36f, 1)).Rod(new(0, 0.2f, 0), new(0, 0.185f, 0), 0.128f, 0.126f, colour, new(0.98f, 0.5f, 1.04f)).Mesh(150, 0.013f)
            .Add(Shapes.Slab([new(-0.012f, 0), new(0.012f, 0), new(0.03f, 0.12f), new(0, 0.2f), new(-0.03f, 0.12f)], 0.01f, feather).Turn(x: -58, y: 20).Move(0.11f, 0.235f, 0.05f)))
        .On(rig["Head"]);

    /// <summary>A cloth bound over the hair.</summary>
    public Mesh Headscarf(Vector3 colour) => body.OnSkull(new Sculpt(0.02f)
        .Ball(new(0, 0.148f, -0.016f), 0.163f, colour, new(0.93f, 0.98f, 1)).Rod(new(0, 0.06f, -0.13f), new(0, -0.03f, -0.15f), 0.045f, 0.02f, colour, new(1.5f, 1, 0.7f))
        .Cut(new(0, 0.06f, 0.13f), new(0, 0.1f, 0.16f), 0.112f, 0.1f, new(1, 1.15f, 1)).Cut(new(-0.2f, 0.02f, 0.06f), new(0.2f, 0.02f, 0.06f), 0.07f, 0.07f).Mesh(220, 0.012f)).On(rig["Head"]);
}
