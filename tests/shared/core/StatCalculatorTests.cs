/*
 * Checks the formulas for character stats, combat chances, damage and bonuses. Most tests feed
 * plain numbers to StatCalculator, with no character or mob behind them, so a failure points at
 * one formula. The last two cover StatMods, which gathers and scales bonuses, and StatTotals,
 * which applies the gathered result to a base value. Where a precision is given, the value is a
 * float compared after rounding.
 */
namespace Game.Shared.Tests;

public class StatCalculatorTests
{
    /// <summary>
    /// The method returns the combinations that break the rule, so a failure lists them.
    /// </summary>
    [Fact]
    public void EveryRaceAndClassStartsWithTheSameTotal() => Assert.Empty(StatCalculator.BaseStatsNotSummingTo153());

    /// <summary>
    /// The step into a level is the band's growth times level + 1: 0.86 × 3 = 2.58 into level 2,
    /// and 1.32 × 21 = 27.72 into level 20, where the next band begins.
    /// </summary>
    [Theory]
    [InlineData(1, 44)]
    [InlineData(2, 46.58)]
    [InlineData(19, 222.02)]
    [InlineData(20, 249.74)]
    public void HpGrowsByLevelBands(int level, double hp) =>
        Assert.Equal(hp, StatCalculator.HpBase(Race.Human, BaseClass.Fighter, level, null, null), 2);

    [Fact]
    public void TheLastHpBandJoinsTheOneBefore()
    {
        float Hp(int level) => StatCalculator.HpBase(Race.Elf, BaseClass.Fighter, level, Archetype.Tank, null);
        Assert.Equal(1.51 * 76, Hp(75) - Hp(74), 2);
        // Level 76 would be the place for a new band, but the growth stays at 1.51.
        Assert.Equal(1.51 * 77, Hp(76) - Hp(75), 2);
    }

    [Fact]
    public void OnlyHealingDisciplinesOverrideTheArchetypesGrowth()
    {
        var tank = StatCalculator.HpGrowth(BaseClass.Fighter, Archetype.Tank, null);
        Assert.Equal(tank, StatCalculator.HpGrowth(BaseClass.Fighter, Archetype.Tank, Discipline.Bulwark));
        Assert.NotEqual(tank, StatCalculator.HpGrowth(BaseClass.Fighter, Archetype.Tank, Discipline.Warchanter));
    }

    [Fact]
    public void MaximumHpAndMpFollowTheCurves()
    {
        Assert.Equal(89, StatCalculator.MaxHp(43, 1, Race.Human, BaseClass.Fighter, null, null));
        // Both results fit a factor of about 2.03 for 43: 44 × 2.03 is 89.3, and 249.74 × 2.03 is
        // 506.97, which must round up.
        Assert.Equal(507, StatCalculator.MaxHp(43, 20, Race.Human, BaseClass.Fighter, null, null));
        Assert.Equal(59, StatCalculator.MaxMp(37, 1, 0.5f, 40));
        Assert.Equal(20, StatCalculator.MaxMp(26, 1, 0.4f, 15));
        Assert.Equal(4, StatCalculator.HpRegenPerSecond(40, 10), 5);
    }

    /// <summary>
    /// With equal stats the chance is 0.05, each point of avoidance adds 0.01, and 0.95 is the cap.
    /// In the last row the defender wants at least 0.3 while the hit floor allows at most 1 - 0.9 =
    /// 0.1, so the result is their midpoint, 0.2.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0f, 0f, 1, 1, 0.05)]
    [InlineData(0, 20, 0f, 0f, 1, 1, 0.25)]
    [InlineData(0, 200, 0f, 0f, 1, 1, 0.95)]
    [InlineData(0, 0, 0f, 0f, 10, 20, 0.13)] // an attacker far below misses more often
    [InlineData(0, 0, 0.3f, 0.9f, 1, 1, 0.2)] // floors that contradict each other meet in the middle
    public void AvoidChanceWeighsStatsLevelsAndFloors(
        int hit, int avoid, float defenderFloor, float hitFloor, int attackerLevel, int defenderLevel, double expected) =>
        Assert.Equal(expected,
            StatCalculator.ResolveAvoidChance(hit, avoid, defenderFloor, hitFloor, attackerLevel, defenderLevel), 4);

    [Fact]
    public void AvoidChanceSettlesItsSpecialCases()
    {
        float Avoid(bool sureHit = false, bool immune = false, float baseAvoid = -1) =>
            StatCalculator.ResolveAvoidChance(0, 0, 0, 0, 1, 1, sureHit, immune, baseAvoid);

        Assert.Equal(0, Avoid(sureHit: true));
        // Immunity outranks a sure hit and also passes the 0.95 cap that holds for a base chance.
        Assert.Equal(1, Avoid(sureHit: true, immune: true));
        Assert.Equal(0.95f, Avoid(baseAvoid: 1.2f));
    }

