using System.Globalization;

namespace Game.Shared;

/// <summary>What one craft consumes and how much it teaches, and the gear that is sold for essences.</summary>
public static partial class Crafting
{
    public const int EssenceShopTier = 52;

    // Craft points for one item used up.
    public static IReadOnlyDictionary<string, double> BaseWeights { get; } = new Dictionary<string, double>
    {
        ["mat_iron"] = 0.1,
        ["mat_wood"] = 0.1,
        ["mat_thread"] = 0.1,
        ["mat_leather"] = 0.1,
        ["mat_gem"] = 0.2,
        [AlloyId] = 6,
        [ItemCatalog.VolcanicAsh] = 14,
        [ItemCatalog.VolcanicStone] = 14,
        [ItemCatalog.VolcanicBar] = 540,
    };

    // By gear tier, by rung and by essence grade.
    public static IReadOnlyList<double> PartWeight { get; } = [3.2, 110, 990, 2300, 4900];
    public static IReadOnlyList<double> NightWeight { get; } = [0.16, 8.6, 99, 650, 7000];
    public static IReadOnlyList<double> EssenceWeight { get; } = [0.12, 2.1, 12, 20, 35];

    // By break column.
    public static IReadOnlyList<int> T52ShopCobalt { get; } = [750, 675, 450, 250, 150, 375, 125, 63];
    public static IReadOnlyList<int> T52ShopDarksteel { get; } = [6750, 6075, 4050, 2250, 1350, 3375, 1125, 563];

    /// <summary>How many of an input one craft consumes. Only gear recipes have a percent that lowers it.</summary>
    public static int InputQty(Recipe recipe, RecipeInput input, int percent) =>
        !recipe.IsGear || IsFixedInput(input.ItemId) ? input.Qty : ScaledQty(input.Qty, percent);

    public static double CraftWeight(string itemId)
    {
        if (BaseWeights.TryGetValue(itemId, out var weight))
            return weight;
        if (itemId.StartsWith("part_", StringComparison.Ordinal))
            return At(PartWeight, IndexIn(GearTiers, NumberAfter(itemId, "_t")));
        if (IsFixedInput(itemId))
            return At(NightWeight, NumberAfter(itemId, "_"));
        return At(EssenceWeight, IndexIn(EssenceIds, itemId));
    }

    public static int CraftPoints(Recipe recipe, int percent = 100)
    {
        if (recipe.QuestOnly)
            return 0;

        // An apothecary's craft teaches as much as making a ring of the same level.
        if (recipe.Type == CraftType.Apothecary)
        {
            var tier = GearTiers.LastOrDefault(level => level <= recipe.LearnLevel);
            return RecipeCatalog.Get($"craft_ring_t{tier}") is { } ring ? CraftPoints(ring) : 0;
        }

        var usedPercent = percent < 1 ? 100 : percent;
        var points = 0.0;
        foreach (var input in recipe.Inputs)
            points += CraftWeight(input.ItemId) * InputQty(recipe, input, usedPercent);
        return (int)Math.Round(points, MidpointRounding.AwayFromZero);
    }

    /// <summary>The price of a plain cobalt piece in essences; null for everything else.</summary>
    public static EssenceYield[]? EssenceShopPrice(ItemDef def)
    {
        if (def.ItemLevel != EssenceShopTier || def.Rarity != ItemRarity.Mythic || !ItemCatalog.IsBaseTier(def.Id))
            return null;

        var column = BreakColumn(def);
        return column < 0
            ? null
            : [new(EssenceIds[1], T52ShopCobalt[column]), new(EssenceIds[0], T52ShopDarksteel[column])];
    }

    private static double At(IReadOnlyList<double> weights, int index) => index >= 0 && index < weights.Count ? weights[index] : 0;

    private static int IndexIn<T>(IReadOnlyList<T> list, T value)
    {
        for (var i = 0; i < list.Count; i++)
        {
            if (EqualityComparer<T>.Default.Equals(list[i], value))
                return i;
        }

        return -1;
    }

    private static int NumberAfter(string id, string mark) =>
        int.TryParse(id.AsSpan(id.LastIndexOf(mark, StringComparison.Ordinal) + mark.Length),
            NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            ? number
            : -1;
}
