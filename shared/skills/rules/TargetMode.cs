namespace Game.Shared;

/// <summary>Whom a cast reaches.</summary>
public enum TargetMode
{
    SelfOrTarget = 0,
    SelfOnly = 1,
    AlliesInRadius = 2, // The caster and the party.
    EnemiesInRadius = 3, // Around the caster, or around the target when the skill says so.
    FriendlyInRadius = 4, // The most hurt first, up to the skill's number of targets.
}
