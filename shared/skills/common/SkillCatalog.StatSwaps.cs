namespace Game.Shared;

// What stat swaps cost, which can be held together, and who is offered them.
public static partial class SkillCatalog
{
    public enum SwapStat
    {
        Con = 0,
        Agi = 1,
        Atk = 2,
        Wit = 3,
        Men = 4, // SPT to the player.
    }

    public const string SwapConAtk = "swap_con_atk";
    public const string SwapConAgi = "swap_con_dex";
    public const string SwapAgiAtk = "swap_dex_atk";
    public const string SwapAgiCon = "swap_dex_con";
    public const string SwapAtkAgi = "swap_atk_dex";
    public const string SwapAtkCon = "swap_atk_con";
    public const string SwapAtkWit = "swap_atk_wit";
    public const string SwapAtkMen = "swap_atk_men";
    public const string SwapWitAtk = "swap_wit_atk";
    public const string SwapWitMen = "swap_wit_men";
    public const string SwapMenAtk = "swap_men_atk";
    public const string SwapMenWit = "swap_men_wit";

    public const int StatSwapLearnLevel = 40;
    public const int StatSwapMaxPerStat = 5;
    public const int StatSwapMaxTotal = 9;

    internal sealed record Swap(string Id, string Name, SwapStat Up, SwapStat Down);

    internal static readonly Swap[] SwapTable =
    [
        new(SwapConAtk, "Fortitude (Power)",   SwapStat.Con, SwapStat.Atk),
        new(SwapConAgi, "Fortitude (Agility)", SwapStat.Con, SwapStat.Agi),
        new(SwapAgiAtk, "Agility (Power)",     SwapStat.Agi, SwapStat.Atk),
        new(SwapAgiCon, "Agility (Vigour)",    SwapStat.Agi, SwapStat.Con),
        new(SwapAtkAgi, "Power (Agility)",     SwapStat.Atk, SwapStat.Agi),
        new(SwapAtkCon, "Power (Vigour)",      SwapStat.Atk, SwapStat.Con),
        new(SwapAtkWit, "Power (Insight)",     SwapStat.Atk, SwapStat.Wit),
        new(SwapAtkMen, "Power (Spirit)",      SwapStat.Atk, SwapStat.Men),
        new(SwapWitAtk, "Insight (Power)",     SwapStat.Wit, SwapStat.Atk),
        new(SwapWitMen, "Insight (Spirit)",    SwapStat.Wit, SwapStat.Men),
        new(SwapMenAtk, "Spirit (Power)",      SwapStat.Men, SwapStat.Atk),
        new(SwapMenWit, "Spirit (Insight)",    SwapStat.Men, SwapStat.Wit),
    ];

    // By the number of rungs already held.
    private static readonly int[] StatSwapGold =
        [1_000_000, 2_000_000, 3_000_000, 4_000_000, 5_000_000, 5_000_000, 5_000_000, 5_000_000, 5_000_000];

    /// <summary>The stat that a swap raises and the one it lowers; null for any other skill.</summary>
    public static (SwapStat Up, SwapStat Down)? StatSwapOf(string skillId)
    {
        foreach (var swap in SwapTable)
            if (swap.Id == skillId)
                return (swap.Up, swap.Down);
        return null;
    }

    public static int StatSwapRungPrice(int rungsOwned) => StatSwapGold[Math.Clamp(rungsOwned, 0, StatSwapGold.Length - 1)];

    /// <summary>The price of going from one number of rungs to another.</summary>
    public static long StatSwapPriceRange(int from, int to)
    {
        var gold = 0L;
        for (var owned = Math.Max(0, from); owned < to; owned++)
            gold += StatSwapRungPrice(owned);
        return gold;
    }

    public static int StatSwapRungsOwned(IEnumerable<KeyValuePair<string, int>> learned) =>
        learned.Where(skill => StatSwapOf(skill.Key) is not null).Sum(skill => skill.Value);

    /// <summary>By how much all learned swaps together raise a stat; what others take from it does not count.</summary>
    public static int StatSwapRaiseOf(SwapStat stat, IEnumerable<KeyValuePair<string, int>> learned) =>
        learned.Where(skill => StatSwapOf(skill.Key)?.Up == stat).Sum(skill => skill.Value);

    /// <summary>Why a swap cannot be taken to a level, or null when it can.</summary>
    public static string? StatSwapConflict(string skillId, int targetLevel, IReadOnlyDictionary<string, int> learned)
    {
        if (StatSwapOf(skillId) is not var (up, _))
            return null;
        var added = targetLevel - learned.GetValueOrDefault(skillId);
        if (added <= 0)
            return null;

        var raised = StatSwapRaiseOf(up, learned);
        if (added > StatSwapMaxPerStat - raised)
            return $"{Label(up)} may only be raised by {StatSwapMaxPerStat}. You are already at +{raised}.";
        var owned = StatSwapRungsOwned(learned);
        return added > StatSwapMaxTotal - owned
            ? $"You may move {StatSwapMaxTotal} stat points in total, and you have spent {owned}."
            : null;
    }

    /// <summary>The change of every stat that the learned swaps touch, zero included.</summary>
    public static Dictionary<SwapStat, int> StatSwapNet(IEnumerable<KeyValuePair<string, int>> learned)
    {
        var net = new Dictionary<SwapStat, int>();
        foreach (var (id, level) in learned)
            if (level > 0 && StatSwapOf(id) is var (up, down))
            {
                net[up] = net.GetValueOrDefault(up) + level;
                net[down] = net.GetValueOrDefault(down) - level;
            }
        return net;
    }

    /// <summary>Why a purchase of several rungs is refused, or null and its price.</summary>
    public static string? StatSwapBasketConflict(
        IReadOnlyDictionary<string, int> learned, IEnumerable<(string Id, int Count)> basket, out long gold)
    {
        gold = 0;
        var owned = StatSwapRungsOwned(learned);
        var after = new Dictionary<string, int>(learned);
        var bought = 0;
        foreach (var (id, count) in basket)
        {
            if (count < 1)
                continue;
            if (StatSwapOf(id) is null)
                return "That is not a stat swap.";

            // Rung by rung, so that a huge count is refused at the first limit instead of overflowing.
            for (var i = 0; i < count; i++)
            {
                var next = after.GetValueOrDefault(id) + 1;
                if (StatSwapConflict(id, next, after) is { } refusal)
                    return refusal;
                after[id] = next;
            }
            bought += count;
        }
        if (bought == 0)
            return "Nothing selected.";
        gold = StatSwapPriceRange(owned, owned + bought);
        return null;
    }

    /// <summary>The swaps a class is offered, in the order in which it sees them.</summary>
    public static IEnumerable<string> StatSwapsFor(BaseClass baseClass, Discipline? discipline)
    {
        var everyStat = discipline == Discipline.Warchanter;
        var offered = new List<string> { SwapConAgi, SwapAgiCon };
        if (everyStat || baseClass == BaseClass.Fighter)
            offered.AddRange([SwapAtkCon, SwapConAtk, SwapAtkAgi, SwapAgiAtk, SwapMenAtk, SwapWitMen]);
        if (everyStat || baseClass == BaseClass.Mage)
            offered.AddRange([SwapAtkWit, SwapWitAtk, SwapAtkMen, SwapMenAtk, SwapWitMen, SwapMenWit]);
        return offered.Distinct();
    }

    internal static string Label(SwapStat stat) => stat.ToString().ToUpperInvariant();
}
