using Game.Shared;

namespace Game.Server;

// Walking, fighting, skills and the skill bar.
internal sealed partial class GameHub
{
    public void Move(MoveCommand to) => Play(player => realm.Walking.Order(player, to.TargetX, to.TargetY));
    public void SetMoveState(MoveState state) => Play(player => realm.Walking.SetState(player, state));
    public void SetViewDistance(float distance) => Play(player => player.Sight.SetRange(distance));
    public void Follow(Guid? targetId) => Play(player => realm.Walking.Follow(player, targetId));

    // Never answered with "AutoTarget": the client would send the change back, for ever.
    public void SetTarget(Guid? targetId) => Play(player => realm.Fighting.Target(player, targetId));
    public void Attack(Guid targetId) => Act(QuestActions.UseSkill, player => realm.Fighting.Attack(player, targetId));
    public void Assist(Guid targetId) => Play(player => realm.Fighting.Assist(player, targetId));
    public void InspectTarget(Guid targetId, bool withDrops) => Play(player => TargetSheet.Show(realm.World, player, targetId, withDrops));
    public void Respawn() => Play(Deaths.Respawn);
    public void ResurrectResponse(bool accept) => Play(player => Revivals.Answer(player, accept));
    public void TogglePvp(bool enabled) => Play(player => realm.Duels.Toggle(player, enabled));
    public void ToggleCounterAttack(bool enabled) => Play(player => realm.Duels.ToggleCounterAttack(player, enabled));

    public void ToggleAutoHunt(bool enabled) => Play(player => realm.Hunting.Toggle(player, enabled));
    public void SetAutoHuntConfig(AutoHuntConfigDto config) => Play(player => realm.Hunting.SetConfig(player, config));

    public void UseSkill(string? skillId, Guid? targetId) => Act(QuestActions.UseSkill, player =>
    {
        if (player.Character.Bond == null || !SkillCatalog.IsMentorBlessing(skillId ?? ""))
            return realm.Casting.UseSkill(player, skillId, targetId);
        realm.Blessings.Recall(player, skillId!);
        return false;
    });
    public void CancelCast() => Play(realm.Casting.Cancel);
    public void LearnSkill(string? skillId) => Play(player => Learning.Learn(player, skillId));
    public void ForgetSkill(Guid npcEntityId, string? skillId) => Play(player => realm.Conversations.ForgetSkill(player, npcEntityId, skillId));
    public void BuyStatSwaps(StatSwapPurchaseDto?[]? picks) => Play(player => Learning.Swap(player, Known(picks)));
    public void SetSkillBar(string?[]? slots) => Act(QuestActions.AssignBar, player => Learning.SetBar(player, slots ?? []));
    public void RemoveBuff(string? buffKey) => Play(player => realm.Impact.Dismiss(player, buffKey ?? ""));
}
