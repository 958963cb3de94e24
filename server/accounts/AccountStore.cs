using System.Text.Json;

namespace Game.Server;

/// <summary>Every account, in memory and in one file that is replaced as a whole. Guard it with the world's gate.</summary>
internal sealed class AccountStore
{
    private readonly string path;
    private readonly Dictionary<string, Account> byName;
    private int lastCharacterId;

    public AccountStore(string folder)
    {
        path = Path.Combine(Directory.CreateDirectory(folder).FullName, "accounts.json");
        byName = Load().ToDictionary(account => account.Name, StringComparer.OrdinalIgnoreCase);
        lastCharacterId = Characters.Select(character => character.Id).DefaultIfEmpty().Max();
    }

    public IEnumerable<Character> Characters => byName.Values.SelectMany(account => account.Characters);

    public Account? Find(string name) => byName.GetValueOrDefault(name);

    public bool Add(Account account) => byName.TryAdd(account.Name, account);

    public int NextCharacterId() => ++lastCharacterId;

    public void Save()
    {
        var next = path + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var file = new FileStream(next, options))
        {
            JsonSerializer.Serialize(file, byName.Values);
            // Without this a power cut could leave the new name on an empty file.
            file.Flush(flushToDisk: true);
        }
        File.Move(next, path, overwrite: true);
    }

    private Account[] Load()
    {
        if (!File.Exists(path))
            return [];
        try
        {
            using var file = File.OpenRead(path);
            return JsonSerializer.Deserialize<Account[]>(file) ?? [];
        }
        catch (JsonException damage)
        {
            // Starting empty would overwrite everybody's progress.
            throw new IOException($"The accounts in {path} cannot be read: {damage.Message}", damage);
        }
    }
}
