using System.Numerics;
using Game.Shared;

namespace Game.Client;

/// <summary>The automatic hunt: its settings, and how it is going.</summary>
internal sealed class HuntState(Session session)
{
    private static readonly AutoHuntConfigDto Defaults = new(false, 60, 40, false, [], []);

    private double budgetStamp;

    public bool IsHunting { get; set; }

    /// <summary>Copy it to change it.</summary>
    public AutoHuntConfigDto Config { get; set; } = Defaults;

    /// <summary>The skills marked for the hunt.</summary>
    public HashSet<string> Skills { get; } = [];

    /// <summary>Extra delays by skill id; they outlive the mark.</summary>
    public Dictionary<string, AutoSkillDto> Delays { get; } = [];

    public Vector2 FarmCenter { get; private set; }
    public int IdleSecondsLeft { get; private set; } = -1;
    public int OfflineSecondsLeft { get; private set; } = -1;

    /// <summary>The allowance counted on since the last report; -1 without a limit.</summary>
    public int IdleSecondsLeftNow
    {
        get
        {
            if (IdleSecondsLeft < 0)
                return -1;
            var elapsed = IsHunting ? (int)Math.Floor(session.Now - budgetStamp) : 0;
            return Math.Max(0, IdleSecondsLeft - elapsed);
        }
    }

    public void Apply(AutoHuntConfigDto? config)
    {
        if (config == null)
            return;
        Config = config;
        IsHunting = config.Enabled;
        Skills.Clear();
        Delays.Clear();
        foreach (var skill in config.Skills ?? [])
        {
            if (skill.Enabled)
                Skills.Add(skill.SkillId);
            if (skill.ExtraDelayTicks > 0)
                Delays[skill.SkillId] = skill;
        }
    }

    public void Apply(AutoHuntStatus? status)
    {
        if (status == null)
            return;
        IsHunting = status.Enabled;
        FarmCenter = new(status.FarmCenterX, status.FarmCenterY);
        IdleSecondsLeft = status.IdleSecondsLeft;
        OfflineSecondsLeft = status.OfflineSecondsLeft;
        budgetStamp = session.Now;
    }

    public void Reset()
    {
        Skills.Clear();
        IsHunting = false;
        Delays.Clear();
        Config = Defaults;
    }
}
