namespace Game.Shared;

/// <summary>
/// The derived figures of a character. Chances, resistances and rates are fractions; the two speed multipliers
/// scale durations, so 0.5 is twice as fast.
/// </summary>
public sealed record StatsUpdate(
    int Con,
    int Atk,
    int Wit,
    int Agi,
    int Spt,
    int MaxHp,
    int MaxMp,
    int AttackPower,
    int Defence,
    int Accuracy,
    int Evasion,
    float CritChance,
    float BasicAttackRange,
    int SecondClass,
    float MoveSpeed, // Server units a second.
    float CastModifier, // Lengthens cast times, or shortens them when negative.
    float CastSpeedMult,
    float AttackSpeedMult,
    int SkillPoints, // Unspent.
    MoveState MoveState,
    int MagicAttack,
    float MagicCritChance,
    bool HasShield,
    float BlockChance,
    float BlockReduction, // The share of the damage that a block removes.
    int MagicDefence,
    string ActiveSet,
    string ArmorMastery,
    float HpRegen = 0, // A second, as for mana.
    float MpRegen = 0,
    float CritDamage = 0, // Added to the multiplier of critical hits.
    float MeleeVamp = 0,
    float SpellVamp = 0,
    float CooldownReduction = 0,
    float MagicResist = 0,
    float MagicFailMod = 1, // Multiplies the chance that spells cast at the character fail.
    float CritRateResist = 0,
    float CritDmgResist = 0,
    float BowResist = 0,
    int InterruptResist = 0, // Whole per cent.
    int MagicAttackInternal = 0,
    int HealPowerFlat = 0,
    float HealPowerMod = 1,
    int HealReceivedFlat = 0,
    float HealReceivedMod = 1,
    float CritDamageFlat = 0,
    float MagicCritDamage = 2, // The multiplier itself.
    float DoubleDamageRate = 0,
    float DoubleDurationRate = 0,
    float CooldownResetRate = 0,
    float RestoreMpMod = 1,
    float BlowRate = 0,
    float MagicCritRateResist = 0,
    float MagicFailAtParity = 0);
