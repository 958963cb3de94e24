/*
 * Rolls the chance of skills that go off without being cast, and releases what they hold. Struck
 * takes a blow and tries first the attacker's skills, then the victim's; SpellCast tries those
 * that answer a spell. Both go through Fire, which raises the shared firing flag, then FireEach
 * for cooldown and chance, then Release, which applies the results through SkillImpact.
 */
using Game.Shared;

namespace Game.Server;

/// <summary>Skills that fire by themselves: when their owner strikes, is struck or finishes a spell.</summary>
internal sealed class Procs(World world, Parties parties, SkillImpact impact)
{
    // What one of them does starts no further one.
    private bool firing;

    public void Struck(Blow blow)
    {
        // While a release is under way, blows are ignored here, or two such skills could set each
        // other off without end.
        if (!blow.Lands || firing)
            return;
        if (blow.Attacker is Player striker)
            Fire(striker, blow.Victim, skill => skill is { ProcOnDamaged: false, ProcOnMagicCast: false } && (blow.IsBasic || !skill.ProcBasicAttackOnly));
        // The victim's skills need real damage, so a blow that lands for 0 wakes only the
        // attacker's.
        if (blow.Victim is Player victim && blow.Damage > 0)
            Fire(victim, blow.Attacker, skill => skill.ProcOnDamaged && (blow.Magical || !skill.ProcMagicOnly));
    }

    public void SpellCast(Player caster, Creature target) => Fire(caster, target, skill => skill.ProcOnMagicCast);

    private void Fire(Player owner, Creature other, Predicate<SkillDef> fits)
    {
        firing = true;
        try
        {
            FireEach(owner, other, fits);
        }
        finally
        {
            // Lowered even after an exception; left raised, it would silence Struck for everybody
            // from then on.
            firing = false;
        }
    }

    private void FireEach(Player owner, Creature other, Predicate<SkillDef> fits)
    {
        // The list is made anew when an effect comes.
        foreach (var (skill, level) in owner.Triggers)
        {
            if (skill.ProcChanceAt(level) <= 0 || !fits(skill) || owner.TriggersAgainAt.GetValueOrDefault(skill.Id) > world.Tick)
                continue;
            // The two-handed chance replaces the normal one if it is set, but line by line the
            // normal one must be above 0 to get this far.
            var chance = WeaponTypes.IsTwoHanded(owner.Weapon) && skill.ProcChanceTwoHanded > 0 ? skill.ProcChanceTwoHanded : skill.ProcChanceAt(level);
            // The roll is from 0 up to but not including 1, so a chance of 1 always fires.
            if (world.Random.NextSingle() >= chance)
                continue;
            // The cooldown starts with the roll that succeeds, whether or not anything released
            // takes hold.
            owner.TriggersAgainAt[skill.Id] = world.Tick + skill.ProcCooldownTicks;
            Release(owner, other, skill, level);
        }
    }

    private void Release(Player owner, Creature other, SkillDef skill, int level)
    {
        if (SkillText.ProcRung(skill.ProcPartyRungs, level) is { } shared)
        {
            foreach (var member in parties.NearTo(owner))
                if (member != owner)
                    impact.Help(owner, member, shared, 1);
        }
        if (SkillText.ProcRung(skill.ProcSelfRungs, level) is { } own)
            impact.Help(owner, owner, own, 1);
        // The other may have died by now, or be a friend at whom a spell was cast; neither is
        // harmed.
        if (SkillText.ProcRung(skill.ProcVictimRungs, level) is { } wound && !other.Dead && Sides.AreFoes(owner, other))
            impact.Harm(owner, other, wound, 1);
    }
}
