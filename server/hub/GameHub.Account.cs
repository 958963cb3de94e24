using Game.Shared;

namespace Game.Server;

// Account, characters, and the way into the world and out. A text answers why not; an empty one says that it is done.
internal sealed partial class GameHub
{
    public Task<AuthResponse> Register(AuthRequest request, string? version) => realm.Lobby.Register(Caller, request, version);

    public Task<AuthResponse> Login(AuthRequest request, string? version) => realm.Lobby.Login(Caller, request, version);

    public CharacterList ListCharacters()
    {
        lock (realm.World.Gate)
            return realm.Lobby.List(Caller);
    }

    public string CreateCharacter(CreateCharacterRequest request)
    {
        lock (realm.World.Gate)
            return realm.Lobby.Create(Caller, request);
    }

    public string DeleteCharacter(int characterId)
    {
        lock (realm.World.Gate)
            return realm.Lobby.Delete(Caller, characterId);
    }

    public string CancelDeleteCharacter(int characterId)
    {
        lock (realm.World.Gate)
            return realm.Lobby.CancelDelete(Caller, characterId);
    }

    public LoginResult EnterWorld(EnterWorldRequest request)
    {
        lock (realm.World.Gate)
            return realm.Door.Enter(Caller, request.CharacterId);
    }

    public async Task<string> LeaveWorld()
    {
        lock (realm.World.Gate)
        {
            realm.Door.Leave(Caller);
            realm.Save();
        }
        // A push that arrives after the answer would fill the scene that the client has just cleared.
        await Caller.Flush();
        return "";
    }

    public void Logout()
    {
        lock (realm.World.Gate)
        {
            realm.Door.Leave(Caller);
            realm.Save();
            realm.Lobby.SignOut(Caller);
        }
    }

    public void StartOfflineFarm()
    {
        var client = Caller;
        Play(player => realm.Door.LetHunt(player, client));
    }

    public void RequestResync() => Play(player => player.Sight.StartAnew());
}
