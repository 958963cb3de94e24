/*
 * Answers questions about an item from its definition, without changing anything. The Is methods
 * test the slot and a few fields, and those about potions also look at the skill the item casts.
 * IconKey and CategoryOf choose by slot and accept null, while GradeLabel may open boxes within
 * boxes through CollectBoxGrades to find the gear inside. The level bounds at the top are shared
 * by several of the methods.
 */
namespace Game.Shared;

/// <summary>What the windows ask about an item: its kind, its short labels, its icon and its tab.</summary>
public static partial class ItemCatalog
{
    public const string NoGrade = "-";
    public const int CommonMinLevel = 1;
    public const int CommonMaxLevel = 61;
    public const int FGradeLevel = 1;
    public const int SGradeLevel = 80;

    /// <summary>
    /// Stops the search when boxes contain each other. The outer box has depth 0, so five layers
    /// are opened, depths 0 to 4.
    /// </summary>
    private const int MaxBoxDepth = 4;

    /// <summary>The categories of the pick-up filter; the player keeps a lowest rarity for each.</summary>
    public static IReadOnlyList<ItemCategory> PickupCategories { get; } =
        [ItemCategory.Gear, ItemCategory.Use, ItemCategory.Mats, ItemCategory.Boxes];

    /// <summary>Every key that <see cref="IconKey"/> can give.</summary>
    public static IReadOnlyList<string> IconKeys { get; } =
    [
        "sword", "greatsword", "blunt", "greathammer", "dual", "bow", "staff", "shield", "helmet",
        "heavy_armor", "light_armor", "robe", "gloves", "boots", "ring", "earring", "necklace", "rune",
        "potion", "mana_potion", "elixir", "enchant_scroll", "attribute_scroll", "scroll", "box", "quest", "material",
    ];

    public static bool IsPotion(ItemDef def) => def.Slot == EquipSlot.Consumable;

    /// <summary>
    /// Mana potions pass too, since only a cooldown and a skill are asked for; IsManaPotion narrows
    /// this by the effect of the skill.
    /// </summary>
    public static bool IsHealPotion(ItemDef def) =>
        def.Slot == EquipSlot.Consumable && def.PotionCooldownTicks > 0 && !string.IsNullOrEmpty(def.UseSkillId);

    public static bool IsManaPotion(ItemDef def) =>
        IsHealPotion(def) && SkillCatalog.Get(def.UseSkillId) is { } skill && (skill.Effect & SkillEffect.RestoreMp) != 0;

    /// <summary>
    /// Needs an item without a potion cooldown and a skill without cast time; the flag test passes
    /// if the skill has at least one of the AnyBuff bits.
    /// </summary>
    public static bool IsBuffPotion(ItemDef def) =>
        def is { Slot: EquipSlot.Consumable, PotionCooldownTicks: 0 }
        && SkillCatalog.Get(def.UseSkillId) is { CastTicks: 0 } skill
        && (skill.Effect & SkillEffect.AnyBuff) != 0;

    /// <summary>A consumable whose buff lasts a scroll's hour.</summary>
    public static bool IsBuffScroll(ItemDef def) =>
        def is { Slot: EquipSlot.Consumable, PotionCooldownTicks: 0 }
        && SkillCatalog.Get(def.UseSkillId) is { } skill
        && SkillCatalog.ConsumableBuffForm(skill) == BuffForm.Scroll;

    public static bool IsScroll(ItemDef def) => def.Slot == EquipSlot.Scroll;

    /// <summary>
    /// A scroll of return is a Scroll with ScrollKind.None, so the slot alone is not enough.
    /// </summary>
    public static bool IsEnchantScroll(ItemDef def) => def.Slot == EquipSlot.Scroll && def.ScrollKind != ScrollKind.None;

    public static bool IsAttributeScroll(ItemDef def) => def.AttrScroll != AttrScrollKind.None;

    public static bool IsQuestItem(ItemDef def) => def.Slot == EquipSlot.QuestItem;

    public static bool IsBox(ItemDef def) => def.Slot == EquipSlot.Box;

    public static bool IsRecipeBook(ItemDef def) => !string.IsNullOrEmpty(def.TeachesRecipeId);

    /// <summary>Weapons, armour and jewels. Shields are asked for on their own.</summary>
    public static bool IsEquippable(ItemDef def) => Crafting.IsGearSlot(def.Slot) && def.Slot != EquipSlot.Shield;

    public static bool IsCommonGear(ItemDef def) => def.Rarity == ItemRarity.Common && Crafting.IsGearSlot(def.Slot);

