/*
 * Picks the NPC by its entity id, not by its NpcDef id.
 */
namespace Game.Shared;

public sealed record TalkToNpcRequest(Guid NpcEntityId);
