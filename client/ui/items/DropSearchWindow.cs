/*
 * Searches for items by name and filters, then shows which creatures drop the chosen one. The two
 * views share one area, and shownItem says which is visible. The candidates come from the local
 * catalogue, cut down to the droppable ids that a background task collects. LookUp asks the server
 * about an item, and the answer arrives later through the bag's state, where the changed revision
 * leads to a Refresh and ShowSources. A new text or filter goes back to the candidates.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Finds the items that creatures drop, and asks the server which ones drop a chosen item.</summary>
internal sealed class DropSearchWindow(BagState bag, ItemCommands items, IconLibrary icons) : Window("DropSearch", "Where does it drop?", 660, 560)
{
    /// <summary>
    /// Limits the rows that are built, not the search: the note still gives the full number of
    /// matches.
    /// </summary>
    private const int MostCandidates = 60;
    private const float Bar = UiKit.TitleBarHeight;

    /// <summary>
    /// In these three lists null stands for "any" and comes first, so the starting place 0 filters
    /// nothing.
    /// </summary>
    private static readonly ItemCategory?[] Categories = [null, ItemCategory.Gear, ItemCategory.Use, ItemCategory.Mats, ItemCategory.Quest, ItemCategory.Boxes];
    private static readonly ItemRarity?[] Rarities = [null, .. Enum.GetValues<ItemRarity>().Select(rarity => (ItemRarity?)rarity)];
    private static readonly string?[] Grades = [null, .. GradePenalty.GradeNames];

    // Looks through the whole world once.
    private static readonly Lazy<Task<HashSet<string>>> Droppable = new(() => Task.Run(() => DropIndex.Build().Sources.Select(source => source.ItemId).ToHashSet()));

    private int category, rarity, grade;   // places in the lists above
    /// <summary>
    /// The id of the item whose sources are shown, or null while the candidates are.
    /// </summary>
    private string? shownItem;
    private TextField search = null!;
    private Button back = null!, categoryButton = null!, rarityButton = null!, gradeButton = null!;
    private Label note = null!;
    private ScrollList list = null!;
    private DropTable table = null!;

    /// <summary>
    /// The first read starts the background search. Its completion changes the revision, which
    /// replaces the waiting note with the candidates.
    /// </summary>
    protected override int Revision => HashCode.Combine(bag.DropLookupRevision, Droppable.Value.IsCompleted, icons.Revision);

    /// <summary>
    /// Needs the search field, which exists only once Build has run.
    /// </summary>
    public override void Opened()
    {
        Update();
        search.Focus();
    }

    protected override void Build()
    {
        search = UiKit.InputField(Inner, "type an item name...", size: 17).Place(Anchor.TopLeft, new(16, -6 - Bar), new(514, 44));
        search.Changed += _ => BackToCandidates();
        search.Submitted += _ => TakeBest();
        back = UiKit.TextButton(Inner, "Back", BackToCandidates, 15).Place(Anchor.TopRight, new(-16, -6 - Bar), new(108, 44));
        // Each click goes one place on and wraps round: with six categories, place 5 is followed
        // by 0.
        categoryButton = Filter(0, () => category = (category + 1) % Categories.Length);
        rarityButton = Filter(1, () => rarity = (rarity + 1) % Rarities.Length);
        gradeButton = Filter(2, () => grade = (grade + 1) % Grades.Length);
        note = UiKit.Label(Inner, "", 14, UiKit.TextDim, TextAlign.MiddleLeft).Place(Anchor.TopLeft, new(18, -98 - Bar), new(624, 22));
        list = Add(new ScrollList(2)).Stretch(16, Bar + 126, 12, 12);
        // The table only remembers a new order. MarkStale brings about the Refresh that shows the
        // rows in it.
        table = Add(new DropTable(MarkStale)).Stretch(16, Bar + 124, 12, 12);
    }

    protected override void Refresh()
    {
        UiKit.SetButtonText(categoryButton, $"Type: {Categories[category]?.ToString() ?? "any"}");
        UiKit.SetButtonText(rarityButton, $"Rarity: {Rarities[rarity]?.ToString() ?? "any"}");
        UiKit.SetButtonText(gradeButton, $"Grade: {Grades[grade] ?? "any"}");
        table.Visible = back.Visible = shownItem != null;
        list.Visible = shownItem == null;
        if (shownItem == null)
            ShowCandidates();
        else
            ShowSources(shownItem);
    }

    private Button Filter(int place, Action next)
    {
        // Three buttons and two gaps of 6 fill 628, so each is about 205.3 wide and the second
        // starts at about 227.3.
        const float width = (628 - 12) / 3f;
        return UiKit.TextButton(Inner, "", () =>
        {
            next();
            BackToCandidates();
        }, 15).Place(Anchor.TopLeft, new(16 + place * (width + 6), -56 - Bar), new(width, 36));
    }

    private void BackToCandidates()
    {
        shownItem = null;
        list.Scroll.ToTop();
        MarkStale();
    }

    private void ShowCandidates()
    {
        list.Rows.Clear();
        // Candidates reads the task's Result, which would block the interface if the search were
        // still running.
        if (!Droppable.Value.IsCompletedSuccessfully)
        {
            note.Text = "Looking around the world...";
            return;
        }
        var found = Candidates();
        note.Text = found.Count == 0 ? "Nothing matches. Clear a filter, or check the spelling."
            : found.Count > MostCandidates ? $"showing {MostCandidates} of {found.Count} — narrow it with the filters above."
            : $"{found.Count} item(s) — tap one to see where it drops.";
        foreach (var def in found.Take(MostCandidates))
        {
            var kind = ItemCatalog.RarityLabel(def) is { Length: > 0 } label ? $"{label} / {ItemCatalog.GradeLabel(def)}" : ItemCatalog.GradeLabel(def);
            list.Rows.Add(new ItemRow(icons)).Show(def, $"{def.Name}   <color=#8A8F98>{kind}</color>", "", 34, () => LookUp(def));
        }
    }

    /// <summary>
    /// All conditions must hold, and an empty text matches everything. Also used by TakeBest, so
    /// Enter picks the row that the list shows first.
    /// </summary>
    private List<ItemDef> Candidates()
    {
        var text = search.Text.Trim();
        var droppable = Droppable.Value.Result;
        // Without a category, quest items are left out and appear only under Quest. A grade label
        // that names several grades with slashes matches each of them. False sorts before true, so
        // names that begin with the text come first: for "sword", "Sword of Dawn" stands before
        // "Long Sword". Within both groups the order is alphabetical.
        return
        [
            .. ItemCatalog.AllItems
                .Where(def => droppable.Contains(def.Id)
                    && (text.Length == 0 || DropIndex.Matches(def.Id, text))
                    && (Categories[category] is { } kind ? ItemCatalog.CategoryOf(def) == kind : !ItemCatalog.IsQuestItem(def))
                    && (Rarities[rarity] is not { } wanted || def.Rarity == wanted)
                    && (Grades[grade] is not { } letter || ItemCatalog.GradeLabel(def).Split('/').Contains(letter)))
                .OrderBy(def => text.Length > 0 && !def.Name.StartsWith(text, StringComparison.OrdinalIgnoreCase))
                .ThenBy(def => def.Name, StringComparer.OrdinalIgnoreCase),
        ];
    }

    private void TakeBest()
    {
        if (Droppable.Value.IsCompletedSuccessfully && Candidates() is [var best, ..])
            LookUp(best);
    }

    private void LookUp(ItemDef def)
    {
        // Switches the view at once, before the answer is there. Until then ShowSources shows an
        // empty table and a waiting note.
        shownItem = def.Id;
        table.ToTop();
        items.LookupDrops(def.Id);
        MarkStale();
    }

    private void ShowSources(string itemId)
    {
        var answer = bag.DropLookup;
        // The stored answer may still belong to an earlier item, so it is searched for this id.
        var found = Array.Find(answer?.Items ?? [], item => item.ItemId == itemId);
        table.Show(found?.Sources ?? []);
        // Three cases: the item is in the answer; the answer was for this very id but lacks it, so
        // nothing drops it; or the answer is for something else or not there yet.
        note.Text = found != null ? $"{Markup.Literal(found.Name)} — {found.Sources.Length} source(s), sorted by {table.SortedBy}"
            : answer?.Query == itemId ? $"{ItemLook.NameOf(itemId)} — nothing in the world drops it. It may be craft-only, vendor-only or quest-only."
            : $"Looking up {ItemLook.NameOf(itemId)}...";
    }
}
