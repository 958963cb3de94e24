namespace Game.Shared;

/// <summary>The fighting style of a mob.</summary>
public enum MobRole
{
    Melee = 0,
    Archer = 1,
    Mage = 2,
}
