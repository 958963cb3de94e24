namespace Game.Shared;

/// <summary>The form in which a consumable carries its buff.</summary>
public enum BuffForm
{
    None = 0,
    Potion = 1,
    Scroll = 2,
}
