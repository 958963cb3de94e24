/*
 * Changes the hunt settings and fighting switches held in the mirror and tells the server. Marked
 * skills, delays and the last config live in mirror.Hunt; an edit changes the marks or delays,
 * then PushSkills builds a whole new record from them and sends it. The three switches work
 * differently: they flip their flag first, wait for the call, and flip it back when sending fails.
 * SkillBar calls ClearAutoMarkFor after it has changed a slot.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>The settings of the automatic hunt, which travel as one record, and the two switches for fighting players.</summary>
internal sealed class HuntCommands(CommandFrame frame, Session session, PlayerMirror mirror, Movement movement)
{
    private HuntState Hunt => mirror.Hunt;

    /// <summary>The settings with the skills as they are marked now.</summary>
    public AutoHuntConfigDto BuildAutoConfig(bool enabled)
    {
        var skills = new List<AutoSkillDto>();
        foreach (var id in Hunt.Skills)
        {
            // The basic attack is let through without being looked up among the learned skills. A
            // marked skill that is not learned is left out of the record, but its mark stays in
            // Hunt.Skills.
            if (id != AutoHuntIds.BasicAttack && !mirror.Skills.Learned.ContainsKey(id))
                continue;
            // A stored delay keeps its values and is only switched on; a skill without one gets 0
            // ticks.
            skills.Add(Hunt.Delays.TryGetValue(id, out var delay) ? delay with { Enabled = true } : new(id, true, 0));
        }
        // Delays of unmarked skills travel too, as disabled entries, so the record still holds
        // them when the skill is marked again.
        foreach (var (id, delay) in Hunt.Delays)
        {
            if (!Hunt.Skills.Contains(id))
                skills.Add(delay with { Enabled = false });
        }
        return Hunt.Config with { Enabled = enabled, Skills = [.. skills] };
    }

    /// <summary>Stores and sends changed settings. Whether the hunt runs is not changed by them.</summary>
    /// <returns>Whether they were sent.</returns>
    public bool PushAutoConfig(AutoHuntConfigDto? config)
    {
        if (!frame.InWorld || config == null)
            return false;
        // The caller's Enabled is overwritten, so editing settings can neither start nor stop the
        // hunt. The config is stored before it is sent and stays stored if sending fails.
        var sent = config with { Enabled = Hunt.IsHunting };
        Hunt.Config = sent;
        frame.Send("Auto config: ", net => net.SetAutoHuntConfigAsync(sent));
        return true;
    }

    public void ToggleAutoSkill(string? skillId)
    {
        if (string.IsNullOrEmpty(skillId))
            return;
        // Remove returns false when there was no mark, and only then is one added.
        if (!Hunt.Skills.Remove(skillId))
            Hunt.Skills.Add(skillId);
        PushSkills();
    }

    public void SetAutoDelay(string? autoId, int seconds, bool exact)
    {
        if (string.IsNullOrEmpty(autoId))
            return;
        // Seconds are clamped first and then turned into ticks: 0 counts as 1 second and gives
        // TickRate ticks.
        var ticks = Math.Clamp(seconds, 1, GameConstants.AutoDelayMaxSeconds) * GameConstants.TickRate;
        Hunt.Delays[autoId] = new(autoId, Hunt.Skills.Contains(autoId), ticks, exact);
        PushSkills();
    }

    public void ToggleAutoDelay(string autoId)
    {
        // Without a stored delay there is nothing to switch, and nothing is sent.
        if (!Hunt.Delays.TryGetValue(autoId, out var delay))
            return;
        Hunt.Delays[autoId] = delay with { DelayOn = !delay.DelayOn };
        PushSkills();
    }

    /// <summary>
    /// Needs both the switch and a length: a delay that is on but has 0 ticks does not count.
    /// </summary>
    public bool AutoDelayActive(string autoId) => Hunt.Delays.GetValueOrDefault(autoId) is { DelayOn: true, ExtraDelayTicks: > 0 };

    /// <summary>What a slot of the skill bar stands for in the hunt; null when the hunt cannot use it.</summary>
    public static string? AutoIdFor(string? token)
    {
        if (string.IsNullOrEmpty(token))
            return null;
        // The basic attack is an action on the bar but has its own id in the hunt. Any other token
        // must name a skill that is not passive, and is then its own id.
        if (token == GameConstants.ActionSlotToken(GameConstants.ActionBasicAttack))
            return AutoHuntIds.BasicAttack;
        return SkillCatalog.Get(token) is { Passive: null, Category: not SkillCategory.Passive } ? token : null;
    }

    /// <summary>A mark goes with the last slot of its skill.</summary>
    public void ClearAutoMarkFor(string? token, string?[]? barAfter)
    {
        // With the same skill in slots 2 and 5, emptying slot 2 keeps the mark, because slot 5
        // still yields the id. The bar must therefore be the one after the change; null counts as
        // empty.
        if (AutoIdFor(token) is not { } id || !Hunt.Skills.Contains(id) || Array.Exists(barAfter ?? [], other => AutoIdFor(other) == id))
            return;
        Hunt.Skills.Remove(id);
        PushSkills();
    }

    public async void ToggleAutoHunt()
    {
        if (!frame.InWorld)
            return;
        // Otherwise a walk begun earlier could still open a conversation during the hunt.
        movement.CancelWalkToTalk();
        // Flipped before the wait, so that settings pushed meanwhile already carry the new state.
        var on = Hunt.IsHunting = !Hunt.IsHunting;
        var config = BuildAutoConfig(on);
        if (!await frame.TrySend("AutoHunt: ", net => net.SetAutoHuntConfigAsync(config)))
            Hunt.IsHunting = !on;
        else
            session.Log.Info(on ? $"Auto-hunt ON ({Hunt.Skills.Count} action(s))." : "Auto-hunt off.");
    }

    public async void TogglePvp()
    {
        if (!frame.InWorld)
            return;
        // Flips first and takes it back on failure, as ToggleAutoHunt does. TrySend turns
        // exceptions into false, so none escapes this async void method.
        var on = mirror.Character.PvpEnabled = !mirror.Character.PvpEnabled;
        if (!await frame.TrySend("PvP: ", net => net.TogglePvpAsync(on)))
            mirror.Character.PvpEnabled = !on;
        else
            session.Log.Info(on ? "PvP ON — you can hit other players, and they can hit you back." : "PvP off — mobs only.");
    }

    public async void ToggleCounterAttack()
    {
        if (!frame.InWorld)
            return;
        var on = mirror.Character.CounterAttack = !mirror.Character.CounterAttack;
        if (!await frame.TrySend("CounterAttack: ", net => net.ToggleCounterAttackAsync(on)))
            mirror.Character.CounterAttack = !on;
        else
            session.Log.Info(on ? "Counter-attack ON." : "Counter-attack off.");
    }

    private void PushSkills() => PushAutoConfig(BuildAutoConfig(Hunt.IsHunting));
}
