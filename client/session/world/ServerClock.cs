using Game.Shared;

namespace Game.Client;

/// <summary>Sets the game clock to the server's.</summary>
internal static class ServerClock
{
    /// <param name="frozenHour">Negative while the clock runs.</param>
    public static void Apply(DateTime epoch, double frozenHour)
    {
        GameClock.Epoch = epoch.Kind == DateTimeKind.Local ? epoch.ToUniversalTime() : DateTime.SpecifyKind(epoch, DateTimeKind.Utc);
        GameClock.FrozenHour = frozenHour >= 0 ? frozenHour : null;
    }
}
