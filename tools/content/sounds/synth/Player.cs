namespace Game.Content;

/// <summary>The means that all sounds are made of, added to a track. The same seed plays the same.</summary>
internal sealed class Player(Track track, int seed)
{
    private readonly Random random = new(seed);

    public Track Track => track;

    public float Between(float from, float to) => from + (to - from) * random.NextSingle();
    private float White() => random.NextSingle() * 2 - 1;

    /// <summary>Rises within the attack, then dies away; the last tenth leads to nothing.</summary>
    public static float Envelope(float t, float length, float attack, float decay)
    {
        var rise = t < attack ? MathF.Pow(MathF.Sin(MathF.PI / 2 * t / attack), 2) : MathF.Exp(-(t - attack) * decay);
        return rise * Math.Clamp((length - t) / (length * 0.1f), 0, 1);
    }

    /// <summary>A pure tone that glides.</summary>
    public void Glide(double at, float length, float from, float to, float level, float attack = 0.002f, float decay = 0, float overtones = 0)
    {
        decay = decay > 0 ? decay : 4 / length;
        var phase = 0f;
        track.Add(at, length, t =>
        {
            phase += from * MathF.Pow(to / from, t / length) / Track.Rate;
            phase -= MathF.Floor(phase);
            var x = phase * MathF.Tau;
            return level * Envelope(t, length, attack, decay) * (MathF.Sin(x) + overtones * (MathF.Sin(2 * x) / 2 + MathF.Sin(3 * x) / 3));
        });
    }

    /// <summary>Air, cloth, grass: noise through a band that glides.</summary>
    public void Noise(double at, float length, float from, float to, float level, float attack = 0.002f, float decay = 0, float sharpness = 1)
    {
        decay = decay > 0 ? decay : 4 / length;
        var filter = new Filter(from, sharpness);
        track.Add(at, length, t =>
        {
            filter.Hertz = from * MathF.Pow(to / from, t / length);
            return 2.2f * level * Envelope(t, length, attack, decay) * filter.Band(White());
        });
    }

    /// <summary>A whoosh: swells and passes.</summary>
    public void Whoosh(double at, float length, float edge, float middle, float level, float sharpness = 1.6f)
    {
        var filter = new Filter(edge, sharpness);
        track.Add(at, length, t =>
        {
            var hump = MathF.Sin(MathF.PI * t / length);
            filter.Hertz = edge + (middle - edge) * hump;
            return 2.6f * level * hump * hump * filter.Band(White());
        });
    }

    /// <summary>Something struck: each mode of the body rings for itself, the high ones not as long.</summary>
    /// <param name="modes">Multiples of the pitch.</param>
    public void Ring(double at, float pitch, float length, float level, params ReadOnlySpan<float> modes)
    {
        foreach (var mode in modes)
        {
            var hertz = pitch * mode * Between(0.996f, 1.004f);
            if (hertz < Track.Rate * 0.45f)
                Glide(at, length, hertz, hertz * 0.999f, level / (0.6f + 0.4f * mode), 0.001f, 5 / length * MathF.Pow(mode, 0.6f));
        }
    }

    /// <summary>A soft bell: a tone with a bright beginning.</summary>
    public void Bell(double at, float hertz, float length, float level, float attack = 0.004f)
    {
        track.Add(at, length, t =>
        {
            var bright = 1.6f * MathF.Exp(-t * 9);
            return level * Envelope(t, length, attack, 4.5f / length) * MathF.Sin(MathF.Tau * hertz * t + bright * MathF.Sin(MathF.Tau * hertz * 3.01f * t));
        });
    }

    /// <summary>A throat: a rough tone shaped by the hollows of a mouth.</summary>
    public void Throat(double at, float length, float from, float to, float level, float rough, float mouth, float attack = 0.02f)
    {
        var hollows = new[] { new Filter(620 * mouth, 5), new Filter(1150 * mouth, 7), new Filter(2500 * mouth, 8) };
        float phase = 0, wobble = 0;
        track.Add(at, length, t =>
        {
            wobble += (White() - wobble) * 0.02f;
            var hertz = from * MathF.Pow(to / from, t / length) * (1 + rough * wobble * 2.5f);
            phase = (phase + hertz / Track.Rate) % 1;
            // Air pulses: a quick closing after a slow opening, with breath.
            var pulse = (phase < 0.6f ? MathF.Pow(phase / 0.6f, 2) : 1 - (phase - 0.6f) / 0.4f) - 0.4f + White() * (0.05f + 0.2f * rough);
            var open = Envelope(t, length, attack, 2.6f / length);
            hollows[0].Hertz = mouth * (520 + 260 * open);
            return level * 1.6f * open * (hollows[0].Band(pulse) * 1.3f + hollows[1].Band(pulse) * 0.8f + hollows[2].Band(pulse) * 0.4f + pulse * 0.12f);
        });
    }

    /// <summary>A string: a short burst runs round and round in it and grows dull.</summary>
    public void Pluck(double at, float hertz, float length, float level, float softness = 0.5f)
    {
        var period = Track.Rate / hertz - 0.5f;
        var whole = (int)period;
        var between = period - whole;
        var line = new float[whole + 2];
        var smooth = 0f;
        for (var i = 0; i < line.Length; i++)
            line[i] = smooth += (White() - smooth) * (1 - softness * 0.85f);
        var keep = MathF.Pow(0.001f, 1 / (hertz * length));   // silent after the whole length
        var write = 0;
        float last = 0;
        track.Add(at, length, t =>
        {
            var read = write - whole;
            var a = line[(read + 2 * line.Length) % line.Length];
            var b = line[(read - 1 + 2 * line.Length) % line.Length];
            var now = a + (b - a) * between;
            line[write] = keep * (now + last) / 2;
            last = now;
            write = (write + 1) % line.Length;
            return level * 1.5f * now * Math.Clamp((length - t) / (length * 0.2f), 0, 1) * MathF.Min(1, t * 800);
        });
    }
}
