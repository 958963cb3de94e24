namespace Game.Shared;

/// <summary>Selects the body model and the list of hair styles.</summary>
public enum Gender : byte
{
    Male = 0,
    Female = 1,
}
