namespace Game.Shared;

public sealed record GoldUpdate(
    long Gold,
    long Platinum = 0); // Belongs to the account.
