using Game.Shared;

namespace Game.Client;

// Movement, targets, fighting, skills and the skill bar.
internal sealed partial class NetworkChannel
{
    public Task MoveAsync(float targetX, float targetY) =>
        Link.SendAsync("Move", new MoveCommand(targetX, targetY));

    public Task SetMoveStateAsync(MoveState state) => Link.SendAsync("SetMoveState", (int)state);
    public Task SetViewDistanceAsync(float distance) => Link.SendAsync("SetViewDistance", distance);
    public Task FollowAsync(Guid? targetId) => Link.SendAsync("Follow", targetId);
    public Task SetTargetAsync(Guid? targetId) => Link.SendAsync("SetTarget", targetId);
    public Task AttackAsync(Guid targetId) => Link.SendAsync("Attack", targetId);
    public Task AssistAsync(Guid targetId) => Link.SendAsync("Assist", targetId);
    public Task UseSkillAsync(string skillId, Guid? targetId) => Link.SendAsync("UseSkill", skillId, targetId);
    public Task CancelCastAsync() => Link.SendAsync("CancelCast");
    public Task InspectTargetAsync(Guid targetId, bool withDrops) => Link.SendAsync("InspectTarget", targetId, withDrops);
    public Task RespawnAsync() => Link.SendAsync("Respawn");
    public Task ResurrectResponseAsync(bool accept) => Link.SendAsync("ResurrectResponse", accept);
    public Task TogglePvpAsync(bool enabled) => Link.SendAsync("TogglePvp", enabled);
    public Task ToggleCounterAttackAsync(bool enabled) => Link.SendAsync("ToggleCounterAttack", enabled);
    public Task ToggleAutoHuntAsync(bool enabled) => Link.SendAsync("ToggleAutoHunt", enabled);
    public Task SetAutoHuntConfigAsync(AutoHuntConfigDto config) => Link.SendAsync("SetAutoHuntConfig", config);
    public Task LearnSkillAsync(string skillId) => Link.SendAsync("LearnSkill", skillId);
    public Task BuyStatSwapsAsync(StatSwapPurchaseDto[] picks) => Link.SendAsync("BuyStatSwaps", picks);
    public Task SetSkillBarAsync(string?[] slots) => Link.SendAsync("SetSkillBar", slots);
    public Task RemoveBuffAsync(string buffKey) => Link.SendAsync("RemoveBuff", buffKey);
}
