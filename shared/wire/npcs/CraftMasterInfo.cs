/*
 * Forms the craft master block of NpcDialog, where null means no such service.
 */
namespace Game.Shared;

public sealed record CraftMasterInfo(bool IsCrafter, int GenericLevel);
