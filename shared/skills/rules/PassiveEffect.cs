namespace Game.Shared;

/// <summary>
/// What a passive skill changes as long as it is learned and its requirements are met. Zero leaves a
/// quantity alone; …Pct and resistances are fractions. The struct is large: author it with an
/// initialiser, <c>new PassiveEffect { Con = 1 }</c>, and one skill or ladder a method.
/// </summary>
public readonly record struct PassiveEffect(
    bool RequiresShield = false,                     // the passive counts only while a shield is held
    ArmorWeights RequiredArmor = ArmorWeights.None,  // None means any
    float MaxHpPct = 0,
    float MaxMpPct = 0,
    int MaxHp = 0,
    int MaxMp = 0,
    int Defence = 0,                                 // physical defence (P.Def)
    int MagicDefence = 0,
    float DefencePct = 0,                            // physical defence
    float MagicDefencePct = 0,
    int Attack = 0,                                  // general attack, which also feeds spells
    float AttackPct = 0,
    int PhysAtk = 0,
    int MagAtk = 0,
    float PhysAtkPct = 0,
    float MagAtkPct = 0,
    int Evasion = 0,
    int Accuracy = 0,
    float CritRate = 0,                              // relative to the rate itself (0.2 multiplies it by 1.2)
    float CritDamage = 0,                            // physical critical damage (fraction)
    float MagicCritRate = 0,                         // relative to the rate itself
    float MagicCritDamage = 0,                       // fraction
    float CritDamageFlat = 0,                        // attack added inside a critical hit only
    float BlowRate = 0,                              // the rate at which blows land (fraction)
    float BlowResist = 0,                            // resistance to blows (fraction)
    float HpRegen = 0,
    float MpRegen = 0,
    float HpRegenPct = 0,
    float MpRegenPct = 0,
    float MpRegenRunMult = 0,                        // MP regeneration while running
    float MpRegenWalkMult = 0,                       // MP regeneration while walking
    float MpRegenStandMult = 0,                      // MP regeneration while standing still
    float HpRegenSitting = 0,                        // HP per second added while sitting
    float MpRegenSitting = 0,                        // MP per second added while sitting
    float AtkSpeedPct = 0,
    float CastSpeedPct = 0,
    float MoveSpeedPct = 0,
    float CooldownPct = 0,                           // 0.1 makes every reuse delay 10 % shorter
    float CritRateResist = 0,                        // attackers are this much less likely to land a critical hit on the holder (fraction)
    float CritDmgResist = 0,                         // critical hits on the holder deal this much less (fraction)
    float BowResist = 0,                             // resistance to bow attacks (fraction)
    float MagicResist = 0,                           // resistance to magic damage (fraction)
    float BlockChancePct = 0,                        // the held shield's block chance (0.5 is +50 %); −1: the shield never blocks
    float BlockReductionPct = 0,                     // damage taken off a blocked blow by the shield
    float BowRange = 0,                              // attack range added while a bow is held
    int CleaveTargets = 0,                           // basic attacks also strike up to this many enemies around the target
    float CleaveRadius = 0,                          // radius of that sweep around the target
    int InterruptPower = 0,                          // power to interrupt a target's casting
    float InterruptResist = 0,                       // resistance to having one's own casting interrupted (fraction)
    float MeleeVamp = 0,                             // share of melee damage dealt that returns as HP (fraction)
    float SpellVamp = 0,                             // share of spell damage dealt that returns as HP (fraction)
    float ManaVamp = 0,                              // share of basic-attack damage dealt that returns as MP (fraction)
    float PveSkillDamagePct = 0,
    float PveMagicDamagePct = 0,
    float PveBasicDamagePct = 0,                     // basic-attack damage against monsters
    float PvpSkillDamagePct = 0,
    float PvpMagicDamagePct = 0,
    float PvpBasicDamagePct = 0,                     // basic-attack damage against players
    float CancelResistPct = 0,                       // resistance to having one's buffs cancelled
    float EvadeFloor = 0,                            // the lowest chance to evade a physical attack that the holder keeps (chance)
    float HitFloor = 0,                              // the lowest chance that the holder's physical attacks land (chance)
    float MagicFailMod = 0,                          // the chance that an enemy's spell aimed at the holder fails (2 is twice as likely) (multiplier)
    float MagicFailSelfMult = 0,                     // the chance that the holder's own spells fail
    float CastPenaltyMult = 0,                       // casting speed while the holder's weapon penalises casting
    float MagicPenaltyMult = 0,                      // magic attack while the holder's weapon penalises magic attack
    float CastSpeedFlat = 0,
    int Con = 0,
    int Agi = 0,
    int Atk = 0,
    int Wit = 0,
    int Spt = 0,
    int HealPowerFlat = 0,                           // healing done
    float HealPowerPct = 0,                          // healing done
    int HealReceivedFlat = 0,                        // healing received
    float HealReceivedPct = 0,                       // healing received
    float SkillEvadeChance = 0,                      // dodging a physical skill outright
    float PhysSkillReflectChance = 0,                // reflecting a physical skill back at its caster
    float PhysSkillReflectPct = 0,                   // share of the reflected skill's damage that the caster takes (1 is all of it)
    float DebuffReflectChance = 0,                   // a debuff cast at the holder lands on its caster instead
    float DebuffReflectPhysChance = 0,               // the same, for debuffs contested by Constitution
    float DebuffReflectMagicChance = 0,              // the same, for debuffs contested by Spirit
    float CcResistMagical = 0,                       // debuffs contested by Spirit are this much less likely to land on the holder (fraction)
    float CcResistPhysical = 0,                      // debuffs contested by Constitution are this much less likely to land (fraction)
    float PhysMpCostPct = 0,                         // physical skills cost this much less MP
    float MagicMpCostPct = 0,                        // magic skills cost this much less MP
    float MagicEvasion = 0,                          // percentage points added to the failure chance of spells aimed at the holder
    float MagicAccuracy = 0,
    float PvpDamageTakenPct = 0,                     // damage the holder takes from players (−0.05 is 5 % less)
    int WhispSlots = 0,                              // whisps the holder may keep at once beyond the first (1 gives two, 2 gives three)
    float DoubleDamageRate = 0,                      // chance that a skill that can double strikes for double damage
    float DoubleDurationRate = 0,                    // chance that a buff or debuff the holder casts lasts twice as long
    float CooldownResetRate = 0)                     // chance that a skill the holder casts comes off reuse at once
{
    // A few fields tell passives apart well enough; equality still compares all of them.
    public override int GetHashCode() => HashCode.Combine(MaxHpPct, MaxMpPct, Con, Agi, Atk, Wit, Spt);
}
