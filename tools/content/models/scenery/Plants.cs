/*
 * Builds the meshes of low plants from a seed and a few colours. Each public method hands
 * Scenery.Plant a function that is called once to measure the plant and again for every level of
 * detail, so it makes its dice afresh each time and the levels resemble each other. Bush leaves
 * its shape to Foliage, while Grass and Flower share Blades. Sizes are only proportions, since the
 * finished model is scaled to a height of 1. Thin leaves are given triangles in both windings to
 * be seen from either side.
 */
using System.Numerics;

namespace Game.Content;

/// <summary>Bushes, grass and flowers.</summary>
internal static class Plants
{
    public static readonly Vector3 Leaf = Palette.Hex(0x64803B);
    public static readonly Vector3 DeepLeaf = Palette.Hex(0x48703D);
    public static readonly Vector3 GoldLeaf = Palette.Hex(0x7E783B);

    /// <param name="spots">Blossoms or berries.</param>
    public static Model Bush(int seed, Vector3 leaf, Vector3? spots = null) => Scenery.Plant(0.1f, level =>
    {
        var dice = new Dice(seed);
        var bush = new Foliage(seed, level);
        var turn = dice.Between(0, MathF.Tau);
        // Three low clumps a third of a turn apart, with one higher and brighter in the middle to
        // close the crown.
        for (var i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(turn + i * MathF.Tau / 3 + dice.Spread(0.4f));
            bush.Clump(new(cos * 0.4f, dice.Between(0.2f, 0.34f), sin * 0.4f), dice.Between(0.3f, 0.42f), leaf * 0.94f, 6, from: -0.1f, tuft: 0.6f, tips: 4);
        }
        bush.Clump(new(0, 0.5f, 0), 0.4f, leaf * 1.08f, 7, from: 0, tuft: 0.6f, tips: 4);
        // Spots are left out from level 2 on, where the clumps are plain shapes.
        if (spots is { } colour && level < 2)
            for (var i = 0; i < 9; i++)
            {
                // Steps of 2.4 radians, about 137 degrees, keep the spots from lining up as they
                // move outwards.
                var (sin, cos) = MathF.SinCos(turn + i * 2.4f);
                var far = 0.14f + 0.055f * i;
                var way = Vector3.Normalize(new(cos * far, 0.6f, sin * far));
                // The height follows a dome: the first spot, 0.14 out, sits at 0.98 and the last,
                // 0.58 out, at 0.68.
                bush.Tuft(new(cos * far, 1.0f - far * far * 0.95f, sin * far), way, 0.1f, colour, 3, 0.1f, Palette.Gold);
            }
        return bush.Mesh;
    });

