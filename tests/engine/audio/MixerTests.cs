/*
 * Drives the mixer by hand and looks at the samples it writes. Heard mixes a stretch of time in
 * small blocks into one shared buffer and returns the last pair, so voices move on only as far as
 * a test listens. Tones of constant level make volume and pan readable as plain numbers. Only the
 * last test lets SoundOutput pull the sound in real time.
 */
using System.Diagnostics;

namespace Game.Engine.Tests;

public class MixerTests
{
    private readonly Mixer mixer = new();
    /// <summary>
    /// Room for one second of left and right samples in turn, which is the most Heard can take at
    /// once.
    /// </summary>
    private readonly float[] second = new float[Mixer.Rate * 2];

    [Fact]
    public void VoicesFollowVolumePanPitchAndStop()
    {
        var voice = mixer.AddVoice();
        (voice.Volume, voice.Pan) = (0.5f, 1);
        voice.Play(Tone(seconds: 3));
        // Panned fully to the right, the left is silent and the right carries the volume of 0.5.
        Assert.Equal((0, 0.5f), Heard(0.5));
        Assert.Equal(0.5, voice.Position, 0.01);
        (voice.Pan, voice.Pitch) = (0, 2);
        // Gives the new pan and pitch a moment to take hold before the level is read. Both
        // stretches count at double pitch: 0.5 + 2 * (0.1 + 0.9) = 2.5.
        Heard(0.1);
        Assert.Equal((0.5f, 0.5f), Heard(0.9));
        Assert.Equal(2.5, voice.Position, 0.01);
        // Only half a second of the tone is left, and at double pitch this would cover a whole
        // one, so the voice ends and its position stays at 3.
        Heard(0.5);
        Assert.False(voice.IsPlaying);
        Assert.Equal(3, voice.Position, 0.01);
        voice.Play(Tone(seconds: 3));
        voice.Stop();
        Assert.Equal((0, 0), Heard(0.1));
    }

    [Fact]
    public void WhatIsCutOffDoesNotClick()
    {
        var voice = mixer.AddVoice();
        voice.Volume = 0.5f;
        voice.Play(Tone(seconds: 3));
        Heard(0.1);
        voice.Stop();
        // A second stop must neither cut the fade short nor begin it again.
        voice.Stop();
        voice.Volume = 0;
        voice.Play(Tone(seconds: 3));   // at once, and cut off before it was heard
        voice.Stop();
        Heard(0.02);
        // The fade starts from the level last heard. The left samples, at even places, then fall
        // by at most 0.01 each and reach zero after Mixer.Stretch pairs.
        Assert.Equal(0.5f, second[0], 0.01f);
        Assert.All(Enumerable.Range(1, Mixer.Stretch), i => Assert.InRange(second[2 * i - 2] - second[2 * i], 0, 0.01f));
        Assert.Equal(0, second[Mixer.Stretch * 2]);
    }

    [Fact]
    public void ManyLoudVoicesStayWithinTheLimit()
    {
        for (var i = 0; i < 16; i++)
            mixer.AddVoice().Play(Tone(1));
        // Sixteen tones of level one would add up far beyond the limit, yet the result has to stay
        // loud as well.
        Assert.InRange(Heard(0.5).Left, 0.8f, 1);
    }

    [Theory]
    [InlineData(1, 3)]
    [InlineData(2, 15)]
    public void LongFilesAreReadWhileTheyPlay(int channels, int seconds)
    {
        var path = Path.Combine(Path.GetTempPath(), Guid.NewGuid() + ".wav");
        try
        {
            WriteWav(path, channels, 22050, seconds);
            var clip = SoundClip.Read(path);
            Assert.Equal(seconds, clip.Seconds, 0.001);
            // The clip of 15 seconds keeps no samples in Pairs, the one of 3 seconds does.
            Assert.Equal(seconds > 12, clip.Pairs == null);
            var voice = mixer.AddVoice();
            voice.Play(clip);
            for (var i = 1; i < seconds; i++)
            {
                var (left, right) = Heard(1);
                Assert.Equal(i, voice.Position, 0.01);
                // The file holds 16384 of 32768, which is 0.5. Rounding hides small errors from
                // converting the rate.
                Assert.Equal((0.5f, 0.5f), (MathF.Round(left, 2), MathF.Round(right, 2)));
            }
            // The last second is followed by a little more, so that the voice passes the end and
            // notices it.
            Heard(1);
            Heard(0.1);
            Assert.False(voice.IsPlaying);
        }
        finally
        {
            File.Delete(path);
        }
    }

    [Fact]
    public void WithoutASoundCardTimeStillPasses()
    {
        var voice = mixer.AddVoice();
        var watch = Stopwatch.StartNew();
        using var output = new SoundOutput(mixer, silent: true);
        voice.Play(Tone(100));
        // Waits for real time to pass; the long limit only matters on a very busy machine.
        Assert.True(SpinWait.SpinUntil(() => voice.Position > 0.2, TimeSpan.FromSeconds(60)));
        // The voice may not run ahead of the clock by more than 0.2 seconds.
        Assert.InRange(voice.Position, 0.2, watch.Elapsed.TotalSeconds + 0.2);
    }

    private static SoundClip Tone(int seconds) => new([.. Enumerable.Repeat(1f, Mixer.Rate * 2 * seconds)], Mixer.Rate);

    private (float Left, float Right) Heard(double seconds)
    {
        // The cast comes before the doubling, so the part always holds whole pairs.
        var part = second.AsSpan(0, (int)(Mixer.Rate * seconds) * 2);
        // Mixes 441 pairs at a time and a shorter rest at the end, so that a test also crosses the
        // borders between blocks.
        for (var i = 0; i < part.Length; i += 882)
            mixer.Mix(part.Slice(i, Math.Min(882, part.Length - i)));
        return (part[^2], part[^1]);
    }

    /// <summary>
    /// Writes a plain WAV header of 44 bytes and a constant level in 16 bits. The writer is closed
    /// on return, before the file is read.
    /// </summary>
    private static void WriteWav(string path, int channels, int rate, int seconds)
    {
        var size = channels * rate * seconds * 2;
        using var writer = new BinaryWriter(File.Create(path));
        writer.Write("RIFF"u8);
        // The header's length field leaves out its own first eight bytes, hence 36 and not 44.
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)channels);
        writer.Write(rate);
        writer.Write(rate * channels * 2);
        writer.Write((short)(channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        for (var i = 0; i < size / 2; i++)
            writer.Write((short)16384);
    }
}
