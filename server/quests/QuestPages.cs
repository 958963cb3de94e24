using Game.Shared;

namespace Game.Server;

/// <summary>Describes quests to the client: the journal, the marks above NPCs, and what an NPC says about them.</summary>
internal static class QuestPages
{
    private const int Foresight = 5;   // levels by which the journal looks ahead

    private static readonly string[] Givers = [.. QuestCatalog.AllQuests.Select(quest => quest.OfferNpcId).Distinct()];

    public static QuestLog LogOf(Player player)
    {
        var character = player.Character;
        var offered = Givers.SelectMany(npc => Quests.OfferedBy(character, npc, player.Level)).ToHashSet();
        var soon = Givers.SelectMany(npc => Quests.OfferedBy(character, npc, player.Level + Foresight)).Where(quest => !offered.Contains(quest));
        var done = character.Quests.Where(state => state.Completed).Select(state => QuestCatalog.Get(state.QuestId)).OfType<QuestDef>().ToArray();
        return new(
            [.. Quests.ActiveOf(character).Select(active => SummaryOf(player, active.Quest, active.State))],
            [.. done.Select(quest => quest.Id)],
            [
                .. Quests.ActiveOf(character).Select(active => EntryOf(player, active.Quest, QuestAvailability.Active, active.State)),
                .. offered.Select(quest => EntryOf(player, quest, QuestAvailability.Available)),
                .. soon.Select(quest => EntryOf(player, quest, QuestAvailability.Locked)),
                .. done.Select(quest => EntryOf(player, quest, QuestAvailability.Completed)),
            ]);
    }

    public static QuestMarks MarksOf(Player player, World world) => new(
    [
        .. from npc in world.Creatures.OfType<Npc>()
           let state = MarkOf(player, npc.Def.Id)
           where state != QuestMarkState.None
           select new QuestMark(npc.Id, state),
    ]);

    public static (QuestSummary[] Offered, QuestSummary[] Turnable, QuestSummary[] InProgress) Of(Player player, string npcId)
    {
        var offered = Quests.OfferedBy(player.Character, npcId, player.Level).Select(quest => SummaryOf(player, quest, null));
        var here = Quests.ActiveOf(player.Character)
            .Where(active => Quests.CanHandInTo(player, active.Quest, active.State, npcId) || active.Quest.GivenBy(npcId))
            .ToLookup(active => Quests.CanHandInTo(player, active.Quest, active.State, npcId), active => SummaryOf(player, active.Quest, active.State));
        return ([.. offered], [.. here[true]], [.. here[false]]);
    }

    /// <param name="itemIds">One entry for each piece.</param>
    public static IEnumerable<string> Names(IEnumerable<string> itemIds) =>
        itemIds.GroupBy(id => id).Select(items => (items.Count() > 1 ? $"{items.Count()} × " : "") + ItemCatalog.NameOf(items.Key));

    private static QuestMarkState MarkOf(Player player, string npcId)
    {
        var active = Quests.ActiveOf(player.Character).ToArray();
        if (active.Any(quest => Quests.CanHandInTo(player, quest.Quest, quest.State, npcId)))
            return QuestMarkState.ReadyToHandIn;
        if (Quests.OfferedBy(player.Character, npcId, player.Level).Any())
            return QuestMarkState.Available;
        return active.Any(quest => quest.Quest.GivenBy(npcId)) ? QuestMarkState.InProgress : QuestMarkState.None;
    }

    private static QuestSummary SummaryOf(Player player, QuestDef quest, CharacterQuestState? state)
    {
        var step = quest.Steps[state?.StepIndex ?? 0];
        return new(quest.Id, quest.Name, quest.Description, step.Text, state?.StepIndex ?? 0, quest.Steps.Count,
            state == null ? 0 : Quests.CounterOf(player, step, state), NeededFor(step), Completed: false,
            CanComplete: state != null && Quests.CanHandIn(player, quest, state), PlaceOf(step), state?.Tracked ?? false);
    }

    private static QuestEntry EntryOf(Player player, QuestDef quest, QuestAvailability availability, CharacterQuestState? state = null)
    {
        var giver = WorldMap.NpcById(quest.OfferNpcId);
        var ready = state != null && Quests.CanHandIn(player, quest, state);
        var done = availability == QuestAvailability.Completed;
        return new(quest.Id, quest.Name, quest.Description, availability,
            Status: ready ? "Ready to hand in" : state != null ? quest.Steps[state.StepIndex].Text : "",
            giver?.Name ?? "", giver == null ? "" : WorldMap.NearestTown(giver.X, giver.Y).Name,
            quest.MinLevel, quest.MaxLevel, quest.Repeatable, quest.Daily, ready, state?.StepIndex ?? 0,
            [
                .. quest.Steps.Select((step, i) => new QuestStepDto(step.Text, PlaceOf(step),
                    done || i < state?.StepIndex ? NeededFor(step) : i == state?.StepIndex ? Quests.CounterOf(player, step, state) : 0,
                    NeededFor(step), Done: done || i < state?.StepIndex, Current: i == state?.StepIndex)),
            ],
            [
                .. quest.GatherLines.Select(gather => new QuestGatherDto(ItemCatalog.NameOf(gather.ItemId),
                    MobCatalog.Get(gather.MobId)?.Name ?? gather.MobId, player.Bag.Count(gather.ItemId), gather.DropChance, gather.RewardModifier)),
            ],
            RewardOf(quest), state?.Tracked ?? false);
    }

    private static int NeededFor(QuestStep step) => step.Type == QuestStepType.TalkTo ? 1 : step.Count;

    private static string PlaceOf(QuestStep step) => step.Type switch
    {
        QuestStepType.TalkTo when WorldMap.NpcById(step.TargetId) is { } npc => $"{npc.Name}, {WorldMap.NearestTown(npc.X, npc.Y).Name}",
        QuestStepType.KillMobs when Array.Find(WorldMap.SpawnZones, zone => zone.MobTypes.Contains(step.TargetId)) is { } zone =>
            $"near {WorldMap.NearestTown(zone.X, zone.Y).Name}",
        _ => "",
    };

    private static string RewardOf(QuestDef quest)
    {
        var reward = quest.Reward;
        var parts = new List<string>();
        if (reward.Exp > 0)
            parts.Add($"{reward.Exp:N0} exp");
        if (reward.SkillPoints > 0)
            parts.Add($"{reward.SkillPoints:N0} SP");
        if (reward.Gold > 0)
            parts.Add($"{reward.Gold:N0} {GameConstants.CurrencyName}");
        parts.AddRange(Names(reward.ItemIds ?? []));
        if (!string.IsNullOrEmpty(reward.RandomLabel))
            parts.Add(reward.RandomLabel);
        return string.Join(", ", parts);
    }
}
