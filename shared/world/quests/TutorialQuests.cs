/*
 * Defines six newcomer quests as plain data, built with the step helpers Talk, Do, Kill and Reach.
 * All() is the way in and calls one private builder per quest. Four of the quests form a chain
 * behind the welcome quest: each names the one before it in RequiresQuestId, and its MinLevel
 * equals the level that the earlier quest's Reach step asks for (3, 6, 10, 15). When one of those
 * levels changes, its partner in the neighbouring quest has to change with it, or a player can
 * finish one quest and be too low for the next.
 */
using static Game.Shared.QuestSteps;

namespace Game.Shared;

/// <summary>Takes a newcomer from the arrival in the starting town to the first class change.</summary>
internal static class TutorialQuests
{
    /// <summary>
    /// Builds new definitions on every call, so a caller that needs stable instances should keep
    /// the result. A builder that is not listed here is not returned. The list order follows the
    /// chain, but the link itself lies in RequiresQuestId.
    /// </summary>
    public static IEnumerable<QuestDef> All() => [Arrival(), Welcome(), Blessing(), Armed(), Blooded(), Trade()];

    /// <summary>
    /// A signpost with an empty reward and the Guide flag. No other quest here requires it, so the
    /// chain does not depend on its being done.
    /// </summary>
    private static QuestDef Arrival() => new(
        QuestCatalog.QuestAdventureBegins,
        "Adventure Begins",
        "You have arrived in Brackenford with nothing but the clothes on your back. The Adventurers Guild takes in newcomers: find its receptionist, Cera, up the north road.",
        QuestCatalog.NpcHuntmaster,
        [
            Talk("Go meet Cera, our Adventurers Guild Receptionist. She has something important to tell you", QuestCatalog.NpcHuntmaster),
        ],
        new(),
        Guide: true);

    /// <summary>
    /// The root of the chain: it has no RequiresQuestId and no MinLevel, but it closes above its
    /// MaxLevel of 20. The box step is copied using "with" to attach the boxes it supplies, which
    /// ties the items to that step rather than to the quest reward. Reach(3) matches the next
    /// quest's MinLevel.
    /// </summary>
    private static QuestDef Welcome() => new(
        QuestCatalog.QuestTutorialWelcome,
        "Welcome, Traveller",
        "Guild Receptionist Cera looks you over. \"New, then. Go and say hello to Pell on the plaza first — he'll move you between the towns for nothing until you're 40, and you'll want that. Then blood yourself on the pups down the road and come back.\"",
        QuestCatalog.NpcHuntmaster,
        [
            Talk("Speak with Gatekeeper Pell — he teleports you between towns, free until level 40", QuestCatalog.NpcGatekeeper),
            Do("Open your bag and open the boxes Cera gave you — tap a box to open it", QuestActions.OpenBox) with { SupplyItemIds = QuestCatalog.TutorialBoxes },
            Do("Put your gear on — tap the weapon and the armor in your bag to equip them", QuestActions.EquipItem, 2),
            Do("Ask Pell for the hunting grounds and travel there — the pups are outside town", QuestActions.Teleport),
            Do("Open Skills and put an attack on your bar — the Actions tab holds your basic attack", QuestActions.AssignBar),
            Do("Tap a pup to target it, then use your attack or a skill on it", QuestActions.UseSkill),
            Kill("Slay 5 Ridgeback Pups", "ridgeback_pup", 5),
            Reach(3),
            Talk("Return to Guild Receptionist Cera — her hunting contracts pay gold and exp, over and over", QuestCatalog.NpcHuntmaster),
        ],
        new(Exp: 400, SkillPoints: 1, Gold: 500),
        MaxLevel: 20);

    /// <summary>
    /// Opens at level 3 and asks for 6, which is both the MinLevel of the next quest and the lowest
    /// level that the step text gives for Nyra's blessing. The level ranges in the texts are only
    /// words, so they must be kept in step by hand.
    /// </summary>
    private static QuestDef Blessing() => new(
        QuestCatalog.QuestTutorialBlessing,
        "Blessings and Bottles",
        "\"Take a contract if you want one — I'll be here. But there are two more you should know. Nyra blesses anyone from six to seventy-five, and Miren keeps the potions. Thin out the foxes on the way.\"",
        QuestCatalog.NpcHuntmaster,
        [
            Kill("Slay 5 Foxes", "fox", 5),
            Reach(6),
            Talk("Visit Spirit Helper Nyra and take her blessing — she buffs levels 6 to 75, free", QuestCatalog.NpcBuffer),
            Talk("Visit Apothecary Miren — potions, scrolls, and a free Rune daily. A rune is worn like a jewel and raises your damage until it expires; take today's", QuestCatalog.NpcApothecary),
        ],
        new(Exp: 2600, SkillPoints: 1, Gold: 1500),
        MinLevel: 3,
        RequiresQuestId: QuestCatalog.QuestTutorialWelcome);

