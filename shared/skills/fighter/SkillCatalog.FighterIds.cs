/*
 * Gives every fighter skill listed here a constant string id, grouped by class and tier. Code uses
 * the C# name, as FighterStances and FighterTricks do through "using static", while the string is
 * what gets stored and sent. A constant may therefore be renamed, but its string may not be
 * changed, however it is spelled. The compiler rejects two constants of one name but not two with
 * one value, so check a new string against the others. Constants are copied into the assemblies
 * that use them, which must be rebuilt together.
 */
namespace Game.Shared;

// Ids of skills: characters and messages keep them, so they never change.
public static partial class SkillCatalog
{
    // Archer, third class.
    public const string BowBlessing = "bow_blessing";
    public const string BowSpirit = "bow_spirit";
    public const string BowFocus = "bow_focus";
    public const string BowFerocity = "bow_ferocity";
    public const string ArcherBowSwiftness = "archer_bow_swiftness";
    /// <summary>
    /// The three numbered ids are separate skills to any code that compares ids: the digit is part
    /// of the string, and nothing here links one to the next.
    /// </summary>
    public const string ArcherFocusBleed1 = "archer_focus_bleed_1";
    public const string ArcherFocusBleed2 = "archer_focus_bleed_2";
    public const string ArcherFocusBleed3 = "archer_focus_bleed_3";
    /// <summary>
    /// Numbered in the same way as the bleed ids, from 1 to 3, with the digit at the end of both
    /// name and string.
    /// </summary>
    public const string ArcherFerocityPoison1 = "archer_ferocity_poison_1";
    public const string ArcherFerocityPoison2 = "archer_ferocity_poison_2";
    public const string ArcherFerocityPoison3 = "archer_ferocity_poison_3";
    public const string ArcherSwiftnessMend1 = "archer_swiftness_mend_1";
    public const string ArcherSwiftnessMend2 = "archer_swiftness_mend_2";
    public const string ArcherSwiftnessMend3 = "archer_swiftness_mend_3";
    public const string BowStance = "bow_stance";
    public const string ArcherTwinArrows = "archer_twin_arrows";
    /// <summary>
    /// Differs from ArcherTwinArrows by one letter in C#, but the string has "_arrow" added. Both
    /// are plain strings, so using one for the other compiles without a word.
    /// </summary>
    public const string ArcherTwinArrow = "archer_twin_arrows_arrow";
    public const string ExplosiveArrow = "explosive_arrow";
    public const string BindingTrap = "binding_trap";
    public const string PoisonTrap = "poison_trap";
    public const string BleedingTrap = "bleeding_trap";
    /// <summary>
    /// The race stands last in the name but in the middle of the string,
    /// "archer_human_magic_arrow". An id put together as "archer_magic_arrow_" plus a race would
    /// match none of these three.
    /// </summary>
    public const string ArcherMagicArrowHuman = "archer_human_magic_arrow";
    public const string ArcherMagicArrowElf = "archer_elf_magic_arrow";
    public const string ArcherMagicArrowDemon = "archer_demon_magic_arrow";

    // Archer, fourth class.
    public const string BowSwiftMastery = "bow_swift_mastery";
    public const string BowDamageMastery = "bow_damage_mastery";
    /// <summary>
    /// Name and string part ways here: the constant says Spirit, the stored id says "management".
    /// Search for both when tracing this skill through saved data or logs.
    /// </summary>
    public const string BowSpiritMastery = "bow_management_mastery";
    /// <summary>
    /// Each of the three bow masteries has a second id ending in "_buff". The pair are two
    /// different ids, so a lookup by one does not find the other.
    /// </summary>
    public const string BowSwiftMasteryBuff = "bow_swift_mastery_buff";
    public const string BowDamageMasteryBuff = "bow_damage_mastery_buff";
    /// <summary>
    /// Follows its mastery's string and not its C# name, so it too reads "management".
    /// </summary>
    public const string BowSpiritMasteryBuff = "bow_management_mastery_buff";
    public const string HeavyArrow = "heavy_arrow";
    public const string BleedingArrow = "bleeding_arrow";
    public const string DazzlingArrow = "dazzling_arrow";
    public const string HealingArrow = "healing_arrow";
    public const string ArcherArrowBarrage = "archer_arrow_barrage";
    /// <summary>
    /// Built like the twin arrow id: the string of ArcherArrowBarrage with "_arrow" added, while
    /// the C# name turns the words round.
    /// </summary>
    public const string ArcherBarrageArrow = "archer_arrow_barrage_arrow";

