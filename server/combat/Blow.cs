using Game.Shared;

namespace Game.Server;

/// <summary>One loss of health, as it reaches its victim.</summary>
/// <param name="Skill">Null for a basic attack.</param>
/// <param name="Tag">Marks a tick of a lasting effect, which strikes nobody anew.</param>
/// <param name="SwingSeconds">0 when no swing is seen.</param>
internal readonly record struct Blow(
    Creature Attacker, Creature Victim, int Damage, CombatOutcome Outcome, SkillDef? Skill = null, bool Magical = false, string? Tag = null, float SwingSeconds = 0)
{
    public bool IsBasic => Skill == null && Tag == null;

    /// <summary>Whether it touched its victim at all.</summary>
    public bool Lands => Outcome is not (CombatOutcome.Miss or CombatOutcome.Fail or CombatOutcome.Buff);
}
