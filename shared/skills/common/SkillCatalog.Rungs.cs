namespace Game.Shared;

// What the rungs of the class lines' skills cost, and how ladders are made of them.
public static partial class SkillCatalog
{
    // By character level from 76 to 90: skills that go on from the third class, then those new in the fourth.
    internal static readonly int[] HealerFourthSp =
        [6_500_000, 11_000_000, 16_000_000, 80_000_000, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0];
    internal static readonly int[] HealerFourthGold =
        [1_000_000, 1_000_000, 1_000_000, 1_000_000, 5_000_000, 7_500_000, 10_000_000, 15_000_000, 30_000_000, 50_000_000,
         75_000_000, 100_000_000, 100_000_000, 100_000_000, 100_000_000];
    internal static readonly int[] Fourth4NewSp =
        [6_500_000, 11_000_000, 16_000_000, 80_000_000, 150_000_000, 200_000_000, 300_000_000, 500_000_000, 500_000_000,
         500_000_000, 500_000_000, 500_000_000, 500_000_000, 500_000_000, 500_000_000];
    internal static readonly int[] Fourth4NewGold =
        [1_000_000, 1_000_000, 1_000_000, 1_000_000, 10_000_000, 25_000_000, 50_000_000, 100_000_000, 100_000_000,
         100_000_000, 100_000_000, 100_000_000, 100_000_000, 100_000_000, 100_000_000];

    // By rung through the third class: fighters, mages, and the skills that came with the kits.
    internal static readonly int[] RogueSp =
        [28000, 35000, 40000, 50000, 74000, 80000, 88000, 120000, 170000, 190000, 280000, 320000, 390000, 650000, 880000];
    internal static readonly int[] HealerSp =
        [36000, 43000, 64000, 74000, 81000, 88000, 120000, 170000, 190000, 280000, 320000, 390000, 650000, 880000];
    internal static readonly int[] KitSp = [HealerSp[0], .. HealerSp[2..]];

    private const int FourthClassLevel = 76;
    private const float KitFactor = 1.25f;

    /// <summary>The price of rung i of a ladder that takes every step-th level of the fourth class.</summary>
    internal static (int Sp, int Gold) F4(int i, int step)
    {
        var entry = Math.Clamp(i * step, 0, HealerFourthSp.Length - 1);
        return (HealerFourthSp[entry], HealerFourthGold[entry]);
    }

    /// <summary>The price of a skill that is new in the fourth class.</summary>
    internal static (int Sp, int Gold) F4New(int level)
    {
        var entry = Math.Clamp(level - FourthClassLevel, 0, Fourth4NewSp.Length - 1);
        return (Fourth4NewSp[entry], Fourth4NewGold[entry]);
    }

    /// <summary>The price of a rung that is learned at a level of the fourth class, but not the skill's first.</summary>
    internal static (int Sp, int Gold) F4At(int level) => F4(level - FourthClassLevel, 1);

    /// <summary>The first rung of a skill that is new in the fourth class; the rest comes from the skill.</summary>
    internal static SkillLevel FourthNewRung(int level, int mp = 0)
    {
        var (sp, gold) = F4New(level);
        return new() { MpCost = mp, SpCost = sp, GoldCost = gold };
    }

    /// <summary>Fourth-class rungs: (15, 1) for the levels 76 to 90, (8, 2) for the even ones.</summary>
    internal static SkillLevel[] F4Rungs(int count, int step, Func<int, int, int, SkillLevel> make) => Rungs(count, i =>
    {
        var (sp, gold) = F4(i, step);
        return make(i, sp, gold);
    });

    internal static SkillLevel[] T4Rungs(int count, int step, Func<int, int, int, SkillLevel> make) => F4Rungs(count, step, make);

    /// <summary>Third-class rungs of the fighter side, one for each of <see cref="BulwarkLevels"/>.</summary>
    internal static SkillLevel[] BulwarkRungs(Func<int, SkillLevel> make) => Rungs(BulwarkLevels.Length, make);

    internal static float BulwarkRange(int i) => i < 7 ? 600 : 800;

    /// <summary>Third-class rungs of the mage side, from a band of <see cref="HealerBands"/> on; make takes (i, sp).</summary>
    internal static SkillLevel[] HealerRungs(int firstBand, int count, Func<int, int, SkillLevel> make) =>
        Rungs(count, i => make(i, HealerSp[firstBand + i]));

    /// <summary>Hymns that hide from monsters slow their bearers less with every rung, at half the usual price.</summary>
    internal static SkillLevel[] StealthFourthRungs(int mp, string promise) => F4Rungs(15, 1, (i, sp, gold) =>
    {
        var slow = i * -0.02f + 0.48f;
        return new()
        {
            MpCost = mp, SpCost = sp / 2, GoldCost = gold / 2, MoveSpeedPenaltyPct = slow,
            Description = $"For 20 minutes, {promise} Move speed -{slow * 100:0}%.",
        };
    });

    /// <summary>Scales a value of a kit skill by a quarter, halves to the even number.</summary>
    internal static int Up(int value) => (int)MathF.Round(value * KitFactor);

    internal static SkillLevel[] Rungs(int count, Func<int, SkillLevel> make)
    {
        var rungs = new SkillLevel[count];
        for (var i = 0; i < count; i++)
            rungs[i] = make(i);
        return rungs;
    }

    internal static SkillEffect EffectsOf(EffectMagnitude[] magnitudes)
    {
        var effects = SkillEffect.None;
        foreach (var magnitude in magnitudes)
            effects |= magnitude.Effect;
        return effects;
    }
}
