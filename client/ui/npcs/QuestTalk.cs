using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The quests that an NPC takes back, gives, or waits for.</summary>
internal static class QuestTalk
{
    public static void Add(TalkPage page, GameUi ui, NpcDialog dialog)
    {
        foreach (var quest in dialog.Turnable ?? [])
            page.Row($"[Hand in]  {Markup.Literal(quest.Name)}", "Complete", () => ui.Boot.Services.QuestAction("complete", quest.Id), UiKit.Good);
        foreach (var quest in dialog.Offered ?? [])
            page.Row($"[New]  {Markup.Literal(quest.Name)}", "Details", () => ui.Find<QuestDetailWindow>()?.Open(quest.Id));
        foreach (var quest in dialog.InProgress ?? [])
        {
            var count = quest.CounterNeeded >= 1 ? $"   {quest.Counter} / {quest.CounterNeeded}" : "";
            page.Row(Markup.Literal(quest.Name) + count, "Details", () => ui.Find<QuestDetailWindow>()?.Open(quest.Id), UiKit.TextDim);
        }
    }
}
