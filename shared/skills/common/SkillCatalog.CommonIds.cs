/*
 * Gives names to the ids of skills, so that code compares and looks up by constant instead of by
 * typed text. Nothing here runs or checks an id; a wrong text shows only when a lookup misses. The
 * constants share one class with the lists and rules of SkillCatalog, which use them unqualified,
 * so a name can be declared only once among them. Because they are const, they can stand in switch
 * cases and patterns, and the compiler copies their text into each assembly that uses them: after
 * a change, those assemblies must be rebuilt too.
 */
namespace Game.Shared;

// Ids of skills: characters and messages keep them, so they never change.
public static partial class SkillCatalog
{
    // Raid bosses.
    public const string BossJudgmentSkill = "boss_judgment";
    /// <summary>
    /// Begins with the whole text of BossJudgmentSkill, so the two are told apart only by comparing
    /// whole ids, never by a prefix.
    /// </summary>
    public const string BossJudgmentMarkSkill = "boss_judgment_mark";

    // Everybody, and what items use.
    public const string HpBoost = "hp_boost";
    public const string TestMagicSkill = "test_magic";
    public const string TestPhysSkill = "test_phys";
    public const string PotHealMinor = "pot_heal_minor";
    /// <summary>
    /// This text also opens the ids of the minor, greater and instant potions, so a prefix test for
    /// it would match all four.
    /// </summary>
    public const string PotHeal = "pot_heal";
    public const string PotHealGreater = "pot_heal_greater";
    public const string PotHealInstant = "pot_heal_instant";
    public const string PotManaMinor = "pot_mana_minor";
    public const string PotMana = "pot_mana";
    public const string PotManaGreater = "pot_mana_greater";
    /// <summary>
    /// IsRuneBuff spells out this id, the next two and the two wayfarer runes as literals. A
    /// changed text here would not reach it, and the rune would then count as one only if its
    /// rewards at level 1 are not neutral.
    /// </summary>
    public const string WarRuneBuff = "rune_war";
    public const string SpellRuneBuff = "rune_spell";
    public const string GrandRuneBuff = "rune_grand";
    public const string SpellcasterMastery = "spellcaster_mastery";
    public const string WeaponProficiency = "weapon_proficiency";
    public const string NoviceGrace = "novice_grace";
    public const string EvadeMastery = "evade_mastery";
    public const string Precision = "precision";
    public const string Backlash = "backlash";
    public const string ReturnSkill = "return_town";
    public const string UnstuckSkill = "unstuck";
    public const string SpBottleUse = "sp_bottle_use";
    public const string ScrollReturnSkill = "use_scroll_return";
    public const string ScrollReturnUltSkill = "use_scroll_return_ult";
    public const string ScrollResurrectSkill = "use_scroll_resurrect";
    public const string ScrollResurrectUltSkill = "use_scroll_resurrect_ult";
    public const string AngelsProtection = "angels_protection";
    public const string RiteOfPreservation = "rite_of_preservation";
    public const string UndyingWill = "undying_will";
    /// <summary>
    /// Name and text differ: what is stored and sent is "grade_penalty", so a search of data for
    /// the constant's name finds nothing.
    /// </summary>
    public const string GradePermission = "grade_penalty";

    // Monsters.
    public const string MobNukeSkill = "mob_nuke";
    public const string MobBoltSkill = "mob_bolt";
    public const string DevastatingSlam = "devastating_slam";
    public const string ThornNova = "thorn_nova";
    public const string WordOfUnmaking = "word_of_unmaking";

    // Every fourth class.
    public const string StrongMind = "strong_mind";
    public const string StrongBody = "strong_body";
    public const string ArcaneProtection = "arcane_protection";
    public const string MagicProficiency = "magic_proficiency";
    public const string PhysicalProficiency = "physical_proficiency";
    public const string ArcaneProtectionWard = "arcane_protection_ward";
    /// <summary>
    /// The name says Prowess but the text says proficiency, here and in the next line. The text
    /// extends that of MagicProficiency, yet it is a separate id.
    /// </summary>
    public const string MagicProwessSurge = "magic_proficiency_surge";
    public const string PhysProwessSurge = "physical_proficiency_surge";

