/*
 * Checks worn armour against a requirement and turns requirements into text and back. Satisfies
 * maps the single worn weight to a flag through Bit, compares it with the allowed set and then
 * applies the shield rule. Format and TryParseRequirement share one vocabulary, so a word changed
 * in one must change in the other, while the text from Describe is not parsed here. Nothing is
 * kept between calls.
 */
namespace Game.Shared;

/// <summary>
/// Armour requirements: a set of body-armour weights and what they say about a shield. They are
/// written as text for players and as a cell ("heavy|light/shield") for data tables.
/// </summary>
public static class ArmorGate
{
    /// <summary>
    /// A weight other than the three named counts as Bare, so the result is never None and the
    /// overlap test in Satisfies has a bit to work with.
    /// </summary>
    public static ArmorWeights Bit(ArmorWeight worn) => worn switch
    {
        ArmorWeight.Heavy => ArmorWeights.Heavy,
        ArmorWeight.Light => ArmorWeights.Light,
        ArmorWeight.Robe => ArmorWeights.Robe,
        _ => ArmorWeights.Bare,
    };

    public static bool Satisfies(ArmorWeight worn, bool hasShield, ArmorWeights required, ShieldGate shield = ShieldGate.Any)
    {
        // None must skip this test, because no bit overlaps with it and everyone would be refused.
        // Light and Robe together are 6, which shares a bit with Light (4) but not with Heavy (8).
        if (required != ArmorWeights.None && (required & Bit(worn)) == 0)
            return false;
        return shield switch
        {
            ShieldGate.Required => hasShield,
            ShieldGate.Forbidden => !hasShield,
            _ => true,
        };
    }

    public static string Describe(ArmorWeights required, ShieldGate shield = ShieldGate.Any)
    {
        var weights = new List<string>();
        if (required.HasFlag(ArmorWeights.Robe))
            weights.Add("robe");
        if (required.HasFlag(ArmorWeights.Light))
            weights.Add("light");
        if (required.HasFlag(ArmorWeights.Heavy))
            weights.Add("heavy");

        var bare = required.HasFlag(ArmorWeights.Bare);
        // Bare stays out of the "or" list because the word "armour" follows that list: Robe, Light
        // and Bare give "robe or light armour, or none", and Bare alone gives "no body armour".
        var body = weights.Count > 0 ? string.Join(" or ", weights) + " armour" + (bare ? ", or none" : "")
            : bare ? "no body armour"
            : "";
        var held = shield switch
        {
            ShieldGate.Required => "a shield",
            ShieldGate.Forbidden => "no shield",
            _ => "",
        };
        if (body != "" && held != "")
            return $"{body} and {held}";
        // At least one half is empty here, so joining them yields the other unchanged; two empty
        // halves become "any".
        return body + held is { Length: > 0 } either ? either : "any";
    }

    /// <summary>The cell of a data table that <see cref="TryParseRequirement"/> reads back.</summary>
    public static string Format(ArmorWeights required, ShieldGate shield = ShieldGate.Any)
    {
        var words = new List<string>();
        if (required.HasFlag(ArmorWeights.Heavy))
            words.Add("heavy");
        if (required.HasFlag(ArmorWeights.Light))
            words.Add("light");
        if (required.HasFlag(ArmorWeights.Robe))
            words.Add("robe");
        if (required.HasFlag(ArmorWeights.Bare))
            words.Add("bare");

        var axis = shield switch
        {
            ShieldGate.Required => "/shield",
            ShieldGate.Forbidden => "/noshield",
            _ => "",
        };
        // Without weights only the shield part is left, such as "/shield", or an empty cell when
        // nothing is asked; the parser accepts both.
        return string.Join('|', words) + axis;
    }

    /// <summary>
    /// Reads a cell of a data table. A readable cell may still report an error: it names a part that
    /// was ignored, and the caller decides what to do with it.
    /// </summary>
    public static bool TryParseRequirement(
        string? cell, out ArmorWeights required, out ShieldGate shield, out string? error, out string? warning)
    {
        required = ArmorWeights.None;
        shield = ShieldGate.Any;
        error = warning = null;

        var text = (cell ?? "").Trim().ToLowerInvariant();
        if (text == "")
            return true;

        var weights = text;
        var slash = text.IndexOf('/');
        if (slash >= 0)
        {
            weights = text[..slash];
            var axis = text[(slash + 1)..].Trim();
            if (axis == "shield")
                shield = ShieldGate.Required;
            else if (axis == "noshield")
                shield = ShieldGate.Forbidden;
            else
                error = $"invalid axis '/{axis}' — only /shield or /noshield; the axis is ignored";
        }

        // Empty pieces are dropped so that "/shield", with nothing before the slash, raises no
        // error.
        foreach (var piece in weights.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            // The word "none" means that no armour is worn, which is Bare; ArmorWeights.None marks
            // an unknown word.
            var weight = piece switch
            {
                "heavy" => ArmorWeights.Heavy,
                "light" => ArmorWeights.Light,
                "robe" => ArmorWeights.Robe,
                "bare" or "none" or "naked" => ArmorWeights.Bare,
                _ => ArmorWeights.None,
            };
            required |= weight;
            if (weight == ArmorWeights.None)
                error ??= $"unknown armour weight '{piece}'";
        }

        if (required == ArmorWeights.Any)
        {
            warning = $"'{text}' names every weight, which is the same as an EMPTY cell; likely a typo";
            return true;
        }
        // Reading fails only when nothing usable came out: "xyz" returns false, while "xyz/shield"
        // returns true with the shield rule kept and the unknown word in the error.
        if (required == ArmorWeights.None && shield == ShieldGate.Any)
        {
            error ??= $"no armour weight in '{cell}'";
            return false;
        }
        return true;
    }
}
