using System.Numerics;

namespace Game.Engine.Tests;

public class PointerTests
{
    private readonly UiDriver driver = new();
    private readonly Canvas canvas;
    private readonly List<string> told = [];

    public PointerTests() => canvas = driver.Ui.AddCanvas("Test", 0, new(1280, 800));

    [Fact]
    public void ButtonsClickThroughLabelsButNotWhenDisabledOrCovered()
    {
        var clicks = 0;
        var button = canvas.Add(new Button()).Place(Anchor.Center, default, new(100, 40));
        button.Clicked += () => clicks++;
        button.Add(new Label("Go")).Stretch();
        driver.Click(button);
        Assert.Equal(1, clicks);
        driver.Press(Key.Return);
        driver.Press(Key.Space);
        driver.Click(button, button: 1);
        Assert.Equal(1, clicks);
        button.Interactable = false;
        driver.Click(button);
        button.Interactable = true;
        var cover = canvas.Add(new Box { CatchesInput = true }).Stretch();
        driver.Click(button);
        Assert.Equal(1, clicks);
        cover.PassThrough = true;
        driver.Click(button);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void OneBrokenElementDoesNotStopTheOthers()
    {
        driver.Ui.Failed = exception => told.Add(exception.Message);
        var button = canvas.Add(new Button()).Place(Anchor.Center, default, new(100, 40));
        button.Clicked += () => throw new InvalidOperationException("click");
        canvas.Add(new Broken()).Stretch().Updated += () => throw new InvalidOperationException("update");
        var field = canvas.Add(new TextField()).Place(Anchor.Top, default, new(200, 40));
        field.Changed += _ => throw new InvalidOperationException("text");
        var last = canvas.Add(new Label("Still here")).Place(Anchor.BottomLeft, default, new(100, 40));
        var updated = 0;
        last.Updated += () => updated++;
        driver.Click(button);
        driver.Click(field);
        driver.Type("ab");
        Assert.Equal(["click", "draw", "text", "update"], told.Distinct().Order());
        Assert.Equal("ab", field.Text);
        Assert.True(updated > 3);
        Assert.True(driver.Ui.Painter.Quads.Length > "Stillhere".Length);
    }

    private sealed class Broken : Element
    {
        protected override void Draw(Painter painter, Rect rect) => throw new InvalidOperationException("draw");
    }

    [Theory]
    [InlineData(false, false, false, 0)]
    [InlineData(true, false, false, 0)]
    [InlineData(false, true, false, 1)]   // later it is a click of its own
    [InlineData(false, false, true, 1)]   // a list that is filled anew takes every click
    [InlineData(false, false, false, 1, true, true)]   // windows may be closed as fast as one clicks
    [InlineData(false, false, false, 0, false, true)]
    public void TheSecondHalfOfADoubleClickMissesWhatAMenuCovered(bool finger, bool late, bool refills, int clicks, bool closes = false, bool coversCloser = false)
    {
        var covered = canvas.Add(new Button { IsCloser = coversCloser }).Place(Anchor.Center, default, new(100, 40));
        var menu = canvas.Add(new Box()).Stretch();
        var entry = menu.Add(new Button { IsCloser = closes }).Stretch();
        entry.Clicked += refills ? menu.Clear : () => menu.Visible = false;
        covered.Clicked += () => told.Add("covered");
        var place = UiDriver.CenterOf(covered);
        Press();
        if (late)
            driver.Wait(0.4);
        Press();
        Assert.Equal(clicks, told.Count);
        Press();
        Assert.Equal(clicks + 1, told.Count);   // one press is lost at most

        void Press()
        {
            if (finger)
            {
                driver.Touch(InputEventKind.TouchDown, place);
                driver.Touch(InputEventKind.TouchUp, place);
            }
            else
                driver.Click(place);
        }
    }

    [Fact]
    public void APressThatLeavesTheButtonIsNoClick()
    {
        var clicks = 0;
        var button = canvas.Add(new Button()).Place(Anchor.Center, default, new(100, 40));
        button.Clicked += () => clicks++;
        driver.Drag(button, new(300, 0));
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void AListTakesADragFromItsRowsAndScrolls()
    {
        var scroll = canvas.Add(new ScrollView()).Place(Anchor.Center, default, new(200, 100));
        var clicks = 0;
        for (var i = 0; i < 20; i++)
        {
            var row = scroll.Content.Add(new Button()).High(30);
            row.Clicked += () => clicks++;
        }
        driver.Frame();
        Assert.Equal(20 * 32 - 2 - 100, scroll.MaxOffset);
        driver.Drag(scroll, new(0, 60));
        Assert.Equal(0, clicks);
        Assert.InRange(scroll.Offset, 60, 200);
        driver.Wait(2);
        var rest = scroll.Offset;
        driver.Wheel(scroll, -1);
        Assert.Equal(rest + 24, scroll.Offset, 0.01f);
        driver.Wheel(scroll, -1000);
        Assert.Equal(scroll.MaxOffset, scroll.Offset);
        scroll.Content.Clear();
        scroll.Content.Add(new Element()).High(10);
        driver.Frame();
        Assert.Equal(0, scroll.Offset);
    }

    [Fact]
    public void EnterAndExitFollowThePointerAndEndWithTheElement()
    {
        var outer = Listen(canvas.Add(new Box("outer") { CatchesInput = true }).Place(Anchor.Center, default, new(200, 200)));
        var inner = Listen(outer.Add(new Box("inner") { CatchesInput = true }).Place(Anchor.Center, default, new(50, 50)));
        driver.MoveTo(inner);
        driver.MoveTo(new Vector2(5, 5));
        Assert.Equal(["outer+", "inner+", "inner-", "outer-"], told);
        told.Clear();
        driver.MoveTo(inner);
        inner.Visible = false;
        Assert.Equal(["outer+", "inner+", "inner-"], told);
        outer.Destroy();
        Assert.Equal("outer-", told[^1]);
    }

    [Fact]
    public void ARowMayDestroyItselfInItsOwnClick()
    {
        var column = canvas.Add(new Column()).Place(Anchor.TopLeft, default).Wide(100);
        void Fill()
        {
            column.Clear();
            for (var i = 0; i < 3; i++)
                column.Add(new Button()).High(20).Clicked += Fill;
        }
        Fill();
        driver.Frame();
        driver.Click(column.Children[1]);
        Assert.Equal(60, column.Height);
        Assert.Equal(3, column.Children.Count);
    }

    [Fact]
    public void ClipsCutTheHitTestToo()
    {
        var mask = canvas.Add(new Element { Clip = ClipShape.Circle }).Place(Anchor.Center, default, new(100, 100));
        mask.Add(new Box { CatchesInput = true }).Stretch(-50, -50, -50, -50);
        var middle = UiDriver.CenterOf(mask);
        Assert.True(driver.Ui.IsOver(middle + new Vector2(48, 0)));
        Assert.False(driver.Ui.IsOver(middle + new Vector2(48, 48)));
        Assert.False(driver.Ui.IsOver(middle + new Vector2(60, 0)));
    }

    [Fact]
    public void SliderFollowsThePointerAndReportsRealChangesOnly()
    {
        var changes = new List<float>();
        var slider = canvas.Add(new Slider(0, 10, 5) { WholeNumbers = true }).Place(Anchor.Center, default, new(100, 10));
        slider.Changed += changes.Add;
        slider.Value = 5;
        slider.SetWithoutEvent(2);
        driver.Click(UiDriver.CenterOf(slider) + new Vector2(31, 0));
        slider.Value = 99;
        Assert.Equal([8, 10], changes);
    }

    [Fact]
    public void LayersLieAboveEverythingAndOutsideClips()
    {
        var clipped = canvas.Add(new Element { Clip = ClipShape.Rectangle }).Place(Anchor.BottomLeft, default, new(50, 50));
        var key = clipped.Add(new Box("key") { CatchesInput = true, Layer = 10 }).Place(Anchor.BottomLeft, new(100, 100), new(50, 50));
        driver.Ui.AddCanvas("Above", 50, new(1280, 800)).Add(new Box("cover") { CatchesInput = true }).Stretch();
        Assert.Equal(["key", "cover"], driver.Ui.HitAll(new(120, 120)).Select(element => element.Name));
        clipped.Visible = false;
        Assert.Equal("cover", driver.Ui.HitAll(new(120, 120))[0].Name);
        key.Destroy();
    }

    private Box Listen(Box box)
    {
        box.On(PointerKind.Enter, _ => told.Add(box.Name + "+"));
        box.On(PointerKind.Exit, _ => told.Add(box.Name + "-"));
        return box;
    }
}
