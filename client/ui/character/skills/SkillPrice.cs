/*
 * Gathers the points, gold and items that one skill level costs, and words them for the Learn tab
 * and its confirmation.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>All that one level of a skill costs to learn.</summary>
/// <param name="ItemId">Given up besides; empty for none.</param>
internal readonly record struct SkillPrice(int Points, int Gold, string ItemId, int Items)
{
    public static SkillPrice Of(ClassSkill row, SkillDef skill)
    {
        // Without an item id the amount stays 0, and Items above 0 is what later checks rely on.
        var items = skill.LearnConsumableId.Length > 0 ? skill.LearnConsumableAmountAt(row.SkillLevel) : 0;
        return new(row.SpCostFor(skill), row.GoldCostFor(skill), skill.LearnConsumableId, items);
    }

    public string ItemsText => $"{Items:N0} {ItemCatalog.NameOf(ItemId)}{(Items == 1 ? "" : "s")}";

    public override string ToString()
    {
        var parts = new List<string>();
        // A level that costs nothing still reads "0 SP", so that the text is never empty. Once
        // gold or items are asked, zero points are left out.
        if (Points > 0 || (Gold < 1 && Items < 1))
            parts.Add($"{Points:N0} SP");
        if (Gold > 0)
            parts.Add($"{Gold:N0} {GameConstants.CurrencyName}");
        if (Items > 0)
            parts.Add(ItemsText);
        return string.Join(" + ", parts);
    }
}
