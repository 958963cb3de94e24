namespace Game.Shared;

/// <summary>
/// The titles under a character's name. A title id is a category of the <see cref="Leaderboards"/>, a staff title or
/// <see cref="Custom"/>. Colours are six hexadecimal digits, RRGGBB.
/// </summary>
public static class TitleCatalog
{
    public const string Owner = "staff_owner";
    public const string Admin = "staff_admin";
    public const string Moderator = "staff_mod";
    public const string ChatModerator = "staff_chatmod";
    public const string Custom = "custom";

    public const string DefaultHex = "F2D473";
    public const string CustomDefaultHex = "FFFFFF";
    public const string NpcHex = "9FB6C9";
    public const string EliteHex = "FF6B6B";
    public const string FieldBossHex = "4FE0E8";
    public const string DungeonBossHex = "FFA94D";

    public const int MaxCustomLength = 20;

    private static readonly string[] StaffTitles = [Owner, Admin, Moderator, ChatModerator];

    /// <summary>The colours that a player may pick for a title of its own.</summary>
    public static IReadOnlyList<(string Name, string Hex)> Palette { get; } =
    [
        ("white", "FFFFFF"),
        ("gold", "F2D473"),
        ("amber", "FFA94D"),
        ("green", "7BD97B"),
        ("teal", "4FD1C5"),
        ("sky", "6FC9FF"),
        ("blue", "7C9CFF"),
        ("violet", "B98CFF"),
        ("rose", "FF9BC4"),
        ("crimson", "FF6B6B"),
        ("silver", "C9D1D9"),
    ];

    public static string[] ForRole(AccountRole role) => role switch
    {
        AccountRole.ChatModerator => [ChatModerator],
        AccountRole.Moderator => [Moderator],
        AccountRole.Admin => [Admin],
        AccountRole.Owner => [Owner],
        _ => [],
    };

    public static bool IsStaffTitle(string? id) => StaffTitles.Contains(id);

    public static bool IsTitle(string? id) => IsStaffTitle(id) || Leaderboards.IsCategory(id);

    public static string Text(string? id) => id switch
    {
        Owner => "Supreme Being",
        Admin => "God",
        Moderator => "Demi God",
        ChatModerator => "Warden",
        _ => Leaderboards.TopTitle(id),
    };

    /// <summary>Where the title comes from.</summary>
    public static string Source(string? id) =>
        IsStaffTitle(id) ? "staff" : "top of " + Leaderboards.Label(id ?? "");

    public static string ColorHex(string? id) => id switch
    {
        "level" => "5FC8FF",
        "gold" => "FFCC33",
        "pvp" => "8A4DD6",
        "pk" => "8C1F26",
        "online" => "5FD65F",
        "charisma" => "FF8FC4",
        Owner => "FFD24A",
        Admin => "FF5555",
        Moderator => "4FC3F7",
        ChatModerator => "6FD3B0",
        _ => DefaultHex,
    };

    /// <summary>
    /// The colour of a title as it arrived, or the default one. Players choose it, so nothing but a plain colour may
    /// reach the markup of a label.
    /// </summary>
    public static string HexOrDefault(string? hex) =>
        hex is { Length: 6 } && hex.All(char.IsAsciiHexDigit) ? hex : DefaultHex;

    public static bool TryPaletteColor(string? name, out string hex)
    {
        var wanted = (name ?? "").Trim();
        foreach (var color in Palette)
        {
            if (!color.Name.Equals(wanted, StringComparison.OrdinalIgnoreCase))
                continue;
            hex = color.Hex;
            return true;
        }

        hex = DefaultHex;
        return false;
    }

    public static string PaletteNames() => string.Join(", ", Palette.Select(color => color.Name));

    /// <summary>Whether the text is a title that has to be earned.</summary>
    public static bool IsReserved(string? text)
    {
        var trimmed = (text ?? "").Trim();
        return StaffTitles.Concat(Leaderboards.Categories)
            .Any(id => Text(id).Equals(trimmed, StringComparison.OrdinalIgnoreCase));
    }

    public static bool IsValidCustom(string? text, out string reason)
    {
        var trimmed = (text ?? "").Trim();
        reason = "";
        if (trimmed.Length == 0)
            reason = "A title needs some text.";
        else if (trimmed.Length > MaxCustomLength)
            reason = $"Too long — {MaxCustomLength} characters at most.";
        else if (IsReserved(trimmed))
            reason = $"\"{trimmed}\" is a rank title — it is earned on a board, not written.";
        else if (!trimmed.All(c => char.IsLetterOrDigit(c) || c is ' ' or '\'' or '-'))
            reason = "Letters, numbers, spaces, ' and - only.";
        return reason.Length == 0;
    }

    /// <summary>An NPC is called by its title and its personal name, the last word.</summary>
    public static (string Title, string Name) SplitNpcName(string? fullName)
    {
        var trimmed = (fullName ?? "").Trim();
        var blank = trimmed.LastIndexOf(' ');
        return blank < 0 ? ("", trimmed) : (trimmed[..blank], trimmed[(blank + 1)..]);
    }
}
