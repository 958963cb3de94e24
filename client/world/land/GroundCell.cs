using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>
/// A square of the overworld with what can reach it: the biomes that blend there and the towns that pave it. Asking only
/// these instead of all gives the same answers, many times faster.
/// </summary>
internal sealed class GroundCell
{
    public const int Size = 2000;

    /// <summary>A site this much farther than the nearest one no longer shows.</summary>
    private const float Reach = 3500;
    private const float Blend = 700;
    private const float PavedFrom = 300, PavedTo = 200;   // inside and outside a town's radius
    private const int Known = 48;

    private static readonly GroundCell?[] Cells = new GroundCell?[Known * Known];

    private readonly Biomes.Site[] sites;
    private readonly SafeZone[] towns;

    private GroundCell(float x, float y)
    {
        var centre = new Vector2(x + Size / 2, y + Size / 2);
        var corner = Size * 0.7072f;
        var distances = Array.ConvertAll(Biomes.Sites, site => Vector2.Distance(new(site.X, site.Y), centre));
        var nearest = distances.DefaultIfEmpty().Min();
        sites = [.. Biomes.Sites.Where((_, i) => distances[i] - nearest <= Reach + 2 * corner + 1)];
        towns = [.. Towns.All.Where(town => Vector2.Distance(new(town.X, town.Y), centre) <= town.Radius + PavedTo + corner + 1)];
    }

    public static GroundCell At(float x, float y)
    {
        // The cells just before the origin count too: their last edge is land.
        var (column, row) = ((int)MathF.Floor(x / Size), (int)MathF.Floor(y / Size));
        var (c, r) = (Math.Clamp(column, -1, Known - 2), Math.Clamp(row, -1, Known - 2));
        if (column >= Known - 1 || row >= Known - 1)
            return new(column * Size, row * Size);
        // Two threads may make the same cell: either will do.
        return Cells[(r + 1) * Known + c + 1] ??= new(c * Size, r * Size);
    }

    /// <summary>Shares of the biomes at a place, one for each of the cell's sites; they do not sum up to 1.</summary>
    private float Weigh(float x, float y, Span<float> weights)
    {
        var nearest = float.MaxValue;
        for (var i = 0; i < sites.Length; i++)
        {
            var (dx, dy) = (sites[i].X - x, sites[i].Y - y);
            weights[i] = MathF.Sqrt(dx * dx + dy * dy);
            nearest = Math.Min(nearest, weights[i]);
        }
        var sum = 0f;
        for (var i = 0; i < sites.Length; i++)
        {
            var farther = weights[i] - nearest;
            weights[i] = farther <= Reach ? MathF.Exp(farther / -Blend) : 0;
            sum += weights[i];
        }
        return sum;
    }

    public GroundBiome Pick(float x, float y, float random)
    {
        if (sites.Length == 0)
            return GroundBiome.Meadow;
        Span<float> weights = stackalloc float[sites.Length];
        var target = random * Weigh(x, y, weights);
        for (var i = 0; i < sites.Length; i++)
        {
            if (target < weights[i])
                return sites[i].Biome;
            target -= weights[i];
        }
        return Biomes.Sites[^1].Biome;
    }

    /// <summary>The colour without its fine brightness, what the ground is made of, and how much of it is lava's.</summary>
    /// <param name="bare">Leaves out what the ground's shader adds: the glow of lava, and the snow on top.</param>
    public void Blended(float x, float y, float noise, bool bare, out Vector3 colour, out GroundMix mix, out float lava)
    {
        lava = 0;
        if (sites.Length == 0)
        {
            colour = GroundColours.OfBiome(GroundBiome.Meadow, noise);
            mix = GroundMix.Of(GroundBiome.Meadow);
        }
        else
        {
            Span<float> weights = stackalloc float[sites.Length];
            var sum = Weigh(x, y, weights);
            (colour, var parts) = (default, default(Vector4));
            for (var i = 0; i < sites.Length; i++)
            {
                if (weights[i] == 0)
                    continue;
                var molten = sites[i].Biome == GroundBiome.Lava;
                colour += weights[i] * (bare && sites[i].Biome == GroundBiome.Snow ? GroundColours.Frozen : GroundColours.OfBiome(sites[i].Biome, bare && molten ? 0 : noise));
                lava += molten ? weights[i] / sum : 0;
                parts += weights[i] * GroundMix.Of(sites[i].Biome).Parts;
            }
            colour /= sum;
            mix = new(parts / sum);
        }

        var stones = bare ? Vector3.Lerp(GroundColours.Paving, GroundColours.FrozenPaving, mix.Snow) : GroundColours.Paving;
        foreach (var town in towns)
        {
            var (dx, dy) = (town.X - x, town.Y - y);
            var distance = MathF.Sqrt(dx * dx + dy * dy);
            if (distance > town.Radius + PavedTo)
                continue;
            var t = Math.Clamp((distance - (town.Radius - PavedFrom)) / (PavedFrom + PavedTo), 0, 1);
            var paved = Math.Clamp(0.9f * (1 - Ease.Smooth(t)), 0, 1);
            colour += (stones * (0.95f + 0.1f * noise) - colour) * paved;
            mix = mix.Paved(paved);
            lava *= 1 - paved;
        }
    }
}
