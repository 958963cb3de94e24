/*
 * Picks the creature that a skill is aimed at, or null with a reason. Find sorts skills into those
 * that raise the dead, those that stay on the player, hostile ones and charges, which FoeFor
 * settles alone, and helpful ones, which fall back on the player. The refusal may hold text even
 * when a target is found, so callers must go by null.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>At whom a skill is aimed when it is ordered.</summary>
internal sealed class Aims(World world, Parties parties, Targets targets)
{
    /// <param name="refusal">Why there is nobody.</param>
    public Creature? Find(Player player, SkillDef skill, int level, Guid? targetId, out string refusal)
    {
        refusal = "";
        var target = world.Find(targetId ?? player.TargetId);
        if (skill.Resurrect)
        {
            refusal = skill.AreaRadiusAt(level) > 0 ? "None of your party has fallen near you." : "Choose somebody who has fallen.";
            // An area resurrection is aimed at the player and needs at least one fallen party
            // member in reach. Otherwise the target itself must be a dead player.
            return skill.AreaRadiusAt(level) > 0 ? (parties.FallenNear(player, skill.AreaRadiusAt(level)).Count > 0 ? player : null) : target as Player is { Dead: true } fallen ? fallen : null;
        }
        if (skill.TargetMode is TargetMode.SelfOnly or TargetMode.AlliesInRadius or TargetMode.FriendlyInRadius || skill.PlacesTrap || skill.PlacesTotem)
            target = player;
        else if (SkillImpact.IsHostile(skill) || skill.ChargesToTarget)
            return FoeFor(player, skill, level, target, out refusal);
        else if (target is not Player { Dead: false } || Sides.AreFoes(player, target))
            target = player;
        // Or mana would come out of nothing.
        if (skill.Id == SkillCatalog.RestoreMana && (target == player || (target as Player)?.Character.Skills.ContainsKey(skill.Id) == true))
        {
            refusal = target == player ? "Choose somebody else to give your mana to." : $"{target.Name} restores mana too: yours does not reach them.";
            return null;
        }
        // What would change nothing takes nothing.
        if (target != player || skill.TargetMode != TargetMode.AlliesInRadius)
        {
            // Outranks is false for toggles and for skills without a lasting effect, so these
            // pass. AlliesInRadius skills do not get here: what the player bears says nothing
            // about the allies around.
            if (target.Effects.Outranks(skill, level))
            {
                refusal = $"{(target == player ? "You are" : target.Name + " is")} under something stronger already.";
                return null;
            }
        }
        return target;
    }

    private Creature? FoeFor(Player player, SkillDef skill, int level, Creature? target, out string refusal)
    {
        if (skill is { TargetMode: TargetMode.EnemiesInRadius, AreaAtTarget: false })
        {
            refusal = "No enemy is near enough.";
            // A blast around the player has the player as its target. With a SelfBuff it is of use
            // even without a foe near, so it is let through.
            return skill.SelfBuff != null || targets.FoesAround(player, player.X, player.Y, skill.AreaRadiusAt(level)).Length > 0 ? player : null;
        }
        refusal = "Choose an enemy first.";
        if (target is not { Dead: false } || !Sides.AreFoes(player, target))
            return null;
        // The target is a living foe by now, so the general refusal gives way to the exact reason.
        if (skill.MobTargetOnly && target is not Mob)
            refusal = $"{skill.Name} only works on monsters.";
        else if (skill.MinChargeDistance > 0 && player.DistanceTo(target) < skill.MinChargeDistance)
            refusal = $"{target.Name} is too near for that.";
        else
            return target;
        return null;
    }
}
