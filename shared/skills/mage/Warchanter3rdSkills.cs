/*
 * Defines the Warchanter's third-class party buffs in three shapes, each with its own builder.
 * WcGroup makes buffs that carry no magnitudes and hand out child buffs by id; WarBlessing makes
 * two that exclude each other; WcHarmony makes ladders whose rungs hold their own magnitudes. All
 * collects them and then appends the single-target copies, which are derived from the groups.
 * Fourth-class rungs come from the BufferFourth methods and are placed behind the third-class
 * ones, so the order of a list is the order of its rungs.
 */
using static Game.Shared.SkillCatalog;
using static Game.Shared.WarchanterTwins;

namespace Game.Shared;

// The Warchanter's party buffs of the third class: groups that hand out the top rungs of several buff families, and harmonies,
// which stack on top of them and take the place of the buffer's single harmonies.
internal static class Warchanter3rdSkills
{
    /// <summary>
    /// WcGroup appends this sentence and the single-target copies search for it to put their own in
    /// its place, so both must use this constant. The leading space separates it from the effect
    /// text, and the 20 minutes stand for DurationTicks of 12000.
    /// </summary>
    internal const string WcGroupPromise = " Blesses you and nearby allies for 20 minutes.";

    internal static SkillDef[] All()
    {
        // Built once and used twice, so the copies derive from the very definitions that are
        // returned. The result is sixteen authored skills followed by nine copies.
        var authored = Warchanter3rdAuthored();
        return [.. authored, .. WcSingleTwinSkills(authored)];
    }

    /// <summary>
    /// The nine groups must all be here, because the copies look them up by id. BuffManaBless3 is
    /// listed too, so that the child id in Soul Reinforcement has a definition.
    /// </summary>
    private static SkillDef[] Warchanter3rdAuthored() =>
    [
        WcFeralPrecisionDef(), WcFeralBloodlustDef(), WcArcaneInsightDef(), WcArcaneSerenityDef(), WcSoulReinforceDef(),
        WcBodyReinforceDef(), WcShieldReinforceDef(), WcArcaneFeralProtDef(), WcWindGraceDef(), WarMightDef(),
        WarBulwarkDef(), BuffManaBless3Def(), HarmonyOfSpeedDef(), NpcHarmonyProtectionDef(), NpcHarmonyWarriorDef(),
        NpcHarmonyWizardDef(),
    ];

    /// <summary>
    /// The flags and the text are written by hand, while the real numbers sit in the child buffs.
    /// When a child's rung is exchanged, all three arguments need a look.
    /// </summary>
    private static SkillDef WcFeralPrecisionDef() => WcGroup(WcFeralPrecision, "Feral Precision",
        SkillEffect.BuffAccuracy | SkillEffect.BuffCritRate | SkillEffect.BuffCritDamage,
        mp: 340, sp: 88000,
        children: ["buff_crit_rate_6", "buff_crit_dmg_6", "buff_accuracy_4"],
        replaces: ["cast_crit_rate", "cast_crit_dmg", "cast_accuracy"],
        "+30% critical rate, +35% critical damage, +4 accuracy.");

    private static SkillDef WcFeralBloodlustDef() => WcGroup(WcFeralBloodlust, "Feral Bloodlust",
        SkillEffect.BuffAtkSpeed | SkillEffect.BuffPhysAtk | SkillEffect.BuffMeleeVamp,
        mp: 395, sp: 880000,
        children: ["buff_atk_phys_3", "buff_haste_r", "buff_vamp_5"],
        replaces: ["cast_atk_phys", "cast_spd_as", "cast_vamp"],
        "+15% P.Atk, +33% attack speed, 9% melee vampirism.");

    private static SkillDef WcArcaneInsightDef() => WcGroup(WcArcaneInsight, "Arcane Insight",
        SkillEffect.BuffMagAtk | SkillEffect.BuffMagicCritRate,
        mp: 325, sp: 650000,
        children: ["buff_atk_mag_4", "buff_mcrit_rate_6"],
        replaces: ["cast_atk_mag", "cast_mcrit_rate"],
        "+32% M.Atk and double magic critical rate.");

    private static SkillDef WcArcaneSerenityDef() => WcGroup(WcArcaneSerenity, "Arcane Serenity",
        SkillEffect.BuffCastSpeed | SkillEffect.BuffMpRegen | SkillEffect.BuffInterruptResist,
        mp: 395, sp: 170000,
        children: ["buff_alacrity_r", "buff_interrupt_7", "buff_mp_regen_6"],
        replaces: ["cast_spd_cast", "cast_interrupt", "cast_mp_regen"],
        "+30% cast speed, +54% interrupt resistance, +20% MP regeneration.");

