using Game.Shared;

// Writes the SP prices of all that classes learn. Run it in the project's folder after rows or prices have changed:
//   dotnet run --project tools/prices
const string Sheet = "shared/classes/learning/sp-prices.csv";

// Where a price is neither the skill's own nor in the class tables. No race: every race pays it.
(string Skill, int Level, Race? Race, int Sp)[] exceptions =
[
    ("strike", 5, null, 189),
    ("charm", 24, null, 6_400),
    ("holy_body_reinforcement_single", 70, null, 302_000),
    ("harmonist_dual_proficiency", 40, null, 0),
    ("magic_swing", 40, Race.Human, 7_560),
    ("magic_swing", 40, Race.Elf, 11_200),
    ("magic_swing", 40, Race.Demon, 7_590),
    ("magic_swing", 52, Race.Human, 15_400),
    ("magic_swing", 52, Race.Elf, 23_100),
    ("magic_swing", 52, Race.Demon, 15_100),
];

var lines =
    from entry in ClassSkillTables.Build().All
    where IsPlayable(entry.Key)
    from row in entry.Value
    select $"{SpPriceSheet.NameOf(entry.Key)},{row.SkillId},{row.LearnLevel},{PriceOf(row, entry.Key.Race)}";
File.WriteAllLines(Sheet, lines);
Console.WriteLine($"{File.ReadLines(Sheet).Count()} prices written to {Sheet}.");

int PriceOf(ClassSkill row, Race race)
{
    foreach (var (skill, level, only, sp) in exceptions)
        if (skill == row.SkillId && level == row.LearnLevel && (only ?? race) == race)
            return sp;
    return row.SpCostFor(SkillCatalog.Get(row.SkillId)!);
}

static bool IsPlayable(ClassKey key) => key.Discipline is null
    || ThirdClassCatalog.Playable.Any(third => third.Race == key.Race && third.Discipline == key.Discipline);
