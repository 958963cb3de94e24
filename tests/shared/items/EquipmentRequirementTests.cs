/*
 * Checks what skills may demand of weapons, armour and shields, in three forms: the test against
 * worn gear, the text for players and the compact cell in data. A cell holds kinds separated by
 * '|' and an optional second axis after '/'. Parsing returns a flag together with an error and a
 * warning, and these can appear even when the flag is true.
 */
namespace Game.Shared.Tests;

public class EquipmentRequirementTests
{
    /// <summary>
    /// Dual swords do not count as swords. A bow has no one- or two-handed variants, so the hands
    /// demand is ignored for it, and a required kind of None accepts any weapon.
    /// </summary>
    [Theory]
    [InlineData(WeaponType.TwoHandedSword, WeaponType.Sword, WeaponHands.Any, true)]
    [InlineData(WeaponType.TwoHandedSword, WeaponType.Sword, WeaponHands.One, false)]
    [InlineData(WeaponType.Dual, WeaponType.AnySword, WeaponHands.Two, false)]
    [InlineData(WeaponType.Bow, WeaponType.None, WeaponHands.Two, true)]
    [InlineData(WeaponType.Bow, WeaponType.Bow, WeaponHands.One, true)]
    public void WeaponsSatisfyTheirKind(WeaponType equipped, WeaponType required, WeaponHands hands, bool expected) =>
        Assert.Equal(expected, WeaponTypes.Satisfies(equipped, required, hands));

    /// <summary>
    /// The hands demand is attached only to kinds that have variants, so "dual or bow" loses its
    /// "/2". Text and cell list the kinds in different orders.
    /// </summary>
    [Theory]
    [InlineData(WeaponType.None, WeaponHands.Two, "any", "")]
    [InlineData(WeaponType.AnySword | WeaponType.Bow | WeaponType.Dual, WeaponHands.Two, "two-handed sword, or dual or bow", "sword|bow|duals/2")]
    [InlineData(WeaponType.Dual | WeaponType.Bow, WeaponHands.Two, "dual or bow", "bow|duals")]
    [InlineData(WeaponType.AnyBlunt, WeaponHands.One, "one-handed blunt", "blunt/1")]
    public void WeaponRequirementsReadAsTextAndCell(WeaponType required, WeaponHands hands, string text, string cell)
    {
        Assert.Equal(text, WeaponTypes.Describe(required, hands));
        Assert.Equal(cell, WeaponTypes.Format(required, hands));
    }

    /// <summary>
    /// Case and spaces do not matter. "sword|" stays readable because one kind survives, yet it
    /// still reports an error, so callers must look at the error even on true. "/2" names no kind
    /// and is unreadable, though its hands value is still returned.
    /// </summary>
    [Theory]
    [InlineData("Sword | BOW /2", true, WeaponType.AnySword | WeaponType.Bow, WeaponHands.Two, null, null)]
    [InlineData("bow/2", true, WeaponType.Bow, WeaponHands.Any, null,
        "'bow/2' — bow has no one/two-handed variants, so the hands token does nothing; likely a typo")]
    [InlineData("sword|", true, WeaponType.AnySword, WeaponHands.Any, "empty weapon type between '|' separators", null)]
    [InlineData("/2", false, WeaponType.None, WeaponHands.Two, "empty weapon type between '|' separators", null)]
    [InlineData("axe", false, WeaponType.None, WeaponHands.Any, "unknown weapon type 'axe'", null)]
    [InlineData(null, true, WeaponType.None, WeaponHands.Any, null, null)]
    public void WeaponCellsReportWhatTheyIgnore(
        string? cell, bool readable, WeaponType required, WeaponHands hands, string? error, string? warning)
    {
        Assert.Equal(readable, WeaponTypes.TryParseRequirement(cell, out var kinds, out var held, out var e, out var w));
        Assert.Equal((required, hands, error, warning), (kinds, held, e, w));
    }

    /// <summary>
    /// Bare is a kind of its own, meaning no body armour, while None makes no demand. Unlike a
    /// weapon cell, "/noshield" is readable without any kind, because the shield axis is a demand
    /// by itself.
    /// </summary>
    [Theory]
    [InlineData(ArmorWeights.Robe | ArmorWeights.Light | ArmorWeights.Bare, ShieldGate.Any, "robe or light armour, or none", "light|robe|bare")]
    [InlineData(ArmorWeights.Heavy, ShieldGate.Required, "heavy armour and a shield", "heavy/shield")]
    [InlineData(ArmorWeights.Bare, ShieldGate.Forbidden, "no body armour and no shield", "bare/noshield")]
    [InlineData(ArmorWeights.None, ShieldGate.Forbidden, "no shield", "/noshield")]
    [InlineData(ArmorWeights.None, ShieldGate.Any, "any", "")]
    public void ArmourRequirementsReadAsTextAndBackFromTheirCell(ArmorWeights required, ShieldGate shield, string text, string cell)
    {
        Assert.Equal(text, ArmorGate.Describe(required, shield));
        Assert.Equal(cell, ArmorGate.Format(required, shield));
        Assert.True(ArmorGate.TryParseRequirement(cell, out var weights, out var gate, out _, out _));
        Assert.Equal((required, shield), (weights, gate));
    }

    [Fact]
    public void ArmourCellsReportWhatTheyIgnore()
    {
        // Naming all four kinds excludes nothing, so the cell is accepted but draws a warning.
        Assert.True(ArmorGate.TryParseRequirement("heavy|light|robe|bare", out var all, out _, out _, out var warning));
        Assert.Equal(ArmorWeights.Any, all);
        Assert.NotNull(warning);

        Assert.False(ArmorGate.TryParseRequirement("/helmet", out _, out _, out var error, out _));
        Assert.Equal("invalid axis '/helmet' — only /shield or /noshield; the axis is ignored", error);
    }
}
