/*
 * Works out which drop rows a kill offers, and at what chance, from the mob's template, the level
 * of the kill and its rank. CreatureDrops is the entry: it yields base materials first, then hands
 * bosses to BossDrops and other ranks to ProfileDrops. ProfileDrops adds favoured gear and
 * crafting rows when the template has a profile, then generic recipes, essence and volcanic rows
 * by tier and level. The iterators are lazy, so rows are computed anew whenever a result is
 * enumerated.
 */
namespace Game.Shared;

/// <summary>Materials, gear, recipes, parts and essence: what depends on the level and rank of the kill.</summary>
public static partial class MobCatalog
{
    public const int BaseMatMinLevel = 20;
    public const int BaseMatFullLevel = 35;
    public const double BaseMatLowPerKill = 0.1;
    public const int BaseMatEliteMul = 10;
    public const int BaseMatBossMul = 100;

    /// <summary>How many more parts and night metals an elite leaves.</summary>
    public const int EliteMatMul = 4;
    public const int CommonGearEliteMul = 2;
    public const double NightHigherPerKill = 0.01;
    public const double RareGearPerKill = 0.0001;
    public const float GenericRecipePerKill = 0.01f;
    public const double VolcanicPerKill = 0.3;

    /// <summary>Every chance of an ordinary mob's recipe is divided by this.</summary>
    public const float MobRecipeCut = 2.5f;

    /// <summary>
    /// The level is that of the kill and can differ from type.Level, which DropsVolcanic looks at.
    /// </summary>
    public static IEnumerable<DropEntry> CreatureDrops(MobType type, int level, MobRank rank)
    {
        foreach (var entry in BaseMaterials(type.Category, level, rank))
            yield return entry;

        // From here on a boss is judged by level alone: its type is not passed on, so a profile
        // plays no part.
        var rest = rank == MobRank.Boss ? BossDrops(level) : ProfileDrops(type, level, rank == MobRank.Elite);
        foreach (var entry in rest)
            yield return entry;
    }

    /// <summary>One row for each kind of common box that holds any of the pieces.</summary>
    public static IEnumerable<DropEntry> CommonBoxDrops(IEnumerable<string> keys, int tier, float mul) =>
        from key in keys
        let kind = ItemCatalog.CommonBoxKindOf(key)
        where kind != null
        group key by kind into box
        let chance = box.Min(key => CommonGearSlotChance(tier, CommonSlotRank(key)))
        select new DropEntry(ItemCatalog.CommonBoxId(box.Key, tier), mul * chance, GroupId: GroupCommonGear);

    /// <summary>Weapons are rarest, rings most common.</summary>
    public static int CommonSlotRank(string? key) => key switch
    {
        "ring" => 1,
        "boots" or "gloves" or "earring" => 2,
        "helm" or "shield" or "necklace" => 3,
        "robe" or "heavy" or "light" => 4,
        _ => 5,
    };

    /// <summary>
    /// Falls in equal steps from rank 1 to 5: at tier 40 from 0.02 for a ring to 0.01 for a weapon.
    /// Tier 20 takes 0.35 of that, so 0.0035 for a weapon. A rank of 6 would go below zero at tier
    /// 61.
    /// </summary>
    public static float CommonGearSlotChance(int tier, int rank) => tier switch
    {
        1 or 40 => 0.02f - 0.0025f * (rank - 1),
        20 => 0.35f * CommonGearSlotChance(40, rank),
        52 => 0.01f - 0.002f * (rank - 1),
        61 => 0.003f - 0.000625f * (rank - 1),
        _ => 0,
    };

    public static double RareGearChance(int tier) => tier switch
    {
        1 => 0.001,
        20 => 1.0 / 3000,
        _ => RareGearPerKill,
    };

    /// <summary>The recipe book that a mob leaves for a piece of gear: its success rate, and the chance to find it.</summary>
    public static (int Percent, double Chance)? RecipeDrop(int tier, MobRank rank, string key)
    {
        var elite = rank == MobRank.Elite;
        var column = RecipeColumn(key);
        (int Percent, double Chance)? drop = tier switch
        {
            40 => (100, elite ? 0.02 : 0.01),
            52 => (100, elite ? 0.011363636363636364 : 0.005714285714285714),
            61 => (elite ? 100 : 60, 0.004),
            76 => elite ? (40, 1.0 / EliteRecipeKills[column]) : (20, 1.0 / RecipeKills[column]),
            80 when elite => (40, 1.0 / RecipeKills[column]),
            _ => null,
        };
        // A null drop fails the pattern and stays null. For an elite's bow at tier 76, column 0
        // gives 1 / 500 = 0.002, and the cut by 2.5 leaves 0.0008 for a 40 percent book.
        return drop is var (percent, chance) ? (percent, chance / MobRecipeCut) : null;
    }

