namespace Game.Shared;

/// <summary>The answer to a login or a registration.</summary>
public sealed record AuthResponse(bool Success, string? Error, AccountRole Role = AccountRole.Player);
