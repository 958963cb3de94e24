namespace Game.Shared;

/// <summary>What a training dummy strikes back with.</summary>
public enum DummyAttack
{
    None = 0,
    Magic = 1,
    Physical = 2,
}
