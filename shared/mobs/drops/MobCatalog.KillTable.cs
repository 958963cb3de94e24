/*
 * Builds the list of drop rows for one kill, as chances and not as rolled items. KillTable keeps
 * the template's rows that still fit the level, takes the level-bound groups afresh from
 * CreatureDrops, and adds scrolls for elites and bosses. For a boss it then swaps certain
 * consumables for StandardDrops rows at boss chances. The mob's reward multiplier comes last, so
 * it scales the rows of each of these steps.
 */
namespace Game.Shared;

/// <summary>What a kill can leave behind.</summary>
public static partial class MobCatalog
{
    public const int HealingPotionDropMaxLevel = 40;

    /// <summary>Every drop of one kill. The mob's level may differ from its template's.</summary>
    public static List<DropEntry> KillTable(MobType type, int level, MobRank rank)
    {
        // A template without drops leaves nothing at any rank: the scrolls for elites and bosses
        // are not added either.
        if (type.Drops is not { Length: > 0 } own)
            return [];

        // Gear, materials and recipes are stored for the template's own level: make them anew for this kill.
        List<DropEntry> table =
        [
            .. own.Where(entry => entry.AppliesAtLevel(level) && !IsCreatureGroup(entry.GroupId)),
            .. CreatureDrops(type, level, rank),
        ];
        if (rank != MobRank.Normal)
        {
            table.AddRange(EnchantScrollDrops(level, rank));
            table.AddRange(UtilityScrollDrops(level, rank));
        }
        if (rank == MobRank.Boss)
        {
            // The old rows must go before the boss rows come in, since both match the same test.
            // The test names the items whose chance in StandardDrops depends on the boss flag, so
            // the two lists have to change together. These rows follow the template's level, not
            // the level of the kill.
            table.RemoveAll(entry => IsBossKeptConsumable(entry.ItemId));
            table.AddRange(StandardDrops(type.Level, type.Category, type.Id, boss: true)
                .Where(entry => IsBossKeptConsumable(entry.ItemId)));
        }

        // The reward scales the chance and leaves quantities alone: a reward of 2 turns 0.03 into
        // 0.06. A mob without a Mod counts as 1, which returns the table as it is.
        var reward = type.Mod?.Reward ?? 1;
        return reward == 1 ? table : table.ConvertAll(entry => entry with { Chance = reward * entry.Chance });
    }

    /// <summary>The consumables and scrolls that every ordinary mob carries.</summary>
    public static DropEntry[] StandardDrops(int level, MobCategory category, string id, bool boss = false)
    {
        var drops = new List<DropEntry>();

        void Add(bool applies, string itemId, float chance, int groupId)
        {
            if (applies)
                drops.Add(new(itemId, chance, GroupId: groupId));
        }

        // The bands overlap, so a level 45 mob carries both the E and the D scroll, at 0.002 and
        // 0.0015. Above level 79 none of the four applies.
        Add(level is >= 20 and <= 51, ItemCatalog.ScrollNormalE, 0.4f * 0.005f, GroupScrolls);
        Add(level is >= 40 and <= 60, ItemCatalog.ScrollNormalD, 0.3f * 0.005f, GroupScrolls);
        Add(level is >= 52 and <= 75, ItemCatalog.ScrollNormalC, 0.2f * 0.005f, GroupScrolls);
        Add(level is >= 61 and <= 79, ItemCatalog.ScrollNormalB, 0.15f * 0.005f, GroupScrolls);

        // One ordinary mob in three carries buff potions, always the same ones.
        var buffs = boss || StableHash(id + "/buffpot") % 3 == 0;
        // An ordinary carrier has a fifth of the boss's chance: 0.2 * 0.0105 = 0.0021 for each of
        // the lesser potions.
        var buffScale = boss ? 1 : 0.2f;
        foreach (var potion in (string[])[ItemCatalog.SpeedPotionC, ItemCatalog.CastPotionC, ItemCatalog.AtkPotionC])
            Add(buffs && level <= 51, potion, buffScale * 0.0105f, GroupScrolls);
        foreach (var potion in (string[])[ItemCatalog.SpeedPotionU, ItemCatalog.CastPotionU, ItemCatalog.AtkPotionU])
            Add(buffs && level is >= 40 and <= 60, potion, buffScale * 0.0053f, GroupScrolls);

        var dashScale = boss ? 1 : 1 / 3f;
        Add(level <= 60, ItemCatalog.DashPotionC, dashScale * 0.0105f, GroupScrolls);
        Add(level >= 52, ItemCatalog.DashPotionU, dashScale * 0.0053f, GroupScrolls);

        // Below level 40 both rows give the minor potion, 0.03 in sum. At exactly 40 the second
        // row turns into the healing potion, and above 40 neither applies.
        Add(level <= HealingPotionDropMaxLevel, ItemCatalog.MinorPotion, 0.02f, GroupAlways);
        Add(level <= HealingPotionDropMaxLevel,
            level == HealingPotionDropMaxLevel ? ItemCatalog.HealingPotion : ItemCatalog.MinorPotion, 0.01f, GroupAlways);
        Add(KeepsStarterReturnScroll(id), ItemCatalog.ScrollReturn, 0.025f, GroupAlways);

        // These rows add up with level: a mob of 84 or more has all six. The boss flag raises just
        // the first two, fivefold and twofold.
        Add(level >= 40, ItemCatalog.AttrScrollCommon, boss ? 0.012f : 0.0024f, 0);
        Add(level >= 52, ItemCatalog.AttrScrollUncommon, boss ? 0.006f : 0.003f, 0);
        Add(level >= 61, ItemCatalog.AttrScrollRare, 0.002f, 0);
        Add(level >= 76, ItemCatalog.AttrScrollEpic, 0.008f, 0);
        Add(level >= 80, ItemCatalog.AttrScrollLegendary, 0.003f, 0);
        Add(level >= 84, ItemCatalog.AttrScrollMythic, 0.001f, 0);
        return [.. drops];
    }

