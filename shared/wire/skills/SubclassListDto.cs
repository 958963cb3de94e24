namespace Game.Shared;

public sealed record SubclassListDto(
    SubclassDto[]? Classes,
    int SlotsUnlocked = 0,
    int MaxSlots = 0,
    int SigilSlots = 0,
    int SigilGroups = 0); // One bit a sigil tree that is open.
