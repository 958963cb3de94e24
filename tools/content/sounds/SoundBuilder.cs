using System.Collections.Concurrent;

namespace Game.Content;

/// <summary>Plays and records all sounds and the music.</summary>
internal sealed class SoundBuilder : IContentBuilder
{
    public string Name => "sounds";

    public IEnumerable<string> Keys => Jobs.Select(job => job.Key);

    // The long ones first, so that no core is left alone with one at the end.
    private static IEnumerable<(string Key, Action<string> Write)> Jobs =>
        Songs.All.Select(song => ($"Music/{song.Place}/{song.Name}", (Action<string>)(path => song.Record(path + ".ogg"))))
            .Concat(from cue in Cues.All.Keys
                    from take in Enumerable.Range(1, Cues.Takes)
                    select ($"Sounds/{cue}/{cue}{take}", (Action<string>)(path => SoundFile.WriteWav(path + ".wav", Cues.Play(cue, take)))));

    public void Build(string folder, string only, Action<string> made)
    {
        var jobs = Jobs.Where(job => job.Key.Contains(only, StringComparison.OrdinalIgnoreCase)).ToArray();
        // A song takes some 300 MB while it is mixed.
        var limits = new ParallelOptions { MaxDegreeOfParallelism = Math.Min(4, Environment.ProcessorCount) };
        Parallel.ForEach(Partitioner.Create(jobs, loadBalance: true), limits, job =>
        {
            var path = Path.Combine(folder, job.Key);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            job.Write(path);
            made(job.Key);
        });
    }
}
