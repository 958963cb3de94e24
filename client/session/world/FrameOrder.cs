namespace Game.Client;

/// <summary>Tells world frames that arrive twice or too late from the next one, by their tick.</summary>
internal sealed class FrameOrder
{
    private long newest;
    private ulong seen;   // bit n: the tick n before the newest one has been seen

    public enum Verdict { Next, Copy, Late }

    public Verdict Judge(long tick)
    {
        // A server that does not count its frames sends 0.
        if (tick <= 0)
            return Verdict.Next;
        var behind = newest - tick;
        // Some servers tell one tick in several frames. A frame that comes twice says the same twice.
        if (behind == 0)
            return Verdict.Next;
        if (behind < 0)
        {
            seen = behind > -64 ? seen << (int)-behind | 1 : 1;
            newest = tick;
            return Verdict.Next;
        }
        if (behind >= 64)
            return Verdict.Late;
        var bit = 1UL << (int)behind;
        if ((seen & bit) != 0)
            return Verdict.Copy;
        seen |= bit;
        return Verdict.Late;
    }

    public void Reset() => (newest, seen) = (0, 0);
}
