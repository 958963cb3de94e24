namespace Game.Shared;

/// <summary>What one rung of an armour mastery gives, by the weight of the body armour worn.</summary>
public readonly record struct ArmorMasteryProfile(
    StatMods Robe = default,                      // stat changes while the holder wears robe body armour
    StatMods Light = default,                     // while wearing light body armour
    StatMods Heavy = default,                     // while wearing heavy body armour
    StatMods None = default,                      // while wearing no body armour
    ShieldGate RequiredShield = ShieldGate.Any);
