/*
 * Checks the rune data and reports all problems together in one exception. ValidateRunes first
 * walks the rune items in the catalog, then the reward channels with each rung of the ladder, and
 * adds a line to one list for each problem. It throws only at the end, and returns quietly when
 * the list is empty.
 */
namespace Game.Shared;

public static partial class ItemCatalog
{
    /// <summary>Throws, listing every case, when a rune has no buff to give or a reward rune is missing.</summary>
    public static void ValidateRunes()
    {
        var problems = new List<string>();
        foreach (var rune in AllItems.Where(def => def.IsRune))
        {
            // The later checks need the skill, so a rune without one is reported once and skipped.
            if (rune.RuneBuffSkillId == "")
            {
                problems.Add($"{rune.Id}: a rune with no RuneBuffSkillId grants nothing.");
                continue;
            }

            if (SkillCatalog.Get(rune.RuneBuffSkillId) is not { } skill)
            {
                problems.Add($"{rune.Id}: names unknown buff skill '{rune.RuneBuffSkillId}'.");
                continue;
            }

            // Both ends are valid: with a MaxLevel of 5, levels 1 and 5 pass while 0 and 6 are
            // reported. The rarity test runs as well, so one rune can add two lines.
            if (rune.RuneBuffLevel < 1 || rune.RuneBuffLevel > skill.MaxLevel)
                problems.Add($"{rune.Id}: RuneBuffLevel {rune.RuneBuffLevel} is outside '{skill.Id}' (levels 1..{skill.MaxLevel}).");
            if (rune.Rarity != ItemRarity.Mythic)
                problems.Add($"{rune.Id}: rarity {rune.Rarity} — every rune is Mythic.");
        }

        foreach (var channel in RewardRunes.All)
        {
            if (SkillCatalog.Get(channel.SkillId) is not { } skill)
            {
                problems.Add($"reward channel '{channel.Key}': no skill '{channel.SkillId}'.");
                continue;
            }

            // A mismatch does not stop the loop below, because the item ids depend on the ladder
            // alone.
            if (skill.MaxLevel != RewardRunes.Ladder.Length)
                problems.Add($"'{skill.Id}' has {skill.MaxLevel} rungs, the ladder has {RewardRunes.Ladder.Length} — the two must match.");
            for (var rung = 0; rung < RewardRunes.Ladder.Length; rung++)
            {
                var id = channel.ItemId(RewardRunes.Percent(rung));
                if (Get(id) == null)
                    problems.Add($"reward rune item '{id}' is missing.");
            }
        }

        if (problems.Count > 0)
            throw new InvalidOperationException("Rune catalog is broken:\n  " + string.Join("\n  ", problems));
    }
}
