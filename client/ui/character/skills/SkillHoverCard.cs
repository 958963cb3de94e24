/*
 * Shows a skill's card beside the pointer while it rests on a square of the skill bar. The
 * constructor builds the card hidden and subscribes to the bar's events; Enter fills, sizes and
 * places it, and Close hides it. The field square remembers whose card is up, so that the two
 * events can arrive in either order.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Explains the skill on the bar on which the pointer rests. The pointer passes through it.</summary>
internal sealed class SkillHoverCard : Box
{
    private const float CardWidth = 440, TextWidth = 416, MaxTextHeight = 560, Gap = 18;

    private readonly SkillState skills;
    private readonly SkillCard card;
    private readonly SkillBarPanel bar;
    private readonly Label title, body;
    /// <summary>
    /// The index of the square whose card is shown; -1 while the card is hidden.
    /// </summary>
    private int square = -1;

    public SkillHoverCard(SkillState skills, SkillCard card, SkillBarPanel bar) : base("SkillHover")
    {
        (this.skills, this.card, this.bar) = (skills, card, bar);
        var inner = UiKit.FramePanel(this);
        UiKit.MakeOpaque(this);
        PassThrough = true;
        Visible = false;
        FadeIn.Add(this);
        title = UiKit.Label(inner, "", 17, UiKit.Accent).Place(Anchor.TopLeft, new(12, -10), new(TextWidth, 24));
        body = UiKit.Label(inner, "", 14).Place(Anchor.TopLeft, new(12, -38), new(TextWidth, 20));
        bar.SquareEntered += Enter;
        bar.SquareLeft += (left, _) =>
        {
            // If the pointer enters square 4 before leaving square 3 is reported, the late event
            // must not close the card of square 4.
            if (left == square)
                Close();
        };
    }

    private void Enter(int entered, Element at)
    {
        // A square without a known skill, such as an empty one or one with another kind of token,
        // closes any card still open.
        if (SkillCatalog.Get(bar.TokenAt(entered)) is not { } skill)
        {
            Close();
            return;
        }
        square = entered;
        // A skill that has not been learned is described at level 1.
        var level = skills.Learned.GetValueOrDefault(skill.Id, 1);
        title.Text = card.Title(skill, level);
        body.Text = card.Body(skill, level);
        // The text must be set before it is measured, and the height known before the card is
        // placed. A text that wants 700 gets 560, which makes the card 610 high.
        body.Height = Math.Clamp(body.PreferredSize(TextWidth).Y, 20, MaxTextHeight);
        ScreenCard.Place(this, new(CardWidth, body.Height + 50), at.Ui!.Input.MousePosition, Gap);
        Visible = true;
        MoveToFront();
    }

    private void Close()
    {
        square = -1;
        Visible = false;
    }
}
