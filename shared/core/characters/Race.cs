namespace Game.Shared;

/// <summary>The playable races.</summary>
public enum Race
{
    Human = 0,
    Elf = 1,
    Demon = 2,
}
