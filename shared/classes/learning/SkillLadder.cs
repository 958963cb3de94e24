namespace Game.Shared;

/// <summary>The rungs of a skill that a class learns, and at which of its levels.</summary>
internal sealed class SkillLadder
{
    private readonly int[] rungs;

    public SkillLadder(string skillId, int level, int rung = 1) : this(skillId, [level], [rung])
    {
    }

    public SkillLadder(string skillId, int[] levels, int firstRung = 1)
        : this(skillId, levels, [.. Enumerable.Range(firstRung, levels.Length)])
    {
    }

    public SkillLadder(string skillId, int[] levels, int[] rungs)
    {
        if (levels.Length != rungs.Length)
            throw new InvalidOperationException($"'{skillId}' has {rungs.Length} rungs for {levels.Length} levels.");
        SkillId = skillId;
        Levels = levels;
        this.rungs = rungs;
    }

    public string SkillId { get; }
    public int[] Levels { get; }

    /// <summary>Prices of the first rows; the others cost what the skill or the table says.</summary>
    public int[] Sp { get; init; } = [];
    public int[] Gold { get; init; } = [];

    public ClassSkill Row(int i) =>
        new(SkillId, Levels[i], rungs[i], i < Sp.Length ? Sp[i] : null, i < Gold.Length ? Gold[i] : null);
}
