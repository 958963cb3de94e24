/*
 * Names the body part a piece covers; ArmorIcon tests it before the weight.
 */
namespace Game.Shared;

public enum ArmorSlot
{
    None = 0,
    Head = 1,
    Body = 2,
    Gloves = 3,
    Boots = 4,
}
