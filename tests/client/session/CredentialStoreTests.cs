namespace Game.Client.Tests;

public sealed class CredentialStoreTests
{
    // Runs with whatever this system has: with a key ring the secret comes back, without one nothing is kept and nothing breaks.
    [Fact]
    public void KeepsASecretOrNothing()
    {
        const string key = "ostrevan.test";
        var store = CredentialStore.ForPlatform();
        store.Write(key, "sécret ✓");
        var kept = store.Read(key);
        Assert.Equal(store.KeepsSecrets ? "sécret ✓" : null, kept);
        store.Delete(key);
        Assert.Null(store.Read(key));
    }
}
