namespace Game.Shared;

/// <summary>The player's whole crafting progress.</summary>
public sealed record CraftingUpdate(
    bool IsCrafter,
    string[]? KnownRecipes, // A recipe id, or one followed by ":" and the success percent it was learned at.
    int GenericPoints = 0,
    int[]? TypeLevels = null, // Indexed by CraftType; the general level follows from the points.
    int FreePoints = 0,
    int Respecs = 0,
    int Slots = 0, // Recipes that may be known at once.
    bool AtMaster = false,
    bool AtAnvil = false);
