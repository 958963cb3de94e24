/*
 * Turns item levels into attribute tiers, and rolled attributes into text and stat changes. TierOf
 * gives the tier that indexes the pools and that scrolls are checked against. Describe and
 * PossibleRolls build their text from DisplayName and Unit, while ToStatMods makes the modifiers.
 * A new attribute type needs a look at DisplayName, IsPercent and ToStatMods: without an entry it
 * shows its enum name, counts as a percentage and yields default modifiers.
 */
namespace Game.Shared;

/// <summary>
/// Weapons and jewels from item level 40 can carry one rolled bonus. What they can roll depends on their kind,
/// how high on their grade.
/// </summary>
public static partial class AttributeSystem
{
    /// <summary>
    /// The bottom of D. TierOf, CanHoldAttribute and the refusal text share it, so they move
    /// together.
    /// </summary>
    private const int FirstItemLevel = 40;

    /// <summary>
    /// Tested from the top down, so each arm needs only its lower bound: 79 is A, 60 is C and 39 is
    /// None. The bounds must stay in falling order.
    /// </summary>
    public static AttrTier TierOf(int itemLevel) => itemLevel switch
    {
        >= 80 => AttrTier.S,
        >= 76 => AttrTier.A,
        >= 61 => AttrTier.B,
        >= 52 => AttrTier.C,
        >= FirstItemLevel => AttrTier.D,
        _ => AttrTier.None,
    };

    /// <summary>
    /// The range test catches None and also undefined numbers, which ToString would print as
    /// digits.
    /// </summary>
    public static string TierName(AttrTier tier) => tier is >= AttrTier.D and <= AttrTier.S ? tier.ToString() : "-";

    /// <summary>
    /// These are the first two conditions of Refusal, without regard to a scroll or to an attribute
    /// already there.
    /// </summary>
    public static bool CanHoldAttribute(ItemDef def) => def.ItemLevel >= FirstItemLevel && PoolFor(def).Length > 0;

    /// <summary>
    /// Flat and percent forms of a stat share one name; the unit added by the callers tells them
    /// apart.
    /// </summary>
    public static string DisplayName(AttributeType type) => type switch
    {
        AttributeType.HealthPercent => "Max HP",
        AttributeType.ManaPercent => "Max MP",
        AttributeType.SpeedPercent => "Move Speed",
        AttributeType.CastSpeedPercent => "Cast Speed",
        AttributeType.AttackSpeedPercent => "Attack Speed",
        AttributeType.AttackPercent => "Attack",
        AttributeType.EvasionPercent or AttributeType.Evasion => "Evasion",
        AttributeType.DefencePercent => "Defence",
        AttributeType.Accuracy or AttributeType.AccuracyPercent => "Accuracy",
        AttributeType.HpRegen or AttributeType.HpRegenPercent => "HP Regen",
        AttributeType.MpRegen or AttributeType.MpRegenPercent => "MP Regen",
        AttributeType.CritRate => "Crit Rate",
        AttributeType.CritDamage => "Crit Damage",
        AttributeType.MagicAttackPercent => "M.Atk",
        AttributeType.MagicCritRate => "Magic Crit Rate",
        AttributeType.PhysicalAttackPercent => "P.Atk",
        _ => type.ToString(),
    };

    /// <summary>
    /// Lists the flat types, so all others count as percentages, CritRate and CritDamage included.
    /// ToStatMods passes on these same four unscaled, and the two must agree or the text will not
    /// match the effect.
    /// </summary>
    public static bool IsPercent(AttributeType type) =>
        type is not (AttributeType.Accuracy or AttributeType.HpRegen or AttributeType.MpRegen or AttributeType.Evasion);

    public static string Describe(ItemDef def, AttributeType type, int value) =>
        $"{def.Name}: {DisplayName(type)} +{value}{Unit(type)}.";

    /// <summary>One line for everything that the item could roll.</summary>
    public static IEnumerable<string> PossibleRolls(ItemDef def)
    {
        // Below level 40 the tier is None, every range is (0, 0) and the sequence stays empty.
        var tier = TierOf(def.ItemLevel);
        foreach (var range in PoolFor(def))
        {
            var (low, high) = range.At(tier);
            if (high <= 0)
                continue;

            // A sword at B gives "Crit Rate 30~90%". At S both ends are equal and it reads "Crit
            // Rate 90%".
            var values = low < high ? $"{low}~{high}" : $"{high}";
            yield return $"{DisplayName(range.Type)} {values}{Unit(range.Type)}";
        }
    }

    public static StatMods ToStatMods(ItemAttribute attribute)
    {
        // Percent types become fractions, so 15 turns into 0.15; the float divisor keeps the
        // division from cutting that to 0. Flat types skip the share and use the value as rolled.
        var share = attribute.Value / 100f;
        return attribute.Type switch
        {
            AttributeType.HealthPercent => new StatMods(MaxHpPct: share),
            AttributeType.ManaPercent => new StatMods(MaxMpPct: share),
            AttributeType.SpeedPercent => new StatMods(MoveSpeedPct: share),
            AttributeType.CastSpeedPercent => new StatMods(CastSpeedPct: share),
            AttributeType.AttackSpeedPercent => new StatMods(AtkSpeedPct: share),
            AttributeType.AttackPercent => new StatMods(PAtkPct: share, MAtkPct: share),
            AttributeType.EvasionPercent => new StatMods(EvasionPct: share),
            AttributeType.DefencePercent => new StatMods(PDefPct: share),
            AttributeType.Accuracy => new StatMods(Accuracy: attribute.Value),
            AttributeType.HpRegen => new StatMods(HpRegen: attribute.Value),
            AttributeType.MpRegen => new StatMods(MpRegen: attribute.Value),
            AttributeType.CritRate => new StatMods(CritRate: share),
            AttributeType.CritDamage => new StatMods(CritDamage: share),
            AttributeType.MagicAttackPercent => new StatMods(MAtkPct: share),
            AttributeType.MagicCritRate => new StatMods(MagicCritRate: share),
            AttributeType.AccuracyPercent => new StatMods(AccuracyPct: share),
            AttributeType.HpRegenPercent => new StatMods(HpRegenPct: share),
            AttributeType.MpRegenPercent => new StatMods(MpRegenPct: share),
            AttributeType.PhysicalAttackPercent => new StatMods(PAtkPct: share),
            AttributeType.Evasion => new StatMods(Evasion: attribute.Value),
            _ => default,
        };
    }

    private static string Unit(AttributeType type) => IsPercent(type) ? "%" : "";
}
