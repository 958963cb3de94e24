/*
 * Defines the armour sets in code and looks them up by id. The first use of All or Get runs Build,
 * which gathers the sets of each family into one ordered dictionary that is then kept. GearSet and
 * GearVariant derive ids, names and accessory set ids from the level, while the first tier is
 * written out by hand. A set's id is its key, so changing one breaks the link to items that carry
 * it.
 */
namespace Game.Shared;

/// <summary>Every armour set, by the id that its body piece carries.</summary>
public static class ArmorSetCatalog
{
    /// <summary>
    /// These follow the pattern that GearSet produces, with 1 as the level.
    /// </summary>
    public const string FLightSet = "set_light_t1";
    public const string FRobeSet = "set_robe_t1";
    public const string FHeavySet = "set_heavy_t1";
    /// <summary>
    /// This id links a set to its accessories through AccessorySetId; it is not a key of the
    /// catalog, so Get returns null for it.
    /// </summary>
    public const string FAccessorySet = "set_acc_t1";

    // Old items may still name these; no set stands behind them.
    public const string NewbieLight = "set_newbie_light";
    public const string NewbieRobe = "set_newbie_robe";
    public const string NewbieAccessories = "set_newbie_acc";

    /// <summary>
    /// Lazy runs Build once, even when several threads ask first, and keeps the call to ItemCatalog
    /// out of this type's static initialiser.
    /// </summary>
    private static readonly Lazy<OrderedDictionary<string, ArmorSetDef>> Sets = new(Build);

    /// <summary>
    /// The shield is not among these slots; what it adds to a set is held apart in ShieldBonus.
    /// </summary>
    public static IReadOnlyList<ArmorSlot> DefaultSlots { get; } =
        [ArmorSlot.Head, ArmorSlot.Body, ArmorSlot.Gloves, ArmorSlot.Boots];

    /// <summary>
    /// The order is that of Build: first tier, heavy, light, robe, then the variants.
    /// </summary>
    public static IReadOnlyCollection<ArmorSetDef> All => Sets.Value.Values;

    /// <summary>
    /// Null, an empty id and an unknown id all give null, and so do the newbie ids above. Case
    /// matters, since the dictionary compares ordinally.
    /// </summary>
    public static ArmorSetDef? Get(string? id) =>
        string.IsNullOrEmpty(id) ? null : Sets.Value.GetValueOrDefault(id);

    private static OrderedDictionary<string, ArmorSetDef> Build()
    {
        var sets = new OrderedDictionary<string, ArmorSetDef>(StringComparer.Ordinal);
        // The cast gives the collection expression a type to build, which foreach needs. Add
        // throws on a repeated id, and Lazy keeps that exception, so one duplicate makes every
        // later lookup fail too.
        foreach (var set in (IEnumerable<ArmorSetDef>)[.. FirstTier(), .. HeavySets(), .. LightSets(), .. RobeSets(), .. Variants()])
            sets.Add(set.Id, set);
        return sets;
    }

    /// <summary>
    /// These sets fill the flat class bonus and the separate percentage fields directly, where the
    /// later tiers use StatMods.
    /// </summary>
    private static ArmorSetDef[] FirstTier() =>
    [
        new(FLightSet, "Ferrite Leathers", new ClassFlatBonus(MaxHp: 42), DefencePct: 0.02f, AccessorySetId: FAccessorySet),
        new(FRobeSet, "Ferrite Robe", new ClassFlatBonus(), CastSpeedPct: 0.15f, AccessorySetId: FAccessorySet),
        new(FHeavySet, "Ferrite Bulwark", new ClassFlatBonus(MaxHp: 42), DefencePct: 0.02f, AccessorySetId: FAccessorySet),
    ];

    /// <summary>
    /// The second StatMods of a row is the shield bonus. At 20 the PDefPct of 0.05 belongs to the
    /// set itself, while at 40 it moves to the shield bonus; the rows for 20 and 52 have no shield
    /// bonus.
    /// </summary>
    private static ArmorSetDef[] HeavySets() =>
    [
        GearSet("heavy", 20, "Ironforge", new StatMods(MaxHp: 135, PDefPct: 0.05f)),
        GearSet("heavy", 40, "Ironforge", new StatMods(MaxHp: 270), new StatMods(PDefPct: 0.05f)),
        GearSet("heavy", 52, "Ironforge", new StatMods(Str: 3, Con: 3)),
        GearSet("heavy", 61, "Ironforge",
            new StatMods(PAtkPct: 0.04f, CcResist: 0.4f, Agi: -2, Con: 2),
            new StatMods(Reflect: 0.05f)),
        GearSet("heavy", 76, "Ironforge",
            new StatMods(MaxHp: 455, CcResist: 0.4f, Str: 2, Agi: -2, Con: 2),
            new StatMods(PDefPct: 0.05f, MDefPct: 0.05f, Reflect: 0.05f)),
        GearSet("heavy", 80, "Ironforge",
            new StatMods(
                MaxHp: 550, CcResist: 0.4f, Str: 3, Agi: -2, Con: 2, MeleeVamp: 0.02f,
                CritRateFlat: 0.1f, MagicResist: 0.02f, PvpDamageTakenPct: -0.05f),
            new StatMods(PDefPct: 0.06f, MDefPct: 0.06f, Reflect: 0.05f, PvpDamageTakenPct: -0.05f)),
    ];

