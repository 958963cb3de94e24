/*
 * Paints six ridges from back to front, so each covers the foot of those behind it. Paint takes a
 * Ridge, draws any building that stands on it, and fills the path from Outline with a gradient;
 * Outline asks Ridge.At for the crest and AddTree for the woods. Across, the picture runs from 0
 * to 1; heights are parts of its height and are multiplied by the ratio to reach the same unit.
 * All shape comes from seeded noise, so it repeats.
 */
using SkiaSharp;

namespace Game.Content;

/// <summary>Hills behind hills, each paler the farther away it is, with woods, a citadel and a watchtower on them.</summary>
internal static class Ridges
{
    // Top of the ridge, height of its waves, their number, roughness, colours at its crest and in the mist at its foot.
    private static readonly Ridge[] All =
    [
        new(0.600f, 0.230f, 3.3f, 0.56f, new(136, 80, 92), new(240, 156, 108), 31, Trees: 0),
        new(0.640f, 0.165f, 4.1f, 0.52f, new(98, 62, 84), new(208, 126, 100), 42, Trees: 0),
        new(0.680f, 0.105f, 4.6f, 0.50f, new(66, 48, 74), new(158, 94, 92), 13, Trees: 0.0030f),
        new(0.740f, 0.085f, 3.3f, 0.46f, new(40, 35, 60), new(104, 68, 82), 14, Trees: 0.0056f),
        new(0.820f, 0.080f, 2.7f, 0.42f, new(22, 22, 41), new(54, 42, 62), 15, Trees: 0.0110f),
        new(0.935f, 0.090f, 2.1f, 0.40f, new(8, 10, 20), new(12, 13, 25), 16, Trees: 0.0250f),
    ];

    /// <summary>
    /// Top and Height are parts of the picture's height, with y growing downwards, while Trees is a
    /// tree's size as part of the width.
    /// </summary>
    private readonly record struct Ridge(
        float Top, float Height, float Waves, float Roughness, SKColor Crest, SKColor Mist, int Seed, float Trees)
    {
        /// <summary>The crest's height at a place; the near hills dip in the middle, where the login stands.</summary>
        public float At(float x)
        {
            var (sum, weight, scale, total) = (0f, 1f, Waves, 0f);
            for (var octave = 0; octave < 7; octave++)
            {
                // Folding the noise gives 1 where it crosses 0.5 and 0 at both its ends, which
                // makes sharp crests instead of round hills.
                var wave = 1 - Math.Abs(2 * Noise.At(x * scale, Seed * 3.7f, Seed + octave) - 1);
                sum += wave * weight;
                total += weight;
                (scale, weight) = (scale * 2.07f, weight * Roughness);
            }
            var side = Math.Abs(x - 0.5f) * 2;
            // A full wave lifts the crest by 0.45 of Height and none sinks it by 0.55; the edges
            // rise 0.7 more. With Top 0.6 and Height 0.23, a full wave in the middle stands at
            // 0.4965.
            return Top + Height * (0.55f - sum / total) - Height * 0.7f * side * side;
        }
    }

    public static void Paint(SKCanvas canvas, float ratio)
    {
        for (var i = 0; i < All.Length; i++)
        {
            var ridge = All[i];
            // Their feet stand behind the crest.
            if (i == 2)
                Silhouettes.Citadel(canvas, 0.205f, ridge.At(0.205f) * ratio, ridge.Crest);
            if (i == 3)
                Silhouettes.Watchtower(canvas, 0.865f, ridge.At(0.865f) * ratio, ridge.Crest);
            // Clamp gives peaks above the gradient's start the plain crest colour.
            using var ground = SKShader.CreateLinearGradient(
                new(0, (ridge.Top - ridge.Height) * ratio), new(0, (ridge.Top + ridge.Height * 1.5f) * ratio), [ridge.Crest, ridge.Mist], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, Shader = ground };
            using var outline = Outline(ridge, ratio);
            canvas.DrawPath(outline, paint);
        }
    }

    private static SKPath Outline(Ridge ridge, float ratio)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(-0.01f, ratio);
        // The outline begins and ends a little outside the picture, so its soft side edges stay
        // out of sight.
        for (var x = -0.01f; x < 1.01f; x += 0.0007f)
            path.LineTo(x, ridge.At(x) * ratio);
        path.LineTo(1.01f, ratio);
        path.Close();
        // Without this check a ridge with no trees would step by 0 and the loop would never end.
        if (ridge.Trees > 0)
            for (var x = 0f; x < 1; x += ridge.Trees * 0.16f)
                AddTree(path, ridge, x, ratio);
        return path.Detach();
    }

    private static void AddTree(SKPathBuilder path, Ridge ridge, float x, float ratio)
    {
        var i = (int)(x * 100000);
        var wood = Noise.Clouds(x * 9, ridge.Seed, 3, ridge.Seed + 70);
        // Slow cloud noise sets the chance of a tree, so they gather in woods with clearings
        // between.
        if (Noise.Hash(i, 1, ridge.Seed) > Turns.Smooth(0.40f, 0.58f, wood) * 0.85f)
            return;
        // Moves the tree by up to one step, which hides the even spacing; its foot is then taken
        // at the new place.
        x += ridge.Trees * 0.16f * Noise.Hash(i, 2, ridge.Seed);
        var height = ridge.Trees * (0.75f + 0.9f * Noise.Hash(i, 3, ridge.Seed));
        var half = height * (0.17f + 0.05f * Noise.Hash(i, 4, ridge.Seed));
        var foot = ridge.At(x) * ratio + height * 0.06f;
        const int tiers = 6;
        path.MoveTo(x, foot - height);
        for (var tier = 1; tier <= tiers; tier++)
            Tier(tier, 1);
        // The left side is walked from the foot up, so the outline closes at the tip and turns the
        // same way as the hill's, which keeps overlaps filled.
        for (var tier = tiers; tier >= 1; tier--)
            Tier(tier, -1);
        path.Close();

        // Branches reach out and step back in, a little differently on each side.
        void Tier(int tier, int side)
        {
            var down = tier / (float)tiers;
            var reach = half * down * (0.8f + 0.4f * Noise.Hash(i, 10 + tier * side, ridge.Seed));
            var outer = (x + side * reach, foot - height * (1 - down));
            var inner = (x + side * reach * 0.5f, foot - height * (1 - down) - height * 0.015f);
            // Going down the right side the tip of the branch comes first, going up the left side
            // the notch does; otherwise the outline would cross itself.
            var (first, second) = side > 0 ? (outer, inner) : (inner, outer);
            path.LineTo(first.Item1, first.Item2);
            path.LineTo(second.Item1, second.Item2);
        }
    }
}
