namespace Game.Shared;

/// <summary>What the player refuses, as <see cref="SocialOptions"/> flags in a plain number.</summary>
public sealed record SocialOptionsUpdate(int Options);
