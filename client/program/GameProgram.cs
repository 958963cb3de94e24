/*
 * Builds the whole client in one constructor, then hands control to the engine's loop through Run
 * until the game ends. The order there matters: the data folder is settled first because the
 * server's arguments, the settings path and the choice of credential store depend on it, and the
 * options' settings are laid over the preferences before address and window shape are read from
 * them. Slow work runs beside the constructor. Dispose takes things down in turn: window, server,
 * temporary folder.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Puts the game together: window, settings, content, session, scene and interface.</summary>
internal sealed class GameProgram : IDisposable
{
    private readonly App app;
    private readonly LocalServer server;
    private readonly DirectoryInfo? ownFolder;

    public GameProgram(GameOptions options)
    {
        _ = Task.Run(NativeHubLink.WarmUp);
        _ = BuildCatalogs();   // takes longest, and login and land both read them
        // Only this temporary folder is deleted in Dispose; a DataFolder named in the options is
        // left alone.
        ownFolder = options is { OwnServer: true, DataFolder: null } ? Directory.CreateTempSubdirectory("ostrevan-") : null;
        var folder = options.DataFolder ?? ownFolder?.FullName;
        // Stays null if neither an own server nor an address was asked for; Prepare then gets the
        // remembered login's address.
        var address = options.OwnServer ? LocalServer.FreeAddress() : options.Server;
        server = new([.. ServerArguments(options, folder)], endsWithGame: options.OwnServer);

        // By itself the game neither reads nor changes what the player keeps on this device.
        var unattended = options.Login != null;
        var preferences = new Preferences(folder != null ? Path.Combine(folder, "settings.json") : unattended ? null : Preferences.PathFor(GameConstants.GameName));
        foreach (var (key, value) in options.Settings)
            preferences.SetText(key, value);
        var secrets = folder != null || unattended ? new CredentialStore(null) : CredentialStore.ForPlatform();

        // It starts while the window opens and the first picture is drawn.
        var content = new ContentFolder();
        // The task may be dropped because Prepare logs its own failure. A second Prepare call
        // meanwhile waits at its semaphore instead of starting another server.
        _ = Task.Run(() => server.Prepare(address ?? RememberedLogin.UrlFor(preferences, content.ReadText("server"))));

        // Unattended, the engine gets no time limit: UnattendedPlayer counts Launch.Seconds from
        // its arrival, not from the start.
        app = new App(options.Launch with { Seconds = unattended ? null : options.Launch.Seconds, Shape = DisplaySettings.LastShape(preferences) });
        var assets = new GameAssets(content);
        var settings = new DisplaySettings(preferences, app);
        var host = new ClientHost(app, settings, server, content);
        var scene = new ClientScene(app, preferences, settings, assets);
        var node = app.Scene.Add("GameBoot");
        var boot = Boot = new GameBoot(app.Clock, app.Queue, host, scene, preferences, secrets);
        boot.Remembered.Visit = address;
        node.Add(boot);
        assets.Load<Picture>("Ui/Emblem", emblem =>
        {
            if (emblem != null)
                app.Window.SetIcon(emblem);
        });
        scene.Later.Do(() => Preload(content, assets, "Models", "Weapons"));
        if (unattended)
            node.Add(new UnattendedPlayer(boot, app, assets, options));
        // Handlers run in the order they were added, so the shape is kept before the preferences
        // are saved.
        if (!app.Window.Offscreen)
            app.Ended += () => settings.KeepShape(app.Window.Shape);
        app.Ended += preferences.Save;
    }

    public App App => app;
    public GameBoot Boot { get; }

    public int Run() => app.Run();

    public void Dispose()
    {
        app.Dispose();
        // Must come before the deletion: it ends the server's input and gives an own server up to
        // a second to exit and let go of its files.
        server.Dispose();
        try
        {
            ownFolder?.Delete(recursive: true);
        }
        catch (IOException)
        {
            // The server is still writing; the system clears its temporary folder some day.
        }
    }

    private static IEnumerable<string> ServerArguments(GameOptions options, string? folder)
    {
        if (folder != null)
            yield return "--data";
        if (folder != null)
            yield return Path.Combine(folder, "server");
        if (options is { OwnServer: true, Login: { } name })
        {
            yield return "--staff";
            yield return name;
        }
        foreach (var argument in options.ServerArguments)
            yield return argument;
    }

    /// <summary>Reads the figures while the player logs in, some at a time, so that nobody appears late.</summary>
    private static void Preload(ContentFolder content, GameAssets assets, params string[] folders)
    {
        var keys = new Queue<string>(folders.SelectMany(content.Keys<Model>));
        // Starts five chains. Next ignores its argument, so a model that came back null still
        // leads on to the next key, and a chain ends when the queue is empty.
        for (var i = 0; i < 5; i++)
            Next(null);

        void Next(Model? loaded)
        {
            if (keys.TryDequeue(out var key))
                assets.Load<Model>(key, Next);
        }
    }

    private static async Task BuildCatalogs()
    {
        try
        {
            await Catalogs.BuildAsync();
        }
        catch (Exception exception)
        {
            Log.Error(exception);
        }
    }
}
