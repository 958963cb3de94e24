/*
 * Pins what mobs leave behind, from whole kill tables down to the arithmetic of a single entry.
 * KillTable takes a mob, a level and a rank, and the first tests read its entries for unknown
 * items, exact chances and empty results. The middle ones check how gear and buff potions are
 * shared out among the mobs. The theories at the end call the helpers that turn rates and chances
 * into ranges, copies and text.
 */
namespace Game.Shared.Tests;

public class MobDropTests
{
    [Fact]
    public void EveryDropOfEveryMobIsAnItem()
    {
        // Throws if a mob's build is not acceptable, so that fault shows before the drops are
        // read.
        MobCatalog.ValidateBuilds();
        // Crosses the mobs with every rank, because a table depends on rank and an item might
        // appear only for a boss. Distinct later folds repeats of the same mob and rank.
        var unknown =
            from mob in MobCatalog.Templates
            from rank in Enum.GetValues<MobRank>()
            from entry in MobCatalog.KillTable(mob, mob.Level, rank)
            where ItemCatalog.Get(entry.ItemId) == null
            select $"{entry.ItemId} ({rank} {mob.Id})";
        Assert.Empty(unknown.Distinct());
    }

    /// <summary>
    /// The order of entries counts. potion_minor stands twice with different chances, so entries
    /// for one item are separate and must not be merged. Chances are compared after rounding to
    /// five decimals.
    /// </summary>
    [Fact]
    public void AStarterMobLeavesConsumablesAndTheGearItFavours()
    {
        var pup = MobCatalog.Get("ridgeback_pup");
        Assert.Equal(
            [
                "potion_dash_c 0.00350", "potion_minor 0.02000", "potion_minor 0.01000", "scroll_return 0.02500",
                "box_common_armor_t1 0.01250", "heavy_t1 0.00033", "light_t1 0.00033", "robe_t1 0.00033",
            ],
            MobCatalog.KillTable(pup, 1, MobRank.Normal).Select(entry => $"{entry.ItemId} {entry.Chance:0.00000}"));
    }

    /// <summary>
    /// Names are separated by spaces; in the weapons column a colon follows the mob and plus signs
    /// join its weapon types. Editing a mob's level can move it to another row.
    /// </summary>
    [Theory]
    [InlineData(1, 19, "skeleton_grunt", "goblin_scout:sword1h+sword2h werewolf:blunt1h+blunt2h+wand+staff orc_archer:duals+bow", "ridgeback_pup fox")]
    [InlineData(20, 39, "watcher_eye wyrm",
        "shield_skeleton:wand+staff cinder_imp:sword1h+sword2h lizardman_warrior:blunt1h+blunt2h marauder_recruit:duals+bow fen_lizardman_archer:duals+bow",
        "grizzly_bear plunder_beetle marsh_mantis_soldier")]
    [InlineData(40, 51, "warped_drake ravener",
        "dune_orc_archer:duals+bow ridge_orc_overlord:blunt1h+blunt2h fomor_brute:duals+bow wildhorn_grunt:wand+staff marauder_warrior:sword1h+sword2h",
        "amber_basilisk mantis_follower")]
    [InlineData(52, 60, "aether_wisp hexward_golem",
        "fallen_angel:sword1h+sword2h mirror_ghost:duals+bow mirror_wraith:duals+bow dune_orc_porter:blunt1h+blunt2h hollow_one:wand+staff marsh_harpy:blunt1h+blunt2h sand_ratman:sword1h+sword2h",
        "thornback gaze_hound gloomhusk_treant mudskitter")]
    [InlineData(61, 75, "crimson_drake dread_knight spiteful_ghost",
        "cursed_blade:sword1h+sword2h fen_lizardman:duals+bow obsidian_knight:blunt1h+blunt2h dread_archer:duals+bow redhorn_footman:wand+staff sunland_orc_scout:blunt1h+blunt2h redhorn_recruit:wand+staff sunland_orc_warrior:sword1h+sword2h",
        "highland_kookaburra highland_buffalo highland_buffalo_tamed dire_beast")]
    [InlineData(76, 79, "frostward_golem emberwyrm_drake",
        "redhorn_soldier:sword1h+sword2h sunland_orc_commander:wand+staff redhorn_general:duals+bow storm_harpy:blunt1h+blunt2h",
        "rimebark_treant rimeskitter")]
    [InlineData(80, 999, "radiant_mage",
        "wrathborn_demon:sword1h+sword2h radiant_scout:duals+bow radiant_berserker:wand+staff disciple_of_the_dawn:blunt1h+blunt2h",
        "scarlet_mantis drake_leader")]
    public void ServerAndClientShareGearAmongMobsAlike(int low, int high, string jewellery, string weapons, string body)
    {
        // Both ends of the band are included, and mobs without a profile take no part in the
        // sharing.
        var band = MobCatalog.Templates.Where(mob => mob.Profile != null && mob.Level >= low && mob.Level <= high).ToArray();
        // Returns a set, so the order of mobs does not matter. The weapon types are joined into
        // the text, so their order does.
        HashSet<string> Of(MobSpecialty kind) => [.. band.Where(mob => mob.Profile!.Kind == kind).Select(mob =>
            kind == MobSpecialty.Weapons ? $"{mob.Id}:{string.Join('+', mob.Profile!.Keys)}" : mob.Id)];
        Assert.Equal([.. jewellery.Split(' ')], Of(MobSpecialty.Jewellery));
        Assert.Equal([.. weapons.Split(' ')], Of(MobSpecialty.Weapons));
        Assert.Equal([.. body.Split(' ')], Of(MobSpecialty.Body));
    }

