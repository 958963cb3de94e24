namespace Game.Shared;

public static partial class SkillCatalog
{
    internal static SkillDef[] Dual3rdSkills() => [];
}
