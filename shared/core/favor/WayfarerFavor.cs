namespace Game.Shared;

/// <summary>
/// The wayfarer's favor: a pool of points that fills over time and drains with every kill. The fuller
/// it is, the higher the stage of the bonus on what monsters give.
/// </summary>
public static class WayfarerFavor
{
    public const int MaxPoints = 20000;
    public const float BonusPerStage = 0.5f;
    public const int HoursPerGauge = 2; // A full pool lasts this long at the expected kills per hour.
    public const int DefaultPerMinute = 40;
    public const double BossGrantPerNormalKill = 11.2;
    public const int PotionPoints = 2500;
    public const int PotionCooldownSeconds = 3600;

    // The upper bound of each stage, from the first.
    public static readonly int[] StageTops = [500, 5000, 6000, 10000, 11500, 15000, 17000, 20000];

    // By character level, ten a line.
    public static readonly int[] KillsPerHourTable =
    [
        90, 89, 89, 89, 89, 89, 90, 89, 89, 88,
        88, 87, 86, 86, 85, 85, 84, 82, 81, 89,
        88, 88, 88, 87, 87, 87, 86, 86, 85, 85,
        84, 84, 84, 83, 82, 82, 81, 81, 80, 83,
        83, 82, 82, 81, 81, 80, 79, 79, 78, 77,
        77, 79, 79, 78, 77, 77, 76, 75, 75, 74,
        74, 74, 73, 72, 71, 71, 70, 69, 68, 68,
        67, 66, 65, 64, 63, 68, 67, 66, 65, 72,
        72, 71, 71, 70, 69, 69, 68, 67, 67, 66,
        65, 65, 64, 63, 63, 62, 61, 60, 60, 59,
    ];

    public static int Stage(double points)
    {
        if (points <= 0)
            return 0;
        var stage = 1;
        while (stage < StageTops.Length && points > StageTops[stage - 1])
            stage++;
        return stage;
    }

    public static float Bonus(double points) => Stage(points) * BonusPerStage;

    public static int KillsPerHour(int level) => KillsPerHourTable[Math.Clamp(level, 1, KillsPerHourTable.Length) - 1];

    /// <summary>The points one kill takes; the share is the experience it gives before any bonus.</summary>
    public static double DrainPerKill(double baseExpShare, int level) =>
        baseExpShare <= 0 ? 0 : baseExpShare / ExpCurve.MobExpReward(level) * MaxPoints / (KillsPerHour(level) * HoursPerGauge);

    /// <summary>The pool after time has passed.</summary>
    public static double Credit(double current, double minutes, int perMinute) =>
        Math.Min(MaxPoints, Math.Max(0, current) + Math.Max(0, minutes) * Math.Max(0, perMinute));

    public static double BossGrant(double baseExpShare, int level) =>
        baseExpShare <= 0 ? 0 : Math.Min(MaxPoints, baseExpShare / ExpCurve.MobExpReward(level) * BossGrantPerNormalKill);
}
