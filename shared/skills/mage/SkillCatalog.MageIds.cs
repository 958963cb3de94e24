/*
 * Gives mage skills their string ids as compile-time constants. Builders such as NukerBursts and
 * Warchanter3rdSkills import this class statically and pass a constant as the skill's id, while
 * other definitions use the same constants to name a skill they replace, hand out or set off. Ids
 * are compared as text, so two skills must not share one: a lookup built with ToDictionary throws
 * on a repeated key. Being const, a value is copied into each assembly that uses it, so those must
 * be rebuilt if it ever differs.
 */
namespace Game.Shared;

// Ids of skills: characters and messages keep them, so they never change.
public static partial class SkillCatalog
{
    // Healer, second class.
    public const string QuickHeal = "quick_heal";
    public const string ShroudingHymn = "shrouding_hymn";
    public const string PartyHeal = "party_heal";
    public const string HolySpeed = "holy_speed";
    public const string RestoreMana = "restore_mana";
    public const string HolyBody = "holy_body";
    public const string HolyForce = "holy_force";
    public const string HolyFocus = "holy_focus";
    public const string HolyFrenzy = "holy_frenzy";
    public const string ShieldBlessAndHarden = "shield_bless_and_harden";
    /// <summary>
    /// The constant and its text differ: what gets stored is "madness". Search for both when
    /// tracing this skill, and do not confuse it with HarmonyOfMadness.
    /// </summary>
    public const string WarFrenzy = "madness";
    public const string CombatStance = "combat_stance";
    public const string Antidote = "antidote";
    public const string Resurrection = "resurrection";

    // Lightbringer, fourth class.
    public const string HealersShieldMastery = "healers_shield_mastery";
    public const string ArcaneResistance = "arcane_resistance";
    public const string HolyBlessing = "holy_blessing";
    public const string HolySoul = "holy_soul";
    public const string HealersPower = "healers_power";
    public const string HealerPartyBlessing = "healer_party_blessing";
    public const string UrgentGreatHeal = "urgent_great_heal";
    public const string ElvenRestoration = "elven_restoration";
    public const string LifeRestoration = "life_restoration";
    public const string SpiritRestoration = "spirit_restoration";
    public const string HolyMark = "holy_mark";
    public const string LifeMark = "life_mark";
    public const string BloodMark = "blood_mark";

    // Lightbringer, third class.
    public const string HolyRay = "holy_ray";
    public const string GreatHeal = "great_heal";
    public const string PartyGreatHeal = "party_great_heal";
    public const string UrgentHeal = "urgent_heal";
    public const string UltimateHeal = "ultimate_heal";
    public const string UltimatePartyHeal = "ultimate_party_heal";
    public const string ResurrectionField = "resurrection_field";
    public const string ManaRay = "mana_ray";
    public const string ManaStrain = "mana_strain";
    public const string Meditation = "meditation";
    /// <summary>
    /// Soul Reinforcement names this id among the skills it replaces. The same text is also the
    /// buff key of BuffManaBless3, where it is written out by hand.
    /// </summary>
    public const string ManaBlessing = "mana_blessing";
    /// <summary>
    /// War Might lists this id in Replaces, so the party version takes the place of this one.
    /// </summary>
    public const string GreatMight = "great_might";
    /// <summary>
    /// War Bulwark lists this id in Replaces, in the same way as War Might does with GreatMight.
    /// </summary>
    public const string GreatBulwark = "great_bulwark";
    public const string Conceal = "conceal";
    public const string QuickGreatHeal = "quick_great_heal";
    public const string Gravity = "gravity";
    public const string HealerBlessing = "healer_blessing";
    public const string Bind = "bind";
    public const string HealingTotem = "healing_totem";
    public const string ManaTotem = "mana_totem";
    public const string ArmorBreak = "armor_break";
    public const string WeaponBreak = "weapon_break";
    public const string BlessingOfLight = "blessing_of_light";
    public const string Devotion = "devotion";
    public const string Purify = "purify";
    public const string WardingStep = "warding_step";
    public const string SoulSap = "soul_sap";

    // Races.
    public const string ElfBlessing = "elf_blessing";
    public const string DemonBlessing = "demon_blessing";
    public const string HumanBlessing = "human_blessing";
    public const string DemonOverLimit = "demon_over_limit";
    public const string HumanVampiricBolt = "human_vampiric_bolt";

