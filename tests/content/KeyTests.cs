/*
 * Compares the keys the content builders declare with those derived from the game's catalogs, and
 * fails with the list of missing ones. Nothing is built, only names are compared.
 */
using Game.Client;
using Game.Shared;

namespace Game.Content.Tests;

public class KeyTests
{
    [Fact]
    public void EveryKeyThatTheClientAsksForIsMade()
    {
        IContentBuilder[] builders = [new ModelBuilder(), new PictureBuilder(), new IconBuilder(), new SoundBuilder()];
        var made = builders.SelectMany(builder => builder.Keys).ToHashSet();
        // The folder is what stands before the last slash, so a key without one would throw here.
        var folders = made.Select(key => key[..key.LastIndexOf('/')]).ToHashSet();

        string[] asked =
        [
            "Ui/LoginBackground", "Ui/Emblem",
            .. SkillCatalog.AllSkills.Select(skill => "SkillIcons/" + skill.Id),
            .. ItemCatalog.AllItems.Select(item => "ItemIcons/" + ItemPictures.KeyOf(item)).Distinct(),
            .. ActionCatalog.All.Select(action => "ActionIcons/" + action.Id),
            .. BuildingPlan.All.Select(building => "Buildings/" + building.Model).Distinct(),
        ];
        // For these a folder with any key in it is enough, because the number of variants is left
        // open.
        string[] askedFolders =
        [
            .. Sfx.Gains.Keys.Select(cue => "Sounds/" + cue),
            .. Music.Places.Select(place => "Music/" + place),
            .. Enum.GetNames<PropKind>().Select(kind => "Props/" + kind),
        ];

        Assert.Empty(asked.Except(made).Concat(askedFolders.Except(folders)));
    }
}
