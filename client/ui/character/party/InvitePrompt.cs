/*
 * Shows a pending party invitation with its loot rule and sends the player's answer. Refresh
 * watches SocialState each frame and hands each new invitation to PushedQuestions, along with the
 * callbacks that show and decline it. The buttons only send the answer; the prompt hides once the
 * pending invitation is gone.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Asks whether to join the party of whoever invites the player.</summary>
internal sealed class InvitePrompt : Box
{
    private readonly Session session;
    private readonly SocialState social;
    private readonly PartyCommands party;
    private readonly PushedQuestions questions;
    private readonly Label text;
    private Seen<PartyInviteDto> seen;

    public InvitePrompt(Session session, SocialState social, PartyCommands party, PushedQuestions questions) : base("PartyInvite")
    {
        (this.session, this.social, this.party, this.questions) = (session, social, party, questions);
        var inner = UiKit.FramePanel(this);
        UiKit.MakeOpaque(this);
        this.Place(Anchor.Center, new(0, -60), new(500, 190));
        Visible = false;
        FadeIn.Add(this);
        text = UiKit.Label(inner, "", 17).StretchTop(20, 18, 20);
        UiKit.TextButton(inner, "Join", () => party.AnswerPartyInvite(true)).Place(Anchor.BottomLeft, new(20, 18), new(210, 48));
        UiKit.TextButton(inner, "Decline", () => party.AnswerPartyInvite(false)).Place(Anchor.BottomRight, new(-20, 18), new(210, 48));
    }

    /// <summary>Runs every frame, also while the prompt is hidden.</summary>
    public void Refresh()
    {
        // Outside the world an invitation counts as none, which also hides an open prompt.
        var invite = session.InWorld ? social.PendingInvite : null;
        if (invite == null)
        {
            Visible = false;
            // Forgetting the last invitation lets an equal one that comes later count as new.
            seen = default;
            return;
        }
        // Without this, the same invitation would be queued again every frame.
        if (!seen.Changed(invite))
            return;
        // The callback looks at PendingInvite again when it runs, because the invitation may be
        // gone by then.
        questions.Add(this, this, () => Visible = social.PendingInvite != null, () => party.AnswerPartyInvite(false));
        text.Text = $"{Markup.Literal(invite.InviterName)} invites you to a party.\n\nLoot rule: {LootRules.Coloured(invite.LootMode)}\nGold is always split evenly.";
    }
}
