namespace Game.Client;

/// <summary>The program around the session. Called once, when the session starts, in this order.</summary>
internal interface IClientHost
{
    void SetTargetFrameRate(int framesPerSecond);

    /// <summary>Applies the player's own choice, also over the frame rate.</summary>
    void LoadDisplaySettings();
    void KeepScreenAwake();

    /// <summary>A text of the game's content, or null.</summary>
    string? ReadText(string name);
    void LoadModelPreference();
}
