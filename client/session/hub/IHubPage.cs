namespace Game.Client;

/// <summary>
/// The functions "HubLink_Init" to "HubLink_Stop" of a web page that holds the connection for the client. It answers every
/// call once, by its id: a start or a send when that is done, an invoke with the JSON of its result.
/// </summary>
internal interface IHubPage
{
    /// <param name="message">A push: its name and the JSON array of its arguments.</param>
    /// <param name="result">An answer: the call's id, 0 for a failure, and its text.</param>
    /// <param name="state">0 closed, 1 reconnecting, 2 reconnected, and the reason.</param>
    void Init(Action<string, string> message, Action<int, int, string?> result, Action<int, string?> state);

    /// <param name="pushes">A JSON array of the names that the client listens to.</param>
    void Start(int call, string url, string pushes);
    void Send(int call, string method, string args);
    void Invoke(int call, string method, string args);
    void Stop();
}
