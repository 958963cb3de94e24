namespace Game.Server;

/// <summary>Who may harm whom, and who helps whom.</summary>
internal static class Sides
{
    public static bool AreFoes(Creature one, Creature other) => (one is Player && other is Mob) || (one is Mob && other is Player);
}
