using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Bosses tower over the ordinary mobs whose body they share. Only the colour of its title tells a mob's rank.</summary>
internal static class MobSize
{
    private const float Boss = 1.5f, BossDragon = 1.3f;

    private const float StepBack = 0.4f;    // metres: whoever fights a boss would stand below its head
    private const float HeadRoom = 1.5f;    // metres that a body of twice the size rises above the place of its name

    public static float Of(EntityDto entity) =>
        entity.Kind != EntityKind.Mob || entity.TitleColor is not (TitleCatalog.FieldBossHex or TitleCatalog.DungeonBossHex) ? 1
        : entity.Category == MobCategory.Dragon ? BossDragon : Boss;

    /// <summary>By how many metres what floats above an entity is raised.</summary>
    public static float Lift(EntityDto entity) => (Of(entity) - 1) * HeadRoom;

    public static void Apply(Node model, EntityDto entity)
    {
        if (Of(entity) is not (> 1 and var size))
            return;
        model.Scale *= size;
        model.Position -= new Vector3(0, 0, StepBack);
    }
}
