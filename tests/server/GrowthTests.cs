using System.Globalization;
using Game.Shared;

namespace Game.Server.Tests;

public sealed class GrowthTests
{
    [Theory]
    [InlineData(Race.Human, BaseClass.Fighter)]
    [InlineData(Race.Elf, BaseClass.Mage)]
    public void QuestsAloneLeadToTheFourthClass(Race race, BaseClass baseClass)
    {
        using var realm = new TestRealm();
        var player = realm.Enter(race, baseClass, level: 1);
        var character = player.Character;
        int[] Path() => [character.SecondClass, character.ThirdClass, character.FourthClass];

        foreach (var (tier, master, chain) in new[] { (2, "master_class", "cc"), (3, "master_class3", "tc"), (4, "master_class4", "") })
        {
            var wanted = ClassChangeRequirements.AtNpc(master).First(row => tier switch
            {
                2 => ClassCatalog.Get(row.SecondClassId) is { } second && (second.Race, second.Base) == (race, baseClass),
                _ => row.RequiredCurrentClass == Path()[tier - 3],
            });
            Change(wanted);
            Assert.Equal(0, Path()[tier - 2]); // neither old enough nor proven

            character.Level = wanted.MinLevel;
            Change(wanted);
            Assert.Equal(0, Path()[tier - 2]);

            foreach (var quest in QuestCatalog.AllQuests.Where(quest => quest.Id.StartsWith($"{chain}_{wanted.SecondClassId}_", StringComparison.Ordinal)))
                Fulfil(quest);
            if (tier == 4)
            {
                character.Gold = ItemCatalog.BuyPrice(ItemCatalog.Get(ItemCatalog.FourthClassKey)!);
                realm.Realm.Trading.Buy(player, At(QuestCatalog.NpcApothecary).Id, ItemCatalog.FourthClassKey, 1);
            }
            Change(wanted);
            Assert.Equal(wanted.SecondClassId, Path()[tier - 2]);
            Assert.All(wanted.RequiredItemIds, item => Assert.Equal(0, player.Bag.Count(item)));
        }

        void Change(ClassChangeRequirements.Requirement to) =>
            realm.Realm.Conversations.QuestAction(player, "changeclass", to.SecondClassId.ToString(CultureInfo.InvariantCulture), At(to.NpcId).Id);

        void Fulfil(QuestDef quest)
        {
            realm.Realm.Conversations.QuestAction(player, "accept", quest.Id, At(quest.OfferNpcId).Id);
            foreach (var step in quest.Steps)
            {
                if (step.Type == QuestStepType.TalkTo)
                    realm.Realm.Conversations.Talk(player, At(step.TargetId!).Id);
                for (var i = 0; step.Type == QuestStepType.KillMobs && i < step.Count; i++)
                    realm.Realm.Quests.Killed(player, realm.World.Creatures.OfType<Mob>().First(mob => mob.Type.Id == step.TargetId && mob.Level >= step.MinLevel && mob.Level <= step.MaxLevel));
                player.News |= Subject.Quests;
                realm.Realm.Quests.Step();
            }
            realm.Realm.Conversations.QuestAction(player, "complete", quest.Id, At(quest.Steps[^1].TargetId!).Id);
        }

        Npc At(string id)
        {
            var npc = realm.World.Creatures.OfType<Npc>().Single(npc => npc.Def.Id == id);
            player.JumpTo(npc.X, npc.Y);
            return npc;
        }
    }

    [Fact]
    public void SubclassesAreEarnedThenBoughtAndOpenSigils()
    {
        using var realm = new TestRealm();
        var player = realm.Enter(level: 76);
        var character = player.Character;
        (character.SecondClass, character.ThirdClass) = (13, 125);
        Subclasses.Take(player, 127);
        Assert.Empty(character.OtherClasses); // the main class has not ascended yet

        character.FourthClass = 225;
        Subclasses.Take(player, 127);
        Assert.Equal((127, 40), (character.ThirdClass, character.Level));
        Subclasses.Take(player, 129);
        Assert.Single(character.OtherClasses); // one slot, one subclass

        character.Level = 75;
        Subclasses.Take(player, 129);
        character.Level = 75;
        Subclasses.Take(player, 133);
        Assert.Equal(3, character.OtherClasses.Count);
        Assert.Equal(3, Subclasses.OfferTo(player)!.SlotsUnlocked);

        character.Gold = 500_000_000;
        Subclasses.BuyTicket(player);
        Subclasses.BuyTicket(player);
        Assert.Equal((0, 1), (character.Gold, player.Bag.Count(ItemCatalog.SubclassTicket)));
        Subclasses.UseTicket(player);
        Assert.Equal((4, 0), (Subclasses.Opened(character), player.Bag.Count(ItemCatalog.SubclassTicket)));

        ClassChanges.Switch(player, 0);
        Assert.Equal(2, Sigils.SlotsOf(character)); // two subclasses have reached 75
        Learning.Learn(player, SkillCatalog.FurySigil);
        Learning.Learn(player, SkillCatalog.HolyPowerSigil); // the priest is still young
        Learning.Learn(player, SkillCatalog.FocusSigil);
        Learning.Learn(player, SkillCatalog.AimSigil); // no third slot
        Assert.Equal([SkillCatalog.FurySigil, SkillCatalog.FocusSigil], character.Skills.Keys);
    }
}
