using Game.Shared;

namespace Game.Server;

/// <summary>What an automatic hunt remembers until it begins anew or its hunter travels far away.</summary>
internal sealed class HuntTrail
{
    /// <summary>The middle of a hunt that keeps its place; null before it has begun.</summary>
    public Vec2? Centre { get; set; }

    /// <summary>The skill of the chain that comes next, when they take turns.</summary>
    public int Turn { get; set; }

    /// <summary>The town in which it goes on, such as against the pup on the plaza.</summary>
    public SafeZone? Town { get; set; }

    public Vec2? LastKill { get; set; }

    public int TicksWithoutPrey { get; set; }

    /// <summary>Where it is walking for want of prey.</summary>
    public Vec2? WayBack { get; set; }

    public void StayHere()
    {
        WayBack = null;
        TicksWithoutPrey = 0;
    }
}
