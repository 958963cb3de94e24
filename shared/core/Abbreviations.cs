using System.Text;

namespace Game.Shared;

/// <summary>
/// A few letters for every skill and everything that can be used up, for squares without an icon. They follow from the
/// names alone and are unique: of two names that want the same letters, the one first in order gets them.
/// </summary>
public static class Abbreviations
{
    private const int Shortest = 3, Longest = 6;

    private static readonly char[] Separators = [' ', '-', '\'', '(', ')', ',', ':'];

    /// <summary>Words that give no letter.</summary>
    public static IReadOnlySet<string> Noise { get; } =
        new HashSet<string>(StringComparer.OrdinalIgnoreCase) { "of", "the", "a", "an", "and", "to" };

    /// <summary>Letters that do not follow from the name.</summary>
    public static IReadOnlyDictionary<string, string> Overrides { get; } = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase)
    {
        ["Ultimate Scroll of Return"] = "URet",
        ["Ultimate Scroll of Resurrection"] = "URes",
        ["Scroll of Return"] = "Ret",
        ["Scroll of Resurrection"] = "Res",
    };

    private static readonly Lazy<Dictionary<string, string>> Labels = new(Build);

    /// <summary>By the name shown.</summary>
    public static IReadOnlyDictionary<string, string> All => Labels.Value;

    public static string For(string displayName) => Labels.Value.TryGetValue(displayName, out var label) ? label : Derive(displayName, Shortest);

    public static string ForItem(ItemDef def) => For(LabelSource(def));

    /// <summary>The name that an item's letters are made of.</summary>
    public static string LabelSource(ItemDef def) => string.IsNullOrEmpty(def.BarName) ? def.Name : def.BarName;

    /// <exception cref="InvalidOperationException">Two names share their letters.</exception>
    public static void Validate()
    {
        var doubles = Labels.Value.GroupBy(entry => entry.Value, entry => entry.Key).Where(group => group.Count() > 1)
            .Select(group => $"{group.Key} <- {string.Join(", ", group)}").ToList();
        if (doubles.Count > 0)
            throw new InvalidOperationException("Duplicate skill/item abbreviations: " + string.Join(" | ", doubles));
    }

    /// <summary>The names that get letters of their own.</summary>
    public static IEnumerable<string> Names() =>
        SkillCatalog.AllSkills.Select(skill => skill.Name)
            .Concat(ItemCatalog.AllItems.Where(item => item.Slot is EquipSlot.Consumable or EquipSlot.Scroll).Select(LabelSource));

    public static Dictionary<string, string> Build() => Build(Names());

    public static Dictionary<string, string> Build(IEnumerable<string> names)
    {
        var sorted = names.Distinct().Order(StringComparer.Ordinal).ToList();
        var labels = new Dictionary<string, string>(StringComparer.Ordinal);
        foreach (var name in sorted)
            if (Overrides.TryGetValue(name, out var label))
                labels[name] = label;
        var used = new HashSet<string>(labels.Values, StringComparer.Ordinal);
        foreach (var name in sorted)
            if (!labels.ContainsKey(name))
                labels[name] = Candidates(name).First(used.Add);
        return labels;
    }

    /// <summary>The letters of a name at a width, whoever else has them.</summary>
    public static string Derive(string name, int width)
    {
        var words = name.Split(Separators, StringSplitOptions.RemoveEmptyEntries).Where(word => !Noise.Contains(word)).ToArray();
        if (words.Length == 0)
            return Start(name, width);
        if (words.Length == 1)
            return Start(Capitalize(words[0]), width);
        var label = new StringBuilder(width);
        foreach (var word in words.Take(width))
            label.Append(char.ToUpperInvariant(word[0]));
        // The last word fills what is left.
        return label.Append(Start(words[^1][1..].ToLowerInvariant(), width - label.Length)).ToString();
    }

    public static string Capitalize(string text) => text.Length == 0 ? text : char.ToUpperInvariant(text[0]) + text[1..].ToLowerInvariant();

    private static IEnumerable<string> Candidates(string name)
    {
        for (var width = Shortest; width <= Longest; width++)
            yield return Derive(name, width);
        for (var number = 2; ; number++)
            yield return Derive(name, Shortest + 1) + number;
    }

    private static string Start(string text, int length) => text.Length <= length ? text : text[..length];
}
