/*
 * Picks a page or tour by the name on the command line and runs it. Pages fill an App that is made
 * here and run until it ends; tours get only size, picture folder and options, and start the game
 * themselves. Before the choice, the trailing --scale and --mouse are taken off and page options
 * are bound to their page, so that a single name is left. The exit code is 1 for an unknown name
 * or a tour that logged errors.
 */
using System.Globalization;
using System.Numerics;
using Game.Client;
using Game.Engine;
using Game.Gallery;

// Add a page here and in a class of its own. Each gets the running program and fills its scene or its interface.
var pages = new Dictionary<string, Action<App>>(CharacterPages.All.Concat(StaffPages.All))
{
    ["crowd"] = CrowdPage.With([]),
    ["creatures"] = CreaturesPage.With([]),
    ["effects"] = EffectsPage.Open,
    ["field"] = FieldPage.Open,
    ["land"] = LandPage.With([]),
    ["hud"] = HudPage.With(),
    ["hud-x"] = HudPage.With(null, ("ui.barShape", "1"), ("ui.extraBars", "2")),
    ["hud-menus"] = HudPage.With(ui =>
    {
        // Last throws on an empty bar, so the sample world has to hold at least one buff.
        ui.Hud.BuffPopup.Show(ui.World.Find("BuffBar")!.Children.OfType<BuffSquare>().Last());
        ui.Hud.SkillBar.MenuWanted?.Invoke(9);
    }),
    ["hud-windows"] = HudPage.With(
        ui =>
        {
            ui.ToggleWindow(ui.Find("Console"));
            ui.ToggleWindow(ui.Find("CombatLog"));
            ui.ToggleWindow(ui.Hud.Menu);
        },
        ("ui.barShape", "2"), ("ui.extraBars", "1")),
    ["map"] = HudPage.With(ui => ui.OpenWindow(ui.Find<WorldMapWindow>())),
    ["icons"] = IconsPage.Open,
    ["characters"] = AccountPage.With(),
    ["creation-tree"] = AccountPage.With(ui => ui.Find<SkillTreeWindow>()!.Open(Game.Shared.Race.Demon, Game.Shared.BaseClass.Fighter, 0, 0)),
    ["settings"] = AccountPage.With(ui => ui.OpenSettings()),
    ["options"] = AccountPage.With(ui => ui.OpenWindow(ui.Find<OptionsWindow>())),
    ["numpad"] = HudPage.With(ui => ui.OpenNumpad(null, "Buy Recipe: Improved Nightsilver Greatsword of the Old Guard", 250, "Buy", _ => { }, quantity => $"{quantity} x 20 Gold = {quantity * 20:N0} Gold\n(you have 1,250,000 Gold)", 12)),
    ["question"] = AccountPage.With(ui => ui.Ask("Delete Joss?\n\n<size=15>Low-level characters go immediately; otherwise the server schedules it and you can Restore until then.</size>", "Delete", () => { })),
    ["kit"] = KitPage.Open,
    ["bodies"] = ModelPages.Bodies,
    ["moves"] = ModelPages.Moves([]),
    ["buildings"] = ModelPages.Buildings([]),
    ["preview"] = PreviewPage.Open,
    ["scenery"] = ModelPages.Scenery,
    ["spells"] = SpellsPage.Open,
    ["sound"] = SoundPage.Open,
    ["keys"] = MapPages.Keys,
    ["overworld"] = MapPages.Overworld,
};

// Add throws on a name that is already taken, while the index entries above would silently replace
// it.
foreach (var (key, opener) in ItemPages.All)
    pages.Add(key, opener);

// These play the game itself, by mouse and keyboard.
var tours = new Dictionary<string, Action<int, int, string?, string[]>>
{
    ["evening"] = FirstEvening.Play,
    ["character-tour"] = CharacterTour.Play,
    ["company-tour"] = CompanyTour.Play,
    ["growth-tour"] = GrowthTour.Play,
    ["item-tour"] = ItemTour.Play,
    ["maps"] = MapTour.Play,
    ["staff-tour"] = StaffTour.Play,
};

var launch = Launch.Parse("Gallery", args);
Vector2? mouse = null;
// Takes pairs off the end only, so they must follow the page and its options; one standing earlier
// stays in Rest.
while (launch.Rest is [.., ("--scale" or "--mouse") and var option, var value])
{
    var numbers = value.Split(',').Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
    // A larger scale lowers the reference height, which makes each widget bigger. The mouse is
    // given from the top but the engine counts from the bottom: 200 in a window 720 high becomes
    // 520.
    if (option == "--scale")
        UiKit.Reference = new(1280, UiKit.ReferenceHeightAtX1 / numbers[0]);
    else
        mouse = new(numbers[0], launch.Height - numbers[1]);
    // Without this the same pair would match again and the loop would not end.
    launch = launch with { Rest = launch.Rest.SkipLast(2).ToList() };
}
// Runs only when something follows the name. The cast on the null case gives the switch its type,
// and any other page falls through with its extra words still in Rest.
if (launch.Rest.Count > 1 && (launch.Rest[0] switch
{
    "land" => LandPage.With,
    "creatures" => CreaturesPage.With,
    "crowd" => CrowdPage.With,
    "moves" => ModelPages.Moves,
    "buildings" => ModelPages.Buildings,
    _ => (Func<IReadOnlyList<string>, Action<App>>?)null,
}) is { } page)
{
    // Replaces the entry made without options, and cuts Rest to the name, because the check
    // further down accepts exactly one word.
    pages[launch.Rest[0]] = page([.. launch.Rest.Skip(1)]);
    launch = launch with { Rest = [launch.Rest[0]] };
}
// Tours are looked up before pages and take the remaining words as options.
if (launch.Rest is [var first, ..] && tours.TryGetValue(first, out var play))
{
    play(launch.Width, launch.Height, Path.Combine("out", "gallery", $"{first}-{launch.Width}x{launch.Height}"), [.. launch.Rest.Skip(1)]);
    return Log.Errors == 0 ? 0 : 1;
}
// Reached with no name, an unknown one or words left over; it answers with the lists before any
// App is made.
if (launch.Rest is not [var name] || !pages.TryGetValue(name, out var open))
{
    Console.WriteLine("Which page? Run with one of: " + string.Join(", ", pages.Keys));
    Console.WriteLine("Or a tour, which plays the game itself and leaves a picture of each screen in out/gallery: " + string.Join(", ", tours.Keys));
    Console.WriteLine("After the page: --scale 1.2 (interface size), --mouse 300,200 (where the pointer rests, from the top left)");
    Console.WriteLine("As a picture: --offscreen 1280x720 --seconds 2 --picture out/gallery/page.png");
    return 1;
}

using var app = new App(launch);
open(app);
// Fed before the run starts, so hover effects and tooltips can show in a picture without a real
// mouse.
if (mouse is { } position)
    app.Input.Feed(new(InputEventKind.MouseMove) { Position = position });
return app.Run();
