using System.Globalization;
using Game.Shared;

namespace Game.Server;

/// <summary>What the command line may set.</summary>
internal sealed record ServerOptions
{
    public const string Help = """
        The local game server.

          --data DIR          where the accounts are kept
          --port N            the port on this machine (5238); 0 picks a free one
          --staff NAME        gives the account of this name the powers of an admin; may be repeated
          --mobs N            as many more mobs roaming the plaza, for tests of speed
          --haste N           runs the whole game that many times as fast, for tests
          --time-of-day TIME  stops the game clock at "noon", "dusk", "7:30" ...
          --until-input-ends  stops when the standard input is closed, so that no server outlives its game
          --until-unneeded    the same, but not while somebody is connected or hunts offline
          --verbose           logs every call
        """;

    public string DataFolder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        GameConstants.GameName.ToLowerInvariant(), "server");

    public int Port { get; init; } = 5238;
    public IReadOnlySet<string> Staff { get; init; } = new HashSet<string>();
    public int ExtraMobs { get; init; }
    public int Haste { get; init; } = 1;
    public double? FrozenHour { get; init; }
    public bool UntilInputEnds { get; init; }
    public bool StaysWhileNeeded { get; init; }
    public bool Verbose { get; init; }

    /// <exception cref="ArgumentException">The text says what is wrong.</exception>
    public static ServerOptions Parse(IReadOnlyList<string> args)
    {
        var options = new ServerOptions();
        var staff = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        for (var i = 0; i < args.Count; i++)
        {
            var name = args[i];
            string Value() => ++i < args.Count ? args[i] : throw new ArgumentException($"{name} needs a value.");
            int Number(int max) => int.TryParse(Value(), NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number <= max
                ? number
                : throw new ArgumentException($"{name} needs a number from 0 to {max}.");

            switch (name)
            {
                case "--data":
                    options = options with { DataFolder = Path.GetFullPath(Value()) };
                    break;
                case "--port":
                    options = options with { Port = Number(65535) };
                    break;
                case "--staff":
                    staff.Add(Value());
                    break;
                case "--mobs":
                    options = options with { ExtraMobs = Number(100_000) };
                    break;
                case "--haste":
                    options = options with { Haste = Math.Max(1, Number(100)) };
                    break;
                case "--time-of-day":
                    options = options with
                    {
                        FrozenHour = GameClock.TryParseHour(Value(), out var hour)
                            ? hour
                            : throw new ArgumentException($"{name} needs a time such as 7:30, or one of {GameClock.KeywordList()}."),
                    };
                    break;
                case "--until-input-ends":
                    options = options with { UntilInputEnds = true };
                    break;
                case "--until-unneeded":
                    options = options with { UntilInputEnds = true, StaysWhileNeeded = true };
                    break;
                case "--verbose":
                    options = options with { Verbose = true };
                    break;
                default:
                    throw new ArgumentException($"Unknown option '{name}'.");
            }
        }
        return options with { Staff = staff };
    }
}
