using Game.Bench;

// Add a benchmark here and in a class of its own.
var benchmarks = new Dictionary<string, Action>
{
    ["field"] = FieldBench.Run,
    ["land"] = LandBench.Run,
    ["catalogs"] = CatalogBench.Run,
    ["hud"] = HudBench.Run,
    ["interface"] = InterfaceBench.Run,
    ["world"] = WorldBench.Run,
    ["views"] = () => ViewBench.Run(args[1..]),   // such as: views busy-town forest
    ["realm"] = RealmBench.Run,
    ["snapshot"] = SnapshotBench.Run,
};

if (args is [var name, ..] && benchmarks.TryGetValue(name, out var run))
{
    run();
    return 0;
}

Console.WriteLine("Which figures? Run with one of: " + string.Join(", ", benchmarks.Keys));
return 1;
