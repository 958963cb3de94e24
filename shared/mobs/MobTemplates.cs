/*
 * Holds the table of mob templates, split into private methods by region or purpose, which All
 * joins into one list. Rows are made by short factories such as Mob, Own, Demo and GuardMob, which
 * come in through the static import of MobCatalog; the second import lets a row name its category
 * without the enum. Dummy is the one factory defined here. Level and category matter beyond the
 * template itself: the drop code reads the category for base materials and the level for volcanic
 * drops.
 */
using static Game.Shared.MobCatalog;
using static Game.Shared.MobCategory;

namespace Game.Shared;

/// <summary>The mobs of the game, in the order in which the catalog holds them.</summary>
internal static class MobTemplates
{
    /// <summary>
    /// The spreads run at once and in this order, so the whole list is ready when the call returns,
    /// and a second call builds a second list. The factories live in MobCatalog, so static data
    /// that they use has to be set up before this runs. A new group stays out of the game's list
    /// until it is added here.
    /// </summary>
    public static IEnumerable<MobType> All() =>
    [
        .. Lowlands(), .. Marshes(), .. Highlands(), .. Frostlands(),
        .. OwnFields(), .. Dummies(), .. ProvingGrounds(), .. Guards(),
    ];

    // id, name, level, category, running speed
    private static MobType[] Lowlands() =>
    [
        Mob("ridgeback_pup", "Ridgeback Pup", 1, Animal, 120, aggressive: false),
        Mob("fox", "Fox", 4, Animal, 125, aggressive: false),
        Mob("goblin_scout", "Goblin Scout", 8, Humanoid, 132, aggressive: false),
        Mob("ashen_wolf", "Ashen Wolf", 10, Animal, 140, aggressive: true, clan: ClanWolf),
        Mob("werewolf", "Werewolf", 12, Humanoid, 132, aggressive: true, clan: ClanWolf),
        Mob("hook_spider", "Hook Spider", 14, Insect, 130, aggressive: true),
        Mob("orc_archer", "Orc Archer", 16, Humanoid, 132, aggressive: true, role: MobRole.Archer, clan: ClanOrc),
        Mob("skeleton_grunt", "Skeleton Grunt", 18, Undead, 120, aggressive: true, clan: ClanSkeleton),
        Mob("shield_skeleton", "Shield Skeleton", 20, Undead, 115, aggressive: true, clan: ClanSkeleton),
        Mob("grizzly_bear", "Grizzly Bear", 22, Animal, 135, aggressive: true),
        Mob("cinder_imp", "Cinder Imp", 24, Demon, 142, aggressive: true),
        Mob("watcher_eye", "Watcher Eye", 26, MagicCreature, 130, aggressive: true, role: MobRole.Mage),
        Mob("lizardman_warrior", "Lizardman Warrior", 28, Humanoid, 132, aggressive: true, clan: ClanLizard),
        Mob("marauder_recruit", "Marauder Recruit", 30, Humanoid, 132, aggressive: true, clan: ClanMarauder),
        Mob("mantis_worker", "Mantis Worker", 32, Insect, 140, aggressive: true, clan: ClanMantis),
        Mob("grave_robber_fighter", "Grave Robber Fighter", 32, Humanoid, 132, aggressive: true),
        Mob("medusa", "Medusa", 34, Humanoid, 132, aggressive: true),
        Mob("plunder_beetle", "Plunder Beetle", 34, Insect, 140, aggressive: true),
        Mob("wyrm", "Wyrm", 35, Dragon, 150, aggressive: true, clan: ClanDrake),
        Mob("marsh_mantis_soldier", "Marsh Mantis Soldier", 37, Insect, 140, aggressive: true, clan: ClanMantis),
        Mob("fen_lizardman_archer", "Fen Lizardman Archer", 39, Humanoid, 132, aggressive: true, role: MobRole.Archer, clan: ClanLizard),
    ];

