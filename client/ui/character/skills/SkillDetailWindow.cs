/*
 * Shows the card of one skill, with SkillCard writing the text. Open is the way in: it stores the
 * skill and level, raises the counter behind Revision and opens the window, whose Refresh then
 * fills title and page.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Explains one skill at one level.</summary>
internal sealed class SkillDetailWindow(GameUi ui, SkillCard card) : Window("SkillDetail", "Skill", 560, 420)
{
    private SkillDef? skill;
    private int level, asked;
    private Label title = null!;
    private TextPage page = null!;

    protected override int Revision => asked;

    public void Open(string skillId, int level)
    {
        // An unknown id leaves the window and what it showed untouched.
        if (SkillCatalog.Get(skillId) is not { } found)
            return;
        (skill, this.level) = (found, level);
        // Counts the requests, so that opening another skill or level changes the revision and the
        // text is written again.
        asked++;
        ui.OpenWindow(this);
    }

    protected override void Build()
    {
        title = UiKit.Label(Inner, "", 20, UiKit.Accent).StretchTop(18, UiKit.TitleBarHeight + 8, 18, 28);
        page = Add(new TextPage()).Stretch(18, UiKit.TitleBarHeight + 42, 12, 14);
    }

    protected override void Refresh()
    {
        if (skill == null)
            return;
        title.Text = card.Title(skill, level);
        page.Show(card.Body(skill, level), toTop: true);
    }
}
