/*
 * Lists the town quests: a daily rune box, five gathering contracts and two repeatable hunts. The
 * contracts go through Gather, which gives them a single talk step and three trophy lines; that
 * pair is what makes QuestDef.IsContract true. Their step reward is empty, and the trophies pay
 * through a RewardModifier set by position: 0.25, 0.30, then 0.35. The two hunts take a fixed
 * reward from KillsWorth instead.
 */
using static Game.Shared.QuestSteps;

namespace Game.Shared;

/// <summary>What the towns always have to offer: a rune a day and the guild's hunting contracts.</summary>
internal static class TownQuests
{
    /// <summary>
    /// The order here is the order of offers. The Stonewatch contract and CullBears share a
    /// receptionist, as do the Ironreach contract and RedhornOrders, so the contract is listed
    /// before the hunt. The contracts' level ranges overlap, for instance 3-20 and 15-44, and
    /// Frostmere's upper level of 0 leaves it open. A trophy may appear in one contract only, or
    /// QuestBook.Register throws.
    /// </summary>
    public static IEnumerable<QuestDef> All() => [DailyRunes(), .. GatherContracts(), CullBears(), RedhornOrders()];

    /// <summary>
    /// AnyTownNpc makes GivenBy and StepTargetMatches compare by service instead of by exact id, so
    /// the apothecary of another town can offer the quest and complete its step too. The level
    /// range includes both ends, 6 and 75. With no gather lines this is not a contract, although it
    /// also has a single talk step.
    /// </summary>
    private static QuestDef DailyRunes() => new(
        QuestCatalog.QuestDailyRunes,
        "The Apothecary's Favour",
        "Every Apothecary keeps a box of runes behind the counter for those still finding their feet. Ask, and one will part with it — once a day, and only while you still look like you need it.",
        QuestCatalog.DailyRuneGiver,
        [Talk("Ask any Apothecary for a rune box", QuestCatalog.DailyRuneGiver)],
        new(ItemIds: [ItemCatalog.BoxDailyRuneChoice]),
        MinLevel: 6,
        MaxLevel: 75,
        Daily: true,
        AnyTownNpc: true);

    // id, name, receptionist, description, step, levels, and the three trophies with the mobs that leave them
    private static QuestDef[] GatherContracts() =>
    [
        Gather(QuestCatalog.QuestHuntBrackenford, "Bracken Contract", "hunter_brackenford",
            "Guild Receptionist Cera keeps a standing bounty on everything that comes out of the hollow and the downs. Bring back what you take off them — she pays by the piece, and the contract never closes.",
            "Hunt in the Bracken fields, then return to Guild Receptionist Cera",
            3, 20,
            [("fox", ItemCatalog.TokenFoxPelt), ("werewolf", ItemCatalog.TokenWerewolfFang), ("hook_spider", ItemCatalog.TokenSpiderHook)]),
        Gather(QuestCatalog.QuestHuntStonewatch, "Stonewatch Contract", "hunter_stonewatch",
            "The moor, the ridge and the barrens all feed the same ledger. Guild Receptionist Radd does not care which of them you work — only what you carry back.",
            "Hunt in the Stonewatch fields, then return to Guild Receptionist Radd",
            15, 44,
            [("skeleton_grunt", ItemCatalog.TokenCrackedRib), ("grizzly_bear", ItemCatalog.TokenBearPelt), ("mantis_worker", ItemCatalog.TokenMantisClaw)]),
        Gather(QuestCatalog.QuestHuntGreymarsh, "Marsh Contract", "hunter_greymarsh",
            "Guild Receptionist Sela has a list as long as the mire is deep. Work any of it. She counts what you bring and pays the same day.",
            "Hunt in the Greymarsh fields, then return to Guild Receptionist Sela",
            38, 64,
            [("harpy", ItemCatalog.TokenHarpyFeather), ("amber_basilisk", ItemCatalog.TokenBasiliskScale), ("ash_orc_soldier", ItemCatalog.TokenAshOrcInsignia)]),
        Gather(QuestCatalog.QuestHuntIronreach, "March Contract", "hunter_ironreach",
            "Ironreach keeps its borders by paying for them. Guild Receptionist Torv writes the receipts; the march writes the rest.",
            "Hunt in the Ironreach fields, then return to Guild Receptionist Torv",
            58, 79,
            [("cursed_blade", ItemCatalog.TokenRustedShard), ("dread_knight", ItemCatalog.TokenDreadSigil), ("redhorn_footman", ItemCatalog.TokenRedhornBadge)]),
        Gather(QuestCatalog.QuestHuntFrostmere, "Frostmere Contract", "hunter_frostmere",
            "Guild Receptionist Ingra has outlived three garrisons and every creature on her list. Bring proof, take payment, take the contract again.",
            "Hunt in the Frostmere fields, then return to Guild Receptionist Ingra",
            74, 0,
            [("emberwyrm_drake", ItemCatalog.TokenEmberScale), ("radiant_scout", ItemCatalog.TokenRadiantPlume), ("splinter_mantis_walker", ItemCatalog.TokenSplinterChitin)]),
    ];

