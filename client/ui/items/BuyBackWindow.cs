/*
 * Lists the items that the player can buy back and sends the chosen one to the server. Refresh
 * rebuilds all rows from the bag's buy-back array, dims those that cost more than the player's
 * Gold, and closes the window once no dialog is open. Take passes a click on through the place
 * guard.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What the player sold last, for the same price.</summary>
internal sealed class BuyBackWindow(GameUi ui) : Window("BuyBack", "Buy Back", 660, 500)
{
    private readonly GameBoot boot = ui.Boot;
    private Label title = null!;
    private ScrollList list = null!;
    private PlaceGuard places;

    public override bool IsConversation => true;

    /// <summary>
    /// Includes whether a dialog is open, so that its end leads to a Refresh, which then closes the
    /// window.
    /// </summary>
    protected override int Revision => HashCode.Combine(boot.Bag.BuyBack, boot.Character.Gold, boot.Talk.Dialog == null,
        ui.ItemOrder.Revision, ui.Icons.Revision);

    protected override void Build()
    {
        title = UiKit.Label(Inner, "", 17, UiKit.TextDim, TextAlign.MiddleLeft).Place(Anchor.TopLeft, new(18, -50), new(600, 24));
        list = Add(new ScrollList(3)).Stretch(16, 86, 12, 14);
    }

    protected override void Refresh()
    {
        if (boot.Talk.Dialog == null)
        {
            Close();
            return;
        }
        title.Text = $"Buy back — you have {boot.Character.Gold:N0} Gold";
        list.Rows.Clear();
        foreach (var entry in ui.ItemOrder.Sorted(boot.Bag.BuyBack))
        {
            var def = ItemCatalog.Get(entry.DefId);
            // An entry is bought back as a whole: 3 pieces at 50 cost 150. The name gets its
            // rarity colour only if the player can pay this total.
            var total = entry.UnitPrice * entry.Quantity;
            var name = ItemLook.Enchanted(entry.Enchant, entry.Name);
            if (def != null && boot.Character.Gold >= total)
                name = ItemLook.Coloured(name, def.Rarity);
            var row = list.Rows.Add(new ItemRow(ui.Icons));
            // The click carries the entry's own index, because the rows are sorted and a row's
            // position says nothing about it.
            row.Show(def, $"{name}{(entry.Quantity >= 2 ? $"   x{entry.Quantity}" : "")}", $"{total:N0} Gold", 44,
                () => Take(entry.Index)).Dim(boot.Character.Gold < total);
        }
        if (boot.Bag.BuyBack.Length == 0)
            list.Note("Nothing to buy back — sell something first.");
    }

    private void Take(int index)
    {
        // The request goes out only if the guard accepts the click for the present array and time.
        if (places.Take(boot.Bag.BuyBack, Ui!.Time))
            boot.Services.BuyBackItem(index);
    }
}
