/*
 * Derives a mob's HP, MP, defences and regeneration from its level, CON and state, and the rewards
 * for killing it. Base stats depend on the role, and the MobCc methods read single values from
 * them. Regeneration uses the shared settings that can change while the game runs; experience and
 * SP come from ExpCurve.
 */
namespace Game.Shared;

// The stats of plain mobs and what killing them is worth.
public static partial class StatCalculator
{
    public const int MobAgiReference = 30;

    public static int MobMaxHp(int con, int level) => 10 * level + 4 * con + 50;

    public static int MobMaxMp(int level) => 6 * level + 40;

    public static float EnrageRegenMult(int enrageStage) => enrageStage switch
    {
        1 => 2,
        >= 2 => 10,
        _ => 1,
    };

    /// <summary>In combat only mobs with a great deal of HP regenerate at all.</summary>
    public static float MobHpRegenPerSecond(int maxHp, bool engaged, int enrageStage = 0)
    {
        if (!engaged)
            return MobRegenPctIdle * maxHp;
        // Read once, so that the check and the division see the same value even if the setting
        // changes in between. At enrage stage 2, 60000 HP with a divisor of 30000 give 2 * 10 = 20
        // per second.
        var divisor = MobRegenDivisor;
        return divisor < 1 || maxHp < divisor ? 0 : maxHp / (float)divisor * EnrageRegenMult(enrageStage);
    }

    public static float MobMpRegenPerSecond(int maxMp, bool engaged) =>
        maxMp * (engaged ? MobMpRegenPctCombat : MobRegenPctIdle);

    /// <summary>
    /// Each division drops its own fraction: CON 45 at level 11 gives 15 + 5 = 20.
    /// </summary>
    public static int MobDefence(int con, int level) => con / 3 + level / 2;

    public static int MobMagicDefence(int level) => Math.Max(5, (int)(level * 1.2f));

    /// <summary>
    /// The level does not enter the result, which is why the MobCc methods can pass 1 for a mob of
    /// any level.
    /// </summary>
    public static BaseStats MobStats(int level, MobRole role = MobRole.Melee) => role switch
    {
        MobRole.Archer => new(Con: 43, Atk: 40, Wit: 5, MobAgiReference, Spt: 40),
        MobRole.Mage => new(Con: 40, Atk: 45, Wit: 5, MobAgiReference, Spt: 58),
        _ => new(Con: 45, Atk: 40, Wit: 5, MobAgiReference, Spt: 38),
    };

    public static int MobCcCon(MobRole role) => MobStats(level: 1, role).Con;

    public static int MobCcAtk(MobRole role) => MobStats(level: 1, role).Atk;

    public static int MobCcSpt(MobRole role) => MobStats(level: 1, role).Spt;

    /// <summary>Slow weapons of mobs hit harder, measured against dual blades.</summary>
    public static float MobWeaponPowerFactor(WeaponType w) =>
        w == WeaponType.Bow ? 1 : WeaponAttackBaseSpeed(WeaponType.Dual) / (float)WeaponAttackBaseSpeed(w);

    public static long ExpToNext(int level) => ExpCurve.ExpToNext(level);

    public static long MobExpReward(int mobLevel) => ExpCurve.MobExpReward(mobLevel);

    public static long MobSpReward(int mobLevel) => ExpCurve.MobSpReward(mobLevel);

    public static int MobGoldReward(int mobLevel) => 8 * mobLevel + 25;
}
