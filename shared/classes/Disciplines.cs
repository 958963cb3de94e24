namespace Game.Shared;

/// <summary>Which disciplines a race and archetype lead to, and where a discipline comes from.</summary>
public static class Disciplines
{
    /// <summary>The archetype of a discipline, and whether it is that archetype's first (0) or second (1) branch.</summary>
    public readonly record struct ClassPath(Archetype Archetype, int Branch);

    public static (Discipline First, Discipline? Second) Of(Race race, Archetype archetype) => archetype switch
    {
        Archetype.Warrior => (Discipline.Ravager, Discipline.Warlord),
        Archetype.Rogue => race switch
        {
            Race.Elf => (Discipline.Phantom, Discipline.Trapper),
            Race.Demon => (Discipline.Venomweaver, Discipline.Hunter),
            _ => (Discipline.Nullblade, Discipline.Sharpshooter),
        },
        Archetype.Archer => (Discipline.Sharpshooter, Discipline.Trapper),
        Archetype.Healer => (Discipline.Lightbringer, Discipline.Warchanter),
        Archetype.Nuker => (Discipline.Magus, null),
        _ => (Discipline.Bulwark, null),
    };

    /// <summary>Every ranged discipline grows from a Rogue; no class carries the archetype Archer.</summary>
    public static Archetype Parent(Discipline discipline) => discipline switch
    {
        Discipline.Ravager or Discipline.Warlord => Archetype.Warrior,
        Discipline.Phantom or Discipline.Venomweaver or Discipline.Nullblade => Archetype.Rogue,
        Discipline.Sharpshooter or Discipline.Trapper or Discipline.Hunter => Archetype.Rogue,
        Discipline.Lightbringer or Discipline.Warchanter => Archetype.Healer,
        Discipline.Magus or Discipline.Tempest => Archetype.Nuker,
        _ => Archetype.Tank,
    };

    public static ClassPath PathOf(Discipline discipline)
    {
        var parent = Parent(discipline);
        foreach (var race in (ReadOnlySpan<Race>)[Race.Human, Race.Elf, Race.Demon])
        {
            var (first, second) = Of(race, parent);
            if (discipline == first)
                return new(parent, 0);
            if (discipline == second)
                return new(parent, 1);
        }
        return new(parent, 0);
    }

    public static bool IsRanged(Discipline discipline) =>
        discipline is Discipline.Sharpshooter or Discipline.Trapper or Discipline.Hunter;

    public static string Blurb(Discipline discipline) => discipline switch
    {
        Discipline.Bulwark => "Bulwark — the immovable wall. Near-immortal defence, but deals little damage; built to outlast anything.",
        Discipline.Ravager => "Ravager — pure single-target burst. Tears one foe down fast, but fragile when focused.",
        Discipline.Warlord => "Warlord — a balanced bruiser with area attacks. Sustained melee that also hits groups.",
        Discipline.Phantom => "Phantom — stealth and evasion. Vanishes, then opens with a devastating ambush.",
        Discipline.Venomweaver => "Venomweaver — stacks damage-over-time, then bursts. Blinks in, restacks, escapes.",
        Discipline.Sharpshooter => "Sharpshooter — extreme range and high single-target damage; the premier ranged striker.",
        Discipline.Trapper => "Trapper — utility and control: traps, snares and crowd control over raw damage.",
        Discipline.Lightbringer => "Lightbringer — the pure healer. Area heals and single-target shields keep the party alive.",
        Discipline.Warchanter => "Warchanter — the buffer. Stat buffs and heal-over-time; built to empower allies and farm.",
        Discipline.Magus => "Magus — the master of offensive magic. Devastating spells single and wide, but very fragile.",
        Discipline.Nullblade => "Nullblade — the anti-magic dagger. Strikes from stealth and leaves foes' spells failing.",
        Discipline.Hunter => "Hunter — the demon bow. Raw ranged damage, and a war cry that sharpens the whole party.",
        _ => "",
    };
}
