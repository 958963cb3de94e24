using Game.Shared;

namespace Game.Client;

/// <summary>Walking, and walking up to an NPC to talk.</summary>
internal sealed class Movement
{
    /// <summary>Where the walk to an NPC ends: well within talking range.</summary>
    private const float StopShortOfNpc = 150;
    private const float SameWarningEvery = 3;

    private readonly CommandFrame frame;
    private readonly Session session;
    private readonly PlayerMirror mirror;
    private Guid walkToTalk;
    private string lastKeyWarning = "";
    private double lastKeyWarningAt;

    public Movement(CommandFrame frame, Session session, PlayerMirror mirror)
    {
        (this.frame, this.session, this.mirror) = (frame, session, mirror);
        session.LeftWorld += CancelWalkToTalk;
    }

    private IEntityManager? Entities => session.Scene.Entities;

    /// <param name="fromKeys">Steered by held keys, which order a move many times a second.</param>
    /// <returns>Whether the character goes.</returns>
    public bool Move(float x, float y, bool fromKeys)
    {
        if (!frame.InWorld)
            return false;
        if (WhyNot() is { } reason || !IsReachable(ref x, ref y, out reason))
        {
            // Else a dialog would open by itself, much later, when the player happens to pass.
            CancelWalkToTalk();
            Warn(fromKeys, reason);
            return false;
        }
        if (fromKeys)
            session.Scene.Marker?.Hide();
        else
            session.Scene.Marker?.ShowAt(x, y);
        Entities?.PredictSelfMoveTo(x, y);
        frame.Send("Move: ", net => net.MoveAsync(x, y));
        return true;
    }

    /// <summary>Goes straight towards a point and stops before it.</summary>
    public void MoveTowards(float x, float y, float stopShort)
    {
        if (session.Self is not { } self)
            return;
        var (dx, dy) = (x - self.X, y - self.Y);
        var distance = MathF.Sqrt(dx * dx + dy * dy);
        var part = distance <= stopShort ? 1 : (distance - stopShort) / distance;
        Move(self.X + dx * part, self.Y + dy * part, fromKeys: false);
    }

    /// <summary>Talks to an NPC, after walking there when it is too far away.</summary>
    public void ApproachAndTalk(Guid npcEntityId)
    {
        if (!frame.InWorld || Entities?.States.GetValueOrDefault(npcEntityId) is not { Kind: EntityKind.Npc } npc)
            return;
        CancelWalkToTalk();
        if (WithinTalkRange(npc))
        {
            TalkToNpc(npcEntityId);
            return;
        }
        walkToTalk = npcEntityId;
        MoveTowards(npc.X, npc.Y, StopShortOfNpc);
    }

    public bool WithinTalkRange(EntityDto npc) =>
        session.Self is { } self && (npc.X - self.X) * (npc.X - self.X) + (npc.Y - self.Y) * (npc.Y - self.Y)
            <= GameConstants.TalkRange * GameConstants.TalkRange;

    public void TalkToNpc(Guid npcEntityId)
    {
        if (!frame.InWorld)
            return;
        mirror.Talk.Begin(npcEntityId);
        frame.Send("Talk: ", net => net.TalkToNpcAsync(npcEntityId));
    }

    /// <summary>Once a frame: opens the conversation when the player has arrived.</summary>
    public void TickWalkToTalk()
    {
        if (walkToTalk == Guid.Empty)
            return;
        var npcEntityId = walkToTalk;
        if (mirror.Casts.IsCasting || session.Self is { Dead: true } || Entities == null || !Entities.States.TryGetValue(npcEntityId, out var npc))
        {
            CancelWalkToTalk();
        }
        else if (WithinTalkRange(npc))
        {
            CancelWalkToTalk();
            TalkToNpc(npcEntityId);
        }
    }

    /// <summary>Something else begins: the character goes nowhere, and no conversation opens on the way.</summary>
    public void Stop()
    {
        CancelWalkToTalk();
        session.Scene.CancelMoveOrder();
    }

    /// <summary>The character acts on somebody, and may go there instead. A blessing on the way to an NPC stops nobody.</summary>
    public void TurnTo(Guid? somebody)
    {
        if (somebody != null && somebody != session.SelfId && somebody != walkToTalk)
            CancelWalkToTalk();
    }

    public void CancelWalkToTalk() => walkToTalk = Guid.Empty;

    public void SetMoveState(MoveState state)
    {
        if (state == MoveState.Sitting)
            Stop();
        frame.Send("MoveState: ", net => net.SetMoveStateAsync(state));
    }

    private string? WhyNot()
    {
        if (mirror.Casts.IsCasting)
            return "Can't move while casting — tap the cast bar (or press Back) to cancel.";
        if (session.Scene.Ui is { NpcWindowOpen: true })
            return "Close the window first — you can't walk away mid-conversation.";
        if (session.Self is { Dead: true })
            return "You are dead — you can't move.";
        if (mirror.Character.Stats?.MoveState == MoveState.Sitting)
            return "Stand up first — you can't move while sitting.";
        return session.Self is { Speed: <= 0.01f } ? "You can't move right now." : null;
    }

    // Keeps the destination where the character can walk to.
    private bool IsReachable(ref float x, ref float y, out string? reason)
    {
        reason = null;
        if (session.Self is not { } self)
            return true;
        var here = WorldDomain.At(self.X, self.Y);
        if (here.Contains(x, y))
            return true;
        var there = WorldDomain.At(x, y);
        if (there != here && there.Contains(x, y))
        {
            reason = $"You can't walk to {there.Name} — only a teleport goes there.";
            return false;
        }
        (x, y) = here.Clamp(x, y);
        return true;
    }

    // Held keys would repeat a refusal every frame.
    private void Warn(bool fromKeys, string? reason)
    {
        if (fromKeys)
        {
            if (reason == lastKeyWarning && session.Now - lastKeyWarningAt < SameWarningEvery)
                return;
            lastKeyWarning = reason ?? "";
            lastKeyWarningAt = session.Now;
        }
        session.Log.Warn(reason);
    }
}
