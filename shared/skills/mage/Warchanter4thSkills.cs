/*
 * Builds the skill definitions a Warchanter learns in the fourth class, as plain data that All
 * hands over in one array. Each builder fills a SkillDef with the values for the whole skill and a
 * Levels array, where a rung can carry its own cost, magnitudes and text. Rung prices lean on the
 * shared F4At and FourthNewRung helpers, looked up by level. Many figures in the descriptions are
 * typed by hand, so a balance change has to touch both the value and its sentence.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// What the Warchanter gains in the fourth class: two more harmonies and a mark for the whole party.
internal static class Warchanter4thSkills
{
    internal static SkillDef[] All() =>
    [
        BufferShieldMasteryDef(), HarmonyOfTheSoulDef(), HarmonyOfMadnessDef(), UrgentLesserHealDef(), HarmonyMarkDef(),
    ];

    private static SkillDef BufferShieldMasteryDef()
    {
        // Serves as the rung's text and, behind "Passive. ", as the skill's, so the two can't
        // drift apart. The percentages are not computed from the 0.1f values below; change them
        // together.
        const string Gain = "In a robe and carrying a shield: +10% maximum HP and MP and +10% natural regeneration.";
        var passive = new PassiveEffect
        {
            RequiresShield = true, RequiredArmor = ArmorWeights.Robe,
            MaxHpPct = 0.1f, MaxMpPct = 0.1f, HpRegenPct = 0.1f, MpRegenPct = 0.1f,
        };
        return new(BufferShieldMastery, "Buffer Shield Mastery", BaseClass.Mage, SkillEffect.None)
        {
            Category = SkillCategory.Passive, SpCost = 6_500_000,
            Description = "Passive. " + Gain,
            Levels = [FourthNewRung(76) with { Passive = passive, Description = Gain }],
        };
    }

    private static SkillDef HarmonyOfTheSoulDef()
    {
        // No effect flags and no Magnitudes: the benefit sits in the rungs' own fields, and the
        // skill itself carries only cost, timing, targeting and key. Ten ticks make a second, so
        // 3000 ticks are the five minutes of the text and 1200 are two minutes of reuse.
        return new(HarmonyOfTheSoul, "Harmony of the Soul", BaseClass.Mage, SkillEffect.None)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 800,
            MpCost = 279, CastTicks = 10, CooldownTicks = 1200, Range = 600, DurationTicks = 3000, SpCost = 11_000_000,
            BuffKey = "harmony_soul", Rank = 100,
            Description = "Quickens the party's hands and spares their mana: shorter reuse and cheaper skills, and at the "
                + "top healing lands harder and the mind holds.",
            Levels =
            [
                //  level  mp  reuse (magic, physical) and MP cost; healing received, Spirit resistance
                Rung(77, 279, (0.1f,  0.2f),  (0.1f,  0.1f)),
                Rung(78, 279, (0.15f, 0.25f), (0.12f, 0.15f)),
                Rung(79, 279, (0.2f,  0.3f),  (0.15f, 0.2f)),
                Rung(80, 367, (0.2f,  0.3f),  (0.15f, 0.2f), 0.05f),
                Rung(81, 367, (0.2f,  0.3f),  (0.15f, 0.2f), 0.1f),
                Rung(82, 464, (0.2f,  0.3f),  (0.15f, 0.2f), 0.15f, 0.2f),
                Rung(83, 464, (0.2f,  0.3f),  (0.15f, 0.2f), 0.2f,  0.2f),
            ],
        };

        // Rungs 77 to 79 raise the reuse and MP savings; from 80 on these stay at their top and
        // healing received grows, with Spirit resistance joining at 82. Magic comes first in both
        // tuples, and swapped numbers would still compile.
        static SkillLevel Rung(
            int level, int mp, (float Magic, float Phys) reuse, (float Magic, float Phys) cost,
            float healing = 0, float spirit = 0)
        {
            var (sp, gold) = F4At(level);
            // Fractions are shown as whole percents, so a value such as 0.125f would lose its
            // half. Rung 82 reads "−20% magical and −30% physical reuse, −15% magic and −20%
            // physical skill MP cost, +15% healing received, +20% Spirit debuff resistance (5
            // minutes)."
            var text = $"−{reuse.Magic * 100:0}% magical and −{reuse.Phys * 100:0}% physical reuse, "
                + $"−{cost.Magic * 100:0}% magic and −{cost.Phys * 100:0}% physical skill MP cost";
            // A zero bonus stays out of the sentence, so rungs 77 to 79 don't advertise +0%
            // healing.
            if (healing > 0)
                text += $", +{healing * 100:0}% healing received";
            if (spirit > 0)
                text += $", +{spirit * 100:0}% Spirit debuff resistance";
            // Savings are stored as positive fractions: 0.15f in MagicMpCostPct is 15% off. The
            // Warchanter's stances write negative values into the same MP cost fields to make
            // skills dearer.
            return new()
            {
                MpCost = mp, SpCost = sp, GoldCost = gold,
                MagicCooldownPct = reuse.Magic, PhysCooldownPct = reuse.Phys,
                MagicMpCostPct = cost.Magic, PhysMpCostPct = cost.Phys,
                HealReceivedPct = healing, CcResistMagical = spirit,
                Description = text + " (5 minutes).",
            };
        }
    }

    /// <summary>
    /// The flags are listed by hand and name the same seven effects as Magnitudes; an effect added
    /// to one list has to go into the other. The drawbacks are the negative entries: a tenth of
    /// maximum HP and MP, and a flat 8 evasion.
    /// </summary>
    private static SkillDef HarmonyOfMadnessDef() => new(HarmonyOfMadness, "Harmony of Madness", BaseClass.Mage,
        SkillEffect.BuffAtk | SkillEffect.BuffMoveSpeed | SkillEffect.BuffAtkSpeed | SkillEffect.BuffCastSpeed
        | SkillEffect.BuffEvasion | SkillEffect.BuffHp | SkillEffect.BuffMp)
    {
        Category = SkillCategory.Buff, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 800,
        MpCost = 367, CastTicks = 10, CooldownTicks = 1200, Range = 600, DurationTicks = 3000, SpCost = 500_000_000,
        Magnitudes =
        [
            new(SkillEffect.BuffHp, -0.1f),
            new(SkillEffect.BuffMp, -0.1f),
            new(SkillEffect.BuffAtk, 0.08f),
            new(SkillEffect.BuffAtkSpeed, 0.08f),
            new(SkillEffect.BuffCastSpeed, 0.08f),
            new(SkillEffect.BuffMoveSpeed, 8, ModifierMode.Flat),
            new(SkillEffect.BuffEvasion, -8, ModifierMode.Flat),
        ],
        BuffKey = "harmony_madness", Rank = 100,
        Description = "A hymn that trades the party's guard for its edge: less life and mana, more of everything that ends "
            + "a fight.",
        Levels =
        [
            FourthNewRung(83, mp: 367) with
            {
                Description = "−10% maximum HP and MP, +8% attack, attack speed and cast speed, +8 move speed, −8 evasion "
                    + "(5 minutes).",
            },
        ],
    };

    /// <summary>
    /// MaxTargets and TargetFalloff give the figures in the text: five targets, the caster among
    /// them, starting at 0.2 and losing 0.02 per step, so 20, 18, 16, 14 and 12%. Changing any of
    /// the three values makes the hand-written description wrong.
    /// </summary>
    private static SkillDef UrgentLesserHealDef() => new(UrgentLesserHeal, "Urgent Lesser Heal", BaseClass.Mage,
        SkillEffect.Heal)
    {
        Category = SkillCategory.Heal, TargetMode = TargetMode.FriendlyInRadius, AreaRadius = 1000, MaxTargets = 5,
        TargetFalloff = 0.02f,
        MpCost = 250, CastTicks = 30, CooldownTicks = 50, SpCost = 500_000_000,
        Magnitudes = [new(SkillEffect.Heal, 0.2f)],
        ConsumableId = ItemCatalog.SkillStone, ConsumableAmount = 3,
        Description = "Finds the four most badly hurt allies within 1000, plus yourself, and heals them worst-first — 20% "
            + "of their own maximum HP for the worst, 2% less for each one after, down to 12%. Consumes 3 Skill Stones.",
        Levels = [FourthNewRung(83, mp: 250)],
    };

    private static SkillDef HarmonyMarkDef()
    {
        // Both rungs use this text and add their own ending. The −10% move speed is typed here
        // while its value comes from Lightbringer4thSkills.MarkSpeedPenalty, so a change there
        // needs a change here as well.
        const string Gains = "The whole party: +10% attack, +3 accuracy, and +20% to both defences, attack and cast speed, "
            + "physical AND magic critical rate and damage, maximum HP and MP and regeneration, and −10% move speed";
        EffectMagnitude[] first =
        [
            new(SkillEffect.BuffAtk, 0.1f),
            new(SkillEffect.BuffAccuracy, 3, ModifierMode.Flat),
            new(SkillEffect.BuffAtkSpeed, 0.2f),
            new(SkillEffect.BuffCastSpeed, 0.2f),
            new(SkillEffect.BuffDef, 0.2f),
            new(SkillEffect.BuffMagicDef, 0.2f),
            new(SkillEffect.BuffCritRate, 0.2f),
            new(SkillEffect.BuffMagicCritRate, 0.2f),
            new(SkillEffect.BuffCritDamage, 0.2f),
            new(SkillEffect.BuffHp, 0.2f),
            new(SkillEffect.BuffMp, 0.2f),
            new(SkillEffect.BuffHpRegen, 0.2f),
            new(SkillEffect.BuffMpRegen, 0.2f),
        ];
        // Spreading the first rung's list carries any change to it over to the second, which only
        // adds the two resistances.
        EffectMagnitude[] second =
            [.. first, new(SkillEffect.BuffCritRateResist, 0.1f), new(SkillEffect.BuffCritDmgResist, 0.3f)];
        // The flags come from the longer list, since the first would leave out the resistances of
        // the upper rung. The upper rung costs gold but no SP, and overrides the skill's 10 stones
        // with 15. MagicCritDamage and the speed penalty are set once on the skill and not
        // repeated on the rungs.
        return new(HarmonyMark, "Harmony Mark", BaseClass.Mage, EffectsOf(second))
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 800,
            MpCost = 300, CastTicks = 50, CooldownTicks = 1200, Range = 900, DurationTicks = 3000, SpCost = 80_000_000,
            Magnitudes = first, MagicCritDamage = 0.2f, MoveSpeedPenaltyPct = Lightbringer4thSkills.MarkSpeedPenalty,
            BuffKey = MarkKey, Rank = 1, SharesLadderKey = true,
            ConsumableId = ItemCatalog.SkillStone, ConsumableAmount = 10,
            Description = "The party's own Mark. Does not stack with a healer's.",
            Levels =
            [
                FourthNewRung(79, mp: 300) with
                {
                    Magnitudes = first,
                    Description = $"{Gains}, for five minutes. Consumes 10 Skill Stones. Only one Mark at a time.",
                },
                new()
                {
                    MpCost = 300, SpCost = 0, GoldCost = F4At(83).Gold, ConsumableAmount = 15,
                    Magnitudes = second, MagicCritRateDebuff = 0.1f,
                    Description = $"{Gains}; blows and spells aimed at them are 10% less likely to crit and physical criticals "
                        + "deal 30% less extra damage. Five minutes, 15 Skill Stones. Only one Mark at a time.",
                },
            ],
        };
    }
}
