using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Asks a fallen player whether to take the offer of a resurrection. It stays until there is an answer.</summary>
internal sealed class ResurrectPrompt : Box
{
    private readonly Session session;
    private readonly SocialState social;
    private readonly PushedQuestions questions;
    private readonly Label text;
    private ResurrectOffer? shown;

    public ResurrectPrompt(Session session, SocialState social, SkillCommands skillCommands, PushedQuestions questions) : base("Resurrect")
    {
        (this.session, this.social, this.questions) = (session, social, questions);
        var inner = UiKit.FramePanel(this);
        UiKit.MakeOpaque(this);
        this.Place(Anchor.Center, new(0, 60), new(520, 220));
        Visible = false;
        FadeIn.Add(this);
        text = UiKit.Label(inner, "", 18).StretchTop(20, 18, 20);
        UiKit.TextButton(inner, "Get up", () => skillCommands.AnswerResurrect(true)).Place(Anchor.BottomLeft, new(20, 18), new(220, 50));
        UiKit.TextButton(inner, "Stay down", () => skillCommands.AnswerResurrect(false)).Place(Anchor.BottomRight, new(-20, 18), new(220, 50));
    }

    /// <summary>Runs every frame, also while the prompt is hidden.</summary>
    public void Refresh()
    {
        var offer = session.InWorld ? social.PendingResurrect : null;
        Visible &= offer != null;
        if (offer == shown)
            return;
        shown = offer;
        if (offer == null)
            return;
        questions.Add(this, this, () => Visible = social.PendingResurrect != null);
        text.Text = Describe(offer);
        Height = text.PreferredSize(Width - 42).Y + 18 + 18 + 50 + 18;
    }

    private static string Describe(ResurrectOffer offer) =>
        (offer.SelfRes ? "Your own preservation holds you together.\n" : $"{Markup.Literal(offer.FromName)} offers to resurrect you.\n")
        + $"You would recover {(int)(offer.ExpPct * 100)}% of the exp you lost{(offer.ExpRestored >= 1 ? $"  ({offer.ExpRestored:N0})" : "")}."
        + "\n\nAccepting revives you WHERE YOU FELL."
        + (offer.SelfRes ? "\nThis offer does not expire." : "");
}
