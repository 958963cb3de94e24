using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The reuse timers that run, by skill id or bar token.</summary>
internal sealed class CooldownState(Clock clock)
{
    /// <summary>A report of a running timer may be this much longer than what is left here.</summary>
    private const float Tolerance = 0.15f;

    private readonly Dictionary<string, Reuse> running = new(StringComparer.Ordinal);
    private readonly HashSet<string> seen = new(StringComparer.Ordinal);
    private readonly List<string> drop = [];
    private readonly Dictionary<string, string?> itemSkills = new(StringComparer.Ordinal);

    public readonly record struct Reuse(double EndsAt, float Total);

    public IReadOnlyDictionary<string, Reuse> Running => running;

    private double Now => clock.RealTime;

    public void Apply(CooldownUpdate? update)
    {
        seen.Clear();
        foreach (var entry in update?.Entries ?? [])
        {
            if (entry is not { Id.Length: > 0, Seconds: > 0 })
                continue;
            seen.Add(entry.Id);
            // The sweep on the bar starts afresh only for a new or longer timer.
            var goesOn = running.TryGetValue(entry.Id, out var held) && entry.Seconds <= held.EndsAt - Now + Tolerance;
            running[entry.Id] = new(Now + entry.Seconds, goesOn ? held.Total : entry.Seconds);
        }
        drop.Clear();
        foreach (var id in running.Keys)
        {
            if (!seen.Contains(id))
                drop.Add(id);
        }
        foreach (var id in drop)
            running.Remove(id);
    }

    /// <summary>The timer of a bar slot: seconds left, and the fraction of its whole length.</summary>
    public bool TryGet(string? token, out float left, out float fraction)
    {
        left = fraction = 0;
        if (string.IsNullOrEmpty(token))
            return false;
        if (!running.TryGetValue(token, out var reuse))
        {
            // Using an item may cool down as a skill.
            if (!GameConstants.IsItemSlot(token) || SkillOf(token) is not { Length: > 0 } skillId || !running.TryGetValue(skillId, out reuse))
                return false;
            token = skillId;
        }
        left = (float)(reuse.EndsAt - Now);
        if (left <= 0)
        {
            running.Remove(token);
            left = 0;
            return false;
        }
        fraction = reuse.Total <= 0 ? 1 : Math.Clamp(left / reuse.Total, 0, 1);
        return true;
    }

    public void Reset() => running.Clear();

    // Kept, because the skill bar asks in every frame.
    private string? SkillOf(string itemToken)
    {
        if (!itemSkills.TryGetValue(itemToken, out var skillId))
            itemSkills[itemToken] = skillId = ItemCatalog.Get(GameConstants.ItemSlotDefId(itemToken))?.UseSkillId;
        return skillId;
    }
}
