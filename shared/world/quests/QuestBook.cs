/*
 * Stores the quests by id and in order of registration, and derives from them the mobs that
 * players are sent to hunt. Look-ups pass through EnsureBuilt, which runs the fill callback once
 * under a lock; the callback adds quests through Register, which rejects inconsistent ones. Once
 * built is set, readers skip the lock, so nothing may be registered after that point.
 */
using System.Runtime.ExceptionServices;

namespace Game.Shared;

/// <summary>
/// Holds quests and builds itself on the first look-up. The thread that builds may look up what it has so far,
/// others wait. A build that failed is not tried again: every later look-up throws the same error.
/// </summary>
internal sealed class QuestBook(Action<QuestBook> fill)
{
    private readonly Lock building = new();
    private readonly Dictionary<string, QuestDef> quests = new(StringComparer.Ordinal);
    private readonly Dictionary<string, string> gatherItemOwner = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<QuestDef> inOrder = [];
    private QuestCatalog.KillTarget[]? killTargets;
    private ExceptionDispatchInfo? failure;
    private bool started;
    /// <summary>
    /// Volatile, because it is read outside the lock: a thread that sees true also sees the filled
    /// collections written before it.
    /// </summary>
    private volatile bool built;

    public IReadOnlyList<QuestDef> All
    {
        get
        {
            EnsureBuilt();
            return inOrder;
        }
    }

    public IReadOnlyList<QuestCatalog.KillTarget> KillTargets
    {
        get
        {
            EnsureBuilt();
            // Null only while the book is being filled; the building thread then gets targets
            // worked out from the quests registered so far.
            return killTargets ?? FindKillTargets();
        }
    }

    public QuestDef? Get(string? id)
    {
        EnsureBuilt();
        return id == null ? null : quests.GetValueOrDefault(id);
    }

    public void Register(QuestDef quest)
    {
        if (!quests.TryAdd(quest.Id, quest))
            throw new InvalidOperationException($"Duplicate quest id '{quest.Id}'.");
        inOrder.Add(quest);
        if (quest.DailyGroup != null && !quest.Daily)
            throw new InvalidOperationException($"Quest '{quest.Id}' has a DailyGroup but is not Daily.");
        // Item ids are compared without regard to case, and a quest that lists the same item twice
        // is rejected as well.
        foreach (var gather in quest.GatherLines)
            if (!gatherItemOwner.TryAdd(gather.ItemId, quest.Id))
                throw new InvalidOperationException(
                    $"Quest '{quest.Id}' gathers '{gather.ItemId}', which already belongs to "
                    + $"'{gatherItemOwner[gather.ItemId]}'. A gather token belongs to one quest.");
    }

    private void EnsureBuilt()
    {
        if (built)
            return;
        lock (building)
        {
            failure?.Throw();
            // The lock can be entered again by the thread that holds it, so only a look-up made
            // from within fill gets here. Returning lets it read the partial book instead of
            // starting a second build.
            if (started)
                return;
            started = true;
            try
            {
                fill(this);
                killTargets = FindKillTargets();
                built = true;
            }
            catch (Exception error)
            {
                failure = ExceptionDispatchInfo.Capture(error);
                throw;
            }
        }
    }

    private QuestCatalog.KillTarget[] FindKillTargets()
    {
        var targets = new Dictionary<string, QuestCatalog.KillTarget>(StringComparer.OrdinalIgnoreCase);
        // Gather lines carry no levels, so their mobs start open at both ends and stay so:
        // skeleton_grunt is gathered in a contract and remains 0 to 0 although a class trial hunts
        // it at 16-20. Without such a line, 16-20 and 17-21 would merge into 16-21.
        foreach (var gather in inOrder.SelectMany(quest => quest.GatherLines))
            if (!string.IsNullOrEmpty(gather.MobId))
                targets[gather.MobId] = new(gather.MobId, 0, 0);

        foreach (var step in inOrder.SelectMany(quest => quest.Steps))
        {
            if (step.Type != QuestStepType.KillMobs || string.IsNullOrEmpty(step.TargetId))
                continue;

            // An open end wins over any bound.
            targets[step.TargetId] = targets.TryGetValue(step.TargetId, out var known)
                ? known with
                {
                    MinLevel = known.MinLevel == 0 || step.MinLevel == 0 ? 0 : Math.Min(known.MinLevel, step.MinLevel),
                    MaxLevel = known.MaxLevel == 0 || step.MaxLevel == 0 ? 0 : Math.Max(known.MaxLevel, step.MaxLevel),
                }
                : new(step.TargetId, step.MinLevel, step.MaxLevel);
        }
        return [.. targets.Values.OrderBy(target => target.MobId, StringComparer.Ordinal)];
    }
}
