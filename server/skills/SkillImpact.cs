using Game.Shared;

namespace Game.Server;

/// <summary>What a finished skill does to everybody it reaches.</summary>
internal sealed class SkillImpact(World world, Wounds wounds)
{
    public static bool IsHostile(SkillDef skill) => (skill.Effect & SkillEffect.AnyDamage) != 0 || SkillMath.IsHostile(skill);

    public void Land(Player caster, Creature target, SkillDef skill, int level)
    {
        if (skill.TeleportsToTown)
        {
            var (x, y) = WorldDoor.PlazaOf(WorldMap.NearestTown(caster.X, caster.Y));
            caster.JumpTo(x, y);
            return;
        }
        if (skill.GrantsSp > 0)
            SpBroker.Drink(caster, skill.GrantsSp);
        foreach (var reached in Reached(caster, target, skill, level))
        {
            if (IsHostile(skill))
                Harm(caster, reached, skill, level);
            else
                Help(caster, reached, skill, level);
        }
    }

    private Creature[] Reached(Player caster, Creature target, SkillDef skill, int level)
    {
        var radius = skill.AreaRadiusAt(level);
        if (radius <= 0)
            return [target];
        var hostile = IsHostile(skill);
        var centre = skill.AreaAtTarget ? target : caster;
        var reached = world.Creatures
            .Where(creature => !creature.Dead && (hostile ? creature is Mob : creature == caster) && creature.DistanceTo(centre) <= radius)
            .OrderBy(creature => creature.DistanceTo(centre));
        return [.. skill.MaxTargets > 0 ? reached.Take(skill.MaxTargets) : reached];
    }

    private void Harm(Player caster, Creature target, SkillDef skill, int level)
    {
        var (with, against) = (caster.Stats, target.Stats);
        var magical = (skill.Effect & SkillEffect.MagicDamage) != 0;
        var outcome = CombatOutcome.Hit;
        var damage = 0;
        if (magical && world.Random.NextSingle() < StatCalculator.MagicFailChance(caster.Level, target.Level))
        {
            outcome = CombatOutcome.Fail;
        }
        else if ((skill.Effect & SkillEffect.AnyDamage) == 0)
        {
            outcome = CombatOutcome.Buff;
        }
        else
        {
            var (flat, mult) = magical ? skill.MagicDamageAt(level) : skill.PhysDamageAt(level);
            damage = magical
                ? StatCalculator.MagicDamageFM(with.MAtk, flat, mult, against.MDef)
                : StatCalculator.PhysicalDamageFM(with.PAtk, flat, mult, against.PDef);
            if (world.Random.NextSingle() < (magical ? caster.Sheet.MagicCritChance : skill.CanCrit ? with.CritChance * skill.CritRateMod : 0))
            {
                outcome = CombatOutcome.Crit;
                damage = (int)(damage * (magical ? StatCalculator.MagicCritMult() : StatCalculator.PhysicalCritMult()));
            }
        }
        if (outcome != CombatOutcome.Fail)
            Affect(target, skill, level);
        wounds.Take(new(caster, target, damage, outcome, skill, magical));
    }

    private void Help(Player caster, Creature target, SkillDef skill, int level)
    {
        var outcome = CombatOutcome.Buff;
        var amount = 0;
        if ((skill.Effect & SkillEffect.Heal) != 0)
        {
            outcome = CombatOutcome.Heal;
            amount = SkillMath.HealAmount(skill.PowerAt(level), healPowerFlat: 0, healPowerMod: 1)
                + (int)(target.Stats.MaxHp * skill.MagnitudeOf(SkillEffect.Heal, ModifierMode.Percent, level));
            target.SetHp(target.Hp + amount);
        }
        else if ((skill.Effect & SkillEffect.RestoreMp) != 0 && skill.DurationTicksAt(level) == 0)
        {
            outcome = CombatOutcome.ManaHeal;
            amount = skill.PowerAt(level);
            target.SetMp(target.Mp + amount);
        }
        Affect(target, skill, level);
        world.Tell(target, Pushes.Combat, new(
            caster.Id, caster.Name, target.Id, target.Name, amount, outcome, skill.NameAt(level), skill.Id));
    }

    public void Affect(Creature target, SkillDef skill, int level, long? lasting = null, Creature? caster = null)
    {
        if (target.Effects.Add(skill, level, world.Tick, lasting, caster))
            EffectsChanged(target);
    }

    /// <summary>Players may end their own blessings early.</summary>
    public void Dismiss(Player player, string key)
    {
        if (player.Effects.Dismiss(key))
            EffectsChanged(player);
    }

    public void EffectsChanged(Creature bearer)
    {
        bearer.RefreshSheet();
        if (bearer is Player player)
            player.News |= Subject.Buffs;
        var buffs = new TargetBuffUpdate(bearer.Id, bearer.Effects.ToBuffs(world.Tick));
        foreach (var watcher in world.Players)
        {
            if (watcher.TargetId == bearer.Id)
                watcher.Client?.Push(Pushes.TargetBuffs, buffs);
        }
    }
}
