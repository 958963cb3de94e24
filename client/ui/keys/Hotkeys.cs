namespace Game.Client;

/// <summary>Lets keys act while the player is in the world: they walk, or do what was registered for them.</summary>
internal sealed class Hotkeys(GameUi ui, KeyMove walk)
{
    /// <summary>Once a frame.</summary>
    public void Update()
    {
        if (ui.KeysTaken)
        {
            walk.Stop();
            return;
        }
        walk.Update();
        if (!ui.Ui.Input.AnyDown)
            return;
        for (var i = 0; i < ui.Keys.All.Count; i++)
            if (ui.Keys.Down(ui.Keys.All[i]) && ui.Keys.All[i].Press())
                return;
    }
}
