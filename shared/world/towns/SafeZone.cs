namespace Game.Shared;

/// <summary>A circle in which nobody is attacked: a town, an outpost or a dungeon's entrance.</summary>
/// <param name="GatedByCityId">The only town whose gatekeeper offers this place; empty when every town does.</param>
public sealed record SafeZone(
    string Id,
    string Name,
    float X,
    float Y,
    float Radius,
    string GatedByCityId = "",
    bool RegenBoost = true,
    bool DungeonEntrance = false);
