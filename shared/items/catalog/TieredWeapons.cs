/*
 * Generates the weapons from a table of kinds, one item per kind and tier, and owns the level list
 * that armour uses too. All walks the table lazily, and Weapon reads the column for the given tier
 * from both attack arrays. Position is what links a level to its numbers, so the list and the
 * tables must be changed together.
 */
namespace Game.Shared;

/// <summary>The weapons of every grade. Like all tiered gear they are made at Mythic rarity.</summary>
internal static class TieredWeapons
{
    /// <summary>The item levels at which a grade of gear begins.</summary>
    public static readonly int[] Tiers = [1, 20, 40, 52, 61, 76, 80];

    /// <summary>
    /// Only bows get this range; other weapons pass 0.
    /// </summary>
    private const float BowRange = 400f;

    /// <summary>
    /// Atk and MAtk need one entry per level in Tiers. Magic separates the wand and the staff from
    /// the mace and the maul, whose weapon types they share.
    /// </summary>
    private sealed record Kind(string Stem, string Noun, WeaponType Type, int[] Atk, int[] MAtk, bool Magic = false);

    public static IEnumerable<ItemDef> All()
    {
        // Magic attack is the same for the swords, blunts and duals, so a change to one row
        // probably belongs in all five. The bow differs from them only at levels 20 and 40, by one
        // point each.
        Kind[] kinds =
        [
            //                                                                 1    20   40   52   61   76   80
            new("sword1h", "Blade", WeaponType.Sword,                         [24,  92, 156, 194, 232, 281, 437],
                                                                              [17,  54,  83,  99, 114, 132, 192]),
            new("sword2h", "Greatsword", WeaponType.TwoHandedSword,           [29, 112, 190, 236, 282, 342, 532],
                                                                              [17,  54,  83,  99, 114, 132, 192]),
            new("blunt1h", "Mace", WeaponType.Blunt,                          [24,  92, 156, 194, 232, 281, 437],
                                                                              [17,  54,  83,  99, 114, 132, 192]),
            new("blunt2h", "Maul", WeaponType.TwoHandedBlunt,                 [29, 112, 190, 236, 282, 342, 532],
                                                                              [17,  54,  83,  99, 114, 132, 192]),
            new("duals", "Fangs", WeaponType.Dual,                            [21,  80, 136, 170, 203, 246, 382],
                                                                              [17,  54,  83,  99, 114, 132, 192]),
            new("bow", "Longbow", WeaponType.Bow,                             [49, 191, 323, 400, 528, 581, 794],
                                                                              [17,  55,  84,  99, 114, 132, 192]),
            new("wand", "Wand", WeaponType.Blunt,                             [19,  74, 111, 155, 186, 225, 360],
                                                                              [22,  72, 101, 132, 152, 175, 256], Magic: true),
            new("staff", "Battlestaff", WeaponType.TwoHandedBlunt,            [23,  90, 135, 189, 226, 274, 426],
                                                                              [24,  79, 111, 145, 167, 193, 281], Magic: true),
        ];

        foreach (var kind in kinds)
        {
            for (var i = 0; i < Tiers.Length; i++)
                yield return Weapon(kind, i);
        }
    }

    private static ItemDef Weapon(Kind kind, int i)
    {
        // The index picks level and stats together: the bow at i = 4 is level 61 with 528 attack
        // and 114 magic attack. It also gets range 400 and an attack speed base of 227, where a
        // sword of that level gets 0 for both.
        var level = Tiers[i];
        var bow = kind.Type == WeaponType.Bow;
        return new ItemDef(ItemCatalog.TierId(kind.Stem, level), $"{ItemCatalog.GradeTheme(level)} {kind.Noun}",
            EquipSlot.Weapon, ItemCatalog.TierGrade(level), ItemRarity.Mythic,
            WeaponType: kind.Type, AtkBonus: kind.Atk[i], MAtkBonus: kind.MAtk[i], WeaponRange: bow ? BowRange : 0f,
            ItemLevel: level, IsMagicWeapon: kind.Magic, AttackSpeedBase: bow ? BowSpeed(level) : 0);
    }

    // The level 61 bow hits harder and draws more slowly than its neighbours.
    private static int BowSpeed(int level) => level == 61 ? 227 : 293;
}
