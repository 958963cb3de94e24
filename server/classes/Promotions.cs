using System.Globalization;
using Game.Shared;

namespace Game.Server;

/// <summary>The class changes that a Class Master makes: offered with what they ask for, and checked again when they are taken.</summary>
internal static class Promotions
{
    public static ClassChangeOption[] OfferedTo(Player player, string npcId) =>
    [
        .. ClassChangeRequirements.AtNpc(npcId).Where(row => IsNext(player.Character, row)).Select(row => OptionOf(player, row)),
        .. player.Character.OtherClasses.Where(own => own.ThirdClass > 0 && ClassChangeRequirements.AtNpc(npcId).Any()).Select(OptionOf),
    ];

    public static void Take(Player player, string npcId, string classId)
    {
        var id = int.TryParse(classId, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;
        if (player.Character.OtherClasses.Find(own => own.ThirdClass == id) is { } resting && ClassChangeRequirements.AtNpc(npcId).Any())
        {
            ClassChanges.Switch(player, resting.Slot);
            return;
        }
        if (ClassChangeRequirements.AtNpc(npcId).FirstOrDefault(row => row.SecondClassId == id) is not { } wanted || !IsNext(player.Character, wanted))
        {
            player.Say("This class is not for you.");
            return;
        }
        if (!Meets(player, wanted))
        {
            player.Say($"To become a {wanted.ClassName} you must be level {wanted.MinLevel} and hold {string.Join(", ", wanted.RequiredItemIds.Select(ItemCatalog.NameOf))}.");
            return;
        }
        foreach (var item in wanted.RequiredItemIds)
            player.Bag.Take(item, 1);
        player.News |= Subject.Inventory;
        ClassChanges.Advance(player, wanted);
        player.Say($"Your class is now {wanted.ClassName}.");
    }

    // Whether the class is one step ahead on the character's own path.
    private static bool IsNext(Character character, ClassChangeRequirements.Requirement row) => row.Tier switch
    {
        2 => character.SecondClass == 0 && ClassCatalog.Get(row.SecondClassId) is { } second
            && (second.Race, second.Base) == (character.Race, character.BaseClass),
        3 => character.ThirdClass == 0 && character.SecondClass == row.RequiredCurrentClass,
        _ => character.FourthClass == 0 && character.ThirdClass == row.RequiredCurrentClass,
    };

    private static bool Meets(Player player, ClassChangeRequirements.Requirement row) =>
        player.Level >= row.MinLevel && (RateConfig.FreeClassChange || row.RequiredItemIds.All(item => player.Bag.Count(item) > 0));

    private static ClassChangeOption OptionOf(Player player, ClassChangeRequirements.Requirement row)
    {
        var about = row.Tier == 2
            ? ClassCatalog.ArchetypeBlurb(ClassCatalog.Get(row.SecondClassId)!.Archetype)
            : Disciplines.Blurb(ThirdClassCatalog.Get(row.Tier == 3 ? row.SecondClassId : row.RequiredCurrentClass)!.Discipline);
        return new(row.SecondClassId, row.ClassName, Meets(player, row),
            [.. row.RequiredItemIds.Select(ItemCatalog.NameOf)],
            [.. row.RequiredItemIds.Select(item => player.Bag.Count(item) > 0)],
            player.Level < row.MinLevel ? $"{about}\nFrom level {row.MinLevel}." : about);
    }

    // A class that the character has already is taken up again for nothing.
    private static ClassChangeOption OptionOf(RestingClass own) =>
        new(own.ThirdClass, Subclasses.NameOf(own), Meets: true, [], [], $"One of your own classes, level {own.Level}. Your present one rests meanwhile.");
}
