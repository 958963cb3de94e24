/*
 * Draws the material page: one box per group, with a cell for each material showing its icon, name
 * and count. The counts come from the stock handed in, so the caller decides which stores are
 * included. Fill adds to the list without clearing it.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>How much there is of every material.</summary>
internal sealed class MaterialPage(IconLibrary icons, ScrollList list, IReadOnlyDictionary<string, long> stock)
{
    public void Fill()
    {
        Add("Base materials", Crafting.MaterialTypes.Select(Crafting.MaterialId));
        AddRungs("Nightsilver (weapons, earrings, rings)", Crafting.NightsilverId);
        AddRungs("Nightsilk (armour, shields, necklaces)", Crafting.NightsilkId);
        Add("Alloy and volcanic", [ItemCatalog.VolcanicAsh, Crafting.AlloyId, ItemCatalog.VolcanicStone, ItemCatalog.VolcanicBar]);
        Add("Essence", Crafting.EssenceIds);
        // Parts come from the stock itself, so just those held appear. They sort by the ending
        // from the last "_t" on, then by id: "part_b_t1" comes before "part_a_t2". An id without
        // that ending sorts by its whole text, as Math.Max turns the -1 into 0.
        Add("Parts", stock.Keys.Where(id => id.StartsWith("part_", StringComparison.Ordinal)).OrderBy(id => id[Math.Max(0, id.LastIndexOf("_t", StringComparison.Ordinal))..]).ThenBy(id => id));
    }

    private void Add(string title, IEnumerable<string> ids) => Add(title, ids.Select(id => (id, ItemLook.NameOf(id))));

    private void AddRungs(string title, Func<int, string> id) =>
        Add(title, Enumerable.Range(0, Crafting.RefineRungs).Select(rung => (id(rung), rung == 0 ? "Normal" : Crafting.RefineRungPrefix[rung].Trim())));

    private void Add(string title, IEnumerable<(string Id, string Label)> materials)
    {
        var box = list.Rows.Add(new Column(6) { Padding = new(10, 8, 10, 8), Color = UiKit.PanelLight, Radius = 5 });
        box.Add(new Label(title, 16, UiKit.Text));
        var cells = box.Add(new FlowBox(6));
        foreach (var (id, label) in materials)
            AddCell(cells, id, label);
        // Happens for a group without any ids, such as parts when none are held; the fixed groups
        // list their materials even at a count of 0.
        if (cells.Children.Count == 0)
            box.Add(new Label("none held", 14, UiKit.TextDim));
    }

    private void AddCell(FlowBox cells, string id, string label)
    {
        // An id that is not in stock counts as 0 and its cell is faded.
        var (def, count) = (ItemCatalog.Get(id), stock.GetValueOrDefault(id));
        var cell = cells.Add(new Row(6) { Padding = new(2, 2, 10, 2), Color = UiKit.BarBg, Radius = 5 });
        cell.Alpha = count > 0 ? 1 : 0.6f;
        var slot = cell.Add(new ItemSlot(icons) { PassThrough = true }.Size(28, 28));
        slot.Show(def, id);
        var name = def == null ? label : ItemLook.Coloured(label, def.Rarity);
        cell.Add(new Label($"{name} {(count > 0 ? $"{count:N0}" : "<color=#8A9099>0</color>")}", 14, UiKit.Text) { Align = Align.Center });
    }
}
