/*
 * Lists what a boss leaves, and splits gear drops by rank. GearDrops sends bosses to BossGear,
 * which offers full pieces, and other ranks to common boxes. BossDrops starts with that gear, then
 * adds recipes, parts, night metals and essence for the crafting tier of the level. The result is
 * rows with chances; nothing is rolled here.
 */
namespace Game.Shared;

public static partial class MobCatalog
{
    public const float BossMythicAccent = 0.02f;
    public const float BossL10RecipeChance = 0.2f;
    public const int BossMatMul = 10;
    public const double BossEssenceShare = 0.1;

    public static IEnumerable<DropEntry> GearDrops(int level, MobRank rank)
    {
        var tier = GearTier(level);
        if (rank == MobRank.Boss)
            return BossGear(tier);
        if (!ItemCatalog.HasCommonTier(tier))
            return [];
        return CommonBoxDrops(GearFamilies.SelectMany(family => family.Keys), tier, rank == MobRank.Elite ? CommonGearEliteMul : 1);
    }

    public static IEnumerable<DropEntry> BossDrops(int level)
    {
        foreach (var entry in GearDrops(level, MobRank.Boss))
            yield return entry;
        var tier = CraftTier(level);
        // Without a crafting tier the boss leaves gear alone. The exit also keeps a negative index
        // away from the lookups below.
        var index = TierIndex(tier);
        if (index < 0)
            yield break;

        // A quarter of the expected books goes to each family and is split over its pieces: at
        // tier 61, a family of five gets 1.6 / 4 / 5 = 0.08 each.
        foreach (var (_, keys) in GearFamilies)
            foreach (var key in keys)
                yield return new(GearRecipeBook(key, tier, BossRecipePct(tier)), BossRecipesPerKill(tier) / 4 / keys.Length, GroupId: GroupRecipe);

        if (level >= 85)
        {
            var masterworks = Crafting.GenericLadder().Where(recipe => recipe.Level == 10).ToArray();
            foreach (var (outputId, _) in masterworks)
                yield return new(ItemCatalog.RecipeBookId($"craft_{outputId}", 100), BossL10RecipeChance / masterworks.Length, GroupId: GroupRecipe);
        }

        foreach (var (_, keys) in GearFamilies)
            foreach (var key in keys)
                yield return new(Crafting.PartId(key, tier), (float)(BossMatMul * PartChance(index)), GroupId: GroupMats);

        foreach (var metal in (Func<int, string>[])[Crafting.NightsilverId, Crafting.NightsilkId])
        {
            yield return RateEntry(metal(0), BossMatMul * NightPerKill(index), GroupMats);
            // Bosses use the elite gates, so at level 62 rungs 1 and 2 drop.
            for (var rung = 1; rung <= 4; rung++)
                if (level >= NightGate(rung, elite: true))
                    yield return new(metal(rung), (float)(BossMatMul * NightHigherPerKill), GroupId: GroupMats);
        }

        // A tenth of what the tier's greatsword breaks into. Without that yield a boss leaves no essence.
        if (tier >= 76 && Crafting.BreakYield(ItemCatalog.Get($"sword2h_t{tier}")) is { } yielded)
        {
            var share = Math.Round(yielded.Qty * BossEssenceShare);
            // The casts cut off fractions: a yield of 100 gives a share of 10 and a range of 7 to
            // 12.
            yield return new(Crafting.EssenceIds[index], 1, (int)(share * 0.75), (int)(share * 1.25), GroupId: GroupEssence);
        }
    }

    private static IEnumerable<DropEntry> BossGear(int tier)
    {
        foreach (var (_, keys) in GearFamilies)
            foreach (var key in keys)
                yield return new($"{key}_t{tier}", BossFullItemChance(tier) / 4 / keys.Length, GroupId: GroupBossGear);

        // The same pieces again, now under the mythic group, with 0.02 per family to share.
        foreach (var (family, keys) in GearFamilies)
            foreach (var key in keys)
                yield return new($"{key}_t{tier}", BossMythicAccent / keys.Length, GroupId: GearGroupId(family, ItemRarity.Mythic));
    }

    public static float BossFullItemChance(int tier) => tier switch
    {
        <= 40 => 1,
        <= 52 => 0.9f,
        <= 61 => 0.85f,
        <= 76 => 0.75f,
        _ => 0.7f,
    };

    public static float BossRecipesPerKill(int tier) => tier switch
    {
        <= 40 => 2.5f,
        <= 52 => 2,
        <= 61 => 1.6f,
        <= 76 => 1,
        _ => 0.8f,
    };

    public static int BossRecipePct(int tier) => tier < 76 ? 100 : 60;
}
