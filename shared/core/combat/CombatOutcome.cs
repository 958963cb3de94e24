namespace Game.Shared;

/// <summary>How one combat event ended.</summary>
public enum CombatOutcome
{
    Hit = 0,
    Crit = 1,
    Miss = 2,
    Death = 3,
    Heal = 4,
    Fail = 5, // Failed or resisted.
    Buff = 6, // A buff or a debuff took hold.
    Block = 7, // A shield took some or all of the hit.
    ManaHeal = 8,
    Double = 9, // Two hits at once.
}
