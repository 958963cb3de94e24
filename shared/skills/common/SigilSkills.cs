/*
 * Defines the eighteen sigils and the seven effects that some of them trigger. Sigil builds a
 * plain one with a constant bonus; ProcSigil starts from the same shape without a bonus and adds a
 * chance, a cooldown and the id of the effect to trigger. The triggered effects are skills of
 * their own, built by the methods at the end and listed in All after the sigils. Ten ticks make a
 * second, so the durations and the texts have to be kept in step.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// Passives of the fourth class. Each of the six flavours belongs to a family of class lines and has one sigil for every slot.
internal static class SigilSkills
{
    /// <summary>
    /// Bonuses are fractions, apart from points such as Evasion, Accuracy and BowRange. Signs
    /// follow the field: PvpDamageTakenPct is negative to lower the damage taken, while resistances
    /// are positive. A sigil that triggers something needs its effect in this list as well, since
    /// it refers to it only by id.
    /// </summary>
    internal static SkillDef[] All() =>
    [
        Sigil(HolyPowerSigil, "Holy Power Sigil",
            "Your healing is 5% stronger.",
            new PassiveEffect { HealPowerPct = 0.05f }),
        Sigil(HolyProtectionSigil, "Holy Protection Sigil",
            "Debuffs that contest your Spirit are 10% less likely to land on you.",
            new PassiveEffect { CcResistMagical = 0.1f }),
        ProcSigil(HolySupportSigil, "Holy Support Sigil",
            "When you are hit, a 5% chance to mend 2% of your maximum HP.",
            SigilHolyMend, chance: 0.05f, cooldownTicks: 50, onDamaged: true),
        ProcSigil(FurySigil, "Fury Sigil",
            "When you land a basic attack, a 3% chance to swing 30% faster for 15 seconds.",
            SigilFuryHaste, chance: 0.03f, cooldownTicks: 200, basicAttackOnly: true),
        Sigil(DuelSigil, "Duel Sigil",
            "You take 5% less damage from other players.",
            new PassiveEffect { PvpDamageTakenPct = -0.05f }),
        Sigil(FortitudeSigil, "Fortitude Sigil",
            "Debuffs that contest your Constitution are 5% less likely to land on you.",
            new PassiveEffect { CcResistPhysical = 0.05f }),
        Sigil(SoulSigil, "Soul Sigil",
            "Maximum MP +10%.",
            new PassiveEffect { MaxMpPct = 0.1f }),
        Sigil(SpiritSigil, "Spirit Sigil",
            "MP regeneration +10%.",
            new PassiveEffect { MpRegenPct = 0.1f }),
        ProcSigil(ImmortalitySigil, "Immortality Sigil",
            "When you are hit, a 3% chance to become immortal for 5 seconds — your HP cannot fall, and cannot be healed either.",
            SigilImmortality, chance: 0.03f, cooldownTicks: 200, onDamaged: true),
        Sigil(BodySigil, "Body Sigil",
            "Maximum HP +10%.",
            new PassiveEffect { MaxHpPct = 0.1f }),
        ProcSigil(AegisSigil, "Aegis Sigil",
            "When you are hit, a 3% chance to raise both defences by 25% for 15 seconds.",
            SigilAegisGuard, chance: 0.03f, cooldownTicks: 200, onDamaged: true),
        Sigil(CriticalProtectionSigil, "Critical Protection Sigil",
            "Attackers are 10% less likely to crit you, and their crits hit 10% softer.",
            new PassiveEffect { CritRateResist = 0.1f, CritDmgResist = 0.1f }),
        ProcSigil(FrenzySigil, "Frenzy Sigil",
            "When you attack, a 3% chance to raise both attacks and both speeds by 8% for 15 seconds.",
            SigilFrenzySurge, chance: 0.03f, cooldownTicks: 200),
        Sigil(MageDefenceSigil, "Mage Defence Sigil",
            "Magic defence +7%.",
            new PassiveEffect { MagicDefencePct = 0.07f }),
        ProcSigil(ArcaneSupportSigil, "Arcane Support Sigil",
            "When you attack, a 5% chance to recover 2% of your maximum MP.",
            SigilArcaneWell, chance: 0.05f, cooldownTicks: 50),
        ProcSigil(FocusSigil, "Focus Sigil",
            "When you attack, a 3% chance to raise your critical rate by 5 points for 15 seconds.",
            SigilFocusEdge, chance: 0.03f, cooldownTicks: 200),
        Sigil(AgilitySigil, "Agility Sigil",
            "Evasion +3, and spells aimed at you fail 3 points more often.",
            new PassiveEffect { Evasion = 3, MagicEvasion = 3 }),
        Sigil(AimSigil, "Aim Sigil",
            "With a bow, attack range +100. With any other weapon, accuracy +5.",
            new PassiveEffect { Accuracy = 5, BowRange = 100 }),

        SigilFuryHasteDef(),
        SigilFrenzySurgeDef(),
        SigilAegisGuardDef(),
        SigilFocusEdgeDef(),
        SigilImmortalityDef(),
        SigilHolyMendDef(),
        SigilArcaneWellDef(),
    ];

    /// <summary>
    /// The bonus and the text go both on the skill and on its only level, from the same arguments,
    /// so the two cannot drift apart. ProcSigil passes null, as its benefit comes from the
    /// triggered effect.
    /// </summary>
    private static SkillDef Sigil(string id, string name, string blurb, PassiveEffect? passive) =>
        new(id, name, BaseClass.Fighter, SkillEffect.None)
        {
            Category = SkillCategory.Passive, SpCost = 0,
            Passive = passive,
            Description = blurb,
            Levels = [new() { Passive = passive, SpCost = 0, Description = blurb }],
        };

    /// <summary>
    /// With both flags left false, the sigil answers to attacks in general, as Frenzy, Arcane
    /// Support and Focus do; onDamaged turns it to hits taken and basicAttackOnly narrows it to
    /// basic attacks. The cooldown is in ticks: 50 is 5 seconds and 200 is 20, so a buff of 150
    /// ticks leaves a gap of at least 5 seconds before it can be triggered again.
    /// </summary>
    private static SkillDef ProcSigil(
        string id, string name, string blurb, string rung, float chance, int cooldownTicks,
        bool onDamaged = false, bool basicAttackOnly = false) =>
        Sigil(id, name, blurb, null) with
        {
            ProcChance = chance,
            ProcCooldownTicks = cooldownTicks,
            ProcSelfRungs = [rung],
            ProcOnDamaged = onDamaged,
            ProcBasicAttackOnly = basicAttackOnly,
        };

    /// <summary>
    /// 0.3f is a fraction, the 30% in Fury Sigil's text. The strength and the 150 ticks are stated
    /// there too, so change both places.
    /// </summary>
    private static SkillDef SigilFuryHasteDef() => new(SigilFuryHaste, "Fury", BaseClass.Fighter, SkillEffect.BuffAtkSpeed)
    {
        FixedCooldown = true, CountsTowardBuffLimit = false, DurationTicks = 150,
        Magnitudes = [new(SkillEffect.BuffAtkSpeed, 0.3f)],
        BuffKey = "sigil_fury", Rank = 1,
        Description = "Attack speed +30%.",
    };

    /// <summary>
    /// The effect flags and the magnitudes list the same four effects; adding a bonus means
    /// extending both.
    /// </summary>
    private static SkillDef SigilFrenzySurgeDef() => new(SigilFrenzySurge, "Frenzy", BaseClass.Fighter,
        SkillEffect.BuffPhysAtk | SkillEffect.BuffMagAtk | SkillEffect.BuffAtkSpeed | SkillEffect.BuffCastSpeed)
    {
        FixedCooldown = true, CountsTowardBuffLimit = false, DurationTicks = 150,
        Magnitudes =
        [
            new(SkillEffect.BuffPhysAtk, 0.08f),
            new(SkillEffect.BuffMagAtk, 0.08f),
            new(SkillEffect.BuffAtkSpeed, 0.08f),
            new(SkillEffect.BuffCastSpeed, 0.08f),
        ],
        BuffKey = "sigil_frenzy", Rank = 1,
        Description = "P.Atk, M.Atk, attack speed and cast speed all +8%.",
    };

    /// <summary>
    /// Physical and magic defence are separate effects, so "both defences" takes two entries of
    /// 0.25f.
    /// </summary>
    private static SkillDef SigilAegisGuardDef() => new(SigilAegisGuard, "Aegis", BaseClass.Fighter,
        SkillEffect.BuffDef | SkillEffect.BuffMagicDef)
    {
        FixedCooldown = true, CountsTowardBuffLimit = false, DurationTicks = 150,
        Magnitudes =
        [
            new(SkillEffect.BuffDef, 0.25f),
            new(SkillEffect.BuffMagicDef, 0.25f),
        ],
        BuffKey = "sigil_aegis", Rank = 1,
        Description = "P.Def and M.Def +25%.",
    };

    /// <summary>
    /// Flat adds 0.05 to the rate itself: a critical rate of 0.20 becomes 0.25, where a 5% increase
    /// of it would give only 0.21. That is why the text speaks of points.
    /// </summary>
    private static SkillDef SigilFocusEdgeDef() => new(SigilFocusEdge, "Focus", BaseClass.Fighter, SkillEffect.BuffCritRate)
    {
        FixedCooldown = true, CountsTowardBuffLimit = false, DurationTicks = 150,
        Magnitudes = [new(SkillEffect.BuffCritRate, 0.05f, ModifierMode.Flat)],
        BuffKey = "sigil_focus", Rank = 1,
        Description = "Critical rate +5 points.",
    };

    /// <summary>
    /// The effect is None because FreezesHp does the work, stopping healing as well as damage. It
    /// lasts 50 ticks, or 5 seconds, against the sigil's cooldown of 20, and is the one buff here
    /// marked as not cancellable.
    /// </summary>
    private static SkillDef SigilImmortalityDef() => new(SigilImmortality, "Immortality", BaseClass.Fighter, SkillEffect.None)
    {
        FixedCooldown = true, CountsTowardBuffLimit = false, DurationTicks = 50,
        Cancellable = false, FreezesHp = true,
        BuffKey = "sigil_immortality", Rank = 1,
        Description = "Your HP cannot change — nothing damages it, and nothing heals it.",
    };

    /// <summary>
    /// Works at once, so unlike the buffs above it has neither duration nor BuffKey. The magnitude
    /// is a share of maximum HP: 0.02f of 5000 restores 100.
    /// </summary>
    private static SkillDef SigilHolyMendDef() => new(SigilHolyMend, "Holy Mend", BaseClass.Mage, SkillEffect.Heal)
    {
        Category = SkillCategory.Heal,
        FixedCooldown = true, CountsTowardBuffLimit = false,
        Magnitudes = [new(SkillEffect.Heal, 0.02f)],
        Description = "Restores 2% of your maximum HP.",
    };

    /// <summary>
    /// The MP counterpart of Holy Mend: with a maximum of 3000 MP, 0.02f gives back 60. It keeps
    /// the Heal category although its effect is RestoreMp.
    /// </summary>
    private static SkillDef SigilArcaneWellDef() => new(SigilArcaneWell, "Arcane Wellspring", BaseClass.Mage,
        SkillEffect.RestoreMp)
    {
        Category = SkillCategory.Heal,
        FixedCooldown = true, CountsTowardBuffLimit = false,
        Magnitudes = [new(SkillEffect.RestoreMp, 0.02f)],
        Description = "Restores 2% of your maximum MP.",
    };
}
