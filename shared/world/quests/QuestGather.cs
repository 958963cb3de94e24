namespace Game.Shared;

/// <summary>An item that drops only for a quest and pays by the piece.</summary>
/// <param name="RewardModifier">The share of the mob's own experience and gold that each piece pays.</param>
public sealed record QuestGather(string MobId, string ItemId, float DropChance = 1.0f, float RewardModifier = 0.25f);
