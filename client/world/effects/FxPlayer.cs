/*
 * Turns combat events into particles. Play finds the views and hands the event to PlayBasic or
 * PlaySkill, which either draw at once or call Launch. Launch puts a shot into a fixed array of
 * flights; Update ages these, draws the trails and shows the landing when the time is up. Sparkles
 * is made in OnCreate, and PlayBasic and PlaySkill rely on Play having checked it for null.
 */
using System.Numerics;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Shows what happens in a fight: blows, shots, spells and blessings, in particles.</summary>
internal sealed class FxPlayer(EntityManager entities) : Component, IFxPlayer
{
    /// <summary>
    /// The array never grows: with 64 shots under way, the next one lands at once.
    /// </summary>
    private const int MaxFlights = 64;
    private const float ArrowSpeed = 30, BallSpeed = 20, BasicArrowSize = 0.45f, TrailSeconds = 0.01f;

    /// <summary>
    /// Shots go from chest to chest, but landings are shown at the feet, so this is added for the
    /// one and taken off for the other.
    /// </summary>
    private static readonly Vector3 ChestUp = new(0, Sparkles.ChestHeight, 0);

    private readonly Flight[] flights = new Flight[MaxFlights];

    /// <summary>Null without the shader for it: then nothing is shown.</summary>
    public Sparkles? Sparkles { get; private set; }

    /// <summary>How long a shot is under way; its sound waits as long.</summary>
    public static float FlightSeconds(float distance, bool arrow) => Math.Clamp(distance / (arrow ? ArrowSpeed : BallSpeed), 0.1f, 0.4f);

    public void Play(CombatEvent combat)
    {
        if (Sparkles == null || combat.Outcome == CombatOutcome.Death || entities.Find(combat.TargetId) is not { } target)
            return;
        // Whoever acts on himself counts as having no attacker: nothing flies, and a skill only
        // shows its landing.
        var attacker = combat.AttackerId == combat.TargetId ? null : entities.Find(combat.AttackerId);
        if (combat.SkillId.Length == 0)
            PlayBasic(combat, attacker, target);
        else if (SkillCatalog.Get(combat.SkillId) is { } skill && SkillFxRules.Delivery(skill) is not SkillFx.None and var delivery)
            PlaySkill(LandingOf(combat, skill), skill, delivery, attacker, target);
    }

    public void Pillar(IEntityView view) => Sparkles?.Pillar(((EntityView)view).Feet);

    /// <summary>Sends something flying; it lands where its target is by then.</summary>
    public void Launch(Guid target, Landing landing, bool arrow, Vector3 from, Vector3 to, Color tint, float size = 1)
    {
        if (Sparkles == null)
            return;
        // A ball over 3 units takes 3 / 20 = 0.15 seconds. The lower limit of 0.1 also keeps the
        // division for the velocity from being by zero when both places are the same.
        var seconds = FlightSeconds(Vector3.Distance(from, to), arrow);
        var slot = Array.FindIndex(flights, static flight => !flight.Live);
        if (slot < 0)
        {
            Sparkles.LandAt(to - ChestUp, landing);
            return;
        }
        // A new value also sets Age and NextTrail back to 0, which a reused slot needs.
        flights[slot] = new()
        {
            Live = true,
            Target = target,
            From = from,
            To = to,
            Seconds = seconds,
            Landing = landing,
            Tint = tint,
            Arrow = arrow,
            Size = size,
        };
        // Covers the distance in exactly the particle's lifetime, so it goes out as the landing
        // appears.
        var velocity = (to - from) / seconds;
        if (arrow)
            Sparkles.Streaks.Emit(from, velocity, 0.07f, seconds, tint);
        else
            Sparkles.Dots.Emit(from, velocity, 0.6f * size, seconds, tint);
    }

    protected override void OnCreate()
    {
        if (Shader.Find("Shaders/FxAdditive") != null)
            Sparkles = new(Node);
        else
            Log.Error("[FxPlayer] FxAdditive shader missing from this build — skill effects are off.");
    }

