/*
 * Checks generated sound by measuring its samples: length, peak, loudness and silent ends for the
 * cues, pitch for the instruments. The pitch is found by correlating the mix with many close
 * frequencies through Strength. A last test packs a tone to a file and lets the engine read it.
 */
using Game.Engine;

namespace Game.Content.Tests;

public class SoundTests
{
    /// <summary>
    /// Taken from the table itself, so a new cue is tested without a change here.
    /// </summary>
    public static TheoryData<string> CueNames => [.. Cues.All.Keys];

    [Theory]
    [MemberData(nameof(CueNames))]
    public void SoundsAreEvenlyLoudAndDoNotClick(string cue)
    {
        var sound = Cues.Play(cue, take: 1);

        Assert.InRange(sound.Length / (float)Track.Rate, 0.03f, 3.2f);
        Assert.InRange(sound.Max(MathF.Abs), 0.2f, 0.9f);
        Assert.InRange(Loudness.Of([sound], 0.12), -18.5f, -16.5f);
        // A sound that starts or ends away from zero makes a sudden step, which is heard as a
        // click.
        Assert.True(MathF.Abs(sound[0]) < 0.01f && MathF.Abs(sound[^1]) < 0.01f, "It clicks.");
    }

    [Theory]
    [InlineData("harp")]
    [InlineData("lute")]
    [InlineData("felt")]
    [InlineData("flute")]
    [InlineData("viol")]
    [InlineData("glass")]
    [InlineData("bass")]
    public void InstrumentsAreInTune(string instrument)
    {
        const int note = 57;
        var band = new Band(3, seed: 1);
        band.Play(instrument, 0.2, note, 2, 1);
        var (left, right) = band.Mix(0.1f);

        // The strongest of many close pitches.
        var cents = Enumerable.Range(-20, 41).Select(step => step * 3)
            .MaxBy(cents => Strength(left, right, Tones.Hertz(note) * Math.Pow(2, cents / 1200.0)));
        // The candidates lie three cents apart from -60 to 60, so in effect -6 to 6 pass.
        Assert.InRange(cents, -8, 8);
    }

    [Fact]
    public void TheEngineReadsPackedMusic()
    {
        var path = Path.Combine(Path.GetTempPath(), $"music-{Guid.NewGuid():N}.ogg");
        try
        {
            var tone = Enumerable.Range(0, Track.Rate * 2).Select(i => 0.5f * MathF.Sin(i * 0.1f)).ToArray();
            SoundFile.WriteOgg(path, tone, tone);
            Assert.Equal(2, SoundClip.Read(path).Seconds, 0.1);
        }
        finally
        {
            File.Delete(path);
        }
    }

    /// <summary>
    /// Measures how much of one frequency is in the mix, using sine and cosine so that the phase
    /// does not matter. The result stays squared, which is enough for comparing.
    /// </summary>
    private static double Strength(float[] left, float[] right, double hertz)
    {
        var (x, y) = (0.0, 0.0);
        // Skips the first quarter second, with the start of the note at 0.2. Both channels must
        // hold at least two seconds.
        for (var i = Track.Rate / 4; i < Track.Rate * 2; i++)
        {
            var (sin, cos) = Math.SinCos(Math.Tau * hertz * i / Track.Rate);
            x += (left[i] + right[i]) * cos;
            y += (left[i] + right[i]) * sin;
        }
        return x * x + y * y;
    }
}
