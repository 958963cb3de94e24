namespace Game.Client;

/// <summary>
/// For lists whose entries are named by their place: when one is taken the others move up, so a second click must not count
/// before the new list is here.
/// </summary>
internal struct PlaceGuard
{
    private const double PatienceSeconds = 1;   // for a refusal, which brings no new list

    private object? takenFrom;
    private double takenAt;

    /// <returns>Whether an entry of this list may be taken now.</returns>
    public bool Take(object list, double now)
    {
        if (list == takenFrom && now < takenAt + PatienceSeconds)
            return false;
        (takenFrom, takenAt) = (list, now);
        return true;
    }
}
