using Game.Shared;

namespace Game.Server;

/// <summary>Picks the next enemy for characters that hunt by themselves.</summary>
internal sealed class Hunting(World world)
{
    public static AutoHuntConfigDto ConfigOf(Character character) => character.Hunt ?? new(
        Enabled: false, HpPotionPct: 0, MpPotionPct: 0, AutoBuffPotions: false, Skills: [], BuffPotionIds: []);

    public void SetConfig(Player player, AutoHuntConfigDto config)
    {
        player.Character.Hunt = config;
        player.Client?.Push("AutoHunt", new AutoHuntStatus(config.Enabled, MpPerSec: 0, Skills: [], player.X, player.Y));
    }

    public void Toggle(Player player, bool enabled) => SetConfig(player, ConfigOf(player.Character) with { Enabled = enabled });

    /// <summary>The player signs out and the character hunts on.</summary>
    public void GoOffline(Player player, Client client)
    {
        player.Lose(waitsUntil: 0);
        player.HuntsOffline = true;
        client.Push("ForceDisconnect", $"{player.Name} keeps hunting while you are away.");
    }

    public void Step()
    {
        foreach (var player in world.Players)
        {
            var config = ConfigOf(player.Character);
            if ((!config.Enabled && !player.HuntsOffline) || player.Dead || player.Enemy != null || player.Cast != null || player.Destination != null)
                continue;
            if (Nearest(player, config) is not { } prey)
                continue;
            player.Enemy = prey;
            player.TargetId = prey.Id;
            player.Client?.Push("AutoTarget", new AutoTargetUpdate(prey.Id));
        }
    }

    private Mob? Nearest(Player player, AutoHuntConfigDto config)
    {
        Mob? nearest = null;
        var best = (float)config.FarmRange;
        foreach (var creature in world.Creatures)
        {
            if (creature is not Mob { Dead: false, GoingHome: false } mob || !Wants(config, mob.Zone.Rank))
                continue;
            var distance = mob.DistanceTo(player);
            if (distance < best)
                (nearest, best) = (mob, distance);
        }
        return nearest;
    }

    private static bool Wants(AutoHuntConfigDto config, MobRank rank) => rank switch
    {
        MobRank.Elite => config.AttackElite,
        MobRank.Boss => config.AttackBoss,
        _ => config.AttackNormal,
    };
}
