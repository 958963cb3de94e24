using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>
/// Turns the pages of the skill bar by a swipe over it, or by the wheel. It watches the input itself, since the presses go
/// to the squares; what happens in a window that covers the bar does not count.
/// </summary>
internal sealed class PageSwipe(Element main, Element extra, Action<int> pageBy)
{
    private const float Distance = 90;   // pixels

    private Finger? held;

    private readonly record struct Finger(long Id, float StartX);

    public void Update()
    {
        var ui = main.Ui!;
        for (var i = 0; i < ui.Input.Events.Count; i++)
        {
            var e = ui.Input.Events[i];
            switch (e.Kind)
            {
                case InputEventKind.TouchDown when IsOver(e.Position, main):
                    held = new(e.Finger, e.Position.X);
                    break;
                case InputEventKind.TouchUp when held?.Id == e.Finger:
                    End(e.Position.X);
                    break;
                case InputEventKind.MouseDown when e.Key == Key.Mouse0 && (IsOver(e.Position, main) || IsOver(e.Position, extra)):
                    held = new(-1, e.Position.X);
                    break;
                case InputEventKind.MouseUp when e.Key == Key.Mouse0 && held?.Id == -1:
                    End(e.Position.X);
                    break;
                case InputEventKind.Wheel when MathF.Abs(e.Delta.Y) > 0.01f && (IsOver(ui.Input.MousePosition, main) || IsOver(ui.Input.MousePosition, extra)):
                    pageBy(e.Delta.Y > 0 ? -1 : 1);
                    break;
            }
        }
    }

    private void End(float x)
    {
        var moved = x - held!.Value.StartX;
        held = null;
        if (MathF.Abs(moved) >= Distance)
            pageBy(moved > 0 ? -1 : 1);
    }

    private bool IsOver(Vector2 point, Element bar) =>
        bar.Visible && bar.ContainsScreenPoint(point) && bar.Ui!.HitAll(point) is [var top, ..] && top.IsWithin(bar);
}
