/*
 * A table of drop sources with clickable headers. A click goes to SortBy, which stores the column
 * and direction and calls changed. It does not sort anything itself: the owner is expected to call
 * Show again, which sorts a copy of the rows and rebuilds them. Columns sets the headers, the
 * widths and the words that SortedBy puts together for the owner's note.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The creatures that drop an item, in columns by which the player can sort.</summary>
internal sealed class DropTable : Element
{
    private const float RowWidth = 618;
    private const int ChanceColumn = 4;

    /// <summary>
    /// The shares add up to 1. A column's place here is also its number in ChanceColumn, in Compare
    /// and in the cells of AddRow, so a change of order has to be made in all of them.
    /// </summary>
    private static readonly (string Header, float Share, string Name)[] Columns =
        [("Creature", 0.3f, "creature"), ("Lvl", 0.1f, "level"), ("Rank", 0.16f, "rank"), ("Where", 0.26f, "location"), ("Per kill", 0.18f, "chance")];

    private readonly Button[] headers = new Button[Columns.Length];
    private readonly ScrollList list;
    private readonly Action changed;
    private int sortColumn = ChanceColumn;
    private bool descending = true;

    /// <param name="changed">The player chose another order: the table wants to be shown anew.</param>
    public DropTable(Action changed) : base("DropTable")
    {
        this.changed = changed;
        for (var i = 0; i < Columns.Length; i++)
        {
            // Each handler needs its own copy. The loop variable is shared, and after the loop it
            // would hold the number of columns for all of them.
            var column = i;
            headers[i] = UiKit.TextButton(this, Columns[i].Header, () => SortBy(column), 14).Place(Anchor.TopLeft, new(LeftOf(i), 0), new(WidthOf(i), 26));
        }
        list = Add(new ScrollList(1)).Stretch(top: 30);
    }

    public string SortedBy => $"{Columns[sortColumn].Name} {(descending ? "(high to low)" : "(low to high)")}";

    public void ToTop() => list.Scroll.ToTop();

    public void Show(DropLookupRow[] sources)
    {
        for (var i = 0; i < headers.Length; i++)
            headers[i].Color = i == sortColumn ? UiKit.TabActive : UiKit.PanelLight;
        list.Rows.Clear();
        // Sorted as a copy because Array.Sort works in place and the array belongs to the caller.
        var sorted = (DropLookupRow[])sources.Clone();
        // Descending order swaps the arguments, which turns the tie-break round as well: equal
        // rows then start with the highest chance.
        Array.Sort(sorted, (a, b) => descending ? Compare(b, a) : Compare(a, b));
        for (var i = 0; i < sorted.Length; i++)
            AddRow(sorted[i], striped: i % 2 == 1);
    }

    private void SortBy(int column)
    {
        // The same column turns round. A new one starts low to high, except for the chance, which
        // starts high to low. Has to be worked out before sortColumn is overwritten.
        descending = column == sortColumn ? !descending : column == ChanceColumn;
        sortColumn = column;
        ToTop();
        changed();
    }

    private int Compare(DropLookupRow a, DropLookupRow b)
    {
        // A level range sorts by its lower end, so 10-14 stands before 11. Ranks go by their order
        // number and not by their text.
        var order = sortColumn switch
        {
            0 => string.Compare(a.Mob, b.Mob, StringComparison.OrdinalIgnoreCase),
            1 => a.MinLevel.CompareTo(b.MinLevel),
            2 => a.RankOrder.CompareTo(b.RankOrder),
            3 => string.Compare(a.Where, b.Where, StringComparison.OrdinalIgnoreCase),
            _ => a.Chance.CompareTo(b.Chance),
        };
        return order != 0 ? order : a.Chance.CompareTo(b.Chance);
    }

    private void AddRow(DropLookupRow source, bool striped)
    {
        var hasNote = !string.IsNullOrEmpty(source.Note);
        // A row with a note is 40 high instead of 25, to make room for the second line that starts
        // 23 down.
        var row = list.Rows.Add(new Box("Row") { Color = Color.White.WithAlpha(striped ? 0.035f : 0), Radius = 3 }.High(hasNote ? 40 : 25));
        var levels = source.MinLevel == source.MaxLevel ? $"{source.MinLevel}" : $"{source.MinLevel}-{source.MaxLevel}";
        // In the same order as Columns.
        string[] cells = [source.Mob, levels, source.Rank, source.Where, source.ChanceText];
        for (var i = 0; i < cells.Length; i++)
        {
            var chance = i == ChanceColumn;
            var cell = UiKit.Label(row, cells[i], 14, chance ? ItemLook.Gold : UiKit.Text, chance ? TextAlign.TopRight : TextAlign.TopLeft)
                .Place(Anchor.TopLeft, new(LeftOf(i) + 4, -3), new(WidthOf(i) - 10, 20));
            // Without markup the texts appear letter for letter, and a long one is cut with an
            // ellipsis rather than running into a second line.
            cell.Style = cell.Style with { Markup = false, Wrap = false, Overflow = TextOverflow.Ellipsis };
        }
        if (hasNote)
            UiKit.Label(row, $"   {Markup.Literal(source.Note)}", 12, UiKit.TextDim).Place(Anchor.TopLeft, new(0, -23), new(RowWidth - 20, 14));
    }

    /// <summary>
    /// Adds up the shares to the left: column 2 starts at (0.3 + 0.1) * 618 = 247.2.
    /// </summary>
    private static float LeftOf(int column) => Columns.Take(column).Sum(each => each.Share) * RowWidth;

    /// <summary>
    /// The 4 taken off is the gap to the next column: column 1 is 61.8 - 4 = 57.8 wide.
    /// </summary>
    private static float WidthOf(int column) => Columns[column].Share * RowWidth - 4;
}
