/*
 * Checks the real quest catalog and the QuestBook class that builds and serves quests. The catalog
 * tests look for ids that lead nowhere and for what an NPC offers a given character. The book
 * tests register small invented quests through the Quest and Hunt helpers to examine merging of
 * kill targets, failed builds and access from several threads. A book runs its build callback when
 * it is first used, not when it is constructed.
 */
namespace Game.Shared.Tests;

public class QuestCatalogTests
{
    [Fact]
    public void EveryQuestNamesThingsThatExist()
    {
        // Must be updated whenever a quest is added or removed; it catches quests that silently
        // fail to register.
        Assert.Equal(123, QuestCatalog.AllQuests.Count());
        var problems = new List<string>();
        foreach (var quest in QuestCatalog.AllQuests)
        {
            // Problems are collected rather than asserted at once, so one run lists all the broken
            // ids with their quest.
            void Require(string kind, bool known, string? id)
            {
                if (!known)
                    problems.Add($"{quest.Id}: unknown {kind} '{id}'");
            }
            void Npc(string? id) => Require("npc", WorldMap.NpcById(id) != null, id);
            // A dictionary throws on a null key, so a missing id is turned into "" and reported as
            // unknown instead.
            void Mob(string? id) => Require("mob", MobCatalog.All.ContainsKey(id ?? ""), id);
            void Item(string? id) => Require("item", ItemCatalog.Get(id) != null, id);

            Npc(quest.OfferNpcId);
            Require("quest", quest.RequiresQuestId == null || QuestCatalog.Get(quest.RequiresQuestId) != null, quest.RequiresQuestId);
            foreach (var step in quest.Steps)
            {
                if (step.Type == QuestStepType.TalkTo)
                    Npc(step.TargetId);
                else if (step.Type == QuestStepType.KillMobs)
                    Mob(step.TargetId);
                else if (step.Type == QuestStepType.CollectItem)
                    Item(step.TargetId);
            }
            foreach (var gather in quest.GatherLines)
            {
                Mob(gather.MobId);
                Item(gather.ItemId);
            }
            // Rewards and supplies may be null, which counts as none. Distinct keeps an item used
            // in several places from being reported repeatedly.
            foreach (var id in (quest.Reward.ItemIds ?? []).Concat(quest.Reward.RandomItemIds ?? [])
                .Concat(quest.Steps.SelectMany(step => step.SupplyItemIds ?? [])).Distinct())
                Item(id);
        }
        Assert.Empty(problems);
    }

    /// <summary>
    /// Offers depend on a level window and on finished quests: the hunter's welcome quest is open
    /// at level 1, has given way to two others at 3 once completed, and nothing is left at 21.
    /// Several offers are joined by spaces in the order returned.
    /// </summary>
    [Theory]
    [InlineData("hunter_brackenford", 1, "", "tutorial_welcome")]
    [InlineData("hunter_brackenford", 3, "tutorial_welcome", "tutorial_blessing hunt_brackenford")]
    [InlineData("hunter_brackenford", 21, "", "")]
    [InlineData("merchant_potions_ironreach", 6, "", "daily_runes")]
    [InlineData("merchant_potions_ironreach", 76, "", "")]
    [InlineData("craft_master_frostmere", 40, "", "become_crafter")]
    [InlineData("elder_marius", 18, "", "cc_13_1 cc_14_1 cc_15_1")]
    [InlineData("recipe_jeweller", 80, "", "daily_recipe_jewel_t76 daily_recipe_jewel_t80")]
    public void AnNpcOffersWhatTheCharacterIsReadyFor(string npcId, int level, string completed, string offered) =>
        Assert.Equal(offered, Offered(npcId, level, 0, completed, ""));

    /// <summary>
    /// At level 80 both jewel recipes would be offered, but having one active withholds the other
    /// as well.
    /// </summary>
    [Fact]
    public void OneRecipeADayForEachWorkshop() =>
        Assert.Equal("", Offered("recipe_jeweller", 80, 0, "", "daily_recipe_jewel_t76"));

    /// <summary>
    /// Class 14 may go on to 127 or 128. Once a third class is held, neither is offered.
    /// </summary>
    [Theory]
    [InlineData(14, 0, "tc_127_1 tc_128_1")]
    [InlineData(14, 127, "")]
    public void OrdealsLeadOnlyToTheDisciplinesOfOnesOwnClass(int secondClass, int thirdClass, string offered) =>
        Assert.Equal(offered, Offered("master_class3", 40, secondClass, "", "", thirdClass));

