namespace Game.Shared;

/// <summary>The groups of drops, each with a drop rate of its own, and the pieces of gear that mobs leave.</summary>
public static partial class MobCatalog
{
    public const int GroupMats = 1;
    public const int GroupScrolls = 2;
    public const int GroupAlways = 3;
    public const int GroupRecipe = 5;
    public const int GroupEssence = 6;
    public const int GroupCommonGear = 60;
    public const int GroupBossGear = 61;
    public const int GroupRareGear = 62;

    public const int FamilyArmor = 0;
    public const int FamilyAccessory = 1;
    public const int FamilyWeapon = 2;
    public const int FamilyJewel = 3;

    public const int MaxDropCopies = 1000;

    public static string[] WeaponKeys => ["sword1h", "sword2h", "blunt1h", "blunt2h", "duals", "bow", "wand", "staff"];

    public static string[] BodyKeys => ["heavy", "light", "robe"];

    public static string[] SmallKeys => ["helm", "gloves", "boots", "shield"];

    public static string[] ArmourKeys => [.. BodyKeys, .. SmallKeys];

    public static string[] JewelKeys => ["necklace", "ring", "earring"];

    public static (int Family, string[] Keys)[] GearFamilies =>
    [
        (FamilyArmor, BodyKeys),
        (FamilyAccessory, SmallKeys),
        (FamilyWeapon, WeaponKeys),
        (FamilyJewel, JewelKeys),
    ];

    public static int GearGroupId(int family, ItemRarity rarity) => 10 + 10 * family + (int)rarity;

    public static bool IsGearGroup(int groupId) => groupId > 9;

    public static bool IsGuaranteedGroup(int groupId) => groupId is GroupMats or GroupScrolls or GroupAlways;

    /// <summary>Groups that depend on the level and rank of the kill, not on the template.</summary>
    public static bool IsCreatureGroup(int groupId) => IsGearGroup(groupId) || groupId is GroupMats or GroupRecipe or GroupEssence;

    public static string GroupName(int groupId) => groupId switch
    {
        GroupMats => "mats",
        GroupScrolls => "scrolls",
        GroupAlways => "always",
        GroupRecipe => "recipe",
        GroupEssence => "essence",
        GroupCommonGear => "common",
        GroupBossGear => "boss",
        GroupRareGear => "rare",
        < 10 => "other",
        < 20 => "armor",
        < 30 => "accessory",
        < 40 => "weapon",
        _ => "jewel",
    };

    /// <summary>The item level of the gear that a mob of this level leaves.</summary>
    public static int GearTier(int level) => GradePenalty.GradeLevels[GradePenalty.StepForLevel(level)];

    /// <summary>The tier of recipes and parts; 0 below level 40, where there are none.</summary>
    public static int CraftTier(int level) => level < 40 ? 0 : GearTier(level);

    // -1 for tier 0.
    private static int TierIndex(int craftTier) => Crafting.EssenceGrade(craftTier);

    public static float EffectiveRate(int groupId, float playerMult = 1) =>
        RateConfig.World.DropChance * RateConfig.DropGroupRate(GroupName(groupId)) * Math.Max(0, playerMult);

    public static float ItemWeight(DropEntry entry) => entry.Chance * RateConfig.DropItemRate(entry.ItemId);

    public static float EffectiveChance(DropEntry entry, float playerMult = 1) =>
        ItemWeight(entry) * EffectiveRate(entry.GroupId, playerMult);

    /// <summary>How many copies a roll from 0 to 1 gives. A chance of 2.3 is two copies, and often enough a third.</summary>
    public static int DropCopies(float chance, double roll)
    {
        if (chance <= 0)
            return 0;
        var capped = Math.Min(chance, MaxDropCopies);
        var whole = (int)capped;
        return roll < capped - whole ? whole + 1 : whole;
    }

    /// <summary>A row for an expected number of items per kill. Above one item it varies by 40 %.</summary>
    public static DropEntry RateEntry(string itemId, double rate, int groupId)
    {
        if (rate <= 1)
            return new(itemId, (float)rate, GroupId: groupId);
        var min = Math.Max(1, (int)Math.Floor(0.6 * rate));
        var max = Math.Max(min, (int)Math.Ceiling(1.4 * rate));
        return new(itemId, (float)(rate / ((min + max) / 2.0)), min, max, GroupId: groupId);
    }
}
