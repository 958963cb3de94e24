/*
 * Resolves attacks: Swing handles a plain blow and its cleave, while Cast sends a skill to Drain,
 * Spell or Blow. Apart from Drain, each path first rolls whether the attack fails, then gathers
 * multipliers into one factor, passes the damage to Wounds and lets Feed heal the attacker from
 * what Wounds returns. The outcome names only the last special result, but the factor keeps the
 * multipliers of the earlier ones. The rolls draw on the world's random source.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Whether a blow or a spell hits, how hard, and what its striker gets out of it.</summary>
internal sealed class Strikes(World world, Wounds wounds, Healing healing)
{
    private const string Reflected = "Reflected";

    /// <summary>A blow without a skill, and what it sweeps along.</summary>
    public void Swing(Creature attacker, Creature target)
    {
        // Only the main target's blow carries the swing time; those swept along get 0.
        Basic(attacker, target, attacker.Stats.SwingTicks * GameConstants.TickSeconds);
        var bonuses = attacker.Bonuses;
        if (bonuses.CleaveTargets == 0 || attacker.Effects.RunsKey(SkillCatalog.SingleMark))
            return;
        // The radius is measured from the target, not from the attacker.
        var around = world.Creatures.Where(other => other != target && !other.Dead && Sides.AreFoes(attacker, other) && other.DistanceTo(target) <= bonuses.CleaveRadius);
        // Takes the first foes in the world's order, not the nearest. The array settles who is hit
        // before any blow can change the living or the positions.
        foreach (var other in around.Take(bonuses.CleaveTargets).ToArray())
            Basic(attacker, other, swingSeconds: 0);
    }

    /// <param name="times">Multiplies the whole, for spent charges and stacks.</param>
    /// <param name="whole">Whose strength counts if the skill, one shot of it, names none of its own.</param>
    /// <returns>Whether it touched the target.</returns>
    public bool Cast(Creature attacker, Creature target, SkillDef skill, int level, float times = 1, (SkillDef Skill, int Level)? whole = null)
    {
        // The other skill is used only if this one has neither power nor modifier at its level. It
        // lends just the damage figures; crits, multipliers and the reported skill remain those of
        // the one being cast.
        var (source, at) = whole is { } of && skill.PowerAt(level) == 0 && skill.ModAt(level) == 0 ? of : (skill, level);
        if (skill.DamageToMp)
            return Drain(attacker, target, skill, source.MagicDamageAt(at).Mult);
        return (skill.Effect & SkillEffect.MagicDamage) != 0
            ? Spell(attacker, target, skill, source.MagicDamageAt(at), times)
            : Blow(attacker, target, skill, source.PhysDamageAt(at), times);
    }

    private void Basic(Creature attacker, Creature target, float swingSeconds)
    {
        var (with, against) = (attacker.Stats, target.Stats);
        var sound = attacker.Bonuses.SpellSwing;
        var magical = sound > 0 || attacker is Mob { IsMagical: true };
        if (Avoids(attacker, target, sure: false))
        {
            wounds.Take(new(attacker, target, 0, CombatOutcome.Miss, SwingSeconds: swingSeconds));
            return;
        }
        // A spell swing never counts for less than a full one: 0.3 becomes 1, while 1.5 stays.
        // Only the physical branch takes the weapon's defence coefficient.
        var raw = magical
            ? StatCalculator.MagicDamageFM(with.MAtk, flat: 0, mod: Math.Max(1, sound), against.MDef)
            : StatCalculator.PhysicalDamageFM(with.PAtk, flat: 0, mod: 1, against.PDef, DefenceCoef(with.Weapon, target));
        var outcome = CombatOutcome.Hit;
        var factor = Factor(attacker, target, skill: null, magical) * StatCalculator.WeaponVariance(with.Weapon, world.Random);
        if (Criticises(attacker, target, skill: null, magical))
            (outcome, factor) = (CombatOutcome.Crit, factor * CritFactor(attacker, target, magical, 0, 1));
        // A block replaces the outcome but not the crit's multiplier: a factor of 2 with a
        // reduction of 0.4 ends at 1.2. The cast to Player holds because Blocks is true only for
        // players.
        if (!magical && Blocks(target, bypass: 0))
            (outcome, factor) = (CombatOutcome.Block, factor * (1 - ((Player)target).Sheet.BlockReduction));

        // Feeding and reflecting use the damage Wounds returns, not the amount asked for.
        var damage = wounds.Take(new(attacker, target, AtLeastOne(raw * factor), outcome, Magical: magical, SwingSeconds: swingSeconds));
        Feed(attacker, damage, skill: null, magical);
        // The reflected part goes straight to Wounds, so it is neither reflected again nor feeds
        // the reflecting side.
        if (target.Bonuses.Stats.Reflect > 0 && damage > 0 && !attacker.Dead)
            wounds.Take(new(target, attacker, AtLeastOne(damage * target.Bonuses.Stats.Reflect), CombatOutcome.Hit, Tag: Reflected));
    }

    private bool Blow(Creature attacker, Creature target, SkillDef skill, (int Flat, float Mod) power, float times)
    {
        var (with, against) = (attacker.Stats, target.Stats);
        var random = world.Random;
        // SkillEvade is rolled on its own and applies even to skills that surely hit; SureHit
        // matters only to Avoids.
        if (random.NextSingle() < target.Bonuses.SkillEvade || Avoids(attacker, target, skill.SureHit))
        {
            wounds.Take(new(attacker, target, 0, CombatOutcome.Miss, skill));
            return false;
        }
        var outcome = CombatOutcome.Hit;
        var factor = Factor(attacker, target, skill, magical: false);
        // Such skills crit by the blow rate instead of the crit chance. If that roll fails, the
        // skill's power is replaced by that of a plain blow, flat 0 and modifier 1.
        if (skill.BlowOnCrit)
        {
            // A blade that finds no gap strikes like any other.
            if (random.NextSingle() < StatCalculator.BlowRate(attacker.Bonuses.BlowRate * (1 - MathF.Min(StatCaps.BlowResist, target.Bonuses.BlowResist)), with.Agi))
                outcome = CombatOutcome.Crit;
            else
                power = (0, 1);
        }
        else if (skill.CanCrit && Criticises(attacker, target, skill, magical: false))
        {
            outcome = CombatOutcome.Crit;
        }
        // Must follow the choice above, since the factor depends on the power that was settled
        // there.
        if (outcome == CombatOutcome.Crit)
            factor *= CritFactor(attacker, target, magical: false, power.Flat, power.Mod);
        // Doubling comes on top of a crit: a factor of 1.5 becomes 3, and the outcome shown is
        // Double.
        if (skill.CanDouble && random.NextSingle() < Rate(attacker, attacker.Bonuses.DoubleDamage))
            (outcome, factor) = (CombatOutcome.Double, factor * 2);
        if (Blocks(target, skill.BlockAccuracy))
            (outcome, factor) = (CombatOutcome.Block, factor * (1 - ((Player)target).Sheet.BlockReduction));

        var damage = AtLeastOne(StatCalculator.PhysicalDamageFM(with.PAtk, power.Flat, power.Mod, against.PDef, DefenceCoef(with.Weapon, target)) * factor * times);
        // The full damage is worked out first because the reflected share is taken from it. The
        // target then takes 0, the attacker is not fed, and the caller is told that the skill did
        // not touch.
        if (random.NextSingle() < target.Bonuses.SkillReflectChance)
        {
            wounds.Take(new(attacker, target, 0, CombatOutcome.Fail, skill));
            wounds.Take(new(target, attacker, (int)(damage * target.Bonuses.SkillReflectShare), CombatOutcome.Hit, Tag: Reflected));
            return false;
        }
        Feed(attacker, wounds.Take(new(attacker, target, damage, outcome, skill)), skill, magical: false);
        return true;
    }

    private bool Spell(Creature attacker, Creature target, SkillDef skill, (int Flat, float Mod) power, float times)
    {
        var (mine, its) = (attacker.Bonuses, target.Bonuses);
        // Spells do not go through Avoids: evasion enters as MagicEvasion within this one chance,
        // and SureHit skips the roll altogether.
        if (!skill.SureHit && world.Random.NextSingle() < StatCalculator.MagicFailChance(
            attacker.Level, target.Level, its.EnemySpellFail, mine.SpellFail, its.MagicEvasion + skill.MagicFailPoints, mine.MagicAccuracy))
        {
            wounds.Take(new(attacker, target, 0, CombatOutcome.Fail, skill, Magical: true));
            return false;
        }
        var outcome = CombatOutcome.Hit;
        var factor = Factor(attacker, target, skill, magical: true);
        if (Criticises(attacker, target, skill, magical: true))
            (outcome, factor) = (CombatOutcome.Crit, factor * CritFactor(attacker, target, magical: true, 0, 1));
        var damage = AtLeastOne(StatCalculator.MagicDamageFM(attacker.Stats.MAtk, power.Flat, power.Mod, target.Stats.MDef) * factor * times);
        Feed(attacker, wounds.Take(new(attacker, target, damage, outcome, skill, Magical: true)), skill, magical: true);
        return true;
    }

    // Takes mana only, and the same share from everybody.
    private bool Drain(Creature attacker, Creature target, SkillDef skill, float power)
    {
        // No more is taken than the target has: a drain worth 300 against 120 mana takes 120.
        var mana = Math.Min(target.Mp, (int)(StatCalculator.ManaDrain(target.Stats.MaxMp, power) * (target is Player ? skill.PvpDamageMult : skill.PveDamageMult)));
        // Wounds is not involved here, so the message and the mob's anger have to be raised by
        // hand.
        target.SetMp(target.Mp - mana);
        world.Tell(target, Pushes.Combat, new(attacker.Id, attacker.Name, target.Id, target.Name, mana, CombatOutcome.Hit, skill.Name, skill.Id));
        (target as Mob)?.Anger(attacker, 1, world);
        return true;
    }

    private bool Avoids(Creature attacker, Creature target, bool sure) => world.Random.NextSingle() < StatCalculator.ResolveAvoidChance(
        attacker.Stats.Accuracy, target.Stats.Evasion, target.Bonuses.EvadeFloor, attacker.Bonuses.HitFloor, attacker.Level, target.Level, sure);

    private bool Criticises(Creature attacker, Creature target, SkillDef? skill, bool magical)
    {
        // A skill's CritRateMod counts for physical attacks only. A crit chance of 0.2 with a
        // modifier of 1.5 against a resistance of 0.5 gives 0.15.
        var chance = magical
            ? attacker.Stats.MagicCritChance * (1 - target.Bonuses.MagicCritRateResist)
            : attacker.Stats.CritChance * (skill?.CritRateMod ?? 1) * (1 - target.Bonuses.Stats.CritRateResist);
        return world.Random.NextSingle() < chance;
    }

    /// <summary>
    /// Flat and mod matter only to physical crits, where CritFlatFactor weighs the flat crit bonus
    /// against the power of the attack. Resistance can cancel the physical multiplier but not push
    /// it below 1: 2 against 0.6 would be 0.8, and counts as 1.
    /// </summary>
    private static float CritFactor(Creature attacker, Creature target, bool magical, int flat, float mod)
    {
        var (mine, resist) = (attacker.Bonuses, Math.Clamp(target.Bonuses.Stats.CritDmgResist, 0, 1));
        return magical
            ? StatCalculator.MagicCritMult(1 + mine.Stats.MagicCritDamage, resist)
            : MathF.Max(1, StatCalculator.PhysicalCritMult(mine.CritBonus) * (1 - resist)) * StatCalculator.CritFlatFactor(attacker.Stats.PAtk, mine.Stats.CritDamageFlat, flat, mod);
    }

    /// <summary>
    /// Two rolls: the shield must come up, and the attack must not bypass it. A block chance of 0.5
    /// against a bypass of 0.4 blocks 3 times in 10.
    /// </summary>
    private bool Blocks(Creature target, float bypass) => target is Player { Sheet: { HasShield: true, BlockChance: var chance } }
        && world.Random.NextSingle() < chance && world.Random.NextSingle() >= bypass;

    /// <summary>
    /// Multiplies all that depends on who strikes whom, but not crits, blocks or weapon variance.
    /// Each resistance is floored separately, so 0.95 still lets a tenth through rather than a
    /// twentieth.
    /// </summary>
    private static float Factor(Creature attacker, Creature target, SkillDef? skill, bool magical)
    {
        var (mine, its, weapon) = (attacker.Bonuses, target.Bonuses, attacker.Stats.Weapon);
        var shares = target is Player ? mine.AgainstPlayers : mine.AgainstMobs;
        var factor = (magical ? mine.MagicDamage : mine.PhysicalDamage)
            * (1 + (skill == null ? shares.Basic : magical ? shares.Spells : shares.Skills))
            * MathF.Max(0.1f, 1 - (magical ? its.Stats.MagicResist : its.PhysicalResist))
            * (1 + target.Effects.VulnerabilityTo(weapon));
        if (!magical && weapon == WeaponType.Bow)
            factor *= MathF.Max(0.1f, 1 - its.Stats.BowResist);
        // Only one of these applies. A mob attacker is scaled by its own rank, and the level gap
        // to a boss counts only when the attacker is no mob.
        if (attacker is Player && target is Player)
            factor *= 1 + its.Stats.PvpDamageTakenPct;
        else if (attacker is Mob { Zone.Rank: var rank })
            factor *= MobRankScale.DamageOut(rank, target.Level);
        else if (target is Mob { Zone.Rank: MobRank.Boss })
            factor *= StatCalculator.RaidLevelGapMult(attacker.Level, target.Level);
        // What follows comes from the skill, so a plain blow is finished here.
        if (skill == null)
            return factor;
        factor *= target is Player ? skill.PvpDamageMult : skill.PveDamageMult;
        return target.Effects.Meets(skill.ConditionalOn) ? factor * (1 + skill.ConditionalDamagePct) : factor;
    }

    private void Feed(Creature attacker, int damage, SkillDef? skill, bool magical)
    {
        // The attacker may have died by now, and the dead gain nothing.
        if (damage <= 0 || attacker.Dead)
            return;
        var stats = attacker.Bonuses.Stats;
        // A bow gets no MeleeVamp, but a skill's own Lifesteal still works with it. With Lifesteal
        // 0.1 and MeleeVamp 0.05, 200 damage gives back 30 health.
        var share = (skill?.Lifesteal ?? 0) + (magical ? stats.SpellVamp : attacker.Stats.Weapon == WeaponType.Bow ? 0 : stats.MeleeVamp);
        // Mana comes back from plain blows only.
        healing.Tick(attacker, attacker, damage * share, skill == null ? damage * attacker.Bonuses.ManaVamp : 0);
    }

    /// <summary>
    /// Only mobs whose type has a Mod resist by kind of weapon; for other targets the coefficient
    /// is a neutral 1.
    /// </summary>
    private static float DefenceCoef(WeaponType weapon, Creature target) =>
        target is Mob { Type.Mod: { } mod } ? StatCalculator.WeaponDefenceCoef(weapon, mod.PierceResist, mod.BluntResist, mod.BowDefResist) : 1;

    /// <summary>The chance of one of the skill masteries.</summary>
    public static float Rate(Creature owner, float rate) => StatCalculator.SkillMasteryRate(rate * owner.Bonuses.Mastery, owner.Stats.Atk);

    /// <summary>
    /// Drops the fraction, but an attack that lands asks for at least 1: 7.9 becomes 7 and 0.4
    /// becomes 1.
    /// </summary>
    private static int AtLeastOne(float damage) => Math.Max(1, (int)damage);
}
