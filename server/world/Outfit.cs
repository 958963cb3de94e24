using Game.Shared;

namespace Game.Server;

/// <summary>What a character wears, as the rules of fighting see it.</summary>
internal sealed class Outfit
{
    private readonly (InventoryItemDto Item, ItemDef Def, float Worth)[] pieces;

    public Outfit(Bag bag, int level)
    {
        pieces = [.. bag.Worn.Select(worn => (worn.Item, worn.Def, GradePenalty.Factor(worn.Def, level)))];
        foreach (var (_, def, _) in pieces)
        {
            if (def.Slot == EquipSlot.Weapon)
                Weapon = def;
            else if (def.Slot == EquipSlot.Shield)
                Shield = def;
            else if (def.ArmorSlot == ArmorSlot.Body)
                Body = def;
        }
        Set = ArmorSetCatalog.Get(Body?.SetId) is { } set && set.Slots.All(slot => Wears(slot, set.SetIdAt(slot))) ? set : null;
    }

    public ItemDef? Weapon { get; }
    public ItemDef? Shield { get; }
    public ItemDef? Body { get; }

    /// <summary>Null unless all of its pieces are worn.</summary>
    public ArmorSetDef? Set { get; }
    public WeaponType WeaponType => Weapon?.WeaponType ?? WeaponType.None;
    public ArmorWeight Weight => Body?.Weight ?? ArmorWeight.None;

    public bool Satisfies(ArmorWeights armour, ShieldGate shield) => ArmorGate.Satisfies(Weight, Shield != null, armour, shield);

    public bool Wears(Predicate<ItemDef> what) => Array.Exists(pieces, piece => what(piece.Def));

    /// <summary>Of all pieces, weakened where they are above the wearer's grade.</summary>
    public float Sum(Func<ItemDef, float> bonus, Func<ItemDef, int, int>? perEnchant = null) =>
        pieces.Sum(piece => (bonus(piece.Def) + (perEnchant?.Invoke(piece.Def, piece.Item.Enchant) ?? 0)) * piece.Worth);

    public void AddTo(Bonuses bonuses)
    {
        foreach (var (item, _, worth) in pieces)
            foreach (var attribute in item.Attributes ?? [])
                bonuses.Add(AttributeSystem.ToStatMods(attribute).Scaled(worth));
        if (Shield != null)
            bonuses.Add(new StatMods { CritRateResist = Shield.ShieldCritDefense });
        if (Set is not { } set)
            return;
        // A set is as good as its weakest piece.
        var least = pieces.Where(piece => piece.Def.Slot == EquipSlot.Armor).Min(piece => piece.Worth);
        bonuses.Add(set.Mods.Scaled(least));
        bonuses.Add(ToMods(set.Bonus) with { PDefPct = set.DefencePct * least, CastSpeedPct = set.CastSpeedPct * least });
        if (Shield?.SetId == set.Id)
            bonuses.Add(set.ShieldBonus.Scaled(least));

        StatMods ToMods(ClassFlatBonus flat) => new StatMods
        {
            Con = flat.Con, Atk = flat.Atk, Wit = flat.Wit, Agi = flat.Agi, MaxHp = flat.MaxHp, MaxMp = flat.MaxMp,
            PDef = flat.Defence, PAtk = flat.Attack, Evasion = flat.Evasion, Accuracy = flat.Accuracy,
        }.Scaled(least);
    }

    private bool Wears(ArmorSlot slot, string setId) =>
        Array.Exists(pieces, piece => piece.Def.Slot == EquipSlot.Armor && piece.Def.ArmorSlot == slot && piece.Def.SetId == setId);
}