    [Fact]
    public void DamageFollowsAttackAndDefence()
    {
        // 77 × (100 + 50) / 80 is 144.375, cut to 144. Zero defence counts as 1, which avoids a
        // division by zero and gives 11550.
        Assert.Equal(144, StatCalculator.PhysicalDamage(100, 50, 80, 1));
        Assert.Equal(11550, StatCalculator.PhysicalDamage(100, 50, 0, 1));
        // 91 × √400 × 30 / 41 is 1331.7, again cut down. A negative attack must not reach the
        // root, and the result stays at least 1.
        Assert.Equal(1331, StatCalculator.MagicDamage(400, 30, 41, 1));
        Assert.Equal(1, StatCalculator.MagicDamage(-5, 30, 41, 1));
        Assert.Equal(2, StatCalculator.PhysicalAttackPower(0, 40, 1));
        Assert.Equal(1, StatCalculator.PhysicalAttackPower(0, 1, 1));
    }

    /// <summary>
    /// A spell never becomes certain at equal level, but does once the target is three levels
    /// below. The chance rises steeply with the gap, to 0.95 at twenty.
    /// </summary>
    [Theory]
    [InlineData(0, 0.01)]
    [InlineData(2, 0.02)]
    [InlineData(3, 0.02)]
    [InlineData(10, 0.14)]
    [InlineData(20, 0.95)]
    [InlineData(-2, 0.01)]
    [InlineData(-3, 0)]
    public void SpellsFailAgainstHigherLevels(int levelsAbove, double expected) =>
        Assert.Equal(expected, StatCalculator.MagicFailChance(50, 50 + levelsAbove), 4);

    [Fact]
    public void SecondaryChancesKeepTheirLimits()
    {
        Assert.Equal(0.13992, StatCalculator.PhysicalCritBase(36, WeaponType.Dual), 5);
        Assert.Equal(1.5f, StatCalculator.CritFlatFactor(100, 50));
        // Fits 2 × 1.5 × (1 - 0.2) = 2.4. The next case would give 0.6 and is raised to 1, so a
        // critical never weakens a spell.
        Assert.Equal(2.4, StatCalculator.MagicCritMult(1.5f, 0.2f), 5);
        Assert.Equal(1, StatCalculator.MagicCritMult(1, 0.7f));
        Assert.Equal(0.11, StatCalculator.InterruptChance(10, 100, 1, 0, 1.1f), 5);
        // The flat bonus is added after the 1.1 multiplier, so 30 gives 0.3 and not 0.33.
        Assert.Equal(0.3, StatCalculator.InterruptChance(0, 100, 1, 0, 1.1f, flatBonus: 30), 5);
        Assert.Equal(0.5f, StatCalculator.DebuffLandChance(40, 40, 50, 50));
        Assert.Equal(0.1f, StatCalculator.DebuffLandChance(40, 40, 50, 68));
        Assert.Equal(0.85, StatCalculator.DebuffDurationFactor(40), 5);
        Assert.Equal(0.4f, StatCalculator.CastWitModifier(0));
    }

    [Fact]
    public void OnlyMobsWithMuchHpRegenerateInCombat()
    {
        // Just below 30000 HP a fighting mob regenerates nothing. At 300000 it gets 10 per second,
        // ten times that at enrage stage 3, and 5% of its maximum once out of combat.
        Assert.Equal(0, StatCalculator.MobHpRegenPerSecond(29999, engaged: true));
        Assert.Equal(10, StatCalculator.MobHpRegenPerSecond(300000, engaged: true));
        Assert.Equal(100, StatCalculator.MobHpRegenPerSecond(300000, engaged: true, enrageStage: 3));
        Assert.Equal(15000, StatCalculator.MobHpRegenPerSecond(300000, engaged: false));
        Assert.Equal(26, StatCalculator.MobDefence(50, 21));
        Assert.Equal(1.3323, StatCalculator.MobWeaponPowerFactor(WeaponType.TwoHandedSword), 4);
    }

    [Fact]
    public void SummingCompoundsRelativeBonusesAndAddsTheRest()
    {
        var bonus = new StatMods { MaxHp = 10, MaxHpPct = 0.1f, RestoreMpPct = 0.1f, CastSpeedPct = -1 };
        var total = StatMods.Combine([bonus, bonus]);

        Assert.Equal(20, total.MaxHp);
        // 1.1 × 1.1 - 1 = 0.21, whereas the restore bonus is simply added to 0.2. Compounding also
        // keeps two bonuses of -1 at -1 instead of -2.
        Assert.Equal(0.21, total.MaxHpPct, 5);
        Assert.Equal(0.2, total.RestoreMpPct, 5);
        Assert.Equal(-1, total.CastSpeedPct);
        // The flat part goes in before the percentage: (100 + 20) × 0.5 = 60. A negative total
        // becomes 0.
        Assert.Equal(60, StatTotals.Apply(100, 20, -0.5f));
        Assert.Equal(0, StatTotals.Apply(10, -30, 0.2f));
    }

    [Fact]
    public void ScalingRoundsWholeAmountsOnly()
    {
        // Halves round to the even number, so 2.5 becomes 2 and 1.5 becomes 2. Rates and
        // percentages keep their fractions.
        var half = new StatMods { MaxHp = 5, PDef = 3, HpRegen = 3, MaxHpPct = 0.1f }.Scaled(0.5f);
        Assert.Equal(new StatMods { MaxHp = 2, PDef = 2, HpRegen = 1.5f, MaxHpPct = 0.05f }, half);
    }
}
