using System.Buffers.Text;
using System.Text;

namespace Game.Shared;

/// <summary>
/// The SP prices of all that classes learn. <c>sp-prices.csv</c> has a row for each: race, base class, archetype, discipline,
/// fourth class (0 or 1), skill, level, price. <c>tools/prices</c> writes it.
/// </summary>
internal static class SpPriceSheet
{
    public const string FileName = "sp-prices.csv";

    private const int KeyFields = 5;

    public static void Apply(ClassSkillRegistry classes)
    {
        using var stream = typeof(SpPriceSheet).Assembly.GetManifestResourceStream(FileName)!;
        var text = new byte[stream.Length];
        stream.ReadExactly(text);
        Apply(classes, text);
    }

    /// <summary>A row that no class has is ignored.</summary>
    internal static void Apply(ClassSkillRegistry classes, ReadOnlySpan<byte> sheet)
    {
        var byName = new Dictionary<string, ClassSkill[]>();
        foreach (var (key, skills) in classes.All)
            byName[NameOf(key)] = skills;

        // Rows stand in the order of the tables, so the next one is nearly always the one after the last.
        ReadOnlySpan<byte> name = [];
        ClassSkill[] rows = [];
        var next = 0;
        while (sheet.Length > 0)
        {
            var end = sheet.IndexOf((byte)'\n');
            var line = end < 0 ? sheet : sheet[..end];
            sheet = end < 0 ? [] : sheet[(end + 1)..];
            line = line.TrimEnd((byte)'\r');
            if (line.IsEmpty)
                continue;

            var fields = line;
            for (var i = 0; i < KeyFields; i++)
                Field(ref fields, line);
            var lineName = line[..(line.Length - fields.Length - 1)];
            if (!lineName.SequenceEqual(name))
            {
                name = lineName;
                rows = byName.GetValueOrDefault(Encoding.UTF8.GetString(name)) ?? [];
                next = 0;
            }

            var skillId = Field(ref fields, line);
            var level = Number(Field(ref fields, line), line);
            var price = Number(fields, line);
            for (var i = 0; i < rows.Length; i++)
            {
                var at = (next + i) % rows.Length;
                if (rows[at].LearnLevel != level || !Ascii.Equals(skillId, rows[at].SkillId))
                    continue;
                if (rows[at].SpCost != price)
                    rows[at] = rows[at] with { SpCost = price };
                next = at + 1;
                break;
            }
        }
    }

    /// <summary>The first fields of a class's rows.</summary>
    public static string NameOf(ClassKey key) =>
        $"{key.Race},{key.Base},{key.Archetype?.ToString() ?? "-"},{key.Discipline?.ToString() ?? "-"},{(key.Fourth ? 1 : 0)}";

    private static ReadOnlySpan<byte> Field(ref ReadOnlySpan<byte> rest, ReadOnlySpan<byte> line)
    {
        var comma = rest.IndexOf((byte)',');
        if (comma < 0)
            throw Broken(line);
        var field = rest[..comma];
        rest = rest[(comma + 1)..];
        return field;
    }

    private static int Number(ReadOnlySpan<byte> field, ReadOnlySpan<byte> line) =>
        Utf8Parser.TryParse(field, out int value, out var read) && read == field.Length ? value : throw Broken(line);

    private static InvalidOperationException Broken(ReadOnlySpan<byte> line) =>
        new($"Bad row in the SP price sheet: '{Encoding.UTF8.GetString(line)}'.");
}
