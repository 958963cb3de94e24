namespace Game.Shared;

/// <summary>The bond between a mentor and the characters that grow up under it.</summary>
public static class Mentoring
{
    public const int MentorLevel = 76;
    public const int GraduationLevel = 76; // The bond ends here.
    public const int MaxMentees = 10;
    public const int GraduationBase = 6;
    public const int GraduationAt20 = 1;
    public const int GraduationAt40 = 3;
    public const int MaxAuraRung = 10;
    public const float AuraExpSpPerRung = 0.1f;
    public const int MaxKnowledgeRung = 5;
    public const float KnowledgeDropGoldPerRung = 0.02f;
    public const int RecheckSeconds = 120;
    public const int GraceSeconds = 180;
    public const int ActiveWindowSeconds = 600;
    public const int ActivityDays = 7;

    // The bond pays both sides certificates when the mentee reaches one of these levels.
    public static readonly int[] MilestoneLevels = [20, 40, 76];
    public static readonly int[] MenteeBondPay = [150, 300, 550];
    public static readonly int[] MentorBondPay = [15, 30, 55];

    public static readonly (int Level, float Bonus)[] GuidanceRungs =
        [(1, 0.05f), (20, 0.1f), (40, 0.2f), (52, 0.35f), (61, 0.5f)];

    /// <summary>What the mentor receives; a bond that existed at the earlier milestones pays more.</summary>
    public static int GraduationCertificates(bool heldAt20, bool heldAt40) =>
        GraduationBase + (heldAt20 ? GraduationAt20 : 0) + (heldAt40 ? GraduationAt40 : 0);

    /// <summary>Counted from 1.</summary>
    public static int GuidanceRung(int level) => Math.Max(1, GuidanceRungs.Count(rung => level >= rung.Level));

    public static float MenteeExpSpBonus(int level) => GuidanceRungs[GuidanceRung(level) - 1].Bonus;

    /// <summary>What the mentee adds to the aura of its mentor.</summary>
    public static float MenteeWeight(int level) => level * level / 1800f;

    public static int AuraRung(float weightSum) =>
        // The addend keeps a sum that should be whole from falling a rung short.
        (int)Math.Clamp(MathF.Floor(weightSum + 0.0001f), 0, MaxAuraRung);

    public static int KnowledgeRung(int activeMentees) => Math.Clamp(activeMentees, 0, MaxKnowledgeRung);

    /// <summary>How long whoever ends the bond must wait; nothing once the other side has been away for long.</summary>
    public static TimeSpan RemovalPenalty(TimeSpan sinceOtherOnline) => sinceOtherOnline.TotalDays switch
    {
        < 1 => TimeSpan.FromHours(24),
        < 3 => TimeSpan.FromHours(12),
        < 5 => TimeSpan.FromHours(6),
        < ActivityDays => TimeSpan.FromHours(3),
        _ => TimeSpan.Zero,
    };

    public static string Ago(TimeSpan time)
    {
        if (time.TotalHours < 1)
            return $"{Math.Max(0, (int)time.TotalMinutes)}m";
        return time.TotalDays < 1 ? $"{(int)time.TotalHours}h" : $"{(int)time.TotalDays}d";
    }

    public static string Remaining(TimeSpan time) => time.TotalHours >= 1
        ? $"{Math.Ceiling(time.TotalHours)}h"
        : $"{Math.Max(1, Math.Ceiling(time.TotalMinutes))}m";
}
