namespace Game.Shared;

/// <summary>The second classes, taken at level 20. Characters store these ids.</summary>
public static class ClassCatalog
{
    // Blocks of six ids per race, one place per archetype. The archer places 4, 10 and 16 stay empty.
    private static readonly Lazy<Dictionary<int, SecondClassDef>> ById = new(() => new SecondClassDef[]
    {
        new(1, "Demon Knight", Race.Demon, BaseClass.Fighter, Archetype.Tank),
        new(2, "Demon Warrior", Race.Demon, BaseClass.Fighter, Archetype.Warrior),
        new(3, "Demon Rogue", Race.Demon, BaseClass.Fighter, Archetype.Rogue),
        new(5, "Demon Priest", Race.Demon, BaseClass.Mage, Archetype.Healer),
        new(6, "Demon Apprentice", Race.Demon, BaseClass.Mage, Archetype.Nuker),
        new(7, "Elf Knight", Race.Elf, BaseClass.Fighter, Archetype.Tank),
        new(8, "Elf Warrior", Race.Elf, BaseClass.Fighter, Archetype.Warrior),
        new(9, "Elf Rogue", Race.Elf, BaseClass.Fighter, Archetype.Rogue),
        new(11, "Elf Priest", Race.Elf, BaseClass.Mage, Archetype.Healer),
        new(12, "Elf Apprentice", Race.Elf, BaseClass.Mage, Archetype.Nuker),
        new(13, "Human Knight", Race.Human, BaseClass.Fighter, Archetype.Tank),
        new(14, "Human Warrior", Race.Human, BaseClass.Fighter, Archetype.Warrior),
        new(15, "Human Rogue", Race.Human, BaseClass.Fighter, Archetype.Rogue),
        new(17, "Human Priest", Race.Human, BaseClass.Mage, Archetype.Healer),
        new(18, "Human Apprentice", Race.Human, BaseClass.Mage, Archetype.Nuker),
    }.ToDictionary(def => def.Id));

    public static IReadOnlyDictionary<int, SecondClassDef> All => ById.Value;

    public static IEnumerable<SecondClassDef> Playable => ById.Value.Values.OrderBy(def => def.Id);

    public static SecondClassDef? Get(int id) => ById.Value.GetValueOrDefault(id);

    public static IEnumerable<SecondClassDef> OptionsFor(Race race, BaseClass baseClass) =>
        Playable.Where(def => def.Race == race && def.Base == baseClass);

    public static string ArchetypeBlurb(Archetype archetype) => archetype switch
    {
        Archetype.Tank => "Tank — heavy armor + shield. Soaks hits and holds enemies; the hardest to kill and the party's wall.",
        Archetype.Warrior => "Warrior — heavy armor + two-handed weapons. Raw melee damage with strong staying power.",
        Archetype.Rogue => "Rogue — light armor + dual daggers. Fast, evasive, crit-heavy melee that interrupts casters.",
        Archetype.Archer => "Archer — light armor + bow. Ranged physical attacks with extended range and high crit rate.",
        Archetype.Healer => "Healer — robe or light armor. Heals, buffs and cleanses allies; in light armor can melee to farm solo.",
        Archetype.Nuker => "Nuker — robe + staff. Devastating offensive spells at long range, but fragile up close.",
        _ => "",
    };
}
