namespace Game.Shared;

/// <summary>What a mob of a level starts from, before its template and rank change it.</summary>
public static class MobBaseStats
{
    private static readonly (int Level, int Mp)[] Curve =
    [
        (1, 12), (4, 22), (8, 35), (10, 40), (12, 52), (14, 60), (16, 75), (18, 90), (20, 112), (22, 130),
        (24, 155), (26, 180), (28, 210), (30, 240), (32, 280), (34, 320), (35, 340), (37, 390), (39, 440), (40, 440),
        (42, 540), (44, 600), (45, 630), (47, 700), (48, 730), (50, 810), (51, 850), (53, 940), (55, 1040), (56, 1090),
        (57, 1140), (58, 1190), (60, 1310), (61, 1370), (62, 1430), (63, 1500), (64, 1560), (65, 1630), (66, 1700), (67, 1780),
        (68, 1850), (69, 1930), (70, 2010), (71, 2090), (72, 2180), (73, 2260), (74, 2350), (75, 2440), (76, 2540), (77, 2630),
        (78, 2730), (79, 2830), (80, 2940), (81, 3050), (82, 3160), (83, 3280), (84, 3400), (85, 3520),
    ];

    public static int Hp(int level) => (int)(level * 0.8f * level) + 40;

    public static int PDef(int level) => (int)(MathF.Pow(level + 44f, 2.743f) * 0.00113f);

    public static int MDef(int level) => (int)(MathF.Pow(level + 38f, 2.542f) * 0.0027f);

    public static int PAtk(int level) => (int)(MathF.Pow(level + 31f, 4.539f) * 1.12e-6f);

    public static int MAtk(int level) => (int)(MathF.Pow(level + 32f, 4.904f) * 1.14e-7f);

    public static int Mp(int level)
    {
        if (level <= Curve[0].Level)
            return Curve[0].Mp;
        if (level >= Curve[^1].Level)
            return Curve[^1].Mp;
        var above = Array.FindIndex(Curve, point => point.Level >= level);
        var (low, high) = (Curve[above - 1], Curve[above]);
        var t = (float)(level - low.Level) / (high.Level - low.Level);
        return (int)(t * (high.Mp - low.Mp) + low.Mp);
    }
}
