namespace Game.Shared;

/// <summary>What must be targeted for an action.</summary>
public enum ActionNeeds
{
    Nothing = 0,
    Target = 1,
    EnemyTarget = 2,
    PlayerTarget = 3,
}
