namespace Game.Shared;

/// <summary>The rules of crafting: levels, gates, materials, recipe books and what gear breaks down into.</summary>
public static partial class Crafting
{
    public const int MaxCraftCount = 1000; // Crafts in one request.
    public const int CrafterQuestLevel = 40; // Character level of the crafter's trial.
    public const int MaxCraftLevel = 10;
    public const int BaseSlots = 10;
    public const int SlotsPerLevel = 5;
    public const int MaxRespecs = 5;
    public const int MinCraftedGearLevel = 40;
    public const string HammerRecipeId = "craft_crafter_hammer";
    public const int HammerRecipePercent = 40;

    /// <summary>The crafts on which points can be spent.</summary>
    public static IReadOnlyList<CraftType> SpendableTypes { get; } =
        [CraftType.Weapon, CraftType.Armour, CraftType.Jewels, CraftType.Apothecary];

    /// <summary>The gold price of the next respec, by the number already used.</summary>
    public static IReadOnlyList<long> RespecPrices { get; } = [1_000_000, 2_000_000, 4_000_000, 8_000_000, 16_000_000];

    /// <summary>The item levels of gear that can be crafted.</summary>
    public static IReadOnlyList<int> GearTiers { get; } = [40, 52, 61, 76, 80];

    // Craft points from one crafting level to the next.
    public static IReadOnlyList<int> LevelStep { get; } =
        [800, 2_000, 28_000, 120_000, 240_000, 400_000, 600_000, 880_000, 1_200_000, 1_600_000];

    /// <summary>What a character wears; of it, all but shields take scrolls.</summary>
    public static bool IsGearSlot(EquipSlot slot) =>
        slot is EquipSlot.Weapon or EquipSlot.Armor or EquipSlot.Shield or EquipSlot.Jewel;

    public static CraftType TypeOf(ItemDef? def) => def?.Slot switch
    {
        EquipSlot.Weapon => CraftType.Weapon,
        EquipSlot.Armor or EquipSlot.Shield => CraftType.Armour,
        EquipSlot.Jewel => CraftType.Jewels,
        _ => CraftType.General,
    };

    /// <summary>How many recipes a crafter can know.</summary>
    public static int Slots(int genericLevel) => BaseSlots + SlotsPerLevel * ClampLevel(genericLevel);

    /// <summary>Every crafting level gives one point to spend on a craft.</summary>
    public static int PointsAtGenericLevel(int genericLevel) => ClampLevel(genericLevel);

    public static int PointsForLevel(int level) => LevelStep.Take(ClampLevel(level)).Sum();

    public static int LevelForPoints(int points)
    {
        var level = 0;
        while (level < MaxCraftLevel && points >= PointsForLevel(level + 1))
            level++;
        return level;
    }

    /// <summary>The level of its craft that gear of an item level asks for.</summary>
    public static int TierGate(int itemLevel) => itemLevel switch
    {
        >= 80 => 8,
        >= 76 => 6,
        >= 61 => 4,
        >= 52 => 2,
        _ => 0,
    };

    /// <param name="percent">Of the recipe book that the craft uses up.</param>
    public static float GearSuccessChance(int percent, int typeLevel) => Math.Min(1, percent / 100f + GearSuccessBonus(typeLevel));

    public static float GearSuccessBonus(int typeLevel) => typeLevel switch
    {
        >= 10 => 0.10f,
        9 => 0.05f,
        _ => 0f,
    };

    /// <summary>A skilled apothecary pays a smaller fee.</summary>
    public static float PriceFactor(int typeLevel) => 0.9f - 0.035f * ClampLevel(typeLevel);

    private static int ClampLevel(int level) => Math.Clamp(level, 0, MaxCraftLevel);
}
