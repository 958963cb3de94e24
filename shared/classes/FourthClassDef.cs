/*
 * Describes one fourth class; FourthClassCatalog sets Id to ParentThirdClassId plus 100.
 */
namespace Game.Shared;

public sealed record FourthClassDef(int Id, string Name, Race Race, int ParentThirdClassId, Discipline Discipline);
