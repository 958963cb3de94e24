using Game.Engine;

namespace Game.Client;

/// <summary>
/// The system's place for secrets, whichever there is. Where there is none, or it does not answer, nothing is stored:
/// never a plain file.
/// </summary>
internal sealed class CredentialStore(ICredentialStore? system) : ICredentialStore
{
    /// <summary>The system may ask the player to unlock the place; the game does not wait for that.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(3);

    private Task changes = Task.CompletedTask;
    private volatile bool refused;

    public bool KeepsSecrets => system != null && !refused;

    public static CredentialStore ForPlatform()
    {
        if (OperatingSystem.IsWindows())
            return new(new WindowsCredentials(Path.GetDirectoryName(Preferences.PathFor("Ostrevan"))!));
        if (OperatingSystem.IsMacOS())
            return new(new KeychainCredentials());
        return new(SecretServiceCredentials.IsInstalled ? new SecretServiceCredentials() : null);
    }

    public string? Read(string key)
    {
        string? secret = null;
        Do("read", store => secret = store.Read(key)).Wait(Patience);
        return secret;
    }

    public void Write(string key, string secret) => Do("stored", store => store.Write(key, secret));

    public void Delete(string key) => Do("deleted", store => store.Delete(key));

    // One after the other, beside the main thread.
    private Task Do(string what, Action<ICredentialStore> act)
    {
        if (system == null)
            return Task.CompletedTask;
        return changes = changes.ContinueWith(_ =>
        {
            try
            {
                act(system);
                refused = false;
            }
            catch (Exception exception)
            {
                refused = true;
                Log.Info($"The remembered password was not {what}: {exception.Message}");
            }
        }, TaskScheduler.Default);
    }
}
