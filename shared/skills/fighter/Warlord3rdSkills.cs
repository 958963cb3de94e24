/*
 * Lists the warlord's third-class skills: a full self-heal, three support passives and the shouts
 * and whirlwind that WarlordShouts defines. Each support passive comes from SupportKit, which
 * returns the passive together with one buff for each rung, and the passive points at those buffs
 * by id. The kits differ only in what lingers after the heal, which each one describes through its
 * local Lingering function. All spreads the kits into one flat array, so the buffs are listed as
 * skills beside the passive that grants them.
 */
using static Game.Shared.SkillCatalog;
using static Game.Shared.WarlordShouts;

namespace Game.Shared;

// The warlord fights with a two-handed blunt and strikes everything around him.
internal static class Warlord3rdSkills
{
    internal static SkillDef[] All() =>
    [
        BattleRevivalDef(), ..LifeSupportKit(), ..BloodSupportKit(), ..VanguardSupportKit(), ShockingShoutDef(),
        WaraoeWhirlwindDef(), WaraoeWhirlwindStrokeDef(), TauntingShoutDef(), ShatteringShoutDef(), BreakingShoutDef(),
        CripplingShoutDef(),
    ];

    /// <summary>
    /// A heal of 1 is the whole of max HP, as a fraction. The 3000 ticks of cooldown are 300
    /// seconds.
    /// </summary>
    private static SkillDef BattleRevivalDef() => new(BattleRevival, "Battle Revival", BaseClass.Fighter, SkillEffect.Heal)
    {
        Category = SkillCategory.Heal, TargetMode = TargetMode.SelfOnly, PhysicalCast = true, FixedCast = true,
        CooldownTicks = 3000, SpCost = 390000,
        Magnitudes = [new(SkillEffect.Heal, 1)],
        Description = "Back from the brink: your HP is restored in full. Five minutes of reuse.",
    };

    private static SkillDef[] LifeSupportKit()
    {
        // The first rung gives 50 HP a second for ten seconds, 500 HP on top of the instant heal.
        return SupportKit(WaraoeLifeSupport, "Life Support", SkillEffect.HealOverTime,
            [Lingering(50), Lingering(100), Lingering(150), Lingering(300)]);

        static (EffectMagnitude[], string) Lingering(int hp) =>
            ([new(SkillEffect.HealOverTime, hp, ModifierMode.Flat)], $"and {hp} HP a second for 10s");
    }

    private static SkillDef[] BloodSupportKit()
    {
        return SupportKit(WaraoeBloodSupport, "Blood Support", SkillEffect.BuffMeleeVamp,
            [Lingering(0.03f), Lingering(0.06f), Lingering(0.09f), Lingering(0.15f)]);

        static (EffectMagnitude[], string) Lingering(float vamp) =>
            ([new(SkillEffect.BuffMeleeVamp, vamp)], $"and {vamp * 100:0}% melee vampirism for 10s");
    }

    private static SkillDef[] VanguardSupportKit()
    {
        // Each rung carries about a third of both other kits: 3% vampirism and 50 HP become 1% and
        // 17 HP at the first rung, 15% and 300 HP become 5% and 100 HP at the last.
        return SupportKit(WaraoeSupport, "Vanguard Support", SkillEffect.BuffMeleeVamp | SkillEffect.HealOverTime,
            [Lingering(0.01f, 17), Lingering(0.02f, 33), Lingering(0.03f, 50), Lingering(0.05f, 100)]);

        static (EffectMagnitude[], string) Lingering(float vamp, int hp) =>
            ([new(SkillEffect.BuffMeleeVamp, vamp), new(SkillEffect.HealOverTime, hp, ModifierMode.Flat)],
                $"and {vamp * 100:0}% melee vampirism plus {hp} HP a second for 10s");
    }

    // A passive that may heal its bearer on a landed blow, then the buff that each of its four rungs grants.
    private static SkillDef[] SupportKit(
        string id, string name, SkillEffect lingeringEffect, (EffectMagnitude[] Magnitudes, string Text)[] lingering)
    {
        // Chance, heal and price are read by the same index as lingering, so each needs an entry
        // for every element a kit passes in, four at present. The last two chances are equal;
        // there only the heal and the lingering part grow.
        float[] chance = [0.1f, 0.15f, 0.2f, 0.2f];
        float[] heal = [0.05f, 0.07f, 0.1f, 0.15f];
        (int Sp, int Gold)[] price = [(120000, 0), (280000, 0), (880000, 0), F4(4, 1)];
        var payloads = new SkillDef[lingering.Length];
        // The buffs are built before the passive because ProcSelfRungs is filled from their ids,
        // in rung order.
        for (var i = 0; i < payloads.Length; i++)
            payloads[i] = Payload(i);
        return
        [
            new(id, name, BaseClass.Fighter, SkillEffect.None)
            {
                // The values outside Levels repeat the first rung. The 150 ticks of proc cooldown
                // are the 15s the text promises.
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
            .. payloads,
        ];

        // All rungs of a kit share the BuffKey and differ in Rank, from 1 to 4, which marks them
        // as strengths of one buff. Ids count from 1 as well, so index 0 becomes the id ending in
        // _payload_1.
        SkillDef Payload(int i) => new($"{id}_payload_{i + 1}", name, BaseClass.Fighter, SkillEffect.Heal | lingeringEffect)
        {
            Category = SkillCategory.Buff, TargetMode = TargetMode.SelfOnly, DurationTicks = 100, SpCost = 0,
            Magnitudes = [new(SkillEffect.Heal, heal[i]), .. lingering[i].Magnitudes],
            BuffKey = id, Rank = i + 1,
            Description = $"Heals {heal[i] * 100:0}% of max HP {lingering[i].Text}.",
        };
    }
}