    /// <summary>
    /// The hunt is the first step, with no talk before it. KillsWorth(22, 5) pays the experience
    /// and gold of five kills of a level 22 mob, with any fraction of the experience cut off by the
    /// cast. That 5 is separate from the 20 kills asked for, so changing the count in the step,
    /// which also stands in its text, leaves the pay as it was.
    /// </summary>
    private static QuestDef CullBears() => new(
        QuestCatalog.QuestHuntCullBears,
        "Thin the Herd",
        "The bears on the moor have stopped being wary of people, which is how people stop coming back. Guild Receptionist Radd wants twenty of them gone. He will want twenty more after that.",
        "hunter_stonewatch",
        [
            Kill("Slay 20 Grizzly Bears", "grizzly_bear", 20),
            Talk("Return to Guild Receptionist Radd", "hunter_stonewatch"),
        ],
        KillsWorth(22, 5),
        MinLevel: 18,
        MaxLevel: 34,
        Repeatable: true);

    /// <summary>
    /// Built like CullBears: 25 kills are asked for, and the reward is that of five kills at level
    /// 72. The mob is also a source of trophies in the Ironreach contract, whose range of 58-79
    /// covers this one of 68-79, so a character who can take this hunt is also within the levels of
    /// that contract.
    /// </summary>
    private static QuestDef RedhornOrders() => new(
        QuestCatalog.QuestHuntRedhorn,
        "Standing Orders",
        "The Redhorn keep sending footmen down the march, and Guild Receptionist Torv keeps sending people to meet them. Twenty-five at a time, as often as you like.",
        "hunter_ironreach",
        [
            Kill("Slay 25 Redhorn Footmen", "redhorn_footman", 25),
            Talk("Return to Guild Receptionist Torv", "hunter_ironreach"),
        ],
        KillsWorth(72, 5),
        MinLevel: 68,
        MaxLevel: 79,
        Repeatable: true);

    /// <summary>Pays only by the piece, the later trophies better than the first.</summary>
    private static QuestDef Gather(string id, string name, string receptionist, string description, string step,
        int minLevel, int maxLevel, (string MobId, string TrophyId)[] trophies) =>
        new(id, name, description, receptionist, [Talk(step, receptionist)], new(), minLevel, MaxLevel: maxLevel, Repeatable: true,
            Gathers:
            [
                new(trophies[0].MobId, trophies[0].TrophyId, 1, 0.25f),
                new(trophies[1].MobId, trophies[1].TrophyId, 1, 0.30f),
                new(trophies[2].MobId, trophies[2].TrophyId, 1, 0.35f),
            ]);

    /// <summary>What a number of kills of a mob of that level pay.</summary>
    private static QuestReward KillsWorth(int mobLevel, int kills) => new(
        Exp: (int)(kills * ExpCurve.MobExpReward(mobLevel)),
        Gold: kills * StatCalculator.MobGoldReward(mobLevel));
}
