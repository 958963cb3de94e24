/*
 * Names the kinds of bonus that an ItemAttribute pairs with an int value. The numbers are written
 * out, so moving a line leaves each member's number as it was.
 */
namespace Game.Shared;

/// <summary>The bonuses that an item can carry.</summary>
public enum AttributeType
{
    HealthPercent = 0,
    ManaPercent = 1,
    SpeedPercent = 2,
    CastSpeedPercent = 3,
    AttackSpeedPercent = 4,
    AttackPercent = 5,
    EvasionPercent = 6,
    DefencePercent = 7,
    Accuracy = 8,
    HpRegen = 9,
    MpRegen = 10,
    CritRate = 11,
    CritDamage = 12,
    MagicAttackPercent = 13,
    MagicCritRate = 14,
    AccuracyPercent = 15,
    HpRegenPercent = 16,
    MpRegenPercent = 17,
    PhysicalAttackPercent = 18,
    Evasion = 19,
}
