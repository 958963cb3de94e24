namespace Game.Shared;

/// <summary>The first class line; every later class descends from one of the two.</summary>
public enum BaseClass
{
    Fighter = 0,
    Mage = 1,
}
