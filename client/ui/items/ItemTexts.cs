using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What the details window writes about an item.</summary>
internal static class ItemTexts
{
    private const string Red = "#FF6060", Amber = "#FFD44D", Green = "#66E066", White = "#E6E6E6", Grey = "#9090A0", Warning = "#FF8080";

    public static string Title(ItemDef def, InventoryItemDto item)
    {
        var name = ItemLook.Coloured(ItemLook.NameOf(def, item), def.Rarity);
        return ItemTag.For(def, item) is { Length: > 0 } tag ? $"{name} <size=13>{Tint(tag, Grey)}</size>" : name;
    }

    /// <param name="staff">Whether to tell the item's id.</param>
    public static string Body(ItemDef def, InventoryItemDto item, bool staff)
    {
        List<string> lines =
        [
            $"Name:  {Markup.Literal(ItemTag.Name(def, item))}{(ItemTag.For(def, item) is { Length: > 0 } tag ? "  " + tag : "")}",
            $"Grade:  {ItemCatalog.GradeLabel(def)}",
            .. Rarity(def),
            $"Type:  {TypeLine(def)}",
            .. Limits(def, item),
        ];
        if (TimedLine(item) is { Length: > 0 } time)
            lines.Add(time);
        lines.Add("");
        AddStats(lines, def, item.Enchant);
        if (EnchantLine(def, item.Enchant) is { Length: > 0 } enchant)
            lines.Add(Tint(enchant, Grey));
        if (staff)
            lines.Add(Tint($"id  {def.Id}", "#7080A0"));
        if (def.Slot == EquipSlot.Shield)
        {
            if (def.BlockChance > 0)
                lines.Add($"Block chance  {def.BlockChance * 100:0.#}%");
            if (def.BlockReduction > 0)
                lines.Add($"Block reduction  {def.BlockReduction * 100:0.#}%");
        }
        AddAttributes(lines, def, item);
        if (def.Description.Length > 0)
            lines.AddRange(["", def.Description]);
        if (def is { IsStackable: true, MaxStack: <= 999_999 })
            lines.AddRange(["", $"Stacks to {def.MaxStack:N0} per slot."]);
        if (SkillCatalog.Get(def.UseSkillId) is { } skill)
            lines.AddRange(["", "<b>Use</b>", "  " + skill.Description]);
        return string.Join('\n', lines).TrimEnd();
    }

    public static string TypeLine(ItemDef def) => def.Slot switch
    {
        EquipSlot.Jewel => def.JewelType.ToString(),
        EquipSlot.Armor => def.Weight == ArmorWeight.None ? def.ArmorSlot.ToString() : $"{def.Weight} {def.ArmorSlot}",
        EquipSlot.Weapon => $"{WeaponTypes.Base(def.WeaponType)} {(WeaponTypes.IsTwoHanded(def.WeaponType) ? "(2H)" : "(1H)")}{(def.IsMagicWeapon ? " — caster" : "")}",
        _ => def.Slot.ToString(),
    };

    /// <summary>How long the item lasts; nothing for most.</summary>
    public static string TimedLine(InventoryItemDto item)
    {
        if (item.WornSecondsLeft is { } worn)
            return Tint($"{GameUi.ShortTime(worn)} of wearing left{(item.Equipped ? "" : " (paused)")}", worn <= 600 ? Red : Amber);
        if (item.ExpiresAtUtc is not { } expiry)
            return "";
        var left = expiry - DateTime.UtcNow;
        if (left <= TimeSpan.Zero)
            return Tint("Expired", Red);
        var text = left.TotalDays >= 1 ? $"{left.Days}d {left.Hours}h"
            : left.TotalHours >= 1 ? $"{left.Hours}h {left.Minutes}m"
            : left.TotalMinutes >= 1 ? $"{left.Minutes}m {left.Seconds}s"
            : $"{left.Seconds}s";
        return Tint($"Expires in {text}", left.TotalDays > 7 ? Green : left.TotalDays > 1 ? White : left.TotalHours > 1 ? Amber : Red);
    }

