namespace Game.Shared;

public sealed record ChatMessage(
    string From, // "LOOT" marks loot on the combat channel.
    string Text,
    ChatChannel Channel,
    string? To = null); // Set for whispers.
