/*
 * Makes the items of the mentor shop by copying existing gear and supplies under new ids and
 * adding the boxes that lead to them. All goes through the timed tiers first, then permanent
 * pieces, bound supplies and two single boxes. What each box opens into is set in
 * BoxCatalog.MentorBoxes, which builds its ids with the same MentorShop helpers. The base items
 * must therefore be in the dictionary before All is enumerated.
 */
using static Game.Shared.ItemCatalog;

namespace Game.Shared;

/// <summary>
/// What mentors buy for their certificates: Mythic gear for some days, weapons with a chosen attribute at its best,
/// and permanent pieces.
/// </summary>
internal static class MentorWares
{
    /// <summary>
    /// The 7 days are fixed text, while the real limit comes from MentorShop.BoxLifetimeSeconds, so
    /// the two have to change together.
    /// </summary>
    private const string BoxTerms = " The box lasts 7 days unopened. Bound: cannot be traded, sold or broken.";

    public static IEnumerable<ItemDef> All(IReadOnlyDictionary<string, ItemDef> items)
    {
        foreach (var tier in MentorShop.TimedTiers)
        {
            foreach (var ware in TimedArmor(items, tier))
                yield return ware;
            foreach (var ware in TimedWeapons(items, tier))
                yield return ware;
        }

        string[] permanent =
            [.. MentorShop.WeaponStems, .. MentorShop.ArmorWeights, .. MentorShop.ArmorShared, .. MentorShop.JewelStems];
        foreach (var stem in permanent)
        {
            // Bound is called without a lifetime here, which leaves it at 0, unlike the timed
            // copies.
            var piece = Piece(items, TierId(stem, MentorShop.PermanentTier));
            yield return BoundCopies.Bound(piece, MentorShop.PermanentId(piece.Id));
        }

        foreach (var id in MentorShop.NewBoundConsumables)
            yield return BoundCopies.BoundSupply(Piece(items, id));
        // Only the item is made here; BoxCatalog puts the contents of the unbound box under the
        // same id.
        yield return BoundCopies.Bound(Piece(items, BoxBuffScrolls), MentorShop.BlessingBoxBound);
        yield return ExpSpRuneBox();
    }

    private static IEnumerable<ItemDef> TimedArmor(IReadOnlyDictionary<string, ItemDef> items, int tier)
    {
        var days = MentorShop.TimedDays(tier);
        var letter = TierLetter(tier);
        // The pieces are made once per tier, and the set boxes share them: helmet, gloves, boots
        // and shield are the same items whichever weight is chosen.
        foreach (var stem in MentorShop.ArmorWeights.Concat(MentorShop.ArmorShared))
            yield return Timed(Piece(items, TierId(stem, tier)), tier);

        yield return Box(MentorShop.ArmorBoxId(tier), $"Mentor {letter} Armor Box ({days}d)",
            $"Choose ONE {letter}-grade Mythic set — heavy, light or robe — with helmet, gloves, boots and shield, the set bonus "
            + $"included. Every piece lasts {days} days from the moment it is yours.");
        foreach (var weight in MentorShop.ArmorWeights)
        {
            var body = Piece(items, TierId(weight, tier)).Name;
            yield return Box(MentorShop.SetBoxId(weight, tier), $"Mentor {body} Set ({days}d)",
                $"Opens into a {body}, helmet, gloves, boots and shield, each lasting {days} days.");
        }
    }

    /// <summary>
    /// Below the attribute tier each weapon gives one timed copy. From it on, each gives one copy
    /// per attribute in its pool and a box to choose among them, with no plain copy.
    /// </summary>
    private static IEnumerable<ItemDef> TimedWeapons(IReadOnlyDictionary<string, ItemDef> items, int tier)
    {
        var days = MentorShop.TimedDays(tier);
        var attributed = MentorShop.Attributed(tier);
        foreach (var stem in MentorShop.WeaponStems)
        {
            var weapon = Piece(items, TierId(stem, tier));
            if (!attributed)
            {
                yield return Timed(weapon, tier);
                continue;
            }

            var pool = AttributeSystem.PoolFor(weapon);
            // The items below come from the weapon's pool, but the choices in BoxCatalog come from
            // AttrTypesOf. Both must hold the same types in the same order, or a box could name an
            // item that was never made.
            if (!Array.ConvertAll(pool, range => range.Type).AsSpan().SequenceEqual(MentorShop.AttrTypesOf(stem)))
                throw new InvalidOperationException($"Mentor shop: '{weapon.Id}' pool differs from its stem's.");

            foreach (var range in pool)
            {
                // Timed sets the binding and lifetime, then the id and name are replaced. The new
                // id starts from the plain weapon's id, as in BoxCatalog, not from the timed one.
                // The attribute takes the top of its range for this tier.
                yield return Timed(weapon, tier) with
                {
                    Id = MentorShop.TimedAttrId(weapon.Id, range.Type),
                    Name = $"{weapon.Name} - {AttributeSystem.DisplayName(range.Type)}",
                    FixedAttributes = [new ItemAttribute(range.Type, range.At(AttributeSystem.TierOf(tier)).High)],
                };
            }

            yield return Box(MentorShop.WeaponKindBoxId(stem, tier), $"Mentor {weapon.Name} Box ({days}d)",
                $"Choose the {weapon.Name}'s attribute, already at its maximum. The weapon lasts {days} days.");
        }

        var letter = TierLetter(tier);
        yield return Box(MentorShop.WeaponBoxId(tier), $"Mentor {letter} Weapon Box ({days}d)",
            $"Choose ONE {letter}-grade Mythic weapon{(attributed ? ", then its attribute at the maximum" : "")}. "
            + $"It lasts {days} days from the moment it is yours.");
    }

    /// <summary>
    /// Built apart from Box because it has no lifetime of its own and carries the seconds that its
    /// rune will last. The percent is the constant from which BoxCatalog derives the rune's item
    /// id, so the name and the content agree.
    /// </summary>
    private static ItemDef ExpSpRuneBox()
    {
        const int percent = MentorShop.ExpSpRunePercent;
        var rune = RewardRunes.ChannelOf(RewardRunes.KeyExpSp).NameAt(percent);
        return new ItemDef(MentorShop.ExpSpRuneBox, $"{rune} Box (1d)", EquipSlot.Box, ItemGrade.F, ItemRarity.Rare,
            Tradable: false, BuyPriceOverride: NotSold, SellPriceOverride: 0, GrantsRuneSeconds: RewardRunes.DefaultSeconds,
            Description: $"Opens to a {rune} lasting 24 hours: +{percent}% experience AND SP from monsters. Bound.");
    }

    /// <summary>
    /// Fails with the missing id in the message, so a stem or tier without an item is found while
    /// the list is built.
    /// </summary>
    private static ItemDef Piece(IReadOnlyDictionary<string, ItemDef> items, string id) =>
        items.GetValueOrDefault(id) ?? throw new InvalidOperationException($"Mentor shop: no '{id}'.");

    /// <summary>
    /// Days become seconds: 3 days give 259,200.
    /// </summary>
    private static ItemDef Timed(ItemDef piece, int tier) =>
        BoundCopies.Bound(piece, MentorShop.TimedId(piece.Id), MentorShop.TimedDays(tier) * 86400);

    private static ItemDef Box(string id, string name, string description) =>
        new(id, name, EquipSlot.Box, ItemGrade.F, ItemRarity.Epic,
            Tradable: false, BuyPriceOverride: NotSold, SellPriceOverride: 0, NoAttributes: true,
            LifetimeSeconds: MentorShop.BoxLifetimeSeconds, Description: description + BoxTerms);
}
