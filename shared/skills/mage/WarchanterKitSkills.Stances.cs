/*
 * Builds six toggle skills, two per race, from tables of numbers read by rung index. Each
 * definition shapes its rungs through StanceRung, which adds price, MP drain and surcharge, and
 * hands the array to Stance, which derives the skill's own values and effect flags from it.
 * Equipment demands are added afterwards to the finished definition, since Stance takes no
 * argument for them. A table shorter than the ladder that reads it makes building the definition
 * throw.
 */
namespace Game.Shared;

// The Warchanter's stances: each race has one that hardens the body and one that sharpens its weapon. They drain MP as
// long as they last, and most make every other skill dearer.
public static partial class SkillCatalog
{
    /// <summary>
    /// Positive means dearer here; StanceRung flips the sign when it stores the value.
    /// </summary>
    private const float StanceMpSurcharge = 0.15f;
    private const float SharpenElfMAcc = 20;

    /// <summary>
    /// The rung index doubles as the slot, so ReinforceHuman must not be longer than
    /// StanceMpPerSec.
    /// </summary>
    private static SkillDef ReinforcementDef() => Stance(Reinforcement, "Reinforcement",
        "Brace yourself: the defence of plate, for as long as you can pay for it.",
        Rungs(ReinforceHuman.Length, i =>
        {
            var defence = new EffectMagnitude(SkillEffect.BuffDef, ReinforceHuman[i]);
            var critical = new EffectMagnitude(SkillEffect.BuffCritDmgResist, 0.15f);
            var text = $"P.Def +{ReinforceHuman[i] * 100:0.#}%, P.Crit Damage Resist 15%";
            // Bow resistance starts at the sixth rung, i = 5. The skill's flags include it all the
            // same, because Stance gathers them over the whole ladder.
            return i < 5
                ? StanceRung(i, [defence, critical], text)
                : StanceRung(i, [defence, critical, new(SkillEffect.BuffBowResist, 0.16f)], text + ", Bow Resistance 16%");
        }));

    private static SkillDef ReinforcementDemonDef() => Stance(ReinforcementDemon, "Reinforcement",
        "Brace yourself: the defence of plate, for as long as you can pay for it.",
        Rungs(ReinforceDemon.Length, i => StanceRung(i,
            [
                new(SkillEffect.BuffDef, ReinforceDemon[i]),
                new(SkillEffect.BuffCritRateResist, 0.08f),
                new(SkillEffect.BuffCritDmgResist, 0.08f),
            ],
            $"P.Def +{ReinforceDemon[i] * 100:0.#}%, P.Crit Rate Resist 8%, P.Crit Damage Resist 8%")));

    private static SkillDef ReinforcementElfDef() => Stance(ReinforcementElf, "Reinforcement",
        "Brace yourself: the defence of leather, for as long as you can pay for it.",
        Rungs(ReinforceElf.Length, i => StanceRung(i,
            [new(SkillEffect.BuffDef, ReinforceElf[i]), new(SkillEffect.BuffCritRateResist, 0.15f)],
            $"P.Def +{ReinforceElf[i] * 100:0.##}%, P.Crit Rate Resist 15%")));

    private static SkillDef SharpeningDef()
    {
        // Two single rungs and five that share shield values and differ by slot and surcharge,
        // seven in all. The count is fixed here, while the demon's and elf's ladders follow
        // SharpenSlots.Length, so a longer slot table would not lengthen this one.
        return Stance(Sharpening, "Sharpening",
            "Set your shield: it blocks more often and turns more of the blow. Requires a shield.",
            [
                Rung(0, 0.15f, 0.5f, "Shield Reduction +15%, Shield Rate +50%"),
                Rung(1, 0.2f, 0.7f, "Shield Reduction +20%, Shield Rate +70%"),
                ..Rungs(5, i => Rung(i + 2, 0.25f, 0.85f, "Shield Reduction +25%, Shield Rate +85%, P.Def +10%",
                    new EffectMagnitude(SkillEffect.BuffDef, 0.1f))),
            ]) with { RequiredShield = ShieldGate.Required };

        // The index picks both slot and surcharge, so SharpenSlots and SharpenHumanSurcharge must
        // stay aligned.
        static SkillLevel Rung(int i, float reduction, float rate, string text, params EffectMagnitude[] more) => StanceRung(
            SharpenSlots[i],
            [new(SkillEffect.BuffShieldDef, reduction), new(SkillEffect.BuffBlockChance, rate), ..more],
            text, SharpenHumanSurcharge[i]);
    }

