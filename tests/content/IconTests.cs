using Game.Shared;

namespace Game.Content.Tests;

public class IconTests
{
    [Fact]
    public void EverySkillItemAndActionHasAnIconChosenForIt()
    {
        var icons = IconBuilder.All().ToDictionary(icon => icon.Key, icon => icon.Look);
        var asked = SkillCatalog.AllSkills.Select(skill => "SkillIcons/" + skill.Id)
            .Concat(ItemCatalog.IconKeys.Select(key => "ItemIcons/" + key))
            .Concat(ActionCatalog.All.Select(action => "ActionIcons/" + action.Id));

        Assert.Empty(asked.Except(icons.Keys));
        Assert.All(SkillCatalog.AllSkills, skill => Assert.True(SkillLooks.IsKnown(skill.Id), $"{skill.Id} is only drawn by its effect."));
        foreach (var look in icons.Values.DistinctBy(look => (look.Motif, look.Badge, look.School, look.BadgeSchool)))
            Assert.NotEmpty(IconPainter.Paint(look, 8));
    }
}
