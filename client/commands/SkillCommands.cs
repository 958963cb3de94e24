/*
 * Turns skill, potion, cast and revival input into calls on the network channel. Commands meant
 * for play go through frame.SendInWorld or test frame.InWorld themselves, while Respawn and
 * AnswerResurrect use the plain frame.Send. Where a command also clears something in the mirror,
 * it does so before sending, so the display need not wait for the call.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>Skills, potions, casts, and being brought back from death.</summary>
internal sealed class SkillCommands(CommandFrame frame, PlayerMirror mirror, Movement movement)
{
    private Guid? Target => mirror.Target.TargetId;

    public void UseSkill(string skillId)
    {
        movement.TurnTo(Target);
        // The lambda reads Target when the frame runs it, whereas the turn above uses the target
        // at the moment of the call.
        frame.SendInWorld("UseSkill: ", net => net.UseSkillAsync(skillId, Target));
    }

    public void UsePotion(Guid instanceId) => frame.SendInWorld("UsePotion: ", net => net.UsePotionAsync(instanceId, Target));

    public void CancelCast()
    {
        // Tested here and not left to SendInWorld, because the cast must stay in the mirror when
        // nothing will be sent.
        if (!frame.InWorld)
            return;
        mirror.Casts.Skill = null;   // hides the cast bar at once
        frame.Send("CancelCast: ", net => net.CancelCastAsync());
    }

    public void Respawn() => frame.Send("Respawn: ", net => net.RespawnAsync());

    public void AnswerResurrect(bool accept)
    {
        mirror.Social.PendingResurrect = null;
        frame.Send("Resurrect: ", net => net.ResurrectResponseAsync(accept));
    }

    public void RemoveBuff(string? buffKey)
    {
        if (!string.IsNullOrEmpty(buffKey))
            frame.SendInWorld("RemoveBuff: ", net => net.RemoveBuffAsync(buffKey));
    }

    public void InspectTarget(Guid targetId, bool withDrops) =>
        frame.SendInWorld("Inspect: ", net => net.InspectTargetAsync(targetId, withDrops));

    public void LearnSkill(string skillId) => frame.SendInWorld("Learn: ", net => net.LearnSkillAsync(skillId));

    public void ForgetSkill(string skillId)
    {
        // The request carries the id of the NPC being talked to, so without an open talk nothing
        // is sent.
        if (mirror.Talk.IsOpen)
            frame.SendInWorld("Forget: ", net => net.ForgetSkillAsync(mirror.Talk.NpcId, skillId));
    }

    public void BuyStatSwaps(StatSwapPurchaseDto[]? picks)
    {
        if (picks is { Length: > 0 })
            frame.SendInWorld("BuyStatSwaps: ", net => net.BuyStatSwapsAsync(picks));
    }
}
