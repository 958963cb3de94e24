/*
 * Takes user name and password and starts a login or a registration. The fields are filled from
 * LoginFlow once, when the panel is made; Submit writes them back there and starts the attempt
 * without waiting for it. How it goes is seen through the session's status message, which Refresh
 * copies at each update. The remember button follows RememberedLogin, which is asked for its state
 * rather than copied.
 */
using Game.Engine;

namespace Game.Client;

/// <summary>
/// AccountScreens makes this once and afterwards only shows or hides it, so what stands in the
/// fields is still there when the login returns.
/// </summary>
internal sealed class LoginPanel : Box
{
    private readonly Session session;
    private readonly LoginFlow login;
    private readonly RememberedLogin remembered;
    private readonly SettingsWindow settings;
    private readonly TextField user, password;
    private readonly Button remember;
    private readonly Label status;
    /// <summary>
    /// The value of KeepsPassword for which the button's caption was written.
    /// </summary>
    private bool paintedPassword;

    public LoginPanel(Session session, LoginFlow login, RememberedLogin remembered, SettingsWindow settings, Action openSettings) : base("LoginPanel")
    {
        (this.session, this.login, this.remembered, this.settings) = (session, login, remembered, settings);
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
        // The message is shown as it comes, without reading markup in it.
        status.RichText = false;

        user.Text = login.Username;
        password.Text = login.Password;
        // Enter leads from the name to the password and from there to a login; registering takes
        // its button.
        user.Submitted += _ => password.Focus();
        password.Submitted += _ => Submit(register: false);
        PaintRemember();
        Updated += Refresh;
    }

    private void Refresh()
    {
        // Checked at each update, so the caption also follows a change that did not come from this
        // button.
        if (paintedPassword != remembered.KeepsPassword)
            PaintRemember();
        status.Text = session.StatusMessage;
        // Tab is taken only when nothing has the focus or one of these two fields is being edited,
        // so it does not pull the player out of another field. From the name it goes to the
        // password, otherwise to the name.
        if (Ui!.Input.Down(Key.Tab) && (Ui.Focused == null || user.IsEdited || password.IsEdited))
            (user.IsEdited ? password : user).Focus();
    }

    /// <summary>
    /// The address is read from the settings at each attempt and must be set before connecting, so
    /// a change there holds from the next press on. The name put into login is also what the
    /// character list shows as the account.
    /// </summary>
    private void Submit(bool register)
    {
        session.ServerUrl = settings.ServerAddress;
        login.Username = user.Text;
        login.Password = password.Text;
        _ = login.ConnectAndLogin(user.Text, password.Text, register);
    }

    private void ToggleRemember()
    {
        // Switched first, since the lines below read the new state. Turning it off also empties
        // both fields.
        remembered.Switch(!remembered.IsOn);
        if (!remembered.IsOn)
            user.Text = password.Text = "";
        PaintRemember();
    }

    private void PaintRemember()
    {
        paintedPassword = remembered.KeepsPassword;
        var what = paintedPassword ? "login" : "user name";   // no promise where there is no protected place for a password
        UiKit.SetButtonText(remember, $"{(remembered.IsOn ? "[x]" : "[ ]")}  Save {what} on this device");
        remember.Color = remembered.IsOn ? UiKit.TabActive : UiKit.PanelLight;
    }
}
