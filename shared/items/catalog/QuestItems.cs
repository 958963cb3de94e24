/*
 * Builds the catalog entries for quest proofs, trial materials, hunting trophies, class-change
 * tokens and the rite of ascension. The methods share no state and only create definitions. Fixed
 * groups are built in full at each call, while the class-change items are produced lazily, as the
 * caller enumerates them. QuestItem gives the entries their slot and grade, and Trophy builds on
 * it; the trial recipe alone bypasses it, because it must be a box that teaches.
 */
using static Game.Shared.ItemCatalog;
using static Game.Shared.ItemRarity;

namespace Game.Shared;

/// <summary>Proofs, trophies and tokens. Merchants pay nothing for them.</summary>
internal static class QuestItems
{
    public static IEnumerable<ItemDef> Proofs() =>
    [
        QuestItem(MarkOfFaith, "Mark of Faith", Rare),
        QuestItem(ClericsProof, "Cleric's Proof", Epic),
    ];

    /// <summary>
    /// The recipe takes its id and percent from Crafting, so the box teaches the same recipe that
    /// the constants there describe. It sets its own trade and price rules because it does not pass
    /// through QuestItem.
    /// </summary>
    public static IEnumerable<ItemDef> CraftersTrial() =>
    [
        QuestItem(CrafterQuestWood,  "Seasoned Hardwood",   Common, "Quest wood for the Master's trial."),
        QuestItem(CrafterQuestIron,  "Raw Iron",            Common, "Quest iron for the Master's trial."),
        QuestItem(CrafterQuestGem,   "Rough Gem",           Common, "A quest gem for the Master's trial."),
        QuestItem(CrafterHammerHead, "Hammer Head",         Rare,   "The head of the hammer you must make for the Master."),
        QuestItem(CrafterHammer,     "Blacksmith's Hammer", Rare,   "Your first craft. Give it to the Master to become a crafter."),
        new(CrafterQuestRecipe, "Recipe: Blacksmith's Hammer (40%)", EquipSlot.Box, ItemGrade.F, Common,
            Tradable: false, SellPriceOverride: 0,
            TeachesRecipeId: Crafting.HammerRecipeId, RecipePercent: Crafting.HammerRecipePercent,
            Description: "The Master's trial recipe. Learn one and spend the other on the craft."),
    ];

    public static IEnumerable<ItemDef> HuntingTrophies() =>
    [
        Trophy(TokenFoxPelt, "Fox Pelt"),
        Trophy(TokenWerewolfFang, "Werewolf Fang"),
        Trophy(TokenSpiderHook, "Barbed Hook"),
        Trophy(TokenCrackedRib, "Cracked Rib"),
        Trophy(TokenBearPelt, "Bear Pelt"),
        Trophy(TokenMantisClaw, "Mantis Claw"),
        Trophy(TokenHarpyFeather, "Harpy Feather"),
        Trophy(TokenBasiliskScale, "Amber Scale"),
        Trophy(TokenAshOrcInsignia, "Ash Orc Insignia"),
        Trophy(TokenRustedShard, "Rusted Shard"),
        Trophy(TokenDreadSigil, "Dread Sigil"),
        Trophy(TokenRedhornBadge, "Redhorn Badge"),
        Trophy(TokenEmberScale, "Emberwyrm Scale"),
        Trophy(TokenRadiantPlume, "Radiant Plume"),
        Trophy(TokenSplinterChitin, "Splinter Chitin"),
    ];

    /// <summary>A token to earn and a proof to show for every class that a character can change to.</summary>
    public static IEnumerable<ItemDef> ClassChangeItems()
    {
        // Ids and names derive from the class, so a class added to the catalog gets its pair here
        // with no further edit. A class named "Knight" would yield "Knight Trial Token" and
        // "Knight's Proof".
        foreach (var second in ClassCatalog.Playable)
        {
            yield return QuestItem(ClassTokenId(second.Id), second.Name + " Trial Token", Rare);
            yield return QuestItem(ClassProofId(second.Id), second.Name + "'s Proof", Epic);
        }

        // The pair sits one rarity step above that of the second classes: Epic and Legendary
        // instead of Rare and Epic. Both loops use the same id helpers, so a class id shared by
        // the two catalogs would produce the same item id twice.
        foreach (var third in ThirdClassCatalog.Playable)
        {
            yield return QuestItem(ClassTokenId(third.Id), third.Name + " Ordeal Mark", Epic);
            yield return QuestItem(ClassProofId(third.Id), "Seal of the " + third.Name, Legendary);
        }
    }

    /// <summary>
    /// The with-expression copies the plain quest item and replaces just the trade and price rules,
    /// leaving its slot and grade as QuestItem set them.
    /// </summary>
    public static ItemDef AscensionRite() =>
        QuestItem(FourthClassKey, "Rite of Ascension", Legendary) with
        {
            Tradable = false,
            BuyPriceOverride = 100_000_000,
            SellPriceOverride = 0,
        };

    private static ItemDef QuestItem(string id, string name, ItemRarity rarity, string description = "") =>
        new(id, name, EquipSlot.QuestItem, ItemGrade.F, rarity, Description: description);

    private static ItemDef Trophy(string id, string name) =>
        QuestItem(id, name, Common,
            "A hunting trophy. Worth nothing to a merchant — bring it to the Guild Receptionist who asked for it.");
}
