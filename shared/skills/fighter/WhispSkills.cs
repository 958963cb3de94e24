/*
 * Builds the skills that whisps cast: threat, control and debuffs on enemies, and healing and
 * cleansing for the master. Skills that grow have eight rungs from the tables here and then
 * further rungs for the fourth class, in step with the summons that name them. Rungs carry only
 * strength and sometimes a text, never a price. The values on a skill itself repeat its first
 * rung, so both have to change together.
 */
using static Game.Shared.SkillCatalog;
using static Game.Shared.TankRungs;

namespace Game.Shared;

// What the whisps cast. Their rungs follow those of the summons and cost nothing.
internal static class WhispSkills
{
    /// <summary>
    /// Whisp Taunt and Whisp Charm share this table, and its first entry is the 6500 typed into
    /// both.
    /// </summary>
    private static readonly int[] Threat3 = [6500, 7500, 8500, 9500, 10500, 11200, 11600, 12000];
    /// <summary>
    /// Rises by 70 a rung, from 250 to 740.
    /// </summary>
    private static readonly int[] HealPower = [250, 320, 390, 460, 530, 600, 670, 740];
    private static readonly float[] ArmorBreak = [0.1f, 0.12f, 0.14f, 0.16f, 0.18f, 0.22f, 0.26f, 0.3f];
    /// <summary>
    /// Half of ArmorBreak at each index. It serves as the M.Def cut of the armour break and as the
    /// whole cut of the weapon break, so a change here touches both skills.
    /// </summary>
    private static readonly float[] SmallBreak = [0.05f, 0.06f, 0.07f, 0.08f, 0.09f, 0.11f, 0.13f, 0.15f];

    internal static SkillDef[] All() =>
    [
        WhispTauntDef(), WhispCharmDef(), WhispBindDef(), WhispArmorBreakDef(), WhispWeaponBreakDef(), WhispGravityDef(),
        WhispHealDef(), WhispQuickHealDef(), WhispClearDef(),
    ];

    /// <summary>
    /// The hold on the target lasts 10 ticks, or 1s, and rungs raise only the threat.
    /// </summary>
    private static SkillDef WhispTauntDef() => new(WhispTaunt, "Whisp Taunt", BaseClass.Mage, SkillEffect.Taunt)
    {
        Category = SkillCategory.Debuff,
        CooldownTicks = 100, Range = 400, DurationTicks = 10,
        TauntPower = 6500,
        Description = "The whisp shrieks at an enemy — it turns on your master for a moment, and carries the grudge afterwards.",
        Levels = WhispThreatRungs(),
    };

