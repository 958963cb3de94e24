namespace Game.Shared;

/// <summary>
/// Which class learns which rung of which skill, and when; each class line has a file of its own. A class lists its skills
/// in the order in which players see them.
/// </summary>
internal static partial class ClassSkillTables
{
    // The levels at which each stage learns.
    private static readonly int[] FighterSecond = [20, 24, 28, 32, 36];
    private static readonly int[] MageSecond = [20, 25, 30, 35];
    private static readonly int[] FighterThird = SkillCatalog.Warrior3rdLevels;
    private static readonly int[] MageThird = SkillCatalog.HealerBands;
    private static readonly int[] KitLevels = [40, 48, 52, 56, 58, 60, 62, 64, 66, 68, 70, 72, 74];
    private static readonly int[] Fourth = SkillCatalog.BufferFourthBands;
    private static readonly int[] FourthEven = SkillCatalog.BufferFourthEven;

    public static ClassSkillRegistry Build()
    {
        var classes = new ClassSkillRegistry
        {
            FourthShared = Rows(
            [
                new("strong_body", 76),
                new("strong_mind", 76),
                new("arcane_protection", 83),
                new("magic_proficiency", 83),
                new("physical_proficiency", 83),
            ]),
        };
        foreach (var race in (ReadOnlySpan<Race>)[Race.Human, Race.Elf, Race.Demon])
            AddRace(classes, race);
        return classes;
    }

    private static void AddRace(ClassSkillRegistry classes, Race race)
    {
        classes.Add(race, BaseClass.Fighter, Fighter());
        classes.Add(race, BaseClass.Mage, Mage());

        classes.Add(race, Archetype.Tank, Tank(race));
        classes.Add(race, Archetype.Warrior, Warrior());
        classes.Add(race, Archetype.Rogue, Rogue());
        classes.Add(race, Archetype.Nuker, Nuker());
        classes.Add(race, Archetype.Healer, Healer(race));

        classes.AddThird(race, Discipline.Bulwark, Bulwark(race));
        classes.AddThird(race, Discipline.Vanguard, Rows([new("tank_shield_mastery", 52, 7) { Sp = [74_000] }]));
        classes.AddThird(race, Discipline.Ravager, Ravager(race));
        classes.AddThird(race, Discipline.Warlord, Warlord(race));
        classes.AddThird(race, Discipline.Magus, Magus(race));
        classes.AddThird(race, Discipline.Lightbringer, Lightbringer(race));
        classes.AddThird(race, Discipline.Warchanter, Warchanter(race));

        classes.AddFourth(race, Discipline.Bulwark, BulwarkFourth(race));
        classes.AddFourth(race, Discipline.Ravager, RavagerFourth(race));
        classes.AddFourth(race, Discipline.Warlord, WarlordFourth(race));
        classes.AddFourth(race, Discipline.Magus, MagusFourth(race));
        classes.AddFourth(race, Discipline.Lightbringer, LightbringerFourth(race));
        classes.AddFourth(race, Discipline.Warchanter, WarchanterFourth(race));

        AddRogues(classes, race);
    }

    /// <summary>One ladder after the other.</summary>
    private static ClassSkill[] Rows(SkillLadder[] ladders)
    {
        var rows = new List<ClassSkill>();
        foreach (var ladder in ladders)
            for (var i = 0; i < ladder.Levels.Length; i++)
                rows.Add(ladder.Row(i));
        return [.. rows];
    }

    /// <summary>All that one level brings, then the next; within a level the ladders keep their order.</summary>
    private static ClassSkill[] ByLevel(SkillLadder[] ladders)
    {
        var rows = new List<ClassSkill>();
        var next = new int[ladders.Length];
        for (var level = 1; level <= Fourth[^1]; level++)
            for (var i = 0; i < ladders.Length; i++)
                if (next[i] < ladders[i].Levels.Length && ladders[i].Levels[next[i]] == level)
                    rows.Add(ladders[i].Row(next[i]++));
        return [.. rows];
    }

    /// <summary>Passives by level and id. All that a level brings costs the same, unless the ladder names a price.</summary>
    private static ClassSkill[] Passives(int[] levels, int[] sp, SkillLadder[] ladders)
    {
        Array.Sort(ladders, (a, b) => string.CompareOrdinal(a.SkillId, b.SkillId));
        return Array.ConvertAll(ByLevel(ladders), row => row.SpCost is null ? row with { SpCost = sp[Array.IndexOf(levels, row.LearnLevel)] } : row);
    }

    /// <summary>
    /// Passives from level 76 on. SP is asked for the first four levels only. Gold is: each level has one sum for magic, one for
    /// weapons and one for defence, which the skills of that kind share; others take part without being passives.
    /// </summary>
    private static ClassSkill[] FourthPassives(int[] sp, SkillLadder[] ladders, int othersInGroup = 0)
    {
        var rows = Passives(Fourth, [.. sp, .. new int[Fourth.Length - sp.Length]], ladders);
        return Array.ConvertAll(rows, row => row.GoldCost is null ? row with { GoldCost = Share(row) } : row);

        int Share(ClassSkill row)
        {
            var kind = KindOf(row.SkillId);
            var sharers = rows.Count(other => other.LearnLevel == row.LearnLevel && KindOf(other.SkillId) == kind);
            if (kind != PassiveKind.Magic)
                sharers += othersInGroup;
            var share = (double)SkillCatalog.F4(row.LearnLevel - Fourth[0], step: 1).Gold / sharers;
            var unit = share < 1_000_000 ? 1_000 : 100_000;
            return (int)Math.Round(share / unit, MidpointRounding.AwayFromZero) * unit;
        }
    }

    private enum PassiveKind
    {
        Magic,
        Weapon,
        Defence,
    }

    private static PassiveKind KindOf(string skillId) => skillId switch
    {
        "anti_magic" or "magic_resistance" or "magic_protection" => PassiveKind.Magic,
        "weapon_mastery" or "bow_mastery" or "spellcaster_weapon_mastery" or "fighter_critical_dmg_mastery" or "fury_mastery"
            => PassiveKind.Weapon,
        _ => PassiveKind.Defence,
    };

    private static int[] EveryOther(int first, int count) => [.. Enumerable.Range(0, count).Select(i => first + 2 * i)];
}
