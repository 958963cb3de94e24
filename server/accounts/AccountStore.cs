using Microsoft.Data.Sqlite;

namespace Game.Server;

/// <summary>
/// Every account, in memory and in a database file of this server alone. Whoever changes something says so, and the next
/// <see cref="Save"/> writes it. Guard it with the world's gate.
/// </summary>
internal sealed class AccountStore : IDisposable
{
    private readonly AccountFile file;
    private readonly Dictionary<string, Account> byName;
    private readonly HashSet<Account> changedAccounts = [];
    private readonly Dictionary<Character, Account?> changedCharacters = []; // Without an account: deleted.
    private int lastCharacterId;

    /// <exception cref="IOException">The file cannot be used. It is left as it is, and the text names it.</exception>
    public AccountStore(string folder)
    {
        (file, var accounts) = AccountFile.Open(folder);
        byName = accounts.ToDictionary(account => account.Name, StringComparer.OrdinalIgnoreCase);
        lastCharacterId = Characters.Select(character => character.Id).DefaultIfEmpty().Max();
    }

    /// <summary>Somebody cannot be written down. The others are saved all the same.</summary>
    public event Action<string, Exception>? Refused
    {
        add => file.Refused += value;
        remove => file.Refused -= value;
    }

    public IEnumerable<Character> Characters => byName.Values.SelectMany(account => account.Characters);

    /// <summary>Why the last save failed, for players; null when it did not.</summary>
    public string? Trouble { get; private set; }

    public Account? Find(string name) => byName.GetValueOrDefault(name);

    public Account? OwnerOf(Character character) => byName.Values.FirstOrDefault(account => account.Characters.Contains(character));

    public int NextCharacterId() => ++lastCharacterId;

    public bool Add(Account account) => byName.TryAdd(account.Name, account) && changedAccounts.Add(account);

    /// <summary>For an account that was never saved.</summary>
    public void Drop(Account account)
    {
        byName.Remove(account.Name);
        changedAccounts.Remove(account);
    }

    /// <summary>The character has changed, and maybe what its account shares among all of them.</summary>
    public void Changed(Account account, Character character)
    {
        changedAccounts.Add(account);
        changedCharacters[character] = account;
    }

    public void Deleted(Character character) => changedCharacters[character] = null;

    /// <summary>All or nothing. What was not saved is still there for the next time.</summary>
    public bool Save()
    {
        try
        {
            if (changedAccounts.Count > 0 || changedCharacters.Count > 0)
                file.Write(changedAccounts, changedCharacters);
            changedAccounts.Clear();
            changedCharacters.Clear();
            Trouble = null;
        }
        catch (SqliteException fault)
        {
            Trouble = fault.SqliteErrorCode == SQLitePCL.raw.SQLITE_FULL ? "the disk is full" : "the disk takes no changes";
        }
        return Trouble == null;
    }

    public void Dispose() => file.Dispose();
}
