namespace Game.Shared;

/// <summary>The tabs of the bag, which are also the categories of the pick-up filter.</summary>
public enum ItemCategory
{
    All = 0,
    Gear = 1,
    Use = 2,
    Mats = 3,
    Quest = 4,
    Boxes = 5,
}
