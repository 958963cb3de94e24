namespace Game.Shared;

/// <summary>The weights of body armour that a requirement allows; None asks for nothing.</summary>
[Flags]
public enum ArmorWeights
{
    None = 0,
    Bare = 1, // No body armour worn.
    Robe = 2,
    Light = 4,
    Heavy = 8,
    Any = Bare | Robe | Light | Heavy,
}
