/*
 * Checks how attribute scrolls act on items from the catalog: refusals with their reasons,
 * re-rolls and first rolls. Each scroll kind suits certain grades, and either grants an attribute
 * or re-rolls one already there. Seeded generators make the rolls repeatable, so a change in how
 * many draws are taken can alter the results.
 */
namespace Game.Shared.Tests;

public class AttributeSystemTests
{
    [Theory]
    [InlineData("heavy_t40", null, AttrScrollKind.Common, "Darksteel Bulwark cannot carry an attribute.")]
    [InlineData("sword1h_t20", null, AttrScrollKind.Common, "Electrum Blade is below D grade — attributes start at D (level 40).")]
    [InlineData("sword1h_t52", null, AttrScrollKind.Epic, "That scroll only works on A grade; Cobalt Blade is C grade.")]
    [InlineData("bow_t61", null, AttrScrollKind.Rare,
        "Bloodsteel Longbow has no attribute to re-roll — give it one with a Common attribute scroll first.")]
    [InlineData("bow_t76", null, AttrScrollKind.Legendary,
        "Adamantine Longbow has no attribute to re-roll — give it one with a Epic attribute scroll first.")]
    public void ARefusedScrollSaysWhy(string id, ItemAttribute? current, AttrScrollKind kind, string why)
    {
        var result = AttributeSystem.ApplyScroll(ItemCatalog.Get(id)!, current, kind, new Random(1));
        // The whole record is compared, so a refusal must also return no attribute.
        Assert.Equal(new AttrScrollResult(false, null, why), result);
    }

    /// <summary>
    /// The scroll kind sets the lower end, and the old value of 2 gives no protection: Uncommon can
    /// fall to 1.
    /// </summary>
    [Theory]
    [InlineData("blunt1h_t40", AttrScrollKind.Rare, 18, 35)]
    [InlineData("blunt1h_t40", AttrScrollKind.Uncommon, 1, 35)]
    [InlineData("blunt1h_t76", AttrScrollKind.Legendary, 27, 35)]
    public void ARerollKeepsTheAttributeAndUsesTheWholeRange(string id, AttrScrollKind kind, int lowest, int highest)
    {
        var rng = new Random(7);
        var current = new ItemAttribute(AttributeType.CritDamage, 2);
        // With at most 35 values, 2000 rolls are enough to meet both ends of the range.
        var rolls = Enumerable.Range(0, 2000)
            .Select(_ => AttributeSystem.ApplyScroll(ItemCatalog.Get(id)!, current, kind, rng).Attribute!).ToList();
        Assert.All(rolls, roll => Assert.Equal(AttributeType.CritDamage, roll.Type));
        Assert.Equal((lowest, highest), (rolls.Min(roll => roll.Value), rolls.Max(roll => roll.Value)));
    }

    [Fact]
    public void TheBestGradeAlwaysRollsTheHighestValue()
    {
        var rng = new Random(3);
        var duals = ItemCatalog.Get("duals_t80")!;
        // Just three distinct messages in 200 rolls show that only the type varies while each
        // value stays at its maximum. Sorting removes the dependence on roll order.
        var messages = Enumerable.Range(0, 200)
            .Select(_ => AttributeSystem.ApplyScroll(duals, null, AttrScrollKind.Mythic, rng).Message).Distinct().Order(StringComparer.Ordinal);
        Assert.Equal(
            ["Soulcrystal Fangs: Crit Damage +35%.", "Soulcrystal Fangs: Crit Rate +30%.", "Soulcrystal Fangs: Evasion +5."], messages);
        Assert.Equal(["Evasion 5", "Crit Rate 30%", "Crit Damage 35%"], AttributeSystem.PossibleRolls(duals));
    }
}
