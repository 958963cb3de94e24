using Game.Shared;

namespace Game.Server;

/// <summary>Fights between players: who is open to attack, and what follows from a kill.</summary>
internal sealed class Duels(World world, Tuning tuning)
{
    private static readonly long FlagTicks = World.Ticks(60);

    public void Toggle(Player player, bool on)
    {
        player.Character.Pvp = on;
        if (!on && player.Enemy is Player other && !Sides.AreFoes(player, other))
            player.Enemy = null;
        Changed(player);
    }

    public void ToggleCounterAttack(Player player, bool on)
    {
        player.Character.CounterAttack = on;
        Changed(player);
    }

    public void Struck(Blow blow)
    {
        if (blow.Attacker is not Player attacker || blow.Victim is not Player victim || attacker == victim)
            return;
        Flag(attacker);
        if (victim.Character.CounterAttack && victim is { Enemy: null, IsBusy: false } && Sides.AreFoes(victim, attacker))
            victim.Enemy = attacker;
    }

    /// <summary>Killing somebody who was not fighting is murder; each one in a row weighs more, and so does a weak victim.</summary>
    public void Killed(Player victim, Creature killer)
    {
        var rules = tuning.Values;
        Atone(victim, rules.KarmaLossPerDeath);
        victim.MurdersInARow = 0;
        if (killer is not Player player || player == victim)
            return;
        if (victim.Flag != PvpFlag.Innocent)
        {
            player.Character.PvpCount++;
        }
        else
        {
            player.Character.PkCount++;
            var growth = Math.Pow(rules.KarmaConsecGrowth, player.MurdersInARow++) * Math.Pow(rules.KarmaLevelGrowth, Math.Max(0, player.Level - victim.Level));
            player.Character.Karma = (int)Math.Min(int.MaxValue, player.Character.Karma + (rules.KarmaBase * growth));
        }
        Flag(player);
        Changed(player);
    }

    public void Killed(Player player) => Atone(player, tuning.Values.KarmaLossPerMob);

    public void AddKarma(Player player, int delta)
    {
        player.Character.Karma = (int)Math.Clamp((long)player.Character.Karma + delta, 0, int.MaxValue);
        Changed(player);
    }

    public void Step()
    {
        foreach (var player in world.Players)
        {
            if (player.FlaggedUntil == 0 || player.FlaggedUntil > world.Tick)
                continue;
            player.FlaggedUntil = 0;
            player.Changed = true;
        }
    }

    public static PvpState Describe(Character character) =>
        new(character.Pvp, character.CounterAttack, character.Karma, character.PkCount, character.PvpCount);

    private void Flag(Player player)
    {
        if (player.FlaggedUntil == 0)
            player.Changed = true;
        player.FlaggedUntil = world.Tick + FlagTicks;
    }

    private static void Atone(Player player, int karma)
    {
        if (player.Character.Karma == 0 || karma <= 0)
            return;
        player.Character.Karma = Math.Max(0, player.Character.Karma - karma);
        Changed(player);
    }

    private static void Changed(Player player)
    {
        player.Unsaved = true;
        player.News |= Subject.Pvp;
        player.Changed = true;
    }
}
