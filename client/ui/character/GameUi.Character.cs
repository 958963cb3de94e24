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
}
