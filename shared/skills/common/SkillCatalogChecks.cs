/*
 * Checks a catalog while it is being built and throws InvalidOperationException at the first
 * broken row, so a bad row stops the build. Assemble calls Verify after the effect overrides, and
 * BuildCatalog then calls FreeNpcBuffsExist on the finished list. The checks read skills from the
 * catalog passed in: asking SkillCatalog.Get here would re-enter the Lazy that is still building,
 * which throws. KeyOf and OfSkillAndRungs give them one way to find a buff's key and to walk a
 * skill together with its rungs.
 */
namespace Game.Shared;

/// <summary>The mistakes that are easily made in thousands of rows; the first one stops the catalog.</summary>
internal static class SkillCatalogChecks
{
    public static void Verify(IReadOnlyDictionary<string, SkillDef> catalog)
    {
        ChildBuffsExist(catalog);
        CoveredKeysExist(catalog);
        MagnitudesStandInTheEffect(catalog);
        NoTwoLaddersShareAKey(catalog);
    }

    private static void ChildBuffsExist(IReadOnlyDictionary<string, SkillDef> catalog)
    {
        foreach (var skill in catalog.Values)
            foreach (var child in OfSkillAndRungs(skill, skill.ChildBuffs, rung => rung.ChildBuffs))
                if (!catalog.ContainsKey(child))
                    throw new InvalidOperationException($"Skill '{skill.Id}' names unknown child buff '{child}'.");
    }

    /// <summary>
    /// A key is known if at least one skill lands under it by KeyOf, so a buff without a BuffKey is
    /// covered by its name.
    /// </summary>
    private static void CoveredKeysExist(IReadOnlyDictionary<string, SkillDef> catalog)
    {
        var known = catalog.Values.Select(KeyOf).ToHashSet();
        foreach (var skill in catalog.Values)
            foreach (var key in OfSkillAndRungs(skill, skill.CoveredKeys, rung => rung.CoveredKeys))
                if (!known.Contains(key))
                    throw new InvalidOperationException(
                        $"Skill '{skill.Id}' covers unknown buff key '{key}'. CoveredKeys holds BUFF KEYS, not skill ids — "
                        + "a ladder rung's id is 'buff_<family>_<rank>' and its key is '<family>'; the NPC single harmonies are "
                        + "'npc_harmony_swift' keyed 'npc_h_swift'. Name the key the covered buff lands under.");
    }

    private static void MagnitudesStandInTheEffect(IReadOnlyDictionary<string, SkillDef> catalog)
    {
        foreach (var skill in catalog.Values)
        {
            var named = SkillEffect.None;
            foreach (var magnitude in OfSkillAndRungs(skill, skill.Magnitudes, rung => rung.Magnitudes))
                named |= magnitude.Effect;
            // Keeps the flags that magnitudes use but the skill's mask lacks. With magnitudes for
            // A and B and a mask of A, B is left and the build stops; extra flags in the mask
            // pass.
            var missing = named & ~skill.Effect;
            if (missing != SkillEffect.None)
                throw new InvalidOperationException(
                    $"Skill '{skill.Id}' authors magnitude(s) for {missing} but its Effect mask does not "
                    + "declare them, so RecomputeDerived's buff.Has() gate discards the payload and the buff silently does "
                    + "nothing. Add the flag(s) to the SkillDef's Effect argument — a mask flag costs nothing on a rung that "
                    + "authors no magnitude for it.");
        }
    }

    private static void NoTwoLaddersShareAKey(IReadOnlyDictionary<string, SkillDef> catalog)
    {
        var ladders = new Dictionary<string, string>();
        foreach (var skill in catalog.Values)
        {
            // A skill of one level, a passive, a flat rank or a skill with child buffs of its own
            // does not count as a ladder, so several of these may stand on one key.
            var rankRisesWithLevel = !skill.FlatRank && skill.MaxLevel > 1
                && skill.ChildBuffs is not { Length: > 0 } && skill.Category != SkillCategory.Passive;
            if (!rankRisesWithLevel || skill.SharesLadderKey)
                continue;
            var key = KeyOf(skill);
            // TryAdd keeps the first holder, so the message can name both skills. SharesLadderKey
            // takes a skill out earlier: it neither claims a key nor clashes with one.
            if (!ladders.TryAdd(key, skill.Id))
                throw new InvalidOperationException(
                    $"Buff key '{key}' is laddered by BOTH '{ladders[key]}' and '{skill.Id}'. A childless multi-level buff "
                    + "carries its level in its rank, so two of them on one key make each other's rungs compete. Give one its "
                    + "own BuffKey, or set FlatRank: true on both if they are meant to be mutually exclusive.");
        }
    }

    public static void FreeNpcBuffsExist(IReadOnlyDictionary<string, SkillDef> catalog)
    {
        foreach (var id in SkillCatalog.FreeNpcBuffSet)
            if (!catalog.ContainsKey(id))
                throw new InvalidOperationException($"FreeNpcBuffSet names '{id}', which is not a registered skill.");
    }

    /// <summary>
    /// Two skills of the same name and no BuffKey therefore share a key.
    /// </summary>
    private static string KeyOf(SkillDef skill) => string.IsNullOrEmpty(skill.BuffKey) ? skill.Name : skill.BuffKey;

    /// <summary>
    /// Yields the skill's own entries first, then those of its rungs in order; null arrays count as
    /// empty, so callers need no null checks.
    /// </summary>
    private static IEnumerable<T> OfSkillAndRungs<T>(SkillDef skill, T[]? own, Func<SkillLevel, T[]?> ofRung) =>
        (own ?? []).Concat((skill.Levels ?? []).SelectMany(rung => ofRung(rung) ?? []));
}
