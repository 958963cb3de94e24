/*
 * Holds the controls for one family of buffs: a switch for potions, one for scrolls and a button
 * that steps through the highest rarity allowed. Load fills them from the stored settings, and
 * ToSetting reads them back for AutoPotionsWindow.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>One family of buffs: what may be spent to keep it up, and how dear that may be.</summary>
internal sealed class UpkeepRow
{
    private readonly string family;
    /// <summary>
    /// Highest takes the last entry and NextRarity steps forward, so both rely on the order running
    /// from cheap to dear.
    /// </summary>
    private readonly List<ItemRarity> rarities;
    private readonly OnOffButton potion, scroll;
    private readonly Button rarity;
    private ItemRarity dearest;

    public UpkeepRow(Element list, string family, string name)
    {
        this.family = family;
        rarities = BuffConsumables.RaritiesOf(family);
        var row = list.Add(new ListRow(name) { CatchesInput = false });
        potion = Spend(row, "Potion  ", BuffForm.Potion, "no potion");
        scroll = Spend(row, "Scroll  ", BuffForm.Scroll, "no scroll");
        rarity = row.Aside(UiKit.TextButton(row, "", NextRarity, 14)).Size(190, 34);
        // With one rarity there is nothing to step through, and with none NextRarity would divide
        // by zero.
        rarity.Interactable = rarities.Count >= 2;
        // The setter writes on the button, so the button has to exist first.
        Dearest = Highest;
    }

    private ItemRarity Highest => rarities.Count > 0 ? rarities[^1] : ItemRarity.Common;

    /// <summary>
    /// Set this and not the field, or the caption keeps the old rarity.
    /// </summary>
    private ItemRarity Dearest
    {
        get => dearest;
        set
        {
            dearest = value;
            UiKit.SetButtonText(rarity, $"max rarity:  {value}");
        }
    }

    public void Load(AutoBuffDto[]? settings)
    {
        // A family without a stored entry gets both switches off and the highest rarity. A stored
        // rarity that the family does not have also becomes the highest.
        var own = Array.Find(settings ?? [], setting => setting.Family == family);
        potion.On = own is { Potion: true };
        scroll.On = own is { Scroll: true };
        Dearest = own != null && rarities.Contains(own.MaxRarity) ? own.MaxRarity : Highest;
    }

    public void Reset() => Load(null);

    public AutoBuffDto ToSetting() => new(family, potion.On, scroll.On, Dearest);

    // After the dearest comes the cheapest again.
    private void NextRarity() => Dearest = rarities[(rarities.IndexOf(Dearest) + 1) % rarities.Count];

    /// <summary>
    /// A form that the family lacks still gets its button, but disabled, so Load and ToSetting need
    /// no special case. It reads the field family, which the constructor sets beforehand.
    /// </summary>
    private OnOffButton Spend(ListRow row, string caption, BuffForm form, string missing)
    {
        var button = new OnOffButton(row, caption, 14);
        row.Aside(button.Button).Size(112, 34);
        if (!BuffConsumables.HasForm(family, form))
            button.Disable(missing);
        return button;
    }
}
