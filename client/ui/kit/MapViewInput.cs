using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>Click, pan and zoom on a map, by mouse, wheel and two fingers.</summary>
internal sealed class MapViewInput
{
    private readonly Element element;
    private float pinch;

    public MapViewInput(Element element)
    {
        this.element = element;
        element.On(PointerKind.Click, e =>
        {
            if (!e.Dragged && e.Button == 0)
                Click?.Invoke(e.Position);
        });
        element.On(PointerKind.Drag, e =>
        {
            if (element.Ui!.Input.Touches.Count <= 1)
                Pan?.Invoke(e.Delta);
        });
        element.On(PointerKind.Scroll, e =>
        {
            if (MathF.Abs(e.Wheel.Y) >= 0.01f)
                Zoom?.Invoke(MathF.Pow(1.15f, Math.Clamp(e.Wheel.Y, -5, 5)), e.Position);
        });
        element.Updated += Pinch;
    }

    /// <summary>Gets the movement in pixels.</summary>
    public Action<Vector2>? Pan { get; set; }
    /// <summary>Gets the ratio and the screen point that must stay in place.</summary>
    public Action<float, Vector2>? Zoom { get; set; }
    /// <summary>Gets the screen point.</summary>
    public Action<Vector2>? Click { get; set; }

    private void Pinch()
    {
        var touches = element.Ui!.Input.Touches;
        var before = pinch;
        pinch = 0;
        if (touches.Count != 2 || !element.ContainsScreenPoint(touches[0].Position) || !element.ContainsScreenPoint(touches[1].Position))
            return;
        pinch = Vector2.Distance(touches[0].Position, touches[1].Position);
        if (pinch > 1 && before > 1)
            Zoom?.Invoke(pinch / before, (touches[0].Position + touches[1].Position) / 2);
    }
}
