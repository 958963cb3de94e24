/*
 * Turns float samples into files, replacing what stood at the path. WriteWav writes the header by
 * hand and then 16-bit samples for one channel; WriteOgg feeds two channels block by block through
 * the Vorbis encoder, whose packets an OggStream gathers into pages for the file.
 */
using OggVorbisEncoder;

namespace Game.Content;

/// <summary>Writes short sounds plainly and music packed.</summary>
internal static class SoundFile
{
    public static void WriteWav(string path, float[] samples)
    {
        using var writer = new BinaryWriter(File.Create(path));
        var bytes = samples.Length * 2;
        writer.Write("RIFF"u8);
        // The size counts what follows this field: 36 bytes of header and the samples. 1,000
        // samples give 2,000 bytes and so 2036.
        writer.Write(36 + bytes);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);   // plain samples
        writer.Write((short)1);   // one channel
        writer.Write(Track.Rate);
        writer.Write(Track.Rate * 2);
        writer.Write((short)2);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(bytes);
        foreach (var sample in samples)
            writer.Write((short)MathF.Round(Math.Clamp(sample, -1, 1) * 32767));
    }

    /// <summary>Two channels only: the encoder writes broken files for one.</summary>
    public static void WriteOgg(string path, float[] left, float[] right)
    {
        const int block = 4096;
        using var file = File.Create(path);
        var info = VorbisInfo.InitVariableBitRate(2, Track.Rate, 0.4f);
        var stream = new OggStream(1);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        // Forced out now, so that the three header packets do not share a page with sound.
        WritePages(force: true);

        var encoder = ProcessingState.Create(info);
        float[][] channels = [left, right];
        for (var at = 0; at < left.Length; at += block)
        {
            // The last block may be short: of 10,000 samples it takes 1,808 from 8,192 on, and
            // then the end is marked. The length comes from the left channel, so the right one
            // must not be shorter.
            encoder.WriteData(channels, Math.Min(block, left.Length - at), at);
            if (at + block >= left.Length)
                encoder.WriteEndOfStream();
            while (!stream.Finished && encoder.PacketOut(out var packet))
            {
                stream.PacketIn(packet);
                WritePages(force: false);
            }
        }
        WritePages(force: true);

        void WritePages(bool force)
        {
            while (stream.PageOut(out var page, force))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }
}