    /// <summary>Enchant scrolls of elites and bosses, by the grade of their level.</summary>
    public static IEnumerable<DropEntry> EnchantScrollDrops(int level, MobRank rank)
    {
        var grade = EnchantRules.GradeOf(level);
        if (grade == EnchantGrade.None || rank == MobRank.Normal)
            yield break;
        if (rank == MobRank.Elite)
        {
            yield return new(ItemCatalog.EnchantScrollKey(ScrollKind.Normal, grade), 0.03f);
            yield break;
        }

        yield return new(ItemCatalog.EnchantScrollKey(ScrollKind.Normal, grade), 0.1f);
        // A boss also drops the normal scroll one grade down, which grade E leaves out.
        if (grade != EnchantGrade.E)
            yield return new(ItemCatalog.EnchantScrollKey(ScrollKind.Normal, grade - 1), 0.1f);
        yield return new(ItemCatalog.EnchantScrollKey(ScrollKind.Greater, grade), 0.03f);
        yield return new(ItemCatalog.EnchantScrollKey(ScrollKind.Safe, grade), 0.0015f);
    }

    /// <summary>Scrolls of return and resurrection of elites and bosses.</summary>
    public static IEnumerable<DropEntry> UtilityScrollDrops(int level, MobRank rank)
    {
        if (rank == MobRank.Normal)
            yield break;
        // Bosses get twice the elite chance: below level 75 a scroll of return has 0.05 instead of
        // 0.025. From 75 the plain scrolls get a little rarer and the ultimate ones join them.
        var mult = rank == MobRank.Boss ? 2 : 1;
        var high = level >= 75;
        yield return new(ItemCatalog.ScrollReturn, (high ? 0.02f : 0.025f) * mult, GroupId: GroupAlways);
        yield return new(ItemCatalog.ScrollResurrect, (high ? 0.002f : 0.0025f) * mult, GroupId: GroupAlways);
        if (high)
        {
            yield return new(ItemCatalog.ScrollReturnUltimate, 0.0015f * mult, GroupId: GroupAlways);
            yield return new(ItemCatalog.ScrollResurrectUltimate, 0.00015f * mult, GroupId: GroupAlways);
        }
    }

    public static bool KeepsStarterReturnScroll(string mobId) => mobId is "ridgeback_pup" or "fox" or "goblin_scout";

    /// <summary>What a boss drops at the better chances of a boss, in place of the template's own rows.</summary>
    public static bool IsBossKeptConsumable(string itemId) => itemId
        is ItemCatalog.SpeedPotionC or ItemCatalog.CastPotionC or ItemCatalog.AtkPotionC
        or ItemCatalog.SpeedPotionU or ItemCatalog.CastPotionU or ItemCatalog.AtkPotionU
        or ItemCatalog.DashPotionC or ItemCatalog.DashPotionU
        or ItemCatalog.AttrScrollCommon or ItemCatalog.AttrScrollUncommon;
}
