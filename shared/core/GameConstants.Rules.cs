namespace Game.Shared;

public static partial class GameConstants
{
    public static float RegenIntervalSeconds => RegenIntervalTicks * TickSeconds;

    /// <summary>Why a server refuses this client; null when it accepts it.</summary>
    public static string? ClientRejectionReason(string? clientVersion, int clientProtocol)
    {
        // Old clients send no protocol number and are judged by their version.
        if (clientProtocol < 1)
        {
            var accepted = string.IsNullOrEmpty(clientVersion)
                || clientVersion == GameVersion
                || LegacyCompatibleClientVersions.Contains(clientVersion);
            return accepted ? null : $"Client out of date (v{clientVersion}). Please update to v{GameVersion}.";
        }

        if (clientProtocol < MinAcceptedProtocol)
            return $"Client too old (protocol {clientProtocol}; this server needs {MinAcceptedProtocol}). Please update to v{GameVersion}.";
        if (clientProtocol > ProtocolVersion)
            return $"This client (protocol {clientProtocol}) is NEWER than the server (protocol {ProtocolVersion}). Update the server.";
        return null;
    }

    /// <summary>Judges the name without surrounding blanks: trim it before sending it too.</summary>
    public static bool IsValidCharacterName(string? name, out string error)
    {
        var trimmed = (name ?? "").Trim();
        error = "";
        if (trimmed.Length is < MinCharacterNameLength or > MaxCharacterNameLength)
            error = $"Name must be {MinCharacterNameLength}-{MaxCharacterNameLength} characters.";
        else if (!trimmed.All(c => char.IsAsciiLetterOrDigit(c) || c is '_' or '.' or '-'))
            error = "Name may use English letters, digits and _ . - only — no spaces or other symbols.";
        else if (!char.IsAsciiLetter(trimmed[0]))
            error = "Name must start with a letter.";
        return error.Length == 0;
    }

    public static bool IsReservedName(string? name)
    {
        var lower = (name ?? "").ToLowerInvariant();
        if (ReservedNameParts.Any(part => lower.Contains(part, StringComparison.Ordinal)))
            return true;

        // "G.M" and "Mod_3" spell a reserved word too.
        var letters = string.Concat(lower.Where(char.IsLetter));
        return ReservedNameWords.Contains(letters);
    }

    public static TimeSpan CharacterDeleteDelay(int level, bool admin = false)
    {
        if (admin)
            return TimeSpan.FromSeconds(DebugCharacterDeleteSeconds);
        return level switch
        {
            > 75 => TimeSpan.FromDays(30),
            >= 40 => TimeSpan.FromDays(7),
            >= 20 => TimeSpan.FromHours(24),
            _ => TimeSpan.Zero,
        };
    }

    /// <summary>Whether a combat event is a tick of a lasting effect rather than the landing of a skill.</summary>
    public static bool IsTickTag(string? skill, CombatOutcome outcome = CombatOutcome.Hit) =>
        skill is DotTag or HotTag || (skill == ManaTickTag && outcome == CombatOutcome.ManaHeal);

    /// <summary>Every hour begun costs the base once.</summary>
    public static int CharismaModerationPenalty(int basePerHour, int minutes) =>
        basePerHour * (1 + Math.Max(0, minutes) / 60);

    /// <summary>A random place in the jail, clear of its walls.</summary>
    public static (float X, float Y) JailArrival(Random rng)
    {
        var x = (float)(2 * rng.NextDouble() - 1) * (JailWidth / 2 - JailArrivalMargin) + JailX;
        var y = (float)(2 * rng.NextDouble() - 1) * (JailHeight / 2 - JailArrivalMargin) + JailY;
        return (x, y);
    }

    public static int TeleportFee(float fromX, float fromY, float toX, float toY)
    {
        var dx = toX - fromX;
        var dy = toY - fromY;
        return Math.Max(TeleportMinFee, (int)(MathF.Sqrt(dx * dx + dy * dy) * TeleportGoldPerUnit));
    }

    public static int TeleportFee(int level, float fromX, float fromY, float toX, float toY) =>
        level < FreeTeleportUnderLevel ? 0 : TeleportFee(fromX, fromY, toX, toY);
}
