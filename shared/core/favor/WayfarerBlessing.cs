namespace Game.Shared;

/// <summary>A second gauge, in per cent, that fills from play and then grants a short bonus.</summary>
public static class WayfarerBlessing
{
    public const double MaxPercent = 100;
    public const double PerKill = 0.1;
    public const double PerCombatMinute = 1;
    public const double PerFavorStageLost = 8;
    public const double PerLevelUp = 30;
    public const int DurationSeconds = 180;
    public const float Bonus = 1;
    public const float BoosterRuneFillRate = 2;
}
