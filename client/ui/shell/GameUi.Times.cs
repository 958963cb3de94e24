namespace Game.Client;

// Times as texts. The two forms read differently: mind which type a literal has.
internal sealed partial class GameUi
{
    /// <summary>Whole seconds, rounded down to one or two units: "45s", "4m", "2h 5m".</summary>
    public static string ShortTime(int seconds) => seconds switch
    {
        < 60 => $"{seconds}s",
        < 3600 => $"{seconds / 60}m",
        _ => $"{seconds / 3600}h {seconds / 60 % 60}m",
    };
    /// <summary>Fractions of seconds, rounded up below a minute: "5s", "4m", "2h05", "1d03". Nothing once time is up.</summary>
    public static string ShortTime(float seconds)
    {
        if (seconds <= 0)
            return "";
        if (seconds < 60)
            return $"{MathF.Ceiling(seconds):0}s";
        var (days, hours, minutes) = ((int)(seconds / 86400), (int)(seconds % 86400 / 3600), (int)(seconds % 3600 / 60));
        if (days > 0)
            return days < 7 && hours > 0 ? $"{days}d{hours:00}" : $"{days}d";
        return hours > 0 ? $"{hours}h{minutes:00}" : $"{minutes}m";
    }
}
