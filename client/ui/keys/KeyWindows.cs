/*
 * Connects the key bindings to the UI: adds their window, lets four actions toggle windows, and
 * runs walking and hotkeys on each world update.
 */
namespace Game.Client;

/// <summary>The keys: their window, and what those do that open one.</summary>
internal static class KeyWindows
{
    public static void AddTo(GameUi ui)
    {
        var window = ui.AddWindow(new KeysWindow(ui.Keys), ui.Setup);
        ui.KeysCaptured = () => window.OwnsKeys;

        ui.Keys.On(KeyBindings.Bag, ui.Toggle<BagWindow>);
        ui.Keys.On(KeyBindings.Character, ui.Toggle<CharacterWindow>);
        ui.Keys.On(KeyBindings.Skills, ui.Toggle<SkillsWindow>);
        ui.Keys.On(KeyBindings.Quests, ui.Toggle<QuestWindow>);

        var walk = new KeyMove(ui.Boot.Session, ui.Boot.Movement, ui.Keys, ui.Ui.Clock, () => ui.Parts.Camera?.Yaw ?? 0);
        ui.World.Updated += new Hotkeys(ui, walk).Update;
        // Forgets the last direction without sending a stop, as Stop would.
        ui.PhaseChanged += _ => walk.Forget();
    }
}
