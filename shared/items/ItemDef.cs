namespace Game.Shared;

/// <summary>
/// One kind of item. What a player holds is an instance that names its definition by id and adds its own state:
/// enchant level, quantity, rolled attributes, expiry.
/// </summary>
public sealed record ItemDef(
    string Id,
    string Name,
    EquipSlot Slot,
    ItemGrade Grade,
    ItemRarity Rarity,
    ArmorWeight Weight = ArmorWeight.None,
    ArmorSlot ArmorSlot = ArmorSlot.None,
    WeaponType WeaponType = WeaponType.None,
    int AtkBonus = 0,
    float PAtkFactor = 1f,
    float MAtkFactor = 1f,
    int MAtkBonus = 0,
    int DefBonus = 0,
    int HpBonus = 0,
    int MpBonus = 0,
    int EvaBonus = 0,

    // Server units; 0 when the item has no range of its own.
    float WeaponRange = 0f,

    // Fractions: 0.1 is 10 %.
    float BlockChance = 0f,
    float BlockReduction = 0f,
    float ShieldCritDefense = 0f,
    int ShieldEvasionPenalty = 0,
    string UseSkillId = "",

    // Tenths of a second. A consumable with a cooldown is a potion that heals or restores.
    int PotionCooldownTicks = 0,
    bool PveOnly = false,
    ScrollKind ScrollKind = ScrollKind.None,
    EnchantGrade ScrollGrade = EnchantGrade.None,
    ItemAttribute[]? FixedAttributes = null,
    int MDefBonus = 0,
    AttrScrollKind AttrScroll = AttrScrollKind.None,
    string SetId = "",

    // Gold. The catalog replaces a value below 1 by the item's default value.
    int Value = 0,
    bool Tradable = true,

    // -1 keeps an item out of the shops; null leaves the price to the price rules.
    int? BuyPriceOverride = null,
    int? SellPriceOverride = null,
    int PlatinumPrice = 0,
    bool NoAttributes = false,
    bool ConfirmOnUse = false,

    // Bound to its owner: no warehouse takes it.
    bool SoulBound = false,
    JewelType JewelType = JewelType.None,
    int ItemLevel = 0,
    bool IsMagicWeapon = false,
    int AttackSpeedBase = 0,

    // Set for recipe books only.
    string TeachesRecipeId = "",
    int RecipePercent = 0,

    // A held rune works while it lies in the bag.
    bool IsRune = false,
    string RuneBuffSkillId = "",
    int RuneBuffLevel = 1,

    // For a rune box: the time of the rune it yields.
    int GrantsRuneSeconds = 0,

    // Real time from the moment the item is obtained, and time worn; 0 lasts for ever.
    int LifetimeSeconds = 0,
    int WornLifetimeSeconds = 0,
    int MaxStackOverride = 0,
    string Description = "")
{
    /// <summary>The name from which the short label is made; empty means <see cref="Name"/>.</summary>
    public string BarName { get; init; } = "";

    /// <summary>Gear and runes never stack, and neither does anything that expires.</summary>
    public bool IsStackable =>
        (Slot is EquipSlot.Consumable or EquipSlot.Scroll or EquipSlot.QuestItem or EquipSlot.Box or EquipSlot.Material
            || !string.IsNullOrEmpty(TeachesRecipeId))
        && !IsRune && LifetimeSeconds == 0 && WornLifetimeSeconds == 0;

    public int MaxStack =>
        !IsStackable ? 1 : MaxStackOverride > 0 ? MaxStackOverride : StackLimits.For(this);

    public ItemType Type => Slot switch
    {
        EquipSlot.Weapon => ItemType.MainHand,
        EquipSlot.Shield => ItemType.OffHand,
        EquipSlot.Armor => ItemType.Armor,
        EquipSlot.Jewel => ItemType.Jewel,
        EquipSlot.Consumable => ItemType.Consumable,
        EquipSlot.Scroll => ItemType.Scroll,
        EquipSlot.Box => ItemType.Box,
        EquipSlot.QuestItem => ItemType.Quest,
        EquipSlot.Material => ItemType.Material,
        EquipSlot.Rune => ItemType.Rune,
        _ => ItemType.Other,
    };

    public ItemSubtype Subtype => Slot switch
    {
        EquipSlot.Weapon => WeaponType switch
        {
            WeaponType.Sword or WeaponType.TwoHandedSword => ItemSubtype.Sword,
            WeaponType.Blunt or WeaponType.TwoHandedBlunt => ItemSubtype.Blunt,
            WeaponType.Dual => ItemSubtype.Dual,
            WeaponType.Bow => ItemSubtype.Bow,
            _ => ItemSubtype.None,
        },
        EquipSlot.Armor => ArmorSlot switch
        {
            ArmorSlot.Head => ItemSubtype.Helmet,
            ArmorSlot.Body => ItemSubtype.Body,
            ArmorSlot.Gloves => ItemSubtype.Gloves,
            ArmorSlot.Boots => ItemSubtype.Boots,
            _ => ItemSubtype.None,
        },
        EquipSlot.Jewel => JewelType switch
        {
            JewelType.Ring => ItemSubtype.Ring,
            JewelType.Earring => ItemSubtype.Earring,
            JewelType.Necklace => ItemSubtype.Necklace,
            _ => ItemSubtype.None,
        },
        EquipSlot.Consumable => PotionCooldownTicks >= 1 ? ItemSubtype.Potion : ItemSubtype.BuffPotion,
        EquipSlot.Scroll => AttrScroll != AttrScrollKind.None ? ItemSubtype.AttributeScroll : ItemSubtype.EnchantScroll,
        EquipSlot.QuestItem => ItemSubtype.QuestToken,
        EquipSlot.Shield => ItemSubtype.Shield,
        EquipSlot.Box => ItemSubtype.Box,
        EquipSlot.Material => ItemSubtype.Material,
        _ => ItemSubtype.None,
    };

    /// <summary>Duals, bows and two-handed weapons leave no room for a shield.</summary>
    public bool OccupiesOffHand => Slot == EquipSlot.Weapon && (WeaponType & WeaponType.TwoHanded) != 0;

    // Ids are unique in the catalog, so the id alone is a good hash.
    public override int GetHashCode() => Id?.GetHashCode() ?? 0;
}
