namespace Game.Shared;

/// <summary>One rung of a skill that a class can learn; without prices of its own it costs what the skill says.</summary>
public sealed record ClassSkill(
    string SkillId,              // a family of buffs is learned under its cast id
    int LearnLevel,              // of the character
    int SkillLevel = 1,
    int? SpCost = null,
    int? GoldCost = null,
    string[]? Replaces = null)   // skills that this row supersedes once learned
{
    public int SpCostFor(SkillDef def) => SpCost ?? def.SpCostAt(SkillLevel);

    public int GoldCostFor(SkillDef def) => GoldCost ?? def.GoldCostAt(SkillLevel);
}
