/*
 * Places 18 sigils on a grid of six flavours by three slots, one sigil to a cell. SigilTable is
 * the only source: the ordered list, the sigils of a flavour and the lookup by id are all read
 * from it. A discipline leads to a flavour through SigilGroupOf, the flavour to its three sigils
 * through SigilsOfGroup, and a slot to its group key through SigilGroup. Which flavours are open
 * is kept outside, in a bit mask that callers pass in.
 */
namespace Game.Shared;

// Which sigils there are, in which slots and for whom.
public static partial class SkillCatalog
{
    /// <summary>
    /// The numbers carry meaning: SigilGroupBit shifts by them and AllSigilIds sorts by them.
    /// Renumbering would make server and client read the same mask differently. They must stay
    /// within 0 to 31, as an int shift wraps at 32.
    /// </summary>
    public enum SigilFlavour
    {
        Healer = 0,
        Warrior = 1,
        Buffer = 2,
        Tank = 3,
        Mage = 4,
        Rogue = 5,
    }

    /// <summary>
    /// The numbers set the order of slots in AllSigilIds, and so in each array from SigilsOfGroup.
    /// </summary>
    public enum SigilSlot
    {
        Attack = 0,
        Defence = 1,
        Support = 2,
    }

    public const string HolyPowerSigil = "holy_power_sigil";
    public const string HolyProtectionSigil = "holy_protection_sigil";
    public const string HolySupportSigil = "holy_support_sigil";
    public const string FurySigil = "fury_sigil";
    public const string DuelSigil = "duel_sigil";
    public const string FortitudeSigil = "fortitude_sigil";
    public const string SoulSigil = "soul_sigil";
    public const string SpiritSigil = "spirit_sigil";
    public const string ImmortalitySigil = "immortality_sigil";
    public const string BodySigil = "body_sigil";
    public const string AegisSigil = "aegis_sigil";
    public const string CriticalProtectionSigil = "critical_protection_sigil";
    public const string FrenzySigil = "frenzy_sigil";
    public const string MageDefenceSigil = "mage_defence_sigil";
    public const string ArcaneSupportSigil = "arcane_support_sigil";
    public const string FocusSigil = "focus_sigil";
    public const string AgilitySigil = "agility_sigil";
    public const string AimSigil = "aim_sigil";

    /// <summary>
    /// These seven ids begin with "sigil_" and are not keys of SigilTable, so SigilOf returns null
    /// for them. SigilImmortality, "sigil_immortality", is thus not the same as ImmortalitySigil,
    /// "immortality_sigil".
    /// </summary>
    public const string SigilFuryHaste = "sigil_fury_haste";
    public const string SigilFrenzySurge = "sigil_frenzy_surge";
    public const string SigilAegisGuard = "sigil_aegis_guard";
    public const string SigilFocusEdge = "sigil_focus_edge";
    public const string SigilImmortality = "sigil_immortality";
    public const string SigilHolyMend = "sigil_holy_mend";
    public const string SigilArcaneWell = "sigil_arcane_well";

    public const string SigilGroupAttack = "sigil_attack";
    public const string SigilGroupDefence = "sigil_defence";
    public const string SigilGroupSupport = "sigil_support";

    public const int SigilLearnLevel = 76;
    /// <summary>
    /// Equals the number of slots but is not derived from SigilSlot, so a new slot would not raise
    /// it.
    /// </summary>
    public const int MaxSigils = 3;
    public const int SigilResetGold = 100_000_000; // Clears all sigils of a character at once.

