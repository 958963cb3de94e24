/*
 * Turns stats, levels and weapon types into combat chances, factors and speeds. The methods keep
 * no state and roll no dice: even the interrupt roll comes in as an argument. Chances are
 * fractions, while flat bonuses to spell failure and interruption are in per cent. Small modifier
 * methods feed the larger formulas, and many results are clamped to limits in StatCaps.
 */
namespace Game.Shared;

// Critical hits, blows, speeds, failing and interrupted spells, and debuffs.
public static partial class StatCalculator
{
    public const float CritMultiplier = 2;
    public const float CharacterCritBase = 0.11f;
    public const float MagicCharacterCritBase = 0.04f;
    public const int MagicCritWitReference = 20;
    public const int MasteryAtkFloor = 30;
    public const int MasteryAtkCeil = 50;
    public const int BlowAgiFloor = 20;
    public const int BlowAgiCeil = 40;
    public const int InterruptSpiritFloor = 20;
    public const float InterruptSpiritAt50 = 0.67f;
    public const float InterruptRollMin = 1;
    public const float InterruptRollMax = 1.2f;
    public const float InterruptRollMean = 1.1f;
    public const int SpeedBaseline = 333;

    public static float CritChance(int agi) => Math.Clamp(agi * 0.002f + 0.05f, 0, StatCaps.CritChance);

    public static float CritAgiMod(int agi) => MathF.Max(0, 1 + (agi - 30) * 0.01f);

    /// <summary>
    /// Variants are reduced to their base type first, so the cases name base types only.
    /// </summary>
    public static float WeaponCritFactor(WeaponType w) => WeaponTypes.Base(w) switch
    {
        WeaponType.Sword => 0.8f,
        WeaponType.Blunt => 0.4f,
        WeaponType.Dual or WeaponType.Bow => 1.2f,
        _ => 1,
    };

    /// <summary>
    /// A sword at agility 40 gives 0.8 × 0.11 × 1.1 = 0.0968. Unlike CritChance, this has no upper
    /// cap.
    /// </summary>
    public static float PhysicalCritBase(int agi, WeaponType weapon) =>
        WeaponCritFactor(weapon) * CharacterCritBase * CritAgiMod(agi);

    /// <summary>
    /// Wit above 20 gains twice what wit below it loses: 25 gives 1.5, 15 gives 0.75, and 0 gives
    /// 0.
    /// </summary>
    public static float CritWitMod(int wit)
    {
        var above = wit - MagicCritWitReference;
        return above >= 0 ? 1 + above * 0.1f : MathF.Max(0, 1 + above * 0.05f);
    }

    public static float MagicCritBase(int wit) => CritWitMod(wit) * MagicCharacterCritBase;

    public static float PhysicalCritMult(float bonus = 0) => MathF.Min(bonus + CritMultiplier, StatCaps.PhysicalCritDamage);

    /// <summary>The factor by which a flat critical bonus raises a hit computed as pAtk × mod + flat.</summary>
    public static float CritFlatFactor(float pAtk, float critFlat, int flat = 0, float mod = 1)
    {
        var hit = pAtk * mod + flat;
        // The bonus joins pAtk before mod applies: pAtk 100, bonus 50, mod 2 and flat 100 give 400
        // / 300. The guard also prevents division by zero.
        return critFlat <= 0 || hit <= 0 ? 1 : ((pAtk + critFlat) * mod + flat) / hit;
    }

    /// <summary>
    /// Resistance cuts the doubled multiplier, but never below 1, so a critical hit is no weaker
    /// than a plain one.
    /// </summary>
    public static float MagicCritMult(float mult = 1, float resist = 0) =>
        Math.Clamp((mult + mult) * (1 - resist), 1, StatCaps.MagicCritDamageCap);

    /// <summary>
    /// Runs from 0.7 at attack 30 to 1.3 at 50, and stays flat beyond both.
    /// </summary>
    public static float MasteryAtkMod(int atk) => 1 + (Math.Clamp(atk, MasteryAtkFloor, MasteryAtkCeil) - 40) * 0.03f;

    public static float SkillMasteryRate(float baseRate, int atk) =>
        baseRate <= 0 ? 0 : Math.Clamp(MasteryAtkMod(atk) * baseRate, 0, StatCaps.SkillMasteryRateMax);

    public static float BlowAgiMod(int agi) => 1 + (Math.Clamp(agi, BlowAgiFloor, BlowAgiCeil) - 30) * 0.03f;

