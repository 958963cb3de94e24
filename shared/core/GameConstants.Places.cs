namespace Game.Shared;

public static partial class GameConstants
{
    /// <summary>The main class and every subclass slot.</summary>
    public static int MaxSubclasses => SubclassSlots.MaxSlots + 1;

    public static bool InSafeZone(float x, float y) => WorldMap.InAnySafeZone(x, y);

    /// <summary>How much faster a character recovers at a place.</summary>
    public static float SafeZoneRegen(float x, float y) =>
        WorldMap.SafeZoneAt(x, y) is { RegenBoost: true } ? SafeZoneRegenMultiplier : 1;

    public static int TeleportFee(SafeZone from, SafeZone to) => TeleportFee(from.X, from.Y, to.X, to.Y);

    public static int TeleportFee(int level, SafeZone from, SafeZone to) => TeleportFee(level, from.X, from.Y, to.X, to.Y);
}
