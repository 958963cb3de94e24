using static Game.Shared.ItemCatalog;

namespace Game.Shared;

/// <summary>The shelf of the mentor steward, who takes the certificates that mentors earn.</summary>
public static class MentorShop
{
    public const string StewardId = "mentor_steward";
    public const int PermanentTier = 76;
    public const int BoxLifetimeSeconds = 7 * 86400;
    public const string ExpSpRuneBox = "box_rune_expsp_50_1d";
    public const int ExpSpRunePercent = 50;
    public const string BlessingBoxBound = "box_buff_scrolls_bound";

    // In bond certificates.
    public const int GrandRunePrice = 50;
    public const int ExpSpRunePrice = 50;
    public const int BlessingBoxPrice = 10;

    /// <summary>The item levels of the wares that last some days.</summary>
    public static IReadOnlyList<int> TimedTiers { get; } = [20, 40, 76, 80];

    public static IReadOnlyList<string> WeaponStems => TempWeaponStems;
    public static IReadOnlyList<string> ArmorWeights => TempArmorWeights;
    public static IReadOnlyList<string> ArmorShared => TempArmorShared;
    public static IReadOnlyList<string> JewelStems { get; } = ["necklace", "earring", "ring"];

    public static IReadOnlyList<string> NewBoundConsumables { get; } =
        [HealingPotion, ManaPotion, GreaterPotion, GreaterManaPotion];

    /// <summary>How many bound supplies one graduation certificate buys.</summary>
    public static (string ItemId, int Count)[] GraduationBundles { get; } =
    [
        (HealingPotion, 500),
        (ManaPotion, 250),
        (GreaterPotion, 100),
        (GreaterManaPotion, 50),
        (InstantPotion, 10),
        (DashPotionM, 5),
        (ScrollReturnUltimate, 2),
        (ScrollResurrectUltimate, 1),
    ];

    public static int TimedDays(int tier) => tier < 76 ? 30 : 7;

    public static string TimedId(string mythicId) => mythicId + "_mtemp";

    public static string TimedAttrId(string mythicId, AttributeType type) => $"{mythicId}_mtemp_a{(int)type}";

    public static string PermanentId(string mythicId) => mythicId + "_mbound";

    /// <summary>Whether an id names a mentor's copy.</summary>
    public static bool IsCopy(string id) =>
        id.Contains("_mtemp", StringComparison.Ordinal) || id.EndsWith("_mbound", StringComparison.Ordinal);

    public static string ArmorBoxId(int tier) => $"box_mentor_armor_t{tier}";

    public static string WeaponBoxId(int tier) => $"box_mentor_weapon_t{tier}";

    public static string SetBoxId(string weight, int tier) => $"box_mentor_{weight}_t{tier}";

    public static string WeaponKindBoxId(string stem, int tier) => $"box_mentor_{stem}_t{tier}";

    /// <summary>Whether the weapons of a tier come with a chosen attribute.</summary>
    public static bool Attributed(int tier) => AttributeSystem.TierOf(tier) != AttrTier.None;

    public static AttributeType[] AttrTypesOf(string stem)
    {
        var pool = stem switch
        {
            "sword1h" or "sword2h" => AttributeSystem.WeaponPool(WeaponType.Sword, magic: false),
            "blunt1h" or "blunt2h" => AttributeSystem.WeaponPool(WeaponType.Blunt, magic: false),
            "duals" => AttributeSystem.WeaponPool(WeaponType.Dual, magic: false),
            "bow" => AttributeSystem.WeaponPool(WeaponType.Bow, magic: false),
            "wand" or "staff" => AttributeSystem.WeaponPool(WeaponType.Blunt, magic: true),
            _ => throw new ArgumentException($"Mentor shop: no attribute pool for '{stem}'."),
        };
        return Array.ConvertAll(pool, range => range.Type);
    }

    /// <summary>The prices of a tier's boxes in bond certificates.</summary>
    public static (int Armor, int Weapon) BondPair(int tier) => tier switch
    {
        20 => (60, 40),
        40 => (150, 100),
        _ => (300, 200),
    };

    /// <summary>The price of a permanent piece in graduation certificates.</summary>
    public static int PermanentPrice(ItemDef def) => def.Slot switch
    {
        EquipSlot.Weapon => WeaponTypes.IsTwoHanded(def.WeaponType) ? 3000 : 2700,
        EquipSlot.Shield => 1000,
        EquipSlot.Armor => def.ArmorSlot switch
        {
            ArmorSlot.Head => 1000,
            ArmorSlot.Body => 1800,
            _ => 600,
        },
        EquipSlot.Jewel => def.JewelType switch
        {
            JewelType.Earring => 500,
            JewelType.Necklace => 1500,
            _ => 250,
        },
        _ => 0,
    };

    public static ShopCost[] Bond(int n) => [new(BondCertificate, n)];

    public static ShopCost[] Grad(int n) => [new(GraduationCertificate, n)];

    /// <summary>The whole shelf, in order.</summary>
    public static IEnumerable<(string ItemId, ShopRow Row)> Rows()
    {
        yield return (BoxGrandRune24h, new ShopRow(Bond(GrandRunePrice)));
        yield return (ExpSpRuneBox, new ShopRow(Bond(ExpSpRunePrice)));
        yield return (BlessingBoxBound, new ShopRow(Bond(BlessingBoxPrice)));

        foreach (var tier in TimedTiers)
        {
            var (armor, weapon) = BondPair(tier);
            yield return (ArmorBoxId(tier), new ShopRow(tier == 80 ? [.. Bond(600), .. Grad(2)] : Bond(armor)));
            yield return (WeaponBoxId(tier), new ShopRow(tier == 80 ? [.. Bond(400), .. Grad(1)] : Bond(weapon)));
        }

        foreach (var (itemId, count) in GraduationBundles)
            yield return (BoundId(itemId), new ShopRow(Grad(1), count));

        foreach (var stem in (IEnumerable<string>)[.. WeaponStems, .. ArmorWeights, .. ArmorShared, .. JewelStems])
        {
            var id = PermanentId(TierId(stem, PermanentTier));
            if (Get(id) is { } def)
                yield return (id, new ShopRow(Grad(PermanentPrice(def))));
        }
    }
}
