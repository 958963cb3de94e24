using Game.Shared;

namespace Game.Gallery;

/// <summary>A character in the middle of its way: what it knows, wears and is working on.</summary>
internal static class SampleCharacter
{
    public static void Tell(SampleEvening evening)
    {
        var second = ClassCatalog.OptionsFor(Race.Elf, BaseClass.Mage).First();
        evening.Push("Subclasses", new SubclassListDto([new(0, Race.Elf, BaseClass.Mage, second.Id, 0, 27, true)], 0, SubclassSlots.MaxSlots));
        evening.Push("Gold", new GoldUpdate(184_250, 40));
        var known = ClassSkills.LearnableAt(Race.Elf, BaseClass.Mage, second.Archetype, 25).GroupBy(row => row.SkillId)
            .Select(skill => new SkillRef(skill.Key, skill.Max(row => row.SkillLevel)));
        evening.Push("Learned", new LearnedSkills([.. known], 12_640));
    }
}
