/*
 * Defines the one quest that turns a character into a crafter: gather materials, learn a recipe,
 * forge a hammer and hand it over. QuestCatalog registers it after the town quests, and its
 * Gathers list ties each gathered item to the mob that drops it.
 */
using static Game.Shared.QuestSteps;

namespace Game.Shared;

/// <summary>The trial that makes a character a crafter.</summary>
internal static class CrafterQuest
{
    /// <summary>
    /// Step positions count from 0 and are mirrored by constants in QuestCatalog: the wood step is
    /// CrafterQuestGatherStep (1) and the hammer step is CrafterQuestCraftStep (8), so inserting or
    /// moving a step means changing those too. The hammer keeps the default paid: true and is taken
    /// at the end, unlike the materials. RewardModifier 0 makes the drops worth no experience or
    /// gold, since they serve only the craft. QuestBook lets a gather item belong to one quest, so
    /// no other quest may list these.
    /// </summary>
    public static QuestDef Trial() => new(
        QuestCatalog.QuestBecomeCrafter,
        "The Master's Trial",
        "The Master Crafter takes anyone who can make one thing with their own hands. Gather what a hammer needs, learn its recipe, and try to forge it at his anvil. A failed attempt eats the materials and the recipe you used, just as every craft will. Finish it and you are a crafter for good: ten recipe slots, and every craft you make from then on raises your crafting level and your weapon, armour or jewel level.",
        WorldMap.CraftMasterId,
        [
            Talk("Hear the Master Crafter out", WorldMap.CraftMasterId),

            // The materials stay in the bag: the recipe and the hammer use them up.
            Collect("Gather at least 20 Seasoned Hardwood from the Dune Orc Archers", ItemCatalog.CrafterQuestWood, 20, paid: false),
            Collect("Gather at least 20 Raw Iron from the Dune Orc Archers", ItemCatalog.CrafterQuestIron, 20, paid: false),
            Collect("Gather at least 20 Rough Gems from the Harpies", ItemCatalog.CrafterQuestGem, 20, paid: false),
            Collect("Take at least 2 hammer recipes from the Marsh Marauders (one to learn, one to use)", ItemCatalog.CrafterQuestRecipe, 2, paid: false),
            Collect("Take a Hammer Head from the Marsh Marauders", ItemCatalog.CrafterHammerHead, 1, paid: false),

            Talk("Bring the materials back to the Master Crafter", WorldMap.CraftMasterId),
            Do("Learn the hammer recipe: use one from your bag", QuestActions.LearnRecipe),
            Collect("Craft the Blacksmith's Hammer at the Master Crafter. A fail eats the materials and the recipe — gather another set (the craft window shows what it needs; the trial's drops keep coming) and try again", ItemCatalog.CrafterHammer, 1),
            Talk("Give the hammer to the Master Crafter", WorldMap.CraftMasterId),
        ],
        new(),
        MinLevel: Crafting.CrafterQuestLevel,
        AnyTownNpc: true,
        Gathers:
        [
            new("dune_orc_archer", ItemCatalog.CrafterQuestWood, 0.5f, RewardModifier: 0),
            new("dune_orc_archer", ItemCatalog.CrafterQuestIron, 0.5f, RewardModifier: 0),
            new("harpy", ItemCatalog.CrafterQuestGem, 0.5f, RewardModifier: 0),
            new("marsh_marauder", ItemCatalog.CrafterQuestRecipe, 0.15f, RewardModifier: 0),
            new("marsh_marauder", ItemCatalog.CrafterHammerHead, 0.1f, RewardModifier: 0),
        ]);
}
