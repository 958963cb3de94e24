using Game.Faults;

// Spoils the line between the real server and the real client in every way that networks know, and measures how the
// client takes it. All runs take about ten minutes.
var faults = new Dictionary<string, Action<Report>>
{
    ["calls"] = Faults.Calls,
    ["restart"] = report => Faults.Restart(report, 1, 8),
    ["long-restart"] = report => Faults.Restart(report, 170),
    ["purchase"] = Faults.Purchase,
    ["freeze"] = Faults.Freeze,
    ["swallow"] = Faults.Swallow,
    ["corrupt"] = Faults.Corrupt,
    ["two-clients"] = Faults.TwoClients,
    ["quit"] = Faults.Quit,
    ["quiet"] = Faults.Quiet,
    ["failing-login"] = Faults.FailingLogin,
    ["shaky"] = Faults.Shaky,
    ["slow"] = Faults.Slow,
    ["closing"] = Faults.Closing,
    ["crowd"] = Faults.Crowd,
};

if (args.FirstOrDefault(arg => !faults.ContainsKey(arg)) is { } unknown)
{
    Console.WriteLine($"No fault '{unknown}'. There are: {string.Join(", ", faults.Keys)}; without a name all of them run.");
    return 1;
}

var report = new Report();
foreach (var name in args.Length > 0 ? args : [.. faults.Keys])
    faults[name](report);
return report.AllWell ? 0 : 1;
