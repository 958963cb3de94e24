using Game.Shared;

namespace Game.Server;

/// <summary>A skill on its way: the caster first comes within range, then casts.</summary>
/// <param name="ItemId">The item that is used up by it, if one started it.</param>
internal sealed record Cast(SkillDef Skill, int Level, Creature Target, string? ItemId)
{
    public bool Begun { get; set; }
    public long EndsAt { get; set; }

    /// <summary>Of a skill that strikes on for a while, once it is paid for.</summary>
    public int ShotsLeft { get; set; }
}
