namespace Game.Shared;

/// <summary>The limits and base values of the combat stats.</summary>
public static class StatCaps
{
    public const float MoveSpeed = 250;
    public const int AttackSpeed = 1500; // A speed multiplier of 1 is 333.
    public const int CastSpeed = 1999; // Same unit.
    public const float PhysicalCritRate = 0.5f;
    public const float MagicCritRate = 0.2f;
    public const float SkillMasteryRateMax = 0.25f;
    public const float BlowRateBase = 0.3f; // Per unit of the skill's multiplier.
    public const float BlowRateMin = 0.2f;
    public const float BlowRateMax = 0.8f;
    public const float BlowResist = 0.9f;
    public const float PhysicalCritDamage = 10;
    public const float MagicCritDamageBase = 2;
    public const float MagicCritDamageCap = 5;
    public const float InterruptResistMax = 0.8f;
    public const float MagicLevelBase = 1.3f; // Raised to the difference in level.
    public const float MagicFailParityPoints = 1; // At equal levels.
    public const float MagicFailMax = 0.95f;
    public const float UntrainedWeaponMagicFailMod = 25; // How much likelier spells fail.
    public const float CcLandMin = 0.1f;
    public const float CcLandMax = 0.9f;
    public const int CcLevelFloorGap = 18; // Over this many levels a defender's stat counts ninefold.
    public const float DebuffDurationStatBase = 30; // The stat above which debuffs shorten.
    public const float DebuffDurationStatFull = 50; // The stat at which they are shortest.
    public const float DebuffDurationFloor = 0.7f;
    public const float AvoidBase = 0.05f;
    public const float AvoidSoftCeil = 0.95f; // The highest chance that stats alone give.
    public const float AvoidStatSlope = 0.01f; // Per point of difference.
    public const float CritChance = 0.5f;
    public const float BlockChance = 0.8f;
    public const float BlockReduction = 0.8f;

    /// <summary>Growth of a defender's stat per level of difference: ninefold over the whole gap.</summary>
    public static float CcLevelBase { get; } = MathF.Pow(9, 1f / CcLevelFloorGap);

    public static float CcRankMult(MobRank rank) => rank switch
    {
        MobRank.Elite => 1.33f,
        MobRank.Boss => 2,
        _ => 1,
    };
}
