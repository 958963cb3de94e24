namespace Game.Shared;

/// <summary>One class slot of a character.</summary>
public sealed record SubclassDto(
    int Slot,
    Race Race,
    BaseClass BaseClass,
    int SecondClass, // 0 for none, as for the two later classes.
    int ThirdClass,
    int Level,
    bool Active,
    int FourthClass = 0);
