/*
 * Names the stages from no connection to playing in the world.
 */
namespace Game.Client;

internal enum ClientPhase
{
    Offline = 0,
    Connecting = 1,
    Authenticating = 2,
    CharacterSelect = 3,
    Entering = 4,
    InWorld = 5,
}
