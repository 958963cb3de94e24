using System.Numerics;

namespace Game.Content;

internal static class Rocks
{
    /// <summary>A boulder with broken faces, and smaller stones that came off it.</summary>
    public static Model Rock(int seed, int stones, float tall = 1)
    {
        var dice = new Dice(seed);
        var mesh = Stone(dice, 1, tall);
        for (var i = 1; i < stones; i++)
        {
            var (sin, cos) = MathF.SinCos(seed + i * 2.3f);
            mesh.Add(Stone(dice, dice.Between(0.28f, 0.5f), 1, 0).Move(cos * 1.05f, 0, sin * 0.95f));
        }
        return Plants.Scenery(mesh, crease: 12);
    }

    private static Mesh Stone(Dice dice, float size, float tall, int detail = 1)
    {
        // A ball cut by planes: the corners beyond a plane are pressed onto it.
        var cuts = new (Vector3 Normal, float Far)[9];
        for (var i = 0; i < cuts.Length; i++)
            cuts[i] = (Vector3.Normalize(new(dice.Spread(1), dice.Between(-0.3f, 1), dice.Spread(1))), dice.Between(0.62f, 0.85f));
        var grey = Palette.Mix(Palette.Stone, Palette.DarkStone, dice.Between(0.2f, 0.9f));
        return Shapes.Ball(1, grey, detail)
            .Warp(at =>
            {
                foreach (var (normal, far) in cuts)
                    at -= normal * MathF.Max(0, Vector3.Dot(at, normal) - far);
                return new Vector3(at.X, MathF.Max(at.Y * tall, -0.25f), at.Z * 0.85f) * size;
            })
            .Move(0, 0.2f * size, 0)
            .Paint((at, colour) => colour * Vector3.Lerp(new(0.74f, 0.72f, 0.74f), new(1.14f, 1.1f, 1.02f), Turns.Smooth(0, 0.9f * size, at.Y)))
            .Mottle(0.06f, 3);
    }
}
