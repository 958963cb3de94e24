/*
 * Supplies an empty free NPC buff set and no skills.
 */
namespace Game.Shared;

public static partial class SkillCatalog
{
    public static IReadOnlyList<string> FreeNpcBuffSet { get; } = [];

    internal static SkillDef[] BufferSkills() => [];
}
