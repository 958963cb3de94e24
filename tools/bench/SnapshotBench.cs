/*
 * Measures the path of a snapshot in two halves. Print serializes a message once and times only
 * reading it back; Apply feeds the same made-up entities to an entity table in a scene and times
 * updates, plain frames, and clearing and refilling. Spawns and updates are built once from a
 * fixed seed, so each run works on the same entities, and the updates carry the ids of the spawns.
 */
using System.Text.Json;
using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Bench;

/// <summary>The message that arrives ten times a second for as long as someone plays: reading it, and what it costs the main thread.</summary>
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
        Apply(spawns, updates);
    }

    // With the figures that "tools/content" made; their first appearance loads them.
    private static void Apply(EntityDto[] spawns, EntityLean[] updates)
    {
        var queue = new FrameQueue();
        // Set before the assets are made, so that what they await on this thread can come back
        // through the queue pumped below.
        SynchronizationContext.SetSynchronizationContext(queue);
        using var scene = new Scene();
        var assets = new GameAssets(new ContentFolder());
        var table = scene.Add("Entities").Add(new EntityManager(scene.Clock, assets, new Preferences()));
        table.ApplySnapshot(spawns);
        // Loading is waited for here, or it would fall into the measurements.
        while (assets.Pending > 0)
        {
            Thread.Sleep(1);
            queue.Pump();
        }

        var tick = 0L;
        // The same updates shifted by 25. Taking turns between the two sets gives each entity a
        // new position every time; applying one set over and over would move nobody after the
        // first.
        var there = updates.Select(update => update with { X = update.X + 25 }).ToArray();
        Measure.Print($"{Entities} updates applied", () =>
        {
            tick++;
            // A tenth of a second for each message, the pace at which they arrive in play.
            scene.Clock.Advance(0.1);
            table.ApplyDelta(new([], tick % 2 == 0 ? updates : there, [], tick));
        });
        Measure.Print($"{Entities} figures, a frame", () =>
        {
            scene.Clock.Advance(1 / 60.0);
            scene.Update();
        });
        Measure.Print($"{Entities} figures made and removed", () =>
        {
            table.Clear();
            table.ApplySnapshot(spawns);
            scene.Update();
        });
        // Work posted after this must not land in a queue that nobody pumps any more.
        SynchronizationContext.SetSynchronizationContext(null);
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

    /// <summary>
    /// Within one unit of the spawn on either axis; speed, health, mana and flag are carried over.
    /// </summary>
    private static EntityLean Update(EntityDto of, Random random) => new(
        of.Id, of.X + random.NextSingle(), of.Y + random.NextSingle(), of.Speed, of.Hp, of.Mp, false, false, of.Flag);
}
