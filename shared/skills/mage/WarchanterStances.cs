/*
 * Builds the toggle SkillDefs that raise defence or tune a weapon, one method for each stance and
 * race. Each method turns its per-rung tables into SkillLevels through StanceRung, which adds
 * drain, price and surcharge, and passes them to Stance, which derives the skill's own fields from
 * the rungs. A Reinforcement has 21 rungs, one per slot of the ladder; a Sharpening has seven, at
 * the slots in SharpenSlots. Tables are read in parallel by index, so lengthening one means
 * lengthening those read with it.
 */
using static Game.Shared.SkillCatalog;
using static Game.Shared.WarchanterKitSkills;

namespace Game.Shared;

// The Warchanter's stances: each race has one that hardens the body and one that sharpens its weapon. They drain MP as
// long as they last, and most make every other skill dearer.
internal static class WarchanterStances
{
    /// <summary>
    /// Indexed by slot, 0 to 20. It must reach as far as the longest Reinforce table and the
    /// highest value in SharpenSlots, or StanceRung would index past its end.
    /// </summary>
    private static readonly int[] StanceMpPerSec = [2, 2, 3, 3, 4, 4, 5, 5, 6, 6, 7, 7, 8, 8, 8, 8, 8, 8, 8, 8, 8];
    /// <summary>
    /// P.Def bonus by rung, as fractions; the length of the table sets the number of rungs. The
    /// step is half a point, except from 28% to 36% at index 13 and a full point at the end.
    /// </summary>
    private static readonly float[] ReinforceHuman =
        [0.22f, 0.225f, 0.23f, 0.235f, 0.24f, 0.245f, 0.25f, 0.255f, 0.26f, 0.265f, 0.27f, 0.275f, 0.28f, 0.36f, 0.365f,
         0.37f, 0.375f, 0.38f, 0.385f, 0.39f, 0.4f];
    private static readonly float[] ReinforceDemon =
        [0.22f, 0.225f, 0.23f, 0.235f, 0.24f, 0.245f, 0.25f, 0.255f, 0.26f, 0.265f, 0.27f, 0.275f, 0.28f, 0.29f, 0.3f,
         0.305f, 0.31f, 0.315f, 0.32f, 0.325f, 0.33f];
    private static readonly float[] ReinforceElf =
        [0.09f, 0.0925f, 0.095f, 0.0975f, 0.1f, 0.1025f, 0.105f, 0.1075f, 0.11f, 0.1125f, 0.115f, 0.1175f, 0.12f, 0.15f,
         0.155f, 0.16f, 0.165f, 0.17f, 0.175f, 0.18f, 0.185f];
    /// <summary>
    /// Rung 3, for example, stands at slot 13, so it drains 8 MP per second and has the price of
    /// the fourteenth Reinforcement rung.
    /// </summary>
    private static readonly int[] SharpenSlots = [0, 5, 10, 13, 15, 18, 20];
    /// <summary>
    /// The 0 at the end makes Stance set the surcharge of the whole skill to 0.
    /// </summary>
    private static readonly float[] SharpenHumanSurcharge = [0.15f, 0.15f, 0.15f, 0.15f, 0.1f, 0.05f, 0];
    private static readonly int[] SharpenDemonAcc = [4, 5, 6, 7, 8, 9, 10];
    private static readonly int[] SharpenDemonMAcc = [1, 2, 3, 4, 5, 6, 7];
    /// <summary>
    /// A zero here or in SharpenDemonPDef means that the rung goes without the effect, not that it
    /// has one of strength 0.
    /// </summary>
    private static readonly float[] SharpenDemonSpell = [0, 0.02f, 0.04f, 0.04f, 0.05f, 0.05f, 0.06f];
    private static readonly float[] SharpenDemonPDef = [0, 0, 0.05f, 0.05f, 0.05f, 0.05f, 0.05f];
    private static readonly int[] SharpenElfEva = [5, 7, 9, 9, 10, 11, 12];
    private static readonly float[] SharpenElfSpell = [0.04f, 0.06f, 0.08f, 0.09f, 0.1f, 0.11f, 0.12f];
    private const float StanceMpSurcharge = 0.15f;
    private const float SharpenElfMAcc = 20;