    /// <summary>Whether tiered gear of a level also exists as a Common copy.</summary>
    public static bool HasCommonTier(int itemLevel) => itemLevel is >= CommonMinLevel and <= CommonMaxLevel;

    /// <summary>Whether an id names the plain item of a tier ("bow_t40") and no copy or variant of it.</summary>
    public static bool IsBaseTier(string id)
    {
        // The last "_t" counts: "bow_t40" leaves "40" and passes, "bow_t40_common" leaves
        // "40_common" and fails, and "bow_t40_temp" leaves "emp" and fails.
        var mark = id.LastIndexOf("_t", StringComparison.Ordinal);
        if (mark < 0)
            return false;

        var tier = id.AsSpan(mark + 2);
        // An ending of "lo" is dropped before the digits are tested, so "heavy_t40lo" passes as
        // well.
        if (tier.EndsWith("lo", StringComparison.Ordinal))
            tier = tier[..^2];
        // The length test is needed because an empty span contains no wrong character and would
        // pass.
        return tier.Length > 0 && !tier.ContainsAnyExceptInRange('0', '9');
    }

    /// <summary>
    /// Gear above Common gives an empty text: a Mythic sword gives "", a Common one "Common", and a
    /// Mythic scroll "Mythic".
    /// </summary>
    public static string RarityLabel(ItemDef def) =>
        Crafting.IsGearSlot(def.Slot) && def.Rarity != ItemRarity.Common ? "" : def.Rarity.ToString();

    public static string TierLetter(int level) => GradePenalty.GradeNames[GradePenalty.StepForLevel(level)];

    /// <summary>The material that gear of a level is named after.</summary>
    public static string GradeTheme(int itemLevel) => itemLevel switch
    {
        >= 85 => "Seraphite",
        >= 83 => "Starstone",
        >= SGradeLevel => "Soulcrystal",
        >= 76 => "Adamantine",
        >= 61 => "Bloodsteel",
        >= 52 => "Cobalt",
        >= 40 => "Darksteel",
        >= 20 => "Electrum",
        _ => "Ferrite",
    };

    /// <summary>
    /// The first arm that fits wins, so the bounds must run downwards. Levels 40 to 60 give B and
    /// 61 to 79 give A; C and D are not used.
    /// </summary>
    public static ItemGrade TierGrade(int level) => level switch
    {
        >= SGradeLevel => ItemGrade.S,
        >= 61 => ItemGrade.A,
        >= 40 => ItemGrade.B,
        >= 20 => ItemGrade.E,
        _ => ItemGrade.F,
    };

    /// <summary>
    /// A null item matches no slot and gives "material". The order of tests matters for
    /// consumables: "mana" in the id wins over the cooldown. A new key here must also go into
    /// IconKeys.
    /// </summary>
    public static string IconKey(ItemDef? def) => def?.Slot switch
    {
        EquipSlot.Weapon => WeaponIcon(def),
        EquipSlot.Armor => ArmorIcon(def),
        EquipSlot.Consumable => def.Id.Contains("mana", StringComparison.Ordinal) ? "mana_potion"
            : def.PotionCooldownTicks > 0 ? "potion" : "elixir",
        EquipSlot.Scroll => def.AttrScroll != AttrScrollKind.None ? "attribute_scroll"
            : def.ScrollKind != ScrollKind.None ? "enchant_scroll" : "scroll",
        EquipSlot.QuestItem => "quest",
        EquipSlot.Shield => "shield",
        EquipSlot.Jewel => def.JewelType switch
        {
            JewelType.Earring => "earring",
            JewelType.Necklace => "necklace",
            _ => "ring",
        },
        EquipSlot.Box => "box",
        EquipSlot.Rune => "rune",
        _ => "material",
    };

    /// <summary>
    /// Recipe books lie in the Box slot but count as Use. Null and materials fall to Mats.
    /// </summary>
    public static ItemCategory CategoryOf(ItemDef? def) => def?.Slot switch
    {
        EquipSlot.Weapon or EquipSlot.Armor or EquipSlot.Shield or EquipSlot.Jewel or EquipSlot.Rune => ItemCategory.Gear,
        EquipSlot.QuestItem => ItemCategory.Quest,
        EquipSlot.Consumable or EquipSlot.Scroll => ItemCategory.Use,
        EquipSlot.Box => IsRecipeBook(def) ? ItemCategory.Use : ItemCategory.Boxes,
        _ => ItemCategory.Mats,
    };

