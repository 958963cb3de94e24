using Microsoft.AspNetCore.SignalR.Client;

namespace Game.Client;

/// <summary>When to try again after a lost connection: long enough for the server to restart.</summary>
internal sealed class RideOutRestart : IRetryPolicy
{
    private static readonly TimeSpan GiveUpAfter = TimeSpan.FromMinutes(3);
    private static readonly TimeSpan EagerFor = TimeSpan.FromSeconds(30);

    public TimeSpan? NextRetryDelay(RetryContext context)
    {
        if (context.ElapsedTime > GiveUpAfter)
            return null;
        if (context.PreviousRetryCount == 0)
            return TimeSpan.Zero;
        return TimeSpan.FromSeconds(context.ElapsedTime < EagerFor ? 2 : 5);
    }
}