    /// <summary>
    /// Kills per book before MobRecipeCut, indexed by RecipeColumn, so both arrays need an entry
    /// for each of its columns, 0 to 9.
    /// </summary>
    private static readonly int[] RecipeKills = [1000, 1000, 800, 600, 600, 400, 400, 600, 500, 300];

    private static readonly int[] EliteRecipeKills = [500, 500, 400, 300, 300, 200, 200, 300, 250, 150];

    /// <summary>
    /// A key that is not listed lands in column 9 with the ring, the one with the fewest kills per
    /// book, and raises no error.
    /// </summary>
    public static int RecipeColumn(string key) => key switch
    {
        "sword2h" or "blunt2h" or "duals" or "bow" or "staff" => 0,
        "sword1h" or "blunt1h" or "wand" => 1,
        "heavy" or "light" or "robe" => 2,
        "helm" => 3,
        "shield" => 4,
        "gloves" => 5,
        "boots" => 6,
        "necklace" => 7,
        "earring" => 8,
        _ => 9,
    };

    private static IEnumerable<DropEntry> BaseMaterials(MobCategory category, int level, MobRank rank)
    {
        if (level < BaseMatMinLevel)
            yield break;
        // The switch binds tighter than the product, so the rank's factor is chosen first: 0.85 at
        // level 65 becomes 8.5 for an elite and 85 for a boss.
        var perKill = BaseMatPerKill(level) * rank switch
        {
            MobRank.Boss => BaseMatBossMul,
            MobRank.Elite => BaseMatEliteMul,
            _ => 1,
        };
        var (primary, secondary) = MatFlavor(category);
        yield return RateEntry(Crafting.MaterialId(primary), perKill * HardMat(primary), GroupMats);
        // Half the primary's rate, halved again for iron or gems: an ordinary undead at level 65
        // gets 0.85 for thread and 0.2125 for gems.
        yield return RateEntry(Crafting.MaterialId(secondary), perKill * 0.5 * HardMat(secondary), GroupMats);
    }

    /// <summary>
    /// Gives 0.1 below level 35, 0.2 from there to 40, then a straight line up to 1.5 at level 90:
    /// level 65 gives 0.2 + 1.3 * 0.5 = 0.85. The cut-off below level 20 is made by BaseMaterials,
    /// not here.
    /// </summary>
    public static double BaseMatPerKill(int level) =>
        level < BaseMatFullLevel ? BaseMatLowPerKill : 0.2 + 1.3 * Math.Clamp((level - 40) / 50.0, 0, 1);

    /// <summary>Iron and gems are half as common.</summary>
    public static double HardMat(MaterialType type) => type is MaterialType.Iron or MaterialType.Gem ? 0.5 : 1;

    public static (MaterialType Primary, MaterialType Secondary) MatFlavor(MobCategory category) => category switch
    {
        MobCategory.Animal => (MaterialType.Leather, MaterialType.Wood),
        MobCategory.Humanoid => (MaterialType.Iron, MaterialType.Thread),
        MobCategory.Undead => (MaterialType.Thread, MaterialType.Gem),
        MobCategory.Insect => (MaterialType.Thread, MaterialType.Leather),
        MobCategory.Demon or MobCategory.Dragon => (MaterialType.Iron, MaterialType.Gem),
        MobCategory.Plant => (MaterialType.Wood, MaterialType.Leather),
        _ => (MaterialType.Gem, MaterialType.Wood),
    };

    /// <summary>What an ordinary or elite mob leaves of the gear that it favours.</summary>
    private static IEnumerable<DropEntry> ProfileDrops(MobType type, int level, bool elite)
    {
        // Crafting and gear have separate tiers, so favoured gear is still tried at a level
        // without a crafting tier.
        var tier = CraftTier(level);
        if (type.Profile is { } profile)
        {
            foreach (var entry in FavouredGear(profile, GearTier(level), elite))
                yield return entry;
            if (tier > 0)
                foreach (var entry in FavouredCrafting(profile, tier, level, elite))
                    yield return entry;
        }
        if (tier > 0)
            foreach (var entry in GenericRecipes(tier, elite))
                yield return entry;

        if (tier > 75)
            yield return new(Crafting.EssenceIds[TierIndex(tier)], (elite ? 2 : 1) * DirectEssence(tier), 30, 50, GroupId: GroupEssence);

        // Both levels count: the template must be exactly 76, 80 or 85, and the kill above 75.
        // Elites leave none.
        if (!elite && level > 75 && DropsVolcanic(type))
        {
            yield return RateEntry(ItemCatalog.VolcanicAsh, VolcanicPerKill, GroupMats);
            yield return RateEntry(ItemCatalog.VolcanicStone, VolcanicPerKill, GroupMats);
        }
    }