    /// <summary>
    /// The prefix decides the tier, cc for 2 and tc for 3, and the last number does not. An id that
    /// does not have the full form gives (0, 0).
    /// </summary>
    [Theory]
    [InlineData("cc_5_1", 5, 2)]
    [InlineData("tc_101_3", 101, 3)]
    [InlineData("hunt_brackenford", 0, 0)]
    [InlineData("cc_x_1", 0, 0)]
    [InlineData("cc_5", 0, 0)]
    [InlineData("", 0, 0)]
    public void AClassQuestNamesItsClass(string id, int classId, int tier) =>
        Assert.Equal((classId, tier), QuestCatalog.ClassChainOf(id));

    [Fact]
    public void KillTargetsJoinTheLevelsOfAllQuestsAndAnOpenEndWins()
    {
        var book = new QuestBook(book =>
        {
            book.Register(Quest("a", [Hunt("wolf", 16, 20), Hunt("bear", 5, 9), Hunt("fox", 1, 2)]));
            book.Register(Quest("b", [Hunt("WOLF", 30, 40), Hunt("bear", 0, 0)], new QuestGather("fox", "pelt")));
        });
        // Wolf spans the lowest minimum to the highest maximum, 16 to 40, including the gap
        // between its quests, and ignores case. Bear and fox become 0, 0, meaning no limit,
        // because one bear hunt has none and a gather line carries no levels. The result is sorted
        // by id.
        Assert.Equal([new("bear", 0, 0), new("fox", 0, 0), new("wolf", 16, 40)], book.KillTargets);
    }

    [Theory]
    [InlineData("twice", "Duplicate quest id 'twice'.")]
    [InlineData("group", "Quest 'group' has a DailyGroup but is not Daily.")]
    [InlineData("gather", "Quest 'gather' gathers 'PELT', which already belongs to 'first'. A gather token belongs to one quest.")]
    public void AFailedBuildIsRememberedAndThrownByEveryLookUp(string fault, string message)
    {
        var builds = 0;
        var book = new QuestBook(book =>
        {
            builds++;
            book.Register(Quest("first", [], new QuestGather("fox", "pelt")));
            book.Register(Quest("twice", []));
            // One registration provokes all three faults: its id repeats only for "twice", its
            // group is set only for "group" and its token clashes only for "gather".
            book.Register(Quest(fault, [], fault == "gather" ? new QuestGather("fox", "PELT") : null) with
            {
                DailyGroup = fault == "group" ? "some" : null,
            });
        });
        // The second round must get the same message from the stored failure; the count below
        // proves that the build did not run again.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            Assert.Equal(message, Assert.Throws<InvalidOperationException>(() => book.Get("first")).Message);
            Assert.Equal(message, Assert.Throws<InvalidOperationException>(() => book.KillTargets).Message);
        }
        Assert.Equal(1, builds);
    }

    [Fact]
    public async Task OtherThreadsWaitForTheWholeBookWhileItsBuilderMayLookUp()
    {
        using var halfBuilt = new ManualResetEventSlim();
        QuestDef? seenByBuilder = null;
        var book = new QuestBook(book =>
        {
            book.Register(Quest("first", []));
            // The building thread may read its own unfinished book; waiting for itself here would
            // deadlock.
            seenByBuilder = book.Get("first");
            halfBuilt.Set();
            // Leaves the main thread time to ask for "last" before it is registered, so a book
            // that exposed its partial state would return null.
            Thread.Sleep(50);
            book.Register(Quest("last", []));
        });
        var builder = Task.Run(() => book.All);
        halfBuilt.Wait();
        Assert.NotNull(book.Get("last"));
        Assert.NotNull(seenByBuilder);
        // Awaited so that an exception in the builder fails the test.
        await builder;
    }

    /// <summary>
    /// Splitting an empty string gives one empty entry, which matches no quest id, so "" serves as
    /// an empty list. The character is a Human Fighter throughout.
    /// </summary>
    private static string Offered(string npcId, int level, int secondClass, string completed, string active, int thirdClass = 0) =>
        string.Join(' ', QuestCatalog.OfferedBy(npcId, level, Race.Human, BaseClass.Fighter, secondClass, thirdClass,
            completed.Split(' ').Contains, active.Split(' ').Contains).Select(quest => quest.Id));

    private static QuestStep Hunt(string mobId, int min, int max) => QuestSteps.Kill("", mobId, 1, min, max);

    private static QuestDef Quest(string id, QuestStep[] steps, QuestGather? gather = null) =>
        new(id, id, "", "npc", steps, new(), Gathers: gather == null ? null : [gather]);
}
