/*
 * Turns a skill into the description of its icon: a school, a motif, a badge if there is one, a
 * form and a rank. Of does this for a whole skill, while IsKnown asks whether the id alone is
 * recognised. Both try the table of single skills first and then the buff families behind a
 * prefix; Of alone falls back on weapon, effects and category. The rank is worked out apart from
 * the picture, from the end of the id, and the skill catalogue is consulted to measure numbered
 * ladders. The tables are parsed from text when the type is initialised and are just read
 * afterwards.
 */
using Game.Shared;

namespace Game.Content;

/// <summary>
/// Chooses a skill's look. First comes what its id says: a ladder, potion or scroll takes the look of what it strengthens.
/// Then the list of single skills. Whatever neither knows is drawn by its effect, so that no skill is without an icon.
/// </summary>
internal static class SkillLooks
{
    // What a family of buffs strengthens: its words in ids, then school, motif and badge.
    private static readonly Dictionary<string, IconLook> Gifts = Read("""
        atk_phys might patk                 | blood fist
        def_phys bulwark pdef               | steel cuirass
        atk_mag force matk                  | arcane orb
        def_mag ward mdef                   | mana barrier
        accuracy acc                        | hunt target
        vamp vampirism                      | blood fangs
        interrupt resolve                   | earth rock
        hp_max hp body                      | blood heart
        mp_max mp soul                      | mana drop
        hp_regen hpreg vigor                | leaf sprout
        mp_regen mpreg serenity             | mana drops
        crit_rate crit focus                | holy eye
        crit_dmg critdmg ferocity           | ember claw
        mcrit_rate mcrit insight            | arcane starburst
        shield_def                          | steel shield up
        shield_block                        | holy shield
        cc_res_mag                          | mana brain
        cc_res_phys                         | earth tower
        frenzy                              | blood flame
        swift spd_move                      | wind wingboots
        alacrity spd_cast                   | arcane staff chevrons
        agility spd_eva                     | wind feather
        haste spd_as fury                   | ember twinblades chevrons
        dash                                | wind boots chevrons
        sprint                              | wind runner
        """);

    /// <summary>
    /// The order matters, because Gift takes the first prefix that fits: the two harmony prefixes
    /// must stand before the shorter npc_ and mentor_. With npc_ first, npc_harmony_might would
    /// leave harmony_might as the gift, which is no family, nor is harmony once the last part is
    /// cut, so the skill would lose its fist and note and be drawn by effect. A prefix added here
    /// without its own arm in Gift's switch passes the family's look on unchanged, as buff_, cast_
    /// and npc_ do.
    /// </summary>
    private static readonly string[] Givers = ["buff_", "cast_", "npc_harmony_", "npc_", "mentor_harmony_", "mentor_", "pot_", "scr_"];

