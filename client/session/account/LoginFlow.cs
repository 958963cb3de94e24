/*
 * Takes a name and password to a logged-in session with its character list. ConnectAndLogin holds
 * session.IsBusy throughout, forgets the previous account, connects if there is no line or the
 * server has changed, then registers or logs in and hands over to the roster. Credentials are set
 * only once the server accepts, and LinkWatch needs them to log in again after a lost link.
 */
namespace Game.Client;

/// <summary>From the login form to the character list.</summary>
internal sealed class LoginFlow(
    Session session, RememberedLogin remembered, CharacterRoster roster, Func<string, Task> prepareServer,
    Action<NetworkChannel> subscribe, Func<IHubLink>? createLink)
{
    /// <summary>
    /// Set before the connection stands, so it counts only together with session.IsConnected.
    /// </summary>
    private string connectedTo = "";

    public string Username { get; set; } = "";
    public string Password { get; set; } = "";

    public async Task ConnectAndLogin(string username, string password, bool register)
    {
        if (session.IsBusy)
            return;
        session.LastError = null;
        session.IsBusy = true;
        // The last account may have ended with its connection, without a farewell. A line that breaks from here on must not bring it back.
        if (session.Credentials != null)
            session.EndAccount();
        // Fail reads this too: with no credentials and no line, a failed attempt falls back to
        // Offline.
        session.Credentials = null;
        try
        {
            // A password is for one server: after a refusal the player may have chosen another.
            if (!session.IsConnected || connectedTo != session.ServerUrl)
            {
                session.StatusMessage = "Connecting to world …";
                session.Phase = ClientPhase.Connecting;
                await Connect();
                remembered.KeepUrl(session.ServerUrl);
            }
            session.Phase = ClientPhase.Authenticating;
            session.StatusMessage = register ? "Registering …" : "Logging in …";
            var answer = register
                ? await session.Channel.RegisterAsync(username, password)
                : await session.Channel.LoginAsync(username, password);
            if (answer is not { Success: true })
            {
                // The server's own text wins; an empty one while registering gives "Registration
                // failed." The phase stays Authenticating while the line holds, so another try on
                // the same server skips Connect.
                session.Fail(string.IsNullOrEmpty(answer?.Error) ? register ? "Registration failed." : "Login failed." : answer.Error);
                return;
            }
            Username = username;
            session.Credentials = new(username, password);
            session.OfflineFarm = OfflineFarm.None;
            remembered.Keep(session.ServerUrl, username, password);
            await roster.Refresh();
        }
        catch (Exception exception)
        {
            session.Fail(exception);
        }
        finally
        {
            session.IsBusy = false;
        }
    }

    private async Task Connect()
    {
        var url = session.ServerUrl;
        // Comes first, so if it throws, the old channel is still in place.
        await prepareServer(url);
        if (session.Net is { } old)
        {
            old.Detach();
            // Not awaited: a slow close must not hold up the new connection.
            _ = Discard(old);
        }
        var net = new NetworkChannel(createLink ?? (() => HubLinkCalls.CreateForPlatform(prepareServer)));
        // Must precede subscribing and connecting, because the handlers drop whatever comes from a
        // channel other than session.Net.
        session.Net = net;
        subscribe(net);
        connectedTo = url;
        await net.ConnectAsync(url);
    }

    private async Task Discard(NetworkChannel old)
    {
        try
        {
            await old.DisposeAsync();
        }
        catch (Exception exception)
        {
            session.Log.Warn("Closing the old connection: " + Failure.Text(exception));
        }
    }
}