    internal static SkillDef ReinforcementDef() => Stance(Reinforcement, "Reinforcement",
        "Brace yourself: the defence of plate, for as long as you can pay for it.",
        Rungs(ReinforceHuman.Length, i =>
        {
            var defence = new EffectMagnitude(SkillEffect.BuffDef, ReinforceHuman[i]);
            var critical = new EffectMagnitude(SkillEffect.BuffCritDmgResist, 0.15f);
            var text = $"P.Def +{ReinforceHuman[i] * 100:0.#}%, P.Crit Damage Resist 15%";
            // Bow resistance joins at the sixth rung. Its flag still reaches the skill, since
            // Stance gathers the flags of all rungs.
            return i < 5
                ? StanceRung(i, [defence, critical], text)
                : StanceRung(i, [defence, critical, new(SkillEffect.BuffBowResist, 0.16f)], text + ", Bow Resistance 16%");
        }));

    internal static SkillDef ReinforcementDemonDef() => Stance(ReinforcementDemon, "Reinforcement",
        "Brace yourself: the defence of plate, for as long as you can pay for it.",
        Rungs(ReinforceDemon.Length, i => StanceRung(i,
            [
                new(SkillEffect.BuffDef, ReinforceDemon[i]),
                new(SkillEffect.BuffCritRateResist, 0.08f),
                new(SkillEffect.BuffCritDmgResist, 0.08f),
            ],
            $"P.Def +{ReinforceDemon[i] * 100:0.#}%, P.Crit Rate Resist 8%, P.Crit Damage Resist 8%")));

    /// <summary>
    /// The text needs two decimals because the early steps are a quarter of a point: 0.0925 has to
    /// read 9.25%.
    /// </summary>
    internal static SkillDef ReinforcementElfDef() => Stance(ReinforcementElf, "Reinforcement",
        "Brace yourself: the defence of leather, for as long as you can pay for it.",
        Rungs(ReinforceElf.Length, i => StanceRung(i,
            [new(SkillEffect.BuffDef, ReinforceElf[i]), new(SkillEffect.BuffCritRateResist, 0.15f)],
            $"P.Def +{ReinforceElf[i] * 100:0.##}%, P.Crit Rate Resist 15%")));

    internal static SkillDef SharpeningDef()
    {
        // The last five rungs have equal effects and differ in slot and surcharge: i from 0 to 4
        // becomes rung 2 to 6, where the surcharge falls from 15% to 0 while the drain goes from 7
        // to 8.
        return Stance(Sharpening, "Sharpening",
            "Set your shield: it blocks more often and turns more of the blow. Requires a shield.",
            [
                Rung(0, 0.15f, 0.5f, "Shield Reduction +15%, Shield Rate +50%"),
                Rung(1, 0.2f, 0.7f, "Shield Reduction +20%, Shield Rate +70%"),
                .. Rungs(5, i => Rung(i + 2, 0.25f, 0.85f, "Shield Reduction +25%, Shield Rate +85%, P.Def +10%",
                    new EffectMagnitude(SkillEffect.BuffDef, 0.1f))),
            ]) with
        {
            RequiredShield = ShieldGate.Required,
        };

        static SkillLevel Rung(int i, float reduction, float rate, string text, params EffectMagnitude[] more) => StanceRung(
            SharpenSlots[i],
            [new(SkillEffect.BuffShieldDef, reduction), new(SkillEffect.BuffBlockChance, rate), .. more],
            text, SharpenHumanSurcharge[i]);
    }

