namespace Game.Shared;

/// <summary>The gear and stats of a mob that is built like a player's character.</summary>
/// <param name="Body">The kind of body armour: "heavy", "light" or "robe".</param>
/// <param name="StatBase">The race whose base stats it starts from.</param>
/// <param name="Held">An item that it carries and never drops.</param>
public readonly record struct MobBuild(
    BaseClass Class,
    int SecondClass,
    string Body,
    string Weapon,
    int ArmorTier,
    int ArmorEnchant,
    int WeaponTier,
    int WeaponEnchant,
    int Con = 0,
    int Atk = 0,
    int Wit = 0,
    int Agi = 0,
    int Spt = 0,
    Race StatBase = Race.Human,
    string Held = "",
    bool Jewels = true,
    bool Shield = false,
    bool LearnsKit = false)
{
    /// <summary>Everything it wears, with the enchant level.</summary>
    public IEnumerable<(string ItemId, int Enchant)> Pieces()
    {
        yield return ($"{Weapon}_t{WeaponTier}", WeaponEnchant);
        yield return ($"{Body}_t{ArmorTier}", ArmorEnchant);

        string[] rest =
        [
            "helm", "gloves", "boots",
            .. Jewels ? (string[])["necklace", "ring", "ring", "earring", "earring"] : [],
            .. Shield ? (string[])["shield"] : [],
        ];
        foreach (var key in rest)
            yield return ($"{key}_t{ArmorTier}", ArmorEnchant);

        if (Held.Length > 0)
            yield return (Held, 0);
    }

    public IEnumerable<string> Describe()
    {
        yield return "Built like a player";
        yield return $"  Weapon: t{WeaponTier} {Weapon}{Plus(WeaponEnchant)}";
        yield return $"  Armour: t{ArmorTier} {Body}{Plus(ArmorEnchant)}{(Jewels ? "" : ", no jewels")}";
        if (Held.Length > 0)
            yield return $"  Holds: {ItemCatalog.Get(Held)?.Name ?? Held} (never dropped)";
    }

    private static string Plus(int enchant) => enchant < 1 ? "" : $" +{enchant}";
}