    /// <summary>
    /// The third child is the mana blessing defined below, which accounts for the −20% and −10% in
    /// the text. It also replaces the ManaBlessing skill, as the other children do with their own
    /// families.
    /// </summary>
    private static SkillDef WcSoulReinforceDef() => WcGroup(WcSoulReinforce, "Soul Reinforcement",
        SkillEffect.BuffMp | SkillEffect.BuffMagicDef,
        mp: 455, sp: 880000,
        children: ["buff_mp_max_6", "buff_def_mag_4", BuffManaBless3],
        replaces: ["cast_mp_max", "cast_def_mag", ManaBlessing],
        "+35% Max MP, +30% M.Def, and −20% physical / −10% magic skill MP cost.",
        BufferFourthSoulRungs());

    private static SkillDef WcBodyReinforceDef() => WcGroup(WcBodyReinforce, "Body Reinforcement",
        SkillEffect.BuffDef | SkillEffect.BuffHp | SkillEffect.BuffHpRegen,
        mp: 402, sp: 650000,
        children: ["buff_hp_max_6", "buff_def_phys_3", "buff_hp_regen_6"],
        replaces: ["cast_hp_max", "cast_def_phys", "cast_hp_regen"],
        "+35% Max HP, +15% P.Def, +20% HP regeneration.");

    /// <summary>
    /// Both children act on a shield, hence the warning in the text.
    /// </summary>
    private static SkillDef WcShieldReinforceDef() => WcGroup(WcShieldReinforce, "Shield Reinforcement",
        SkillEffect.BuffBlockChance | SkillEffect.BuffShieldDef,
        mp: 375, sp: 880000,
        children: ["buff_shield_def_3", "buff_shield_block_6"],
        replaces: ["cast_shield_def", "cast_shield_block"],
        "+50% shield P.Def and +30% block chance. Does nothing for anyone not carrying a shield.");

    /// <summary>
    /// No effect flag is given, since resistance to debuffs is held in the CcResist fields and not
    /// in a SkillEffect magnitude.
    /// </summary>
    private static SkillDef WcArcaneFeralProtDef() => WcGroup(WcArcaneFeralProt, "Arcane and Feral Protection",
        SkillEffect.None,
        mp: 340, sp: 880000,
        children: ["buff_cc_res_mag_4", "buff_cc_res_phys_4"],
        replaces: ["cast_cc_res_mag", "cast_cc_res_phys"],
        "20% resistance to SPT-defended debuffs and 21% to CON-defended ones.",
        BufferFourthArcaneFeralRungs());

    private static SkillDef WcWindGraceDef() => WcGroup(WcWindGrace, "Wind Grace",
        SkillEffect.BuffMoveSpeed | SkillEffect.BuffEvasion,
        mp: 198, sp: 38000,
        children: ["buff_swift_r", "buff_agility_r"],
        replaces: ["cast_spd_move", "cast_spd_eva"],
        "+33 Move Speed and +4 Evasion.");

