/*
 * Holds the colours of marks on the maps and picks one for an entity from its kind, name and
 * aggressiveness.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>How the maps tell things apart.</summary>
internal static class MapColours
{
    public static readonly Color SelfAndParty = new(0.35f, 0.95f, 0.55f);
    public static readonly Color Player = new(0.92f, 0.94f, 0.98f);
    public static readonly Color Mob = new(0.95f, 0.66f, 0.25f);
    public static readonly Color Aggressive = new(0.95f, 0.25f, 0.22f);
    public static readonly Color Npc = new(1, 0.88f, 0.3f);

    /// <summary>Where the picture of the overworld does not reach.</summary>
    public static readonly Color Underground = new(0.09f, 0.09f, 0.1f);

    /// <summary>
    /// Kind decides first, then a guard's name, then aggressiveness, so an aggressive guard still
    /// gets the guard colour. A party member comes out as Player here; SelfAndParty is left to the
    /// caller.
    /// </summary>
    public static Color Of(EntityDto entity) => entity.Kind switch
    {
        EntityKind.Player => Player,
        EntityKind.Npc => Npc,
        _ when MobCatalog.IsGuard(entity.Name) => EntityColours.Guard,
        _ => entity.Aggressive ? Aggressive : Mob,
    };
}
