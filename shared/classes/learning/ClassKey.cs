namespace Game.Shared;

/// <summary>Names a class: the archetype from the second class on, the discipline from the third.</summary>
internal sealed record ClassKey(Race Race, BaseClass Base, Archetype? Archetype, Discipline? Discipline, bool Fourth = false);
