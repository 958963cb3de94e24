/*
 * Checks how keys are bound, stored and obeyed, with a real GameUi on top of a test client that is
 * already in the world. The constructor joins the two: the driver supplies mouse, keys and UI
 * frames, while the client's link records what the server is told. Binding tests work through the
 * Keys window with Bind, TextOf and Box; the walking test feeds raw key events and reads the
 * result with Moves. xUnit builds all of it anew for each test, so every test starts with the
 * default keys.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client.Tests;

public sealed class KeyTests : IDisposable
{
    private readonly TestClient client = TestClient.InWorld();
    private readonly UiDriver driver = new();
    /// <summary>
    /// Kept as a field so that a test can build a second KeyBindings on the same store, as a
    /// restart would.
    /// </summary>
    private readonly MemoryStore preferences = new();
    private readonly GameUi ui;

    public KeyTests()
    {
        ui = new(client.Boot, driver.Ui, new() { Preferences = preferences, Assets = new(new ContentFolder("nowhere")) });
        driver.Frame();
    }

    public void Dispose() => client.Dispose();

    [Fact]
    public void ANewKeyIsTakenFromWhatHadIt()
    {
        ui.ToggleWindow(ui.Find("Keys"));
        driver.Frame();
        Assert.Equal("B", TextOf("Bag", 0));
        Bind("Quests", 0, Key.B);
        Assert.Equal(("—", "B"), (TextOf("Bag", 0), TextOf("Quests", 0)));
        Assert.Equal("B is now \"Quests\".  It was taken from \"Bag\", which is now unbound there.", Status);

        Bind("Bag", 1, Key.F5, control: true);
        // Backspace pressed during a binding clears the slot instead of being bound.
        Bind("Quests", 0, Key.Backspace);
        Assert.Equal(("Ctrl+F5", "—"), (TextOf("Bag", 1), TextOf("Quests", 0)));

        // What is read at the next start is what was set, also when it is nothing.
        var again = new KeyBindings(driver.Ui.Input, preferences);
        // Two slots for the bag, then two for quests. The cleared slots must be read back as
        // empty; falling back to the defaults would give B and L.
        Assert.Equal(["", "Ctrl+F5", "", ""], new[] { "win.bag", "win.quests" }.SelectMany(id => again.Get(id)!.Keys).Select(key => key.Save()));

        driver.Click(Button("Reset keys"));
        Assert.Equal(("B", "—", "L"), (TextOf("Bag", 0), TextOf("Bag", 1), TextOf("Quests", 0)));
    }

    [Fact]
    public void TheKeyThatEndsABindingDoesNothingElse()
    {
        var fired = 0;
        ui.Keys.On(KeyBindings.BarSlot(0, 0), () => fired++);
        var window = ui.Find("Keys")!;
        ui.ToggleWindow(window);
        driver.Frame();
        // Escape is taken as the new key here and must not close the window.
        Bind("World map", 1, Key.Escape);
        Assert.True(window.Visible);
        // Alpha1 is the default key of the first bar square, yet pressing it to bind must not fire
        // that square. It also replaces Escape in this slot, so Escape can close the window at the
        // end.
        Bind("World map", 1, Key.Alpha1);
        Assert.Equal(0, fired);

        // A binding that was left open by closing the window is over.
        driver.Click(Box("Bag", 0));
        // A modifier alone does not complete a binding, as it may be the start of a combination.
        driver.Press(Key.LeftShift);
        Assert.Equal("press a key…", TextOf("Bag", 0));
        driver.Click(window.Inner.Find("TitleBar")!.FindInChildren<Button>()!);
        driver.Press(Key.F7);
        ui.ToggleWindow(window);
        driver.Frame();
        Assert.Equal("B", TextOf("Bag", 0));
        driver.Press(Key.Escape);
        Assert.False(window.Visible);
    }

    [Fact]
    public void ModifiersTellSquaresApart()
    {
        var fired = "";
        for (var bar = 0; bar < 3; bar++)
        {
            // Declared inside the loop so that each handler keeps its own id; capturing bar would
            // leave all of them with its final value.
            var id = KeyBindings.BarSlot(bar, 0);
            ui.Keys.On(id, () => fired += id + " ");
        }
        driver.Press(Key.Alpha1);
        driver.Press(Key.Alpha1, shift: true);
        driver.Press(Key.Alpha1, control: true);
        // No square has both modifiers, so this press must add nothing, rather than fire the Shift
        // or the Ctrl square.
        driver.Press(Key.Alpha1, control: true, shift: true);
        Assert.Equal("bar0.0 bar1.0 bar2.0 ", fired);
    }

    [Fact]
    public void HeldKeysWalkUntilTheyAreReleasedOrAFieldIsEdited()
    {
        client.World.EntityTable.View(TestClient.Self).Node.Position = WorldMapper.ToScene(24000, 24000);
        Feed(InputEventKind.KeyDown, Key.W);
        // 250 × 0.6 = 150, and north is the smaller Y: 24000 − 150 = 23850.
        Assert.Equal([(24000, 23850)], Moves());   // 0.6 s ahead at speed 250, to the north
        driver.Wait(0.2);
        Assert.Empty(Moves());
        // A held key repeats its order: nothing new after 0.2 s, one more after about 0.3 s.
        driver.Wait(0.1);
        Assert.Single(Moves());
        Feed(InputEventKind.KeyDown, Key.D);
        // A change of direction is sent at once. The 150 is shared between both axes: 150 / √2 ≈
        // 106, so X is 24106 and Y is 23894.
        Assert.Equal([(24106, 23894)], Moves());

        var field = UiKit.InputField(ui.World, "").Place(Anchor.Center, default, new(100, 30));
        field.Focus();
        driver.Frame();
        // Both keys are still down. Focus in a field stops the walk by sending the character's own
        // position as the target, and no repeat follows.
        Assert.Equal([(24000, 24000)], Moves());
        driver.Wait(0.5);
        Assert.Empty(Moves());
    }

    /// <summary>
    /// Modifiers are read in any order and saved as Ctrl, Shift, Alt. An unknown part beside a
    /// valid key is ignored, while text without a valid key gives an empty binding. Names must
    /// match in case, and a bare number is refused although enum parsing would accept it.
    /// </summary>
    [Theory]
    [InlineData("Shift+Alt+Ctrl+F5", "Ctrl+Shift+Alt+F5", "C+S+A+F5")]
    [InlineData("Alpha0", "Alpha0", "0")]
    [InlineData("ctrl+b", "", "")]
    [InlineData("98", "", "")]
    [InlineData("Mouse2+nonsense", "Mouse2", "Mouse3")]
    [InlineData(" ", "", "")]
    public void StoredKeysAreReadWithCare(string stored, string saved, string shown)
    {
        var bind = KeyBind.Load(stored);
        Assert.Equal((saved, shown), (bind.Save(), bind.Short));
    }

    private string Status => ui.Find("Keys")!.Inner.Children.OfType<Label>().First().Text;

    /// <summary>
    /// Clicking the box starts the binding and the next key ends it. The check between them makes
    /// sure the box was really hit.
    /// </summary>
    private void Bind(string action, int slot, Key key, bool control = false)
    {
        driver.Click(Box(action, slot));
        Assert.Equal("press a key…", TextOf(action, slot));
        driver.Press(key, control);
    }

    private Button Box(string action, int slot)
    {
        var scroll = ui.Find("Keys")!.FindInChildren<ScrollView>()!;
        var row = scroll.Content.Children.OfType<Row>().Single(row => row.FindInChildren<Label>()!.Text == action);
        var box = row.Children.OfType<Button>().ElementAt(slot);
        // Scrolls the row into view so that a click can reach it; a row at Y −500 gives an offset
        // of 400. TextOf scrolls too, since it goes through here.
        scroll.Offset = -row.Position.Y - 100;
        return box;
    }

    private string TextOf(string action, int slot) => Box(action, slot).FindInChildren<Label>()!.Text;

    /// <summary>
    /// Looks only at buttons directly in the window, so the key boxes inside the scroll view are
    /// not considered.
    /// </summary>
    private Button Button(string text) =>
        ui.Find("Keys")!.Inner.Children.OfType<Button>().Single(button => button.FindInChildren<Label>()!.Text == text);

    /// <summary>
    /// Feeds a single event, so a key sent as KeyDown stays held over the following frames.
    /// </summary>
    private void Feed(InputEventKind kind, Key key)
    {
        driver.Ui.Input.Feed(new(kind) { Key = key });
        driver.Frame();
    }

    /// <summary>The places the server was told since the last question.</summary>
    private (int, int)[] Moves()
    {
        // Lets the client act on the held keys before its calls are read.
        client.Frame();
        var moves = client.Link.Calls.Select(call => call.Args[0]).OfType<MoveCommand>()
            .Select(move => ((int)MathF.Round(move.TargetX), (int)MathF.Round(move.TargetY))).ToArray();
        // Clears every recorded call, not just the moves, so the next question starts from
        // nothing.
        client.Link.Calls.Clear();
        return moves;
    }
}
