namespace Game.Shared;

/// <summary>On which side the landing of a debuff is contested, if at all.</summary>
public enum DebuffSchool
{
    None = 0,
    Physical = 1,
    Magical = 2,
}
