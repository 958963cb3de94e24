/*
 * Drives a Visitor through the staff commands and the staff panel, and fails with an exception if
 * a step has no effect. Play enters the world, looks into another player's bag and then works
 * through the panel tab by tab. Most steps click, wait with Until for the changed state to reach
 * the client, and take a picture. Without a picture folder the settling times are skipped as well,
 * so only the Until calls keep the order.
 */
using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>Uses the tools of staff in the running game, by mouse and keyboard only.</summary>
internal static class StaffTour
{
    public static void Play(int width, int height, string? pictures, params string[] options)
    {
        using var staff = new Visitor(width, height, pictures, ["--login", "tester", "--character", "Mira", "--set", "cam.pitch=40", "--set", "cam.distance=9", .. options]);
        staff.UntilInWorld();
        LookIntoBag(staff);   // the panel takes the staff member away
        staff.Click("Menu");
        staff.Click("Admin");
        UsePanel(staff);
    }

    private static void UsePanel(Visitor staff)
    {
        staff.Click("S 80");
        staff.Picture("equip", settle: 1);
        staff.Click("* Full Heavy Set");
        staff.Until(() => staff.Boot.Bag.Count("heavy_t80") == 1, "a set of armour");

        staff.Click("Func");
        staff.Click("+10,000,000 Gold");
        staff.Click("Full Buffs (1h)");
        staff.Until(() => staff.Boot.Character.Gold > 10_000_000 && staff.Boot.Skills.Buffs.Length > 5, "gold and buffs");
        staff.Picture("functions", settle: 1);

        staff.Click("Class");
        // Four times ten levels on top of level 1 make the 41 awaited below.
        for (var i = 0; i < 4; i++)
            staff.Click("Level +10");
        staff.Until(() => staff.Boot.Character.ActiveClass?.Level == 41, "the level");
        // Click matches the beginning of a button's text, so the leading spaces count.
        staff.Click("     -> ");
        staff.Until(() => staff.Boot.Character.ActiveClass?.ThirdClass > 0, "the class");
        staff.Click("Give all skills");
        staff.Until(() => staff.Boot.Skills.Learned.Count > 20, "the skills");
        staff.Picture("class", settle: 1);
        staff.Click("Change look >");
        staff.Click("Female");
        staff.Click("Red");
        staff.Until(() => staff.Self is { Gender: Gender.Female, HairColor: 7 }, "the new look");
        staff.Picture("look", settle: 1);

        staff.Click("TP");
        staff.Click("Cities >");
        staff.Click("Greymarsh");
        // Arrival is judged by position alone, so the journey has to start west of this line.
        staff.Until(() => staff.Self.X > 35000, "the journey");
        staff.Picture("teleport", settle: 2);

        staff.Click("Tune");
        staff.Until(() => staff.Boot.Staff.DebugConfig != null, "the settings");
        staff.Click(staff.Find(element => element is TextField && Visitor.TextOf(element.Parent!) == "Exp rate x")!);
        // End puts the cursor behind the old value, so typing 5 turns 1 into 15. The check below
        // holds only if the field showed 1 before.
        staff.Press(Key.End);
        staff.Type("5");
        staff.Click("Apply");
        staff.Until(() => staff.Boot.Staff.DebugConfig!.ExpRate == 15, "the new rate");
        staff.Picture("tuning", settle: 1);
        staff.Press(Key.Escape);
    }

    private static void LookIntoBag(Visitor staff)
    {
        var friend = staff.Meet("Torben");
        staff.Boot.ChatLine.Say("/bag torben");
        staff.Until(() => staff.Reads("Torben's bag"), "the bag");
        staff.Picture("bag", settle: 1);
        staff.Click(RowOf(staff, "Healing Potion"));
        staff.Picture("remove");
        staff.Click("Remove");
        staff.Until(() => staff.Find(Row("Healing Potion")) == null, "the bag without it");

        staff.Boot.ChatLine.Say("/give torben");
        staff.Until(() => staff.Reads("Give to Torben"), "the own bag");
        staff.Click(RowOf(staff, "Healing Potion"));
        staff.Picture("give", settle: 1);
        staff.Click("Give");
        // Counts the staff member's own bag, so the result depends on how many potions it held at
        // the start. The row reads Healing Potion, but the item's id is potion_minor.
        staff.Until(() => staff.Boot.Bag.Count("potion_minor") == 19, "the gift");
        staff.Press(Key.Escape);
        _ = friend.DisposeAsync();
    }

    /// <summary>
    /// Does not wait, unlike Click with a text, so the list has to be on the screen already.
    /// </summary>
    private static Element RowOf(Visitor staff, string item) => staff.Find(Row(item))!;

    /// <summary>
    /// Returns a test rather than a row, so it can also show that the row is gone.
    /// </summary>
    private static Func<Element, bool> Row(string item) => element => element is ItemRow row && Texts(row).Any(text => text.Contains(item));

    private static IEnumerable<string> Texts(Element branch) => branch is Label label ? [label.Text] : branch.Children.SelectMany(Texts);
}
