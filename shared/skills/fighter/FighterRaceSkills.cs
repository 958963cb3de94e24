/*
 * Builds two skills each for elf, demon and human fighters, handed out together by All. Most
 * ladders are made by Rungs, whose callback reads the price, MP and strength tables at the same
 * index. The number of rungs comes from level lists such as DemonLevels, so a longer list needs
 * longer tables here, or the lookup runs past their end. The human skills list their rungs by hand
 * through a local Rung helper that also words the description.
 */
using static Game.Shared.SkillCatalog;

namespace Game.Shared;

// Two skills for each race of fighters; the class tables hand them out.
internal static class FighterRaceSkills
{
    /// <summary>
    /// The first price is repeated as SpCost on the Antidote definition.
    /// </summary>
    private static readonly int[] AntidoteSp = [460, 3200, 14000, 25000, 44000, 60000, 90000, 160000, 320000];
    /// <summary>
    /// Shared by Healing Leaf and Relax, so a new price here changes both.
    /// </summary>
    private static readonly int[] RaceEightSp = [1500, 12000, 28000, 50000, 88000, 190000, 390000, 880000];
    /// <summary>
    /// Both demon skills charge these 21 prices, paired by index with DemonMp: the seventh rung
    /// costs 28000 SP to learn and 36 MP to cast.
    /// </summary>
    private static readonly int[] DemonSp =
        [910, 1700, 3200, 6000, 11000, 20000, 28000, 35000, 40000, 50000, 74000, 80000, 88000, 120000, 170000, 190000,
         280000, 320000, 390000, 650000, 880000];
    /// <summary>
    /// One price for each of the five Weapon Parry rungs, which name their entries by number.
    /// </summary>
    private static readonly int[] HumanParrySp = [910, 3400, 28000, 120000, 390000];

    // What Demonic Drain and Demonic Pain cost, rung by rung.
    private static readonly int[] DemonMp =
        [17, 20, 23, 25, 30, 35, 36, 40, 43, 45, 47, 50, 55, 56, 58, 62, 65, 68, 70, 75, 78];

    /// <summary>
    /// Builds new definitions on each call; a skill left out of this list does not reach the
    /// caller.
    /// </summary>
    internal static SkillDef[] All() =>
        [ElfAntidoteDef(), ElfHealDef(), DemonDrainDef(), DemonPainDef(), HumanParryDef(), HumanRelaxationDef()];

    /// <summary>
    /// The rung number doubles as the strongest rank it can cure: index 4 costs 50 MP and lifts
    /// poison, venom and bleeding up to rank 5, leaving rank 6 in place. DispelMask keeps the cure
    /// to those damage-over-time effects.
    /// </summary>
    private static SkillDef ElfAntidoteDef()
    {
        int[] mp = [9, 20, 31, 42, 50, 53, 57, 60, 64];
        return new(ElfAntidote, "Antidote", BaseClass.Fighter, SkillEffect.Cleanse)
        {
            Category = SkillCategory.Heal, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            MpCost = 9, CastTicks = 10, CooldownTicks = 100, SpCost = 460,
            DispelMask = SkillEffect.AnyDot, DispelMaxLevel = 1,
            BuffKey = "elf_antidote",
            Description = "Purges poison, venom and bleeding from your own blood.",
            Levels = Rungs(ElfAntidoteLevels.Length, i => new()
            {
                MpCost = mp[i], SpCost = AntidoteSp[i], DispelMaxLevel = i + 1,
                Description = $"Cures poison, venom and bleed of rank {i + 1} or lower from yourself.",
            }),
        };
    }

    /// <summary>
    /// Takes 5s to cast and has an equal cooldown of 50 ticks. The definition's 100 power, 13 MP
    /// and 1500 SP repeat the first rung.
    /// </summary>
    private static SkillDef ElfHealDef()
    {
        int[] mp = [13, 23, 31, 42, 52, 57, 62, 66];
        return new(ElfHeal, "Healing Leaf", BaseClass.Fighter, SkillEffect.Heal)
        {
            Category = SkillCategory.Heal, TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            MpCost = 13, CastTicks = 50, CooldownTicks = 50, Power = 100, SpCost = 1500,
            Description = "Mends your own wounds with the forest's own patience.",
            Levels = Rungs(RaceEightLevels.Length, i =>
            {
                // Grows by a flat 100 a rung, so the first heals with 100 power and the eighth
                // with 800.
                var power = 100 * (i + 1);
                return new()
                {
                    Power = power, MpCost = mp[i], SpCost = RaceEightSp[i],
                    Description = $"Mends your wounds, healing you with {power} power.",
                };
            }),
        };
    }

    /// <summary>
    /// Reach follows the character level at which the rung is listed, not the rung's index: below
    /// 20 it is 400, from 20 to 39 it is 600, and from 40 on 800. The 60% in the text is written
    /// out by hand, so it must change along with Lifesteal.
    /// </summary>
    private static SkillDef DemonDrainDef()
    {
        // Growth is not even: the seventh rung jumps from 250 to 600, and later steps are 300 or
        // less.
        int[] power =
            [60, 80, 100, 150, 200, 250, 600, 900, 1200, 1500, 1800, 2100, 2400, 2700, 2900, 3100, 3300, 3500, 3700, 3900, 4000];
        return new(DemonDrain, "Demonic Drain", BaseClass.Fighter, SkillEffect.PhysicalDamage)
        {
            CanCrit = true, Lifesteal = 0.6f,
            MpCost = 17, CastTicks = 30, CooldownTicks = 60, Range = 400, Power = 60, SpCost = 910,
            Description = "A reaching claw of shadow that feeds you what it tears out.",
            Levels = Rungs(DemonLevels.Length, i => new()
            {
                Power = power[i], MpCost = DemonMp[i], SpCost = DemonSp[i],
                Range = DemonLevels[i] switch { < 20 => 400, < 40 => 600, _ => 800 },
                Description = $"Deals physical damage with +{power[i]} power and restores 60% of it as HP.",
            }),
        };
    }

