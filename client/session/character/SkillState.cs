using Game.Shared;

namespace Game.Client;

/// <summary>What the character can do: learned skills, the skill bar, and the effects on it.</summary>
internal sealed class SkillState
{
    /// <summary>One token a slot. Never changed in place: an edit stores a new array.</summary>
    public string?[] Bar { get; set; } = new string?[GameConstants.SkillBarSlots];

    /// <summary>The learned level by skill id.</summary>
    public Dictionary<string, int> Learned { get; } = [];
    public int LearnedRevision { get; private set; }
    public BuffDto[] Buffs { get; private set; } = [];

    public void Apply(SkillBarDto? bar)
    {
        var slots = new string?[GameConstants.SkillBarSlots];
        var pushed = bar?.Slots ?? [];
        Array.Copy(pushed, slots, Math.Min(pushed.Length, slots.Length));
        Bar = slots;
    }

    public void Apply(LearnedSkills? learned)
    {
        Learned.Clear();
        foreach (var skill in learned?.Skills ?? [])
            Learned[skill.Id] = skill.Level;
        LearnedRevision++;
    }

    public void Apply(BuffUpdate? buffs) => Buffs = buffs?.Buffs ?? [];

    public void Reset() => Buffs = [];
}
