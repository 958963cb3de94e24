namespace Game.Client;

/// <summary>The last accepted login, kept in memory to log in again after a lost link.</summary>
internal sealed class Credentials(string username, string password)
{
    public string Username => username;
    public string Password => password;
}
