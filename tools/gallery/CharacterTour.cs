/*
 * Drives the running client as one player who learns skills, reads the character sheet, finishes a
 * quest and joins a party, taking pictures on the way. Play starts the visitor, has it raised by
 * debug calls, and hands it to Learn, Read, TakeQuest and TeamUp in turn. They share that one
 * visitor, so each finds the world as the one before left it. Steps wait for the client's state or
 * text to show a result before they build on it.
 */
using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>Learns, reads, hunts and teams up in the running game, by mouse and keyboard only.</summary>
internal static class CharacterTour
{
    public static void Play(int width, int height, string? pictures, params string[] options)
    {
        using var player = new Visitor(width, height, pictures, ["--login", "tester", "--character", "Mira", "--set", "cam.pitch=40", "--set", "cam.distance=9", .. options]);
        player.UntilInWorld();
        player.Boot.StaffCommands.Debug(net => net.DebugLevelAsync(9), "level");
        player.Boot.StaffCommands.Debug(net => net.DebugSpAsync(5000), "sp");
        // The grants go over the network, so the points are awaited before Learn spends them.
        player.Until(() => player.Boot.Character.SkillPoints > 4000, "skill points");
        Learn(player);
        Read(player);
        TakeQuest(player);
        TeamUp(player);
    }

    private static void Learn(Visitor player)
    {
        player.Click("Skills");
        player.Click("Learn");
        player.Picture("learn", settle: 1);
        player.Click("Strike");
        player.Picture("learn a skill");
        player.Click("Confirm");
        // Reads the entry by its key, so strike must already be learned at a lower level; shot is
        // new, so its wait further down asks with ContainsKey.
        player.Until(() => player.Boot.Skills.Learned["strike"] == 2, "the better skill");
        player.Click("Shot");
        player.Click("Confirm");
        player.Until(() => player.Boot.Skills.Learned.ContainsKey("shot"), "the new skill");
        player.Click("Known");
        player.Picture("known", settle: 1);

        var row = (ListRow)player.Find(element => element is ListRow { Text.Text: var text } && text.StartsWith("Strike"))!;
        // The tenth square in tree order, which has to be the one that shows Bar[9], since the
        // waits below check that slot.
        var square = Squares(player.Windows.Hud.SkillBar).ElementAt(9);
        player.Drag(Visitor.MiddleOf(row.Icon!), Visitor.MiddleOf(square));
        player.Until(() => player.Boot.Skills.Bar[9] == "strike", "the skill on the bar");
        // Other rows can hold a button with the same words, so the right one is known by the row
        // around it.
        player.Click(player.Find(element => element is Button && element.FindInParents<ListRow>()?.Text.Text.StartsWith("Shot") == true && Visitor.TextOf(element) == "To bar")!);
        player.Picture("placing");
        player.Press(Key.Escape);
        player.Click(square);
        player.Until(() => player.Boot.Skills.Bar[9] != "strike", "the next skill on the bar");
        player.Point(Visitor.MiddleOf(square));
        player.Picture("skill card");
    }

    /// <summary>
    /// Walks the branch depth first and stops at each square, so squares come in the order of the
    /// tree; other elements without children give nothing.
    /// </summary>
    private static IEnumerable<SkillSquare> Squares(Element branch) =>
        branch is SkillSquare square ? [square] : branch.Children.SelectMany(Squares);

    private static void Read(Visitor player)
    {
        player.Click("Char");
        player.Picture("character");
        player.Click("Details");
        player.Picture("character details");
        player.Press(Key.Escape);
    }

    private static void TakeQuest(Visitor player)
    {
        var contract = QuestCatalog.Get(QuestCatalog.QuestHuntBrackenford)!;
        var giver = WorldMap.NpcById(contract.OfferNpcId)!;
        // Lands 60 units off on both axes, about 85 from the giver, so that the giver turns up
        // among the scene's entities.
        player.Boot.StaffCommands.Debug(net => net.DebugTeleportAsync(giver.X + 60, giver.Y + 60), "teleport");
        EntityDto? npc = null;
        // The lambda both looks and keeps what it finds in npc. The catalog's name may be longer
        // than the entity's: Guard Tom would match an entity called Tom.
        player.Until(() => (npc = player.Boot.Session.Scene.Entities!.States.Values.FirstOrDefault(entity => entity.Kind == EntityKind.Npc && giver.Name.EndsWith(entity.Name, StringComparison.Ordinal))) != null, "the giver");
        player.Wait(2);
        player.Boot.Target.TargetId = npc!.Id;
        player.Click("Talk");
        player.Until(() => player.Reads(contract.Name), "the offer");
        player.Picture("talk");
        player.Click(player.Find(element => element is Button && element.FindInParents<ListRow>()?.Text.Text.Contains(contract.Name) == true && Visitor.TextOf(element) == "Details")!);
        player.Picture("quest offer");
        player.Click("Accept");
        player.Until(() => player.Boot.Talk.Quests!.Entries!.Any(entry => entry.Id == contract.Id && entry.Tracked), "the quest");
        player.Press(Key.Escape);
        player.Press(Key.L);
        player.Picture("quests");
        player.Press(Key.Escape);
        player.Wait(0.5);
        player.Picture("tracked");

        player.Boot.StaffCommands.Debug(net => net.DebugGiveAsync(contract.GatherLines[0].ItemId, 5), "trophies");
        player.Until(() => player.Reads("READY"), "enough trophies");
        player.Click("Talk");
        player.Click("Complete");
        // An absolute sum, so it tells of the pay only for a character that had 500 gold or less
        // before.
        player.Until(() => player.Boot.Character.Gold > 500, "the pay");
        player.Picture("quest done");
        player.Press(Key.Escape);
    }

    private static void TeamUp(Visitor player)
    {
        var friend = player.Meet("Torben");
        friend.Invite("Mira");
        player.UntilAsked("Torben invites you");
        player.Picture("invitation");
        player.Click("Join");
        player.Until(() => player.Boot.Social.Party.Length == 2, "the party");
        player.Picture("party");
        player.Click("Party 2");
        player.Click("None");
        player.Picture("party options");
        player.Press(Key.Escape);
        player.Click("Menu");
        player.Click("Rank");
        player.Picture("ranks", settle: 1);
        player.Click("Titles");
        player.Click("Wear");
        player.Until(() => player.Boot.Titles.Worn.Length > 0, "a title");
        player.Picture("titles");
        player.Press(Key.Escape);
        // Starts the friend's leaving without waiting for it; the visitor itself is closed by
        // Play.
        _ = friend.DisposeAsync();
    }
}
