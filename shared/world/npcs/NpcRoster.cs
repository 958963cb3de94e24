/*
 * Lists the NPCs of the towns and of the training ground in world coordinates. All asks for each
 * town's shape and fills it through SmallTown or City, which adds the Specialists, then appends
 * two NPCs at fixed positions. Town.At turns a door into a world position, and Town.Service
 * decides whether an id carries the town's key. Where Level stays 0, NpcRanks derives it from role
 * and id, so a changed id can also change rank and level.
 */
using static Game.Shared.TownLayout;

namespace Game.Shared;

/// <summary>
/// Places the NPCs of every town at the doors of its buildings.
/// Quests, shops and the server know them by these ids.
/// </summary>
internal static class NpcRoster
{
    /// <summary>
    /// Id finds the town in TownLayout, Key ends the NPC ids and selects specialists, and the rest
    /// are NPC names.
    /// </summary>
    private sealed record Town(
        string Id,
        string Key,
        string Gatekeeper,
        string Keeper,
        string SpiritHelper,
        string Apothecary,
        string Armsmaster,
        string Outfitter,
        string Receptionist)
    {
        public NpcDef At(string id, string name, Vec2 door, NpcRole role)
        {
            // The class name is needed, since the record's own At hides the one imported from
            // TownLayout.
            var (x, y) = TownLayout.At(Id, door);
            return new(id, name, x, y, role);
        }

        /// <summary>Services keep their plain id in the starting town and carry the town's key elsewhere.</summary>
        public string Service(string service) => Service(service, service);

        /// <summary>
        /// The buffer is buffer_newbie in Brackenford but buffer_stonewatch in Stonewatch.
        /// </summary>
        public string Service(string service, string starterId) =>
            Key == "brackenford" ? starterId : $"{service}_{Key}";
    }

    /// <summary>
    /// Inside this class the name hides the Towns type of the namespace. A town added here without
    /// arms in the switches below takes their default names and gets no specialists.
    /// </summary>
    private static readonly Town[] Towns =
    [
        new("town_brackenford", "brackenford", "Gatekeeper Pell", "Keeper Bram", "Spirit Helper Nyra",
            "Apothecary Miren", "Armsmaster Dolan", "Outfitter Bryn", "Guild Receptionist Cera"),
        new("town_stonewatch", "stonewatch", "Gatekeeper Soren", "Keeper Osric", "Spirit Helper Aven",
            "Apothecary Rilla", "Armsmaster Toren", "Outfitter Maeve", "Guild Receptionist Radd"),
        new("town_greymarsh", "greymarsh", "Gatekeeper Maela", "Keeper Wyn", "Spirit Helper Cael",
            "Apothecary Thessa", "Armsmaster Rurik", "Outfitter Nerys", "Guild Receptionist Sela"),
        new("castle_ironreach", "ironreach", "Gatekeeper Vurst", "Keeper Dagr", "Spirit Helper Orla",
            "Apothecary Venn", "Armsmaster Hakon", "Outfitter Brida", "Guild Receptionist Torv"),
        new("town_frostmere", "frostmere", "Gatekeeper Khaz", "Keeper Hald", "Spirit Helper Ylva",
            "Apothecary Nim", "Armsmaster Bors", "Outfitter Sigrid", "Guild Receptionist Ingra"),
    ];

    /// <summary>
    /// Built afresh on each call. A town without a plan counts as a city, since null is not the Y
    /// shape.
    /// </summary>
    public static IEnumerable<NpcDef> All() =>
    [
        .. Towns.SelectMany(town => PlanOf(town.Id)?.Shape == TownShape.Y ? SmallTown(town) : City(town)),
        new("gatekeeper_training", "Gatekeeper Vess", 24000, 4800, NpcRole.Teleporter),
        new("buffer_training", "Spirit Helper Ilva", 24000, 5200, NpcRole.Buffer),
    ];

    /// <summary>
    /// Ids carry the key without the exception that Service makes, so Brackenford in a Y shape
    /// would have buffer_brackenford in place of buffer_newbie. There is no crafter, anvil, steward
    /// or specialist.
    /// </summary>
    private static NpcDef[] SmallTown(Town town) =>
    [
        town.At($"gatekeeper_{town.Key}", town.Gatekeeper, YDoor.Gatekeeper, NpcRole.Teleporter),
        town.At($"hunter_{town.Key}", town.Receptionist, YDoor.Guild, NpcRole.QuestGiver),
        town.At($"buffer_{town.Key}", town.SpiritHelper, YDoor.Shrine, NpcRole.Buffer),
        town.At($"warehouse_{town.Key}", town.Keeper, YDoor.Keeper, NpcRole.Warehouse),
        town.At($"merchant_potions_{town.Key}", town.Apothecary, YDoor.Apothecary, NpcRole.Vendor),
        town.At($"merchant_gear_{town.Key}", town.Armsmaster, YDoor.Arms1, NpcRole.Vendor),
        town.At($"merchant_armor_{town.Key}", town.Outfitter, YDoor.Arms2, NpcRole.Vendor),
    ];

