/*
 * Carries out a skill once its cast is done. Perform picks one route by the skill's traits: travel
 * to town, revival, a thing placed on the ground, a charge, a pull or a plain landing. Charges and
 * pulls hand dashes a callback that lands the impact, instead of landing it here. End takes a
 * running stance off again.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Hands a finished skill to whoever knows its kind.</summary>
internal sealed class SkillUse(World world, SkillImpact impact, Dashes dashes, Grounds grounds, Revivals revivals)
{
    public void Perform(Player caster, Creature target, SkillDef skill, int level)
    {
        // The first trait that matches decides: a skill that both charges and pulls would only
        // charge.
        if (skill.TeleportsToTown)
        {
            var (x, y) = WorldDoor.PlazaOf(WorldMap.NearestTown(caster.X, caster.Y));
            caster.TravelTo(x, y);
        }
        else if (skill.Resurrect)
            revivals.Offer(caster, target, skill, level);
        else if (skill.PlacesTrap || skill.PlacesTotem)
            grounds.Place(caster, skill, level);
        else if (skill.ChargesToTarget)
            dashes.Start(caster, target, skill.PullSeconds, () => Arrive(caster, target, skill, level));
        else if (skill.Pulls)
            dashes.Start(target, caster, skill.PullSeconds, () => impact.Land(caster, target, skill, level));
        else
            Land(caster, target, skill, level);
    }

    /// <summary>A stance is pressed again.</summary>
    public void End(Player player, SkillDef skill)
    {
        if (!player.Effects.RemoveAll(effect => effect.Skill == skill))
            return;
        impact.EffectsChanged(player);
        if (skill.SeatsCaster)
            player.MoveState = MoveState.Running;
    }

    private void Land(Player caster, Creature target, SkillDef skill, int level)
    {
        if (skill.GrantsSp > 0)
            SpBroker.Drink(caster, skill.GrantsSp);
        if ((skill.Effect & SkillEffect.Blink) != 0)
            dashes.Blink(caster, target, skill.BlinkRangeAt(level));
        impact.Land(caster, target, skill, level);
        // Comes after the impact, which may have killed the target; the dead are not pushed, nor
        // is a caster by its own skill.
        if (skill.KnockbackRange > 0 && target != caster && !target.Dead)
            dashes.Push(target, caster, skill.KnockbackRange);
        if (skill.SeatsCaster)
        {
            caster.MoveState = MoveState.Sitting;
            caster.StopActing();
        }
        if (skill.GrantsHide)
            Vanish(caster);
    }

    private void Arrive(Player caster, Creature target, SkillDef skill, int level)
    {
        // An arrival skill takes the place of the charge's own impact; without one, only a hostile
        // charge lands itself.
        if (SkillCatalog.Get(skill.ChargeArrivalSkill) is { } arrival)
            impact.Land(caster, target, arrival, level);
        else if (SkillImpact.IsHostile(skill))
            impact.Land(caster, target, skill, level);
        caster.Enemy = target;
    }

    private void Vanish(Player player)
    {
        player.Enemy = null;
        foreach (var creature in world.Creatures)
        {
            if (creature is not Mob mob)
                continue;
            // Grudges are kept apart from the present enemy, so both have to go.
            mob.Grudges.Forget(player);
            if (mob.Enemy == player)
                mob.Enemy = null;
        }
    }
}
