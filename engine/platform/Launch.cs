using System.Globalization;

namespace Game.Engine;

/// <summary>
/// The options every program with a window understands:
/// --offscreen 1280x720 (no display needed), --seconds N (end by itself), --picture FILE (write what a player would see,
/// when all that was asked for is loaded).
/// </summary>
public sealed record Launch
{
    public string Title { get; init; } = "";
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;
    public bool Offscreen { get; init; }
    /// <summary>How the window was left the last time; null = this is the first.</summary>
    public WindowShape? Shape { get; init; }
    public double? Seconds { get; init; }
    public string? Picture { get; init; }
    /// <summary>What was not recognised, in order.</summary>
    public IReadOnlyList<string> Rest { get; init; } = [];

    public static Launch Parse(string title, IReadOnlyList<string> args)
    {
        var launch = new Launch { Title = title };
        var rest = new List<string>();
        for (var i = 0; i < args.Count; i++)
        {
            string Value() => ++i < args.Count ? args[i] : throw new ArgumentException($"{args[i - 1]} needs a value.");
            switch (args[i])
            {
                case "--offscreen":
                    var size = Value().Split('x');
                    if (size.Length != 2 || !int.TryParse(size[0], out var width) || !int.TryParse(size[1], out var height) || width < 1 || height < 1)
                        throw new ArgumentException("--offscreen needs a size such as 1280x720.");
                    launch = launch with { Offscreen = true, Width = width, Height = height };
                    break;
                case "--seconds":
                    launch = double.TryParse(Value(), CultureInfo.InvariantCulture, out var seconds)
                        ? launch with { Seconds = seconds }
                        : throw new ArgumentException("--seconds needs a number.");
                    break;
                case "--picture":
                    launch = launch with { Picture = Value() };
                    break;
                default:
                    rest.Add(args[i]);
                    break;
            }
        }
        return launch with { Rest = rest };
    }
}
