/*
 * A reusable dialog for picking from a list. Ask and AskForSeveral both end in Open, which
 * replaces the whole question and shows the window. Whether chosen is set decides the mode:
 * without it a click on a row closes the window and runs that choice's action, with it clicks
 * change counts until Confirm hands over the ids. Refresh rebuilds the rows, the buttons and the
 * height from this state.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Lets the player pick from a list: one thing at once, or several up to a number and then confirm.</summary>
internal sealed class ChoiceWindow(GameUi ui) : Window("Selection", "Choose", 500, Highest)
{
    private const float RowHeight = 46, Lowest = 260, Highest = 460;

    /// <summary>
    /// Picks by choice id, where a missing id means none. Choices with the same id would share a
    /// count, so they need different ids when several can be picked.
    /// </summary>
    private readonly Dictionary<string, int> counts = [];
    private IReadOnlyList<Choice> choices = [];
    private string question = "";
    private int limit;
    /// <summary>
    /// Null while a single thing is asked for.
    /// </summary>
    private Action<string[]>? chosen;
    private Label head = null!;
    private ScrollList list = null!;
    private Button cancel = null!, confirm = null!;

    /// <param name="Id">Names the choice where several are made.</param>
    /// <param name="Icon">The item that it is about.</param>
    public sealed record Choice(string Label, Action? Act = null, string Id = "", ItemDef? Icon = null);

    /// <param name="title">Marked-up text.</param>
    public void Ask(string title, IReadOnlyList<Choice> options, Window? owner) => Open(title, 0, options, null, owner);

    /// <summary>The same thing can be picked more than once.</summary>
    /// <param name="done">Gets the id of each pick.</param>
    public void AskForSeveral(string title, int pickCount, IReadOnlyList<Choice> options, Action<string[]> done) =>
        Open(title, pickCount, options, done, owner: null);

    /// <summary>
    /// Only the icons change from outside. Open and Change call MarkStale for the rest.
    /// </summary>
    protected override int Revision => ui.Icons.Revision;

    protected override void Build()
    {
        head = UiKit.Label(Inner, "", 18, align: TextAlign.MiddleLeft).StretchTop(18, UiKit.TitleBarHeight + 4, 18, 30);
        head.Style = head.Style with { Wrap = false, Overflow = TextOverflow.Ellipsis };
        list = Add(new ScrollList(6)).Stretch(16, UiKit.TitleBarHeight + 38, 12, 70);
        cancel = UiKit.TextButton(Inner, "Cancel", Close, 16);
        confirm = UiKit.TextButton(Inner, "Confirm", Confirm, 16).Place(Anchor.Bottom, new(106, 14), new(188, 44));
    }

    protected override void Refresh()
    {
        var several = chosen != null;
        var spent = counts.Values.Sum();
        head.Text = several ? $"{question} — {spent} / {limit}" : question;
        confirm.Visible = several;
        // Alone, Cancel sits in the middle. Beside Confirm both are 188 wide and 106 off the
        // middle, which leaves a gap of 24.
        cancel.Place(Anchor.Bottom, new(several ? -106 : 0, 14), new(several ? 188 : 200, 44));
        confirm.Interactable = spent > 0;
        // Fewer than the limit may be confirmed, but not none: 2 of 3 reads "Take 2 (keep 1)".
        UiKit.SetButtonText(confirm, spent == 0 ? "Choose at least 1" : spent == limit ? "Confirm" : $"Take {spent} (keep {limit - spent})");
        list.Rows.Clear();
        foreach (var choice in choices)
            AddRow(choice, several);
        list.Refit(toTop: false);
        // Follows the content between 260 and 460, beyond which the list scrolls. The list is
        // refitted first so that the new rows are measured.
        Height = Math.Clamp(list.Scroll.Content.Height + UiKit.TitleBarHeight + 114, Lowest, Highest);
    }

    private void Open(string title, int pickCount, IReadOnlyList<Choice> options, Action<string[]>? done, Window? owner)
    {
        Owner = owner;
        (question, limit, choices, chosen) = (title, pickCount, options, done);
        counts.Clear();
        // The list is null until Build has run, and a question can be asked before that.
        list?.Scroll.ToTop();
        MarkStale();
        ui.OpenWindow(this);
    }

    private void AddRow(Choice choice, bool several)
    {
        var row = list.Rows.Add(new Row(6));
        var count = counts.GetValueOrDefault(choice.Id);
        var label = !several ? choice.Label : count == 0 ? $"[  ] {choice.Label}" : $"[{count}] {choice.Label}";
        // In the mode for several, a click on the row adds one. Taking one back needs the "-"
        // button, which is there only for a count above zero, so no count falls below it.
        Action act = several ? () => Change(choice, +1) : () => Pick(choice);
        if (choice.Icon != null)
            row.Add(new ItemRow(ui.Icons).Show(choice.Icon, label, "", RowHeight, act)).Flexible();
        else
        {
            var button = UiKit.TextButton(row, label, act, 16).Flexible();
            button.MinHeight = RowHeight;
        }
        if (count > 0)
            UiKit.TextButton(row, "-", () => Change(choice, -1)).Size(52, RowHeight);
    }

    // Closed before the action runs, which may ask again.
    private void Pick(Choice choice)
    {
        Close();
        choice.Act?.Invoke();
    }

    private void Change(Choice choice, int by)
    {
        // The limit holds for the sum over all choices, not for each. Taking one back is not held
        // up by it.
        if (by > 0 && counts.Values.Sum() >= limit)
        {
            ui.ShowToast($"Only {limit} may be chosen.");
            return;
        }
        counts[choice.Id] = counts.GetValueOrDefault(choice.Id) + by;
        MarkStale();
    }

    private void Confirm()
    {
        // Repeats each id by its count, in the order of the list and not of the clicks: A twice
        // and C once give A, A, C. Collected before the callback runs, since that may ask again
        // and so clear the counts.
        var picked = choices.SelectMany(choice => Enumerable.Repeat(choice.Id, counts.GetValueOrDefault(choice.Id))).ToArray();
        Close();
        chosen?.Invoke(picked);
    }
}