    /// <summary>Long fronds that arch out of one heart.</summary>
    public static Model Fern(int seed, Vector3 leaf) => Scenery.Plant(0.1f, level =>
    {
        var dice = new Dice(seed);
        var mesh = new Mesh();
        // Fewer fronds are spread over the full circle again, so they point elsewhere than in the
        // finest level.
        var fronds = level == 0 ? 9 : level == 1 ? 7 : 5;
        for (var i = 0; i < fronds; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / fronds + dice.Spread(0.2f));
            Vector3 way = new(cos, 0, sin), side = new(-sin, 0, cos);
            float length = dice.Between(0.75f, 1.1f), high = dice.Between(0.62f, 0.95f);
            // Along and up are shares of this frond's length and height, but across is an absolute
            // width.
            Corner At(float along, float up, float across, float shade) => new(way * along * length + side * across + new Vector3(0, up * high, 0), leaf * shade);
            // Up to 0.8 at the middle and back to 0.5 at the tip makes the arch; shade runs from a
            // dark root to a bright tip.
            Corner root = At(0.04f, 0.1f, 0, 0.45f), left = At(0.5f, 0.8f, 0.17f, 0.9f), right = At(0.5f, 0.8f, -0.17f, 0.9f), tip = At(1.05f, 0.5f, 0, 1.35f);
            if (level == 0)
            {
                // Lies higher than both edges, which folds the frond along its middle like a roof.
                var spine = At(0.46f, 1, 0, 0.72f);
                mesh.Triangles.AddRange([new(root, left, spine), new(root, spine, right), new(spine, left, tip), new(spine, tip, right)]);
            }
            else
                mesh.Triangles.AddRange([new(root, left, right), new(left, tip, right)]);
            // The underside, wound the other way; it stays flat even where the top has a ridge.
            mesh.Triangles.AddRange([new(root, right, left), new(left, right, tip)]);
        }
        return mesh;
    });

    /// <summary>A tuft of bent blades.</summary>
    public static Model Grass(int seed, Vector3 foot, Vector3 tip) => Scenery.Plant(-2, level => Blades(level, new Dice(seed), 6, foot, tip, 0.09f, 0.62f));

    /// <summary>Some blossoms over a few blades.</summary>
    public static Model Flower(int seed, Vector3 petals, Vector3 heart) => Scenery.Plant(-2, level =>
    {
        var dice = new Dice(seed);
        // Flattened so that the blades end at about 0.62 at most, below the blossoms at 0.7 to 1.
        var mesh = Blades(level, dice, 5, Leaf * 0.55f, Leaf * 1.05f, 0.1f, 0.55f).Scale(1, 0.62f, 1);
        // Blossoms draw from dice of their own, so a change in how many numbers Blades draws does
        // not move them.
        dice = new Dice(seed + 50);
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 4 + dice.Spread(0.5f));
            var at = new Vector3(cos * 0.36f, dice.Between(0.7f, 1), sin * 0.36f);
            // The stem starts at 40 percent of the blossom's distance from the middle and so leans
            // outwards.
            var foot = at with { Y = 0 } * 0.4f;
            var sides = level == 0 ? 5 : 3;
            var size = dice.Between(0.15f, 0.21f);
            if (level == 0)
            {
                mesh.AddTriangle(foot + new Vector3(0.02f, 0, 0), at, foot - new Vector3(0.02f, 0, 0), Leaf * 0.8f);
                mesh.AddTriangle(foot - new Vector3(0.02f, 0, 0), at, foot + new Vector3(0.02f, 0, 0), Leaf * 0.8f);
            }
            Corner Rim(int k)
            {
                // Adding i turns each blossom by another radian, so that they do not look stamped.
                var (s, c) = MathF.SinCos(k * MathF.Tau / sides + i);
                // The rim is 0.05 above the heart, which makes a shallow cup.
                return new(at + new Vector3(c * size, 0.05f, s * size), petals * (k % 2 == 0 ? 1 : 0.92f));
            }
            // Corners are taken backwards round the rim, in the fan and in the single far triangle
            // alike, so both face up.
            if (level == 0)
                for (var side = 0; side < sides; side++)
                    mesh.Triangles.Add(new(new(at, heart), Rim((side + 1) % sides), Rim(side)));
            else
                mesh.Triangles.Add(new(Rim(2), Rim(1), Rim(0)));
        }
        return mesh;
    });

    /// <summary>Blades that arch outwards like a star, broad enough to be seen from above; both sides are drawn.</summary>
    private static Mesh Blades(int level, Dice dice, int count, Vector3 foot, Vector3 tip, float width, float spread)
    {
        var mesh = new Mesh();
        // Each blade draws its numbers whether or not it is used, so those that remain at a
        // coarser level keep their place.
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / count + dice.Spread(0.35f));
            Vector3 way = new(cos, 0, sin), side = new Vector3(-sin, 0, cos) * width;
            var far = spread * dice.Between(0.7f, 1.15f);
            var high = dice.Between(0.6f, 1);
            Corner left = new(way * 0.06f + side, foot), right = new(way * 0.06f - side, foot);
            var bend = new Corner(way * far * 0.45f + new Vector3(0, high * 0.8f, 0) + side * 0.75f, Vector3.Lerp(foot, tip, 0.6f));
            // Even blades droop to 0.72 of their height, below the bend at 0.8; odd ones rise to
            // the full height.
            var end = new Corner(way * far + new Vector3(0, high * (0.72f + 0.28f * (i % 2)), 0) + side * dice.Spread(1.5f), tip);
            // Only the finest level has the bend. Others use a straight blade and drop as many as
            // the level says: of 6 blades, level 3 keeps 3.
            if (level == 0)
                mesh.Triangles.AddRange([new(left, right, bend), new(right, left, bend), new(right, end, bend), new(end, right, bend)]);
            else if (i < count - level)
                mesh.Triangles.AddRange([new(left, right, end), new(right, left, end)]);
        }
        return mesh;
    }
}
