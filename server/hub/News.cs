/*
 * Turns the Subject flags that other code sets on a player into pushes to that player's client.
 * Tell takes the flags, clears them and sends each push whose subject is among them; Introduce
 * adds what belongs to Subject.Character. Code that changes a character has to set the matching
 * flag, or the client goes on showing the old state.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Tells a client everything about its own character that has changed. Each push holds the whole subject.</summary>
internal sealed class News(World world, WorldDoor door, Ranks ranks, Parties parties, Favor favor)
{
    public void Tell(Player player, Client client)
    {
        var subjects = player.News;
        if (subjects == Subject.None)
            return;
        // Cleared before the payloads are built, so a flag raised from here on waits for the next
        // Tell.
        player.News = Subject.None;
        var character = player.Character;

        void Push<T>(Subject subject, Push<T> push, Func<T> payload)
            where T : class
        {
            // The payload is a function, so it is built only if its subject changed. Of a combined
            // subject one flag is enough: Quests alone also sends Crafting.
            if ((subjects & subject) != 0)
                client.Push(push, payload());
        }

        Push(Subject.Stats, Pushes.Stats, () => player.Sheet with { SkillPoints = character.SkillPoints });
        // At the highest level there is no next one, so 0 stands in for the experience needed.
        Push(Subject.Progress, Pushes.Progress, () => new(
            character.Level, character.Exp, character.Level < GameConstants.MaxPlayerLevel ? ExpCurve.ExpToNext(character.Level) : 0,
            player.LeveledUp, character.SkillPoints));
        Push(Subject.Gold, Pushes.Gold, () => new(character.Gold, player.Account.Platinum));
        Push(Subject.Inventory, Pushes.Inventory, () => new([.. character.Items], [.. character.LockedItems], character.PickupMinRarity));
        // The mentor blessings are not read from the character's skills but added at level 1 for
        // as long as there is a bond.
        Push(Subject.Learned, Pushes.Learned, () => new(
            [
                .. character.Skills.Select(skill => new SkillRef(skill.Key, skill.Value)),
                .. character.Bond == null ? [] : SkillCatalog.MentorBlessingIds.Select(id => new SkillRef(id, 1)),
            ], character.SkillPoints));
        Push(Subject.SkillBar, Pushes.SkillBar, () => new(character.SkillBar));
        Push(Subject.Buffs, Pushes.Buffs, () => new(player.Effects.ToBuffs(world.Tick)));
        // Ticks become seconds left: reusable at tick 1050 with the world at 1000 gives 50 ×
        // TickSeconds. Entries that are over are left out.
        Push(Subject.Cooldowns, Pushes.Cooldowns, () => new(
        [
            .. player.ReusableAt.Where(reuse => reuse.Value > world.Tick)
                .Select(reuse => new CooldownEntry(reuse.Key, (reuse.Value - world.Tick) * GameConstants.TickSeconds)),
        ]));
        Push(Subject.Quests, Pushes.QuestLog, () => QuestPages.LogOf(player));
        Push(Subject.Quests, Pushes.QuestMarks, () => QuestPages.MarksOf(player, world));
        Push(Subject.Classes, Pushes.Subclasses, () => ClassChanges.ListOf(character));
        Push(Subject.Favor, Pushes.Favor, () => favor.Describe(player));
        Push(Subject.Pvp, Pushes.PvpState, () => Duels.Describe(character));
        Push(Subject.Titles, Pushes.Titles, () => ranks.TitlesOf(player));
        Push(Subject.Storage, Pushes.Warehouse, () => new([.. character.Warehouse]));
        Push(Subject.Storage, Pushes.AccountWarehouse, () => new([.. player.Account.Warehouse]));
        Push(Subject.Storage, Pushes.BuyBack, () => new(Shelf.Describe(character.Sold)));
        Push(Subject.Storage, Pushes.Restore, () => new(Shelf.Describe(character.Deleted)));
        Push(Subject.Crafting | Subject.Quests, Pushes.Crafting, () => Workshops.Describe(player));
        // Cleared on every Tell that gets this far, so a level-up reaches the client only if
        // Subject.Progress is set along with it.
        player.LeveledUp = false;
        if ((subjects & Subject.Character) != 0)
            Introduce(player, client);
    }

    // What this server does not keep is told empty, or the client would show the last character's.
    private void Introduce(Player player, Client client)
    {
        var character = player.Character;
        client.Push(Pushes.SelfState, new(door.RoleOf(player.Account), character.GodMode, player.Forced["c"], player.Forced["a"], player.Forced["m"]));
        client.Push(Pushes.Party, parties.For(player));
        client.Push(Pushes.SocialOptions, new((int)character.Refuses));
        client.Push(Pushes.AutoConfig, Hunting.ConfigOf(character));
    }
}