    // First class.
    public const string MagicBolt = "magic_bolt";
    public const string Heal = "heal";
    public const string Might = "might";
    public const string ElementalBolt = "elemental_bolt";
    public const string QuickBolt = "quick_bolt";
    public const string RestoreSpirit = "restore_spirit";
    public const string ManaBarrier = "mana_barrier";
    public const string PhaseShift = "phase_shift";
    public const string Weakness = "weakness";
    public const string FlameBolt = "flame_bolt";
    public const string ElementalBurst = "elemental_burst";
    public const string FrostBind = "frost_bind";
    public const string EntanglingRoots = "entangling_roots";
    public const string GlacialSpike = "glacial_spike";
    public const string CreepingFrost = "creeping_frost";
    public const string HolyBolt = "holy_bolt";
    public const string HolySpike = "holy_spike";
    public const string GreaterWeakness = "greater_weakness";

    // Nuker, third class.
    public const string CalmSpirit = "calm_spirit";
    public const string ElementalBlast = "elemental_blast";
    public const string QuickBlast = "quick_blast";
    public const string ElementalWave = "elemental_wave";
    public const string ArcaneWave = "arcane_wave";
    public const string FrostSpikes = "frost_spikes";
    public const string FrostPierce = "frost_pierce";
    public const string WitchesCurse = "witches_curse";
    public const string WitchesScarecrow = "witches_scarecrow";
    /// <summary>
    /// One id covers seven rungs, three of the third class and four of the fourth, so the fourth
    /// class adds no id of its own.
    /// </summary>
    public const string ArcaneVoid = "arcane_void";
    /// <summary>
    /// Stays the same through all six rungs; the last three are the fourth class's.
    /// </summary>
    public const string Thunderstorm = "thunderstorm";
    /// <summary>
    /// The burst's buff key is the same text, but written out separately in NukerBursts, so neither
    /// follows the other.
    /// </summary>
    public const string ArcaneBurst = "arcane_burst";
    public const string FrostBurst = "frost_burst";
    /// <summary>
    /// The burn it leaves is keyed "pyro_burn", not by this id. Use that key when looking for the
    /// effect on a target.
    /// </summary>
    public const string PyroBurst = "pyro_burst";

    // Nuker, fourth class.
    public const string MageShieldMastery = "mage_shield_mastery";
    /// <summary>
    /// The stance's buff key is "nuker_force_empowerment", so the id alone will not find the
    /// running buff.
    /// </summary>
    public const string ForceEmpowerment = "force_empowerment";
    /// <summary>
    /// The race stands in the middle of the text but at the end of the constant's name. The three
    /// races have separate ids, yet their buffs share the key "nuker_spell_empowerment".
    /// </summary>
    public const string NukerSpellEmpowermentHuman = "nuker_human_spell_empowerment";
    public const string NukerSpellEmpowermentElf = "nuker_elf_spell_empowerment";
    public const string NukerSpellEmpowermentDemon = "nuker_demon_spell_empowerment";
    // With 1, 2 or 3 behind them.
    public const string NukerEmpowerHumanHit = "nuker_empower_human_hit_";
    /// <summary>
    /// The trailing underscore is needed: SpellEmpowerment appends the digit directly, giving
    /// nuker_empower_elf_curse_2 for the second rung. The curse itself is keyed "nuker_empower_elf"
    /// whichever digit was used.
    /// </summary>
    public const string NukerEmpowerElfCurse = "nuker_empower_elf_curse_";
    /// <summary>
    /// Built like the elf's, with "nuker_empower_demon" as the key that its three curses share.
    /// </summary>
    public const string NukerEmpowerDemonCurse = "nuker_empower_demon_curse_";

