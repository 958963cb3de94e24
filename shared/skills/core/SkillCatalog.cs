/*
 * Builds the skill catalog on first use from the reward rune skills and serves lookups by id. The
 * Lazy runs BuildCatalog once and keeps a thrown error for later reads.
 */
namespace Game.Shared;

/// <summary>Every skill of the game, by id.</summary>
public static partial class SkillCatalog
{
    /// <summary>
    /// ConsumableBuffForm tells potion from scroll by these exact durations, so the two must stay
    /// different.
    /// </summary>
    private const int PotionBuffTicks = 12000;
    private const int ScrollBuffTicks = 36000;

    private static readonly Lazy<OrderedDictionary<string, SkillDef>> All = new(BuildCatalog);

    public static IReadOnlyCollection<SkillDef> AllSkills => All.Value.Values;

    /// <summary>
    /// Null and unknown ids both give null.
    /// </summary>
    public static SkillDef? Get(string? id) => id == null ? null : All.Value.GetValueOrDefault(id);

    /// <summary>The form of a consumable is told by how long its buff lasts.</summary>
    public static BuffForm ConsumableBuffForm(SkillDef wrapper) => wrapper.DurationTicks switch
    {
        ScrollBuffTicks => BuffForm.Scroll,
        PotionBuffTicks => BuffForm.Potion,
        _ => BuffForm.None,
    };

    private static OrderedDictionary<string, SkillDef> BuildCatalog()
    {
        var all = new OrderedDictionary<string, SkillDef>(StringComparer.Ordinal);
        foreach (var skill in RewardRuneSkills())
        {
            // Refuses a second skill with the same id instead of overwriting the first; ids are
            // compared case-sensitively.
            if (!all.TryAdd(skill.Id, skill))
                throw new InvalidOperationException($"Duplicate skill id '{skill.Id}'.");
        }

        return all;
    }
}
