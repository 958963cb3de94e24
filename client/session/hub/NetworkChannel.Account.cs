/*
 * Sends the account and character calls over the shared link, so ConnectAsync must have run first.
 * Calls whose outcome the caller needs go through InvokeAsync and return a nullable result, while
 * the rest use SendAsync and yield only a task. The quoted hub names are plain strings, so
 * renaming a C# method here does not change what the server is asked for.
 */
using Game.Shared;

namespace Game.Client;

// Account, characters and the way into the world and out.
internal sealed partial class NetworkChannel
{
    /// <summary>
    /// Two versions travel with the credentials: the protocol version inside the AuthRequest and
    /// the game version as a second argument.
    /// </summary>
    public Task<AuthResponse?> RegisterAsync(string username, string password) =>
        link.InvokeAsync<AuthResponse?>("Register", new AuthRequest(username, password, GameConstants.ProtocolVersion), GameConstants.GameVersion);

    public Task<AuthResponse?> LoginAsync(string username, string password) =>
        link.InvokeAsync<AuthResponse?>("Login", new AuthRequest(username, password, GameConstants.ProtocolVersion), GameConstants.GameVersion);

    public Task<CharacterList?> ListCharactersAsync() => link.InvokeAsync<CharacterList?>("ListCharacters");

    public Task<string?> CreateCharacterAsync(string name, Race race, BaseClass baseClass, Gender gender, int hair, int hairColor, int skin) =>
        link.InvokeAsync<string?>("CreateCharacter", new CreateCharacterRequest(name, race, baseClass, gender, hair, hairColor, skin));

    public Task<string?> DeleteCharacterAsync(int characterId) => link.InvokeAsync<string?>("DeleteCharacter", characterId);
    public Task<string?> CancelDeleteCharacterAsync(int characterId) => link.InvokeAsync<string?>("CancelDeleteCharacter", characterId);

    /// <summary>
    /// Only asks to enter. The link's silence probe is not switched on here; ExpectWorld does that
    /// in a separate call.
    /// </summary>
    public Task<LoginResult?> EnterWorldAsync(int characterId) =>
        link.InvokeAsync<LoginResult?>("EnterWorld", new EnterWorldRequest(characterId));

    public Task<string?> LeaveWorldAsync() => link.InvokeAsync<string?>("LeaveWorld");
    public Task LogoutAsync() => link.SendAsync("Logout");
    public Task StartOfflineFarmAsync() => link.SendAsync("StartOfflineFarm");
    /// <summary>
    /// ExpectWorld hands the link this same hub name as its probe, so a rename has to cover both
    /// places.
    /// </summary>
    public Task RequestResyncAsync() => link.SendAsync("RequestResync");
}
