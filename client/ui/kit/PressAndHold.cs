using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>Tells a tap from a long press, of a finger or the left button. The other buttons belong to the camera.</summary>
internal sealed class PressAndHold
{
    private readonly Element element;
    private double pressedAt = -1;
    private bool held;
    private Vector2 pressPosition;

    public PressAndHold(Element element)
    {
        this.element = element;
        element.On(PointerKind.Down, e =>
        {
            if (e.Button == 0)
                (pressedAt, held, pressPosition) = (element.Ui!.Time, false, e.Position);
        });
        element.On(PointerKind.Up, e =>
        {
            if (e.Button != 0)
                return;
            var tapped = pressedAt >= 0 && !held && !e.TakenOver;   // a swipe over a list is no tap
            (pressedAt, held) = (-1, false);
            if (tapped && Enabled?.Invoke() != false)
                OnTap?.Invoke();
        });
        element.On(PointerKind.Exit, _ => pressedAt = -1);
        element.Updated += Watch;
    }

    public float HoldSeconds { get; set; } = 0.65f;
    /// <summary>Pixels the pointer may wander.</summary>
    public float CancelDistance { get; set; } = 40;
    public Action? OnTap { get; set; }
    public Action? OnHold { get; set; }
    /// <summary>None means always.</summary>
    public Func<bool>? Enabled { get; set; }

    private void Watch()
    {
        if (pressedAt < 0 || held)
            return;
        var ui = element.Ui!;
        var pointer = ui.Input.Touches.Count > 0 ? ui.Input.Touches[0].Position : ui.Input.MousePosition;
        if (Vector2.Distance(pointer, pressPosition) > CancelDistance)
            pressedAt = -1;
        else if (ui.Time - pressedAt >= HoldSeconds)
        {
            held = true;
            if (Enabled?.Invoke() != false)
                OnHold?.Invoke();
        }
    }
}
