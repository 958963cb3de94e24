/*
 * Lists the actions of the catalogue as rows that can be used at once or put on the skill bar.
 * Each row works through its action's slot token, the same key that the bar uses for a pending
 * placement.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>What every character can do besides its skills.</summary>
internal sealed class ActionsTab(GameUi ui)
{
    public void Fill(ScrollList list)
    {
        foreach (var action in ActionCatalog.All)
        {
            var token = GameConstants.ActionSlotToken(action.Id);
            var icon = ui.Icons.Action(action.Id);
            var command = action.Command == null ? "" : $"  <size=75%><color=#9AA3AD>({Markup.Literal(action.Command)})</color></size>";
            // Only the button's wording depends on this; either way it calls BeginAssign with the
            // same token.
            var placing = ui.Hud.SkillBar.PendingToken == token;
            var row = list.Rows.Add(new ListRow((icon == null ? Abbreviations.For(action.Name) + "  " : "") + action.Name + command, icon))
                .CanGoToBar(token)
                .Button("Use", () => ui.Boot.SkillBar.UseSlot(token), 76)
                .Button(placing ? "Cancel" : "To bar", () => ui.BeginAssign(token));
            Tooltip.Add(row, () => action.Description);
        }
    }
}
