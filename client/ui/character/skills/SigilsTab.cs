/*
 * Shows the sigils by flavour and lets the player commit to one. Fill stops with a note until the
 * class is known and the fourth class taken; then it counts the worn sigils against the
 * character's slots and passes both numbers to RowOf, which decides whether a row is worn, locked,
 * available or without a slot. Committing is sent as an ordinary LearnSkill command.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>The marks that a character of the fourth class can take on.</summary>
internal sealed class SigilsTab(GameUi ui, SkillNames names)
{
    /// <summary>
    /// The order in which the groups are listed; a flavour missing here would not be shown at all.
    /// </summary>
    private static readonly SkillCatalog.SigilFlavour[] Order =
    [
        SkillCatalog.SigilFlavour.Warrior, SkillCatalog.SigilFlavour.Rogue, SkillCatalog.SigilFlavour.Tank,
        SkillCatalog.SigilFlavour.Mage, SkillCatalog.SigilFlavour.Healer, SkillCatalog.SigilFlavour.Buffer,
    ];

    private readonly GameBoot boot = ui.Boot;

    public void Fill(ScrollList list)
    {
        if (boot.Character.ActiveClass is not { } active)
        {
            list.Note("Waiting for your class ...");
            return;
        }
        // A fourth class below 1 means that none has been taken.
        if (active.FourthClass < 1)
        {
            list.Note("Sigils are the mark of an awakened class.");
            list.Note("Take your 4th class at Archmaster Sevrin in Frostmere first.");
            return;
        }
        // Worn sigils have no list of their own: they are the learned skills that SigilOf
        // recognises.
        var (worn, slots) = (boot.Skills.Learned.Keys.Count(id => SkillCatalog.SigilOf(id) != null), boot.Character.SigilSlots);
        list.Note($"SIGIL SLOTS   {worn} / {slots}{(slots < SkillCatalog.MaxSigils ? $"      ({SkillCatalog.MaxSigils} is the ceiling)" : "")}", UiKit.Text);
        if (slots == 0)
            list.Note($"Each of your first three subclasses opens one at level {ThirdClassCatalog.SubclassLevel}. Your main class opens none.");
        list.Note("Committing is FREE. Any three of the eighteen, from any tree you have opened.");
        list.Note($"The Mindwright CLEARS ALL of them for {SkillCatalog.SigilResetGold:N0} Gold — one payment, nothing refunded.");
        foreach (var flavour in Order)
        {
            // An unopened group is still listed, with its rows dimmed, so that the player can see
            // what a subclass would bring.
            var open = SkillCatalog.SigilGroupUnlocked(boot.Character.SigilGroups, flavour);
            var name = flavour.ToString();
            list.Note(name.ToUpperInvariant() + (open ? "   -   open" : $"   -   LOCKED (take a {name} subclass to {ThirdClassCatalog.SubclassLevel})"),
                open ? UiKit.Accent : UiKit.TextDim);
            foreach (var id in SkillCatalog.SigilsOfGroup(flavour))
                if (SkillCatalog.Get(id) is { } skill)
                    list.Rows.Add(RowOf(skill, open, worn, slots));
        }
    }

    /// <summary>
    /// The order of the checks matters. A worn sigil reads WORN whatever the state of its tree or
    /// slots, and a locked tree is reported before a lack of slots.
    /// </summary>
    private ListRow RowOf(SkillDef skill, bool open, int worn, int slots)
    {
        ListRow Row(string state) => SkillRow.Make(ui, names, skill, names.Title(skill) + state, 1);
        if (boot.Skills.Learned.ContainsKey(skill.Id))
            return Row("      WORN").Tinted(UiKit.Accent);
        if (!open)
            return Row("      (tree locked)").Dim();
        // With 2 worn of 3 slots the button appears; 3 of 3 reads as filled, and 0 of 0 as having
        // no slots yet.
        return worn < slots
            ? Row("").Button("Commit", () => boot.SkillCommands.LearnSkill(skill.Id))
            : Row(slots > 0 ? "      (all slots filled)" : "      (no slots yet)").Dim();
    }
}