    /// <summary>
    /// Gatekeeper, receptionist and keeper carry the key in the starting town too. The hunter_
    /// prefix makes RankOf return Commoner for the receptionist.
    /// </summary>
    private static NpcDef[] City(Town town) =>
    [
        town.At($"gatekeeper_{town.Key}", town.Gatekeeper, XDoor.Gatekeeper, NpcRole.Teleporter),
        town.At($"hunter_{town.Key}", town.Receptionist, XDoor.Guild, NpcRole.QuestGiver),
        town.At(town.Service("buffer", "buffer_newbie"), town.SpiritHelper, XDoor.Shrine, NpcRole.Buffer),
        town.At($"warehouse_{town.Key}", town.Keeper, XDoor.Keeper, NpcRole.Warehouse),
        town.At(town.Service("merchant_potions"), town.Apothecary, XDoor.Apothecary, NpcRole.Vendor),
        town.At(town.Service("merchant_gear"), town.Armsmaster, XDoor.Arms1, NpcRole.Vendor),
        town.At(town.Service("merchant_armor"), town.Outfitter, XDoor.Arms2, NpcRole.Vendor),
        town.At(town.Service(WorldMap.CraftMasterId), CraftMasterName(town.Key), XDoor.Crafter, NpcRole.CraftMaster),
        town.At(town.Service(WorldMap.AnvilId), "Anvil", XDoor.Anvil, NpcRole.Anvil),
        town.At(town.Service("mentor_steward"), StewardName(town.Key), XDoor.Steward, NpcRole.Vendor),
        .. Specialists(town),
    ];

    /// <summary>
    /// Class masters are Knights, whose band is 50-60: master_class takes a level from it by its
    /// id, master_class3 is pinned to the top, and the 80 of master_class4 lies beyond it and has
    /// to be set. The recipe_ prefix makes its bearers Artisans instead of Masters. Stonewatch and
    /// Ironreach get nobody.
    /// </summary>
    private static NpcDef[] Specialists(Town town) => town.Key switch
    {
        "brackenford" =>
        [
            town.At("master_class", "Class Master Vael", XDoor.Church1, NpcRole.ClassChange),
            town.At("priest_oren", "High Priest Oren", XDoor.Church2, NpcRole.QuestGiver),
            town.At("elder_marius", "Elder Marius", XDoor.Church3, NpcRole.QuestGiver),
            town.At(WorldMap.ResetterId, "Mindwright Sela", XDoor.ChurchNorth, NpcRole.SkillReset),
        ],
        "greymarsh" =>
        [
            town.At("master_class3", "Grandmaster Thorne", XDoor.Church1, NpcRole.ClassChange) with { Level = 60 },
            town.At($"{WorldMap.ResetterId}_{town.Key}", MindwrightName(town.Key), XDoor.Church2, NpcRole.SkillReset),
            town.At("merchant_essence", "Assayer Corvane", XDoor.Assayer, NpcRole.Vendor),
        ],
        "frostmere" =>
        [
            town.At("master_class4", "Archmaster Sevrin", XDoor.Church1, NpcRole.ClassChange) with { Level = 80 },
            town.At($"{WorldMap.ResetterId}_{town.Key}", MindwrightName(town.Key), XDoor.Church2, NpcRole.SkillReset),
            town.At("sp_broker", "Ledgerkeep Mora", XDoor.KeeperSide, NpcRole.SpExchange),
            town.At("recipe_weaponwright", "Weaponwright Harrow", XDoor.CraftWest1, NpcRole.QuestGiver),
            town.At("recipe_armourer", "Armourer Edda", XDoor.CraftWest2, NpcRole.QuestGiver),
            town.At("recipe_jeweller", "Jeweller Ossian", XDoor.CraftWest3, NpcRole.QuestGiver),
        ],
        _ => [],
    };

    /// <summary>
    /// The switch binds tighter than the plus, so the title precedes the chosen name. Stonewatch,
    /// Ironreach and Frostmere share Corwin.
    /// </summary>
    private static string StewardName(string townKey) => "Mentor Steward " + townKey switch
    {
        "brackenford" => "Halden",
        "greymarsh" => "Ilse",
        _ => "Corwin",
    };

    /// <summary>
    /// Specialists calls this for Greymarsh and Frostmere; the starting town's Mindwright has a
    /// name written out there.
    /// </summary>
    private static string MindwrightName(string townKey) =>
        "Mindwright " + (townKey == "greymarsh" ? "Ivo" : "Rhosa");

    /// <summary>
    /// The default arm serves Frostmere, and would serve a town added without an arm.
    /// </summary>
    private static string CraftMasterName(string townKey) => "Master Crafter " + townKey switch
    {
        "brackenford" => "Gorran",
        "stonewatch" => "Bern",
        "greymarsh" => "Kell",
        "ironreach" => "Odric",
        _ => "Fenn",
    };
}
