using Game.Shared;

namespace Game.Server;

/// <summary>Learning skills with skill points, and where they lie on the bar.</summary>
internal static class Learning
{
    public static void Learn(Player player, string? skillId)
    {
        var character = player.Character;
        var (race, baseClass) = (character.Race, character.BaseClass);
        var next = ClassSkills.NextLearnableLevel(skillId ?? "", character.Skills.GetValueOrDefault(skillId ?? ""), race, baseClass, archetype: null);
        if (next == 0 || SkillCatalog.Get(skillId) is not { } skill)
        {
            player.Say("You cannot learn that.");
            return;
        }
        var level = ClassSkills.LearnLevelOf(skill.Id, next, race, baseClass, archetype: null);
        var (points, gold) = (ClassSkills.SpCostOf(skill, next, race, baseClass, null), ClassSkills.GoldCostOf(skill, next, race, baseClass, null));
        if (player.Level < level)
            player.Say($"You can learn that at level {level}.");
        else if (character.SkillPoints < points || character.Gold < gold)
            player.Say($"You need {points} skill points and {gold} {GameConstants.CurrencyName} for that.");
        else
        {
            character.SkillPoints -= points;
            character.Gold -= gold;
            character.Skills[skill.Id] = next;
            player.News |= Subject.Learned | Subject.Progress | Subject.Stats | Subject.Gold;
        }
    }

    public static void LearnAll(Player player)
    {
        foreach (var skill in SkillCatalog.AllSkills)
        {
            if (skill.Class == player.Character.BaseClass && skill.Category != SkillCategory.Passive)
                player.Character.Skills[skill.Id] = skill.MaxLevel;
        }
        player.News |= Subject.Learned;
    }

    public static void SetBar(Player player, string?[] slots)
    {
        const int longestToken = 100;
        player.Character.SkillBar = [.. slots.Take(GameConstants.SkillBarSlots).Select(token => token?.Length > longestToken ? null : token)];
        player.Unsaved = true;
    }
}
