/*
 * Checks the names, descriptions and glyphs that a skill shows to a given race and class.
 * SkillFaces.For picks the face, and NameOf and DescriptionOf turn it into text, falling back when
 * there is no special one. Besides single examples, one test walks the entire face table against
 * the race, class and skill catalogs, so it fails when those change without the table.
 */
namespace Game.Shared.Tests;

public class SkillFaceTests
{
    /// <summary>
    /// A face may depend on race, on class or on both: the momentum skill differs by class for the
    /// same Human. Where no face fits, the ordinary skill name is used, and an unknown id is
    /// returned unchanged.
    /// </summary>
    [Theory]
    [InlineData("holy_bolt", null, null, "Holy Bolt")]
    [InlineData("holy_bolt", Race.Elf, null, "Moonlight Bolt")]
    [InlineData("holy_spike", Race.Elf, null, "Holy Spike")]
    [InlineData("bow_expertise", Race.Elf, "Harmonist", "Bow Enhancement")]
    [InlineData("bow_expertise", Race.Human, "Harmonist", "Bow Expertise")]
    [InlineData("reuse_reset_momentum", Race.Human, "Champion", "Arcane Momentum")]
    [InlineData("reuse_reset_momentum", Race.Human, "Sword Master", "Battle Momentum")]
    [InlineData("holy_mark", Race.Elf, "Forest Elder", "Holy Mark")]
    [InlineData("not_a_skill", Race.Elf, null, "not_a_skill")]
    public void RacesAndClassesHaveTheirOwnNames(string id, Race? race, string? className, string name) =>
        Assert.Equal(name, SkillFaces.NameOf(SkillFaces.For(id, race, className is null ? null : [className, "Fighter"]), id, 1));

    [Fact]
    public void TextsFollowTheLevel()
    {
        Assert.Equal("Gather Moonlight energy to damage the enemy with 25 power.", Elf("holy_bolt", 2));
        // Levels are clamped to those the text has, so 40 reads like 4 and 0 like 1.
        Assert.Equal(Elf("holy_bolt", 4), Elf("holy_bolt", 40));
        Assert.Equal(Elf("holy_bolt", 1), Elf("holy_bolt", 0));
        Assert.Equal("The strength of the oak: +12% P.Atk.", Elf("cast_atk_phys", 2));
        Assert.Equal("NPC Holy Mark", SkillFaces.ForNpcShelf("holy_mark")?.Name);
        Assert.Equal("Might", SkillFaces.ForNpcShelf("npc_might")?.Name);

        static string Elf(string id, int level) => SkillFaces.DescriptionOf(SkillFaces.For(id, Race.Elf, null), id, level);
    }

    [Fact]
    public void EveryFaceCanBeMet()
    {
        // The empty string stands for a face that is not tied to a race, and likewise for a class
        // below.
        string[] races = ["", "human", "elf", "demon"];
        var classes = ThirdClassCatalog.Playable.Select(third => third.Name)
            .Concat(FourthClassCatalog.Playable.Select(fourth => fourth.Name))
            .Append("").Append(SkillFaces.NpcClass).ToHashSet(StringComparer.OrdinalIgnoreCase);
        // A face is wrong if its race or class is unknown, its name is empty, or its description
        // at some level is blank or begins with a brace, which would mean raw template text
        // reached the player.
        var wrong = SkillFaces.All
            .Where(face => !races.Contains(face.Race) || !classes.Contains(face.ClassName) || face.Name == ""
                || Enumerable.Range(1, SkillCatalog.Get(face.SkillId)!.MaxLevel).Any(level => face.DescriptionAt(level).Trim() is "" or ['{', ..]))
            .Select(face => face.Id);
        Assert.Empty(wrong);

        // Rows that name no skill are lost, so the table itself is counted.
        Assert.Equal(SkillFaceTable.Rows.Split('\n').Count(row => row.Contains('|')) - 1,
            SkillFaces.All.Count(face => face.Race + face.ClassName != "" || face.SkillId is "strike" or "bow_expertise"));
        // Ids have to be unique, as two faces sharing one could not be told apart by it.
        Assert.Equal(SkillFaces.All.Count(), SkillFaces.All.DistinctBy(face => face.Id).Count());
    }

    /// <summary>
    /// The "cast_" or "buff_" prefix and a trailing rank do not affect the glyph, so a buff looks
    /// like the skill that casts it. A bare prefix or null gives an empty string instead of
    /// failing.
    /// </summary>
    [Theory]
    [InlineData("cast_atk_phys", "💪")]
    [InlineData("buff_atk_phys_3", "💪")]
    [InlineData("buff_swift_c", "🌀")]
    [InlineData("buff_", "")]
    [InlineData(null, "")]
    public void FamiliesShareAGlyph(string? id, string glyph) => Assert.Equal(glyph, SkillIcons.For(id));
}
