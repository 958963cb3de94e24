/*
 * Exchanges a box in the bag for its content. Open either draws the content at once or, if the box
 * has a PickCount, sends the options and leaves the box where it is until the client answers
 * through Choose. Nothing is remembered in between, so Choose looks everything up again. Both ways
 * end in Empty, which swaps box and content in one step.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Opens boxes. Of some the player chooses the content.</summary>
internal sealed class Boxes(World world, Quests quests)
{
    public void Open(Player player, Guid instanceId)
    {
        if (player.Bag.Find(instanceId) is not { } item)
            return;
        if (BoxCatalog.Get(item.DefId) is not { } box)
            player.Say($"{ItemCatalog.NameOf(item.DefId)} holds nothing.");
        else if (box.PickCount > 0)
            player.Client?.Push(Pushes.Selection, new(instanceId, ItemCatalog.NameOf(item.DefId),
                [.. EntriesFor(player, box).Select(entry => new SelectionOption(entry.ItemId, ItemCatalog.NameOf(entry.ItemId)))], box.PickCount));
        else
            Empty(player, item, Draw(box, EntriesFor(player, box)));
    }

    /// <param name="chosen">Names an item once for each pick.</param>
    public void Choose(Player player, Guid instanceId, string?[] chosen)
    {
        if (player.Bag.Find(instanceId) is not { } item || BoxCatalog.Get(item.DefId) is not { PickCount: > 0 } box)
            return;
        // An id that is not on offer finds no entry and is dropped, so the lengths differ and the
        // whole choice is refused. With PickCount 2, the same id twice gives two of it, while one
        // good and one unknown id give nothing.
        var picks = chosen.Select(id => Array.Find(EntriesFor(player, box), entry => entry.ItemId == id)).OfType<BoxEntry>().ToArray();
        if (picks.Length > 0 && picks.Length == chosen.Length && picks.Length <= box.PickCount)
            Empty(player, item, picks);
    }

    // One of the prizes is never made.
    private static BoxEntry[] EntriesFor(Player player, BoxDef box) =>
        [.. box.Entries.Where(entry => ItemCatalog.Get(entry.ItemId) != null && (entry.ForClass is not { } baseClass || baseClass == player.Character.BaseClass))];

    private BoxEntry[] Draw(BoxDef box, BoxEntry[] entries)
    {
        // Each entry is rolled by itself, so several may come out, or none.
        if (!box.OneOf)
            return [.. entries.Where(entry => world.Random.NextSingle() < entry.Chance)];
        // The chances act as weights and need not add up to 1. With 0.2 and 0.6, a roll of 0.5
        // starts at 0.4; the first entry leaves 0.2, the second goes below zero and wins.
        var at = world.Random.NextSingle() * entries.Sum(entry => entry.Chance);
        foreach (var entry in entries)
            if ((at -= entry.Chance) <= 0)
                return [entry];
        // Reached if rounding leaves a little more than zero after the last entry.
        return [entries[^1]];
    }

    private void Empty(Player player, InventoryItemDto box, BoxEntry[] content)
    {
        var runeSeconds = ItemCatalog.Get(box.DefId)?.GrantsRuneSeconds ?? 0;
        // Next leaves out its upper bound, hence the + 1. The counts are rolled before the trial,
        // so the messages below name what was really added.
        var gains = Array.ConvertAll(content, entry => (entry.ItemId, Count: world.Random.Next(entry.MinQty, entry.MaxQty + 1)));
        var fits = player.Bag.AllOrNothing(bag =>
        {
            // Taken first, so that the slot of a last box counts as room for its content.
            bag.Take(box, 1);
            return gains.All(gain => bag.Add(gain.ItemId, gain.Count, runeSeconds));
        });
        if (!fits)
        {
            player.Say("Make room in your bag first.");
            return;
        }
        foreach (var (itemId, count) in gains)
            player.Say($"{ItemCatalog.NameOf(box.DefId)}: {count} × {ItemCatalog.NameOf(itemId)}.");
        player.News |= Subject.Inventory;
        quests.Did(player, QuestActions.OpenBox);
    }
}
