/*
 * Sets up a client that logs in over a fake link and stops at the list of characters. With returns
 * an action that builds the scene and the GameBoot at once, while Play carries on after it has
 * returned: catalogs, login, a short pause, then the caller's open. The link answers Login and
 * ListCharacters from fixed replies, so the name and password have no effect on the outcome.
 */
using Game.Client;
using Game.Engine;
using Game.Shared;
using Game.Tests;

namespace Game.Gallery;

/// <summary>The characters of an old account, in every state a character can be in, and what opens before the world.</summary>
internal static class AccountPage
{
    /// <param name="open">Opens a window once the characters are there.</param>
    public static Action<App> With(Action<GameUi>? open = null) => app =>
    {
        var preferences = new Preferences();
        // Stored before ClientScene is built on the same preferences.
        preferences.SetFloat("ui.scale", UiKit.ReferenceHeightAtX1 / UiKit.Reference.Y);
        var scene = new ClientScene(app, preferences, new DisplaySettings(preferences, app), new GameAssets(new ContentFolder()));
        var link = new FakeLink();
        link.Answers["Login"] = _ => new AuthResponse(true, null);
        link.Answers["ListCharacters"] = _ => new CharacterList(Characters());
        var boot = app.Scene.Add("GameBoot").Add(new GameBoot(app.Clock, app.Queue, new FakeScene(app.Scene), scene, preferences, new MemoryStore(), () => link));
        _ = Play();

        async Task Play()
        {
            await Catalogs.BuildAsync();
            boot.Login.Username = "mira";
            await boot.Login.ConnectAndLogin("mira", "secret", register: false);
            // Leaves time for the interface to appear after the login, because open needs it.
            await Task.Delay(100);
            open?.Invoke((GameUi)boot.Session.Scene.Ui!);
        }
    };

    /// <summary>
    /// The slots differ on purpose: the longest fourth class name tries the width, 5400 seconds are
    /// an hour and a half, and -1 stands beside it as a value below zero. The date is counted from
    /// now, so it lies 26 hours and 5 minutes ahead whenever the page is opened.
    /// </summary>
    private static CharacterSlot[] Characters() =>
    [
        new(1, "Mira", Race.Elf, BaseClass.Mage, ClassCatalog.OptionsFor(Race.Elf, BaseClass.Mage).First().Id, 27),
        new(2, "Wolfram-Wolfwood", Race.Demon, BaseClass.Fighter, 0, 85, FourthClass: FourthClassCatalog.Playable.MaxBy(def => def.Name.Length)!.Id),
        new(3, "Torben", Race.Human, BaseClass.Fighter, 0, 41, OfflineSecondsLeft: 5400),
        new(4, "Isolde", Race.Human, BaseClass.Mage, 0, 38, OfflineSecondsLeft: -1),
        new(5, "Joss", Race.Elf, BaseClass.Fighter, 0, 22, DateTime.UtcNow.AddHours(26).AddMinutes(5)),
        new(6, "Bryn", Race.Human, BaseClass.Fighter, 0, 1),
    ];
}
