using Game.Engine;

namespace Game.Client;

internal sealed class LoginPanel : Box
{
    private readonly GameBoot boot;
    private readonly SettingsWindow settings;
    private readonly TextField user, password;
    private readonly Button remember;
    private readonly Label status;
    private bool paintedPassword;

    public LoginPanel(GameBoot boot, SettingsWindow settings, Action openSettings) : base("LoginPanel")
    {
        (this.boot, this.settings) = (boot, settings);
        var inner = UiKit.FramePanel(this);
        this.Place(Anchor.Bottom, new(0, 24), new(560, 404));
        UiKit.MakeOpaque(this);
        FadeIn.Add(this, seconds: 0.25f, from: 0);

        UiKit.Label(inner, "Sign in", 30).Place(Anchor.TopLeft, new(24, -18), new(300, 40));
        UiKit.TextButton(inner, "Settings", openSettings, 16).Place(Anchor.TopRight, new(-24, -18), new(120, 40));
        user = UiKit.InputField(inner, "username").Place(Anchor.TopLeft, new(24, -70), new(512, 46));
        password = UiKit.InputField(inner, "password", password: true).Place(Anchor.TopLeft, new(24, -126), new(512, 46));
        remember = UiKit.TextButton(inner, "", ToggleRemember, 17).Place(Anchor.TopLeft, new(24, -182), new(512, 44));
        UiKit.TextButton(inner, "Login", () => Submit(register: false)).Place(Anchor.TopLeft, new(24, -238), new(248, 50));
        UiKit.TextButton(inner, "Register", () => Submit(register: true)).Place(Anchor.TopLeft, new(288, -238), new(248, 50));
        status = UiKit.Label(inner, "", 16, UiKit.TextDim).Place(Anchor.TopLeft, new(24, -300), new(512, 70));
        status.RichText = false;

        user.Text = boot.Login.Username;
        password.Text = boot.Login.Password;
        user.Submitted += _ => password.Focus();
        password.Submitted += _ => Submit(register: false);
        PaintRemember();
        Updated += Refresh;
    }

    private void Refresh()
    {
        if (paintedPassword != boot.Remembered.KeepsPassword)
            PaintRemember();
        status.Text = boot.Session.StatusMessage;
        if (Ui!.Input.Down(Key.Tab) && (Ui.Focused == null || user.IsEdited || password.IsEdited))
            (user.IsEdited ? password : user).Focus();
    }

    private void Submit(bool register)
    {
        boot.Session.ServerUrl = settings.ServerAddress;
        boot.Login.Username = user.Text;
        boot.Login.Password = password.Text;
        _ = boot.Login.ConnectAndLogin(user.Text, password.Text, register);
    }

    private void ToggleRemember()
    {
        boot.Remembered.Switch(!boot.Remembered.IsOn);
        if (!boot.Remembered.IsOn)
            user.Text = password.Text = "";
        PaintRemember();
    }

    private void PaintRemember()
    {
        paintedPassword = boot.Remembered.KeepsPassword;
        var what = paintedPassword ? "login" : "user name";   // no promise where there is no protected place for a password
        UiKit.SetButtonText(remember, $"{(boot.Remembered.IsOn ? "[x]" : "[ ]")}  Save {what} on this device");
        remember.Color = boot.Remembered.IsOn ? UiKit.TabActive : UiKit.PanelLight;
    }
}
