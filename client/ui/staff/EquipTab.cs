/*
 * Lists equipment to give, rebuilt by each Fill from three fields: type, quality and tier. A
 * tapped chip only sets its field; StaffPage then moves its revision, which calls for a new Fill.
 * Boxes are a fixed list and end the fill early. For gear, Pieces finds the Mythic definitions of
 * the tier and InQuality exchanges each for its copy in the chosen quality, or null where there is
 * none. Armor that is not Common also gets rows that hand out a whole set.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>Gives equipment by type, quality and tier.</summary>
internal sealed class EquipTab : StaffTab
{
    private enum Type { Armor, Weapon, Jewel, Box }

    private static readonly (Type, string)[] Types = [(Type.Armor, "Armor"), (Type.Weapon, "Weapons"), (Type.Jewel, "Jewels"), (Type.Box, "Boxes")];
    private static readonly (ItemRarity, string)[] Qualities = [(ItemRarity.Common, "Common"), (ItemRarity.Mythic, "Mythic")];
    /// <summary>
    /// The stem is the first part of an item id: Variant joins "heavy" and tier 40 to "heavy_t40".
    /// </summary>
    private static readonly (string Stem, string Name)[] Bodies = [("heavy", "Heavy"), ("light", "Light"), ("robe", "Robe")];
    private static readonly string[] BesidesBody = ["helm", "gloves", "boots"];

    private Type type;
    private int tier; // An item level; 0 = none chosen.
    private ItemRarity quality = ItemRarity.Mythic;

    /// <summary>
    /// The quality is not reset, so it outlasts a press of the tab button, while type and tier
    /// begin anew.
    /// </summary>
    public override void Enter()
    {
        type = Type.Armor;
        tier = 0;
    }

    public override void Fill(StaffPage page)
    {
        page.Header("Type");
        page.Chips(Types, type, chosen => type = chosen, perRow: 4);
        if (type == Type.Box)
        {
            FillBoxes(page);
            return;
        }
        page.Header("Quality");
        // A quality that fails this test is dimmed but can still be chosen. With no tier chosen
        // nothing is dimmed, as there is no level to test yet.
        page.Chips(Qualities, quality, chosen => quality = chosen,
            available: offered => offered == ItemRarity.Mythic || tier == 0 || ItemCatalog.HasCommonTier(tier));
        page.Header("Tier");
        page.Chips(Tiers().Select(level => (level, $"{ItemCatalog.TierLetter(level)} {level}")), tier, chosen => tier = chosen, perRow: 7);
        page.Separator();

        // Boxes have returned above, so the last case stands for jewels alone. A new type would be
        // called "Jewels" too unless it gets its own case.
        var typeName = type switch { Type.Armor => "Armor & Shields", Type.Weapon => "Weapons", _ => "Jewels" };
        if (tier == 0)
        {
            page.Title = typeName + " — pick a tier";
            page.Note("Pick a tier above to list its pieces.");
            return;
        }
        page.Title = $"{typeName} — {quality}, Level {tier} ({ItemCatalog.TierLetter(tier)}-Grade)";
        // Reached by tapping the dimmed Common chip, or by moving to another tier while Common is
        // chosen.
        if (quality == ItemRarity.Common && !ItemCatalog.HasCommonTier(tier))
        {
            page.Note($"Common gear exists at T40-T61 only — there is no Common rung at level {tier}.");
            return;
        }
        if (type == Type.Armor && quality != ItemRarity.Common)
        {
            FillSets(page);
            page.Header("Individual pieces");
        }
        else
        {
            if (type == Type.Armor)
                page.Note("Common gear has no set bonus and no attributes — no set to hand out.");
            page.Header($"{typeName} — {quality}, {ItemCatalog.TierLetter(tier)} grade");
        }
        // OfType drops the nulls that InQuality gives for pieces without a copy in this quality,
        // so the array can be empty even if Pieces found some.
        var pieces = Pieces().Select(InQuality).OfType<ItemDef>().ToArray();
        foreach (var piece in pieces)
            page.Give(piece.Id, piece.Name, 1);
        if (pieces.Length == 0)
            page.Note($"No {quality} {typeName.ToLowerInvariant()} at level {tier}.");
    }

    private static void FillBoxes(StaffPage page)
    {
        page.Title = "Boxes";
        page.Header("Boxes");
        page.Give("box_newbie", "Newbie Box", 1);
        page.Give("box_treasure", "Treasure Chest", 1);
        page.Give("box_newbie_armor_light", "Newbie Light Armor Box", 1);
        page.Give("box_newbie_armor_robe", "Newbie Robe Armor Box", 1);
        page.Give("box_newbie_jewels", "Newbie Jewels Box", 1);
        page.Give("box_newbie_weapons", "Newbie Weapons Box (select)", 1);
        page.Header("Runes (premium)");
        page.Give("box_grand_rune_24h", "Grand Rune Box (1d) — both channels ×2", 1);
    }

    private void FillSets(StaffPage page)
    {
        foreach (var (stem, name) in Bodies)
        {
            // The body decides whether there is a set at all. A missing helm, pair of gloves or
            // boots is only left out, and the rest is still given.
            if (Variant(stem) is not { } body)
                continue;
            (string, int)[] set = [(body.Id, 1), .. BesidesBody.Select(Variant).OfType<ItemDef>().Select(piece => (piece.Id, 1))];
            page.GiveAll($"* Full {name} Set (body + helm + gloves + boots)", set);
        }
    }

    /// <summary>
    /// Null has two causes: no item has this stem at this tier, or the item has no copy in the
    /// chosen quality.
    /// </summary>
    private ItemDef? Variant(string stem) => ItemCatalog.Get($"{stem}_t{tier}") is { } piece ? InQuality(piece) : null;

    // Gear is made once, as Mythic; the other qualities are copies of it.
    private ItemDef? InQuality(ItemDef mythic) =>
        ItemCatalog.Get(ItemCatalog.QualityId(mythic.Id, quality)) is { } variant && variant.Rarity == quality ? variant : null;

    /// <summary>
    /// Levels come from the catalog, so new gear adds its own chip. Level 0 must stay out, because
    /// a tier of 0 means that none is chosen.
    /// </summary>
    private static IEnumerable<int> Tiers() =>
        ItemCatalog.AllItems.Where(def => def is { Rarity: ItemRarity.Mythic, ItemLevel: > 0 }).Select(def => def.ItemLevel).Distinct().Order();

    /// <summary>
    /// Starts from Mythic pieces only, or a piece would come up once for each of its qualities.
    /// Items with a limited lifetime and the mentor shop's copies are left out.
    /// </summary>
    private IEnumerable<ItemDef> Pieces() => ItemCatalog.AllItems
        .Where(def => def.ItemLevel == tier && def is { Rarity: ItemRarity.Mythic, LifetimeSeconds: 0 } && !MentorShop.IsCopy(def.Id) && Fits(def.Slot))
        .OrderBy(def => def.Slot).ThenBy(def => def.Name, StringComparer.Ordinal);

    /// <summary>
    /// Shields count as armor. Boxes never come here, since Fill returns before it asks for pieces.
    /// </summary>
    private bool Fits(EquipSlot slot) => type switch
    {
        Type.Armor => slot is EquipSlot.Armor or EquipSlot.Shield,
        Type.Weapon => slot == EquipSlot.Weapon,
        _ => slot == EquipSlot.Jewel,
    };
}
