/*
 * Tests the quest log, the quest tracker, the quest page and the party plates with pushed messages
 * in place of a server. Tell replaces the whole quest log, and party updates likewise carry the
 * full list of members. A test clicks or holds what is on the stage and compares the requests
 * written by the link. Requests pile up there until a test clears them, so the clearing between
 * two steps decides what the next comparison covers.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

/// <summary>Quests and the party.</summary>
public sealed class CompanyTests : IDisposable
{
    /// <summary>
    /// An active, tracked quest with 3 of 20 done, from which the other entries are derived. The
    /// markup in its name has to appear as plain letters, and requests name it by its id.
    /// </summary>
    private static readonly QuestEntry Wolves = new(
        "hunt_cull_bears", "<b>Wolves", "Too many.", QuestAvailability.Active, "Hunt", "Radd", "Stonewatch", 5, 0, false, false, false, 0,
        [new("Slay Wolves", "", 3, 20, false, true)], [], "", Tracked: true);
    private static readonly QuestEntry Orders = Wolves with { Id = "hunt_redhorn_orders", Name = "Orders", CanComplete = true };

    // Made within the test: see TestClient.
    private WindowStage? made;
    private WindowStage Stage => made ??= new();

    public void Dispose() => made?.Dispose();

    /// <summary>
    /// The mark in front of a name shows which quest leads the way. It starts at the first tracked
    /// one, moves to a chosen one, and can be switched off.
    /// </summary>
    [Fact]
    public void TrackedQuestsStayInSightAndOneOfThemLeadsTheWay()
    {
        Tell(Wolves, Orders, Wolves with { Id = "other", Name = "Other", Tracked = false });
        var tracker = Stage.Ui.World.Find("QuestTracker")!;
        // The untracked third quest is missing, and the finished one says READY but keeps its
        // objective.
        Assert.Equal($"» {Markup.Literal("<b>Wolves")}\nSlay Wolves   3 / 20\nOrders   READY\nSlay Wolves   3 / 20", Stage.Read(tracker));

        Stage.Click("Orders", tracker);
        Stage.Click("Location tracking");
        Assert.Contains("» Orders", Stage.Read(tracker));
        Stage.Click("Location: current");   // off, until it is wanted again
        Assert.DoesNotContain("»", Stage.Read(tracker));
        Stage.Click("Location tracking");
        Stage.Click("Untrack");
        // Untracking sends the same track action for the chosen quest, with an empty id where an
        // NPC would stand.
        Assert.Equal(["QuestAction[\"track\",\"hunt_redhorn_orders\",\"00000000-0000-0000-0000-000000000000\"]"], Stage.Link.Written);
        Tell(Wolves with { Tracked = false });
        Assert.False(tracker.Visible);
    }

    [Fact]
    public void AQuestIsTakenFromItsPageAndGivenUpOnlyAfterAQuestion()
    {
        // The accept request names the NPC who is being talked to, so the conversation has to be
        // started before the dialog arrives.
        Stage.Boot.Movement.TalkToNpc(TestClient.Id(8));
        Stage.Push(Pushes.Dialog, new NpcDialog("Radd", "", [new("new", "New work", "Bring <i>pelts", "", 0, 1, 0, 0, false, false)], [], [], []));
        Stage.Link.Calls.Clear();
        // An id that neither the log nor the dialog knows leaves the page closed.
        Stage.Ui.Find<QuestDetailWindow>()!.Open("unknown");
        Assert.False(Stage.Ui.Find("QuestDetail")!.Visible);
        Stage.Ui.Find<QuestDetailWindow>()!.Open("new");
        Stage.Frame();
        Assert.Contains("Bring", Stage.Read(Stage.Ui.Find("QuestDetail")!));
        Stage.Click("Accept");
        Assert.Equal([$"QuestAction[\"accept\",\"new\",\"{TestClient.Id(8)}\"]"], Stage.Link.Written);

        Stage.Link.Calls.Clear();
        Tell(Wolves);
        Stage.Open("Quests");
        Stage.Click("Abandon", Stage.Row("Wolves"));
        Assert.Empty(Stage.Link.Calls);
        // Looked up inside the question, because the row in the quest list has a button with the
        // same label.
        Stage.Click("Abandon", Stage.Ui.Main.Find("Confirm"));
        Assert.StartsWith("QuestAction[\"abandon\",\"hunt_cull_bears\"", Assert.Single(Stage.Link.Written));
    }

    /// <summary>
    /// Goes through the party as a guest first and as its leader afterwards, because what a plate
    /// offers depends on who leads.
    /// </summary>
    [Fact]
    public void ThePartyIsLedFromItsPlates()
    {
        Stage.Push(Pushes.PartyInvite, new PartyInviteDto(TestClient.Id(2), "<b>Rowan", LootMode.RoundRobin));
        Stage.Driver.Wait(0.5);   // what has just come up cannot be hit by mistake
        Stage.Click("Join");
        Assert.Equal(["PartyRespond[true]"], Stage.Link.Written);
        Stage.Link.Calls.Clear();

        var (mira, rowan) = (Member(1, "Mira", leads: false), Member(2, "Rowan", leads: true));
        Stage.Push(Pushes.Party, new PartyUpdate([mira, rowan]));
        Stage.Click(Plate(1));
        Assert.Equal(rowan.Id, Stage.Boot.Target.TargetId);
        Stage.Hold(Plate(1));
        Assert.False(Menu.Visible);   // only the leader can do something with others
        // The own plate has a menu even without the lead, since leaving is open to every member.
        Stage.Hold(Plate(0));
        Assert.Contains("Leave party", Stage.Read(Menu));
        Stage.Driver.Press(Key.Escape);

        // The lead passes from Rowan to Mira. The same hold on Rowan's plate that did nothing
        // before now has to open the menu.
        Stage.Push(Pushes.Party, new PartyUpdate([mira with { IsLeader = true }, rowan with { IsLeader = false }], LootMode.Random));
        Stage.Hold(Plate(1));
        Stage.Link.Calls.Clear();
        Stage.Click("Kick", Menu);
        Stage.Click("Party 2");
        Stage.Click("propose leader only");
        Assert.Equal([$"PartyKick[\"{rowan.Id}\"]", "PartySetLootMode[3]"], Stage.Link.Written);
        // An empty list means there is no party any more, and both the plates and the options
        // window have to go.
        Stage.Push(Pushes.Party, new PartyUpdate([]));
        Assert.Equal((false, false), (Stage.Ui.World.Find("Party")!.Visible, Stage.Ui.Find("PartyOptions")!.Visible));
    }

    [Fact]
    public void EffectsOfMembersAreExplainedWhenAsked()
    {
        BuffDto[] effects = [new("Might", "", 60, false, "might"), new("Poison", "", 5, true, "poison"), .. Enumerable.Range(0, 5).Select(i => new BuffDto($"Aid {i}", "", 60, false, $"aid{i}"))];
        Stage.Push(Pushes.Party, new PartyUpdate([Member(1, "Mira", leads: true), Member(2, "Rowan", leads: false) with { Effects = effects }]));
        var squares = Plate(1).Parent!.Children.OfType<BuffSquare>().Where(square => square.Visible).ToArray();
        // Poison was sent second but stands first, so hostile effects come before helpful ones.
        Assert.Equal((7, "Poison"), (squares.Length, squares[0].Buff!.Name));
        // Resting the pointer on a square asks the server for the text of that one effect.
        Stage.Driver.MoveTo(squares[0]);
        Stage.Frame();
        Assert.Equal([$"PartyBuffInfo[\"{TestClient.Id(2)}\",\"poison\"]"], Stage.Link.Written);
        // This answer belongs to another effect than the one under the pointer and must be
        // ignored; the next one fits.
        Stage.Ui.ShowPartyBuffInfo(new(TestClient.Id(2), "might", "Another effect.", 9));
        Stage.Ui.ShowPartyBuffInfo(new(TestClient.Id(2), "poison", "It <b>burns.", 4));
        var popup = Stage.Read(Stage.Ui.Hud.BuffPopup);
        Assert.Contains("burns.", popup);
        Assert.DoesNotContain("Another effect.", popup);
    }

    private Element Menu => Stage.Ui.World.Find("PartyMenu")!;

    /// <summary>
    /// Plates follow the order of the members in the last party update.
    /// </summary>
    private Element Plate(int index) => Stage.Ui.World.Find("Party")!.Find("Rows")!.Children[index].Find("Plate")!;

    private void Tell(params QuestEntry[] entries) => Stage.Push(Pushes.QuestLog, new QuestLog([], [], entries));

    private static PartyMemberDto Member(int id, string name, bool leads) => new(TestClient.Id(id), name, 10, "Fighter", 5, 10, 5, 10, leads);
}
