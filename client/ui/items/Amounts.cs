using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.Client;

/// <summary>Reads amounts as players write them: 10000, 10,000 and 10 000 are the same.</summary>
internal static partial class Amounts
{
    /// <returns>Null for what is no whole number.</returns>
    public static long? Read(string text)
    {
        var typed = text.Trim();
        if (Grouped().IsMatch(typed))
            typed = Separator().Replace(typed, "");
        return long.TryParse(typed, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var amount) ? amount : null;
    }

    [GeneratedRegex(@"^[+-]?[0-9]{1,3}([ ,.'\u00A0\u202F][0-9]{3})+$")]
    private static partial Regex Grouped();

    [GeneratedRegex(@"[ ,.'\u00A0\u202F]")]
    private static partial Regex Separator();
}
