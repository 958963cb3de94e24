/*
 * Drives the interface of one client with pushed messages in place of a server and checks what it
 * shows, where it stands and what it sends. A test pushes state, clicks, types or resizes through
 * the driver, and then reads labels, areas or the names of calls. The stage is made at first use
 * and shared by the helpers. Push forgets calls recorded so far and Calls forgets those it
 * returns, so a check covers only what came later. Changes reach the screen in a frame, which is
 * why many steps run one before looking.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

public sealed class HudTests : IDisposable
{
    // Made within the test: see TestClient.
    private WindowStage? made;
    private WindowStage Stage => made ??= new();
    private TestClient Client => Stage.Client;
    private UiDriver Driver => Stage.Driver;
    private GameUi Windows => Stage.Ui;

    public void Dispose() => made?.Dispose();

    [Fact]
    public void TheOwnPanelFollowsTheServer()
    {
        Assert.Contains("Mira", Texts("SelfPanel"));
        Push(Pushes.Progress, new ProgressUpdate(7, 1234, 5000, false));
        Push(Pushes.Favor, new FavorUpdate(2500, 2, 1, 1, 1, 1, BlessingPercent: 40, BlessingActive: true, BlessingSecondsLeft: 10));
        // 1,234 of 5,000 is 24.68 percent, which is rounded to one decimal.
        Assert.Equal(["Lv 7     1,234 / 5,000   24.7%"], Texts("ExpStrip"));
        Assert.Contains("2,500  L2  +100%", Texts("SelfPanel"));
        Assert.Contains("Blessing 0:10", Texts("SelfPanel"));
        // Eleven seconds outlast the ten that were announced. The client has to count down by
        // itself and fall back to the stored percentage.
        Wait(11);   // nobody tells that it has run out
        Assert.Contains("Blessing 40%", Texts("SelfPanel"));
        // A level that needs 0 experience is shown as the last one, not as a division by zero.
        Push(Pushes.Progress, new ProgressUpdate(85, 0, 0, false));
        Assert.Equal(["Lv 85     MAX LEVEL"], Texts("ExpStrip"));
        // Without the player's own entity in the snapshot there is nobody to describe.
        Push(Pushes.Snapshot, new WorldSnapshot([]));
        Assert.Equal(["waiting ..."], Texts("SelfPanel"));
    }

    [Fact]
    public void TheOwnNameFitsAfterTheInterfaceHasShrunk()
    {
        Windows.ApplyUiScale(0.6f);   // where letters are larger than their panel was made for
        Stage.Frame();
        var name = WindowStage.All(Windows.World.Find("SelfPanel")!).OfType<Label>().First(label => label.Text == "Mira");
        // A label narrower than its preferred width would cut the name off.
        Assert.True(name.Width >= name.PreferredSize().X);
    }

    /// <summary>
    /// Both sizes have the ratio 1.6, so only the size of the window matters. In proportion 0.6
    /// would fall to 0.375, but it stops at 0.54. The chosen 0.6 is kept and returns with the
    /// larger window.
    /// </summary>
    [Fact]
    public void ALowWindowStopsTheInterfaceFromShrinkingFurther()
    {
        Windows.ApplyUiScale(0.6f);
        Driver.Ui.Resize(800, 500);   // of the same shape as before
        Stage.Frame();
        Assert.Equal(0.54f, Windows.Main.ScaleFactor, 3);
        Driver.Ui.Resize(1280, 800);
        Stage.Frame();
        Assert.Equal(0.6f, Windows.Main.ScaleFactor, 3);
    }

    [Fact]
    public void TrackedQuestsAreShownWholeAfterTheWindowWasMadeSmaller()
    {
        // Fourteen words do not fit on one line, so the height of the label depends on how the
        // name wraps.
        var quest = new QuestEntry("q", string.Join(' ', Enumerable.Repeat("Wolves", 14)), "", QuestAvailability.Active, "", "", "", 1, 0, false, false, false, 0, [], [], "", Tracked: true);
        Push(Pushes.QuestLog, new QuestLog([], [], [quest, quest with { Id = "r" }]));
        Windows.ApplyUiScale(0.8f);
        Stage.Frame();
        Driver.Ui.Resize(960, 600);   // of the same shape; letters shrink less than their panel
        Stage.Frame();
        var texts = WindowStage.All(Windows.World.Find("QuestTracker")!).OfType<Label>().ToArray();
        Assert.NotEmpty(texts);
        // The preferred height is asked for the width the label really has, so each wrapped line
        // has to find room.
        Assert.All(texts, text => Assert.True(text.Height >= text.PreferredSize(text.Width).Y));
    }

    [Theory]
    [InlineData(1280, 720, 0.9f)]   // as at the first start
    [InlineData(960, 600, 1.6f)]
    public void TheCastBarLeavesTheChatFreeAndEffectsTheirNeighbours(int width, int height, float size)
    {
        // Eight effects with long names on three members fill the rows, so a label wider than its
        // square would run into the next one.
        BuffDto[] effects = [.. Enumerable.Range(0, 8).Select(i => new BuffDto($"Wide Mighty Wind {i}", "", 600, false, $"key{i}"))];
        Push(Pushes.Buffs, new BuffUpdate(effects));
        Push(Pushes.Party, new PartyUpdate([.. Enumerable.Range(1, 3).Select(i => new PartyMemberDto(TestClient.Id(i), $"Member {i}", 20, "Knight", 5, 10, 5, 10, i == 1, Effects: effects))]));
        Driver.Ui.Resize(width, height);
        Windows.ApplyUiScale(size);
        Windows.Open<ChatWindow>();
        Push(Pushes.Cast, new CastInfo("Strike", 500, "strike"));
        Stage.Frame();
        Assert.False(HudLayout.Overlap(Windows.World.Find("CastBar")!, Windows.Find<ChatWindow>()!));
        var texts = WindowStage.All(Windows.World.Find("Party")!).OfType<BuffSquare>().SelectMany(square => WindowStage.All(square).OfType<Label>()).ToArray();
        Assert.NotEmpty(texts);
        Assert.All(texts, text => Assert.InRange(text.PreferredSize().X, 0, BuffSquare.Side));
    }

    /// <summary>
    /// The first case shows the hint. A longer skill name takes its room in the second, a smaller
    /// window in the third.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, "Ember Bolt", true)]
    [InlineData(1280, 720, "Blessing of the Wayfaring Shield", false)]
    [InlineData(640, 400, "Ember Bolt", false)]
    public void TheHintOnTheCastBarGoesWhereItHasNoRoom(int width, int height, string skill, bool shown)
    {
        Push(Pushes.Cast, new CastInfo(skill, 5000, "strike"));
        Stage.Frame();
        // The cast began at the former size, so the hint has to be decided again while the bar is
        // already up.
        Driver.Ui.Resize(width, height);   // during the cast
        Stage.Frame();
        Stage.Frame();
        Assert.Equal(shown, Texts("CastBar").Contains("tap to cancel"));
    }

    /// <summary>
    /// At a width of 320 each tab must still be wider than its label, and the last one has to end
    /// inside the window.
    /// </summary>
    [Fact]
    public void TheTabsOfANarrowChatStayInIt()
    {
        Windows.Open<ChatWindow>();
        Stage.Frame();
        var chat = Windows.Find("Console")!;
        chat.Width = 320;
        Stage.Frame();
        var tabs = Button("Combat").Parent!;
        Assert.All(tabs.Children, tab => Assert.True(tab.Width > tab.FindInChildren<Label>()!.PreferredSize().X));
        Assert.True(AreaOf(tabs.Children[^1]).Right < AreaOf(chat).Right);
    }

    /// <summary>
    /// A click on a switch only sends a request. The label changes when the server's state comes
    /// in, not with the click.
    /// </summary>
    [Fact]
    public void TheSwitchesShowWhatTheServerSays()
    {
        // 241 seconds are just over four minutes and are shown as 4m.
        Push(Pushes.AutoHunt, new AutoHuntStatus(true, 0, [], IdleSecondsLeft: 241));
        Push(Pushes.PvpState, new PvpState(true, false));
        Assert.Equal(["PvP: ON", "Auto 4m"], Texts("ActionBar")[..2]);
        Driver.Click(Button("Menu"));
        Driver.Click(Button("Counter-attack: off"));
        Assert.Equal(["ToggleCounterAttack"], Calls());
        // The server still says off, so the same label has to be there to be clicked once more.
        Push(Pushes.PvpState, new PvpState(true, CounterAttack: false));
        Driver.Click(Button("Menu"));
        Driver.Click(Button("Counter-attack: off"));
        // The push also forgets the toggle sent just before, which leaves only the respawn to
        // compare.
        Push(Pushes.Snapshot, new WorldSnapshot([TestClient.Entity(1, "Mira", EntityKind.Player) with { Dead = true }]));
        Driver.Click(Button("Respawn"));
        Assert.Equal(["Respawn"], Calls());
    }

    /// <summary>
    /// Names, titles and clans come from outside and may contain markup. They have to appear letter
    /// by letter, while the colour around the title is the interface's own.
    /// </summary>
    [Fact]
    public void TheTargetIsDescribedWithoutTrustingItsTexts()
    {
        var mob = TestClient.Entity(2, "<size=200%>Pup") with { Aggressive = true, Title = "<b>Gnawer", SocialClan = "<b>wolves" };
        Put(mob);
        Client.Boot.Target.TargetId = mob.Id;
        Push(Pushes.TargetBuffs, new TargetBuffUpdate(mob.Id, [new("Armor Break", "", 5, true, Stacks: 2), new("Might", "", 5, false), new("Poison", "", 5, true)]));
        var texts = Texts("TargetPanel");
        Assert.Contains(Markup.Literal("<size=200%>Pup"), texts);
        // Only hostile effects are listed. Armor Break has two words and becomes its initials with
        // x2 for the stacks, Poison is cut to four letters, and Might is left out.
        Assert.Contains("ABx2  Pois", texts);
        Assert.Contains($"Mob: 1, <color=#F2D473>{Markup.Literal("<b>Gnawer")}</color>, Aggressive, Social ({Markup.Literal("<b>wolves")})", texts);

        // Out of sight only the party knows of somebody, and nothing of the old target stays.
        Push(Pushes.Party, new PartyUpdate([new(TestClient.Id(9), "Rowan", 31, "Warden", 10, 20, 0, 0, false)]));
        Client.Boot.Target.TargetId = TestClient.Id(9);
        Stage.Frame();
        Assert.Equal(["Rowan", "X", "10 / 20", "Warden: 31   (out of sight)"], Texts("TargetPanel"));
        // Neither the snapshot nor the party knows this id, so the panel disappears instead of
        // keeping Rowan's texts.
        Client.Boot.Target.TargetId = TestClient.Id(10);
        Stage.Frame();
        Assert.False(Windows.World.Find("TargetPanel")!.Visible);
    }

    /// <summary>
    /// Goes through the ways to use a square: click, key, menu and a pending token. A square whose
    /// item is used up sends nothing.
    /// </summary>
    [Fact]
    public void SquaresFireMoveAndAskBeforeTheyDoNothing()
    {
        FillBar("action:sit_stand", "item:potion_minor", "strike");
        // A stack of 120 is more than two digits can show and reads 99+.
        Push(Pushes.Inventory, new InventoryUpdate([new(TestClient.Id(50), "potion_minor", false, 0, 120, null)]));
        Assert.Contains("99+", Texts(Square(1)));
        Driver.Click(Square(1));
        Driver.Press(Key.Alpha3);
        Driver.Press(Key.Alpha3, shift: true);   // of a bar that is not shown
        Assert.Equal(["UsePotion", "UseSkill"], Calls());

        // The square keeps its token, but the bag no longer holds the potion.
        Push(Pushes.Inventory, new InventoryUpdate([]));
        Driver.Click(Square(1));
        Assert.Empty(Calls());

        Stage.Hold(Square(1));
        Driver.Click(Button("Move"));
        Driver.Click(Square(3));   // an empty one
        // The potion has moved from square 1 to square 3 and left an empty square behind.
        Assert.Equal(["action:sit_stand", null, "strike", "item:potion_minor"], Client.Boot.Skills.Bar.Take(4));

        // A pending token goes to the next square that is clicked and is used up by that.
        Windows.Hud.SkillBar.PendingToken = "strike";
        Stage.Frame();
        Driver.Click(Square(4));
        Assert.Equal(("strike", null), (Client.Boot.Skills.Bar[4], Windows.Hud.SkillBar.PendingToken));
    }

    /// <summary>
    /// Breaking off takes a click that comes some time after the cast began. An immediate second
    /// click and a repeated key both leave the cast alone.
    /// </summary>
    [Fact]
    public void ASecondTapBreaksTheCastOffButNotByASlip()
    {
        FillBar("strike");
        Push(Pushes.Cast, new CastInfo("Strike", 5, "strike"));
        Driver.Click(Square(0));
        Assert.Empty(Calls());
        // Long enough for the next click to count as meant.
        Wait(0.4);
        Driver.Press(Key.Alpha1);   // whoever hits the key again and again wants the spell
        Assert.Empty(Calls());
        Driver.Click(Square(0));
        Assert.Equal(["CancelCast"], Calls());
    }

    /// <summary>
    /// The height follows the entries: a skill has more of them than an action, and an item has the
    /// fewest.
    /// </summary>
    [Theory]
    [InlineData("strike", 282, "Auto: off")]
    [InlineData("action:basic_attack", 238, "Auto: off")]
    [InlineData("item:potion_minor", 106, "Remove")]
    public void TheMenuOfASquareFitsWhatItHolds(string token, float height, string entry)
    {
        FillBar(token);
        Stage.Hold(Square(0));
        var menu = Windows.World.Find("SlotMenu")!;
        Assert.Equal((true, height), (menu.Visible, menu.Height));
        Assert.NotNull(Button(entry));
        // On another page the menu would act on a skill that nobody chose.
        Windows.Hud.SkillBar.PageBy(1);
        // The menu closes with its page, and the scrim behind it has to go too, or it would keep
        // catching clicks.
        Stage.Frame();
        Assert.Equal((false, false), (menu.Visible, Windows.World.Find("SlotMenuScrim")!.Visible));
        Assert.Empty(Calls());
    }

    /// <summary>
    /// The first use of the entry opens a number pad; once a delay is set, the same entry just
    /// turns it on or off.
    /// </summary>
    [Fact]
    public void ADelayIsPickedAndThenOnlySwitched()
    {
        FillBar("strike");
        Stage.Hold(Square(0));
        Driver.Click(Button("Delay: off"));
        Driver.Click(Button("Added"));
        Driver.Click(Button("7"));
        Driver.Click(Button("OK"));
        // The typed 7 is stored as 70, and choosing Added sets DelayExact.
        Assert.Equal(new AutoSkillDto("strike", false, 70, DelayExact: true), Client.Boot.Hunt.Delays["strike"]);
        Stage.Hold(Square(0));
        Driver.Click(Button("Delay: ON"));
        Assert.False(Client.Boot.Hunt.Delays["strike"].DelayOn);
    }

    /// <summary>
    /// Squares lie 84 apart with a margin of 6, and rows count from the top. With shape 0 and two
    /// extra bars, squares 20 to 29 take rows 0 and 1, and square 10 begins row 2, so its position
    /// is 6, -174. In shape 2 the first five squares fill the right column, which puts square 5 at
    /// the top of the left one.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 10, 5, 0, 2)]     // the first extra bar lies next to the main one
    [InlineData(0, 2, 20, 5, 0, 0)]
    [InlineData(1, 1, 19, 10, 9, 0)]
    [InlineData(2, 0, 5, 2, 0, 0)]      // columns fill from the right
    [InlineData(2, 1, 10, 2, 1, 0)]
    public void SquaresStandInTheShapeThatThePlayerChose(int shape, int extraBars, int square, int columns, int column, int row)
    {
        Windows.Look.BarShape = shape;
        Windows.Look.ExtraBars = extraBars;
        Stage.Frame();
        Assert.Equal(new Vector2(column * 84 + 6, -row * 84 - 6), Square(square).Parent!.Position);
        // The panel is as wide as its columns and one margin: five columns make 426.
        Assert.Equal(columns * 84 + 6, Square(square).Parent!.Parent!.Parent!.Width);
    }

    /// <summary>
    /// A swipe turns the page from 90 units on; 89 are too few. A step of the wheel turns it by
    /// one.
    /// </summary>
    [Fact]
    public void PagesTurnBySwipeAndWheelButNotThroughAWindow()
    {
        var bar = Windows.Hud.SkillBar;
        Driver.Drag(Square(7), new(-89, 0));
        Assert.Equal(0, bar.Page);
        Driver.Drag(Square(7), new(-90, 0));
        Driver.Wheel(Square(7), -1);
        Assert.Equal(2, bar.Page);
        // A box over the whole screen stands for a window. The wheel over it must not reach the
        // bar below.
        var cover = UiKit.Box(Windows.World, "Cover", Color.Black).Stretch();
        Driver.Wheel(Square(7), -1);
        cover.Destroy();
        Assert.Equal(2, bar.Page);
        // Nine pages on from page 2 would lead past the end, so the bar stops at its last page, 4.
        bar.PageBy(9);
        Assert.Equal(4, bar.Page);
    }

    /// <summary>
    /// The list keeps the newest 300 rows. With 400 lines and one message written, the oldest have
    /// to fall out while the last one is there.
    /// </summary>
    [Fact]
    public void TheChatShowsTheNewestLinesOfItsTabAsTheyWereWritten()
    {
        Driver.Click(Button("Chat"));
        var rows = Windows.Find("Console")!.FindInChildren<ScrollView>()!.Content;
        for (var i = 0; i < 400; i++)
            Client.Boot.Log.Chat($"line {i}", Color.White, ClientLog.Tab.Local);
        Push(Pushes.Chat, new ChatMessage("Eve", "<size=300%>hello", ChatChannel.World));
        Assert.Equal(300, rows.Children.Count);
        var last = (Label)rows.Children[^1];
        Assert.EndsWith("[W] Eve: <size=300%>hello", last.Text);
        // With rich text off, the size tag of a stranger is just letters.
        Assert.False(last.RichText);

        // A line for the combat tab must not appear in the shown one, nor push out its last row.
        Client.Boot.Log.Chat("a blow", Color.White, ClientLog.Tab.Combat);
        Stage.Frame();
        Assert.Same(last, rows.Children[^1]);
        Driver.Click(Button("World"));
        Assert.Single(rows.Children);
        // The rows are filled again from the log, so the detour through a tab with a single line
        // must not cost any of the 300.
        Driver.Click(Button("All"));
        Assert.Equal(300, rows.Children.Count);
        Client.Boot.Log.Clear();
        Stage.Frame();
        Assert.Empty(rows.Children);
    }

    /// <summary>
    /// Return sends the line, empties the field and ends the editing. A line of blanks is emptied
    /// as well but not sent.
    /// </summary>
    [Fact]
    public void TheCommandLineIsFreeAfterEveryLine()
    {
        var field = Windows.Hud.CommandBar.FindInChildren<TextField>()!;
        Client.Boot.Chat.ComposeWhisper("Rowan");
        // The second text replaces the first, and typing goes on at its end.
        Windows.ComposeCommand("/w Rowan ");
        Stage.Frame();
        Driver.Type("hi");
        Assert.Equal("/w Rowan hi", field.Text);
        Driver.Press(Key.Return);
        Assert.Equal(("", false), (field.Text, field.IsEdited));
        Assert.Equal(["Chat"], Calls());
        field.Focus();
        Driver.Type("   ");
        Driver.Press(Key.Return);
        Assert.Equal(("", 0), (field.Text, Calls().Count));
    }

    /// <summary>
    /// Near is shown for its closeness and Far only once it is the target. Behind is out of view
    /// and gets no plate. A cast adds its name for as long as it lasts.
    /// </summary>
    [Fact]
    public void PlatesStandOverThoseWhoMatter()
    {
        var eye = Client.Scene.Add("Eye");
        eye.Add(new Camera());
        CameraRig.Pose(eye, default, pitch: 60, yaw: 0, distance: 15);
        // With so large a reach, a missing plate is not due to an entity being out of reach.
        Client.World.EntityReach = 1000;
        Put(TestClient.Entity(2, "Near"), TestClient.Entity(3, "Far"), TestClient.Entity(4, "Behind"));
        Node(2).Position = new(3, 0, 0);
        Node(3).Position = new(0, 0, 11);
        Node(4).Position = new(0, 0, -60);
        Push(Pushes.MobCast, new MobCastInfo(TestClient.Id(2), "Howl", 5));
        Assert.Equal(["Howl", "Mira", "Near"], Plates());
        Client.Boot.Target.TargetId = TestClient.Id(3);
        Stage.Frame();
        Assert.Equal(["Far", "Howl", "Mira", "Near"], Plates());
        // Six seconds outlast the cast of five, so its name has to be gone without another
        // message.
        Wait(6);
        Assert.Equal(["Far", "Mira", "Near"], Plates());

        Node Node(int id) => Client.World.EntityTable.View(TestClient.Id(id)).Node;
        List<string> Plates() => [.. Texts("Nameplates").Order()];
    }

    /// <summary>
    /// A critical hit shows even a 0, while a plain hit or a heal of 0 shows nothing. Outcomes
    /// without a number rise as a word or as the name of the effect.
    /// </summary>
    [Theory]
    [InlineData(CombatOutcome.Crit, 0, null, "0!")]
    [InlineData(CombatOutcome.Hit, 0, null, null)]
    [InlineData(CombatOutcome.Hit, 12, null, "12")]
    [InlineData(CombatOutcome.Block, 0, null, "block")]
    [InlineData(CombatOutcome.Fail, 0, null, "resist")]
    [InlineData(CombatOutcome.Heal, 9, "HoT", "+9 hot")]
    [InlineData(CombatOutcome.Heal, 0, null, null)]
    [InlineData(CombatOutcome.Buff, 0, "Might", "Might")]
    public void BlowsRiseFromWhomTheyHit(CombatOutcome outcome, int damage, string? skill, string? shown)
    {
        Client.Scene.Add("Eye").Add(new Camera()).Node.Position = new(0, 0, -10);
        Push(Pushes.Combat, new CombatEvent(TestClient.Self, "Mira", TestClient.Self, "Mira", damage, outcome, skill));
        Assert.Equal(shown, Texts("Numbers").FirstOrDefault());
        // A number is gone after 1.2 seconds; a case that shows nothing passes this check too.
        Wait(1.2);
        Assert.Empty(Texts("Numbers"));
    }

    /// <summary>
    /// Parts with the same source skill become one view, which stands where the first of them stood
    /// and keeps the keys of all three.
    /// </summary>
    [Fact]
    public void EffectsOfOneSkillAreOneSquare()
    {
        BuffDto Part(string name, float seconds, bool suppressed) => new(name, "", seconds, false, name, SourceSkillId: "war_song", SourceName: "War Song", Suppressed: suppressed, Counts: true);
        var views = BuffView.Merge([Part("Might", 30, true), new("Slow", "", 5, true, "slow"), Part("Haste", 12, false), Part("Ward", -1, true)]);
        Assert.Equal(["War Song", "Slow"], views.Select(view => view.Name));
        // The 12 seconds are those of Haste, which is the shortest timed part and the only one not
        // suppressed. One active part is enough for the whole to count as active. Ward has -1
        // seconds and is listed without a time.
        Assert.Equal((12f, false, "Parts:  Might  30s,  Haste  12s,  Ward"), (views[0].Seconds, views[0].Suppressed, views[0].Description));
        Assert.Equal(["Might", "Haste", "Ward"], views[0].Keys);
    }

    /// <summary>
    /// The eight buffs count towards the limit and the debuff does not, hence 8/20 beside nine
    /// squares. Folding leaves seven squares, with the debuff first.
    /// </summary>
    [Fact]
    public void EffectsFoldAndAreDismissedUnlessHostile()
    {
        BuffDto[] buffs = [new("Slow", "", 5, true, "slow"), .. Enumerable.Range(0, 8).Select(i => new BuffDto($"Buff {i}", "", 500, false, $"b{i}", Counts: true))];
        Push(Pushes.Buffs, new BuffUpdate(buffs));
        Assert.Equal(9, Squares().Count);
        Driver.Click(Button("8/20"));
        Assert.Equal(7, Squares().Count);
        Stage.Hold(Squares()[0]);
        // Holding a debuff opens its description but must not ask the server to remove it.
        Assert.Empty(Calls());
        Assert.Contains(Texts("BuffPopup"), text => text.EndsWith("(a debuff — it cannot be dismissed)"));
        Driver.Click(new Vector2(900, 400));
        Assert.False(Windows.Hud.BuffPopup.Visible);
        Stage.Hold(Squares()[1]);
        Assert.Equal(["RemoveBuff"], Calls());

        List<BuffSquare> Squares() => [.. Windows.World.Find("BuffBar")!.Children.OfType<BuffSquare>().Where(square => square.Visible)];
    }

    /// <summary>
    /// Seconds are rounded up, so 0.2 is still 1s, while minutes are rounded down. 190800 seconds
    /// are 2 days and 5 hours and read 2d05; 702000 are 8 days and 3 hours, where the hours are
    /// dropped. A negative time gives no text.
    /// </summary>
    [Theory]
    [InlineData(0.2f, "1s")]
    [InlineData(59.5f, "60s")]
    [InlineData(3599.9f, "59m")]
    [InlineData(3700, "1h01")]
    [InlineData(86400, "1d")]
    [InlineData(190800, "2d05")]
    [InlineData(702000, "8d")]
    [InlineData(-1, "")]
    public void TimesAreShort(float seconds, string text) => Assert.Equal(text, GameUi.ShortTime(seconds));

    [Theory]
    [InlineData(1, false, 400)]
    [InlineData(1.6f, false, 400)]
    [InlineData(1.6f, true, 600)]   // the eighth entry needs a column of its own
    public void TheMenuFitsTheScreen(float scale, bool staff, float width)
    {
        Windows.ApplyUiScale(scale);
        if (staff)
            Push(Pushes.SelfState, new SelfStateDto(AccountRole.Admin, false, null, null, null));
        Stage.Frame();
        var menu = Windows.Hud.Menu;
        Windows.OpenWindow(menu);
        Driver.Frame();
        // Taken after the first frame and compared after the second, so a menu that settles only
        // later would be noticed.
        var (place, size) = (menu.ToScreen, menu.Size);
        Driver.Frame();
        Assert.Equal((menu.ToScreen, menu.Size, width), (place, size, size.X));   // there from the first picture on
        // The screen is 800 pixels high, which at scale 1.6 makes 500 units; less than 440 are
        // left for the menu.
        Assert.True(size.Y < 800 / scale - 60);
    }

    /// <summary>
    /// The menu and the combat log share their room. The one asked for last is shown, and a log
    /// that only made room returns when the menu closes.
    /// </summary>
    [Fact]
    public void LogsMakeRoomForTheMenu()
    {
        var (menu, combat) = (Windows.Hud.Menu, Windows.Find("CombatLog")!);
        Windows.Open<ChatWindow>();
        Windows.OpenWindow(combat);
        Stage.Frame();
        Windows.OpenWindow(menu);
        Stage.Frame();
        Assert.Equal((true, false), (menu.Visible, combat.Visible));
        Windows.ToggleWindow(combat);   // wanted after all
        Stage.Frame();
        Assert.Equal((false, true), (menu.Visible, combat.Visible));
        Windows.OpenWindow(menu);
        Stage.Frame();
        // Nobody asks for the log here; it has to come back by itself.
        Windows.CloseWindow(menu);
        Stage.Frame();
        Assert.True(combat.Visible);
    }

    [Fact]
    public void ALargeInterfaceStaysOnTheScreen()
    {
        Windows.ApplyUiScale(1.6f);
        FillBar("strike");
        // Forty effects make the bar tall, and 300 letters make each description long, which tests
        // the bar and its popup at the largest scale.
        Push(Pushes.Buffs, new BuffUpdate([.. Enumerable.Range(0, 40).Select(i => new BuffDto($"Buff {i}", new string('a', 300), 500, false, $"b{i}", Counts: true))]));
        var squares = Windows.World.Find("BuffBar")!.Children.OfType<BuffSquare>().ToList();
        AssertOnScreen(squares[^1], above: 100);
        Windows.Hud.BuffPopup.Show(squares[0]);
        AssertOnScreen(Windows.Hud.BuffPopup);
        Windows.Hud.BuffPopup.Close();
        Stage.Hold(Square(0));
        AssertOnScreen(Windows.World.Find("SlotMenu")!);

        // Measures in pixels with y growing upwards. The lower edge has to lie above the given
        // height and the upper edge below 800.
        void AssertOnScreen(Element panel, float above = 0)
        {
            Stage.Frame();
            var (low, high) = (Vector2.Transform(panel.Rect.Min, panel.ToScreen), Vector2.Transform(panel.Rect.Min + panel.Size, panel.ToScreen));
            Assert.True(low.Y > above && high.Y < 800, $"{panel.Name} reaches from {low} to {high}.");
        }
    }

    [Fact]
    public void NothingIsAllocatedWhileNothingChanges()
    {
        FillBar("action:basic_attack", "item:potion_minor", "strike");
        Push(Pushes.Buffs, new BuffUpdate([new("Might", "", 500, false, "might")]));
        // The pushes above still cause layout and new texts; a second of frames gets them out of
        // the measurement.
        Wait(1);
        Assert.Equal(0, Allocation.In(Driver));
    }

    /// <summary>
    /// Fills the screen with about as much as a fight in a party brings, then tries six interface
    /// sizes with three bar shapes in each window. Faults are collected, so a failure lists them
    /// together.
    /// </summary>
    [Theory]
    [InlineData(960, 600)]
    [InlineData(1024, 768)]
    [InlineData(1280, 720)]
    [InlineData(1920, 1080)]
    [InlineData(3840, 2160)]
    public void TheMiddleOfTheViewStaysFreeAtEverySize(int width, int height)
    {
        Windows.Look.ExtraBars = 2;
        var wolf = TestClient.Entity(2, "Wolf");
        Put(wolf);
        Client.Boot.Target.TargetId = wolf.Id;
        Push(Pushes.TargetBuffs, new TargetBuffUpdate(wolf.Id, [new("Poison", "", 5, true)]));
        Push(Pushes.Buffs, new BuffUpdate([.. Enumerable.Range(0, 20).Select(i => new BuffDto($"Buff {i}", "", 60, false, $"key{i}"))]));
        Push(Pushes.Party, new PartyUpdate([.. Enumerable.Range(1, 5).Select(i => new PartyMemberDto(TestClient.Id(i), $"Member {i}", 20, "Knight", 5, 10, 5, 10, i == 1))]));
        Push(Pushes.Cast, new CastInfo("Strike", 500, "strike"));
        var quest = new QuestEntry("q", "A Quest with a Name", "", QuestAvailability.Active, "Slay 5 wolves in the hills", "", "", 1, 0, false, false, false, 0, [], [], "", Tracked: true);
        Push(Pushes.QuestLog, new QuestLog([], [], [quest, quest with { Id = "r" }, quest with { Id = "s" }]));
        Driver.Ui.Resize(width, height);
        var faults = new List<string>();
        foreach (var (size, shape) in from size in (float[])[0.6f, 0.8f, 1, 1.2f, 1.4f, 1.6f] from shape in (int[])[0, 1, 2] select (size, shape))
        {
            Windows.ApplyUiScale(size);
            Windows.Look.BarShape = shape;
            // Panels that depend on the place or size of others may need more than one frame to
            // settle after a change.
            Stage.Frame();
            Stage.Frame();
            Stage.Frame();
            string[] names = ["SelfPanel", "BuffBar", "Party", "ActionBar", "Minimap", "QuestTracker", "SkillBar", "SkillBarExtra", "TargetPanel", "CommandBar", "CastBar"];
            // The middle counts as a panel of its own, from 36 to 64 percent of the width and 32
            // to 68 percent of the height. Panels that are not found in the world branch are
            // looked up within the skill bar.
            var panels = names.Select(name => (Name: name, Area: AreaOf(Windows.World.Find(name) ?? Windows.Hud.SkillBar.Find(name)!))).Append(("the middle", new(width * 0.36f, height * 0.32f, width * 0.28f, height * 0.36f))).ToArray();
            // The panel's own scale times the interface size must not fall below one half.
            foreach (var name in names)
                if (Windows.World.Find(name) is { } panel && panel.Scale.X * size < 0.5f)
                    faults.Add($"{size}/{shape}: {name} is too small to read");
            for (var i = 0; i < panels.Length; i++)
            {
                var (name, area) = panels[i];
                // One pixel of tolerance absorbs rounding at the edges.
                if (area.X < -1 || area.Y < -1 || area.Right > width + 1 || area.Top > height + 1)
                    faults.Add($"{size}/{shape}: {name} leaves the screen");
                // Starting after the current panel compares each pair once. Two areas overlap only
                // if they do so in both directions by more than a pixel.
                foreach (var other in panels.Skip(i + 1))
                    if (area.X < other.Area.Right - 1 && other.Area.X < area.Right - 1 && area.Y < other.Area.Top - 1 && other.Area.Y < area.Top - 1)
                        faults.Add($"{size}/{shape}: {name} {area} covers {other.Name} {other.Area}");
            }
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    // In pixels; of the effects only what is shown.
    private static Rect AreaOf(Element panel)
    {
        // A hidden panel has no meaningful area, so it fails here under its name.
        Assert.True(panel.VisibleInTree, panel.Name);
        var rect = panel.Rect;
        // The rectangle of the effect bar is larger than its content. The squares hang from its
        // top, so the used part is measured down from there.
        if (panel is BuffBar buffs)
            rect = new(rect.X, rect.Top - buffs.ContentHeight, rect.Width, buffs.ContentHeight);
        var (from, to) = (Vector2.Transform(new(rect.X, rect.Y), panel.ToScreen), Vector2.Transform(new(rect.Right, rect.Top), panel.ToScreen));
        return new(from.X, from.Y, to.X - from.X, to.Y - from.Y);
    }

    /// <summary>
    /// Fills the rest of the bar with empty squares up to its fixed length. More tokens than slots
    /// would give a negative length and throw.
    /// </summary>
    private void FillBar(params string?[] tokens) => Push(Pushes.SkillBar, new SkillBarDto([.. tokens, .. new string?[GameConstants.SkillBarSlots - tokens.Length]]));

    /// <summary>
    /// Each snapshot replaces the one before, so the player has to be in it again, or the own panel
    /// would go back to waiting.
    /// </summary>
    private void Put(params EntityDto[] others) => Push(Pushes.Snapshot, new WorldSnapshot([TestClient.Entity(1, "Mira", EntityKind.Player), .. others]));

    private void Push<T>(Push<T> push, T message)
        where T : class
    {
        Stage.Push(push, message);
        // Whatever the client sent up to now, also in answer to this message, is dropped, so push
        // before the action that is to be checked.
        Client.Link.Calls.Clear();
    }

    private void Wait(double seconds)
    {
        Driver.Wait(seconds);
        Stage.Frame();
    }

    /// <summary>What was sent since it was asked last.</summary>
    private List<string> Calls()
    {
        // The frame comes first so that requests the client sends during its update are counted
        // too.
        Client.Frame();
        var calls = Client.Link.Calls.Select(call => call.Method).ToList();
        Client.Link.Calls.Clear();
        return calls;
    }

    private Element Square(int number) => Windows.Hud.SkillBar.Squares[number].Button;

    /// <summary>
    /// The whole label has to match. If several buttons have it, the last in the tree is taken; if
    /// none has, the exception names the text.
    /// </summary>
    private Element Button(string text) =>
        Find(Windows.Main, element => element is Button && element.FindInChildren<Label>()?.Text == text).LastOrDefault() ?? throw new InvalidOperationException($"No button \"{text}\".");

    private List<string> Texts(string panel) => Texts(Windows.World.Find(panel)!);

    /// <summary>
    /// Labels without text are skipped, so the lists hold only what can be read, in the order of
    /// the tree.
    /// </summary>
    private static List<string> Texts(Element branch) => [.. Find(branch, element => element is Label { Text.Length: > 0 }).Select(label => ((Label)label).Text)];

    private static IEnumerable<Element> Find(Element branch, Func<Element, bool> fits) => WindowStage.All(branch).Where(fits);
}
