using System.Text;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Writes quests for the journal, the tracker and the page of one quest.</summary>
internal static class QuestTexts
{
    private const string Blue = "#5BA6FF", Green = "#7CE07C", Grey = "#AEB6C2";

    /// <summary>The step to work on; after the last one that.</summary>
    public static QuestStepDto? CurrentStep(QuestEntry entry) =>
        entry.Steps is { Length: > 0 } steps ? Array.Find(steps, step => step.Current) ?? steps[^1] : null;

    public static string Row(QuestEntry entry)
    {
        var text = new StringBuilder();
        var active = entry.State == QuestAvailability.Active;
        text.Append($"<b>{Markup.Literal(entry.Name)}</b>");
        if (active && entry.Steps is { Length: > 1 } steps)
            text.Append($"   step {entry.StepIndex + 1} / {steps.Length}");
        text.Append($"   {Paint(Grey, entry.MaxLevel < 1 ? $"Lv {entry.MinLevel}+" : $"Lv {entry.MinLevel}-{entry.MaxLevel}")}\n");
        if (!string.IsNullOrEmpty(entry.Status))
            text.Append(Markup.Literal(entry.Status)).Append('\n');
        if (active && CurrentStep(entry) is { Needed: > 1 } step)
            text.Append($"Progress: {step.Counter} / {step.Needed}\n");
        if (active)
            foreach (var gather in entry.Gathers ?? [])
                text.Append($"Gathered: {Markup.Literal(gather.ItemName)}  {gather.Held}\n");
        if (!string.IsNullOrEmpty(entry.GiverName))
            text.Append(Paint(Grey, "From: " + Giver(entry)));
        return text.ToString().TrimEnd();
    }

    public static string Pin(QuestEntry entry, bool guided)
    {
        var text = new StringBuilder(guided ? Paint(Blue, "»") + " " : "");
        text.Append($"<b>{Markup.Literal(entry.Name)}</b>");
        if (entry.CanComplete)
            text.Append("   ").Append(Paint(Green, "READY"));
        // With several steps the current one says what is wanted, and how much of it.
        if (entry.Gathers is { Length: > 0 } gathers && entry.Steps is not { Length: > 1 })
        {
            foreach (var gather in gathers)
                text.Append($"\n<indent=10>{Markup.Literal(gather.ItemName)}  {gather.Held}</indent>");
            return text.ToString();
        }
        if (CurrentStep(entry) is { } step)
        {
            if (!string.IsNullOrWhiteSpace(step.Text))
                text.Append($"\n<indent=10>{Markup.Literal(step.Text)}</indent>");
            if (step.Needed > 1)
                text.Append($"   {step.Counter} / {step.Needed}");
        }
        return text.ToString();
    }

    public static string Page(QuestEntry? entry, string description)
    {
        const float valueAt = 84;
        var text = new SheetText(valueAt);
        if (!string.IsNullOrWhiteSpace(description))
            text.Line(Markup.Literal(description, keepLines: true)).Gap();
        if (entry == null)
            return text.ToString();
        if (!string.IsNullOrEmpty(entry.Status))
            text.Line($"<b>{Markup.Literal(entry.Status)}</b>");
        text.Pair("Level:", entry.MaxLevel < 1 ? $"{entry.MinLevel} and up" : $"{entry.MinLevel} - {entry.MaxLevel}");
        if (!string.IsNullOrEmpty(entry.GiverName))
            text.Pair("Given by:", Giver(entry));
        if (entry.Daily)
            text.Line("Daily — once per server day.");
        else if (entry.Repeatable)
            text.Line("Repeatable — the giver hands it back.");
        text.Head("Steps");
        foreach (var step in entry.Steps ?? [])
            Step(text, step);
        if (entry.Gathers is { Length: > 0 } gathers)
        {
            text.Head("Gather");
            foreach (var gather in gathers)
                text.Line($"· {Markup.Literal(gather.ItemName)} — {Markup.Literal(gather.MobName)}, {Chance(gather.DropChance)}")
                    .Line($"<indent=24>{Paint(Grey, $"you carry {gather.Held} · each pays {gather.RewardModifier * 100:0}% of that creature's own exp and gold")}</indent>");
        }
        if (!string.IsNullOrEmpty(entry.RewardText))
            text.Head("Reward").Line(Markup.Literal(entry.RewardText, keepLines: true));
        return text.ToString();
    }

    private static void Step(SheetText text, QuestStepDto step)
    {
        var mark = step.Done ? Paint(Green, "[x]") : step.Current ? Paint(Blue, "->") : Paint(Grey, "·");
        var count = step.Needed <= 1 ? "" : step.Current || step.Done ? $"   {step.Counter} / {step.Needed}" : $"   ({step.Needed})";
        text.Line($"{mark}<indent=24>{Markup.Literal(step.Text)}{count}</indent>");
        if (!string.IsNullOrWhiteSpace(step.Location))
            text.Line($"<indent=24>{Paint(Grey, Markup.Literal(step.Location))}</indent>");
    }

    private static string Chance(float part) => part >= 1 ? "every kill" : $"{part * 100:0.#}% of kills";

    private static string Giver(QuestEntry entry) =>
        Markup.Literal(entry.GiverName) + (string.IsNullOrEmpty(entry.GiverLocation) ? "" : " — " + Markup.Literal(entry.GiverLocation));

    private static string Paint(string hex, string text) => $"<color={hex}>{text}</color>";
}
