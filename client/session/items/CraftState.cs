/*
 * Holds the crafting state that the last update gave. Apply overwrites all of it, reads the recipe
 * entries with ParseRecipe and raises Revision at the end. Level, CanCraft and SlotsUsed are
 * worked out from the stored values at each read, so Apply need not set them.
 */
using System.Globalization;
using Game.Shared;

namespace Game.Client;

internal sealed class CraftState
{
    public int Revision { get; private set; }
    public bool IsCrafter { get; private set; }

    /// <summary>The success percent at which each recipe was learned.</summary>
    public IReadOnlyDictionary<string, int> KnownRecipes { get; private set; } = new Dictionary<string, int>();
    public int Points { get; private set; }
    public int[] TypeLevels { get; private set; } = new int[6];
    public int PointsFree { get; private set; }
    public int Respecs { get; private set; }
    public int Slots { get; private set; }
    public bool AtMaster { get; private set; }
    public bool AtAnvil { get; private set; }

    /// <summary>Whoever is on the crafter's trial may, too: it is passed by crafting.</summary>
    public bool CanCraft => IsCrafter || KnownRecipes.ContainsKey(Crafting.HammerRecipeId);
    public int Level => Crafting.LevelForPoints(Points);

    /// <summary>The trial's own recipe takes no slot.</summary>
    public int SlotsUsed => KnownRecipes.Keys.Count(id => id != Crafting.HammerRecipeId);

    /// <summary>
    /// Index 0 of the array is not read here. Any type but General that is below 1 or past the end
    /// counts as level 0.
    /// </summary>
    public int TypeLevel(int type) => type == (int)CraftType.General ? Level
        : type > 0 && type < TypeLevels.Length ? TypeLevels[type]
        : 0;

    public void Apply(CraftingUpdate? update)
    {
        if (update == null)
            return;
        IsCrafter = update.IsCrafter;
        var recipes = new Dictionary<string, int>();
        foreach (var entry in update.KnownRecipes ?? [])
        {
            // An id that comes twice keeps the percent of its last entry.
            var (id, percent) = ParseRecipe(entry);
            recipes[id] = percent;
        }
        KnownRecipes = recipes;
        Points = update.GenericPoints;
        // A missing array, or one of fewer than six entries, becomes six zeros, so indexes 1 to 5
        // exist after each update.
        TypeLevels = update.TypeLevels is { Length: > 5 } levels ? levels : new int[6];
        PointsFree = update.FreePoints;
        Respecs = update.Respecs;
        Slots = update.Slots;
        AtMaster = update.AtMaster;
        AtAnvil = update.AtAnvil;
        Revision++;
    }

    private static (string Id, int Percent) ParseRecipe(string entry)
    {
        // Splits at the last colon, so an id may hold colons itself: "a:b:75" gives "a:b" and 75.
        // Without a number after it the whole entry is the id, at 100 percent: "a:b" stays "a:b".
        var colon = entry.LastIndexOf(':');
        return colon > 0 && int.TryParse(entry.AsSpan(colon + 1), NumberStyles.Integer, CultureInfo.InvariantCulture, out var percent)
            ? (entry[..colon], percent)
            : (entry, 100);
    }
}
