using Game.Shared;

namespace Game.Server;

/// <summary>Who may harm whom, and who helps whom.</summary>
internal static class Sides
{
    public static bool AreFoes(Creature one, Creature other) => (one, other) switch
    {
        (Player player, Player victim) => MayStrike(player, victim),
        (Player, Mob) or (Mob, Player) => true,
        _ => false,
    };

    // Whoever has chosen to fight players strikes anybody, and everybody strikes those who are fighting. Towns and parties are at peace.
    private static bool MayStrike(Player player, Player victim) =>
        player != victim && (player.Character.Pvp || victim.Flag != PvpFlag.Innocent)
        && (player.Fellows == null || player.Fellows != victim.Fellows)
        && !GameConstants.InSafeZone(player.X, player.Y) && !GameConstants.InSafeZone(victim.X, victim.Y);
}
