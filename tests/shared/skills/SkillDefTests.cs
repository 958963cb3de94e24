/*
 * Pins how a skill definition is read at a given level, and the combat rules computed from it.
 * Most tests copy the shared Strike definition with a few fields changed, then ask the definition
 * or SkillMath and SkillFxRules for a value. The remaining tests cover weapon mastery, damage over
 * time and boss penalties, which take their own inputs. The tests keep no state between them, so
 * they can run in whatever order.
 */
namespace Game.Shared.Tests;

public class SkillDefTests
{
    /// <summary>
    /// Expected values below lean on these numbers: Power 35 returns as the fallback in the level
    /// and damage tests. Variants made with "with" are copies, so Strike itself stays as written
    /// here.
    /// </summary>
    private static readonly SkillDef Strike =
        new("strike", "Strike", BaseClass.Fighter, SkillEffect.PhysicalDamage)
        {
            MpCost = 10, CastTicks = 5, CooldownTicks = 30, Range = 40, Power = 35,
        };

    [Fact]
    public void ALevelWithoutARungReadsTheDefinition()
    {
        // Level 1 is the first rung. Levels 0 and 3 have no rung and fall back to 35, while level
        // 2 reads its explicit 0, so an unset power and a power of zero must stay distinguishable.
        var skill = Strike with { Levels = [new() { Power = 50 }, new() { Power = 0 }] };

        Assert.Equal([35, 50, 0, 35], new[] { 0, 1, 2, 3 }.Select(skill.PowerAt));
        Assert.Equal(2, skill.MaxLevel);
    }

    [Fact]
    public void ARungInheritsWhatItLeavesUnset()
    {
        var magnitude = new EffectMagnitude(SkillEffect.Slow, 0.2f);
        // The first rung sets nothing and must pass every value through. The second sets zeros,
        // empty texts and an empty list, which shows where "empty" counts as a value and where it
        // counts as unset.
        var skill = Strike with
        {
            HpCost = 40,
            DurationTicks = 100,
            CcResistMagical = 0.1f,
            CcResistPhysical = 0.1f,
            Description = "Hits.",
            Magnitudes = [magnitude],
            Levels =
            [
                new(),
                new()
                {
                    HpCost = 0, DurationTicks = 200, CcResistMagical = -0.4f, CcResistPhysical = -0.4f,
                    Name = "", Description = "", Magnitudes = [],
                },
            ],
        };

        Assert.Equal((40, 100), (skill.HpCostAt(1), skill.DurationTicksAt(1)));
        Assert.Equal(0.2f, skill.MagnitudeOf(SkillEffect.Slow, ModifierMode.Percent));
        Assert.Equal((0, 200), (skill.HpCostAt(2), skill.DurationTicksAt(2)));
        // An empty list on the rung replaces the inherited one, so the 0.2 slow is gone at level
        // 2.
        Assert.Equal(0, skill.MagnitudeOf(SkillEffect.Slow, ModifierMode.Percent, level: 2));
        // Both rungs carry -0.4, but the two resists resolve differently: the magical one takes
        // the rung's value and the physical one keeps 0.1 from the definition.
        Assert.Equal((-0.4f, 0.1f), (skill.CcResistMagicalAt(2), skill.CcResistPhysicalAt(2)));
        // An empty name falls back to the definition's, since a skill needs something to show,
        // whereas an empty description is kept as it is.
        Assert.Equal(("Strike", ""), (skill.NameAt(2), skill.DescriptionAt(2)));
    }

    [Fact]
    public void StacksCountAtLeastOneAndStayWithinTheirLevels()
    {
        var stacking = Strike with
        {
            StacksPerCast = -3,
            StackLevels = [new(SkillEffect.Slow, []), new(SkillEffect.Slow, []), new(SkillEffect.Stun, [])],
        };

        // Negative stacks per cast are raised to 1. The maximum of 3 comes from the number of
        // stack levels, as no maximum is set here.
        Assert.Equal(1, stacking.StacksPerCastAt(1));
        Assert.Equal(3, stacking.EffectiveMaxStacks);
        // Lookups outside the list are clamped to its ends: 0 gives the first entry and 99 the
        // last.
        Assert.Equal(SkillEffect.Slow, stacking.StackLevelAt(0)?.Effect);
        Assert.Equal(SkillEffect.Stun, stacking.StackLevelAt(99)?.Effect);
    }

