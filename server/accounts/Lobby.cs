using Game.Shared;

namespace Game.Server;

/// <summary>Registration, login and the characters of an account.</summary>
internal sealed class Lobby(World world, AccountStore accounts, WorldDoor door)
{
    private const int MaxAccountName = 64;
    private const int StartingGold = 500;

    private readonly Dictionary<Account, Client> signedIn = [];

    public bool IsEmpty => signedIn.Count == 0;

    public async Task<AuthResponse> Register(Client client, AuthRequest request, string? version)
    {
        if (GameConstants.ClientRejectionReason(version, request.Protocol) is { } outdated)
            return Refuse(outdated);
        var name = request.Username?.Trim() ?? "";
        if (name.Length is 0 or > MaxAccountName)
            return Refuse($"Choose a user name of up to {MaxAccountName} characters.");
        if (string.IsNullOrEmpty(request.Password))
            return Refuse("Choose a password.");

        // Hashing takes long on purpose: not while the world waits.
        var account = new Account { Name = name, Password = await Task.Run(() => PasswordHash.Of(request.Password)) };
        lock (world.Gate)
        {
            if (!accounts.Add(account))
                return Refuse("This user name is taken.");
            if (Keep(() => accounts.Drop(account)) is { Length: > 0 } trouble)
                return Refuse(trouble);
            return SignIn(client, account);
        }
    }

    public async Task<AuthResponse> Login(Client client, AuthRequest request, string? version)
    {
        if (GameConstants.ClientRejectionReason(version, request.Protocol) is { } outdated)
            return Refuse(outdated);
        Account? account;
        lock (world.Gate)
            account = accounts.Find(request.Username?.Trim() ?? "");
        var right = await Task.Run(() => (account?.Password ?? PasswordHash.Nobody).Matches(request.Password ?? ""));
        if (account == null || !right)
            return Refuse("Wrong user name or password. New here? Choose Register.");
        lock (world.Gate)
            return SignIn(client, account);
    }

    /// <summary>The connection has ended.</summary>
    public void SignOut(Client client)
    {
        if (client.Account is { } account && signedIn.GetValueOrDefault(account) == client)
            signedIn.Remove(account);
        client.Account = null;
    }

    public CharacterList List(Client client)
    {
        if (client.Account is not { } account)
            return new([]);
        foreach (var expired in account.Characters.FindAll(character => character.PendingDeleteAt <= DateTime.UtcNow))
        {
            account.Characters.Remove(expired);
            accounts.Deleted(expired);
        }
        accounts.Save();
        return new([.. account.Characters.Select(character => character.ToSlot(door.OfflineSecondsLeft(character)))]);
    }

    /// <returns>Why not; empty when done.</returns>
    public string Create(Client client, CreateCharacterRequest request)
    {
        if (client.Account is not { } account)
            return "Log in first.";
        if (!GameConstants.IsValidCharacterName(request.Name, out var reason))
            return reason;
        var name = request.Name.Trim();
        if (GameConstants.IsReservedName(name))
            return "This name is reserved.";
        if (!Enum.IsDefined(request.Race) || !Enum.IsDefined(request.BaseClass))
            return "There is no such race or class.";
        if (account.Characters.Count >= GameConstants.MaxCharactersPerAccount)
            return "This account has no room for another character.";
        if (accounts.Characters.Any(other => other.Name.Equals(name, StringComparison.OrdinalIgnoreCase)))
            return "This name is taken.";

        var (gender, hair, hairColor, skin) = Appearance.Clamp(request.Gender, request.Hair, request.HairColor, request.Skin);
        var (x, y) = WorldDoor.PlazaOf(WorldMap.StartingTown);
        var character = new Character
        {
            Id = accounts.NextCharacterId(),
            Name = name, Race = request.Race, BaseClass = request.BaseClass,
            Gender = gender, Hair = hair, HairColor = hairColor, Skin = skin,
            Gold = StartingGold, X = x, Y = y,
        };
        StartingKit.GiveTo(character);
        account.Characters.Add(character);
        accounts.Changed(account, character);
        return Keep(() =>
        {
            account.Characters.Remove(character);
            accounts.Deleted(character);
        });
    }

    /// <summary>Low characters go at once, others after some days in which they can be restored.</summary>
    public string Delete(Client client, int characterId)
    {
        if (Find(client, characterId) is not { } character)
            return "You have no such character.";
        var (account, before) = (client.Account!, character.PendingDeleteAt);
        if (door.Find(character) is { } player)
        {
            if (player.Client != null)
                return "This character is in the world.";
            door.Remove(player);
        }
        var delay = GameConstants.CharacterDeleteDelay(character.Level, admin: door.RoleOf(account) >= AccountRole.Admin);
        if (delay == TimeSpan.Zero)
        {
            var place = account.Characters.IndexOf(character);
            account.Characters.RemoveAt(place);
            accounts.Deleted(character);
            return Keep(() =>
            {
                account.Characters.Insert(place, character);
                accounts.Changed(account, character);
            });
        }
        character.PendingDeleteAt ??= DateTime.UtcNow + delay;
        accounts.Changed(account, character);
        return Keep(() => character.PendingDeleteAt = before);
    }

    public string CancelDelete(Client client, int characterId)
    {
        if (Find(client, characterId) is not { } character)
            return "You have no such character.";
        var before = character.PendingDeleteAt;
        character.PendingDeleteAt = null;
        accounts.Changed(client.Account!, character);
        return Keep(() => character.PendingDeleteAt = before);
    }

    // What cannot be saved is not done either.
    private string Keep(Action undo)
    {
        if (accounts.Save())
            return "";
        undo();
        return $"This cannot be saved now: {accounts.Trouble}.";
    }

    // The player may be coming back while the old connection is still half open. Then nobody hears its end. If it is a
    // second client instead, the first one must not come back by itself, or the two would throw each other out for ever.
    private AuthResponse SignIn(Client client, Account account)
    {
        if (client.Account != account)
        {
            door.Leave(client);
            SignOut(client);
        }
        if (signedIn.GetValueOrDefault(account) is { } former && former != client)
        {
            door.Lose(former);
            former.Account = null;
            former.HangUp("Somebody else has logged in to this account.");
        }
        signedIn[account] = client;
        client.Account = account;
        return new(Success: true, Error: null, door.RoleOf(account));
    }

    private static Character? Find(Client client, int id) => client.Account?.Characters.Find(character => character.Id == id);

    private static AuthResponse Refuse(string reason) => new(Success: false, reason);
}
