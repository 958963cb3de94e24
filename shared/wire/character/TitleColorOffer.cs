namespace Game.Shared;

/// <summary>The names of the colours that the player's own title may take.</summary>
public sealed record TitleColorOffer(string[]? Colors);