    [Fact]
    public void DamageIsPowerUntilFlatOrModSaysOtherwise()
    {
        // The pair is a flat amount and a multiplier. With neither set, power becomes the flat
        // part of physical damage, 35 at 1x, but the multiplier of magic damage, 0 flat at 35x.
        Assert.Equal((35, 1f), Strike.PhysDamageAt(1));
        Assert.Equal((0, 35f), Strike.MagicDamageAt(1));

        // Once Flat and Mod are given, power drops out and both kinds of damage read the same
        // pair.
        var scaled = Strike with { Flat = 12, Mod = 1.5f };
        Assert.Equal((12, 1.5f), scaled.PhysDamageAt(1));
        Assert.Equal((12, 1.5f), scaled.MagicDamageAt(1));
    }

    [Fact]
    public void BothConstructorsGiveTheSameDefinition()
    {
        // The short constructor has to fill in SpCost as 1, or these two would differ. Records
        // compare by value, so a default changed in just one constructor shows up here.
        var inFull = new SkillDef("strike", "Strike", BaseClass.Fighter, SkillEffect.PhysicalDamage, 10, 5, 30, 40, 35, SpCost: 1);
        Assert.Equal(Strike, inFull);
        Assert.Equal(new SkillLevel(SpCost: 1), new SkillLevel());
        // The end of the printed text is pinned, so a property printed after HasLevelNames, or a
        // reordering of these three, breaks the test.
        Assert.EndsWith(", EffectiveMaxStacks = 1, MaxLevel = 1, HasLevelNames = False }", Strike.ToString());
    }

    /// <summary>
    /// Magic at 40 is instant but at 600 flies as a projectile. An area of 200 makes it instant
    /// again unless the area lies at the target. A bow gives an arrow even at range 0, though only
    /// when it is the sole weapon allowed, and a passive draws nothing whatever its range.
    /// </summary>
    [Theory]
    [InlineData(SkillCategory.Physical, 40, 0, false, WeaponType.None, SkillFx.Slash)]
    [InlineData(SkillCategory.Physical, 100, 0, false, WeaponType.None, SkillFx.Slash)]
    [InlineData(SkillCategory.Magic, 40, 0, false, WeaponType.None, SkillFx.Instant)]
    [InlineData(SkillCategory.Magic, 600, 0, false, WeaponType.None, SkillFx.Projectile)]
    [InlineData(SkillCategory.Magic, 600, 200, false, WeaponType.None, SkillFx.Instant)]
    [InlineData(SkillCategory.Magic, 600, 200, true, WeaponType.None, SkillFx.Projectile)]
    [InlineData(SkillCategory.Physical, 0, 0, false, WeaponType.Bow, SkillFx.Arrow)]
    [InlineData(SkillCategory.Physical, 0, 0, false, WeaponType.Bow | WeaponType.Sword, SkillFx.Slash)]
    [InlineData(SkillCategory.Passive, 900, 0, false, WeaponType.None, SkillFx.None)]
    public void DamageIsDrawnByReachAreaAndWeapon(
        SkillCategory category, float range, float area, bool atTarget, WeaponType weapon, SkillFx expected) =>
        Assert.Equal(expected, SkillFxRules.Delivery(Strike with
        {
            Category = category,
            Range = range,
            AreaRadius = area,
            AreaAtTarget = atTarget,
            RequiredWeapon = weapon,
        }));

    [Fact]
    public void AStackThatHarmsMakesASkillHostile()
    {
        // The stun sits only in the stack levels. It does not count while the skill has no rungs,
        // and a single empty rung is enough to make the skill hostile.
        var mark = Strike with { Effect = SkillEffect.None, StackLevels = [new(SkillEffect.Stun, [])] };
        Assert.False(SkillMath.IsHostile(mark));
        Assert.True(SkillMath.IsHostile(mark with { Levels = [new()] }));
    }

