/*
 * Writes one row for each skill in the dialog's reset list, with a button that passes the skill's
 * id to ForgetSkill; without a list the page stays as it is.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Skills that the player can give up.</summary>
internal static class UnlearnTalk
{
    public static void Add(TalkPage page, GameUi ui, NpcDialog dialog)
    {
        if (dialog.SkillReset?.Skills is not { } skills)
            return;
        page.Header("Unlearn   (free for most — but the gold you spent is NOT refunded)");
        foreach (var skill in skills)
        {
            var sigil = SkillCatalog.SigilOf(skill.SkillId) != null;
            var level = skill.Level >= 2 ? $"  Lv.{skill.Level}" : "";
            // For a sigil the fixed clearing price is shown and GoldSpent is left out.
            var loss = sigil ? $"   {SkillCatalog.SigilResetGold:N0} Gold to clear ALL sigils" : skill.GoldSpent >= 1 ? $"   losing {skill.GoldSpent:N0} spent" : "";
            page.Row(Markup.Literal(skill.Name) + level + loss, sigil ? "Clear all" : "Forget",
                () => ui.Boot.SkillCommands.ForgetSkill(skill.SkillId));
        }
    }
}
