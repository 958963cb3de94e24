using System.Globalization;
using System.Text.Json;

namespace Game.Engine;

/// <summary>
/// The player's settings: numbers and texts by key, in one small file. What is set can be read at once;
/// it reaches the disk with <see cref="Save"/>. Without a file everything stays in memory, for tests.
/// </summary>
public sealed class Preferences : IPreferences
{
    private readonly string? path;
    private readonly SortedDictionary<string, string> values = new(StringComparer.Ordinal);
    private bool changed;

    public Preferences(string? path = null)
    {
        this.path = path;
        if (path == null || !File.Exists(path))
            return;
        try
        {
            using var file = JsonDocument.Parse(File.ReadAllBytes(path));
            foreach (var entry in file.RootElement.EnumerateObject())
                if (entry.Value.ValueKind == JsonValueKind.String)
                    values[entry.Name] = entry.Value.GetString()!;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The settings in {path} cannot be read, so the defaults hold: {e.Message}");
        }
    }

    /// <summary>Where a program keeps its settings on this system.</summary>
    public static string PathFor(string program) => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify), program, "settings.json");

    public bool Has(string key) => values.ContainsKey(key);

    public string GetText(string key, string fallback = "") => values.GetValueOrDefault(key, fallback);

    public int GetInt(string key, int fallback = 0) =>
        values.TryGetValue(key, out var text) && int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : fallback;

    /// <summary>The fallback also holds for a stored value that is no number.</summary>
    public float GetFloat(string key, float fallback = 0) =>
        values.TryGetValue(key, out var text) && float.TryParse(text, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value) ? value : fallback;

    public void SetText(string key, string value)
    {
        if (values.TryGetValue(key, out var before) && before == value)
            return;
        values[key] = value;
        changed = true;
    }

    public void SetInt(string key, int value) => SetText(key, value.ToString(CultureInfo.InvariantCulture));
    public void SetFloat(string key, float value) => SetText(key, value.ToString("R", CultureInfo.InvariantCulture));

    public void Delete(string key) => changed |= values.Remove(key);

    /// <summary>Writes the file if anything changed. A failure is logged: settings must never stop the game.</summary>
    public void Save()
    {
        if (path == null || !changed)
            return;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            // First beside the old file, so that a crash leaves one of the two whole.
            var draft = path + ".new";
            using (var file = File.Create(draft))
            using (var writer = new Utf8JsonWriter(file, new JsonWriterOptions { Indented = true }))
            {
                writer.WriteStartObject();
                foreach (var (key, value) in values)
                    writer.WriteString(key, value);
                writer.WriteEndObject();
            }
            File.Move(draft, path, overwrite: true);
            changed = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The settings could not be saved in {path}: {e.Message}");
        }
    }
}
