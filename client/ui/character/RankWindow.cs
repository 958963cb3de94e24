/*
 * Shows one leaderboard per category and, on a last tab, the titles that the player can wear.
 * Choosing a tab runs Select, which drops the old board and asks for a new one; the answer only
 * stores the board. Refresh then builds the rows from the chosen tab and that board, so state that
 * the rows depend on also belongs in Revision. Wearing a title goes out through TitleCommands, and
 * the list follows once TitleState changes.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Who leads in what, and which of the titles won that way the player wears.</summary>
internal sealed class RankWindow(TitleState titles, TitleCommands titleCommands) : Window("Rank", "Leaderboards", 700, 640)
{
    /// <summary>
    /// The index just past the last category. It relies on Build appending "Titles" after the
    /// categories: with five of them, tabs 0 to 4 are boards and 5 is this one.
    /// </summary>
    private static readonly int TitlesTab = Leaderboards.Categories.Length;

    private ScrollList list = null!;
    private LeaderboardDto? board;
    /// <summary>
    /// No tab has the index -1, so the first Refresh counts as a change of tab and starts at the
    /// top.
    /// </summary>
    private int tab, shownTab = -1;

    /// <summary>
    /// The revision of the titles counts only while their tab is chosen, so a change of titles does
    /// not rebuild a board.
    /// </summary>
    protected override int Revision => HashCode.Combine(tab, board, tab == TitlesTab ? titles.Revision : 0);

    /// <summary>
    /// Selecting the same tab again fetches its board anew at each opening.
    /// </summary>
    public override void Opened() => Select(tab);

    protected override void Build()
    {
        string[] names = [.. Leaderboards.Categories.Select(Leaderboards.Label), "Titles"];
        Add(new Tabs(names, Select, 13)).StretchTop(12, UiKit.TitleBarHeight + 8, 12, 36);
        list = Add(new ScrollList()).Stretch(12, UiKit.TitleBarHeight + 54, 8, 12);
    }

    protected override void Refresh()
    {
        list.Rows.Clear();
        if (tab == TitlesTab)
            ShowTitles();
        else if (board == null)
            list.Note("Loading…");
        else if (board.Entries is not { Count: > 0 } entries)
            list.Note("No one has ranked here yet.");
        else
            foreach (var entry in entries)
                list.Rows.Add(RowOf(entry, board.Category));
        // Rows that replace "Loading…" on the same tab keep the scroll position; only another tab
        // starts at the top. This compares with the previous tab, so shownTab must be set
        // afterwards.
        list.Refit(toTop: tab != shownTab);
        shownTab = tab;
    }

    // Boards are fetched anew each time. An answer for a tab that the player has left comes too late.
    private void Select(int chosen)
    {
        // Both are set before the request: the rows of the old board must not stand under the new
        // tab, and the callback compares its own tab with this field.
        tab = chosen;
        board = null;
        if (chosen == TitlesTab)
            return;
        // The titles have no category, and their index would run past the end of the array, hence
        // the return above.
        var category = Leaderboards.Categories[chosen];
        titleCommands.RequestLeaderboard(category, answer =>
        {
            if (tab == chosen && answer.Category == category)
                board = answer;
        });
    }

    private static ListRow RowOf(LeaderboardEntry entry, string category)
    {
        var first = entry.Rank == 1;
        // The colour comes from the category of the board, not from the entry. Name and title go
        // through Markup.Literal before they are put among the tags.
        var title = string.IsNullOrEmpty(entry.Title) ? "" : $"   <color=#{TitleCatalog.ColorHex(category)}>«{Markup.Literal(entry.Title)}»</color>";
        var row = new ListRow($"{SheetText.Dim($"#{entry.Rank}")}<indent=52>{Markup.Literal(entry.Name)}   {SheetText.Dim($"Lv {entry.Level}")}{title}</indent>", height: 38)
            .Tinted(first ? UiKit.Good : UiKit.Text);
        // Categories without a case in ValueOf give an empty text, and their rows get no value at
        // the side.
        if (ValueOf(category, entry.Value) is { Length: > 0 } value)
            row.Aside(new Label(value, 16, first ? UiKit.Good : UiKit.Text));
        row.CatchesInput = false;
        return row;
    }

    /// <summary>
    /// Online time is divided as seconds and rounded down: 7384 gives 2 hours, and the remaining
    /// 184 seconds give 3 minutes, so "2h 3m".
    /// </summary>
    private static string ValueOf(string category, long value) => category switch
    {
        "gold" => $"{value:N0} Gold",
        "pvp" or "pk" => value == 1 ? "1 kill" : $"{value} kills",
        "online" => $"{value / 3600}h {value % 3600 / 60}m",
        _ => "",
    };

    private void ShowTitles()
    {
        // The empty id stands for wearing nothing, so this row is the worn one while titles.Worn
        // is empty.
        AddTitle("No title", "", "");
        foreach (var id in titles.Held)
            AddTitle(Written(TitleCatalog.Text(id), TitleCatalog.ColorHex(id)), TitleCatalog.Source(id), id);
        var hasOwn = !string.IsNullOrEmpty(titles.Custom);
        if (titles.MayWrite && hasOwn)
            AddTitle(Written(titles.Custom, TitleCatalog.HexOrDefault(titles.CustomColor)), "your own", TitleCatalog.Custom);
        if (titles.Held.Length == 0 && !hasOwn)
            list.Note("You hold no titles yet. Reach #1 on any board and its title becomes yours to wear — for as long as you hold the top spot.", size: 15);
        if (titles.MayWrite)
            list.Note($"""
                You may name yourself:  /title <text>   ({TitleCatalog.MaxCustomLength} characters)
                /titlecolor <colour>  —  {TitleCatalog.PaletteNames()}
                Rank titles are earned, not written.
                """, size: 14);
    }

    private static string Written(string title, string hex) => $"<color=#{hex}>«{Markup.Literal(title)}»</color>";

    private void AddTitle(string text, string source, string id)
    {
        // Compares ids, not texts. The button sends the id either way, and the mark moves only
        // when titles.Worn has changed and the rows are rebuilt.
        var worn = titles.Worn == id;
        list.Rows.Add(new ListRow(source.Length > 0 ? $"{text}   — {source}" : text))
            .Tinted(worn ? UiKit.Good : UiKit.Text)
            .Button(worn ? "Worn" : "Wear", () => titleCommands.SetTitle(id));
    }
}
