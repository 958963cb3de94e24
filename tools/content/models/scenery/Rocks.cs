using System.Numerics;

namespace Game.Content;

/// <summary>Stones with broad broken faces. Moss, snow and ash are laid on them where they stand.</summary>
internal static class Rocks
{
    /// <summary>A boulder, and smaller stones that came off it.</summary>
    public static Model Boulder(int seed, int stones, float tall = 1) => Scenery.Make(12, level =>
    {
        var dice = new Dice(seed);
        var mesh = Stone(dice.Next(), 1, tall, 2 - level);
        for (var i = 1; i < stones; i++)
        {
            var (sin, cos) = MathF.SinCos(seed + i * 2.3f);
            var size = dice.Between(0.25f, 0.5f);
            mesh.Add(Stone(dice.Next(), size, 1, 1 - level).Move(cos * (0.85f + size * 0.5f), 0, sin * (0.75f + size * 0.5f)));
        }
        return mesh;
    });

    /// <summary>Slabs that lean against each other: small on the ground, tall for their size.</summary>
    public static Model Shards(int seed, int count) => Scenery.Make(12, level =>
    {
        var dice = new Dice(seed);
        var mesh = new Mesh();
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(seed + i * 2.4f);
            var size = i == 0 ? 1 : dice.Between(0.4f, 0.75f);
            var far = i == 0 ? 0 : dice.Between(0.5f, 0.8f);
            mesh.Add(Stone(dice.Next(), 0.62f * size, 2, 1 - level).Turn(x: sin * 16 * far, z: -cos * 16 * far).Move(cos * far, 0, sin * far));
        }
        return mesh;
    });

    private static Mesh Stone(int seed, float size, float tall, int detail)
    {
        var dice = new Dice(seed);
        // A ball cut by planes: the corners beyond a plane are pressed onto it.
        var cuts = new (Vector3 Normal, float Far)[10];
        for (var i = 0; i < cuts.Length; i++)
            cuts[i] = (Vector3.Normalize(new(dice.Spread(1), dice.Between(-0.3f, 1), dice.Spread(1))), dice.Between(0.58f, 0.85f));
        var grey = Palette.Mix(Palette.Stone, Palette.DarkStone, dice.Between(0.1f, 0.9f));
        return Shapes.Ball(1, grey, Math.Max(0, detail))
            .Warp(at =>
            {
                foreach (var (normal, far) in cuts)
                    at -= normal * MathF.Max(0, Vector3.Dot(at, normal) - far);
                return new Vector3(at.X, MathF.Max(at.Y * tall, -0.25f), at.Z * 0.85f) * size;
            })
            .Move(0, 0.2f * size, 0)
            // Edges are worn and pale, and the foot is damp.
            .Paint((at, colour) => colour * Vector3.Lerp(new(0.66f, 0.65f, 0.7f), new(1.12f, 1.09f, 1.03f), Turns.Smooth(0, 0.8f * size * tall, at.Y))
                * float.Lerp(0.92f, 1.1f, Turns.Smooth(0.62f, 0.95f, ((at - new Vector3(0, 0.2f * size, 0)) / size).Length())));
    }
}
