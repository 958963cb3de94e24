namespace Game.Shared;

/// <summary>The rank of a mob, or of all mobs of a spawn zone.</summary>
public enum MobRank
{
    Normal = 0,
    Elite = 1,
    Boss = 2,
}
