using Game.Shared;

namespace Game.Client;

/// <summary>How sheets write the numbers of a character or creature.</summary>
internal static class SheetNumbers
{
    /// <summary>"12.5%".</summary>
    public static string Percent(float part) => $"{part * 100:0.#}%";

    /// <summary>"+10%"; a plain "0%" for nothing.</summary>
    public static string Signed(float bonus) => $"{(bonus * 100 >= 0.05f ? "+" : "")}{Percent(bonus)}";

    /// <summary>"x1.25".</summary>
    public static string Times(float factor) => $"x{factor:0.##}";

    /// <summary>The speed beside the highest that counts. The server sends how long an action takes, so less is faster.</summary>
    public static string SpeedOverCap(float duration, int cap) => $"{MathF.Round(StatCalculator.SpeedBaseline / MathF.Max(duration, 0.001f)):N0} / {cap:N0}";

    public static string SpeedTimes(float duration) => $"x{1 / MathF.Max(duration, 0.001f):0.00}";

    /// <summary>"666 / 1,500  (x2.00)".</summary>
    public static string Speed(float duration, int cap) => $"{SpeedOverCap(duration, cap)}  ({SpeedTimes(duration)})";
}
