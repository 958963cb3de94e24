using System.Numerics;
using Game.Engine;

namespace Game.Client.Tests;

public class KitTests
{
    private readonly UiDriver driver = new();
    private readonly Canvas canvas;
    private readonly Preferences preferences = new();

    public KitTests() => canvas = UiKit.CreateCanvas(driver.Ui, "GameUi", reference: new(1280, 800));

    [Fact]
    public void SoundWindowChangesWhatIsHeard()
    {
        var levels = new SoundLevels(preferences);
        var window = canvas.Add(new SoundWindow(levels));
        window.Visible = true;
        driver.Frame();
        var mute = window.Inner.Children.OfType<Button>().First();
        Assert.Equal("[  ]  Mute all", mute.FindInChildren<Label>()!.Text);
        driver.Click(mute);
        Assert.Equal("[X]  Mute all", mute.FindInChildren<Label>()!.Text);
        Assert.Equal(0, levels.EffectsLevel);

        var master = window.FindInChildren<Slider>()!;
        driver.Click(UiDriver.CenterOf(master));
        Assert.Equal(0.5f, preferences.GetFloat("snd.master"), 0.01f);
        Assert.Equal("Master   0.50", master.Parent!.FindInChildren<Label>()!.Text);
        driver.Click(window.Inner.Find("TitleBar")!.FindInChildren<Button>()!);
        Assert.False(window.Visible);
    }

    [Fact]
    public void AWindowKeepsItsPlaceSizeAndLock()
    {
        var panel = Adjustable(out var geometry);
        var bar = UiKit.TitleBar(panel)!;
        driver.Drag(bar, new(-50, 80));
        Assert.Equal(new Vector2(-50, 80), panel.Position);
        var corner = Corner(panel);
        driver.Drag(panel.Children[0].Children.OfType<Button>().Single(button => button.FindInChildren<Label>()?.Text == "//"), new(100, -60));
        Assert.Equal(new Vector2(500, 360), panel.Size);
        Assert.True(Vector2.Distance(corner, Corner(panel)) < 0.01f);
        Assert.Equal(0, preferences.GetFloat("win.chat.w"));
        driver.Wait(0.6);
        Assert.Equal(500, preferences.GetFloat("win.chat.w"));

        geometry.ToggleLock();
        var place = panel.Position;
        driver.Drag(bar, new(-50, 80));
        Assert.Equal(place, panel.Position);

        var again = Adjustable(out var restored);
        Assert.Equal((panel.Position, panel.Size, true), (again.Position, again.Size, restored.Locked));
    }

    [Theory]
    [InlineData(5000, 0)]
    [InlineData(0, -5000)]
    public void AWindowCannotBeLostOffTheScreen(float x, float y)
    {
        preferences.SetFloat("win.chat.x", x);
        preferences.SetFloat("win.chat.y", y);
        var panel = Adjustable(out _);
        driver.Frame();
        driver.Frame();
        Assert.NotEmpty(VisiblePart(panel));
        driver.Drag(UiKit.TitleBar(panel)!, new(9000, 0));
        Assert.Equal(60, VisiblePart(panel)[0], 0.1f);
    }

    [Fact]
    public void ItemsAreClickedDoubleClickedAndDropped()
    {
        var told = new List<string>();
        var from = UiKit.Box(canvas, "from", Color.White).Place(Anchor.BottomLeft, new(100, 100), new(50, 50));
        var to = UiKit.Box(canvas, "to", Color.White).Place(Anchor.BottomLeft, new(300, 100), new(50, 50));
        var drag = new ItemDrag(from) { Item = Guid.NewGuid(), Click = () => told.Add("click"), DoubleClick = () => told.Add("double") };
        ItemDropTarget.Add(from, _ => told.Add("self"));
        ItemDropTarget.Add(to, dropped => told.Add("drop " + (dropped == drag)));
        driver.Click(from);
        Assert.Empty(told);
        driver.Wait(0.4);
        driver.Click(from);
        driver.Click(from);
        driver.Wait(0.4);
        driver.Drag(from, new(200, 0));
        driver.Drag(from, new(20, 0));
        Assert.Equal(["click", "double", "drop True"], told);
        Assert.Null(canvas.Find("DragGhost"));
    }

    [Fact]
    public void TellsATapFromALongPress()
    {
        var told = new List<string>();
        var box = UiKit.Box(canvas, "slot", Color.White).Place(Anchor.Center, default, new(200, 200));
        _ = new PressAndHold(box) { OnTap = () => told.Add("tap"), OnHold = () => told.Add("hold") };
        driver.Click(box);
        driver.MoveTo(box);
        driver.Down();
        driver.Wait(0.8);
        driver.Up();
        driver.Drag(box, new(30, 0));
        driver.Drag(box, new(300, 0));
        Assert.Equal(["tap", "hold", "tap"], told);
    }

    [Fact]
    public void ClipboardBarWorksWithoutEndingTheEdit()
    {
        var field = UiKit.InputField(canvas, "Say").Place(Anchor.Center, default, new(300, 40));
        field.Text = "hello";
        field.Focus();
        driver.Press(Key.A, control: true);
        var bar = field.Find("ClipboardBar")!;
        driver.Click(bar.Children[1]);
        driver.Frame();
        Assert.Equal(("", "hello", true, false), (field.Text, driver.Ui.Clipboard, field.IsEdited, bar.Visible));
    }

    [Fact]
    public void FlowWrapsItems()
    {
        var items = new[] { 100f, 100, 300, 50 }.Select(width => (Element)canvas.Add(new Element()).Size(width, 10)).ToList();
        Assert.Equal(30 + 36 + 36, UiKit.Flow(items, new(10, -10), 250));
        Assert.Equal(new Vector2[] { new(10, -10), new(116, -10), new(10, -46), new(10, -82) }, items.Select(item => item.Position));
        Assert.Equal(30, UiKit.Flow([], default, 100));
    }

    private Box Adjustable(out WindowGeometry geometry)
    {
        var panel = UiKit.PanelBox(canvas, "Chat").Place(Anchor.Center, default, new(400, 300));
        UiKit.WindowChrome(panel, "Chat", () => { });
        geometry = UiKit.MakeAdjustable(preferences, panel, "chat", new(320, 200));
        driver.Frame();
        return panel;
    }

    private static Vector2 Corner(Element element) => Vector2.Transform(new(element.Rect.X, element.Rect.Top), element.ToScreen);

    private float[] VisiblePart(Element element)
    {
        var (min, max) = (Vector2.Transform(element.Rect.Min, element.ToScreen), Vector2.Transform(element.Rect.Min + element.Rect.Size, element.ToScreen));
        var width = Math.Min(max.X, driver.Ui.Width) - Math.Max(min.X, 0);
        var height = Math.Min(max.Y, driver.Ui.Height) - Math.Max(min.Y, 0);
        return width > 0 && height > 0 ? [width, height] : [];
    }
}