    // Warchanter, third class: party buffs.
    public const string WcFeralPrecision = "wc_feral_precision";
    /// <summary>
    /// WcGroup uses a group's id as its buff key as well, so for these nine groups the text names
    /// both the skill and the buff.
    /// </summary>
    public const string WcFeralBloodlust = "wc_feral_bloodlust";
    public const string WcArcaneInsight = "wc_arcane_insight";
    public const string WcArcaneSerenity = "wc_arcane_serenity";
    /// <summary>
    /// The constant is shortened but the stored text is not: it ends in "reinforcement". The same
    /// goes for the body and shield groups.
    /// </summary>
    public const string WcSoulReinforce = "wc_soul_reinforcement";
    public const string WcBodyReinforce = "wc_body_reinforcement";
    public const string WcShieldReinforce = "wc_shield_reinforcement";
    public const string WcArcaneFeralProt = "wc_arcane_feral_protection";
    public const string WcWindGrace = "wc_wind_grace";
    /// <summary>
    /// Unlike the groups above, this buff is not keyed by its id: it shares GreatBlessingKey with
    /// WarBulwark, so an ally carries one of the two.
    /// </summary>
    public const string WarMight = "war_might";
    public const string WarBulwark = "war_bulwark";
    /// <summary>
    /// A child buff that Soul Reinforcement hands out. Its definition has no mana cost, no cast
    /// time and no range, since the group does the casting.
    /// </summary>
    public const string BuffManaBless3 = "buff_mana_blessing_3";
    /// <summary>
    /// The harmonies have keys of their own, here "harmony_speed", so id and buff key must not be
    /// swapped.
    /// </summary>
    public const string HarmonyOfSpeed = "harmony_of_speed";
    /// <summary>
    /// Despite the prefix, this is built as a party harmony with mana and skill point prices on
    /// every rung, as are the other two that start with Npc.
    /// </summary>
    public const string NpcHarmonyProtection = "npc_harmony_protection";
    public const string NpcHarmonyWarrior = "npc_harmony_warrior";
    public const string NpcHarmonyWizard = "npc_harmony_wizard";

    // Their single copies, for the Lightbringer.
    public const string HolyFeralPrecisionOne = "holy_feral_precision_single";
    /// <summary>
    /// The copy costs 265 MP where the group costs 395, and it keeps the group's buff key.
    /// </summary>
    public const string HolyFeralBloodlustOne = "holy_feral_bloodlust_single";
    public const string HolyWindGraceOne = "holy_wind_grace_single";
    /// <summary>
    /// Copies Arcane Insight for 200 MP instead of 325.
    /// </summary>
    public const string HolyArcaneInsightOne = "holy_arcane_insight_single";
    public const string HolyArcaneSerenityOne = "holy_arcane_serenity_single";
    /// <summary>
    /// One of two copies with fourth-class rungs: its cost starts at 325 MP and ends at 400.
    /// </summary>
    public const string HolySoulReinforceOne = "holy_soul_reinforcement_single";
    public const string HolyBodyReinforceOne = "holy_body_reinforcement_single";
    public const string HolyShieldReinforceOne = "holy_shield_reinforcement_single";
    /// <summary>
    /// The other copy with fourth-class rungs, from 210 MP up to 285.
    /// </summary>
    public const string HolyArcaneFeralProtOne = "holy_arcane_feral_protection_single";

    // Warchanter, fourth class.
    public const string BufferShieldMastery = "buffer_shield_mastery";
    public const string HarmonyOfTheSoul = "harmony_of_the_soul";
    public const string HarmonyOfMadness = "harmony_of_madness";
    public const string UrgentLesserHeal = "urgent_lesser_heal";
    public const string HarmonyMark = "harmony_mark";

    // Warchanter, third class: sound and stances.
    public const string MagicSwing = "magic_swing";
    public const string HarmonistDualProficiency = "harmonist_dual_proficiency";
    public const string ManaVampirism = "mana_vampirism";
    public const string ComboMastery = "combo_mastery";
    public const string ComboMasteryDemon = "combo_mastery_demon";
    public const string ComboMasteryElf = "combo_mastery_elf";
    public const string HarmonyOfRestoration = "harmony_of_restoration";
    public const string SoundSmash = "sound_smash";
    public const string AcousticShock = "acoustic_shock";
    public const string AcousticBash = "acoustic_bash";
    public const string MagicStab = "magic_stab";
    public const string Reinforcement = "reinforcement";
    public const string Sharpening = "sharpening";
    public const string ReinforcementDemon = "reinforcement_demon";
    public const string SharpeningDemon = "sharpening_demon";
    public const string ReinforcementElf = "reinforcement_elf";
    public const string SharpeningElf = "sharpening_elf";

    // Warchanter, second class.
    public const string GrandAnthem = "grand_anthem";
    public const string SylvanAnthem = "sylvan_anthem";
    public const string WarAnthem = "war_anthem";
    public const string RenewingVerse = "renewing_verse";
    public const string DawnVerse = "dawn_verse";
    public const string SpiritVerse = "spirit_verse";
    public const string ArcaneLance = "arcane_lance";
    public const string StarlightLance = "starlight_lance";
    public const string SpiritLance = "spirit_lance";
    public const string Resonance = "resonance";
    public const string Harmony = "harmony";
    public const string TotemicBond = "totemic_bond";
}
