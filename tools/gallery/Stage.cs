using Game.Client;
using Game.Engine;

namespace Game.Gallery;

/// <summary>Where a page shows windows and widgets.</summary>
internal static class Stage
{
    /// <summary>Gives the program an interface with one canvas, in front of a quiet landscape of colours.</summary>
    public static Canvas Open(App app)
    {
        var ui = new Ui(app.Input, app.Clock, app.Window);
        app.Interface = ui;
        var canvas = UiKit.CreateCanvas(ui, "GameUi");
        canvas.Add(new Box("Backdrop") { Color = new(0.24f, 0.33f, 0.38f), LowerColor = new(0.13f, 0.2f, 0.14f) }).Stretch();
        return canvas;
    }
}
