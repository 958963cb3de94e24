using static Game.Shared.ItemCatalog;

namespace Game.Shared;

/// <summary>Recipe books: at which percents they exist, what they cost, who sells and who drops them.</summary>
public static partial class Crafting
{
    public const float ShopRecipePriceFraction = 1f / 30f; // Of the item's value, for a book at 100 %.

    /// <summary>Every success percent that a recipe book can carry.</summary>
    public static IReadOnlyList<int> RecipePercents { get; } = [20, 40, 60, 100];

    /// <summary>The gold price of learning a recipe, by the crafting level that gates it.</summary>
    public static IReadOnlyList<int> LearnPriceLadder { get; } =
    [
        20_000, 50_000, 100_000, 200_000, 400_000, 700_000, 1_000_000, 1_500_000, 2_000_000, 3_000_000, 4_000_000,
    ];

    private static readonly GenericCraft[] Generics =
    [
        new(MinorPotion, 0), new(MinorManaPotion, 0),
        new(SpeedPotionU, 1), new(CastPotionU, 1), new(AtkPotionU, 1),
        new(HealingPotion, 2), new(ManaPotion, 2),
        new(BoxWarRune1h, 4), new(BoxSpellRune1h, 4),
        new(GreaterPotion, 6), new(GreaterManaPotion, 6),
        new(BoxWarRune2h, 8), new(BoxSpellRune2h, 8),
        new(InstantPotion, 10), new(DashPotionM, 10),
    ];

    /// <summary>The consumables that an apothecary can make, with the crafting level each asks for.</summary>
    public static IReadOnlyList<GenericCraft> GenericLadder() => Generics;

    public static int GenericLevel(string? outputId)
    {
        foreach (var (id, level) in Generics)
        {
            if (id == outputId)
                return level;
        }

        return -1;
    }

    public static bool MasterSellsGeneric(string? outputId) => GenericLevel(outputId) is 0 or 2;

    /// <summary>Whether mobs of a tier drop the recipe books of a level. Those of level 10 drop nowhere.</summary>
    public static bool GenericDropsAtTier(int level, int tier) =>
        (level, tier) is (0, 40) or (1, 40) or (1, 52) or (2, 52) or (4, 61) or (6, 76) or (8, 80);

    // Level 1 is cheaper than its place on the ladder.
    public static int GenericRecipePrice(int level) => level == 1 ? 17_000 : LearnPriceLadder[level];

    public static int[] RecipePercentsFor(int itemLevel) => itemLevel switch
    {
        >= 80 => [40, 60],
        >= 76 => [20, 40, 60],
        >= 61 => [60, 100],
        _ => [100],
    };

    public static int RecipePrice(int itemPrice, int percent) =>
        Math.Max(1, (int)Math.Round(itemPrice * (double)ShopRecipePriceFraction * percent / 100));

    public static bool MasterSellsRecipeFor(int itemLevel) => itemLevel is 40 or 52;
}
