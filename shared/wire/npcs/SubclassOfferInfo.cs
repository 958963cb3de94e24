namespace Game.Shared;

public sealed record SubclassOfferInfo(
    int SlotsUnlocked,
    int SlotsFilled,
    int MaxSlots,
    int TicketsInBag, // Slots the player owns but has not opened.
    long NextSlotGoldPrice, // 0 when the slot is not sold for gold; the same for platinum.
    int NextSlotPlatinumPrice,
    bool NextSlotIsEarned, // By playing, not by paying.
    bool CanBuyTicket,
    bool NoClassesLeft,
    SubclassOptionDto[]? Options,
    SubclassHeldDto[]? Held);

public sealed record SubclassOptionDto(
    int ThirdClassId,
    string Name,
    Race Race,
    string Description,
    string SigilGroup,
    string[]? SigilNames,
    int OpensSigilSlot, // 0 for none.
    int BornAtLevel,
    bool Available); // False for a path the player walks already.

public sealed record SubclassHeldDto(int Slot, string Name, int Level, bool CanSwapOut);
