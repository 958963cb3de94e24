using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The list that the tabs of the staff panel fill from top to bottom, with a line above it.</summary>
internal sealed class StaffPage : Element
{
    private const float TitleHeight = 28, RowHeight = 38;

    private readonly StaffCommands staffCommands;
    private readonly Label title;
    private readonly ScrollList list;
    private readonly IconLibrary icons;
    private bool fromTop = true, showsItems;
    private int revision;

    public StaffPage(StaffCommands staffCommands, IconLibrary icons) : base("Page")
    {
        this.staffCommands = staffCommands;
        this.icons = icons;
        title = UiKit.Label(this, "", 14, UiKit.TextDim, TextAlign.MiddleLeft).StretchTop(left: 2, right: 2, height: TitleHeight);
        title.Overflow = TextOverflow.Ellipsis;
        title.Wrap = false;
        list = Add(new ScrollList()).Stretch(top: TitleHeight);
    }

    /// <summary>Moves when a choice on the page calls for other rows, or pictures of items have arrived.</summary>
    public int Revision => revision + (showsItems ? icons.Revision : 0);

    public string Title { set => title.Text = value; }

    public void Show(StaffTab tab)
    {
        list.Rows.Clear();
        showsItems = false;
        tab.Fill(this);
        list.Refit(toTop: fromTop);
        fromTop = false;
    }

    /// <summary>The next rows are a page of their own.</summary>
    public void Turn()
    {
        fromTop = true;
        revision++;
    }

    public void Header(string text) => list.Note(text, UiKit.Accent, 14);

    public void Note(string text) => list.Note(text, UiKit.Good, 13);

    public void Separator() => list.Rows.Add(new Box(UiKit.Border, "Rule")).High(1);

    public Button Action(string text, Action click)
    {
        var button = UiKit.TextButton(list.Rows, text, click, 15).High(RowHeight);
        var label = button.FindInChildren<Label>()!;
        label.Alignment = TextAlign.MiddleLeft;
        label.Margin = new(12, 0, 8, 0);
        return button;
    }

    /// <summary>An action that leads to other rows.</summary>
    public void Link(string text, Action go) => Action(text, () =>
    {
        go();
        Turn();
    });

    /// <param name="what">Names the call if it fails.</param>
    public void Send(string text, string what, Func<NetworkChannel, Task> call) => Action(text, () => staffCommands.Debug(call, what));

    public void Give(string itemId, string text, int quantity)
    {
        showsItems = true;
        list.Rows.Add(new ItemRow(icons)).Show(ItemCatalog.Get(itemId), text, "", RowHeight, () => Give(itemId, quantity));
    }

    public void GiveAll(string text, IReadOnlyList<(string Id, int Quantity)> items) => Action(text, () =>
    {
        foreach (var (id, quantity) in items)
            Give(id, quantity);
    });

    /// <summary>A field with its name at the left.</summary>
    public TextField Field(string name)
    {
        var row = list.Rows.Add(new Element("TuneRow")).High(36);
        UiKit.Label(row, name, 14, UiKit.TextDim, TextAlign.MiddleLeft).Place(Anchor.Left, new(6, 0), new(360, 28));
        return UiKit.InputField(row, "", size: 14).Place(Anchor.Right, new(-6, 0), new(150, 30));
    }

    /// <summary>Rows of small buttons, one of which is the current choice.</summary>
    /// <param name="available">Others are dimmed, and can be chosen all the same.</param>
    public void Chips<T>(IEnumerable<(T Value, string Label)> options, T current, Action<T> pick, int perRow = 6, Func<T, bool>? available = null)
    {
        foreach (var group in options.Chunk(perRow))
        {
            var row = list.Rows.Add(new Row(4)).Named("Chips").High(24);
            foreach (var (value, label) in group)
            {
                var chosen = EqualityComparer<T>.Default.Equals(value, current);
                var chip = UiKit.TextButton(row, chosen ? $"[{label}]" : label, () =>
                {
                    pick(value);
                    revision++;
                }, 12).Flexible();
                if (chosen)
                    chip.Color = UiKit.TabActive;
                if (available?.Invoke(value) == false)
                    chip.FindInChildren<Label>()!.Color = UiKit.TextDim;
            }
        }
    }

    private void Give(string itemId, int quantity) => staffCommands.Debug(net => net.DebugGiveAsync(itemId, quantity), "give");
}
