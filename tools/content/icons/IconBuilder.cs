using Game.Shared;

namespace Game.Content;

/// <summary>Paints the icons of skills, items and actions.</summary>
internal sealed class IconBuilder : IContentBuilder
{
    private const int Size = 96;

    public string Name => "icons";
    public IEnumerable<string> Sources => ["tools/content/icons", "shared/skills", "shared/items", "shared/commands"];
    public IEnumerable<string> Keys => All().Select(icon => icon.Key);

    public static IEnumerable<(string Key, IconLook Look)> All() =>
        SkillCatalog.AllSkills.Select(skill => ("SkillIcons/" + skill.Id, SkillLooks.Of(skill)))
            .Concat(ThingLooks.Items.Select(entry => ("ItemIcons/" + entry.Key, entry.Value)))
            .Concat(ThingLooks.Actions.Select(entry => ("ActionIcons/" + entry.Key, entry.Value)));

    public void Build(string folder, string only, Action<string> made)
    {
        foreach (var kind in (string[])["SkillIcons", "ItemIcons", "ActionIcons"])
            Directory.CreateDirectory(Path.Combine(folder, kind));
        Parallel.ForEach(All().Where(icon => icon.Key.Contains(only, StringComparison.OrdinalIgnoreCase)), icon =>
        {
            File.WriteAllBytes(Path.Combine(folder, icon.Key + ".png"), IconPainter.Paint(icon.Look, Size));
            made(icon.Key);
        });
    }
}
