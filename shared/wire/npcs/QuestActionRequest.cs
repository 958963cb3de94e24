/*
 * Pairs an action on a quest with the NPC entity it concerns.
 */
namespace Game.Shared;

public sealed record QuestActionRequest(string Action, string Id, Guid NpcEntityId);
