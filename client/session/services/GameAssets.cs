using Game.Engine;

namespace Game.Client;

/// <summary>Where assets come from. Callbacks run on the main thread, perhaps before the call returns.</summary>
internal interface IAssetSource
{
    /// <summary>The addresses of all assets of a kind under a key: the asset's own address, or the first part of its folder.</summary>
    void Locate(string key, Type kind, Action<IReadOnlyList<string>?> done);

    /// <summary>The asset, or null with the reason when it does not load.</summary>
    void Load(string address, Type kind, Action<object?, string?> done);
}

/// <summary>
/// Loads assets by path, each once in the whole run. A path that does not load answers with nothing, now and later:
/// show a placeholder then. Main thread only.
/// </summary>
internal sealed class GameAssets(IAssetSource source)
{
    private readonly Dictionary<string, Entry> entries = new(StringComparer.Ordinal);

    /// <summary>Paths that are being loaded.</summary>
    public int Pending { get; private set; }

    /// <summary>Rises whenever a path is done, loaded or not.</summary>
    public int Revision { get; private set; }

    public void Load<T>(string? path, Action<T?>? done) where T : class
    {
        if (done == null)
            return;
        if (string.IsNullOrEmpty(path))
        {
            done(null);
            return;
        }
        var key = OneKey<T>(path);
        Request(key, value => done(value as T), () => source.Locate(path, typeof(T), found =>
        {
            if (found is not { Count: > 0 })
                Finish(key, null);
            else
                LoadAt(found[0], typeof(T), path, asset => Finish(key, asset));
        }));
    }

    public void LoadAll<T>(string? folder, Action<T[]>? done) where T : class
    {
        if (done == null)
            return;
        folder = (folder ?? "").TrimEnd('/');
        var key = $"*|{typeof(T).FullName}|{folder}";
        Request(key, value => done(value as T[] ?? []), () => source.Locate(folder.Split('/')[0], typeof(T), found =>
        {
            var addresses = (found ?? []).Where(address => address.StartsWith(folder + "/", StringComparison.Ordinal)).Distinct().ToArray();
            var assets = new object?[addresses.Length];
            var left = addresses.Length;
            if (left == 0)
                Finish(key, null);
            for (var i = 0; i < addresses.Length; i++)
            {
                var place = i;
                LoadAt(addresses[place], typeof(T), folder, asset =>
                {
                    assets[place] = asset;
                    if (--left == 0)
                        Finish(key, Array.TrueForAll(assets, one => one is T) ? Array.ConvertAll(assets, one => (T)one!) : null);
                });
            }
        }));
    }

    /// <summary>Answers from what is loaded. True with nothing: this path does not load.</summary>
    public bool TryGet<T>(string path, out T? asset) where T : class
    {
        var done = entries.TryGetValue(OneKey<T>(path), out var entry) && entry.Done;
        asset = done ? entry!.Value as T : null;
        return done;
    }

    private static string OneKey<T>(string path) => $"1|{typeof(T).FullName}|{path}";

    private void LoadAt(string address, Type kind, string what, Action<object?> done) => source.Load(address, kind, (asset, error) =>
    {
        if (asset == null)
            Log.Warning($"[assets] {what}: load failed — {error}");
        done(asset);
    });

    private void Request(string key, Action<object?> deliver, Action start)
    {
        if (entries.TryGetValue(key, out var known))
        {
            if (known.Done)
                Deliver(deliver, known.Value);
            else
                known.Waiting.Add(deliver);
            return;
        }
        entries[key] = new Entry { Waiting = { deliver } };
        Pending++;
        try
        {
            start();
        }
        catch (Exception exception)
        {
            Log.Error(exception);
            Finish(key, null);
        }
    }

    private void Finish(string key, object? value)
    {
        var entry = entries[key];
        if (entry.Done)
            return;
        entry.Value = value;
        entry.Done = true;
        Pending--;
        Revision++;
        foreach (var deliver in entry.Waiting)
            Deliver(deliver, value);
        entry.Waiting.Clear();
    }

    private static void Deliver(Action<object?> deliver, object? value)
    {
        try
        {
            deliver(value);
        }
        catch (Exception exception)
        {
            Log.Error(exception);
        }
    }

    private sealed class Entry
    {
        public bool Done;
        public object? Value;
        public List<Action<object?>> Waiting { get; } = [];
    }
}
