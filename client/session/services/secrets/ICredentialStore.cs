namespace Game.Client;

/// <summary>The system's own protected place for secrets.</summary>
internal interface ICredentialStore
{
    /// <summary>As far as is known; some places only show that they refuse when they are used.</summary>
    bool KeepsSecrets => true;

    string? Read(string key);

    /// <summary>Without a protected place nothing is stored.</summary>
    void Write(string key, string secret);
    void Delete(string key);
}
