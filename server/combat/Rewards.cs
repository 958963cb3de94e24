/*
 * Shares out what a killed mob is worth among the players that Parties names as near the killer.
 * Experience and skill points go to those close to the killer's level, gold and quest credit to
 * all sharers, and each dropped item to a single finder. What changes on a player is flagged in
 * News along the way, and GainExperience hands over to LevelUp when a level is reached.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>What a mob is worth to the player who killed it.</summary>
internal sealed class Rewards(World world, Quests quests, Parties parties, Favor favor)
{
    public void Give(Player player, Mob mob)
    {
        if (mob.Type.Dummy)
            return;
        var rates = RateConfig.World;
        var sharers = parties.NearTo(player);
        // The gap is measured from the killer's level; the mob's level comes in later, for each
        // learner.
        var learners = sharers.FindAll(sharer => Math.Abs(sharer.Level - player.Level) <= GameConstants.PartyExpMaxLevelGap);
        // Together they learn more than one alone, and each gets an equal part of it.
        var together = ExpCurve.PartyBonus(learners.Count) / learners.Count;
        // The luck is drawn once here, so all learners of this kill share the same roll.
        var exp = rates.Exp * mob.Reward * ExpCurve.MobExpReward(mob.Level) * ExpCurve.RandomFactor(world.Random) * together;
        foreach (var learner in learners)
        {
            var own = learner.Bonuses.Rewards;
            var share = exp * ExpCurve.LevelGapMultiplier(mob.Level - learner.Level);
            var rate = favor.ExpSpRate(learner);
            // Favor hears of the kill with the share before the learner's own rate and bonus, and
            // even if the learner's experience is stopped.
            favor.Killed(learner, mob, share);
            if (!own.StopsExpSp)
                GainExperience(learner, (long)(share * rate * (1 + own.Exp)),
                    (long)(rates.Sp * rate * (1 + own.Sp) * ExpCurve.MobSpReward(mob.Level) * mob.Reward * together));
        }

        var gold = (int)(rates.Gold * StatCalculator.MobGoldReward(mob.Level) * mob.Reward * (mob.Type.Mod?.Reward ?? 1) * ExpCurve.RandomFactor(world.Random));
        foreach (var sharer in sharers)
        {
            if (sharer.Bonuses.Rewards.StopsGoldDrop)
                continue;
            // Whole-number division comes first: 100 gold among 3 sharers is 33 each, and bonuses
            // are applied to that 33.
            var share = (int)(gold / sharers.Count * (1 + sharer.Bonuses.Rewards.Gold) * favor.GoldRate(sharer));
            sharer.Character.Gold += share;
            sharer.News |= Subject.Gold;
            TellLoot(sharer, $"{share:N0} {GameConstants.CurrencyName}");
        }

        foreach (var sharer in sharers)
            quests.Killed(sharer, mob);
        // A set, so that a finder who has no room for several items is told only once.
        HashSet<Player> withoutRoom = [];
        foreach (var (drop, chance) in DropsOf(mob, player))
        {
            var quantity = 0;
            // Each copy rolls its own quantity. The upper bound of Next is exclusive, hence the +
            // 1 to make MaxQty possible.
            for (var copies = MobCatalog.DropCopies(chance, world.Random.NextDouble()); copies > 0; copies--)
                quantity += world.Random.Next(drop.MinQty, drop.MaxQty + 1);
            // The whole quantity goes to one finder. If that finder's drops are stopped or the bag
            // is full, the item is not offered to another sharer.
            if (quantity > 0 && parties.FinderAmong(sharers, player) is { Bonuses.Rewards.StopsGoldDrop: false } finder && !Drop(finder, drop.ItemId, quantity))
                withoutRoom.Add(finder);
        }
        foreach (var finder in withoutRoom)
            finder.Say("Your bag is full.");
    }

    /// <summary>All that the mob may leave to the player, with the chances for this kill.</summary>
    public static IEnumerable<(DropEntry Drop, float Chance)> DropsOf(Mob mob, Player player) =>
        MobCatalog.KillTable(mob.Type, mob.Level, mob.Zone.Rank).Select(drop => (drop, MobCatalog.EffectiveChance(drop, DropRateOf(player))));

    /// <summary>What the player's runes and the like make of every drop chance.</summary>
    public static float DropRateOf(Player player) => 1 + player.Bonuses.Rewards.Drop;

    public static void GainExperience(Player player, long exp, long skillPoints)
    {
        var character = player.Character;
        character.GainSkillPoints(skillPoints);
        character.Exp += exp;
        var before = character.Level;
        // Each level is paid for at the price of the level being left. With prices of 100 and 200,
        // 350 experience buys two levels and leaves 50.
        while (character.Level < GameConstants.MaxPlayerLevel && character.Exp >= ExpCurve.ExpToNext(character.Level))
            character.Exp -= ExpCurve.ExpToNext(character.Level++);
        player.News |= Subject.Progress;
        // Several levels gained at once still lead to a single LevelUp.
        if (character.Level > before)
            LevelUp(player);
    }

    public static void LevelUp(Player player)
    {
        // The sheet comes first, so that health and mana are filled to the maximum of the new
        // level.
        player.RefreshSheet();
        player.SetHp(player.Stats.MaxHp);
        player.SetMp(player.Stats.MaxMp);
        player.LeveledUp = true;
        player.Tell(Pushes.Notice, $"Level {player.Level}!");
        player.News |= Subject.Classes | Subject.Progress | Subject.Quests;
    }

    private static bool Drop(Player player, string itemId, int quantity)
    {
        // An item the player wishes to leave counts as dealt with, so no full bag is reported.
        if (BagWishes.LeavesBehind(player, itemId))
            return true;
        if (!player.Bag.Add(itemId, quantity))
            return false;
        player.News |= Subject.Inventory;
        TellLoot(player, quantity == 1 ? ItemCatalog.Get(itemId)!.Name : $"{quantity} × {ItemCatalog.Get(itemId)!.Name}");
        return true;
    }

    private static void TellLoot(Player player, string what) =>
        player.Tell(Pushes.Chat, new("LOOT", $"You looted {what}.", ChatChannel.Combat));
}
