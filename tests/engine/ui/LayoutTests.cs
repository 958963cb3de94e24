using System.Numerics;

namespace Game.Engine.Tests;

public class LayoutTests
{
    private readonly UiDriver driver = new(1600, 900);

    [Fact]
    public void CanvasScalesWithTheHeightOfTheScreen()
    {
        var canvas = driver.Ui.AddCanvas("Game", 0, new(1280, 800));
        Assert.Equal(new Vector2(900f * 16 / 9 / 1.125f, 800), canvas.Size);
        canvas.Reference = new(1280, 1600);
        driver.Ui.Resize(1600, 900);
        Assert.Equal(1600, canvas.Size.Y);
    }

    [Fact]
    public void AnchorsPivotAndOffsetsPlaceAnElement()
    {
        var parent = Canvas().Add(new Element()).Place(Anchor.BottomLeft, new(100, 100), new(400, 200));
        var child = parent.Add(new Element()).Stretch(10, 20, 30, 40);
        Assert.Equal(new Vector2(360, 140), child.Size);
        Assert.Equal(new Vector2(10, 40), child.OffsetMin);
        Assert.Equal(new Vector2(-30, -20), child.OffsetMax);
        Assert.Equal(new Vector2(110, 140), Corner(child));
        child.OffsetMax = new(-50, -20);
        Assert.Equal(new Vector2(110, 140), Corner(child));

        var centred = parent.Add(new Element()).Place(Anchor.Center, Anchor.TopRight, new(5, 5), new(50, 20));
        Assert.Equal(new Vector2(100 + 200 + 5 - 50, 100 + 100 + 5 - 20), Corner(centred));
    }

    [Fact]
    public void TurnedAndScaledElementsAreHitWhereTheyAreSeen()
    {
        var box = Canvas().Add(new Box { CatchesInput = true, Rotation = 90, Scale = new(2) }).Place(Anchor.BottomLeft, Anchor.Center, new(300, 300), new(100, 10));
        driver.Frame();
        Assert.True(driver.Ui.IsOver(new(300, 390)));
        Assert.False(driver.Ui.IsOver(new(390, 300)));
        Assert.True(box.TryFromScreen(new(300, 390), out var local));
        Assert.True(Vector2.Distance(new(45, 0), local) < 0.01f);
    }

    [Fact]
    public void ColumnsAndRowsShareTheRoom()
    {
        var column = Canvas().Add(new Column(4) { Padding = new(10) }).Place(Anchor.TopLeft, default).Wide(220);
        var text = column.Add(new Label("A text that is so long that it has to go on in a second line", 16));
        var row = column.Add(new Row(10)).High(30);
        var (wide, narrow) = (row.Add(new Element()).Flexible(3), row.Add(new Element()).Flexible());
        var fixedOne = row.Add(new Element()).Wide(50);
        var hidden = column.Add(new Element { Visible = false }).High(1000);
        driver.Frame();
        Assert.Equal(200, text.Width);
        Assert.True(text.Height > 35);
        Assert.Equal((97.5f, 32.5f, 50f), (wide.Width, narrow.Width, fixedOne.Width));
        Assert.Equal(text.Height + 4 + 30 + 20, column.Height, 0.01f);

        text.Text = "Short";
        hidden.Visible = true;
        column.LayoutNow();
        Assert.Equal(text.Height + 4 + 30 + 4 + 1000 + 20, column.Height, 0.01f);
        hidden.Destroy();
        column.LayoutNow();
        Assert.Equal(text.Height + 4 + 30 + 20, column.Height, 0.01f);
    }

    [Fact]
    public void GridAndFlowWrap()
    {
        var grid = Canvas().Add(new Grid(40, 30, 5)).Place(Anchor.TopLeft, default).Wide(180);
        for (var i = 0; i < 10; i++)
            grid.Add(new Element());
        var flow = Canvas().Add(new FlowBox(6)).Place(Anchor.TopLeft, default).Wide(100);
        foreach (var width in (float[])[40, 50, 30, 200, 10])
            flow.Add(new Element()).Size(width, 20);
        driver.Frame();
        Assert.Equal(3 * 30 + 2 * 5, grid.Height);
        Assert.Equal(new Vector2(45, -35), grid.Children[5].Position);
        Assert.Equal(new Vector2[] { new(0, 0), new(46, 0), new(0, -26), new(0, -52), new(0, -78) }, flow.Children.Select(child => child.Position));
    }

    private Canvas Canvas() => driver.Ui.AddCanvas("Test", 0, new(1600, 900));

    private static Vector2 Corner(Element element) => Vector2.Transform(element.Rect.Min, element.ToScreen);
}
