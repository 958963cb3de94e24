/*
 * Fixes the text of item ids: constants for items that code names directly, and methods that build
 * an id from a stem, tier, kind or grade. The methods only join text; they check neither their
 * arguments nor that such an item exists, so a result may still have to be looked up with Get.
 * Endings go onto a finished tier id: TierId("bow", 40) gives bow_t40, and CommonId turns that
 * into bow_t40_common. Some constants spell out what a method would build, so the two must change
 * together.
 */
namespace Game.Shared;

/// <summary>Ids of items that other code names, and the forms of the ids that are put together.</summary>
public static partial class ItemCatalog
{
    // Healing and mana potions
    public const string MinorPotion = "potion_minor";
    public const string HealingPotion = "potion_healing";
    public const string GreaterPotion = "potion_greater";
    public const string InstantPotion = "potion_instant";
    /// <summary>
    /// IconKey gives a consumable the mana potion icon when its id contains "mana", so that word
    /// has to stay in these ids.
    /// </summary>
    public const string MinorManaPotion = "potion_mana_minor";
    public const string ManaPotion = "potion_mana";
    public const string GreaterManaPotion = "potion_mana_greater";

    // Held runes
    public const string WarRune = "rune_war";
    public const string SpellRune = "rune_spell";
    public const string GrandRune = "rune_grand";

    // Rune boxes
    public const string BoxWarRune1h = "box_war_rune_1h";
    public const string BoxWarRune2h = "box_war_rune_2h";
    public const string BoxWarRune24h = "box_war_rune_24h";
    public const string BoxWarRune30d = "box_war_rune_30d";
    public const string BoxSpellRune1h = "box_spell_rune_1h";
    public const string BoxSpellRune2h = "box_spell_rune_2h";
    public const string BoxSpellRune24h = "box_spell_rune_24h";
    public const string BoxSpellRune30d = "box_spell_rune_30d";
    public const string BoxGrandRune24h = "box_grand_rune_24h";
    public const string BoxGrandRune1h = "box_grand_rune_1h";
    public const string BoxGrandRune2h = "box_grand_rune_2h";

    // Wayfarer runes
    public const string FavorKeepRune1h = "rune_favor_keep_1h";
    /// <summary>
    /// The time is part of the id, so the one-hour and two-hour runes are separate items with
    /// separate catalog entries.
    /// </summary>
    public const string FavorKeepRune2h = "rune_favor_keep_2h";
    public const string BlessingBoostRune1h = "rune_blessing_boost_1h";
    public const string BlessingBoostRune2h = "rune_blessing_boost_2h";

    // Wayfarer supplies
    public const string FavorRestorePotion = "potion_favor_restore";
    public const string BoxWayfarerSubclass = "box_wayfarer_subclass";

    // Penalty runes
    public const string SinisterRune = "rune_sinister";
    public const string SinnersRune = "rune_sinners";

    // Choice boxes, tickets and certificates
    public const string BoxNewbieArmorChoice = "box_newbie_armor_choice";
    public const string BoxNewbieRuneChoice = "box_newbie_rune_choice";
    public const string BoxDailyRuneChoice = "box_daily_rune_choice";
    public const string TitleColorRune = "rune_title_colour";
    public const string SubclassTicket = "subclass_ticket";
    public const string BondCertificate = "cert_bond";
    public const string GraduationCertificate = "cert_graduation";

    // Scrolls of return and resurrection, stones
    public const string ScrollReturn = "scroll_return";
    public const string ScrollReturnUltimate = "scroll_return_ultimate";
    public const string ScrollResurrect = "scroll_resurrect";
    public const string ScrollResurrectUltimate = "scroll_resurrect_ultimate";
    public const string ElementalStone = "elemental_stone";
    public const string HolyStone = "holy_stone";
    public const string PhysicalStone = "physical_stone";
    public const string SkillStone = "skill_stone";
    public const string SpBottle = "sp_bottle";

    // Buff potions
    public const string SpeedPotionC = "potion_speed_c";
    /// <summary>
    /// BuffConsumables does not read the ending of these ids. It takes the rarity from the item and
    /// the form from the skill, so changing the text here changes neither.
    /// </summary>
    public const string SpeedPotionU = "potion_speed_u";
    public const string CastPotionC = "potion_cast_c";
    public const string CastPotionU = "potion_cast_u";
    public const string AtkPotionC = "potion_atk_c";
    public const string AtkPotionU = "potion_atk_u";

