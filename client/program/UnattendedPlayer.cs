/*
 * Plays one scripted run without a person. Start launches Play, which logs in, enters with the
 * wanted character and carries out the steps from the options, while Update watches the clock
 * frame by frame. The two meet in arrived: Play sets it once the expected phase is reached, and
 * Update then waits for pending assets before it fixes the time to quit. A failure on the way ends
 * in GiveUp.
 */
using System.Numerics;
using System.Security.Cryptography;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Logs in, enters the world and ends the game by itself, for tests and pictures.</summary>
internal sealed class UnattendedPlayer(GameBoot boot, App app, GameAssets assets, GameOptions options) : Component
{
    private const double Patience = 60;

    private bool arrived;
    /// <summary>
    /// Null until the run has arrived and loading is done. It stays null if no Seconds were given,
    /// and the game then runs on.
    /// </summary>
    private double? endsAt;
    private double nextPicture;
    private int pictures;

    protected override void Start() => _ = Play();

    protected override void Update()
    {
        // Pictures show the world with all that is still being loaded at first.
        if (arrived && endsAt == null && assets.Pending == 0)
            endsAt = Clock.RealTime + options.Launch.Seconds;
        // A comparison with null is false, so nothing quits before endsAt is set. Arriving at 12
        // with Seconds 5 quits at 17.
        if (Clock.RealTime >= endsAt)
            app.Quit();
        else if (endsAt == null && options.Launch.Seconds != null && Clock.RealTime > Patience)
            GiveUp("nothing happens any more");
    }

    private async Task Play()
    {
        try
        {
            await LogIn();
            if (boot.Session.Phase == ClientPhase.CharacterSelect && options.Character is { } name)
                await Enter(name);
            // Without a wanted character the run is complete at the character list; with one it
            // has to be in the world.
            if (boot.Session.Phase != (options.Character == null ? ClientPhase.CharacterSelect : ClientPhase.InWorld))
                GiveUp(boot.Session.StatusMessage);
            else
                arrived = true;
        }
        catch (Exception exception)
        {
            GiveUp(exception.Message);
        }
    }

    private async Task LogIn()
    {
        // A server that only lives for this run needs no password that anybody knows.
        var password = Environment.GetEnvironmentVariable(GameOptions.PasswordVariable) ?? Convert.ToHexString(RandomNumberGenerator.GetBytes(8));
        // A server on a fresh temporary folder knows no account yet, so the first attempt
        // registers.
        var isNew = options is { OwnServer: true, DataFolder: null };
        await boot.Login.ConnectAndLogin(options.Login!, password, register: isNew);
        // An own server with a kept folder may or may not know the account: log in first, register
        // only if that fails. On a foreign server nothing is registered.
        if (boot.Session.Phase != ClientPhase.CharacterSelect && options.OwnServer && !isNew)
            await boot.Login.ConnectAndLogin(options.Login!, password, register: true);
    }

    private async Task Enter(string name)
    {
        if (Find(name) == null)
            await boot.Roster.Create(name, Race.Human, options.BaseClass);
        // If creating failed too, the phase is still CharacterSelect, and Play gives up with the
        // status message.
        if (Find(name) is not { } character)
            return;
        while (assets.Pending > 0)
            await Task.Delay(10);
        await boot.Door.Enter(character.Id);
        // Entering can end before Self is known. The phase is checked as well, so a refused or
        // broken entry ends the wait.
        while (boot.Session.Phase is ClientPhase.Entering or ClientPhase.InWorld && boot.Session.Self == null)
            await Task.Delay(10);
        if (options.At is { } place)
            boot.StaffCommands.Debug(net => net.DebugTeleportAsync(place.X, place.Y), "teleport");
        if (options.FilmEvery != null)
            app.Drawn += Film;
        foreach (var (kind, value) in options.Steps)
            await Do(kind, value);
    }

    private async Task Do(string kind, string value)
    {
        switch (kind)
        {
            case "--say":
                boot.ChatLine.Say(value);
                break;
            case "--walk":
                var place = GameOptions.Point(value);
                boot.Movement.Move(place.X, place.Y, fromKeys: false);
                break;
            case "--use":
                boot.SkillBar.UseSlot(value);
                break;
            case "--click":
                await Press(value, seconds: 0.05);
                break;
            case "--hold":
                await Press(value, seconds: 1.5);
                break;
            case "--point":
                Point(value);
                break;
            case "--key":
                var key = Enum.Parse<Key>(value, ignoreCase: true);
                app.Input.Feed(new(InputEventKind.KeyDown) { Key = key });
                app.Input.Feed(new(InputEventKind.KeyUp) { Key = key });
                break;
            case "--wait":
                await Task.Delay(TimeSpan.FromSeconds(GameOptions.Number(value)));
                break;
        }
    }

    private async Task Press(string value, double seconds)
    {
        // Moves the pointer there first, so that the press finds it in place.
        var place = Point(value);
        app.Input.Feed(new(InputEventKind.MouseDown) { Key = Key.Mouse0, Position = place });
        await Task.Delay(TimeSpan.FromSeconds(seconds));
        app.Input.Feed(new(InputEventKind.MouseUp) { Key = Key.Mouse0, Position = place });
        await Task.Delay(50);
    }

    private Vector2 Point(string value)
    {
        var place = GameOptions.Point(value);
        // The option counts y from the top, the input from the bottom: at height 720, 100 becomes
        // 620.
        place.Y = app.Window.Height - place.Y;
        app.Input.Feed(new(InputEventKind.MouseMove) { Position = place });
        return place;
    }

    private void Film()
    {
        if (Clock.RealTime < nextPicture)
            return;
        // Counts from now, not from the time that was due, so a slow frame is not followed by a
        // burst of pictures.
        nextPicture = Clock.RealTime + options.FilmEvery!.Value;
        // The number goes before the extension: shot.png gives shot-001.png, then shot-002.png.
        app.Window.Capture().Save($"{Path.ChangeExtension(options.Launch.Picture ?? "film.png", null)}-{++pictures:000}.png");
    }

    private CharacterSlot? Find(string name) =>
        Array.Find(boot.Session.Characters, slot => string.Equals(slot.Name, name, StringComparison.OrdinalIgnoreCase));

    private void GiveUp(string reason)
    {
        Log.Error("The unattended game did not get where it should: " + reason);
        // Without a time limit the window stays open, so that somebody can look at what went
        // wrong.
        if (options.Launch.Seconds != null)
            app.Quit();
    }
}
