using Game.Shared;

namespace Game.Server;

/// <summary>What a player can learn about a target.</summary>
internal static class TargetSheet
{
    public static void Show(World world, Player player, Guid targetId, bool withDrops)
    {
        if (world.Find(targetId) is not { } target)
            return;
        var stats = target.Stats;
        var mob = target as Mob;
        player.Client?.Push("TargetDetails", new TargetDetails(
            target.Id, target.Name, target.Level, mob != null, target.Hp, stats.MaxHp, target.Mp, stats.MaxMp,
            stats.PAtk, stats.MAtk, stats.PDef, stats.MDef, stats.Accuracy, stats.Evasion, stats.CritChance, BowResist: 0, CritResist: 0,
            Passives: [.. mob?.Type.Mod?.Describe() ?? []],
            Effects: [.. target.Effects.ToBuffs(world.Tick).Select(effect => effect.Name)],
            Drops: withDrops && mob != null ? [.. Rewards.DropsOf(mob).Select(drop => ItemCatalog.Get(drop.ItemId)?.Name ?? drop.ItemId)] : null,
            MoveSpeed: target.Speed,
            AttackRange: stats.Reach,
            Rank: mob?.Zone.Rank.ToString() ?? "",
            Aggressive: mob?.Aggressive ?? false,
            SocialClan: mob?.Type.Clan ?? ""));
    }
}
