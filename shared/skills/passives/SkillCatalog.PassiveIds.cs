/*
 * Holds the string ids under which passives are defined and referred to, as constants of the
 * partial class SkillCatalog. The skill builders import them with using static and pass them as
 * the first argument of a definition. An id is independent of the name shown to players, so a
 * skill can be renamed on screen without touching its id. Being constants, the values are compiled
 * into any assembly that uses them, which must be rebuilt to see a different one.
 */
namespace Game.Shared;

// Ids of skills: characters and messages keep them, so they never change.
public static partial class SkillCatalog
{
    // Learned by several classes.
    public const string AntiMagic = "anti_magic";
    public const string BluntCleave = "blunt_cleave";
    public const string BowMastery = "bow_mastery";
    public const string CastSpeedMastery = "cast_speed_mastery";
    public const string CooldownMastery = "cooldown_mastery";
    /// <summary>
    /// Shown to players as "Hit Rate Mastery".
    /// </summary>
    public const string FighterAccuracy = "fighter_accuracy";
    public const string FighterCriticalDmgMastery = "fighter_critical_dmg_mastery";
    /// <summary>
    /// Shown as "Faster Attack Mastery"; search by the id, not by the displayed name.
    /// </summary>
    public const string FuryMastery = "fury_mastery";
    public const string HeavyArmorMastery = "heavy_armor_mastery";
    public const string HeavyVitality = "heavy_vitality";
    public const string HpRegeneration = "hp_regeneration";
    public const string LightArmorMastery = "light_armor_mastery";
    public const string MageArmorMastery = "mage_armor_mastery";
    public const string MagicProtection = "magic_protection";
    public const string MagicResistance = "magic_resistance";
    public const string ManaRecovery = "mana_recovery";
    public const string MdefMastery = "mdef_mastery";
    public const string MpCapacity = "mp_capacity";
    public const string MpCostMastery = "mp_cost_mastery";
    public const string MpRegeneration = "mp_regeneration";
    public const string RogueBowProficiency = "rogue_bow_proficiency";
    public const string RogueCritResist = "rogue_crit_resist";
    public const string RogueCriticalRateMastery = "rogue_critical_rate_mastery";
    public const string RogueEvasion = "rogue_evasion";
    public const string RogueSwiftMastery = "rogue_swift_mastery";
    public const string SpellcasterWeaponMastery = "spellcaster_weapon_mastery";
    public const string StrengthMastery = "strength_mastery";
    public const string TankCritResist = "tank_crit_resist";
    public const string TankDefenceMastery = "tank_defence_mastery";
    public const string WarriorRegeneration = "warrior_regeneration";
    public const string WeaponMastery = "weapon_mastery";
    /// <summary>
    /// Not to be confused with "dual_mastery_rush", the id of the effect that this passive
    /// triggers.
    /// </summary>
    public const string DualWeaponProf = "dual_weapon_prof";

    // What changes other skills.
    public const string Overpower = "overpower";
    /// <summary>
    /// Shown as "Overpower Mastery". The same text is typed separately as the stance's BuffKey, so
    /// the two are not tied together by the compiler.
    /// </summary>
    public const string DoubleMastery = "double_mastery";
    public const string LastingEnchantment = "lasting_enchantment";
    /// <summary>
    /// Shown as "Arcane Momentum".
    /// </summary>
    public const string ReuseResetMomentum = "reuse_reset_momentum";
}
