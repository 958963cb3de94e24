using System.Numerics;

namespace Game.Engine.Tests;

public class TextFieldTests
{
    private readonly UiDriver driver = new();
    private readonly Canvas canvas;
    private readonly TextField field;

    public TextFieldTests()
    {
        canvas = driver.Ui.AddCanvas("Test", 0, new(1280, 800));
        field = canvas.Add(new TextField("Name")).Place(Anchor.Center, default, new(300, 40));
        driver.Frame();
    }

    [Fact]
    public void TypesMovesSelectsAndDeletes()
    {
        driver.Type("nobody listens");
        driver.Click(field);
        driver.Type("hello world 👍");
        driver.Press(Key.Backspace);
        driver.Press(Key.Backspace);
        Assert.Equal("hello world", field.Text);
        driver.Press(Key.LeftArrow, control: true, shift: true);
        Assert.Equal("world", field.SelectedText);
        driver.Type("all");
        driver.Press(Key.Home);
        driver.Press(Key.Delete);
        driver.Type("H");
        Assert.Equal("Hello all", field.Text);
    }

    [Fact]
    public void AKeyThatBeganTheEditDoesNotEndItWhileItIsHeld()
    {
        field.Focus();
        driver.Ui.Input.Feed(new(InputEventKind.KeyDown) { Key = Key.Return, Repeat = true });
        driver.Frame();
        Assert.True(field.IsEdited);
        driver.Press(Key.Return);
        Assert.False(field.IsEdited);
    }

    [Fact]
    public void ClipboardKeysWorkButNotOnAPassword()
    {
        field.Text = "secret plan";
        field.Focus();
        driver.Press(Key.A, control: true);
        driver.Press(Key.X, control: true);
        Assert.Equal(("", "secret plan"), (field.Text, driver.Ui.Clipboard));
        driver.Ui.Clipboard = "two\nlines";
        driver.Press(Key.V, control: true);
        Assert.Equal("two lines", field.Text);

        var password = canvas.Add(new TextField(password: true)).Place(Anchor.Top, default, new(300, 40));
        password.Text = "hunter2";
        password.Focus();
        driver.Press(Key.A, control: true);
        driver.Press(Key.C, control: true);
        driver.Press(Key.X, control: true);
        Assert.Equal(("hunter2", "two\nlines"), (password.Text, driver.Ui.Clipboard));
        Assert.DoesNotContain("hunter2", password.Shown.Text);
    }

    [Fact]
    public void EndsByEnterEscapeOrAPressElsewhereButNotOnItsOwnChildren()
    {
        var submitted = "";
        field.Submitted += text => submitted = text;
        field.Focus();
        driver.Type("hi");
        driver.Press(Key.Return);
        Assert.Equal(("hi", false), (submitted, field.IsEdited));

        field.Focus();
        var key = field.Add(new Button { Layer = 5 }).Place(Anchor.TopLeft, Anchor.BottomLeft, default, new(50, 20));
        driver.Click(key);
        Assert.True(field.IsEdited);
        driver.Click(new Vector2(3, 3));
        Assert.False(field.IsEdited);
        field.Focus();
        field.Visible = false;
        Assert.Null(driver.Ui.Focused);
    }

    [Fact]
    public void TheMousePlacesTheCaretAndSelects()
    {
        field.Text = "hello brave world";
        driver.Frame();
        float X(int character) => field.Shown.CaretAt(character);
        var left = Vector2.Transform(new(field.Shown.Rect.X, 0), field.Shown.ToScreen);
        driver.Click(left + new Vector2(X(8), 0));
        Assert.Equal(8, field.SelectionStart);
        driver.Click(left + new Vector2(X(8), 0));
        Assert.Equal("brave", field.SelectedText);
        driver.Wait(1);
        driver.MoveTo(left + new Vector2(X(6), 0));
        driver.Down();
        driver.MoveTo(left + new Vector2(X(17) + 20, 0));
        driver.Up();
        Assert.Equal("brave world", field.SelectedText);
    }

    [Fact]
    public void OnlyAcceptedCharactersGetIn()
    {
        field.Accepts = char.IsAsciiDigit;
        field.MaxLength = 3;
        field.Focus();
        driver.Type("1a2b34567");
        Assert.Equal("123", field.Text);
    }
}