    // Archer, no longer learned.
    public const string ArcherBowMastery = "archer_bow_mastery";
    /// <summary>
    /// Kept although the skill can't be learned any more, because a character may still hold the
    /// id. Don't give the string to a new skill, or old holders would own that one.
    /// </summary>
    public const string SplitVolley = "split_volley";
    /// <summary>
    /// Not the same as BowExpertise, whose string is "bow_expertise" and which FighterStances
    /// defines. The prefix is all that keeps them apart.
    /// </summary>
    public const string ArcherBowExpertise = "archer_bow_expertise";
    public const string KillingFocus = "killing_focus";

    // Tank, third class.
    public const string Charm = "charm";
    public const string MassProvoke = "mass_provoke";
    public const string Intimidate = "intimidate";
    public const string Freeze = "freeze";
    public const string FinalDefense = "final_defense";
    public const string TankAggravatedState = "tank_aggravated_state";
    /// <summary>
    /// The first of this run has no digit, and the next ones end in "_2" and "_3". Code that builds
    /// ids from a level number must leave the suffix off for level 1.
    /// </summary>
    public const string TankAggravatedSelf = "tank_aggravated_self";
    public const string TankAggravatedSelf2 = "tank_aggravated_self_2";
    public const string TankAggravatedSelf3 = "tank_aggravated_self_3";
    /// <summary>
    /// Same pattern as the self ids: no digit on the first, then "_2" and "_3".
    /// </summary>
    public const string TankAggravatedParty = "tank_aggravated_party";
    public const string TankAggravatedParty2 = "tank_aggravated_party_2";
    public const string TankAggravatedParty3 = "tank_aggravated_party_3";
    public const string TankShieldReinforcement = "tank_shield_reinforcement";
    public const string ShieldSmashRate = "shield_smash_rate";
    public const string ShieldSmashPower = "shield_smash_power";

    // Tank, fourth class.
    public const string Grapple = "grapple";
    public const string NumbingShock = "numbing_shock";
    public const string SilencingShock = "silencing_shock";
    public const string MagicWall = "magic_wall";
    /// <summary>
    /// The string is spelled "tauting_wall", unlike "taunting_shout" and "taunting_whisp" further
    /// down. Copy it through the constant and don't type it by hand.
    /// </summary>
    public const string TautingWall = "tauting_wall";
    public const string TautingWallGuard = "tauting_wall_guard";
    public const string PerfectWhisp = "perfect_whisp";
    /// <summary>
    /// The "great" ids stand beside plainer ones such as WhispHeal, "whisp_heal", in the last
    /// groups. They are separate ids, so a prefix test on "whisp_" catches both sets.
    /// </summary>
    public const string WhispGreatHeal = "whisp_great_heal";
    public const string WhispMana = "whisp_mana";
    public const string WhispGreatArmorBreak = "whisp_great_armor_break";
    public const string WhispGreatWeaponBreak = "whisp_great_weapon_break";
    public const string WhispGreatGravity = "whisp_great_gravity";
    public const string VitalOrganProtection = "vital_organ_protection";

    // Rogue with two daggers, third class.
    public const string DualMasteryRush = "dual_mastery_rush";
    public const string KillingStab = "killing_stab";
    public const string SwiftStab = "swift_stab";
    /// <summary>
    /// Two ids again, "swift_stab" and "swift_stab_rush". Compare the whole string, since the first
    /// is a prefix of the second.
    /// </summary>
    public const string SwiftStabRush = "swift_stab_rush";
    public const string HeavyStab = "heavy_stab";
    public const string VenomStab = "venom_stab";
    /// <summary>
    /// Envenom's text names this skill as the one its stacks are built for. The id plays no part in
    /// that link; stacks are matched by the key "venom_venom".
    /// </summary>
    public const string VenomBurst = "venom_burst";
    /// <summary>
    /// The letters of this string and of the two below are part of the key as they stand. Setting
    /// them to match the C# name would cut stored characters off from the skill.
    /// </summary>
    public const string PhantomJumpHuman = "rouge_huamn_pahantom_jump";
    public const string PhantomJumpElf = "rouge_elf_pahantom_jump";
    public const string PhantomJumpDemon = "rouge_demon_pahantom_jump";
    public const string LethalFocus = "lethal_focus";
    public const string LethalPrecision = "lethal_precision";
    public const string LethalFrenzy = "lethal_frenzy";
    public const string VitalPoints = "vital_points";

