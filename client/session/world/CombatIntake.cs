/*
 * Takes each combat event through two stages. For everybody's events the attacker's view is
 * animated and, if the blow is aimed, turned, and effects and sounds are played. Events without
 * the player stop there; the rest go to Happened and, unless they are ticks while tick lines are
 * off, to the combat log.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Shows every blow around the player, and writes down the player's own.</summary>
internal sealed class CombatIntake(Session session, TargetState target)
{
    private static readonly Color DealtColour = new(0.36f, 0.85f, 0.45f);
    private static readonly Color TakenColour = new(1, 0.42f, 0.42f);

    /// <summary>The player's character is the attacker or the target.</summary>
    public event Action<CombatEvent>? Happened;

    /// <summary>Whether ticks of lasting effects get a line.</summary>
    public bool ShowTickLines { get; set; }

    public void Apply(CombatEvent? combat)
    {
        if (combat == null)
            return;
        if (session.Scene.Entities is { } entities && entities.Find(combat.AttackerId) is { } attacker)
        {
            attacker.PlayAttack(combat.Swing);
            if (IsAimed(combat))
                attacker.LookAt(entities.Find(combat.TargetId));
        }
        session.Scene.Fx?.Play(combat);
        session.Scene.Sound?.Play(combat);

        var isAttacker = combat.AttackerId == session.SelfId;
        if (!isAttacker && combat.TargetId != session.SelfId)
            return;
        // What the player does to himself is not noted, as isAttacker is true then. A later attack
        // overwrites the time of an earlier one.
        if (!isAttacker)
            target.RecentAttackers[combat.AttackerId] = session.Now;
        // Raised before the tick filter, so listeners also hear of ticks that get no line.
        Happened?.Invoke(combat);
        if (ShowTickLines || !GameConstants.IsTickTag(combat.Skill, combat.Outcome))
            session.Log.Chat(Describe(combat, isAttacker), isAttacker ? DealtColour : TakenColour, ClientLog.Tab.Combat);
    }

    // What reaches everybody around would make its caster spin.
    private static bool IsAimed(CombatEvent combat) =>
        combat.Swing > 0 || (SkillCatalog.Get(combat.SkillId) is { } skill && SkillFxRules.Delivery(skill) is not (SkillFx.None or SkillFx.Instant));

    /// <summary>
    /// An own crit of 12 with Slash on Wolf reads "You → Wolf  Crit 12 (Slash)"; zero damage and an
    /// empty skill are left out.
    /// </summary>
    private static string Describe(CombatEvent combat, bool isAttacker)
    {
        var who = isAttacker ? $"You → {combat.TargetName}" : $"{combat.AttackerName} → you";
        var damage = combat.Damage == 0 ? "" : $" {combat.Damage}";
        var skill = string.IsNullOrEmpty(combat.Skill) ? "" : $" ({combat.Skill})";
        return $"{who}  {combat.Outcome}{damage}{skill}";
    }
}
