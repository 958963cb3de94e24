namespace Game.Shared;

/// <summary>
/// What a complete set of matching armour gives. The body piece names the set; the other pieces name the accessory
/// set, which all sets of a level share. The shield bonus needs the set's shield too.
/// </summary>
public sealed record ArmorSetDef(
    string Id,
    string Name,
    ClassFlatBonus Bonus,
    StatMods Mods = default,
    float DefencePct = 0f,
    float CastSpeedPct = 0f,

    // Empty: the other pieces name this set itself.
    string AccessorySetId = "",

    // Null: ArmorSetCatalog.DefaultSlots.
    ArmorSlot[]? RequiredSlots = null,
    StatMods ShieldBonus = default)
{
    public IReadOnlyList<ArmorSlot> Slots => RequiredSlots ?? ArmorSetCatalog.DefaultSlots;

    /// <summary>What a piece for this slot names as its set. The others than the body may belong to several sets.</summary>
    public string SetIdAt(ArmorSlot slot) => slot == ArmorSlot.Body || AccessorySetId.Length == 0 ? Id : AccessorySetId;
}
