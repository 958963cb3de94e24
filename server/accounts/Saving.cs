namespace Game.Server;

/// <summary>
/// Writes down what players have gained before they are told of it. When that fails the game goes on: everybody is told
/// once, and it is tried again every few seconds.
/// </summary>
internal sealed class Saving(World world, AccountStore accounts)
{
    private const Subject Kept = Subject.Progress | Subject.Gold | Subject.Inventory | Subject.Learned | Subject.SkillBar | Subject.Quests
        | Subject.Storage | Subject.Crafting;
    private static readonly long Every = World.Ticks(5);

    private long nextTry;

    public void Step()
    {
        var anything = false;
        world.EachPlayer(player =>
        {
            if (!player.Unsaved && (player.News & Kept) == 0 && world.Tick < player.SavedAt + Every)
                return;
            Record(player);
            anything = true;
        });
        if (accounts.Trouble == null ? anything : world.Tick >= nextTry)
        {
            accounts.Save();
            nextTry = world.Tick + Every;
        }
        foreach (var player in world.Players)
            Tell(player);
    }

    public void SaveAll()
    {
        world.EachPlayer(Record);
        accounts.Save();
    }

    private void Record(Player player)
    {
        player.Record(world.Tick);
        player.Unsaved = false;
        player.SavedAt = world.Tick;
        accounts.Changed(player.Account, player.Character);
    }

    private void Tell(Player player)
    {
        if (player.Client == null || player.KnowsOfTrouble == (accounts.Trouble != null))
            return;
        player.KnowsOfTrouble = accounts.Trouble != null;
        player.Say(player.KnowsOfTrouble
            ? $"Your progress cannot be saved: {accounts.Trouble}. The game goes on and tries again every few seconds."
            : "Your progress is saved again.");
    }
}
