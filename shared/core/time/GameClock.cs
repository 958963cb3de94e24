namespace Game.Shared;

/// <summary>
/// The day and night of the game: six times as fast as real time, so a game day lasts four hours. The server owns the
/// clock and sends its epoch; the client only takes it over. Not synchronised: use it on one thread.
/// </summary>
public static class GameClock
{
    public const double TimeScale = 6;
    public const double GameDaySeconds = 86400;
    public const double DawnHour = 5;
    public const double MorningHour = 7.5;
    public const double DuskHour = 19.5;
    public const double NightHour = 22;
    public const double DayStartHour = 5;
    public const double NightStartHour = 22;

    /// <summary>The real instant, in UTC, at which a game day began.</summary>
    public static DateTime Epoch { get; set; } = DateTime.UtcNow;

    /// <summary>The epoch that <see cref="Reset"/> returns to.</summary>
    public static DateTime NaturalEpoch { get; set; } = Epoch;

    /// <summary>The hour at which the clock stands still; null while it runs.</summary>
    public static double? FrozenHour { get; set; }

    /// <summary>The words that stand for an hour.</summary>
    public static IReadOnlyList<(string Word, double Hour)> Keywords { get; } =
    [
        ("midnight", 0),
        ("dawn", DawnHour),
        ("morning", MorningHour),
        ("day", MorningHour),
        ("noon", 12),
        ("dusk", DuskHour),
        ("evening", DuskHour),
        ("night", NightHour),
    ];

    public static double HourOfDay(DateTime utcNow)
    {
        if (FrozenHour is { } frozen)
            return frozen;

        // The second modulo brings instants before the epoch into the day too.
        var seconds = (utcNow - Epoch).TotalSeconds * TimeScale;
        return (seconds % GameDaySeconds + GameDaySeconds) % GameDaySeconds / 3600;
    }

    /// <summary>Changes the hour; a frozen clock stays frozen.</summary>
    public static void SetHour(double hour, DateTime utcNow)
    {
        if (FrozenHour is null)
            Epoch = EpochFor(hour, utcNow);
        else
            FrozenHour = hour;
    }

    public static void Stop(DateTime utcNow) => FrozenHour ??= HourOfDay(utcNow);

    public static void Start(DateTime utcNow)
    {
        if (FrozenHour is not { } frozen)
            return;
        Epoch = EpochFor(frozen, utcNow);
        FrozenHour = null;
    }

    public static void Reset()
    {
        Epoch = NaturalEpoch;
        FrozenHour = null;
    }

    /// <summary>The epoch with which it is this hour now.</summary>
    public static DateTime EpochFor(double hour, DateTime utcNow) =>
        utcNow - TimeSpan.FromSeconds(hour * 3600 / TimeScale);

    /// <summary>Reads one of the <see cref="Keywords"/> or a time such as "7:30".</summary>
    public static bool TryParseHour(string? text, out double hour)
    {
        hour = 0;
        var word = (text ?? "").Trim().ToLowerInvariant();
        foreach (var keyword in Keywords)
        {
            if (keyword.Word != word)
                continue;
            hour = keyword.Hour;
            return true;
        }

        var colon = word.IndexOf(':');
        if (colon < 1 || word.Length - colon != 3
            || !int.TryParse(word[..colon], out var hours) || hours is < 0 or > 23
            || !int.TryParse(word[(colon + 1)..], out var minutes) || minutes is < 0 or > 59)
            return false;

        hour = hours + minutes / 60.0;
        return true;
    }

    public static DayPhase PhaseAt(double hourOfDay) =>
        hourOfDay is < DayStartHour or >= NightStartHour ? DayPhase.Night : DayPhase.Day;

    public static DayPhase CurrentPhase(DateTime utcNow) => PhaseAt(HourOfDay(utcNow));

    public static string Format(double hourOfDay)
    {
        // The addend keeps an hour such as 19.5 from falling a minute short.
        var minutes = (int)(hourOfDay * 60 + 0.000001) % 1440;
        return $"{minutes / 60:00}:{minutes % 60:00}";
    }

    /// <summary>The keywords for a help text, those of the same hour together.</summary>
    public static string KeywordList() => string.Join(", ", Keywords
        .GroupBy(keyword => keyword.Hour, keyword => keyword.Word)
        .Select(group => $"{string.Join("/", group)} {Format(group.Key)}"));
}
