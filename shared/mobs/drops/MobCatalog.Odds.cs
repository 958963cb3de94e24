using System.Globalization;

namespace Game.Shared;

/// <summary>Drop chances as players read them.</summary>
public static partial class MobCatalog
{
    /// <summary>"1/500" for a rare drop, "2~5/1" for several in every kill.</summary>
    public static string DropOddsText(double perKill, int minQty = 1, int maxQty = 1)
    {
        if (perKill <= 0)
            return "never";
        if (perKill < 0.999999)
            return "1/" + CompactCount(Math.Round(1 / perKill), roundLarge: true);

        var copies = Math.Min(perKill, MaxDropCopies);
        var low = Math.Floor(copies + 0.000001) * minQty;
        var high = Math.Ceiling(copies - 0.000001) * maxQty;
        return low == high ? $"{CompactCount(low)}/1" : $"{CompactCount(low)}~{CompactCount(high)}/1";
    }

    /// <summary>"250", "25K" or "1.2M"; large numbers may be cut to two digits.</summary>
    public static string CompactCount(double n, bool roundLarge = false)
    {
        if (n >= 1000 && roundLarge)
        {
            var step = Math.Pow(10, Math.Floor(Math.Log10(n)) - 1);
            n = step * Math.Round(n / step);
        }
        return n switch
        {
            >= 1_000_000 => Short(n / 1_000_000) + "M",
            >= 10_000 => Short(n / 1000) + "K",
            _ => n.ToString("0", CultureInfo.InvariantCulture),
        };

        static string Short(double x) => x.ToString(x < 10 ? "0.#" : "0", CultureInfo.InvariantCulture);
    }
}
