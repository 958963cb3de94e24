namespace Game.Shared;

public static class AutoHuntIds
{
    /// <summary>Stands among the skills of a hunt for the plain attack with the weapon.</summary>
    public const string BasicAttack = "basic_attack";
}
