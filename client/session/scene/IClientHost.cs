namespace Game.Client;

/// <summary>The program around the session. Called when the session starts, in this order.</summary>
internal interface IClientHost
{
    void SetTargetFrameRate(int framesPerSecond);

    /// <summary>Applies the player's own choice, also over the frame rate.</summary>
    void LoadDisplaySettings();

    /// <summary>A text of the game's content, or null.</summary>
    string? ReadText(string name);

    /// <summary>Before each try to connect, from any thread: done when the server, if it is one of this machine, runs.</summary>
    /// <exception cref="IOException">It cannot start; the text says why.</exception>
    Task PrepareServer(string url);
}
