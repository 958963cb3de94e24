using Game.Engine;

namespace Game.Client.Tests;

/// <summary>Sounds that are steady tones, each with a loudness of its own, to be told apart in the mix.</summary>
internal sealed class SoundStage : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("sounds-");

    /// <param name="sounds">Key and loudness.</param>
    public SoundStage(params (string Key, float Loudness)[] sounds)
    {
        var content = new ContentFolder(folder.FullName);
        content.Add(path => Tone(float.Parse(File.ReadAllText(path)), path.Contains("Music") ? 8 : 0.2f), ".tone");
        Assets = new(content);
        foreach (var (key, loudness) in sounds)
        {
            var path = Path.Combine(folder.FullName, key + ".tone");
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, loudness.ToString());
        }
        Levels.Effects = Levels.MusicVolume = 1;
    }

    public GameAssets Assets { get; }
    public SoundLevels Levels { get; } = new(new MemoryStore());
    public Mixer Mixer { get; } = new();

    /// <summary>What comes out at the left and at the right now.</summary>
    public (float Left, float Right) Hear()
    {
        Span<float> moment = stackalloc float[64];
        Mixer.Mix(moment);
        return (moment[^2], moment[^1]);
    }

    public void Dispose() => folder.Delete(recursive: true);

    private static SoundClip Tone(float loudness, float seconds)
    {
        var pairs = new float[(int)(Mixer.Rate * seconds) * 2];
        Array.Fill(pairs, loudness);
        return new(pairs, Mixer.Rate);
    }
}
