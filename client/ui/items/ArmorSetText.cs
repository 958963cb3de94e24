/*
 * Builds the block of text about an armour set for an item's description. Of looks up the set and
 * joins the lines: the name, the pieces with a mark for each one worn, the bonuses and the extra
 * for the set's shield. Pieces compares what is equipped with what the set wants in each slot,
 * while Bonuses lists only values that are set.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>What a set of armour gives, and which of its pieces the player wears.</summary>
internal static class ArmorSetText
{
    /// <returns>Nothing for an item without a set.</returns>
    public static string Of(ItemDef def, IEnumerable<InventoryItemDto> bag)
    {
        if (ArmorSetCatalog.Get(def.SetId) is not { } set)
            return "";
        // The two empty strings become two line breaks in front, which set the block off from text
        // that it is appended to.
        List<string> lines = ["", "", $"<b>Set: {set.Name}</b>", .. Pieces(set, bag)];
        if (Bonuses(set).ToArray() is { Length: > 0 } bonuses)
            lines.Add($"  Grants: {string.Join(", ", bonuses)}");
        if (SkillText.Mods(set.ShieldBonus) is { Count: > 0 } shield)
            lines.Add($"  With the set's shield: {string.Join(", ", shield)}");
        return string.Join('\n', lines);
    }

    private static IEnumerable<string> Bonuses(ArmorSetDef set)
    {
        (string Name, int Value)[] flat =
        [
            ("Max HP", set.Bonus.MaxHp), ("Max MP", set.Bonus.MaxMp), ("P.Def", set.Bonus.Defence),
            ("P.Atk", set.Bonus.Attack), ("Evasion", set.Bonus.Evasion), ("Accuracy", set.Bonus.Accuracy),
        ];
        foreach (var (name, value) in flat)
            if (value != 0)
                yield return $"{name} +{value}";
        // The percentages are held as fractions: 0.125 is shown as 12.5%.
        if (set.DefencePct > 0)
            yield return $"P.Def +{set.DefencePct * 100:0.#}%";
        if (set.CastSpeedPct > 0)
            yield return $"Cast speed +{set.CastSpeedPct * 100:0.#}%";
        foreach (var line in SkillText.Mods(set.Mods))
            yield return line;
    }

    private static IEnumerable<string> Pieces(ArmorSetDef set, IEnumerable<InventoryItemDto> bag)
    {
        // Holds one piece for each armour slot. Items that are not worn, not armour or not in the
        // catalogue are passed over.
        var worn = new Dictionary<ArmorSlot, ItemDef>();
        foreach (var item in bag)
            if (item.Equipped && ItemCatalog.Get(item.DefId) is { Slot: EquipSlot.Armor } def)
                worn[def.ArmorSlot] = def;

        var required = set.Slots;
        // The expected set id is asked for slot by slot, and an empty slot does not fit.
        bool Fits(ArmorSlot slot) => worn.TryGetValue(slot, out var piece) && piece.SetId == set.SetIdAt(slot);

        var count = required.Count(Fits);
        yield return $"  Pieces worn: {count} / {required.Count}{(count == required.Count ? "  — bonus ACTIVE" : "")}";
        foreach (var slot in required)
        {
            // Several items can fill the same slot of a set. Their names are joined with a slash,
            // and equal names are shown once.
            var pieces = ItemCatalog.AllItems.Where(def => def.Slot == EquipSlot.Armor && def.ArmorSlot == slot && def.SetId == set.SetIdAt(slot)).Select(def => def.Name).Distinct();
            var names = string.Join(" / ", pieces);
            // Names the piece in the way only where the slot is taken by something that does not
            // fit.
            var instead = !Fits(slot) && worn.TryGetValue(slot, out var other) ? $"   (wearing {other.Name})" : "";
            yield return $"  {(Fits(slot) ? "[x]" : "[ ]")} {slot}:  {(names.Length > 0 ? names : "(no piece authored yet)")}{instead}";
        }
    }
}
