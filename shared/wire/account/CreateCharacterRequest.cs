namespace Game.Shared;

/// <summary>Hair, hair colour and skin are indices into the lists of <see cref="Appearance"/>.</summary>
public sealed record CreateCharacterRequest(
    string Name,
    Race Race,
    BaseClass BaseClass,
    Gender Gender = Gender.Male,
    int Hair = 0,
    int HairColor = 0,
    int Skin = 0);
