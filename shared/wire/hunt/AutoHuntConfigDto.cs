namespace Game.Shared;

/// <summary>The settings of the automatic hunt. Percentages are whole numbers.</summary>
public sealed record AutoHuntConfigDto(
    bool Enabled,
    int HpPotionPct, // One threshold for all healing potions; 0 when there is a list of them.
    int MpPotionPct, // The same for mana potions.
    bool AutoBuffPotions,
    AutoSkillDto[]? Skills,
    string[]? BuffPotionIds,
    int FarmRange = 1000, // Radius of the search circle in server units.
    bool StaticSpot = false, // The circle stays where the hunt began instead of following the character.
    bool AttackNormal = true,
    bool AttackElite = false,
    bool AttackBoss = false,
    AutoPotionDto[]? HealPotions = null,
    bool CyclicOrder = false, // Takes the skills in turn instead of starting over after each.
    int HealThresholdPct = 70, // 0 for never, as for mana.
    bool AssistPartyLeader = false, // Attacks only what the leader of the party attacks.
    AutoBuffDto[]? Buffs = null,
    int MpThresholdPct = 60,
    AutoPotionDto[]? ManaPotions = null);
