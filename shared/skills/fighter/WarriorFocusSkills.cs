namespace Game.Shared;

public static partial class SkillCatalog
{
    internal static SkillDef[] WarriorFocusSkills() => [];
}
