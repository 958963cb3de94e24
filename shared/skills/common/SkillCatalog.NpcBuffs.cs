/*
 * Names the buffs of the NPC buffer, groups them into fixed lists and answers questions about his
 * wares. The lists are built once, when the class is initialised, while the members at the end
 * pass each call on to NpcBuffShelf. So what may be offered is settled here, and what is sold, at
 * which level and price, is asked there each time.
 */
namespace Game.Shared;

// What the NPC buffer can offer, and how it is known. His prices are the operator's choice.
public static partial class SkillCatalog
{
    public const string NpcMight = "npc_might";
    public const string NpcBulwark = "npc_bulwark";
    public const string NpcVampirism = "npc_vampirism";
    public const string NpcAccuracy = "npc_accuracy";
    public const string NpcForce = "npc_force";
    public const string NpcWard = "npc_ward";
    public const string NpcResolve = "npc_resolve";
    public const string NpcFocus = "npc_focus";
    public const string NpcFerocity = "npc_ferocity";
    public const string NpcInsight = "npc_insight";
    public const string NpcSpeed = "npc_speed";
    public const string NpcMightGroup = "npc_might_group";
    public const string NpcForceGroup = "npc_force_group";
    public const string NpcFocusGroup = "npc_focus_group";
    public const string NpcBodyGroup = "npc_body_group";
    public const string NpcSwift = "npc_swift";
    public const string NpcAlacrity = "npc_alacrity";
    public const string NpcAgility = "npc_agility";
    public const string NpcHaste = "npc_haste";
    public const string NpcBody = "npc_body";
    public const string NpcSoul = "npc_soul";
    public const string NpcVigor = "npc_vigor";
    public const string NpcSerenity = "npc_serenity";
    public const string NpcFrenzy = "npc_frenzy";
    public const string NpcHWard = "npc_harmony_ward";
    public const string NpcHForce = "npc_harmony_force";
    public const string NpcHSwift = "npc_harmony_swift";
    public const string NpcHAlacrity = "npc_harmony_alacrity";
    public const string NpcHBulwark = "npc_harmony_bulwark";
    public const string NpcHMight = "npc_harmony_might";
    public const string NpcHFury = "npc_harmony_fury";
    public const string NpcHBody = "npc_harmony_body";

    /// <summary>
    /// Must stay above NpcShelfCatalogue, as must NpcMarkSet: the catalogue spreads both, and a
    /// list not yet set would be null there and throw.
    /// </summary>
    public static IReadOnlyList<string> NpcSingleHarmonySet { get; } =
        [NpcHWard, NpcHForce, NpcHSwift, NpcHAlacrity, NpcHBulwark, NpcHMight, NpcHFury, NpcHBody];

    /// <summary>
    /// These ids have no constants here, so a changed mark id must be changed in this text as well.
    /// </summary>
    public static IReadOnlyList<string> NpcMarkSet { get; } = ["holy_mark", "life_mark", "blood_mark"];

    /// <summary>Everything a buffer's shelf may offer.</summary>
    public static IReadOnlyList<string> NpcShelfCatalogue { get; } =
    [
        NpcMight, NpcBulwark, NpcVampirism, NpcForce, NpcWard, NpcResolve, NpcBody, NpcVigor, NpcSoul, NpcSerenity,
        NpcAlacrity, NpcHaste, NpcSwift, NpcAgility, NpcAccuracy, NpcFrenzy, NpcFocus, NpcFerocity, NpcInsight,
        .. NpcSingleHarmonySet, ..NpcMarkSet,
    ];

    /// <summary>
    /// Exactly the union of the mage and fighter sets below: 5 + 5 less the shared NpcBulwark and
    /// NpcSwift makes 8. It is typed out, so a buff added to one of those sets is not free until it
    /// is added here.
    /// </summary>
    public static IReadOnlyList<string> FreeNpcBuffSet { get; } =
        [NpcHaste, NpcAlacrity, NpcForce, NpcMight, NpcBulwark, NpcSwift, NpcVampirism, NpcResolve];

    public static IReadOnlyList<string> MageBuffSet { get; } = [NpcAlacrity, NpcForce, NpcBulwark, NpcResolve, NpcSwift];

    public static IReadOnlyList<string> FighterBuffSet { get; } = [NpcMight, NpcBulwark, NpcVampirism, NpcHaste, NpcSwift];

    /// <summary>
    /// Null is allowed and gives false, since the list holds no null; the match is on the exact
    /// text, including case.
    /// </summary>
    public static bool IsFreeNpcBuff(string? skillId) => FreeNpcBuffSet.Contains(skillId);

    // What the buffer asks for his wares is the operator's choice.
    public static IReadOnlyList<string> NewbieBuffSet => NpcBuffShelf.Order;

    /// <summary>
    /// Takes no player level, unlike the tier, price and rung below, which depend on who asks.
    /// </summary>
    public static int NpcBuffMinLevel(string skillId) => NpcBuffShelf.MinLevel(skillId);

    public static int NpcBuffTierFor(string skillId, int playerLevel) => NpcBuffShelf.TierFor(skillId, playerLevel);

    public static long NpcBuffPrice(string skillId, int playerLevel) => NpcBuffShelf.Price(skillId, playerLevel);

    /// <summary>
    /// Skill and level come as one nullable pair, so a caller must test for null before it reads
    /// either.
    /// </summary>
    public static (SkillDef Skill, int Level)? NpcBuffRung(string skillId, int playerLevel) =>
        NpcBuffShelf.RungDefFor(skillId, playerLevel);

    public static string NpcBuffName(string skillId) => NpcBuffShelf.DisplayName(skillId);

    public static bool NpcSells(string skillId) => NpcBuffShelf.Sells(skillId);
}
