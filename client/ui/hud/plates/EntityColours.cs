using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What the colour of a name tells: who somebody is, and whether the player could win.</summary>
internal static class EntityColours
{
    public static readonly Color Guard = new(0.62f, 0.82f, 1);
    private static readonly Color Peer = new(0.92f, 0.94f, 0.96f);

    /// <summary>Of a creature, from hopeless down to worthless. Levels below 1 are unknown.</summary>
    public static Color Level(int targetLevel, int myLevel) => targetLevel < 1 || myLevel < 1 ? UiKit.Text : (targetLevel - myLevel) switch
    {
        >= 9 => new(1, 0.3f, 0.3f),
        >= 5 => new(1, 0.55f, 0.25f),
        >= 2 => new(1, 0.85f, 0.35f),
        >= -2 => Peer,
        >= -8 => new(0.55f, 0.9f, 0.55f),
        _ => new(0.6f, 0.63f, 0.68f),
    };

    public static Color Name(EntityDto entity, int myLevel) => entity.Id == Guid.Empty ? UiKit.Text : entity.Kind switch
    {
        EntityKind.Npc => new(1, 0.93f, 0.55f),
        EntityKind.Mob => MobCatalog.IsGuard(entity.Name) ? Guard : Level(entity.Level, myLevel),
        EntityKind.Player => entity.Flag switch
        {
            PvpFlag.Pk => new(1, 0.3f, 0.3f),
            PvpFlag.Flagged => new(0.8f, 0.5f, 1),
            _ => Peer,
        },
        _ => UiKit.Text,
    };

    /// <summary>The colour a title asks for. With more than six digits it could be made invisible.</summary>
    public static Color TitleOf(string hex)
    {
        Color.TryParseHex(TitleCatalog.HexOrDefault(hex), out var color);
        return color;
    }
}
