namespace Game.Shared;

/// <summary>Narrows a sword or blunt requirement to its one-handed or two-handed kind.</summary>
public enum WeaponHands
{
    Any = 0,
    One = 1,
    Two = 2,
}
