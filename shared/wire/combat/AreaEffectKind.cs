namespace Game.Shared;

/// <summary>What an area effect does; the flash takes its colour from it.</summary>
public enum AreaEffectKind
{
    Buff = 0,
    Heal = 1,
    Mana = 2,
    Harm = 3,
    Resurrect = 4,
}
