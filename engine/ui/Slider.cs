/*
 * Turns a press or drag into a value between two bounds and shows it as the width of the fill,
 * with SetWithoutEvent as the one place that rounds, limits and draws it.
 */
namespace Game.Engine;

/// <summary>A track that fills up to the value. A press anywhere on it goes there.</summary>
public sealed class Slider : Box
{
    private float min, max, value;

    public Slider(float min, float max, float value) : base("Track")
    {
        (this.min, this.max) = (min, max);
        CatchesInput = true;
        Fill = Add(new Box("Fill")).Stretch();
        SetWithoutEvent(value);
        On(PointerKind.Down, e => Follow(e));
        On(PointerKind.Drag, e => Follow(e));
    }

    public Box Fill { get; }
    public bool WholeNumbers { get; set; }
    public bool Interactable { get; set; } = true;
    /// <summary>
    /// A new bound may move the value, and does so without raising Changed.
    /// </summary>
    public float Min { get => min; set { min = value; SetWithoutEvent(this.value); } }
    public float Max { get => max; set { max = value; SetWithoutEvent(this.value); } }

    /// <summary>Setting another value raises <see cref="Changed"/>, from code too.</summary>
    public float Value
    {
        get => value;
        set
        {
            var before = this.value;
            SetWithoutEvent(value);
            if (this.value != before)
                Changed?.Invoke(this.value);
        }
    }

    public event Action<float>? Changed;

    public void SetWithoutEvent(float newValue)
    {
        // Clamp throws when its lower bound is above the upper one, which can happen while Min and
        // Max are set one after the other; the value is then Min.
        value = Math.Clamp(WholeNumbers ? MathF.Round(newValue) : newValue, min, Math.Max(min, max));
        // From 10 to 20, a value of 15 fills 0.5; equal bounds fill nothing instead of dividing by
        // zero.
        Fill.AnchorMax = new(max > min ? (value - min) / (max - min) : 0, 1);
    }

    private void Follow(PointerEvent e)
    {
        if (!Interactable || e.Button != 0 || !TryFromScreen(e.Position, out var local))
            return;
        var rect = Rect;
        Value = float.Lerp(min, max, Math.Clamp((local.X - rect.X) / Math.Max(rect.Width, 1), 0, 1));
    }
}
