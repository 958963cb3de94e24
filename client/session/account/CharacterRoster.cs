/*
 * Keeps session.Characters in step with the server and brings the session to character selection.
 * Create, Delete and CancelDelete go through Change, which holds session.IsBusy, sends one call
 * and, unless the server refuses, ends in Refresh. Refresh leaves IsBusy alone, so the login,
 * which holds that flag already, can await it too. A failed call ends in session.Fail or a log
 * warning instead of reaching the caller.
 */
using Game.Shared;

namespace Game.Client;

/// <summary>The account's characters: listing, making, deleting and restoring them.</summary>
internal sealed class CharacterRoster(Session session)
{
    public async Task Refresh()
    {
        try
        {
            // Other work on the main thread runs during this wait, so the phase is checked
            // afterwards: a late list would otherwise show the character selection without a
            // connection.
            var characters = await Fetch();
            if (session.Phase == ClientPhase.Offline)
                return;   // the connection has ended meanwhile
            session.Characters = characters;
            session.Phase = ClientPhase.CharacterSelect;
            session.StatusMessage = $"{session.Characters.Length} character(s) on this account.";
        }
        catch (Exception exception)
        {
            session.Fail(exception);
        }
    }

    /// <summary>The list as it is now, or the old one with a warning when it cannot be had.</summary>
    public async Task<CharacterSlot[]> FetchOrKeep(string what)
    {
        try
        {
            return await Fetch();
        }
        catch (Exception exception)
        {
            if (session.Phase != ClientPhase.Offline)   // else the end of the connection is told already
                session.Log.Warn($"{what} (character list): {Failure.Text(exception)}");
            return session.Characters;
        }
    }

    public Task Create(
        string name, Race race, BaseClass baseClass, Gender gender = Gender.Male, int hair = 0, int hairColor = 0, int skin = 0)
    {
        // Change checks this again, but a bad name must not overwrite LastError while another
        // action is running.
        if (session.IsBusy)
            return Task.CompletedTask;
        name = name.Trim();
        if (!GameConstants.IsValidCharacterName(name, out var reason))
        {
            session.Fail("Create failed: " + reason);
            return Task.CompletedTask;
        }
        return Change("Create", $"Created {name}.", net => net.CreateCharacterAsync(name, race, baseClass, gender, hair, hairColor, skin));
    }

    public Task Delete(int characterId) => Change("Delete", "Character deleted.", net => net.DeleteCharacterAsync(characterId));

    public Task CancelDelete(int characterId) => Change("Restore", "Character restored.", net => net.CancelDeleteCharacterAsync(characterId));

    /// <summary>
    /// An answer without a list counts as an account with no characters. Without a channel this
    /// throws, which both callers catch.
    /// </summary>
    private async Task<CharacterSlot[]> Fetch() => (await session.Channel.ListCharactersAsync())?.Characters ?? [];

    /// <summary>
    /// The call returns null or an empty text for success, anything else is the refusal to show.
    /// </summary>
    private async Task Change(string what, string done, Func<NetworkChannel, Task<string?>> call)
    {
        if (session.IsBusy)
            return;
        session.IsBusy = true;
        try
        {
            var refusal = await call(session.Channel);
            if (!string.IsNullOrEmpty(refusal))
            {
                session.Fail($"{what} failed: {refusal}");
                return;
            }
            session.Log.Good(done);
            // Refresh reports its own failure, so the change stays logged as done even if the new
            // list cannot be had.
            await Refresh();
        }
        catch (Exception exception)
        {
            session.Fail(exception);
        }
        finally
        {
            session.IsBusy = false;
        }
    }
}
