/*
 * Pairs an item id with a quantity for a recipe.
 */
namespace Game.Shared;

public sealed record RecipeInput(string ItemId, int Qty);
