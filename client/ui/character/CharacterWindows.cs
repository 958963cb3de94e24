/*
 * Creates the windows, panels and prompts for skills, character sheet, party, quests and hunting,
 * and ties them to the interface's events. GameWindows calls AddTo once while the interface is
 * built. Objects that several of them must agree on, such as names, looks and guides, are made
 * here and handed to each. Within a layer the order of adding matters, since later ones are drawn
 * above.
 */
namespace Game.Client;

/// <summary>What concerns the player's own character and those with whom it plays.</summary>
internal static class CharacterWindows
{
    public static void AddTo(GameUi ui)
    {
        AddSkills(ui);
        var sheet = ui.AddWindow(new CharacterWindow(ui.Boot.Character));
        ui.WhoSheetArrived += who =>
        {
            // The sheet is told whose data it is to show before it opens.
            sheet.ShowNext(who);
            ui.OpenWindow(sheet);
        };
        ui.AddWindow(new TargetWindow(ui.Boot.Target, ui.Boot.SkillCommands));
        ui.AddWindow(new RankWindow(ui.Boot.Titles, ui.Boot.TitleCommands));
        var resurrect = ui.Overlay.Add(new ResurrectPrompt(ui.Boot.Session, ui.Boot.Social, ui.Boot.SkillCommands, ui.PushedQuestions));
        // Refresh hangs on the layer's update here, as it does for the party panel, the invitation
        // and the quest tracker; without this line nothing here would call it.
        ui.Overlay.Updated += resurrect.Refresh;
        AddParty(ui);
        AddQuests(ui);
        AddHunt(ui);
    }

    /// <summary>
    /// One SkillNames serves the lists and the card, and one SkillCard serves both the hover card
    /// and the detail window.
    /// </summary>
    private static void AddSkills(GameUi ui)
    {
        var names = new SkillNames(ui.Boot.Character);
        var card = new SkillCard(names);
        ui.AddWindow(new SkillsWindow(ui, names));
        ui.AddWindow(new LearnWindow(ui.Boot.Skills, ui.Boot.SkillCommands, names));
        ui.World.Add(new SkillHoverCard(ui.Boot.Skills, card, ui.Hud.SkillBar));
        ui.AddWindow(new SkillDetailWindow(ui, card));
        // Placed in the overlay because the creation form opens it too, before there is a world.
        // Any phase change closes it, so it does not stay open on the way in.
        var tree = ui.AddWindow(new SkillTreeWindow(ui), ui.Overlay);
        ui.PhaseChanged += _ => ui.CloseWindow(tree);
    }

    /// <summary>
    /// The options window and the panel share one PartyLook. Menu and options come before the
    /// panel, which is given both.
    /// </summary>
    private static void AddParty(GameUi ui)
    {
        var look = new PartyLook(ui.Parts.Preferences);
        var options = ui.AddWindow(new PartyOptionsWindow(ui.Boot.Session, ui.Boot.Social, ui.Boot.Party, look));
        var menu = ui.World.Add(new PartyMenu(ui));
        var party = ui.World.Add(new PartyPanel(ui, look, menu, () => ui.OpenWindow(options)));
        ui.World.Updated += party.Refresh;
        var invite = ui.Overlay.Add(new InvitePrompt(ui.Boot.Session, ui.Boot.Social, ui.Boot.Party, ui.PushedQuestions));
        ui.Overlay.Updated += invite.Refresh;
    }

    private static void AddQuests(GameUi ui)
    {
        var guide = new QuestGuide(ui.Boot.Talk);
        // The guide outlives a visit to the world, so it is reset at each phase change and does
        // not carry a quest over.
        ui.PhaseChanged += _ => guide.Reset();
        // The detail window is added only further down, so it is looked up when a quest is chosen.
        var tracker = ui.World.Add(new QuestTracker(ui.Boot.Talk, guide, quest => ui.Find<QuestDetailWindow>()?.Open(quest)));
        ui.Hud.Layout.Tracker = tracker;
        ui.World.Updated += tracker.Refresh;
        ui.AddWindow(new QuestWindow(ui));
        ui.AddWindow(new QuestDetailWindow(ui, guide));
        // The arrow stands in the scene and needs the entities; without either it is left out and
        // the windows work on.
        if (ui.Parts is { Scene: { } scene, Entities: { } entities })
            scene.Add("QuestArrow").Add(new QuestArrow(ui.Boot.Session, entities, guide));
    }

    /// <summary>
    /// The farm window and the ring in the scene share one FarmView, so the ring can follow what is
    /// set in the window.
    /// </summary>
    private static void AddHunt(GameUi ui)
    {
        var view = new FarmView(ui.Parts.Preferences);
        ui.AddWindow(new AutoPotionsWindow(ui.Boot.Hunt, ui.Boot.HuntCommands, ui.Boot.Log));
        ui.AddWindow(new AutoFarmWindow(ui.Boot.Hunt, ui.Boot.HuntCommands, ui.Boot.Log, view));
        if (ui.Parts is { Scene: { } scene, Entities: { } entities })
            scene.Add("FarmRing").Add(new FarmRing(ui.Boot.Session, ui.Boot.Hunt, entities, view));
    }
}
