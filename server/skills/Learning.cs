using Game.Shared;

namespace Game.Server;

/// <summary>Learning skills with skill points, and where they lie on the bar.</summary>
internal static class Learning
{
    public static void Learn(Player player, string? skillId)
    {
        var character = player.Character;
        if (SkillCatalog.Get(skillId) is not { } skill || skill.Class != character.BaseClass)
        {
            player.Say("You cannot learn that.");
            return;
        }
        var next = character.Skills.GetValueOrDefault(skill.Id) + 1;
        if (next > skill.MaxLevel)
            player.Say("You know all of it already.");
        else if (character.SkillPoints < skill.SpCostAt(next) || character.Gold < skill.GoldCostAt(next))
            player.Say($"You need {skill.SpCostAt(next)} skill points and {skill.GoldCostAt(next)} {GameConstants.CurrencyName} for that.");
        else
        {
            character.SkillPoints -= skill.SpCostAt(next);
            character.Gold -= skill.GoldCostAt(next);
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
