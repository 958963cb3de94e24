using Game.Shared;

namespace Game.Server;

/// <summary>Who can take which quest, what brings it on, and what it pays.</summary>
internal sealed class Quests(World world)
{
    /// <summary>What the character could take from an NPC at a level.</summary>
    public static IEnumerable<QuestDef> OfferedBy(Character character, string npcId, int level) => QuestCatalog.OfferedBy(
        npcId, level, character.Race, character.BaseClass, character.SecondClass, character.ThirdClass,
        id => IsDone(character, id), id => character.Quests.Exists(quest => quest.QuestId == id && !quest.Completed))
        .Where(quest => !IsClosed(character, quest));

    public static IEnumerable<(QuestDef Quest, CharacterQuestState State)> ActiveOf(Character character) =>
        from state in character.Quests
        where !state.Completed
        let quest = QuestCatalog.Get(state.QuestId)
        where quest != null
        select (quest, state);

    public static bool IsDone(Character character, string id) =>
        character.Quests.Exists(quest => quest.QuestId == id && quest.Completed)
        || (QuestCatalog.Get(id) is { Daily: true } daily && character.Dailies.GetValueOrDefault(daily.DailyKey) == Today);

    /// <summary>Never a quest that only leads somewhere: it ends by itself there.</summary>
    public static bool CanHandIn(Player player, QuestDef quest, CharacterQuestState state) => !quest.Guide
        && (quest.IsContract
            ? quest.GatherLines.Any(gather => player.Bag.Count(gather.ItemId) > 0)
            : state.StepIndex == quest.Steps.Count - 1 && (quest.Steps[^1].Type == QuestStepType.TalkTo || IsFulfilled(player, quest.Steps[^1], state)));

    public static bool CanHandInTo(Player player, QuestDef quest, CharacterQuestState state, string npcId) =>
        CanHandIn(player, quest, state)
        && (quest.Steps is [.., { Type: QuestStepType.TalkTo } talk] ? quest.StepTargetMatches(talk.TargetId, npcId) : quest.GivenBy(npcId));

    public void Act(Player player, string action, string id, Npc? npc)
    {
        var state = player.Character.Quests.Find(quest => quest.QuestId == id && !quest.Completed);
        switch (action)
        {
            case "accept" when npc != null && OfferedBy(player.Character, npc.Def.Id, player.Level).Any(quest => quest.Id == id):
                Start(player, QuestCatalog.Get(id)!);
                Talked(player, npc);   // many quests begin with a word to their giver
                break;
            case "complete" when npc != null && state != null && QuestCatalog.Get(id) is { } quest && CanHandInTo(player, quest, state, npc.Def.Id):
                HandIn(player, quest, state);
                break;
            case "abandon" when state != null:
                player.Character.Quests.Remove(state);
                break;
            case "track" when state is { Tracked: false } && !CanTrack(player):
                player.Say($"You can track {GameConstants.MaxTrackedQuests} quests at a time.");
                break;
            case "track" when state != null:
                Replace(player, state, state with { Tracked = !state.Tracked });
                break;
            default:
                player.Say("That cannot be done with this quest now.");
                break;
        }
        player.News |= Subject.Quests;
    }

    /// <summary>A step that only asks for a talk ends with it; the last one waits until the quest is handed in.</summary>
    public void Talked(Player player, Npc npc)
    {
        foreach (var (quest, state) in ActiveOf(player.Character).ToArray())
        {
            var step = quest.Steps[state.StepIndex];
            if (step.Type != QuestStepType.TalkTo || !quest.StepTargetMatches(step.TargetId, npc.Def.Id))
                continue;
            if (state.StepIndex < quest.Steps.Count - 1)
                GoOn(player, quest, state);
            else if (quest.Guide)
                HandIn(player, quest, state);
        }
    }

