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
}
