/*
 * Decodes sound files piece by piece into interleaved left and right floats. Open chooses the
 * reader by the file's ending: .wav goes to WavSource, anything else to VorbisSource. Both read
 * the file's own channel layout into the caller's buffer, and ToPairs then rearranges it there. A
 * source moves only forward, so callers repeat Read until it returns 0, and it holds its file open
 * until Dispose.
 */
using NVorbis;

namespace Game.Engine;

/// <summary>A sound file that is read bit by bit, as pairs of left and right.</summary>
internal abstract class SampleSource : IDisposable
{
    public abstract int Rate { get; }
    public abstract double Seconds { get; }

    /// <summary>Fills the buffer with pairs and returns how many samples it got; 0 = the end.</summary>
    public abstract int Read(Span<float> pairs);

    public abstract void Dispose();

    public static SampleSource Open(string path) =>
        Path.GetExtension(path).Equals(".wav", StringComparison.OrdinalIgnoreCase) ? new WavSource(path) : new VorbisSource(path);

    /// <summary>Spreads one channel over both ears, or takes the first two of many. Works in place, from the end.</summary>
    protected static int ToPairs(Span<float> samples, int frames, int channels)
    {
        // From the end, because frame 1 writes places 2 and 3: going forwards would overwrite
        // samples not yet spread. With more than two channels the targets lie at or before the
        // places being read, so forwards works.
        if (channels == 1)
            for (var i = frames - 1; i >= 0; i--)
                samples[2 * i] = samples[2 * i + 1] = samples[i];
        else if (channels > 2)
            for (var i = 0; i < frames; i++)
                (samples[2 * i], samples[2 * i + 1]) = (samples[channels * i], samples[channels * i + 1]);
        return frames * 2;
    }
}

internal sealed class VorbisSource(string path) : SampleSource
{
    private readonly VorbisReader reader = new(path);

    public override int Rate => reader.SampleRate;
    public override double Seconds => reader.TotalTime.TotalSeconds;

    public override int Read(Span<float> pairs)
    {
        var channels = reader.Channels;
        // One channel fills only half the buffer, as ToPairs doubles it. Otherwise whole frames
        // are asked for: 8192 places and 6 channels give 8190 samples.
        var wanted = channels == 1 ? pairs[..(pairs.Length / 2)] : pairs[..(pairs.Length / channels * channels)];
        var got = reader.ReadSamples(wanted);
        return ToPairs(pairs, got / channels, channels);
    }

    public override void Dispose() => reader.Dispose();
}

/// <summary>Plain samples of 16 bits.</summary>
internal sealed class WavSource : SampleSource
{
    private readonly FileStream file;
    private readonly int channels;
    private readonly long end;
    private byte[] bytes = [];

    public WavSource(string path)
    {
        file = File.OpenRead(path);
        // Latin1 takes one byte a character, so reading four characters moves the file by four
        // bytes; the file stays open for Read.
        using var reader = new BinaryReader(file, System.Text.Encoding.Latin1, leaveOpen: true);
        if (new string(reader.ReadChars(4)) != "RIFF" || reader.ReadInt32() < 0 || new string(reader.ReadChars(4)) != "WAVE")
            throw new InvalidDataException($"{path} is no WAV file.");
        while (true)
        {
            var (name, size) = (new string(reader.ReadChars(4)), reader.ReadUInt32());
            if (name == "data")
            {
                // The stated size may reach beyond the file's end, so the nearer end counts. The
                // file now stands at the first sample, where Read goes on.
                end = Math.Min(file.Position + size, file.Length);
                break;
            }
            // Chunks are padded to an even length: after one of 5 bytes the next begins 6 bytes
            // on.
            var next = file.Position + size + size % 2;
            if (name == "fmt ")
            {
                var format = reader.ReadUInt16();
                channels = reader.ReadUInt16();
                Rate = reader.ReadInt32();
                reader.ReadBytes(6);
                if (format is not (1 or 0xFFFE) || reader.ReadUInt16() != 16 || channels == 0 || Rate <= 0)
                    throw new InvalidDataException($"{path} must hold samples of 16 bits.");
            }
            file.Position = next;
        }
        if (channels == 0)
            throw new InvalidDataException($"{path} does not tell its format.");
        Seconds = (end - file.Position) / 2.0 / channels / Rate;
    }

    public override int Rate { get; }
    public override double Seconds { get; }

    public override int Read(Span<float> pairs)
    {
        // A single channel still needs two places a frame, because ToPairs widens it in the same
        // buffer.
        var frames = (int)Math.Min(pairs.Length / Math.Max(2, channels), (end - file.Position) / (2 * channels));
        if (bytes.Length < frames * channels * 2)
            bytes = new byte[frames * channels * 2];
        var got = file.ReadAtLeast(bytes.AsSpan(0, frames * channels * 2), frames * channels * 2, throwOnEndOfStream: false);
        frames = got / 2 / channels;
        for (var i = 0; i < frames * channels; i++)
            pairs[i] = BitConverter.ToInt16(bytes, i * 2) / 32768f;
        return ToPairs(pairs, frames, channels);
    }

    public override void Dispose() => file.Dispose();
}
