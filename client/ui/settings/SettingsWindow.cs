/*
 * Builds the settings window and applies changes to the live objects behind it, such as look,
 * view, display and entities. Build walks down the scroll area with the cursor y, and Group, Link,
 * Choice, Slide and NextRow use it to lay out the rows. Buttons made by Choice are kept in labels
 * with a function for their text, and WriteLabels asks all of these again after a press or when
 * EveryFrame sees a change. The constructor makes the server row, which Opened shows or hides by
 * the session's phase.
 */
using System.Globalization;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What the player sets up on this device. Everything holds at once and is remembered.</summary>
internal sealed class SettingsWindow : Window
{
    private const float LeftColumn = 18, RightColumn = 292, Footer = 66;
    private static readonly string[] BarShapes = ["2x5", "1x10", "5x2"];

    private readonly GameBoot boot;
    private readonly GameUi ui;
    private readonly LookPreferences look;
    private readonly ViewSettings view;
    private readonly DisplaySettings display;
    private readonly EntityManager? entities;
    private readonly IPreferences preferences;
    private readonly List<(Button Button, Func<string> Label)> labels = [];
    private readonly Box serverRow;
    private readonly TextField address;
    private readonly string firstAddress;

    private ScrollView scroll = null!;
    private Slider uiScale = null!, barScale = null!;
    private Button optionsLink = null!;
    private (int Width, int Height, bool Fullscreen, bool GameInfo) seen;
    private float y;

    public SettingsWindow(GameUi ui) : base("Settings", "Settings", 640, 690)
    {
        (this.ui, boot, look, preferences, entities) = (ui, ui.Boot, ui.Look, ui.Parts.Preferences, ui.Parts.Entities);
        // Where the parts hold no view or display, own ones over the same preferences let the
        // window be built all the same.
        view = ui.Parts.View ?? new(preferences);
        display = ui.Parts.Display ?? new(preferences);
        firstAddress = boot.Session.ServerUrl;

        serverRow = UiKit.PanelBox(this, "ServerRow").Place(Anchor.Top, Anchor.Bottom, new(0, 8), new(640, 58));
        serverRow.Visible = false;
        UiKit.Label(serverRow.Children[0], "Server", 18, align: TextAlign.MiddleLeft).Place(Anchor.Left, new(18, 0), new(90, 40));
        address = UiKit.InputField(serverRow.Children[0], firstAddress).Place(Anchor.Left, new(110, 0), new(510, 42));
        address.Text = firstAddress;
    }

    /// <summary>Where the next login goes.</summary>
    public string ServerAddress => address.Text.Trim() is { Length: > 0 } typed ? typed : firstAddress;

    /// <summary>At the login the player can also choose the server; what the server keeps for the player is only there in the world.</summary>
    public override void Opened()
    {
        // Phases ordered before CharacterSelect count as login, so the order of the enum's values
        // matters here.
        var atLogin = boot.Session.Phase < ClientPhase.CharacterSelect;
        serverRow.Visible = atLogin;
        // Makes room for the server's row above.
        if (atLogin)
            Position = Position with { Y = Math.Min(Position.Y, -24) };
    }

    /// <summary>The row above the window belongs to the login.</summary>
    public void HideServerRow() => serverRow.Visible = false;

