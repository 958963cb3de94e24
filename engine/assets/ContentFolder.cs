namespace Game.Engine;

/// <summary>
/// Finds and reads what the game shows, by key: the path below the content folder, without its ending.
/// Files are read on other threads; awaited on the main thread, the answer arrives there in a later frame.
/// </summary>
public sealed class ContentFolder
{
    private static int loading;

    private readonly Dictionary<Type, (string[] Endings, Func<string, object?> Read)> kinds = [];
    private readonly string[] roots;

    /// <summary>Without arguments: what lies beside the program, then what the content build made (out/game/content of the working copy).</summary>
    public ContentFolder(params string[] roots)
    {
        this.roots = roots.Length > 0 ? roots : [.. DefaultRoots()];
        Add<Model>(ModelFile.Read, ".glb");
        Add<Picture>(path => Picture.Decode(File.ReadAllBytes(path)), ".png", ".jpg", ".ico");
        Add<SoundClip>(SoundClip.Read, ".ogg", ".wav");
        Add<string>(File.ReadAllText, ".txt");
        Add<Texture>(path => Picture.Decode(File.ReadAllBytes(path)) is { } picture ? new Texture(picture, mipmaps: true) : null, ".png", ".jpg");
    }

    /// <summary>Files that the program is reading at the moment.</summary>
    public static int Loading => loading;

    /// <summary>Teaches another kind of content, such as sounds.</summary>
    public void Add<T>(Func<string, T?> read, params string[] endings) where T : class => kinds[typeof(T)] = (endings, read);

    /// <summary>A short text, at once; null when there is none.</summary>
    public string? ReadText(string key) => PathOf<string>(key) is { } path ? File.ReadAllText(path) : null;

    public string? PathOf<T>(string key)
    {
        foreach (var root in roots)
        {
            foreach (var ending in kinds[typeof(T)].Endings)
            {
                var path = Path.Combine(root, key + ending);
                if (File.Exists(path))
                    return path;
            }
        }
        return null;
    }

    /// <summary>All keys of a kind in a folder and below it, in order of name.</summary>
    public IReadOnlyList<string> Keys<T>(string folder)
    {
        var keys = new SortedSet<string>(StringComparer.Ordinal);
        foreach (var root in roots)
        {
            var start = Path.Combine(root, folder);
            if (!Directory.Exists(start))
                continue;
            foreach (var path in Directory.EnumerateFiles(start, "*", SearchOption.AllDirectories))
            {
                if (kinds[typeof(T)].Endings.Contains(Path.GetExtension(path)))
                    keys.Add(Path.ChangeExtension(Path.GetRelativePath(root, path), null).Replace('\\', '/'));
            }
        }
        return [.. keys];
    }

    /// <summary>Null when there is no such file; throws when it cannot be read.</summary>
    public Task<T?> Load<T>(string key) where T : class
    {
        Interlocked.Increment(ref loading);
        return Task.Run(() =>
        {
            try
            {
                return PathOf<T>(key) is { } path ? (T?)kinds[typeof(T)].Read(path) : null;
            }
            finally
            {
                Interlocked.Decrement(ref loading);
            }
        });
    }

    private static IEnumerable<string> DefaultRoots()
    {
        yield return Path.Combine(AppContext.BaseDirectory, "content");
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var built = Path.Combine(folder.FullName, "out", "game", "content");
            if (Directory.Exists(built))
                yield return built;
        }
    }
}
