/*
 * Builds the nuker's fourth-class skills: a shield passive, a health-burning stance and a spell
 * empowerment for each of three races. All is the entry point and returns one flat array.
 * SpellEmpowerment yields four definitions for a race, the buff itself and three riders, so All
 * spreads its result into the list. The buff points at its riders by id, so both are made together
 * from the same strings. Prices come from FourthNewRung, F4New and NukerBursts.NukerUltimateGold.
 * Durations count ten ticks to the second, so 6000 is ten minutes.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// What the nuker gains in the fourth class. An empowerment answers blows with a rider, a skill that nobody learns.
internal static class Nuker4thSkills
{
    internal static SkillDef[] All() =>
    [
        MageShieldMasteryDef(),
        ForceEmpowermentDef(),
        .. SpellEmpowerment(NukerSpellEmpowermentHuman, Race.Human, 0.12f, [0.25f, 0.2f, 0.15f],
            "a 5% chance to strike back at whoever hits you", NukerEmpowerHumanHit),
        .. SpellEmpowerment(NukerSpellEmpowermentElf, Race.Elf, 0.1f, [0.2f, 0.15f, 0.1f],
            "a 5% chance to cripple whoever hits you", NukerEmpowerElfCurse),
        .. SpellEmpowerment(NukerSpellEmpowermentDemon, Race.Demon, 0.15f, [0.3f, 0.25f, 0.2f],
            "a 5% chance to slow whoever hits you to a crawl", NukerEmpowerDemonCurse),
    ];

    /// <summary>
    /// A positive cost percentage saves mana here: 0.1 reads as −10% MP cost. The empowerments
    /// below use the same fields with a minus sign to make skills dearer.
    /// </summary>
    private static SkillDef MageShieldMasteryDef()
    {
        // One value serves both the skill and its only rung, so the two cannot drift apart.
        // BlockChancePct of −1 takes away the whole block chance, which is the price of the
        // bonuses.
        var passive = new PassiveEffect
        {
            RequiresShield = true, Defence = 100, MpRegenPct = 0.1f, BlockChancePct = -1,
            PhysMpCostPct = 0.1f, MagicMpCostPct = 0.1f,
        };
        return new(MageShieldMastery, "Mage Shield Mastery", BaseClass.Mage, SkillEffect.None)
        {
            Category = SkillCategory.Passive, SpCost = 6_500_000, Passive = passive,
            Description = "With a shield equipped: −10% MP cost, +10% MP regeneration and +100 P.Def — but the shield can "
                + "never block.",
            Levels = [FourthNewRung(76) with { Passive = passive }],
        };
    }

    /// <summary>
    /// The fields on the skill repeat the first rung (14%, 20%, 50 HP), so change both together.
    /// Higher rungs give more attack while the mana surcharge and the health burn shrink.
    /// </summary>
    private static SkillDef ForceEmpowermentDef()
    {
        return new(ForceEmpowerment, "Force Empowerment", BaseClass.Mage, SkillEffect.BuffMagAtk)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, Toggle = true,
            HpPerSecond = 50, SpCost = 16_000_000,
            Magnitudes = [new(SkillEffect.BuffMagAtk, 0.14f)],
            PhysMpCostPct = -0.2f, MagicMpCostPct = -0.2f,
            BuffKey = "nuker_force_empowerment", Rank = 1, CountsTowardBuffLimit = false,
            Description = "Stance. Your magic hits far harder, paid for in mana and in blood.",
            Levels =
            [
                //  level  atk    mp     hp
                Rung(78, 0.14f, 0.2f,  50),
                Rung(80, 0.15f, 0.15f, 40),
                Rung(82, 0.16f, 0.1f,  30),
            ],
        };

        // Takes the surcharge as a positive share and negates it for the cost fields, while the
        // text prints it as it is: 0.15 becomes −0.15 and "15% more MP". Whatever else
        // FourthNewRung set for the level is kept.
        static SkillLevel Rung(int level, float attack, float surcharge, int hpPerSecond) => FourthNewRung(level) with
        {
            Magnitudes = [new(SkillEffect.BuffMagAtk, attack)],
            PhysMpCostPct = -surcharge,
            MagicMpCostPct = -surcharge,
            HpPerSecond = hpPerSecond,
            Description = $"Stance. +{attack * 100:0}% M.Atk, every skill costs {surcharge * 100:0}% more MP, "
                + $"and you burn {hpPerSecond} HP a second.",
        };
    }

    /// <summary>
    /// The surcharges array sets the number of rungs, while the riders are fixed at three, so it
    /// must hold three values to keep a rider for each rung.
    /// </summary>
    private static SkillDef[] SpellEmpowerment(
        string id, Race race, float attack, float[] surcharges, string rider, string riderId)
    {
        // The prefix gets the rung number, so the human ids run from nuker_empower_human_hit_1 to
        // nuker_empower_human_hit_3.
        string[] riders = [riderId + "1", riderId + "2", riderId + "3"];
        // Only the first rung charges these skill points and this gold; the later two cost no SP
        // and NukerUltimateGold each.
        var (sp, gold) = F4New(80);
        var empowerment = new SkillDef(id, "Spell Empowerment", BaseClass.Mage, SkillEffect.BuffMagAtk)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly,
            MpCost = 100, CastTicks = 10, CooldownTicks = 50, DurationTicks = 6000, SpCost = sp,
            Magnitudes = [new(SkillEffect.BuffMagAtk, attack)], MagicMpCostPct = -surcharges[0],
            ProcChance = 0.05f, ProcCooldownTicks = 100, ProcOnDamaged = true, ProcVictimRungs = riders,
            BuffKey = "nuker_spell_empowerment", Rank = 1, SharesLadderKey = true,
            Description = $"Ten minutes of borrowed force: +{attack * 100:0}% M.Atk at the price of dearer spells, and {rider}.",
            Levels = Rungs(surcharges.Length, i => new()
            {
                MpCost = 100, SpCost = i == 0 ? sp : 0, GoldCost = i == 0 ? gold : NukerBursts.NukerUltimateGold,
                Magnitudes = [new(SkillEffect.BuffMagAtk, attack)], MagicMpCostPct = -surcharges[i],
                Description = $"For 10 minutes: +{attack * 100:0}% M.Atk, spells cost {surcharges[i] * 100:0}% more MP, "
                    + $"and {rider}.",
            }),
        };
        // The index is zero-based: the rider ending in 1 gets i = 0.
        return [empowerment, .. riders.Select((riderSkill, i) => EmpowermentRider(riderSkill, race, i))];
    }

    /// <summary>
    /// Only the human rider grows, with power 47, 51 and 55. The curses ignore i, so their three
    /// ids carry equal effects. Any race other than Human or Elf gets the demon curse.
    /// </summary>
    private static SkillDef EmpowermentRider(string id, Race race, int i) => race switch
    {
        Race.Human => ArcaneRecoil(id, power: 47 + 4 * i),
        Race.Elf => EmpowermentCurse(id, "Chilled", "nuker_empower_elf",
            [new(SkillEffect.Slow, 0.3f), new(SkillEffect.BuffMagicDef, -0.1f)],
            "−30% move speed and −10% M.Def for 10s."),
        _ => EmpowermentCurse(id, "Sapped", "nuker_empower_demon",
            [new(SkillEffect.DebuffAtkSpeed, 0.23f), new(SkillEffect.DebuffCastSpeed, 0.23f)],
            "−23% attack speed and cast speed for 10s."),
    };

    private static SkillDef ArcaneRecoil(string id, int power) =>
        new(id, "Arcane Recoil", BaseClass.Mage, SkillEffect.MagicDamage)
        {
            Category = SkillCategory.Magic, Power = power,
            Description = $"Arcane backlash, power {power}.",
        };

    /// <summary>
    /// The effect flags are derived from the magnitudes, so a new magnitude needs no second edit.
    /// The three ids of a race share one buff key at Rank 1.
    /// </summary>
    private static SkillDef EmpowermentCurse(
        string id, string name, string buffKey, EffectMagnitude[] magnitudes, string description) =>
        new(id, name, BaseClass.Mage, EffectsOf(magnitudes))
        {
            Category = SkillCategory.Debuff, DurationTicks = 100,
            Magnitudes = magnitudes,
            BuffKey = buffKey, Rank = 1, SharesLadderKey = true,
            Description = description,
        };
}