    /// <summary>
    /// Levels 40 to 60, in rising order. The category decides the base materials in MatFlavor,
    /// whatever the name suggests: the Fallen Angel is a Demon and so leaves iron and gems, where
    /// mobs of the Angel category leave gems and wood.
    /// </summary>
    private static MobType[] Marshes() =>
    [
        Mob("dune_orc_archer", "Dune Orc Archer", 40, Humanoid, 132, aggressive: true, role: MobRole.Archer, clan: ClanOrc),
        Mob("ridge_orc_overlord", "Ridge Orc Overlord", 42, Humanoid, 132, aggressive: true, clan: ClanOrc),
        Mob("harpy", "Harpy", 42, Humanoid, 138, aggressive: true),
        Mob("grave_lich", "Grave Lich", 44, Undead, 120, aggressive: true),
        Mob("fomor_brute", "Fomor Brute", 45, Humanoid, 132, aggressive: true),
        Mob("marsh_marauder", "Marsh Marauder", 46, Humanoid, 132, aggressive: true, clan: ClanMarauder),
        Mob("warped_drake", "Warped Drake", 47, Dragon, 150, aggressive: true, clan: ClanDrake),
        Mob("wildhorn_grunt", "Wildhorn Grunt", 48, Humanoid, 132, aggressive: true, clan: ClanWildhorn),
        Mob("amber_basilisk", "Amber Basilisk", 48, Animal, 120, aggressive: true),
        Mob("ravener", "Ravener", 50, Demon, 145, aggressive: true),
        Mob("mantis_follower", "Mantis Follower", 50, Insect, 140, aggressive: true, clan: ClanMantis),
        Mob("marauder_warrior", "Marauder Warrior", 51, Humanoid, 132, aggressive: true, clan: ClanMarauder),
        Mob("fallen_angel", "Fallen Angel", 52, Demon, 135, aggressive: true),
        Mob("thornback", "Thornback", 53, Animal, 135, aggressive: true),
        Mob("gaze_hound", "Gaze Hound", 54, Animal, 140, aggressive: true, clan: ClanWolf),
        Mob("ash_orc_soldier", "Ash Orc Soldier", 55, Humanoid, 132, aggressive: true, clan: ClanOrc),
        Mob("mirror_wraith", "Hall of Mirrors Wraith", 56, Undead, 125, aggressive: true, clan: ClanMirror),
        Mob("mirror_ghost", "Mirror Ghost", 56, Undead, 125, aggressive: true, clan: ClanMirror),
        Mob("dune_orc_porter", "Dune Orc Porter", 57, Humanoid, 132, aggressive: false, clan: ClanOrc),
        Mob("aether_wisp", "Aether Wisp", 58, MagicCreature, 115, aggressive: true, role: MobRole.Mage),
        Mob("hollow_one", "Hollow One", 58, Humanoid, 132, aggressive: true),
        Mob("valley_treant", "Valley Treant", 60, Plant, 90, aggressive: false),
    ];

