/*
 * Tells clients when a cast starts and ends, and ends casts early. Struck decides after a blow
 * whether the victim's cast is lost, and Break then drops it and takes the display away.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Shows who is casting what, and whether a blow breaks it.</summary>
internal sealed class Concentration(World world)
{
    /// <param name="seconds">0 when it is over.</param>
    public void Show(Creature caster, Cast cast, float seconds)
    {
        var name = cast.Skill.NameAt(cast.Level);
        (caster as Player)?.Client?.Push(Pushes.Cast, new(name, seconds, cast.Skill.Id));
        world.Tell(caster, Pushes.MobCast, new(caster.Id, name, seconds), except: caster);
    }

    public void Break(Creature caster)
    {
        // A cast still on its way into range has not been shown, so there is nothing to take back.
        if (caster.Cast is { Begun: true } cast)
            Show(caster, cast, seconds: 0);
        caster.Cast = null;
    }

    public void Struck(Blow blow)
    {
        // A blow does not interrupt a channel with shots left, nor a caster who is still
        // approaching.
        if (blow.Victim is not { Cast: { Begun: true, ShotsLeft: 0, Skill: var skill } } victim)
            return;
        // A fragile cast breaks at any damage above 0. Other physical skills hold, and the rest
        // roll against the interrupt chance.
        var breaks = skill.FragileCast ? blow.Damage > 0 : !SkillMath.IsPhysical(skill) && world.Random.NextSingle() < StatCalculator.InterruptChance(
            blow.Damage, victim.Stats.MaxHp, StatCalculator.SpiritInterruptMod(victim.Stats.Spt), victim.Bonuses.Stats.InterruptResist + skill.InterruptDefense,
            StatCalculator.InterruptRollMean, blow.Skill?.InterruptMult ?? 1, blow.Attacker.Bonuses.InterruptPower + (blow.Skill?.InterruptPower ?? 0));
        if (!breaks)
            return;
        Break(victim);
        (victim as Player)?.Say($"{skill.Name} was interrupted.");
    }
}
