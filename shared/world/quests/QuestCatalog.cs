/*
 * Gives the rest of the game its view of the quests: look-up by id, hunted mobs, class-change
 * stages and the offers of an NPC. The quests come from the authored lists through RegisterAll,
 * which the private QuestBook calls on the first look-up. OfferedBy walks the quests in that order
 * and keeps those whose conditions all hold. It hides a quest for which isCompleted returns true
 * whatever its Daily or Repeatable flag, so the caller must answer false for one that may be taken
 * again.
 */
namespace Game.Shared;

/// <summary>Every quest of the game, in the order in which NPCs offer them.</summary>
public static class QuestCatalog
{
    public const string TrialGiver = "elder_marius";
    public const string PathGiver = "priest_oren";
    public const string GrandGiver = "master_class3";

    /// <summary>
    /// Targets of the three third-class ordeals, in the order in which ClassQuests chains them.
    /// </summary>
    public const string Mob3A = "medusa";
    public const string Mob3B = "marsh_mantis_soldier";
    public const string Mob3C = "fen_lizardman_archer";

    public const string QuestBecomeCrafter = "become_crafter";
    /// <summary>
    /// Positions in the Steps list of CrafterQuest.Trial, counted from 0: 1 is the first gathering
    /// step, 8 the crafting of the hammer. They must move along with that list.
    /// </summary>
    public const int CrafterQuestGatherStep = 1;
    public const int CrafterQuestCraftStep = 8;

    public const string DailyRuneGiver = "merchant_potions";
    public const string QuestDailyRunes = "daily_runes";

    public const string RecipeWeaponGiver = "recipe_weaponwright";
    public const string RecipeArmourGiver = "recipe_armourer";
    public const string RecipeJewelGiver = "recipe_jeweller";
    /// <summary>
    /// Goes both into the recipe book ids that the recipe dailies reward and into the label shown
    /// to the player.
    /// </summary>
    public const int RecipeQuestPercent = 40;

    public const string QuestHuntBrackenford = "hunt_brackenford";
    public const string QuestHuntStonewatch = "hunt_stonewatch";
    public const string QuestHuntGreymarsh = "hunt_greymarsh";
    public const string QuestHuntIronreach = "hunt_ironreach";
    public const string QuestHuntFrostmere = "hunt_frostmere";
    public const string QuestHuntCullBears = "hunt_cull_bears";
    public const string QuestHuntRedhorn = "hunt_redhorn_orders";

    public const string NpcGatekeeper = "gatekeeper_brackenford";
    public const string NpcHuntmaster = "hunter_brackenford";
    public const string NpcBuffer = "buffer_newbie";
    public const string NpcApothecary = "merchant_potions";
    public const string NpcArmsmaster = "merchant_gear";
    public const string NpcElder = "elder_marius";
    public const string NpcPriest = "priest_oren";
    public const string NpcClassMaster = "master_class";

    public const string QuestTutorialWelcome = "tutorial_welcome";
    public const string QuestTutorialBlessing = "tutorial_blessing";
    public const string QuestTutorialArmed = "tutorial_armed";
    public const string QuestTutorialBlooded = "tutorial_blooded";
    public const string QuestTutorialTrade = "tutorial_trade";
    public const string QuestAdventureBegins = "tutorial_arrival";

    /// <summary>A mob that quests ask players to hunt, and at which levels; 0 leaves an end open.</summary>
    public sealed record KillTarget(string MobId, int MinLevel, int MaxLevel);

    /// <summary>The boxes that a newcomer is asked to open.</summary>
    public static IReadOnlyList<string> TutorialBoxes { get; } = [ItemCatalog.BoxTrainingWeapons, ItemCatalog.BoxTrainingArmorChoice];

    /// <summary>
    /// Creating the book only stores the callback. The quest lists, and the item and mob catalogs
    /// they read, are first used at a look-up, outside this class's static initialisation.
    /// </summary>
    private static readonly QuestBook Book = new(RegisterAll);

    public static IEnumerable<QuestDef> AllQuests => Book.All;

    public static IReadOnlyList<KillTarget> KillTargets => Book.KillTargets;

    /// <summary>
    /// Ids match by exact case; a null or unknown id gives null.
    /// </summary>
    public static QuestDef? Get(string? id) => Book.Get(id);

    /// <summary>
    /// Looks at the mob id only, ignoring case; the level bounds of the target are left to the
    /// caller.
    /// </summary>
    public static bool IsKillTarget(string mobId) =>
        KillTargets.Any(target => target.MobId.Equals(mobId, StringComparison.OrdinalIgnoreCase));

    /// <summary>The class and its stage (2 or 3) that a class-change quest leads to; zeros for any other quest.</summary>
    public static (int ClassId, int Tier) ClassChainOf(string? questId) =>
        questId?.Split('_') is [var chain, var number, _, ..] && int.TryParse(number, out var classId)
            ? chain switch
            {
                "cc" => (classId, 2),
                "tc" => (classId, 3),
                _ => (0, 0),
            }
            : (0, 0);

    /// <summary>What an NPC offers to a character. A second or third class of 0 is none.</summary>
    public static IEnumerable<QuestDef> OfferedBy(
        string npcId,
        int level,
        Race race,
        BaseClass baseClass,
        int secondClass,
        int thirdClass,
        Func<string, bool> isCompleted,
        Func<string, bool> isActive) =>
        AllQuests.Where(quest =>
            quest.GivenBy(npcId)
            && !quest.Guide
            && quest.LevelInRange(level)
            && (quest.ForRace is not { } forRace || forRace == race)
            && (quest.ForBaseClass is not { } forBase || forBase == baseClass)
            && !(quest.PreClassChange && secondClass != 0)
            && (quest.ForSecondClass is not { } forClass || (forClass == secondClass && thirdClass == 0))
            && !isActive(quest.Id)
            && !IsGroupActive(quest.DailyGroup, isActive)
            && !isCompleted(quest.Id)
            && (quest.RequiresQuestId is not { } required || isCompleted(required)));

    /// <summary>
    /// RecipeDailies builds its ids here, so ("weapon", 76) gives daily_recipe_weapon_t76. The
    /// DailyGroup has the same start without the tier.
    /// </summary>
    public static string RecipeQuestId(string kind, int tier) => $"daily_recipe_{kind}_t{tier}";

    /// <summary>
    /// One active quest blocks the offers of its whole group: with the weapon commission of tier 76
    /// under way, the one of tier 80 is not offered. A quest without a group is never blocked here.
    /// </summary>
    private static bool IsGroupActive(string? group, Func<string, bool> isActive) =>
        group != null && AllQuests.Any(quest => quest.DailyGroup == group && isActive(quest.Id));

    // The order is that of the catalog.
    private static void RegisterAll(QuestBook book)
    {
        // The whole list is made before the first Register call, so a quest list that looked up
        // another quest while being built would find an empty book. An exception from any list
        // fails the book for good.
        IEnumerable<QuestDef> quests =
        [
            .. TutorialQuests.All(),
            .. ClassQuests.All(),
            .. TownQuests.All(),
            CrafterQuest.Trial(),
            .. RecipeDailies.All(),
        ];
        foreach (var quest in quests)
            book.Register(quest);
    }
}