    /// <summary>
    /// The scouts' range of 6 to 12 stands twice, in the text and in the arguments, so change both
    /// together. The reward holds 102 item ids: two boxes, then 50 entries for each of the two
    /// potions.
    /// </summary>
    private static QuestDef Armed() => new(
        QuestCatalog.QuestTutorialArmed,
        "Properly Armed",
        "Armsmaster Dolan has looked over your training gear and been polite about it. \"Clear the goblin scouts off the road and come back at ten. I'll see you properly equipped — for a month, anyway. After that you earn your own.\"",
        QuestCatalog.NpcArmsmaster,
        [
            Kill("Slay 10 Goblin Scouts (Lv 6-12)", "goblin_scout", 10, 6, 12),
            Reach(10),
            Talk("Return to Armsmaster Dolan — he buys and sells weapons, and he owes you a kit", QuestCatalog.NpcArmsmaster),
        ],
        new(Exp: 12000, SkillPoints: 2, ItemIds:
            [
                ItemCatalog.BoxNewbieArmorChoice,
                ItemCatalog.BoxNewbieWeapons,
                .. Many(ItemCatalog.MinorPotion, 50),
                .. Many(ItemCatalog.MinorManaPotion, 50),
            ]),
        MinLevel: 6,
        RequiresQuestId: QuestCatalog.QuestTutorialBlessing);

    /// <summary>
    /// Opens at 10 and asks for 15. The werewolf range of 10 to 16 starts at the quest's own
    /// MinLevel, so a player who has just qualified has targets inside it.
    /// </summary>
    private static QuestDef Blooded() => new(
        QuestCatalog.QuestTutorialBlooded,
        "Blooded",
        "New gear is worth little until it has been used. Take the werewolves, grow into your equipment, and Dolan will finish the set.",
        QuestCatalog.NpcArmsmaster,
        [
            Kill("Slay 15 Werewolves (Lv 10-16)", "werewolf", 15, 10, 16),
            Reach(15),
            Talk("Return to Armsmaster Dolan", QuestCatalog.NpcArmsmaster),
        ],
        new(Exp: 30000, SkillPoints: 3, ItemIds: [ItemCatalog.BoxNewbieJewels, ItemCatalog.BoxNewbieRuneChoice]),
        MinLevel: 10,
        RequiresQuestId: QuestCatalog.QuestTutorialArmed);

    /// <summary>
    /// The three Reach steps alternate with the three Talk steps, so the levels 18, 19 and 20 each
    /// stand before the visit they lead to. The reward is 12 item ids: two scrolls and five each of
    /// two potions.
    /// </summary>
    private static QuestDef Trade() => new(
        QuestCatalog.QuestTutorialTrade,
        "A Trade to Learn",
        "\"Fifteen. Good. From here it's a profession you want, not a bigger sword. Elder Marius sets the first trial, High Priest Oren the second, and Class Master Vael makes it official. Go and be introduced — they'll want to see you grow into each one.\"",
        QuestCatalog.NpcArmsmaster,
        [
            Do("Open Auto and switch auto-farm on — it fights and drinks for you while you are away", QuestActions.AutoHunt),
            Reach(18),
            Talk("Speak with Elder Marius — he sets the first trial of your profession", QuestCatalog.NpcElder),
            Reach(19),
            Talk("Speak with High Priest Oren — the second trial is his", QuestCatalog.NpcPriest),
            Reach(20),
            Talk("Speak with Class Master Vael — he performs the class change itself", QuestCatalog.NpcClassMaster),
        ],
        new(Exp: 90000, SkillPoints: 5, Gold: 20000, ItemIds:
            [
                ItemCatalog.ScrollReturnUltimateBound,
                ItemCatalog.ScrollResurrectUltimateBound,
                .. Many(ItemCatalog.DashPotionMBound, 5),
                .. Many(ItemCatalog.InstantPotionBound, 5),
            ]),
        MinLevel: 15,
        RequiresQuestId: QuestCatalog.QuestTutorialBlooded);

    /// <summary>
    /// An item list has no quantity field here, so a stack is written as the same id repeated:
    /// Many(id, 3) yields id, id, id. A count of zero adds nothing, and a negative one throws.
    /// </summary>
    private static IEnumerable<string> Many(string itemId, int count) => Enumerable.Repeat(itemId, count);
}