    /// <summary>
    /// No row here passes a shield bonus, so it stays at its default. Negative values are the price
    /// of a set: at 52, Agi rises by 3 while Str loses 1 and Con loses 2.
    /// </summary>
    private static ArmorSetDef[] LightSets() =>
    [
        GearSet("light", 20, "Nightleaf", new StatMods(MaxMp: 92, Evasion: 2)),
        GearSet("light", 40, "Nightleaf", new StatMods(Evasion: 4)),
        GearSet("light", 52, "Nightleaf", new StatMods(PAtkPct: 0.02f, Str: -1, Agi: 3, Con: -2)),
        GearSet("light", 61, "Nightleaf", new StatMods(CcResist: 0.4f, Agi: 1, Con: -1, MeleeVamp: 0.05f)),
        GearSet("light", 76, "Nightleaf",
            new StatMods(MaxMp: 220, PAtkPct: 0.04f, AtkSpeedPct: 0.04f, CcResist: 0.4f, Str: 1, Agi: 1, Con: -2, Spt: 1)),
        GearSet("light", 80, "Nightleaf",
            new StatMods(
                MaxMp: 300, PAtkPct: 0.05f, Evasion: 3, AtkSpeedPct: 0.05f, MoveSpeedPct: 0.03f, CcResist: 0.4f, Str: 2, Agi: 2,
                Con: -2, Spt: 1, CritRateFlat: 0.03f, CritDamageFlat: 200, PvpDamageTakenPct: -0.05f)),
    ];

    /// <summary>
    /// Each row stands alone and inherits nothing from the level below, so the CastSpeedPct of 0.15
    /// is repeated from 40 upwards.
    /// </summary>
    private static ArmorSetDef[] RobeSets() =>
    [
        GearSet("robe", 20, "Arcanum", new StatMods(MoveSpeed: 7, Wit: 1)),
        GearSet("robe", 40, "Arcanum", new StatMods(CastSpeedPct: 0.15f)),
        GearSet("robe", 52, "Arcanum", new StatMods(PDefPct: 0.05f, MDefPct: 0.05f, CastSpeedPct: 0.15f)),
        GearSet("robe", 61, "Arcanum",
            new StatMods(PDefPct: 0.08f, CastSpeedPct: 0.15f, MoveSpeed: 7, CcResist: 0.4f, Wit: 2, Spt: -1)),
        GearSet("robe", 76, "Arcanum",
            new StatMods(MAtkPct: 0.1f, CastSpeedPct: 0.15f, MoveSpeed: 7, CcResist: 0.4f, Int: 1, Wit: 2, Spt: -1)),
        GearSet("robe", 80, "Arcanum",
            new StatMods(MAtkPct: 0.17f, CastSpeedPct: 0.15f, MoveSpeed: 7, CcResist: 0.4f, Int: 2, Wit: 2, Spt: -1)),
    ];

    // For the special body pieces; they share the other pieces with the plain set of their level.
    private static ArmorSetDef[] Variants() =>
    [
        GearVariant("set_heavy_t52_dmg", 52, "Ironforge C (Assault)",
            new StatMods(MoveSpeed: 7, HpRegenPct: 0.05f, Str: 3, Agi: -1, Con: -2)),
        GearVariant("set_heavy_t61_dmg", 61, "Ironforge B (Assault)",
            new StatMods(PAtkPct: 0.04f, Accuracy: 4, CcResist: 0.4f, Str: 2, Con: -2)),
        GearVariant("set_light_t40_pdef", 40, "Nightleaf D (Bulwark)", new StatMods(PDefPct: 0.05f)),
        GearVariant("set_light_t40_mdef", 40, "Nightleaf D (Warded)", new StatMods(MDefPct: 0.05f)),
        GearVariant("set_light_t40_str", 40, "Nightleaf D (Brawler)", new StatMods(Str: 4, Con: -1)),
        GearVariant("set_light_t52_sup", 52, "Nightleaf C (Sage)",
            new StatMods(MaxMp: 120, CastSpeedPct: 0.15f, Int: -1, Wit: -1, Spt: 1)),
        GearVariant("set_light_t61_dmg", 61, "Nightleaf B (Assault)",
            new StatMods(PAtkPct: 0.08f, CcResist: 0.4f, Agi: 1, Con: -1)),
        GearVariant("set_robe_t40_sup", 40, "Arcanum D (Warden)", new StatMods(PDefPct: 0.05f, Wit: 1)),
        GearVariant("set_robe_t40_nuke", 40, "Arcanum D (Destroyer)", new StatMods(Int: 4, Wit: -1)),
        GearVariant("set_robe_t61_sup", 61, "Arcanum B (Warden)",
            new StatMods(MoveSpeed: 7, CcResist: 0.4f, Int: -2, Wit: 2, Spt: 2)),
    ];

    /// <summary>
    /// The weight only goes into the id: "heavy" at 40 gives "set_heavy_t40", linked to
    /// "set_acc_t40", and the name ends with the tier letter of 40. The shield bonus is added on a
    /// copy, because GearVariant takes none.
    /// </summary>
    private static ArmorSetDef GearSet(string weight, int level, string family, StatMods mods, StatMods shieldBonus = default) =>
        GearVariant($"set_{weight}_t{level}", level, $"{family} {ItemCatalog.TierLetter(level)}", mods) with
        {
            ShieldBonus = shieldBonus,
        };

    /// <summary>
    /// The level serves only to pick the accessory set, so "set_heavy_t52_dmg" shares "set_acc_t52"
    /// with the plain "set_heavy_t52". It is not read from the id, so the two must be kept in step
    /// by hand. The class bonus stays empty; the stats travel in mods.
    /// </summary>
    private static ArmorSetDef GearVariant(string id, int level, string name, StatMods mods) =>
        new(id, name, new ClassFlatBonus(), mods, AccessorySetId: $"set_acc_t{level}");
}