    // School, motif and badge of single skills; a star stands for the rest of an id.
    private static readonly (string Pattern, IconLook Look)[] Singles = [.. Read("""
        test_magic                                                        | arcane orb
        test_phys power_strike mighty_blow                                | blood fist burst
        pot_heal_minor pot_heal pot_heal_greater                          | blood bottle
        pot_heal_instant                                                  | blood bottle lightning
        pot_mana*                                                         | mana bottle
        rune_war                                                          | blood rune sword
        rune_spell                                                        | arcane rune orb
        rune_grand                                                        | holy rune crown
        rune_exp                                                          | leaf rune up
        rune_sp                                                           | mana rune book
        rune_expsp                                                        | wind rune star
        rune_gold                                                         | holy rune coin
        rune_drop                                                         | earth rune chest
        rune_sinister                                                     | shadow rune skull
        rune_sinners                                                      | blood rune skull
        rune_favor_keep                                                   | holy rune heart
        rune_blessing_boost                                               | holy rune star
        sp_bottle_use                                                     | leaf flask star
        return_town                                                       | wind portal
        unstuck                                                           | earth return
        use_scroll_return                                                 | wind scroll portal
        use_scroll_return_ult                                             | holy scroll portal
        use_scroll_resurrect                                              | leaf scroll rise
        use_scroll_resurrect_ult                                          | holy scroll rise
        angels_protection                                                 | holy angel
        rite_of_preservation                                              | holy angel scroll
        undying_will final_stand last_stand                               | holy skull shield
        strike                                                            | steel sword
        stab                                                              | steel dagger
        shot                                                              | hunt arrow
        smash                                                             | steel hammer
        piercing_stab                                                     | wind dagger chevrons
        precise_shot                                                      | hunt arrow target
        cleaving_strike warrior_human_slash                               | steel slash sword
        warrior_demon_slash                                               | blood slash sword
        warrior_elf_slash                                                 | wind slash sword
        twin_slash focused_double_slash                                   | blood crossed slash
        focused_tripple_slash                                             | ember crossed claw
        focused_blast sword_blast                                         | ember sword burst
        war_sundering_blow                                                | earth greatsword cracked
        sword_shock                                                       | holy sword stun
        demonic_smash                                                     | blood greatsword skull
        warrior_sword_dance warrior_sword_dance_stroke                    | wind swirl sword
        focus_force                                                       | ember greatsword burst
        warrior_focus                                                     | ember burst
        focus_limit                                                       | ember burst up
        focus_mastery                                                     | ember burst sword
        warrior_charge warrior_charge_normal                              | earth runner sword
        flash_step                                                        | holy runner lightning
        charge_n_shock                                                    | earth runner stun
        warrior_charge_aoe warrior_charge_stomp                           | earth boots burst
        champion_presence                                                 | holy banner crown
        berserker_presence                                                | blood banner skull
        saints_presence                                                   | wind banner wings
        battle_presence                                                   | blood banner sword
        battle_frenzy                                                     | blood flame sword
        battle_fury                                                       | ember flame boots
        parry human_parry                                                 | steel crossed shield
        saints_blessing                                                   | holy wings sword
        battle_regeneration warrior_regeneration                          | leaf heart sword
        battle_revival                                                    | leaf heart up
        battle_defence fortify                                            | steel shield up
        battle_resilience indomitable arcane_resistance                   | earth tower chain
        monster_knowledge_active                                          | hunt book paw
        single_mark                                                       | blood target hammer
        hamstring                                                         | wind boots chain
        terrifying_roar intimidate                                        | shadow shout skull
        war_focus                                                         | holy eye sword
        war_cry greater_war_cry                                           | ember horn
        rupture                                                           | blood claw drop
        detonate_wounds                                                   | blood burst drop
        toxic_sting                                                       | venom dagger drop
        toxic_burst venom_burst                                           | venom burst drop
        envenom                                                           | venom vial dagger
        aegis                                                             | holy tower
        defensive_wall                                                    | steel tower up
        final_defense                                                     | holy tower skull
        shield_shock shield_bash                                          | steel shield stun
        shield_smash_rate                                                 | ember shield eye
        shield_smash_power                                                | ember shield burst
        shield_mastery tank_shield_mastery shield_bless_and_harden        | steel shield star
        healers_shield_mastery buffer_shield_mastery mage_shield_mastery  | mana shield star
        tank_shield_reinforcement *shield_reinforcement*                  | steel shield plus
        provoke                                                           | ember shout
        mass_provoke                                                      | ember shout people
        taunting_shout                                                    | ember shout target
        shocking_shout                                                    | holy shout stun
        shattering_shout                                                  | earth shout cracked
        breaking_shout                                                    | blood shout down
        crippling_shout                                                   | frost shout chain
        lure                                                              | hunt paw return
        charm                                                             | song heart swirl
        freeze                                                            | frost snow chain
        stay                                                              | earth boots no
        grapple                                                           | earth fist chain
        numbing_shock                                                     | shadow fist mute
        silencing_shock                                                   | arcane mute lightning
        magic_wall                                                        | mana tower star
        tauting_wall tauting_wall_guard                                   | ember tower target
        tank_aggravated*                                                  | blood flame shield
        tank_defence_mastery                                              | steel tower
        tank_crit_resist rogue_crit_resist vital_organ_protection         | steel heart shield
        sprint                                                            | wind runner
        evasion_boost dodge                                               | wind feather chevrons
        evade_mastery rogue_evasion novice_grace                          | wind feather
        bow_expertise archer_bow_expertise                                | hunt drawnbow chevrons
        bow_mastery rogue_bow_proficiency archer_bow_mastery              | hunt bow
        bow_blessing                                                      | holy bow hourglass
        bow_spirit bow_management_mastery*                                | mana bow drop
        bow_focus                                                         | blood drawnbow eye
        bow_ferocity                                                      | venom drawnbow claw
        archer_bow_swiftness                                              | leaf drawnbow feather
        bow_swift_mastery*                                                | wind bow chevrons
        bow_damage_mastery*                                               | ember bow up
        bow_stance                                                        | ember drawnbow
        archer_focus_bleed*                                               | blood drop down
        archer_ferocity_poison*                                           | venom drop skull
        archer_swiftness_mend*                                            | leaf healheart
        archer_twin_arrows*                                               | hunt twinarrows
        explosive_arrow                                                   | ember arrow burst
        heavy_arrow power_shot                                            | earth arrow weight
        bleeding_arrow                                                    | blood arrow drop
        dazzling_arrow                                                    | holy arrow stun
        healing_arrow                                                     | leaf arrow heart
        archer_arrow_barrage* split_volley                                | hunt volley
        archer_human_magic_arrow                                          | holy arrow starburst
        archer_elf_magic_arrow                                            | frost arrow snow
        archer_demon_magic_arrow                                          | shadow arrow skull
        repelling_shot                                                    | wind arrow return
        signal_flare                                                      | ember comet eye
        binding_trap snare_trap                                           | earth trap chain
        poison_trap                                                       | venom trap drop
        bleeding_trap                                                     | blood trap drop
        killing_focus                                                     | hunt eye skull
        killing_stab                                                      | blood dagger skull
        swift_stab*                                                       | wind dagger feather
        heavy_stab                                                        | earth dagger burst
        venom_stab                                                        | venom dagger
        lethal_focus                                                      | holy twinblades eye
        lethal_precision                                                  | hunt twinblades target
        lethal_frenzy                                                     | blood twinblades flame
        vital_points                                                      | blood heart target
        assassination_instinct                                            | shadow hood eye
        perfect_strike                                                    | holy dagger star
        brutal_strike                                                     | blood dagger claw
        duel_expertise                                                    | blood crossed star
        anti_physical                                                     | steel cuirass no
        magical_armor                                                     | arcane cuirass star
        demon_contract                                                    | blood scroll skull
        dual_mastery_rush                                                 | ember twinblades up
        dual_weapon_prof harmonist_dual_proficiency                       | steel twinblades
        shadowstep rouge_huamn_pahantom_jump                              | shadow runner stun
        rouge_elf_pahantom_jump                                           | frost runner chain
        rouge_demon_pahantom_jump                                         | blood runner skull
        vanish                                                            | shadow hood
        prowl conceal                                                     | shadow hood feather
        shrouding_hymn                                                    | shadow hood note
        elf_antidote antidote                                             | leaf flask leaf
        elf_heal                                                          | leaf leaf heart
        demon_drain                                                       | blood fangs heart
        demon_pain                                                        | blood skull drop
        human_relaxation                                                  | leaf chair heart
        grade_penalty                                                     | plain weight
        magic_bolt                                                        | arcane bolt
        elemental_bolt                                                    | arcane comet
        quick_bolt                                                        | arcane bolt chevrons
        elemental_blast                                                   | ember comet star
        quick_blast                                                       | arcane comet chevrons
        elemental_burst                                                   | ember burst flame
        elemental_wave                                                    | frost wave flame
        arcane_wave                                                       | arcane wave
        arcane_burst                                                      | arcane burst
        arcane_void                                                       | arcane void
        arcane_lance                                                      | arcane spear
        starlight_lance                                                   | holy spear star
        spirit_lance                                                      | mana spear
        flame_bolt                                                        | ember comet
        pyro_burst                                                        | ember flame burst
        frost_burst                                                       | frost burst snow
        frost_spikes                                                      | frost spikes
        frost_pierce glacial_spike                                        | frost shard
        frost_bind creeping_frost                                         | frost snow
        thunderstorm                                                      | mana lightning
        entangling_roots bind                                             | leaf roots
        thorn_nova                                                        | leaf roots burst
        witches_curse                                                     | shadow skull star
        witches_scarecrow                                                 | shadow scarecrow
        weakness greater_weakness                                         | shadow fist down
        restore_spirit restore_mana                                       | mana drop plus
        mana_barrier                                                      | mana barrier drop
        phase_shift                                                       | arcane void chevrons
        holy_bolt                                                         | holy comet
        holy_spike                                                        | holy shard
        holy_ray                                                          | holy sun
        elf_blessing                                                      | leaf sprout star
        demon_blessing                                                    | blood skull star
        human_blessing                                                    | holy crown
        demon_over_limit                                                  | blood flame up
        human_vampiric_bolt                                               | blood orb fangs
        heal                                                              | leaf healheart
        quick_heal quick_great_heal                                       | leaf healheart chevrons
        great_heal                                                        | leaf healheart up
        urgent*heal                                                       | ember healheart lightning
        ultimate_heal                                                     | holy healheart crown
        party_heal                                                        | leaf hearts
        party_great_heal                                                  | leaf hearts up
        ultimate_party_heal                                               | holy hearts crown
        healer_blessing                                                   | holy healheart star
        healer_party_blessing                                             | holy hearts star
        healing_totem                                                     | leaf totem heart
        mana_totem                                                        | mana totem drop
        totemic_bond                                                      | earth totem chain
        elven_restoration                                                 | leaf drops leaf
        life_restoration                                                  | blood drops heart
        spirit_restoration                                                | mana drops star
        resurrection                                                      | holy rise
        resurrection_field                                                | holy rise people
        purify holy_blessing                                              | holy drop star
        whisp_clear                                                       | holy ghost drop
        holy_speed npc_speed                                              | wind wingboots chevrons
        holy_body npc_body_group                                          | blood heart drop
        holy_force npc_force_group                                        | arcane orb barrier
        holy_focus npc_focus_group                                        | holy eye claw
        might npc_might_group                                             | blood fist cuirass
        holy_frenzy madness harmony_of_madness                            | blood flame star
        combat_stance                                                     | ember banner
        holy_mark                                                         | holy mark
        life_mark                                                         | leaf mark
        blood_mark                                                        | blood mark
        harmony_mark                                                      | song mark
        mana_ray                                                          | mana bolt
        mana_strain                                                       | shadow drop down
        meditation calm_spirit                                            | mana person star
        mana_blessing buff_mana_blessing*                                 | mana drop star
        great_might war_might                                             | blood fist up
        great_bulwark war_bulwark                                         | steel cuirass up
        gravity                                                           | shadow weight
        armor_break                                                       | shadow cuirass cracked
        weapon_break                                                      | shadow sword cracked
        blessing_of_light                                                 | holy sun heart
        devotion                                                          | holy heart star
        warding_step                                                      | holy boots barrier
        soul_sap                                                          | shadow ghost down
        grand_anthem                                                      | holy horn note
        sylvan_anthem                                                     | leaf horn note
        war_anthem                                                        | blood horn note
        renewing_verse                                                    | leaf book note
        dawn_verse                                                        | holy book note
        spirit_verse                                                      | mana book note
        resonance                                                         | song notes
        harmony                                                           | song notes star
        *feral_precision*                                                 | hunt target claw
        *feral_bloodlust*                                                 | blood fangs claw
        *arcane_insight*                                                  | arcane starburst eye
        *arcane_serenity*                                                 | arcane drops hourglass
        *soul_reinforcement*                                              | mana drop barrier
        *body_reinforcement*                                              | blood heart cuirass
        *arcane_feral_protection*                                         | earth tower brain
        *wind_grace* harmony_of_speed                                     | wind wind feather
        npc_harmony_protection                                            | steel tower note
        npc_harmony_warrior                                               | blood crossed note
        npc_harmony_wizard                                                | arcane staff note
        harmony_of_restoration                                            | leaf drops note
        harmony_of_the_soul                                               | mana ghost note
        magic_swing                                                       | song hammer note
        sound_smash                                                       | song hammer burst
        acoustic_shock                                                    | song horn stun
        acoustic_bash                                                     | song note stun
        magic_stab                                                        | song dagger starburst
        mana_vampirism                                                    | mana fangs
        combo_mastery combo_mastery_demon                                 | song mace chevrons
        combo_mastery_elf                                                 | song twinblades chevrons
        wc_combo_rush*                                                    | song chevrons
        reinforcement*                                                    | steel cuirass plus
        sharpening                                                        | steel shield chevrons
        sharpening_demon                                                  | blood mace up
        sharpening_elf                                                    | wind twinblades up
        mob_nuke                                                          | arcane comet burst
        mob_bolt                                                          | arcane bolt
        devastating_slam                                                  | earth fist burst
        word_of_unmaking                                                  | shadow shout void
        boss_judgment*                                                    | blood skull crown
        strong_mind                                                       | mana brain up
        strong_body                                                       | blood fist heart
        arcane_protection*                                                | arcane barrier star
        magic_proficiency*                                                | arcane staff up
        physical_proficiency*                                             | blood sword up
        holy_soul                                                         | holy ghost wings
        healers_power                                                     | leaf staff heart
        holy_power_sigil sigil_holy_mend                                  | holy rune plus
        holy_protection_sigil                                             | holy rune shield
        holy_support_sigil                                                | holy rune heart
        fury_sigil sigil_fury_haste                                       | ember rune chevrons
        duel_sigil                                                        | blood rune crossed
        fortitude_sigil                                                   | earth rune tower
        soul_sigil                                                        | mana rune drop
        spirit_sigil                                                      | mana rune ghost
        immortality_sigil sigil_immortality                               | shadow rune skull
        body_sigil                                                        | blood rune heart
        aegis_sigil sigil_aegis_guard                                     | steel rune shield
        critical_protection_sigil                                         | steel rune heart
        frenzy_sigil sigil_frenzy_surge                                   | blood rune flame
        mage_defence_sigil                                                | mana rune barrier
        arcane_support_sigil sigil_arcane_well                            | arcane rune drop
        focus_sigil sigil_focus_edge                                      | holy rune eye
        agility_sigil                                                     | wind rune feather
        aim_sigil                                                         | hunt rune target
        whisp_taunt taunting_whisp                                        | ember ghost target
        whisp_heal whisp_quick_heal whisp_great_heal healing_whisp        | leaf ghost heart
        charming_whisp whisp_charm                                        | song ghost heart
        binding_whisp whisp_bind                                          | leaf ghost roots
        armor_breaking_whisp whisp*armor_break                            | shadow ghost cuirass
        weapon_breaking_whisp whisp*weapon_break                          | shadow ghost sword
        whisp*gravity                                                     | shadow ghost weight
        whisp_mana                                                        | mana ghost drop
        whisp_mastery perfect_whisp                                       | wind ghost star
        waraoe_life_support*                                              | leaf people heart
        waraoe_blood_support*                                             | blood people fangs
        waraoe_support*                                                   | holy people heart
        waraoe_wirlwind*                                                  | earth swirl hammer
        shocking_javelin                                                  | holy spear stun
        master_of_combat                                                  | blood hammer star
        overpower double_mastery                                          | ember fist star
        lasting_enchantment                                               | arcane hourglass star
        reuse_reset_momentum                                              | arcane hourglass return
        force_empowerment                                                 | arcane orb up
        nuker_human_spell_empowerment nuker_empower_human*                | arcane orb burst
        nuker_elf_spell_empowerment nuker_empower_elf*                    | frost orb snow
        nuker_demon_spell_empowerment nuker_empower_demon*                | blood orb skull
        swap_*                                                            | plain swap
        anti_magic magic_resistance magic_protection mdef_mastery         | mana barrier
        backlash deflection                                               | steel reflect
        precision fighter_accuracy                                        | hunt target
        blunt_cleave                                                      | steel hammer slash
        cast_speed_mastery                                                | arcane staff chevrons
        cooldown_mastery                                                  | arcane hourglass
        fighter_critical_dmg_mastery                                      | ember claw
        rogue_critical_rate_mastery                                       | holy eye
        fury_mastery                                                      | ember twinblades chevrons
        heavy_armor_mastery                                               | steel cuirass
        light_armor_mastery                                               | earth cuirass
        mage_armor_mastery                                                | arcane robe
        heavy_vitality hp_boost                                           | blood heart up
        hp_regeneration                                                   | leaf sprout
        mp_regeneration mana_recovery                                     | mana drops
        mp_capacity                                                       | mana drop up
        mp_cost_mastery fighter_spirit_mastery                            | mana drop star
        rogue_swift_mastery                                               | wind wingboots
        spellcaster_mastery                                               | arcane book star
        spellcaster_weapon_mastery                                        | arcane staff
        strength_mastery                                                  | blood fist
        weapon_mastery weapon_proficiency                                 | steel sword
        disrupt                                                           | shadow orb no
        """).Select(entry => (entry.Key, entry.Value))];

