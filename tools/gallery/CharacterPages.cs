/*
 * Builds gallery pages that show a character's windows over a painted backdrop. All pairs a page
 * name with an action, and nothing is built until that action receives an App. With puts a
 * SampleEvening on a PlainScene, lets it begin, fills in the sample character and then calls open;
 * Window is the common case that opens one window and presses buttons in it. PlainScene supplies
 * the real interface and leaves the rest of the world to one FakeScene.
 */
using Game.Client;
using Game.Engine;
using Game.Shared;
using Game.Tests;

namespace Game.Gallery;

/// <summary>The windows of a character, in front of a plain backdrop.</summary>
internal static class CharacterPages
{
    /// <summary>
    /// The list is made anew on each read. The company page opens nothing, so it shows what With
    /// has set up by itself.
    /// </summary>
    public static IEnumerable<KeyValuePair<string, Action<App>>> All =>
    [
        new("skills", Window("Skills")),
        new("skills-learn", Window("Skills", "Learn")),
        new("skills-actions", Window("Skills", "Actions")),
        new("skills-stats", Window("Skills", "Stats")),
        new("skills-sigils", Window("Skills", "Sigils")),
        new("skill-tree", With((ui, _) => ui.Find<SkillTreeWindow>()!.Open())),
        new("skill-detail", With((ui, _) => ui.Find<SkillDetailWindow>()!.Open("frost_spikes", 3))),
        new("character", Window("Stats")),
        new("character-details", Window("Stats", "Details")),
        new("target", With((ui, evening) =>
        {
            // Opened before the push, so the window is already there when its content arrives.
            ui.OpenWindow(ui.Find("TargetDetails"));
            evening.Push(Pushes.TargetDetails, SampleCharacter.Alpha);
        })),
        new("rank", Window("Rank")),
        new("titles", Window("Rank", "Titles")),
        new("company", With((_, _) => { })),
        new("party", With((ui, evening) =>
        {
            // The name in the invitation carries a tag, so the page shows whether markup in names
            // is drawn as text or takes effect.
            ui.OpenWindow(ui.Find("PartyOptions"));
            evening.Push(Pushes.PartyInvite, new PartyInviteDto(Guid.NewGuid(), "Rowan <b>of the Road</b>", LootMode.RoundRobin));
        })),
        new("quests", Window("Quests")),
        new("quest-detail", With((ui, _) => ui.Find<QuestDetailWindow>()!.Open("hunt_brackenford"))),
        new("auto-potions", Window("AutoPotions")),
        new("auto-buffs", Window("AutoPotions", "Buffs")),
        new("auto-farm", Window("AutoFarm")),
        new("resurrect", With((_, evening) => evening.Push(Pushes.ResurrectOffer, new ResurrectOffer("Isolde", 0.7f, 12_480)))),
    ];

    /// <param name="open">Clicks and openings once everything is there.</param>
    public static Action<App> With(Action<GameUi, SampleEvening> open) => app =>
    {
        // The evening gets the same world and preferences that the scene hands to the client, so
        // both sides work on one state.
        var scene = new PlainScene(app);
        var evening = new SampleEvening(app.Clock, app.Queue, scene.World, scene, scene.Preferences);
        app.Scene.Add("GameBoot").Add(evening.Boot);
        _ = Play();

        async Task Play()
        {
            // The sample data needs an evening that has begun, and the pause after it gives the
            // pushes time to reach the windows before open touches them.
            await evening.Begin();
            SampleCharacter.Tell(evening);
            await Task.Delay(100);
            open((GameUi)evening.Boot.Session.Scene.Ui!, evening);
        }
    };

    /// <param name="clicks">Buttons pressed in the window, by their texts.</param>
    public static Action<App> Window(string name, params string[] clicks) => With((ui, _) => OpenAndClick(ui, name, clicks));

    /// <summary>
    /// Opens the window at once and returns at the first wait; the clicks follow by themselves, in
    /// the order given. The window must exist under this name.
    /// </summary>
    public static async void OpenAndClick(GameUi ui, string name, params string[] clicks)
    {
        var window = ui.Find(name)!;
        ui.OpenWindow(window);
        foreach (var click in clicks)
        {
            Button? button;
            // Waits before it looks, so that the click before has time to take effect and a button
            // on a page just opened is found. There is no limit, so each text must belong to a
            // button that does appear.
            do
                await Task.Delay(50);
            while ((button = ButtonIn(window, click)) == null);
            button.Press();
        }
    }

    /// <summary>
    /// Searches depth first and stops at the first match in child order. The start of the text is
    /// enough, so "Learn" would also find "Learn all" if that came first.
    /// </summary>
    private static Button? ButtonIn(Element branch, string text) =>
        branch is Button button && button.FindInChildren<Label>()?.Text.StartsWith(text) == true
            ? button
            : branch.Children.Select(child => ButtonIn(child, text)).FirstOrDefault(found => found != null);

    /// <summary>The interface alone, without a land.</summary>
    private sealed class PlainScene(App app) : IClientScene
    {
        /// <summary>
        /// One object plays nearly every part of the scene below, which keeps entities, camera and
        /// sound in one place for the evening.
        /// </summary>
        public FakeScene World { get; } = new(app.Scene);
        public Preferences Preferences { get; } = new();

        public IGameUi Ui(GameBoot boot)
        {
            // Set before GameUi is built with these preferences.
            Preferences.SetFloat("ui.scale", UiKit.ReferenceHeightAtX1 / UiKit.Reference.Y);
            var ui = new Ui(app.Input, app.Clock, app.Window);
            app.Interface = ui;
            var windows = new GameUi(boot, ui, new() { Preferences = Preferences, Assets = new(new ContentFolder()) });
            // Stretched over the main layer and moved to the back, so the windows are drawn in
            // front of it.
            windows.Main.Add(new Box("Backdrop") { Color = new(0.24f, 0.33f, 0.38f), LowerColor = new(0.13f, 0.2f, 0.14f) }).Stretch().MoveToBack();
            return windows;
        }

        public IEntityManager Entities() => World.Entities();
        public ICameraRig CameraRig() => World;
        public IMoveMarker Marker() => World;
        public IGroundDecals Decals() => World;
        public IDayNight DayNight() => World;
        public IFxPlayer Fx(IEntityManager entities) => World;
        public ISfx Sound(GameBoot boot) => World;
        /// <summary>
        /// These parts stay empty because the pages show windows without a land, touch or music.
        /// </summary>
        public void TouchInput(GameBoot boot) { }
        public void Ground() { }
        public void Buildings() { }
        public void Music(GameBoot boot) { }
        public void Zones() { }
    }
}
