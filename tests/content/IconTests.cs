/*
 * Checks that each skill has a look of its own and that each distinct look of the icon builder can
 * be painted at a small size.
 */
using Game.Shared;

namespace Game.Content.Tests;

public class IconTests
{
    [Fact]
    public void EverySkillHasAnIconChosenForIt()
    {
        Assert.All(SkillCatalog.AllSkills, skill => Assert.True(SkillLooks.IsKnown(skill.Id), $"{skill.Id} is only drawn by its effect."));
        foreach (var look in IconBuilder.All().Select(icon => icon.Look).DistinctBy(look => (look.Motif, look.Badge, look.School, look.BadgeSchool)))
            Assert.NotEmpty(IconPainter.Paint(look, 8));
    }
}
