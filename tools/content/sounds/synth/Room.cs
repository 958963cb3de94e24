namespace Game.Content;

/// <summary>The echo of a room: eight delays that feed each other, so that it grows dense without a beat of its own.</summary>
internal sealed class Room
{
    private static readonly float[] Milliseconds = [29.7f, 37.1f, 41.1f, 43.7f, 53.3f, 59.9f, 67.3f, 73.9f];

    private readonly float[][] lines;
    private readonly int[] places = new int[8];
    private readonly float[] keep = new float[8], dull = new float[8];
    private readonly float damping;

    /// <param name="seconds">Until the echo is gone.</param>
    /// <param name="size">1 = a hall.</param>
    public Room(float seconds, float size = 1, float damping = 0.35f)
    {
        this.damping = damping;
        lines = [.. Milliseconds.Select(time => new float[(int)(time * size / 1000 * Track.Rate)])];
        for (var i = 0; i < 8; i++)
            keep[i] = MathF.Pow(0.001f, lines[i].Length / (seconds * Track.Rate));
    }

    public (float Left, float Right) Run(float left, float right)
    {
        Span<float> outs = stackalloc float[8];
        var sum = 0f;
        for (var i = 0; i < 8; i++)
        {
            dull[i] += (lines[i][places[i]] * keep[i] - dull[i]) * (1 - damping);
            sum += outs[i] = dull[i];
        }
        for (var i = 0; i < 8; i++)
        {
            lines[i][places[i]] = (i % 2 == 0 ? left : right) + outs[i] - sum / 4;
            places[i] = (places[i] + 1) % lines[i].Length;
        }
        return ((outs[0] + outs[2] - outs[4] + outs[6]) / 2, (outs[1] - outs[3] + outs[5] + outs[7]) / 2);
    }

    /// <summary>Puts a short sound into a small room, in one channel.</summary>
    public static void Around(Track track, float level, float seconds = 0.5f, float size = 0.5f)
    {
        var room = new Room(seconds, size);
        track.Each(sample => sample + level * room.Run(sample, sample).Left);
    }
}
