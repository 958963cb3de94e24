using Microsoft.AspNetCore.SignalR;

namespace Game.Server;

/// <summary>
/// The calls that a client may make, by name. Each finds out who is calling, waits for its turn and hands over to the part of
/// the game that knows. SignalR makes a new hub for every call, so it holds nothing.
/// </summary>
internal sealed partial class GameHub(Realm realm, IHubContext<GameHub> hub) : Hub
{
    private Client Caller => (Client)Context.Items[typeof(Client)]!;

    public override Task OnConnectedAsync()
    {
        var http = Context.GetHttpContext();
        Context.Items[typeof(Client)] = new Client(hub.Clients.Client(Context.ConnectionId), Context.Abort, () => http?.Abort());
        return Task.CompletedTask;
    }

    public override Task OnDisconnectedAsync(Exception? exception)
    {
        lock (realm.World.Gate)
        {
            realm.Door.Lose(Caller);
            realm.Lobby.SignOut(Caller);
        }
        Caller.End();
        return Task.CompletedTask;
    }

    /// <summary>Runs a command of a character that is in the world. Late ones from outside are meant to be ignored.</summary>
    private void Play(Action<Player> command)
    {
        lock (realm.World.Gate)
        {
            if (Caller.Player is { } player)
                command(player);
        }
    }

    /// <summary>The same for what quests teach newcomers to do.</summary>
    /// <param name="command">Tells whether it was done.</param>
    private void Act(string questAction, Func<Player, bool> command) => Play(player =>
    {
        if (command(player))
            realm.Quests.Did(player, questAction);
    });

    private void Staff(Action<Player> command) => Play(player =>
    {
        if (realm.Staff.Allows(player))
            command(player);
        else
            player.Say("You may not do that.");
    });

    private static T[] Known<T>(T?[]? entries)
        where T : class => [.. (entries ?? []).OfType<T>()];

    /// <summary>For commands that are understood but have no effect here.</summary>
    private void Missing(string what) => Play(player => player.Say($"The local server has no {what}."));
}
