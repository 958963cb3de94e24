using Game.Shared;

namespace Game.Server;

/// <summary>Taking classes, and changing between those that a character has.</summary>
internal static class ClassChanges
{
    public static SubclassListDto ListOf(Character character) => new(
        [
            .. character.OtherClasses.Append(Rest(character)).OrderBy(own => own.Slot).Select(own => new SubclassDto(
                own.Slot, own.Race, own.BaseClass, own.SecondClass, own.ThirdClass, own.Level, Active: own.Slot == character.ClassSlot, own.FourthClass)),
        ],
        Subclasses.Opened(character), SubclassSlots.MaxSlots, Sigils.SlotsOf(character), Sigils.TreesOf(character));

    /// <summary>Any second class of the character's race and base class; later ones are given up for it.</summary>
    public static void TakeSecond(Player player, int classId)
    {
        if (ClassCatalog.Get(classId) is { } second && Suits(player, second))
            Become(player, second.Id, 0, 0);
        else
            player.Say("This class is not for you.");
    }

    /// <summary>Brings the second class that leads to it as well.</summary>
    public static void TakeThird(Player player, int classId)
    {
        if (ThirdClassCatalog.Get(classId) is not { } third || !Suits(player, ClassCatalog.Get(third.ParentSecondClassId)!))
            player.Say("This class is not for you.");
        else if (player.Level < ThirdClassCatalog.ChangeLevel)
            player.Say($"You must be level {ThirdClassCatalog.ChangeLevel} for that.");
        else if (player.Character.OtherClasses.Exists(own => Walks(own.ThirdClass, third.Discipline)))
            player.Say("Another of your classes walks this already.");
        else
            Become(player, third.ParentSecondClassId, third.Id, 0);
    }

    /// <summary>One step on the character's own path.</summary>
    public static void Advance(Player player, ClassChangeRequirements.Requirement to)
    {
        var character = player.Character;
        Become(player,
            to.Tier == 2 ? to.SecondClassId : character.SecondClass,
            to.Tier == 3 ? to.SecondClassId : character.ThirdClass,
            to.Tier == 4 ? to.SecondClassId : character.FourthClass);
    }

    /// <summary>Into the fourth class, or back out of it.</summary>
    public static void ToggleFourth(Player player)
    {
        var character = player.Character;
        if (character.ThirdClass == 0)
            player.Say("Take a third class first.");
        else
            Become(player, character.SecondClass, character.ThirdClass, character.FourthClass > 0 ? 0 : FourthClassCatalog.ForParent(character.ThirdClass)?.Id ?? 0);
    }

    /// <summary>Adds a class that begins with its third one, and plays it.</summary>
    public static void Add(Player player, int thirdClassId)
    {
        var character = player.Character;
        if (ThirdClassCatalog.Get(thirdClassId) is not { } third || ClassCatalog.Get(third.ParentSecondClassId) is not { } second)
            player.Say("There is no such class.");
        else if (character.OtherClasses.Count >= SubclassSlots.MaxSlots)
            player.Say("You have no room for another class.");
        else if (Walks(character.ThirdClass, third.Discipline) || character.OtherClasses.Exists(own => Walks(own.ThirdClass, third.Discipline)))
            player.Say("One of your classes walks this already.");
        else
        {
            var slot = Enumerable.Range(0, SubclassSlots.MaxSlots + 1).First(free => free != character.ClassSlot && !character.OtherClasses.Exists(own => own.Slot == free));
            character.OtherClasses.Add(Rest(character));
            Play(player, new(slot, second.Race, second.Base, second.Id, third.Id, FourthClass: 0,
                ThirdClassCatalog.ChangeLevel, Exp: 0, SkillPoints: 0, Skills: [], SkillBar: []));
        }
    }

    public static void Switch(Player player, int slot)
    {
        var character = player.Character;
        if (character.OtherClasses.Find(own => own.Slot == slot) is not { } next)
        {
            player.Say("You have no such class.");
            return;
        }
        character.OtherClasses.Remove(next);
        character.OtherClasses.Add(Rest(character));
        Play(player, next);
    }

    /// <summary>The character begins anew as somebody else, and keeps its name and what it carries besides gear.</summary>
    public static void Reset(Player player, Race race, BaseClass baseClass)
    {
        if (!Enum.IsDefined(race) || !Enum.IsDefined(baseClass))
            return;
        var character = player.Character;
        character.OtherClasses.Clear();
        character.Items.RemoveAll(item => ItemCatalog.Get(item.DefId)?.Slot is EquipSlot.Weapon or EquipSlot.Armor or EquipSlot.Shield or EquipSlot.Jewel);
        Play(player, new(Slot: 0, race, baseClass, 0, 0, 0, Level: 1, Exp: 0, SkillPoints: 0, Skills: [], SkillBar: []));
        StartingKit.GiveTo(character);
        foreach (var box in QuestCatalog.TutorialBoxes)
            player.Bag.Add(box, 1);
        player.RefreshSheet();
        player.News |= Subject.Inventory;
    }

    private static bool Suits(Player player, SecondClassDef second) =>
        (second.Race, second.Base) == (player.Character.Race, player.Character.BaseClass);

    private static bool Walks(int thirdClass, Discipline discipline) => ThirdClassCatalog.Get(thirdClass)?.Discipline == discipline;

    public static RestingClass Rest(Character own) => new(
        own.ClassSlot, own.Race, own.BaseClass, own.SecondClass, own.ThirdClass, own.FourthClass,
        own.Level, own.Exp, own.SkillPoints, new(own.Skills), own.SkillBar);

    private static void Become(Player player, int second, int third, int fourth)
    {
        var character = player.Character;
        (character.SecondClass, character.ThirdClass, character.FourthClass) = (second, third, fourth);
        Changed(player);
    }

    private static void Play(Player player, RestingClass next)
    {
        var character = player.Character;
        player.StopActing();
        player.Cast = null;
        (character.ClassSlot, character.Race, character.BaseClass) = (next.Slot, next.Race, next.BaseClass);
        (character.SecondClass, character.ThirdClass, character.FourthClass) = (next.SecondClass, next.ThirdClass, next.FourthClass);
        (character.Level, character.Exp, character.SkillPoints) = (next.Level, next.Exp, next.SkillPoints);
        character.Skills.Clear();
        foreach (var (skill, level) in next.Skills)
            character.Skills[skill] = level;
        character.SkillBar = next.SkillBar;
        Changed(player);
    }

    private static void Changed(Player player)
    {
        player.RefreshSheet();
        player.News |= Subject.Classes | Subject.Progress | Subject.Learned | Subject.SkillBar | Subject.Quests;
    }
}