    protected override void Update()
    {
        if (Sparkles == null)
            return;
        for (var i = 0; i < flights.Length; i++)
        {
            // By reference, because Flight is a struct: changes to a copy would be lost.
            ref var flight = ref flights[i];
            if (!flight.Live)
                continue;
            flight.Age += Clock.Delta;
            // Where it has been since the last frame too, so that slow frames leave no gaps.
            for (; !flight.Arrow && flight.NextTrail <= MathF.Min(flight.Age, flight.Seconds); flight.NextTrail += TrailSeconds)
            {
                // Puffs are spaced by flight time, not by frames: a first frame of 0.035 seconds
                // draws them at 0, 0.01, 0.02 and 0.03, and the next frame goes on from 0.04.
                Sparkles.Trail(Vector3.Lerp(flight.From, flight.To, flight.NextTrail / flight.Seconds), flight.Tint, flight.Size);
            }
            if (flight.Age < flight.Seconds)
                continue;
            flight.Live = false;
            // Lands at the feet of the target where it stands now, or below the old aim point if
            // its view is gone.
            Sparkles.LandAt(entities.Find(flight.Target)?.Feet ?? flight.To - ChestUp, flight.Landing);
        }
    }

    /// <summary>
    /// A bow shot is shown whenever Swing is above 0, as a small ball with a trail, and a crit only
    /// adds the impact. Other blows show something only on a crit without a skill.
    /// </summary>
    private void PlayBasic(CombatEvent combat, EntityView? attacker, EntityView target)
    {
        var crit = combat.Outcome == CombatOutcome.Crit;
        if (combat.Swing > 0 && attacker is { HeldWeapon: WeaponType.Bow })
            Launch(target.Id, crit ? Landing.Impact : Landing.None, arrow: false, Chest(attacker), Chest(target), FxColours.Arrow, BasicArrowSize);
        else if (crit && combat.Skill == null)
            Sparkles!.Impact(Chest(target), FxColours.Physical, 0.6f);
    }

    /// <summary>
    /// Without an attacker there is no place to start from, so only the landing is shown.
    /// </summary>
    private void PlaySkill(Landing landing, SkillDef skill, SkillFx delivery, EntityView? attacker, EntityView target)
    {
        if (attacker != null)
        {
            var (from, to, tint) = (Chest(attacker), Chest(target), TintOf(skill, landing));
            switch (delivery)
            {
                case SkillFx.Projectile or SkillFx.Arrow:
                    Launch(target.Id, landing, delivery == SkillFx.Arrow, from, to, tint);
                    // Update shows this landing when the shot arrives; going on to the end would
                    // show it twice. Slash and beam do go on, and land at once.
                    return;
                case SkillFx.Slash:
                    Sparkles!.Slash(from, to, tint);
                    break;
                case SkillFx.Beam:
                    Sparkles!.Beam(from, to, tint);
                    break;
            }
        }
        Sparkles!.LandAt(target.Feet, landing);
    }

    private static Vector3 Chest(EntityView view) => view.Feet + ChestUp;

    /// <summary>
    /// A Fail with Damage of 1 or more still gives a dim impact, one with 0 gives nothing. Outcomes
    /// not named here give None too.
    /// </summary>
    private static Landing LandingOf(CombatEvent combat, SkillDef skill) => combat.Outcome switch
    {
        CombatOutcome.Hit or CombatOutcome.Block or CombatOutcome.Double => Landing.Impact,
        CombatOutcome.Crit => Landing.ImpactCrit,
        CombatOutcome.Heal => Landing.Heal,
        CombatOutcome.ManaHeal => Landing.Mana,
        CombatOutcome.Fail when combat.Damage >= 1 => Landing.ImpactDim,
        CombatOutcome.Buff => SkillFxRules.IsHostile(skill) ? Landing.Debuff : Landing.Aura,
        _ => Landing.None,
    };

    /// <summary>
    /// The first match wins: a healing landing keeps its colour even for a bow skill, and a magic
    /// skill that needs a bow gets the arrow tint on impact.
    /// </summary>
    private static Color TintOf(SkillDef skill, Landing landing) => landing switch
    {
        Landing.Heal => FxColours.Heal,
        Landing.Mana => FxColours.Mana,
        Landing.Debuff => FxColours.Debuff,
        Landing.Aura => FxColours.Buff,
        _ when skill.RequiredWeapon == WeaponType.Bow => FxColours.Arrow,
        _ => skill.Category switch
        {
            SkillCategory.Magic => FxColours.Magic,
            SkillCategory.Buff => FxColours.Buff,
            SkillCategory.Debuff => FxColours.Debuff,
            SkillCategory.Heal => FxColours.Heal,
            _ => FxColours.Physical,
        },
    };

    private struct Flight
    {
        public bool Live, Arrow;
        public Guid Target;
        public Vector3 From, To;
        /// <summary>
        /// Age, Seconds and NextTrail count seconds from the launch; Size is a factor for the
        /// particles.
        /// </summary>
        public float Age, Seconds, NextTrail, Size;
        public Landing Landing;
        public Color Tint;
    }
}
