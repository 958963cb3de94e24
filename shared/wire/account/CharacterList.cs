namespace Game.Shared;

public sealed record CharacterList(CharacterSlot[]? Characters);

/// <summary>One character of the account.</summary>
public sealed record CharacterSlot(
    int Id, // Names the character in every request about it.
    string Name,
    Race Race,
    BaseClass BaseClass,
    int SecondClass, // 0 for none, as for the two later classes.
    int Level,
    DateTime? PendingDeleteAt = null, // Set while a deletion is due.
    int ThirdClass = 0,
    int? OfflineSecondsLeft = null, // Set while the character hunts offline; negative when no end is known.
    int FourthClass = 0);
