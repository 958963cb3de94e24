namespace Game.Shared;

/// <summary>What an attribute scroll does.</summary>
public enum AttrScrollAction
{
    /// <summary>A random attribute of the item's pool at a random value.</summary>
    RollType = 0,

    /// <summary>A new value for the attribute that the item has.</summary>
    RerollValue = 1,

    /// <summary>The same, in the upper half of the range.</summary>
    RerollValueHigh = 2,

    /// <summary>A random attribute of the pool at its highest value.</summary>
    RollTypeMax = 3,
}
