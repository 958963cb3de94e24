/*
 * Builds one table of box contents on first use and answers lookups by item id from it. Build
 * joins the lists of the group methods, which shape their boxes through Gives, Pick, Some and For,
 * and refuses a repeated id. Contents are named by id alone, and an entry may name another box,
 * which is how a choice of sets leads on to the pieces.
 */
using static Game.Shared.ItemCatalog;

namespace Game.Shared;

/// <summary>The contents of every box, by the id of the box's item.</summary>
public static class BoxCatalog
{
    /// <summary>
    /// Lazy runs Build once even when several threads ask together. If Build throws, the exception
    /// is kept and thrown again at each later access.
    /// </summary>
    private static readonly Lazy<OrderedDictionary<string, BoxDef>> Boxes = new(Build);

    /// <summary>
    /// The boxes come in the order in which Build joined the groups, because the dictionary keeps
    /// insertion order.
    /// </summary>
    public static IReadOnlyCollection<BoxDef> AllBoxes => Boxes.Value.Values;

    /// <summary>
    /// Null is caught first because the dictionary would throw on a null key; an unknown id gives
    /// null as well. Ids match by exact case.
    /// </summary>
    public static BoxDef? Get(string? boxItemId) => boxItemId == null ? null : Boxes.Value.GetValueOrDefault(boxItemId);

    private static OrderedDictionary<string, BoxDef> Build()
    {
        // Made once for two uses: the starter list holds it under its own id, and MentorBoxes
        // copies it under the bound id with the same entries.
        var blessing = BlessingBox();
        BoxDef[] all =
        [
            .. StarterBoxes(blessing), .. AccessoryBoxes(), .. RuneBoxes(), .. TempGearBoxes(), .. CommonBoxes(),
            .. MentorBoxes(blessing),
        ];
        var boxes = new OrderedDictionary<string, BoxDef>(all.Length, StringComparer.Ordinal);
        foreach (var box in all)
        {
            // TryAdd leaves the first box in place and returns false on a repeated id, so a clash
            // stops the build rather than hiding one of the boxes.
            if (!boxes.TryAdd(box.Id, box))
                throw new InvalidOperationException($"Duplicate box id '{box.Id}'.");
        }

        return boxes;
    }

    /// <summary>
    /// Entries made by Some are certain, while a bare chance is drawn: the first box gives its
    /// potions every time and the scroll in half of the openings. The newbie armour choice yields a
    /// box, light or robe, which then opens into four pieces.
    /// </summary>
    private static BoxDef[] StarterBoxes(BoxDef blessing) =>
    [
        new(BoxNewbie, [Some(MinorPotion, 5), Some(GreaterPotion, 2), new(ScrollNormalE, 0.5f)]),
        Gives(BoxNewbieArmorLight, NewbieLightBodyBound, NewbieHelmBound, NewbieGlovesBound, NewbieBootsBound),
        Gives(BoxNewbieArmorRobe, NewbieRobeBodyBound, NewbieHelmBound, NewbieGlovesBound, NewbieBootsBound),
        Pick(1, BoxNewbieWeapons,
            NewbieSword1HBound, NewbieDaggersBound, NewbieSword2HBound, NewbieBowBound, NewbieStaffBound, NewbieWandBound),
        new(BoxTrainingWeapons, [For(BaseClass.Fighter, TrainingSword), For(BaseClass.Mage, TrainingWand)]),
        new(BoxTrainingArmorChoice, [For(BaseClass.Fighter, TrainingLeather), For(BaseClass.Mage, TrainingRobe)]),
        Pick(1, BoxNewbieArmorChoice, BoxNewbieArmorLight, BoxNewbieArmorRobe),
        Pick(1, BoxNewbieRuneChoice, BoxWarRune24h, BoxSpellRune24h),
        new(BoxWayfarerSubclass, [Some(FavorKeepRune1h, 1), Some(BlessingBoostRune1h, 1), Some(FavorRestorePotion, 4)]),
        Pick(1, BoxDailyRuneChoice, BoxWarRune1h, BoxSpellRune1h),
        blessing,
        new(BoxNewbieJewels, [Some(NewbieEarringBound, 2), Some(NewbieRingBound, 2), Some(NewbieNecklaceBound, 1)]),
        new(BoxTreasure,
        [
            Some(HealingPotion, 3),
            new(ScrollNormalD, 0.5f),
            new(ScrollNormalC, 0.1f),
            new(AttrScrollRare, 0.05f),
            new("sword1h_t20_rare", 0.01f), // No such sword is made; the entry stays because both sides hold it.
            new(TierId("sword1h", SGradeLevel), 0.000001f),
        ]),
    ];

    /// <summary>
    /// The player picks 10 of 19 scrolls.
    /// </summary>
    private static BoxDef BlessingBox() => Pick(10, BoxBuffScrolls,
        SpeedScrollR, CastScrollR, AtkScrollR, EvaScrollR, MightScrollR, BulwarkScrollR, ForceScrollR, WardScrollR, AimScrollR,
        BodyScrollM, SoulScrollM, VigorScrollM, SerenityScrollM, FocusScrollM, FerocityScrollM, InsightScrollM, FrenzyScrollM,
        VampScrollM, ResolveScrollM);