    protected override void Build()
    {
        scroll = Add(new ScrollView(new Element())).Stretch(0, UiKit.TitleBarHeight, 16, Footer);
        UiKit.VerticalScrollbar(Inner, scroll, 620, 50, 4, Footer + 4);
        // Grows downwards as a negative number; the layout helpers read it, so the order of the
        // calls below is the layout.
        y = -14;

        Group("General");
        Link(LeftColumn, "Sound", () => ui.ToggleWindow(ui.Find<SoundWindow>()));
        optionsLink = Link(RightColumn, "Options", () => ui.ToggleWindow(ui.Find<OptionsWindow>()));
        NextRow();
        Choice(LeftColumn, () => "Damage numbers: " + OnOff(look.DamageNumbers), () => look.DamageNumbers = !look.DamageNumbers);
        Choice(RightColumn, () => "DoT/HoT in chat: " + OnOff(look.TickLines), () => boot.Combat.ShowTickLines = look.TickLines = !look.TickLines);
        NextRow();

        Group("Interface");
        uiScale = Slide("UI size (x)", LookPreferences.UiScaleMin, LookPreferences.UiScaleMax, look.UiScale, ui.ApplyUiScale);
        // The slider works in the player's units: 1.25 / 2.5 = 0.5 up to 5 / 2.5 = 2, and the
        // chosen value is multiplied by 2.5 again before it is stored.
        barScale = Slide("Skill bar size (x)", LookPreferences.BarScaleMin / LookPreferences.BarScaleShown, LookPreferences.BarScaleMax / LookPreferences.BarScaleShown,
            look.BarScale / LookPreferences.BarScaleShown, value => look.BarScale = value * LookPreferences.BarScaleShown);
        // The wrap must happen here, as BarShape stores what it gets unchecked and a 3 would lie
        // outside BarShapes.
        Choice(LeftColumn, () => "Bar shape: " + BarShapes[look.BarShape], () => look.BarShape = (look.BarShape + 1) % BarShapes.Length);
        Choice(RightColumn, () => $"Additional bars: {look.ExtraBars}", () => look.ExtraBars = (look.ExtraBars + 1) % 3);
        NextRow();
        Choice(LeftColumn, () => "Game info: " + OnOff(ui.GameInfo?.Visible == true), () => ui.GameInfo?.Toggle());
        NextRow();

        Group("Graphics");
        // Without entities the label reads ON and a press does nothing.
        Choice(LeftColumn, () => "3D models: " + (entities?.ModelsEnabled != false ? "ON" : "off (faster)"), () => entities?.SetModelsEnabled(!entities.ModelsEnabled));
        // Adding 3 modulo 4 goes one level back: 3 gives 2, and 0 gives 3.
        Choice(RightColumn, () => $"Scenery: {view.Scenery}", () => view.SetScenery((SceneryLevel)(((int)view.Scenery + 3) % 4)));
        NextRow();
        Choice(LeftColumn, () => view.ShadowLabel, () => view.SetShadows((ShadowLevel)(((int)view.ShadowQuality + 1) % 3)));
        NextRow();
        Slide("Night brightness", ViewSettings.NightMin, ViewSettings.NightMax, view.NightLevel, value => preferences.SetFloat(ViewSettings.NightPref, view.NightLevel = value));
        Choice(LeftColumn, () => "World: " + Distance(GameConstants.WorldDistanceSteps, ViewSettings.ViewStepNames, view.ViewDistance), NextViewDistance);
        Choice(RightColumn, EntityLabel, NextEntityDistance);
        NextRow();
        Slide("Render scale (x)", DisplaySettings.RenderScaleMin, DisplaySettings.RenderScaleMax, display.RenderScale, display.SetRenderScale);
        Choice(LeftColumn, () => $"Frame rate: {display.FpsLabel}{(display.VSync ? " (vsync)" : "")}", NextFrameRate);
        if (DisplaySettings.IsWindows)
            Choice(RightColumn, () => "VSync: " + OnOff(display.VSync), () => display.SetVSync(!display.VSync));
        NextRow();

        if (HoverTip.Wanted)
            BuildDesktop();
        // Must follow the last row: the content is as high as the cursor has gone down, so y =
        // -900 gives 900.
        scroll.Content.Height = -y;

        UiKit.TextButton(Inner, "Save", preferences.Save, 16).Place(Anchor.BottomLeft, new(18, 16), new(120, 40));
        UiKit.TextButton(Inner, "Reset to defaults", Reset, 16).Place(Anchor.BottomLeft, new(150, 16), new(200, 40));
    }

    // The system changes the screen a moment after it was asked to.
    protected override void EveryFrame()
    {
        optionsLink.Visible = boot.Session.InWorld;
        // These can change without a press in this window, so they are compared each frame and the
        // labels rewritten only on a difference.
        var now = (Ui!.Width, Ui.Height, display.Fullscreen, ui.GameInfo?.Visible == true);
        if (now == seen)
            return;
        seen = now;
        WriteLabels();
    }

    private void BuildDesktop()
    {
        Group("Desktop");
        Link(LeftColumn, "Keys", ui.Toggle<KeysWindow>);
        Choice(RightColumn, () => "Fullscreen: " + OnOff(display.Fullscreen), display.ToggleFullscreen);
        NextRow();
        if (DisplaySettings.IsWindows)
        {
            Choice(LeftColumn, () => "Size: " + display.ResolutionLabel, display.NextResolution);
            NextRow();
        }
        Slide("Mouse turn speed (x)", DisplaySettings.MouseScaleMin, DisplaySettings.MouseScaleMax, display.TurnSpeed, value => display.TurnSpeed = value);
        Slide("Wheel zoom speed (x)", DisplaySettings.MouseScaleMin, DisplaySettings.MouseScaleMax, display.WheelSpeed, value => display.WheelSpeed = value);
        Choice(LeftColumn, () => "Invert mouse Y: " + OnOff(display.InvertY), () => display.InvertY = !display.InvertY);
        NextRow();
    }

