using System.Numerics;

namespace Game.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

/// <summary>A finger on the screen. An ended touch is still listed in its last frame.</summary>
public readonly record struct Touch(long Finger, TouchPhase Phase, Vector2 Position);
