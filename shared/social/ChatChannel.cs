namespace Game.Shared;

/// <summary>The channel of a chat line; the message log has one tab a channel.</summary>
public enum ChatChannel
{
    Local = 0, // Heard by characters nearby.
    World = 1,
    System = 2, // Lines of the game itself.
    Whisper = 3,
    Combat = 4,
}