    // Buff scrolls
    public const string SpeedScrollR = "scroll_speed_r";
    public const string CastScrollR = "scroll_cast_r";
    public const string AtkScrollR = "scroll_atk_r";
    public const string EvaScrollR = "scroll_eva_r";
    /// <summary>
    /// From here on the constant and its id use different words: Might is patk, Bulwark pdef, Force
    /// matk, Ward mdef and Aim acc. Search for both when tracing a scroll.
    /// </summary>
    public const string MightScrollR = "scroll_patk_r";
    public const string BulwarkScrollR = "scroll_pdef_r";
    public const string ForceScrollR = "scroll_matk_r";
    public const string WardScrollR = "scroll_mdef_r";
    public const string AimScrollR = "scroll_acc_r";
    /// <summary>
    /// The words differ here too: Body is hp, Soul mp, Vigor hpreg, Serenity mpreg, Focus crit,
    /// Ferocity critdmg, Insight mcrit and Resolve interrupt. Only Frenzy and Vamp keep theirs.
    /// </summary>
    public const string BodyScrollM = "scroll_hp_m";
    public const string SoulScrollM = "scroll_mp_m";
    public const string VigorScrollM = "scroll_hpreg_m";
    public const string SerenityScrollM = "scroll_mpreg_m";
    public const string FocusScrollM = "scroll_crit_m";
    public const string FerocityScrollM = "scroll_critdmg_m";
    public const string InsightScrollM = "scroll_mcrit_m";
    public const string FrenzyScrollM = "scroll_frenzy_m";
    public const string VampScrollM = "scroll_vamp_m";
    public const string ResolveScrollM = "scroll_interrupt_m";

    // Dash potions
    public const string DashPotionC = "potion_dash_c";
    public const string DashPotionU = "potion_dash_u";
    public const string DashPotionR = "potion_dash_r";
    public const string DashPotionE = "potion_dash_e";
    public const string DashPotionL = "potion_dash_l";
    public const string DashPotionM = "potion_dash_m";

    // Starter gear and boxes
    public const string WoodenShield = "shield_wooden";
    /// <summary>
    /// The training and broken pieces carry no tier number, so TierId cannot build their ids and
    /// IsBaseTier gives false for them.
    /// </summary>
    public const string TrainingSword = "training_sword";
    public const string TrainingWand = "training_wand";
    public const string TrainingLeather = "training_leather_armor";
    public const string TrainingRobe = "training_robe";
    public const string BrokenEarring = "broken_earring";
    public const string BrokenRing = "broken_ring";
    public const string BrokenNecklace = "broken_necklace";
    public const string BoxNewbie = "box_newbie";
    public const string BoxTreasure = "box_treasure";
    public const string BoxBuffScrolls = "box_buff_scrolls";
    public const string BoxNewbieArmorLight = "box_newbie_armor_light";
    public const string BoxNewbieArmorRobe = "box_newbie_armor_robe";
    public const string BoxNewbieJewels = "box_newbie_jewels";
    public const string BoxNewbieWeapons = "box_newbie_weapons";
    public const string BoxTrainingWeapons = "box_training_weapons";
    public const string BoxTrainingArmorChoice = "box_training_armor_choice";

    // Attribute scrolls
    public const string AttrScrollCommon = "attrscroll_common";
    /// <summary>
    /// IsAttributeScroll goes by the AttrScroll field of the item and not by this prefix, so a new
    /// scroll needs that field set as well as an id.
    /// </summary>
    public const string AttrScrollUncommon = "attrscroll_uncommon";
    public const string AttrScrollRare = "attrscroll_rare";
    public const string AttrScrollEpic = "attrscroll_epic";
    public const string AttrScrollLegendary = "attrscroll_legendary";
    public const string AttrScrollMythic = "attrscroll_mythic";

    // Quest items
    public const string MarkOfFaith = "quest_mark_of_faith";
    /// <summary>
    /// The prefix alone does not make a quest item: IsQuestItem and CategoryOf look at the slot.
    /// </summary>
    public const string ClericsProof = "quest_clerics_proof";

    // The crafter's trial
    public const string CrafterQuestWood = "quest_crafter_wood";
    public const string CrafterQuestIron = "quest_crafter_iron";
    public const string CrafterQuestGem = "quest_crafter_gem";
    public const string CrafterHammerHead = "quest_crafter_hammer_head";
    public const string CrafterHammer = "quest_crafter_hammer";
    /// <summary>
    /// This key starts with "qi_", like the ids from ClassTokenId and ClassProofId, and not with
    /// "quest_" like its neighbours. Code that matched on one prefix would miss the other group.
    /// </summary>
    public const string FourthClassKey = "qi_ascension_rite";

