/*
 * Explains an effect on a party member in the shared BuffPopup. Ask remembers the question, shows
 * at once what is already known and requests the rest. Answer fills in the description, but only
 * if the popup still shows that same question. Only the latest question is kept, so a new one
 * replaces the one before.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Explains the effects on other members. The server tells what one does only when it is asked.</summary>
internal sealed class PartyEffectInfo
{
    private const string Inactive = "INACTIVE — their weapon does not meet this skill's requirement, so it is granting nothing right now.";

    private readonly GameBoot boot;
    private readonly BuffPopup popup;
    private Question? open;

    private sealed record Question(Guid Member, string Key, BuffView Effect, string Footer, BuffSquare Square, bool Hovered)
    {
        /// <summary>The popup's state after it showed this; another one means that it shows something else.</summary>
        public int Shown { get; set; }
    }

    public PartyEffectInfo(GameUi ui)
    {
        (boot, popup) = (ui.Boot, ui.Hud.BuffPopup);
        ui.PartyBuffInfoArrived += Answer;
    }

    public void Connect(PartyPlate plate, BuffSquare square)
    {
        // Tap and hold do the same here; only the pointer's hover opens the popup in its hovering
        // form.
        _ = new PressAndHold(square) { OnTap = () => Ask(plate, square, hovered: false), OnHold = () => Ask(plate, square, hovered: false) };
        if (HoverTip.Wanted)
            HoverTip.Add(square, () => Ask(plate, square, hovered: true), () => popup.Unhover(square));
    }

    private void Ask(PartyPlate plate, BuffSquare square, bool hovered)
    {
        // An empty square, or an effect without keys, asks nothing. Of several keys only the first
        // is sent.
        if (plate.Member is not { } member || square.Buff is not { Keys: [var key, ..] } effect)
            return;
        open = new(member.Id, key, effect, $"On {Markup.Literal(member.Name)}.", square, hovered);
        // Shown before the request, so that open.Shown is already set when an answer is compared
        // with it.
        Show("", effect.Seconds);
        boot.Party.RequestPartyBuffInfo(member.Id, key);
    }

    private void Answer(PartyBuffInfo? info)
    {
        // The popup is shared, so a matching member and key are not enough: another revision means
        // that it has since shown something else. A null info fails the comparison of members and
        // ends here too.
        if (open == null || info?.MemberId != open.Member || info.Key != open.Key || !popup.Visible || popup.Revision != open.Shown)
            return;
        // Missing or blank parts are dropped, so no empty paragraphs remain between the others.
        string?[] parts = [open.Effect.Suppressed ? Inactive : null, info.Description, open.Effect.Description];
        Show(string.Join("\n\n", parts.Where(part => !string.IsNullOrWhiteSpace(part))), info.SecondsLeft);
    }

    private void Show(string description, float seconds)
    {
        var (effect, footer) = (open!.Effect, open.Footer);
        if (open.Hovered)
            popup.Hover(open.Square, Fill);
        else
            Fill();
        // Read after the popup was filled, since showing something changes its revision.
        open.Shown = popup.Revision;

        void Fill() => popup.Show(effect.Name, effect.Level, effect.Stacks, description, seconds, footer);
    }
}
