/*
 * Tracks running casts, with start and end taken from session.Now on arrival. The player's own
 * cast lives in a few properties, those of others in a table by caster. The Apply overloads also
 * tell the entity's view through SetCasting and play the start sound. Time alone ends a cast for
 * IsCasting and TryGetMobCast; Prune has to be called to take ended entries out of the table and
 * to tell their views.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>Casts in progress: the player's own, and those of others.</summary>
internal sealed class CastState(Session session, TargetState target)
{
    private readonly Dictionary<Guid, MobCast> mobCasts = [];
    private readonly List<Guid> done = [];

    /// <summary>Times are on the real-time clock.</summary>
    internal sealed record MobCast(string SkillName, double StartedAt, double EndsAt);

    public string? Skill { get; set; }
    public string SkillId { get; private set; } = "";
    public double StartedAt { get; private set; }
    public double EndsAt { get; private set; }
    public bool IsCasting => !string.IsNullOrEmpty(Skill) && session.Now < EndsAt;

    /// <summary>True while the cast runs; an ended one is handed out until it is forgotten.</summary>
    public bool TryGetMobCast(Guid casterId, out MobCast? cast) =>
        mobCasts.TryGetValue(casterId, out cast) && session.Now < cast.EndsAt;

    public void Apply(CastInfo? cast)
    {
        // Null or a duration of zero or less ends the own cast. For others null is ignored, and
        // only such a duration ends one.
        var begins = cast is { Seconds: > 0 };
        var entities = session.Scene.Entities;
        var self = entities?.Find(session.SelfId);
        self?.SetCasting(begins);
        if (!begins)
        {
            Skill = null;
            return;
        }
        Skill = cast!.SkillName;
        SkillId = cast.SkillId ?? "";
        StartedAt = session.Now;
        EndsAt = StartedAt + cast.Seconds;
        session.Scene.Sound?.CastStart(session.SelfId);
        session.Scene.CancelMoveOrder();
        if (target.TargetId is { } at)
            self?.LookAt(entities!.Find(at));
    }

    public void Apply(MobCastInfo? cast)
    {
        if (cast == null)
            return;
        var view = session.Scene.Entities?.Find(cast.CasterId);
        if (cast.Seconds <= 0)
        {
            mobCasts.Remove(cast.CasterId);
            view?.SetCasting(false);
            return;
        }
        mobCasts[cast.CasterId] = new(cast.SkillName, session.Now, session.Now + cast.Seconds);
        view?.SetCasting(true);
        session.Scene.Sound?.CastStart(cast.CasterId);
    }

    /// <summary>Forgets the casts that are over, or whose caster is gone.</summary>
    public void Prune()
    {
        if (mobCasts.Count == 0)
            return;
        var entities = session.Scene.Entities;
        // One list serves all calls, so it must be emptied first. Casts are removed after the walk
        // over the table, not during it.
        done.Clear();
        foreach (var (caster, cast) in mobCasts)
        {
            // Without an entity table every caster counts as gone.
            if (session.Now >= cast.EndsAt || entities == null || !entities.States.ContainsKey(caster))
                done.Add(caster);
        }
        foreach (var caster in done)
        {
            mobCasts.Remove(caster);
            entities?.Find(caster)?.SetCasting(false);
        }
    }

    public void Reset()
    {
        mobCasts.Clear();
        // Enough to make IsCasting false, whatever EndsAt still says.
        Skill = null;
    }
}
