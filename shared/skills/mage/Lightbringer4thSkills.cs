/*
 * Defines the Lightbringer's fourth-class skills, which All() builds and returns in a new array.
 * Prices come from shared catalogue helpers: FourthNewRung makes a single rung for a character
 * level, while F4New and F4At return an SP and gold pair for ladders with several rungs. Two
 * builders carry the families: Restoration for the hourly party refills and Mark for the three
 * exclusive marks, and some callers then add fields through a with expression. Those additions
 * land on the definition and not on its rungs. Ten ticks make a second, and percentages are
 * fractions, so 0.1 is 10%.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// What the Lightbringer gains in the fourth class: restorations that come once an hour, and marks, of which an ally
// carries one at a time.
internal static class Lightbringer4thSkills
{
    /// <summary>
    /// A positive fraction that Mark uses as a penalty. The mark text has its "−10%" typed in, so a
    /// new value here needs a matching edit there.
    /// </summary>
    internal const float MarkSpeedPenalty = 0.1f;

    /// <summary>
    /// New factory methods must be listed here to be returned. Each call builds the definitions
    /// anew.
    /// </summary>
    internal static SkillDef[] All() =>
    [
        HealersShieldMasteryDef(), ArcaneResistanceDef(), HolyBlessingDef(), HolySoulDef(), HealersPowerDef(),
        HealerPartyBlessingDef(), UrgentGreatHealDef(), ElvenRestorationDef(), LifeRestorationDef(),
        SpiritRestorationDef(), HolyMarkDef(), LifeMarkDef(), BloodMarkDef(),
    ];

    /// <summary>
    /// A passive has no cast, cost or duration. Its bonuses live in the PassiveEffect, and
    /// RequiresShield makes both depend on wearing a shield.
    /// </summary>
    private static SkillDef HealersShieldMasteryDef()
    {
        // One object feeds both the definition and its only rung, which FourthNewRung creates
        // without a passive, so the two can't disagree.
        var passive = new PassiveEffect { RequiresShield = true, HealPowerPct = 0.1f, MpRegenPct = 0.1f };
        return new(HealersShieldMastery, "Healer's Shield Mastery", BaseClass.Mage, SkillEffect.None)
        {
            Category = SkillCategory.Passive, SpCost = 6_500_000, Passive = passive,
            Description = "With a shield equipped: healing power +10% and MP regeneration +10%.",
            Levels = [FourthNewRung(76) with { Passive = passive }],
        };
    }

    /// <summary>
    /// The 0.3 is a chance judged per buff, according to the text, not a single roll for the whole
    /// dispel. The MP cost of 130 is given twice, on the definition and to its rung.
    /// </summary>
    private static SkillDef ArcaneResistanceDef() => new(ArcaneResistance, "Arcane Resistance", BaseClass.Mage,
        SkillEffect.BuffCancelResist)
    {
        Category = SkillCategory.Buff,
        MpCost = 130, CastTicks = 10, CooldownTicks = 10, Range = 600, DurationTicks = 12000, SpCost = 6_500_000,
        Magnitudes = [new(SkillEffect.BuffCancelResist, 0.3f)],
        BuffKey = "arcane_resistance", Rank = 1,
        Description = "For 20 minutes each of the target's buffs has a 30% chance to survive an enemy's dispel.",
        Levels = [FourthNewRung(76, mp: 130)],
    };

    /// <summary>
    /// Unlike Antidote, it names no damage-over-time mask and no rank limit. It is paid for with an
    /// item as well as 72 MP.
    /// </summary>
    private static SkillDef HolyBlessingDef() => new(HolyBlessing, "Holy Blessing", BaseClass.Mage, SkillEffect.Cleanse)
    {
        Category = SkillCategory.Heal,
        MpCost = 72, CastTicks = 8, CooldownTicks = 30, Range = 600, SpCost = 6_500_000,
        ConsumableId = ItemCatalog.HolyStone,
        Description = "Strips every harmful effect from an ally, and is the only cure that reaches a tier-11 burn or "
            + "venom. Tier 12 is beyond it. Consumes one Holy Stone.",
        Levels = [FourthNewRung(76, mp: 72)],
    };

    /// <summary>
    /// The signs need care: a positive MP cost fraction makes skills cheaper, so 0.3 is 30% less,
    /// whereas Mana Strain uses negative values to make them dearer. HpPerSecond is a drain
    /// although it is positive, and the slower casting is a negative BuffCastSpeed. The stance
    /// takes no place in the buff limit.
    /// </summary>
    private static SkillDef HolySoulDef() => new(HolySoul, "Holy Soul", BaseClass.Mage, SkillEffect.BuffCastSpeed)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, Toggle = true,
        HpPerSecond = 50, SpCost = 6_500_000,
        Magnitudes = [new(SkillEffect.BuffCastSpeed, -0.1f)],
        PhysMpCostPct = 0.3f, MagicMpCostPct = 0.3f,
        BuffKey = "holy_soul", Rank = 1, CountsTowardBuffLimit = false,
        Description = "Stance. Every skill costs 30% less MP, but you cast 10% slower and burn 50 HP a second.",
        Levels = [FourthNewRung(76)],
    };

    /// <summary>
    /// Lasts 150 ticks, 15 seconds, on a 3000-tick cooldown of five minutes. The size of the bonus
    /// is absent here because it is set per rung.
    /// </summary>
    private static SkillDef HealersPowerDef() => new(HealersPower, "Healer's Power", BaseClass.Mage, SkillEffect.None)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly,
        MpCost = 100, CastTicks = 10, CooldownTicks = 3000, DurationTicks = 150, SpCost = 150_000_000,
        BuffKey = "healers_power", Rank = 1,
        Description = "For 15 seconds every heal you cast lands for far more.",
        Levels = HealersPowerRungs(),
    };

    /// <summary>
    /// The first rung is priced with F4New, as a skill newly learned at 80, and the later ones with
    /// F4At at their own levels. The bonus grows by 250 a rung.
    /// </summary>
    private static SkillLevel[] HealersPowerRungs()
    {
        return
        [
            //   at level    mp   heal
            Rung(F4New(80),  100, 1000),
            Rung(F4At(83),   150, 1250),
            Rung(F4At(85),   200, 1500),
            Rung(F4At(87),   250, 1750),
            Rung(F4At(90),   300, 2000),
        ];

        // HealPowerFlat adds a fixed amount, not a percentage, so 1250 means +1250 on a heal.
        static SkillLevel Rung((int Sp, int Gold) price, int mp, int heal) => new()
        {
            MpCost = mp, SpCost = price.Sp, GoldCost = price.Gold, HealPowerFlat = heal,
            Description = $"For 15 seconds your heals land for +{heal}.",
        };
    }

    /// <summary>
    /// Heal and Cleanse are combined, so the dispel mask and limit sit beside Power. The base Power
    /// and MpCost repeat the first rung.
    /// </summary>
    private static SkillDef HealerPartyBlessingDef() => new(HealerPartyBlessing, "Healer Party Blessing", BaseClass.Mage,
        SkillEffect.Heal | SkillEffect.Cleanse)
    {
        Category = SkillCategory.Heal, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 1000,
        MpCost = 272, CastTicks = 30, CooldownTicks = 90, Power = 780, SpCost = 500_000_000,
        DispelMask = SkillEffect.AnyDot, DispelMaxLevel = 10,
        Description = "Heals your whole party and cures their bleed and poison in one cast.",
        Levels = HealerPartyBlessingRungs(),
    };

    /// <summary>
    /// Eight rungs, one per character level from 83 to 90.
    /// </summary>
    private static SkillLevel[] HealerPartyBlessingRungs()
    {
        // The length of this array decides how many rungs are built. The mp array has to be at
        // least as long, or building the skill throws an index error.
        int[] power = [780, 790, 800, 830, 860, 900, 950, 1000];
        int[] mp = [272, 276, 280, 284, 288, 292, 296, 300];
        return Rungs(power.Length, i =>
        {
            // Index 0 is learning the skill at 83; after that the index is added to 83, so i = 1
            // is priced at 84 and i = 7 at 90.
            var (sp, gold) = i == 0 ? F4New(83) : F4At(83 + i);
            return new()
            {
                Power = power[i], MpCost = mp[i], SpCost = sp, GoldCost = gold, DispelMaxLevel = 10,
                Description = $"Heals your party for {power[i]} and cures their bleed and poison.",
            };
        });
    }

    /// <summary>
    /// MaxTargets is 11 because the caster is counted beside the ten allies. The falloff is in
    /// points of maximum HP: the worst hurt gets 30%, the next 28%, and the eleventh 30 − 10 × 2 =
    /// 10%. Raising MaxTargets to 16 at this falloff would bring the last target to nothing.
    /// </summary>
    private static SkillDef UrgentGreatHealDef() => new(UrgentGreatHeal, "Urgent Great Heal", BaseClass.Mage, SkillEffect.Heal)
    {
        Category = SkillCategory.Heal, TargetMode = TargetMode.FriendlyInRadius, AreaRadius = 1000, MaxTargets = 11,
        TargetFalloff = 0.02f,
        MpCost = 500, CastTicks = 30, CooldownTicks = 50, SpCost = 500_000_000,
        Magnitudes = [new(SkillEffect.Heal, 0.3f)],
        ConsumableId = ItemCatalog.SkillStone, ConsumableAmount = 5,
        Replaces = [UrgentHeal],
        Description = "Finds the ten most badly hurt allies within 900, plus yourself, and heals them worst-first — 30% of "
            + "their own maximum HP for the worst, 2% less for each one after, down to 10%. Consumes 5 Skill Stones.",
        Levels = [FourthNewRung(83, mp: 500)],
    };

    /// <summary>
    /// The mirror of Life Restoration: a magnitude of 1 is a full refill, here for MP, and 0.5 is
    /// half, here for HP.
    /// </summary>
    private static SkillDef ElvenRestorationDef() => Restoration(ElvenRestoration, "Elven Restoration",
        SkillEffect.Heal | SkillEffect.RestoreMp,
        [new(SkillEffect.RestoreMp, 1), new(SkillEffect.Heal, 0.5f)],
        "Refills your whole party's MP completely and half their HP. Once an hour.");

    private static SkillDef LifeRestorationDef() => Restoration(LifeRestoration, "Life Restoration",
        SkillEffect.Heal | SkillEffect.RestoreMp,
        [new(SkillEffect.Heal, 1), new(SkillEffect.RestoreMp, 0.5f)],
        "Refills your whole party's HP completely and half their MP. Once an hour.");

    /// <summary>
    /// Adds a timed part to the instant refill, so it needs the duration, key and rank that the
    /// other two restorations go without. The 30% on heals received is a field of its own, not one
    /// of the magnitudes.
    /// </summary>
    private static SkillDef SpiritRestorationDef() => Restoration(SpiritRestoration, "Spirit Restoration",
        SkillEffect.Heal | SkillEffect.BuffHpRegen | SkillEffect.RestoreMp,
        [new(SkillEffect.Heal, 0.3f), new(SkillEffect.RestoreMp, 0.3f)],
        "Restores 30% of your party's HP and MP, and for 15 seconds every heal they receive is 30% stronger. Once an hour.")
        with
    {
        DurationTicks = 150,
        BuffHealReceivedPct = 0.3f,
        BuffKey = "spirit_restoration",
        Rank = 1,
    };

    /// <summary>
    /// Holds what the three refills share. 36000 ticks are 3600 seconds, the hour that the callers'
    /// texts promise, so a new cooldown means editing those texts too.
    /// </summary>
    private static SkillDef Restoration(
        string id, string name, SkillEffect effect, EffectMagnitude[] magnitudes, string description) =>
        new(id, name, BaseClass.Mage, effect)
        {
            Category = SkillCategory.Heal, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 900, FixedCooldown = true,
            MpCost = 300, CastTicks = 50, CooldownTicks = 36000, Range = 900, SpCost = 500_000_000,
            Magnitudes = magnitudes,
            Description = description,
            Levels = [FourthNewRung(83, mp: 300)],
        };

    /// <summary>
    /// The second rung's gain is a MagicCritRateDebuff and not a magnitude, which is why the list
    /// of second extras is empty. Resistance and magic accuracy are set on the definition and so
    /// don't vary between rungs.
    /// </summary>
    private static SkillDef HolyMarkDef() => Mark(HolyMark, "Holy Mark",
        "The Elf's Mark also grants +15% resistance to Spirit debuffs, +4 magic accuracy, +20% magic critical rate and +20% "
            + "maximum MP.",
        [new(SkillEffect.BuffMagicCritRate, 0.2f), new(SkillEffect.BuffMp, 0.2f)],
        "Spells cast at you are 10% less likely to land a critical.",
        [], magicCritRateDebuff: 0.1f) with
    {
        CcResistMagical = 0.15f,
        BuffMagicAccuracy = 4,
    };

    /// <summary>
    /// Accuracy is marked Flat because 4 is a number of points; the entries beside it are
    /// fractions, where 4 would mean 400%.
    /// </summary>
    private static SkillDef LifeMarkDef() => Mark(LifeMark, "Life Mark",
        "The Human's Mark also grants +10% resistance to Constitution debuffs, +4 accuracy, +20% physical critical rate and "
            + "+20% maximum HP.",
        [
            new(SkillEffect.BuffAccuracy, 4, ModifierMode.Flat),
            new(SkillEffect.BuffCritRate, 0.2f),
            new(SkillEffect.BuffHp, 0.2f),
        ],
        "Blows aimed at you are 10% less likely to land a critical.",
        [new(SkillEffect.BuffCritRateResist, 0.1f)]) with
    {
        CcResistPhysical = 0.1f,
    };

    /// <summary>
    /// The critical damage "of both kinds" is split: the physical part is a magnitude and the magic
    /// part the MagicCritDamage field. Accuracy is split in the same way, 3 flat points in the list
    /// and 3 in BuffMagicAccuracy.
    /// </summary>
    private static SkillDef BloodMarkDef() => Mark(BloodMark, "Blood Mark",
        "The Demon's Mark also grants +5% melee vampirism, +3 accuracy, +20% critical damage of both kinds, and +20% HP and "
            + "MP regeneration.",
        [
            new(SkillEffect.BuffMeleeVamp, 0.05f),
            new(SkillEffect.BuffAccuracy, 3, ModifierMode.Flat),
            new(SkillEffect.BuffCritDamage, 0.2f),
            new(SkillEffect.BuffHpRegen, 0.2f),
            new(SkillEffect.BuffMpRegen, 0.2f),
        ],
        "Physical criticals that land on you deal 30% less extra damage.",
        [new(SkillEffect.BuffCritDmgResist, 0.3f)]) with
    {
        MagicCritDamage = 0.2f,
        BuffMagicAccuracy = 3,
    };

    // The second rung keeps everything of the first and adds to it.
    private static SkillDef Mark(
        string id, string name, string extraText, EffectMagnitude[] extras,
        string secondText, EffectMagnitude[] secondExtras, float magicCritRateDebuff = 0)
    {
        // Priced as a new skill at level 78. The second rung reuses this SP figure and takes just
        // its gold from level 83.
        var (sp, gold) = F4New(78);
        EffectMagnitude[] first =
        [
            new(SkillEffect.BuffPhysAtk, 0.1f),
            new(SkillEffect.BuffMagAtk, 0.1f),
            new(SkillEffect.BuffDef, 0.2f),
            new(SkillEffect.BuffMagicDef, 0.2f),
            new(SkillEffect.BuffAtkSpeed, 0.2f),
            new(SkillEffect.BuffCastSpeed, 0.2f),
            .. extras,
        ];
        // Built by extending first, so a change to the shared bonuses or to a mark's own extras
        // reaches both rungs.
        EffectMagnitude[] second = [.. first, .. secondExtras];
        var text = "P.Atk and M.Atk +10%, both defences +20%, attack and cast speed +20% — and move speed −10% — for five "
            + $"minutes. {extraText} Consumes 4 Skill Stones. Only one Mark at a time.";
        // The effect flags come from the fuller list, so they cover bonuses that start at the
        // second rung. MarkKey is common to the three marks, which is what ties them together as
        // one at a time; a mark with its own key would stand apart.
        return new(id, name, BaseClass.Mage, EffectsOf(second))
        {
            Category = SkillCategory.Buff,
            MpCost = 150, CastTicks = 50, CooldownTicks = 50, Range = 900, DurationTicks = 3000, SpCost = sp,
            Magnitudes = first, MoveSpeedPenaltyPct = MarkSpeedPenalty,
            BuffKey = MarkKey, Rank = 1, SharesLadderKey = true,
            ConsumableId = ItemCatalog.SkillStone, ConsumableAmount = 4,
            Description = text,
            Levels =
            [
                new() { MpCost = 150, SpCost = sp, GoldCost = gold, Magnitudes = first, Description = text },
                new()
                {
                    MpCost = 150, SpCost = sp, GoldCost = F4At(83).Gold,
                    Magnitudes = second, MagicCritRateDebuff = magicCritRateDebuff, Description = $"{text} {secondText}",
                },
            ],
        };
    }
}
