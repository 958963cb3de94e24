using System.Numerics;

namespace Game.Engine.Tests;

/// <summary>The interface in a real window, fed with the system's own events, and read back as pixels.</summary>
[Collection("window")]
public class OffscreenTests
{
    [Fact]
    public void APlayerTypesClicksDragsScrollsAndResizes()
    {
        using var app = new App(new Launch { Title = "Test", Width = 800, Height = 400, Offscreen = true });
        using var player = new SyntheticInput(app.Window);
        var ui = new Ui(app.Input, app.Clock, app.Window);
        app.Interface = ui;
        var canvas = ui.AddCanvas("Test", 0, new(800, 400));
        var field = canvas.Add(new TextField()).Place(Anchor.TopLeft, new(10, -10), new(200, 40));
        var clicks = 0;
        var button = canvas.Add(new Button { Color = new(1, 0, 0) }).Place(Anchor.BottomRight, default, new(100, 100));
        button.Clicked += () => clicks++;
        var scroll = canvas.Add(new ScrollView()).Place(Anchor.Center, default, new(200, 100));
        scroll.Content.Add(new Box { Color = new(0, 0, 1) }).High(1000);
        app.Step(0.1);

        player.Click(UiDriver.CenterOf(field));
        app.Step(0.1);
        Assert.True(app.Window.TextInput);
        player.Type("Grüße");
        player.Press(Key.Backspace);
        player.Click(UiDriver.CenterOf(button));
        app.Step(0.1);
        Assert.Equal(("Grüß", 1, false), (field.Text, clicks, app.Window.TextInput));

        var middle = UiDriver.CenterOf(scroll);
        player.MoveMouse(middle);
        player.Wheel(-2);
        app.Step(0.1);
        Assert.Equal(48, scroll.Offset);
        player.MouseDown();
        player.MoveMouse(middle + new Vector2(0, 30));
        player.MouseUp();
        app.Step(0.001);
        Assert.Equal(78, scroll.Offset, 0.5f);

        player.MoveMouse(default);
        player.Resize(400, 200);   // the driver without a display cannot grow
        app.Step(0.1);
        app.Step(0.1);
        Assert.Equal(0.5f, canvas.ScaleFactor);
        var picture = app.Capture();
        Assert.Equal((400, 200), (picture.Width, picture.Height));
        Assert.Equal((255, 0, 0), Rgb(picture[360, 190]));
        Assert.Equal((0, 0, 255), Rgb(picture[200, 100]));
        Assert.NotEqual((255, 0, 0), Rgb(picture[320, 190]));
    }

    private static (int, int, int) Rgb((byte R, byte G, byte B, byte A) pixel) => (pixel.R, pixel.G, pixel.B);
}
