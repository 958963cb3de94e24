using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// A player whose mentor is online may take the buffer's blessings from far away. A mentor blessing carries no payload of
// its own: what lands is what the shelf behind it sells at the player's level.
internal static class MentorBlessingSkills
{
    internal const int MentorBlessingTicks = 36000;

    internal static SkillDef[] All() =>
    [
        .. MentorBlessingTable.Select(row => new SkillDef(row.Id, $"Mentor Blessing: {row.Name}", BaseClass.Mage, SkillEffect.None)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly,
            CastTicks = 10, CooldownTicks = 10, DurationTicks = MentorBlessingTicks,
            Description = $"Your mentor watches over you: you bless yourself with {row.Name} exactly as the spirit helper would "
                + "sell it at your level, and it grows as you do. Lasts 1 hour; cast only while your mentor is online.",
        }),
    ];
}