    /// <summary>
    /// Levels 60 to 75. Level 60 also closes Marshes, so the two groups overlap there. No row
    /// reaches 76, the first template level that DropsVolcanic accepts.
    /// </summary>
    private static MobType[] Highlands() =>
    [
        Mob("sand_ratman", "Sand Ratman", 60, Humanoid, 132, aggressive: true),
        Mob("cursed_blade", "Cursed Blade", 61, Undead, 130, aggressive: true),
        Mob("bogwood", "Bogwood", 62, Plant, 90, aggressive: false),
        Mob("fen_lizardman", "Fen Lizardman", 62, Humanoid, 132, aggressive: true, clan: ClanLizard),
        Mob("obsidian_knight", "Obsidian Knight", 63, Humanoid, 132, aggressive: true),
        Mob("crimson_drake", "Crimson Drake", 64, Dragon, 150, aggressive: true, clan: ClanDrake),
        Mob("wildhorn_scout", "Wildhorn Scout", 64, Humanoid, 138, aggressive: true, clan: ClanWildhorn),
        Mob("dread_knight", "Dread Knight", 65, Undead, 135, aggressive: true, clan: ClanDread),
        Mob("wildhorn_elder", "Wildhorn Elder", 66, Humanoid, 132, aggressive: true, clan: ClanWildhorn),
        Mob("spiteful_ghost", "Spiteful Ghost", 66, Undead, 125, aggressive: true),
        Mob("highland_kookaburra", "Highland Kookaburra", 67, Animal, 135, aggressive: false),
        Mob("highland_buffalo", "Highland Buffalo", 68, Animal, 130, aggressive: false),
        Mob("highland_buffalo_tamed", "Highland Buffalo (Tamed)", 68, Animal, 130, aggressive: false),
        Mob("dread_archer", "Dread Archer", 69, Undead, 132, aggressive: true, role: MobRole.Archer, clan: ClanDread),
        Mob("dire_beast", "Dire Beast", 70, Animal, 140, aggressive: true, clan: ClanWolf),
        Mob("revenant_minion", "Revenant Minion", 71, Demon, 145, aggressive: true),
        Mob("redhorn_footman", "Redhorn Footman", 72, Humanoid, 132, aggressive: true, clan: ClanRedhorn),
        Mob("sunland_orc_scout", "Sunland Orc Scout", 73, Humanoid, 138, aggressive: true, clan: ClanOrc),
        Mob("redhorn_elite", "Redhorn Elite", 73, Humanoid, 132, aggressive: true, clan: ClanRedhorn),
        Mob("redhorn_recruit", "Redhorn Recruit", 74, Humanoid, 132, aggressive: true, clan: ClanRedhorn),
        Mob("sunland_orc_warrior", "Sunland Orc Warrior", 75, Humanoid, 132, aggressive: true, clan: ClanOrc),
    ];

    /// <summary>
    /// Levels 76 to 85, but not sorted throughout: the Emberwyrm Matriarch, level 78, follows the
    /// level 79 drake, so don't rely on rising levels. She is also the one row marked handPlaced,
    /// for mobs that are not chosen by level. DropsVolcanic accepts the rows at exactly 76, 80 and
    /// 85; moving a mob from 80 to 81 takes its volcanic ash and stone away.
    /// </summary>
    private static MobType[] Frostlands() =>
    [
        Mob("redhorn_soldier", "Redhorn Soldier", 76, Humanoid, 132, aggressive: true, clan: ClanRedhorn),
        Mob("sunland_orc_commander", "Sunland Orc Commander", 76, Humanoid, 132, aggressive: true, clan: ClanOrc),
        Mob("sunland_orc_captain", "Sunland Orc Captain", 77, Humanoid, 132, aggressive: true, clan: ClanOrc),
        Mob("redhorn_general", "Redhorn General", 78, Humanoid, 132, aggressive: true, clan: ClanRedhorn),
        Mob("emberwyrm_drake", "Emberwyrm Drake", 79, Dragon, 155, aggressive: true, clan: ClanDrake),
        Mob("emberwyrm_matriarch", "Emberwyrm Matriarch", 78, Dragon, 150, aggressive: true, clan: ClanDrake, handPlaced: true),
        Mob("wrathborn_demon", "Wrathborn Demon", 80, Demon, 145, aggressive: true),
        Mob("scarlet_mantis", "Scarlet Mantis", 80, Insect, 142, aggressive: true, clan: ClanMantis),
        Mob("radiant_scout", "Radiant Scout", 81, Angel, 140, aggressive: true, clan: ClanRadiant),
        Mob("radiant_berserker", "Radiant Berserker", 82, Angel, 135, aggressive: true, clan: ClanRadiant),
        Mob("radiant_mage", "Radiant Mage", 82, Angel, 132, aggressive: true, role: MobRole.Mage, clan: ClanRadiant),
        Mob("splinter_mantis_drone", "Splinter Mantis Drone", 83, Insect, 142, aggressive: true, clan: ClanMantis),
        Mob("needle_mantis_overseer", "Needle Mantis Overseer", 84, Insect, 140, aggressive: true, clan: ClanMantis),
        Mob("splinter_mantis_walker", "Splinter Mantis Walker", 84, Insect, 142, aggressive: true, clan: ClanMantis),
        Mob("drake_leader", "Drake Leader", 85, Dragon, 150, aggressive: true, clan: ClanDrake),
        Mob("disciple_of_the_dawn", "Disciple of the Dawn", 85, Humanoid, 132, aggressive: true),
    ];

