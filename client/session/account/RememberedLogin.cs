using Game.Engine;

namespace Game.Client;

/// <summary>The server's address and the login, as far as the player wants them kept on this device.</summary>
internal sealed class RememberedLogin(IPreferences preferences, ICredentialStore secrets)
{
    private const string LocalUrl = "http://127.0.0.1:5238/game";
    private const string PrefUrl = "dunmark.serverUrl";
    private const string PrefRemember = "dunmark.rememberLogin";
    private const string PrefUser = "dunmark.username";
    private const string PrefPass = "dunmark.password";

    /// <summary>An address for this start only. The player's own address and login stay as they are, whatever is done there.</summary>
    public string? Visit { get; set; }

    public bool IsOn { get; private set; } = true;

    /// <summary>Otherwise the user name is all that can be kept on this device.</summary>
    public bool KeepsPassword => secrets.KeepsSecrets;

    public void Load() => IsOn = preferences.GetInt(PrefRemember, 1) == 1;

    /// <summary>Where this device plays: at the player's own address, else at the first one that the game offers.</summary>
    /// <param name="offers">An address a line; empty lines and lines with # do not count.</param>
    public static string UrlFor(IPreferences preferences, string? offers) =>
        preferences.GetText(PrefUrl, offers?.Split('\n').Select(line => line.Trim()).FirstOrDefault(line => line.Length > 0 && line[0] != '#') ?? LocalUrl);

    public string Username(string fallback) => IsOn ? preferences.GetText(PrefUser, fallback) : "";

    /// <summary>Never on a visit: it belongs to the player's own server.</summary>
    public string Password(string fallback) => Visit != null && IsVisit(Visit) ? "" : IsOn ? secrets.Read(PrefPass) ?? fallback : "";

    public void Switch(bool on)
    {
        IsOn = on;
        preferences.SetInt(PrefRemember, on ? 1 : 0);
        if (!on)
        {
            preferences.Delete(PrefUser);
            secrets.Delete(PrefPass);
        }
        preferences.Save();
    }

    public void KeepUrl(string url)
    {
        if (IsVisit(url))
            return;
        preferences.SetText(PrefUrl, url);
        preferences.Save();
    }

    public void Keep(string url, string username, string password)
    {
        if (IsVisit(url))
            return;
        if (IsOn)
        {
            preferences.SetText(PrefUser, username);
            secrets.Write(PrefPass, password);
        }
        KeepUrl(url);
    }

    private bool IsVisit(string url) => url == Visit && url != preferences.GetText(PrefUrl, "");
}