    public void Killed(Player player, Mob mob)
    {
        foreach (var (quest, state) in ActiveOf(player.Character).ToArray())
        {
            if (quest.Steps[state.StepIndex] is { Type: QuestStepType.KillMobs } step && step.TargetId == mob.Type.Id
                && mob.Level >= step.MinLevel && (step.MaxLevel < 1 || mob.Level <= step.MaxLevel))
                Count(player, step, state);
            foreach (var gather in quest.GatherLines)
            {
                if (gather.MobId != mob.Type.Id || world.Random.NextSingle() >= gather.DropChance)
                    continue;
                if (player.Bag.Add(gather.ItemId, 1))
                    player.News |= Subject.Inventory | Subject.Quests;
                else
                    player.Say($"Your bag has no room for the {ItemCatalog.NameOf(gather.ItemId)}.");
            }
        }
    }

    /// <param name="action">One of <see cref="QuestActions"/>.</param>
    public void Did(Player player, string action)
    {
        foreach (var (quest, state) in ActiveOf(player.Character).ToArray())
        {
            if (quest.Steps[state.StepIndex] is { Type: QuestStepType.DoAction } step && step.TargetId == action)
                Count(player, step, state);
        }
    }

    /// <summary>Goes on wherever a step has been fulfilled.</summary>
    public void Step() => world.EachPlayer(player =>
    {
        if ((player.News & (Subject.Quests | Subject.Progress | Subject.Inventory)) == 0)
            return;
        foreach (var (quest, state) in ActiveOf(player.Character).ToArray())
        {
            // Items in the bag and the level count without any doing.
            if (quest.GatherLines.Count > 0 || quest.Steps[state.StepIndex].Type is QuestStepType.CollectItem or QuestStepType.ReachLevel)
                player.News |= Subject.Quests;
            // The next step may be fulfilled already, such as a level.
            for (var now = state; now != null && now.StepIndex < quest.Steps.Count - 1 && IsFulfilled(player, quest.Steps[now.StepIndex], now);)
                now = GoOn(player, quest, now);
        }
    });

    /// <summary>How much of a step is done.</summary>
    public static int CounterOf(Player player, QuestStep step, CharacterQuestState state) => step.Type switch
    {
        QuestStepType.ReachLevel => player.Level,
        QuestStepType.CollectItem => player.Bag.Count(step.TargetId ?? ""),
        // A recipe is learned only once, perhaps before the quest asks for it.
        QuestStepType.DoAction when step.TargetId == QuestActions.LearnRecipe => player.Character.Crafts.Recipes.Count,
        _ => state.Counter,
    };

    public static void Start(Player player, QuestDef quest)
    {
        if (!Exchange(player, pay: null, quest.Steps[0].SupplyItemIds))
            return;
        player.Character.Quests.RemoveAll(state => state.QuestId == quest.Id);
        player.Character.Quests.Add(new(quest.Id, StepIndex: 0, Counter: 0, Completed: false, Tracked: CanTrack(player)));
        player.Say($"Quest accepted: {quest.Name}.");
    }

    private static bool CanTrack(Player player) =>
        player.Character.Quests.Count(state => state is { Tracked: true, Completed: false }) < GameConstants.MaxTrackedQuests;

    // Whoever has begun the trials of one class is not offered those of the others.
    private static bool IsClosed(Character character, QuestDef quest)
    {
        var path = QuestCatalog.ClassChainOf(quest.Id);
        return path.Tier > 0 && character.Quests.Exists(state => QuestCatalog.ClassChainOf(state.QuestId) is var begun
            && begun.Tier == path.Tier && begun.ClassId != path.ClassId && Suits(character, begun));
    }

    private static bool Suits(Character character, (int ClassId, int Tier) path) => path.Tier == 2
        ? ClassCatalog.Get(path.ClassId) is { } second && (second.Race, second.Base) == (character.Race, character.BaseClass)
        : ThirdClassCatalog.Get(path.ClassId)?.ParentSecondClassId == character.SecondClass;

    private static DateOnly Today => DateOnly.FromDateTime(DateTime.UtcNow);

    private static bool IsFulfilled(Player player, QuestStep step, CharacterQuestState state) =>
        step.Type != QuestStepType.TalkTo && CounterOf(player, step, state) >= step.Count
        && (step.Items ?? []).All(need => player.Bag.Count(need.ItemId) >= need.Count);

