namespace Game.Shared;

/// <summary>The basic crafting materials.</summary>
public enum MaterialType
{
    Iron = 0,
    Thread = 1,
    Wood = 2,
    Leather = 3,
    Gem = 4,
}
