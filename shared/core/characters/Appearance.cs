namespace Game.Shared;

/// <summary>
/// A look is a hair style of the gender, a hair colour and a skin tone, each an index into its names.
/// </summary>
public static class Appearance
{
    public const int HairStyles = 5;

    public static readonly string[] HairStyleNamesMale = ["Parted", "Long", "Buzzed", "Parted + beard", "Buzzed + beard"];
    public static readonly string[] HairStyleNamesFemale = ["Long", "Buns", "Parted", "Short", "Long + buns"];
    public static readonly string[] HairColorNames =
        ["Black", "Dark brown", "Brown", "Auburn", "Blonde", "Ash", "Grey", "Red"];
    public static readonly string[] SkinToneNames = ["Pale", "Light", "Medium", "Tan", "Deep"];

    /// <summary>The NPCs that are women, by their personal names.</summary>
    public static readonly IReadOnlySet<string> FemaleNames = new HashSet<string>(StringComparer.OrdinalIgnoreCase)
    {
        "Brida", "Bryn", "Cera", "Edda", "Ilse", "Ilva", "Ingra", "Maela", "Maeve", "Miren", "Mora",
        "Nerys", "Nim", "Nyra", "Orla", "Rhosa", "Rilla", "Sela", "Sigrid", "Thessa", "Vess", "Ylva",
    };

    public static int HairColors => HairColorNames.Length;

    public static int SkinTones => SkinToneNames.Length;

    public static string[] HairStyleNames(Gender gender) =>
        gender == Gender.Female ? HairStyleNamesFemale : HairStyleNamesMale;

    public static (Gender Gender, byte Hair, byte HairColor, byte Skin) Clamp(
        Gender gender, int hair, int hairColor, int skin) =>
        (gender == Gender.Female ? Gender.Female : Gender.Male,
            (byte)Math.Clamp(hair, 0, HairStyles - 1),
            (byte)Math.Clamp(hairColor, 0, HairColors - 1),
            (byte)Math.Clamp(skin, 0, SkinTones - 1));

    public static Gender NpcGender(string? personalName) =>
        FemaleNames.Contains(personalName ?? "") ? Gender.Female : Gender.Male;

    /// <summary>NPCs have no stored look; their name gives them the same one on every client.</summary>
    public static (byte Hair, byte HairColor, byte Skin) NpcLook(string? personalName)
    {
        // FNV-1a.
        var hash = 2166136261u;
        foreach (var c in personalName ?? "")
            hash = unchecked((hash ^ c) * 16777619);

        return ((byte)(hash % HairStyles), (byte)(hash / 7 % (uint)HairColors), (byte)(hash / 61 % (uint)SkinTones));
    }
}
