namespace Game.Shared;

/// <summary>
/// A weapon has exactly one of the six single kinds; a requirement is a set of them, and None asks for nothing.
/// </summary>
[Flags]
public enum WeaponType
{
    None = 0,
    Sword = 1,
    Blunt = 2,
    Dual = 4,
    Bow = 8,
    TwoHandedSword = 16,
    TwoHandedBlunt = 32,

    AnySword = Sword | TwoHandedSword,
    AnyBlunt = Blunt | TwoHandedBlunt,
    OneHanded = Sword | Blunt,
    TwoHanded = Dual | Bow | TwoHandedSword | TwoHandedBlunt,
}