    // Newbie gear
    public const string NewbieSword1H = "sword1h_t1";
    /// <summary>
    /// These are the ids TierId gives for tier 1, written out because a constant cannot call a
    /// method. The stem for the daggers is "duals", so TierId("duals", 1) gives this same text.
    /// </summary>
    public const string NewbieDaggers = "duals_t1";
    public const string NewbieSword2H = "sword2h_t1";
    public const string NewbieBow = "bow_t1";
    public const string NewbieStaff = "staff_t1";
    /// <summary>
    /// Body armour has its weight as its stem, the same words as in TempArmorWeights, while the
    /// other pieces are named after their slot.
    /// </summary>
    public const string NewbieLightBody = "light_t1";
    public const string NewbieRobeBody = "robe_t1";
    public const string NewbieHelm = "helm_t1";
    public const string NewbieGloves = "gloves_t1";
    public const string NewbieBoots = "boots_t1";
    public const string NewbieEarring = "earring_t1";
    public const string NewbieRing = "ring_t1";
    public const string NewbieNecklace = "necklace_t1";

    // Bound copies
    public const string NewbieSword1HBound = "sword1h_t1_bound";
    /// <summary>
    /// Each bound constant equals BoundId of its plain id: duals_t1 becomes duals_t1_bound. If the
    /// ending in BoundId changes, all the constants of this group must follow, or lookups through
    /// the two ways will part.
    /// </summary>
    public const string NewbieDaggersBound = "duals_t1_bound";
    public const string NewbieSword2HBound = "sword2h_t1_bound";
    public const string NewbieBowBound = "bow_t1_bound";
    public const string NewbieStaffBound = "staff_t1_bound";
    /// <summary>
    /// The plain wand has no constant above; TierId("wand", 1) gives its id.
    /// </summary>
    public const string NewbieWandBound = "wand_t1_bound";
    public const string NewbieLightBodyBound = "light_t1_bound";
    public const string NewbieRobeBodyBound = "robe_t1_bound";
    public const string NewbieHelmBound = "helm_t1_bound";
    public const string NewbieGlovesBound = "gloves_t1_bound";
    public const string NewbieBootsBound = "boots_t1_bound";
    public const string NewbieEarringBound = "earring_t1_bound";
    public const string NewbieRingBound = "ring_t1_bound";
    public const string NewbieNecklaceBound = "necklace_t1_bound";
    /// <summary>
    /// The last four are copies of consumables and scrolls with no tier, but they take the same
    /// ending: BoundId(ScrollReturnUltimate) gives this text.
    /// </summary>
    public const string ScrollReturnUltimateBound = "scroll_return_ultimate_bound";
    public const string ScrollResurrectUltimateBound = "scroll_resurrect_ultimate_bound";
    public const string DashPotionMBound = "potion_dash_m_bound";
    public const string InstantPotionBound = "potion_instant_bound";

    // Enchant scrolls
    public const string ScrollNormalE = "scroll_common";
    /// <summary>
    /// The normal scrolls of grades E, D and C are named after the rarity of their band in
    /// EnchantScrollBands: Common, Uncommon and Rare. EnchantScrollKey needs a case for each of
    /// them.
    /// </summary>
    public const string ScrollNormalD = "scroll_uncommon";
    public const string ScrollNormalC = "scroll_rare";
    /// <summary>
    /// From grade B on the ids follow the pattern word plus grade letter. EnchantScrollKey builds
    /// that text itself without using these constants, so a change here must be made there too.
    /// </summary>
    public const string ScrollNormalB = "scroll_enchant_b";
    public const string ScrollNormalA = "scroll_enchant_a";
    public const string ScrollNormalS = "scroll_enchant_s";
    public const string ScrollGreaterE = "scroll_greater_e";
    public const string ScrollGreaterD = "scroll_greater_d";
    public const string ScrollGreaterC = "scroll_greater_c";
    public const string ScrollGreaterB = "scroll_greater_b";
    public const string ScrollGreaterA = "scroll_greater_a";
    public const string ScrollGreaterS = "scroll_greater_s";
    public const string ScrollSafeE = "scroll_safe_e";
    public const string ScrollSafeD = "scroll_safe_d";
    public const string ScrollSafeC = "scroll_safe_c";
    public const string ScrollSafeB = "scroll_safe_b";
    public const string ScrollSafeA = "scroll_safe_a";
    public const string ScrollSafeS = "scroll_safe_s";

    // Hunting trophies
    public const string TokenFoxPelt = "quest_token_fox_pelt";
    /// <summary>
    /// These trophies are fixed ids that begin with "quest_token_". They are unrelated in form to
    /// ClassTokenId, which puts the class number in the middle, as in qi_7_token.
    /// </summary>
    public const string TokenWerewolfFang = "quest_token_werewolf_fang";
    public const string TokenSpiderHook = "quest_token_spider_hook";
    public const string TokenCrackedRib = "quest_token_cracked_rib";
    public const string TokenBearPelt = "quest_token_bear_pelt";
    public const string TokenMantisClaw = "quest_token_mantis_claw";
    public const string TokenHarpyFeather = "quest_token_harpy_feather";
    public const string TokenBasiliskScale = "quest_token_basilisk_scale";
    public const string TokenAshOrcInsignia = "quest_token_ash_orc_insignia";
    public const string TokenRustedShard = "quest_token_rusted_shard";
    public const string TokenDreadSigil = "quest_token_dread_sigil";
    public const string TokenRedhornBadge = "quest_token_redhorn_badge";
    public const string TokenEmberScale = "quest_token_ember_scale";
    public const string TokenRadiantPlume = "quest_token_radiant_plume";
    public const string TokenSplinterChitin = "quest_token_splinter_chitin";