    // What each side of a swap gives.
    private static readonly Dictionary<string, string> Stats = new()
    {
        ["atk"] = "blood fist", ["con"] = "earth heart", ["dex"] = "wind feather", ["wit"] = "arcane eye", ["men"] = "mana drop",
    };

    /// <summary>
    /// Joins three separate answers: the picture comes from the id or the effect, the form from
    /// category and hostility, and the rank from the end of the id. Because the rank is kept out of
    /// the picture, the rungs of a ladder can share one table row and still differ: buff_might_1
    /// and buff_might_2 are both a blood fist, with ranks 1 and 2 in a ladder of up to six rungs.
    /// ByEffect has a catch-all, so an id that neither table knows still gets a look.
    /// </summary>
    public static IconLook Of(SkillDef skill)
    {
        // The single skills are asked before the families, so a row there overrides what the
        // prefix would give. For npc_might_group the table says blood fist with a cuirass badge;
        // Gift would have cut it down to might and returned the blood fist without a badge.
        // Swapping the two calls would silently change such icons, and would also hide rows like
        // npc_might_group from use. Each step runs only if the one before returned null.
        var look = Single(skill.Id) ?? Gift(skill.Id) ?? ByEffect(skill);
        // Passive is tested first, so a passive skill keeps the passive form whatever IsHostile
        // would say of it; the hostility rule is asked for the other categories alone. Active is
        // what remains, and therefore covers buffs, heals and whatever else is neither passive nor
        // hostile.
        var form = skill.Category == SkillCategory.Passive ? IconForm.Passive : SkillFxRules.IsHostile(skill) ? IconForm.Hostile : IconForm.Active;
        // The with expression makes a copy, which matters because look may be an entry of the
        // shared tables: several skills can resolve to the same entry, and writing form and rank
        // into it would let one skill's values leak into the next. The tables themselves leave
        // both values unset, so they are decided here and nowhere else in the class.
        return look with { Form = form, Rank = RankOf(skill.Id) };
    }

