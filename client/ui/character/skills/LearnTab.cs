/*
 * Lists the skill levels that the character's class can teach next, grouped by the character level
 * they need. Fill takes the class line from SkillNames, Offers narrows its rows to the next step
 * of each open skill, and RowOf prices each and asks WhyNot what stands in the way. A row is shown
 * even when it cannot be bought yet; clicking it hands skill, price and reason to LearnWindow,
 * which does the learning.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What the character's class offers next, by the level at which it can be learned.</summary>
internal sealed class LearnTab(GameUi ui, SkillNames names)
{
    private readonly GameBoot boot = ui.Boot;

    public void Fill(ScrollList list)
    {
        if (names.Line is not { } line)
        {
            list.Note("Waiting for your class ...");
            return;
        }
        var any = false;
        foreach (var group in Offers(line).GroupBy(row => row.LearnLevel).OrderBy(group => group.Key))
        {
            any = true;
            // ActiveClass cannot be null here, because names.Line is null without it and Fill has
            // then already returned.
            var reached = boot.Character.ActiveClass!.Level >= group.Key;
            list.Note($"Level {group.Key}{(reached ? "" : "   (locked)")}", reached ? UiKit.Accent : UiKit.TextDim);
            foreach (var row in group)
                if (SkillCatalog.Get(row.SkillId) is { } skill)
                    list.Rows.Add(RowOf(skill, row, reached));
        }
        if (!any)
            list.Note("Nothing left to learn for this class right now.");
    }

    /// <summary>The next level of each skill, without those that a better skill has replaced or an exclusive one has closed.</summary>
    private IEnumerable<ClassSkill> Offers(ClassLine line)
    {
        var learned = boot.Skills.Learned;
        var rows = line.Skills.ToList();
        // Takes the lowest level that the class teaches above the learned one; an unlearned skill
        // counts as 0. With level 2 learned and rows for 1, 3 and 5, the rows 3 and 5 remain and 3
        // is offered.
        var next = rows.Where(row => row.SkillLevel > learned.GetValueOrDefault(row.SkillId))
            .GroupBy(row => row.SkillId).ToDictionary(skill => skill.Key, skill => skill.Min(row => row.SkillLevel));
        // Gathers what learned skills have replaced, both by the catalogue's chains and by the
        // rules of this class line.
        HashSet<string> superseded = [.. learned.Keys.SelectMany(SkillCatalog.ReplacedChain), .. line.ReplacedBy(learned)];
        // A skill with nothing left to learn has no entry in next and yields 0 there, which
        // matches no row that starts at level 1. Sigils are left out here and are offered by
        // SigilsTab.
        return rows.Where(row => next.GetValueOrDefault(row.SkillId) == row.SkillLevel
            && !superseded.Contains(row.SkillId)
            && SkillCatalog.StatSwapOf(row.SkillId) == null
            && SkillCatalog.SigilOf(row.SkillId) == null
            && !IsClosed(row.SkillId));
    }

    // Of an exclusive group only one skill can ever be learned.
    private bool IsClosed(string skillId) =>
        SkillCatalog.Get(skillId) is { ExclusiveGroup.Length: > 0 } skill && !boot.Skills.Learned.ContainsKey(skillId)
        && boot.Skills.Learned.Keys.Any(id => SkillCatalog.Get(id)?.ExclusiveGroup == skill.ExclusiveGroup);

    /// <summary>
    /// Price and reason are worked out when the row is built, and the click passes on those same
    /// values.
    /// </summary>
    private ListRow RowOf(SkillDef skill, ClassSkill row, bool reached)
    {
        var price = SkillPrice.Of(row, skill);
        var blocked = WhyNot(skill, row.LearnLevel, reached, price);
        var shown = SkillRow.Make(ui, names, skill, names.WithLevel(skill, row.SkillLevel), () =>
        {
            // The question is set before the window opens, so that the window has this skill to
            // show.
            ui.Find<LearnWindow>()!.Ask(skill, row.SkillLevel, price, blocked);
            ui.OpenWindow(ui.Find<LearnWindow>());
        });
        shown.Aside(new Label(price.ToString(), 15, blocked == null ? UiKit.Text : UiKit.TextDim));
        return blocked == null ? shown : shown.Dim();
    }

    /// <summary>
    /// Gives the first obstacle only, in the order level, skill points, gold, items; null means
    /// that the skill can be learned now.
    /// </summary>
    private string? WhyNot(SkillDef skill, int level, bool reached, SkillPrice price)
    {
        var title = names.Title(skill);
        if (!reached)
            return $"{title} requires level {level} — you are {boot.Character.ActiveClass!.Level}.";
        if (boot.Character.SkillPoints < price.Points)
            return $"{title} costs {price.Points:N0} SP — you have {boot.Character.SkillPoints:N0}.";
        if (boot.Character.Gold < price.Gold)
            return $"{title} costs {price.Gold:N0} Gold — you have {boot.Character.Gold:N0}.";
        // The bag is counted only when the price includes items.
        if (price.Items > 0 && boot.Bag.Count(price.ItemId) is var held && held < price.Items)
            return $"{title} costs {price.ItemsText} — you have {held:N0}.";
        return null;
    }
}
