namespace Game.Shared;

/// <summary>
/// One rung of a skill: what differs from the definition at that level. The accessors of
/// <see cref="SkillDef"/> say for each field when the rung's value counts.
/// </summary>
public sealed record SkillLevel(
    int Power = 0,                          // damage or heal power; for a skill that turns HP into MP, the MP restored
    int Flat = 0,                           // flat damage base; see SkillDef.PhysDamageAt and MagicDamageAt
    float Mod = 0,                          // damage multiplier; 0 or less means none
    EffectMagnitude[]? Magnitudes = null,   // the effect magnitudes of this rung
    PassiveEffect? Passive = null,          // the passive payload of this rung
    PassiveEffect[]? ExtraPassives = null,  // further passive payloads of this rung
    int MpCost = 0,                         // MP paid per use
    int SpCost = 1,                         // skill points to learn this rung
    string? Description = null,             // the rung's description
    int GoldCost = 0,                       // gold to learn this rung
    float ResExpPct = 0,                    // fraction of the lost experience that a resurrection restores
    float ResHpPct = 0,                     // fraction of HP and MP with which a resurrected character returns
    string[]? ChildBuffs = null,            // ids of the buff skills this rung applies along with itself
    int HpCost = -1,                        // HP paid per use; −1 means not set
    RewardRates? Rewards = null,            // reward-rate changes while the effect holds
    int TauntPower = 0,                     // threat added on the target monster
    float Range = 0,                        // reach in server units
    int CastTicks = 0,                      // cast time in ticks
    float AreaRadius = 0,                   // radius of the affected area in server units
    int DispelMaxLevel = 0,                 // the highest rank of effect that a cure or dispel removes
    float CcResistMagical = 0,              // share by which debuffs contested by Spirit land less often; negative on a debuff
    float CcResistPhysical = 0,             // the same for debuffs contested by Constitution
    float PhysicalResistPct = 0,            // fraction of physical damage resisted
    float HpRegenPerSecondPct = 0,          // fraction of maximum HP restored every second
    float MpRegenPerSecondPct = 0,          // fraction of maximum MP restored every second
    string? Name = null,                    // the rung's own name
    float MagicCritDamage = 0,              // fraction added to magic critical damage
    float MagicCritDamageDebuff = 0,        // fraction by which a debuffed target's magic critical hits hurt less
    float CritRatePenalty = 0,              // fraction by which a debuffed target is less likely to land a physical critical hit
    float CritDamagePenalty = 0,            // fraction by which a debuffed target's physical critical hits hurt less
    float MagicCritRatePenalty = 0,         // fraction by which a debuffed target is less likely to land a magic critical hit
    float MagicCritRateDebuff = 0,          // fraction by which blows and spells aimed at the holder are less likely to be critical
    float PhysMpCostPct = 0,                // fraction by which physical skills cost less MP
    float MagicMpCostPct = 0,               // fraction by which magic skills cost less MP
    float PhysCooldownPct = 0,              // fraction by which physical skills' reuse is shorter
    float MagicCooldownPct = 0,             // fraction by which magic skills' reuse is shorter
    float CastTimePct = 0,                  // fraction by which cast times are shorter
    float BlowRatePct = 0,                  // change of the blow landing rate: the rate is multiplied by 1 + this value
    float WeaponVulnerabilityPct = 0,       // fraction more damage taken from the definition's VulnerableToWeapon
    float ProcChance = 0,                   // chance that the skill fires by itself on its trigger
    float DebuffLandMod = 0,                // multiplier of the chance that the debuff lands (the definition's default is 1)
    int DurationTicks = 0,                  // duration of the effect in ticks
    int ConsumableAmount = 0,               // number of the definition's consumable item used per use
    int CooldownTicks = 0,                  // reuse time in ticks
    int HealPowerFlat = 0,                  // flat healing power granted
    float HealPowerPct = 0,                 // fraction added to healing power
    float HealReceivedPct = 0,              // fraction added to healing received
    float MagicAccuracy = 0,                // magic accuracy points granted
    int DispelCount = 0,                    // number of effects removed
    int DotPower = 0,                       // power of the damage over time
    float BlinkRange = 0,                   // distance of the blink in server units
    int LearnConsumableAmount = 0,          // number of the definition's learning item needed to learn this rung
    int MpPerSecond = 0,                    // MP a toggle costs every second
    int HpPerSecond = 0,                    // HP a toggle costs every second
    int Rank = 0,                           // the rank authored for this rung; a cure must reach this rank to strip the effect
    int StacksPerCast = 0,                  // stacks added per landing hit
    float SkillEvadeChance = 0,             // chance to dodge a physical skill outright
    string[]? CoveredKeys = null,           // buff keys of the single buffs that this rung includes
    float MoveSpeedPenaltyPct = 0)          // fraction of move speed lost
{
    /// <summary>For initialisers: <c>new() { Power = 18, MpCost = 6 }</c>.</summary>
    public SkillLevel() : this(Power: 0)
    {
    }
}