    /// <summary>Whether the look was chosen by name and not only by effect.</summary>
    public static bool IsKnown(string id) => Single(id) != null || Gift(id) != null;

    /// <summary>
    /// Looks an id up as a skill of its own, first as a swap of two stats and then against the
    /// patterns in Singles. It works from the id alone, which lets IsKnown use it without a skill
    /// at hand. Null means that nothing matched and the caller should go on to Gift.
    /// </summary>
    private static IconLook? Single(string id)
    {
        // The swap rule has to run before the patterns, since swap_* in Singles would otherwise
        // catch these ids and give them all the plain swap picture. It applies when the id splits
        // into exactly three parts: swap_atk_con qualifies, while swap_atk, or an id with a fourth
        // part such as swap_atk_con_2, fails the list pattern and falls through to that plain row.
        if (id.StartsWith("swap_") && id.Split('_') is [_, var from, var to])
        {
            // The second part of the id supplies the main picture and the third supplies the
            // badge, whatever the variable names suggest about direction. Both parts must be keys
            // of Stats, because the indexer throws KeyNotFoundException for an unknown one; a new
            // stat in a three-part swap id therefore needs its entry there first, and this holds
            // for IsKnown as well as Of. The values must be two words with a single space between
            // them, as Split is used here without dropping empty parts.
            var (gain, cost) = (Stats[from].Split(' '), Stats[to].Split(' '));
            // For swap_dex_men this gives wind feather as school and motif, with drop as the badge
            // and mana as the badge's school. The badge needs its own school because the two
            // halves come from different stats; without it, the second stat would lose the school
            // that belongs to it. Table rows have no way to state a badge school, so swaps are
            // built in code and not listed.
            return new(gain[0], gain[1], cost[1]) { BadgeSchool = cost[0] };
        }
        // The keys are patterns, so they are tried one after another and the first that fits wins;
        // keep stars narrow enough that two rows with different looks don't claim one id. A
        // pattern must cover the whole id with matching case: strike doesn't match power_strike,
        // but *feral_precision* matches buff_feral_precision_2. A star may also stand for nothing,
        // so pot_mana* takes in plain pot_mana. A row without a star misses ids with a rung at the
        // end: reinforcement* fits reinforcement_2, whereas heal doesn't fit heal_2.
        foreach (var (pattern, look) in Singles)
            if (System.IO.Enumeration.FileSystemName.MatchesSimpleExpression(pattern, id, ignoreCase: false))
                return look;
        // Null, and not some default look, keeps the chain in Of going and lets IsKnown tell a
        // named skill from one drawn by its effect. Returning a fallback here would cut off both
        // Gift and ByEffect.
        return null;
    }

