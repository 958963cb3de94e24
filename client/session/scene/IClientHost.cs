namespace Game.Client;

/// <summary>The program around the session. Called when the session starts, in this order.</summary>
internal interface IClientHost
{
    void SetTargetFrameRate(int framesPerSecond);

    /// <summary>Applies the player's own choice, also over the frame rate.</summary>
    void LoadDisplaySettings();

    /// <summary>A text of the game's content, or null.</summary>
    string? ReadText(string name);

    /// <summary>Before each connection: done when the server, if it is one of this machine, has had the time to start.</summary>
    Task PrepareServer(string url);
}
