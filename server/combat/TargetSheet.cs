using Game.Shared;

namespace Game.Server;

/// <summary>What a player can learn about a target.</summary>
internal static class TargetSheet
{
    public static void Show(World world, Player player, Guid targetId, bool withDrops)
    {
        if (world.Find(targetId) is not { } target)
            return;
        var (stats, mob, sheet) = (target.Stats, target as Mob, (target as Player)?.Sheet);
        var more = target.Bonuses.Stats;
        player.Client?.Push(Pushes.TargetDetails, new(
            target.Id, target.Name, target.Level, mob != null, target.Hp, stats.MaxHp, target.Mp, stats.MaxMp,
            stats.PAtk, stats.MAtk, stats.PDef, stats.MDef, stats.Accuracy, stats.Evasion, stats.CritChance, more.BowResist, more.CritRateResist,
            Passives: [.. mob?.Type.Mod?.Describe() ?? []],
            Effects: [.. target.Effects.ToBuffs(world.Tick).Select(effect => effect.Name)],
            Drops: withDrops && mob != null ? [.. Rewards.DropsOf(mob, player).Select(row => Describe(row.Drop, row.Chance))] : null,
            stats.Con, stats.Atk, sheet?.Wit ?? StatCalculator.MobStats(target.Level).Wit, stats.Agi, stats.Spt,
            MoveSpeed: target.Speed,
            AttackSpeedMult: sheet?.AttackSpeedMult ?? (float)stats.SwingTicks / GameConstants.PlayerAttackIntervalTicks,
            CastSpeedMult: sheet?.CastSpeedMult ?? 1,
            AttackRange: stats.Reach,
            stats.MagicCritChance,
            CritDamage: StatCalculator.PhysicalCritMult(target.Bonuses.CritBonus) - 1,
            more.MeleeVamp,
            more.SpellVamp,
            CooldownReduction: 1 - target.Bonuses.PhysicalCooldown,
            HpRegen: sheet?.HpRegen ?? 0,
            MpRegen: sheet?.MpRegen ?? 0,
            InterruptResist: (int)MathF.Round(more.InterruptResist * 100),
            more.CritDmgResist,
            more.MagicResist,
            Rank: mob?.Zone.Rank.ToString() ?? "",
            Aggressive: mob?.Aggressive ?? false,
            SocialClan: mob?.Kin ?? ""));
    }

    private static string Describe(DropEntry drop, float chance)
    {
        var several = DropSearch.SeveralAtOnce(drop.MinQty, drop.MaxQty, chance);
        return $"{ItemCatalog.NameOf(drop.ItemId)}   {MobCatalog.DropOddsText(chance, drop.MinQty, drop.MaxQty)}{(several.Length > 0 ? $"   ({several})" : "")}";
    }
}
