namespace Game.Shared;

// What the whisps cast. Their rungs follow those of the summons and cost nothing.
public static partial class SkillCatalog
{
    public const string WhispTaunt = "whisp_taunt";
    public const string WhispCharm = "whisp_charm";
    public const string WhispBind = "whisp_bind";
    public const string WhispArmorBreak = "whisp_armor_break";
    public const string WhispWeaponBreak = "whisp_weapon_break";
    public const string WhispGravity = "whisp_gravity";
    public const string WhispHeal = "whisp_heal";
    public const string WhispQuickHeal = "whisp_quick_heal";
    public const string WhispClear = "whisp_clear";

    /// <summary>Whether a whisp casts this skill, not its master.</summary>
    public static bool IsWhispSkill(string id) => id.StartsWith("whisp_", StringComparison.Ordinal);

    internal static SkillDef[] WhispSkills() =>
    [
        WhispTauntDef(), WhispCharmDef(), WhispBindDef(), WhispArmorBreakDef(), WhispWeaponBreakDef(), WhispGravityDef(),
        WhispHealDef(), WhispQuickHealDef(), WhispClearDef(),
    ];

    private static SkillDef WhispTauntDef() => new(WhispTaunt, "Whisp Taunt", BaseClass.Mage, SkillEffect.Taunt)
    {
        Category = SkillCategory.Debuff,
        CooldownTicks = 100, Range = 400, DurationTicks = 10,
        TauntPower = 6500,
        Description = "The whisp shrieks at an enemy — it turns on your master for a moment, and carries the grudge afterwards.",
        Levels = WhispThreatRungs(),
    };

    private static SkillDef WhispCharmDef() => new(WhispCharm, "Whisp Charm", BaseClass.Mage, SkillEffect.None)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical,
        CooldownTicks = 100, Range = 400, DurationTicks = 30,
        Charms = true, TauntPower = 6500, BuffKey = "charm", Rank = 1, SharesLadderKey = true,
        Description = "The whisp beguiles an enemy: for 3s it walks helplessly toward your master, and it remembers who called it.",
        Levels = WhispThreatRungs(),
    };

    private static SkillDef WhispBindDef() => new(WhispBind, "Whisp Bind", BaseClass.Mage, SkillEffect.Root)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical,
        CastTicks = 10, CooldownTicks = 100, Range = 400, DurationTicks = 50,
        BuffKey = "root", Rank = 1,
        Description = "The whisp pins an enemy to the ground for 5s.",
    };

    private static SkillDef WhispArmorBreakDef()
    {
        return new(WhispArmorBreak, "Whisp Armor Break", BaseClass.Mage, SkillEffect.DebuffDef | SkillEffect.BuffMagicDef)
        {
            Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical,
            CastTicks = 10, CooldownTicks = 100, Range = 400, DurationTicks = 150,
            Magnitudes = WhispArmorBreakMagnitudes(0.1f, 0.05f),
            BuffKey = "armor_break", Rank = 1, SharesLadderKey = true,
            Description = "The whisp frays an enemy's guard for 15s: −10% P.Def, −5% M.Def.",
            Levels =
            [
                ..Rungs(WhispArmorPDef.Length, i => Rung(WhispArmorPDef[i], WhispArmorMDef[i])),
                Rung(0.31f, 0.15f), Rung(0.32f, 0.16f), Rung(0.33f, 0.16f), Rung(0.34f, 0.17f),
                Rung(0.35f, 0.17f), Rung(0.36f, 0.18f), Rung(0.38f, 0.19f), Rung(0.4f, 0.2f),
            ],
        };

        static SkillLevel Rung(float defence, float magicDefence) => new()
        {
            Magnitudes = WhispArmorBreakMagnitudes(defence, magicDefence),
            Description = $"−{defence * 100:0}% P.Def and −{magicDefence * 100:0}% M.Def for 15s.",
        };
    }

    private static SkillDef WhispWeaponBreakDef()
    {
        return new(WhispWeaponBreak, "Whisp Weapon Break", BaseClass.Mage, SkillEffect.DebuffAtk)
        {
            Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical,
            CastTicks = 10, CooldownTicks = 100, Range = 400, DurationTicks = 150,
            Magnitudes = [new(SkillEffect.DebuffAtk, 0.05f)],
            BuffKey = "weapon_break", Rank = 1, SharesLadderKey = true,
            Description = "The whisp blunts an enemy's weapon and their magic alike for 15s: −5%.",
            Levels =
            [
                ..Array.ConvertAll(WhispWeaponAtk, Rung),
                Rung(0.16f), Rung(0.17f), Rung(0.18f), Rung(0.19f), Rung(0.2f), Rung(0.21f), Rung(0.23f), Rung(0.25f),
            ],
        };

        static SkillLevel Rung(float attack) => new()
        {
            Magnitudes = [new(SkillEffect.DebuffAtk, attack)],
            Description = $"−{attack * 100:0}% P.Atk and M.Atk for 15s.",
        };
    }

    private static SkillDef WhispGravityDef() => new(WhispGravity, "Whisp Gravity", BaseClass.Mage,
        SkillEffect.DebuffAtkSpeed | SkillEffect.DebuffCastSpeed)
    {
        Category = SkillCategory.Debuff, DebuffSchool = DebuffSchool.Magical,
        CastTicks = 10, CooldownTicks = 100, Range = 400, DurationTicks = 150,
        Magnitudes = [new(SkillEffect.DebuffAtkSpeed, 0.07f), new(SkillEffect.DebuffCastSpeed, 0.07f)],
        BuffKey = "gravity", Rank = 1,
        Description = "The whisp weighs an enemy down for 15s: slower attacks and slower casting.",
    };

    private static SkillDef WhispHealDef() => new(WhispHeal, "Whisp Heal", BaseClass.Mage, SkillEffect.Heal)
    {
        Category = SkillCategory.Heal,
        CastTicks = 10, CooldownTicks = 200, Power = 250,
        Description = "The whisp mends its master while he is still on his feet.",
        Levels = WhispHealRungs(),
    };

    private static SkillDef WhispQuickHealDef() => new(WhispQuickHeal, "Whisp Quick Heal", BaseClass.Mage, SkillEffect.Heal)
    {
        Category = SkillCategory.Heal,
        CooldownTicks = 100, Power = 250,
        Description = "The whisp throws its master a fast heal when he is badly hurt.",
        Levels = WhispHealRungs(),
    };

    private static SkillDef WhispClearDef() => new(WhispClear, "Whisp Clear", BaseClass.Mage, SkillEffect.Cleanse)
    {
        Category = SkillCategory.Heal,
        CooldownTicks = 150, DispelCount = 2,
        Description = "The whisp scours up to two afflictions off its master.",
    };

    private static SkillLevel[] WhispThreatRungs() =>
        Array.ConvertAll<int, SkillLevel>([..WhispThreat, ..TankFourthAggro], threat => new() { TauntPower = threat });

    private static SkillLevel[] WhispHealRungs() =>
    [
        ..Rungs(WhispHealPower.Length, i => new() { Power = WhispHealPower[i] }),
        ..Rungs(8, i => new() { Power = 850 + 50 * i }),
    ];

    // Magic defence has no debuff flag of its own: it is a buff below zero.
    private static EffectMagnitude[] WhispArmorBreakMagnitudes(float defence, float magicDefence) =>
        [new(SkillEffect.DebuffDef, defence), new(SkillEffect.BuffMagicDef, -magicDefence)];
}
