/*
 * Changes which skills a character knows and what is on its skill bar, at the player's request.
 * Each way of learning or forgetting edits Character.Skills, a map from skill id to level, then
 * refreshes the sheet and sets News flags for what has changed. Learn and Swap check everything
 * before they take any payment, so a refusal costs nothing. Sigils are handed over to Sigils, and
 * stat swaps are bought only through Swap.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Learning skills with skill points, and where they lie on the bar.</summary>
internal static class Learning
{
    public static void Learn(Player player, string? skillId)
    {
        // Sigils and stat swaps are sorted out first, so the normal path below does not sell them.
        if (SkillCatalog.SigilOf(skillId ?? "") != null)
        {
            Sigils.Commit(player, skillId!);
            return;
        }
        if (SkillCatalog.StatSwapOf(skillId ?? "") != null)
        {
            player.Say("Points are moved between stats for gold, on a page of their own.");
            return;
        }
        var character = player.Character;
        var path = character.ClassLine();
        // A skill not yet known counts as level 0. A result of 0 means that the class line offers
        // no further level, and the request is refused.
        var next = path.NextLevelOf(skillId ?? "", character.Skills.GetValueOrDefault(skillId ?? ""));
        if (next == 0 || SkillCatalog.Get(skillId) is not { } skill)
        {
            player.Say("You cannot learn that.");
            return;
        }
        var level = path.LearnLevelOf(skill.Id, next);
        var (points, gold) = (path.SpCostOf(skill, next), path.GoldCostOf(skill, next));
        // The checks run in order and only the first failure is told: level, then points and gold,
        // then the item.
        if (player.Level < level)
            player.Say($"You can learn that at level {level}.");
        else if (character.SkillPoints < points || character.Gold < gold)
            player.Say($"You need {points:N0} skill points and {gold:N0} {GameConstants.CurrencyName} for that.");
        else if (player.Bag.Count(skill.LearnConsumableId) < skill.LearnConsumableAmountAt(next))
            player.Say($"You need {skill.LearnConsumableAmountAt(next)} × {ItemCatalog.NameOf(skill.LearnConsumableId)} for that.");
        else
        {
            // Nothing is taken before this point. The item, points, gold and new level must change
            // together, or the player would pay for nothing.
            player.Bag.Take(skill.LearnConsumableId, skill.LearnConsumableAmountAt(next));
            character.SkillPoints -= points;
            character.Gold -= gold;
            character.Skills[skill.Id] = next;
            player.RefreshSheet();
            player.News |= Subject.Learned | Subject.Progress | Subject.Gold | Subject.Inventory;
        }
    }

    /// <summary>Moves points between the primary stats, for gold. All of the basket or nothing.</summary>
    public static void Swap(Player player, StatSwapPurchaseDto[] picks)
    {
        var character = player.Character;
        var line = character.ClassLine();
        var offered = SkillCatalog.StatSwapsFor(line.BaseClass, line.Discipline).ToHashSet();
        // One pick outside the class's own offer refuses the whole basket. An empty basket passes
        // this test and is judged by the next one.
        if (player.Level < SkillCatalog.StatSwapLearnLevel || !picks.All(pick => offered.Contains(pick.SkillId)))
            player.Say("You cannot swap these stats.");
        else if (SkillCatalog.StatSwapBasketConflict(character.Skills, picks.Select(pick => (pick.SkillId, pick.Rungs)), out var gold) is { } refusal)
            player.Say(refusal);
        else if (character.Gold < gold)
            player.Say($"You need {gold:N0} {GameConstants.CurrencyName} for that.");
        else
        {
            character.Gold -= gold;
            // Rungs are added to the level held: 2 and 3 more make 5. A negative number counts as
            // 0, so no level falls here.
            foreach (var pick in picks)
                character.Skills[pick.SkillId] = character.Skills.GetValueOrDefault(pick.SkillId) + Math.Max(0, pick.Rungs);
            player.RefreshSheet();
            player.News |= Subject.Learned | Subject.Gold;
        }
    }

    /// <summary>All that the character's classes teach up to its level. Stat swaps and sigils have their own limits.</summary>
    public static void LearnAll(Player player)
    {
        var known = player.Character.Skills;
        // The higher level is kept, so a skill already at 5 stays there when the row says 3, and
        // several rows for one skill end at the highest. No points, gold or items are taken.
        foreach (var row in player.Character.ClassLine().SkillsUpTo(player.Level))
            if (SkillCatalog.StatSwapOf(row.SkillId) == null && SkillCatalog.SigilOf(row.SkillId) == null)
                known[row.SkillId] = Math.Max(known.GetValueOrDefault(row.SkillId), row.SkillLevel);
        player.RefreshSheet();
        player.News |= Subject.Learned;
    }

    /// <summary>
    /// Lists known skills that the catalog still has. The gold is the sum over all levels up to the
    /// known one: at level 3, the costs of levels 1, 2 and 3.
    /// </summary>
    public static SkillResetInfo ForgettableBy(Player player)
    {
        var path = player.Character.ClassLine();
        return new([.. from known in player.Character.Skills
                       let skill = SkillCatalog.Get(known.Key)
                       where skill != null
                       select new ResettableSkill(skill.Id, skill.NameAt(known.Value), known.Value, Enumerable.Range(1, known.Value).Sum(level => path.GoldCostOf(skill, level)))]);
    }

    public static void Forget(Player player, string? skillId)
    {
        if (player.Character.Skills.ContainsKey(skillId ?? "") && SkillCatalog.SigilOf(skillId!) != null)
        {
            Sigils.Clear(player);
            return;
        }
        // Removes the skill with all its levels. An id that is not known ends here without a word,
        // and the sheet is not refreshed.
        if (!player.Character.Skills.Remove(skillId ?? ""))
            return;
        player.RefreshSheet();
        player.News |= Subject.Learned;
    }

    /// <returns>Whether something has been put there or moved, not just taken away.</returns>
    public static bool SetBar(Player player, string?[] slots)
    {
        const int longestToken = 100;
        var before = player.Character.SkillBar.Count(token => token != null);
        // Slots beyond the limit are cut off. An overlong token becomes null instead of being left
        // out, so that those after it keep their places.
        player.Character.SkillBar = [.. slots.Take(GameConstants.SkillBarSlots).Select(token => token?.Length > longestToken ? null : token)];
        player.Unsaved = true;
        // Only filled slots are counted: 5 before and 5 after gives true, 5 before and 4 after
        // gives false. An unchanged bar therefore gives true as well.
        return player.Character.SkillBar.Count(token => token != null) >= before;
    }
}
