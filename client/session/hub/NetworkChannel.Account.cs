using Game.Shared;

namespace Game.Client;

// Account, characters and the way into the world and out.
internal sealed partial class NetworkChannel
{
    public Task<AuthResponse?> RegisterAsync(string username, string password) =>
        Link.InvokeAsync<AuthResponse?>("Register", new AuthRequest(username, password, GameConstants.ProtocolVersion), GameConstants.GameVersion);

    public Task<AuthResponse?> LoginAsync(string username, string password) =>
        Link.InvokeAsync<AuthResponse?>("Login", new AuthRequest(username, password, GameConstants.ProtocolVersion), GameConstants.GameVersion);

    public Task<CharacterList?> ListCharactersAsync() => Link.InvokeAsync<CharacterList?>("ListCharacters");

    public Task<string?> CreateCharacterAsync(string name, Race race, BaseClass baseClass, Gender gender, int hair, int hairColor, int skin) =>
        Link.InvokeAsync<string?>("CreateCharacter", new CreateCharacterRequest(name, race, baseClass, gender, hair, hairColor, skin));

    public Task<string?> DeleteCharacterAsync(int characterId) => Link.InvokeAsync<string?>("DeleteCharacter", characterId);
    public Task<string?> CancelDeleteCharacterAsync(int characterId) => Link.InvokeAsync<string?>("CancelDeleteCharacter", characterId);

    public Task<LoginResult?> EnterWorldAsync(int characterId) =>
        Link.InvokeAsync<LoginResult?>("EnterWorld", new EnterWorldRequest(characterId));

    public Task<string?> LeaveWorldAsync() => Link.InvokeAsync<string?>("LeaveWorld");
    public Task LogoutAsync() => Link.SendAsync("Logout");
    public Task StartOfflineFarmAsync() => Link.SendAsync("StartOfflineFarm");
    public Task RequestResyncAsync() => Link.SendAsync("RequestResync");
}
