/*
 * Pins how mobs are looked up and described, and the numbers their strength is built from. Lookups
 * go through MobCatalog, while base stats, masteries and rank scales are called directly with
 * levels and ranks, so a wrong figure points at the table that produced it. Expected values are
 * literals, and a deliberate change of balance has to be repeated here.
 */
namespace Game.Shared.Tests;

public class MobCatalogTests
{
    [Fact]
    public void MobsOfALevelBandLeaveOutThoseWithAPlaceOfTheirOwn()
    {
        // Pins the number of mobs, so a new one means changing it. The band below is compared in
        // order as well as in content.
        Assert.Equal(108, MobCatalog.All.Count);
        Assert.Equal(["redhorn_soldier", "sunland_orc_commander", "sunland_orc_captain", "redhorn_general", "emberwyrm_drake"],
            MobCatalog.InBand(76, 79).Select(mob => mob.Id));
    }

    /// <summary>
    /// An unknown id yields a mob named after that id, at level 0 and not aggressive, so callers
    /// need no null check. Null yields one with an empty id.
    /// </summary>
    [Fact]
    public void AnUnknownMobIsAHarmlessStandIn()
    {
        Assert.Same(MobCatalog.Get("fox"), MobCatalog.Get("FOX"));
        Assert.Equal(("griffin", 0, false), (MobCatalog.Get("griffin").Name, MobCatalog.Get("griffin").Level, MobCatalog.IsAggressive("griffin")));
        Assert.Equal("", MobCatalog.Get(null).Id);
    }

    [Fact]
    public void AModifierTellsOnlyWhatItChanges()
    {
        Assert.Empty(new MobMod().Describe());
        // Resistances are read against 1: 1.25 prints as 25% resistance and 0 as vulnerable. The
        // magic line starts its number with a true minus sign, the others with a hyphen, so
        // retyping the expected text can break the comparison.
        var mod = new MobMod { Hp = 0.5f, PierceResist = 1.25f, BluntResist = 0, MagicResist = 0.11f, EvaFlat = -10, Con = 48, Spt = 37, Boss = true };
        Assert.Equal(
            [
                "Max HP -50%", "Sword/Dual Resist 25%", "Blunt Vulnerable", "Magic resistant (−11% magic damage taken)",
                "Evasion -10", "Stun/bleed resistance high (CON 48)", "Hold/fear resistance low (SPT 37)", "Raid Boss",
            ],
            mod.Describe());
    }

    [Fact]
    public void AMobBuiltLikeAPlayerWearsAFullSet()
    {
        // Rings and earrings are worn in pairs and therefore appear twice. Pieces are compared in
        // order.
        var build = MobCatalog.Get("guard_town_tank").Build!.Value;
        Assert.Equal(
            [
                "sword1h_t80", "heavy_t80", "helm_t80", "gloves_t80", "boots_t80", "necklace_t80", "ring_t80", "ring_t80",
                "earring_t80", "earring_t80", "shield_t80", "rune_war",
            ],
            build.Pieces().Select(piece => piece.ItemId));
    }

    [Theory]
    [InlineData(1, 40, 38, 29, 7, 3, 12)]
    [InlineData(40, 1320, 214, 174, 283, 146, 440)]
    [InlineData(76, 4660, 570, 457, 1822, 1068, 2540)]
    public void BaseStatsFollowTheLevel(int level, int hp, int pDef, int mDef, int pAtk, int mAtk, int mp) =>
        Assert.Equal((hp, pDef, mDef, pAtk, mAtk, mp), (MobBaseStats.Hp(level), MobBaseStats.PDef(level), MobBaseStats.MDef(level),
            MobBaseStats.PAtk(level), MobBaseStats.MAtk(level), MobBaseStats.Mp(level)));

    /// <summary>
    /// Level 0 has the same 12 mana as level 1, so the curve does not fall below its first point.
    /// </summary>
    [Theory]
    [InlineData(0, 12)]
    [InlineData(2, 15)]
    [InlineData(9, 37)]
    [InlineData(41, 490)]
    [InlineData(90, 3520)]
    public void ManaRisesEvenlyBetweenThePointsOfItsCurve(int level, int mp) => Assert.Equal(mp, MobBaseStats.Mp(level));

    /// <summary>
    /// For blunt, 99 is past the table and leaves the neutral 1, while a weapon weight of 40 still
    /// gives the heavy 2.5 attack and 0.5 speed.
    /// </summary>
    [Fact]
    public void MasteriesPastTheEndOfATableAreNeutralButWeightsKeepTheirLast()
    {
        var mod = MobMasteries.Build(weaponWeight: 40, armorWeight: 3, pierce: 1, blunt: 99, maxMp: 9);
        Assert.Equal((2.5f, 0.5f, 1.15f, -10), (mod.PAtk, mod.AtkSpeed, mod.PDef, mod.EvaFlat));
        Assert.Equal((0f, 1f, 0.25f), (mod.PierceResist, mod.BluntResist, mod.MaxMp));
        // Without arguments the result must equal an untouched modifier.
        Assert.Equal(new MobMod(), MobMasteries.Build());
    }

    /// <summary>
    /// The last argument is a tolerance, not a number of decimals. At level 173 the world flag
    /// lifts a solo boss from 400 to 10000, while an elite with both flags set stays at 4.
    /// </summary>
    [Theory]
    [InlineData(MobRank.Boss, 60, false, false, 963.88f)]
    [InlineData(MobRank.Boss, 173, true, false, 400f)]
    [InlineData(MobRank.Boss, 173, true, true, 10000f)]
    [InlineData(MobRank.Elite, 90, true, true, 4f)]
    public void BossesHaveFarMoreHealth(MobRank rank, int level, bool solo, bool world, float scale) =>
        Assert.Equal(scale, MobRankScale.Hp(rank, level, solo, world), 0.01f);

    [Theory]
    [InlineData(76, 1.65f)]
    [InlineData(83, 2.064f)]
    [InlineData(95, 2.576f)]
    public void OrdinaryMobsHitHarderInTheEndgame(int targetLevel, float scale) =>
        Assert.Equal(scale, MobRankScale.DamageOut(MobRank.Normal, targetLevel), 0.001f);
}
