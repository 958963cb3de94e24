using System.Numerics;

namespace Game.Engine;

public enum InputEventKind { KeyDown, KeyUp, Text, MouseMove, MouseDown, MouseUp, Wheel, TouchDown, TouchMove, TouchUp }

/// <summary>One thing the player did, in the order it happened. Positions are pixels from the bottom left.</summary>
public readonly record struct InputEvent(InputEventKind Kind)
{
    /// <summary>The key, or for mouse buttons Mouse0 (left), Mouse1 (right), Mouse2 (middle) ...</summary>
    public Key Key { get; init; }
    /// <summary>The key repeats because it is kept down.</summary>
    public bool Repeat { get; init; }
    /// <summary>The typed character (Unicode code point) of a Text event.</summary>
    public int Character { get; init; }
    public Vector2 Position { get; init; }
    /// <summary>Mouse movement, or wheel steps (Y up = positive).</summary>
    public Vector2 Delta { get; init; }
    public long Finger { get; init; }
}
