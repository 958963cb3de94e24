/*
 * Builds the SkillDef table of the class's starting skills. All hands each id and name to one of
 * four builders, which hold the numbers that the variants of a kind share, so an edit in a builder
 * reaches all its variants at once. Times are in ticks, ten to the second, as the heal's 100 ticks
 * for 10s show. The descriptions are plain text and have to be edited along with the numbers.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// The Warchanter's first skills. Every race has its own chant, verse and lance; they differ in nothing but the name.
internal static class WarchanterSkills
{
    internal static SkillDef[] All() =>
    [
        WcChant(GrandAnthem, "Grand Anthem"),
        WcChant(SylvanAnthem, "Sylvan Anthem"),
        WcChant(WarAnthem, "War Anthem"),
        WcRenew(RenewingVerse, "Renewing Verse"),
        WcRenew(DawnVerse, "Dawn Verse"),
        WcRenew(SpiritVerse, "Spirit Verse"),
        WcBolt(ArcaneLance, "Arcane Lance"),
        WcBolt(StarlightLance, "Starlight Lance"),
        WcBolt(SpiritLance, "Spirit Lance"),
        WcPassive(Resonance, "Resonance", new PassiveEffect { MaxMpPct = 0.1f, MpRegen = 2, MagicCritRate = 0.2f },
            "Passive. +10% max MP, +MP regen, ×1.2 magic crit rate."),
        WcPassive(Harmony, "Harmony", new PassiveEffect { MaxMpPct = 0.1f, MpRegen = 2, CastSpeedPct = 0.08f },
            "Passive. +10% max MP, +MP regen, +8% cast speed."),
        WcPassive(TotemicBond, "Totemic Bond", new PassiveEffect { MaxMpPct = 0.1f, MpRegen = 2, AttackPct = 0.08f },
            "Passive. +10% max MP, +MP regen, +8% attack (feeds spells)."),
    ];

    /// <summary>
    /// The buff lasts 12000 ticks, which is 20 minutes, after a cast of 2 seconds. The three chants
    /// carry the same BuffKey and rank.
    /// </summary>
    private static SkillDef WcChant(string id, string name)
    {
        // Kept in a local because it serves twice: EffectsOf draws the effect flags from it and
        // Magnitudes stores it, so a new entry reaches both. Values are fractions, 0.35 being 35%,
        // except move speed, where Flat makes 45 plain points.
        EffectMagnitude[] magnitudes =
        [
            new(SkillEffect.BuffAtk, 0.15f),
            new(SkillEffect.BuffDef, 0.15f),
            new(SkillEffect.BuffMagicDef, 0.3f),
            new(SkillEffect.BuffCastSpeed, 0.3f),
            new(SkillEffect.BuffAtkSpeed, 0.3f),
            new(SkillEffect.BuffMoveSpeed, 45, ModifierMode.Flat),
            new(SkillEffect.BuffHp, 0.35f),
            new(SkillEffect.BuffMp, 0.35f),
            new(SkillEffect.BuffHpRegen, 0.2f),
            new(SkillEffect.BuffMpRegen, 0.2f),
        ];
        return new(id, name, BaseClass.Mage, EffectsOf(magnitudes))
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 600,
            MpCost = 60, CastTicks = 20, CooldownTicks = 50, DurationTicks = 12000, SpCost = 500,
            Magnitudes = magnitudes,
            BuffKey = "wc_chant", Rank = 1,
            Description = "Party: +35% max HP/MP, +30% magic def & cast/attack speed, +15% atk/def, +move & regen.",
        };
    }

    /// <summary>
    /// Power is the instant part. The magnitude is the share of max HP healed each second, so 0.02
    /// over 100 ticks comes to 20% in all.
    /// </summary>
    private static SkillDef WcRenew(string id, string name) =>
        new(id, name, BaseClass.Mage, SkillEffect.Heal | SkillEffect.HealOverTime)
        {
            Category = SkillCategory.Heal, TargetMode = TargetMode.AlliesInRadius, AreaRadius = 600,
            MpCost = 70, CastTicks = 20, CooldownTicks = 300, Power = 150, DurationTicks = 100, SpCost = 500,
            Magnitudes = [new(SkillEffect.HealOverTime, 0.02f)],
            BuffKey = "wc_renew", Rank = 1, CountsTowardBuffLimit = false,
            Description = "Party: an instant heal plus 2% max HP per second for 10s.",
        };

    private static SkillDef WcBolt(string id, string name) => new(id, name, BaseClass.Mage, SkillEffect.MagicDamage)
    {
        Category = SkillCategory.Magic,
        MpCost = 50, CastTicks = 40, CooldownTicks = 20, Range = 750, Power = 120, SpCost = 500,
        Replaces = [MagicBolt, HolyBolt],
        Description = "A heavy single-target nuke (replaces Magic Bolt / Holy Strike).",
    };

    /// <summary>
    /// The whole bonus sits in the PassiveEffect, hence SkillEffect.None. Its rates are increases:
    /// MagicCritRate 0.2 is the ×1.2 of Resonance's text.
    /// </summary>
    private static SkillDef WcPassive(string id, string name, PassiveEffect passive, string description) =>
        new(id, name, BaseClass.Mage, SkillEffect.None)
        {
            Category = SkillCategory.Passive, SpCost = 500, Passive = passive, Description = description,
        };
}
