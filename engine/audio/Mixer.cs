namespace Game.Engine;

/// <summary>Adds up the voices. Whoever calls <see cref="Mix"/> makes the time pass, with or without a sound card.</summary>
public sealed class Mixer
{
    public const int Rate = 44100;
    /// <summary>Pairs that are mixed at a time.</summary>
    public const int Stretch = Rate / 100;

    private Voice[] voices = [];

    public Voice AddVoice()
    {
        var voice = new Voice();
        voices = [.. voices, voice];   // replaced as a whole: the sound's thread may be reading the old one
        return voice;
    }

    /// <summary>The next stretch of sound, as pairs of left and right.</summary>
    public void Mix(Span<float> output)
    {
        output.Clear();
        foreach (var voice in voices)
            voice.Mix(output, Rate);
        // Many voices at once bend softly towards the limit instead of breaking there.
        foreach (ref var sample in output)
            if (Math.Abs(sample) > 0.8f)
                sample = Math.Sign(sample) * (1 - 0.04f / (Math.Abs(sample) - 0.6f));
    }
}