    /// <summary>
    /// Children and replaces run in parallel, one entry for each buff family, so add or remove them
    /// in pairs. Without fourth-class rungs Levels stays null and the skill's own fields are all
    /// there is. With them, the first rung must repeat the third-class cost, because the copies
    /// read it as Levels[0]. Rung texts leave out the promise that the skill's own description
    /// carries.
    /// </summary>
    private static SkillDef WcGroup(
        string id, string name, SkillEffect effect, int mp, int sp, string[] children, string[] replaces,
        string description, SkillLevel[]? fourth = null) =>
        new(id, name, BaseClass.Mage, effect)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 800,
            MpCost = mp, CastTicks = 10, CooldownTicks = 10, Range = 600, DurationTicks = 12000, SpCost = sp,
            BuffKey = id,
            ChildBuffs = children, Replaces = replaces,
            Description = description + WcGroupPromise,
            Levels = fourth is null ? null : [new() { MpCost = mp, SpCost = sp, Description = description }, .. fourth],
        };

    /// <summary>
    /// Max MP and magic defence stay at their third-class values in the text; only the mana savings
    /// and the cost move.
    /// </summary>
    private static SkillLevel[] BufferFourthSoulRungs()
    {
        int[] mp = [460, 470, 480, 490, 500, 510, 520, 530];
        // The savings are shared with the Lightbringer, so an edit there changes this buff too.
        // Both arrays must have an entry for each of the eight rungs.
        var (physical, magic) = (LightbringerSkills.PhysicalManaSaved4, LightbringerSkills.MagicManaSaved4);
        return F4Rungs(8, 2, (i, sp, gold) => new()
        {
            MpCost = mp[i], SpCost = sp, GoldCost = gold, PhysMpCostPct = physical[i], MagicMpCostPct = magic[i],
            Description = $"+35% Max MP, +30% M.Def, and −{physical[i] * 100:0}% physical / −{magic[i] * 100:0}% magic skill "
                + "MP cost.",
        });
    }

    /// <summary>
    /// Adds eight rungs, the number that the single-target copy has costs for. A shorter ladder
    /// here would make the copy index past the end.
    /// </summary>
    private static SkillLevel[] BufferFourthArcaneFeralRungs()
    {
        int[] mp = [350, 360, 370, 380, 390, 400, 410, 420];
        // Continues from the third class's 21% in steps of two points up to 33%, then one point at
        // a time to 35%. Resistance to Spirit-defended debuffs stays at 20% throughout.
        float[] physical = [0.23f, 0.25f, 0.27f, 0.29f, 0.31f, 0.33f, 0.34f, 0.35f];
        return F4Rungs(8, 2, (i, sp, gold) => new()
        {
            MpCost = mp[i], SpCost = sp, GoldCost = gold, CcResistMagical = 0.2f, CcResistPhysical = physical[i],
            Description = $"{physical[i] * 100:0}% resistance to Constitution-defended debuffs and 20% to Spirit-defended ones.",
        });
    }

    private static SkillDef WarMightDef() => WarBlessing(WarMight, "War Might", SkillEffect.BuffPhysAtk, 0.1f, GreatMight,
        "+10% P.Atk for the whole party, on top of Might, for 20 minutes. Does not stack with War Bulwark or Great Bulwark "
            + "— an ally carries one, never both.");

    private static SkillDef WarBulwarkDef() => WarBlessing(WarBulwark, "War Bulwark", SkillEffect.BuffDef, 0.15f, GreatBulwark,
        "+15% P.Def for the whole party, on top of Bulwark, for 20 minutes. Does not stack with War Might or Great Might — "
            + "an ally carries one, never both.");

    /// <summary>
    /// The shared key and equal Rank are what make War Might and War Bulwark compete for one place
    /// on an ally. Gain is a share, so 0.15 is +15%, and the same number is typed into the
    /// description by the caller.
    /// </summary>
    private static SkillDef WarBlessing(
        string id, string name, SkillEffect effect, float gain, string replaces, string description) =>
        new(id, name, BaseClass.Mage, effect)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 800,
            MpCost = 255, CastTicks = 10, CooldownTicks = 10, Range = 600, DurationTicks = 12000, SpCost = 880000,
            Magnitudes = [new(effect, gain)],
            BuffKey = GreatBlessingKey, Rank = 1,
            Replaces = [replaces],
            Description = description,
        };

    /// <summary>
    /// Positive percentages are savings, so 0.2 is −20% cost. Rank 3 places it in the
    /// "mana_blessing" family.
    /// </summary>
    private static SkillDef BuffManaBless3Def() => new(BuffManaBless3, "Mana Blessing", BaseClass.Mage, SkillEffect.None)
    {
        Category = SkillCategory.Buff,
        DurationTicks = 12000,
        PhysMpCostPct = 0.2f, MagicMpCostPct = 0.1f,
        BuffKey = "mana_blessing", Rank = 3,
        Description = "−20% physical and −10% magic skill MP cost.",
    };

    /// <summary>
    /// These bonuses are flat points: 20 means +20 Move Speed, where the default mode would read a
    /// share. Both rungs leave covers out, so each covers KeyHSwift.
    /// </summary>
    private static SkillDef HarmonyOfSpeedDef() => WcHarmony(HarmonyOfSpeed, "Harmony of Speed", "harmony_speed",
        SkillEffect.BuffMoveSpeed | SkillEffect.BuffEvasion, [KeyHSwift],
        "Quickens you and nearby allies. Stacks on top of Swift and Agility.",
        [
            HarmonyRung(60, 64000, [new(SkillEffect.BuffMoveSpeed, 20, ModifierMode.Flat)],
                "+20 Move Speed for you and nearby allies"),
            HarmonyRung(126, 88000,
                [new(SkillEffect.BuffMoveSpeed, 20, ModifierMode.Flat), new(SkillEffect.BuffEvasion, 3, ModifierMode.Flat)],
                "+20 Move Speed and +3 Evasion for you and nearby allies"),
        ]);

    private static SkillDef NpcHarmonyProtectionDef()
    {
        // The order matters, because each rung takes a slice from the front: all[..3] is magic
        // defence, HP regeneration and P.Def. Inserting an entry anywhere but at the end changes
        // what the lower rungs give.
        EffectMagnitude[] all =
        [
            new(SkillEffect.BuffMagicDef, 0.3f),
            new(SkillEffect.BuffHpRegen, 0.2f),
            new(SkillEffect.BuffDef, 0.25f),
            new(SkillEffect.BuffHp, 0.3f),
            new(SkillEffect.BuffReflect, 0.2f),
            new(SkillEffect.BuffBowResist, 0.1f),
        ];
        // A rung covers a single harmony only once it offers that bonus itself. The first two name
        // just KeyHWard, the third adds KeyHBulwark with P.Def, and from the fourth on, where Max
        // HP arrives, the default applies and all three are covered.
        return WcHarmony(NpcHarmonyProtection, "Harmony of Protection", "harmony_protection",
            EffectsOf(all), [KeyHWard, KeyHBulwark, KeyHBody],
            "Shields you and nearby allies. Stacks on top of every ordinary defensive buff.",
            [
                HarmonyRung(60, 43000, all[..1], "+30% M.Def", covers: [KeyHWard]),
                HarmonyRung(126, 74000, all[..2], "+30% M.Def, +20% HP regeneration", covers: [KeyHWard]),
                HarmonyRung(199, 81000, all[..3], "+30% M.Def, +20% HP regeneration, +25% P.Def",
                    covers: [KeyHWard, KeyHBulwark]),
                HarmonyRung(279, 280000, all[..4], "+30% M.Def, +20% HP regeneration, +25% P.Def, +30% Max HP"),
                HarmonyRung(367, 880000, all[..5],
                    "+30% M.Def, +20% HP regeneration, +25% P.Def, +30% Max HP, reflects 20% of melee damage"),
                .. BufferFourthProtectionRungs(all),
            ]);
    }

    /// <summary>
    /// Receives the full array, so this rung is the first to include the sixth entry, the bow
    /// resistance.
    /// </summary>
    private static SkillLevel[] BufferFourthProtectionRungs(EffectMagnitude[] all)
    {
        var (sp, gold) = F4At(76);
        return
        [
            HarmonyRung(464, sp, all, "+30% M.Def, +20% HP regeneration, +25% P.Def, +30% Max HP, reflects 20% of melee damage, "
                + "10% bow resistance") with { GoldCost = gold },
        ];
    }

    private static SkillDef NpcHarmonyWarriorDef()
    {
        // Taken in slices from the front like the protection harmony's. A critical rate of 1 adds
        // 100%, which the text calls double; accuracy is flat, so 4 is four points.
        EffectMagnitude[] all =
        [
            new(SkillEffect.BuffCritRate, 1),
            new(SkillEffect.BuffCritDamage, 0.35f),
            new(SkillEffect.BuffAccuracy, 4, ModifierMode.Flat),
            new(SkillEffect.BuffPhysAtk, 0.12f),
            new(SkillEffect.BuffAtkSpeed, 0.15f),
            new(SkillEffect.BuffMeleeVamp, 0.08f),
        ];
        // The first three rungs pass an empty list and cover nothing, as they hold only critical
        // and accuracy bonuses. Covering KeyHMight begins with P.Atk at the fourth rung, and
        // KeyHFury joins with attack speed at the fifth.
        return WcHarmony(NpcHarmonyWarrior, "Harmony of the Warrior", "harmony_warrior",
            EffectsOf(all), [KeyHMight, KeyHFury],
            "Drives you and nearby allies into a fighting song. Stacks on top of Focus and Ferocity.",
            [
                HarmonyRung(60, 36000, all[..1], "double critical rate", covers: []),
                HarmonyRung(126, 43000, all[..2], "double critical rate, +35% critical damage", covers: []),
                HarmonyRung(199, 64000, all[..3], "double critical rate, +35% critical damage, +4 accuracy", covers: []),
                HarmonyRung(279, 81000, all[..4], "double critical rate, +35% critical damage, +4 accuracy, +12% P.Atk",
                    covers: [KeyHMight]),
                HarmonyRung(367, 88000, all[..5],
                    "double critical rate, +35% critical damage, +4 accuracy, +12% P.Atk, +15% attack speed"),
                HarmonyRung(464, 880000, all,
                    "double critical rate, +35% critical damage, +4 accuracy, +12% P.Atk, +15% attack speed, 8% melee vampirism"),
            ]);
    }

    private static SkillDef NpcHarmonyWizardDef()
    {
        EffectMagnitude[] both = [new(SkillEffect.BuffMagAtk, 0.1f), new(SkillEffect.BuffCastSpeed, 0.3f)];
        // The flags are listed by hand, because the array above lacks the MP regeneration and
        // magic critical rate that only the fourth-class rungs bring. From the third rung on the
        // magnitudes stand still and only the reuse time falls, by 15%, 25% and 35%.
        return WcHarmony(NpcHarmonyWizard, "Harmony of the Wizard", "harmony_wizard",
            SkillEffect.BuffCastSpeed | SkillEffect.BuffMpRegen | SkillEffect.BuffMagAtk | SkillEffect.BuffMagicCritRate,
            [KeyHForce, KeyHAlacrity],
            "Sharpens the casters around you. Stacks on top of Force and Alacrity.",
            [
                HarmonyRung(60, 64000, both[..1], "+10% M.Atk", covers: [KeyHForce]),
                HarmonyRung(126, 74000, both, "+10% M.Atk, +30% cast speed"),
                HarmonyRung(150, 88000, both, "+10% M.Atk, +30% cast speed, −15% magic reuse", magicReuse: 0.15f),
                HarmonyRung(170, 280000, both, "+10% M.Atk, +30% cast speed, −25% magic reuse", magicReuse: 0.25f),
                HarmonyRung(190, 880000, both, "+10% M.Atk, +30% cast speed, −35% magic reuse", magicReuse: 0.35f),
                .. BufferFourthWizardRungs(),
            ]);
    }

    private static SkillLevel[] BufferFourthWizardRungs()
    {
        const string Text = "+10% M.Atk, +30% cast speed, +20% MP regeneration, −35% magic reuse";
        // The critical rate comes last so that the first rung can leave it out with all[..3]. The
        // other two take the whole array.
        EffectMagnitude[] all =
        [
            new(SkillEffect.BuffMagAtk, 0.1f),
            new(SkillEffect.BuffCastSpeed, 0.3f),
            new(SkillEffect.BuffMpRegen, 0.2f),
            new(SkillEffect.BuffMagicCritRate, 1),
        ];
        // Critical damage is a field of its own on the rung and not a magnitude, so the last rung
        // adds it through a with expression.
        return
        [
            Rung(77, 199, all[..3], Text),
            Rung(78, 279, all, $"{Text}, +100% magic critical rate"),
            Rung(79, 367, all, $"{Text}, +100% magic critical rate and +30% magic critical damage") with
            {
                MagicCritDamage = 0.3f,
            },
        ];

        // Looks up the price by character level and fixes the reuse cut at 35%, the value reached
        // at the end of the third class. Gold is added afterwards because HarmonyRung takes none.
        static SkillLevel Rung(int level, int mp, EffectMagnitude[] magnitudes, string text)
        {
            var (sp, gold) = F4At(level);
            return HarmonyRung(mp, sp, magnitudes, text, magicReuse: 0.35f) with { GoldCost = gold };
        }
    }

    /// <summary>
    /// Cost, price and magnitudes of the skill are taken from the first rung, so they cannot
    /// disagree with it; an empty ladder would throw here. The buff lasts 3000 ticks, five minutes,
    /// which HarmonyRung writes into each text, and can be cast again after two.
    /// </summary>
    private static SkillDef WcHarmony(
        string id, string name, string buffKey, SkillEffect effect, string[] covers, string description, SkillLevel[] levels) =>
        new(id, name, BaseClass.Mage, effect)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 800,
            MpCost = levels[0].MpCost, CastTicks = 10, CooldownTicks = 1200, Range = 600, DurationTicks = 3000,
            SpCost = levels[0].SpCost,
            Magnitudes = levels[0].Magnitudes,
            BuffKey = buffKey, Rank = BufferSkills.HarmonyRank, CoveredKeys = covers,
            Description = description,
            Levels = levels,
        };

    // Without a list of its own a rung covers what the skill names; an empty list covers nothing.
    private static SkillLevel HarmonyRung(
        int mp, int sp, EffectMagnitude[] magnitudes, string text, string[]? covers = null, float magicReuse = 0) =>
        new()
        {
            MpCost = mp, SpCost = sp, Magnitudes = magnitudes, MagicCooldownPct = magicReuse, CoveredKeys = covers,
            Description = $"{text} (5 minutes).",
        };
}
