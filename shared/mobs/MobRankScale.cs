namespace Game.Shared;

/// <summary>What the rank of a mob makes of its stats.</summary>
public static class MobRankScale
{
    public const float BossHpA = 43000;
    public const float BossHpK = 1.49f;
    public const float BossHpMult = 10;
    public const float BossSoloMult = 2;
    public const float WorldStatMult = 2.5f;
    public const float WorldHpMult = 10;
    public const float BossRuneAtk = 2;

    /// <summary>Nobody is worth more than this many ordinary creatures of its level.</summary>
    public const float MaxReward = 2000;

    /// <summary>Against players from this level on, ordinary mobs hit harder, up to the full extra at the last level.</summary>
    public const int EndgameFrom = 76;
    public const int EndgameTo = 90;
    public const float EndgameExtra = 0.4f;

    public static float Hp(MobRank rank, int level, bool solo, bool world)
    {
        if (rank != MobRank.Boss)
            return rank == MobRank.Elite ? 4 : 1;
        var scale = Math.Max(20, BossHpA / MathF.Pow(Math.Max(1f, level), BossHpK)) * BossHpMult;
        if (solo || world)
            scale *= BossSoloMult;
        return world ? scale * (WorldHpMult * WorldStatMult) : scale;
    }

    /// <summary>A longer fight pays more: experience, skill points and gold grow with the health that the rank adds.</summary>
    /// <param name="hpMult">What the boss's own profile adds to its health.</param>
    public static float Reward(MobRank rank, int level, bool solo, bool world, float hpMult) =>
        Math.Min(MaxReward, Hp(rank, level, solo, world) * hpMult);

    public static float Atk(MobRank rank, bool solo, bool world) => rank switch
    {
        MobRank.Boss => (solo || world ? 16 : 8) * (world ? WorldStatMult : 1),
        MobRank.Elite => 3,
        _ => 1,
    };

    public static float Def(MobRank rank, bool world) => rank switch
    {
        MobRank.Boss => world ? 5 : 2,
        MobRank.Elite => 1.33f,
        _ => 1,
    };

    public static float DamageOut(MobRank rank, int targetLevel)
    {
        if (rank == MobRank.Boss)
            return 1;
        var ramp = Math.Clamp((float)(targetLevel - EndgameFrom) / (EndgameTo - EndgameFrom), 0, 1);
        return StatCalculator.LevelMod(targetLevel) * (ramp * EndgameExtra + 1);
    }

    public static int AccFlat(MobRank rank) => rank == MobRank.Boss ? 20 : 0;
}