    /// <summary>
    /// Must stand above AllSigilIds, whose initialiser reads it. The indexer form lets a repeated
    /// key overwrite the earlier row without an error.
    /// </summary>
    private static readonly Dictionary<string, (SigilFlavour Flavour, SigilSlot Slot)> SigilTable = new()
    {
        [HolyPowerSigil] = (SigilFlavour.Healer, SigilSlot.Attack),
        [HolyProtectionSigil] = (SigilFlavour.Healer, SigilSlot.Defence),
        [HolySupportSigil] = (SigilFlavour.Healer, SigilSlot.Support),
        [FurySigil] = (SigilFlavour.Warrior, SigilSlot.Attack),
        [DuelSigil] = (SigilFlavour.Warrior, SigilSlot.Defence),
        [FortitudeSigil] = (SigilFlavour.Warrior, SigilSlot.Support),
        [SoulSigil] = (SigilFlavour.Buffer, SigilSlot.Attack),
        [SpiritSigil] = (SigilFlavour.Buffer, SigilSlot.Defence),
        [ImmortalitySigil] = (SigilFlavour.Buffer, SigilSlot.Support),
        [BodySigil] = (SigilFlavour.Tank, SigilSlot.Attack),
        [AegisSigil] = (SigilFlavour.Tank, SigilSlot.Defence),
        [CriticalProtectionSigil] = (SigilFlavour.Tank, SigilSlot.Support),
        [FrenzySigil] = (SigilFlavour.Mage, SigilSlot.Attack),
        [MageDefenceSigil] = (SigilFlavour.Mage, SigilSlot.Defence),
        [ArcaneSupportSigil] = (SigilFlavour.Mage, SigilSlot.Support),
        [FocusSigil] = (SigilFlavour.Rogue, SigilSlot.Attack),
        [AgilitySigil] = (SigilFlavour.Rogue, SigilSlot.Defence),
        [AimSigil] = (SigilFlavour.Rogue, SigilSlot.Support),
    };

    /// <summary>All sigils slot by slot, in a slot by flavour.</summary>
    public static IReadOnlyList<string> AllSigilIds { get; } =
        [.. SigilTable.Keys.OrderBy(id => SigilTable[id].Slot).ThenBy(id => SigilTable[id].Flavour)];

    /// <summary>
    /// The two named disciplines are settled before the archetype is looked at, so Warchanter gets
    /// Buffer, a flavour that no archetype leads to. Archer and other archetypes without a line of
    /// their own fall to Rogue.
    /// </summary>
    public static SigilFlavour SigilGroupOf(Discipline discipline) => discipline switch
    {
        Discipline.Lightbringer => SigilFlavour.Healer,
        Discipline.Warchanter => SigilFlavour.Buffer,
        _ => Disciplines.PathOf(discipline).Archetype switch
        {
            Archetype.Tank => SigilFlavour.Tank,
            Archetype.Warrior => SigilFlavour.Warrior,
            Archetype.Healer => SigilFlavour.Healer,
            Archetype.Nuker => SigilFlavour.Mage,
            _ => SigilFlavour.Rogue,
        },
    };

    /// <summary>
    /// Keeps the order of AllSigilIds, so a flavour's sigils come as attack, defence, support: Tank
    /// gives body, aegis, critical protection. Each call builds a new array.
    /// </summary>
    public static string[] SigilsOfGroup(SigilFlavour flavour) =>
        [.. AllSigilIds.Where(id => SigilTable[id].Flavour == flavour)];

    /// <summary>The flavour's bit in the mask of opened flavours that the server sends.</summary>
    public static int SigilGroupBit(SigilFlavour flavour) => 1 << (int)flavour;

    /// <summary>
    /// With mask 9, bits 1 and 8 are set: Healer (1 &lt;&lt; 0) and Tank (1 &lt;&lt; 3) are open,
    /// while Warrior (1 &lt;&lt; 1 = 2) gives 0 and is closed.
    /// </summary>
    public static bool SigilGroupUnlocked(int mask, SigilFlavour flavour) => (mask & SigilGroupBit(flavour)) != 0;

    /// <summary>
    /// A miss must be null and not a default pair, because the default, (0, 0), is a real place:
    /// Healer and Attack, that of HolyPowerSigil.
    /// </summary>
    public static (SigilFlavour Flavour, SigilSlot Slot)? SigilOf(string skillId) =>
        SigilTable.TryGetValue(skillId, out var place) ? place : null;

    public static string SigilGroup(SigilSlot slot) => slot switch
    {
        SigilSlot.Attack => SigilGroupAttack,
        SigilSlot.Defence => SigilGroupDefence,
        _ => SigilGroupSupport,
    };
}
