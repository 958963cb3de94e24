using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Everything that the classes of a race learn on their way, to read before choosing one.</summary>
internal sealed class SkillTreeWindow(GameUi ui) : Window("SkillTree", "Skill Tree", 760, 580)
{
    private const string Extras = "Swaps & Sigils";

    private ScrollList list = null!;
    private int race, baseClass, second, third;   // the chosen page on each stage; behind the last race are the extras
    private int changes;
    private bool toTop;

    protected override int Revision => HashCode.Combine(changes, ui.Icons.Revision);

    /// <summary>At the player's own classes.</summary>
    public void Open()
    {
        var own = ui.Boot.Character.ActiveClass;
        Open(own?.Race ?? Race.Human, own?.BaseClass ?? BaseClass.Fighter, own?.SecondClass ?? 0, own?.ThirdClass ?? 0);
    }

    /// <param name="secondClass">0 for none, as for the third.</param>
    public void Open(Race wantedRace, BaseClass wantedBase, int secondClass, int thirdClass)
    {
        race = Math.Max(0, Array.IndexOf([.. SkillTreeData.Races], wantedRace));
        var bases = SkillTreeData.For(SkillTreeData.Races[race]);
        baseClass = Math.Max(0, Array.FindIndex(bases, page => page.BaseClass == wantedBase));
        var seconds = bases[baseClass].Seconds;
        second = Math.Max(0, Array.FindIndex(seconds, page => page.Archetype == ClassCatalog.Get(secondClass)?.Archetype));
        third = seconds.Length == 0 ? 0 : Math.Max(0, Array.FindIndex(seconds[second].Thirds, page => page.Discipline == ThirdClassCatalog.Get(thirdClass)?.Discipline));
        toTop = true;
        changes++;
        ui.OpenWindow(this);
    }

    protected override void Build()
    {
        list = Add(new ScrollList()).Stretch(16, UiKit.TitleBarHeight + 10, 10, 14);
    }

    protected override void Refresh()
    {
        list.Rows.Clear();
        Picker("Race", [.. SkillTreeData.Races.Select(one => one.ToString()), Extras], race, chosen => (race, baseClass, second, third) = (chosen, 0, 0, 0));
        if (race == SkillTreeData.Races.Count)
            ShowExtras();
        else
            ShowClasses(SkillTreeData.Races[race]);
        list.Refit(toTop);
        toTop = false;
    }

    private void ShowClasses(Race shown)
    {
        var bases = SkillTreeData.For(shown);
        Picker("Start as", [.. bases.Select(page => page.BaseClass.ToString())], baseClass, chosen => (baseClass, second, third) = (chosen, 0, 0));
        var start = bases[baseClass];
        if (start.Seconds.Length == 0)
            return;
        Picker("2nd class", [.. start.Seconds.Select(page => page.Name)], second, chosen => (second, third) = (chosen, 0));
        var path = start.Seconds[second];
        if (path.Thirds.Length > 0)
            Picker("3rd class", [.. path.Thirds.Select(page => $"{page.ThirdName} > {page.FourthName}")], third, chosen => third = chosen);
        if (path.Blurb.Length > 0)
            list.Note(path.Blurb, size: 15);

        Section($"{shown} {start.BaseClass}", "1st class  1-19", "", start.First);
        Section("Kept for life", $"every {shown} {start.BaseClass.ToString().ToLowerInvariant()}", "The race skills and grade passives stay through every class change.", start.Life);
        Section(path.Name, "2nd class  20-39", "", path.Second);
        if (path.Thirds.Length > 0)
        {
            var end = path.Thirds[third];
            Section(end.ThirdName, "3rd class  40-75", "", end.Third);
            Section(end.FourthName, "4th class  76+", "After the Rite of Ascension.", end.Fourth);
        }
        Section("Every 4th class", "shared", "Learned by every class once ascended. The sigils are on the Swaps & Sigils tab.", SkillTreeData.Shared4th());
    }

    private void ShowExtras()
    {
        list.Note("In no path: both are bought on their own shelf, by every race.", size: 15);
        Section("Stat swaps", "40+  3rd class", "Each rank moves one point from one stat to another: at most +5 on any stat and 9 ranks in all, paid in gold, the price rising with the ranks you already own.", SkillTreeData.Swaps());
        foreach (var sigils in SkillTreeData.Sigils())
            Section($"{sigils.Name} sigils", "76+  ascended", "You take one Attack, one Defence and one Support sigil, from any flavour.", sigils.Skills);
    }

    private void Picker(string caption, string[] choices, int selected, Action<int> pick)
    {
        var row = list.Rows.Add(new Row(10));
        row.Add(new Label(caption, 14, UiKit.TextDim, TextAlign.MiddleLeft)).Wide(86);
        row.Add(new Tabs(choices, chosen =>
        {
            pick(chosen);
            changes++;
        }, 15)
        { Selected = selected }).High(36).Flexible();
    }

    private void Section(string title, string band, string note, SkillTreeSkill[] skills)
    {
        list.Rows.Add(new Element("Gap")).High(8);
        list.Rows.Add(new Label($"<b>{title}</b>   <size=14><color=#59A6FF>{band}</color></size>", 20, UiKit.Text));
        if (note.Length > 0)
            list.Note(note, size: 14);
        if (skills.Length == 0)
            list.Note("Nothing authored here yet.", size: 15);
        foreach (var skill in skills)
            AddRow(skill);
    }

    // The levels of a skill are written when they are asked for the first time.
    private void AddRow(SkillTreeSkill skill)
    {
        var entry = list.Rows.Add(new Column(2));
        var row = entry.Add(new ListRow($"<color=#59A6FF>Lv {skill.FirstLevel}</color>   {skill.Name}", ui.Icons.Skill(skill.Id)));
        if (skill.Category == SkillCategory.Passive)
            row.Icon?.Color = new(0.75f, 0.75f, 0.75f, 0.8f);
        row.Aside(new Label(skill.Category.ToString().ToUpperInvariant(), 12, ColourOf(skill.Category)));
        Label? rungs = null;
        row.Clicked += () =>
        {
            if (rungs != null)
                rungs.Visible = !rungs.Visible;
            else
                rungs = entry.Add(new Label(RungsOf(skill), 15, UiKit.Text) { Margin = new(52, 2, 8, 6) });
        };
    }

    private static string RungsOf(SkillTreeSkill skill)
    {
        var shareLevels = skill.Rungs.Select(rung => rung.Level).Distinct().Count() < skill.Rungs.Length;
        var lines = skill.Rungs.Select(rung =>
            $"<color=#59A6FF>{(shareLevels ? $"Rank {rung.Rung}" : $"Level {rung.Level}")}</color><indent=86>"
            + (string.IsNullOrEmpty(rung.Name) ? "" : $"<b>{rung.Name}</b>  ") + (rung.Text.Length > 0 ? rung.Text : "-") + "</indent>");
        return string.Join('\n', string.IsNullOrEmpty(skill.Tag) ? lines : lines.Prepend(SheetText.Dim(skill.Tag)));
    }

    private static Color ColourOf(SkillCategory category) => category switch
    {
        SkillCategory.Physical => new(0.88f, 0.52f, 0.45f),
        SkillCategory.Magic => new(0.52f, 0.68f, 0.91f),
        SkillCategory.Buff => new(0.49f, 0.8f, 0.59f),
        SkillCategory.Debuff => new(0.83f, 0.54f, 0.81f),
        SkillCategory.Heal => new(0.45f, 0.81f, 0.79f),
        _ => UiKit.TextDim,
    };
}
