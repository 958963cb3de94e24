/*
 * Works out an NPC's rank from its role and id, and from these its level and archetype. Nothing
 * but the definition goes in, so the same NPC gets the same answer each time.
 */
namespace Game.Shared;

public enum NpcRank
{
    Object = 0,
    Commoner = 1,
    Artisan = 2,
    Master = 3,
    Knight = 4,
    Archmage = 5,
}

/// <summary>Derives an NPC's standing, level and looks from its service.</summary>
public static class NpcRanks
{
    /// <summary>
    /// A quest giver's id prefix, matched by case, decides before the plain role; without either
    /// prefix it is a Master.
    /// </summary>
    public static NpcRank RankOf(NpcDef npc) => npc.Role switch
    {
        NpcRole.QuestGiver when npc.Id.StartsWith("hunter_", StringComparison.Ordinal) => NpcRank.Commoner,
        NpcRole.QuestGiver when npc.Id.StartsWith("recipe_", StringComparison.Ordinal) => NpcRank.Artisan,
        NpcRole.QuestGiver or NpcRole.Buffer or NpcRole.SkillReset => NpcRank.Master,
        NpcRole.ClassChange => NpcRank.Knight,
        NpcRole.Teleporter => NpcRank.Archmage,
        NpcRole.CraftMaster => NpcRank.Artisan,
        NpcRole.Anvil => NpcRank.Object,
        _ => NpcRank.Commoner,
    };

    public static (int Min, int Max) Band(NpcRank rank) => rank switch
    {
        NpcRank.Commoner => (10, 15),
        NpcRank.Artisan => (20, 30),
        NpcRank.Master or NpcRank.Knight => (50, 60),
        NpcRank.Archmage => (90, 90),
        _ => (1, 1),
    };

    /// <summary>The authored level, or one from the rank's band that depends on nothing but the id.</summary>
    public static int LevelOf(NpcDef npc)
    {
        if (npc.Level > 0)
            return npc.Level;
        var (min, max) = Band(RankOf(npc));
        // The remainder picks a step within the band: 10-15 has six levels, so a hash of 20 gives
        // 20 % 6 = 2 and level 12. Renaming an id can change the level.
        return min + (int)(MobCatalog.StableHash(npc.Id) % (uint)(max - min + 1));
    }

    public static BaseClass ArchetypeOf(NpcDef npc) => npc.Role switch
    {
        NpcRole.Teleporter or NpcRole.Buffer or NpcRole.SkillReset => BaseClass.Mage,
        NpcRole.QuestGiver when RankOf(npc) == NpcRank.Master => BaseClass.Mage,
        _ => BaseClass.Fighter,
    };
}
