/*
 * Computes what enchanting adds to an item's stats and rolls the outcome of an attempt. The stat
 * methods pick an amount per level by slot, weapon kind or grade and pass it to Delta, or give 0
 * for a slot they do not cover. Grades come from the steps of GradePenalty and index the tables
 * here. Attempt neither checks the scroll against the item nor changes the item: CanEnchant
 * answers the first, and the caller has to apply the returned result and level.
 */
namespace Game.Shared;

public static class EnchantRules
{
    public const int MaxEnchant = 16;
    public const int ArmorDefPerEnchant = 3;
    public const int JewelMDefPerEnchant = 3;
    public const int WeaponMAtkPerEnchant = 6;
    public const int WeaponAtkPerEnchant1H = 6; // Dual blades too.
    public const int WeaponAtkPerEnchant2H = 8; // Swords and blunts; bows have a table.

    // Indexed by EnchantGrade, None to S.
    public static readonly int[] BowAtkPerEnchant = [10, 10, 12, 14, 16, 18, 20];
    /// <summary>
    /// An item of level 52 is at step 3, so at +4 it gains 4 * 15 = 60 HP; the three lower grades
    /// gain none.
    /// </summary>
    public static readonly int[] ArmorHpPerEnchant = [0, 0, 0, 15, 20, 25, 30];
    public static readonly int[] JewelMpPerEnchant = [0, 0, 0, 1, 2, 3, 5];

    /// <summary>
    /// The key is the level before the attempt: reaching +3 is certain, going from 8 to 9 has 0.66,
    /// and from 15 to 16 only 0.05.
    /// </summary>
    public static float SuccessChance(int currentLevel) => currentLevel switch
    {
        < 3 => 1,
        < 9 => 0.66f,
        < 15 => 0.33f,
        15 => 0.05f,
        _ => 0,
    };

    public static int AtkPerEnchant(ItemDef def)
    {
        if (def.Slot != EquipSlot.Weapon)
            return 0;
        // A bow of level 61 is at step 4 and gains 16 per level; dual blades fall to the last arm.
        return def.WeaponType switch
        {
            WeaponType.Bow => BowAtkPerEnchant[(int)GradeOf(def)],
            WeaponType.TwoHandedSword or WeaponType.TwoHandedBlunt => WeaponAtkPerEnchant2H,
            _ => WeaponAtkPerEnchant1H,
        };
    }

    public static int AtkDelta(ItemDef def, int enchant) => Delta(enchant, AtkPerEnchant(def));

    public static int MAtkDelta(ItemDef def, int enchant) =>
        def.Slot == EquipSlot.Weapon ? Delta(enchant, WeaponMAtkPerEnchant) : 0;

    public static int DefDelta(ItemDef def, int enchant) =>
        def.Slot == EquipSlot.Armor ? Delta(enchant, ArmorDefPerEnchant) : 0;

    public static int MDefDelta(ItemDef def, int enchant) =>
        def.Slot == EquipSlot.Jewel ? Delta(enchant, JewelMDefPerEnchant) : 0;

    /// <summary>
    /// Shields gain HP here, although DefDelta gives them nothing.
    /// </summary>
    public static int HpDelta(ItemDef def, int enchant) =>
        def.Slot is EquipSlot.Armor or EquipSlot.Shield ? Delta(enchant, ArmorHpPerEnchant[(int)GradeOf(def)]) : 0;

    public static int MpDelta(ItemDef def, int enchant) =>
        def.Slot == EquipSlot.Jewel ? Delta(enchant, JewelMpPerEnchant[(int)GradeOf(def)]) : 0;

    /// <summary>
    /// The cast relies on EnchantGrade running in the same order as the steps 0 to 6.
    /// </summary>
    public static EnchantGrade GradeOf(int itemLevel) => (EnchantGrade)GradePenalty.StepForLevel(itemLevel);

    /// <summary>
    /// An item without a level of its own gets one from its legacy letter: B counts as 40, which is
    /// step 2.
    /// </summary>
    public static EnchantGrade GradeOf(ItemDef def) => GradeOf(GradePenalty.ItemGradeLevel(def));

    public static string GradeName(EnchantGrade grade) =>
        grade is >= EnchantGrade.E and <= EnchantGrade.S ? grade.ToString() : "F";

    /// <param name="enchant">What the target has already.</param>
    public static bool CanEnchant(ItemDef scroll, ItemDef target, int enchant) => ItemCatalog.IsEnchantScroll(scroll)
        && ItemCatalog.IsEquippable(target) && !ItemCatalog.IsCommonGear(target) && enchant < MaxEnchant && Accepts(scroll, target);

    /// <summary>Whether the scroll fits the grade of the item, which may be beyond enchanting for other reasons.</summary>
    public static bool Accepts(ItemDef scroll, ItemDef target) =>
        scroll.ScrollGrade != EnchantGrade.None && scroll.ScrollGrade == GradeOf(target);

    /// <summary>What a failure costs.</summary>
    public static string FailureText(ScrollKind kind) => kind switch
    {
        ScrollKind.Normal => "the item is DESTROYED",
        ScrollKind.Greater => "the enchant drops by 1",
        ScrollKind.Safe => "nothing — the enchant is kept",
        _ => "nothing",
    };

    public static (EnchantResult Result, int Enchant) Attempt(int currentLevel, ScrollKind kind, Random rng)
    {
        // Without this exit the zero chance at the maximum would count as a failure, and a Normal
        // scroll would break the item.
        if (currentLevel >= MaxEnchant)
            return (EnchantResult.Failed, currentLevel);
        // NextDouble stays below 1, so a chance of 1 cannot fail.
        if (rng.NextDouble() < SuccessChance(currentLevel))
            return (EnchantResult.Success, currentLevel + 1);
        // A broken item keeps its level in the result, so only Broke tells of the loss. A failed
        // Greater scroll takes 5 to 4.
        return kind switch
        {
            ScrollKind.Normal => (EnchantResult.Broke, currentLevel),
            ScrollKind.Greater => (EnchantResult.Downgraded, Math.Max(0, currentLevel - 1)),
            _ => (EnchantResult.Failed, currentLevel),
        };
    }

    /// <summary>
    /// A negative enchant counts as 0, so it cannot lower a stat.
    /// </summary>
    private static int Delta(int enchant, int perLevel) => Math.Max(0, enchant) * perLevel;
}
