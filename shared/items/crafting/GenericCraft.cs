namespace Game.Shared;

/// <summary>A consumable that an apothecary can make, and the crafting level it asks for.</summary>
public sealed record GenericCraft(string OutputId, int Level);
