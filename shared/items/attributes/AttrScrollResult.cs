namespace Game.Shared;

/// <summary>A refused scroll gives no attribute and says why.</summary>
public readonly record struct AttrScrollResult(bool Ok, ItemAttribute? Attribute, string Message);
