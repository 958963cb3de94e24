using System.Collections.Concurrent;
using System.Text.RegularExpressions;

namespace Game.Engine;

/// <summary>How a shader meets what is already drawn; its file says so in the first line.</summary>
public enum Blend
{
    Opaque, Alpha, Additive,
    /// <summary>Soft shadows on the ground: the alpha is the light that is left. Where several overlap, the darkest counts.</summary>
    Shade,
}

/// <summary>A surface program: a file of content/shaders.</summary>
public sealed partial class Shader
{
    private static readonly ConcurrentDictionary<string, Shader?> Known = new();   // models are read on other threads

    private Shader(string name, string source)
    {
        Name = name;
        Source = Include().Replace(source, match => Get(match.Groups[1].Value).Source);
        var traits = source[..source.IndexOf('\n')];
        Blend = traits.Contains("shade:") ? Blend.Shade : traits.Contains("additive") ? Blend.Additive : traits.Contains("alpha") ? Blend.Alpha : Blend.Opaque;
        DoubleSided = traits.Contains("double-sided");
        Fades = traits.Contains("fades");
    }

    public string Name { get; }
    public Blend Blend { get; }
    public bool DoubleSided { get; }
    /// <summary>It can draw things see-through by itself; others leave that to FadeLit.</summary>
    public bool Fades { get; }
    internal string Source { get; }

    /// <summary>Where the shaders lie. Changing it forgets those already found.</summary>
    public static string Folder
    {
        get;
        set
        {
            field = value;
            Known.Clear();
        }
    } = Path.Combine(AppContext.BaseDirectory, "content", "shaders");

    /// <summary>The usual surface: lit, vertex colours, an optional texture.</summary>
    public static Shader Lit => Get("Model");
    /// <summary>One plain colour.</summary>
    public static Shader Unlit => Get("Unlit");

    /// <summary>By name, as "Shaders/Sky" or "Dunmark/Sky"; null when there is no such shader.</summary>
    public static Shader? Find(string name)
    {
        return Known.GetOrAdd(name[(name.LastIndexOf('/') + 1)..], static file =>
        {
            var path = Path.Combine(Folder, file + ".glsl");
            return File.Exists(path) ? new Shader(file, File.ReadAllText(path)) : null;
        });
    }

    [GeneratedRegex("^#include \"(.+)\"", RegexOptions.Multiline)]
    private static partial Regex Include();

    internal static Shader Get(string name) => Find(name) ?? throw new FileNotFoundException($"The shader '{name}' is missing in {Folder}.");
}
