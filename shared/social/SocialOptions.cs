namespace Game.Shared;

/// <summary>What a player refuses. A flag that is set blocks or declines.</summary>
[Flags]
public enum SocialOptions
{
    None = 0,
    BlockAllChat = 1,
    BlockWhispers = 2,
    BlockGlobal = 4, // World chat.
    DeclineTrades = 8,
    DeclineParty = 16,
}
