using Game.Shared;

namespace Game.Server;

/// <summary>How much of a mob's health each of its enemies has taken since it was last whole.</summary>
internal sealed class DamageTally
{
    private readonly Dictionary<Guid, long> taken = []; // Who leaves the world and comes back is the same one.

    /// <summary>To be told before the mob loses the health.</summary>
    public void Add(Mob mob, Creature attacker, int damage)
    {
        if (mob.Hp == mob.Stats.MaxHp)
            taken.Clear();
        if (attacker != mob)
            taken[attacker.Id] = taken.GetValueOrDefault(attacker.Id) + Math.Min(damage, mob.Hp);
    }

    /// <summary>
    /// Whose kill it is: that of the party, or of the one without a party, who has taken most. Whoever has gone away counts no
    /// longer. For a party stands the member who struck the last blow, else the one who has done most of the living.
    /// </summary>
    public Creature? Victor(World world, Mob mob, Creature killer)
    {
        var best = taken.Select(entry => (Who: world.Find(entry.Key), Damage: entry.Value))
            .Where(entry => entry.Who?.DistanceTo(mob) <= GameConstants.SendRange)
            .GroupBy(entry => (object?)(entry.Who as Player)?.Fellows ?? entry.Who)
            .MaxBy(side => side.Sum(entry => entry.Damage));
        return best == null || best.Any(entry => entry.Who == killer)
            ? killer
            : best.OrderByDescending(entry => !entry.Who!.Dead).ThenByDescending(entry => entry.Damage).First().Who;
    }
}
