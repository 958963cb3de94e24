namespace Game.Shared;

/// <summary>The family of gear that a mob favours.</summary>
public enum MobSpecialty
{
    None = 0,
    Weapons = 1,
    Body = 2,
    SmallArmour = 3,
    Jewellery = 4,
}

/// <param name="Keys">The pieces favoured within that family, such as "sword1h".</param>
public sealed record MobDropProfile(MobSpecialty Kind, string[] Keys);