    /// <summary>
    /// Reads an id as a giver, a family of buffs and perhaps one trailing part, for example scr_ +
    /// might + _2. The family decides school and motif, and the giver decides how they are
    /// presented. Null means that the id has no known prefix or that what follows names no family;
    /// in Of the skill is then drawn by its effect.
    /// </summary>
    private static IconLook? Gift(string id)
    {
        // Find returns the first prefix in array order, not the longest, which is why the order of
        // Givers carries meaning. If none fits, the result is null.
        var giver = Array.Find(Givers, giver => id.StartsWith(giver));
        // Without a known prefix there is no telling where the family name would begin, so the id
        // isn't searched for family words elsewhere. A skill called simply haste is therefore not
        // matched by the haste family; an id without a prefix needs a row in Singles to be
        // recognised by name.
        if (giver == null)
            return null;
        // Cuts off the prefix by its own length. Since the prefixes end in an underscore, the
        // family name starts directly: mentor_harmony_haste_2 leaves haste_2.
        var gift = id[giver.Length..];
        // The whole rest is tried before the shortened one, because family names may contain
        // underscores themselves. For buff_atk_phys the first lookup finds atk_phys, where cutting
        // first would leave atk, which is no family. For buff_atk_phys_3 the first lookup fails
        // and the second, with _3 removed, succeeds. Just one part is cut, so might_group_2 finds
        // nothing. LastIndexOf gives -1 when there is no underscore, and Math.Max turns that into
        // 0 so that the range stays valid and the lookup merely misses.
        if (!Gifts.TryGetValue(gift, out var look) && !Gifts.TryGetValue(gift[..Math.Max(0, gift.LastIndexOf('_'))], out look))
            return null;
        // Potions and scrolls put their container in the place of the motif and move the family's
        // motif into the badge. The family's own badge is dropped, as there is room for one: haste
        // is ember twinblades chevrons, so pot_haste_2 becomes an ember bottle with twinblades.
        // The harmony and mentor givers do the reverse, keeping the motif and replacing the badge
        // with their own mark in its own school, so npc_harmony_haste shows twinblades with a song
        // note. The other givers add nothing, and a skill from buff_ looks the same as one from
        // cast_ or npc_.
        return giver switch
        {
            "pot_" => new(look.School, "bottle", look.Motif),
            "scr_" => new(look.School, "scroll", look.Motif),
            "npc_harmony_" or "mentor_harmony_" => look with { Badge = "note", BadgeSchool = "song" },
            "mentor_" => look with { Badge = "book", BadgeSchool = "holy" },
            _ => look,
        };
    }

