namespace Game.Client;

/// <summary>Remembers what a widget shows, so that its text is only made anew when that has changed.</summary>
internal struct Seen<T>
{
    private T shown;
    private bool any;

    /// <summary>Whether this differs from what was given last; true the first time.</summary>
    public bool Changed(T now)
    {
        if (any && EqualityComparer<T>.Default.Equals(shown, now))
            return false;
        (shown, any) = (now, true);
        return true;
    }
}
