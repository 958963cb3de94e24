/*
 * Tries the chat commands of the running client with a second player about, then has the character
 * blessed and starts a fight. Play types each command through an Apprentice and waits until the
 * expected words can be read, then runs Bless and Duel with the same visitor. Torben is brought in
 * before the first line, because many commands name him.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Gallery;

/// <summary>Types every word that players have for each other, and reads what comes of it.</summary>
internal static class CompanyTour
{
    public static void Play(int width, int height, string? pictures, params string[] options)
    {
        using var player = new Visitor(width, height, pictures, ["--login", "tester", "--character", "Mira", .. options]);
        player.UntilInWorld();
        var friend = player.Meet("Torben");
        var apprentice = new Apprentice(player);
        player.Click("Chat");
        // The order counts, since lines change the state that later ones meet: /like is refused at
        // first and works after /lvl 20, and the second /block-g undoes the first. An answer is
        // only a piece of the text to look for.
        foreach (var (line, answer) in new[]
        {
            ("/fadd Torben", "You asked Torben to be your friend."),
            ("/flist", "Torben [pending]"),
            ("/frem torben", "no longer on your friend list"),
            ("/like Torben", "You can like others from level"),
            ("/lvl 20", "Level up"),
            ("/like Torben", "You like Torben."),
            ("/block Torben", "You no longer hear Torben."),
            ("/blist", "You block: Torben."),
            ("/unblock Torben", "You hear Torben again."),
            ("/block-g", "World chat: refused."),
            ("/block-g", "World chat: allowed."),
            ("/mentor invite Torben", "fourth class"),
            ("/mentor list", "neither a mentor nor mentees"),
            ("/where", "You are at"),
            ("/time", "in the world"),
            ("/unstuck Nobody", "Name another character"),
            ("/titlecolor red", ""),
            ("/title Knight of the pond", ""),
            ("/nonsense", "There is no command /nonsense"),
        })
        {
            apprentice.Say(line);
            player.Until(() => player.Reads(answer), $"an answer to {line}");
        }
        player.Picture("words");
        apprentice.Say("/help");
        player.Picture("help", settle: 1);
        apprentice.Say("/help mentor");
        player.Picture("help for one", settle: 1);
        player.Click("Chat");
        Bless(player, apprentice);
        Duel(player, apprentice);
        _ = friend.DisposeAsync();
    }

    private static void Bless(Visitor player, Apprentice apprentice)
    {
        apprentice.TalkTo("buffer_newbie");
        player.Click(player.ButtonBeside("Fighter's blessings", "Buff"));
        // The blessings do not come with the click itself, so Save waits until at least five are
        // there.
        player.Until(() => player.Boot.Skills.Buffs.Length >= 5, "the blessings");
        player.Click(player.ButtonBeside("Save preset", "Save"));
        player.Until(() => player.Reads("Your own blessings"), "the preset");
        player.Picture("blessed", settle: 1);
        apprentice.CloseWindows();
    }

    private static void Duel(Visitor player, Apprentice apprentice)
    {
        apprentice.Say("/tp 24000 28000");   // towns are at peace
        apprentice.Say("/tpme Torben");
        apprentice.Say("/target Torben");
        // The same key is pressed twice, first with PvP off and then with it on, so the two
        // pictures show what the switch changes.
        player.Press(Key.Alpha1);
        player.Picture("at peace", settle: 1);
        player.Click("PvP: off");
        player.Until(() => player.Boot.Character.PvpEnabled, "the switch");
        player.Press(Key.Alpha1);
        // The character's own flag leaves Innocent once the blow counts, which shows that the
        // attack went through.
        player.Until(() => player.Self.Flag != PvpFlag.Innocent, "the first blow", 20);
        player.Picture("a fight", settle: 1);
        player.Click("PvP: ON");
        player.Picture("peace again", settle: 1);
    }
}
