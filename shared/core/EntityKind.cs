namespace Game.Shared;

/// <summary>What an entity of the world is.</summary>
public enum EntityKind
{
    Player = 0,
    Mob = 1,
    Npc = 2,
}
