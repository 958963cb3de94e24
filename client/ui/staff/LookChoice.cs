/*
 * Holds the four values of a look and sends them to the server together whenever one is tapped.
 * TakeOwn has to run before Fill, or values that were not touched would be sent as their defaults
 * instead of as the character has them.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>Body, hair and skin of the own character. Every tap is sent at once.</summary>
internal sealed class LookChoice(Session session, StaffCommands staffCommands)
{
    private Gender gender;
    /// <summary>
    /// Positions in the name lists of Appearance, counted from 0.
    /// </summary>
    private int hair, colour, skin;

    /// <summary>Begins with the character as it looks now.</summary>
    public void TakeOwn()
    {
        // Without an own character the earlier values stay.
        if (session.Self is { } own)
            (gender, hair, colour, skin) = (own.Gender, own.Hair, own.HairColor, own.Skin);
    }

    public void Fill(StaffPage page)
    {
        page.Title = "Change look — applied on every tap";
        page.Header("Body");
        page.Chips([(Gender.Male, "Male"), (Gender.Female, "Female")], gender, chosen => Apply(ref gender, chosen));
        page.Header("Hair");
        // The styles depend on the chosen body, so this row changes after a tap on the other one.
        page.Chips(Numbered(Appearance.HairStyleNames(gender)), hair, chosen => Apply(ref hair, chosen), perRow: 3);
        page.Header("Hair colour");
        page.Chips(Numbered(Appearance.HairColorNames), colour, chosen => Apply(ref colour, chosen), perRow: 4);
        page.Header("Skin");
        page.Chips(Numbered(Appearance.SkinToneNames), skin, chosen => Apply(ref skin, chosen), perRow: 5);
        page.Note("Race and class: Reset character, one row up.");
    }

    /// <summary>
    /// The field is set first, because the text is built from all four. Hair 2, colour 1 and skin 3
    /// end the text with "2 1 3", after the number of the body. The text is finished before the
    /// call, so a later tap cannot alter it.
    /// </summary>
    private void Apply<T>(ref T field, T chosen)
    {
        field = chosen;
        var look = $"{(int)gender} {hair} {colour} {skin}";
        staffCommands.Debug(net => net.AdminCommandAsync("look", look), "look");
    }

    /// <summary>
    /// The position is the value that is sent, so the order of the names matters.
    /// </summary>
    private static IEnumerable<(int, string)> Numbered(string[] names) => names.Select((name, index) => (index, name));
}
