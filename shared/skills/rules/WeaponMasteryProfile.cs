namespace Game.Shared;

/// <summary>What one rung of a weapon mastery gives, by the family of the weapon wielded.</summary>
public readonly record struct WeaponMasteryProfile(
    PassiveEffect Sword = default,                // the payload while a sword (one- or two-handed) is wielded
    PassiveEffect Dual = default,                 // while dual weapons are wielded
    PassiveEffect Bow = default,                  // while a bow is wielded
    PassiveEffect Blunt = default,                // while a blunt weapon (one- or two-handed) is wielded
    PassiveEffect Other = default,                // with any other weapon type, including none
    WeaponType RequiredWeapon = WeaponType.None,  // needed for any part to count; None means any weapon
    WeaponHands RequiredHands = WeaponHands.Any)  // narrows RequiredWeapon
{
    public PassiveEffect For(WeaponType wt)
    {
        if (!WeaponTypes.Satisfies(wt, RequiredWeapon, RequiredHands))
            return default;
        return WeaponTypes.Base(wt) switch
        {
            WeaponType.Sword => Sword,
            WeaponType.Blunt => Blunt,
            WeaponType.Dual => Dual,
            WeaponType.Bow => Bow,
            _ => Other,
        };
    }
}
