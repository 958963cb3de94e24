/*
 * Describes one third class; the first discipline of parent 1 gets id 101.
 */
namespace Game.Shared;

public sealed record ThirdClassDef(int Id, string Name, Race Race, int ParentSecondClassId, Discipline Discipline);
