/*
 * Lists the learned skills under a heading for each kind, sorted by name. Fill looks up each
 * learned id in the catalogue, GroupOf gives the skill a number that also orders the headings, and
 * RowOf builds its row with the level from the learned table.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>The skills that the character has learned, by kind.</summary>
internal sealed class KnownTab(GameUi ui, SkillNames names)
{
    /// <summary>
    /// Categories are doubled in GroupOf, so they take only even numbers and an odd one is free for
    /// toggles: 5 falls after category 2, which becomes 4, and before category 3, which becomes 6.
    /// </summary>
    private const int ToggleGroup = 5;   // between the buffs and the debuffs

    public void Fill(ScrollList list)
    {
        var learned = ui.Boot.Skills.Learned;
        if (learned.Count == 0)
        {
            list.Note("No skills learned yet — see the Learn tab.");
            return;
        }
        // OfType drops the nulls that the catalogue gives for ids it does not know.
        var known = learned.Keys.Select(SkillCatalog.Get).OfType<SkillDef>();
        foreach (var group in known.GroupBy(GroupOf).OrderBy(group => group.Key))
        {
            list.Note(TitleOf(group.Key, group.First()), UiKit.Accent);
            foreach (var skill in group.OrderBy(skill => skill.Name, StringComparer.Ordinal))
                list.Rows.Add(RowOf(skill, learned[skill.Id]));
        }
    }

    private ListRow RowOf(SkillDef skill, int level)
    {
        var row = SkillRow.Make(ui, names, skill, names.WithLevel(skill, level), level);
        // A passive skill cannot be pressed, so its row is dimmed and gets neither buttons nor a
        // way to the bar.
        if (SkillCard.IsPassive(skill))
            return row.Dim();
        var placing = ui.Hud.SkillBar.PendingToken == skill.Id;
        return row.CanGoToBar(skill.Id)
            .Button("Use", () => ui.Boot.SkillBar.UseSlot(skill.Id), 76)
            .Button(placing ? "Cancel" : "To bar", () => ui.BeginAssign(skill.Id));
    }

    /// <summary>
    /// Passive skills stay in their own category even when they are marked as toggles.
    /// </summary>
    private static int GroupOf(SkillDef skill) =>
        skill is { Toggle: true, Passive: null } && skill.Category != SkillCategory.Passive ? ToggleGroup : (int)skill.Category * 2;

    /// <summary>
    /// Any member can speak for its group, since outside the toggles all members share one
    /// category.
    /// </summary>
    private static string TitleOf(int group, SkillDef any) => group == ToggleGroup ? "Toggles" : any.Category switch
    {
        SkillCategory.Buff => "Buffs",
        SkillCategory.Debuff => "Debuffs",
        SkillCategory.Heal => "Heals",
        SkillCategory.Passive => "Passives",
        var other => other.ToString(),
    };
}