    private static void Count(Player player, QuestStep step, CharacterQuestState state)
    {
        if (state.Counter < step.Count)
            Replace(player, state, state with { Counter = state.Counter + 1 });
    }

    /// <returns>Null when the bag has no room for what the next step needs.</returns>
    private static CharacterQuestState? GoOn(Player player, QuestDef quest, CharacterQuestState state)
    {
        var next = state with { StepIndex = state.StepIndex + 1, Counter = 0 };
        if (!Exchange(player, quest.Steps[state.StepIndex], quest.Steps[next.StepIndex].SupplyItemIds))
            return null;
        Replace(player, state, next);
        return next;
    }

    private void HandIn(Player player, QuestDef quest, CharacterQuestState state)
    {
        var items = quest.Reward.ItemIds ?? [];
        if (quest.Reward.RandomItemIds is { Count: > 0 } prizes)
            items = [.. items, prizes[world.Random.Next(prizes.Count)]];
        if (!Exchange(player, quest.Steps[state.StepIndex], items))
            return;
        player.Character.Quests.Remove(state);
        if (quest.Daily)
            player.Character.Dailies[quest.DailyKey] = Today;
        else if (!quest.Repeatable)
            player.Character.Quests.Add(state with { Completed = true, Tracked = false });

        var (exp, gold) = ((long)quest.Reward.Exp, (long)quest.Reward.Gold);
        foreach (var gather in quest.GatherLines)
        {
            var pieces = player.Bag.Count(gather.ItemId);
            player.Bag.Take(gather.ItemId, pieces);
            var level = LevelOf(gather.MobId);
            exp += (long)(pieces * gather.RewardModifier * ExpCurve.MobExpReward(level));
            gold += (long)(pieces * gather.RewardModifier * StatCalculator.MobGoldReward(level));
        }
        player.Character.Gold += gold;
        player.News |= Subject.Gold | Subject.Inventory | Subject.Quests;
        Rewards.GainExperience(player, exp, quest.Reward.SkillPoints);
        List<string> gains = [.. QuestPages.Names(items)];
        if (gold > 0)
            gains.Insert(0, $"{gold:N0} {GameConstants.CurrencyName}");
        if (quest.Reward.SkillPoints > 0)
            gains.Insert(0, $"{quest.Reward.SkillPoints:N0} SP");
        if (exp > 0)
            gains.Insert(0, $"{exp:N0} exp");
        var done = $"Quest completed: {quest.Name}";
        player.Say(gains.Count > 0 ? $"{done}. You gain {string.Join(", ", gains)}." : done + ".", done);
    }

    private static int LevelOf(string mobId) =>
        Array.Find(WorldMap.SpawnZones, zone => zone.MobTypes.Contains(mobId)) is { } zone ? (zone.MinLevel + zone.MaxLevel) / 2 : 1;

    /// <summary>Takes what a step costs and gives items, one for each entry; nothing of it when the bag has no room.</summary>
    private static bool Exchange(Player player, QuestStep? pay, IReadOnlyList<string>? gains)
    {
        var fits = player.Bag.AllOrNothing(bag =>
        {
            if (pay is { PaidAtHandIn: true })
                Pay(bag, pay);
            return (gains ?? []).GroupBy(id => id).All(items => bag.Add(items.Key, items.Count()));
        });
        if (fits)
            player.News |= Subject.Inventory;
        else
            player.Say("Make room in your bag first.");
        return fits;
    }

    private static void Pay(Bag bag, QuestStep step)
    {
        if (step is { Type: QuestStepType.CollectItem, TargetId.Length: > 0 })
            bag.Take(step.TargetId, step.Count);
        foreach (var need in step.Items ?? [])
            bag.Take(need.ItemId, need.Count);
    }

    private static void Replace(Player player, CharacterQuestState old, CharacterQuestState now)
    {
        player.Character.Quests[player.Character.Quests.IndexOf(old)] = now;
        player.News |= Subject.Quests;
    }
}