    // Rogue with two daggers, fourth class.
    public const string AssassinationInstinct = "assassination_instinct";
    public const string PerfectStrike = "perfect_strike";
    public const string BrutalStrike = "brutal_strike";
    public const string AntiPhysical = "anti_physical";
    public const string DuelExpertise = "duel_expertise";
    public const string Dodge = "dodge";
    public const string MagicalArmor = "magical_armor";
    public const string DemonContract = "demon_contract";

    // Blunt fighters.
    public const string WarSunderingBlow = "war_sundering_blow";

    // Races.
    public const string ElfAntidote = "elf_antidote";
    public const string ElfHeal = "elf_heal";
    public const string DemonDrain = "demon_drain";
    public const string DemonPain = "demon_pain";
    /// <summary>
    /// Apart from Parry, "parry", in the warrior's fourth class group: the race prefix is the whole
    /// difference.
    /// </summary>
    public const string HumanParry = "human_parry";
    public const string HumanRelaxation = "human_relaxation";

    // First class.
    public const string Strike = "strike";
    public const string Stab = "stab";
    public const string Shot = "shot";
    public const string Smash = "smash";
    public const string PiercingStab = "piercing_stab";
    public const string PreciseShot = "precise_shot";
    public const string PowerStrike = "power_strike";
    public const string CleavingStrike = "cleaving_strike";
    public const string Shadowstep = "shadowstep";
    public const string RepellingShot = "repelling_shot";
    public const string MightyBlow = "mighty_blow";
    public const string TwinSlash = "twin_slash";
    public const string PowerShot = "power_shot";
    public const string Disrupt = "disrupt";

    // First class: guards.
    public const string TankShieldMastery = "tank_shield_mastery";
    public const string DefensiveWall = "defensive_wall";
    public const string ShieldShock = "shield_shock";
    public const string Stay = "stay";
    public const string ShieldBash = "shield_bash";
    public const string Aegis = "aegis";
    public const string LastStand = "last_stand";
    public const string Indomitable = "indomitable";
    public const string Provoke = "provoke";
    public const string Lure = "lure";
    public const string ShieldMastery = "shield_mastery";

    // First class: stances.
    public const string FighterSpiritMastery = "fighter_spirit_mastery";
    /// <summary>
    /// This group lists the skills that FighterStances defines, in the same order. A new stance
    /// needs both an id here and a definition there.
    /// </summary>
    public const string BattleRegeneration = "battle_regeneration";
    public const string BattlePresence = "battle_presence";
    public const string SingleMark = "single_mark";
    public const string BattleDefence = "battle_defence";
    public const string BattleResilience = "battle_resilience";
    /// <summary>
    /// Name and string both end in "active", though the title players see is only "Monster
    /// Knowledge". Don't look the skill up by its title.
    /// </summary>
    public const string MonsterKnowledgeActive = "monster_knowledge_active";
    public const string Sprint = "sprint";
    public const string EvasionBoost = "evasion_boost";
    public const string BowExpertise = "bow_expertise";
    public const string WarFocus = "war_focus";
    public const string WarCry = "war_cry";
    /// <summary>
    /// An id of its own and not a level of WarCry. The two are related through the BuffKey "might"
    /// and their ranks, not through their ids.
    /// </summary>
    public const string GreaterWarCry = "greater_war_cry";
    public const string BattleFury = "battle_fury";
    public const string Fortify = "fortify";

    // First class: tricks.
    public const string TerrifyingRoar = "terrifying_roar";
    /// <summary>
    /// The ids of this group belong to the definitions in FighterTricks and follow their order.
    /// </summary>
    public const string Hamstring = "hamstring";
    public const string Rupture = "rupture";
    /// <summary>
    /// Tied to Rupture by the stack key "venom_bleed" in both definitions, so nothing in the ids
    /// shows that they work as a pair.
    /// </summary>
    public const string DetonateWounds = "detonate_wounds";
    public const string ToxicSting = "toxic_sting";
    public const string ToxicBurst = "toxic_burst";
    public const string Envenom = "envenom";
    public const string Vanish = "vanish";
    public const string Prowl = "prowl";
    public const string SignalFlare = "signal_flare";
    public const string SnareTrap = "snare_trap";

