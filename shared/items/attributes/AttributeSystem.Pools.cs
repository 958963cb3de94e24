/*
 * Decides which attributes an item can roll and between which values at each tier. PoolFor picks a
 * table by slot and leaves weapons to WeaponPool; an empty result means that the item takes no
 * attribute, which Refusal and CanHoldAttribute test by its length. The tables are shared arrays
 * handed out without a copy, so callers must only read them.
 */
namespace Game.Shared;

/// <summary>What each kind of item can roll.</summary>
public static partial class AttributeSystem
{
    /// <summary>The lowest and the highest roll of one attribute at each tier, D to S.</summary>
    public readonly record struct AttrRange(AttributeType Type, int[] Min, int[] Max)
    {
        /// <summary>
        /// The tier's number is the index, so both arrays need five entries in the order D to S.
        /// None is -1 and gives (0, 0), which PossibleRolls leaves out.
        /// </summary>
        public (int Low, int High) At(AttrTier tier) => tier < 0 ? (0, 0) : (Min[(int)tier], Max[(int)tier]);
    }

    /// <summary>
    /// Serves a magic weapon of any weapon type, because WeaponPool looks at the magic flag first.
    /// </summary>
    private static readonly AttrRange[] MagicWeapon =
    [
        //                                    D  C   B   A   S
        Range(AttributeType.CastSpeedPercent,   [1, 5, 7, 10, 15]),
        Range(AttributeType.MagicAttackPercent, [1, 3, 5, 7, 10]),
        Range(AttributeType.ManaPercent,        [1, 5, 10, 20, 30]),
    ];

    /// <summary>
    /// Critical rate reaches 90 here, against 30 for duals and bows.
    /// </summary>
    private static readonly AttrRange[] SwordWeapon =
    [
        Range(AttributeType.AttackSpeedPercent, [1, 5, 7, 10, 15]),
        Range(AttributeType.CritRate,           [3, 15, 30, 60, 90]),
        Range(AttributeType.HealthPercent,      [1, 5, 10, 15, 25]),
    ];

    private static readonly AttrRange[] BluntWeapon =
    [
        Range(AttributeType.AttackSpeedPercent, [1, 5, 7, 10, 15]),
        Range(AttributeType.CritDamage,         [1, 5, 10, 20, 35]),
        Range(AttributeType.HealthPercent,      [1, 5, 10, 15, 25]),
    ];

    private static readonly AttrRange[] DualWeapon =
    [
        Range(AttributeType.Evasion,    [1, 2, 3, 4, 5]),
        Range(AttributeType.CritRate,   [1, 5, 10, 20, 30]),
        Range(AttributeType.CritDamage, [1, 5, 10, 20, 35]),
    ];

    private static readonly AttrRange[] BowWeapon =
    [
        Range(AttributeType.Accuracy,   [1, 2, 3, 4, 5]),
        Range(AttributeType.CritRate,   [1, 5, 10, 20, 30]),
        Range(AttributeType.CritDamage, [1, 5, 10, 20, 35]),
    ];

    private static readonly AttrRange[] RingJewel =
    [
        Range(AttributeType.HpRegenPercent, [1, 2, 3, 4, 5]),
        Range(AttributeType.MpRegenPercent, [1, 2, 3, 4, 5]),
    ];

    private static readonly AttrRange[] EarringJewel =
    [
        Range(AttributeType.HealthPercent, [1, 2, 3, 4, 5]),
        Range(AttributeType.ManaPercent,   [1, 2, 3, 4, 5]),
    ];

    private static readonly AttrRange[] NecklaceJewel =
    [
        Range(AttributeType.PhysicalAttackPercent, [1, 2, 3, 4, 5]),
        Range(AttributeType.MagicAttackPercent,    [1, 2, 3, 4, 5]),
    ];

    /// <summary>
    /// The first match wins, so NoAttributes must stay on top to shut out weapons and jewels that
    /// would otherwise get a pool. Armor, shields and jewels without a type end in the last arm.
    /// </summary>
    public static AttrRange[] PoolFor(ItemDef def) => def switch
    {
        { NoAttributes: true } => [],
        { Slot: EquipSlot.Weapon } => WeaponPool(def.WeaponType, def.IsMagicWeapon),
        { Slot: EquipSlot.Jewel, JewelType: JewelType.Ring } => RingJewel,
        { Slot: EquipSlot.Jewel, JewelType: JewelType.Earring } => EarringJewel,
        { Slot: EquipSlot.Jewel, JewelType: JewelType.Necklace } => NecklaceJewel,
        _ => [],
    };

    public static AttrRange[] WeaponPool(WeaponType type, bool magic) =>
        magic
            ? MagicWeapon
            : WeaponTypes.Base(type) switch
            {
                WeaponType.Sword => SwordWeapon,
                WeaponType.Blunt => BluntWeapon,
                WeaponType.Dual => DualWeapon,
                WeaponType.Bow => BowWeapon,
                _ => [],
            };

    // Every tier can roll up to the same cap. A better grade lifts the bottom, until S always rolls the cap.
    private static AttrRange Range(AttributeType type, int[] lowest)
    {
        // The last entry, for S, is the cap and must be the largest. From [3, 15, 30, 60, 90] D
        // rolls 3 to 90, B 30 to 90 and S exactly 90.
        var cap = lowest[^1];
        return new AttrRange(type, lowest, [cap, cap, cap, cap, cap]);
    }
}
