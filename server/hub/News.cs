using Game.Shared;

namespace Game.Server;

/// <summary>Tells a client everything about its own character that has changed. Each push holds the whole subject.</summary>
internal sealed class News(World world, WorldDoor door, Ranks ranks, Parties parties)
{
    public void Tell(Player player, Client client)
    {
        var subjects = player.News;
        if (subjects == Subject.None)
            return;
        player.News = Subject.None;
        var character = player.Character;

        void Push(Subject subject, string push, Func<object> payload)
        {
            if ((subjects & subject) != 0)
                client.Push(push, payload());
        }

        Push(Subject.Stats, "Stats", () => player.Sheet with { SkillPoints = character.SkillPoints });
        Push(Subject.Progress, "Progress", () => new ProgressUpdate(
            character.Level, character.Exp, character.Level < GameConstants.MaxPlayerLevel ? ExpCurve.ExpToNext(character.Level) : 0,
            player.LeveledUp, character.SkillPoints));
        Push(Subject.Gold, "Gold", () => new GoldUpdate(character.Gold, player.Account.Platinum));
        Push(Subject.Inventory, "Inventory", () => new InventoryUpdate([.. character.Items], [.. character.LockedItems], character.PickupMinRarity));
        Push(Subject.Learned, "Learned", () => new LearnedSkills(
            [.. character.Skills.Select(skill => new SkillRef(skill.Key, skill.Value))], character.SkillPoints));
        Push(Subject.SkillBar, "SkillBar", () => new SkillBarDto(character.SkillBar));
        Push(Subject.Buffs, "Buffs", () => new BuffUpdate(player.Effects.ToBuffs(world.Tick)));
        Push(Subject.Cooldowns, "Cooldowns", () => new CooldownUpdate(
        [
            .. player.ReusableAt.Where(reuse => reuse.Value > world.Tick)
                .Select(reuse => new CooldownEntry(reuse.Key, (reuse.Value - world.Tick) * GameConstants.TickSeconds)),
        ]));
        Push(Subject.Quests, "QuestLog", () => QuestPages.LogOf(player));
        Push(Subject.Quests, "QuestMarks", () => QuestPages.MarksOf(player, world));
        Push(Subject.Classes, "Subclasses", () => ClassChanges.ListOf(character));
        Push(Subject.Titles, "Titles", () => ranks.TitlesOf(player));
        Push(Subject.Storage, "Warehouse", () => new WarehouseUpdate([.. character.Warehouse]));
        Push(Subject.Storage, "AccountWarehouse", () => new AccountWarehouseUpdate([.. player.Account.Warehouse]));
        Push(Subject.Storage, "BuyBack", () => new BuyBackUpdate(Shelf.Describe(character.Sold)));
        Push(Subject.Storage, "Restore", () => new RestoreUpdate(Shelf.Describe(character.Deleted)));
        Push(Subject.Crafting | Subject.Quests, "Crafting", () => Workshops.Describe(player));
        player.LeveledUp = false;
        if ((subjects & Subject.Character) != 0)
            Introduce(player, client);
    }

    // What this server does not keep is told empty, or the client would show the last character's.
    private void Introduce(Player player, Client client)
    {
        var character = player.Character;
        client.Push("SelfState", new SelfStateDto(door.RoleOf(player.Account), character.GodMode, CastSpeed: null, AttackSpeed: null, MoveSpeed: null));
        client.Push("Party", parties.For(player));
        client.Push("AutoConfig", Hunting.ConfigOf(character));
    }
}
