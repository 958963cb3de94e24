using Game.Shared;

namespace Game.Server;

internal sealed class Deaths(World world, Rewards rewards)
{
    public void Kill(Creature victim, Creature killer)
    {
        victim.Die();
        if (victim is Player fallen)
        {
            fallen.StopActing();
            fallen.Cast = null;
            fallen.Effects.Clear();
            fallen.RefreshSheet();
            fallen.News |= Subject.Buffs;
            fallen.Say($"{killer.Name} has killed you.");
        }
        world.Tell(victim, Pushes.Combat, new(killer.Id, killer.Name, victim.Id, victim.Name, Damage: 0, CombatOutcome.Death));
        if (victim is Mob mob && killer is Player player)
            rewards.Give(player, mob);
    }

    /// <summary>Back to life in the nearest town.</summary>
    public static void Respawn(Player player)
    {
        if (!player.Dead)
            return;
        var (x, y) = WorldDoor.PlazaOf(WorldMap.NearestTown(player.X, player.Y));
        player.JumpTo(x, y);
        player.Revive(player.Stats.MaxHp);
        player.SetMp(player.Stats.MaxMp);
    }
}
