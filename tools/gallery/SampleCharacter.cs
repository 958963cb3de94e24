/*
 * Overlays a SampleEvening with one consistent character, a level 27 elf mage, for pages about
 * skills, quests, titles, party and rankings. Tell pushes the messages one by one and registers an
 * answer for the leaderboard, which is built only when the client asks. Quests, Party and Effect
 * build the parts, and Alpha stands apart as target details that a page can use directly. Level,
 * health and gold recur in several messages and have to be changed together.
 */
using Game.Shared;

namespace Game.Gallery;

/// <summary>A character in the middle of its way: what it knows, wears and is working on, and with whom.</summary>
internal static class SampleCharacter
{
    /// <summary>
    /// Equal to the first two ids of SampleEvening, since messages find their entity by id. Foe
    /// serves both Rowan in the party and the target details.
    /// </summary>
    private static readonly Guid Self = new(1, 0, 0, new byte[8]), Foe = new(2, 0, 0, new byte[8]);

    public static void Tell(SampleEvening evening)
    {
        // The class chosen here also goes into the subclass list, the stats and the skill lookup,
        // so all of them agree. First throws if the catalog offers no class.
        var second = ClassCatalog.OptionsFor(Race.Elf, BaseClass.Mage).First();
        evening.Push(Pushes.Subclasses, new SubclassListDto([new(0, Race.Elf, BaseClass.Mage, second.Id, 0, 27, true)], 0, SubclassSlots.MaxSlots));
        evening.Push(Pushes.Stats, new StatsUpdate(
            30, 21, 41, 24, 39, 1180, 1460, 214, 388, 61, 58, 0.08f, 600, second.Id, 126, 0, 0.62f, 0.91f, 12_640, MoveState.Running, 812, 0.11f,
            HasShield: true, BlockChance: 0.2f, BlockReduction: 0.45f, 402, "Moonwoven Robe", "Robe", 4.2f, 9.6f, 0.12f, HealReceivedMod: 1.1f, DoubleDamageRate: 0.02f));
        evening.Push(Pushes.Gold, new GoldUpdate(184_250, 40));
        // LearnableAt can give several rows for one skill; grouping keeps the highest level, so
        // rows of level 1, 2 and 3 become a single entry at 3.
        var known = ClassSkills.LearnableAt(Race.Elf, BaseClass.Mage, second.Archetype, 25).GroupBy(row => row.SkillId)
            .Select(skill => new SkillRef(skill.Key, skill.Max(row => row.SkillLevel)));
        evening.Push(Pushes.Learned, new LearnedSkills([.. known], 12_640));
        evening.Push(Pushes.QuestLog, new QuestLog([], [], Quests()));
        evening.Push(Pushes.Titles, new TitlesDto(["gold", "charisma"], "gold", MayWrite: true, "Keeper of the Gate", "6BD97B"));
        evening.Push(Pushes.Party, new PartyUpdate(Party(), LootMode.RoundRobin));
        // The board's name comes back from the request's first argument, which must be a string.
        evening.Answer("RequestLeaderboard", asked => new LeaderboardDto((string)asked[0]!,
        [
            new(1, "Rowan of the Long Road", 61, 9_480_112, Leaderboards.TopTitle((string)asked[0]!)),
            new(2, "Isolde", 58, 4_120_400, ""),
            new(3, "Mira", 27, 184_250, ""),
        ]));
    }

    /// <summary>
    /// One quest under way at 7 of 20, one ready to hand in, and one merely available, which has no
    /// steps and is not tracked.
    /// </summary>
    private static QuestEntry[] Quests() =>
    [
        new("hunt_brackenford", "Wolves at the Mill", "The miller of Brackenford has lost three sheep this week. Thin out the pack before it grows bolder.",
            QuestAvailability.Active, "Hunt the pack", "Huntmaster Garrick", "Brackenford", 5, 15, true, false, false, 0,
            [new("Slay Ridgeback Pups", "West of Brackenford", 7, 20, false, true), new("Return to Huntmaster Garrick", "Brackenford", 0, 1, false, false)],
            [], "1,200 exp, 350 Gold", Tracked: true),
        new("hunt_redhorn_orders", "Redhorn Orders", "Their captains carry written orders. Bring them.",
            QuestAvailability.Active, "Ready to hand in", "Captain Holt", "Stonewatch", 20, 0, false, true, true, 0,
            [new("Gather the orders", "Redhorn camp", 0, 1, true, true)], [new("Redhorn Orders", "Redhorn Captain", 12, 0.25f, 0.4f)], "", Tracked: true),
        new("path", "The Path of the Priest", "Speak with Oren about your calling.", QuestAvailability.Available, "", "Priest Oren", "Brackenford", 20, 0, false, false, false, 0, [], [], ""),
    ];

    /// <summary>
    /// Effect makes every entry a boon, so Poison is turned into a debuff afterwards. Isolde gets a
    /// new id on each call; the other two stay the same.
    /// </summary>
    private static PartyMemberDto[] Party() =>
    [
        new(Self, "Mira", 27, "Elf Priest", 1169, 1180, 391, 460, IsLeader: true, Effects: [Effect("Might", 900), Effect("Bulwark", 640)]),
        new(Foe, "Rowan of the Long Road", 31, "Warden", 1400, 2100, 80, 240, false,
            Effects: [Effect("Poison", 8) with { IsDebuff = true }, Effect("Might", 870), Effect("Force", 300), Effect("Aim", 55), Effect("Body", 4000), Effect("Soul", 90), Effect("Vigor", 30)]),
        new(Guid.NewGuid(), "Isolde", 29, "Ranger", 600, 900, 200, 240, false, PartyMemberStatus.Auto),
    ];

    private static BuffDto Effect(string name, float seconds) => new(name, "", seconds, false, name);

    /// <summary>
    /// Built once, and declared below Foe because static initializers run in the order of the text:
    /// above it, the id would still be empty. Health 1158 of 1180 and level 29 match the second
    /// entity of SampleEvening.
    /// </summary>
    public static TargetDetails Alpha { get; } = new(
        Foe, "Ridgeback Alpha", 29, true, 1158, 1180, 0, 0, 240, 90, 180, 150, 64, 41, 0.1f, 0, 0.05f, ["Thick hide: P.Def +20%"], ["Armor Break", "Poison"],
        ["Wolf Pelt  62%", "Health Potion  8%", "Iron Ring  0.4%"], Agi: 22, Wit: 9, MoveSpeed: 140, AttackRange: 60, HpRegen: 3,
        Rank: "Elite", Skills: ["Howl of the Pack — power 40, stuns for 2s"], Aggressive: true, SocialClan: "ridgeback");
}
