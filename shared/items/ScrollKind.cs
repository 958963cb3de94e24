namespace Game.Shared;

/// <summary>The kind of an enchant scroll.</summary>
public enum ScrollKind
{
    None = 0,
    Normal = 1,
    Greater = 2,
    Safe = 3,
}
