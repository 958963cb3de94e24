using System.Diagnostics;
using System.Security.Cryptography;
using Game.Content;

// Usage: content [output folder] [--only part-of-a-key] [--force]
IContentBuilder[] builders = [new ModelBuilder(), new PictureBuilder(), new IconBuilder(), new SoundBuilder()];

var only = Option("--only") ?? "";
var force = only.Length > 0 || args.Contains("--force");
var root = FindRoot();
var output = args.FirstOrDefault(arg => !arg.StartsWith('-') && arg != only) ?? Path.Combine(root, "out", "game", "content");
Directory.CreateDirectory(output);
var clock = Stopwatch.StartNew();
var progress = new Progress();
var failed = false;

Parallel.ForEach(builders, builder =>
{
    var stamp = SourceStamp(builder);
    var stampFile = Path.Combine(output, $".{builder.Name}.stamp");
    if (!force && File.Exists(stampFile) && File.ReadAllText(stampFile) == stamp)
        return;
    try
    {
        builder.Build(output, only, key => progress.Made(builder.Name, key));
        if (only.Length == 0)
            File.WriteAllText(stampFile, stamp);
    }
    catch (Exception error)
    {
        failed = true;
        Console.Error.WriteLine($"\nThe content build of {builder.Name} failed: {error}");
    }
});
if (progress.Count > 0)
    Console.WriteLine($"\r{progress.Count} files of content made in {clock.Elapsed.TotalSeconds:0.0} s.".PadRight(70));
return failed ? 1 : 0;

string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var i && i + 1 < args.Length ? args[i + 1] : null;

// Content is made again when a source of its builder, or one that all builders share, has changed.
string SourceStamp(IContentBuilder builder)
{
    var tool = Path.Combine(root, "tools", "content");
    var files = Directory.GetFiles(tool, "*.cs*")
        .Concat(builder.Sources.SelectMany(folder => Directory.GetFiles(Path.Combine(root, folder), "*.cs", SearchOption.AllDirectories)))
        .Order(StringComparer.Ordinal);
    using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
    foreach (var file in files)
        hash.AppendData(File.ReadAllBytes(file));
    return Convert.ToHexString(hash.GetHashAndReset());
}

static string FindRoot()
{
    for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        if (File.Exists(Path.Combine(folder.FullName, "Game.slnx")))
            return folder.FullName;
    return Directory.GetCurrentDirectory();
}
