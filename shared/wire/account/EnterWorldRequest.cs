/*
 * Names the character to enter with, by its CharacterSlot.Id.
 */
namespace Game.Shared;

public sealed record EnterWorldRequest(int CharacterId);