    // Volcanic materials
    public const string VolcanicAsh = "mat_volcanic_ash";
    public const string VolcanicStone = "mat_volcanic_stone";
    public const string VolcanicBar = "mat_volcanic_bar";

    /// <summary>
    /// This is a name to show and not an id; the id of the title rune is TitleColorRune.
    /// </summary>
    public const string TitleRuneName = "Rune of Tincture";

    /// <summary>
    /// Built anew on each read from the recipe id and percent in Crafting, so it follows them when
    /// they change.
    /// </summary>
    public static string CrafterQuestRecipe => RecipeBookId(Crafting.HammerRecipeId, Crafting.HammerRecipePercent);

    /// <summary>The plain, Mythic piece of a stem ("sword1h", "heavy", "ring") at one of the tier levels.</summary>
    public static string TierId(string stem, int tier) => $"{stem}_t{tier}";

    /// <summary>
    /// Expects a finished tier id and adds the ending without looking: sword1h_t20 gives
    /// sword1h_t20_common, and a second call would add the ending twice. IsBaseTier gives false for
    /// the result.
    /// </summary>
    public static string CommonId(string mythicId) => mythicId + "_common";

    /// <summary>
    /// Works on any id, with or without a tier; the constants under "Bound copies" must match what
    /// it gives.
    /// </summary>
    public static string BoundId(string baseId) => baseId + "_bound";

    /// <summary>
    /// TempPieceIds runs each stem through TierId and then through this, so heavy at tier 52
    /// becomes heavy_t52_temp.
    /// </summary>
    public static string TempId(string mythicId) => mythicId + "_temp";

    /// <summary>
    /// The percent is part of the key, so one recipe can have several books: "x" at 60 gives
    /// recipe_x_60 and at 100 gives recipe_x_100.
    /// </summary>
    public static string RecipeBookId(string recipeId, int percent) => $"recipe_{recipeId}_{percent}";

    public static string TempWeaponBoxId(int tier) => $"box_temp_weapon_t{tier}";

    public static string TempArmorBoxId(int tier) => $"box_temp_armor_t{tier}";

    /// <summary>
    /// Shares its shape with the two box ids above, so a weight called "weapon" or "armor" would
    /// collide with them. "heavy" at tier 40 gives box_temp_heavy_t40.
    /// </summary>
    public static string TempSetBoxId(string weight, int tier) => $"box_temp_{weight}_t{tier}";

    /// <summary>
    /// The kind is the short key from CommonBoxKinds, such as "part", and not the name shown: tier
    /// 20 gives box_common_part_t20. The same key goes to CommonBoxContents.
    /// </summary>
    public static string CommonBoxId(string kind, int tier) => $"box_common_{kind}_t{tier}";

    /// <summary>What a candidate for a class must earn.</summary>
    public static string ClassTokenId(int classId) => $"qi_{classId}_token";

    /// <summary>What a candidate for a class must show.</summary>
    public static string ClassProofId(int classId) => $"qi_{classId}_proof";

    /// <summary>
    /// Named exceptions come first and the pattern covers the rest. With a grade name of "A", a
    /// Safe scroll gives scroll_safe_a and a Normal one scroll_enchant_a.
    /// </summary>
    public static string EnchantScrollKey(ScrollKind kind, EnchantGrade grade)
    {
        // The first three scrolls are older than the grades and keep their names.
        switch (kind, grade)
        {
            // Without these cases the pattern would give a Normal scroll of grade E the id
            // scroll_enchant_e, which is not the text of ScrollNormalE. Greater and Safe scrolls
            // of the same grades do not match here and go on to the pattern.
            case (ScrollKind.Normal, EnchantGrade.E): return ScrollNormalE;
            case (ScrollKind.Normal, EnchantGrade.D): return ScrollNormalD;
            case (ScrollKind.Normal, EnchantGrade.C): return ScrollNormalC;
        }

        // Every kind other than Safe and Greater falls to "enchant", ScrollKind.None included, so
        // callers must pass a real kind. The invariant lower case keeps the id the same whatever
        // the culture of the machine.
        var word = kind switch { ScrollKind.Safe => "safe", ScrollKind.Greater => "greater", _ => "enchant" };
        return $"scroll_{word}_{EnchantRules.GradeName(grade).ToLowerInvariant()}";
    }
}
