using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Blessings for gold, one by one or as sets, of which one is the player's own.</summary>
internal static class BlessingTalk
{
    private const string OwnSet = "custom";

    public static void Add(TalkPage page, GameUi ui, NpcDialog dialog)
    {
        if (dialog.Buffer is not { } buffer)
            return;
        page.Header("Blessings");
        if (!buffer.CanBuff)
        {
            page.Note(buffer.Message is { Length: > 0 } ? Markup.Literal(buffer.Message) : "Not available to you.");
            return;
        }
        if (buffer.Presets is { Length: > 0 } presets)
            AddSets(page, ui, presets, buffer.SavableNow);
        page.Row($"Restore HP/MP   {Cost(buffer.RestoreCost)}", "Restore", () => Act("restore"));
        page.Row("Clear all blessings   free", "Clear", () => ui.Ask("Remove every blessing you are carrying? Ailments and curses stay.", "Clear", () => Act("clear")), UiKit.TextDim);

        var level = ui.Boot.Character.ActiveClass?.Level ?? 0;
        foreach (var buff in buffer.Buffs ?? [])
        {
            if (level < buff.MinLevel)
                page.Dim($"{Markup.Literal(buff.Name)}   from level {buff.MinLevel}", "Locked");
            else
                page.Row($"{Markup.Literal(buff.Name)}   {Cost(buff.Cost)}", "Cast", () => ui.Boot.Services.BufferAction("single", buff.SkillId));
        }

        void Act(string action) => ui.Boot.Services.BufferAction(action, "");
    }

    private static void AddSets(TalkPage page, GameUi ui, BufferPreset[] presets, int savable)
    {
        foreach (var preset in presets)
            page.Row($"{Markup.Literal(preset.Name)}   {preset.Count} buffs   {Cost(preset.Cost)}", "Buff",
                () => ui.Boot.Services.BufferAction(preset.Key, ""));
        var hasOwn = Array.Exists(presets, preset => preset.Key == OwnSet);
        void Save() => ui.Boot.Services.BufferAction("savepreset", "");
        if (savable < 1)
            page.Dim("Save preset   take some blessings first, then keep what you want", "Save");
        else
            page.Row($"Save preset   keeps the {savable} blessing{(savable == 1 ? "" : "s")} you have on now", "Save", !hasOwn ? Save
                : () => ui.Ask($"Replace your saved preset with the {savable} blessings you have on now?", "Replace", Save));
        if (hasOwn)
            page.Row("Delete preset", "Delete", () => ui.Ask("Delete your saved buff preset?", "Delete",
                () => ui.Boot.Services.BufferAction("delpreset", "")), UiKit.TextDim);
    }

    private static string Cost(long gold) => gold < 1 ? "free" : $"{gold:N0} Gold";
}