    // Speed.
    public const string BuffSwiftC = "buff_swift_c";
    public const string BuffSwiftU = "buff_swift_u";
    public const string BuffSwiftR = "buff_swift_r";
    public const string BuffAlacrityC = "buff_alacrity_c";
    public const string BuffAlacrityU = "buff_alacrity_u";
    public const string BuffAlacrityR = "buff_alacrity_r";
    public const string BuffAgilityC = "buff_agility_c";
    public const string BuffAgilityU = "buff_agility_u";
    /// <summary>
    /// The one agility id that ends in a number. It equals what Rung("agility", 3) returns, so a
    /// family called "agility" would collide with it at rank 3.
    /// </summary>
    public const string BuffAgility3 = "buff_agility_3";
    public const string BuffAgilityR = "buff_agility_r";
    public const string BuffHasteC = "buff_haste_c";
    public const string BuffHasteU = "buff_haste_u";
    public const string BuffHasteR = "buff_haste_r";
    /// <summary>
    /// The prefix does not decide the form of a consumable: ConsumableBuffForm reads the wrapper's
    /// DurationTicks, where 12000 gives Potion, 36000 gives Scroll and another length gives None.
    /// </summary>
    public const string PotSwiftC = "pot_swift_c";
    public const string PotSwiftU = "pot_swift_u";
    public const string PotSwiftR = "pot_swift_r";
    public const string PotAlacrityC = "pot_alacrity_c";
    public const string PotAlacrityU = "pot_alacrity_u";
    public const string PotAlacrityR = "pot_alacrity_r";
    public const string PotAgilityC = "pot_agility_c";
    public const string PotAgilityU = "pot_agility_u";
    public const string PotAgilityR = "pot_agility_r";
    public const string PotHasteC = "pot_haste_c";
    public const string PotHasteU = "pot_haste_u";
    public const string PotHasteR = "pot_haste_r";
    public const string ScrSwiftC = "scr_swift_c";
    public const string ScrSwiftU = "scr_swift_u";
    public const string ScrSwiftR = "scr_swift_r";
    public const string ScrAlacrityC = "scr_alacrity_c";
    public const string ScrAlacrityU = "scr_alacrity_u";
    public const string ScrAlacrityR = "scr_alacrity_r";
    public const string ScrAgilityC = "scr_agility_c";
    public const string ScrAgilityU = "scr_agility_u";
    public const string ScrAgilityR = "scr_agility_r";
    public const string ScrHasteC = "scr_haste_c";
    public const string ScrHasteU = "scr_haste_u";
    public const string ScrHasteR = "scr_haste_r";
    public const string BuffDashC = "buff_dash_c";
    public const string BuffDashU = "buff_dash_u";
    /// <summary>
    /// Has the shape that Rung makes, as Rung("sprint", 1) gives the same text; the dash ids around
    /// it end in letters, which Rung cannot produce from an int rank.
    /// </summary>
    public const string BuffSprint1 = "buff_sprint_1";
    public const string BuffDashR = "buff_dash_r";
    public const string BuffDashE = "buff_dash_e";
    public const string BuffDashL = "buff_dash_l";
    public const string BuffDashM = "buff_dash_m";
    public const string BuffSprint2 = "buff_sprint_2";
    public const string PotDashC = "pot_dash_c";
    public const string PotDashU = "pot_dash_u";
    public const string PotDashR = "pot_dash_r";
    public const string PotDashE = "pot_dash_e";
    public const string PotDashL = "pot_dash_l";
    public const string PotDashM = "pot_dash_m";

    // Runes of the wayfarer.
    public const string FavorKeepRuneBuff = "rune_favor_keep";
    public const string BlessingBoostRuneBuff = "rune_blessing_boost";
}