    /// <summary>Each of these asks for a certain way to fight.</summary>
    private static MobType[] OwnFields() =>
    [
        Own("shellback_crawler", "Shellback Crawler", 58, Insect, 130, AntiBow("Shellback")),
        Own("hexward_golem", "Hexward Golem", 58, MagicCreature, 115, AntiMage("Hexward")),
        Own("ironshell_crawler", "Ironshell Crawler", 78, Insect, 130, AntiBow("Ironshell")),
        Own("frostward_golem", "Frostward Golem", 78, MagicCreature, 115, AntiMage("Frostward")),
        Own("gloomhusk_treant", "Gloomhusk Treant", 58, Plant, 110, AntiMeleeMagicWeak("Gloomhusk")),
        Own("marsh_harpy", "Marsh Harpy", 58, Humanoid, 138, AntiMeleeBowWeak("Featherguard")),
        Own("rimebark_treant", "Rimebark Treant", 78, Plant, 110, AntiMeleeMagicWeak("Rimebark")),
        Own("storm_harpy", "Storm Harpy", 78, Humanoid, 138, AntiMeleeBowWeak("Featherguard")),
        Own("mire_swarmling", "Mire Swarmling", 58, Insect, 142, Swarm("Swarm")),
        Own("mudskitter", "Mudskitter", 58, Animal, 140, Swarm("Swarm")),
        Own("frost_swarmling", "Frost Swarmling", 78, Insect, 142, Swarm("Swarm")),
        Own("rimeskitter", "Rimeskitter", 78, Animal, 140, Swarm("Swarm")),
    ];

    /// <summary>
    /// The three differ in their attack: none, magic or physical. The last argument is just the
    /// title, so the one titled Normal is the one that does not strike.
    /// </summary>
    private static MobType[] Dummies() =>
    [
        Dummy("training_dummy", "Training Dummy", DummyAttack.None, "Normal"),
        Dummy("dummy_magic", "Magic Training Dummy", DummyAttack.Magic, "Magic"),
        Dummy("dummy_physical", "Striking Training Dummy", DummyAttack.Physical, "Physical"),
    ];

