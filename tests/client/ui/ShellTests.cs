using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

public sealed class ShellTests : IDisposable
{
    private readonly UiDriver driver = new();
    private TestClient? made;   // within the test: see TestClient
    private int quits;

    private TestClient Client => made ??= new();

    public void Dispose() => made?.Dispose();

    [Fact]
    public void EscapeGoesBackOneStepAtATime()
    {
        var ui = InWorld();
        var (first, second, chat) = (ui.AddWindow(new Page("First")), ui.AddWindow(new Page("Second")), ui.AddWindow(new Page("Chat")));
        ui.ExemptFromBackStack(chat);
        foreach (var window in new[] { first, second, first, chat })
            ui.OpenWindow(window);
        second.Visible = true;
        first.Visible = false;   // hidden by its own code: the next press passes it

        Client.Link.Push(Pushes.Cast, new CastInfo("Ember Bolt", 5, "ember_bolt"));
        Client.Frame();
        Assert.True(Client.Boot.Casts.IsCasting);
        Press(Key.Escape);
        Assert.True(second.Visible);
        Client.Link.Push(Pushes.Cast, new CastInfo("", 0, ""));
        Client.Frame();
        Press(Key.Escape);
        Assert.Equal((false, true), (second.Visible, chat.Visible));
        Press(Key.Escape);
        Assert.True(Reads(ui, "Quit the game?"));
        Press(Key.Escape);
        Assert.False(Reads(ui, "Quit the game?"));
        Assert.Equal(0, quits);
    }

    [Fact]
    public void ClosingTheProgramTwiceLeavesTheWorldAndQuits()
    {
        var ui = InWorld();
        ui.OpenSettings();
        ui.Ask("Delete?", "Delete", () => { });
        Assert.False(ui.OnWantsToQuit());
        Assert.False(ui.OnWantsToQuit());   // the same gesture
        driver.Frame();
        Assert.True(Reads(ui, "Quit the game?"));
        Press(Key.Escape);
        Assert.False(ui.OnWantsToQuit());
        driver.Frame();
        Assert.True(Reads(ui, "Quit the game?"));
        Assert.False(ui.OnWantsToQuit());
        Assert.True(Reads(ui, "Logging out ..."));
        for (var i = 0; i < 60 && quits == 0; i++)
        {
            Client.Frame(0.05);
            driver.Frame(0.05);
        }
        Assert.Equal(1, quits);
        Assert.Contains("LeaveWorld", Client.Link.Calls.Select(call => call.Method));
        Assert.Equal(ClientPhase.Offline, Client.Boot.Session.Phase);
    }

    [Fact]
    public void NothingThatWasBegunGoesOnWithTheNextCharacter()
    {
        using var stage = new WindowStage();
        var ui = stage.Ui;
        ui.OnTradeState(new(Active: true, "Brom", [], [], false, false));
        stage.Open("Warehouse");
        ui.Ask("Sell everything?", "Sell", () => { });
        stage.Frame();
        Assert.Contains("Trade with Brom", stage.Read());

        _ = stage.Boot.Door.Leave();
        for (var i = 0; i < 5; i++)
            stage.Frame();
        Assert.DoesNotContain("Sell everything?", stage.Read());
        _ = stage.Boot.Door.Enter(7);
        for (var i = 0; i < 5; i++)
            stage.Frame();
        Assert.Equal(ClientPhase.InWorld, stage.Boot.Session.Phase);
        Assert.False(ui.Find("Trade")!.Visible || ui.Find("Warehouse")!.Visible);
    }

    [Fact]
    public void QuittingDoesNotWaitForALostConnection()
    {
        var ui = InWorld();
        Client.Link.Break();
        ui.QuitGracefully();
        for (var i = 0; i < 4; i++)
        {
            Client.Frame(0.05);
            driver.Frame(0.05);
        }
        Assert.Equal(1, quits);
    }