    private static SkillDef SharpeningDemonDef() => Stance(SharpeningDemon, "Sharpening",
        "Tune the staff: surer blows, and a little of the shield's and the fangs' craft. Requires a two-handed blunt.",
        Rungs(SharpenSlots.Length, i =>
        {
            // Physical accuracy is a magnitude, while magic accuracy travels as a separate rung
            // field, passed to StanceRung at the end.
            EffectMagnitude[] magnitudes = [new(SkillEffect.BuffAccuracy, SharpenDemonAcc[i], ModifierMode.Flat)];
            var text = $"P.Accuracy +{SharpenDemonAcc[i]}, M.Accuracy +{SharpenDemonMAcc[i]}";
            // Zero in the table means the rung lacks this bonus, and neither magnitude nor text is
            // added. An entry of 0.05f would give both spell damage effects 0.05 and add ",
            // PVE/PVP spell power +5%".
            if (SharpenDemonSpell[i] is > 0 and var spell)
            {
                magnitudes =
                    [..magnitudes, new(SkillEffect.BuffPveMagicDamage, spell), new(SkillEffect.BuffPvpMagicDamage, spell)];
                text += $", PVE/PVP spell power +{spell * 100:0.##}%";
            }
            if (SharpenDemonPDef[i] is > 0 and var defence)
            {
                magnitudes = [..magnitudes, new(SkillEffect.BuffDef, defence)];
                text += $", P.Def +{defence * 100:0.##}%";
            }
            return StanceRung(SharpenSlots[i], magnitudes, text, magicAccuracy: SharpenDemonMAcc[i]);
        })) with { RequiredWeapon = WeaponType.Blunt, RequiredHands = WeaponHands.Two };

    /// <summary>
    /// Magic accuracy is one constant for the whole ladder, where the demon's comes from a table.
    /// </summary>
    private static SkillDef SharpeningElfDef() => Stance(SharpeningElf, "Sharpening",
        "Quicken the fangs: harder to hit, and your spells find their mark. Requires duals.",
        Rungs(SharpenSlots.Length, i => StanceRung(SharpenSlots[i],
            [
                new(SkillEffect.BuffEvasion, SharpenElfEva[i], ModifierMode.Flat),
                new(SkillEffect.BuffPveMagicDamage, SharpenElfSpell[i]),
                new(SkillEffect.BuffPvpMagicDamage, SharpenElfSpell[i]),
            ],
            $"Evasion +{SharpenElfEva[i]}, PVE/PVP spell power +{SharpenElfSpell[i] * 100:0.##}%, M.Acc +{SharpenElfMAcc:0}",
            magicAccuracy: SharpenElfMAcc))) with { RequiredWeapon = WeaponType.Dual };

    /// <summary>
    /// Needs at least one rung, each with Magnitudes: the first supplies the skill's own cost,
    /// drain, magnitudes and magic accuracy. Its surcharge is used only if no rung has a zero;
    /// otherwise the skill's is 0 and the rungs keep their own. The id is also the buff key, so no
    /// two stances with different ids share one.
    /// </summary>
    private static SkillDef Stance(string id, string name, string description, SkillLevel[] levels)
    {
        // A rung without a surcharge would inherit one from the skill.
        var surcharge = levels.Any(rung => rung.PhysMpCostPct == 0) ? 0 : levels[0].PhysMpCostPct;
        var effects = SkillEffect.None;
        // The union is needed because an upper rung can grant effects the first one lacks.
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
        // The slot sets the price, not the rung's place in its own ladder. Slots within KitSp cost
        // SP alone; later ones are priced by F4 with a step of 2.
        var (sp, gold) = WcKitPrice(slot, step: 2);
        var drain = StanceMpPerSec[slot];
        var dearer = surcharge > 0 ? $"; MP Consumption +{surcharge * 100:0.#}%" : "";
        // Switching on costs as much as one second of upkeep. The surcharge is negated because a
        // positive value in these fields is a saving: 0.15f is stored as −0.15f and shown as "MP
        // Consumption +15%".
        return new()
        {
            MpCost = drain, MpPerSecond = drain, SpCost = sp, GoldCost = gold,
            Magnitudes = magnitudes, MagicAccuracy = magicAccuracy, PhysMpCostPct = -surcharge, MagicMpCostPct = -surcharge,
            Description = $"{text}{dearer}; drains {drain} MP per second.",
        };
    }
}
