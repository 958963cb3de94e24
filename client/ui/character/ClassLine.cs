using Game.Shared;

namespace Game.Client;

/// <summary>The classes that a character went through. They decide what a skill is called, when it is learned and what it costs.</summary>
internal sealed record ClassLine(Race Race, BaseClass BaseClass, Archetype? Archetype, Discipline? Discipline, bool Ascended)
{
    public static ClassLine? Of(SubclassDto? active) => active == null ? null : new(
        active.Race, active.BaseClass,
        ClassCatalog.Get(active.SecondClass)?.Archetype,
        ThirdClassCatalog.Get(active.ThirdClass)?.Discipline,
        active.FourthClass > 0);
}