    [Fact]
    public void WithoutAnInterfaceNothingKeepsTheProgramOpen() => Assert.True(Make().OnWantsToQuit());

    [Fact]
    public void AQuestionMayLeadToTheNext()
    {
        var ui = InWorld();
        var answers = new List<string>();
        ui.Ask("First?", "One", () => ui.Ask("Second?", "Two", () => answers.Add("both")));
        driver.Frame();
        driver.Click(ButtonOf(ui, "One"));
        Assert.True(Reads(ui, "Second?"));
        driver.Click(ButtonOf(ui, "Two"));
        Assert.Equal(["both"], answers);
        ui.Ask("Third?", "Three", () => answers.Add("no"));
        driver.Frame();
        driver.Click(ButtonOf(ui, "Cancel"));
        Assert.Equal((1, false), (answers.Count, Reads(ui, "Third?")));
    }

    [Theory]
    [InlineData(7, 1, "9", 7)]
    [InlineData(7, 5, "<", 1)]
    [InlineData(0, 4, "", 1)]
    [InlineData(50, 3, "C42", 42)]
    public void TheNumpadStaysWithinItsLimit(int max, int initial, string keys, int expected)
    {
        var ui = InWorld();
        var chosen = 0;
        ui.OpenNumpad(null, "Buy", max, "Take", quantity => chosen = quantity, initial: initial);
        driver.Frame();
        foreach (var key in keys)
            driver.Click(ButtonOf(ui, key.ToString()));
        driver.Click(ButtonOf(ui, "Take"));
        Assert.Equal(expected, chosen);
    }

    [Fact]
    public void TheWindowOpensAsItWasLeft()
    {
        var preferences = new Preferences();
        Assert.Null(DisplaySettings.LastShape(preferences));
        foreach (var shape in (WindowShape[])[new(1000, 600) { Fullscreen = true, MonitorMode = (1920, 1080) }, new(1280, 720) { Maximised = true }])
        {
            new DisplaySettings(preferences).KeepShape(shape);
            Assert.Equal(shape, DisplaySettings.LastShape(preferences));
        }
    }

    [Fact]
    public void TheInterfaceSizeHoldsAtOnceAndAtTheNextStart()
    {
        var ui = InWorld();
        ui.OpenSettings();
        driver.Frame();
        var slider = ui.Find<SettingsWindow>()!.FindInChildren<Slider>()!;
        slider.Value = 1.6f;
        Assert.Equal(500, ui.Main.Size.Y, 0.01);
        Assert.Equal(800, ui.Setup.Size.Y, 0.01);
        Assert.Equal(1.6f, Make().Look.UiScale);
        Client.Store.SetFloat("ui.scale", 40);
        Assert.Equal(LookPreferences.UiScaleMax, Make().Look.UiScale);
    }

    private GameUi InWorld()
    {
        made = TestClient.InWorld();
        var ui = Make();
        driver.Frame();
        return ui;
    }

    private GameUi Make() => new(Client.Boot, driver.Ui, new() { Preferences = Client.Store, Assets = new(new ContentFolder("nowhere")), Quit = () => quits++ });

    private void Press(Key key) => driver.Press(key);

    private static bool Reads(GameUi ui, string text) => Find(ui.Main, element => element is Label label && label.Text == text) != null;

    private static Element ButtonOf(GameUi ui, string text) =>
        Find(ui.Main, element => element is Button && element.FindInChildren<Label>()?.Text == text) ?? throw new InvalidOperationException($"No button \"{text}\".");

    private static Element? Find(Element branch, Func<Element, bool> fits)
    {
        if (!branch.Visible)
            return null;
        for (var i = branch.Children.Count - 1; i >= 0; i--)
            if (Find(branch.Children[i], fits) is { } found)
                return found;
        return fits(branch) ? branch : null;
    }

    private sealed class Page(string name) : Window(name, name, 300, 200)
    {
        protected override void Build() { }
    }
}
