/*
 * Checks how quests advance, when they can be handed in and which trials are offered, mostly
 * without a realm: a World with a fixed seed, a Player built by hand and the Quests class are
 * enough. Progress is written into the character or reported through Did, Quests.Step then moves
 * the quest on, and the tests read the StepIndex. Offers and hand-ins are static questions to
 * Quests and need no step.
 */
using Game.Shared;

namespace Game.Server.Tests;

public sealed class QuestTests
{
    [Fact]
    public void AStepThatIsFulfilledAlreadyHoldsNobodyUp()
    {
        var world = new World(new Random(1));
        var quests = new Quests(world);
        var trade = QuestCatalog.Get(QuestCatalog.QuestTutorialTrade)!;
        // The level is taken from the second step's own demand, so that step is fulfilled before
        // the quest reaches it.
        var character = new Character { Id = 1, Name = "Mira", Race = Race.Human, BaseClass = BaseClass.Fighter, Level = trade.Steps[1].Count };
        var player = new Player(new Account { Name = "mira", Password = null! }, character, world.Tick);
        Quests.Start(player, trade);
        world.Add(player);

        // This fulfils step 0. Step 1 asks for the level that the character has, so the quest must
        // go from 0 past 1 to 2.
        quests.Did(player, QuestActions.AutoHunt);
        quests.Step();

        Assert.Equal(2, player.Character.Quests.Single().StepIndex);   // past the level that the next step asks for
    }

    [Theory]
    [InlineData(QuestCatalog.QuestHuntBrackenford, true)]   // a contract pays by the piece
    [InlineData(QuestCatalog.QuestBecomeCrafter, false)]
    public void OnePieceIsEnoughOnlyForAContract(string id, bool enough)
    {
        var quest = QuestCatalog.Get(id)!;
        var character = new Character { Id = 1, Name = "Mira", Race = Race.Human, BaseClass = BaseClass.Fighter };
        var player = new Player(new Account { Name = "mira", Password = null! }, character, new World(new Random(1)).Tick);
        Quests.Start(player, quest);
        // A single piece of the first gather line and nothing else, which is enough for the
        // contract but not for the trial.
        player.Bag.Add(quest.GatherLines[0].ItemId, 1);

        Assert.Equal(enough, Quests.CanHandIn(player, quest, character.Quests.Single()));
    }

    [Fact]
    public void ARecipeThatWasLearnedEarlyHoldsNobodyUp()
    {
        var world = new World(new Random(1));
        var trial = QuestCatalog.Get(QuestCatalog.QuestBecomeCrafter)!;
        // The step is looked up by its target, so the test does not depend on its place in the
        // trial.
        var learning = trial.Steps.ToList().FindIndex(step => step.TargetId == QuestActions.LearnRecipe);
        var player = Newcomer(world);
        player.Character.Crafts.Recipes[Crafting.HammerRecipeId] = 100;
        player.Character.Quests.Add(new(trial.Id, learning, Counter: 0, Completed: false));
        // Recipe and quest were written directly into the character, which announces nothing. The
        // test therefore marks the quests as changed itself before the step.
        player.News |= Subject.Quests;

        new Quests(world).Step();

        Assert.Equal(learning + 1, player.Character.Quests.Single().StepIndex);
    }

    [Fact]
    public void TheTrialOfOneClassClosesThoseOfTheOthers()
    {
        var player = Newcomer(new World(new Random(1)));
        // A local function, not a stored list, because the offer has to be asked for again after
        // each change to the character's quests.
        QuestDef[] Offered() => [.. Quests.OfferedBy(player.Character, QuestCatalog.TrialGiver, level: 20)];
        var trials = Offered();
        Assert.True(trials.Length > 1);

        // Once one trial is running, the offer must be empty: neither the others nor the running
        // one may show up.
        Quests.Start(player, trials[1]);
        Assert.Empty(Offered());

        player.Character.Quests.Clear(); // given up
        Assert.Equal(trials, Offered());
    }

    private static Player Newcomer(World world)
    {
        var character = new Character { Id = 1, Name = "Mira", Race = Race.Human, BaseClass = BaseClass.Fighter };
        var player = new Player(new Account { Name = "mira", Password = null! }, character, world.Tick);
        world.Add(player);
        return player;
    }
}
