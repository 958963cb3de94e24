/*
 * Reads numbers with an optional unit and times with a required one, both through TryScaled, which
 * multiplies by the factor at the unit's place in its list.
 */
using System.Globalization;

namespace Game.Server;

/// <summary>Numbers and times as staff type them: 250, 1_000_000, 100k, 2.5m; 30s, 15m, 2h, 30d.</summary>
internal static class Amount
{
    public static bool TryParse(string text, out long amount) => TryScaled(text, "kmbt", [1e3, 1e6, 1e9, 1e12], needsUnit: false, out amount);

    /// <summary>
    /// "15m" gives 900. A bare "15" fails, which lets the buff command tell a duration from a
    /// level.
    /// </summary>
    public static bool TrySeconds(string text, out long seconds) =>
        TryScaled(text, "smhd", [1, 60, 3600, 86_400], needsUnit: true, out seconds) && seconds is > 0 and <= 365 * 86_400;

    private static bool TryScaled(string text, string units, double[] factors, bool needsUnit, out long value)
    {
        value = 0;
        text = text.Replace("_", "", StringComparison.Ordinal);
        var unit = text.Length > 0 ? units.IndexOf(char.ToLowerInvariant(text[^1])) : -1;
        if (needsUnit && unit < 0)
            return false;
        if (!double.TryParse(unit < 0 ? text : text[..^1], NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var number))
            return false;
        number *= unit < 0 ? 1 : factors[unit];
        // Larger figures are held at 10^15 either way, so the cast to long cannot overflow.
        value = Math.Abs(number) < 1e15 ? (long)number : Math.Sign(number) * 1_000_000_000_000_000;
        return true;
    }
}
