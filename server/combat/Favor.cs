using Game.Shared;

namespace Game.Server;

/// <summary>The wayfarer's favor, which fills with time and is spent by killing, and the blessing that playing earns.</summary>
internal sealed class Favor(World world, Mentors mentors)
{
    private static readonly long Minute = World.Ticks(60);

    public void Step()
    {
        if (world.Tick % GameConstants.SecondIntervalTicks == 0)
            world.EachPlayer(Count);
    }

    /// <summary>By how much experience and skill points are multiplied.</summary>
    public float ExpSpRate(Player player) => 1 + WayfarerFavor.Bonus(player.Character.Favor.Points)
        + (player.Character.Favor.BlessingSecondsLeft > 0 ? WayfarerBlessing.Bonus : 0) + mentors.ExpSpBonus(player);

    public float GoldRate(Player player) => 1 + mentors.GoldBonus(player);

    /// <param name="exp">What the kill is worth to the player before any bonus.</param>
    public void Killed(Player player, Mob mob, double exp)
    {
        var gauge = player.Character.Favor;
        var stage = WayfarerFavor.Stage(gauge.Points);
        if (mob.Zone.Rank == MobRank.Boss)
            gauge.Points = Math.Min(WayfarerFavor.MaxPoints, gauge.Points + WayfarerFavor.BossGrant(exp, player.Level));
        else if (!player.Effects.RunsKey(SkillCatalog.FavorKeepRuneBuff))
            gauge.Points = Math.Max(0, gauge.Points - WayfarerFavor.DrainPerKill(exp, player.Level));
        Fill(player, (WayfarerBlessing.PerKill * Charisma.FillMultiplier(player.Character.Likes.Current))
            + (WayfarerBlessing.PerFavorStageLost * Math.Max(0, stage - WayfarerFavor.Stage(gauge.Points))));
        player.News |= Subject.Favor;
    }

    /// <returns>Whether it was time for another one.</returns>
    public static bool Drink(Player player)
    {
        var gauge = player.Character.Favor;
        var wait = gauge.PotionAt.AddSeconds(WayfarerFavor.PotionCooldownSeconds) - DateTime.UtcNow;
        if (wait > TimeSpan.Zero)
        {
            player.Say($"You can drink another one in {wait.TotalMinutes:0} minutes.");
            return false;
        }
        gauge.PotionAt = DateTime.UtcNow;
        gauge.Points = Math.Min(WayfarerFavor.MaxPoints, gauge.Points + WayfarerFavor.PotionPoints);
        player.News |= Subject.Favor;
        return true;
    }

    public FavorUpdate Describe(Player player)
    {
        var gauge = player.Character.Favor;
        var (own, likes) = (player.Bonuses.Rewards, player.Character.Likes);
        var rate = ExpSpRate(player);
        return new((int)gauge.Points, WayfarerFavor.Stage(gauge.Points),
            own.StopsExpSp ? 0 : rate * (1 + own.Exp), own.StopsExpSp ? 0 : rate * (1 + own.Sp),
            own.StopsGoldDrop ? 0 : GoldRate(player) * (1 + own.Gold), own.StopsGoldDrop ? 0 : 1 + own.Drop,
            (int)gauge.Blessing, FillRate(player) * Charisma.FillMultiplier(likes.Current), BlessingActive: gauge.BlessingSecondsLeft > 0,
            likes.Lifetime, likes.Current, gauge.BlessingSecondsLeft);
    }

    private void Count(Player player)
    {
        Reward(player);
        var gauge = player.Character.Favor;
        if (gauge.BlessingSecondsLeft > 0 && --gauge.BlessingSecondsLeft == 0)
            player.News |= Subject.Favor;
        if (player.OpponentAt(world.Tick) != null)
            Fill(player, WayfarerBlessing.PerCombatMinute / 60);
        if (world.Tick % Minute != 0 && gauge.CountedAt.AddMinutes(1) > DateTime.UtcNow)
            return;
        gauge.Points = WayfarerFavor.Credit(gauge.Points, (DateTime.UtcNow - gauge.CountedAt).TotalMinutes, RateConfig.FavorPerMinute);
        gauge.CountedAt = DateTime.UtcNow;
        player.News |= Subject.Favor;
    }

    // Another class is no growth.
    private void Reward(Player player)
    {
        var (slot, level) = player.GrownTo;
        if (player.GrownTo == (player.Character.ClassSlot, player.Level))
            return;
        player.GrownTo = (player.Character.ClassSlot, player.Level);
        if (slot != player.Character.ClassSlot || player.Level < level)
            return;
        Fill(player, WayfarerBlessing.PerLevelUp * (player.Level - level));
        mentors.Grown(player, level);
    }

    private static float FillRate(Player player) => player.Effects.RunsKey(SkillCatalog.BlessingBoostRuneBuff) ? WayfarerBlessing.BoosterRuneFillRate : 1;

    // A full gauge begins the blessing and starts anew.
    private static void Fill(Player player, double percent)
    {
        var gauge = player.Character.Favor;
        if (gauge.BlessingSecondsLeft > 0)
            return;
        var before = (int)gauge.Blessing;
        gauge.Blessing += percent * FillRate(player);
        if (gauge.Blessing >= WayfarerBlessing.MaxPercent)
        {
            gauge.Blessing = 0;
            gauge.BlessingSecondsLeft = WayfarerBlessing.DurationSeconds;
            player.Say("The wayfarer's blessing is with you.");
        }
        if ((int)gauge.Blessing != before)
            player.News |= Subject.Favor;
    }
}
