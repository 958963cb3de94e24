/*
 * Runs a second player over its own NetworkChannel. Come registers the handlers, then connects,
 * creates a character and enters the world; after that the handlers answer chat and trades by
 * themselves. TradeWith and Invite need Come to have finished.
 */
using Game.Client;
using Game.Shared;

namespace Game.Gallery;

/// <summary>Another player in the same world, without a screen, who answers what is said near them.</summary>
internal sealed class Friend : IAsyncDisposable
{
    private readonly NetworkChannel channel = new();
    private bool offered;

    public async Task Come(string url, string name)
    {
        channel.On(Pushes.Chat, heard =>
        {
            // Skipping its own name keeps the friend from answering itself without end.
            if (heard != null && heard.From != name && heard.Channel == ChatChannel.Local)
                _ = channel.ChatAsync($"Good evening, {heard.From}!", ChatChannel.Local, null);
        });
        channel.On(Pushes.Trade, Agree);
        await channel.ConnectAsync(url);
        await channel.RegisterAsync(name, "emberlight");
        await channel.CreateCharacterAsync(name, Race.Demon, BaseClass.Fighter, Gender.Male, 1, 3, 2);
        await channel.EnterWorldAsync((await channel.ListCharactersAsync())!.Characters![0].Id);
    }

    /// <summary>Offers what is in the purse, and agrees to everything.</summary>
    public void TradeWith(Guid id)
    {
        offered = false;
        _ = channel.TradeRequestAsync(id);
    }

    public void Invite(string name) => _ = channel.PartyInviteByNameAsync(name);

    private void Agree(TradeStateUpdate? trade)
    {
        if (trade is not { Active: true })
            return;
        // The first active update puts in 120 gold. Later ones only confirm, once the other side
        // is ready and this one is not. TradeWith clears the flag for the next trade.
        if (!offered)
            _ = channel.TradeGoldAsync(120);
        else if (trade is { TheirReady: true, MyReady: false })
            _ = channel.TradeReadyAsync();
        offered = true;
    }

    public ValueTask DisposeAsync() => channel.DisposeAsync();
}
