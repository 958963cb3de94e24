using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The lowest rarity that is picked up, for each category of items. A row changes when the server has agreed.</summary>
internal sealed class PickupFilterWindow(BagState bag, ItemCommands items) : Window("PickupFilter", "Pick up — minimum rarity", 440, 290)
{
    private readonly List<(Button Button, ItemCategory Category)> rows = [];

    protected override int Revision => bag.PickupRevision;

    protected override void Build()
    {
        var body = Body(6);
        foreach (var category in ItemCatalog.PickupCategories)
            rows.Add((UiKit.TextButton(body, "", () => items.SetPickupFilter(category, Next(bag.PickupFilter(category))), 16).High(46), category));
    }

    protected override void Refresh()
    {
        foreach (var (button, category) in rows)
        {
            var lowest = bag.PickupFilter(category);
            UiKit.SetButtonText(button, lowest == ItemRarity.Common
                ? $"{category}:  take everything"
                : $"{category}:  {ItemLook.Coloured(lowest.ToString(), lowest)} and above");
        }
    }

    private static ItemRarity Next(ItemRarity lowest) => lowest >= ItemRarity.Mythic ? ItemRarity.Common : lowest + 1;
}
