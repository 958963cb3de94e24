/*
 * Tries the refusals in order (target, giver's level, likes left, the receiver's own rules), and
 * only when none applies charges the giver, marks both players unsaved and tells both.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Players recommend each other.</summary>
internal sealed class Likes(World world)
{
    public void Give(Player player, string name)
    {
        if (world.FindPlayer(name) is not { } other || other == player)
            player.Say("There is nobody by that name in the world to like.");
        else if (player.Level < Charisma.MinGiverLevel)
            player.Say($"You can like others from level {Charisma.MinGiverLevel}.");
        else if (player.Character.Likes.IsSpent)
            player.Say("You have given all your likes for today.");
        else if (other.Character.Likes.Receive(player.Name) is not Charisma.Refusal.None and var refusal)
            player.Say(Charisma.RefusalText(refusal, other.Name));
        else
        {
            // Spending comes after the last check, so a refused like costs the giver nothing.
            player.Character.Likes.Spend();
            player.Unsaved = other.Unsaved = true;
            other.News |= Subject.Favor;
            player.Say($"You like {other.Name}.");
            other.Say($"{player.Name} likes you.");
        }
    }
}
