using Game.Shared;

namespace Game.Server;

/// <summary>Answers the commands that every player may type.</summary>
internal sealed class PlayerWords(AccountStore accounts, WorldDoor door, Mentors mentors, Likes likes, StaffTools tools, StaffWords staff)
{
    /// <returns>Whether the command was one of these; with arguments some of them belong to the staff.</returns>
    public bool Run(Player player, string? word, string argument)
    {
        switch (word?.ToLowerInvariant())
        {
            case "help":
                Help(player, argument);
                return true;
            case "where" when argument.Length == 0:
                var region = RegionMap.At(player.X, player.Y)?.Name;
                player.Say($"You are at {player.X:0}, {player.Y:0}{(region == null ? "" : $" in {region}")}.");
                return true;
            case "time" when argument.Length == 0:
                player.Say($"It is {GameClock.Format(GameClock.HourOfDay(DateTime.UtcNow))} in the world and {DateTime.Now:HH:mm} at the server.");
                return true;
            case "unstuck":
                Free(player, argument);
                return true;
            case "buff" when RateConfig.FreeBuffs && !tools.Allows(player):
                tools.BuffFully(player);
                return true;
            case "like" when !argument.Contains(" -f ", StringComparison.Ordinal):
                likes.Give(player, argument);
                return true;
            case "mentor":
                mentors.Run(player, argument);
                return true;
            default:
                return false;
        }
    }

    private void Help(Player player, string about)
    {
        var role = door.RoleOf(player.Account);
        var lines = about.Length == 0
            ? ChatCommandCatalog.HelpLines(role, Works)
            : [.. ChatCommandCatalog.For(about.TrimStart('/'), role).Where(Works).SelectMany(command => command.Detail.Prepend($"{command.Usage}  —  {command.What}"))];
        if (lines.Count == 0)
            player.Say($"There is no command /{about.TrimStart('/')}.");
        foreach (var line in lines)
            player.Say(line, notice: "");
        if (lines.Count > 0)
            player.Tell(Pushes.Notice, ChatCommandCatalog.AnsweredInChat);
    }

    // All that players may type works; of the staff's commands some belong to larger servers.
    private bool Works(ChatCommandDef command) => command.MinRole == AccountRole.Player || command.Name == "enchant" || staff.Knows(command.Name);

    private void Free(Player player, string name)
    {
        var stuck = player.Account.Characters.Find(character => character.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (!RegionMap.InTown(player.X, player.Y))
            player.Say("Go to a town first.");
        else if (stuck == null || stuck == player.Character)
            player.Say("Name another character of your account.");
        else if (door.Find(stuck) != null)
            player.Say($"{stuck.Name} is in the world.");
        else
        {
            (stuck.X, stuck.Y) = WorldDoor.PlazaOf(WorldMap.NearestTown(stuck.X, stuck.Y));
            accounts.Changed(player.Account, stuck);
            player.Unsaved = true;
            player.Say($"{stuck.Name} waits in town now.");
        }
    }
}
