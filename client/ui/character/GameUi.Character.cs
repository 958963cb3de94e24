using Game.Shared;

namespace Game.Client;

// What other windows use of the character's windows.
internal sealed partial class GameUi
{
    /// <summary>The next tap on a square of the skill bar puts this there. Asked twice for the same, nothing waits any more.</summary>
    public void BeginAssign(string token)
    {
        if (SkillCatalog.Get(token) is { } skill && SkillCard.IsPassive(skill))
            Boot.Log.Warn("Passive skills are always on — they can't go on the bar.");
        else
            Hud.SkillBar.PendingToken = Hud.SkillBar.PendingToken == token ? null : token;
    }

    /// <summary>The skill tree at the player's own classes.</summary>
    public void OpenSkillTreeForMe()
    {
        var own = Boot.Character.ActiveClass;
        OpenSkillTree(own?.Race ?? Race.Human, own?.BaseClass ?? BaseClass.Fighter, own?.SecondClass ?? 0, own?.ThirdClass ?? 0);
    }

    public event Action<string>? QuestDetailWanted;

    /// <summary>A quest of the journal, or one that an NPC offers at this moment.</summary>
    public void ShowQuestDetail(string questId) => QuestDetailWanted?.Invoke(questId);
}