    /// <summary>
    /// The last resort, for ids that neither table recognises. It looks at the skill's weapon,
    /// effects and category and doesn't read the id. The looks it returns have a school and a motif
    /// but no badge, and many skills will share them; a skill that needs a picture of its own has
    /// to get a row in Singles.
    /// </summary>
    private static IconLook ByEffect(SkillDef skill)
    {
        // The effect is a set of flags, so one skill can have several at once. That is why the
        // arms below test single bits with a mask and don't compare the whole value, which would
        // miss a heal combined with something else.
        var effect = skill.Effect;
        // The arms are tried from top to bottom, and the first three ignore the category they
        // switch on. A bow skill is thus an arrow even if it is passive, and a debuff that also
        // heals shows the healing heart, not the skull. With both Heal and RestoreMp set, Heal
        // wins by standing first. The physical arm for dual weapons must come before the general
        // physical one, which would otherwise swallow it. The final arm takes every remaining
        // category, so a newly added one gets the holy star and doesn't throw.
        return skill.Category switch
        {
            _ when skill.RequiredWeapon == WeaponType.Bow => new("hunt", "arrow"),
            _ when (effect & SkillEffect.Heal) != 0 => new("leaf", "healheart"),
            _ when (effect & SkillEffect.RestoreMp) != 0 => new("mana", "drop"),
            SkillCategory.Magic => new("arcane", "orb"),
            SkillCategory.Physical when skill.RequiredWeapon == WeaponType.Dual => new("steel", "dagger"),
            SkillCategory.Physical => new("steel", "sword"),
            SkillCategory.Heal => new("leaf", "healheart"),
            SkillCategory.Debuff => new("shadow", "skull"),
            SkillCategory.Passive => new("plain", "book"),
            _ => new("holy", "star"),
        };
    }

