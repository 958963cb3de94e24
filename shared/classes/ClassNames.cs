namespace Game.Shared;

/// <summary>What each race calls its third and fourth classes.</summary>
public static class ClassNames
{
    public readonly record struct Pair(string Third, string Fourth);

    /// <summary>Holds only the disciplines that a race can take.</summary>
    public static IReadOnlyDictionary<(Discipline Discipline, Race Race), Pair> Table { get; } =
        new OrderedDictionary<(Discipline Discipline, Race Race), Pair>
        {
            [(Discipline.Bulwark, Race.Human)] = new("Iron Guard", "Knight Commander"),
            [(Discipline.Bulwark, Race.Elf)] = new("Templar", "Paladin"),
            [(Discipline.Bulwark, Race.Demon)] = new("Dread Knight", "Abyssal Knight"),
            [(Discipline.Ravager, Race.Human)] = new("Champion", "Sword Master"),
            [(Discipline.Ravager, Race.Elf)] = new("Swiftblade", "Sword Saint"),
            [(Discipline.Ravager, Race.Demon)] = new("Ravager", "Berserker"),
            [(Discipline.Warlord, Race.Human)] = new("Vanguard", "War Master"),
            [(Discipline.Warlord, Race.Elf)] = new("Skirmisher", "War Storm"),
            [(Discipline.Warlord, Race.Demon)] = new("Warborn", "Warbringer"),
            [(Discipline.Nullblade, Race.Human)] = new("Assassin", "Nullblade"),
            [(Discipline.Phantom, Race.Elf)] = new("Phantom", "Shadowblade"),
            [(Discipline.Venomweaver, Race.Demon)] = new("Stalker", "Venomblade"),
            [(Discipline.Sharpshooter, Race.Human)] = new("Sharpshooter", "Deadeye"),
            [(Discipline.Trapper, Race.Elf)] = new("Sentinel", "Trapper"),
            [(Discipline.Hunter, Race.Demon)] = new("Soultracker", "Soulhunter"),
            [(Discipline.Magus, Race.Human)] = new("Mana Adept", "Arcane Master"),
            [(Discipline.Magus, Race.Elf)] = new("Water Adept", "Ice Master"),
            [(Discipline.Magus, Race.Demon)] = new("Fire Adept", "Inferno Master"),
            [(Discipline.Lightbringer, Race.Human)] = new("Holy Priest", "Holy Messenger"),
            [(Discipline.Lightbringer, Race.Elf)] = new("Forest Whisperer", "Forest Elder"),
            [(Discipline.Lightbringer, Race.Demon)] = new("Dark Healer", "Occultist"),
            [(Discipline.Warchanter, Race.Human)] = new("Doctor", "War Doctor"),
            [(Discipline.Warchanter, Race.Elf)] = new("Harmonist", "War Harmonist"),
            [(Discipline.Warchanter, Race.Demon)] = new("Dreadcaller", "Warlock"),
        };

    public static string Third(Discipline discipline, Race race) =>
        Table.TryGetValue((discipline, race), out var names) ? names.Third : discipline.ToString();

    public static string Fourth(Discipline discipline, Race race) =>
        Table.TryGetValue((discipline, race), out var names) ? names.Fourth : discipline.ToString();

    /// <summary>One line for every class name that a later class repeats; empty while the table is sound.</summary>
    public static IEnumerable<string> DuplicateNames()
    {
        var seen = new Dictionary<string, (Discipline Discipline, Race Race, string Stage)>(StringComparer.Ordinal);
        foreach (var ((discipline, race), names) in Table)
        {
            foreach (var (name, stage) in new[] { (names.Third, "3rd"), (names.Fourth, "4th") })
            {
                if (seen.TryGetValue(name, out var first))
                    yield return $"'{name}' is both {first.Race} {first.Discipline} {first.Stage} and {race} {discipline} {stage}";
                else
                    seen[name] = (discipline, race, stage);
            }
        }
    }
}
