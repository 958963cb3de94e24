using Game.Engine;

namespace Game.Client;

/// <summary>
/// Keeps the same widget for the same thing while a list is filled anew, so that a push never takes away what the player is
/// just clicking or dragging. Take a row for each thing in order, then call <see cref="End"/>.
/// </summary>
internal sealed class KeptRows<TKey, TRow>(Element parent, Func<TKey, TRow> make) where TKey : notnull where TRow : Element
{
    private readonly Dictionary<TKey, TRow> rows = [];
    private readonly HashSet<TKey> taken = [];

    /// <summary>The thing's row, put at the end of what was taken so far.</summary>
    public TRow Take(TKey key)
    {
        if (!rows.TryGetValue(key, out var row))
            rows[key] = row = parent.Add(make(key));
        row.MoveTo(taken.Count);
        taken.Add(key);
        return row;
    }

    /// <summary>Removes the rows of what is no longer there.</summary>
    /// <returns>How many there are.</returns>
    public int End()
    {
        foreach (var (key, row) in rows)
        {
            if (taken.Contains(key))
                continue;
            row.Destroy();
            rows.Remove(key);
        }
        var count = taken.Count;
        taken.Clear();
        return count;
    }
}