    // Warlord, third class.
    public const string BattleRevival = "battle_revival";
    public const string WaraoeLifeSupport = "waraoe_life_support";
    public const string WaraoeBloodSupport = "waraoe_blood_support";
    public const string WaraoeSupport = "waraoe_support";
    public const string ShockingShout = "shocking_shout";
    /// <summary>
    /// The string has "wirlwind" where the name has Whirlwind, and the stored form is the one that
    /// counts.
    /// </summary>
    public const string WaraoeWhirlwind = "waraoe_wirlwind";
    /// <summary>
    /// Repeats the spelling of the id above and adds "_stroke"; the two strings differ only in that
    /// ending.
    /// </summary>
    public const string WaraoeWhirlwindStroke = "waraoe_wirlwind_stroke";
    public const string TauntingShout = "taunting_shout";
    public const string ShatteringShout = "shattering_shout";
    public const string BreakingShout = "breaking_shout";
    public const string CripplingShout = "crippling_shout";

    // Warlord, fourth class.
    public const string WarriorChargeNormal = "warrior_charge_normal";
    public const string FlashStep = "flash_step";
    public const string ChargeNShock = "charge_n_shock";
    public const string WarriorChargeAoe = "warrior_charge_aoe";
    public const string WarriorChargeStomp = "warrior_charge_stomp";
    public const string MasterOfCombat = "master_of_combat";
    public const string ShockingJavelin = "shocking_javelin";

    // Warrior, third class.
    public const string WarriorCharge = "warrior_charge";
    /// <summary>
    /// A different skill from BattlePresence, "battle_presence", in the stances group, as are the
    /// two Presence ids that follow.
    /// </summary>
    public const string ChampionPresence = "champion_presence";
    public const string BerserkerPresence = "berserker_presence";
    public const string SaintsPresence = "saints_presence";
    public const string WarriorHumanSlash = "warrior_human_slash";
    public const string WarriorDemonSlash = "warrior_demon_slash";
    public const string WarriorElfSlash = "warrior_elf_slash";
    public const string BattleFrenzy = "battle_frenzy";
    public const string SwordShock = "sword_shock";
    public const string DemonicSmash = "demonic_smash";
    public const string SwordBlast = "sword_blast";
    public const string WarriorSwordDance = "warrior_sword_dance";
    /// <summary>
    /// Pairs with WarriorSwordDance as the whirlwind's stroke does with its own skill: the same
    /// string with "_stroke" added.
    /// </summary>
    public const string WarriorSwordDanceStroke = "warrior_sword_dance_stroke";
    public const string FinalStand = "final_stand";

    // Warrior, fourth class.
    public const string FocusForce = "focus_force";
    public const string FocusLimit = "focus_limit";
    public const string Parry = "parry";
    public const string SaintsBlessing = "saints_blessing";

    // Warrior: Focus.
    public const string WarriorFocus = "warrior_focus";
    /// <summary>
    /// Easy to mix up with the Focus ids of the group above: "focus_mastery", "focus_force" and
    /// "focus_limit" are three keys with one beginning.
    /// </summary>
    public const string FocusMastery = "focus_mastery";
    public const string FocusedBlast = "focused_blast";
    public const string FocusedDoubleSlash = "focused_double_slash";
    /// <summary>
    /// Name and string share the double p, so here a search by either spelling finds the other.
    /// </summary>
    public const string FocusedTrippleSlash = "focused_tripple_slash";

    // What whisps cast.
    public const string WhispTaunt = "whisp_taunt";
    /// <summary>
    /// These are the ids of the spells, with "whisp" in front. The whisps themselves, in the next
    /// group, mostly have it at the end: "whisp_taunt" against "taunting_whisp".
    /// </summary>
    public const string WhispCharm = "whisp_charm";
    public const string WhispBind = "whisp_bind";
    public const string WhispArmorBreak = "whisp_armor_break";
    public const string WhispWeaponBreak = "whisp_weapon_break";
    public const string WhispGravity = "whisp_gravity";
    public const string WhispHeal = "whisp_heal";
    public const string WhispQuickHeal = "whisp_quick_heal";
    public const string WhispClear = "whisp_clear";

    // Whisps.
    public const string TauntingWhisp = "taunting_whisp";
    public const string CharmingWhisp = "charming_whisp";
    public const string ArmorBreakingWhisp = "armor_breaking_whisp";
    public const string BindingWhisp = "binding_whisp";
    public const string WeaponBreakingWhisp = "weapon_breaking_whisp";
    public const string HealingWhisp = "healing_whisp";
    /// <summary>
    /// Breaks the pattern of its group by starting with "whisp_", so a test on the ending "_whisp"
    /// would pass it over.
    /// </summary>
    public const string WhispMastery = "whisp_mastery";
}
