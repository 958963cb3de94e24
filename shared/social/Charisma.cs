/*
 * Counts recommendations by day and turns their capped sum into a fill multiplier. TryReceive and
 * ForceCurrent first call Advance, which moves the ring to today, while Current allows for the
 * ring's age without changing it. The Parse and Format methods turn ring and givers into
 * comma-separated text and back.
 */
using System.Globalization;

namespace Game.Shared;

/// <summary>
/// The likes a character received. They count for 30 days, kept as a ring with the points of each day:
/// element 0 is the ring's own day, element i the one i days before. The caller stores ring, day and today's givers.
/// </summary>
public static class Charisma
{
    public const int PointsPerRecommendation = 10;
    public const int MaxReceivedPerDay = 10;
    public const int WindowDays = 30;
    public const int CurrentCap = 1000;
    public const int MinGiverLevel = 20;
    public const int PointsPerFillStep = 100;
    public const float FillPerStep = 0.1f;

    public enum Refusal
    {
        None = 0,
        AlreadyToday = 1,
        FullToday = 2,
    }

    /// <summary>Days since the year 1, in UTC.</summary>
    public static int Today() => (int)(DateTime.UtcNow.Ticks / TimeSpan.TicksPerDay);

    public static void Advance(int[] ring, ref int ringDay, List<string> giversToday, int today)
    {
        // A clock that went back leaves ring and givers untouched as well.
        if (ringDay >= today)
            return;
        // From day 100 to day 103 the shift is 3: element 0 moves to 3, elements 0 to 2 are
        // cleared and the three oldest days drop out. After 30 days or more all is cleared.
        var shift = Math.Min(WindowDays, today - ringDay);
        Array.Copy(ring, 0, ring, shift, WindowDays - shift);
        Array.Clear(ring, 0, shift);
        ringDay = today;
        giversToday.Clear();
    }

    public static Refusal TryReceive(int[] ring, ref int ringDay, List<string> giversToday, string giver, int today)
    {
        // Must come first, or yesterday's givers would still block. Even a refusal can therefore
        // have changed what the caller stores.
        Advance(ring, ref ringDay, giversToday, today);
        if (giversToday.Contains(giver, StringComparer.OrdinalIgnoreCase))
            return Refusal.AlreadyToday;
        if (giversToday.Count >= MaxReceivedPerDay)
            return Refusal.FullToday;
        giversToday.Add(giver);
        ring[0] += PointsPerRecommendation;
        return Refusal.None;
    }

    public static int Current(int[] ring, int ringDay, int today)
    {
        // Leaves out the days that Advance would drop: a ring 3 days old counts elements 0 to 26.
        var age = Math.Clamp(today - ringDay, 0, WindowDays);
        return Math.Min(CurrentCap, ring.Take(WindowDays - age).Sum());
    }

    /// <returns>The value as it was stored.</returns>
    public static int ForceCurrent(int[] ring, ref int ringDay, List<string> giversToday, int value, int today)
    {
        Advance(ring, ref ringDay, giversToday, today);
        // The whole value is put on today, so it lapses in one go after 30 days.
        Array.Clear(ring);
        return ring[0] = Math.Clamp(value, 0, CurrentCap);
    }

    /// <summary>
    /// The integer division counts full steps only: 99 gives 1, 250 gives 1.2 and the cap of 1000
    /// gives 2.
    /// </summary>
    public static float FillMultiplier(int current) => 1 + Math.Clamp(current, 0, CurrentCap) / PointsPerFillStep * FillPerStep;

    public static string RefusalText(Refusal refusal, string target) => refusal switch
    {
        Refusal.FullToday => $"{target} has already received {MaxReceivedPerDay} recommendations today.",
        Refusal.AlreadyToday => $"You have already recommended {target} today.",
        _ => "",
    };

    public static int[] ParseRing(string? csv)
    {
        var ring = new int[WindowDays];
        var parts = (csv ?? "").Split(',');
        for (var i = 0; i < Math.Min(parts.Length, WindowDays); i++)
        {
            // An unreadable or non-positive entry leaves its day at 0 without shifting the others.
            if (int.TryParse(parts[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out var points) && points > 0)
                ring[i] = points;
        }
        return ring;
    }

    public static string FormatRing(int[] ring) => string.Join(',', ring);

    /// <summary>
    /// Splitting an empty text would yield one nameless giver, who would count towards the daily
    /// limit.
    /// </summary>
    public static List<string> ParseGivers(string? csv) => string.IsNullOrEmpty(csv) ? [] : [.. csv.Split(',')];

    /// <summary>
    /// ParseGivers splits at commas, so a name must hold none.
    /// </summary>
    public static string FormatGivers(IEnumerable<string> givers) => string.Join(',', givers);
}