    private void Group(string title)
    {
        // Leaves 8 more above each group but the first, which starts at -14. General has a heading
        // of 36 and two rows of 48, so y is -146 when Interface begins and its heading goes to
        // -154.
        if (y < -14)
            y -= 8;
        UiKit.Label(scroll.Content, title, 16, UiKit.Accent, TextAlign.BottomLeft).Place(Anchor.TopLeft, new(18, y), new(400, 30));
        y -= 36;
    }

    private Button Link(float x, string label, Action action) =>
        UiKit.TextButton(scroll.Content, label, action, 15).Place(Anchor.TopLeft, new(x, y), new(260, 38));

    /// <summary>
    /// Adds the button at the cursor without moving it, so a second one can share the row until
    /// NextRow. A press rewrites all labels, because one setting can show in another's text, as
    /// VSync does in the frame rate.
    /// </summary>
    private void Choice(float x, Func<string> label, Action change) => labels.Add((Link(x, label(), () =>
    {
        change();
        WriteLabels();
    }), label));

    private void NextRow() => y -= 48;

    private Slider Slide(string title, float min, float max, float value, Action<float> change)
    {
        // The slider's parent is the row that holds it, so that is what gets placed. It takes the
        // width of both columns and moves the cursor itself; no NextRow is needed after it.
        var slider = UiKit.SliderRow(scroll.Content, title, min, max, value, "0.00", change);
        slider.Parent!.Place(Anchor.TopLeft, new(18, y), new(580, 26));
        y -= 40;
        return slider;
    }

    private void WriteLabels()
    {
        foreach (var (button, label) in labels)
            UiKit.SetButtonText(button, label());
    }

    private static string OnOff(bool on) => on ? "ON" : "off";

    /// <summary>
    /// The names must run in the same order as the steps, as one index serves both.
    /// </summary>
    private static string Distance(float[] steps, IReadOnlyList<string> names, float value) => $"{names[ViewSettings.StepIndex(steps, value)]} {Km(value)}";

    /// <summary>
    /// 2500 becomes 2.5k and 12000 becomes 12k, with a point in every culture.
    /// </summary>
    private static string Km(float value) => (value / 1000).ToString("0.##", CultureInfo.InvariantCulture) + "k";

    private string EntityLabel()
    {
        // The world's reach is added only when it is shorter than the chosen distance: 4000 chosen
        // with a reach of 3000 adds (world 3k).
        var shorter = view.EntityReach < view.EntityDistance ? $" (world {Km(view.EntityReach)})" : "";
        return "Entities: " + Distance(GameConstants.EntityDistanceSteps, ViewSettings.EntityStepNames, view.EntityDistance) + shorter;
    }

    private void NextViewDistance()
    {
        preferences.SetFloat(ViewSettings.ViewPref, view.ViewDistance = Next(GameConstants.WorldDistanceSteps, view.ViewDistance));
        boot.ViewDistance.Send();
    }

    private void NextEntityDistance()
    {
        preferences.SetFloat(ViewSettings.EntityPref, view.EntityDistance = Next(GameConstants.EntityDistanceSteps, view.EntityDistance));
        boot.ViewDistance.Send();
    }

    private static float Next(float[] steps, float value) => steps[(ViewSettings.StepIndex(steps, value) + 1) % steps.Length];

    private void NextFrameRate()
    {
        var steps = DisplaySettings.FpsSteps;
        var at = 0;
        // A cap that is not among the steps runs the search to the end, and the press then chooses
        // the first step; the last step wraps round to it too.
        while (at < steps.Count && steps[at] != display.FpsCap)
            at++;
        display.SetFpsCap(at < steps.Count ? steps[(at + 1) % steps.Count] : steps[0]);
    }

    private void Reset()
    {
        string[] keys =
        [
            "cam.pitch", "cam.yaw", .. LookPreferences.AllPrefs, .. GameInfoPanel.AllPrefs, .. DisplaySettings.AllPrefs,
            ViewSettings.SceneryPref, ViewSettings.ShadowPref, ViewSettings.NightPref, ViewSettings.ViewPref, ViewSettings.EntityPref,
        ];
        // The running settings are not read again here: LookPreferences takes its values in its
        // constructor, so a deleted key shows at the next start. Only the two sliders are set by
        // hand, the bar's to 2 / 2.5 = 0.8.
        foreach (var key in keys)
            preferences.Delete(key);
        preferences.Save();
        uiScale.Value = LookPreferences.UiScaleFirst;
        barScale.Value = LookPreferences.BarScaleFirst / LookPreferences.BarScaleShown;
        boot.Log.Info("Look settings reset — UI and skill bar size now, the rest after a restart.");
    }
}
