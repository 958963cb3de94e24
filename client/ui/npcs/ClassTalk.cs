using System.Globalization;
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>The classes a character can change to.</summary>
internal static class ClassTalk
{
    public static void Add(TalkPage page, GameUi ui, NpcDialog dialog)
    {
        if (dialog.ClassChanges is { Length: > 0 } && ui.Boot.Character.ActiveClass is { SecondClass: 0 })
            page.Note("Skills of your first class that you have not learned before the change are closed for good.");
        foreach (var option in dialog.ClassChanges ?? [])
        {
            var text = $"Become a {Markup.Literal(option.ClassName)}\n{Markup.Literal(option.Description)}";
            if (option.Meets)
            {
                page.Row(text, "Change", () => ui.Boot.Services.QuestAction(
                    "changeclass", option.SecondClassId.ToString(CultureInfo.InvariantCulture)));
                continue;
            }
            var held = option.HasItem ?? [];
            var missing = (option.RequiredItemNames ?? []).Where((_, i) => i >= held.Length || !held[i]).Select(name => Markup.Literal(name)).ToArray();
            page.Dim(missing.Length > 0 ? $"{text}\nNeeds: {string.Join(", ", missing)}" : text, "Change");
        }
        if (dialog.NpcRole == nameof(NpcRole.ClassChange))
            page.Row("Skill tree — every path, opened on your class", "Tree", () => ui.Find<SkillTreeWindow>()?.Open());
    }
}