    /// <summary>
    /// Deals no direct damage, since Bleed is its sole effect; rungs raise the bleed's rank while
    /// the 150 ticks stay fixed. Several rungs share a rank, so the ninth (rank 3) and the tenth
    /// (rank 4) differ in strength, but the seventh and eighth differ in cost alone.
    /// </summary>
    private static SkillDef DemonPainDef()
    {
        int[] rank = [1, 1, 2, 2, 2, 2, 3, 3, 3, 4, 4, 5, 5, 6, 6, 7, 7, 8, 8, 9, 9];
        return new(DemonPain, "Demonic Pain", BaseClass.Fighter, SkillEffect.Bleed)
        {
            DebuffSchool = DebuffSchool.Physical, DebuffLandMod = 1.5f,
            MpCost = 17, CastTicks = 20, CooldownTicks = 100, Range = 40, DurationTicks = 150, SpCost = 910,
            DotKind = DotKind.Bleed, BuffKey = "bleed", Rank = 1, FlatRank = true,
            Description = "Opens a wound that will not close — a physical bleed, and nothing else. Lands on an ATK-vs-CON contest.",
            Levels = Rungs(DemonLevels.Length, i => new()
            {
                MpCost = DemonMp[i], SpCost = DemonSp[i], Rank = rank[i],
                Description = $"Inflicts bleed of rank {rank[i]} on the target for 15s.",
            }),
        };
    }

    /// <summary>
    /// Lasts 10s on a 60s cooldown. The weapon and two-hand conditions sit on the definition and so
    /// cover the whole ladder.
    /// </summary>
    private static SkillDef HumanParryDef()
    {
        return new(HumanParry, "Weapon Parry", BaseClass.Fighter, SkillEffect.BuffMagicResist)
        {
            TargetMode = TargetMode.SelfOnly, PhysicalCast = true,
            MpCost = 15, CastTicks = 10, CooldownTicks = 600, DurationTicks = 100, SpCost = 910,
            BuffKey = "human_parry",
            RequiredWeapon = SwordOrBlunt, RequiredHands = WeaponHands.Two,
            Description = "A braced guard behind a two-handed weapon: more physical and magical resistance, and a steadier mind, "
                + "for ten seconds.",
            Levels =
            [
                // mp resist control sp
                Rung(15, 0.05f, 0,      HumanParrySp[0]),
                Rung(20, 0.1f,  0.05f,  HumanParrySp[1]),
                Rung(36, 0.2f,  0.1f,   HumanParrySp[2]),
                Rung(56, 0.3f,  0.15f,  HumanParrySp[3]),
                Rung(70, 0.4f,  0.2f,   HumanParrySp[4]),
            ],
        };

        // Each number feeds two stats: resist goes to magical resistance as a magnitude and to
        // physical as a field, and control to both kinds of debuff. A zero control drops that half
        // of the sentence, as on the first rung. The ":0" format prints whole percents, so a step
        // such as 0.125 would not show exactly.
        static SkillLevel Rung(int mp, float resist, float control, int sp) => new()
        {
            MpCost = mp, SpCost = sp,
            Magnitudes = [new(SkillEffect.BuffMagicResist, resist)], PhysicalResistPct = resist,
            CcResistMagical = control, CcResistPhysical = control,
            Description = control > 0
                ? $"+{resist * 100:0}% p.Res and m.Res, and +{control * 100:0}% resistance to CON and SPT debuffs, for 10s."
                : $"+{resist * 100:0}% p.Res and m.Res for 10s.",
        };
    }

    /// <summary>
    /// A toggle, so it has no DurationTicks; it ends on being switched off or on damage. It costs
    /// no MP here and even restores some from the second rung on.
    /// </summary>
    private static SkillDef HumanRelaxationDef()
    {
        return new(HumanRelaxation, "Relax", BaseClass.Fighter, SkillEffect.BuffHpRegen)
        {
            TargetMode = TargetMode.SelfOnly, PhysicalCast = true, Toggle = true, SeatsCaster = true, EndsOnDamageTaken = true,
            CastTicks = 50, CooldownTicks = 100, SpCost = 1500,
            BuffKey = "human_relaxation",
            Description = "Sit and let the body do its work. You cannot act, and any damage ends it.",
            Levels =
            [
                //     hp     mp        sp
                Rung(0.01f,  0,     RaceEightSp[0]),
                Rung(0.02f,  0.01f, RaceEightSp[1]),
                Rung(0.025f, 0.01f, RaceEightSp[2]),
                Rung(0.03f,  0.01f, RaceEightSp[3]),
                Rung(0.035f, 0.02f, RaceEightSp[4]),
                Rung(0.04f,  0.02f, RaceEightSp[5]),
                Rung(0.045f, 0.02f, RaceEightSp[6]),
                Rung(0.05f,  0.03f, RaceEightSp[7]),
            ],
        };

        // The "0.#" format keeps one decimal when needed, so 0.025 reads 2.5% and 0.03 reads 3%.
        // With mp at zero the text leaves MP out rather than promising 0%.
        static SkillLevel Rung(float hp, float mp, int sp) => new()
        {
            SpCost = sp, HpRegenPerSecondPct = hp, MpRegenPerSecondPct = mp,
            Description = mp > 0
                ? $"While seated: {hp * 100:0.#}% of max HP and {mp * 100:0.#}% of max MP every second. Cannot act; ends on damage."
                : $"While seated: {hp * 100:0.#}% of max HP every second. Cannot act; ends on damage.",
        };
    }
}
