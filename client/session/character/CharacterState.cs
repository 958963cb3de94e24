/*
 * Keeps the last reported figures of the player's own character for other code to read. Each kind
 * of report has its own Apply overload, which replaces the stored values; some also play a sound,
 * write to the log or change how the character looks in the scene. A null report clears stats,
 * favor or progress, but leaves the other groups as they were. Reset drops the little that it
 * names, SignOut more, and DropRole only the role and what hangs on it.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>The player's own character: figures, level, classes, money and standing.</summary>
internal sealed class CharacterState(Session session)
{
    private bool goldKnown;

    public StatsUpdate? Stats { get; private set; }
    public FavorUpdate? Favor { get; private set; }

    /// <summary>On the real-time clock, to count the blessing's time on.</summary>
    public double FavorReceivedAt { get; private set; }
    public ProgressUpdate? Progress { get; private set; }
    public int SkillPoints { get; private set; }
    public long Gold { get; private set; }
    public long Platinum { get; private set; }

    /// <summary>
    /// Written on entering the world and by each SelfStateDto that arrives.
    /// </summary>
    public AccountRole Role { get; set; }
    public SelfStateDto? SelfState { get; private set; }
    public bool IsAdmin => Role != AccountRole.Player;
    /// <summary>
    /// Rests on the order of the enum's values: a Moderator passes IsAdmin but not this.
    /// </summary>
    public bool CanUseAdminTools => Role > AccountRole.Moderator;

    public SubclassDto? ActiveClass { get; private set; }
    public SubclassDto[] Subclasses { get; private set; } = [];
    public int SigilSlots { get; private set; }
    public int SigilGroups { get; private set; }

    public bool PvpEnabled { get; set; }
    public bool CounterAttack { get; set; }
    public int Karma { get; private set; }
    public int PkCount { get; private set; }
    public int PvpCount { get; private set; }

    /// <summary>
    /// A null leaves SkillPoints alone. Progress reports write it too, so the later report wins.
    /// </summary>
    public void Apply(StatsUpdate? stats)
    {
        Stats = stats;
        if (stats != null)
            SkillPoints = stats.SkillPoints;
    }

    public void Apply(FavorUpdate? favor)
    {
        Favor = favor;
        FavorReceivedAt = session.Now;
    }

    public void Apply(ProgressUpdate? progress)
    {
        Progress = progress;
        if (progress == null)
            return;
        // The level is replaced in a copy, so the entry in Subclasses is not touched.
        if (ActiveClass != null && ActiveClass.Level != progress.Level)
            ActiveClass = ActiveClass with { Level = progress.Level };
        SkillPoints = progress.SkillPoints;
        if (!progress.LeveledUp)
            return;
        session.Log.Good($"Level up! Now level {progress.Level}.");
        session.Scene.Sound?.LevelUp();
    }

    public void Apply(GoldUpdate? money)
    {
        if (money == null)
            return;
        // The first amount is what the character owned before.
        if (goldKnown && (money.Gold > Gold || money.Platinum > Platinum))
            session.Scene.Sound?.Gold();
        // Set only after the comparison above: a first report of 500 is silent, a following 600
        // sounds, and a drop to 550 is silent again.
        goldKnown = true;
        Gold = money.Gold;
        Platinum = money.Platinum;
    }

    public void Apply(SubclassListDto? classes)
    {
        if (classes?.Classes == null)
            return;
        Subclasses = classes.Classes;
        SigilSlots = classes.SigilSlots;
        SigilGroups = classes.SigilGroups;
        // When no entry is marked active, the class known so far stays.
        ActiveClass = Array.Find(Subclasses, one => one.Active) ?? ActiveClass;
    }

    public void Apply(PvpState? state)
    {
        if (state == null)
            return;
        PvpEnabled = state.Pvp;
        CounterAttack = state.CounterAttack;
        Karma = state.Karma;
        PkCount = state.PkCount;
        PvpCount = state.PvpCount;
    }

    public void Apply(SelfStateDto? state)
    {
        if (state == null)
            return;
        SelfState = state;
        Role = state.Role;
        session.Scene.Entities?.SetSelfVisual(Alpha(state), state.GodMode);
    }

    public void Reset()
    {
        SkillPoints = 0;
        SelfState = null;
        session.Scene.Entities?.SetSelfVisual(alpha: 1, god: false);
    }

    /// <summary>
    /// The role is dropped here again, because a SelfStateDto that arrives after an earlier
    /// DropRole would have set it anew.
    /// </summary>
    public void SignOut()
    {
        DropRole();
        PvpEnabled = CounterAttack = false;
        Stats = null;
        Favor = null;
        Progress = null;
        Gold = Platinum = 0;
    }

    /// <summary>At once when a sign-out begins.</summary>
    public void DropRole()
    {
        Role = AccountRole.Player;
        SelfState = null;
        session.Scene.Entities?.SetSelfVisual(alpha: 1, god: false);
    }

    /// <summary>
    /// The stronger effect wins: hidden and stealthed together give 0.4, not 0.7.
    /// </summary>
    private static float Alpha(SelfStateDto state) =>
        state.Invisible || state.Hidden ? 0.4f : state.Stealthed ? 0.7f : 1;
}
