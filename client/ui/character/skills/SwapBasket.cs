using Game.Shared;

namespace Game.Client;

/// <summary>The stat swaps that the player has chosen but not paid for. They stay chosen until the character leaves the world or changes its class.</summary>
internal sealed class SwapBasket
{
    private readonly OrderedDictionary<string, int> rungs = [];

    /// <summary>Rises with every change.</summary>
    public int Revision { get; private set; }

    public int Total => rungs.Values.Sum();

    public int this[string skillId] => rungs.GetValueOrDefault(skillId);

    public void Change(string skillId, int by)
    {
        var now = this[skillId] + by;
        if (now > 0)
            rungs[skillId] = now;
        else
            rungs.Remove(skillId);
        Revision++;
    }

    public void Clear()
    {
        rungs.Clear();
        Revision++;
    }

    /// <summary>What the character would know after paying.</summary>
    public Dictionary<string, int> AddTo(IReadOnlyDictionary<string, int> learned)
    {
        var after = new Dictionary<string, int>(learned);
        foreach (var (id, count) in rungs)
            after[id] = after.GetValueOrDefault(id) + count;
        return after;
    }

    public StatSwapPurchaseDto[] ToPurchase() => [.. rungs.Select(entry => new StatSwapPurchaseDto(entry.Key, entry.Value))];
}
