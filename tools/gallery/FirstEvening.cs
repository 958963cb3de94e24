/*
 * Plays a session from registration to quitting through one Visitor, which sends the input and
 * reads the state of the running client. Play creates and deletes characters, enters the world,
 * then runs Walk, Fight, Talk and SetUp before it quits. Most steps send input and then wait with
 * Until for the client's state to show the result, naming what was awaited. Each step starts from
 * the screen the one before it left, so the order cannot be changed freely.
 */
using System.Numerics;
using Game.Client;
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>What a newcomer does on the first evening, by mouse and keyboard only. It fails where the newcomer would.</summary>
public static class FirstEvening
{
    /// <param name="pictures">Folder for a picture of each screen; none = without.</param>
    public static void Play(int width, int height, string? pictures, params string[] options)
    {
        using var player = new Visitor(width, height, pictures, options);
        player.Wait(1.5);
        player.Picture("login");

        player.Click("Settings");
        player.Picture("settings at login");
        player.Press(Key.Escape);
        player.Write("username", "newcomer");
        player.Write("password", "emberlight");
        player.Click("Register");
        // Registering alone must lead to the characters; there is no separate login step.
        player.Until(() => player.Boot.Session.Phase == ClientPhase.CharacterSelect, "the characters");
        player.Picture("characters, none yet");

        player.Click("Create character");
        player.Write("name", "Mira");
        player.Click("Race:");
        player.Click("Class:");
        player.Click("Body:");
        player.Picture("creation", settle: 2);
        player.Click("See the skill tree");
        player.Picture("skill tree", settle: 1);
        player.Press(Key.Escape);
        player.Click("Create");
        // The counts are exact, so the account must start without characters: 1 here, 2 after
        // Passerby, 1 again after the deletion.
        player.Until(() => player.Boot.Session.Characters.Length == 1, "the new character");
        player.Picture("characters");

        // This round creates nothing. It checks that the form can be left by keys alone and then
        // opened again.
        player.Click("Create character");
        player.Press(Key.Escape);   // ends the typing
        player.Press(Key.Escape);   // closes the form
        player.Click("Create character");
        player.Write("name", "Passerby");
        player.Press(Key.Return);
        player.Until(() => player.Boot.Session.Characters.Length == 2, "another character");
        // Two characters are listed now, so the button is found by the name beside it. The
        // confirming button is found by its question in the same way.
        player.Click(player.ButtonBeside("Passerby", "Delete"));
        player.Picture("deleting a character");
        player.Click(player.ButtonBeside("Delete Passerby?", "Delete"));
        player.Until(() => player.Boot.Session.Characters.Length == 1, "the farewell");

        player.Click("Enter");
        player.UntilInWorld();
        player.Picture("world", settle: 3);

        Walk(player);
        Fight(player);
        Talk(player);
        SetUp(player);

        player.CloseProgram();
        player.Picture("quit question");
        player.Click("Quit");
        // A short settle, because the picture has to be taken before the program has ended.
        player.Picture("quitting", settle: 0.2);
        player.Until(() => player.Ended, "the end");
    }

    private static void Walk(Visitor player)
    {
        var start = player.Self;
        // With Middle at (640, 360) the click lands at (640, 216), far enough from the centre to
        // cause a walk of over 100 units.
        player.Click(player.Middle - new Vector2(0, player.Middle.Y * 0.4f));
        player.Until(() => Distance(player.Self, start) > 100, "a walk by mouse");
        // Measured anew, or the walk by mouse would already satisfy the check on the keys.
        start = player.Self;
        player.Hold(Key.A, 2);
        player.Until(() => Distance(player.Self, start) > 100, "a walk by keys");
    }

