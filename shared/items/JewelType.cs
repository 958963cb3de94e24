/*
 * Tells rings, earrings and necklaces apart when the price ladder, subtype and attribute pool are
 * chosen.
 */
namespace Game.Shared;

public enum JewelType
{
    None = 0,
    Ring = 1,
    Earring = 2,
    Necklace = 3,
}
