using System.Text.Json;
using System.Text.Json.Serialization;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Game.Server;

/// <summary>The database in which accounts and characters are kept, one row each, as JSON.</summary>
internal sealed class AccountFile : IDisposable
{
    private const int Version = 1;

    // Items have many properties that hardly any of them uses.
    private static readonly JsonSerializerOptions Short = new() { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull };

    private readonly SqliteConnection connection;

    private AccountFile(SqliteConnection connection) => this.connection = connection;

    public event Action<string, Exception>? Refused;

    /// <exception cref="IOException">The file is damaged, in use or cannot be written. It is left as it is.</exception>
    public static (AccountFile File, List<Account> Accounts) Open(string folder)
    {
        var path = Path.Combine(folder, "accounts.db");
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 5 }.ToString());
        try
        {
            CreatePrivate(path);
            connection.Open();
            var file = new AccountFile(connection);
            // Closing must not tidy up a file that turns out to be damaged.
            raw.sqlite3_db_config(connection.Handle, raw.SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, out _);
            // Two servers would overwrite each other's progress.
            file.Run("PRAGMA locking_mode = EXCLUSIVE");
            if (file.Ask("PRAGMA quick_check") is not "ok")
                throw new SqliteException("Pages are damaged.", raw.SQLITE_CORRUPT);
            if (raw.sqlite3_db_readonly(connection.Handle, "main") != 0)
                throw new UnauthorizedAccessException();

            // Survives the end of the process at any moment; only a power cut may take the last moments.
            file.Run("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL");
            if (file.Ask("PRAGMA user_version") is 0L)
                file.Create();
            var accounts = file.Read();
            raw.sqlite3_db_config(connection.Handle, raw.SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 0, out _);
            return (file, accounts);
        }
        catch (Exception fault)
        {
            connection.Dispose();
            throw fault switch
            {
                SqliteException { SqliteErrorCode: raw.SQLITE_BUSY } => new IOException($"Another server uses the accounts in {path}.", fault),
                SqliteException { SqliteErrorCode: raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB } or JsonException => new IOException($"The accounts in {path} are damaged.", fault),
                SqliteException or UnauthorizedAccessException => new IOException($"The accounts in {path} cannot be written.", fault),
                _ => fault,
            };
        }
    }

    public void Write(IEnumerable<Account> accounts, IEnumerable<KeyValuePair<Character, Account?>> characters)
    {
        using var transaction = connection.BeginTransaction();
        foreach (var account in accounts)
            if (ToJson(account.Name, account) is { } data)
                Run("""
                    INSERT INTO accounts VALUES ($name, $data)
                    ON CONFLICT DO UPDATE SET data = excluded.data WHERE data <> excluded.data
                    """, ("$name", account.Name), ("$data", data));
        foreach (var (character, owner) in characters)
        {
            if (owner == null)
                Run("DELETE FROM characters WHERE id = $id", ("$id", character.Id));
            else if (ToJson(character.Name, character) is { } data)
                Run("""
                    INSERT INTO characters VALUES ($id, $account, $data)
                    ON CONFLICT DO UPDATE SET data = excluded.data WHERE data <> excluded.data
                    """, ("$id", character.Id), ("$account", owner.Name), ("$data", data));
        }
        transaction.Commit();
    }

    public void Dispose() => connection.Dispose();

    // A figure that has become infinite has no place in JSON. What was kept before stays.
    private string? ToJson<T>(string name, T kept)
    {
        try
        {
            return JsonSerializer.Serialize(kept, Short);
        }
        catch (ArgumentException fault)
        {
            Refused?.Invoke(name, fault);
            return null;
        }
    }

    // It holds hashes of passwords. What the database puts beside it takes over the permissions.
    private static void CreatePrivate(string path)
    {
        if (File.Exists(path))
            return;
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            new FileStream(path, options).Dispose();
        }
        catch (IOException fault)
        {
            throw new UnauthorizedAccessException(fault.Message, fault);
        }
    }

    private void Create()
    {
        using var transaction = connection.BeginTransaction();
        Run($"""
            CREATE TABLE accounts (name TEXT PRIMARY KEY, data TEXT NOT NULL);
            CREATE TABLE characters (id INTEGER PRIMARY KEY, account TEXT NOT NULL, data TEXT NOT NULL);
            PRAGMA user_version = {Version};
            """);
        transaction.Commit();
    }

    private List<Account> Read()
    {
        var accounts = new Dictionary<string, Account>();
        foreach (var row in Rows("SELECT data FROM accounts"))
        {
            var account = Parse<Account>(row.GetString(0));
            accounts.Add(account.Name, account);
        }
        foreach (var row in Rows("SELECT account, data FROM characters ORDER BY id"))
        {
            var owner = accounts.GetValueOrDefault(row.GetString(0)) ?? throw new JsonException($"There is no account '{row.GetString(0)}'.");
            owner.Characters.Add(Parse<Character>(row.GetString(1)));
        }
        return [.. accounts.Values];
    }

    private static T Parse<T>(string json) => JsonSerializer.Deserialize<T>(json) ?? throw new JsonException("An entry is empty.");

    private IEnumerable<SqliteDataReader> Rows(string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        using var reader = command.ExecuteReader();
        while (reader.Read())
            yield return reader;
    }

    private object? Ask(string sql)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        return command.ExecuteScalar();
    }

    private void Run(string sql, params ReadOnlySpan<(string Name, object Value)> values)
    {
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        foreach (var (name, value) in values)
            command.Parameters.AddWithValue(name, value);
        command.ExecuteNonQuery();
    }
}
