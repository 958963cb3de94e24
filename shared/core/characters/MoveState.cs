namespace Game.Shared;

/// <summary>A character's posture.</summary>
public enum MoveState
{
    Running = 0,
    Walking = 1,
    Sitting = 2, // Regenerates faster.
}
