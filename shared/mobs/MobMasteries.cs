/*
 * Looks up a designer's small integer levels in tables and combines the entries into one MobMod.
 * Build sends most stats through At, which gives 1 outside the table, while the two weight tables
 * are clamped to their last row. A weight row has two effects: weapon weight trades attack for
 * speed, armor weight trades evasion for defence. The Neutral constants name the levels whose row
 * changes nothing, so they must move with the tables.
 */
namespace Game.Shared;

/// <summary>
/// Turns mastery levels, as a designer sets them for each stat, into a modifier.
/// Levels count from 1; level 0 leaves the stat alone.
/// </summary>
public static class MobMasteries
{
    /// <summary>
    /// The fifth weight row is (1, 1). Build puts this level in for an unset weight, because
    /// clamping 0 would pick the first row and its 0.8 attack.
    /// </summary>
    public const int WeaponWeightNeutral = 5;
    public const int ArmorWeightNeutral = 2;
    public const int AtkModNeutral = 12;
    public const int PoolNeutral = 2;
    public const int DefModNeutral = 12;
    public const int ResistNeutral = 7;

    // attack, attack speed
    public static IReadOnlyList<(float Attack, float Speed)> WeaponWeightTable { get; } =
    [
        (0.8f, 1.2f),
        (0.85f, 1.15f),
        (0.9f, 1.1f),
        (0.95f, 1.05f),
        (1, 1),
        (1.05f, 0.95f),
        (1.1f, 0.9f),
        (1.15f, 0.85f),
        (1.2f, 0.82f),
        (1.25f, 0.8f),
        (1.3f, 0.77f),
        (1.4f, 0.75f),
        (1.5f, 0.73f),
        (1.8f, 0.7f),
        (2, 0.65f),
        (2.2f, 0.6f),
        (2.5f, 0.5f),
    ];

    // physical defence, evasion
    public static IReadOnlyList<(float Defence, int Evasion)> ArmorWeightTable { get; } = [(0.85f, 10), (1, 0), (1.15f, -10)];

    public static IReadOnlyList<float> MAtkTable { get; } =
    [
        0, 0.15f, 0.18f, 0.22f, 0.27f, 0.32f, 0.39f, 0.47f, 0.57f, 0.69f, 0.83f, 1,
        1.21f, 1.46f, 1.77f, 2.14f, 2.59f, 3.13f, 3.79f, 4.59f, 5.55f, 6.72f, 100,
    ];

    public static IReadOnlyList<float> PAtkTable { get; } =
    [
        0, 0.39f, 0.43f, 0.47f, 0.52f, 0.57f, 0.63f, 0.69f, 0.76f, 0.83f, 0.91f, 1,
        1.1f, 1.21f, 1.33f, 1.46f, 1.61f, 1.77f, 1.94f, 2.14f, 2.35f, 2.59f, 10,
    ];

    /// <summary>
    /// Not in rising order: level 8 gives 1.77, level 9 drops to 0.25, level 10 is 0.5 and level 11
    /// jumps to 2. Sorting the entries would change what existing levels mean.
    /// </summary>
    public static IReadOnlyList<float> PoolTable { get; } =
    [
        0, 1, 1.1f, 1.21f, 1.33f, 1.46f, 1.61f, 1.77f, 0.25f, 0.5f, 2, 3,
        4, 5, 6, 7, 8, 9, 10, 11, 12, 999999,
    ];

    public static IReadOnlyList<float> DefTable { get; } =
    [
        0, 0.39f, 0.43f, 0.47f, 0.52f, 0.57f, 0.63f, 0.69f, 0.76f, 0.83f, 0.91f, 1,
        1.1f, 1.21f, 1.33f, 1.46f, 1.61f, 1.77f, 1.94f, 2.14f, 2.35f, 2.59f, 10, 999999,
    ];

    public static IReadOnlyList<float> ResistTable { get; } =
    [
        0, 0.5f, 0.6f, 0.7f, 0.8f, 0.9f, 1, 1.11f, 1.25f, 1.43f, 1.67f, 2,
        999999,
    ];

    /// <summary>The entry of a level, or 1 for a level that the table lacks.</summary>
    public static float At(IReadOnlyList<float> table, int level) =>
        level < 1 || level > table.Count ? 1 : table[level - 1];

    public static MobMod Build(
        int weaponWeight = 0,
        int armorWeight = 0,
        int mAtk = 0,
        int pAtk = 0,
        int maxHp = 0,
        int maxMp = 0,
        int hpRegen = 0,
        int mpRegen = 0,
        int mDef = 0,
        int pDef = 0,
        int pierce = 0,
        int blunt = 0,
        int bow = 0,
        int magicResist = 0,
        bool boss = false,
        string name = "")
    {
        // Unlike the other tables, the weights keep their last entry for every level above it.
        var weapon = WeaponWeightTable[Clamp(weaponWeight < 1 ? WeaponWeightNeutral : weaponWeight, WeaponWeightTable.Count) - 1];
        var armor = ArmorWeightTable[Clamp(armorWeight < 1 ? ArmorWeightNeutral : armorWeight, ArmorWeightTable.Count) - 1];
        // The constructor sets multipliers to 1, so Evasion, Accuracy and Reward, which no
        // argument covers, stay neutral. Magic resistance is a share, hence the minus 1: level 8
        // gives 1.11 - 1 = 0.11 less damage, level 2 gives 0.5 - 1 = -0.5, half as much again.
        return new()
        {
            Hp = At(PoolTable, maxHp),
            PDef = armor.Defence * At(DefTable, pDef),
            MDef = At(DefTable, mDef),
            PAtk = weapon.Attack * At(PAtkTable, pAtk),
            MAtk = At(MAtkTable, mAtk),
            PierceResist = At(ResistTable, pierce),
            BluntResist = At(ResistTable, blunt),
            BowDefResist = At(ResistTable, bow),
            MagicResist = magicResist < 1 ? 0 : At(ResistTable, magicResist) - 1,
            MaxMp = At(PoolTable, maxMp),
            AtkSpeed = weapon.Speed,
            HpRegen = At(PoolTable, hpRegen),
            MpRegen = At(PoolTable, mpRegen),
            EvaFlat = armor.Evasion,
            Boss = boss,
            Name = name,
        };
    }

    /// <summary>
    /// Level 20 on the 17 weapon rows becomes 17. An empty table throws, because Math.Clamp rejects
    /// a maximum below the minimum.
    /// </summary>
    public static int Clamp(int level, int length) => Math.Clamp(level, 1, length);
}
