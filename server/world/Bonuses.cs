using Game.Shared;

namespace Game.Server;

/// <summary>
/// All that gear, passives and running effects change about one creature. It is summed anew when one of them changes, and only
/// read in between. Shares are fractions; factors are neutral at 1.
/// </summary>
internal sealed partial class Bonuses
{
    public StatTotals Stats { get; private set; }
    public float MagicCritRatePct { get; private set; }
    public float CastSpeedFlat { get; private set; }
    public float BowRange { get; private set; }
    public float BlockChancePct { get; private set; }

    /// <summary>Added to the multiplier of physical critical hits.</summary>
    public float CritBonus => StatTotals.Apply(StatCalculator.CritMultiplier, Stats.CritDamage, Stats.CritDamagePct) - StatCalculator.CritMultiplier;

    /// <summary>The power of the spell that a basic attack is; 0 for a blow like any other.</summary>
    public int SpellSwing { get; set; }

    // Damage dealt.
    public float PhysicalDamage { get; private set; } = 1;
    public float MagicDamage { get; private set; } = 1;
    public DamageShares AgainstMobs { get; private set; }
    public DamageShares AgainstPlayers { get; private set; }
    public int CleaveTargets { get; private set; }
    public float CleaveRadius { get; private set; }
    public float BlowRate { get; private set; } = 1;
    public float HitFloor { get; private set; }
    public float ManaVamp { get; private set; }
    public float InterruptPower { get; private set; }

    // Damage taken.
    public float PhysicalResist { get; private set; }
    public float BlowResist { get; private set; }
    public float EvadeFloor { get; private set; }
    public float SkillEvade { get; private set; }
    public float SkillReflectChance { get; private set; }
    public float SkillReflectShare { get; private set; }
    public float MagicCritRateResist { get; private set; }

    // Spells that fail.
    public float SpellFail { get; private set; } = 1; // The own ones, with a weapon that is not for casters.
    public float EnemySpellFail { get; private set; } = 1;
    public float MagicAccuracy { get; private set; }
    public float MagicEvasion { get; private set; }

    // Debuffs: contested by Constitution and by Spirit.
    public float ResistPhysical { get; private set; }
    public float ResistMagical { get; private set; }
    public float ReflectPhysical { get; private set; }
    public float ReflectMagical { get; private set; }
    public float CancelResist { get; private set; }

    // Using skills.
    public float PhysicalMpCost { get; private set; } = 1;
    public float MagicMpCost { get; private set; } = 1;
    public float PhysicalCooldown { get; private set; } = 1;
    public float MagicCooldown { get; private set; } = 1;
    public float CastTime { get; private set; } = 1;
    public float Mastery { get; private set; } = 1;
    public float DoubleDamage { get; private set; }
    public float DoubleDuration { get; private set; }
    public float CooldownReset { get; private set; }
    public int WhispSlots { get; private set; }

    // Healing and resting.
    public int HealPowerFlat { get; private set; }
    public float HealPowerPct { get; private set; }
    public int HealReceivedFlat { get; private set; }
    public float HealReceivedPct { get; private set; }
    public float HpRegenSitting { get; private set; }
    public float MpRegenSitting { get; private set; }
    public float MpRegenRunning { get; private set; } = 1;
    public float MpRegenWalking { get; private set; } = 1;
    public float MpRegenStanding { get; private set; } = 1;

    public RewardRates Rewards { get; private set; }

    // A weapon that is not for casters, and whoever is used to it.
    private float castPenalty = 1;
    private float magicPenalty = 1;

    public void Add(StatMods mods) => Stats = Stats.Add(mods);

    /// <summary>Makes the caster pay for a weapon that is not for casters, as far as no passive has undone it.</summary>
    public void PayForUntrainedWeapon()
    {
        SpellFail *= StatCaps.UntrainedWeaponMagicFailMod;
        Add(new StatMods { CastSpeedPct = MathF.Min(1, 0.5f * castPenalty) - 1, MAtkPct = MathF.Min(1, 0.5f * magicPenalty) - 1 });
    }

    private static float Cut(float factor, float share) => factor * MathF.Max(0, 1 - share);

    private static float Times(float factor, float mult) => mult > 0 ? factor * mult : factor;
}

/// <summary>Shares by which damage of each kind is raised.</summary>
internal readonly record struct DamageShares(float Skills, float Spells, float Basic)
{
    public static DamageShares operator +(DamageShares a, DamageShares b) => new(a.Skills + b.Skills, a.Spells + b.Spells, a.Basic + b.Basic);
}
