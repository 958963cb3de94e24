using Game.Shared;

namespace Game.Server;

/// <summary>Whom a mob is angry with, and how much. It goes for the worst, unless somebody has just taunted it.</summary>
internal sealed class Grudges
{
    private readonly Dictionary<Creature, float> amounts = [];
    private Creature? taunter;
    private long tauntedUntil;

    public bool IsEmpty => amounts.Count == 0;

    public void Add(Creature who, float threat) => amounts[who] = amounts.GetValueOrDefault(who) + MathF.Max(1, threat);

    public void Lock(Creature who, long until) => (taunter, tauntedUntil) = (who, until);

    /// <summary>Second by second, down to a last rest.</summary>
    public void Fade()
    {
        foreach (var (who, threat) in amounts)
            amounts[who] = MathF.Max(GameConstants.ThreatFloor, threat * GameConstants.ThreatDecayPerSecond);
    }

    public bool Holds(Creature who) => amounts.ContainsKey(who);

    public void Forget(Creature who) => amounts.Remove(who);

    public void Clear()
    {
        amounts.Clear();
        taunter = null;
    }

    public Creature? Worst(World world)
    {
        if (taunter != null && tauntedUntil > world.Tick && IsThere(taunter, world))
            return taunter;
        Creature? worst = null;
        var most = 0f;
        foreach (var (who, threat) in amounts)
        {
            if (!IsThere(who, world))
                amounts.Remove(who); // Allowed while going through them.
            else if (threat > most)
                (worst, most) = (who, threat);
        }
        return worst;
    }

    private static bool IsThere(Creature who, World world) => !who.Dead && !who.Effects.Hidden && !who.Effects.Petrified && world.Find(who.Id) == who;
}
