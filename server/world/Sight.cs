using Game.Shared;

namespace Game.Server;

/// <summary>What one player's client has been told of, and what it must hear next.</summary>
internal sealed class Sight(Player player)
{
    private readonly HashSet<Guid> seen = [];
    private readonly List<EntityDto> spawns = [];
    private readonly List<EntityLean> updates = [];
    private readonly List<Guid> despawns = [];
    private float range = GameConstants.SendRange;
    private bool anew = true;

    public bool Sees(Creature creature) => seen.Contains(creature.Id);

    public void SetRange(float distance)
    {
        if (float.IsFinite(distance))
            range = Math.Clamp(distance, GameConstants.MinEntityDistance, GameConstants.MaxEntityDistance) + GameConstants.FadeMargin;
    }

    /// <summary>Everything in view is sent again at the next tick. Until then nothing is seen.</summary>
    public void StartAnew()
    {
        anew = true;
        seen.Clear();
    }

    public void Tell(World world, Client client)
    {
        spawns.Clear();
        updates.Clear();
        despawns.Clear();
        foreach (var creature in world.Creatures)
        {
            if (creature != player && (creature.Effects.Hidden || creature.DistanceTo(player) > range))
            {
                if (seen.Remove(creature.Id))
                    despawns.Add(creature.Id);
            }
            else if (seen.Add(creature.Id) || creature.Renewed)
            {
                spawns.Add(creature.ToEntity());
            }
            else if (creature.Changed)
            {
                updates.Add(creature.ToLean());
            }
        }
        foreach (var id in seen)
        {
            if (world.Find(id) == null)
                despawns.Add(id);
        }
        seen.ExceptWith(despawns);

        if (anew)
            client.Push(Pushes.Snapshot, new([.. spawns]));
        else
            client.Push(Pushes.SnapshotDelta, new([.. spawns], [.. updates], [.. despawns], world.Tick));
        anew = false;
    }
}
