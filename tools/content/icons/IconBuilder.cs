using Game.Shared;

namespace Game.Content;

/// <summary>Paints the icons of skills, items and actions, and that of the program.</summary>
internal sealed class IconBuilder : IContentBuilder
{
    private const int Size = 96;
    private const string Emblem = "Ui/Emblem";
    private static readonly int[] EmblemSizes = [16, 24, 32, 48, 64, 128, 256];

    public string Name => "icons";
    public IEnumerable<string> Sources => ["tools/content/icons", "shared/skills", "shared/items", "shared/commands"];
    public IEnumerable<string> Keys => All().Select(icon => icon.Key).Append(Emblem);

    public static IEnumerable<(string Key, IconLook Look)> All() =>
        SkillCatalog.AllSkills.Select(skill => ("SkillIcons/" + skill.Id, SkillLooks.Of(skill)))
            .Concat(ThingLooks.Items.Select(entry => ("ItemIcons/" + entry.Key, entry.Value)))
            .Concat(ThingLooks.Actions.Select(entry => ("ActionIcons/" + entry.Key, entry.Value)));

    public void Build(string folder, string only, Action<string> made)
    {
        foreach (var kind in (string[])["SkillIcons", "ItemIcons", "ActionIcons", "Ui"])
            Directory.CreateDirectory(Path.Combine(folder, kind));
        Parallel.ForEach(All().Where(icon => icon.Key.Contains(only, StringComparison.OrdinalIgnoreCase)), icon =>
        {
            File.WriteAllBytes(Path.Combine(folder, icon.Key + ".png"), IconPainter.Paint(icon.Look, Size));
            made(icon.Key);
        });
        if (!Emblem.Contains(only, StringComparison.OrdinalIgnoreCase))
            return;
        var look = new IconLook("ember", "flame") { Rank = 5 };
        IconFile.Write(Path.Combine(folder, Emblem + ".ico"), [.. EmblemSizes.Select(size => (size, IconPainter.Paint(look, size)))]);
        made(Emblem);
    }
}