    internal static SkillDef SharpeningDemonDef() => Stance(SharpeningDemon, "Sharpening",
        "Tune the staff: surer blows, and a little of the shield's and the fangs' craft. Requires a two-handed blunt.",
        Rungs(SharpenSlots.Length, i =>
        {
            EffectMagnitude[] magnitudes = [new(SkillEffect.BuffAccuracy, SharpenDemonAcc[i], ModifierMode.Flat)];
            var text = $"P.Accuracy +{SharpenDemonAcc[i]}, M.Accuracy +{SharpenDemonMAcc[i]}";
            // The pattern matches only a positive value. Rung 0 gets neither extra, rung 1 gets 2%
            // spell power, and rung 2 gets 4% spell power and 5% P.Def.
            if (SharpenDemonSpell[i] is > 0 and var spell)
            {
                magnitudes =
                    [.. magnitudes, new(SkillEffect.BuffPveMagicDamage, spell), new(SkillEffect.BuffPvpMagicDamage, spell)];
                text += $", PVE/PVP spell power +{spell * 100:0.##}%";
            }
            if (SharpenDemonPDef[i] is > 0 and var defence)
            {
                magnitudes = [.. magnitudes, new(SkillEffect.BuffDef, defence)];
                text += $", P.Def +{defence * 100:0.##}%";
            }
            // Magic accuracy travels in its own SkillLevel field, not as a magnitude, so it adds
            // no effect flag.
            return StanceRung(SharpenSlots[i], magnitudes, text, magicAccuracy: SharpenDemonMAcc[i]);
        })) with
    {
        RequiredWeapon = WeaponType.Blunt,
        RequiredHands = WeaponHands.Two,
    };

    internal static SkillDef SharpeningElfDef() => Stance(SharpeningElf, "Sharpening",
        "Quicken the fangs: harder to hit, and your spells find their mark. Requires duals.",
        Rungs(SharpenSlots.Length, i => StanceRung(SharpenSlots[i],
            [
                new(SkillEffect.BuffEvasion, SharpenElfEva[i], ModifierMode.Flat),
                new(SkillEffect.BuffPveMagicDamage, SharpenElfSpell[i]),
                new(SkillEffect.BuffPvpMagicDamage, SharpenElfSpell[i]),
            ],
            $"Evasion +{SharpenElfEva[i]}, PVE/PVP spell power +{SharpenElfSpell[i] * 100:0.##}%, M.Acc +{SharpenElfMAcc:0}",
            magicAccuracy: SharpenElfMAcc))) with
    {
        RequiredWeapon = WeaponType.Dual,
    };

    /// <summary>
    /// Needs at least one rung, as cost, drain, magnitudes and magic accuracy are taken from
    /// levels[0]. The skill's surcharge comes to 0 for the human Sharpening and to -0.15 for the
    /// other stances here.
    /// </summary>
    private static SkillDef Stance(string id, string name, string description, SkillLevel[] levels)
    {
        // A rung without a surcharge would inherit one from the skill.
        var surcharge = levels.Any(rung => rung.PhysMpCostPct == 0) ? 0 : levels[0].PhysMpCostPct;
        var effects = SkillEffect.None;
        // Later rungs can bring effects that the first lacks, such as P.Def in the human
        // Sharpening, so the flags are joined over all of them.
        foreach (var rung in levels)
            effects |= EffectsOf(rung.Magnitudes!);
        return new(id, name, BaseClass.Mage, effects)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, Toggle = true,
            MpCost = levels[0].MpCost, MpPerSecond = levels[0].MpPerSecond,
            Magnitudes = levels[0].Magnitudes, BuffMagicAccuracy = levels[0].MagicAccuracy,
            PhysMpCostPct = surcharge, MagicMpCostPct = surcharge,
            BuffKey = id, Rank = 1,
            Description = "Toggle. " + description,
            Levels = levels,
        };
    }

    // The slot is the step of the long ladder at which the rung stands; it sets drain and price.
    private static SkillLevel StanceRung(
        int slot, EffectMagnitude[] magnitudes, string text, float surcharge = StanceMpSurcharge, float magicAccuracy = 0)
    {
        var (sp, gold) = WcKitPrice(slot, step: 2);
        var drain = StanceMpPerSec[slot];
        // Shown as a positive percentage but stored negated below: in the cost fields a negative
        // value makes skills dearer, so -0.15 means 15% more MP.
        var dearer = surcharge > 0 ? $"; MP Consumption +{surcharge * 100:0.#}%" : "";
        // MpCost equals the drain, so switching the stance on costs as much as one second of
        // keeping it. At slot 0 both are 2.
        return new()
        {
            MpCost = drain, MpPerSecond = drain, SpCost = sp, GoldCost = gold,
            Magnitudes = magnitudes, MagicAccuracy = magicAccuracy, PhysMpCostPct = -surcharge, MagicMpCostPct = -surcharge,
            Description = $"{text}{dearer}; drains {drain} MP per second.",
        };
    }
}
