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
        foreach (var (line, answer) in new[]
        {
            ("/fadd Torben", "You asked Torben to be your friend."),
            ("/flist", "Torben [pending]"),
            ("/frem torben", "no longer on your friend list"),
            ("/like Torben", "You can like others from level"),
            ("/lvl 76", "Level up"),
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
        player.Click("PvP: off");
        player.Until(() => player.Boot.Character.PvpEnabled, "the switch");
        player.Picture("ready to fight", settle: 1);
        player.Click("PvP: ON");
        _ = friend.DisposeAsync();
    }
}
