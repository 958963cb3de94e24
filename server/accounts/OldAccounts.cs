using System.Text.Json;

namespace Game.Server;

/// <summary>The one file that held every account before there was a database.</summary>
internal static class OldAccounts
{
    private sealed record Owner(List<Character> Characters);

    public static string PathIn(string folder) => Path.Combine(folder, "accounts.json");

    /// <exception cref="IOException">The file is damaged.</exception>
    public static Account[] Read(string folder)
    {
        if (!File.Exists(PathIn(folder)))
            return [];
        var text = File.ReadAllText(PathIn(folder));
        try
        {
            var accounts = JsonSerializer.Deserialize<Account[]>(text) ?? [];
            var owners = JsonSerializer.Deserialize<Owner[]>(text) ?? [];
            foreach (var (account, owner) in accounts.Zip(owners))
                account.Characters.AddRange(owner.Characters);
            return accounts;
        }
        catch (JsonException damage)
        {
            throw new IOException($"The accounts in {PathIn(folder)} are damaged: {damage.Message}", damage);
        }
    }

    /// <summary>Keeps the file, but nobody takes it for what is played now.</summary>
    public static void SetAside(string folder)
    {
        if (File.Exists(PathIn(folder)))
            File.Move(PathIn(folder), PathIn(folder) + ".old", overwrite: true);
    }
}
