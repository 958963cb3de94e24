using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Decides from the phase what is shown around and before the world: backdrop, login, characters, notices.</summary>
internal sealed class AccountScreens
{
    private const string Background = "Ui/LoginBackground";

    private readonly GameBoot boot;
    private readonly SettingsWindow settings;
    private readonly LoginPanel login;
    private readonly CharacterSelect select;
    private readonly Label version;
    private readonly Box reconnecting;
    private readonly CameraRig? camera;
    private readonly Camera? view;
    private AccountBackdrop? backdrop;

    public AccountScreens(GameUi ui, SettingsWindow settings)
    {
        this.settings = settings;
        boot = ui.Boot;
        camera = ui.Parts.Camera;
        view = camera?.Node.Get<Camera>();
        version = UiKit.Label(ui.Account, "v" + GameConstants.GameVersion, 14, UiKit.TextDim, TextAlign.MiddleRight).Place(Anchor.BottomRight, new(-12, 8), new(160, 20));
        login = ui.Account.Add(new LoginPanel(boot.Session, boot.Login, boot.Remembered, settings, ui.OpenSettings));
        select = ui.Account.Add(new CharacterSelect(ui));
        Info = ui.Overlay.Add(new GameInfoPanel(boot.Session, boot.World, ui.Parts.Preferences));
        reconnecting = UiKit.Box(ui.Overlay, "Reconnecting", new(0.1f, 0.12f, 0.15f, 0.95f)).Place(Anchor.Top, new(0, -12), new(380, 44));
        reconnecting.Radius = 8;
        reconnecting.Shadow = 10;
        UiKit.Label(reconnecting, "Reconnecting ...", 18, new(0.95f, 0.8f, 0.35f), TextAlign.Center).Stretch();

        ui.Parts.Assets.Load<Picture>(Background, picture =>
        {
            if (picture == null || ui.Main.Destroyed)
                return;
            backdrop = ui.Account.Add(new AccountBackdrop(picture));
            backdrop.MoveToBack();
            ui.Parts.Assets.Forget<Picture>(Background);
        });
    }

    public GameInfoPanel Info { get; }

    public void Update(ClientPhase phase)
    {
        var inWorld = phase == ClientPhase.InWorld;
        var restoring = boot.Session.Restoring;
        // Without a word a world that stands still looks like a broken game.
        reconnecting.Visible = restoring || inWorld && !boot.Session.IsConnected;
        version.Visible = !inWorld && !restoring;
        // Also while the login comes back by itself: the world behind it is empty.
        backdrop?.Show(!inWorld);
        // Behind them it need not be drawn, but on the way in it gets ready.
        if (view != null)
            view.Enabled = inWorld || (phase == ClientPhase.Entering && camera!.Target != null) || (camera!.Rehearses && backdrop != null && !boot.Session.IsBusy);
        login.Visible = !restoring && phase < ClientPhase.CharacterSelect;
        select.Visible = !restoring && phase is (ClientPhase.CharacterSelect or ClientPhase.Entering);
        if (!login.Visible)
            settings.HideServerRow();
        select.Form.UpdatePreview();
        Fit(login, login.Width);
        Fit(select, select.Form.Visible ? select.Form.Width : select.Width);
    }

    // On a narrow screen a large interface would reach over the sides.
    private static void Fit(Element panel, float width) => panel.Scale = new(Math.Min(1, panel.Parent!.Width / (width + 16)));
}
