/*
 * Writes the subclass part of an NPC's talk page from the offer that came with the dialog. Add
 * puts down the heading and the slot count, then AddTicket tells how the next slot is had,
 * AddOption writes one entry for each class, and a last loop names held subclasses that can still
 * be swapped out. Nothing is kept between calls; buying and taking run only from a button's
 * question, through the boot's services.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Further classes for one character: the slots for them, and what can be taken.</summary>
internal static class SubclassTalk
{
    /// <summary>
    /// Used in the texts alone: whether a held subclass can go is read from CanSwapOut, not worked
    /// out from its level here.
    /// </summary>
    private static readonly int Settled = ThirdClassCatalog.SubclassLevel;

    public static void Add(TalkPage page, GameUi ui, NpcDialog dialog)
    {
        if (dialog.Subclass is not { } offer)
            return;
        page.Header("Subclasses");
        var tickets = offer.TicketsInBag >= 1
            ? $"\n<size=15>{offer.TicketsInBag} unused Subclass Ticket(s) in your bag — an unused ticket is a slot you own but have not opened.</size>"
            : "";
        page.Dim($"You hold {offer.SlotsFilled} subclass(es) in {offer.SlotsUnlocked} open slot(s), of {offer.MaxSlots} the ladder allows.{tickets}");
        AddTicket(page, ui, offer);
        foreach (var option in offer.Options ?? [])
            AddOption(page, ui, offer, option);
        foreach (var held in offer.Held ?? [])
            if (held.CanSwapOut)
                page.Dim($"Swap out {Markup.Literal(held.Name)} (level {held.Level}) — FREE\n<size=15>Below {Settled} a subclass can be replaced. You lose its levels and its SP; that is the whole price.</size>");
    }

    private static void AddTicket(TalkPage page, GameUi ui, SubclassOfferInfo offer)
    {
        // The first case that fits wins, so a price is shown only when classes are left and the
        // next slot is not earned. With both prices at 0 nothing is written.
        if (offer.NoClassesLeft)
            page.Dim("No more available subclasses — every path your class may legally take is taken.\n<size=15>Another ticket would have nothing to open. When new classes are added this unlocks itself.</size>");
        else if (offer.NextSlotIsEarned)
            page.Dim($"Your next slot is EARNED, not bought.\n<size=15>Your main at 76 with its 4th class pays the first; each of your first two subclasses reaching {Settled} pays another.</size>");
        else if (offer.NextSlotGoldPrice > 0 || offer.NextSlotPlatinumPrice > 0)
        {
            // Gold goes first: with 500 gold and 20 platinum set, the text names the 500 gold
            // only.
            var price = offer.NextSlotGoldPrice >= 1 ? $"{offer.NextSlotGoldPrice:N0} Gold" : $"{offer.NextSlotPlatinumPrice:N0} platinum";
            var text = $"Buy another Subclass Ticket — {price}\n<size=15>The ticket goes in your bag; using it opens the slot. It can wait there until you know which class you want.</size>";
            // The price stays readable when the ticket cannot be bought; only the button is
            // missing.
            if (offer.CanBuyTicket)
                page.Row(text, "Buy", () => ui.Ask($"Buy a Subclass Ticket for {price}?", "Buy", ui.Boot.Services.BuySubclassTicket));
            else
                page.Dim(text);
        }
    }

    private static void AddOption(TalkPage page, GameUi ui, SubclassOfferInfo offer, SubclassOptionDto option)
    {
        var name = Markup.Literal(option.Name);
        var slot = option.OpensSigilSlot < 1
            ? "\n(Opens its tree only — your sigil slots are already accounted for.)"
            : $"\n<b>...and sigil slot {option.OpensSigilSlot} of {SkillCatalog.MaxSigils}.</b>";
        var sigils = string.Join(", ", (option.SigilNames ?? []).Select(sigil => Markup.Literal(sigil)));
        var detail = $"<size=15>{Markup.Literal(option.Description)}\nStarts at level {option.BornAtLevel} with no SP, and comes with a 1-day rune."
            + $"\nAt {Settled} it opens the {Markup.Literal(option.SigilGroup)} sigils: {sigils}{slot}</size>";
        // A class already taken is told so even when no slot is open. After that, 2 filled of 2
        // open gives a dim entry, 1 of 2 a button.
        if (!option.Available)
            page.Dim($"{name}   (you already walk this path)\n{detail}");
        else if (offer.SlotsFilled >= offer.SlotsUnlocked)
            page.Dim($"{name}   (no open slot)\n{detail}");
        else
            page.Row($"{name}\n{detail}", "Take", () => ui.Ask(
                $"Take {name} as a subclass?\n\n<size=15>It starts at level {option.BornAtLevel} with no SP. Below level {Settled} you may swap it for another; at {Settled} it is yours for good.</size>",
                "Take",
                () => ui.Boot.Services.TakeSubclass(option.ThirdClassId)));
    }
}
