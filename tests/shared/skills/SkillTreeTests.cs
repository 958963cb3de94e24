/*
 * Checks the pages of the skill tree browser: the per-race tree from base class through second and
 * third to fourth class, and the separate pages for swaps, sigils and shared skills. Names are
 * expected as the race and class see them, and the counts and orders follow the catalogs behind
 * SkillTreeData.
 */
namespace Game.Shared.Tests;

public class SkillTreeTests
{
    [Fact]
    public void AClassShowsItsOwnSkillsUnderItsOwnNames()
    {
        var elf = SkillTreeData.For(Race.Elf);
        // The tree is built once per race and shared, so callers must not alter what they receive.
        Assert.Same(elf, SkillTreeData.For(Race.Elf));
        Assert.Equal([BaseClass.Fighter, BaseClass.Mage], elf.Select(page => page.BaseClass));
        Assert.Contains("Healing Leaf", elf[0].Life.Select(skill => skill.Name));

        var warrior = elf[0].Seconds.Single(second => second.Archetype == Archetype.Warrior);
        Assert.Equal(["Swiftblade", "Skirmisher"], warrior.Thirds.Select(third => third.ThirdName));
        // Index 0 is the Swiftblade, by the order asserted just above.
        var ravager = warrior.Thirds[0];
        Assert.Contains("Battle Momentum", ravager.Fourth.Select(skill => skill.Name));
        // Stat swaps are kept off the class pages; they have their own page, tested below.
        Assert.DoesNotContain(ravager.Third, skill => skill.Id.StartsWith("swap_", StringComparison.Ordinal));
        // Sorted by first level, then by name ignoring case, which keeps skills of equal level in
        // a stable order.
        Assert.Equal(ravager.Third.OrderBy(skill => skill.FirstLevel).ThenBy(skill => skill.Name, StringComparer.OrdinalIgnoreCase), ravager.Third);

        var slash = ravager.Third.Single(skill => skill.Id == "warrior_elf_slash");
        Assert.Equal(Enumerable.Range(1, 15), slash.Rungs.Select(rung => rung.Rung));
        Assert.All(slash.Rungs, rung => Assert.Null(rung.Name));
    }

    [Fact]
    public void SwapsAndSigilsSayWhoTheyAreFor()
    {
        var tags = SkillTreeData.Swaps().ToDictionary(skill => skill.Id, skill => skill.Tag);
        Assert.Equal(12, tags.Count);
        Assert.Equal(("Every class", "Fighters and the Warchanter", "Mages, clerics and the Warchanter"),
            (tags["swap_con_dex"], tags["swap_atk_con"], tags["swap_men_wit"]));
        Assert.Equal(6, SkillTreeData.Sigils().Length);
        // The order within a page matters as well: attack, defence, support.
        Assert.All(SkillTreeData.Sigils(), page =>
            Assert.Equal(["Attack slot", "Defence slot", "Support slot"], page.Skills.Select(skill => skill.Tag)));
        Assert.Equal(5, SkillTreeData.Shared4th().Length);
    }
}