    [Fact]
    public void ABossDropsConsumablesAtItsOwnChances()
    {
        var table = MobCatalog.KillTable(MobCatalog.Get("fomor_brute"), 45, MobRank.Boss);
        // Single fails when the item is missing and also when it is listed twice, then hands back
        // the one entry whose chance is compared.
        Assert.Equal(0.0105f, Assert.Single(table, entry => entry.ItemId == "potion_dash_c").Chance);
        Assert.Equal(0.012f, Assert.Single(table, entry => entry.ItemId == "attrscroll_common").Chance);
        Assert.All(table.Where(entry => entry.ItemId.StartsWith("part_", StringComparison.Ordinal)), part => Assert.Equal(0.1f, part.Chance));
        // The predicate accepts anything, so this demands an empty table: the guard drops nothing,
        // even as a boss.
        Assert.DoesNotContain(MobCatalog.KillTable(MobCatalog.Get("guard_town_tank"), 80, MobRank.Boss), _ => true);
    }

    /// <summary>
    /// The choice hangs on a hash of the id with a suffix, so renaming a mob can change who carries
    /// potions and with it the 28. The hash must give the same result in each run, which
    /// string.GetHashCode does not promise.
    /// </summary>
    [Fact]
    public void OneMobInThreeCarriesBuffPotions() => Assert.Equal(28, MobCatalog.Templates.Count(mob => mob.Drops != null
        && MobCatalog.StableHash(mob.Id + "/buffpot") % 3 == 0 && mob is { HandPlaced: false }));

    /// <summary>
    /// Chance times the middle of the range gives the rate back: 1.5 becomes 1 to 3 items at 0.75,
    /// and 2 x 0.75 = 1.5. Likewise 256 to 600 averages 428, at a chance of 1.
    /// </summary>
    [Theory]
    [InlineData(0.3, 1, 1, 0.3f)]
    [InlineData(1.5, 1, 3, 0.75f)]
    [InlineData(428, 256, 600, 1f)]
    public void AnExpectedNumberOfItemsBecomesARange(double rate, int min, int max, float chance) =>
        Assert.Equal(new("iron", chance, min, max, GroupId: 1), MobCatalog.RateEntry("iron", rate, 1));

    /// <summary>
    /// The whole part is certain and the roll decides the rest: 2.3 gives 2 copies, and a third
    /// when the roll is below 0.3. The result stops at 1000.
    /// </summary>
    [Theory]
    [InlineData(2.3f, 0.25, 3)]
    [InlineData(2.3f, 0.5, 2)]
    [InlineData(5000f, 0, 1000)]
    [InlineData(0f, 0, 0)]
    public void AChanceAboveOneIsSeveralCopies(float chance, double roll, int copies) =>
        Assert.Equal(copies, MobCatalog.DropCopies(chance, roll));

    /// <summary>
    /// Below one per kill the text reads as one in so many, shortened to K or M when long. Above
    /// one it gives the number per kill: 2.5 lies between 2 and 3, and 5000 is cut to 1000, the
    /// same limit as for copies.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1, "never")]
    [InlineData(0.0001, 1, 1, "1/10K")]
    [InlineData(0.003, 1, 1, "1/333")]
    [InlineData(1 / 1500.0, 1, 1, "1/1500")]
    [InlineData(0.00004, 1, 1, "1/25K")]
    [InlineData(1 / 1234567.0, 1, 1, "1/1.2M")]
    [InlineData(1, 1, 1, "1/1")]
    [InlineData(2.5, 1, 1, "2~3/1")]
    [InlineData(1, 2, 5, "2~5/1")]
    [InlineData(5000, 1, 1, "1000/1")]
    public void OddsReadAtAGlance(double perKill, int min, int max, string text) =>
        Assert.Equal(text, MobCatalog.DropOddsText(perKill, min, max));
}
