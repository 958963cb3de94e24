namespace Game.Shared;

/// <summary>The creature family of a mob.</summary>
public enum MobCategory
{
    Animal = 0,
    Humanoid = 1,
    Undead = 2,
    Insect = 3,
    Demon = 4,
    Dragon = 5,
    Plant = 6,
    MagicCreature = 7,
    Angel = 8,
}
