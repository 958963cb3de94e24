namespace Game.Shared;

// The warlord fights with a two-handed blunt and strikes everything around him.
public static partial class SkillCatalog
{
    public const string BattleRevival = "battle_revival";
    public const string WaraoeLifeSupport = "waraoe_life_support";
    public const string WaraoeBloodSupport = "waraoe_blood_support";
    public const string WaraoeSupport = "waraoe_support";
    public const string ShockingShout = "shocking_shout";
    public const string WaraoeWhirlwind = "waraoe_wirlwind";
    public const string WaraoeWhirlwindStroke = "waraoe_wirlwind_stroke";
    public const string TauntingShout = "taunting_shout";
    public const string ShatteringShout = "shattering_shout";
    public const string BreakingShout = "breaking_shout";
    public const string CripplingShout = "crippling_shout";

    internal static SkillDef[] Warlord3rdSkills() =>
    [
        BattleRevivalDef(), ..LifeSupportKit(), ..BloodSupportKit(), ..VanguardSupportKit(), ShockingShoutDef(),
        WaraoeWhirlwindDef(), WaraoeWhirlwindStrokeDef(), TauntingShoutDef(), ShatteringShoutDef(), BreakingShoutDef(),
        CripplingShoutDef(),
    ];

    private static SkillDef BattleRevivalDef() => new(BattleRevival, "Battle Revival", BaseClass.Fighter, SkillEffect.Heal)
    {
        Category = SkillCategory.Heal, TargetMode = TargetMode.SelfOnly, PhysicalCast = true, FixedCast = true,
        CooldownTicks = 3000, SpCost = 390000,
        Magnitudes = [new(SkillEffect.Heal, 1)],
        Description = "Back from the brink: your HP is restored in full. Five minutes of reuse.",
    };

    private static SkillDef[] LifeSupportKit()
    {
        return SupportKit(WaraoeLifeSupport, "Life Support", SkillEffect.HealOverTime,
            [Lingering(WaraoeElfHot[0]), Lingering(WaraoeElfHot[1]), Lingering(WaraoeElfHot[2]), Lingering(300)]);

        static (EffectMagnitude[], string) Lingering(int hp) =>
            ([new(SkillEffect.HealOverTime, hp, ModifierMode.Flat)], $"and {hp} HP a second for 10s");
    }

    private static SkillDef[] BloodSupportKit()
    {
        return SupportKit(WaraoeBloodSupport, "Blood Support", SkillEffect.BuffMeleeVamp,
            [Lingering(WaraoeDemonVamp[0]), Lingering(WaraoeDemonVamp[1]), Lingering(WaraoeDemonVamp[2]), Lingering(0.15f)]);

        static (EffectMagnitude[], string) Lingering(float vamp) =>
            ([new(SkillEffect.BuffMeleeVamp, vamp)], $"and {vamp * 100:0}% melee vampirism for 10s");
    }

    private static SkillDef[] VanguardSupportKit()
    {
        return SupportKit(WaraoeSupport, "Vanguard Support", SkillEffect.BuffMeleeVamp | SkillEffect.HealOverTime,
        [
            Lingering(WaraoeHumanVamp[0], WaraoeHumanHot[0]),
            Lingering(WaraoeHumanVamp[1], WaraoeHumanHot[1]),
            Lingering(WaraoeHumanVamp[2], WaraoeHumanHot[2]),
            Lingering(0.05f, 100),
        ]);

        static (EffectMagnitude[], string) Lingering(float vamp, int hp) =>
            ([new(SkillEffect.BuffMeleeVamp, vamp), new(SkillEffect.HealOverTime, hp, ModifierMode.Flat)],
                $"and {vamp * 100:0}% melee vampirism plus {hp} HP a second for 10s");
    }

    // A passive that may heal its bearer on a landed blow, then the buff that each of its four rungs grants.
    private static SkillDef[] SupportKit(
        string id, string name, SkillEffect lingeringEffect, (EffectMagnitude[] Magnitudes, string Text)[] lingering)
    {
        float[] chance = [..WaraoeSupportChance, 0.2f];
        float[] heal = [..WaraoeSupportHeal, 0.15f];
        (int Sp, int Gold)[] price = [(WaraoeSupportSp[0], 0), (WaraoeSupportSp[1], 0), (WaraoeSupportSp[2], 0), F4(4, 1)];
        var payloads = new SkillDef[lingering.Length];
        for (var i = 0; i < payloads.Length; i++)
            payloads[i] = Payload(i);
        return
        [
            new(id, name, BaseClass.Fighter, SkillEffect.None)
            {
                Category = SkillCategory.Passive, TargetMode = TargetMode.SelfOnly, SpCost = price[0].Sp,
                ProcChance = chance[0], ProcCooldownTicks = 150, ProcSelfRungs = Array.ConvertAll(payloads, payload => payload.Id),
                Description = "Every blow you land may pay you back.",
                Levels = Rungs(payloads.Length, i => new()
                {
                    SpCost = price[i].Sp, GoldCost = price[i].Gold, ProcChance = chance[i],
                    Description = $"{chance[i] * 100:0}% chance on a landed blow (15s reuse) to "
                        + $"heal {heal[i] * 100:0}% of max HP {lingering[i].Text}.",
                }),
            },
            ..payloads,
        ];

        SkillDef Payload(int i) => new($"{id}_payload_{i + 1}", name, BaseClass.Fighter, SkillEffect.Heal | lingeringEffect)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, DurationTicks = 100, SpCost = 0,
            Magnitudes = [new(SkillEffect.Heal, heal[i]), ..lingering[i].Magnitudes],
            BuffKey = id, Rank = i + 1,
            Description = $"Heals {heal[i] * 100:0}% of max HP {lingering[i].Text}.",
        };
    }
}