    /// <summary>Creatures built like players, and the plain curves they are compared with.</summary>
    private static MobType[] ProvingGrounds()
    {
        // One build serves both goblin rows, at levels 40 and 45, so the two differ by level and
        // not by gear or attributes.
        var raider = Warrior(armorTier: 1, armorEnch: 0, weaponTier: 40, weaponEnch: 0, con: 5, atk: 5, agi: -5);
        // The name is only text for Describe; the attribute changes themselves sit in the raider
        // build, so edit the two together. No multiplier is set, and the constructor keeps them at
        // 1 rather than 0.
        var goblinBlood = new MobMod { Name = "Goblin blood (CON +5, ATK +5, AGI -5)" };
        var lich = Nuker(armorTier: 1, armorEnch: 0, weaponTier: 52, weaponEnch: 30, con: -5, wit: 5);
        // Describe shows these multipliers as Max HP +273%, P.Def +2%, M.Def -22% and M.Atk -3%.
        // The attributes in the name repeat con and wit of the lich build.
        var deathward = new MobMod { Hp = 3.73f, PDef = 1.02f, MDef = 0.78f, MAtk = 0.97f, Name = "Deathward (CON -5, WIT +5)" };
        // Both seraph rows start from this build. The rune bearer takes a copy through "with", so
        // setting Held there leaves the plain seraph's build as it is.
        var seraph = Warrior(armorTier: 52, armorEnch: 0, weaponTier: 80, weaponEnch: 16, con: -5, agi: 5);
        // PAtk stays at 1 here because the two seraphs differ in it: the plain one gets a copy
        // with 2.07, the rune bearer keeps 1 and holds the war rune instead. Setting it here would
        // change the rune bearer too.
        var wrath = new MobMod { Hp = 1.46f, PDef = 1.05f, MDef = 0.61f, Name = "Seraphic wrath (AGI +5, CON -5)" };
        // Each curve stands at the level of a creature above it: 40 and 45 for the goblins, 60 for
        // the lich, 80 for the seraphs. The lich is a mage, so its marker is one too and names no
        // weapon. Move a creature to another level and its marker has to follow, or the comparison
        // no longer holds.
        return
        [
            Demo("demo_goblin_raider", "Goblin Raider", 40, Humanoid, 132, raider, goblinBlood),
            Demo("demo_goblin_raider_elder", "Goblin Elder Raider", 45, Humanoid, 132, raider, goblinBlood),
            Demo("demo_lich", "Cairn Lich", 60, Undead, 120, lich, deathward, MobRole.Mage),
            Demo("demo_seraph", "Fallen Seraph", 80, Angel, 140, seraph, wrath with { PAtk = 2.07f }),
            Demo("demo_seraph_rune", "Fallen Seraph, Runebearer", 80, Angel, 140, seraph with { Held = ItemCatalog.WarRune }, wrath),
            Curve("demo_curve_40", "Standard Marker", 40, WeaponType.TwoHandedSword),
            Curve("demo_curve_45", "Standard Marker", 45, WeaponType.TwoHandedSword),
            Curve("demo_curve_60", "Standard Marker", 60, WeaponType.None, MobRole.Mage),
            Curve("demo_curve_80", "Standard Marker", 80, WeaponType.TwoHandedSword),
        ];
    }

    /// <summary>
    /// Town guards are level 80 and field guards level 90, with 0 and 16 as the second argument of
    /// their builds. The tower value and the Field Watch title go to the field guards alone; the
    /// town pair keeps the defaults of GuardMob.
    /// </summary>
    private static MobType[] Guards()
    {
        // This can be const only as long as ItemCatalog.WarRune is itself a constant. It goes into
        // all four guard builds.
        const string rune = ItemCatalog.WarRune;
        var tower = GuardTower("Guard tower");
        return
        [
            GuardMob("guard_town_tank", "Town Watchman", 80, 180, GuardTank(80, 0, rune), MobRole.Melee, 400),
            GuardMob("guard_town_fighter", "Town Warden", 80, 180, GuardFighter(80, 0, rune), MobRole.Melee, 400),
            GuardMob("guard_field_tank", "Field Warden", 90, 132, GuardTank(80, 16, rune), MobRole.Melee, 400, tower, "Field Watch"),
            GuardMob("guard_field_archer", "Field Longbow", 90, 135, GuardArcher(80, 16, rune), MobRole.Archer, 600, tower, "Field Watch"),
        ];
    }

    /// <summary>
    /// Both speeds are 0, so a dummy does not walk or run. What is not named keeps the defaults of
    /// MobType: level 0, Humanoid, not aggressive, no drops, no modifier, no build.
    /// </summary>
    private static MobType Dummy(string id, string name, DummyAttack strikes, string title) =>
        new(id, name, WalkSpeed: 0, RunSpeed: 0, Dummy: true, Strikes: strikes, Title: title);
}
