using Game.Engine;

namespace Game.Client;

/// <summary>Brings the dead character back to life.</summary>
internal static class RespawnButton
{
    public static void AddTo(Element world, GameBoot boot)
    {
        var button = UiKit.TextButton(world, "Respawn", boot.SkillCommands.Respawn, 17).Place(Anchor.Center, new(0, -120), new(200, 54));
        FadeIn.Add(button);
        world.Updated += Refresh;
        Refresh();

        void Refresh() => button.Visible = boot.Parts.Entities?.States.GetValueOrDefault(boot.Session.SelfId) is { Dead: true };
    }
}