    private static IEnumerable<DropEntry> FavouredGear(MobDropProfile profile, int tier, bool elite)
    {
        if (!ItemCatalog.HasCommonTier(tier))
            yield break;
        var mul = elite ? CommonGearEliteMul : 1;
        foreach (var entry in CommonBoxDrops(profile.Keys, tier, mul))
            yield return entry;
        // The rare chance is shared among the keys, so a longer profile does not raise the total:
        // at tier 1, four keys get 0.001 / 4 = 0.00025 each.
        foreach (var key in profile.Keys)
            yield return new($"{key}_t{tier}", (float)(RareGearChance(tier) * mul / profile.Keys.Length), GroupId: GroupRareGear);
    }

    private static IEnumerable<DropEntry> FavouredCrafting(MobDropProfile profile, int tier, int level, bool elite)
    {
        foreach (var key in profile.Keys)
            if (RecipeDrop(tier, elite ? MobRank.Elite : MobRank.Normal, key) is var (percent, chance))
                yield return new(GearRecipeBook(key, tier, percent), (float)chance, GroupId: GroupRecipe);

        var mul = elite ? EliteMatMul : 1;
        // Unlike rare gear, this chance is not divided, so a further key in the profile adds to
        // the total.
        foreach (var key in profile.Keys)
            yield return new(Crafting.PartId(key, tier), (float)(mul * PartChance(TierIndex(tier))), GroupId: GroupMats);

        string Metal(int rung) => profile.Kind is MobSpecialty.Weapons or MobSpecialty.Jewellery
            ? Crafting.NightsilverId(rung)
            : Crafting.NightsilkId(rung);
        yield return RateEntry(Metal(0), mul * NightPerKill(TierIndex(tier)), GroupMats);
        // At level 76 an ordinary mob passes the gates of rungs 1 and 2 at 0.01 each, an elite
        // those of 1 to 3 at 0.04 each.
        for (var rung = 1; rung <= 4; rung++)
            if (level >= NightGate(rung, elite))
                yield return new(Metal(rung), (float)(mul * NightHigherPerKill), GroupId: GroupMats);
    }

    private static string GearRecipeBook(string key, int tier, int percent) =>
        ItemCatalog.RecipeBookId($"craft_{key}_t{tier}", percent);

    /// <summary>Recipes for potions and boxes. Those that the master crafter sells take a share but do not drop.</summary>
    private static IEnumerable<DropEntry> GenericRecipes(int tier, bool elite)
    {
        // Recipes that the master sells stay in the array so that its length counts them: of five
        // with one sold, each other gets 0.01 / 5 / 2.5 = 0.0008, and the sold one's share is
        // lost.
        var recipes = Crafting.GenericLadder().Where(recipe => Crafting.GenericDropsAtTier(recipe.Level, tier)).ToArray();
        var perKill = elite ? 2 * GenericRecipePerKill : GenericRecipePerKill;
        foreach (var (outputId, level) in recipes)
            if (!Crafting.MasterSellsGeneric(outputId))
                yield return new(ItemCatalog.RecipeBookId($"craft_{outputId}", 100),
                    perKill / recipes.Length / MobRecipeCut * GenericRecipeDropMul(level), GroupId: GroupRecipe);
    }

    public static double PartChance(int tierIndex) => tierIndex switch
    {
        0 => 0.01,
        1 => 0.005,
        2 => 0.0025,
        _ => 0.001,
    };

    /// <summary>
    /// Amounts rather than probabilities, as they pass 1 from index 2 on. A negative index would
    /// fall into the last and largest arm, so callers must rule it out first.
    /// </summary>
    public static double NightPerKill(int tierIndex) => tierIndex switch
    {
        0 => 0.155,
        1 => 0.96,
        2 => 7.25,
        3 => 23.2,
        _ => 42.8,
    };

    /// <summary>From which level the better night metals drop.</summary>
    public static int NightGate(int rung, bool elite) => rung switch
    {
        1 => elite ? 50 : 62,
        2 => elite ? 60 : 76,
        3 => elite ? 76 : 80,
        4 when elite => 80,
        _ => int.MaxValue,
    };

    public static float GenericRecipeDropMul(int craftLevel) => craftLevel is 4 or 8 ? 0.1f : 1;

    public static bool DropsVolcanic(MobType type) => type.Level is 76 or 80 or 85;

    /// <summary>
    /// ProfileDrops asks only above tier 75, so the higher rate is in effect that of tier 76.
    /// </summary>
    public static float DirectEssence(int tier) => tier < 80 ? 0.01f : 0.005f;
}
