/*
 * Looks up run speed by race and class; a human fighter, like any unlisted pair, gets 115.
 */
namespace Game.Shared;

public static class SpeedTable
{
    public static float BaseRunSpeed(Race race, BaseClass cls) => (race, cls) switch
    {
        (Race.Human, BaseClass.Mage) => 109,
        (Race.Elf, BaseClass.Fighter) => 143,
        (Race.Elf, BaseClass.Mage) => 114,
        (Race.Demon, BaseClass.Fighter) => 112,
        (Race.Demon, BaseClass.Mage) => 113,
        _ => 115,
    };
}
