namespace Game.Client;

internal static class Failure
{
    private const string ServerPart = "HubException: ";

    /// <summary>The text for the player. The hub client wraps what the server said into a sentence about its own working.</summary>
    public static string Text(Exception exception)
    {
        // The line broke while the call was on its way, or waited for its answer.
        if (exception is ObjectDisposedException or OperationCanceledException)
            return "Not connected to the server.";
        var message = exception.Message;
        var start = message.IndexOf(ServerPart, StringComparison.Ordinal);
        return start < 0 ? message : message[(start + ServerPart.Length)..];
    }
}
