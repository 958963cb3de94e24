namespace Game.Shared;

/// <summary>
/// Weapon requirements: a set of kinds and, for swords and blunt weapons, a one- or two-handed
/// qualifier. They are written as text for players and as a cell ("sword|bow/2") for data tables.
/// </summary>
public static class WeaponTypes
{
    private const WeaponType HandedKinds = WeaponType.AnySword | WeaponType.AnyBlunt;

    public static bool IsTwoHanded(WeaponType w) => (w & WeaponType.TwoHanded) != 0;

    /// <summary>The family of a weapon: two-handed swords are swords, two-handed blunt weapons are blunt.</summary>
    public static WeaponType Base(WeaponType w) => w switch
    {
        WeaponType.TwoHandedSword => WeaponType.Sword,
        WeaponType.TwoHandedBlunt => WeaponType.Blunt,
        _ => w,
    };

    /// <summary>The single kinds that a requirement admits.</summary>
    public static WeaponType Resolve(WeaponType required, WeaponHands hands = WeaponHands.Any)
    {
        var handed = hands switch
        {
            WeaponHands.One => WeaponType.OneHanded,
            WeaponHands.Two => WeaponType.TwoHandedSword | WeaponType.TwoHandedBlunt,
            _ => HandedKinds,
        };
        var admitted = required & (WeaponType.Dual | WeaponType.Bow);
        if ((required & WeaponType.AnySword) != 0)
            admitted |= WeaponType.AnySword & handed;
        if ((required & WeaponType.AnyBlunt) != 0)
            admitted |= WeaponType.AnyBlunt & handed;
        return admitted;
    }

    public static bool Satisfies(WeaponType equipped, WeaponType required, WeaponHands hands = WeaponHands.Any) =>
        required == WeaponType.None || (equipped & Resolve(required, hands)) != 0;

    public static bool HandsAreMeaningful(WeaponType required) => (required & HandedKinds) != 0;

    public static string Describe(WeaponType required, WeaponHands hands = WeaponHands.Any)
    {
        var melee = Words((required & WeaponType.AnySword, "sword"), (required & WeaponType.AnyBlunt, "blunt"));
        var others = Words((required & WeaponType.Dual, "dual"), (required & WeaponType.Bow, "bow"));
        if (melee == "")
            return others == "" ? "any" : others;

        var prefix = hands switch
        {
            WeaponHands.One => "one-handed ",
            WeaponHands.Two => "two-handed ",
            _ => "",
        };
        return prefix + melee + (others == "" ? "" : ", or " + others);

        static string Words(params (WeaponType Kind, string Word)[] kinds) =>
            string.Join(" or ", kinds.Where(k => k.Kind != WeaponType.None).Select(k => k.Word));
    }

    /// <summary>The cell of a data table that <see cref="TryParseRequirement"/> reads back.</summary>
    public static string Format(WeaponType required, WeaponHands hands = WeaponHands.Any)
    {
        var words = new List<string>();
        if ((required & WeaponType.AnySword) != 0)
            words.Add("sword");
        if ((required & WeaponType.AnyBlunt) != 0)
            words.Add("blunt");
        if ((required & WeaponType.Bow) != 0)
            words.Add("bow");
        if ((required & WeaponType.Dual) != 0)
            words.Add("duals");

        var cell = string.Join('|', words);
        if (!HandsAreMeaningful(required))
            return cell;
        return hands switch
        {
            WeaponHands.One => cell + "/1",
            WeaponHands.Two => cell + "/2",
            _ => cell,
        };
    }

    /// <summary>
    /// Reads a cell of a data table. A readable cell may still report an error: it names a part that
    /// was ignored, and the caller decides what to do with it.
    /// </summary>
    public static bool TryParseRequirement(
        string? cell, out WeaponType required, out WeaponHands hands, out string? error, out string? warning)
    {
        required = WeaponType.None;
        hands = WeaponHands.Any;
        error = warning = null;

        var text = (cell ?? "").Trim().ToLowerInvariant();
        if (text == "")
            return true;

        var kinds = text;
        var slash = text.IndexOf('/');
        if (slash >= 0)
        {
            kinds = text[..slash];
            var qualifier = text[(slash + 1)..].Trim();
            if (qualifier == "1")
                hands = WeaponHands.One;
            else if (qualifier == "2")
                hands = WeaponHands.Two;
            else
                error = $"invalid hands '/{qualifier}' — only /1 or /2 are hands; the hands are ignored";
        }

        foreach (var piece in kinds.Split('|', StringSplitOptions.TrimEntries))
        {
            var kind = piece switch
            {
                "sword" => WeaponType.AnySword,
                "blunt" => WeaponType.AnyBlunt,
                "bow" => WeaponType.Bow,
                "duals" or "dual" => WeaponType.Dual,
                _ => WeaponType.None,
            };
            required |= kind;
            if (kind == WeaponType.None)
                error ??= piece == "" ? "empty weapon type between '|' separators" : $"unknown weapon type '{piece}'";
        }

        if (required == WeaponType.None)
        {
            error ??= $"no weapon type in '{cell}'";
            return false;
        }
        if (hands != WeaponHands.Any && !HandsAreMeaningful(required))
        {
            warning = $"'{text}' — {Format(required)} has no one/two-handed variants, so the hands token does nothing; likely a typo";
            hands = WeaponHands.Any;
        }
        return true;
    }
}
