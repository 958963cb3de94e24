using Game.Shared;

namespace Game.Server;

internal sealed class Deaths(World world, Rewards rewards, Duels duels)
{
    public void Kill(Creature victim, Creature killer)
    {
        victim.Die();
        if (victim is Player fallen)
        {
            duels.Killed(fallen, killer);
            fallen.StopActing();
            fallen.Cast = null;
            var preserved = Preserve(fallen);
            fallen.RefreshSheet();
            fallen.News |= Subject.Buffs;
            fallen.Say(killer == fallen ? "You have died." : $"{killer.Name} has killed you.");
            TakeExperience(fallen);
            if (preserved is { Skill.AutoResurrect: true })
                Revivals.OfferTo(fallen, fallen.Name, preserved.Skill, preserved.Level, own: true);
        }
        world.Tell(victim, Pushes.Combat, new(killer.Id, killer.Name, victim.Id, victim.Name, Damage: 0, CombatOutcome.Death));
        if (victim is not Mob mob)
            return;
        if (killer is Player hunter)
            hunter.Trail.LastKill = new(mob.X, mob.Y);
        if (mob.Tally.Victor(world, mob, killer) is Player victor)
        {
            rewards.Give(victor, mob);
            duels.Killed(victor);
        }
    }

    // Nobody falls back a level.
    private static void TakeExperience(Player fallen)
    {
        var character = fallen.Character;
        fallen.LostExp = fallen.Level < GameConstants.DeathExpPenaltyMinLevel ? 0 : Math.Min(character.Exp, (long)(GameConstants.DeathExpPenaltyPct * (double)ExpCurve.ExpToNext(fallen.Level)));
        if (fallen.LostExp == 0)
            return;
        character.Exp -= fallen.LostExp;
        fallen.News |= Subject.Progress;
        fallen.Say($"You have lost {fallen.LostExp:N0} experience.", notice: "");
    }

    // One blessing may be lost in place of all others.
    private static Effect? Preserve(Player fallen)
    {
        var preserving = fallen.Effects.Running.FirstOrDefault(effect => effect.Skill.KeepsBuffsOnDeath);
        if (preserving == null)
            fallen.Effects.Clear();
        else
            fallen.Effects.RemoveAll(effect => effect == preserving || (effect.IsDebuff && !effect.Remains));
        return preserving;
    }

    /// <summary>Back to life in the nearest town.</summary>
    public static void Respawn(Player player)
    {
        if (!player.Dead)
            return;
        var (x, y) = WorldDoor.PlazaOf(WorldMap.NearestTown(player.X, player.Y));
        player.Revival = default;
        player.JumpTo(x, y);
        player.Revive(player.Stats.MaxHp);
        player.SetMp(player.Stats.MaxMp);
    }
}
