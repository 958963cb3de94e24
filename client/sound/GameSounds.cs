/*
 * Turns game events into cue names for Sfx. A combat event is sorted by outcome, skill and weapon
 * into a death, a shot, a spell, a strike or a plain cue such as healing; shots and spells share
 * Arrive, which delays the impact by the flight time. Apart from that, Update watches the own
 * character: Walk spaces footsteps by the measured speed, and a change of posture plays the
 * sitting cue.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Finds the sounds for what happens: fights, casts, gains, steps and sitting down.</summary>
internal sealed class GameSounds(Func<MoveState?> posture, EntityManager entities, Sfx sfx) : Component, ISfx
{
    private const float HurtChance = 0.3f;
    private const float FastestStride = 8;   // scene units a second; more is a jump

    private readonly GroundPace pace = new(FastestStride);
    /// <summary>
    /// Clock.Time of the next footstep; 0 means standing, so setting off again gets a fresh delay.
    /// </summary>
    private double nextStep;
    private bool sitting;

    public void CastStart(Guid casterId) => sfx.PlayAt(casterId, "cast_start");
    public void LevelUp() => sfx.Play("levelup");
    public void Gold() => sfx.Play("loot_gold");
    public void Loot() => sfx.Play("loot_item");

    public void Play(CombatEvent combat)
    {
        // A death replaces the sounds of the blow itself, and is handled before the target's view
        // is asked for.
        if (combat.Outcome == CombatOutcome.Death)
        {
            PlayDeath(combat.TargetId);
            return;
        }
        if (entities.Find(combat.TargetId) is not { } target)
            return;
        // Null also when somebody acts on himself: then there is no swing, shot or casting sound,
        // and no flight time.
        var attacker = combat.AttackerId == combat.TargetId ? null : entities.Find(combat.AttackerId);
        if (combat.SkillId.Length == 0)
        {
            if (combat.Swing > 0 && attacker is { HeldWeapon: WeaponType.Bow })
                Shoot(combat, attacker, target);
            else if (combat.Swing > 0)
                Strike(combat, attacker);
        }
        else if (SkillCatalog.Get(combat.SkillId) is { } skill)
        {
            PlaySkill(combat, skill, attacker, target);
        }
    }

    protected override void Update()
    {
        Walk();
        if (posture() is not { } now)
            return;
        var nowSitting = now == MoveState.Sitting;
        // Sounds in both directions, on sitting down and on getting up. While the posture is
        // unknown the old one is kept, so the gap itself makes no sound.
        if (nowSitting != sitting)
            sfx.Play("sit");
        sitting = nowSitting;
    }

    private void PlayDeath(Guid who)
    {
        sfx.PlayAt(who, entities.TryGetState(who, out var state) && state!.Kind == EntityKind.Player ? "player_death" : "death");
        sfx.PlayAt(who, "body_fall");
        if (who == entities.SelfId)
            sfx.Play("death_self");
    }

    private void PlaySkill(CombatEvent combat, SkillDef skill, EntityView? attacker, EntityView target)
    {
        var delivery = SkillFxRules.Delivery(skill);
        // The outcome goes before the kind of skill: a bow skill that ends in a Buff plays the
        // buff or debuff cue, not a shot. What fits no case sounds like a weapon blow.
        if (combat.Outcome == CombatOutcome.ManaHeal)
            sfx.PlayAt(target.Id, "mana");
        else if (combat.Outcome == CombatOutcome.Buff)
            sfx.PlayAt(target.Id, SkillFxRules.IsHostile(skill) ? "debuff" : "buff");
        else if (combat.Outcome == CombatOutcome.Heal)
            sfx.PlayAt(target.Id, "heal");
        else if (skill.RequiredWeapon == WeaponType.Bow || delivery == SkillFx.Arrow)
            Shoot(combat, attacker, target);
        else if (skill.Category == SkillCategory.Magic || delivery == SkillFx.Projectile)
        {
            if (attacker != null)
                sfx.PlayAt(attacker.Id, "spell_cast");
            Arrive(combat, attacker, target, arrow: false, combat.Outcome == CombatOutcome.Fail ? "spell_fail" : "spell_hit");
        }
        else
            Strike(combat, attacker);
    }

    private void Shoot(CombatEvent combat, EntityView? attacker, EntityView target)
    {
        if (attacker != null)
            sfx.PlayAt(attacker.Id, "bow_shot");
        if (combat.Outcome != CombatOutcome.Miss)
            Arrive(combat, attacker, target, arrow: true, "arrow_hit");
    }

    private void Strike(CombatEvent combat, EntityView? attacker)
    {
        if (attacker != null && combat.Swing > 0)
            sfx.PlayAt(attacker.Id, "swing");
        if (combat.Outcome is CombatOutcome.Block or CombatOutcome.Miss)
        {
            sfx.PlayAt(combat.TargetId, combat.Outcome == CombatOutcome.Block ? "block" : "miss");
            return;
        }
        const WeaponType blades = WeaponType.Sword | WeaponType.Dual | WeaponType.TwoHandedSword;
        // Weapon types are tested as bit flags: one bit shared with the mask makes a blade.
        // Without an attacker the hit sounds blunt.
        sfx.PlayAt(combat.TargetId, attacker != null && (attacker.HeldWeapon & blades) != 0 ? "hit_blade" : "hit_blunt");
        if (combat.Outcome is CombatOutcome.Crit or CombatOutcome.Double)
            sfx.PlayAt(combat.TargetId, "crit");
        if (HurtCue(combat) is { } cry)
            sfx.PlayAt(combat.TargetId, cry);
    }

    // Sounds when the effect has flown there.
    private void Arrive(CombatEvent combat, EntityView? attacker, EntityView target, bool arrow, string cue)
    {
        // The distance is taken now, while Sfx looks for the target only when the time has come.
        // With no attacker the wait is 0.
        var seconds = attacker == null ? 0 : FxPlayer.FlightSeconds(Vector3.Distance(attacker.Node.Position, target.Node.Position), arrow);
        if (combat.Outcome == CombatOutcome.Crit)
            sfx.PlayLater(seconds, target.Id, "crit");
        sfx.PlayLater(seconds, target.Id, cue);
        if (combat.Outcome != CombatOutcome.Fail && HurtCue(combat) is { } cry)
            sfx.PlayLater(seconds, target.Id, cry);
    }

    // Not everybody cries at every scratch.
    private string? HurtCue(CombatEvent combat)
    {
        if (combat.Damage < 1 || !entities.TryGetState(combat.TargetId, out var state))
            return null;
        // Crits and doubles skip the draw; other hits pass it about three times in ten.
        if (combat.Outcome is not (CombatOutcome.Crit or CombatOutcome.Double) && Scene.Random.Range(0, 1) > HurtChance)
            return null;
        return state!.Kind switch { EntityKind.Player => "player_hurt", EntityKind.Mob => "mob_hurt", _ => null };
    }

    private void Walk()
    {
        if (entities.Self is not { } self)
        {
            // The next position is then not measured against the one from before the gap.
            pace.Forget();
            return;
        }
        var place = self.Node.Position;
        var speed = pace.Move(place, Clock.Delta);
        if (speed < 0.5f)
        {
            nextStep = 0;
            return;
        }
        // The first step sounds 0.15 seconds after setting off, not at once.
        if (nextStep == 0)
            nextStep = Clock.Time + 0.15;
        if (Clock.Time < nextStep)
            return;
        // The wait for the next step shrinks with speed: 0.55 seconds up to speed 1, 0.435 at
        // 1.85, 0.32 from 2.7 on.
        nextStep = Clock.Time + 0.55 - 0.23 * Math.Clamp((speed - 1) / 1.7, 0, 1);
        var ground = WorldMapper.ToServer(place);
        sfx.Play(WorldMap.InAnySafeZone(ground.X, ground.Y) ? "step_stone" : "step_grass");
    }
}
