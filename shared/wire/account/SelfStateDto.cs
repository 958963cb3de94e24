namespace Game.Shared;

/// <summary>The staff powers and the visibility of the player's own character.</summary>
public sealed record SelfStateDto(
    AccountRole Role,
    bool GodMode, // Takes no damage.
    float? CastSpeed, // A speed forced by staff, in points where 333 is the normal pace.
    float? AttackSpeed, // In the same points.
    float? MoveSpeed, // In server units a second.
    bool Invisible = false,
    bool Hidden = false,
    bool Stealthed = false);
