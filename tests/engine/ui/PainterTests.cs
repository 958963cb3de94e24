namespace Game.Engine.Tests;

public class PainterTests
{
    [Fact]
    public void AFullAtlasIsEmptiedWithoutLosingALetter()
    {
        var driver = new UiDriver(3840, 2160);
        var canvas = driver.Ui.AddCanvas("Test", 0, new(1280, 800));
        var labels = Enumerable.Range(0, 20).Select(i =>
            canvas.Add(new Label("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz")).Place(Anchor.TopLeft, new(0, -i * 30))).ToArray();
        for (var frame = 0; frame < 12; frame++)
        {
            for (var i = 0; i < labels.Length; i++)
                labels[i].FontSize = 30 + (frame * 7 + i) % 40;
            driver.Frame();
            Assert.Equal(20 * 52, driver.Ui.Painter.Quads.Length);
        }
        Assert.True(driver.Ui.Painter.Atlas.Generation > 1);
    }
}
