/*
 * Turns stats and levels into the chance to avoid an attack and the damage of one that lands.
 * ResolveAvoidChance joins the stat difference with LevelGap and holds the result within bounds.
 * Attack power grows with weapon, ATK and LevelMod; the physical and magic damage formulas divide
 * by defence through Divisor and end in AtLeastOne, so they never return less than 1. Only
 * WeaponVariance is random, and it draws from the generator it is given.
 */
namespace Game.Shared;

// Whether an attack lands and how much damage it does.
public static partial class StatCalculator
{
    public const int UnarmedFistPAtk = 3;
    public const int UnarmedFistMAtk = 3;
    public const int PAtkStatReference = 40;
    public const int MAtkStatReference = 40;
    public const float MagicStatExponent = 1.75f;
    public const float PhysicalK = 77;
    public const float MagicK = 91;
    public const int BossJudgmentGap = 8;

    private const float StatMultFloor = 0.2f;

    /// <summary>The penalty, from 0 to 1, that a difference in level puts on landing or avoiding a hit.</summary>
    public static float LevelGap(int levelDiff) => Math.Abs(levelDiff) switch
    {
        <= 5 => 0,
        <= 9 and var d => (d - 5) * 0.025f,
        <= 14 and var d => (d - 9) * 0.03f + 0.1f,
        <= 19 and var d => (d - 14) * 0.1f + 0.25f,
        _ => 1,
    };

    /// <summary>
    /// Falls to 0.7 at 10 levels and reaches its floor of 0.1 at 16, whichever side is higher.
    /// </summary>
    public static float RaidLevelGapMult(int attackerLevel, int bossLevel) => Math.Abs(attackerLevel - bossLevel) switch
    {
        <= 5 => 1,
        <= 10 and var d => 1 - (d - 5) * 0.06f,
        var d => MathF.Max(0.1f, 0.7f - (d - 10) * 0.1f),
    };

    public static bool BossJudges(int actorLevel, int bossLevel) => Math.Abs(actorLevel - bossLevel) > BossJudgmentGap;

    /// <summary>The chance that the defender avoids an attack; immunity wins over a sure hit.</summary>
    public static float ResolveAvoidChance(
        int attackerHitStat, int defenderAvoidStat,
        float defenderFloor, float attackerHitFloor,
        int attackerLevel, int defenderLevel,
        bool sureHit = false, bool defenderImmune = false, float baseAvoid = -1)
    {
        if (defenderImmune)
            return 1;
        if (sureHit)
            return 0;

        // A negative baseAvoid means that none was given. The cap keeps floor from exceeding the
        // ceiling, which would make the Math.Clamp below throw.
        var floor = baseAvoid >= 0 ? MathF.Min(baseAvoid, StatCaps.AvoidSoftCeil) : StatCaps.AvoidBase;
        var chance = floor + (defenderAvoidStat - attackerHitStat) * StatCaps.AvoidStatSlope;
        chance = Math.Clamp(chance, floor, StatCaps.AvoidSoftCeil);

        var gap = attackerLevel - defenderLevel;
        // The higher side profits. LevelGap(14) is 0.25, so a defender 14 levels above avoids at
        // least 25 %, and an attacker 14 levels above is avoided at most 75 %, before the bounds
        // below apply.
        var penalty = LevelGap(gap);
        if (gap > 0)
            chance = MathF.Min(chance, 1 - penalty);
        else if (gap < 0)
            chance = MathF.Max(chance, penalty);

        var low = MathF.Max(floor, defenderFloor);
        var high = MathF.Min(StatCaps.AvoidSoftCeil, 1 - attackerHitFloor);
        // The two sides' floors can contradict each other: 0.6 for both gives low 0.6 and high
        // 0.4. They meet at 0.5, since Math.Clamp throws when its lower bound is the greater.
        if (low > high)
            low = high = (low + high) * 0.5f;
        return Math.Clamp(Math.Clamp(chance, low, high), 0, 1);
    }

    public static int Accuracy(int agi, int level) => agi + level;

    public static int Evasion(int agi, int level) => agi + level;

    public static int WeaponAccuracyBonus(WeaponType w) => WeaponTypes.Base(w) == WeaponType.Blunt ? 10 : 0;

    public static int AttackPower(int atkStat, int level) => atkStat + 2 * level;

    public static int BasicAttackDamage(int attackPower, int defence) => Math.Max(1, 2 * attackPower - defence);

    public static float PAtkStatMult(int atkStat) => MathF.Max(StatMultFloor, atkStat / (float)PAtkStatReference);

    /// <summary>
    /// Level 11 and ATK 40 are neutral, so a weapon of 10 gives 13 there, and a weapon of 0 still
    /// gives 3.
    /// </summary>
    public static int PhysicalAttackPower(int weaponPAtk, int atkStat, int level) =>
        Math.Max(1, (int)(LevelMod(level) * (PAtkStatMult(atkStat) * (weaponPAtk + UnarmedFistPAtk))));

