namespace Game.Shared;

/// <summary>
/// The penalty for meddling with a raid boss: a petrification, then a mark that remembers the offence.
/// Who offends again while marked is petrified for longer.
/// </summary>
public static class BossJudgment
{
    public const int TopRung = 6;

    public static bool IsPetrify(int rung) => rung is 1 or 3 or 5;

    public static int Seconds(int rung) => rung switch
    {
        1 => 3 * 60,
        2 => 60 * 60,
        3 => 30 * 60,
        4 => 60 * 60,
        5 => 2 * 60 * 60,
        6 => 24 * 60 * 60,
        _ => 0,
    };

    public static int Ticks(int rung) => Seconds(rung) * 10;

    /// <summary>A petrification leaves its mark; a mark that runs out leaves nothing.</summary>
    public static int OnExpiry(int rung) => IsPetrify(rung) ? rung + 1 : 0;

    public static int OnOffence(int rung) => rung switch
    {
        0 or 2 or 4 => rung + 1,
        TopRung => TopRung - 1,
        _ => rung,
    };

    public static string Label(int rung) => $"Boss's Judgment L{rung}{(IsPetrify(rung) ? " (petrified)" : "")}";

    public static string Spoken(int rung)
    {
        var minutes = Seconds(rung) / 60;
        var hours = minutes / 60;
        return hours == 0 ? $"{minutes} minutes" : $"{hours} hour{(hours == 1 ? "" : "s")}";
    }
}
