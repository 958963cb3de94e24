/*
 * Composes the one-line descriptions that VendorWindow puts beside its wares and bag items:
 * Summary from the item's definition, Attributes from the rolled bonuses of one instance.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>An item in one line, for lists of wares.</summary>
internal static class WareTexts
{
    public static string Summary(ItemDef def)
    {
        var rarity = ItemCatalog.RarityLabel(def);
        var grade = ItemCatalog.GradeLabel(def);
        var text = (rarity.Length > 0 ? rarity + " " : "")
            + (grade != ItemCatalog.NoGrade ? $"{grade}-grade {ItemTexts.TypeLine(def)}" : $"{ItemTexts.TypeLine(def)} (grade -)");
        (string Prefix, int Value)[] bonuses =
        [
            ("Atk ", def.AtkBonus), ("M.Atk ", def.MAtkBonus), ("Def ", def.DefBonus),
            ("M.Def ", def.MDefBonus), ("HP +", def.HpBonus), ("MP +", def.MpBonus),
        ];
        // Bonuses of zero or below are left out, and so is the dash if none remain. An attack
        // bonus of 12 and 30 HP give " — Atk 12, HP +30".
        if (bonuses.Where(bonus => bonus.Value > 0).Select(bonus => bonus.Prefix + bonus.Value).ToArray() is { Length: > 0 } parts)
            text += " — " + string.Join(", ", parts);
        // Items whose use triggers a described skill end with that description.
        if (SkillCatalog.Get(def.UseSkillId) is { } skill && !string.IsNullOrWhiteSpace(skill.Description))
            text += " — " + skill.Description;
        return text;
    }

    /// <summary>Nothing for an item without rolled bonuses.</summary>
    public static string Attributes(InventoryItemDto item) =>
        item.Attributes is { Length: > 0 } ? "  ·  " + string.Join(", ", ItemTexts.Attributes(item)) : "";
}
