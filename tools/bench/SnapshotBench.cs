using System.Text.Json;
using Game.Shared;

namespace Game.Bench;

/// <summary>Reads the message that arrives ten times a second for as long as someone plays.</summary>
internal static class SnapshotBench
{
    private const int Entities = 200;

    public static void Run()
    {
        var random = new Random(1);
        var spawns = Enumerable.Range(0, Entities).Select(_ => Spawn(random)).ToArray();
        var updates = spawns.Select(spawn => Update(spawn, random)).ToArray();

        Print($"{Entities} updates", new([], updates, [], 1));
        Print($"{Entities} spawns", new(spawns, [], [], 1));
    }

    private static void Print(string title, SnapshotDelta delta)
    {
        var json = JsonSerializer.SerializeToUtf8Bytes(delta, WireJson.Options);
        Measure.Print($"{title} ({json.Length:N0} bytes)",
            () => JsonSerializer.Deserialize<SnapshotDelta>(json, WireJson.Options));
    }

    private static EntityDto Spawn(Random random) => new(
        Guid.NewGuid(), "Grey Wolf", EntityKind.Mob, Race.Human, BaseClass.Fighter,
        random.NextSingle() * 48000, random.NextSingle() * 48000, 120, 14, 350, 420, 0, 0, 0, 0, false);

    private static EntityLean Update(EntityDto of, Random random) => new(
        of.Id, of.X + random.NextSingle(), of.Y + random.NextSingle(), of.Speed, of.Hp, of.Mp, false, false, of.Flag);
}
