namespace Game.Shared;

/// <summary>
/// What items cost. The odd numbers are part of the game: both sides form them with the same roundings, and the
/// single-precision steps must stay.
/// </summary>
public static partial class ItemCatalog
{
    public const int EquipmentMinBuyPrice = 200;
    public const int TrainingGearPrice = 400;

    // Price anchors for the first three tiers, then the prices of the others.
    private static readonly int[] OneHanded = [27_000, 670_000, 2_700_000, 24_300_000, 54_000_000, 108_000_000, 540_000_000];
    private static readonly int[] TwoHanded = [30_000, 750_000, 3_000_000, 27_000_000, 60_000_000, 120_000_000, 600_000_000];
    private static readonly int[] HelmetOrShield = [10_000, 250_000, 1_000_000, 9_000_000, 20_000_000, 40_000_000, 200_000_000];
    private static readonly int[] Body = [18_000, 400_000, 1_800_000, 16_200_000, 36_000_000, 72_000_000, 360_000_000];
    private static readonly int[] GlovesOrBoots = [6_000, 175_000, 600_000, 5_400_000, 12_000_000, 24_000_000, 120_000_000];
    private static readonly int[] Earring = [6_000, 140_000, 500_000, 4_500_000, 10_000_000, 20_000_000, 100_000_000];
    private static readonly int[] Necklace = [12_000, 280_000, 1_500_000, 13_500_000, 30_000_000, 60_000_000, 300_000_000];
    private static readonly int[] Ring = [3_000, 70_000, 250_000, 2_250_000, 5_000_000, 10_000_000, 50_000_000];

    /// <summary>The vendor's price in gold; 0 and below is not for sale for gold.</summary>
    public static int BuyPrice(ItemDef def)
    {
        // Values above 16,777,216 are rounded by the trip through single precision.
        var price = def.BuyPriceOverride ?? (def.Value < 1 ? NotSold : Math.Max(1, (int)(float)def.Value));
        return price > 0 && def.Slot is EquipSlot.Weapon or EquipSlot.Armor or EquipSlot.Shield
            ? Math.Max(EquipmentMinBuyPrice, price)
            : price;
    }

    /// <summary>What a vendor pays; 0 is nothing.</summary>
    public static int SellPrice(ItemDef def)
    {
        if (def.SellPriceOverride is { } fixedPrice)
            return Math.Max(0, fixedPrice);

        var value = def.BuyPriceOverride is > 0 and var buyPrice ? buyPrice : def.Value;
        return value < 1 ? 0 : Math.Max(1, value / 2);
    }

    public static int PlatinumPrice(ItemDef def) => Math.Max(0, def.PlatinumPrice);

    public static bool IsPurchasable(ItemDef def) => BuyPrice(def) >= 1 || PlatinumPrice(def) > 0;

    public static bool IsSellable(ItemDef def) => def.Tradable && def.Slot != EquipSlot.QuestItem && SellPrice(def) > 0;

    /// <summary>The value of an item that was given none.</summary>
    public static int DefaultValue(ItemDef def)
    {
        if (def.Slot == EquipSlot.QuestItem)
            return 0;
        if (TieredGearPrice(def) is { } price)
            return price;

        var worth = def.Grade switch
        {
            ItemGrade.E => 35f,
            ItemGrade.B => 120f,
            ItemGrade.A => 400f,
            ItemGrade.S => 1200f,
            _ => 10f,
        };
        var rarity = def.Rarity switch
        {
            ItemRarity.Uncommon => 2f,
            ItemRarity.Rare => 4f,
            ItemRarity.Epic => 8f,
            ItemRarity.Legendary => 16f,
            _ => 1f,
        };
        var slot = def.Slot switch
        {
            EquipSlot.Weapon => 2f,
            EquipSlot.Armor => def.ArmorSlot == ArmorSlot.Body ? 1.6f : 0.8f,
            EquipSlot.Consumable => 0.8f,
            EquipSlot.Scroll => 3f,
            EquipSlot.Shield => 1.2f,
            EquipSlot.Jewel => 1.4f,
            _ => 1f,
        };
        return Math.Max(1, (int)(worth * rarity * slot));
    }

    /// <summary>The price of tiered gear at its rarity; null for everything else.</summary>
    public static int? TieredGearPrice(ItemDef def) =>
        TieredGearBasePrice(def) is { } mythic
            ? Math.Max(1, (int)Math.Round((double)RarityPriceMul(def.Rarity) * mythic))
            : null;

    /// <summary>The price of tiered gear at Mythic rarity; null for everything else.</summary>
    public static int? TieredGearBasePrice(ItemDef def)
    {
        if (def.ItemLevel < 1 || PriceLadder(def) is not { } ladder)
            return null;

        var tier = GradePenalty.StepForLevel(def.ItemLevel);
        var price = tier < 3 ? Shop(ladder[tier]) : ladder[tier];
        return (int)Math.Round(price * TierPriceFactor(tier));
    }

    public static float RarityPriceMul(ItemRarity rarity) => rarity switch
    {
        ItemRarity.Common => 0.05f,
        ItemRarity.Uncommon => 0.275f,
        ItemRarity.Legendary => 0.425f,
        ItemRarity.Mythic => 1f,
        _ => 0.35f,
    };

    public static double TierPriceFactor(int tier) => tier switch
    {
        0 => 2.2,
        1 => 0.65,
        2 or 3 => 0.5,
        _ => 1,
    };

    /// <summary>From the price of a Rare piece in the shop to that of the Mythic one.</summary>
    public static int Shop(int rareShopPrice) => (int)Math.Round(rareShopPrice / (double)0.35f);

    private static int[]? PriceLadder(ItemDef def) => def.Slot switch
    {
        EquipSlot.Weapon => WeaponTypes.IsTwoHanded(def.WeaponType) ? TwoHanded : OneHanded,
        EquipSlot.Shield => HelmetOrShield,
        EquipSlot.Armor => def.ArmorSlot switch
        {
            ArmorSlot.Head => HelmetOrShield,
            ArmorSlot.Body => Body,
            _ => GlovesOrBoots,
        },
        EquipSlot.Jewel => def.JewelType switch
        {
            JewelType.Earring => Earring,
            JewelType.Necklace => Necklace,
            _ => Ring,
        },
        _ => null,
    };
}
