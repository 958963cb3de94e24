namespace Game.Shared;

/// <summary>
/// The buff potions and scrolls, by the family of their buff. Nothing is authored here: an item belongs when the skill
/// it casts is a buff's potion or scroll form.
/// </summary>
public static class BuffConsumables
{
    private static readonly Lazy<BuffConsumable[]> List = new(Build);

    /// <summary>Family by family, and in each the one to spend first at the top.</summary>
    public static IReadOnlyList<BuffConsumable> All => List.Value;

    public static IReadOnlyList<(string Family, string FamilyName)> Families =>
        All.DistinctBy(item => item.Family).Select(item => (item.Family, item.FamilyName)).ToList();

    public static IEnumerable<BuffConsumable> OfFamily(string family) => All.Where(item => item.Family == family);

    public static bool HasForm(string family, BuffForm form) => OfFamily(family).Any(item => item.Form == form);

    public static List<ItemRarity> RaritiesOf(string family) =>
        OfFamily(family).Select(item => item.Rarity).Distinct().Order().ToList();

    /// <summary>What the automatic upkeep of a buff may spend, in that order.</summary>
    public static IEnumerable<BuffConsumable> PickOrder(string family, bool potions, bool scrolls, ItemRarity maxRarity) =>
        OfFamily(family).Where(item => item.Rarity <= maxRarity && (item.Form == BuffForm.Potion ? potions : scrolls));

    // Dearest first, a scroll before a potion, then the stronger buff.
    private static BuffConsumable[] Build()
    {
        var found = ItemCatalog.AllItems.Select(Classify).OfType<BuffConsumable>().ToList();
        var families = found.Select(item => item.Family).Distinct().ToList();
        return found
            .OrderBy(item => families.IndexOf(item.Family))
            .ThenByDescending(item => (int)item.Rarity)
            .ThenByDescending(item => (int)item.Form)
            .ThenByDescending(item => item.Rank)
            .ToArray();
    }

    private static BuffConsumable? Classify(ItemDef item)
    {
        if (string.IsNullOrEmpty(item.UseSkillId) || SkillCatalog.Get(item.UseSkillId) is not { } wrapper)
            return null;

        var form = SkillCatalog.ConsumableBuffForm(wrapper);
        return form != BuffForm.None
            && wrapper.ChildBuffs is { Length: > 0 } children
            && SkillCatalog.Get(children[0]) is { BuffKey: { Length: > 0 } family } buff
                ? new BuffConsumable(item.Id, item.Name, family, buff.Name, buff.Rank, item.Rarity, form)
                : null;
    }
}