    /// <summary>The rolled bonuses, each as "Attack +5%".</summary>
    public static IEnumerable<string> Attributes(InventoryItemDto item) =>
        (item.Attributes ?? []).Select(attribute => $"{AttributeSystem.DisplayName(attribute.Type)} +{attribute.Value}{(AttributeSystem.IsPercent(attribute.Type) ? "%" : "")}");

    private static IEnumerable<string> Rarity(ItemDef def)
    {
        var label = ItemLook.Coloured(ItemCatalog.RarityLabel(def), def.Rarity);
        if (ItemCatalog.IsCommonGear(def))
            yield return $"Rarity:  {label}   (no enchant, attribute or set bonus)";
        else if (ItemCatalog.RarityLabel(def).Length > 0)
            yield return $"Rarity:  {label}";
    }

    private static IEnumerable<string> Limits(ItemDef def, InventoryItemDto item)
    {
        var tradable = ItemTag.Tradable(def, item.TradableOverride);
        if (!tradable)
            yield return Tint("Untradable", Warning);
        if (!ItemTag.StorablePrivate(def, item.CanStorePrivate))
            yield return Tint("The keeper will not accept this", Warning);
        else if (tradable && !ItemTag.StorableAccount(def, item.CanStoreAccount, item.TradableOverride))
            yield return Tint("Cannot go in the account warehouse", Warning);
    }

    private static void AddStats(List<string> lines, ItemDef def, int enchant)
    {
        Stat("Attack", def.AtkBonus + EnchantRules.AtkDelta(def, enchant));
        Stat("M.Atk", def.MAtkBonus + EnchantRules.MAtkDelta(def, enchant));
        Stat("Defence", def.DefBonus + EnchantRules.DefDelta(def, enchant));
        Stat("M.Def", def.MDefBonus + EnchantRules.MDefDelta(def, enchant));
        Stat("Max HP", def.HpBonus + EnchantRules.HpDelta(def, enchant));
        Stat("Max MP", def.MpBonus + EnchantRules.MpDelta(def, enchant));
        Stat("Evasion", def.EvaBonus);
        if (def.WeaponRange > 0)
            lines.Add($"Range  {def.WeaponRange:0}");

        void Stat(string name, int value)
        {
            if (value > 0)
                lines.Add($"{name}  +{value}");
        }
    }

    private static string EnchantLine(ItemDef def, int enchant)
    {
        if (!Crafting.IsGearSlot(def.Slot))
            return "";
        if (EnchantRules.GradeOf(def) == EnchantGrade.None)
            return "Unenchantable";
        if (enchant >= EnchantRules.MaxEnchant)
            return "";
        var (hp, mp) = (EnchantRules.HpDelta(def, 1), EnchantRules.MpDelta(def, 1));
        return "Per enchant  " + def.Slot switch
        {
            EquipSlot.Weapon => $"+{EnchantRules.AtkPerEnchant(def)} Atk, +{EnchantRules.WeaponMAtkPerEnchant} M.Atk",
            EquipSlot.Armor => $"+{EnchantRules.ArmorDefPerEnchant} Def{(hp > 0 ? $", +{hp} HP" : "")}",
            EquipSlot.Shield => hp > 0 ? $"+{hp} HP" : "-",
            _ => $"+{EnchantRules.JewelMDefPerEnchant} M.Def{(mp > 0 ? $", +{mp} MP" : "")}",
        };
    }

    private static void AddAttributes(List<string> lines, ItemDef def, InventoryItemDto item)
    {
        if (item.Attributes is { Length: > 0 })
            lines.AddRange(["", "<b>Attribute</b>", .. Attributes(item).Select(text => "  " + text)]);
        if (AttributeSystem.CanHoldAttribute(def) && AttributeSystem.PossibleRolls(def).ToArray() is { Length: > 0 } rolls)
            lines.AddRange(["", $"<b>Can roll</b>  (attribute scroll, {AttributeSystem.TierName(AttributeSystem.TierOf(def.ItemLevel))} grade)", .. rolls.Select(roll => "  " + roll)]);
    }

    private static string Tint(string text, string colour) => $"<color={colour}>{text}</color>";
}