    // The end of a ladder's id names its rung: a letter of rarity, or a number out of as many as the ladder has.
    private static int RankOf(string id)
    {
        // Healing and mana potions name their steps in words, which the rules further down can't
        // read: pot_heal_minor would end up with 0. Here minor is 1, greater 3 and instant 4, and
        // whatever has no such ending is 2, so plain pot_heal sits between minor and greater. The
        // test is on the start of the id and returns at once, which means that a numbered id such
        // as pot_mana_3 would also get 2 and not its number.
        if (id.StartsWith("pot_heal") || id.StartsWith("pot_mana"))
            return id.EndsWith("_minor") ? 1 : id.EndsWith("_greater") ? 3 : id.EndsWith("_instant") ? 4 : 2;
        // Takes what follows the last underscore. If there is no underscore, LastIndexOf gives -1
        // and the slice starts at 0, so the whole id is examined; an ordinary word then passes
        // through both tests below and ends with rank 0.
        var end = id[(id.LastIndexOf('_') + 1)..];
        // The position in the string is the rank, so the order of its letters carries the meaning:
        // c is found at 0 and gives 1, r at 2 gives 3, m at 5 gives 6. The length test keeps words
        // that merely begin with one of the letters from counting, and a single digit isn't in the
        // string, so it goes on to the number rule. Capital letters don't match. Since the check
        // looks at nothing but the ending, an id that closes with one of these letters after an
        // underscore is ranked, whatever the letter was meant to say.
        if (end.Length == 1 && "curelm".IndexOf(end[0]) is >= 0 and var letter)
            return letter + 1;
        // An ending that is neither a listed letter nor a number means that the id names no rung,
        // as in return_town, and 0 stands for that. Ranked ladders start at 1, which keeps the two
        // apart.
        if (!int.TryParse(end, out var rung))
            return 0;
        // Keeps everything before the number, including the underscore: buff_might_3 gives
        // buff_might_, to which other numbers can be attached directly to name the neighbouring
        // rungs.
        var ladder = id[..^end.Length];
        // Finds the ladder's length by asking the catalogue for the numbers 1 to 20, as nothing in
        // the id tells how many rungs there are. The skill's own number is counted even when the
        // catalogue has no entry for it, so a rung up to 20 makes the count at least 1. Numbers
        // are attached without leading zeros, so the rungs must be registered as _1 and _2 to be
        // found. Rungs above 20 aren't counted; a longer ladder needs a wider range here.
        var rungs = Enumerable.Range(1, 20).Count(number => SkillCatalog.Get(ladder + number) != null || number == rung);
        // Up to six rungs, the number is the rank itself. Longer ladders are squeezed into 1 to 6,
        // with integer division rounding down: of ten rungs, 1 and 2 give 1, 3 and 4 give 2, 5 and
        // 6 give 3, 7 and 8 give 4, 9 gives 5 and 10 gives 6, so the top rank is kept for the last
        // rung. This relies on rungs numbered from 1 without gaps, since the count is taken as the
        // highest number. The division is reached with seven rungs or more, so its divisor is at
        // least 6.
        return rungs <= 6 ? rung : 1 + (rung - 1) * 5 / (rungs - 1);
    }