    /// <summary>
    /// The charm has no effect flag: Charms switches it on, and SkillEffect stays None. The 3s of
    /// the text are the 30 ticks of DurationTicks, the same on every rung.
    /// </summary>
    private static SkillDef WhispCharmDef() => new(WhispCharm, "Whisp Charm", BaseClass.Mage, SkillEffect.None)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical,
        CooldownTicks = 100, Range = 400, DurationTicks = 30,
        Charms = true, TauntPower = 6500, BuffKey = "charm", Rank = 1, SharesLadderKey = true,
        Description = "The whisp beguiles an enemy: for 3s it walks helplessly toward your master, and it remembers who called it.",
        Levels = WhispThreatRungs(),
    };

    /// <summary>
    /// It has no rungs, so a higher summon does not lengthen the 5s root.
    /// </summary>
    private static SkillDef WhispBindDef() => new(WhispBind, "Whisp Bind", BaseClass.Mage, SkillEffect.Root)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical,
        CastTicks = 10, CooldownTicks = 100, Range = 400, DurationTicks = 50,
        BuffKey = "root", Rank = 1,
        Description = "The whisp pins an enemy to the ground for 5s.",
    };

    private static SkillDef WhispArmorBreakDef()
    {
        // BuffMagicDef stands among the effects of a debuff because the M.Def cut is written as a
        // negative buff.
        return new(WhispArmorBreak, "Whisp Armor Break", BaseClass.Mage, SkillEffect.DebuffDef | SkillEffect.BuffMagicDef)
        {
            Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical,
            CastTicks = 10, CooldownTicks = 100, Range = 400, DurationTicks = 150,
            Magnitudes = WhispArmorBreakMagnitudes(0.1f, 0.05f),
            BuffKey = "armor_break", Rank = 1, SharesLadderKey = true,
            Description = "The whisp frays an enemy's guard for 15s: −10% P.Def, −5% M.Def.",
            Levels =
            [
                .. Rungs(ArmorBreak.Length, i => Rung(ArmorBreak[i], SmallBreak[i])),
                Rung(0.31f, 0.15f), Rung(0.32f, 0.16f), Rung(0.33f, 0.16f), Rung(0.34f, 0.17f),
                Rung(0.35f, 0.17f), Rung(0.36f, 0.18f), Rung(0.38f, 0.19f), Rung(0.4f, 0.2f),
            ],
        };

        // Takes both cuts as positive shares. The helper turns the second one negative, and the
        // text prints its own minus signs, so Rung(0.4f, 0.2f) reads −40% and −20%.
        static SkillLevel Rung(float defence, float magicDefence) => new()
        {
            Magnitudes = WhispArmorBreakMagnitudes(defence, magicDefence),
            Description = $"−{defence * 100:0}% P.Def and −{magicDefence * 100:0}% M.Def for 15s.",
        };
    }

    private static SkillDef WhispWeaponBreakDef()
    {
        // Eight rungs from SmallBreak and eight typed out make sixteen, from 5% to 25%. The 0.05f
        // on the skill is the first of them.
        return new(WhispWeaponBreak, "Whisp Weapon Break", BaseClass.Mage, SkillEffect.DebuffAtk)
        {
            Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical,
            CastTicks = 10, CooldownTicks = 100, Range = 400, DurationTicks = 150,
            Magnitudes = [new(SkillEffect.DebuffAtk, 0.05f)],
            BuffKey = "weapon_break", Rank = 1, SharesLadderKey = true,
            Description = "The whisp blunts an enemy's weapon and their magic alike for 15s: −5%.",
            Levels =
            [
                .. Array.ConvertAll(SmallBreak, Rung),
                Rung(0.16f), Rung(0.17f), Rung(0.18f), Rung(0.19f), Rung(0.2f), Rung(0.21f), Rung(0.23f), Rung(0.25f),
            ],
        };

        // A single DebuffAtk share weakens P.Atk and M.Atk alike.
        static SkillLevel Rung(float attack) => new()
        {
            Magnitudes = [new(SkillEffect.DebuffAtk, attack)],
            Description = $"−{attack * 100:0}% P.Atk and M.Atk for 15s.",
        };
    }

    /// <summary>
    /// A fixed 7% on both speeds with no rungs. The text names no number, so a change to the shares
    /// leaves it true.
    /// </summary>
    private static SkillDef WhispGravityDef() => new(WhispGravity, "Whisp Gravity", BaseClass.Mage,
        SkillEffect.DebuffAtkSpeed | SkillEffect.DebuffCastSpeed)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical,
        CastTicks = 10, CooldownTicks = 100, Range = 400, DurationTicks = 150,
        Magnitudes = [new(SkillEffect.DebuffAtkSpeed, 0.07f), new(SkillEffect.DebuffCastSpeed, 0.07f)],
        BuffKey = "gravity", Rank = 1,
        Description = "The whisp weighs an enemy down for 15s: slower attacks and slower casting.",
    };

    /// <summary>
    /// The slower of the two heals: 1s to cast and 20s between casts. When it is cast is not set
    /// here; the description only tells it.
    /// </summary>
    private static SkillDef WhispHealDef() => new(WhispHeal, "Whisp Heal", BaseClass.Mage, SkillEffect.Heal)
    {
        Category = SkillCategory.Heal,
        CastTicks = 10, CooldownTicks = 200, Power = 250,
        Description = "The whisp mends its master while he is still on his feet.",
        Levels = WhispHealRungs(),
    };

    /// <summary>
    /// Heals for the same power as Whisp Heal, rung by rung, but with no cast time and half the
    /// cooldown.
    /// </summary>
    private static SkillDef WhispQuickHealDef() => new(WhispQuickHeal, "Whisp Quick Heal", BaseClass.Mage, SkillEffect.Heal)
    {
        Category = SkillCategory.Heal,
        CooldownTicks = 100, Power = 250,
        Description = "The whisp throws its master a fast heal when he is badly hurt.",
        Levels = WhispHealRungs(),
    };

    /// <summary>
    /// DispelCount is the limit of two that the text names.
    /// </summary>
    private static SkillDef WhispClearDef() => new(WhispClear, "Whisp Clear", BaseClass.Mage, SkillEffect.Cleanse)
    {
        Category = SkillCategory.Heal,
        CooldownTicks = 150, DispelCount = 2,
        Description = "The whisp scours up to two afflictions off its master.",
    };

    /// <summary>
    /// Joins both threat tables into one ladder; its length is the sum of theirs, so Threat4 needs
    /// one entry for each fourth class rung of the summons.
    /// </summary>
    private static SkillLevel[] WhispThreatRungs() =>
        Array.ConvertAll<int, SkillLevel>([.. Threat3, .. Threat4], threat => new() { TauntPower = threat });

    /// <summary>
    /// The last eight rungs are computed: 850 at i = 0, then 50 more each, up to 1200 at i = 7.
    /// </summary>
    private static SkillLevel[] WhispHealRungs() =>
    [
        .. Rungs(HealPower.Length, i => new() { Power = HealPower[i] }),
        .. Rungs(8, i => new() { Power = 850 + 50 * i }),
    ];

    // Magic defence has no debuff flag of its own: it is a buff below zero.
    internal static EffectMagnitude[] WhispArmorBreakMagnitudes(float defence, float magicDefence) =>
        [new(SkillEffect.DebuffDef, defence), new(SkillEffect.BuffMagicDef, -magicDefence)];
}
