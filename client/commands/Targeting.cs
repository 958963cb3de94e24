/*
 * Chooses the player's target from the entities of the scene and sends the orders that act on one.
 * The choice lives in mirror.Target, which the name lookups here read back. TargetClosest and
 * TargetByName only set it, Attack sets it and sends an order, and Follow and Assist send an order
 * without changing it. Recent attackers, also kept there, decide which guards count as enemies and
 * who comes first in the ring.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>Finds somebody to target, and acts on a target: attack, follow, assist.</summary>
internal sealed class Targeting(CommandFrame frame, Session session, PlayerMirror mirror, Movement movement)
{
    private const float SearchRadiusLimit = 2500;

    /// <summary>How many of the nearest enemies are stepped through.</summary>
    private const int TargetRingSize = 5;

    private TargetState Target => mirror.Target;
    /// <summary>
    /// Null while the scene has no entities, in which case the searches end quietly and the lookups
    /// find no name.
    /// </summary>
    private IReadOnlyDictionary<Guid, EntityDto>? States => session.Scene.Entities?.States;

    /// <summary>The nearest enemy, those who hit the player lately first; again for the next one.</summary>
    public void TargetClosest()
    {
        if (States is not { } states || session.Self is not { } self)
            return;
        // Must come before the ring is built, since a remembered attacker is sorted to the front
        // and makes a guard an enemy.
        ForgetOldAttackers();
        // The reach of the scene's entities can only shrink the search: a reach of 1800 gives
        // 1800, while 4000 or none gives 2500.
        var radius = Math.Min(session.Scene.DayNight?.EntityReach ?? SearchRadiusLimit, SearchRadiusLimit);
        var ring = states.Values
            .Where(entity => entity is { Kind: EntityKind.Mob, Dead: false } && IsEnemy(entity) && DistanceSquared(self, entity) <= radius * radius)
            .OrderBy(entity => Target.RecentAttackers.ContainsKey(entity.Id) ? 0 : 1)
            .ThenBy(entity => DistanceSquared(self, entity))
            .Take(TargetRingSize)
            .Select(entity => entity.Id)
            .ToList();
        if (ring.Count == 0)
            session.Log.Warn("No enemy in range.");
        else
            Target.TargetId = ring[(ring.IndexOf(Target.TargetId ?? Guid.Empty) + 1) % ring.Count];
    }

    /// <summary>A whole name or title beats the beginning of one; then the nearest counts.</summary>
    public void TargetByName(string? name)
    {
        if (!frame.InWorld || States is not { } states)
            return;
        var wanted = (name ?? "").Trim();
        if (wanted.Length == 0)
        {
            session.Log.Warn("Usage: /target <name>");
            return;
        }
        if (session.Self is not { } self)
            return;
        // The player's own character is left out. A whole match scores 2 and a beginning 1, so
        // "Wolf" far away is preferred to "Wolfhound" close by when "wolf" is wanted; distance
        // decides only between equal scores.
        var found = states.Values
            .Where(entity => entity.Id != session.SelfId && Match(entity, wanted) > 0)
            .OrderByDescending(entity => Match(entity, wanted))
            .ThenBy(entity => DistanceSquared(self, entity))
            .FirstOrDefault();
        if (found == null)
        {
            session.Log.Warn($"No one called \"{wanted}\" in sight.");
            return;
        }
        Target.TargetId = found.Id;
        session.Log.Info($"Targeting {FullName(found)}.");
    }

    public void Attack(Guid targetId)
    {
        if (!frame.InWorld)
            return;
        // Set before sending, so the mirror already shows the new target while the order is on its
        // way. Own movement is then stopped ahead of the attack.
        Target.TargetId = targetId;
        movement.Stop();
        frame.Send("Attack: ", net => net.AttackAsync(targetId));
    }

    /// <summary>
    /// The id may be null and is then passed on as it is. The current target stays unchanged.
    /// </summary>
    public void Follow(Guid? targetId)
    {
        if (!frame.InWorld)
            return;
        movement.Stop();
        frame.Send("Follow: ", net => net.FollowAsync(targetId));
    }

    public void Assist(Guid targetId)
    {
        // Runs even when the player is not in the world, unlike the send after it.
        movement.CancelWalkToTalk();
        frame.SendInWorld("Assist: ", net => net.AssistAsync(targetId));
    }

    /// <summary>The usual action on somebody: party members are followed, others attacked.</summary>
    public void AttackOrFollow(Guid targetId)
    {
        if (mirror.Social.FindMember(targetId) != null)
            Follow(targetId);
        else
            Attack(targetId);
    }

    public string? SelfName() => session.Self?.Name;

    /// <summary>The name of the target, whatever it is, unless it is the player's own character.</summary>
    public string? TargetName() => TargetEntity?.Name;

    public string? TargetPlayerName() => TargetEntity is { Kind: EntityKind.Player } player ? player.Name : null;

    /// <summary>
    /// Null for no target, for the player's own character and for an id that is no longer among the
    /// entities.
    /// </summary>
    private EntityDto? TargetEntity =>
        Target.TargetId is { } id && id != session.SelfId ? States?.GetValueOrDefault(id) : null;

    /// <summary>Guards are nobody's enemies until they strike.</summary>
    private bool IsEnemy(EntityDto mob) => !MobCatalog.IsGuard(mob.Name) || Target.RecentAttackers.ContainsKey(mob.Id);

    private void ForgetOldAttackers()
    {
        foreach (var (attacker, hitAt) in Target.RecentAttackers)
        {
            // An attacker whose hit is exactly RetaliationMemory old is still remembered; only an
            // older one is dropped.
            if (session.Now - hitAt > TargetState.RetaliationMemory)
                Target.RecentAttackers.Remove(attacker);
        }
    }

    // 2 for the whole name, 1 for its beginning, 0 for none.
    private static int Match(EntityDto entity, string wanted)
    {
        // The title and name together count as whole too, so a "Captain" named "Rolf" is found by
        // either word or by "captain rolf".
        if (Same(entity.Name, wanted) || Same(entity.Title, wanted) || Same(FullName(entity), wanted))
            return 2;
        return Begins(entity.Name, wanted) || Begins(entity.Title, wanted) ? 1 : 0;
    }

    private static string FullName(EntityDto entity) => $"{entity.Title} {entity.Name}".Trim();

    /// <summary>
    /// Called on the wanted text because a name or title may be null, which Equals answers with
    /// false.
    /// </summary>
    private static bool Same(string? text, string wanted) => wanted.Equals(text, StringComparison.OrdinalIgnoreCase);

    private static bool Begins(string? text, string wanted) => text?.StartsWith(wanted, StringComparison.OrdinalIgnoreCase) ?? false;

    /// <summary>
    /// Squared to spare the root, so it must be compared with a squared radius, as TargetClosest
    /// does. Height plays no part.
    /// </summary>
    private static float DistanceSquared(EntityDto a, EntityDto b) => (a.X - b.X) * (a.X - b.X) + (a.Y - b.Y) * (a.Y - b.Y);
}
