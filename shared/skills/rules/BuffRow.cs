namespace Game.Shared;

/// <summary>The row of the buff bar in which an effect is shown.</summary>
public enum BuffRow
{
    Buff = 0,
    Debuff = 1, // An effect here is hostile whatever the skill's category.
    Item = 2,
    Consumable = 3,
}
