/*
 * Loads text files from a temporary folder through GameAssets and counts the reads. The
 * constructor makes a FrameQueue the current synchronization context, and callbacks reach the test
 * when WaitForAll pumps that queue. Dispose puts the earlier context back and deletes the folder,
 * so neither leaks into other tests.
 */
using Game.Engine;

namespace Game.Client.Tests;

public sealed class GameAssetsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly GameAssets assets;
    private readonly FrameQueue queue = new();
    private readonly SynchronizationContext? before = SynchronizationContext.Current;
    private int reads;

    public GameAssetsTests()
    {
        SynchronizationContext.SetSynchronizationContext(queue);
        Directory.CreateDirectory(Path.Combine(folder, "Music", "Town"));
        foreach (var name in new[] { "Music/calm", "Music/Town/day", "Music/Town/night", "Music/Townsfolk" })
            File.WriteAllText(Path.Combine(folder, name + ".txt"), name);
        var content = new ContentFolder(folder);
        content.Add<string>(path =>
        {
            // Loads may run on other threads, hence the interlocked count. It rises once per load,
            // even though the file's text is fetched twice.
            Interlocked.Increment(ref reads);
            return File.ReadAllText(path) is "Music/calm" ? throw new InvalidDataException("broken") : File.ReadAllText(path);
        }, ".txt");
        assets = new(content);
    }

    public void Dispose()
    {
        SynchronizationContext.SetSynchronizationContext(before);
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// A caller that throws must not keep the next from its answer. "dusk" has no file: it is
    /// answered with null and not read, but counts in Revision, so there is 1 read and a revision
    /// of 2.
    /// </summary>
    [Fact]
    public void ReadsAnAssetOnceForEverybodyWhoAsks()
    {
        var heard = new List<string?>();
        assets.Load<string>("Music/Town/day", _ => throw new InvalidOperationException("a careless caller"));
        assets.Load<string>("Music/Town/day", heard.Add);
        assets.Load<string>("Music/Town/dusk", heard.Add);
        WaitForAll();
        assets.Load<string>("Music/Town/day", heard.Add);
        Assert.Equal((3, 1, 2), (heard.Count, reads, assets.Revision));
        Assert.Equal("Music/Town/day", heard[2]);
        Assert.True(assets.TryGet<string>("Music/Town/dusk", out var missing) && missing == null);
    }

    /// <summary>
    /// The broken "calm" is left out, so 4 - 1 = 3 remain. "Townsfolk" must not count as part of
    /// the folder "Town".
    /// </summary>
    [Fact]
    public void ReadsAFolderAndLeavesOutWhatIsBroken()
    {
        string[]? town = null, all = null;
        assets.LoadAll<string>("Music/Town/", found => town = found);
        assets.LoadAll<string>("Music", found => all = found);
        WaitForAll();
        Assert.Equal(["Music/Town/day", "Music/Town/night"], town!);
        Assert.Equal(3, all!.Length);
    }

    private void WaitForAll() => Assert.True(SpinWait.SpinUntil(() =>
    {
        queue.Pump();
        return assets.Pending == 0;
    }, TimeSpan.FromSeconds(60)));
}
