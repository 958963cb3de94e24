/*
 * Builds the staff page for a character's classes and crafting, as one of four views. Fill draws
 * the view that the field names, and links only change that field for the next Fill. The buttons
 * send debug or admin requests and alter no character data here. What the page shows is read from
 * CharacterState and CraftState on each fill, so a result appears once those states have changed.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>Changes the staff member's own character: level, classes, craft, race and looks.</summary>
internal sealed class ClassTab(CharacterState character, CraftState craft, StaffCommands staffCommands, LookChoice look) : StaffTab
{
    private enum View { Main, AddClass, Reset, Look }

    /// <summary>
    /// The first number is the generic level and the others are spent out of it: in each preset
    /// they add up to no more than it, as in armour 8 + scribe 2 = 10. The values are positional
    /// and must keep the order of CraftLevels.
    /// </summary>
    private static readonly (string Name, CraftLevels Levels)[] CraftPresets =
    [
        // generic, weapon, armour, jewels, apothecary, scribe
        ("Craft levels: all 0", new(0, 0, 0, 0, 0, 0)),
        ("Craft levels: generic 10, none spent", new(10, 0, 0, 0, 0, 0)),
        ("Craft levels: weapon 10", new(10, 10, 0, 0, 0, 0)),
        ("Craft levels: armour 8 + scribe 2", new(10, 0, 8, 0, 0, 2)),
        ("Craft levels: apothecary 10", new(10, 0, 0, 0, 10, 0)),
        ("Craft levels: scribe 5 + apothecary 5", new(10, 0, 0, 0, 5, 5)),
        ("Craft levels: all five L2", new(10, 2, 2, 2, 2, 2)),
    ];

    private View view;

    private readonly record struct CraftLevels(int Generic, int Weapon, int Armour, int Jewels, int Apothecary, int Scribe);

    /// <summary>
    /// Reads the craft state anew on each use, so a button that uses it when clicked starts from
    /// the levels of that moment, not from those of the last fill.
    /// </summary>
    private CraftLevels Levels => new(
        craft.Level, LevelIn(CraftType.Weapon), LevelIn(CraftType.Armour), LevelIn(CraftType.Jewels), LevelIn(CraftType.Apothecary),
        LevelIn(CraftType.Scribe));

    /// <summary>
    /// Covers the two states that the fills read, but not the view. A fill that comes to depend on
    /// further state needs that state added here.
    /// </summary>
    public override int Revision => HashCode.Combine(character.Subclasses, craft.Revision);

    /// <summary>
    /// Entering the tab starts at the main list, even if it was left in a sub-view.
    /// </summary>
    public override void Enter() => view = View.Main;

    public override void Fill(StaffPage page)
    {
        // Only the sub-views get a way back, since the main list is where it leads.
        if (view != View.Main)
            page.Link("< Back", () => view = View.Main);
        switch (view)
        {
            case View.Main: FillMain(page); break;
            case View.AddClass: FillAddClass(page); break;
            case View.Reset: FillReset(page); break;
            case View.Look: look.Fill(page); break;
        }
    }

    private void FillMain(StaffPage page)
    {
        page.Title = "Classes, crafting, subclasses and reset";
        page.Header("Level");
        // The loop variables are new for each entry, so each button sends its own step; negative
        // steps lower the level.
        foreach (var (text, step) in new[] { ("Level +1", 1), ("Level +10", 10), ("Level -1", -1), ("Level -10", -10) })
            page.Send(text, "level", net => net.DebugLevelAsync(step));
        page.Header("Skills");
        page.Send("Give all skills (to my level)", "learn all", net => net.DebugLearnAllAsync());
        FillClassChange(page);
        FillFourthClass(page);
        FillCraft(page);
        FillSlots(page);
        page.Header("Reset character (re-roll, same char)");
        page.Link("Reset -> pick race & class >", () => view = View.Reset);
        page.Header("Look (body, hair, colour, skin)");
        // TakeOwn runs on the click and not in Fill, so drawing the look view again does not
        // repeat it.
        page.Link("Change look >", () =>
        {
            look.TakeOwn();
            view = View.Look;
        });
        page.Header("Limits");
        page.Send("Reset my daily limits", "resetlimits", net => net.AdminCommandAsync("resetlimits", ""));
    }

    private void FillClassChange(StaffPage page)
    {
        var own = character.ActiveClass;
        page.Header("Change class — pick a discipline to get 2nd + 3rd at once");
        // Without an active class the comparison with null is false and no note appears. The note
        // does not hold back the buttons below, which are offered at any level.
        if (own?.Level < ThirdClassCatalog.ChangeLevel)
            page.Note($"Lv {own.Level} — disciplines need level {ThirdClassCatalog.ChangeLevel} (the Func tab levels you).");

        // Leaves out the active class, so its own discipline stays on offer and can carry the
        // current mark.
        var takenElsewhere = DisciplinesOf(character.Subclasses.Where(other => !other.Active));
        // With an active class, only second classes of the same race and base class are offered;
        // without one, all playable ones are.
        var offered = ClassCatalog.Playable.Where(def => own == null || (def.Race, def.Base) == (own.Race, own.BaseClass));
        // The invariant culture keeps the names in the same order whatever the language of the
        // machine.
        foreach (var second in offered.OrderBy(def => def.Race).ThenBy(def => def.Name, StringComparer.InvariantCulture))
        {
            page.Send($"{NameOf(second.Race, second.Name)}  (2nd only){Mark(own?.SecondClass == second.Id)}", "2nd class", net => net.DebugSecondClassAsync(second.Id));
            foreach (var third in ThirdClassCatalog.ForParent(second.Id))
            {
                // A discipline that another class of this character holds stays in the list as a
                // note, so the reader sees why it cannot be picked.
                if (takenElsewhere.Contains(third.Discipline))
                    page.Note($"     {third.Name} — another of your classes walks this");
                else
                    page.Send($"     -> {third.Name}{Mark(own?.ThirdClass == third.Id)}", "3rd class", net => net.DebugThirdClassAsync(third.Id));
            }
        }

        static string Mark(bool current) => current ? "   <- current" : "";
    }

    private void FillFourthClass(StaffPage page)
    {
        page.Header($"4th class (level {FourthClassCatalog.ChangeLevel} in the real path)");
        // The cases go from the missing third class, which also covers having no active class, to
        // a fourth class already held, to one that can be reached. If the third class has no
        // successor, only the header is shown.
        if (character.ActiveClass is not { ThirdClass: > 0 } own)
            page.Note("Take a 3rd class first — a 4th class ascends one.");
        else if (FourthClassCatalog.Get(own.FourthClass) is { } fourth)
            Change($"Drop back from {fourth.Name} to {ThirdClassCatalog.Get(own.ThirdClass)?.Name}");
        else if (FourthClassCatalog.ForParent(own.ThirdClass) is { } next)
            Change($"Ascend -> {next.Name}");

        // Both directions send the same request without an argument; only the button's text tells
        // which way it goes.
        void Change(string text) => page.Send(text, "4th class", net => net.DebugFourthClassAsync());
    }

    private void FillCraft(StaffPage page)
    {
        // One snapshot for the header. The buttons below do not use it.
        var now = Levels;
        page.Header($"Crafting (L{now.Generic} · w{now.Weapon} a{now.Armour} j{now.Jewels} p{now.Apothecary} s{now.Scribe}"
            + $" · {craft.PointsFree} free{(craft.IsCrafter ? "" : " · not a crafter")})");
        if (!craft.IsCrafter)
            page.Send("Become crafter", "become crafter", net => net.DebugBecomeCrafterAsync());
        // A preset replaces all six levels at once, whatever the character has now.
        foreach (var (name, levels) in CraftPresets)
            page.Action(name, () => SetCraft(levels));
        // Levels is read on the click and keeps the five craft types as they are. At the maximum
        // the same levels are sent again.
        page.Action("Generic craft level +1", () => SetCraft(Levels with { Generic = Math.Min(Crafting.MaxCraftLevel, craft.Level + 1) }));
    }

    private void FillSlots(StaffPage page)
    {
        page.Header("Classes (subclass)");
        // The class being played is a note, as there is nothing to switch to; the others send
        // their slot number.
        foreach (var own in character.Subclasses)
        {
            var text = $"#{own.Slot} {NameOf(own)} Lv{own.Level}";
            if (own.Active)
                page.Note(text + "   <- playing");
            else
                page.Send("Switch to " + text, "subclass", net => net.SwitchSubclassAsync(own.Slot));
        }
        page.Link("+ Add a class (discipline) >", () => view = View.AddClass);
    }

    private void FillAddClass(StaffPage page)
    {
        page.Title = $"Add a class — each must be Lv {ThirdClassCatalog.SubclassLevel}+ with its 3rd class (admins exempt)";
        // Counts the active class too, unlike the list for changing class, because a new class may
        // not repeat any discipline already held.
        var taken = DisciplinesOf(character.Subclasses);
        // A taken discipline drops out for all races. The level named in the title is not checked
        // here.
        foreach (var third in ThirdClassCatalog.Playable.Where(def => !taken.Contains(def.Discipline)).OrderBy(def => def.Discipline).ThenBy(def => def.Race))
            page.Send(NameOf(third.Race, third.Name), "add class", net => net.DebugAddSubclassAsync(third.Id));
    }

    private void FillReset(StaffPage page)
    {
        page.Title = "Reset character — re-roll this character, same slot";
        page.Note("Keeps the character and its name; level, skills, class and gear start over.");
        foreach (var race in Enum.GetValues<Race>())
        {
            // Each pair of race and base class gets a button, and a click sends the reset without
            // a further question.
            foreach (var baseClass in Enum.GetValues<BaseClass>())
                page.Action($"Reset -> {race} {baseClass}", () =>
                {
                    // The new classes bring the main list back when they arrive.
                    view = View.Main;
                    staffCommands.Debug(net => net.DebugResetAsync(race, baseClass), "reset");
                });
        }
    }

    /// <summary>
    /// Sends all six levels as absolute values, not as differences, so a caller that means to
    /// change one has to pass the other five along.
    /// </summary>
    private void SetCraft(CraftLevels to) =>
        staffCommands.Debug(net => net.DebugSetCraftLevelsAsync(to.Generic, to.Weapon, to.Armour, to.Jewels, to.Apothecary, to.Scribe),
        "craft levels");

    private int LevelIn(CraftType type) => craft.TypeLevel((int)type);

    /// <summary>
    /// A class whose third class is not in the catalog yields null, which OfType drops, so it
    /// blocks no discipline. Two classes of which one has a third class give a set of one.
    /// </summary>
    private static HashSet<Discipline> DisciplinesOf(IEnumerable<SubclassDto> classes) =>
        [.. classes.Select(own => ThirdClassCatalog.Get(own.ThirdClass)).OfType<ThirdClassDef>().Select(def => def.Discipline)];

    // By the latest class taken.
    private static string NameOf(SubclassDto own) =>
        FourthClassCatalog.Get(own.FourthClass) is { } fourth ? NameOf(fourth.Race, fourth.Name)
        : ThirdClassCatalog.Get(own.ThirdClass) is { } third ? NameOf(third.Race, third.Name)
        : $"{own.Race} {own.BaseClass}";

    // Some classes are named after their race.
    private static string NameOf(Race race, string name) => name.StartsWith(race.ToString(), StringComparison.Ordinal) ? name : $"{race} {name}";
}
