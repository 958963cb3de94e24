namespace Game.Shared;

/// <summary>The two phases of the game day; the game clock knows their hours.</summary>
public enum DayPhase
{
    Day = 0,
    Night = 1,
}
