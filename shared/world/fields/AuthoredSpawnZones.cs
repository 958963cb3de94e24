namespace Game.Shared;

/// <summary>The spawn zones that no field plan makes: the training grounds and the two boss valleys.</summary>
internal static class AuthoredSpawnZones
{
    // x, y, radius, levels, mobs, count, respawn seconds and their spread
    public static SpawnZone[] All() =>
    [
        // Training dummies, in a line below the training outpost.
        new(22500, 4000, 200, 20, 20, ["training_dummy"], 1, 5),
        new(23500, 4000, 200, 40, 40, ["training_dummy"], 1, 5),
        new(24500, 4000, 200, 60, 60, ["training_dummy"], 1, 5),
        new(25500, 4000, 200, 80, 80, ["training_dummy"], 1, 5),
        new(26500, 4000, 200, 80, 80, ["dummy_magic"], 1, 5),
        new(27500, 4000, 200, 80, 80, ["dummy_physical"], 1, 5),

        // Proving grounds: each creature built like a player beside its ordinary twin.
        new(22200, 2600, 150, 40, 40, ["demo_goblin_raider"], 1, 15),
        new(22200, 2000, 150, 40, 40, ["demo_curve_40"], 1, 15),
        new(23400, 2600, 150, 45, 45, ["demo_goblin_raider_elder"], 1, 15),
        new(23400, 2000, 150, 45, 45, ["demo_curve_45"], 1, 15),
        new(24600, 2600, 150, 60, 60, ["demo_lich"], 1, 15),
        new(24600, 2000, 150, 60, 60, ["demo_curve_60"], 1, 15),
        new(25800, 2600, 150, 80, 80, ["demo_seraph"], 1, 15),
        new(25800, 2000, 150, 80, 80, ["demo_curve_80"], 1, 15),
        new(27000, 2600, 150, 80, 80, ["demo_seraph_rune"], 1, 15),
        new(27000, 2000, 150, 80, 80, ["demo_curve_80"], 1, 15),

        // The two raid bosses.
        new(24000, 45000, 250, 60, 60, ["valley_treant"], 1, 75600, 10800, MobRank.Boss),
        new(7000, 27000, 250, 78, 78, ["emberwyrm_matriarch"], 1, 75600, 10800, MobRank.Boss),

        // To either side of each boss.
        new(3500, 27000, 1400, 76, 79, ["emberwyrm_drake", "redhorn_general", "sunland_orc_captain"], 7, 26, 8),
        new(10500, 27000, 1400, 76, 79, ["emberwyrm_drake", "redhorn_soldier", "sunland_orc_commander"], 7, 26, 8),
        new(20500, 45000, 1400, 58, 60, ["aether_wisp", "sand_ratman", "bogwood"], 7, 22, 7),
        new(27500, 45000, 1400, 58, 60, ["fen_lizardman", "cursed_blade", "wildhorn_scout"], 7, 22, 7),
    ];
}
