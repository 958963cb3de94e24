/*
 * Carries a destination point, not a direction or a path.
 */
namespace Game.Shared;

public sealed record MoveCommand(float TargetX, float TargetY);
