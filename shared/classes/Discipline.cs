namespace Game.Shared;

/// <summary>The specialisation of a third and fourth class. Vanguard and Tempest lead to no class.</summary>
public enum Discipline
{
    Bulwark = 0,
    Vanguard = 1,
    Ravager = 2,
    Warlord = 3,
    Phantom = 4,
    Venomweaver = 5,
    Sharpshooter = 6,
    Trapper = 7,
    Lightbringer = 8,
    Warchanter = 9,
    Magus = 10,
    Tempest = 11,
    Nullblade = 12,
    Hunter = 13,
}
