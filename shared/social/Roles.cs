namespace Game.Shared;

public static class Roles
{
    public static string Name(AccountRole role) => role switch
    {
        AccountRole.ChatModerator => "Chat Moderator",
        AccountRole.Moderator => "Moderator",
        AccountRole.Admin => "Admin",
        AccountRole.Owner => "Owner",
        _ => "Player",
    };

    /// <summary>The role that a word of the staff commands stands for. No word makes an owner.</summary>
    public static AccountRole? Parse(string? text) => (text ?? "").Trim().ToLowerInvariant() switch
    {
        "none" or "player" or "remove" => AccountRole.Player,
        "chat" or "chatmod" or "chatmoderator" or "silencer" => AccountRole.ChatModerator,
        "mod" or "moderator" or "sentinel" => AccountRole.Moderator,
        "gm" or "god" or "admin" or "administrator" => AccountRole.Admin,
        _ => null,
    };
}