    /// <summary>
    /// Tier 20, for example, makes box_acc_t20, which gives the gloves, boots and helm of that tier
    /// together.
    /// </summary>
    private static IEnumerable<BoxDef> AccessoryBoxes()
    {
        foreach (var tier in (int[])[20, 40, 52, 61, 76])
            yield return Gives($"box_acc_t{tier}", TierId("gloves", tier), TierId("boots", tier), TierId("helm", tier));
    }

    // How long the rune lasts is told by the box's item.
    private static BoxDef[] RuneBoxes() =>
    [
        Gives(BoxWarRune1h, WarRune),
        Gives(BoxWarRune2h, WarRune),
        Gives(BoxWarRune24h, WarRune),
        Gives(BoxWarRune30d, WarRune),
        Gives(BoxSpellRune1h, SpellRune),
        Gives(BoxSpellRune2h, SpellRune),
        Gives(BoxSpellRune24h, SpellRune),
        Gives(BoxSpellRune30d, SpellRune),
        Gives(BoxGrandRune1h, GrandRune),
        Gives(BoxGrandRune2h, GrandRune),
        Gives(BoxGrandRune24h, GrandRune),
    ];

    private static IEnumerable<BoxDef> TempGearBoxes()
    {
        foreach (var tier in TempGearTiers)
        {
            yield return Pick(1, TempWeaponBoxId(tier), [.. TempWeaponStems.Select(Piece)]);
            // The choices are set boxes, not pieces. Their ids come from the same TempSetBoxId
            // call as the boxes yielded just below, so each pick leads to a box that exists.
            yield return Pick(1, TempArmorBoxId(tier), [.. TempArmorWeights.Select(weight => TempSetBoxId(weight, tier))]);
            foreach (var weight in TempArmorWeights)
                yield return Gives(TempSetBoxId(weight, tier), [Piece(weight), .. TempArmorShared.Select(Piece)]);

            string Piece(string stem) => TempId(TierId(stem, tier));
        }
    }

    /// <summary>
    /// Gives sets every chance to 1, and OneOf then turns the list into a draw of exactly one
    /// entry.
    /// </summary>
    private static IEnumerable<BoxDef> CommonBoxes()
    {
        foreach (var tier in CommonBoxTiers)
        {
            foreach (var (kind, _, _) in CommonBoxKinds)
                yield return Gives(CommonBoxId(kind, tier), [.. CommonBoxContents(kind, tier)]) with { OneOf = true };
        }
    }

    /// <summary>
    /// Yields the boxes of each timed tier, then two that belong to no tier. Ids are built by the
    /// same MentorShop helpers that MentorWares uses for the items, so both sides have to keep to
    /// them.
    /// </summary>
    private static IEnumerable<BoxDef> MentorBoxes(BoxDef blessing)
    {
        foreach (var tier in MentorShop.TimedTiers)
        {
            yield return Pick(1, MentorShop.ArmorBoxId(tier),
                [.. MentorShop.ArmorWeights.Select(weight => MentorShop.SetBoxId(weight, tier))]);
            foreach (var weight in MentorShop.ArmorWeights)
                yield return Gives(MentorShop.SetBoxId(weight, tier), [Piece(weight), .. MentorShop.ArmorShared.Select(Piece)]);

            // From the tier that has attributes on, each weapon is a box in which its attribute is chosen.
            var attributed = MentorShop.Attributed(tier);
            yield return Pick(1, MentorShop.WeaponBoxId(tier),
                [.. MentorShop.WeaponStems.Select(stem => attributed ? MentorShop.WeaponKindBoxId(stem, tier) : Piece(stem))]);
            // Below the attribute tier the weapon box already named the weapons themselves, so
            // there are no boxes per weapon to define.
            if (!attributed)
                continue;

            foreach (var stem in MentorShop.WeaponStems)
            {
                // Each choice is the id of a timed weapon with one fixed attribute; MentorWares
                // makes an item under that id.
                yield return Pick(1, MentorShop.WeaponKindBoxId(stem, tier),
                    [.. MentorShop.AttrTypesOf(stem).Select(type => MentorShop.TimedAttrId(TierId(stem, tier), type))]);
            }

            string Piece(string stem) => MentorShop.TimedId(TierId(stem, tier));
        }

        yield return blessing with { Id = MentorShop.BlessingBoxBound };
        yield return Gives(MentorShop.ExpSpRuneBox,
            RewardRunes.ChannelOf(RewardRunes.KeyExpSp).ItemId(MentorShop.ExpSpRunePercent));
    }

    /// <summary>
    /// With neither PickCount nor OneOf set, certain entries of one piece mean that the box gives
    /// everything listed.
    /// </summary>
    private static BoxDef Gives(string id, params string[] itemIds) =>
        new(id, [.. itemIds.Select(itemId => Some(itemId, 1))]);

    /// <summary>
    /// The entries stay as Gives made them; only the count turns the box into a choice.
    /// </summary>
    private static BoxDef Pick(int count, string id, params string[] itemIds) => Gives(id, itemIds) with { PickCount = count };

    /// <summary>
    /// Equal minimum and maximum make the quantity fixed.
    /// </summary>
    private static BoxEntry Some(string itemId, int qty) => new(itemId, 1f, qty, qty);

    /// <summary>
    /// Chance 1 applies within the class: the training weapon box lists two entries, and a Fighter
    /// gets only the sword.
    /// </summary>
    private static BoxEntry For(BaseClass baseClass, string itemId) => new(itemId, 1f, ForClass: baseClass);
}