    /// <summary>
    /// The 70 passed below is the range used when the skill has none, and it is returned without a
    /// level adjustment. Archer and Rogue scale a range of 400 both ways, down to 350 at level 1
    /// and up to 900 at level 50, while a Warrior keeps 400.
    /// </summary>
    [Theory]
    [InlineData(Archetype.Archer, 400f, 1, 350f)]
    [InlineData(Archetype.Archer, 400f, 30, 600f)]
    [InlineData(Archetype.Rogue, 400f, 50, 900f)]
    [InlineData(Archetype.Warrior, 400f, 50, 400f)]
    [InlineData(Archetype.Archer, 0f, 50, 70f)]
    public void RangedSkillsOfArchersReachFartherWithLevel(Archetype archetype, float range, int level, float expected) =>
        Assert.Equal(expected, SkillMath.EffectiveRange(Strike with { Range = range }, archetype, 70, level));

    /// <summary>
    /// Wit 0 makes a cast slower than its base, 30 ticks becoming 39, and wit 45 brings it down to
    /// 23. Results are whole ticks, so short casts move in coarse steps: 1 tick becomes 2 at wit
    /// 25.
    /// </summary>
    [Theory]
    [InlineData(30, 45, 23)]
    [InlineData(30, 0, 39)]
    [InlineData(25, 50, 18)]
    [InlineData(7, 100, 4)]
    [InlineData(1, 25, 2)]
    public void CastTimesFollowWit(int ticks, int wit, int expected) =>
        Assert.Equal(expected, SkillMath.AdjustedCastTicks(ticks, wit));

    [Fact]
    public void AWeaponMasteryPaysForTheWeaponHeld()
    {
        // Three different amounts reveal which group answered: a two-handed sword counts as Sword,
        // and bare hands count as Other.
        var mastery = new WeaponMasteryProfile
        {
            Sword = new() { Con = 1 }, Blunt = new() { Con = 2 }, Other = new() { Con = 3 },
        };
        Assert.Equal(1, mastery.For(WeaponType.TwoHandedSword).Con);
        Assert.Equal(3, mastery.For(WeaponType.None).Con);

        var twoHanded = mastery with { RequiredWeapon = WeaponType.AnyBlunt, RequiredHands = WeaponHands.Two };
        // The blunt matches the weapon mask but not the number of hands, and failing either
        // condition pays nothing.
        Assert.Equal(0, twoHanded.For(WeaponType.Blunt).Con);
        Assert.Equal(2, twoHanded.For(WeaponType.TwoHandedBlunt).Con);
    }

    /// <summary>
    /// The total is damage per stack times stacks, 7 x 3 = 21, and the product is spelled out only
    /// when there is more than one stack.
    /// </summary>
    [Theory]
    [InlineData(DotKind.Venom, 3, 3, "Venom T3; -21hp/s (3 x 7); Decreases P.Atk and M.Atk by 10%;")]
    [InlineData(DotKind.Burn, 12, 1, "Burn T12; -150hp/s; Decreases Hp/Mp Received with 75%; Uncurable;")]
    [InlineData(DotKind.Bleed, 12, 1, "Bleed T12; -0hp/s; Slows Movement Speed by 20%; Uncurable;")]
    public void DamageOverTimeDescribesItsTier(DotKind kind, int tier, int stacks, string expected) =>
        Assert.Equal(expected, DotTiers.Describe(kind, tier, stacks));

    [Fact]
    public void OffendingABossAgainPetrifiesForLonger()
    {
        // The position in each list is the current stage. An offence at stage 2 leads to 3 and at
        // 4 to 5, while expiry turns 1 into 2, 3 into 4 and 5 into 6. The even stages thus
        // remember earlier offences until they expire to 0 themselves.
        Assert.Equal([1, 1, 3, 3, 5, 5, 5, 7], Enumerable.Range(0, 8).Select(BossJudgment.OnOffence));
        Assert.Equal([0, 2, 0, 4, 0, 6, 0, 0], Enumerable.Range(0, 8).Select(BossJudgment.OnExpiry));
        Assert.Equal(["0 minutes", "3 minutes", "1 hour", "2 hours"], new[] { 0, 1, 2, 5 }.Select(BossJudgment.Spoken));
    }
}
