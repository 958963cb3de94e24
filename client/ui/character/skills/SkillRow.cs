using Game.Shared;

namespace Game.Client;

/// <summary>How the lists of skills show one skill.</summary>
internal static class SkillRow
{
    /// <summary>A row with the skill's icon, or its letters. A click explains the skill at this level.</summary>
    public static ListRow Make(GameUi ui, SkillNames names, SkillDef skill, string text, int level) =>
        Make(ui, names, skill, text, () => ui.Find<SkillDetailWindow>()?.Open(skill.Id, level));

    public static ListRow Make(GameUi ui, SkillNames names, SkillDef skill, string text, Action click)
    {
        var icon = ui.Icons.Skill(skill.Id);
        return new ListRow(icon == null ? $"{names.Letters(skill)}  {text}" : text, icon).OnClick(click);
    }
}
