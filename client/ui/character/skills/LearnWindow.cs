/*
 * Asks the player to confirm learning one level of a skill. Ask must come before the window is
 * opened: it stores the skill, level, price and any obstacle, and raises a counter that serves as
 * the window's revision. Refresh then writes the title and text and enables the confirm button
 * only when nothing is in the way. Learn closes the window and sends the command.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Says what the next level of a skill brings and costs, before it is learned.</summary>
internal sealed class LearnWindow(SkillState skills, SkillCommands skillCommands, SkillNames names) : Window("LearnConfirm", "Learn skill", 540, 380)
{
    private SkillDef? skill;
    private int level, asked;
    private SkillPrice price;
    private string? blocked;
    private Label title = null!;
    private TextPage page = null!;
    private Button confirm = null!;

    public override bool IsQuestion => true;

    /// <summary>
    /// A count of questions rather than the skill itself, so that asking about the same skill
    /// again, perhaps at a new price, still changes the revision.
    /// </summary>
    protected override int Revision => asked;

    /// <param name="blocked">Why it cannot be learned now; null when it can.</param>
    public void Ask(SkillDef skill, int level, SkillPrice price, string? blocked)
    {
        (this.skill, this.level, this.price, this.blocked) = (skill, level, price, blocked);
        asked++;
    }

    protected override void Build()
    {
        title = UiKit.Label(Inner, "", 19, UiKit.Accent).StretchTop(18, UiKit.TitleBarHeight + 8, 18, 28);
        page = Add(new TextPage()).Stretch(18, UiKit.TitleBarHeight + 42, 12, 72);
        UiKit.TextButton(Inner, "Cancel", Close, 16).Place(Anchor.BottomLeft, new(18, 14), new(230, 46));
        confirm = UiKit.TextButton(Inner, "Confirm", Learn, 16).Place(Anchor.BottomRight, new(-18, 14), new(230, 46));
    }

    protected override void Refresh()
    {
        // Nothing has been asked yet, so there is nothing to write.
        if (skill == null)
            return;
        title.Text = names.WithLevel(skill, level, gap: "   ");
        page.Show(Explain(skill), toTop: true);
        confirm.Interactable = blocked == null;
    }

    private void Learn()
    {
        Close();
        // Only the id is sent; the level and price held here serve the display.
        skillCommands.LearnSkill(skill!.Id);
    }

    /// <summary>
    /// Compares the level the player owns with the one on offer. An owned level of 0 means that the
    /// skill is new, and then no earlier values are shown.
    /// </summary>
    private string Explain(SkillDef skill)
    {
        var owned = skills.Learned.GetValueOrDefault(skill.Id);
        var text = new SheetText(valueAt: 96);
        if (names.DescriptionAt(skill, level) is var description && !string.IsNullOrWhiteSpace(description))
            text.Line(description).Gap();
        Change("Power", skill.PowerAt);
        Change("MP cost", skill.MpCostAt);
        // A new skill has an empty "Now", so only "Effect" is written. An owned skill whose
        // effects change gets both "Now" and "After"; one whose effects stay the same gets a
        // single "Effect".
        var (now, then) = (owned > 0 ? EffectsAt(owned) : "", EffectsAt(level));
        if (now != then && now.Length > 0)
            text.Pair("Now", now);
        if (then.Length > 0)
            text.Pair(owned > 0 && now != then ? "After" : "Effect", then);
        text.Gap().Pair("Cost:", price.ToString());
        if (blocked != null)
            text.Gap().Line($"<color=#F08A80>{blocked}</color>");
        return text.ToString();

        void Change(string label, Func<int, int> valueAt)
        {
            // For a new skill the offered value is compared with itself, which leads to the plain
            // form. Owned 40 against offered 55 reads "40 -> 55"; an unchanged 40 reads "40", and
            // an unchanged 0 is left out.
            var (before, after) = (owned > 0 ? valueAt(owned) : valueAt(level), valueAt(level));
            if (before != after)
                text.Pair(label, $"{before}  ->  <color=#73D980>{after}</color>");
            else if (after > 0)
                text.Pair(label, after.ToString());
        }

        string EffectsAt(int at) => string.Join(", ", SkillCard.Effects(skill, at));
    }
}
