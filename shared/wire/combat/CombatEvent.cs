namespace Game.Shared;

/// <summary>One outcome of one action of an attacker on a target.</summary>
public sealed record CombatEvent(
    Guid AttackerId, // Empty when nobody acted.
    string AttackerName,
    Guid TargetId,
    string TargetName,
    int Damage, // The amount lost or, for heals, restored.
    CombatOutcome Outcome,
    string? Skill = null, // The shown name; absent for a basic attack, a tick tag for a tick.
    string SkillId = "",
    float Swing = 0); // Seconds of the attacker's swing; 0 when none is seen.