    /// <summary>Whether a tab of the bag shows an item. The tab of all items leaves out the quest items.</summary>
    public static bool InCategory(ItemCategory tab, ItemDef? def) =>
        tab == ItemCategory.All ? CategoryOf(def) != ItemCategory.Quest : CategoryOf(def) == tab;

    /// <summary>
    /// The numbers are the positions in PickupCategories and must change with that list; All and
    /// Quest have no place in it and give -1.
    /// </summary>
    public static int PickupCategoryIndex(ItemCategory c) => c switch
    {
        ItemCategory.Gear => 0,
        ItemCategory.Use => 1,
        ItemCategory.Mats => 2,
        ItemCategory.Boxes => 3,
        _ => -1,
    };

    /// <summary>The level an item asks of its wearer; 0 for none.</summary>
    public static int RequiredLevel(ItemDef def) =>
        GradePenalty.ItemGradeLevel(def) is > FGradeLevel and var level ? level : 0;

    public static int MaxOfJewelType(JewelType t) => t is JewelType.Ring or JewelType.Earring ? 2 : 1;

    /// <summary>Orders jewels of one type: magic defence first, then MP, then HP.</summary>
    public static long JewelStrength(ItemDef def, int enchant) =>
        (def.MDefBonus + EnchantRules.MDefDelta(def, enchant)) * 1_000_000L
        + (def.MpBonus + EnchantRules.MpDelta(def, enchant)) * 1_000L
        + def.HpBonus;

    /// <summary>Sorting by this key puts the strongest jewel first.</summary>
    public static (long, string) JewelSlotOrder(ItemDef def, int enchant) => (-JewelStrength(def, enchant), def.Id);

    public static bool HasGrade(ItemDef def) => GradeLabel(def) != NoGrade;

    /// <summary>The grade letter of gear and essences; for a box the grades of the gear it can yield, best first.</summary>
    public static string GradeLabel(ItemDef def)
    {
        if (Crafting.IsGearSlot(def.Slot))
            return GradePenalty.GradeNameOf(def);

        // EssenceIds and EssenceItemLevels are read by the same index, so they must keep the same
        // length and order.
        for (var i = 0; i < Crafting.EssenceIds.Count; i++)
        {
            if (Crafting.EssenceIds[i] == def.Id)
                return TierLetter(Crafting.EssenceItemLevels[i]);
        }

        // The set drops repeated grades and sorts them upwards, hence the Reverse for best first.
        // An item that is not a known box adds nothing and gets NoGrade.
        var steps = new SortedSet<int>();
        CollectBoxGrades(def.Id, steps, 0);
        return steps.Count == 0 ? NoGrade : string.Join('/', steps.Reverse().Select(step => GradePenalty.GradeNames[step]));
    }

    private static void CollectBoxGrades(string boxId, SortedSet<int> steps, int depth)
    {
        if (depth > MaxBoxDepth || BoxCatalog.Get(boxId) is not { } box)
            return;

        foreach (var entry in box.Entries)
        {
            if (Get(entry.ItemId) is not { } item)
                continue;
            // Gear adds its grade step, a nested box is searched one layer deeper, and other items
            // are passed over.
            if (Crafting.IsGearSlot(item.Slot))
                steps.Add(GradePenalty.StepForLevel(GradePenalty.ItemGradeLevel(item)));
            else if (IsBox(item))
                CollectBoxGrades(item.Id, steps, depth + 1);
        }
    }

    /// <summary>
    /// The magic flag is tested first, so a magic blunt weapon shows as a staff.
    /// </summary>
    private static string WeaponIcon(ItemDef def) => def.IsMagicWeapon
        ? "staff"
        : def.WeaponType switch
        {
            WeaponType.Blunt => "blunt",
            WeaponType.Dual => "dual",
            WeaponType.Bow => "bow",
            WeaponType.TwoHandedSword => "greatsword",
            WeaponType.TwoHandedBlunt => "greathammer",
            _ => "sword",
        };

    /// <summary>
    /// Slot goes before weight: a heavy helmet gives "helmet". Body armour without a weight falls
    /// to "light_armor".
    /// </summary>
    private static string ArmorIcon(ItemDef def) => (def.ArmorSlot, def.Weight) switch
    {
        (ArmorSlot.Head, _) => "helmet",
        (ArmorSlot.Gloves, _) => "gloves",
        (ArmorSlot.Boots, _) => "boots",
        (_, ArmorWeight.Heavy) => "heavy_armor",
        (_, ArmorWeight.Robe) => "robe",
        _ => "light_armor",
    };
}
