/*
 * Turns a mob's name into the middle part of a model key, which ModelLibrary builds its first
 * choices from. The table is searched from the top, so a longer phrase must stand before the word
 * it contains: were "Orc" above "Orc Captain", captains would get the plain orc's body.
 */
namespace Game.Client;

/// <summary>Creatures look like their names: a word of the name chooses the body. Those without such a word share the body of their sort.</summary>
internal static class MobBody
{
    // The first word that a name holds counts.
    public static readonly (string Word, string Body)[] All =
    [
        ("Goblin", "goblin"),
        ("Orc Overlord", "orcchief"),
        ("Orc Commander", "orcchief"),
        ("Orc Captain", "orcchief"),
        ("Orc", "orc"),
        ("Brute", "brute"),
        ("Werewolf", "werewolf"),
        ("Lizardman", "lizardman"),
        ("Ratman", "ratman"),
        ("Wildhorn", "wildhorn"),
        ("Redhorn General", "redhornchief"),
        ("Redhorn", "redhorn"),
        ("Harpy", "harpy"),
        ("Medusa", "medusa"),
        ("Watchman", "guard"),
        ("Warden", "guard"),
        ("Longbow", "guard"),
        ("Knight", "knight"),
        ("Lich", "undead_mage"),
        ("Disciple", "humanoid_mage"),
        ("Hollow", "humanoid_mage"),
        ("Imp", "imp"),
        ("Fallen", "fallenangel"),
        ("Dummy", "dummy"),
        ("Ghost", "ghost"),
        ("Wraith", "ghost"),
        ("Cursed Blade", "cursedblade"),
        ("Kookaburra", "bird"),
        ("Wyrm", "wyrm"),
        ("Grizzly", "bear"),
        ("Beetle", "beetle"),
        ("Crawler", "crawler"),
        ("Spider", "spider"),
        ("Swarmling", "swarmling"),
        ("Basilisk", "basilisk"),
        ("skitter", "skitter"),
        ("Fox", "fox"),
        ("Pup", "pup"),
        ("Hound", "hound"),
        ("Dire Beast", "direbeast"),
        ("Thornback", "boar"),
        ("Buffalo", "buffalo"),
    ];

    /// <summary>
    /// Words match anywhere in the name, even inside a longer word, and upper and lower case
    /// differ. Without a match, or with a null name, Find returns the default pair, whose Body is
    /// null.
    /// </summary>
    public static string? Of(string? name) => Array.Find(All, body => name?.Contains(body.Word, StringComparison.Ordinal) == true).Body;
}
