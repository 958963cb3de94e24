using Game.Shared;

namespace Game.Server;

/// <summary>Further classes of one character: how many it may have, what a place for one costs, and which can be taken.</summary>
internal static class Subclasses
{
    private const int MainSlot = 0;

    /// <summary>Null for those who are not concerned with it yet.</summary>
    public static SubclassOfferInfo? OfferTo(Player player)
    {
        var character = player.Character;
        if (character.FourthClass == 0 && character.OtherClasses.Count == 0)
            return null;
        var tickets = player.Bag.Count(ItemCatalog.SubclassTicket);
        var price = NextTicket(player);
        var options = ThirdClassCatalog.Playable.Where(third => third.Race == MainOf(character).Race).Select(third => OptionOf(character, third)).ToArray();
        return new(Opened(character), character.OtherClasses.Count, SubclassSlots.MaxSlots, tickets,
            price?.Gold ?? 0, price?.Platinum ?? 0, NextSlotIsEarned: Earned(character) < SubclassSlots.EarnedSlots,
            CanBuyTicket: price is { } rung && CanPay(player, rung), NoClassesLeft: !options.Any(option => option.Available), options,
            [.. Others(character).Select(own => new SubclassHeldDto(own.Slot, NameOf(own), own.Level, own.Level < ThirdClassCatalog.SubclassLevel))]);
    }

    public static void Take(Player player, int thirdClassId)
    {
        var character = player.Character;
        if (ThirdClassCatalog.Get(thirdClassId) is not { } third || third.Race != MainOf(character).Race || Walks(character, third))
            player.Say("You cannot take this class.");
        else if (character.OtherClasses.Count >= Opened(character))
            player.Say("You have no open slot for another class.");
        else
        {
            ClassChanges.Add(player, thirdClassId);
            Welcome(player);
        }
    }

    public static void BuyTicket(Player player)
    {
        if (NextTicket(player) is not { } price)
            player.Say("Your next slot is not for sale.");
        else if (!CanPay(player, price))
            player.Say(price.Gold > 0 ? $"You need {price.Gold:N0} {GameConstants.CurrencyName} for that." : $"You need {price.Platinum:N0} platinum for that.");
        else if (!player.Bag.Add(ItemCatalog.SubclassTicket, 1))
            player.Say("Your bag is full.");
        else
        {
            player.Character.Gold -= price.Gold;
            player.Account.Platinum -= price.Platinum;
            player.News |= Subject.Gold | Subject.Inventory;
        }
    }

    public static void UseTicket(Player player)
    {
        var character = player.Character;
        if (Opened(character) >= SubclassSlots.MaxSlots)
        {
            player.Say("All your slots are open.");
            return;
        }
        player.Bag.Take(ItemCatalog.SubclassTicket, 1);
        character.BoughtSubclassSlots++;
        player.Say("One more subclass slot is open. A Class Master shows what it can hold.");
        player.News |= Subject.Inventory | Subject.Classes;
    }

    /// <summary>Earned by playing and opened with tickets.</summary>
    public static int Opened(Character character) => Math.Min(SubclassSlots.MaxSlots, Earned(character) + character.BoughtSubclassSlots);

    public static string NameOf(RestingClass own) =>
        FourthClassCatalog.Get(own.FourthClass)?.Name ?? ThirdClassCatalog.Get(own.ThirdClass)?.Name ?? ClassCatalog.Get(own.SecondClass)?.Name ?? own.BaseClass.ToString();

    /// <summary>All classes of the character but the first one.</summary>
    public static IEnumerable<RestingClass> Others(Character character) =>
        character.OtherClasses.Append(ClassChanges.Rest(character)).Where(own => own.Slot != MainSlot).OrderBy(own => own.Slot);

    private static RestingClass MainOf(Character character) =>
        character.OtherClasses.Find(own => own.Slot == MainSlot) ?? ClassChanges.Rest(character);

    private static int Earned(Character character)
    {
        var main = MainOf(character);
        if (main.FourthClass == 0 || main.Level < SubclassSlots.MainTicketLevel)
            return 0;
        return 1 + Math.Min(SubclassSlots.EarnedSlots - 1, Others(character).Count(own => own.Level >= ThirdClassCatalog.SubclassLevel));
    }

    private static SubclassSlots.Rung? NextTicket(Player player) => Earned(player.Character) < SubclassSlots.EarnedSlots
        ? null
        : SubclassSlots.PriceOf(Opened(player.Character) + player.Bag.Count(ItemCatalog.SubclassTicket) + 1);

    private static bool CanPay(Player player, SubclassSlots.Rung price) =>
        player.Character.Gold >= price.Gold && player.Account.Platinum >= price.Platinum;

    private static bool Walks(Character character, ThirdClassDef third) =>
        character.OtherClasses.Append(ClassChanges.Rest(character)).Any(own => ThirdClassCatalog.Get(own.ThirdClass)?.Discipline == third.Discipline);

    private static SubclassOptionDto OptionOf(Character character, ThirdClassDef third)
    {
        var flavour = SkillCatalog.SigilGroupOf(third.Discipline);
        var next = Others(character).Count() + 1;
        return new(third.Id, third.Name, third.Race, Disciplines.Blurb(third.Discipline), flavour.ToString(),
            [.. SkillCatalog.SigilsOfGroup(flavour).Select(id => SkillCatalog.Get(id)!.Name)],
            OpensSigilSlot: next <= SkillCatalog.MaxSigils ? next : 0, ThirdClassCatalog.ChangeLevel, Available: !Walks(character, third));
    }

    // A gift for each slot that is filled for the first time.
    private static void Welcome(Player player)
    {
        var character = player.Character;
        if (character.OtherClasses.Count > character.FilledSubclassSlots)
        {
            character.FilledSubclassSlots = character.OtherClasses.Count;
            foreach (var gift in (string[])[ItemCatalog.BoxWayfarerSubclass, ItemCatalog.BoxNewbieRuneChoice])
                Storage.Deliver(character, gift, 1);
            player.News |= Subject.Inventory | Subject.Storage;
        }
    }
}
