namespace Game.Engine;

/// <summary>
/// Plays one sound at a time. What is set while it plays is heard at once. Set by the game, mixed on the sound's own thread.
/// </summary>
public sealed class Voice
{
    private const int ChunkPairs = 4096;

    private readonly Lock gate = new();
    private SoundClip? clip;
    private SampleSource? source;
    private float[] chunk = [];
    private float[]? streamed;
    private int pairs;              // in the chunk
    private double cursor;          // in the chunk, in pairs
    private double played;          // pairs before the chunk
    private bool playing;
    private float left, right;      // loudness reached so far
    private readonly float[] ending = new float[Mixer.Stretch * 2];   // of what was cut off: it fades, so that it does not click
    private bool ends;

    public float Volume { get; set; } = 1;
    /// <summary>2 = twice as fast, and an octave higher.</summary>
    public float Pitch { get; set; } = 1;
    /// <summary>-1 left … 1 right.</summary>
    public float Pan { get; set; }

    public SoundClip? Clip => clip;
    public bool IsPlaying => playing;

    /// <summary>Seconds into the clip.</summary>
    public double Position
    {
        get
        {
            lock (gate)
                return clip == null ? 0 : Math.Min((played + cursor) / clip.Rate, clip.Seconds);
        }
    }

    public void Play(SoundClip newClip)
    {
        lock (gate)
        {
            CutOff();
            clip = newClip;
            chunk = newClip.Pairs ?? (streamed ??= new float[(ChunkPairs + 1) * 2]);
            pairs = newClip.Pairs?.Length / 2 ?? 0;
            cursor = played = 0;
            left = right = -1;   // begins at full loudness
            playing = true;
        }
    }

    public void Stop()
    {
        lock (gate)
            CutOff();
    }

    /// <summary>Adds this voice to a stretch of the output.</summary>
    internal void Mix(Span<float> output, int rate)
    {
        lock (gate)
        {
            if (ends)
            {
                for (var i = 0; i < ending.Length && i < output.Length; i++)
                    output[i] += ending[i];
                Array.Clear(ending);
                ends = false;
            }
            if (playing)
                Add(output, rate, Volume);
        }
    }

    private void Add(Span<float> output, int rate, float volume)
    {
        var step = Math.Clamp(Pitch, 0.05f, 8) * clip!.Rate / rate;
        var count = output.Length / 2;
        // The farther ear gets less; the loudness slides over the stretch, so that nothing clicks.
        var (toLeft, toRight) = (volume * Math.Min(1, 1 - Pan), volume * Math.Min(1, 1 + Pan));
        if (left < 0)
            (left, right) = (toLeft, toRight);
        var (slideLeft, slideRight) = ((toLeft - left) / count, (toRight - right) / count);
        for (var i = 0; i < count; i++)
        {
            var at = (int)cursor;
            if (at + 1 >= pairs)
            {
                if (!Refill())
                {
                    playing = false;
                    cursor = pairs;
                    CloseSource();
                    return;
                }
                at = (int)cursor;
            }
            var between = (float)(cursor - at);
            output[2 * i] += left * float.Lerp(chunk[2 * at], chunk[2 * at + 2], between);
            output[2 * i + 1] += right * float.Lerp(chunk[2 * at + 1], chunk[2 * at + 3], between);
            left += slideLeft;
            right += slideRight;
            cursor += step;
        }
        (left, right) = (toLeft, toRight);
    }

    private void CutOff()
    {
        if (playing && left >= 0)
        {
            Add(ending, Mixer.Rate, volume: 0);
            ends = true;
        }
        playing = false;
        CloseSource();
    }

    // Reads on in a long clip, keeping the last pair to slide from.
    private bool Refill()
    {
        if (clip!.Pairs != null)
            return false;
        try
        {
            source ??= clip.Open();
            do
            {
                var kept = pairs > 0 ? 1 : 0;
                if (kept > 0)
                    (chunk[0], chunk[1]) = (chunk[2 * pairs - 2], chunk[2 * pairs - 1]);
                var got = source.Read(chunk.AsSpan(2 * kept, 2 * ChunkPairs)) / 2;
                if (got == 0)
                    return false;
                var gone = Math.Max(0, pairs - kept);
                played += gone;
                cursor = Math.Max(0, cursor - gone);
                pairs = kept + got;
            }
            while ((int)cursor + 1 >= pairs);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException or ArgumentException)
        {
            Log.Warning($"A sound stopped, because its file cannot be read: {e.Message}");
            return false;
        }
    }

    private void CloseSource()
    {
        source?.Dispose();
        source = null;
    }
}
