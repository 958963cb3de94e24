namespace Game.Client;

/// <summary>The character goes on hunting while the player is away, and the server may end the connection for that.</summary>
internal enum OfflineFarm
{
    None,
    Requested,

    /// <summary>The server has taken leave of the player.</summary>
    Dismissed,
}
