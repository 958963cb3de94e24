/*
 * Wraps the QuestStep constructor so that each kind of step fills the right fields; the quest
 * lists import these methods with using static.
 */
namespace Game.Shared;

/// <summary>Short forms for the steps that authored quests are made of.</summary>
internal static class QuestSteps
{
    public static QuestStep Talk(string text, string npcId) => new(QuestStepType.TalkTo, text, npcId);

    /// <summary>
    /// Levels left at 0 keep the hunt open at both ends.
    /// </summary>
    public static QuestStep Kill(string text, string mobId, int count, int minLevel = 0, int maxLevel = 0) =>
        new(QuestStepType.KillMobs, text, mobId, count, minLevel, maxLevel);

    public static QuestStep Collect(string text, string itemId, int count, bool paid = true) =>
        new(QuestStepType.CollectItem, text, itemId, count, PaidAtHandIn: paid);

    /// <summary>
    /// The level travels in Count: Reach(10) asks for level 10.
    /// </summary>
    public static QuestStep Reach(int level) => new(QuestStepType.ReachLevel, $"Reach level {level}", Count: level);

    public static QuestStep Do(string text, string action, int count = 1) => new(QuestStepType.DoAction, text, action, count);
}
