/*
 * Turns the command line into one immutable record of options. Parse cuts the arguments at "--",
 * lets Launch.Parse take the first half and then goes through what Launch leaves in Rest, copying
 * the record for each option. Steps and settings may be repeated, so they are gathered in lists
 * and put into the record at the end. Anything unknown, incomplete or malformed that is noticed
 * here ends in an ArgumentException whose text tells the user why.
 */
using System.Globalization;
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What the command line may set. Players need none of it; it serves tests and pictures.</summary>
internal sealed record GameOptions
{
    /// <summary>
    /// A constant, because Help is one too and can only be built from constants.
    /// </summary>
    public const string PasswordVariable = "OSTREVAN_PASSWORD";

    public const string Help = $"""
          --server URL        the game server's address, or "own" for a local one of this run's own on a free port
          --data DIR          where settings and the local server's accounts are kept
          --login NAME        logs in by itself, with the password in {PasswordVariable}; on an own server (which is then
                              the default) the account is made when it is missing, and may use the staff's tools
          --character NAME    enters the world with this character, made when it is missing
          --class mage        what a character that is made becomes
          --at X,Y            goes to this place first (own server only)
          --say TEXT          types this into the chat line after entering, such as "/target Ridgeback Pup"
          --walk X,Y          walks there
          --use TOKEN         uses this as if it were on the skill bar, such as action:basic_attack
          --click X,Y         clicks there, in pixels from the top left; --hold presses long, --point only rests there
          --key NAME          presses a key, such as M
          --wait SECONDS      before the next of these steps, which may be repeated and run in their order
          --set KEY=VALUE     changes a setting, such as cam.pitch=35; may be repeated
          --offscreen 1280x720  --seconds N  --picture FILE    no display; ends by itself; writes what a player would see.
                              After --login the seconds count from the entry into the world.
          --film SECONDS      after --login also writes a picture every so many seconds: FILE-001.png and so on
          -- ...              what follows goes to the local server, such as --time-of-day dusk --mobs 50
        """;

    public required Launch Launch { get; init; }
    public string? Server { get; init; }
    public bool OwnServer { get; init; }
    public string? DataFolder { get; init; }
    public string? Login { get; init; }
    public string? Character { get; init; }
    /// <summary>
    /// Without --class this is the enum's zero value.
    /// </summary>
    public BaseClass BaseClass { get; init; }
    public Vector2? At { get; init; }
    public double? FilmEvery { get; init; }
    /// <summary>
    /// In the order of the command line, which is the order they are to run in. Kind keeps its
    /// dashes, such as "--say", and Value is still plain text.
    /// </summary>
    public IReadOnlyList<(string Kind, string Value)> Steps { get; init; } = [];
    public IReadOnlyList<(string Key, string Value)> Settings { get; init; } = [];
    public IReadOnlyList<string> ServerArguments { get; init; } = [];

    /// <exception cref="ArgumentException">The text says what is wrong.</exception>
    public static GameOptions Parse(IReadOnlyList<string> args)
    {
        // For "--login Ann -- --mobs 50" this takes two arguments, and skipping 2 + 1 leaves
        // "--mobs" and "50" for the server. Without "--" the skip runs past the end and gives an
        // empty list.
        var own = args.TakeWhile(arg => arg != "--").ToArray();
        var launch = Launch.Parse(GameConstants.GameName, own);
        var options = new GameOptions { Launch = launch, ServerArguments = [.. args.Skip(own.Length + 1)] };
        var steps = new List<(string, string)>();
        var settings = new List<(string, string)>();
        for (var i = 0; i < launch.Rest.Count; i++)
        {
            var name = launch.Rest[i];
            // Moves the loop's own index on, so the value is not read as the next option. It must
            // be called just once per option. The next argument is taken whatever it looks like,
            // even if it begins with dashes.
            string Value() => ++i < launch.Rest.Count ? launch.Rest[i] : throw new ArgumentException($"{name} needs a value.");
            switch (name)
            {
                case "--server":
                    var server = Value();
                    // Only the exact lower-case word "own" means a local server; other text is
                    // taken as an address.
                    options = server == "own" ? options with { OwnServer = true } : options with { Server = server };
                    break;
                case "--data":
                    // Made absolute at once, so it does not depend on the working directory later.
                    options = options with { DataFolder = Path.GetFullPath(Value()) };
                    break;
                case "--login":
                    options = options with { Login = Value() };
                    break;
                case "--character":
                    options = options with { Character = Value() };
                    break;
                case "--class":
                    // TryParse also accepts numbers, even those that match no class, so IsDefined
                    // has to turn these away. The error lists the valid names.
                    options = options with
                    {
                        BaseClass = Enum.TryParse<BaseClass>(Value(), ignoreCase: true, out var chosen) && Enum.IsDefined(chosen)
                            ? chosen
                            : throw new ArgumentException("--class needs one of: " + string.Join(", ", Enum.GetNames<BaseClass>())),
                    };
                    break;
                case "--at":
                    options = options with { At = Point(Value()) };
                    break;
                case "--film":
                    options = options with { FilmEvery = Number(Value()) };
                    break;
                case "--say" or "--walk" or "--use" or "--click" or "--hold" or "--point" or "--key" or "--wait":
                    // The value is not checked here: a bad place after --walk passes Parse.
                    steps.Add((name, Value()));
                    break;
                case "--set":
                    // Split at the first "=" only, so a value may contain more of them: "a=b=c"
                    // gives the key "a" and the value "b=c". Without any "=" there is one part and
                    // the option is refused.
                    var setting = Value().Split('=', 2);
                    settings.Add(setting.Length == 2 ? (setting[0], setting[1]) : throw new ArgumentException("--set needs KEY=VALUE."));
                    break;
                default:
                    throw new ArgumentException($"Unknown option '{name}'.");
            }
        }
        // Done after the loop, so that --login and --server may come in either order. A login with
        // a server address keeps that server.
        if (options is { Login: not null, Server: null })
            options = options with { OwnServer = true };
        return options with { Steps = steps, Settings = settings };
    }

    /// <summary>
    /// Reads with the invariant culture, so "0.5" means the same whatever the system's language.
    /// </summary>
    public static double Number(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw new ArgumentException($"'{text}' is no number.");

    /// <summary>
    /// Needs exactly two parts, both numbers: "100,200" gives (100, 200), while "100" and "1,2,3"
    /// are refused. The comma parts the coordinates, so decimals are written with a point.
    /// </summary>
    public static Vector2 Point(string text) =>
        text.Split(',') is [var left, var right]
        && float.TryParse(left, CultureInfo.InvariantCulture, out var x) && float.TryParse(right, CultureInfo.InvariantCulture, out var y)
            ? new(x, y)
            : throw new ArgumentException("A place looks like this: 24000,24100.");
}