    private static void Fight(Visitor player)
    {
        // MinBy gives null when no living mob is known, which becomes the exception instead of a
        // null prey later.
        var prey = player.Boot.Session.Scene.Entities!.States.Values.Where(entity => entity.Kind == EntityKind.Mob && !entity.Dead).MinBy(entity => Distance(entity, player.Self))
            ?? throw new InvalidOperationException("No mob is near the town.");
        // The condition itself acts: each round clicks where the prey is now, waits half a second
        // and then looks at the target.
        player.Until(() =>
        {
            // It strolls, so a click can miss it where frames are slow. Whoever finds it under a panel walks there first.
            var reach = player.Middle * 0.3f;   // no panel is ever there
            // With Middle at (640, 360) reach is (192, 108), so prey at (1000, 300) is clicked at
            // (832, 300).
            player.Click(Vector2.Clamp(player.PlaceOf(prey.Id), player.Middle - reach, player.Middle + reach));
            player.Wait(0.5);
            return player.Boot.Target.TargetId == prey.Id;
        }, "the target");
        player.Press(Key.Alpha2);
        // A cast may end between two checks, so a running cooldown counts as well. Bar counts from
        // zero, so Bar[1] is the second slot.
        player.Until(() => player.Boot.Casts.IsCasting || player.Boot.Cooldowns.TryGet(player.Boot.Skills.Bar[1], out _, out _), "a skill");
        player.Picture("a skill", settle: 0.2);
        player.Press(Key.Alpha1);
        // Level is checked too, since a level-up may leave Exp at 0. This needs a character who
        // had no experience before the fight.
        player.Until(() => player.Boot.Character.Progress is { Exp: > 0 } or { Level: > 1 }, "the victory", seconds: 90);
        player.Picture("after the fight");
    }

    private static void Talk(Visitor player)
    {
        var friend = player.Meet("Torben");
        player.Press(Key.Return);
        // The tags must come back as plain text: the wait below looks for the same string, tags
        // included.
        player.Type("Good evening, <b>everybody</b>!");
        player.Press(Key.Return);
        player.Click("Chat");
        player.Until(() => player.Reads("Good evening, <b>everybody</b>!"), "one's own words");
        // Friend builds this answer from the sender's name, so it depends on the name Mira typed
        // at creation.
        player.Until(() => player.Reads("Good evening, Mira!"), "the friend's answer");
        player.Picture("chat");
        player.Click("Chat");
        _ = friend.DisposeAsync();
    }

    private static void SetUp(Visitor player)
    {
        player.Click("Menu");
        player.Picture("menu");
        player.Click("Settings");
        player.Picture("settings");
        // Each round begins and ends with the settings open, which the click on Keys after the
        // loop relies on. The last value stays in force for the rest of the run.
        foreach (var part in new[] { 0, 1, 0.2f })
        {
            player.SetSlider("UI size", part);
            player.Picture($"settings at size {player.Windows.Look.UiScale:0.0}");
            player.Press(Key.Escape);
            player.Picture($"world at size {player.Windows.Look.UiScale:0.0}");
            player.Click("Menu");
            player.Click("Settings");
        }
        player.Click("Keys");
        var box = player.Windows.Keys.Get(KeyBindings.Map)!;
        player.Click(player.ButtonBeside(box.Name));
        // Pressed while the button for the map awaits a key, G becomes the new binding. The later
        // G, with the windows closed, proves that it works.
        player.Press(Key.G);
        player.Picture("keys");
        player.Press(Key.Escape);
        player.Press(Key.Escape);
        player.Press(Key.G);
        player.Until(() => player.Windows.Find("Map") is { Visible: true }, "the map");
        player.Picture("map", settle: 1);
        player.Press(Key.Escape);

        var (width, height) = (player.Windows.Ui.Width, player.Windows.Ui.Height);
        // Multiplying before dividing matters: 1280 by 720 becomes 960 by 648, while 3 / 4 alone
        // would be 0 in whole numbers.
        player.Resize(width * 3 / 4, height * 9 / 10);
        player.Picture("a smaller window", settle: 1);
        player.Resize(width, height);
    }

    private static float Distance(EntityDto from, EntityDto to) => Vector2.Distance(new(from.X, from.Y), new(to.X, to.Y));
}
