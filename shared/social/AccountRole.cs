namespace Game.Shared;

/// <summary>
/// The privileges of an account, in rising order: a role has every power of the ones before it, so compare roles as
/// numbers.
/// </summary>
public enum AccountRole
{
    Player = 0,
    ChatModerator = 1,
    Moderator = 2,
    Admin = 3,
    Owner = 4,
}
