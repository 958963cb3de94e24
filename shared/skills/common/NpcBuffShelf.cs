namespace Game.Shared;

/// <summary>
/// What the NPC buffer sells, from which level and for how much. The server's operator writes it into
/// <c>npc_buff_shelf.csv</c>; it is read on first use, and again on every later one as long as it cannot be used.
/// </summary>
public static class NpcBuffShelf
{
    public const string FileName = "npc_buff_shelf.csv";

    private const int UnknownMinLevel = 6;
    private const int SearchedFolders = 8;

    private static readonly Lock Gate = new();
    private static volatile Content? loaded;

    /// <summary>One step of a blessing's ladder: the skill that is cast on players from a level on.</summary>
    public readonly record struct ShelfRung(int MinLevel, string RungId, int RungLevel, long Price);

    private sealed record Content(IReadOnlyDictionary<string, ShelfRung[]> Shelf, string[] Order, string Source);

    public static IReadOnlyDictionary<string, ShelfRung[]> Shelf => Ensured().Shelf;

    /// <summary>The blessings in the order of the file.</summary>
    public static IReadOnlyList<string> Order => Ensured().Order;

    public static string LoadedFrom => Ensured().Source;

    public static void Ensure() => Ensured();

    /// <summary>Reads another file; if it cannot be used, the shelf stays as it is.</summary>
    public static void Load(string path)
    {
        lock (Gate)
            loaded = Read(path);
    }

    /// <summary>The nearest file in a docs/data folder of the program's folder or those above it, else the one in its own data folder.</summary>
    public static string? Find()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        for (var i = 0; i < SearchedFolders && folder is not null; i++, folder = folder.Parent)
            if (Path.Combine(folder.FullName, "docs", "data", FileName) is var path && File.Exists(path))
                return path;
        var own = Path.Combine(AppContext.BaseDirectory, "data", FileName);
        return File.Exists(own) ? own : null;
    }

    /// <summary>The number of rungs that a player's level has unlocked; the last of them is sold.</summary>
    public static int TierFor(string shelfId, int playerLevel) =>
        LadderOf(shelfId).Count(rung => rung.MinLevel <= playerLevel);

    public static int MinLevel(string shelfId) => LadderOf(shelfId) is [var first, ..] ? first.MinLevel : UnknownMinLevel;

    public static long Price(string shelfId, int playerLevel) => RungFor(shelfId, playerLevel)?.Price ?? 0;

    public static ShelfRung? RungFor(string shelfId, int playerLevel) =>
        TierFor(shelfId, playerLevel) is > 0 and var tier ? LadderOf(shelfId)[tier - 1] : null;

    public static (SkillDef Skill, int Level)? RungDefFor(string shelfId, int playerLevel) =>
        RungFor(shelfId, playerLevel) is { } rung && SkillCatalog.Get(rung.RungId) is { } skill ? (skill, rung.RungLevel) : null;

    public static string DisplayName(string shelfId)
    {
        if (LadderOf(shelfId) is not [.., var last])
            return shelfId;
        foreach (var id in new[] { shelfId, last.RungId })
            if (SkillFaces.ForNpcShelf(id) is { } face)
                return SkillFaces.NameOf(face, id, 1);
        return shelfId;
    }

    public static bool Sells(string shelfId) => Shelf.ContainsKey(shelfId);

    private static ShelfRung[] LadderOf(string shelfId) => Shelf.GetValueOrDefault(shelfId) ?? [];

    private static Content Ensured()
    {
        if (loaded is { } content)
            return content;
        lock (Gate)
            return loaded ??= Read(Find() ?? throw new FileNotFoundException(
                $"The NPC buffer's shelf file '{FileName}' was not found. It is looked for in docs/data/ walking up from "
                + $"'{AppContext.BaseDirectory}', then in data/ beside the executable. Without it the buffer has nothing to sell."));
    }

    private static Content Read(string path)
    {
        var (shelf, order) = NpcBuffShelfFile.Parse(File.ReadAllLines(path), path);
        return new(shelf, order, Path.GetFullPath(path));
    }
}