    public static float BlowRate(float mult, int agi) =>
        Math.Clamp(mult * StatCaps.BlowRateBase * BlowAgiMod(agi), StatCaps.BlowRateMin, StatCaps.BlowRateMax);

    public static float MagicFailChance(
        int attackerLevel, int defenderLevel,
        float defenderMod = 1, float weaponMod = 1, float defenderFlatPoints = 0, float casterFlatPoints = 0)
    {
        // These points are per cent: equal levels and neutral modifiers give 1.
        var points = MathF.Pow(StatCaps.MagicLevelBase, defenderLevel - attackerLevel)
            * MathF.Max(0, defenderMod) * MathF.Max(0, weaponMod);
        // Only the level part is rounded, before the flat points: 1 + 5 - 2 gives 0.04.
        var chance = (MathF.Round(points) + MathF.Max(0, defenderFlatPoints) - MathF.Max(0, casterFlatPoints)) / 100;
        return Math.Clamp(chance, 0, StatCaps.MagicFailMax);
    }

    /// <summary>
    /// Falls from 1 at spirit 20 to 0.67 at 50, and keeps falling above that.
    /// </summary>
    public static float SpiritInterruptMod(int spt) =>
        spt <= InterruptSpiritFloor ? 1 : MathF.Pow(InterruptSpiritAt50, (spt - InterruptSpiritFloor) / 30f);

    /// <summary>The chance that damage breaks a cast; <paramref name="flatBonus"/> is in per cent.</summary>
    public static float InterruptChance(
        float damageTaken, float maxHp, float spiritMod, float resistPct, float roll, float skillMult = 1, float flatBonus = 0)
    {
        // The flat bonus counts even when no damage was taken.
        var chance = Math.Clamp(flatBonus / 100, 0, 1);
        if (damageTaken <= 0 || maxHp <= 0)
            return chance;
        var resist = Math.Clamp(resistPct, 0, StatCaps.InterruptResistMax);
        // Losing 100 of 1000 HP at roll 1.1, with no other modifiers, adds 0.11.
        chance += MathF.Max(0, skillMult) * (damageTaken / maxHp * roll * MathF.Max(0, spiritMod) * (1 - resist));
        return Math.Clamp(chance, 0, 1);
    }

    public static float DebuffLandChance(int attackerAtk, int defenderStat, int attackerLevel, int defenderLevel)
    {
        var defence = MathF.Pow(StatCaps.CcLevelBase, defenderLevel - attackerLevel) * defenderStat;
        // Avoids dividing by zero when both sides are zero; the odds are then even.
        if (attackerAtk + defence <= 0)
            return 0.5f;
        // Equals attack / (attack + defence): 40 against 20 at equal levels gives about 0.67
        // before the clamp.
        var chance = (attackerAtk - defence) * 0.5f / (defence + attackerAtk) + 0.5f;
        return Math.Clamp(chance, StatCaps.CcLandMin, StatCaps.CcLandMax);
    }

    public static float DebuffDurationFactor(int defenderStat)
    {
        var span = StatCaps.DebuffDurationStatFull - StatCaps.DebuffDurationStatBase;
        // A stat at DebuffDurationStatBase keeps the full duration; one at DebuffDurationStatFull
        // leaves 0.7 of it, unless the floor is higher.
        return Math.Clamp((defenderStat - StatCaps.DebuffDurationStatBase) / span * -0.3f + 1, StatCaps.DebuffDurationFloor, 1);
    }

    public static int ClassBaseCastSpeed(Race race, BaseClass cls) =>
        cls == BaseClass.Mage && race != Race.Demon ? SpeedBaseline : 300;

    /// <summary>
    /// Neutral at agility 30; each point compounds by 1.05 per cent.
    /// </summary>
    public static float AttackAgiModifier(int agi) => Math.Clamp(MathF.Pow(1.0105f, agi - 30), 0.4f, 8);

    /// <summary>
    /// Neutral at wit 20; every ten points multiply by 1.63.
    /// </summary>
    public static float CastWitModifier(int wit) => Math.Clamp(MathF.Pow(1.63f, (wit - 20) / 10f), 0.4f, 8);

    public static float WeaponCastFactor(WeaponType w) => 1;

    /// <summary>
    /// Matches the type itself, not its base, so two-handed weapons keep their own speed.
    /// </summary>
    public static int WeaponAttackBaseSpeed(WeaponType w) => w switch
    {
        WeaponType.Sword or WeaponType.Blunt => 379,
        WeaponType.Dual => 433,
        WeaponType.Bow => 293,
        WeaponType.TwoHandedSword or WeaponType.TwoHandedBlunt => 325,
        _ => 300,
    };
}
