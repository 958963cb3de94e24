using Game.Engine;

namespace Game.Client;

/// <summary>What the session asks of the program around it.</summary>
internal sealed class ClientHost(App app, DisplaySettings settings, LocalServer server, ContentFolder content) : IClientHost
{
    public void SetTargetFrameRate(int framesPerSecond) => app.TargetFps = framesPerSecond;

    public void LoadDisplaySettings() => settings.Load();

    public string? ReadText(string name) => content.ReadText(name);

    public Task PrepareServer(string url) => Task.Run(() => server.Prepare(url));   // looking for a free port takes a while
}
