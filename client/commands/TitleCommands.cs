/*
 * Sends title choices and leaderboard requests to the server through the command frame; a board
 * that arrives is handed back through the session's queue.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>Titles and the boards on which they are won.</summary>
internal sealed class TitleCommands(CommandFrame frame, Session session)
{
    public void RequestLeaderboard(string category, Action<LeaderboardDto> onResult)
    {
        if (session.Net == null)
            return;
        frame.SendInWorld("Rank: ", async net =>
        {
            // The callback is posted to the queue instead of being run in this continuation. A
            // null answer calls nothing, so a caller cannot count on onResult.
            if (await net.RequestLeaderboardAsync(category) is { } board)
                session.Queue.Post(() => onResult(board));
        });
    }

    public void SetTitle(string? category) => frame.SendInWorld("Title: ", net => net.SetTitleAsync(category));

    public void SetCustomTitle(string? text)
    {
        if (!frame.InWorld)
            return;
        var title = (text ?? "").Trim();
        // An empty title skips the check and is sent as an empty string; any other must pass, or
        // its reason is logged and nothing is sent.
        if (title.Length > 0 && !TitleCatalog.IsValidCustom(title, out var reason))
            session.Log.Warn(reason);
        else
            frame.Send("Title: ", net => net.SetCustomTitleAsync(title));
    }

    public void SetTitleColor(string? color) => frame.SendInWorld("Title colour: ", net => net.SetTitleColorAsync(color));
}
