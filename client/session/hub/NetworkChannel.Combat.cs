/*
 * Turns movement, targeting and fighting input into one-way hub messages. No method here returns a
 * game result: the task tells only how the sending went, and what changes in the world has to
 * arrive through handlers registered with On. Arguments are matched by position, so their order is
 * part of the contract with the server.
 */
using Game.Shared;

namespace Game.Client;

// Movement, targets, fighting, skills and the skill bar.
internal sealed partial class NetworkChannel
{
    /// <summary>
    /// Both coordinates are packed into one MoveCommand, so the hub method takes a single argument,
    /// unlike DebugTeleportAsync, which sends x and y separately.
    /// </summary>
    public Task MoveAsync(float targetX, float targetY) =>
        link.SendAsync("Move", new MoveCommand(targetX, targetY));

    /// <summary>
    /// The enum crosses the wire as its number, so reordering MoveState's members changes what is
    /// sent.
    /// </summary>
    public Task SetMoveStateAsync(MoveState state) => link.SendAsync("SetMoveState", (int)state);
    public Task SetViewDistanceAsync(float distance) => link.SendAsync("SetViewDistance", distance);
    /// <summary>
    /// A null target is still passed as an argument, not left out.
    /// </summary>
    public Task FollowAsync(Guid? targetId) => link.SendAsync("Follow", targetId);
    public Task SetTargetAsync(Guid? targetId) => link.SendAsync("SetTarget", targetId);
    public Task AttackAsync(Guid targetId) => link.SendAsync("Attack", targetId);
    public Task AssistAsync(Guid targetId) => link.SendAsync("Assist", targetId);
    public Task UseSkillAsync(string skillId, Guid? targetId) => link.SendAsync("UseSkill", skillId, targetId);
    public Task CancelCastAsync() => link.SendAsync("CancelCast");
    public Task InspectTargetAsync(Guid targetId, bool withDrops) => link.SendAsync("InspectTarget", targetId, withDrops);
    public Task RespawnAsync() => link.SendAsync("Respawn");
    public Task ResurrectResponseAsync(bool accept) => link.SendAsync("ResurrectResponse", accept);
    public Task TogglePvpAsync(bool enabled) => link.SendAsync("TogglePvp", enabled);
    public Task ToggleCounterAttackAsync(bool enabled) => link.SendAsync("ToggleCounterAttack", enabled);
    /// <summary>
    /// Sends the wanted state rather than a flip, so repeating a call with true asks for the same
    /// state again.
    /// </summary>
    public Task ToggleAutoHuntAsync(bool enabled) => link.SendAsync("ToggleAutoHunt", enabled);
    public Task SetAutoHuntConfigAsync(AutoHuntConfigDto config) => link.SendAsync("SetAutoHuntConfig", config);
    public Task LearnSkillAsync(string skillId) => link.SendAsync("LearnSkill", skillId);
    public Task BuyStatSwapsAsync(StatSwapPurchaseDto[] picks) => link.SendAsync("BuyStatSwaps", picks);
    public Task SetSkillBarAsync(string?[] slots) => link.SendAsync("SetSkillBar", slots);
    public Task RemoveBuffAsync(string buffKey) => link.SendAsync("RemoveBuff", buffKey);
}
