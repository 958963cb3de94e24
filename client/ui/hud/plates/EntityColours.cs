using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What the colour of a name tells: who somebody is, and whether the player could win.</summary>
internal static class EntityColours
{
    public static readonly Color Title = new(0.95f, 0.83f, 0.45f);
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

    /// <summary>The colour a title asks for, as 3, 4, 6 or 8 hex digits; anything else means the usual one.</summary>
    public static Color TitleOf(string hex)
    {
        if (hex.Length is 3 or 4)
            hex = string.Concat(hex.Select(digit => $"{digit}{digit}"));
        return Color.TryParseHex(hex, out var color) ? color : Title;
    }
}
