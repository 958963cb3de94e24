/*
 * Once a second, removes items whose time is over and brings the rune effects in line with the
 * bag. Two clocks run: ExpiresAtUtc is real time and goes on regardless, while WornSecondsLeft is
 * charged by the minute to what is worn. Expire comes before HeldBy, so a rune that has just run
 * out no longer counts.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Items whose time runs out, and runes, which work for as long as they lie in the bag.</summary>
internal sealed class ItemTimes(World world, SkillImpact impact)
{
    private static readonly long Minute = World.Ticks(60);

    public void Step()
    {
        if (world.Tick % GameConstants.SecondIntervalTicks != 0)
            return;
        world.EachPlayer(player =>
        {
            // Whole minutes are charged, however long the item was on: 90 seconds left become 30,
            // then -30, and Expire removes it in the same pass.
            if (world.Tick % Minute == 0 && player.Bag.SpendWornTime(60))
                player.News |= Subject.Inventory;
            Expire(player);
            if (player.Effects.HoldRunes(HeldBy(player), world.Tick))
                impact.EffectsChanged(player);
        });
    }

    private static void Expire(Player player)
    {
        var now = DateTime.UtcNow;
        var worn = false;
        // Backwards, because Take removes the entry and moves the later ones down.
        for (var i = player.Bag.Items.Count - 1; i >= 0; i--)
        {
            var item = player.Bag.Items[i];
            // Without a value neither comparison holds, so an item with no time limit stays.
            if (item.WornSecondsLeft is not <= 0 && !(item.ExpiresAtUtc <= now))
                continue;
            worn |= item.Equipped;
            player.Bag.Take(item, item.Quantity);
            player.News |= Subject.Inventory;
            player.Say($"The time of {ItemCatalog.NameOf(item.DefId)} has run out.");
        }
        if (worn)
            player.RefreshSheet();
    }

    private static IEnumerable<(SkillDef Skill, int Level, double SecondsLeft)> HeldBy(Player player)
    {
        // A grand rune in the bag silences the war and spell runes, which keep lying there.
        var grand = player.Bag.Count(ItemCatalog.GrandRune) > 0;
        foreach (var item in player.Bag.Items)
        {
            if (ItemCatalog.Get(item.DefId) is not { IsRune: true } def || SkillCatalog.Get(def.RuneBuffSkillId) is not { } skill
                || (grand && def.Id is ItemCatalog.WarRune or ItemCatalog.SpellRune))
                continue;
            yield return (skill, def.RuneBuffLevel, item.ExpiresAtUtc is { } end ? (end - DateTime.UtcNow).TotalSeconds : double.MaxValue);
        }
    }
}
