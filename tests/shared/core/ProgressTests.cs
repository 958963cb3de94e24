/*
 * Checks the rules of advancement: experience per level, rewards for kills, enchanting and the
 * penalty for gear above its wearer. Expected values are exact, so any change to a curve shows up
 * here. Chance is removed by FixedRandom, which supplies the draws a case names, and items are
 * built by a small helper instead of being taken from the catalog.
 */
namespace Game.Shared.Tests;

public class ProgressTests
{
    /// <summary>
    /// At item level 52 this bow takes a C scroll, while a level 61 weapon refuses it.
    /// </summary>
    private static readonly ItemDef Bow = Item(EquipSlot.Weapon, 52) with { WeaponType = WeaponType.Bow };

    private static ItemDef Item(EquipSlot slot, int level, ItemGrade grade = ItemGrade.F) =>
        new("id", "Name", slot, grade, ItemRarity.Common, ItemLevel: level);

    /// <summary>
    /// The total at a level is the sum of the steps before it: the total at 99 plus the step at 99
    /// gives the total at 100. From 99 on, each step shown is 1.6 times the last. Levels below 1
    /// count as 1.
    /// </summary>
    [Theory]
    [InlineData(-5, 68, 0)]
    [InlineData(1, 68, 0)]
    [InlineData(3, 805, 363)]
    [InlineData(99, 3_303_754_472_044, 1_971_736_012_292)]
    [InlineData(100, 5_286_007_155_270, 5_275_490_484_336)]
    [InlineData(101, 8_457_611_448_432, 10_561_497_639_606)]
    public void LevelsCostExperience(int level, long toNext, long total) =>
        Assert.Equal((toNext, total), (ExpCurve.ExpToNext(level), ExpCurve.TotalExpAt(level)));

    /// <summary>
    /// Skill points are a twentieth of the experience, rounded to nearest: 1616 / 20 is 80.8,
    /// giving 81.
    /// </summary>
    [Theory]
    [InlineData(0, 68, 3)]
    [InlineData(4, 411, 21)]
    [InlineData(7, 802, 40)]
    [InlineData(15, 1341, 67)]
    [InlineData(20, 1566, 78)]
    [InlineData(29, 1616, 81)]
    [InlineData(30, 1622, 81)]
    [InlineData(76, 33045, 1652)]
    [InlineData(90, 57175, 2859)]
    [InlineData(100, 80461, 4023)]
    public void MobsAreWorthMoreWithTheirLevel(int level, long exp, long skillPoints) =>
        Assert.Equal((exp, skillPoints), (ExpCurve.MobExpReward(level), ExpCurve.MobSpReward(level)));

    [Fact]
    public void GapsAndPartiesChangeTheReward()
    {
        // Up to 5 levels apart costs nothing, in either direction; each further level multiplies
        // by 0.85, so a gap of 10 gives 0.85^5. By 13 the reward is cut to zero.
        Assert.Equal([1, 0.85f, 0.4437053125f, 0, 0], new[] { -5, -6, 10, 13, -40 }.Select(ExpCurve.LevelGapMultiplier));
        Assert.Equal([1, 1, 1.2f, 2, 2.1f, 2.3f], new[] { 0, 1, 2, 6, 7, 12 }.Select(ExpCurve.PartyBonus));
        Assert.Equal(0.9, ExpCurve.RandomFactor(new FixedRandom(0.25)), 9);
    }

    /// <summary>
    /// A draw below the chance succeeds. On failure Safe keeps the level, Normal breaks the item
    /// but still reports its level, and Greater takes one level off.
    /// </summary>
    [Theory]
    [InlineData(2, ScrollKind.Normal, 0.999, EnchantResult.Success, 3)]
    [InlineData(15, ScrollKind.Safe, 0.05, EnchantResult.Success, 16)]
    [InlineData(15, ScrollKind.Safe, 0.06, EnchantResult.Failed, 15)]
    [InlineData(7, ScrollKind.Normal, 0.67, EnchantResult.Broke, 7)]
    [InlineData(9, ScrollKind.Greater, 0.34, EnchantResult.Downgraded, 8)]
    public void AnAttemptToEnchantDependsOnLuckAndScroll(
        int level, ScrollKind scroll, double draw, EnchantResult result, int after) =>
        Assert.Equal((result, after), EnchantRules.Attempt(level, scroll, new FixedRandom(draw)));

    /// <summary>
    /// At 16 even a Normal scroll, which breaks an item at 7, only fails.
    /// </summary>
    [Fact]
    public void TheHighestEnchantIsLeftAlone() =>
        Assert.Equal((EnchantResult.Failed, 16), EnchantRules.Attempt(16, ScrollKind.Normal, new FixedRandom()));

    [Fact]
    public void EnchantsAddWhatTheItemIsFor()
    {
        Assert.Equal((42, 18, 0), (EnchantRules.AtkDelta(Bow, 3), EnchantRules.MAtkDelta(Bow, 3), EnchantRules.HpDelta(Bow, 3)));

        var shield = Item(EquipSlot.Shield, 80);
        Assert.Equal((0, 0, 60), (EnchantRules.AtkDelta(shield, 2), EnchantRules.DefDelta(shield, 2), EnchantRules.HpDelta(shield, 2)));

        var jewel = Item(EquipSlot.Jewel, 61);
        // A negative enchant adds nothing rather than subtracting.
        Assert.Equal((6, 4, 0), (EnchantRules.MDefDelta(jewel, 2), EnchantRules.MpDelta(jewel, 2), EnchantRules.MpDelta(jewel, -1)));
    }

    [Fact]
    public void AScrollFitsOnlyItsGrade()
    {
        var scroll = Item(EquipSlot.Scroll, 0) with { ScrollGrade = EnchantGrade.C };
        Assert.True(EnchantRules.Accepts(scroll, Bow));
        Assert.False(EnchantRules.Accepts(scroll, Item(EquipSlot.Weapon, 61)));
        // A scroll without a grade is refused even by a level 1 weapon.
        Assert.False(EnchantRules.Accepts(scroll with { ScrollGrade = EnchantGrade.None }, Item(EquipSlot.Weapon, 1)));
    }

    /// <summary>
    /// The bonus counts as extra wearer levels, so 20 + 20 is judged as 40. The legacy grade
    /// decides only when the item level is 0: B then needs level 40.
    /// </summary>
    [Theory]
    [InlineData(80, ItemGrade.F, 20, 0, 0.1f)]
    [InlineData(80, ItemGrade.F, 20, 20, 0.2f)]
    [InlineData(0, ItemGrade.B, 39, 0, 0.5f)]
    [InlineData(0, ItemGrade.B, 40, 0, 1f)]
    [InlineData(1, ItemGrade.S, 80, 0, 1f)]
    public void GearAboveItsWearerIsWeaker(int itemLevel, ItemGrade legacy, int level, int bonus, float factor) =>
        Assert.Equal(factor, GradePenalty.Factor(Item(EquipSlot.Armor, itemLevel, legacy), level, bonus));
}
