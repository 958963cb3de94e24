/*
 * Holds the list that DropIndex.Build fills and DropIndex.Find searches.
 */
namespace Game.Shared;

public sealed record DropIndexData(IReadOnlyList<DropSource> Sources);
