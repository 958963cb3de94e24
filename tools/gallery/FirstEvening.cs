using Game.Client;
using Game.Engine;

namespace Game.Gallery;

/// <summary>What a newcomer does on the first evening, by mouse and keyboard only. It fails where the newcomer would.</summary>
internal static class FirstEvening
{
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
        player.Until(() => player.Boot.Phase == ClientPhase.CharacterSelect, "the characters");
        player.Picture("characters, none yet");

        player.Click("Create character");
        player.Write("name", "Mira");
        player.Click("Race:");
        player.Click("Class:");
        player.Click("Body:");
        player.Picture("creation", settle: 2);
        player.Click("Create");
        player.Until(() => player.Boot.Characters.Length == 1, "the new character");
        player.Picture("characters");

        player.Click("Enter");
        player.Until(() => player.Boot.Phase == ClientPhase.InWorld, "the world");
        player.Until(() => player.Boot.Entities!.States.ContainsKey(player.Boot.SelfId), "oneself");
        player.Picture("world", settle: 3);

        player.CloseProgram();
        player.Picture("quit question");
        player.Click("Quit");
        player.Picture("quitting", settle: 0.2);
        player.Until(() => player.Ended, "the end");
    }
}
