using Game.Engine;

namespace Game.Client;

/// <summary>
/// Loads assets by path, each once in the whole run. A path that does not load answers with nothing, now and later:
/// show a placeholder then. Main thread only.
/// </summary>
internal sealed class GameAssets(ContentFolder content)
{
    private readonly Dictionary<(Type Kind, string Path, bool All), Entry> entries = [];

    /// <summary>Paths that are being loaded.</summary>
    public int Pending { get; private set; }

    /// <summary>Rises whenever a path is done, loaded or not.</summary>
    public int Revision { get; private set; }

    /// <param name="done">Called at once for a path that was loaded before.</param>
    public void Load<T>(string? path, Action<T?>? done) where T : class
    {
        if (done == null)
            return;
        if (string.IsNullOrEmpty(path))
            done(null);
        else
            Request((typeof(T), path, false), value => done(value as T), () => LoadOne<T>(path));
    }

    /// <summary>Everything of a kind in a folder and below it.</summary>
    public void LoadAll<T>(string? folder, Action<T[]>? done) where T : class
    {
        if (done == null)
            return;
        folder = (folder ?? "").TrimEnd('/');
        Request((typeof(T), folder, true), value => done(value as T[] ?? []), async () =>
        {
            var loaded = await Task.WhenAll(content.Keys<T>(folder).Select(LoadOne<T>));
            return loaded.OfType<T>().ToArray();
        });
    }

    /// <summary>For what is large and needed once.</summary>
    public void Forget<T>(string path) where T : class => entries.Remove((typeof(T), path, false));

    /// <summary>Answers from what is loaded. True with nothing: this path does not load.</summary>
    public bool TryGet<T>(string path, out T? asset) where T : class
    {
        var done = entries.TryGetValue((typeof(T), path, false), out var entry) && entry.Done;
        asset = done ? entry!.Value as T : null;
        return done;
    }

    private async Task<T?> LoadOne<T>(string path) where T : class
    {
        try
        {
            return await content.Load<T>(path);
        }
        catch (Exception exception)
        {
            Log.Warning($"[assets] {path}: load failed — {exception.Message}");
            return null;
        }
    }

    private void Request<T>((Type, string, bool) key, Action<object?> deliver, Func<Task<T>> load)
    {
        if (!entries.TryGetValue(key, out var entry))
        {
            entries[key] = entry = new Entry();
            entry.Waiting.Add(deliver);
            Pending++;
            _ = Fill(entry, load);
        }
        else if (entry.Done)
        {
            Deliver(deliver, entry.Value);
        }
        else
        {
            entry.Waiting.Add(deliver);
        }
    }

    private async Task Fill<T>(Entry entry, Func<Task<T>> load)
    {
        try
        {
            entry.Value = await load();
        }
        catch (Exception exception)
        {
            Log.Error(exception);
        }
        entry.Done = true;
        Pending--;
        Revision++;
        foreach (var deliver in entry.Waiting)
            Deliver(deliver, entry.Value);
        entry.Waiting.Clear();
    }

    // One caller's mistake must not keep the asset from the others.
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
