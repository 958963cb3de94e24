namespace Game.Shared;

/// <summary>A player's standing towards other players.</summary>
public enum PvpFlag : byte
{
    Innocent = 0,
    Flagged = 1, // Fought another player and may be attacked.
    Pk = 2, // Killed an innocent player.
}
