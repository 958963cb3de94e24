using Game.Shared;

namespace Game.Server;

/// <summary>Takes a skill from the order through its cast to its reuse time.</summary>
internal sealed class Casting(World world, SkillImpact impact)
{
    public void UseSkill(Player player, string? skillId, Guid? targetId)
    {
        if (SkillCatalog.Get(skillId) is { } skill && player.Character.Skills.TryGetValue(skill.Id, out var level))
            Order(player, skill, level, targetId);
        else
            player.Say("You do not know that skill.");
    }

    /// <param name="itemId">The item that the use consumes.</param>
    public void Order(Player player, SkillDef skill, int level, Guid? targetId, string? itemId = null)
    {
        if (player.IsHeld || player.Effects.Stun)
            return;
        if (WhyNot(player, skill, level, itemId) is { } reason)
        {
            // Squares count down by themselves.
            player.Say(reason, player.ReusableAt.GetValueOrDefault(skill.Id) > world.Tick ? "" : null);
            return;
        }
        if (TargetOf(player, skill, targetId) is not { } target)
        {
            player.Say("Choose an enemy first.");
            return;
        }
        if (player.MoveState == MoveState.Sitting)
            player.MoveState = MoveState.Running;
        player.Leader = null;
        player.Cast = new(skill, level, target, itemId);
        Advance(player, player.Cast);
    }

    /// <summary>Whether the player may use the skill at once, on somebody who is in reach.</summary>
    public bool Can(Player player, SkillDef skill, int level, string? itemId = null) => WhyNot(player, skill, level, itemId) == null;

    public void Cancel(Player player)
    {
        if (player.Cast is { Begun: true } cast)
            TellCast(player, cast, seconds: 0);
        player.Cast = null;
    }

    public void Step()
    {
        foreach (var player in world.Players)
        {
            if (player.Cast is { } cast)
                Advance(player, cast);
        }
    }

    private void Advance(Player player, Cast cast)
    {
        if (cast.Target.Dead || world.Find(cast.Target.Id) == null || player.Effects.Stun)
        {
            Cancel(player);
            return;
        }
        if (!cast.Begun)
        {
            var range = SkillMath.EffectiveRange(cast.Skill, archetype: null, player.Sheet.BasicAttackRange, player.Level, cast.Level);
            if (cast.Target != player && !Walking.Approach(player, cast.Target, range))
                return;
            Begin(player, cast);
        }
        if (world.Tick >= cast.EndsAt)
            Finish(player, cast);
    }

    private void Begin(Player player, Cast cast)
    {
        var skill = cast.Skill;
        var pace = skill.FixedCast ? 1 : SkillMath.PacedByAttackSpeed(skill) ? player.Sheet.AttackSpeedMult : player.Sheet.CastSpeedMult;
        var ticks = (int)(skill.CastTicksAt(cast.Level) * pace);
        cast.Begun = true;
        cast.EndsAt = world.Tick + ticks;
        if (ticks == 0)
            return;
        player.Destination = null;
        TellCast(player, cast, ticks * GameConstants.TickSeconds);
    }

    private void Finish(Player player, Cast cast)
    {
        var (skill, level) = (cast.Skill, cast.Level);
        player.Cast = null;
        if (skill.CastTicksAt(level) > 0)
            TellCast(player, cast, seconds: 0);
        // Mana or the item may have gone meanwhile.
        if (WhyNot(player, skill, level, cast.ItemId) is { } reason)
        {
            player.Say(reason);
            return;
        }
        player.SetMp(player.Mp - skill.MpCostAt(level));
        var (used, amount) = Consumes(skill, level, cast.ItemId);
        if (amount > 0)
        {
            player.Bag.Take(used, amount);
            player.News |= Subject.Inventory;
        }
        player.ReusableAt[skill.Id] = world.Tick + Math.Max(skill.CooldownTicksAt(level), ItemCatalog.Get(cast.ItemId)?.PotionCooldownTicks ?? 0);
        player.News |= Subject.Cooldowns;
        impact.Land(player, cast.Target, skill, level);
    }

    private string? WhyNot(Player player, SkillDef skill, int level, string? itemId)
    {
        if (skill.Category == SkillCategory.Passive)
            return $"{skill.NameAt(level)} works by itself.";
        if (player.ReusableAt.GetValueOrDefault(skill.Id) > world.Tick)
            return $"{skill.NameAt(level)} is not ready yet.";
        if (player.Mp < skill.MpCostAt(level))
            return "Not enough mana.";
        if (!WeaponTypes.Satisfies(player.Weapon, skill.RequiredWeapon, skill.RequiredHands))
            return $"{skill.NameAt(level)} needs another weapon: {WeaponTypes.Describe(skill.RequiredWeapon, skill.RequiredHands)}.";
        var (used, amount) = Consumes(skill, level, itemId);
        return player.Bag.Count(used) < amount ? $"You need {ItemCatalog.NameOf(used)}." : null;
    }

    private static (string ItemId, int Amount) Consumes(SkillDef skill, int level, string? itemId) =>
        itemId != null ? (itemId, 1)
        : skill.ConsumableId.Length > 0 ? (skill.ConsumableId, skill.ConsumableAmountAt(level))
        : ("", 0);

    private Creature? TargetOf(Player player, SkillDef skill, Guid? targetId)
    {
        if (skill.TargetMode == TargetMode.SelfOnly)
            return player;
        var target = world.Find(targetId ?? player.TargetId);
        if (!SkillImpact.IsHostile(skill))
            return target is Player { Dead: false } friend ? friend : player;
        if (target is Mob { Dead: false })
            return target;
        return skill is { TargetMode: TargetMode.EnemiesInRadius, AreaAtTarget: false } ? player : null;
    }

    private void TellCast(Player player, Cast cast, float seconds)
    {
        var name = cast.Skill.NameAt(cast.Level);
        player.Client?.Push(Pushes.Cast, new(name, seconds, cast.Skill.Id));
        world.Tell(player, Pushes.MobCast, new(player.Id, name, seconds), except: player);
    }
}
