/*
 * Holds movement numbers and picks the regeneration factor by posture and motion; sitting is
 * matched first, so it gives 1.5 even with moving true.
 */
namespace Game.Shared;

public static class MovementTuning
{
    public const float WalkSpeedFactor = 0.5f;
    public const int StandUpTicks = 30;
    public const float SettledSeconds = 3;
    public const float PavedStreetsRunBonus = 50;

    /// <summary>HP and MP regeneration are multiplied by this.</summary>
    public static float RegenMultiplier(MoveState state, bool moving = true) => state switch
    {
        MoveState.Sitting => 1.5f,
        _ when !moving => 1,
        MoveState.Walking => 0.85f,
        _ => 0.7f,
    };
}
