/*
 * Adds a world button that sends the respawn command and is visible only while the player's own
 * character exists and is dead.
 */
using Game.Engine;

namespace Game.Client;

/// <summary>Brings the dead character back to life.</summary>
internal static class RespawnButton
{
    public static void AddTo(Element world, Session session, SkillCommands skillCommands)
    {
        var button = UiKit.TextButton(world, "Respawn", skillCommands.Respawn, 17).Place(Anchor.Center, new(0, -120), new(200, 54));
        FadeIn.Add(button);
        world.Updated += Refresh;
        // Sets the visibility before the first update comes.
        Refresh();

        void Refresh() => button.Visible = session.Self is { Dead: true };
    }
}
