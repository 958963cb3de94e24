/*
 * Shows the message log through one LogView and lets tabs choose which channels it accepts. The
 * view calls Accepts for each line, and Accepts reads the chosen tab, so changing tabs means
 * setting the field and having the view forget its rows. The view is filled again by its Refresh,
 * which EveryFrame calls. The Combat button filters nothing; it toggles the separate combat
 * window.
 */
using Game.Engine;

namespace Game.Client;

/// <summary>The message log by channel. What happens in fights has a window of its own.</summary>
internal sealed class ChatWindow(
    ClientLog log, ChatCommands chat, SocialState social, IPreferences preferences, Window combat, Action<Window> toggle) : Window("Console", "Chat", 760, 320)
{
    /// <summary>What the chat may take of the width; the rest is for the combat log.</summary>
    public const float WidthPart = 0.6f;

    /// <summary>
    /// Handled apart in Accepts and not compared with the channel of a line.
    /// </summary>
    private const ClientLog.Tab All = (ClientLog.Tab)(-1);

    private static readonly (string Label, ClientLog.Tab Tab)[] Tabs =
    [
        ("All", All), ("Local", ClientLog.Tab.Local), ("World", ClientLog.Tab.World), ("PM", ClientLog.Tab.Whisper), ("System", ClientLog.Tab.System),
    ];

    /// <summary>
    /// Runs parallel to Tabs: the same index means the same channel.
    /// </summary>
    private readonly Button[] buttons = new Button[Tabs.Length];
    private Button combatButton = null!;
    private LogView view = null!;
    private ClientLog.Tab shown = All;

    protected override void Build()
    {
        const float top = UiKit.TitleBarHeight;
        // The 36 are three margins of 12: left of the chat, between the windows and right of the
        // combat log. A width of 1036 leaves 1000, of which the chat takes 600.
        this.Place(Anchor.BottomLeft, new(12, 132), new(Math.Min(760, (Parent!.Width - 36) * WidthPart), Math.Min(320, Parent.Height * 0.4f)));
        var tabs = Add(new Row(4)).StretchTop(12, top + 4, 12, 32);
        for (var i = 0; i < Tabs.Length; i++)
        {
            var tab = Tabs[i].Tab;
            buttons[i] = TabButton(tabs, Tabs[i].Label, () => Show(tab));
        }
        combatButton = TabButton(tabs, "Combat", () => toggle(combat));
        view = new LogView(log, Inner, top + 40, Accepts);
        UiKit.MakeAdjustable(preferences, this, "chat", new(320, 160));
        UiKit.TitleBarIcon(this, 1, UiKit.Icon.Bin, log.Clear);
        UiKit.TitleBarIcon(this, 2, UiKit.Icon.Bubble, () => chat.ComposeWhisper(social.LastWhisperName));
    }

    protected override void EveryFrame()
    {
        for (var i = 0; i < Tabs.Length; i++)
            buttons[i].Color = Tabs[i].Tab == shown ? UiKit.TabActive : UiKit.PanelLight;
        combatButton.Color = combat.Visible ? UiKit.TabActive : UiKit.PanelLight;
        view.Refresh();
    }

    private void Show(ClientLog.Tab tab)
    {
        // Choosing the open tab again keeps the rows.
        if (tab == shown)
            return;
        shown = tab;
        view.Rebuild();
    }

    /// <summary>
    /// Without a chosen channel everything but combat passes.
    /// </summary>
    private bool Accepts(ClientLog.Tab where) => shown == All ? where != ClientLog.Tab.Combat : where == shown;

    // All share the window's width, however narrow it is; none gets less than its name needs.
    private static Button TabButton(Row tabs, string label, Action onClick)
    {
        var tab = UiKit.TextButton(tabs, label, onClick, 14).Flexible();
        // Measured from the label, with 6 units to spare.
        tab.MinWidth = tab.FindInChildren<Label>()!.PreferredSize().X + 6;
        return tab;
    }
}
