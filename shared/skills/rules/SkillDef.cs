namespace Game.Shared;

/// <summary>
/// One skill of the catalog. Durations in ticks are tenths of a second, distances are server units,
/// and shares and chances are fractions. Author one with the short constructor and an initialiser
/// that names what is special; read values through the accessors with the skill's level.
/// </summary>
public sealed record SkillDef(
    string Id,                                           // the catalog key, unique in the catalog ("strike", "buff_mana_blessing_3")
    string Name,                                         // display name; rungs may carry their own names
    BaseClass Class,                                     // the base class line the skill belongs to
    SkillEffect Effect,                                  // everything the skill does; every flag that a magnitude names must be in here
    int MpCost,                                          // MP paid per use
    int CastTicks,                                       // cast time; 0 is instant
    int CooldownTicks,                                   // reuse delay
    float Range,                                         // reach to the target; 40 for melee skills, 150 to 900 for ranged ones; 0 means the user's basic-attack reach
    int Power,                                           // damage or heal power; with DamageToMp ten times the per cent of the maximum MP drained
    int Flat = 0,                                        // a flat amount that, when positive, is the damage base in place of Power
    float Mod = 0,                                       // a damage multiplier that, when positive, applies to the base
    int DurationTicks = 0,                               // how long the applied effect lasts; 0 is no lasting effect
    EffectMagnitude[]? Magnitudes = null,                // by how much each effect flag changes its stat
    string? BuffKey = "",                                // effects under one key replace each other by rank; null or empty: the skill's Id is the key
    int Rank = 0,                                        // a cure or removal reaches effects up to a rank; for a damage over time its tier
    bool FlatRank = false,                               // every rung has the same rank; otherwise a childless buff carries its level as its rank
    string[]? Replaces = null,                           // ids of skills that this skill replaces once learned
    string[]? ChildBuffs = null,                         // ids of the buff skills that this skill applies
    string Description = "",                             // the description of the skill; a rung's description replaces it at that level
    int SpCost = 1,                                      // skill points to learn the skill; a rung's SpCost replaces it at that level
    SkillCategory Category = SkillCategory.Physical,     // the kind of skill
    BuffRow BuffRow = BuffRow.Buff,                      // the buff-bar row of the effect the skill applies; Debuff makes it hostile
    string ExclusiveGroup = "",                          // a group name; of the skills sharing a group only one can ever be learned
    TargetMode TargetMode = TargetMode.SelfOrTarget,     // whom the skill reaches
    float AreaRadius = 0,                                // radius of the area the skill covers; 0 is a single target
    bool AreaAtTarget = false,                           // the area is centred on the target rather than on the caster
    int MaxTargets = 0,                                  // most targets an area skill reaches; 0 is no limit
    string? SelfBuff = null,                             // id of a buff skill that the use also applies to the caster
    float TargetFalloff = 0,                             // how much weaker the effect is on each further target, worst-hurt first
    float InterruptDefense = 0,                          // extra resistance to having this cast broken
    int InterruptPower = 0,                              // power to break the target's cast (99999 always breaks it)
    float InterruptMult = 1,                             // multiplier of the usual chance to break the target's cast
    float BlockAccuracy = 0,                             // share of shield blocks that the skill bypasses
    bool SureHit = false,                                // never misses; a debuff that never fizzles
    DebuffSchool DebuffSchool = DebuffSchool.None,       // whether landing is contested, and on which side
    bool PhysicalCast = false,                           // the skill counts as physical (paced by attack speed) although its category is not Physical
    float DebuffLandMod = 1,                             // multiplier of the chance that the debuff lands (1.5 easier, 0.3 rarely)
    bool CanDouble = false,                              // may strike for double damage with a double-damage mastery
    bool CanCrit = false,                                // may strike critically
    WeaponType RequiredWeapon = WeaponType.None,         // weapon kinds the skill needs; None is no requirement
    WeaponHands RequiredHands = WeaponHands.Any,         // one- or two-handed requirement
    ArmorWeights RequiredArmor = ArmorWeights.None,      // body-armour weights the skill needs; None is no requirement
    ShieldGate RequiredShield = ShieldGate.Any,          // shield requirement: Any, Required or Forbidden
    bool BlowOnCrit = false,                             // a blow: full power only when it lands, otherwise a normal attack
    float CritRateMod = 1,                               // multiplier of the critical rate of this skill
    float RequireHpBelowFraction = 0,                    // usable only at or below this share of maximum HP; 0 is always usable
    int HpCost = 0,                                      // HP paid per use
    float PveDamageMult = 1,                             // damage multiplier against monsters
    float PvpDamageMult = 1,                             // damage multiplier against players
    float PhysDamageMult = 1,                            // multiplier of the bearer's final physical damage while the effect lasts
    float MagicDamageMult = 1,                           // multiplier of the bearer's final magical damage while the effect lasts
    TargetCondition ConditionalOn = TargetCondition.None, // target states that earn ConditionalDamagePct
    float ConditionalDamagePct = 0,                      // extra (or, when negative, less) damage against a target in one of those states
    int MaxStacks = 1,                                   // how many times the effect can stack on one bearer
    StackLevel[]? StackLevels = null,                    // what each stack count applies; when present its length is the effective stack limit
    string StackKey = "",                                // the key under which this skill's stacks build on the target
    string ConsumeStackKey = "",                         // a stack key whose stacks this skill consumes, multiplying its damage by how many had built up
    int StacksPerCast = 1,                               // stacks added by each landing hit
    SkillEffect DispelMask = SkillEffect.None,           // limits a cleanse or cancel to effects of these kinds (AnyDot for the cures); None sets no such limit
    int DispelCount = 0,                                 // most effects one use removes; 0 removes all
    int DispelMaxLevel = 0,                              // highest rank removed; 0 is any rank
    bool Cancellable = true,                             // false: the effect cannot be cancelled or cured
    DotKind DotKind = DotKind.None,                      // the kind of damage over time the skill applies; None lets the kind follow from Effect
    int DotPower = 0,                                    // power of the damage over time
    float MpReceivedPct = 0,                             // change to the MP the bearer receives from restores
    float PhysSkillReflectChance = 0,                    // chance to reflect a physical skill aimed at the bearer
    float PhysSkillReflectPct = 0,                       // share of that skill's damage returned when reflected
    float DebuffReflectChance = 0,                       // chance to reflect a debuff aimed at the bearer
    float BlinkRange = 0,                                // the caster teleports this far away from the target; 0 with SkillEffect.Blink is a teleport behind the target
    float KnockbackRange = 0,                            // how far the target is knocked back
    bool Toggle = false,                                 // a stance: stays up until switched off
    bool SeatsCaster = false,                            // the caster sits down for the skill and cannot act
    int HitCount = 1,                                    // separate hits per use, each resolved on its own
    string? ChannelSkill = null,                         // id of the skill fired on every shot of a channel
    int ChannelShots = 0,                                // shots in the channel (ten strokes over two seconds)
    int ChannelIntervalTicks = 2,                        // ticks between shots
    float ProcChance = 0,                                // chance that the proc fires on each trigger; 0 is no proc
    float ProcChanceTwoHanded = 0,                       // the chance instead while a two-handed weapon is held; 0 is the same as ProcChance
    int ProcCooldownTicks = 0,                           // after firing, the proc cannot fire again for this long
    bool ProcOnDamaged = false,                          // triggers when the bearer is hit, not when the bearer lands a hit
    bool ProcOnMagicCast = false,                        // triggers when the bearer finishes a spell
    bool ProcMagicOnly = false,                          // with ProcOnDamaged: only magic damage triggers it
    bool ProcBasicAttackOnly = false,                    // only basic attacks trigger it
    string[]? ProcSelfRungs = null,                      // ids of the buff the proc grants the bearer, one per skill level; the last serves higher levels
    string[]? ProcPartyRungs = null,                     // ids of the buff the proc grants the bearer's party, one per skill level
    string[]? ProcVictimRungs = null,                    // ids of the skill the proc applies to the attacker (ProcOnDamaged) or to the one hit
    string ConsumableId = "",                            // item consumed on every use; empty is none
    int ConsumableAmount = 1,                            // how many of that item each use consumes
    string LearnConsumableId = "",                       // item consumed to learn the skill; empty is none
    int LearnConsumableAmount = 0,                       // how many of that item learning consumes
    PassiveEffect? Passive = null,                       // always in force while learned; makes the skill passive whatever its category
    PassiveEffect[]? ExtraPassives = null,               // further passive payloads, in force after Passive
    string Abbrev = "",                                  // short letters shown while there is no icon; empty: derived from the name
    string Icon = "",                                    // an icon key; icons are looked up by skill id, so it stays empty
    SkillLevel[]? Levels = null,                         // the rungs: element i is level i + 1
    float Lifesteal = 0,                                 // share of the damage dealt that heals the user
    ArmorMasteryProfile[]? ArmorMasteryLevels = null,    // per-rung armour-mastery profiles, element i for level i + 1
    WeaponMasteryProfile[]? WeaponMasteryLevels = null,  // per-rung weapon-mastery profiles, element i for level i + 1
    float PhysMpCostPct = 0,                             // physical skills cost this share less MP (negative: more)
    float MagicMpCostPct = 0,                            // magic skills cost this share less MP (negative: more)
    float MasteryMult = 0,                               // multiplier of the bearer's skill-mastery chances (2 doubles them); 0 leaves them unchanged
    float BuffBowRange = 0,                              // extra bow reach while a bow is held
    float PhysCooldownPct = 0,                           // share by which the reuse delay of physical skills is cut
    float MagicCooldownPct = 0,                          // share by which the reuse delay of magic skills is cut
    float CastTimePct = 0,                               // share by which cast times are cut
    float BlowRatePct = 0,                               // the blow landing rate is multiplied by 1 plus this
    bool GrantsHide = false,                             // makes the caster invisible; any action but moving breaks it
    bool GrantsMobStealth = false,                       // monsters that have not noticed the bearer ignore it; players still see it
    int MpPerSecond = 0,                                 // MP a toggle costs every second while on
    int HpPerSecond = 0,                                 // HP a toggle costs every second while on
    bool RevealsHidden = false,                          // reveals everyone hidden in the area
    int NoHideTicks = 0,                                 // revealed characters cannot hide again for this long
    bool PlacesTrap = false,                             // drops a trap at the caster's feet
    float TrapRadius = 150,                              // the trap triggers within this radius
    int TrapLifeTicks = 300,                             // how long the trap lasts
    bool PlacesTotem = false,                            // plants a totem that heals or restores MP for allies around it, by Effect (Heal, RestoreMp or both)
    float TotemRadius = 300,                             // the totem reaches allies within this radius
    int TotemLifeTicks = 300,                            // how long the totem stands
    int TotemPulseTicks = 10,                            // ticks between the totem's pulses
    bool FixedCast = false,                              // cast speed does not shorten the cast
    bool FixedCooldown = false,                          // cooldown reduction does not shorten the reuse delay
    bool FragileCast = false,                            // any damage taken cancels the cast
    bool TeleportsToTown = false,                        // teleports the user to the nearest town
    bool RescuesCharacter = false,                       // rescues another character of the same account, which loses its equipment and blessings
    int GrantsSp = 0,                                    // skill points the use grants (1000000000 for the SP bottle)
    bool Resurrect = false,                              // revives a fallen ally
    float ResExpPct = 0,                                 // share of the lost experience that a revival restores
    float ResHpPct = 0,                                  // share of HP a revival restores; 0 means 0.3
    bool KeepsBuffsOnDeath = false,                      // the bearer's other buffs survive its next death; only this blessing is consumed
    bool AutoResurrect = false,                          // on death, the bearer is offered a revival where it fell; the offer does not expire
    bool FreezesHp = false,                              // the bearer's HP cannot change: nothing damages or heals it
    RewardRates Rewards = default,                       // changes to experience, skill points, gold and drops while the effect lasts
    int TauntPower = 0,                                  // threat added to the target's grudge against the caster
    int TauntLockTicks = 0,                              // how long a taunted target is held on the caster
    bool MobTargetOnly = false,                          // the skill may target monsters only
    string[]? SummonsWhisp = null,                       // the skills of the whisp that the skill summons: its main skill first, then any further ones
    bool Charms = false,                                 // the target cannot act and is walked toward the caster
    bool Pulls = false,                                  // the target is dragged to the caster over PullSeconds and cannot act or steer on the way
    float PullSeconds = 1.2f,                            // seconds a pull, or a charge, takes; a charge with 0 or less is an instant step
    bool ChargesToTarget = false,                        // the caster charges to the target over PullSeconds and cannot act on the way
    float MinChargeDistance = 0,                         // a charge needs the target at least this far away
    string? ChargeArrivalSkill = null,                   // id of the skill that lands when the charge arrives
    WeaponType VulnerableToWeapon = WeaponType.None,     // the weapon kinds that the target becomes vulnerable to, from anyone
    float WeaponVulnerabilityPct = 0,                    // how much more damage the target then takes from that weapon kind
    bool SilencePhysical = false,                        // the target cannot use physical skills (basic attacks still work)
    bool SilenceMagical = false,                         // the target cannot use magic skills; both flags together silence every skill
    bool SharesLadderKey = false,                        // a multi-rung buff that may share its key with another ladder
    float CritRatePenalty = 0,                           // cut to the target's critical rate
    float CritDamagePenalty = 0,                         // cut to the target's critical damage
    float MagicCritRatePenalty = 0,                      // cut to the target's magic critical rate
    float SkillEvadeChance = 0,                          // chance to dodge a physical skill outright
    float CcResistMagical = 0,                           // share by which debuffs that contest the bearer's Spirit land less often on it
    float CcResistPhysical = 0,                          // share by which debuffs that contest the bearer's Constitution land less often on it
    float PhysicalResistPct = 0,                         // physical resistance
    float HpRegenPerSecondPct = 0,                       // share of maximum HP regenerated every second
    float MpRegenPerSecondPct = 0,                       // share of maximum MP regenerated every second
    float MagicCritDamage = 0,                           // extra magic critical damage
    float MagicCritDamageDebuff = 0,                     // cut to the target's magic critical damage
    float MagicCritRateDebuff = 0,                       // share by which blows and spells aimed at the bearer are less likely to be critical
    bool DamageToMp = false,                             // the damage falls on the target's MP, never HP, so it cannot kill; it ignores magic defence and magic resistance
    bool EndsOnDamageTaken = false,                      // the effect ends the moment its bearer takes damage
    bool NeverAuto = false,                              // manual only: auto-hunt never casts it
    float BuffMagicAccuracy = 0,                         // extra magic accuracy
    int BuffHealPowerFlat = 0,                           // extra heal power, flat
    float BuffHealPowerPct = 0,                          // extra heal power, as a share
    float BuffHealReceivedPct = 0,                       // change to the healing the bearer receives
    bool CountsTowardBuffLimit = true,                   // false: takes none of the bearer's limited buff places (stances, self-only battle buffs)
    string[]? CoveredKeys = null,                        // buff keys of the single buffs that this buff includes
    ChargeRule? Charge = null,                           // how the skill gathers and spends charges
    float MoveSpeedPenaltyPct = 0,                       // share by which the bearer's move speed is cut
    bool PayHighestGatedRung = false,                    // with other equipment the highest rung whose requirement is met keeps counting
    float MagicFailPoints = 0,                           // points added to this spell's own chance to fail
    SkillFx Fx = SkillFx.Auto)                           // how a use is drawn; Auto lets SkillFxRules choose
{
    private const float DefaultResHpPct = 0.3f;

    /// <summary>The constructor that the catalog is written with; an initialiser names the rest.</summary>
    public SkillDef(string Id, string Name, BaseClass Class, SkillEffect Effect)
        : this(Id, Name, Class, Effect, MpCost: 0, CastTicks: 0, CooldownTicks: 0, Range: 0, Power: 0)
    {
    }

    public int EffectiveMaxStacks => StackLevels is { Length: > 0 } ? StackLevels.Length : MaxStacks;

    public int MaxLevel => Levels is null ? 1 : Math.Max(1, Levels.Length);

    public bool HasLevelNames => Levels is not null && Array.Exists(Levels, rung => !string.IsNullOrEmpty(rung.Name));

    public override int GetHashCode() => Id?.GetHashCode() ?? 0;

    // The rung's own value counts, zero included.
    public int PowerAt(int level) => Lvl(level)?.Power ?? Power;
    public int FlatAt(int level) => Lvl(level)?.Flat ?? Flat;
    public float ModAt(int level) => Lvl(level)?.Mod ?? Mod;
    public int MpCostAt(int level) => Lvl(level)?.MpCost ?? MpCost;
    public int SpCostAt(int level) => Lvl(level)?.SpCost ?? SpCost;
    public float ResExpPctAt(int level) => Lvl(level)?.ResExpPct ?? ResExpPct;
    public int GoldCostAt(int level) => Lvl(level)?.GoldCost ?? 0;
    public int AuthoredRankAt(int level) => Lvl(level)?.Rank ?? 0;

    // Zero or less on the rung inherits (for the HP cost only less than zero does).
    public int HpCostAt(int level) => Lvl(level)?.HpCost is >= 0 and var cost ? cost : HpCost;
    public int DurationTicksAt(int level) => Positive(Lvl(level)?.DurationTicks, DurationTicks);
    public int CooldownTicksAt(int level) => Positive(Lvl(level)?.CooldownTicks, CooldownTicks);
    public int CastTicksAt(int level) => Positive(Lvl(level)?.CastTicks, CastTicks);
    public int ConsumableAmountAt(int level) => Positive(Lvl(level)?.ConsumableAmount, ConsumableAmount);
    public int LearnConsumableAmountAt(int level) => Positive(Lvl(level)?.LearnConsumableAmount, LearnConsumableAmount);
    public int TauntPowerAt(int level) => Positive(Lvl(level)?.TauntPower, TauntPower);
    public int DispelCountAt(int level) => Positive(Lvl(level)?.DispelCount, DispelCount);
    public int DispelMaxLevelAt(int level) => Positive(Lvl(level)?.DispelMaxLevel, DispelMaxLevel);
    public int DotPowerAt(int level) => Positive(Lvl(level)?.DotPower, DotPower);
    public int MpPerSecondAt(int level) => Positive(Lvl(level)?.MpPerSecond, MpPerSecond);
    public int HpPerSecondAt(int level) => Positive(Lvl(level)?.HpPerSecond, HpPerSecond);
    public float RangeAt(int level) => Positive(Lvl(level)?.Range, Range);
    public float AreaRadiusAt(int level) => Positive(Lvl(level)?.AreaRadius, AreaRadius);
    public float BlinkRangeAt(int level) => Positive(Lvl(level)?.BlinkRange, BlinkRange);
    public float DebuffLandModAt(int level) => Positive(Lvl(level)?.DebuffLandMod, DebuffLandMod);
    public float CcResistPhysicalAt(int level) => Positive(Lvl(level)?.CcResistPhysical, CcResistPhysical);
    public float MagicCritDamageAt(int level) => Positive(Lvl(level)?.MagicCritDamage, MagicCritDamage);
    public float MagicCritDamageDebuffAt(int level) => Positive(Lvl(level)?.MagicCritDamageDebuff, MagicCritDamageDebuff);
    public float CritRatePenaltyAt(int level) => Positive(Lvl(level)?.CritRatePenalty, CritRatePenalty);
    public float CritDamagePenaltyAt(int level) => Positive(Lvl(level)?.CritDamagePenalty, CritDamagePenalty);
    public float MagicCritRatePenaltyAt(int level) => Positive(Lvl(level)?.MagicCritRatePenalty, MagicCritRatePenalty);
    public float MagicCritRateDebuffAt(int level) => Positive(Lvl(level)?.MagicCritRateDebuff, MagicCritRateDebuff);

    // Zero on the rung inherits; negative values override too.
    public int HealPowerFlatAt(int level) => NonZero(Lvl(level)?.HealPowerFlat, BuffHealPowerFlat);
    public int StacksPerCastAt(int level) => Math.Max(1, NonZero(Lvl(level)?.StacksPerCast, StacksPerCast));
    public float CcResistMagicalAt(int level) => NonZero(Lvl(level)?.CcResistMagical, CcResistMagical);
    public float SkillEvadeChanceAt(int level) => NonZero(Lvl(level)?.SkillEvadeChance, SkillEvadeChance);
    public float PhysicalResistPctAt(int level) => NonZero(Lvl(level)?.PhysicalResistPct, PhysicalResistPct);
    public float HpRegenPerSecondPctAt(int level) => NonZero(Lvl(level)?.HpRegenPerSecondPct, HpRegenPerSecondPct);
    public float MpRegenPerSecondPctAt(int level) => NonZero(Lvl(level)?.MpRegenPerSecondPct, MpRegenPerSecondPct);
    public float PhysMpCostPctAt(int level) => NonZero(Lvl(level)?.PhysMpCostPct, PhysMpCostPct);
    public float MagicMpCostPctAt(int level) => NonZero(Lvl(level)?.MagicMpCostPct, MagicMpCostPct);
    public float PhysCooldownPctAt(int level) => NonZero(Lvl(level)?.PhysCooldownPct, PhysCooldownPct);
    public float MagicCooldownPctAt(int level) => NonZero(Lvl(level)?.MagicCooldownPct, MagicCooldownPct);
    public float CastTimePctAt(int level) => NonZero(Lvl(level)?.CastTimePct, CastTimePct);
    public float BlowRatePctAt(int level) => NonZero(Lvl(level)?.BlowRatePct, BlowRatePct);
    public float MoveSpeedPenaltyPctAt(int level) => NonZero(Lvl(level)?.MoveSpeedPenaltyPct, MoveSpeedPenaltyPct);
    public float WeaponVulnerabilityPctAt(int level) => NonZero(Lvl(level)?.WeaponVulnerabilityPct, WeaponVulnerabilityPct);
    public float ProcChanceAt(int level) => NonZero(Lvl(level)?.ProcChance, ProcChance);
    public float HealPowerPctAt(int level) => NonZero(Lvl(level)?.HealPowerPct, BuffHealPowerPct);
    public float HealReceivedPctAt(int level) => NonZero(Lvl(level)?.HealReceivedPct, BuffHealReceivedPct);
    public float MagicAccuracyAt(int level) => NonZero(Lvl(level)?.MagicAccuracy, BuffMagicAccuracy);

    // Null on the rung inherits; an empty array or description overrides.
    public EffectMagnitude[]? MagnitudesAt(int level) => Lvl(level)?.Magnitudes ?? Magnitudes;
    public string[]? ChildBuffsAt(int level) => Lvl(level)?.ChildBuffs ?? ChildBuffs;
    public string[]? CoveredKeysAt(int level) => Lvl(level)?.CoveredKeys ?? CoveredKeys;
    public string DescriptionAt(int level) => Lvl(level)?.Description ?? Description;
    public string NameAt(int level) => Lvl(level) is { Name: { Length: > 0 } name } ? name : Name;
    public PassiveEffect? PassiveAt(int level) => Lvl(level)?.Passive ?? Passive;
    public RewardRates RewardsAt(int level) => Lvl(level)?.Rewards ?? Rewards;

    public float ResHpPctAt(int level)
    {
        var share = Positive(Lvl(level)?.ResHpPct, ResHpPct);
        return share > 0 ? share : DefaultResHpPct;
    }

    public StackLevel? StackLevelAt(int stacks) =>
        StackLevels is { Length: > 0 } ? StackLevels[Math.Clamp(stacks, 1, StackLevels.Length) - 1] : null;

    public ArmorMasteryProfile? ArmorMasteryAt(int level) =>
        ArmorMasteryLevels is not null && level >= 1 && level <= ArmorMasteryLevels.Length ? ArmorMasteryLevels[level - 1] : null;

    public WeaponMasteryProfile? WeaponMasteryAt(int level) =>
        WeaponMasteryLevels is not null && level >= 1 && level <= WeaponMasteryLevels.Length ? WeaponMasteryLevels[level - 1] : null;

    /// <summary>The damage base and its multiplier of a physical skill.</summary>
    public (int Base, float Mult) PhysDamageAt(int level)
    {
        var flat = FlatAt(level);
        var mod = ModAt(level);
        return (flat > 0 ? flat : PowerAt(level), mod > 0 ? mod : 1);
    }

    /// <summary>The flat damage of a spell and its multiplier, which is the plain power without a <see cref="Mod"/>.</summary>
    public (int Base, float Mult) MagicDamageAt(int level)
    {
        var mod = ModAt(level);
        return mod > 0 ? (FlatAt(level), mod) : (0, PowerAt(level));
    }

    public IEnumerable<PassiveEffect> PassivesAt(int level)
    {
        if (PassiveAt(level) is { } passive)
            yield return passive;
        foreach (var extra in Lvl(level)?.ExtraPassives ?? ExtraPassives ?? [])
            yield return extra;
    }

    /// <summary>The sum of the magnitudes that name exactly this effect in this mode.</summary>
    public float MagnitudeOf(SkillEffect effect, ModifierMode mode, int level = 1)
    {
        var sum = 0f;
        foreach (var magnitude in MagnitudesAt(level) ?? [])
            if (magnitude.Effect == effect && magnitude.Mode == mode)
                sum += magnitude.Value;
        return sum;
    }

    /// <summary>Ten times the power per second of casting, for each target.</summary>
    public static float SupportThreat(int power, int castTicks, int targets) =>
        power < 1 || targets < 1 ? 0 : power / MathF.Max(1, castTicks / 10f) * 10 * targets;

    public static float BuffThreat(int grantLevel, int targets) =>
        grantLevel >= 1 && targets >= 1 ? grantLevel * 20f * targets : 0;

    // A level outside the rungs reads the definition's own values, never the nearest rung.
    private SkillLevel? Lvl(int level) =>
        Levels is not null && level >= 1 && level <= Levels.Length ? Levels[level - 1] : null;

    private static int Positive(int? rung, int own) => rung > 0 ? rung.Value : own;

    private static float Positive(float? rung, float own) => rung > 0 ? rung.Value : own;

    private static int NonZero(int? rung, int own) => rung is null or 0 ? own : rung.Value;

    private static float NonZero(float? rung, float own) => rung is null or 0 ? own : rung.Value;
}
