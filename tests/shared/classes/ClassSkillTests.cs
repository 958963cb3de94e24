using System.Text;

namespace Game.Shared.Tests;

public class ClassSkillTests
{
    [Fact]
    public void EveryRowNamesARungWithAPrice()
    {
        var wrong = new List<string>();
        foreach (var (key, rows) in ClassSkills.All.All)
            foreach (var row in rows)
            {
                var skill = SkillCatalog.Get(row.SkillId);
                if (skill is null || row.SkillLevel < 1 || row.SkillLevel > skill.MaxLevel)
                    wrong.Add($"{key} {row.SkillId} {row.SkillLevel}: no such rung");
                else if (row.SpCost is null && IsPlayable(key))
                    wrong.Add($"{key} {row.SkillId} {row.LearnLevel}: not in the price sheet");
            }

        Assert.Empty(wrong);
        Assert.Equal(8_782, ClassSkills.All.All.Values.Sum(rows => rows.Length));

        static bool IsPlayable(ClassKey key) => key.Discipline is null
            || ThirdClassCatalog.Playable.Any(third => third.Race == key.Race && third.Discipline == key.Discipline);
    }

    [Fact]
    public void EveryRungOfALearnableSkillHasAClass()
    {
        // The first rung comes with the character, and the ladders of the apprentice's bolts are longer than its career.
        string[] partly = ["magic_bolt", "elemental_bolt", "quick_bolt"];
        Race[] races = [Race.Human, Race.Elf, Race.Demon];
        var ofRaces = races.SelectMany(race => ClassSkills.FighterRaceSkills(race, BaseClass.Fighter)
            .Concat(ClassSkills.MageRaceSkills(race, BaseClass.Mage)));
        var offered = ClassSkills.All.All.Values.SelectMany(rows => rows).Concat(ofRaces).ToLookup(row => row.SkillId, row => row.SkillLevel);

        var missing =
            from rungs in offered
            where !partly.Contains(rungs.Key) && !IsBuffFamily(rungs.Key)
            from rung in Enumerable.Range(1, SkillCatalog.Get(rungs.Key)!.MaxLevel).Except(rungs)
            select $"{rungs.Key} {rung}";
        Assert.Empty(missing);

        // Potions and NPCs give rungs of their own.
        static bool IsBuffFamily(string id) => SkillCatalog.Get(id)!.ChildBuffsAt(1) is not null;
    }

    [Theory]
    [InlineData(Discipline.Bulwark, 80, "tank_defence_mastery", 0, 2_500_000)]
    [InlineData(Discipline.Bulwark, 80, "magic_protection", 70_900_000, 10_000_000)]
    [InlineData(Discipline.Ravager, 80, "rogue_evasion", 0, 1_300_000)]
    [InlineData(Discipline.Magus, 86, "mp_cost_mastery", 0, 18_800_000)]
    [InlineData(Discipline.Magus, 90, "spellcaster_weapon_mastery", 0, 100_000_000)]
    [InlineData(Discipline.Warchanter, 90, "spellcaster_weapon_mastery", 0, 50_000_000)]
    [InlineData(Discipline.Sharpshooter, 77, "bow_mastery", 3_120_000, 500_000)]
    [InlineData(Discipline.Nullblade, 85, "magic_resistance", 0, 50_000_000)]
    public void PassivesOfAKindShareTheGoldOfTheirLevel(Discipline discipline, int level, string skill, int sp, int gold)
    {
        var archetype = Disciplines.Parent(discipline);
        var baseClass = archetype is Archetype.Healer or Archetype.Nuker ? BaseClass.Mage : BaseClass.Fighter;
        var row = ClassSkills.ForClass(Race.Human, baseClass, archetype, discipline, fourth: true)
            .Single(row => row.SkillId == skill && row.LearnLevel == level);
        Assert.Equal((sp, gold), (row.SpCost, row.GoldCost));
    }

    [Fact]
    public void AClassLearnsTheSkillsOfItsWholeLine()
    {
        var magus = ClassSkills.Cumulative(Race.Demon, BaseClass.Mage, Archetype.Nuker, Discipline.Magus, fourth: true).ToList();
        Assert.Contains(new("elemental_bolt", 20, 1, SkillCatalog.Get("elemental_bolt")!.SpCostAt(1)), magus);
        Assert.Contains(new("demon_over_limit", 40, 2), magus);
        Assert.Contains(new("grade_penalty", 80, 7), magus);
        Assert.Contains(new("swap_con_dex", 40, 5), magus);
        Assert.Contains(new("magic_proficiency", 83), magus);
        Assert.Equal(SkillCatalog.AllSigilIds, magus.TakeLast(18).Select(row => row.SkillId));

        // A class without a discipline ends before all of that, and no longer learns what the first class did.
        Assert.DoesNotContain(ClassSkills.Cumulative(Race.Elf, BaseClass.Fighter, Archetype.Tank, null),
            row => row.LearnLevel is > 36 and < 40 || row.SkillId is "strike" or "swap_con_dex");
        Assert.Empty(ClassSkills.ForClass(Race.Elf, BaseClass.Fighter, Archetype.Archer));
    }

    [Fact]
    public void PlayersSeeLevelsWithoutGaps()
    {
        // A knight is taught the rungs 4, 5, 6, 8 and 11 after the three of the fighter.
        Assert.Equal(7, ClassSkills.ShownLevel("weapon_mastery", 8, Race.Human, BaseClass.Fighter, Archetype.Tank));
        Assert.Equal(11, ClassSkills.NextLearnableLevel("weapon_mastery", 8, Race.Human, BaseClass.Fighter, Archetype.Tank));
        Assert.Equal(0, ClassSkills.NextLearnableLevel("weapon_mastery", 11, Race.Human, BaseClass.Fighter, Archetype.Tank));
        Assert.Equal(32, ClassSkills.LearnLevelOf("weapon_mastery", 8, Race.Human, BaseClass.Fighter, Archetype.Tank));
        // Mages are made with the first rung and learn the second at level 7.
        Assert.Equal([1, 2, 3], Enumerable.Range(1, 3).Select(rung => ClassSkills.ShownLevel("magic_bolt", rung, Race.Elf, BaseClass.Mage, null)));
        Assert.Equal(5, ClassSkills.ShownLevel("not_learned", 5, Race.Human, BaseClass.Fighter, Archetype.Tank));
    }

    [Fact]
    public void ThePriceSheetHasTheLastWord()
    {
        var classes = new ClassSkillRegistry();
        classes.Add(Race.Elf, Archetype.Tank, [new("charm", 24, 1, 1, 5), new("charm", 28, 2)]);

        Apply("\r\nElf,Fighter,Tank,-,0,charm,28,9\r\nElf,Fighter,Tank,-,0,charm,24,7\r\nElf,Fighter,Tank,-,0,taunt,24,8\r\nHuman,Mage,-,-,0,charm,24,8");
        Assert.Equal([new("charm", 24, 1, 7, 5), new("charm", 28, 2, 9)], classes.All.Values.Single());

        foreach (var broken in new[] { "Elf,Fighter,Tank,-,0,charm,24", "Elf,Fighter,Tank,-,0,charm,24,7x" })
            Assert.Contains(broken, Assert.Throws<InvalidOperationException>(() => Apply(broken)).Message);

        void Apply(string sheet) => SpPriceSheet.Apply(classes, Encoding.UTF8.GetBytes(sheet));
    }
}