    /// <summary>
    /// Parses a table in which a row holds one or more ids, a bar, and then school, motif and an
    /// optional badge. It serves both Gifts and Singles and attaches no meaning to a star: Singles
    /// treats the keys as patterns, while Gifts looks them up exactly, so a star in a Gifts row
    /// would match nothing but itself. It runs while the static fields are being initialised, so an
    /// exception here makes the whole type unusable, not just one icon. It must not depend on
    /// static fields declared after the tables that call it.
    /// </summary>
    private static Dictionary<string, IconLook> Read(string table)
    {
        // Keys are compared exactly, including case, so ids in the tables must be spelled just as
        // the skills spell them.
        var looks = new Dictionary<string, IconLook>();
        // A row is one line of the raw string. Its indentation is removed by the language, and the
        // text ends without a line break before the closing quotes, so there is no empty line at
        // the end. A blank line inside a table isn't skipped: it has no bar, and the next step
        // would fail on it.
        foreach (var line in table.Split('\n'))
        {
            // The part before the first bar holds the ids and the part after it the look; a row
            // without a bar throws IndexOutOfRangeException at the second index. Dropping empty
            // entries lets the columns be padded with spaces for alignment without producing empty
            // words.
            var (ids, look) = (line.Split('|')[0], line.Split('|')[1].Split(' ', StringSplitOptions.RemoveEmptyEntries));
            // Several ids on one row get the same look, so synonyms such as might and patk need no
            // rows of their own. Add, unlike the indexer, throws when an id appears twice in one
            // table, which exposes a clash at once and doesn't let the later row win. School and
            // motif are required, a missing badge becomes the empty string, and a fourth word
            // would be ignored. The split removes spaces only, so Trim is what takes off a
            // carriage return left on the last word when the source has Windows line endings.
            foreach (var id in ids.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                looks.Add(id, new(look[0].Trim(), look[1].Trim(), look.Length > 2 ? look[2].Trim() : ""));
        }
        // Gifts keeps this dictionary for direct lookup by family name. Singles copies its pairs
        // into an array instead, because a pattern can't be found by hashing an id and has to be
        // compared in turn.
        return looks;
    }
}
