/*
 * Runs a player's skill from order to effect by way of the Cast kept on the player. UseSkill looks
 * up the learned level, Order either queues the skill in NextSkill or calls Try, and Try sets the
 * Cast and advances it at once. Step then calls Advance for players with a Cast: approach, Begin,
 * wait until EndsAt, then Finish or, in a channel, Shoot. Costs are checked when the skill is
 * ordered and again in Finish, which alone pays them, so a cast broken before that costs nothing.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Takes a skill from the order through its cast to its reuse time.</summary>
internal sealed class Casting(World world, Aims aims, SkillUse use, SkillImpact impact, Charges charges, Procs procs, Concentration concentration)
{
    /// <summary>
    /// Ten seconds in ticks, added to the present tick when Finish notes the victim in Aimed.
    /// </summary>
    private static readonly long FightTicks = World.Ticks(10); // After a harmful skill.

    /// <returns>Whether it happens.</returns>
    public bool UseSkill(Player player, string? skillId, Guid? targetId)
    {
        // No class teaches the way home: everybody knows it.
        if (SkillCatalog.Get(skillId) is { } skill && player.Character.Skills.GetValueOrDefault(skill.Id, skill.Id == SkillCatalog.ReturnSkill ? 1 : 0) is > 0 and var level)
            return Order(player, skill, level, targetId);
        player.Say("You do not know that skill.");
        return false;
    }

    /// <summary>Whoever is busy with one skill uses the next one as soon as that is over.</summary>
    /// <param name="itemId">The item that the use consumes.</param>
    /// <returns>Whether it happens.</returns>
    public bool Order(Player player, SkillDef skill, int level, Guid? targetId, string? itemId = null)
    {
        var follows = player.IsBusy && player.Helplessness == null;
        // A skill that is to follow has its costs checked now, but its target only when its turn
        // comes. One still in its reuse time is refused, not queued.
        var refusal = follows ? WhyNot(player, skill, level, itemId) : Try(player, skill, level, targetId, itemId);
        // Squares count down by themselves.
        if (refusal is { Length: > 0 })
            player.Say(refusal, player.ReusableAt.GetValueOrDefault(skill.Id) > world.Tick ? "" : null);
        else if (follows)
            player.NextSkill = (skill, level, targetId, itemId);
        // True also for a skill that is merely queued, which can still fail later.
        return refusal == null;
    }

    /// <returns>Why it does not happen; "" while the player is busy with something else, null if it does.</returns>
    public string? Try(Player player, SkillDef skill, int level, Guid? targetId, string? itemId = null)
    {
        var ends = skill.Toggle && player.Effects.Runs(skill);
        // A stance that seats the player counts as a stun in Effects, so ending it has to be
        // possible even while the player is busy.
        if (player.IsBusy && !(ends && skill.SeatsCaster))
            return player.Helplessness ?? "";
        if (WhyNot(player, skill, level, itemId) is { } reason)
            return reason;
        if (ends)
        {
            use.End(player, skill);
            return null;
        }
        if (aims.Find(player, skill, level, targetId, out var refusal) is not { } target)
            return refusal;
        // Nothing refuses from here on, so the player's state is touched only now. A refused order
        // leaves the player sitting or hidden as before.
        if (player.MoveState == MoveState.Sitting)
            player.MoveState = MoveState.Running;
        player.ComeOutOfHiding();
        player.Leader = null;
        player.Cast = new(skill, level, target, itemId);
        // An instant skill within range is finished inside this call, so player.Cast may be null
        // again afterwards.
        Advance(player, player.Cast);
        return null;
    }

    /// <summary>Whether nothing but a target will stand in its way by then.</summary>
    public bool WillBeReady(Player player, SkillDef skill, int level, long tick) => Costs.Refusal(player, skill, level, itemId: null, tick, charges) == null;

    /// <summary>How near the player goes to use it.</summary>
    public static float RangeOf(Player player, SkillDef skill, int level) =>
        SkillMath.EffectiveRange(skill, player.Character.ClassLine().Archetype, player.Sheet.BasicAttackRange, player.Level, level);

    public void Cancel(Player player)
    {
        // Break alone leaves the queue as it is, and a later Step would start the skill that waits
        // there.
        player.NextSkill = null;
        concentration.Break(player);
    }

    public void Step() => world.EachPlayer(player =>
    {
        // The cast goes first, so that when it ends the queued skill can start within the same
        // tick.
        if (player.Cast is { } cast)
            Advance(player, cast);
        if (player is { NextSkill: { } next, IsBusy: false })
            Follow(player, next);
    });

    // Whoever presses a key again and again need not hear that the skill has only just been used.
    private void Follow(Player player, (SkillDef Skill, int Level, Guid? TargetId, string? ItemId) next)
    {
        // Cleared before anything is tried, so a skill that is refused or not yet reusable is
        // dropped and not taken up again by the next Step.
        player.NextSkill = null;
        if (player.ReusableAt.GetValueOrDefault(next.Skill.Id) <= world.Tick)
            Order(player, next.Skill, next.Level, next.TargetId, next.ItemId);
    }

    private void Advance(Player player, Cast cast)
    {
        // Checked on each advance, between the shots of a channel too. Stun here also covers fear,
        // charms and being seated.
        if ((cast.Target.Dead && !cast.Skill.Resurrect) || world.Find(cast.Target.Id) == null || player.Effects.Stun)
        {
            concentration.Break(player);
            return;
        }
        if (!cast.Begun)
        {
            // Range counts only until the cast begins. A target that walks off later does not stop
            // it here.
            if (cast.Target != player && !Walking.Approach(player, cast.Target, RangeOf(player, cast.Skill, cast.Level)))
                return;
            Begin(player, cast);
        }
        if (world.Tick < cast.EndsAt)
            return;
        if (cast.ShotsLeft > 0)
            Shoot(player, cast);
        else
            Finish(player, cast);
    }

    private void Begin(Player player, Cast cast)
    {
        var ticks = Costs.CastTicks(player, cast.Skill, cast.Level);
        cast.Begun = true;
        cast.EndsAt = world.Tick + ticks;
        // An instant skill neither halts the player's walk nor shows a cast, and Advance goes
        // straight on to Finish.
        if (ticks == 0)
            return;
        player.Destination = null;
        concentration.Show(player, cast, ticks * GameConstants.TickSeconds);
    }

    private void Finish(Player player, Cast cast)
    {
        var (skill, level) = (cast.Skill, cast.Level);
        // Cleared before the checks below, so a refusal leaves no cast behind. A channel puts it
        // back.
        player.Cast = null;
        if (skill.CastTicksAt(level) > 0)
            concentration.Show(player, cast, seconds: 0);
        // Mana or the item may have gone meanwhile.
        if (WhyNot(player, skill, level, cast.ItemId) is { } reason)
        {
            player.Say(reason);
            return;
        }
        Costs.Pay(player, skill, level, cast.ItemId);
        if (cast.Target != player && SkillImpact.IsHostile(skill))
            player.Aimed = (cast.Target, world.Tick + FightTicks);
        // The longer wait counts: a skill of 20 ticks started by a potion of 600 is reusable after
        // 600.
        var reuse = Math.Max(Costs.ReuseTicks(player, skill, level), ItemCatalog.Get(cast.ItemId)?.PotionCooldownTicks ?? 0);
        // If the reset roll succeeds, no new time is written and the skill does not have to wait
        // for this use.
        if (world.Random.NextSingle() >= Strikes.Rate(player, player.Bonuses.CooldownReset))
            player.ReusableAt[skill.Id] = world.Tick + reuse;
        player.News |= Subject.Cooldowns;
        if (skill.ChannelSkill != null)
        {
            // Costs and reuse time are settled before the first shot, so a channel that breaks off
            // gives nothing back. Three shots at an interval of 4 ticks fall at ticks 0, 4 and 8.
            cast.ShotsLeft = skill.ChannelShots;
            player.Cast = cast;
            concentration.Show(player, cast, skill.ChannelShots * skill.ChannelIntervalTicks * GameConstants.TickSeconds);
            Shoot(player, cast);
            return;
        }
        use.Perform(player, cast.Target, skill, level);
        if (!SkillMath.IsPhysical(skill) && cast.ItemId == null)
            procs.SpellCast(player, cast.Target);
    }

    private void Shoot(Player player, Cast cast)
    {
        cast.EndsAt = world.Tick + cast.Skill.ChannelIntervalTicks;
        cast.ShotsLeft--;
        // The shot is a skill of its own and lands at level 1, with the channel's skill and level
        // passed along. If the catalog does not know it, nothing lands, but the shot is still
        // counted.
        if (SkillCatalog.Get(cast.Skill.ChannelSkill) is { } shot)
            impact.Land(player, cast.Target, shot, 1, (cast.Skill, cast.Level));
        if (cast.ShotsLeft == 0)
            concentration.Break(player);
    }

    private string? WhyNot(Player player, SkillDef skill, int level, string? itemId) => Costs.Refusal(player, skill, level, itemId, world.Tick, charges);
}
