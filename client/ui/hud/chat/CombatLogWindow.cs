/*
 * Shows the combat lines of the message log in a window at the lower right, using a LogView with a
 * fixed filter. Build derives place and size from the skill bar panel, and EveryFrame lets the
 * view take in new lines.
 */
using System.Numerics;
using Game.Engine;

namespace Game.Client;

/// <summary>What happened in fights, and the loot.</summary>
internal sealed class CombatLogWindow(ClientLog log, IPreferences preferences, SkillBarPanel skills) : Window("CombatLog", "Combat", 480, 320)
{
    private const float BelowSwitches = 124;

    private static readonly Vector2 Usual = new(480, 320), Least = new(240, 160);

    private LogView view = null!;

    protected override void Build()
    {
        // Above the skill bar and beside the chat, below the switches.
        var top = Math.Max(132, skills.Occupied.Top + 8);
        var room = skills.Size - new Vector2(36, GameUi.HudLift + BelowSwitches + top);
        // Takes the share of the width that the chat leaves, held between Least and Usual. A width
        // of 1036 gives 400; one of 536 would give 200 and is raised to 240.
        this.Place(Anchor.BottomRight, new(-12, top), Vector2.Clamp(new(room.X * (1 - ChatWindow.WidthPart), room.Y), Least, Usual));
        view = new LogView(log, Inner, UiKit.TitleBarHeight + 6, where => where == ClientLog.Tab.Combat);
        UiKit.MakeAdjustable(preferences, this, "combat", Least);
        // Clears the combat channel only, so the chat keeps its lines.
        UiKit.TitleBarIcon(this, 1, UiKit.Icon.Bin, () => log.ClearTab(ClientLog.Tab.Combat));
    }

    protected override void EveryFrame() => view.Refresh();
}
