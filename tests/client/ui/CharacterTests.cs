/*
 * Tests the windows about skills, stats, targets, rankings and automatic hunting without a server.
 * Fighter builds a stage, pushes the character's level, skills and points into it and empties the
 * list of calls. A test then opens windows, clicks by label or row, and compares the text shown
 * and the requests recorded in stage.Link. Answers are pushed by hand or laid ready in
 * Link.Answers, so the state between a request and its answer can be looked at. Stages are
 * collected in a list and disposed after the test.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

/// <summary>The windows about the player's own character.</summary>
public sealed class CharacterTests : IDisposable
{
    private readonly List<WindowStage> stages = [];

    public void Dispose() => stages.ForEach(stage => stage.Dispose());

    /// <summary>
    /// Stab needs level 15 and the fighter has 10, so its confirmation stays without effect. Strike
    /// goes through, and the test then plays the server's part by pushing the new skill level.
    /// </summary>
    [Fact]
    public void ASkillIsLearnedOnceItsPriceIsKnown()
    {
        var stage = Fighter(level: 10, points: 1000, ("strike", 1), ("stab", 2));
        stage.Open("Skills");
        stage.Click("Learn");
        Assert.Contains("Level 15   (locked)", stage.Read());
        stage.Click(stage.Row("Stab"));
        var confirm = stage.Ui.Find("LearnConfirm")!;
        Assert.Contains("Stab requires level 15 — you are 10.", stage.Read(confirm));
        stage.Click("Confirm", confirm);
        // The confirm button could be clicked, yet no request may leave the client for a skill
        // whose level is not reached.
        Assert.Empty(stage.Link.Calls);

        stage.Click("Cancel", confirm);
        stage.Click(stage.Row("Strike"));
        Assert.Matches("Power.*35  ->  65", stage.Read(confirm));
        stage.Click("Confirm", confirm);
        Assert.Equal(["LearnSkill[\"strike\"]"], stage.Link.Written);
        stage.Push(Pushes.Learned, new LearnedSkills([new("strike", 2), new("stab", 2)], 90));
        stage.Click(stage.Row("Strike"));   // the row of the next level has taken its place
        Assert.Contains("Strike requires level 15", stage.Read(confirm));
    }

    /// <summary>
    /// Parts that cost nothing are left out and the others are joined by a plus. The bottles in the
    /// last case are not passed in as a cost; SkillPrice finds them from the skill and the price it
    /// is given.
    /// </summary>
    [Theory]
    [InlineData("strike", 189, 0, "189 SP")]
    [InlineData("strike", 0, 2500, "2,500 Gold")]
    [InlineData("mana_barrier", 6_500_000, 1_000_000, "6,500,000 SP + 1,000,000 Gold + 5 SP Bottles")]
    public void ThePriceOfASkillNamesAllThatIsPaid(string id, int points, int gold, string price) =>
        Assert.Equal(price, SkillPrice.Of(new(id, LearnLevel: 1, SpCost: points, GoldCost: gold), SkillCatalog.Get(id)!).ToString());

    [Fact]
    public void ASkillGoesToTheBarByTwoClicksButNoPassiveDoes()
    {
        var stage = Fighter(level: 10, points: 0, ("strike", 1), ("heavy_armor_mastery", 1));
        // An empty bar of full length comes first, so that square 3 exists and whatever is found
        // in it later was put there by the two clicks.
        stage.Push(Pushes.SkillBar, new SkillBarDto(new string?[GameConstants.SkillBarSlots]));
        stage.Open("Skills");
        stage.Click("To bar", stage.Row("Strike"));
        stage.Click(stage.Ui.Hud.SkillBar.Squares[3].Button);
        Assert.Equal("strike", stage.Boot.Skills.Bar[3]);
        // Called directly, past the window, because the refusal has to hold for this entry point
        // as well: no token stays pending and the log says why.
        stage.Ui.BeginAssign("heavy_armor_mastery");
        Assert.Null(stage.Ui.Hud.SkillBar.PendingToken);
        Assert.Contains(stage.Log, line => line.StartsWith("Passive skills are always on"));
    }

    /// <summary>
    /// Clicks on plus and minus only gather a selection. The whole of it is sent as one request,
    /// and nothing is sent while the gold does not suffice.
    /// </summary>
    [Fact]
    public void StatSwapsArePaidTogetherAndOnlyWhenAffordable()
    {
        var stage = Fighter(level: 45, points: 0);
        // One piece of gold does not pay for two rungs, so the first confirmation ends in a log
        // line.
        stage.Push(Pushes.Gold, new GoldUpdate(1, 0));
        stage.Open("Skills");
        stage.Click("Stats");
        var swaps = SkillCatalog.StatSwapsFor(BaseClass.Fighter, null).ToArray();
        var (first, second) = (SkillCatalog.Get(swaps[0])!.Name, SkillCatalog.Get(swaps[^1])!.Name);
        stage.Click("+", stage.Row(first));
        stage.Click("+", stage.Row(first));
        Assert.Contains("2 selected", stage.Read());
        stage.Click("Confirm", stage.Row("Confirm 2 rungs"));
        Assert.Empty(stage.Link.Calls);
        Assert.Contains(stage.Log, line => line.StartsWith("That costs"));

        stage.Push(Pushes.Gold, new GoldUpdate(long.MaxValue / 2, 0));
        // Takes the selection from two rungs back to one, which is the amount expected in the
        // request below.
        stage.Click("-", stage.Row(first));
        // The blank at the end of the text keeps it from matching a line that says rungs.
        stage.Click("Confirm", stage.Row("Confirm 1 rung "));
        Assert.Equal([$"BuyStatSwaps[[{{\"skillId\":\"{swaps[0]}\",\"rungs\":1}}]]"], stage.Link.Written);
        Assert.Contains("Nothing is charged until you confirm.", stage.Read());
        Assert.NotEqual(first, second);
    }

    /// <summary>
    /// The same window serves the own character and an inspected one. Closing it must drop the
    /// other's stats, or the next opening would show them as the player's own.
    /// </summary>
    [Fact]
    public void TheSheetShowsSomebodyElseOnlyUntilItIsClosed()
    {
        var stage = Fighter(level: 10, points: 0);
        var stats = (StatsUpdate)Samples.Make(typeof(StatsUpdate), 1)!;
        stage.Push(Pushes.Stats, stats with { AttackSpeedMult = 0.5f });
        stage.Push(Pushes.PvpState, new PvpState(false, false, Karma: 1200));
        var sheet = stage.Open("Stats");
        Assert.Contains("666 / 1,500", stage.Read(sheet));
        Assert.Contains("1,200", stage.Read(sheet));

        // The changed MaxHp marks the other character: 98765 can be found in the sheet only while
        // that one is shown.
        stage.Ui.ShowWhoSheet(new AdminWhoDto("<b>Rowan", stats with { MaxHp = 98765 }, null, 0, 0, 0, false, null, 0, 0));
        stage.Frame();
        Assert.Contains("98765", stage.Read(sheet));
        stage.Driver.Press(Key.Escape);
        stage.Open("Stats");
        Assert.DoesNotContain("98765", stage.Read(sheet));
    }

    /// <summary>
    /// The details come in two steps: first without drops, then with them once the tab asks. After
    /// that the tab lives on what has arrived.
    /// </summary>
    [Fact]
    public void DropsOfATargetAreFetchedOnceAndThePinnedOneStays()
    {
        var stage = Fighter(level: 10, points: 0);
        var wolf = new TargetDetails(TestClient.Id(5), "Wolf", 7, true, 1, 2, 0, 0, 1, 1, 1, 1, 1, 1, 0, 0, 0, null, null);
        stage.Push(Pushes.Snapshot, new WorldSnapshot([TestClient.Entity(1, "Mira", EntityKind.Player), TestClient.Entity(5, "Wolf"), TestClient.Entity(6, "Fox")]));
        stage.Boot.Target.TargetId = wolf.Id;
        stage.Frame();
        // Choosing a target may have sent something already, and the comparison below is to begin
        // with the click on Info.
        stage.Link.Calls.Clear();
        stage.Click("Info");
        stage.Push(Pushes.TargetDetails, wolf);
        var window = stage.Ui.Find("TargetDetails")!;
        stage.Click("Drops", window);
        Assert.Contains("Loading drop table…", stage.Read(window));
        // Leaving the tab and coming back after this answer must not ask again, which is why
        // exactly two requests are expected: one with false, one with true for the drops.
        stage.Push(Pushes.TargetDetails, wolf with { Drops = ["<b>Pelt  5%"] });
        stage.Click("Stats", window);
        stage.Click("Drops", window);
        Assert.Equal([$"InspectTarget[\"{wolf.Id}\",false]", $"InspectTarget[\"{wolf.Id}\",true]"], stage.Link.Written);

        // Another target is chosen while the window is open, and the window has to keep describing
        // the wolf.
        stage.Boot.Target.TargetId = TestClient.Id(6);
        stage.Frame();
        Assert.Contains("Wolf   Lv 7   [pinned]", stage.Read(window));
    }

    /// <summary>
    /// An answer carries the name of its board and is shown only if that board is still the chosen
    /// one.
    /// </summary>
    [Fact]
    public void ABoardThatComesTooLateIsNotShown()
    {
        var stage = Fighter(level: 10, points: 0);
        stage.Link.Answers["RequestLeaderboard"] = _ => new LeaderboardDto("gold", [new(1, "Rowan", 60, 1, "")]);
        var window = stage.Open("Rank");
        Assert.Contains("Loading…", stage.Read(window));   // this is the answer to another question
        // Now the question and the prepared answer are both about gold, so the same data that was
        // ignored before is shown.
        stage.Click("Wealth", window);
        Assert.Contains("Rowan", stage.Read(window));
        stage.Link.Answers["RequestLeaderboard"] = _ => new LeaderboardDto("pk", [new(1, "Isolde", 60, 1, "Feared")]);
        stage.Click("Player Kills", window);
        Assert.Contains("1 kill", stage.Read(window));
        Assert.Contains("«Feared»", stage.Read(window));
    }

    /// <summary>
    /// Values outside the range of a control are cut to it on display, and the cut value is what
    /// Save sends: a range of 5000 becomes 2000 and a threshold of 99 becomes 95.
    /// </summary>
    [Fact]
    public void HuntSettingsAreSentAsTheControlsShowThem()
    {
        var stage = Fighter(level: 10, points: 0);
        stage.Push(Pushes.AutoConfig, new AutoHuntConfigDto(false, 60, 40, true, [], [], FarmRange: 5000, HealPotions: [new("potion_minor", true, 99)]));
        var farm = stage.Open("AutoFarm");
        Assert.Contains("search range   2000", stage.Read(farm));
        stage.Click("ON", farm);
        stage.Click("Save", farm);
        var potions = stage.Open("AutoPotions");
        Assert.Contains("Common   95", stage.Read(potions));
        Assert.Contains("Rare   40", stage.Read(potions));   // mana, from the older common threshold
        stage.Click("Save", potions);

        var sent = stage.Boot.Hunt.Config;
        // The thresholds of the separate potions have taken over, so both common percentages go
        // out as 0.
        Assert.Equal((2000, 0, 0), (sent.FarmRange, sent.HpPotionPct, sent.MpPotionPct));
        Assert.Contains(0, new[] { sent.HealThresholdPct, sent.MpThresholdPct });
        // The lists are sent complete, with four healing and three mana potions, although only one
        // entry was received.
        Assert.Equal((4, 3), (sent.HealPotions!.Length, sent.ManaPotions!.Length));
        Assert.Equal(new AutoPotionDto("potion_minor", true, 95), sent.HealPotions[0]);
        Assert.Equal(BuffConsumables.Families.Count, sent.Buffs!.Length);
        Assert.True(sent.AutoBuffPotions);   // what has no control stays
    }

    /// <summary>
    /// A window that builds text or lists in each frame would show up here as allocated bytes, so
    /// redrawing has to depend on a change.
    /// </summary>
    [Fact]
    public void OpenWindowsCostNothingWhileNothingChanges()
    {
        var stage = Fighter(level: 10, points: 100, ("strike", 1));
        stage.Push(Pushes.Stats, (StatsUpdate)Samples.Make(typeof(StatsUpdate), 1)!);
        stage.Push(Pushes.Party, new PartyUpdate([new(TestClient.Self, "Mira", 10, "Fighter", 5, 10, 5, 10, true)]));
        foreach (var window in new[] { "Skills", "Stats", "Quests", "Rank", "PartyOptions", "AutoFarm", "AutoPotions", "TargetDetails" })
            stage.Open(window);
        // Opening and filling the windows allocates; a second of frames lets that pass before the
        // measurement.
        stage.Driver.Wait(1);
        Assert.Equal(0, Allocation.In(stage.Driver));
    }

    /// <summary>
    /// The level goes into both the subclass list and the progress, and the points into both the
    /// learned skills and the progress, so that windows reading either message agree. Calls made on
    /// the way are forgotten, so a test finds only its own.
    /// </summary>
    private WindowStage Fighter(int level, int points, params (string Id, int Level)[] skills)
    {
        var stage = new WindowStage();
        stages.Add(stage);
        stage.Push(Pushes.Subclasses, new SubclassListDto([new(0, Race.Human, BaseClass.Fighter, 0, 0, level, true)], 0, 0));
        stage.Push(Pushes.Learned, new LearnedSkills([.. skills.Select(skill => new SkillRef(skill.Id, skill.Level))], points));
        stage.Push(Pushes.Progress, new ProgressUpdate(level, 0, 100, false, points));
        stage.Link.Calls.Clear();
        return stage;
    }
}
