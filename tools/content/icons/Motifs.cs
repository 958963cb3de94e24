namespace Game.Content;

/// <summary>Every drawing that icons are composed of.</summary>
internal static class Motifs
{
    private static readonly Lazy<Dictionary<string, Motif>> All =
        new(() => Motif.ReadAll(MotifDrawings.Arms + MotifDrawings.Elements + MotifDrawings.Life + MotifDrawings.Signs + MotifDrawings.Things));

    public static IEnumerable<string> Names => All.Value.Keys;

    public static Motif Get(string name) => All.Value.TryGetValue(name, out var motif) ? motif : throw new KeyNotFoundException($"No motif '{name}'.");
}