    /// <summary>
    /// Steeper than PAtkStatMult: ATK 80 gives 2 ^ 1.75 = 3.36 instead of 2, and the floor holds up
    /// to ATK 15 instead of 8.
    /// </summary>
    public static float MAtkStatMult(int atkStat) =>
        MathF.Max(StatMultFloor, MathF.Pow(atkStat / (float)MAtkStatReference, MagicStatExponent));

    public static int MagicAttackStatScaled(int weaponMAtk, int atkStat) =>
        Math.Max(0, (int)(MAtkStatMult(atkStat) * (weaponMAtk + UnarmedFistMAtk)));

    public static float LevelMod(int level) => (level + 89) / 100f;

    /// <summary>
    /// The magic formulas take the square root of mAtk, so a squared factor in it counts once in
    /// the damage: 2.25 at level 61 comes out as 1.5.
    /// </summary>
    public static float MagicAttackLevelMod(int level) => LevelMod(level) * LevelMod(level);

    public static float PhysicalDefenceLevelMod(int level) => LevelMod(level);

    public static float MagicDefenceLevelMod(int level) => LevelMod(level);

    public static int PhysicalDefenceBase(int level) => 80;

    public static int MagicDefenceBase(int level) => 41;

    /// <summary>
    /// With pAtk 100, power 50 and pDef 100, 150 * 77 / 100 = 115.5 is cut to 115.
    /// </summary>
    public static int PhysicalDamage(int pAtk, int power, int pDef, int attackerLevel, float defenceCoef = 1) =>
        AtLeastOne((pAtk + power) * PhysicalK / Divisor(pDef, defenceCoef));

    /// <summary>
    /// The factor mod scales the attack alone; flat is added after it.
    /// </summary>
    public static int PhysicalDamageFM(int pAtk, int flat, float mod, int pDef, float defenceCoef = 1) =>
        AtLeastOne((pAtk * mod + flat) * PhysicalK / Divisor(pDef, defenceCoef));

    /// <summary>
    /// Power multiplies the root, so four times the mAtk only doubles the damage.
    /// </summary>
    public static int MagicDamage(int mAtk, int power, int mDef, int casterLevel, float defenceCoef = 1) =>
        AtLeastOne(power * MagicK * MathF.Sqrt(Math.Max(0, mAtk)) / Divisor(mDef, defenceCoef));

    /// <summary>
    /// Here flat is added to the root, so its share of the damage does not depend on mAtk.
    /// </summary>
    public static int MagicDamageFM(int mAtk, int flat, float mod, int mDef, float defenceCoef = 1) =>
        AtLeastOne((MathF.Sqrt(Math.Max(0, mAtk)) * mod + flat) * MagicK / Divisor(mDef, defenceCoef));

    /// <summary>How well the defender's armour holds against the attacker's kind of weapon.</summary>
    public static float WeaponDefenceCoef(WeaponType attacker, float pierce, float blunt, float bow, float physResist = 1)
    {
        // Blunt is tested first, and a weapon that fits no group leaves 1. Passed on as
        // defenceCoef, a result above 1 strengthens the defence.
        var coef = (attacker & WeaponType.AnyBlunt) != 0 ? blunt
            : attacker == WeaponType.Bow ? bow
            : (attacker & (WeaponType.AnySword | WeaponType.Dual)) != 0 ? pierce
            : 1;
        return coef * physResist;
    }

    /// <summary>A random damage factor around 1; bows spread widest. Draws one number.</summary>
    public static float WeaponVariance(WeaponType weapon, Random rng)
    {
        var spread = WeaponTypes.Base(weapon) switch
        {
            WeaponType.Blunt => 0.15f,
            WeaponType.Dual => 0.2f,
            WeaponType.Bow => 0.3f,
            _ => 0.1f,
        };
        return 1 + spread * ((float)rng.NextDouble() * 2 - 1);
    }

    /// <summary>
    /// Power counts in thousandths of the maximum: 50 against 2000 MP drains 100.
    /// </summary>
    public static int ManaDrain(int targetMaxMp, float power) => AtLeastOne(Math.Max(0, targetMaxMp) * power / 1000);

    /// <summary>
    /// Level 40 gives 1, 45 gives 2 and 75 gives 8.
    /// </summary>
    public static int TrainingLevelFor(int level) => level switch
    {
        < 40 => 0,
        <= 75 => 1 + (level - 40) / 5,
        _ => 9,
    };

    /// <summary>
    /// The minimum of 1 keeps a defence of zero or less from dividing by zero or making damage
    /// negative.
    /// </summary>
    private static float Divisor(int defence, float coef) => MathF.Max(1, defence * coef);

    private static int AtLeastOne(float amount) => Math.Max(1, (int)amount);
}
