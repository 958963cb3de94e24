using static Game.Shared.ItemCatalog;

namespace Game.Shared;

/// <summary>Copies that belong to one character: the newbie kit, which lasts a month, and a few supplies.</summary>
internal static class BoundCopies
{
    public static IEnumerable<ItemDef> All(IReadOnlyDictionary<string, ItemDef> items)
    {
        string[] newbieKit =
        [
            NewbieSword1H, NewbieDaggers, NewbieSword2H, NewbieBow, NewbieStaff, "wand_t1", NewbieLightBody, NewbieRobeBody,
            NewbieHelm, NewbieGloves, NewbieBoots, NewbieEarring, NewbieRing, NewbieNecklace,
        ];
        foreach (var id in newbieKit)
        {
            var piece = items[id];
            yield return Bound(piece, BoundId(id), NewbieKitLifetimeSeconds) with { BarName = "Newbie " + piece.Name };
        }

        foreach (var id in (string[])[ScrollReturnUltimate, ScrollResurrectUltimate, DashPotionM, InstantPotion])
            yield return BoundSupply(items[id]);
    }

    /// <summary>A copy that can be neither traded, bought nor sold.</summary>
    public static ItemDef Bound(ItemDef def, string id, int lifetimeSeconds = 0) => def with
    {
        Id = id,
        Tradable = false,
        BuyPriceOverride = NotSold,
        SellPriceOverride = 0,
        LifetimeSeconds = lifetimeSeconds,
    };

    public static ItemDef BoundSupply(ItemDef def) => Bound(def, BoundId(def.Id)) with
    {
        BarName = (def.BarName == "" ? def.Name : def.BarName) + " (Bound)",
    };
}
