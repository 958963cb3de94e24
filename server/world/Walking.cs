using Game.Shared;

namespace Game.Server;

/// <summary>Moves everybody one tick towards where they are going.</summary>
internal sealed class Walking(World world)
{
    private const float FollowDistance = 100;

    public void Order(Player player, float x, float y)
    {
        if (!float.IsFinite(x) || !float.IsFinite(y) || player.IsHeld || player.MoveState == MoveState.Sitting)
            return;
        player.StopActing();
        var (nearX, nearY) = WorldDomain.At(player.X, player.Y).Clamp(x, y);
        player.Destination = new(nearX, nearY);
    }

    public void SetState(Player player, MoveState state)
    {
        if (player.Dead || !Enum.IsDefined(state))
            return;
        // Whoever rests by a skill ends it by standing up.
        if (state != MoveState.Sitting && player.Effects.RemoveAll(effect => effect.Skill.SeatsCaster))
            player.News |= Subject.Buffs;
        player.MoveState = state;
        if (state == MoveState.Sitting)
            player.StopActing();
    }

    /// <summary>Comes within reach of the other and stops there; true when it is.</summary>
    public static bool Approach(Creature creature, Creature other, float reach)
    {
        var distance = creature.DistanceTo(other);
        if (distance <= reach)
        {
            creature.Destination = null;
            return true;
        }
        // A little further in, or a target that backs away is never reached.
        var part = 1 - reach * 0.9f / distance;
        creature.Destination = new(creature.X + (other.X - creature.X) * part, creature.Y + (other.Y - creature.Y) * part);
        return false;
    }

    public void Follow(Player player, Guid? leaderId)
    {
        player.StopActing();
        if (world.Find(leaderId) is not { } leader || leader == player)
            return;
        if (player.Helplessness is { } reason)
            player.Say(reason);
        else if (player.MoveState == MoveState.Sitting)
            player.Say("Stand up first.");
        else
            player.Leader = leader;
    }

    public void Step()
    {
        foreach (var player in world.Players)
        {
            // Whoever is casting follows as soon as that is over.
            if (player.Leader is not { } leader || player.IsBusy)
                continue;
            if (leader.Dead || world.Find(leader.Id) == null)
                player.Leader = null;
            else
                Approach(player, leader, FollowDistance);
        }
        foreach (var creature in world.Creatures)
        {
            if (creature.Destination is not { } to || creature.Carried)
                continue;
            var stride = creature.Speed * GameConstants.TickSeconds;
            var distance = creature.DistanceTo(to.X, to.Y);
            if (distance <= stride)
            {
                creature.Destination = null;
                creature.StepTo(to.X, to.Y);
            }
            else if (stride > 0)
            {
                var part = stride / distance;
                creature.StepTo(creature.X + (to.X - creature.X) * part, creature.Y + (to.Y - creature.Y) * part);
            }
        }
    }
}
