/*
 * Lists the account's characters with buttons to enter, delete or restore them, and holds the form
 * for a new one. Refresh runs at each update: it copies the status message and rebuilds the rows
 * only when the session holds another array than the one last shown. A phase change sets that
 * memory to null, which forces a rebuild. The buttons start their requests without waiting for
 * them, so results are seen here only through what the session holds at a later Refresh.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The account's characters, and the way into the world.</summary>
internal sealed class CharacterSelect : Box
{
    /// <summary>
    /// Nearly what a row leaves for its label: 700 less 24 on both sides, 14 before the text and
    /// 270 for the buttons is 368. Change it along with those numbers.
    /// </summary>
    private const float RoomForText = 366;

    private readonly GameBoot boot;
    private readonly GameUi ui;
    private readonly Label account, status;
    private readonly Element list;
    /// <summary>
    /// The array the rows were built from, compared by reference: a slot changed inside the same
    /// array brings no new rows. Null asks for a rebuild.
    /// </summary>
    private CharacterSlot[]? shown;

    public CharacterSelect(GameUi ui) : base("CharacterSelect")
    {
        this.ui = ui;
        boot = ui.Boot;
        var inner = UiKit.FramePanel(this);
        this.Place(Anchor.Bottom, new(0, 24), new(700, 460));
        UiKit.MakeOpaque(this);
        FadeIn.Add(this, seconds: 0.25f, from: 0);

        UiKit.Label(inner, "Characters", 30).Place(Anchor.TopLeft, new(24, -16), new(300, 40));
        account = UiKit.Label(inner, "", 15, UiKit.TextDim).Place(Anchor.TopLeft, new(24, -52), new(400, 22));
        UiKit.TextButton(inner, "Logout", () => _ = boot.SignOut.Logout(), 16).Place(Anchor.TopRight, new(-24, -16), new(130, 40));
        // Form is only made further down; the lambda reads it at the click, when it is set.
        UiKit.TextButton(inner, "Create character", () => Form!.Show(true), 16).Place(Anchor.TopRight, new(-164, -16), new(180, 40));
        list = UiKit.ScrollArea(inner, out var scroll, spacing: 4);
        scroll.Stretch(24, 86, 24, 60);
        UiKit.VerticalScrollbar(inner, scroll, 680, 86, 8, 60);
        status = UiKit.Label(inner, "", 15, UiKit.TextDim).Place(Anchor.BottomLeft, new(24, 16), new(640, 36));
        // These two show a user name and a message as they come, so markup in them must not take
        // effect. The rows do use markup and pass names through Markup.Literal instead.
        account.RichText = status.RichText = false;
        Form = Add(new CreateForm(ui));
        Updated += Refresh;
        ui.PhaseChanged += _ => shown = null;   // the times of deletions are written anew
    }

    public CreateForm Form { get; }

    /// <summary>How long a deletion can still be taken back.</summary>
    public static string DeleteCountdown(DateTime whenUtc) => (whenUtc - DateTime.UtcNow) switch
    {
        { TotalSeconds: <= 0 } => "moments",
        { TotalHours: >= 1 } left => $"{(int)left.TotalHours}h {left.Minutes}m",
        { TotalMinutes: >= 1 } left => $"{left.Minutes}m {left.Seconds}s",
        var left => $"{left.Seconds}s",
    };

    /// <summary>The name of the latest class the character has taken.</summary>
    public static string CharacterClassName(CharacterSlot slot) =>
        FourthClassCatalog.Get(slot.FourthClass)?.Name
        ?? ThirdClassCatalog.Get(slot.ThirdClass)?.Name
        ?? ClassCatalog.Get(slot.SecondClass)?.Name
        ?? slot.BaseClass.ToString();

    private void Refresh()
    {
        // Compares the end and the length so that no string is put together in every frame. Since
        // the text is either empty or begins with "Account: ", this equals a full comparison.
        if (!account.Text.EndsWith(boot.Login.Username, StringComparison.Ordinal) || account.Text.Length != "Account: ".Length + boot.Login.Username.Length)
            account.Text = "Account: " + boot.Login.Username;
        status.Text = boot.Session.StatusMessage;
        if (shown == boot.Session.Characters)
            return;
        // Remembered before the rows are built, so the next update finds the same array and stops
        // above.
        shown = boot.Session.Characters;
        list.Clear();
        foreach (var slot in shown)
            AddRow(slot);
        if (shown.Length == 0)
            list.Add(new Label("No characters on this account yet.", 17, UiKit.TextDim)).MinHeight = 40;
    }

    /// <summary>
    /// A character awaiting deletion is dimmed and offers Restore where others have Delete; Enter
    /// is there for both. The buttons reach 136 + 118 = 254 from the right, within the 270 kept
    /// free of text.
    /// </summary>
    private void AddRow(CharacterSlot slot)
    {
        var row = UiKit.Box(list, "Character", UiKit.PanelLight);
        row.Radius = 5;
        row.Height = 56;
        var doomed = slot.PendingDeleteAt;
        var label = UiKit.Label(row, Describe(slot), 18, doomed != null ? UiKit.TextDim : UiKit.Text, TextAlign.MiddleLeft).Stretch(14, 0, 270, 0);
        // The longest names and classes together need a second line.
        if (label.PreferredSize().X > RoomForText)
            label.FontSize = 15;
        UiKit.TextButton(row, "Enter", () => _ = boot.Door.Enter(slot.Id), 17).Place(Anchor.Right, new(-10, 0), new(120, 42));
        var second = doomed != null
            ? UiKit.TextButton(row, "Restore", () => _ = boot.Roster.CancelDelete(slot.Id), 15)
            : UiKit.TextButton(row, "Delete", () => AskToDelete(slot), 15);
        second.Place(Anchor.Right, new(-136, 0), new(118, 42));
    }

    /// <summary>
    /// A pending deletion is named before offline farming if both apply. Seconds of zero or more
    /// are shown as time left, a negative number only as "farming offline", null as nothing. The
    /// times are worked out when the row is built and stand still until the next rebuild.
    /// </summary>
    private static string Describe(CharacterSlot slot)
    {
        var state = slot switch
        {
            { PendingDeleteAt: { } due } => "deleting in " + DeleteCountdown(due),
            { OfflineSecondsLeft: { } left and >= 0 } => $"farming offline — {GameUi.ShortTime(left)} left",
            { OfflineSecondsLeft: not null } => "farming offline",
            _ => "",
        };
        var text = $"{Markup.Literal(slot.Name)}    Lv {slot.Level}    {slot.Race} {CharacterClassName(slot)}";
        return state.Length == 0 ? text : $"{text}\n<size=13>{state}</size>";
    }

    /// <summary>
    /// The row's button only asks; the request to delete is in the callback handed to the question.
    /// </summary>
    private void AskToDelete(CharacterSlot slot) => ui.Ask(
        $"Delete {Markup.Literal(slot.Name)}?\n\n<size=15>Low-level characters go immediately; otherwise the server schedules it and you can Restore until then.</size>",
        "Delete", () => _ = boot.Roster.Delete(slot.Id));
}
