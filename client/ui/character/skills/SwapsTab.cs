using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Moves points from one primary stat to another, for gold. The whole basket is paid at once.</summary>
internal sealed class SwapsTab(GameUi ui, SkillNames names, SwapBasket basket)
{
    private readonly GameBoot boot = ui.Boot;

    public void Fill(ScrollList list)
    {
        if (boot.Character.ActiveClass is not { } active || names.Line is not { } line)
        {
            list.Note("Waiting for your class ...");
            return;
        }
        if (active.Level < SkillCatalog.StatSwapLearnLevel)
        {
            list.Note($"Stat swaps unlock at level {SkillCatalog.StatSwapLearnLevel} — you are {active.Level}.");
            list.Note($"Each rung moves +1 into one stat and -1 out of another. {SkillCatalog.StatSwapMaxTotal} rungs, at most +{SkillCatalog.StatSwapMaxPerStat} on any one stat.");
            return;
        }
        var after = basket.AddTo(boot.Skills.Learned);
        var (owned, selected) = (SkillCatalog.StatSwapRungsOwned(boot.Skills.Learned), basket.Total);
        list.Note($"Rungs   {owned} / {SkillCatalog.StatSwapMaxTotal} committed{(selected >= 1 ? $"     + {selected} selected" : "")}", UiKit.Text);
        list.Note(owned + selected < SkillCatalog.StatSwapMaxTotal
            ? $"Next price   {SkillCatalog.StatSwapRungPrice(owned + selected):N0} Gold"
            : $"Next price   -   all {SkillCatalog.StatSwapMaxTotal} rungs are spoken for.");
        foreach (var id in SkillCatalog.StatSwapsFor(line.BaseClass, line.Discipline))
            if (SkillCatalog.Get(id) is { } skill && SkillCatalog.StatSwapOf(id) is { } stats)
                list.Rows.Add(RowOf(skill, stats.Up, stats.Down, after));

        var net = SkillCatalog.StatSwapNet(after).Where(entry => entry.Value != 0).OrderByDescending(entry => entry.Value)
            .Select(entry => $"{LabelOf(entry.Key)} {(entry.Value > 0 ? "+" : "")}{entry.Value}").ToArray();
        list.Note("Added:   " + (net.Length > 0 ? string.Join("  |  ", net) : "nothing yet."), UiKit.Text);
        if (selected == 0)
        {
            list.Note("Pick rungs with [+]. Nothing is charged until you confirm.");
            return;
        }
        var price = SkillCatalog.StatSwapPriceRange(owned, owned + selected);
        list.Rows.Add(new ListRow($"Confirm {selected} {(selected == 1 ? "rung" : "rungs")}   {price:N0} Gold"))
            .Button("Clear", basket.Clear, 84)
            .Button("Confirm", () => Pay(price));
        list.Note("[-] only takes back a selection. A rung you have PAID for is undone at the Mindwright, free, a whole pair at a time.");
    }

    private ListRow RowOf(SkillDef skill, SkillCatalog.SwapStat up, SkillCatalog.SwapStat down, Dictionary<string, int> after)
    {
        var (paid, selected) = (boot.Skills.Learned.GetValueOrDefault(skill.Id), basket[skill.Id]);
        var count = Math.Max(paid + selected, 1);
        var row = SkillRow.Make(ui, names, skill, $"{names.Title(skill)}      {LabelOf(up)} +{count}   {LabelOf(down)} -{count}", count)
            .Tinted(selected > 0 ? UiKit.Accent : paid > 0 ? UiKit.Text : UiKit.TextDim);
        row.Button("-", selected > 0 ? () => basket.Change(skill.Id, -1) : null, 52);
        var chosen = row.Aside(new Label(selected > 0 ? $"{paid} (+{selected})" : paid.ToString(), 15, selected > 0 ? UiKit.Accent : UiKit.TextDim, TextAlign.Center));
        chosen.Wide(64);
        var allowed = SkillCatalog.StatSwapConflict(skill.Id, paid + selected + 1, after) == null;
        return row.Button("+", allowed ? () => basket.Change(skill.Id, 1) : null, 52);
    }

    private void Pay(long price)
    {
        if (boot.Character.Gold < price)
        {
            boot.Log.Warn($"That costs {price:N0} Gold — you have {boot.Character.Gold:N0}.");
            return;
        }
        boot.SkillCommands.BuyStatSwaps(basket.ToPurchase());
        basket.Clear();
    }

    private static string LabelOf(SkillCatalog.SwapStat stat) => stat == SkillCatalog.SwapStat.Men ? "SPT" : stat.ToString().ToUpperInvariant();
}
