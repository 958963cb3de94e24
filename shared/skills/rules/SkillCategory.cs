namespace Game.Shared;

/// <summary>The kind of a skill.</summary>
public enum SkillCategory
{
    Physical = 0, // Paced by attack speed.
    Magic = 1,
    Buff = 2,
    Debuff = 3,
    Heal = 4,
    Passive = 5, // Always on once learned, never cast.
}
