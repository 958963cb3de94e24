namespace Game.Shared;

/// <summary>How the use of a skill is drawn.</summary>
public enum SkillFx
{
    Auto = 0, // Not authored: follows from the skill's other fields.
    None = 1,
    Instant = 2, // Only the landing on the target.
    Slash = 3,
    Projectile = 4,
    Arrow = 5,
    Beam = 6,
}
