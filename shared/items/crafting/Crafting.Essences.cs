namespace Game.Shared;

/// <summary>Essences: what gear breaks down into, by grade (D, C, B, A, S) and kind of gear.</summary>
public static partial class Crafting
{
    public readonly record struct EssenceYield(string EssenceId, int Qty);

    public static IReadOnlyList<string> EssenceIds { get; } = ["essence_d", "essence_c", "essence_b", "essence_a", "essence_s"];
    public static IReadOnlyList<int> EssenceItemLevels { get; } = [40, 52, 61, 76, 80];
    public static IReadOnlyList<int> EssenceSellPrice { get; } = [1_500, 4_500, 7_500, 12_500, 25_000];

    public static IReadOnlyList<int[]> MythicBreak { get; } =
    [
        // two-handed, one-handed, body, helm or shield, gloves or boots, necklace, earring, ring
        [1143, 1029, 686, 381, 229, 571, 190, 95],
        [1200, 1080, 720, 400, 240, 600, 200, 100],
        [3200, 2880, 1920, 1067, 640, 1600, 533, 267],
        [3840, 3456, 2304, 1280, 768, 1920, 640, 320],
        [9600, 8640, 5760, 3200, 1920, 4800, 1600, 800],
    ];

    // Common gear of grade A and S yields nothing.
    public static IReadOnlyList<int[]> CommonBreak { get; } =
    [
        [57, 51, 34, 19, 11, 29, 10, 5],
        [60, 54, 36, 20, 12, 30, 10, 5],
        [160, 144, 96, 53, 32, 80, 27, 13],
    ];

    /// <summary>The column of an item in the break tables, or -1.</summary>
    public static int BreakColumn(ItemDef def) => def switch
    {
        { Slot: EquipSlot.Weapon } => WeaponTypes.IsTwoHanded(def.WeaponType) ? 0 : 1,
        { Slot: EquipSlot.Armor, ArmorSlot: ArmorSlot.Body } => 2,
        { Slot: EquipSlot.Armor, ArmorSlot: ArmorSlot.Head } or { Slot: EquipSlot.Shield } => 3,
        { Slot: EquipSlot.Armor, ArmorSlot: ArmorSlot.Gloves or ArmorSlot.Boots } => 4,
        { Slot: EquipSlot.Jewel, JewelType: JewelType.Necklace } => 5,
        { Slot: EquipSlot.Jewel, JewelType: JewelType.Earring } => 6,
        { Slot: EquipSlot.Jewel, JewelType: JewelType.Ring } => 7,
        _ => -1,
    };

    public static int EssenceGrade(int itemLevel) => itemLevel switch
    {
        >= 80 => 4,
        >= 76 => 3,
        >= 61 => 2,
        >= 52 => 1,
        >= 40 => 0,
        _ => -1,
    };

    /// <summary>What breaking an item yields. Borrowed and bound gear yields nothing.</summary>
    public static EssenceYield? BreakYield(ItemDef? def)
    {
        if (def == null || def.ItemLevel <= 0 || def.WornLifetimeSeconds >= 1 || !def.Tradable)
            return null;

        var table = def.Rarity switch
        {
            ItemRarity.Common => CommonBreak,
            ItemRarity.Mythic => MythicBreak,
            _ => [],
        };
        var grade = EssenceGrade(def.ItemLevel);
        var column = BreakColumn(def);
        return grade < 0 || grade >= table.Count || column < 0
            ? null
            : new EssenceYield(EssenceIds[grade], table[grade][column]);
    }

    /// <summary>What is left of an enchanted item that a failed enchant destroys: a tenth of its yield for every level.</summary>
    public static EssenceYield? ShatterYield(ItemDef? def, int enchantBefore)
    {
        if (enchantBefore <= 0 || BreakYield(def) is not { } whole)
            return null;

        var tenths = enchantBefore * whole.Qty;
        return tenths <= 9 ? null : whole with { Qty = tenths / 10 };
    }
}
